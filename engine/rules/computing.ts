/**
 * A field of the return or of a row is in one of these states:
 *
 * - **Figure**: only its formula gives the value, and recomputes it whenever a value that it reads changes.
 * - **Typed**: the user has answered.
 * - **Proposed**: a formula has filled in the value, which is also recorded under `proposals`. It is recomputed until
 *   the user types something else. A field that he empties stays empty until there is a different proposal.
 * - **Overridden**: a formula fills in the field while a condition holds. The user's answer is kept under `waiting`,
 *   and restored afterwards.
 * - **Not asked**: because of other answers, no page shows the question. The answer is kept under `notAsked`, and
 *   restored when the question is shown again (`engine/not-asked.ts`).
 * - **Set aside**: its schedule was unticked. The answer is restored with the schedule, unless the user deletes the
 *   entries (`app/brenn-core/return/schedules.ts`).
 *
 * An imported file does not record these states: a value that equals its proposal counts as proposed
 * (`recogniseProposals`).
 */
import type { FormData, Row } from '../context';
import { isGiven, rowsIn } from '../form-data';
import { round } from '../numbers';
import { isProposed, PROPOSALS, proposalsOf } from '../proposals';
import type { Computation, RuleSet } from './rule-set';
import { call } from './values';

export interface ComputeOptions {
  /** If false, only empty fields are computed, as for imported data. */
  prefill?: boolean;
  /** Lets formulas propose a value for an empty field. */
  returnDefaultValue?: boolean;
  onValue?: (key: string, value: unknown) => void;
  /** Called for every field whose formula failed; the field keeps its previous value. */
  onFailure?: (key: string) => void;
}

interface Run extends ComputeOptions {
  rules: RuleSet;
  fd: FormData;
  changed: Set<string>;
  /** Lists and rows that were copied in this run. Only these copies may be changed in place. */
  own: Set<unknown>;
  failed: Set<string>;
  /** Whether the fields are computed because the user has changed something, and not because a return is opened. */
  isChange?: boolean;
  /**
   * The function that is called for each field: `computeField`, or `recogniseField`, which only tells proposals from
   * answers.
   */
  work: typeof computeField;
}

const PAISA = 100;
const NOISE = 1e-7;

/**
 * Rounds the result of a formula for storing. An amount in whole rupees must not keep paise: they would be neither
 * shown nor filed, but would add up in totals. A division by zero throws an error.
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

/**
 * Sets a value in the return or in one of its rows (`holder`). The holder is copied first, unless nothing changes or it
 * is already a copy of this run.
 */
function withValue(run: Run, holder: Row, key: string, value: unknown): Row {
  if (holder[key] === value || (value === null && !isGiven(holder[key]))) return holder;
  const target = run.own.has(holder) ? holder : { ...holder };
  run.own.add(target);
  target[key] = value;
  if (holder === run.fd) run.changed.add(key);
  return target;
}

/**
 * Records the proposal for a field in place of the previous one. If the old one stayed, an answer that happens to equal
 * it would be taken for a proposal.
 */
function withProposal(run: Run, holder: Row, key: string, value: unknown): Row {
  const proposals = proposalsOf(holder);
  const proposal = isGiven(value) ? value : null;
  if (proposal === (proposals[key] ?? null)) return holder;
  return withValue(run, holder, PROPOSALS, { ...proposals, [key]: proposal });
}

/** The key under which the return or a row keeps the user's answers while formulas override them. */
const WAITING = 'waiting';
const waitingOf = (holder: Row) => (holder[WAITING] ?? {}) as Row;

/** Removes the recorded proposal or the overridden answer of a field. */
function withoutEntry(run: Run, holder: Row, memory: typeof PROPOSALS | typeof WAITING, key: string): Row {
  const { [key]: gone, ...rest } = (holder[memory] ?? {}) as Row;
  return gone === undefined ? holder : withValue(run, holder, memory, rest);
}

/**
 * Keeps the user's answer under `waiting` before a formula overrides it. This includes an answer that he deleted, so
 * that the field is empty again afterwards.
 */
