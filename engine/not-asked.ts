import type { FormData, Row } from './context';
import { isGiven, rowsIn } from './form-data';
import { asAnswered, isProposed, PROPOSALS, proposalsOf } from './proposals';
import { recompute } from './rules/computing';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

/** Where a record keeps the answers to what is not asked now. Formulas read them by this name. */
export const NOT_ASKED_KEY = 'notAsked';

export const isEmptyAnswer = (value: unknown) =>
  !isGiven(value) || (Array.isArray(value) && value.length === 0);

/** Whether somebody would miss it: where nobody asks, a zero or a No says nothing. */
export const isWorthKeeping = (value: unknown) =>
  !isEmptyAnswer(value) && ![0, 'N', true, false].includes(value as never);

/**
 * What changes in a record so that it holds an answer only while it is asked for: not asked, the answer is set aside, and
 * it comes back with its question. Nothing when all is as it should be. What was only proposed is proposed anew.
 */
export function setAsideOrRestore(record: Row, key: string, isAsked: boolean): Row | undefined {
  const aside = (record[NOT_ASKED_KEY] ?? {}) as Row;
  const value = record[key];
  const isAnswer = !isEmptyAnswer(value) && !isProposed(record, key);
  if (!isAsked) {
    if (isEmptyAnswer(value)) return undefined;
    const gone = { [key]: Array.isArray(value) ? [] : null };
    if (isAnswer) return { ...gone, [NOT_ASKED_KEY]: { ...aside, [key]: value } };
    const proposals = { ...proposalsOf(record), [key]: null };
    return { ...gone, [NOT_ASKED_KEY]: { ...aside, [key]: aside[key] ?? null }, [PROPOSALS]: proposals };
  }
  if (!(key in aside)) return undefined;
  const { [key]: kept, ...rest } = aside;
  // Nothing is kept of a proposal: the one that may be there already is newer.
  if (isAnswer || isEmptyAnswer(kept)) return { [NOT_ASKED_KEY]: rest };
  return { [NOT_ASKED_KEY]: rest, [key]: kept, ...asAnswered(record, key) };
}

type Questions = { isAsked: (fd: FormData) => unknown; keys: string[] }[];
const questions = new WeakMap<RuleSet, Questions>();

/** The keys whose answers have left the return, and those that are asked for again. */
export interface MovedAnswers {
  setAside: string[];
  restored: string[];
}

/**
 * Sets aside what the return does not ask for now, and brings back what it does, also for pages that are not open: an
 * answer may decide what another page asks.
 */
export function moveUnaskedAnswers(rules: RuleSet, formData: FormData): MovedAnswers {
  const known =
    questions.get(rules) ??
    rules.askedWhen.flatMap(([expression, keys, table]) =>
      table ? [] : { isAsked: compileExpression(rules, expression), keys },
    );
  questions.set(rules, known);
  const arranged: MovedAnswers = { setAside: [], restored: [] };
  for (const { isAsked, keys } of known) {
    const asked = Boolean(isAsked(formData));
    // Nearly always nothing waits to come back.
    if (asked && !formData[NOT_ASKED_KEY]) continue;
    for (const key of keys) {
      const change = setAsideOrRestore(formData, key, asked);
      if (!change) continue;
      Object.assign(formData, change);
      arranged[asked ? 'restored' : 'setAside'].push(key);
    }
  }
  return arranged;
}

/** A row as its page would leave it, with these answers only while they are asked for. What changes is noted. */
export const rowWithAskedAnswers = (row: Row, keys: string[], isAsked: boolean, changed: Set<string>): Row =>
  keys.reduce((arranged, key) => {
    const change = setAsideOrRestore(arranged, key, isAsked);
    if (change) changed.add(key);
    return change ? { ...arranged, ...change } : arranged;
  }, row);

/** One answer closes or opens the question of the next; no page asks more than a few in a row. */
export const MAX_ROUNDS = 5;

/** Sets aside what the pages of rows would not ask for. Only a file brings it: nobody has opened their pages yet. */
export function setAsideUnaskedInRows(rules: RuleSet, formData: FormData) {
  const questions = rules.askedWhen.flatMap(([expression, keys, table]) =>
    table && rowsIn(formData[table]).length > 0
      ? { isAsked: compileExpression(rules, expression, [table]), keys, table }
      : [],
  );
  for (let round = 0; round < MAX_ROUNDS; round++) {
    const changed = new Set<string>();
    for (const { isAsked, keys, table } of questions)
      formData[table] = rowsIn(formData[table]).map((row) =>
        rowWithAskedAnswers(row, keys, Boolean(isAsked(formData, row)), changed),
      );
    if (changed.size === 0) return;
    recompute(rules, formData, changed);
  }
}
