// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, showPage } from '../test-page';
import { getValueWithCurrency, setCurrencyFormatter } from './amounts';

test('amounts are grouped as in India, by what their element says', () => {
  showPage(
    '<b currencyformatter="yes" currencyfraction="2" currencysymbol="true">-1234567.5</b><i>1234567.5</i>',
  );
  setCurrencyFormatter('b');
  setCurrencyFormatter('i');
  // The bare element has no attributes, so it gets no sign and no decimals: 1234567.5 is rounded
  // to 1234568 before grouping.
  expect([element('b').textContent, element('i').textContent]).toEqual(['₹ -12,34,567.50', '12,34,568']);
  // `digitsOf` takes the "Rs" off; without an element the value is returned as plain text.
  expect([getValueWithCurrency('b', 'Rs 1000'), getValueWithCurrency('.none', 1000)]).toEqual([
    '₹ 1,000.00',
    '1000',
  ]);
});
