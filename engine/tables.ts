import type { FormData, ReturnContext, Row } from './context';
import { getFormData, keptRows, rowsFound, rowsIn } from './form-data';

/** The rows that a table path (`PropertyDetails.PropertyDetails_CoOwners`) leads to; lists of the working copy come first. */
export function getAllObjectsFromPath(context: ReturnContext, path: string, data: FormData): Row[] {
  const [table, ...inner] = path.split('.');
  const rows = rowsIn(context.localFormData[table] || data?.[table]);
  if (inner.length === 0) return keptRows(context, table, rows);
  return rows.flatMap((row) => getAllObjectsFromPath(context, inner.join('.'), row));
}

/**
 * The rows that a table path leads to from a row as it is saved, whose position in its table is told: while that row is
 * open, what stands in it now is found.
 */
export function getAllObjectsFromPathForCurrentEntity(
  context: ReturnContext,
  path: string,
  data: FormData = {},
  position?: number,
): Row[] {
  const open = position === undefined ? undefined : context.page?.openRow();
  const isOpen = open && rowsIn(getFormData(context, open.table, true))[position!] === open.row;
  return getAllObjectsFromPath(context, path, isOpen ? open.row : data);
}

/** The rows of one table argument of a formula: a table by its name, or a path into nested tables. */
export function rowsOf(context: ReturnContext, table: unknown): Row[] {
  if (typeof table !== 'string') return [];
  return table.includes('.')
    ? getAllObjectsFromPath(context, table, context.formData)
    : rowsFound(context, table, true);
}

/**
 * Position of the row that is open for editing, -1 when none is. Asked for a table that also shows rows of others,
 * it answers with the row's marker, "#" and its id.
 */
export function getRepEditIndex(context: ReturnContext, table?: string): number | string {
  const open = context.page?.openRow(table);
  return table && open?.id !== undefined ? `#${open.id}` : (open?.index ?? -1);
}

/** As `getRepEditIndex`, for a row that is edited in the table's pop-up. */
export const getRepModalEditIndex = (context: ReturnContext, table: string): number | string =>
  context.page?.openRow(table)?.inPopUp ? getRepEditIndex(context, table) : -1;

export const repitativeCount = (context: ReturnContext, table: string): number =>
  rowsOf(context, table).length;

export const getCopyOfArray = <T>(_: ReturnContext, data: T): T => structuredClone(data);
