// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, isShown, showPage } from '../../test-page';
import { stepperSupport } from './stepper';

test('each group of the stepper folds to its first step by itself', () => {
  const group = (id: string) =>
    `<div class="subwidget" id="${id}"><ul><li>1</li><li>2</li><li>3</li></ul></div>`;
  showPage(`<nav class="widgetnav">${group('a')}${group('b')}</nav>`);
  stepperSupport();
  const seen = (id: string) =>
    ['li:nth-child(2)', '.collapseWidget', '.expandWidget'].map((part) => isShown(`#${id} ${part}`));
  element('#a .collapseWidget').click();
  // Each triple gives the visibility of the second step, the link that folds and the link that
  // unfolds. Group b keeps all its steps because each group gets a fold function of its own.
  expect([seen('a'), seen('b')]).toEqual([
    [false, false, true],
    [true, true, false],
  ]);
  // The fold hides the link that was clicked, so the focus has to move to its counterpart.
  expect(document.activeElement).toBe(element('#a .expandWidget'));
  element('#a .expandWidget').click();
  expect(seen('a')).toEqual([true, true, false]);
});
