import { rowKey } from '../form-data';
import { guarded } from '../members';
import type { ConditionTree, RuleMetadata, RuleRecord } from '../rule-data';
import { prepareCondExp } from './condition-text';

/** The objects that formulas can use (`KeltoUtills`, `Arrays`, …), by name. */
export type Helpers = Record<string, unknown>;

/** A compiled formula or condition. Its parameters carry the values of the fields that it names. */
export interface CompiledFunction {
  func: (...values: unknown[]) => unknown;
  argsList: string[];
  /** The form-data key of each parameter. */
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

/** The JavaScript text of a formula before it is compiled. `argsList` and `args` are JSON texts. */
export interface FunctionText {
  func: string;
  /** The formula with parameters in place of its placeholders. */
  updatedFormula: string;
  argsList: string;
  args?: string;
}

/**
 * Converts a placeholder to the key of the field in the form data. A dollar sign before the field is removed; it only
 * means that the value is wanted as text.
 */
export const keyOf = (reference: string): string => rowKey(reference).replace(/^\$/, '');

/**
 * Parameters with this suffix get the value as it is stored: a missing amount is null, while other parameters get 0.
 */
const AS_STORED = 'stored';
export const isAsStored = (parameter: string): boolean => parameter.endsWith(AS_STORED);

const PLACEHOLDER = /(#?)@\{([^}]+)\}(\s*[!=]==?\s*null\b)?/g;

/**
 * Replaces each value placeholder by a parameter; `#@{…}` stays, for the helpers that read a column. Parameters are
 * numbered, so that formulas which differ only in their fields share one compiled function.
 */
function bindPlaceholders(formula: string) {
  const parameters = new Map<string, string>();
  const args: Record<string, string> = {};
  const updatedFormula = formula.replace(
    PLACEHOLDER,
    (whole, hash: string, reference: string, nullTest = '') => {
      if (hash) return whole;
      const key = keyOf(reference);
      const wanted = nullTest ? `${key} ${AS_STORED}` : key;
      const parameter = parameters.get(wanted) ?? `$${parameters.size}${nullTest && AS_STORED}`;
      parameters.set(wanted, parameter);
      args[parameter] = key;
      const isText = reference.trim().startsWith('$');
      return (isText ? `String(${parameter} ?? "")` : parameter) + nullTest;
    },
  );
  return { argsList: [...parameters.values()], args, updatedFormula };
}

const INVALID = 'function(){throw "invalid formula"}';

function writeFunction(formula = '') {
  const { argsList, args, updatedFormula } = bindPlaceholders(formula);
  const body = updatedFormula.trim() ? `return (${updatedFormula}\n)` : 'throw "invalid formula"';
  return { text: `function(${argsList}){${body}}`, argsList, ...(argsList.length > 0 && { args }) };
}

/** Whether a function text is valid JavaScript. */
export function testFunction(text: string): boolean {
  try {
    new Function(`"use strict"; return (${text})`);
    return true;
  } catch {
    return false;
  }
}

export const isExpression = (formula: string): boolean =>
  formula.trim() !== '' && testFunction(writeFunction(formula).text);

/**
 * Returns the JavaScript text of a formula. If the formula can't be compiled, the resulting function throws "invalid
 * formula" when it is called.
 */
export function getFunc(formula = ''): FunctionText {
  const { text, argsList, args } = writeFunction(formula);
  return {
    func: testFunction(text) ? text : INVALID,
    updatedFormula: bindPlaceholders(formula).updatedFormula,
    argsList: JSON.stringify(argsList),
    ...(args && { args: JSON.stringify(args) }),
  };
}

/** Converts the conditions of a rule to an expression; undefined if their data are damaged. */
function conditionOf(conditions: ConditionTree, fieldKey: string): string | undefined {
  try {
    return prepareCondExp(conditions);
  } catch (failure) {
    console.error(`Error in condition of fieldname=${fieldKey}`, failure);
  }
}

export function getConditionFunctionData(conditions: ConditionTree, fieldKey: string): string {
  const { func, argsList, args } = getFunc(conditionOf(conditions, fieldKey));
  return `condFunc : {func:${func},argsList:${argsList}${args ? `,args:${args}` : ''}}`;
}

type Compile = (formula: string | undefined) => CompiledFunction;

/** Compiles the formula and the rules of a field; undefined if it has neither, or if its record is damaged. */
const compiledField = guarded(
  undefined,
  (key: string, record: RuleRecord, compile: Compile): CompiledField | undefined => {
    const { computationInfo } = record;
    const validationRules = record.validationRules ?? [];
    if (!computationInfo?.formula && validationRules.length === 0) return undefined;
    const field: CompiledField = {};
    if (computationInfo?.formula) field.compFunc = compile(computationInfo.formula);
    if (validationRules.length > 0) field.conditions = {};
    for (const { name, conditions, computationInfo } of validationRules) {
      const rule: CompiledRule = { condFunc: compile(conditionOf(conditions, key)) };
      if (computationInfo?.formula) rule.compFunc = compile(computationInfo.formula);
      field.conditions![name] = rule;
    }
    return field;
  },
);

/**
 * Evaluates all function texts at once. If that fails, each is tested by itself, so that an invalid one does not affect
 * the others.
 */
function evaluate(texts: string[], helpers: Helpers): CompiledFunction['func'][] {
  const evaluated = (list: string[]) =>
    new Function(...Object.keys(helpers), `"use strict"; return [${list}]`)(...Object.values(helpers));
  try {
    return evaluated(texts);
  } catch {
    return evaluated(texts.map((text) => (testFunction(text) ? text : INVALID)));
  }
}

/** Compiles every formula and condition of the rule metadata; equal functions are compiled once. */
export function prepareFormulasJS(metadata: RuleMetadata, helpers: Helpers): PdmFunctions {
  const known = new Map<string, CompiledFunction>();
  const served = new Map<string, CompiledFunction[]>();
  const compile: Compile = (formula = '') => {
    let compiled = known.get(formula);
    if (!compiled) {
      const { text, ...bound } = writeFunction(formula);
      compiled = { func: () => undefined, ...bound };
      known.set(formula, compiled);
      served.set(text, served.get(text) ?? []);
      served.get(text)!.push(compiled);
    }
    return compiled;
  };
  const table: PdmFunctions = {};
  for (const [key, record] of Object.entries(metadata)) {
    const field = compiledField(key, record, compile);
    if (field) table[key] = field;
  }
  const functions = evaluate([...served.keys()], helpers);
  [...served.values()].forEach((all, i) => all.forEach((compiled) => (compiled.func = functions[i])));
  return table;
}
