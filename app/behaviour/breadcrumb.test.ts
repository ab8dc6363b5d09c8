// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, showPage } from '../test-page';
import { breadCrumbSupport } from './breadcrumb';

test.each([
  [5, ['1', '...234', '5']],
  [2, ['1', '2']],
])('a trail of %i steps shows its first and its last', (count, shown) => {
  const steps = Array.from({ length: count }, (_, i) => `<li>${i + 1}</li>`);
  showPage(`<div>old<ul class="breadcrumb">${steps.join('')}</ul></div>`);
  breadCrumbSupport();
  // The text '...234' is the link's dots followed by the steps 2, 3 and 4, now in its menu. Two
  // steps are too few to shorten, yet the text beside the trail still goes.
  expect(Array.from(element('.breadcrumb').children, ({ textContent }) => textContent)).toEqual(shown);
  expect(element('div').textContent).not.toContain('old');
});
