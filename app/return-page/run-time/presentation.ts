import { addCurrencyIcon } from '../../behaviour/amounts';

/** What a row shows of a value: amounts in Indian grouping, anything else as it is. */
export function updateCurrencyFormat(element: Element, value: unknown): unknown {
  if (element.getAttribute('currencyformatter') !== 'yes' || value === null || value === undefined)
    return value;
  return addCurrencyIcon(
    'en-IN',
    element.getAttribute('currencyfraction') ?? '0',
    element.getAttribute('currencysymbol') ?? 'false',
    'INR',
    String(value).replace(/[^\d.-]/g, ''),
  );
}
