import type { FormData, Row } from './context';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

/** Where a record keeps the answers to what is not asked now. */
const ASIDE = 'notAsked';

const isNothing = (value: unknown) =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && value.length === 0);

/**
 * What changes in a record so that it holds an answer only while it is asked for: not asked, the answer is set aside, and
 * it comes back with its question. Nothing when all is as it should be.
 */
export function asAsked(record: Row, key: string, isAsked: boolean): Row | undefined {
  const aside = (record[ASIDE] ?? {}) as Row;
  const value = record[key];
  if (!isAsked)
    return isNothing(value)
      ? undefined
      : { [key]: Array.isArray(value) ? [] : null, [ASIDE]: { ...aside, [key]: value } };
  if (!(key in aside)) return undefined;
  const { [key]: kept, ...rest } = aside;
  return { [ASIDE]: rest, ...(isNothing(value) && { [key]: kept }) };
}

type Questions = { isAsked: (fd: FormData) => unknown; keys: string[] }[];
const questions = new WeakMap<RuleSet, Questions>();

/**
 * Sets aside what the return does not ask for now, and brings back what it does, also for pages that are not open: an
 * answer may decide what another page asks. Returns the keys whose values changed.
 */
export function arrangeAnswers(rules: RuleSet, formData: FormData): string[] {
  const known =
    questions.get(rules) ??
    rules.askedWhen.map(([expression, keys]) => ({ isAsked: compileExpression(rules, expression), keys }));
  questions.set(rules, known);
  return known.flatMap(({ isAsked, keys }) => {
    const asked = Boolean(isAsked(formData));
    return keys.filter((key) => {
      const change = asAsked(formData, key, asked);
      Object.assign(formData, change);
      return change;
    });
  });
}