function takenOver(run: Run, { key }: Computation, holder: Row): Row {
  const answer = holder[key] ?? null;
  const wasAnswered = isGiven(answer) ? !isProposed(holder, key) : proposalsOf(holder)[key] === null;
  if (!wasAnswered || key in waitingOf(holder)) return holder;
  return withValue(run, holder, WAITING, { ...waitingOf(holder), [key]: answer });
}

/**
 * Restores the user's answer when the formula no longer applies. The proposal is set to null, which marks the value as
 * the user's own.
 */
function handedBack(run: Run, { key, keepsLastValue }: Computation, holder: Row): Row {
  const proposals = proposalsOf(holder);
  if (proposals[key] === null) return holder;
  const answer = waitingOf(holder)[key];
  const isLeftOver = isProposed(holder, key) && !keepsLastValue;
  const next = withValue(run, holder, PROPOSALS, { ...proposals, [key]: null });
  if (answer !== undefined) return withValue(run, withoutEntry(run, next, WAITING, key), key, answer);
  return isLeftOver ? withValue(run, next, key, null) : next;
}

/** Computes a field that is filled in by a formula while a condition holds, and by the user at all other times. */
function computeWhileConditionHolds(run: Run, computation: Computation, before: Row, row: Row): Row {
  const { key, conditional } = computation;
  const isOurs = conditional.some(({ condition }) => call(condition, run.fd, row, before[key]));
  if (!isOurs) return handedBack(run, computation, before);
  const value = valueOf(computation, run.fd, row, null);
  const next = withValue(run, takenOver(run, computation, before), key, value);
  return isGiven(value) ? withProposal(run, next, key, value) : withoutEntry(run, next, PROPOSALS, key);
}

/**
 * Stores a computed value. If the user has changed an amount on which this one depends, a 0 in a part of it is cleared,
 * since it may no longer be right.
 */
function withComputed(run: Run, { key, clearsZeroIn }: Computation, holder: Row, value: unknown): Row {
  const stored = holder[key];
  run.onValue?.(key, value);
  const next = withValue(run, holder, key, value);
  if (next[key] === stored) return next;
  run.changed.add(key);
  const isOutdated = run.isChange && clearsZeroIn && isGiven(stored) && next[clearsZeroIn] === 0;
  return isOutdated ? withValue(run, next, clearsZeroIn, null) : next;
}

/**
 * Computes a figure from its formula. Where nothing is proposed, as in the check of the whole return, proposals are
 * computed here, too: their formulas then return the answer as it is.
 */
function computeFigure(run: Run, computation: Computation, holder: Row, row: Row): Row {
  const { key, rowsBy } = computation;
  const stored = holder[key];
  const found = valueOf(computation, run.fd, row, stored);
  const value = rowsBy === undefined ? found : mergeTypedCells(found, stored, rowsBy);
  return withComputed(run, computation, holder, value);
}

/** Computes a proposal. It fills in the field only while the user has neither answered nor emptied it. */
function computeProposal(run: Run, computation: Computation, holder: Row, row: Row, isFirst: boolean): Row {
  const { key, conditional, onlyAfterChange, keepsLastValue, replacesZero } = computation;
  const stored = holder[key];
  // A 0 that was typed before anything was proposed.
  const isEarlyZero = replacesZero && stored === 0 && !(key in proposalsOf(holder));
  const isAnswered = isGiven(stored) && !isProposed(holder, key) && !isEarlyZero;
  if (isAnswered && conditional.length === 0) return withProposal(run, holder, key, null);

  const value = valueOf(computation, run.fd, row, null);
  if (!isGiven(value)) {
    if (isEarlyZero) return holder;
    if (keepsLastValue) return withProposal(run, holder, key, null);
  }
  if (!isGiven(stored)) {
    // If the user has emptied the field, it stays empty until the formula proposes a different value.
    if (isGiven(value) && value === proposalsOf(holder)[key]) return holder;
    const mayFillIn = !onlyAfterChange || (run.isChange && (isFirst || onlyAfterChange !== 'inFirstRow'));
    if (!mayFillIn) return withProposal(run, holder, key, value);
  }
  return withProposal(run, withComputed(run, computation, holder, value), key, value);
}

