import type { FormData, ReturnContext, Row } from './context';
import { keptRows, rowsFound, rowsIn } from './form-data';

/**
 * The rows that a table path (`PropertyDetails.PropertyDetails_CoOwners`) leads to; a table in the page's working copy
 * overrides that of the return.
 */
export function getAllObjectsFromPath(context: ReturnContext, path: string, data: FormData): Row[] {
  const [table, ...inner] = path.split('.');
  const rows = rowsIn(context.localFormData[table] || data?.[table]);
  if (inner.length === 0) return keptRows(context, table, rows);
  return rows.flatMap((row) => getAllObjectsFromPath(context, inner.join('.'), row));
}

/** The rows of one table argument of a formula: a table by its name, or a path into nested tables. */
export function rowsOf(context: ReturnContext, table: unknown): Row[] {
  if (typeof table !== 'string') return [];
  return table.includes('.')
    ? getAllObjectsFromPath(context, table, context.formData)
    : rowsFound(context, table, true);
}

export const repitativeCount = (context: ReturnContext, table: string): number =>
  rowsOf(context, table).length;
