import { digitsOf } from '../form-data';
import type { ConditionLeaf, ConditionTree } from '../rule-data';

const OPERATORS: Record<string, string> = {
  equal: '==',
  not_equal: '!=',
  greater: '>',
  greater_or_equal: '>=',
  less: '<',
  less_or_equal: '<=',
  is_empty: '==""',
  is_not_empty: '!=""',
  is_null: '== null',
  is_not_null: '!= null',
  AND: '&&',
  OR: '||',
};

export const getOperator123 = (name: string): string =>
  Object.hasOwn(OPERATORS, name) ? OPERATORS[name] : '';

const TEXT_TYPES = ['string', 'boolean', 'date'];
export const isNumericType = (type: string): boolean => !TEXT_TYPES.includes(type);

/** Converts a constant of a condition for use in an expression. */
export function parseValue123(value: unknown, type: string, keepNull = false): unknown {
  const isMissing = value === null || value === undefined;
  if (type === 'boolean') return value === true || value === 'true';
  if (type === 'string') return isMissing ? value : String(value);
  if (type === 'date') return isMissing ? value : JSON.stringify(String(value));
  if (isMissing && keepNull) return value;
  return Number(value && typeof value !== 'number' ? digitsOf(value) : value) || 0;
}

/**
 * Returns the text that stands for a field in the expression of a condition. `type` is the type in which the values are
 * compared.
 */
type WriteField = (reference: string, type: string) => string;

const placeholder: WriteField = (reference) => `@{${reference}}`;

/** Converts a condition tree to an expression. Fields become placeholders, unless another `writeField` is given. */
export function prepareCondExp(tree: ConditionTree, writeField = placeholder, keepNull = true): string {
  if ('formula' in tree) return `(${tree.formula})`;
  if (tree.rules && tree.rules.length > 0) {
    const rules = tree.rules.map((rule) => prepareCondExp(rule, writeField, keepNull));
    return `(${rules.join(getOperator123(tree.condition))})`;
  }
  if (!('field' in tree) || !tree.field) return '()';
  const { field, type, operator } = tree;
  return `(${writeField(field, type)}${getOperator123(operator)}${rightSide(tree, writeField, keepNull)})`;
}

function rightSide(leaf: ConditionLeaf, writeField: WriteField, keepNull: boolean): string {
  const { operator, value, type, inputType } = leaf;
  if (/empty|null/.test(operator)) return '';
  if (inputType?.type === 'Field') return writeField(String(value), type);
  if (type === 'string') return JSON.stringify(String(value ?? ''));
  return String(parseValue123(value, type, keepNull));
}
