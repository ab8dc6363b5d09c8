// Formulas must be written as the engine reads them, so its own functions write them.
// eslint-disable-next-line no-restricted-imports
import { getOperator123, prepareCondExp } from '../../engine/rules/condition-text';
import { defined, refuse, type Field } from './fields';
import type { Formula } from './formulas';

/** A condition over the values of the return, in the format of the rule data. */
export type Condition =
  | { condition: 'AND' | 'OR'; rules: Condition[] }
  | {
      field: string;
      operator: string;
      type: string;
      value?: string | number | boolean;
      inputType?: { type: 'Constant' | 'Field' };
    };

/** Anything that is true or false: a condition over fields, or a formula with a boolean result. */
export type Test = Condition | Formula;

type Constant = string | number | boolean;
type Operand = Field | Formula | Constant;

const typeOf = ({ kind }: Field) =>
  kind === 'amount' || kind === 'count' || kind === 'rate'
    ? 'number'
    : kind === 'date'
      ? 'date'
      : kind === 'tick'
        ? 'boolean'
        : 'string';

const isFormula = (value: Operand | Test): value is Formula =>
  typeof defined(value) === 'object' && 'formula' in (value as object);

/** Writes an operand as formula text: a field as @{ref}, a constant as JSON. */
export const operand = (value: Operand): string => {
  if (isFormula(value)) return `(${value.formula})`;
  return typeof value === 'object' ? `@{${value.ref}}` : JSON.stringify(value);
};

export const expressionOf = (test: Test): string => prepareCondExp(test);

/** Values that a field can be compared with; a field with an option list accepts only the codes of that list. */
type Comparable<Code extends string> = Field | NoInfer<Code> | '' | 'select' | number | boolean;

interface Compare {
  <Code extends string>(field: Field<Code>, value: Comparable<Code>): Condition;
  (one: Formula, other: Operand): Formula;
  (one: Field, other: Formula): Formula;
}

const compare = (operator: string) =>
  ((one: Field | Formula, other: Operand): Test => {
    if (isFormula(one) || isFormula(other))
      return { formula: `${operand(one)}${getOperator123(operator)}${operand(other)}` };
    if (typeOf(one) === 'number' && typeof other === 'string' && isNaN(Number(other)))
      return refuse(`${one.ref} holds a number, and "${other}" is none`);
    return {
      field: one.ref,
      operator,
      type: typeOf(one),
      ...(typeof other === 'object'
        ? { value: other.ref, inputType: { type: 'Field' } }
        : { value: other, inputType: { type: 'Constant' } }),
    };
  }) as Compare;

export const equal = compare('equal');
export const notEqual = compare('not_equal');
export const greater = compare('greater');
export const atLeast = compare('greater_or_equal');
export const less = compare('less');
export const atMost = compare('less_or_equal');

interface Join {
  (...rules: Condition[]): Condition;
  (...tests: Test[]): Test;
}

const join = (condition: 'AND' | 'OR', sign: string) =>
  ((...tests: Test[]): Test =>
    tests.some(isFormula)
      ? { formula: tests.map(expressionOf).join(sign) }
      : { condition, rules: tests as Condition[] }) as Join;

export const all = join('AND', '&&');
export const any = join('OR', '||');
export const not = (test: Test): Formula => ({ formula: `!${expressionOf(test)}` });

const state = (operator: string, field: Field): Condition => ({
  field: defined(field).ref,
  operator,
  type: 'string',
});

/** Whether a field has no value, or a drop-down no choice. An amount of 0 counts as filled in. */
export const isEmpty = (field: Field): Condition =>
  any(
    state('is_null', field),
    ...(typeOf(field) === 'number' ? [] : [state('is_empty', field)]),
    ...(field.kind === 'choice' ? [equal(field, 'select')] : []),
  );

export const isFilled = (field: Field): Condition =>
  all(
    state('is_not_null', field),
    ...(typeOf(field) === 'number' ? [] : [state('is_not_empty', field)]),
    ...(field.kind === 'choice' ? [notEqual(field, 'select')] : []),
  );

export const isYes = (field: Field) => equal(field, defined(field).kind === 'tick' ? true : 'Y');
export const isNo = (field: Field) => equal(field, defined(field).kind === 'tick' ? false : 'N');
export const isOneOf = <Code extends string>(field: Field<Code>, ...codes: NoInfer<Code>[]) =>
  any(...codes.map((code) => equal(field, code)));
export const isNoneOf = <Code extends string>(field: Field<Code>, ...codes: NoInfer<Code>[]) =>
  all(...codes.map((code) => notEqual(field, code)));
