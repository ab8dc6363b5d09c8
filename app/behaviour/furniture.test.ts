// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, isShown, showPage } from '../test-page';
import { getValueWithCurrency, setCurrencyFormatter } from './amounts';
import { breadCrumbSupport, generateHashForString, stepperSupport } from './furniture';

// With five steps, those between the first and the last are gathered in one item, whose text is
// the dots followed by 2, 3 and 4. Two steps have nothing between them, so no such item is added.
test.each([
  [5, ['1', '...234', '5']],
  [2, ['1', '2']],
])('a trail of %i steps shows its first and its last', (count, shown) => {
  const steps = Array.from({ length: count }, (_, i) => `<li>${i + 1}</li>`);
  showPage(`<div>old<ul class="breadcrumb">${steps.join('')}</ul></div>`);
  breadCrumbSupport();
  expect(Array.from(element('.breadcrumb').children, ({ textContent }) => textContent)).toEqual(shown);
  expect(element('div').textContent).not.toContain('old');
});

test('each group of the stepper folds to its first step by itself', () => {
  const group = (id: string) =>
    `<div class="subwidget" id="${id}"><ul><li>1</li><li>2</li><li>3</li></ul></div>`;
  showPage(`<nav class="widgetnav">${group('a')}${group('b')}</nav>`);
  stepperSupport();
  // Gives, in this order, whether the second step, the folding button and the unfolding button of
  // one group are visible.
  const seen = (id: string) =>
    ['li:nth-child(2)', '.collapseWidget', '.expandWidget'].map((part) => isShown(`#${id} ${part}`));
  element('#a .collapseWidget').click();
  expect([seen('a'), seen('b')]).toEqual([
    [false, false, true],
    [true, true, false],
  ]);
  // The clicked button is hidden by now, so the focus has to move to its counterpart for keyboard
  // users to go on from there.
  expect(document.activeElement).toBe(element('#a .expandWidget'));
  element('#a .expandWidget').click();
  expect(seen('a')).toEqual([true, true, false]);
});

test('a keyed hash, hashed again as often as told', () => {
  const text = 'what do ya want for nothing?';
  const once = '5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843';
  expect(generateHashForString(text, 0, 'Jefe')).toBe(once);
  // The second argument counts further rounds, so 0 still hashes once. The pattern rejects a
  // result that starts like the single hash, which proves that 1 adds a round.
  expect(generateHashForString(text, 1, 'Jefe')).toMatch(/^(?!5bdc)[\da-f]{64}$/);
});

test('amounts are grouped as in India, by what their element says', () => {
  showPage(
    '<b currencyformatter="yes" currencyfraction="2" currencysymbol="true">-1234567.5</b><i>1234567.5</i>',
  );
  setCurrencyFormatter('b');
  setCurrencyFormatter('i');
  // The last three digits form a group and those before them go in pairs. Without
  // `currencyfraction` the amount is rounded to a whole number, here up from 1234567.5.
  expect([element('b').textContent, element('i').textContent]).toEqual(['₹ -12,34,567.50', '12,34,568']);
  // The element supplies just the format, and the amount is read out of the given text. Where no
  // element matches, the value comes back as plain text without grouping.
  expect([getValueWithCurrency('b', 'Rs 1000'), getValueWithCurrency('.none', 1000)]).toEqual([
    '₹ 1,000.00',
    '1000',
  ]);
});
