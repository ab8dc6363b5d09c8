/*
 * Builds the check that a control runs on its answer. The field's own date and length limits come
 * first, and the first one broken gives the message; only an answer within them reaches the rules
 * of the return. Limits are worked out anew at each check, since they may depend on other answers.
 */
import type { FormData, Row } from '../../../engine/context';
import { ruleState } from '../../../engine/rules/state';
import type { FieldData } from '../../../form/define';
import type { Validator } from '../../brenn-core/return/form';
import { currentReturn } from '../../brenn-core/return/return-state';
import { cValidators } from '../../brenn-core/return/rules';
import { dateText, isoDay } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';

/** The first and last day that a date field accepts; an empty text means no limit. */
export function boundsOf({ from = '', until = '' }: FieldData, view: FormData, row: Row = {}) {
  const day = (bound: string) => {
    if (bound === 'today') return isoDay(ruleState.now());
    // A bound that starts like "2024-" is a day itself. Anything else is a key, looked up in the
    // row first and then in the return; if neither has it, there is no limit.
    return /^\d{4}-/.test(bound) ? bound : String(row[bound] ?? view[bound] ?? '');
  };
  return { min: day(from), max: day(until) };
}

const errorSaying = (text: string, values: Record<string, string | number>) => ({
  errors: { msg: t(text, values), isValid: true },
  warnings: null,
});

/** Validates an answer by the limits of its field and then by the rules of the return. */
export function validatorOf(field: FieldData): Validator {
  const judge = cValidators(field.ruleKey, field.key);
  const { from, until, limitsOnlyCalendar, length = Infinity } = field;
  if (limitsOnlyCalendar || (!from && !until && length === Infinity)) return judge;
  return (value, row, view = currentReturn()) => {
    const { min, max } = boundsOf(field, view, row);
    const text = String(value ?? '');
    // Days are compared as texts, which works because year, month and day stand in that order:
    // "2024-04-01" sorts before "2024-12-31". An empty answer skips both date limits.
    if (text && min && text < min)
      return errorSaying('This date must not be before {day}.', { day: dateText(min) });
    if (text && max && text > max)
      return errorSaying('This date must not be after {day}.', { day: dateText(max) });
    if (text.length > length) return errorSaying('This text has more than {length} characters.', { length });
    return judge(value, row, view);
  };
}
