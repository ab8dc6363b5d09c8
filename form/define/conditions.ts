import type { Field } from './fields';

/** A condition over the values of the return, in the form in which the rule data keep it. */
export type Condition =
  | { condition: 'AND' | 'OR'; rules: Condition[] }
  | {
      field: string;
      operator: string;
      type: string;
      value?: string | number | boolean;
      inputType?: { type: 'Constant' | 'Field' };
    };

type Value = Field | string | number | boolean;

const typeOf = ({ kind }: Field) =>
  kind === 'amount' || kind === 'count' || kind === 'rate'
    ? 'number'
    : kind === 'date'
      ? 'date'
      : kind === 'tick'
        ? 'boolean'
        : 'string';

const compare =
  (operator: string) =>
  (field: Field, value: Value): Condition => ({
    field: field.ref,
    operator,
    type: typeOf(field),
    ...(typeof value === 'object'
      ? { value: value.ref, inputType: { type: 'Field' } }
      : { value, inputType: { type: 'Constant' } }),
  });

export const equal = compare('equal');
export const notEqual = compare('not_equal');
export const greater = compare('greater');
export const atLeast = compare('greater_or_equal');
export const less = compare('less');
export const atMost = compare('less_or_equal');

export const all = (...rules: Condition[]): Condition => ({ condition: 'AND', rules });
export const any = (...rules: Condition[]): Condition => ({ condition: 'OR', rules });

const state = (operator: string, field: Field): Condition => ({ field: field.ref, operator, type: 'string' });

/** Neither a value nor, in a drop-down, a choice. An amount of 0 counts as empty. */
export const isEmpty = (field: Field): Condition =>
  any(
    state('is_null', field),
    state('is_empty', field),
    ...(field.kind === 'choice' ? [equal(field, 'select')] : []),
  );

export const isFilled = (field: Field): Condition =>
  all(
    state('is_not_null', field),
    state('is_not_empty', field),
    ...(field.kind === 'choice' ? [notEqual(field, 'select')] : []),
  );

export const isYes = (field: Field) => equal(field, field.kind === 'tick' ? true : 'Y');
export const isNo = (field: Field) => equal(field, field.kind === 'tick' ? false : 'N');
export const isOneOf = (field: Field, ...codes: string[]) => any(...codes.map((code) => equal(field, code)));
export const isNoneOf = (field: Field, ...codes: string[]) =>
  all(...codes.map((code) => notEqual(field, code)));
