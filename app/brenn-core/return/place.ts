import type { FormData, Row } from '../../../engine/context';
import { lookUp, rowsOf, state } from './return-state';

/** Where a row stands: its table, its position there, and the row around it when the table is nested in one. */
export interface Place {
  /** Changes when the answers of the row take it to another. */
  table: string;
  /** Moves up when a row before it is deleted. */
  index: number;
  readonly around?: Place;
}

/** The record at a place of the given data; without a place the data themselves. */
export const recordAt = (data: FormData, place?: Place): Row =>
  place ? (rowsOf(recordAt(data, place.around), place.table)[place.index] ?? {}) : data;

/** Whether the row at a place has gone, or is away with its list. */
export const isAway = (data: FormData, place?: Place): boolean =>
  !!place && !(place.index in rowsOf(recordAt(data, place.around), place.table));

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
  const rows = [...currentRows(place.table, place.around)];
  rows[place.index] = { ...rows[place.index], ...values };
  write({ [place.table]: rows }, place.around);
}

/** Hands a row of the open return to the page that edits it. */
export function handOver(table: string, index: number) {
  const rows = structuredClone(rowsOf(state.formData, table));
  state.localFormData = {
    ...state.localFormData,
    [table]: index < 0 ? [...rows, {}] : rows,
    _RT: { RT_EntityName: table, RTIndex: index },
  };
}
