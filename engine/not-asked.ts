import type { FormData, Row } from './context';
import { isGiven, rowsIn } from './form-data';
import { asAnswered, isProposed, PROPOSALS, proposalsOf } from './proposals';
import { recompute } from './rules/computing';
import { compileExpression } from './rules/condition';
import type { RuleSet } from './rules/rule-set';

/**
 * The key under which the return or a row keeps answers to questions that are not asked at present. Formulas use this
 * name.
 */
export const NOT_ASKED_KEY = 'notAsked';

export const isEmptyAnswer = (value: unknown) =>
  !isGiven(value) || (Array.isArray(value) && value.length === 0);

/**
 * Whether an answer is worth keeping when its question is no longer asked. A 0, a No or a tick is not, since it says
 * nothing without its question.
 */
export const isWorthKeeping = (value: unknown) =>
  !isEmptyAnswer(value) && ![0, 'N', true, false].includes(value as never);

/**
 * Returns the changes to the return or a row when a question is no longer asked, or is asked again: its answer is set
 * aside, or restored. A value that was only proposed is not kept, since it will be proposed again. Returns undefined if
 * nothing changes.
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
  // There is nothing to restore if the field has a new answer already, or held only a proposal.
  if (isAnswer || isEmptyAnswer(kept)) return { [NOT_ASKED_KEY]: rest };
  return { [NOT_ASKED_KEY]: rest, [key]: kept, ...asAnswered(record, key) };
}

type Questions = { isAsked: (fd: FormData) => unknown; keys: string[] }[];
const questions = new WeakMap<RuleSet, Questions>();

export interface MovedAnswers {
  setAside: string[];
  restored: string[];
}

/**
 * Sets aside the answers to questions that are no longer asked, and restores those that are asked again. This covers
 * all pages, since an answer on one page may decide what another asks.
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
    // If no answers are set aside, as is nearly always so, there is nothing to restore for questions that are asked.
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

/**
 * Sets aside the answers of a row if their questions are not asked, and restores them otherwise. Returns the new row,
 * and adds the keys that changed to `changed`.
 */
export const rowWithAskedAnswers = (row: Row, keys: string[], isAsked: boolean, changed: Set<string>): Row =>
  keys.reduce((arranged, key) => {
    const change = setAsideOrRestore(arranged, key, isAsked);
    if (change) changed.add(key);
    return change ? { ...arranged, ...change } : arranged;
  }, row);

/**
 * Setting one answer aside may show or hide the next question, so the questions are checked again, up to this many
 * times. No page has a longer chain of such questions.
 */
export const MAX_ROUNDS = 5;

/**
 * Sets aside answers in table rows if their questions are not asked. Only imported rows need this, since the page does
 * it for rows that the user enters.
 */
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
