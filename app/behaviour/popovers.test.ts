// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage } from '../test-page';
import { vesk_enablePopOver } from './popovers';

test('only texts of the program are markup in an explanation; a click elsewhere closes it', () => {
  showPage('<button type="button" id="help"></button><p></p>');
  vesk_enablePopOver('help', '<img src=x onerror=alert(1)>', 'right');
  // An element with the id `help-popover` exists by now, so this call returns before it adds a box
  // or a second click listener, and the first text stays.
  vesk_enablePopOver('help', 'a second one', 'right');
  const toggle = vi.fn();
  const boxes = document.querySelectorAll<HTMLElement>('.popover');
  // The click handler toggles the box last, so a call of this stub also proves that writing and
  // placing went through.
  boxes[0].togglePopover = toggle;
  element('#help').click();
  expect(boxes).toHaveLength(1);
  expect([boxes[0].textContent, boxes[0].querySelector('img')]).toEqual([
    '<img src=x onerror=alert(1)>',
    null,
  ]);
  expect(toggle).toHaveBeenCalledOnce();
});
