import type { Row } from '../../../engine/context';
import { isGiven, rowsIn } from '../../../engine/form-data';
import { NOT_ASKED_KEY } from '../../../engine/not-asked';
import { isProposed } from '../../../engine/proposals';
import type { FieldData } from '../../../form/define';
import { isComputed } from '../../brenn-core/return/schedules';
import { unsavedValues } from '../../brenn-core/return/unsaved-rows';

type Fields = ReadonlyMap<string, FieldData>;

/** The record together with the answers that were set aside because they are not asked for now. */
const allIn = (record: Row): Row =>
  record[NOT_ASKED_KEY] ? { ...record, ...(record[NOT_ASKED_KEY] as Row) } : record;

/**
 * Whether a record has an answer that it did not have before. Emptied fields and deleted rows do not count, nor do
 * values that the user has not entered: computed figures, proposals and initial values.
 */
export function hasNewAnswers(fields: Fields, record: Row, before: Row): boolean {
  const [all, old] = [allIn(record), allIn(before)];
  return Object.keys(all).some((key) => {
    const value = all[key];
    if (value === old[key] || !isGiven(value)) return false;
    if (Array.isArray(value)) return hasNewRow(fields, value, rowsIn(old[key]));
    const typed = unsavedValues(key, value);
    // Unsaved changes are stored as a copy of the whole row. They are compared with the saved row, since most of its
    // answers are not new.
    if (typed) return hasNewAnswers(fields, typed, unsavedValues(key, old[key]) ?? old);
    const field = fields.get(key);
    if (!field || field.kind === 'shown' || value === field.initial) return false;
    return !isComputed(key) && !isProposed(record, key);
  });
}

/** Whether a list has a new row. Rows may have moved, so each old row can match any of them, but only once. */
function hasNewRow(fields: Fields, rows: Row[], before: Row[]) {
  let left = [...before];
  return rows.some((row) => {
    if (!hasNewAnswers(fields, row, {})) return false;
    const place = left.findIndex((old) => !hasNewAnswers(fields, row, old));
    if (place === -1) return true;
    // The old rows before the matching one were probably deleted, so they are compared last from now on.
    if (place > 0) left = left.slice(place).concat(left.slice(0, place));
    left.shift();
    return false;
  });
}
