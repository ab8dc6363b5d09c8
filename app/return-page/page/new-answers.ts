import type { Row } from '../../../engine/context';
import { isGiven, rowsIn } from '../../../engine/form-data';
import { NOT_ASKED_KEY } from '../../../engine/not-asked';
import { isProposed } from '../../../engine/proposals';
import type { FieldData } from '../../../form/define';
import { isComputed } from '../../brenn-core/return/schedules';
import { unsavedValues } from '../../brenn-core/return/unsaved-rows';

type Fields = ReadonlyMap<string, FieldData>;

/** What is not asked for now is no less there. */
const allIn = (record: Row): Row =>
  record[NOT_ASKED_KEY] ? { ...record, ...(record[NOT_ASKED_KEY] as Row) } : record;

/**
 * Whether a record holds an answer to one of the fields that was not there before. What was emptied or deleted since is none,
 * nor is what nobody has said: figures, proposals and what a field begins with.
 */
export function hasNewAnswers(fields: Fields, record: Row, before: Row): boolean {
  const [all, old] = [allIn(record), allIn(before)];
  return Object.keys(all).some((key) => {
    const value = all[key];
    if (value === old[key] || !isGiven(value)) return false;
    if (Array.isArray(value)) return hasNewRow(fields, value, rowsIn(old[key]));
    const typed = unsavedValues(key, value);
    // What was typed into a row that was there may be what it held already.
    if (typed) return hasNewAnswers(fields, typed, unsavedValues(key, old[key]) ?? old);
    const field = fields.get(key);
    if (!field || field.kind === 'shown' || value === field.initial) return false;
    return !isComputed(key) && !isProposed(record, key);
  });
}

/** Each row was there once at most, wherever it stands now. */
function hasNewRow(fields: Fields, rows: Row[], before: Row[]) {
  let left = [...before];
  return rows.some((row) => {
    if (!hasNewAnswers(fields, row, {})) return false;
    const place = left.findIndex((old) => !hasNewAnswers(fields, row, old));
    if (place === -1) return true;
    // Most of those in front of it were deleted: they are looked at last from now on.
    if (place > 0) left = left.slice(place).concat(left.slice(0, place));
    left.shift();
    return false;
  });
}
