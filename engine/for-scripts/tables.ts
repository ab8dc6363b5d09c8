import type { FormData, ReturnContext, Row } from '../context';
import { copyOf, getFormData, rowsIn } from '../form-data';
import { getAllObjectsFromPath } from '../tables';

/**
 * Follows a table path from a saved row (`data`) to the rows of a nested table. If the row at `position` is open for
 * editing, the nested rows are read from its edited state instead.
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
 * The position of the row that is open for editing, or -1 if there is none. In a table that also shows rows of other
 * tables, a position would not identify the row, so the result is "#" and the id of the row.
 */
export function getRepEditIndex(context: ReturnContext, table?: string): number | string {
  const open = context.page?.openRow(table);
  return table && open?.id !== undefined ? `#${open.id}` : (open?.index ?? -1);
}

/** Like `getRepEditIndex`, but only for a row that is edited in the pop-up of the table. */
export const getRepModalEditIndex = (context: ReturnContext, table: string): number | string =>
  context.page?.openRow(table)?.inPopUp ? getRepEditIndex(context, table) : -1;
export const getCopyOfArray = <T>(_: ReturnContext, data: T): T => copyOf(data);
