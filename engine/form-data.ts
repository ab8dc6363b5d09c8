import type { FormData, ReturnContext, Row } from './context';
import type { RuleRecord } from './rule-data';

/** A field reference as a form-data key: `#@{Entity.Field}`, `Entity.Field` and `Entity_Field` name the same field. */
export const rowKey = (reference: string): string =>
  reference.replace('#@{', '').replace('}', '').trim().replace('.', '_');

/** The table of a column reference. */
export const tableOf = (reference: string): string => reference.replace('#@{', '').trim().split('.')[0];

/**
 * The value of a field or the rows of a table; the page's working copy overrides the return. Unless `exact` is set,
 * `PAN` also finds `PersonalInfo_PAN`.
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

/** A deep copy of form data as they would be stored, without functions that scripts have put among them. */
export function copyOf<T>(data: T): T {
  const stored = JSON.stringify(data) as string | undefined;
  return (stored && JSON.parse(stored)) as T;
}

/** The rows of a table; an empty list if the value is none. */
export const rowsIn = (table: unknown): Row[] => (Array.isArray(table) ? (table as Row[]) : []);

/**
 * The rows of a table without the one that the user is adding: the working copy has it already, but it does not count
 * until it is saved.
 */
export function keptRows({ page }: ReturnContext, table: string, rows: Row[]): Row[] {
  const open = page?.openRow(table);
  return open?.index === -1 ? rows.filter((row) => row !== open.row) : rows;
}

/** The rows of a table as `getFormData` finds it, without one that is being added. */
export const rowsFound = (
  context: ReturnContext,
  table: string,
  exact?: boolean,
  requestId?: string,
): Row[] => keptRows(context, table, rowsIn(getFormData(context, table, exact, requestId)));

/** Whether a value is not empty; 0 and false are values. */
export const isGiven = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

const PLACEHOLDERS: unknown[] = ['select', 'Select', 'SELECT'];
/** Whether a value is what a drop-down holds while nothing is chosen. */
export const isPlaceholder = (value: unknown): boolean => PLACEHOLDERS.includes(value);

/** An amount as typed ("1,25,000") without its commas and other signs. */
export const digitsOf = (value: unknown): string => String(value).replace(/[^\d.-]/g, '');

/** All rows of a nested table, given the chain of tables from the outermost to its own. */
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
