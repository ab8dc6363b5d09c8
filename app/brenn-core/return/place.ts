import type { FormData, Row } from '../../../engine/context';
import { copyOf } from '../../../engine/form-data';
import { ASIDE } from '../../../engine/not-asked';
import { lookUp, rowsOf, state } from './return-state';
import { setAsideUnder, ticksOf } from './schedules';

/** Where a row stands: its table, its position there, and the row around it when the table is nested in one. */
export interface Place {
  /** Changes when the answers of the row take it to another. */
  table: string;
  /** Moves up when a row before it is deleted. */
  index: number;
  readonly around?: Place;
}

/** What is set aside in a record, where it is there that a list waits for its question. */
const asideWith = (record: Row, table: string): Row | undefined => {
  const aside = record[ASIDE] as Row | undefined;
  return aside && table in aside ? aside : undefined;
};

/** The rows among which a place is, also while their list is not asked for. */
export function rowsAt(data: FormData, { table, around }: Place): Row[] {
  const record = recordAt(data, around);
  return rowsOf(asideWith(record, table) ?? record, table);
}

/** The record at a place of the given data; without a place the data themselves. */
export const recordAt = (data: FormData, place?: Place): Row =>
  place ? (rowsAt(data, place)[place.index] ?? {}) : data;

/** Whether the row at a place has gone, or is away with its list. */
export const isAway = (data: FormData, place?: Place): boolean =>
  !!place &&
  (isAway(data, place.around) || !(place.index in rowsOf(recordAt(data, place.around), place.table)));

/** A row as conditions and rules see it: with the values of the rows around it. */
export const rowView = (data: FormData, place?: Place): Row | undefined =>
  place && { ...rowView(data, place.around), ...recordAt(data, place) };

/** The tables that a place leads through, from the outermost. */
export const tablesTo = (place?: Place): string[] => (place ? [...tablesTo(place.around), place.table] : []);

/** The rows of a table as the user sees them: those of the working copy, else the saved ones. */
export function currentRows(table: string, around?: Place): Row[] {
  if (around) return rowsOf(currentRows(around.table, around.around)[around.index] ?? {}, table);
  return rowsOf(lookUp, table);
}

/** Writes values into the working copy. Lists and rows on the way are replaced: who holds the old ones keeps them. */
export function write(values: Row, place?: Place) {
  if (!place) {
    Object.assign(state.localFormData, values);
    return;
  }
  const rows = [...rowsAt(lookUp, place)];
  rows[place.index] = { ...rows[place.index], ...values };
  writeRows(rows, place);
}

/** Writes all rows among which a place is into the working copy, also while their list is not asked for. */
export function writeRows(rows: Row[], { table, around }: Place) {
  const aside = asideWith(recordAt(lookUp, around), table);
  write(aside ? { [ASIDE]: { ...aside, [table]: rows } } : { [table]: rows }, around);
}

/** Hands a row of the open return to the page that edits it. */
export function handOver(table: string, index: number) {
  const aside = setAsideUnder(ticksOf([table]));
  const rows = copyOf(rowsOf({ ...state.formData, ...aside }, table));
  state.localFormData = {
    ...state.localFormData,
    ...aside,
    [table]: index < 0 ? [...rows, {}] : rows,
    _RT: { RT_EntityName: table, RTIndex: index },
  };
}
