import { isGiven } from '../../../engine/form-data';
import type { FieldData } from '../../../form/define';
import { isFigure } from '../../brenn-core/return/form';
import { englishText, optionText } from '../../brenn-core/return/options';
import { dateText } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { formatAmount } from './amount';

export function valueText(field: FieldData, value: unknown): string {
  if (value === null || value === undefined || value === '' || value === false) return '';
  switch (field.kind) {
    case 'amount':
    case 'count':
    case 'rate':
      // Imported values may have more decimals than can be typed, and are shown with them.
      return formatAmount(value, {
        signed: true,
        decimals: Math.max(field.kind === 'rate' ? 4 : 2, field.decimals ?? 0),
      });
    case 'date':
      return dateText(value);
    case 'choice':
    case 'oneOf':
      return optionText(field.options, value) ?? String(value);
    case 'yesNo':
      return t(value === 'Y' ? 'Yes' : 'No');
    case 'tick':
      return t('Yes');
    default:
      return field.isPrivate ? `XXXXXXXX${String(value).slice(-4)}` : String(value);
  }
}

/** The CSS class of a column, by which figures are aligned to the right. */
export const columnClass = (field: Pick<FieldData, 'kind'>) => (isFigure(field) ? 'amount' : '');

/** Which numbers a field accepts. Computed figures may always be below zero. */
export const amountRules = ({ kind, signed, computed, decimals }: FieldData) => ({
  signed: signed || computed,
  decimals: decimals ?? (kind === 'rate' ? 4 : undefined),
});

/** The text that the return stores with a date or a coded choice, always in English. */
export const storedText = ({ kind, options }: FieldData, value: unknown): string | null =>
  (isGiven(value) && (kind === 'date' ? dateText(value) : englishText(options, value))) || null;
