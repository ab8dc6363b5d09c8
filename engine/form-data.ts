import type { FormData, ReturnContext, Row } from './context';
import { readStoredDate, yearsBetween } from './date-reader';
import { guarded } from './members';
import type { ConditionLeaf, ConditionTree, RuleRecord } from './rule-data';

/** A field reference as a form-data key: `#@{Entity.Field}`, `Entity.Field` and `Entity_Field` name the same field. */
export const rowKey = (reference: string): string =>
  reference.replace('#@{', '').replace('}', '').trim().replace('.', '_');

/** The table of a column reference. */
export const tableOf = (reference: string): string => reference.replace('#@{', '').trim().split('.')[0];

/** The value of a field or the rows of a table, the page's working copy first. Not exact: `PAN` finds `PersonalInfo_PAN`. */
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

/** The rows of a table, or none when it holds no list. */
export const rowsIn = (table: unknown): Row[] => (Array.isArray(table) ? (table as Row[]) : []);

/** The rows without one that is being added: it stands in the working copy, but counts once its user keeps it. */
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

/** Whether a value was given at all; 0 and false were. */
export const isGiven = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

const PLACEHOLDERS: unknown[] = ['select', 'Select', 'SELECT'];
/** Whether a value is what a drop-down holds while nothing is chosen. */
export const isPlaceholder = (value: unknown): boolean => PLACEHOLDERS.includes(value);

/** Writes an answer into the working copy, but neither an empty one nor one that belongs to a row of a table there. */
export const setLocalFormData = guarded(
  undefined,
  ({ localFormData }: ReturnContext, key: string, value: unknown): void => {
    const isRowField = Object.values(localFormData).some(
      (table) => Array.isArray(table) && table.length > 0 && Object.hasOwn(table[0], key),
    );
    if (isGiven(value) && !isRowField) localFormData[key] = value;
  },
  'exceptin in setLocalFormData ',
);

/** What an amount as typed ("1,25,000") holds beside its commas. */
export const digitsOf = (value: unknown): string => String(value).replace(/[^\d.-]/g, '');

const NUMBER_TYPES = ['integer', 'short', 'long', 'float', 'double', 'number'];

/** A value as the type of its field wants it; null when none was given. */
export function parseValueByType(value: unknown, type: string): unknown {
  if (!isGiven(value)) return null;
  if (NUMBER_TYPES.includes(type)) return Number(typeof value === 'number' ? value : digitsOf(value)) || 0;
  if (type === 'boolean') return value === true || value === 'true';
  return String(value);
}

/** The rows of the last table of a chain of nested tables, through every row of the tables before it. */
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

const PLACEHOLDER = /(#?)@\{([^}]+)\}/g;

/** A text as a constant of an expression. */
export const quoted = (text: string) =>
  `'${text.replace(/[\\']/g, '\\$&').replace(/\n/g, '\\n').replace(/\r/g, '\\r')}'`;

/**
 * Fills the placeholders of a text with the current values of their fields. The result is for reading only:
 * what is to be computed is compiled with its placeholders, never with the values in it.
 */
export function replaceDynamicValue(
  context: ReturnContext,
  text: string,
  fillAlways = false,
  dataType?: string | null,
): string {
  let type = dataType ?? 'string';
  return text.replace(PLACEHOLDER, (placeholder, hash: string, reference: string) => {
    if (hash) return placeholder;
    const [first, second] = reference.trim().split('.');
    const isQuoted = second !== undefined && first.startsWith('$');
    if (isQuoted) type = 'string';
    const key = second === undefined ? first : `${first.replace(/^\$/, '')}_${second}`;
    const value = parseValueByType(getFormData(context, key, true), type);
    if (value === null) return fillAlways ? 'null' : placeholder;
    return isQuoted ? quoted(String(value)) : String(value);
  });
}

/** Puts the value of a field, written as a constant of the type, in the place of every reference to it. */
function changeExpression(
  context: ReturnContext,
  reference: string,
  expression: string,
  type: string,
  row?: Row,
): string {
  const key = rowKey(reference);
  const value = row && Object.hasOwn(row, key) ? row[key] : getFormData(context, key, true);
  const literal = JSON.stringify(parseValueByType(value, type));
  return expression.replace(PLACEHOLDER, (placeholder, hash: string, named: string) =>
    !hash && rowKey(named.replace(/^\$/, '')) === key ? literal : placeholder,
  );
}

/** Replaces every field that the rules of a condition tree name by its value, each field once. */
export function changeExpWithDynamicVal(
  context: ReturnContext,
  rules: ConditionTree[],
  expression: string,
  row?: Row,
  done = new Set<string>(),
): string {
  const replace = (text: string, reference: string, { type }: ConditionLeaf) => {
    if (done.has(reference)) return text;
    done.add(reference);
    return changeExpression(context, reference, text, type, row);
  };
  return rules.reduce((text, rule) => {
    if ('formula' in rule) return text;
    if ('rules' in rule) return changeExpWithDynamicVal(context, rule.rules, text, row, done);
    const changed = replace(text, rule.field, rule);
    const other = rule.inputType?.type === 'Field' && rule.value;
    return other ? replace(changed, String(other), rule) : changed;
  }, expression);
}

/** The calendar date that a stored value denotes; an invalid date when it denotes none. */
export const _prepareDate = (value: unknown): Date => readStoredDate(value) ?? new Date(NaN);

/** Whole years since a date of birth; negative when it lies ahead. */
export const age = (context: ReturnContext, birthDate: unknown): number =>
  yearsBetween(_prepareDate(birthDate), context.now());
