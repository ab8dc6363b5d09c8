/*
 * Turns a stored answer into display text according to the kind of its field.
 */
import type { FieldData } from '../../form/define';
import { t } from '../brenn-core/translate';
import { formatAmount } from './amount';
import { optionText } from './options';

/** A stored value as a person reads it; nothing for what is empty or zero. */
export function valueText(field: FieldData, value: unknown): string {
  // Just the number 0 is caught here; the text '0' goes on to the switch.
  if (value === null || value === undefined || value === '' || value === 0 || value === false) return '';
  switch (field.kind) {
    case 'amount':
    case 'count':
      return formatAmount(value, { signed: true, decimals: field.decimals });
    case 'date':
      // '2024-03-31' becomes '31/03/2024'.
      return String(value).split('-').reverse().join('/');
    case 'choice':
    case 'oneOf':
      return optionText(field.options, value) ?? '';
    case 'yesNo':
      // Anything but 'Y' that got past the empty check reads as No.
      return t(value === 'Y' ? 'Yes' : 'No');
    case 'tick':
      return t('Yes');
    default:
      return String(value);
  }
}
