import type { FormData } from './context';
import { convertDateToISOShort } from './dates';
import { isGiven } from './form-data';
import { guarded } from './members';
import type { RuleRecord } from './rule-data';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

const isToday = (value: unknown) => String(value).toLowerCase() === 'sysdate';
const isExpression = (value: unknown) => typeof value === 'string' && value.includes('@{');

/** Whether a default value is a constant text or number. */
const isLiteral = (value: unknown) =>
  ['string', 'number'].includes(typeof value) && !isToday(value) && !isExpression(value);

/**
 * Evaluates a default value. Field values are passed to the compiled expression as arguments, never inserted into its
 * text.
 */
const valueOf = guarded(
  undefined,
  (rules: RuleSet, value: unknown, fd: FormData): unknown => {
    if (isToday(value)) return convertDateToISOShort(rules.scope, '', '', 'yyyy-mm-dd');
    return isExpression(value) ? compileExpression(rules, value as string)(fd) : value;
  },
  'setDynamicDefaultValues() :: Faild to evaluate default value expression',
);

const defaultsOf = ({ _fci }: RuleSet) =>
  Object.entries(_fci).filter(
    ([, record]: [string, RuleRecord]) => !record.isArray && isGiven(record.defaultValue),
  );

/** Fills empty fields of the return, except those in tables, with their default values. */
export function setDynamicDefaultValues(rules: RuleSet, fd: FormData): void {
  for (const [key, { defaultValue }] of defaultsOf(rules)) {
    const value = isGiven(fd[key]) ? undefined : valueOf(rules, defaultValue, fd);
    if (isGiven(value)) fd[key] = value;
  }
}

/** The given data, with computed default values for the fields that they lack. */
export function vfSetDynamicDefaultValues(rules: RuleSet | undefined, data: FormData): FormData {
  const defaults = (rules ? defaultsOf(rules) : [])
    .filter(([, { defaultValue }]) => !isLiteral(defaultValue))
    .map(([key, { defaultValue }]) => [key, valueOf(rules!, defaultValue, data)])
    .filter(([, value]) => value !== undefined);
  return { ...Object.fromEntries(defaults), ...data };
}
