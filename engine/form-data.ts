import type { FormData, ReturnContext, Row } from './context';
import type { RuleRecord } from './rule-data';

/**
 * Converts a reference to the key of the field in the form data: `#@{Entity.Field}` and `Entity.Field` both give
 * `Entity_Field`.
 */
export const rowKey = (reference: string): string =>
  reference.replace('#@{', '').replace('}', '').trim().replace('.', '_');

/** The table in a reference to a column: `#@{Donation.Amount}` gives `Donation`. */
export const tableOf = (reference: string): string => reference.replace('#@{', '').trim().split('.')[0];

/**
 * The value of a field, or the rows of a table. If the working copy of the page has the key, its value is returned,
 * else that of the return. Unless `exact` is set, `PAN` also finds `PersonalInfo_PAN`.
 */
export function getFormData(
  context: ReturnContext,
  field: unknown,
  exact = false,
  requestId?: string,
): unknown {
  if (typeof field !== 'string') return undefined;
  const key = field.replace('.', '_');
  const held = requestId === undefined ? undefined : context.requestCache?.[requestId]?._array;
  if (held) return held;
  for (const data of [context.localFormData, context.formData]) {
    if (Object.hasOwn(data, key)) return data[key];
    const similar = exact ? undefined : Object.keys(data).find((name) => name.includes(`_${key}`));
    if (similar !== undefined) return data[similar];
  }
}

/**
 * Copies form data through JSON. Functions that scripts have added to the data are lost, as they are when the data are
 * stored.
 */
export function copyOf<T>(data: T): T {
  const stored = JSON.stringify(data) as string | undefined;
  return (stored && JSON.parse(stored)) as T;
}

export const rowsIn = (table: unknown): Row[] => (Array.isArray(table) ? (table as Row[]) : []);

/**
 * The rows of a table without the row that the user is adding. That row is already in the working copy, but does not
 * count until it is saved.
 */
export function keptRows({ page }: ReturnContext, table: string, rows: Row[]): Row[] {
  const open = page?.openRow(table);
  return open?.index === -1 ? rows.filter((row) => row !== open.row) : rows;
}

/**
 * Like `getFormData` for a table, but always a list, and without the row that is being added. A table that is nested in
 * an open row is found as well.
 */
export const rowsFound = (
  context: ReturnContext,
  table: string,
  exact?: boolean,
  requestId?: string,
): Row[] => {
  const rows = getFormData(context, table, exact, requestId) ?? context.page?.rowsOf(table);
  return keptRows(context, table, rowsIn(rows));
};

/** Whether there is a value. 0 and false are values, an empty text is none. */
export const isGiven = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

const PLACEHOLDERS: unknown[] = ['select', 'Select', 'SELECT'];
/** Whether a value is the one that a drop-down has before an option is chosen. */
export const isPlaceholder = (value: unknown): boolean => PLACEHOLDERS.includes(value);

/** Removes everything but digits, points and minus signs from an amount: "₹ 1,25,000" gives "125000". */
export const digitsOf = (value: unknown): string => String(value).replace(/[^\d.-]/g, '');

/**
 * All rows of a nested table, whatever row contains them. `parents` is the chain of tables, from the outermost to the
 * nested one.
 */
export function getAllNestedArrays(parents: string[], data: FormData): Row[] {
  const [table, ...inner] = parents;
  const rows = Array.isArray(data[table]) ? (data[table] as Row[]) : [];
  return inner.length > 0 ? rows.flatMap((row) => getAllNestedArrays(inner, row)) : rows;
}

export function searchAndGetFormData(key: string, record: RuleRecord | undefined, data: FormData): unknown {
  if (!record) return data[key] || null;
  if (!record.isArray) return data[key] ?? null;
  return record.parent ? getAllNestedArrays(record.parent, data) : data[record.entityName] || [];
}
