import type { OfflineRecord } from './records';

/**
 * By return: the states of its draft that this page has read or sent. What the program holds beside them was put there by
 * somebody else, and is not stored over. One that was sent counts at once: its reply may be lost.
 */
const known = new Map<string, string[]>();
/** By return: the states of its draft that the user has been told of before he begins anew. */
const told = new Map<string, string[]>();
/** By return: the states of the draft whose place the open one takes. The program keeps the last of them. */
const former = new Map<string, string[]>();

interface ReturnName {
  pan: string;
  assessmentYear: string;
}
const keyOf = ({ pan, assessmentYear }: ReturnName) => `${pan.toUpperCase()} ${assessmentYear}`;

/** Over which states a return may be stored; nothing is known of one that came on a way of its own. */
export const knownStates = (name: ReturnName) => known.get(keyOf(name));

/** Drafts of earlier versions are told from others by their time. */
const stateOf = ({ stateId, modified_date }: OfflineRecord) => stateId ?? modified_date;

/** The user hears what is stored of a return. An empty state stands for no draft. */
export const tellStored = (name: ReturnName, records: OfflineRecord[]) =>
  void told.set(keyOf(name), ['', ...records.filter(({ kind }) => kind === 'draft').map(stateOf)]);

/** What is stored of a return, as far as this page and its user know. */
export const storedStates = (name: ReturnName) => [
  ...(known.get(keyOf(name)) ?? []),
  ...(told.get(keyOf(name)) ?? []),
];

/** A new return takes the place of the drafts that its user was told of. */
export function beginOver(name: ReturnName) {
  const key = keyOf(name);
  if (!told.has(key)) return;
  former.set(key, storedStates(name));
  known.set(key, storedStates(name));
}

export const formerStates = (name: ReturnName) => former.get(keyOf(name));

/** The open return is what a record holds. One that was not on the disk yet follows those that are known. */
export function goOnFrom(record: OfflineRecord) {
  const { id, pan, assessmentyr: assessmentYear } = record;
  const key = keyOf({ pan, assessmentYear });
  former.delete(key);
  if (id !== 0) known.set(key, [stateOf(record)]);
}

/** A state is on its way. Returns those over which it may be stored, itself among them. */
export function sendState(name: ReturnName, state: string) {
  const states = knownStates(name);
  if (states && !states.includes(state)) states.push(state);
  return states && [...states];
}

/** A state is stored: what was there before it must not come back. */
export function stateIsStored(name: ReturnName, state: string) {
  const states = knownStates(name) ?? [];
  const at = states.indexOf(state);
  known.set(keyOf(name), at < 0 ? [...states, state] : states.slice(at));
}
