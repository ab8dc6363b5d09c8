/**
 * What a field of the return or of a row can hold, and what moves it from one to the other:
 *
 * - A **figure**: its formula alone gives it, whenever what it is made of changes.
 * - **Typed**: its user has answered.
 * - **Proposed**: a formula has answered for him, which its record notes under `proposals`. The value follows what it is made of until he
 *   types; what he empties stays empty until there is something new to propose.
 * - **Taken over**: the formula has the field while a condition holds. His answer waits under `waiting`, and is back when the field is
 *   his again.
 * - **Not asked**: as other answers stand, no page asks for it. The answer waits under `notAsked` until its question is back
 *   (`engine/not-asked.ts`).
 * - **Set aside** with its schedule, which has lost its tick: it is back with that, unless he deletes it there
 *   (`app/brenn-core/return/schedules.ts`).
 *
 * A file is silent on all of that: what agrees with its formula is taken for a proposal (`recogniseProposals`).
 */
import type { FormData, Row } from '../context';
import { isGiven, rowsIn } from '../form-data';
import { round } from '../numbers';
import { isProposed, PROPOSALS, proposalsOf } from '../proposals';
import { dataKey } from '../rule-data';
import { getLibs } from './dependencies';
import type { Computation, RuleSet } from './rule-set';
import { call } from './values';

export interface ComputeOptions {
  /** Cleared for data from an imported return: what they hold stays. */
  prefill?: boolean;
  /** Lets formulas propose a value for an empty field. */
  returnDefaultValue?: boolean;
  /** Told of every value that a formula gave. */
  onValue?: (key: string, value: unknown) => void;
  /** Told of every field whose formula failed: it holds what it held before. */
  onFailure?: (key: string) => void;
}

interface Run extends ComputeOptions {
  rules: RuleSet;
  fd: FormData;
  changed: Set<string>;
  /** Lists and rows made by this run, which it may write to; all others belong to somebody. */
  own: Set<unknown>;
  failed: Set<string>;
  /** It follows an answer or a new row, not the opening of a return. */
  isChange?: boolean;
  /** What is done with a field in the return or in a row. */
  work: typeof computeField;
}

const PAISA = 100;
const NOISE = 1e-7;

/**
 * What a formula gave as it is stored: none ends in 0.29999999999995, and one in whole rupees has no paise that would be
 * shown and filed without, yet added up. What divides by nothing has given no amount.
 */
function toStored(value: unknown, isWhole: boolean): unknown {
  if (typeof value !== 'number') return value ?? null;
  if (Number.isInteger(value)) return value + 0;
  if (!Number.isFinite(value)) throw new RangeError(`${value} is no amount.`);
  if (isWhole) return round(value);
  const inPaise = Math.round(value * PAISA) / PAISA;
  return (Math.abs(value - inPaise) < NOISE ? inPaise : value) + 0;
}

function valueOf(
  { formula, conditional, isWhole }: Computation,
  fd: FormData,
  row: Row,
  stored: unknown,
): unknown {
  let value = formula ? toStored(call(formula, fd, row, stored), isWhole) : stored;
  for (const rule of conditional)
    if (call(rule.condition, fd, row, value)) value = toStored(call(rule.formula, fd, row, value), isWhole);
  return value;
}

/** The holder with the new value in it: the same one when nothing changed or when it is this run's own. */
function withValue(run: Run, holder: Row, key: string, value: unknown): Row {
  if (holder[key] === value || (value === null && !isGiven(holder[key]))) return holder;
  const target = run.own.has(holder) ? holder : { ...holder };
  run.own.add(target);
  target[key] = value;
  if (holder === run.fd) run.changed.add(key);
  return target;
}

/** Keeps the last proposal alone: an answer that happens to agree with an earlier one is still an answer. */
function withProposal(run: Run, holder: Row, key: string, value: unknown): Row {
  const proposals = proposalsOf(holder);
  const proposal = isGiven(value) ? value : null;
  if (proposal === (proposals[key] ?? null)) return holder;
  return withValue(run, holder, PROPOSALS, { ...proposals, [key]: proposal });
}

/** The answers that wait while a formula has their fields. */
const WAITING = 'waiting';
const waitingOf = (holder: Row) => (holder[WAITING] ?? {}) as Row;

/** Forgets what a holder remembers of a field. */
function withoutEntry(run: Run, holder: Row, memory: typeof PROPOSALS | typeof WAITING, key: string): Row {
  const { [key]: gone, ...rest } = (holder[memory] ?? {}) as Row;
  return gone === undefined ? holder : withValue(run, holder, memory, rest);
}

/** A formula takes the field over: what the user has answered there waits, also that it was nothing. */
function takenOver(run: Run, { key }: Computation, holder: Row): Row {
  const answer = holder[key] ?? null;
  const wasAnswered = isGiven(answer) ? !isProposed(holder, key) : proposalsOf(holder)[key] === null;
  if (!wasAnswered || key in waitingOf(holder)) return holder;
  return withValue(run, holder, WAITING, { ...waitingOf(holder), [key]: answer });
}

