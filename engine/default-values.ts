import type { FormData } from './context';
import { convertDateToISOShort } from './dates';
import { isGiven } from './form-data';
import { guarded } from './members';
import type { RuleRecord } from './rule-data';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

const isToday = (value: unknown) => String(value).toLowerCase() === 'sysdate';
const isExpression = (value: unknown) => typeof value === 'string' && value.includes('@{');

/** A text or number that stands for itself. */
const isLiteral = (value: unknown) =>
  ['string', 'number'].includes(typeof value) && !isToday(value) && !isExpression(value);

/** The values of fields reach a compiled expression as values, never as part of its text. */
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

/** Gives every field of the return itself that is empty what a new form holds there. */
export function setDynamicDefaultValues(rules: RuleSet, fd: FormData): void {
  for (const [key, { defaultValue }] of defaultsOf(rules)) {
    const value = isGiven(fd[key]) ? undefined : valueOf(rules, defaultValue, fd);
    if (isGiven(value)) fd[key] = value;
  }
}

/** The default values that are no plain texts or numbers, with the given data laid over them. */
export function vfSetDynamicDefaultValues(rules: RuleSet | undefined, data: FormData): FormData {
  const defaults = (rules ? defaultsOf(rules) : [])
    .filter(([, { defaultValue }]) => !isLiteral(defaultValue))
    .map(([key, { defaultValue }]) => [key, valueOf(rules!, defaultValue, data)])
    .filter(([, value]) => value !== undefined);
  return { ...Object.fromEntries(defaults), ...data };
}
