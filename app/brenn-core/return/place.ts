import type { FormData, Row } from '../../../engine/context';
import { copyOf } from '../../../engine/form-data';
import { NOT_ASKED_KEY } from '../../../engine/not-asked';
import { lookUp, rowsOf, state } from './return-state';
import { setAsideUnder, ticksOf } from './schedules';

/** The position of a table row: its table, its index, and the enclosing row if the table is nested. */
export interface Place {
  /** The key of the table. It changes when an answer in the row moves the row to another table. */
  table: string;
  /** The index of the row in the table. It decreases when an earlier row is deleted. */
  index: number;
  readonly around?: Place;
}

/** The answers of a record that are not asked for at present, if the given table is among them; otherwise undefined. */
const setAsideWith = (record: Row, table: string): Row | undefined => {
  const aside = record[NOT_ASKED_KEY] as Row | undefined;
  return aside && table in aside ? aside : undefined;
};

/** All rows of the table at a place, also if the table is not asked for and its rows are set aside. */
export function rowsAt(data: FormData, { table, around }: Place): Row[] {
  const record = recordAt(data, around);
  return rowsOf(setAsideWith(record, table) ?? record, table);
}

/** The row at a place in the given data; without a place, the data themselves. */
export const recordAt = (data: FormData, place?: Place): Row =>
  place ? (rowsAt(data, place)[place.index] ?? {}) : data;

/** Whether the row at a place was deleted, or its table is not asked for at present. */
export const isAway = (data: FormData, place?: Place): boolean =>
  !!place &&
  (isAway(data, place.around) || !(place.index in rowsOf(recordAt(data, place.around), place.table)));

/** A row as conditions and rules read it: with the values of the enclosing rows. */
export const rowView = (data: FormData, place?: Place): Row | undefined =>
  place && { ...rowView(data, place.around), ...recordAt(data, place) };

/** The tables on the path to a place, from the outermost to the innermost. */
export const tablesTo = (place?: Place): string[] => (place ? [...tablesTo(place.around), place.table] : []);

/** The rows of a table as shown: from the working copy if it has them, otherwise from the saved return. */
export function currentRows(table: string, around?: Place): Row[] {
  if (around) return rowsOf(currentRows(around.table, around.around)[around.index] ?? {}, table);
  return rowsOf(lookUp, table);
}

/**
 * Writes values into the working copy. Lists and rows on the path are copied and not modified, because the saved return
 * may contain the same objects.
 */
export function write(values: Row, place?: Place) {
  if (!place) {
    Object.assign(state.localFormData, values);
    return;
  }
  const rows = [...rowsAt(lookUp, place)];
  rows[place.index] = { ...rows[place.index], ...values };
  writeRows(rows, place);
}

/** Replaces all rows of the table at a place in the working copy, also if the table is not asked for at present. */
export function writeRows(rows: Row[], { table, around }: Place) {
  const aside = setAsideWith(recordAt(lookUp, around), table);
  write(aside ? { [NOT_ASKED_KEY]: { ...aside, [table]: rows } } : { [table]: rows }, around);
}

/** Prepares the working copy for the page that edits a row; a negative index adds a new row. */
export function prepareRowPage(table: string, index: number) {
  const aside = setAsideUnder(ticksOf([table]));
  const rows = copyOf(rowsOf({ ...state.formData, ...aside }, table));
  state.localFormData = {
    ...state.localFormData,
    ...aside,
    [table]: index < 0 ? [...rows, {}] : rows,
    _RT: { RT_EntityName: table, RTIndex: index },
  };
}
