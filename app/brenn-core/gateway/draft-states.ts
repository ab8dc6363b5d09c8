import { state } from '../return/return-state';
import type { OfflineRecord } from './records';

/**
 * For each return, the ids of the draft states that this window has read or sent. If the store holds another state,
 * somebody else has saved it, and it must not be overwritten. A state is added before it is sent, since the reply may
 * be lost.
 */
const known = new Map<string, string[]>();

export interface DraftState {
  pan: string;
  assessmentYear: string;
  stateId: string;
}
/**
 * Creates the id of a new draft state. It begins with the id of its draft, so that the store can tell whether the new
 * draft replaces that of another return. In that case the store keeps the old draft.
 */
export const newState = () => `${state.draftId} ${crypto.randomUUID()}`;
export const draftIdOf = (stateId: string) => stateId.split(' ')[0]!;

/**
 * The key of a return. With an empty state id it is the prefix of the keys of all returns of the same taxpayer and
 * year.
 */
export const keyOf = ({ pan, assessmentYear, stateId }: DraftState) =>
  `${pan.toUpperCase()} ${assessmentYear} ${draftIdOf(stateId)}`;

/**
 * The ids of the stored states that this return may replace. A new return has no such list and may replace any draft,
 * since the store keeps the replaced one.
 */
export const knownStates = (draft: DraftState) => known.get(keyOf(draft));

/** The id of a stored state. Drafts that scripts have saved have none and are identified by their time. */
export const stateOf = ({ stateId, modified_date }: Pick<OfflineRecord, 'stateId' | 'modified_date'>) =>
  stateId ?? modified_date;

/**
 * Notes that the open return was read from a record, so that its next states may replace that record. A record with the
 * id 0 is not on the disk yet; for it, the states known before remain valid.
 */
export function continueDraft(record: OfflineRecord) {
  const { id, pan, assessmentyr: assessmentYear } = record;
  const stateId = stateOf(record);
  state.draftId = draftIdOf(stateId);
  if (id !== 0) known.set(keyOf({ pan, assessmentYear, stateId }), [stateId]);
}

/** Notes that a state is being sent. Returns the states that it may replace, including itself. */
export function noteSentState(draft: DraftState) {
  const states = knownStates(draft);
  if (states && !states.includes(draft.stateId)) states.push(draft.stateId);
  return states && [...states];
}

/**
 * Notes that a state is stored. Earlier states are forgotten: if the store holds one of them again, somebody else has
 * restored it.
 */
export function noteStoredState(draft: DraftState) {
  const states = knownStates(draft) ?? [];
  const at = states.indexOf(draft.stateId);
  known.set(keyOf(draft), at < 0 ? [...states, draft.stateId] : states.slice(at));
}
