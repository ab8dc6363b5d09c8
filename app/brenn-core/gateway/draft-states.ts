import { state } from '../return/return-state';
import type { OfflineRecord } from './records';

/**
 * By return: the states of its draft that this page has read or sent. What the program holds beside them was put there by
 * somebody else, and is not stored over. One that was sent counts at once: its reply may be lost.
 */
const known = new Map<string, string[]>();

export interface DraftState {
  pan: string;
  assessmentYear: string;
  stateId: string;
}
/** The states of one return begin with the same word. The program keeps a draft when those of another take its place. */
export const newState = () => `${state.draftId} ${crypto.randomUUID()}`;
export const draftIdOf = (stateId: string) => stateId.split(' ')[0]!;

/** Tells a return from others of the same taxpayer. With an empty state it is how the keys of all of them begin. */
export const keyOf = ({ pan, assessmentYear, stateId }: DraftState) =>
  `${pan.toUpperCase()} ${assessmentYear} ${draftIdOf(stateId)}`;

/** Over which states a return may be stored; a new one may go over any, as that is kept. */
export const knownStates = (draft: DraftState) => known.get(keyOf(draft));

/** Drafts of earlier versions are told from others by their time. */
export const stateOf = ({ stateId, modified_date }: Pick<OfflineRecord, 'stateId' | 'modified_date'>) =>
  stateId ?? modified_date;

/** The open return is what a record holds. One that was not on the disk yet follows those that are known. */
export function continueDraft(record: OfflineRecord) {
  const { id, pan, assessmentyr: assessmentYear } = record;
  const stateId = stateOf(record);
  state.draftId = draftIdOf(stateId);
  if (id !== 0) known.set(keyOf({ pan, assessmentYear, stateId }), [stateId]);
}

/** A state is on its way. Returns those over which it may be stored, itself among them. */
export function sendState(draft: DraftState) {
  const states = knownStates(draft);
  if (states && !states.includes(draft.stateId)) states.push(draft.stateId);
  return states && [...states];
}

/** A state is stored: what was there before it must not come back. */
export function stateIsStored(draft: DraftState) {
  const states = knownStates(draft) ?? [];
  const at = states.indexOf(draft.stateId);
  known.set(keyOf(draft), at < 0 ? [...states, draft.stateId] : states.slice(at));
}
