import { digitsOf, isGiven } from '../../engine/form-data';
import { guarded, heard } from '../../engine/members';
import { getNumber } from '../../engine/numbers';
import { formatAmount } from '../return-page/page/amount';
import { controlOf } from '../return-page/page/element-models';
import { all, isAmount, setText, textOf, type Target } from './elements';

export const RUPEES = '₹ ';

/** An amount as pages show it, in Indian grouping whatever the locale, and preceded by the currency sign if wanted. */
export function addCurrencyIcon(
  _locale: string,
  decimals: number | string,
  withSign: boolean | string,
  sign: string,
  value: unknown,
): string {
  if (!isGiven(value)) return '';
  const rounded = getNumber(value).toFixed(Number(decimals) || 0);
  const text = formatAmount(rounded, { signed: true, decimals: Infinity });
  return String(withSign) === 'true' ? sign.replace('INR', RUPEES) + text : text;
}

/** Formats an amount as the attributes of an element specify. */
export const amountTextIn = (element: Element, sign: string, value: unknown) =>
  addCurrencyIcon(
    'en-IN',
    element.getAttribute('currencyfraction') ?? 0,
    element.getAttribute('currencysymbol') ?? false,
    sign,
    value,
  );

/** The text of a value in a row: amounts in Indian grouping, anything else unchanged. */
export const updateCurrencyFormat = heard((element: Element, value: unknown): unknown =>
  !isAmount(element) || value === null || value === undefined
    ? value
    : amountTextIn(element, 'INR', digitsOf(value)),
);

/**
 * Formats the amount that an element shows. A field that the page renders from a control is skipped, since it is
 * formatted already.
 */
export const formatCurrency = heard(
  (element: Element, currency: string, decimals: string, locale: string, withSign: string) => {
    if (controlOf(element)) return;
    const sign = currency === 'INR' ? RUPEES : `${currency} `;
    const text = addCurrencyIcon(locale, decimals, withSign, sign, digitsOf(textOf(element)));
    if (text !== textOf(element)) setText(element, text);
  },
);

export const RUDUtils = { formatAndSet: formatCurrency };

export const setCurrencyFormatter = guarded(undefined, (target: Target) => {
  const [element] = all(target);
  const said = (name: string, otherwise: string) => element.getAttribute(name) || otherwise;
  formatCurrency(
    element,
    said('currencylocale', 'INR'),
    said('currencyfraction', '0'),
    said('currencylocalesymbol', 'en-IN'),
    said('currencysymbol', 'false'),
  );
});

/** Formats a value as an amount, as the attributes of the target element specify. */
export const getValueWithCurrency = guarded('', (target: Target, value: unknown) => {
  const [element] = all(target);
  if (!element) return String(value);
  return amountTextIn(element, RUPEES, digitsOf(value ?? ''));
});
