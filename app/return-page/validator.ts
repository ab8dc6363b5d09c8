import type { FormData, Row } from '../../engine/context';
import { ruleState } from '../../engine/rules/state';
import type { FieldData } from '../../form/define';
import { dateText, isoDay } from '../brenn-core/dates';
import type { Validator } from '../brenn-core/form';
import { currentReturn } from '../brenn-core/return-state';
import { cValidators } from '../brenn-core/rules';
import { t } from '../brenn-core/translate';

/** The first and last day that can be chosen; an empty text means no bound. */
export function boundsOf({ from = '', until = '' }: FieldData, view: FormData, row: Row = {}) {
  const day = (bound: string) => {
    if (bound === 'today') return isoDay(ruleState.now());
    return /^\d{4}-/.test(bound) ? bound : String(row[bound] ?? view[bound] ?? '');
  };
  return { min: day(from), max: day(until) };
}

/** Judges an answer by the bounds of its field and then by the rules of its key. */
export function validatorOf(field: FieldData): Validator {
  const judge = cValidators(field.ruleKey, field.key);
  if (!field.from && !field.until) return judge;
  return (value, row, view = currentReturn()) => {
    const { min, max } = boundsOf(field, view, row);
    const told = (text: string, day: string) => ({
      errors: { msg: t(text, { day: dateText(day) }), isValid: true },
      warnings: null,
    });
    if (value && min && String(value) < min) return told('This date must not be before {day}.', min);
    if (value && max && String(value) > max) return told('This date must not be after {day}.', max);
    return judge(value, row, view);
  };
}
