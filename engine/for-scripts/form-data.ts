import type { ReturnContext, Row } from '../context';
import { readStoredDate, yearsBetween } from '../date-reader';
import { digitsOf, getFormData, isGiven, rowKey } from '../form-data';
import { guarded } from '../members';
import type { ConditionLeaf, ConditionTree } from '../rule-data';

/**
 * Writes an answer into the working copy of the page. Nothing is written if the answer is empty, or if the key is a
 * column of a table in that copy.
 */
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

const NUMBER_TYPES = ['integer', 'short', 'long', 'float', 'double', 'number'];

/** Converts a value to the type of its field; null if it is empty. */
export function parseValueByType(value: unknown, type: string): unknown {
  if (!isGiven(value)) return null;
  if (NUMBER_TYPES.includes(type)) return Number(typeof value === 'number' ? value : digitsOf(value)) || 0;
  if (type === 'boolean') return value === true || value === 'true';
  return String(value);
}

/** The value of a field in the given row or, if the row does not have it, in the return. */
const valueNear = (context: ReturnContext, key: string, row?: Row) =>
  row && Object.hasOwn(row, key) ? row[key] : getFormData(context, key, true);

const PLACEHOLDER = /(#?)@\{([^}]+)\}/g;

/** Writes a text as a string constant in an expression. */
export const quoted = (text: string) =>
  `'${text.replace(/[\\']/g, '\\$&').replace(/\n/g, '\\n').replace(/\r/g, '\\r')}'`;

/**
 * Replaces the placeholders in a text by the current values of their fields, first of those in the row around
 * `element`. The result must not be run as a formula, since the values come from the user; formulas are compiled with
 * their placeholders.
 */
export function replaceDynamicValue(
  context: ReturnContext,
  text: string,
  fillAlways = false,
  dataType?: string | null,
  element?: Element | null,
): string {
  let type = dataType ?? 'string';
  const row = element ? context.page?.rowAround(element) : undefined;
  return text.replace(PLACEHOLDER, (placeholder, hash: string, reference: string) => {
    if (hash) return placeholder;
    const [first, second] = reference.trim().split('.');
    const isQuoted = second !== undefined && first.startsWith('$');
    if (isQuoted) type = 'string';
    const key = second === undefined ? first : `${first.replace(/^\$/, '')}_${second}`;
    const value = parseValueByType(valueNear(context, key, row), type);
    if (value === null) return fillAlways ? 'null' : placeholder;
    return isQuoted ? quoted(String(value)) : String(value);
  });
}

/**
 * Replaces every reference to one field in an expression by the value of that field, written as a constant of the given
 * type.
 */
function changeExpression(
  context: ReturnContext,
  reference: string,
  expression: string,
  type: string,
  row?: Row,
): string {
  const key = rowKey(reference);
  const literal = JSON.stringify(parseValueByType(valueNear(context, key, row), type));
  return expression.replace(PLACEHOLDER, (placeholder, hash: string, named: string) =>
    !hash && rowKey(named.replace(/^\$/, '')) === key ? literal : placeholder,
  );
}

/** Replaces fields in an expression by their values, but only the fields that the given conditions compare. */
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
    if (rule.rules) return changeExpWithDynamicVal(context, rule.rules, text, row, done);
    const changed = replace(text, rule.field, rule);
    const other = rule.inputType?.type === 'Field' && rule.value;
    return other ? replace(changed, String(other), rule) : changed;
  }, expression);
}

/** Reads a stored value as a calendar date. Returns an invalid date if the value can't be read as one. */
export const _prepareDate = (value: unknown): Date => readStoredDate(value) ?? new Date(NaN);

/** Whole years since a date of birth; negative if the date is in the future. */
export const age = (context: ReturnContext, birthDate: unknown): number =>
  yearsBetween(_prepareDate(birthDate), context.now());