/** The field is the user's again, and holds what he has answered there. A null among the proposals tells whose it is. */
function handedBack(run: Run, { key, handsOver }: Computation, holder: Row): Row {
  const proposals = proposalsOf(holder);
  if (proposals[key] === null) return holder;
  const answer = waitingOf(holder)[key];
  const isLeftOver = isProposed(holder, key) && !handsOver;
  const next = withValue(run, holder, PROPOSALS, { ...proposals, [key]: null });
  if (answer !== undefined) return withValue(run, withoutEntry(run, next, WAITING, key), key, answer);
  return isLeftOver ? withValue(run, next, key, null) : next;
}

/** A field that is the program's while a condition holds, and else the user's. */
function computeWhileConditionHolds(run: Run, computation: Computation, before: Row, row: Row): Row {
  const { key, conditional } = computation;
  const isOurs = conditional.some(({ condition }) => call(condition, run.fd, row, before[key]));
  if (!isOurs) return handedBack(run, computation, before);
  const value = valueOf(computation, run.fd, row, null);
  const next = withValue(run, takenOver(run, computation, before), key, value);
  return isGiven(value) ? withProposal(run, next, key, value) : withoutEntry(run, next, PROPOSALS, key);
}

function computeField(run: Run, computation: Computation, holder: Row, row: Row, isFirst = true): Row {
  const { key, rowsBy, inTurns, whileTyped, handsOver, clearsNil } = computation;
  const stored = holder[key];
  if (run.prefill === false && isGiven(stored)) return holder;
  const proposes = computation.isProposal && run.rules.scope.returnDefaultValue;
  const isAnswered = proposes && isGiven(stored) && !isProposed(holder, key);
  const isNil = computation.overNil && stored === 0 && !(key in proposalsOf(holder));
  if (isAnswered && !isNil && computation.conditional.length === 0)
    return withProposal(run, holder, key, null);
  try {
    if (inTurns) return computeWhileConditionHolds(run, computation, holder, row);
    const found = valueOf(computation, run.fd, row, proposes ? null : stored);
    const value = rowsBy === undefined ? found : mergeTypedCells(found, stored, rowsBy);
    // Emptied by the user, a field stays empty until there is something new to propose.
    const isEmptied = proposes && !isGiven(stored) && isGiven(value) && value === proposalsOf(holder)[key];
    if (isEmptied || (isAnswered && isNil && !isGiven(value))) return holder;
    if (proposes && handsOver && !isGiven(value)) return withProposal(run, holder, key, null);
    const isOnlyNoted = !!whileTyped && !(run.isChange && (isFirst || whileTyped !== 'inFirstRow'));
    if (proposes && !isGiven(stored) && isOnlyNoted) return withProposal(run, holder, key, value);
    run.onValue?.(key, value);
    const updated = withValue(run, holder, key, value);
    const next = proposes ? withProposal(run, updated, key, value) : updated;
    if (next[key] === stored) return next;
    run.changed.add(key);
    const isOutdated = run.isChange && clearsNil && isGiven(stored) && next[clearsNil] === 0;
    return isOutdated ? withValue(run, next, clearsNil, null) : next;
  } catch (failure) {
    logFailureOnce(run, key, failure);
    // What the user has answered needs no proposal.
    if (!computation.isProposal || !isGiven(stored) || isProposed(holder, key)) run.onFailure?.(key);
    return holder;
  }
}

function logFailureOnce({ failed }: Run, key: string, failure: unknown) {
  if (!failed.has(key)) console.error(`The formula of ${key} failed:`, failure);
  failed.add(key);
}

/** Changes no value, and only notes whether it is what its formula proposes. */
function recogniseField(run: Run, computation: Computation, holder: Row, row: Row): Row {
  const { key } = computation;
  const stored = holder[key];
  // No file has answers that wait: what it holds in such a field was computed.
  if (computation.inTurns) return withoutEntry(run, holder, WAITING, key);
  // A tick stays with the user, or with what proposed it.
  if (!isGiven(stored) || typeof stored === 'boolean') return holder;
  try {
    const isProposal = valueOf(computation, run.fd, row, null) === stored;
    return withProposal(run, holder, key, isProposal ? stored : null);
  } catch (failure) {
    logFailureOnce(run, key, failure);
    return holder;
  }
}

const NO_ROW: Row = {};

/** Computed rows with what was typed into them; what was there while nothing is new. */
function mergeTypedCells(found: unknown, stored: unknown, by: string): unknown {
  const before = rowsIn(stored);
  const rows = rowsIn(found).map((row, i) => {
    const old = by ? before.find((other) => other[by] === row[by]) : before[i];
    if (!old) return row;
    return Object.keys(row).every((key) => old[key] === row[key]) ? old : { ...old, ...row };
  });
  return rows.length === before.length && rows.every((row, i) => row === before[i]) ? stored : rows;
}

