import type { FormData, ReturnContext, Row } from './context';
import { keptRows, rowsFound, rowsIn } from './form-data';

/**
 * Follows a table path (`PropertyDetails.PropertyDetails_CoOwners`) to its rows. If the working copy of the page has
 * the outer table, its rows are read there instead of in the return.
 */
export function getAllObjectsFromPath(context: ReturnContext, path: string, data: FormData): Row[] {
  const [table, ...inner] = path.split('.');
  const rows = rowsIn(context.localFormData[table] || data?.[table]);
  if (inner.length === 0) return keptRows(context, table, rows);
  return rows.flatMap((row) => getAllObjectsFromPath(context, inner.join('.'), row));
}

/** The rows of a table that a formula names, either by the name of the table or by a path to a nested table. */
export function rowsOf(context: ReturnContext, table: unknown): Row[] {
  if (typeof table !== 'string') return [];
  return table.includes('.')
    ? getAllObjectsFromPath(context, table, context.formData)
    : rowsFound(context, table, true);
}

export const repitativeCount = (context: ReturnContext, table: string): number =>
  rowsOf(context, table).length;
