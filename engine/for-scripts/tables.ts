import type { FormData, ReturnContext, Row } from '../context';
import { copyOf, getFormData, rowsIn } from '../form-data';
import { getAllObjectsFromPath } from '../tables';

/**
 * The rows that a table path leads to from a saved row. If the row at the given position is open for editing, its
 * current state is read instead.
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
 * The position of the row that is open for editing, or -1. In a table that also shows rows of other tables, it is the
 * marker of the row: "#" and its id.
 */
export function getRepEditIndex(context: ReturnContext, table?: string): number | string {
  const open = context.page?.openRow(table);
  return table && open?.id !== undefined ? `#${open.id}` : (open?.index ?? -1);
}

/** Like `getRepEditIndex`, but only for a row that is edited in the pop-up of the table. */
export const getRepModalEditIndex = (context: ReturnContext, table: string): number | string =>
  context.page?.openRow(table)?.inPopUp ? getRepEditIndex(context, table) : -1;
export const getCopyOfArray = <T>(_: ReturnContext, data: T): T => copyOf(data);