/** Computes the field in every row below the holder; `around` is the holder together with the rows that it stands in. */
function computeRows(run: Run, computation: Computation, holder: Row, around: Row, depth: number): Row {
  const table = computation.tables[depth];
  const isOwnTable = depth === computation.tables.length - 1;
  let rows = holder[table] as Row[];
  if (!Array.isArray(rows)) return holder;
  for (const [index, row] of rows.entries()) {
    const view = depth === 0 ? row : { ...around, ...row };
    if (isOwnTable) showTablesInRow(run.rules, computation, view);
    const next = isOwnTable
      ? run.work(run, computation, row, view, index === 0)
      : computeRows(run, computation, row, view, depth + 1);
    if (next === row) continue;
    if (!run.own.has(rows)) rows = [...rows];
    run.own.add(rows);
    rows[index] = next;
  }
  return withValue(run, holder, table, rows);
}

function showTablesInRow({ scope }: RuleSet, { tablesInRow }: Computation, row: Row) {
  if (tablesInRow.length === 0) return;
  scope.localFormData = Object.fromEntries(
    tablesInRow.flatMap((table) => (table in row ? [[table, row[table]]] : [])),
  );
}

function compute(run: Run, computation: Computation) {
  if (computation.tables.length === 0) run.work(run, computation, run.fd, NO_ROW);
  else computeRows(run, computation, run.fd, NO_ROW, 0);
  run.rules.scope.localFormData = NO_ROW;
}

/** Does work whose formulas and conditions see the given data, and lets go of the data afterwards. */
export function withFormData<T>(rules: RuleSet, fd: FormData, returnDefaultValue: boolean, work: () => T): T {
  const { scope } = rules;
  const before = { ...scope };
  Object.assign(scope, { formData: fd, localFormData: NO_ROW, returnDefaultValue });
  try {
    return work();
  } finally {
    Object.assign(scope, before);
  }
}

const startRun = (rules: RuleSet, fd: FormData, options: ComputeOptions): Run => ({
  ...options,
  rules,
  fd,
  changed: new Set(),
  own: new Set([fd]),
  failed: new Set(),
  work: computeField,
});

/**
 * Computes the given fields, or all, in the stored order, into the top level of the data; changed tables are
 * replaced, not written to. Returns the keys whose values changed.
 */
export function computeFields(
  rules: RuleSet,
  fd: FormData,
  keys?: Iterable<string>,
  options: ComputeOptions = {},
): string[] {
  const wanted = keys && new Set(keys);
  const run = startRun(rules, fd, options);
  withFormData(rules, fd, options.returnDefaultValue === true, () => {
    for (const computation of rules.computations)
      if (!wanted || wanted.has(computation.key)) compute(run, computation);
  });
  return [...run.changed];
}

/** Computes fields, as the rules name them, and before them all that they depend on. */
export const computeWithSources = (
  rules: RuleSet,
  fd: FormData,
  fields: string[],
  onValue?: ComputeOptions['onValue'],
) =>
  computeFields(
    rules,
    fd,
    Object.keys(getLibs(fields, rules.involvedFields)).map((field) => dataKey(rules._fci, field)),
    { onValue },
  );

/** A file does not tell its proposals from its answers: what agrees with its proposal is taken for one, and follows it. */
export function recogniseProposals(rules: RuleSet, fd: FormData) {
  const run = { ...startRun(rules, fd, {}), work: recogniseField };
  withFormData(rules, fd, true, () => {
    for (const computation of rules.computations)
      if (computation.isProposal || computation.inTurns) compute(run, computation);
  });
}

/**
 * Computes what depends on the changed keys, through all steps, and only that. The name of a table among them
 * says that rows came or went. What is asked for again is itself proposed anew, and what is settled stays as it is. Returns
 * the keys whose values changed, with those of the tables around them.
 */
export function recompute(
  rules: RuleSet,
  fd: FormData,
  changedKeys: Iterable<string>,
  askedAgain: string[] = [],
  settled: string[] = [],
): string[] {
  const run = { ...startRun(rules, fd, {}), isChange: true };
  const isDue = new Uint8Array(rules.computations.length);
  const mark = (key: string) => rules.dependents.get(key)?.forEach((position) => (isDue[position] = 1));
  for (const key of changedKeys) mark(key);
  if (askedAgain.length > 0)
    rules.computations.forEach(({ key }, position) => askedAgain.includes(key) && (isDue[position] = 1));
  withFormData(rules, fd, true, () => {
    for (let position = isDue.indexOf(1); position !== -1; position = isDue.indexOf(1, position + 1)) {
      const computation = rules.computations[position];
      const { key, tables } = computation;
      if (settled.includes(tables[0] ?? key)) continue;
      compute(run, computation);
      if (run.changed.has(key)) mark(key);
    }
  });
  return [...run.changed];
}
