import type { FormData, Row } from './context';
import { isGiven } from './form-data';
import { isProposed, PROPOSALS, proposalsOf } from './proposals';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

/** Where a record keeps the answers to what is not asked now. */
export const ASIDE = 'notAsked';

export const isNothing = (value: unknown) => !isGiven(value) || (Array.isArray(value) && value.length === 0);

/** Whether somebody would miss it: where nobody asks, a zero or a No says nothing. */
export const isMissed = (value: unknown) =>
  !isNothing(value) && ![0, 'N', true, false].includes(value as never);

/**
 * What changes in a record so that it holds an answer only while it is asked for: not asked, the answer is set aside, and
 * it comes back with its question. Nothing when all is as it should be. What was only proposed is proposed anew.
 */
export function asAsked(record: Row, key: string, isAsked: boolean): Row | undefined {
  const aside = (record[ASIDE] ?? {}) as Row;
  const value = record[key];
  const isAnswer = !isNothing(value) && !isProposed(record, key);
  if (!isAsked) {
    if (isNothing(value)) return undefined;
    const gone = { [key]: Array.isArray(value) ? [] : null };
    if (isAnswer) return { ...gone, [ASIDE]: { ...aside, [key]: value } };
    const proposals = { ...proposalsOf(record), [key]: null };
    return { ...gone, [ASIDE]: { ...aside, [key]: aside[key] ?? null }, [PROPOSALS]: proposals };
  }
  if (!(key in aside)) return undefined;
  const { [key]: kept, ...rest } = aside;
  // Nothing is kept of a proposal: the one that may be there already is newer.
  return { [ASIDE]: rest, ...(!isAnswer && !isNothing(kept) && { [key]: kept }) };
}

type Questions = { isAsked: (fd: FormData) => unknown; keys: string[] }[];
const questions = new WeakMap<RuleSet, Questions>();

/** The keys whose answers have left the return, and those that are asked for again. */
export interface Arranged {
  gone: string[];
  back: string[];
}

/**
 * Sets aside what the return does not ask for now, and brings back what it does, also for pages that are not open: an
 * answer may decide what another page asks.
 */
export function arrangeAnswers(rules: RuleSet, formData: FormData): Arranged {
  const known =
    questions.get(rules) ??
    rules.askedWhen.map(([expression, keys]) => ({ isAsked: compileExpression(rules, expression), keys }));
  questions.set(rules, known);
  const arranged: Arranged = { gone: [], back: [] };
  for (const { isAsked, keys } of known) {
    const asked = Boolean(isAsked(formData));
    // Nearly always nothing waits to come back.
    if (asked && !formData[ASIDE]) continue;
    for (const key of keys) {
      const change = asAsked(formData, key, asked);
      if (!change) continue;
      Object.assign(formData, change);
      arranged[asked ? 'back' : 'gone'].push(key);
    }
  }
  return arranged;
}