function computeField(run: Run, computation: Computation, holder: Row, row: Row, isFirst = true): Row {
  const { key, inTurns, isProposal } = computation;
  const stored = holder[key];
  if (run.prefill === false && isGiven(stored)) return holder;
  try {
    if (inTurns) return computeWhileConditionHolds(run, computation, holder, row);
    if (isProposal && run.rules.scope.returnDefaultValue)
      return computeProposal(run, computation, holder, row, isFirst);
    return computeFigure(run, computation, holder, row);
  } catch (failure) {
    logFailureOnce(run, key, failure);
    // The failure is reported only if the field needs the formula: where the user has typed an answer, a failed
    // proposal does not matter.
    if (!isProposal || !isGiven(stored) || isProposed(holder, key)) run.onFailure?.(key);
    return holder;
  }
}

function logFailureOnce({ failed }: Run, key: string, failure: unknown) {
  if (!failed.has(key)) console.error(`The formula of ${key} failed:`, failure);
  failed.add(key);
}

/**
 * Marks the value of a field as proposed if it equals what the formula proposes, and else as the user's answer. The
 * value itself does not change. Where the program proposes nothing by itself, an equal value is an answer, too.
 */
function recogniseField(run: Run, computation: Computation, holder: Row, row: Row, isFirst = true): Row {
  const { key, isFirstOfPair, onlyAfterChange } = computation;
  const stored = holder[key];
  // When the return was recomputed, the value from the file was kept as the user's answer. It is removed, since it was
  // computed too.
  if (computation.inTurns) return withoutEntry(run, holder, WAITING, key);
  // Ticks are neither marked as proposed nor as answered.
  if (!isGiven(stored) || typeof stored === 'boolean') return holder;
  // Of two fields that propose each other, one holds the answer. If both counted as proposed, both would be lost as soon
  // as the question above them is answered with No.
  if (isFirstOfPair || (onlyAfterChange === 'inFirstRow' && !isFirst))
    return withProposal(run, holder, key, null);
  try {
    const isProposal = valueOf(computation, run.fd, row, null) === stored;
    return withProposal(run, holder, key, isProposal ? stored : null);
  } catch (failure) {
    logFailureOnce(run, key, failure);
    return holder;
  }
}

const NO_ROW: Row = {};

/**
 * Returns the newly computed rows of a table, with the cells that the user typed into the previous rows. If nothing has
 * changed, the previous list itself is returned.
 */
function mergeTypedCells(found: unknown, stored: unknown, by: string): unknown {
  const before = rowsIn(stored);
  const rows = rowsIn(found).map((row, i) => {
    const old = by ? before.find((other) => other[by] === row[by]) : before[i];
    if (!old) return row;
    return Object.keys(row).every((key) => old[key] === row[key]) ? old : { ...old, ...row };
  });
  return rows.length === before.length && rows.every((row, i) => row === before[i]) ? stored : rows;
}

/**
 * Computes a field in every row of its table, also where the table is nested. `holder` is the return or the row that
 * contains the table at this depth, `around` the merged values of all containing rows.
 */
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

/**
 * Calls a function while formulas and conditions read the given data, and then lets them read the previous data again.
 */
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
 * Computes the given fields, or all, in the order of their dependencies. The data are updated in place, but tables that
 * change are replaced by copies. Returns the keys whose values changed.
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

/**
 * Marks values of an imported file as proposed if they equal their proposals, since a file does not tell proposals from
 * answers. From then on they are recomputed like any proposal.
 */
export function recogniseProposals(rules: RuleSet, fd: FormData) {
  const run = { ...startRun(rules, fd, {}), work: recogniseField };
  withFormData(rules, fd, true, () => {
    for (const computation of rules.computations)
      if (computation.isProposal || computation.inTurns) compute(run, computation);
  });
}

/**
 * Recomputes everything that depends on the changed keys, directly or through other fields. The name of a table among
 * the keys means that rows were added or removed. Fields in `askedAgain` are recomputed as well; fields and tables in
 * `settled` are skipped. Returns the keys whose values changed, and the tables that contain them.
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
