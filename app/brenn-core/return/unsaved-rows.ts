import type { Row } from '../../../engine/context';
import { rowsIn } from '../../../engine/form-data';
import { NOT_ASKED_KEY } from '../../../engine/not-asked';
import { recordAt, write, type Place } from './place';
import { lookUp, state } from './return-state';
import { setAsideData } from './schedules';

/**
 * The input in a row that was not saved when the user left its page. It is kept so that he can finish the row, but does
 * not count in the return.
 */
interface UnsavedRow {
  page: string;
  typed: Row;
}

/**
 * The key under which a row keeps its unsaved input. A new row is not in its table yet, so its input is kept beside the
 * table, under the key of the table with this suffix.
 */
const UNKEPT = 'unkept';
const OF_NEW_ROW = `_${UNKEPT}`;
const storedAt = (place: Place, isNew: boolean): [Place | undefined, string] =>
  isNew ? [place.around, place.table + OF_NEW_ROW] : [place, UNKEPT];

/** Returns the unsaved input if the key is one under which such input is kept. */
export const unsavedValues = (key: string, value: unknown): Row | undefined =>
  key.endsWith(UNKEPT) ? (value as UnsavedRow | undefined)?.typed : undefined;

export function keepUnsavedRow(place: Place, isNew: boolean, unkept: UnsavedRow) {
  const [holder, key] = storedAt(place, isNew);
  write({ [key]: unkept }, holder);
}

/** Removes and returns the unsaved input of a row, so that the user can continue with it. */
export function takeUnsavedRow(place: Place, isNew: boolean): Row | undefined {
  const [holder, key] = storedAt(place, isNew);
  const unkept = recordAt(lookUp, holder)[key] as UnsavedRow | undefined;
  for (const data of [state.formData, state.localFormData, ...Object.values(setAsideData(state.formData))])
    delete recordAt(data, holder)[key];
  return unkept?.typed;
}

/**
 * The rows with unsaved input in the tables of a record; a new row has the index -1. Tables that are not asked for at
 * present are skipped.
 */
export const unsavedRowsIn = (record: Row): { page: string; table: string; index: number }[] =>
  Object.entries(record).flatMap(([key, value]) => {
    if (key.endsWith(OF_NEW_ROW)) {
      const table = key.slice(0, -OF_NEW_ROW.length);
      const isAsked = !(table in ((record[NOT_ASKED_KEY] ?? {}) as Row));
      // After the user has deleted all entries of the schedule, the value is null, and there is no row to finish.
      return value && isAsked ? { page: (value as UnsavedRow).page, table, index: -1 } : [];
    }
    return rowsIn(value).flatMap((row, index) => {
      const unkept = row?.[UNKEPT] as UnsavedRow | undefined;
      return unkept ? { page: unkept.page, table: key, index } : [];
    });
  });
