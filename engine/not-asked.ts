import type { FormData, Row } from './context';
import { isGiven, rowsIn } from './form-data';
import { asAnswered, isProposed, PROPOSALS, proposalsOf } from './proposals';
import { recompute } from './rules/computing';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

/** Where a record keeps the answers to what is not asked now. Formulas read them by this name. */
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
  if (isAnswer || isNothing(kept)) return { [ASIDE]: rest };
  return { [ASIDE]: rest, [key]: kept, ...asAnswered(record, key) };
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
    rules.askedWhen.flatMap(([expression, keys, table]) =>
      table ? [] : { isAsked: compileExpression(rules, expression), keys },
    );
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

/** A row as its page would leave it, with these answers only while they are asked for. What changes is noted. */
export const rowAsAsked = (row: Row, keys: string[], isAsked: boolean, changed: Set<string>): Row =>
  keys.reduce((arranged, key) => {
    const change = asAsked(arranged, key, isAsked);
    if (change) changed.add(key);
    return change ? { ...arranged, ...change } : arranged;
  }, row);

/** One answer closes or opens the question of the next; no page asks more than a few in a row. */
export const MOST_ROUNDS = 5;

/** Sets aside what the pages of rows would not ask for. Only a file brings it: nobody has opened their pages yet. */
export function arrangeRows(rules: RuleSet, formData: FormData) {
  const questions = rules.askedWhen.flatMap(([expression, keys, table]) =>
    table && rowsIn(formData[table]).length > 0
      ? { isAsked: compileExpression(rules, expression, [table]), keys, table }
      : [],
  );
  for (let round = 0; round < MOST_ROUNDS; round++) {
    const changed = new Set<string>();
    for (const { isAsked, keys, table } of questions)
      formData[table] = rowsIn(formData[table]).map((row) =>
        rowAsAsked(row, keys, Boolean(isAsked(formData, row)), changed),
      );
    if (changed.size === 0) return;
    recompute(rules, formData, changed);
  }
}
