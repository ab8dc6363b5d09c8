import type { FormData, ReturnContext, Row } from './context';
import { getFormData, rowsIn } from './form-data';

/** The rows that a table path (`PropertyDetails.PropertyDetails_CoOwners`) leads to; lists of the working copy come first. */
export function getAllObjectsFromPath(context: ReturnContext, path: string, data: FormData): Row[] {
  const [table, ...inner] = path.split('.');
  const rows = rowsIn(context.localFormData[table] || data?.[table]);
  if (inner.length === 0) return rows;
  return rows.flatMap((row) => getAllObjectsFromPath(context, inner.join('.'), row));
}

/**
 * The same walk for formulas over nested tables: only the nested rows of the one row that is open on its page
 * come from the working copy, at its own position, or behind the last while it is being added. A walk that begins
 * at a row is told the row's position in its table.
 */
export function getAllObjectsFromPathForCurrentEntity(
  context: ReturnContext,
  path: string,
  data: FormData = {},
  position?: number,
): Row[] {
  const [table] = path.split('.');
  const count = rowsIn(data[table]).length;
  const open = context.page?.openRow(position === undefined ? table : undefined)?.index;
  const isOnlyRow = count === 0 ? open === -1 : count === 1 && open === 0;
  return walkOpenRow(context, path.split('.'), data, position === undefined ? isOnlyRow : open === position);
}

function walkOpenRow(
  context: ReturnContext,
  [table, ...inner]: string[],
  data: FormData,
  isOpen: boolean,
): Row[] {
  const working = context.localFormData[table];
  const rows = isOpen && Array.isArray(working) ? (working as Row[]) : rowsIn(data[table]);
  if (inner.length === 0) return rows;
  const open = context.page?.openRow(table)?.index;
  const openAt = open === -1 ? rows.length : open;
  const parents = openAt === rows.length ? [...rows, {}] : rows;
  return parents.flatMap((row, position) => walkOpenRow(context, inner, row, position === openAt));
}

/** The rows of one table argument of a formula: a table by its name, or a path into nested tables. */
export function rowsOf(context: ReturnContext, table: unknown): Row[] {
  if (typeof table !== 'string') return [];
  return table.includes('.')
    ? getAllObjectsFromPath(context, table, context.formData)
    : rowsIn(getFormData(context, table, true));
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
