import { isGiven } from '../../../engine/form-data';
import type { FieldData } from '../../../form/define';
import { isFigure } from '../../brenn-core/return/form';
import { englishText, optionText } from '../../brenn-core/return/options';
import { dateText } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { formatAmount } from './amount';

/** A stored value as a person reads it; nothing for what is empty. */
export function valueText(field: FieldData, value: unknown): string {
  if (value === null || value === undefined || value === '' || value === false) return '';
  switch (field.kind) {
    case 'amount':
    case 'count':
    case 'rate':
      // As it is stored, also where it could not be typed so.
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

/** The class of a column: figures stand below each other by their last digit. */
export const columnClass = (field: Pick<FieldData, 'kind'>) => (isFigure(field) ? 'amount' : '');

/** What may be typed as a number of this field; what the program computes may always be below zero. */
export const amountRules = ({ kind, signed, computed, decimals }: FieldData) => ({
  signed: signed || computed,
  decimals: decimals ?? (kind === 'rate' ? 4 : undefined),
});

/** The text that the return keeps beside a date or coded choice, in one language for all. */
export const storedText = ({ kind, options }: FieldData, value: unknown): string | null =>
  (isGiven(value) && (kind === 'date' ? dateText(value) : englishText(options, value))) || null;
