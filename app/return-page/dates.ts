import type { FormData, Row } from '../../engine/context';
import { ruleState } from '../../engine/rules/state';
import type { FieldData } from '../../form/define';
import { isoDay } from '../brenn-core/dates';
import type { Validator } from '../brenn-core/form';
import { currentReturn } from '../brenn-core/return-state';
import { cValidators } from '../brenn-core/rules';
import { t } from '../brenn-core/translate';
import { dateText } from './value-text';

/** What was typed as a day, month and year, as yyyy-mm-dd; nothing when there is no such day. */
export function readDate(text: string): string | undefined {
  const [, day, month, year] = text.trim().match(/^(\d{1,2})[/.\-\s]?(\d{1,2})[/.\-\s]?(\d{4})$/) ?? [];
  if (!year) return undefined;
  const date = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  const found = new Date(`${date}T00:00Z`);
  return !Number.isNaN(+found) && found.toISOString().startsWith(date) ? date : undefined;
}

/** Puts the strokes between day, month and year while the digits are typed. */
export function withStrokes(text: string) {
  const plain = text.replace(/[^\d/.-]/g, '').replace(/\/{2,}/g, '/');
  return /^\d\d(\/\d\d)?$/.test(plain) ? `${plain}/` : plain;
}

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
