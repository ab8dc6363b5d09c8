import type { FormData } from './context';
import { convertDateToISOShort } from './dates';
import { isGiven } from './form-data';
import { guarded } from './members';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

/** Today for "sysdate", the value of an expression with placeholders, a value that is no text itself; else nothing. */
function dynamicDefault(rules: RuleSet, value: unknown, data: FormData): unknown {
  if (typeof value !== 'string') return typeof value === 'number' ? undefined : value;
  if (value.toLowerCase() === 'sysdate') return convertDateToISOShort(rules.scope, '', '', 'yyyy-mm-dd');
  return value.includes('@{') ? evaluate(rules, value, data) : undefined;
}

/** The values of the fields reach the compiled expression as values, never as part of its text. */
const evaluate = guarded(
  undefined,
  (rules: RuleSet, expression: string, data: FormData): unknown => compileExpression(rules, expression)(data),
  'setDynamicDefaultValues() :: Faild to evaluate default value expression',
);

/** The default values of a form with the given data laid over them. */
export function vfSetDynamicDefaultValues(rules: RuleSet | undefined, data: FormData): FormData {
  const defaults = Object.entries(rules?._fci ?? {})
    .filter(([, { isArray, defaultValue }]) => !isArray && isGiven(defaultValue))
    .map(([key, { defaultValue }]) => [key, dynamicDefault(rules!, defaultValue, data)])
    .filter(([, value]) => value !== undefined);
  return { ...Object.fromEntries(defaults), ...data };
}
