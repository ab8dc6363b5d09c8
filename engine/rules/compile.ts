import { digitsOf, rowKey } from '../form-data';
import { guarded } from '../members';
import type { ConditionLeaf, ConditionTree, RuleMetadata, RuleRecord } from '../rule-data';

/** The objects that formulas name freely (`KeltoUtills`, `Arrays`, …), by name. */
export type Helpers = Record<string, unknown>;

/** A compiled formula or condition. Its parameters carry the values of the fields that it names. */
export interface CompiledFunction {
  func: (...values: unknown[]) => unknown;
  argsList: string[];
  /** The form-data key of each parameter that is not called by it. */
  args?: Record<string, string>;
}

export interface CompiledRule {
  compFunc?: CompiledFunction;
  condFunc: CompiledFunction;
}

export interface CompiledField {
  compFunc?: CompiledFunction;
  conditions?: Record<string, CompiledRule>;
}

export type PdmFunctions = Record<string, CompiledField>;

/** What the compiler knows of one formula, as texts that are still to be evaluated. */
export interface FunctionText {
  func: string;
  argsList: string;
  args?: string;
}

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

/** A constant of a condition as it goes into the expression. */
export function parseValue123(value: unknown, type: string, keepNull = false): unknown {
  const isMissing = value === null || value === undefined;
  if (type === 'boolean') return value === true || value === 'true';
  if (type === 'string') return isMissing ? value : String(value);
  if (type === 'date') return isMissing ? value : JSON.stringify(String(value));
  if (isMissing && keepNull) return value;
  return Number(value && typeof value !== 'number' ? digitsOf(value) : value) || 0;
}

/** The form-data key of a placeholder's field; a dollar sign before it asks for its text. */
export const keyOf = (reference: string): string => rowKey(reference).replace(/^\$/, '');

/** How a condition writes a field that it compares, given the type of the comparison. */
type WriteField = (reference: string, type: string) => string;

const placeholder: WriteField = (reference) => `@{${reference}}`;

/** Renders a condition tree as an expression, its fields as placeholders or as `writeField` has them. */
export function prepareCondExp(tree: ConditionTree, writeField = placeholder, keepNull = true): string {
  if ('formula' in tree) return `(${tree.formula})`;
  if ('rules' in tree && tree.rules.length > 0) {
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

/** Ends the name of a parameter that carries the value as it is stored, so that a missing amount is null and not 0. */
const AS_STORED = '$stored';
export const isAsStored = (parameter: string): boolean => parameter.endsWith(AS_STORED);

const PLACEHOLDER = /(#?)@\{([^}]+)\}(\s*[!=]==?\s*null\b)?/g;

/** Puts a parameter in the place of each value placeholder; `#@{…}` stays, for the helpers that read a column. */
function bindPlaceholders(formula: string) {
  const args: Record<string, string> = {};
  const parameters = new Set<string>();
  const updatedFormula = formula.replace(
    PLACEHOLDER,
    (whole, hash: string, reference: string, nullTest = '') => {
      if (hash) return whole;
      const key = keyOf(reference);
      const base = /^[A-Za-z_$][\w$]*$/.test(key) ? key : `field${parameters.size}`;
      const parameter = nullTest ? base + AS_STORED : base;
      if (parameter !== key) args[parameter] = key;
      parameters.add(parameter);
      const isText = reference.trim().startsWith('$');
      return (isText ? `String(${parameter} ?? "")` : parameter) + nullTest;
    },
  );
  return { argsList: [...parameters], args, updatedFormula };
}

/** Whether a function text is one that the script engine takes. */
export function testFunction(text: string): boolean {
  try {
    new Function(`"use strict"; return (${text})`);
    return true;
  } catch {
    return false;
  }
}

function writeFunction(formula: string | undefined): FunctionText {
  const { argsList, args, updatedFormula } = bindPlaceholders(formula ?? '');
  const body = updatedFormula.trim() ? `return (${updatedFormula}\n)` : 'throw "invalid formula"';
  return {
    func: `function(${argsList}){${body}}`,
    argsList: JSON.stringify(argsList),
    ...(Object.keys(args).length > 0 && { args: JSON.stringify(args) }),
  };
}

/** The function text of a formula; one that cannot be compiled throws "invalid formula" when it is called. */
export function getFunc(formula: string | undefined): FunctionText {
  const written = writeFunction(formula);
  return testFunction(written.func) ? written : { ...written, func: 'function(){throw "invalid formula"}' };
}

export const isExpression = (formula: string): boolean =>
  formula.trim() !== '' && testFunction(writeFunction(formula).func);

type Compile = typeof getFunc;

const entryText = (name: string, { func, argsList, args }: FunctionText) =>
  `${name} : {func:${func},argsList:${argsList}${args ? `,args:${args}` : ''}}`;

export const getFormulaFunctionData = (formula: string, compile: Compile = getFunc): string =>
  entryText('compFunc', compile(formula));

export function getConditionFunctionData(
  conditions: ConditionTree,
  fieldKey: string,
  compile: Compile = getFunc,
): string {
  let expression: string | undefined;
  try {
    expression = prepareCondExp(conditions);
  } catch (failure) {
    console.error(`Error in condition of fieldname=${fieldKey}`, failure);
  }
  return entryText('condFunc', compile(expression));
}

/** The entry of a field; none without formula and rules, nor for a damaged record. */
const fieldText = guarded('', (key: string, record: RuleRecord, compile: Compile): string => {
  const parts: string[] = [];
  if (record.computationInfo?.formula)
    parts.push(getFormulaFunctionData(record.computationInfo.formula, compile));
  if (record.validationRules?.length) {
    const rules = record.validationRules.map(({ name, conditions, computationInfo }) => {
      const own = computationInfo?.formula
        ? `${getFormulaFunctionData(computationInfo.formula, compile)},`
        : '';
      return `${JSON.stringify(name)}: { ${own}${getConditionFunctionData(conditions, key, compile)}}`;
    });
    parts.push(`conditions:{${rules}}`);
  }
  return parts.length > 0 ? `${JSON.stringify(key)}: { ${parts}}` : '';
});

/**
 * Compiles every formula and condition of the rule metadata, in one go. Only when the whole does not compile
 * is each function tried by itself, so that one broken formula costs no other.
 */
export function prepareFormulasJS(metadata: RuleMetadata, helpers: Helpers): PdmFunctions {
  const evaluate = (compile: Compile) => {
    const functions: string[] = [];
    const known = new Map<string | undefined, FunctionText>();
    const compileOnce: Compile = (formula) => {
      const text = known.get(formula) ?? compile(formula);
      if (!known.has(formula))
        known.set(formula, { ...text, func: `$functions[${functions.push(text.func) - 1}]` });
      return known.get(formula)!;
    };
    const fields = Object.entries(metadata).map(([key, record]) => fieldText(key, record, compileOnce));
    const table = `"use strict"; const $functions = [${functions}]; return {${fields.filter(Boolean)}}`;
    return new Function(...Object.keys(helpers), table)(...Object.values(helpers)) as PdmFunctions;
  };
  try {
    return evaluate(writeFunction);
  } catch {
    return evaluate(getFunc);
  }
}
