import type { Row } from '../../../engine/context';
import { rowsIn } from '../../../engine/form-data';
import { ASIDE } from '../../../engine/not-asked';
import { recordAt, write, type Place } from './place';
import { lookUp, state } from './return-state';
import { asideIn } from './schedules';

/** What was typed into a row that its user had not kept yet when its page went. It does not count. */
interface UnsavedRow {
  /** The page on which the row was open. */
  page: string;
  typed: Row;
}

/** What was typed into a row stands in it, beside the answers that count; that of a new row beside its table. */
const UNKEPT = 'unkept';
const OF_NEW_ROW = `_${UNKEPT}`;
const storedAt = (place: Place, isNew: boolean): [Place | undefined, string] =>
  isNew ? [place.around, place.table + OF_NEW_ROW] : [place, UNKEPT];

/** What was typed into a row and not kept, where a key of its record or of the row itself holds that. */
export const unsavedValues = (key: string, value: unknown): Row | undefined =>
  key.endsWith(UNKEPT) ? (value as UnsavedRow | undefined)?.typed : undefined;

export function keepUnsavedRow(place: Place, isNew: boolean, unkept: UnsavedRow) {
  const [holder, key] = storedAt(place, isNew);
  write({ [key]: unkept }, holder);
}

/** Hands out what was typed into a row: whoever opens it goes on from there. */
export function takeUnsavedRow(place: Place, isNew: boolean): Row | undefined {
  const [holder, key] = storedAt(place, isNew);
  const unkept = recordAt(lookUp, holder)[key] as UnsavedRow | undefined;
  for (const data of [state.formData, state.localFormData, ...Object.values(asideIn(state.formData))])
    delete recordAt(data, holder)[key];
  return unkept?.typed;
}

/** The rows of a record's tables that wait for their user, a new one with the index -1; none while its list is not asked for. */
export const unsavedRowsIn = (record: Row): { page: string; table: string; index: number }[] =>
  Object.entries(record).flatMap(([key, value]) => {
    if (key.endsWith(OF_NEW_ROW)) {
      const table = key.slice(0, -OF_NEW_ROW.length);
      const isAsked = !(table in ((record[ASIDE] ?? {}) as Row));
      // Who deletes the entries of a schedule leaves nothing of it.
      return value && isAsked ? { page: (value as UnsavedRow).page, table, index: -1 } : [];
    }
    return rowsIn(value).flatMap((row, index) => {
      const unkept = row?.[UNKEPT] as UnsavedRow | undefined;
      return unkept ? { page: unkept.page, table: key, index } : [];
    });
  });
