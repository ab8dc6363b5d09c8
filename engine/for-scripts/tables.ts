import type { FormData, ReturnContext, Row } from '../context';
import { copyOf, getFormData, rowsIn } from '../form-data';
import { getAllObjectsFromPath } from '../tables';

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
export const getCopyOfArray = <T>(_: ReturnContext, data: T): T => copyOf(data);
