import { computed, effect, signal } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import { copyOf } from '../../../engine/form-data';
import { heard } from '../../../engine/members';
import { showNotice } from '../dialogs/ask';
import { request, RequestFailure } from '../platform/call';
import { programIs } from '../platform/connection';
import { environment, jVersion } from '../platform/environment';
import { hasPortalServices, isBuiltForDesktop } from '../platform/where';
import { withAnswered } from '../return/answered';
import { currentVersion, edits, opened, returnChanged, startReturn, state } from '../return/return-state';
import { t } from '../texts/translate';
import { markFocusedFieldSaved, shownPage, commitFocusedField } from '../pages/on-view';
import {
  type DraftState,
  keyOf,
  knownStates,
  newState,
  noteSentState,
  noteStoredState,
} from './draft-states';
import { encryptText } from './encryption';
import { getFilePath } from './file-path';
import type { OfflineRecord } from './records';
import { gateway, operation } from './state';
import { fullNameOf, namesOf, panOf } from './taxpayer';

/** One state of a return to be stored, with the number of user changes that it includes. */
interface Draft {
  record: {
    pan: string;
    assessmentYear: string;
    itrType: string;
    transactionNo: string;
    stateId: string;
    sentAt?: string;
  };
  /** The return as JSON; it is encrypted when it is sent. */
  text: string;
  fullName: string;
  at: Date;
  of: number;
  edits: number;
}

/** An upload without an answer from the portal, which may have received the return all the same. */
export interface Upload {
  transactionNo: string;
  at: string;
}
export const unanswered = ({ unanswered }: FormData) => (unanswered ?? []) as Upload[];

/** The newest unsaved state of each return; a state that can't be stored stays here until it can. */
const waiting = new Map<string, Draft>();
/** The keys in `waiting` for one return, or for all returns of a taxpayer if the state id is empty. */
const waitingOf = (draft: DraftState) => [...waiting.keys()].filter((key) => key.startsWith(keyOf(draft)));
export const isWaiting = (name: Omit<DraftState, 'stateId'>) =>
  waitingOf({ ...name, stateId: '' }).length > 0;
let queue: Promise<unknown> = Promise.resolve();
const SECONDS_TO_NEXT_TRY = 10;
/**
 * The status codes with which the back end refuses a draft because the return is open in another window, or was changed
 * elsewhere since.
 */
const OPEN_ELSEWHERE = 409;
const CHANGED_ELSEWHERE = 412;
const isConflict = (cause: unknown) =>
  cause instanceof RequestFailure && [OPEN_ELSEWHERE, CHANGED_ELSEWHERE].includes(cause.status);
let nextTry: ReturnType<typeof setTimeout>;

const saving = signal(false);
const failure = signal<unknown>();
const lastSaved = signal<Draft & { at: Date }>();
const saved = () => (lastSaved.value?.of === opened.value ? lastSaved.value : undefined);

/**
 * Computed separately, so that the views of the save state are rendered only when this value changes, not at every
 * change by the user.
 */
const isUnsaved = computed(() => edits.value > (saved()?.edits ?? 0));

export const saveState = computed(() => {
  if (failure.value) return { is: 'failed', reason: reason(failure.value) } as const;
  if (saving.value) return { is: 'saving' } as const;
  if (isUnsaved.value) return { is: 'unsaved' } as const;
  const last = saved();
  return last ? ({ is: 'saved', at: last.at } as const) : ({ is: 'idle' } as const);
});

// Once the back end has stopped, another program may use its port and receive our last save. So the draft is saved
// again when the back end is running again.
effect(() => {
  if (programIs.value === 'gone') lastSaved.value = undefined;
  else if (waiting.size > 0) void storeWaiting();
});

// A return that is opened again contains what was stored elsewhere, so the conflict is resolved.
effect(() => {
  void opened.value;
  if (isConflict(failure.peek())) failure.value = undefined;
});

/** After a pause of this length, what the user has typed counts as complete. */
const PAUSE_IN_MS = 1000;
let changedAt = 0;
effect(() => {
  void edits.value;
  changedAt = Date.now();
});

/**
 * Marks the value of the focused field as saved, but only after a pause in typing. Unreadable input later falls back to
 * this value, so it must not be a half-typed number.
 */
function markSavedAfterPause() {
  const saved = edits.value;
  setTimeout(() => edits.value === saved && markFocusedFieldSaved(), changedAt + PAUSE_IN_MS - Date.now());
}

export const autoSavedraft = heard(() => {
  const { draftInterval } = environment;
  if (!draftInterval || !hasPortalServices()) return;
  setInterval(() => {
    if (isBuiltForDesktop() || location.href.includes('brennreturns-ay')) void draftSave();
  }, draftInterval * 1000);
});

/** Which return was changed elsewhere while it was open here, by its value of `opened`. */
let outdated = -1;
const isOutdated = () => outdated === opened.value;

const textOf = (formData: FormData) => JSON.stringify(withAnswered(formData));
const textNow = () => textOf(shownPage()?.asSaved() ?? state.formData);

/**
 * The content of a stored return when it was opened. Changes by scripts are not counted as edits, so they are found by
 * comparing the return with this text.
 */
let openedState = { of: -1, text: '' };
export const markUnchanged = () => void (openedState = { of: opened.value, text: textNow() });
/**
 * The texts are compared only when the return is to be saved, since a script may change the data long after it has read
 * them.
 */
const isChangedByScript = () => openedState.of === opened.value && openedState.text !== textNow();

/**
 * Runs a step in which the program fills in values by itself, without counting them as changes by the user or a script.
 */
export function withoutCountingEdits(fillIn: () => void) {
  const before = edits.value;
  const isUntouched = before === 0 && openedState.of === opened.value && !isChangedByScript();
  fillIn();
  edits.value = before;
  if (isUntouched) markUnchanged();
}

/**
 * Whether there is anything to save. A new return replaces the stored draft of the same taxpayer only after the user
 * has entered something.
 */
function canBeSaved() {
  if (!state.formData.itrType || !gateway.isAutoSave || isOutdated()) return false;
  if (edits.value === 0 && isChangedByScript()) returnChanged();
  return edits.value > 0;
}

async function save(returnPayment = false) {
  try {
    if (!canBeSaved()) return;
    // A return can't be opened without its template, so a missing template is reported now.
    const template = await request('GET', `${getFilePath().path}?v=${jVersion}`);
    if (!canBeSaved()) return;
    // Called by its name, since a script may have replaced the function.
    if (returnPayment) await operation('saveDraft')();
    else if (shownPage()) {
      markSavedAfterPause();
      await storeByScript(template, stateToStore());
    }
    // The last save was refused because the return was open in another window. That may be closed by now, so saving is
    // tried again.
    else if (isConflict(failure.value)) await saveDraft();
  } catch (cause) {
    fail(cause);
  }
}

/**
 * Saves the open return with the changes on the shown page; before a payment, without them. If a script calls it, that
 * counts as a change, since the script may have changed the return unnoticed.
 */
export const draftSave = heard(save, (returnPayment?: boolean) => {
  returnChanged();
  return save(returnPayment);
});

/** Saves at the user's request. Unlike an autosave this commits what is still being typed. */
export function saveNow() {
  commitFocusedField();
  return draftSave();
}

/**
 * The return including the shown page. A row that is being edited is included as it was before the edit. The open
 * return is not changed.
 */
const withPage = (): FormData => copyOf(shownPage()!.asSaved());
export const processAutoSaveData = heard<[], FormData | undefined>(withPage);

/**
 * The data to save. A script may have replaced `processAutoSaveData`; a result without `itrType` is ignored, since it
 * could not be opened again.
 */
function stateToStore() {
  const given = processAutoSaveData();
  return given?.itrType ? given : withPage();
}

/** Saves the return without the changes on the shown page. A filed return is stored in any case. */
export async function saveDraft(isFiled = false) {
  try {
    if (isFiled || canBeSaved()) await store(state.formData);
  } catch (cause) {
    fail(cause);
  }
}

/** The first argument is the template of the return JSON. Scripts pass it, but a draft does not need it. */
export const autoSaveDraft = heard((_template: unknown, formData: FormData) => store(formData));

/** A script may have replaced `autoSaveDraft`. If the replacement fails, the draft is stored all the same. */
async function storeByScript(template: unknown, formData: FormData) {
  try {
    await autoSaveDraft(template, formData);
  } catch (cause) {
    console.error(cause);
    await store(formData);
  }
}

async function store(formData: FormData) {
  const draft = draftOf(formData);
  const stored = saved();
  if (stored && isSame(draft, stored) && waiting.size === 0) {
    lastSaved.value = { ...draft, at: stored.at };
    failure.value = undefined;
    return;
  }
  waiting.set(keyOf(draft.record), draft);
  await storeWaiting();
}

/**
 * Called when the window closes: sends all unsaved states and returns whether the browser has to ask the user before it
 * closes. The main process closes the window by itself once the last state is stored.
 */
export function saveBeforeClosing(): boolean {
  try {
    commitFocusedField();
    if (canBeSaved() && shownPage()) {
      const draft = draftOf(stateToStore());
      // The latest known state may already be on the disk or on its way there; only a different one is added.
      const newest = waiting.get(keyOf(draft.record)) ?? saved();
      if (!newest || !isSame(draft, newest)) waiting.set(keyOf(draft.record), draft);
    }
  } catch (cause) {
    fail(cause);
    return true;
  }
  // With `closing`, the main process closes the window as soon as this draft is stored. With several drafts that would
  // be too early, so the browser asks the user instead.
  const closing = waiting.size === 1 ? '?closing' : '';
  for (const draft of waiting.values()) void write(draft, closing).catch(fail);
  return waiting.size > 0 || isOutdated();
}

const isSame = (one: Draft, other: Draft) =>
  one.text === other.text && one.record.transactionNo === other.record.transactionNo;

function draftOf(formData: FormData): Draft {
  const record = {
    pan: panOf(formData),
    assessmentYear: String(formData.ITR_Form_Ass_Year),
    itrType: String(formData.itrType),
    transactionNo: currentVersion(formData),
    stateId: newState(),
    sentAt: unanswered(formData).at(-1)?.at,
    ...namesOf(formData),
  };
  if (!record.pan) throw new Error('please enter the PAN, under which the draft is stored.');
  const fullName = fullNameOf(formData);
  const text = textOf(formData);
  return { record, text, fullName, at: new Date(), of: opened.value, edits: edits.value };
}

/**
 * The drafts that are not on the disk yet, the newest first. Each is newer than the stored draft of the same return.
 */
export const notStoredYet = (): OfflineRecord[] =>
  [...waiting.values()].reverse().map(({ record, text, fullName, at }) => ({
    id: 0,
    kind: 'draft',
    pan: record.pan,
    fullName,
    modified_date: at.toISOString(),
    assessmentyr: record.assessmentYear,
    itrType: record.itrType,
    transactionNo: record.transactionNo,
    stateId: record.stateId,
    sentAt: record.sentAt,
    formdata: encryptText(text),
  }));

/** Runs requests that change stored drafts one after the other, so that the newest state is stored last. */
function enqueue<T>(work: () => Promise<T>): Promise<T> {
  const done = queue.then(work);
  queue = done.catch(() => {});
  return done;
}
export const storeWaiting = () => enqueue(storeAll);

/**
 * Deletes or replaces a stored draft, and discards its unsaved states, so that nothing of the old draft is stored
 * afterwards. If the request fails, nothing changes. With a state id, unsaved states of other returns of the taxpayer
 * are kept.
 */
export const supersedeDraft = <T extends { errorMsg: string }>(
  pan = '',
  assessmentYear = '',
  request: () => Promise<T>,
  byOpenReturn = false,
  stateId = '',
) =>
  enqueue(async () => {
    const reply = await request();
    if (reply.errorMsg !== 'OK') return reply;
    waitingOf({ pan, assessmentYear, stateId }).forEach((key) => waiting.delete(key));
    if (waiting.size === 0) failure.value = undefined;
    const { formData } = state;
    if (!byOpenReturn && panOf(formData) === pan && formData.ITR_Form_Ass_Year === assessmentYear)
      startReturn();
    return reply;
  });

/** Stores all waiting drafts. Only for callers that run in the queue already; others call `storeWaiting`. */
export async function storeAll() {
  saving.value = true;
  const refusals = new Map<string, unknown>();
  // A refused draft does not stop those of other taxpayers. Later drafts of the same taxpayer have to wait for it.
  for (const draft of waiting.values()) {
    const { pan } = draft.record;
    if (!refusals.has(pan)) await write(draft).catch((cause) => refusals.set(pan, cause));
  }
  if (refusals.size > 0) {
    fail([...refusals.values()].at(-1));
    clearTimeout(nextTry);
    if (waiting.size > 0) nextTry = setTimeout(storeWaiting, SECONDS_TO_NEXT_TRY * 1000);
  } else failure.value = undefined;
  saving.value = false;
}

async function write(draft: Draft, closing = '') {
  const { record, text } = draft;
  const done = () => waiting.get(keyOf(record)) === draft && waiting.delete(keyOf(record));
  const over = noteSentState(record);
  try {
    await request('POST', `${environment.master.offlineMaster}/saveDraft${closing}`, {
      body: { ...record, data: encryptText(text), over },
    });
  } catch (cause) {
    if (!isConflict(cause)) throw cause;
    // The return is open in another window or was changed elsewhere, so this state must not be sent again.
    done();
    if ((cause as RequestFailure).status === CHANGED_ELSEWHERE) {
      // While it was closing, this window sent a newer state than the one refused here, so this refusal no longer
      // matters.
      if (knownStates(record)?.at(-1) !== record.stateId) return;
      outdated = draft.of;
    }
    const isOpen = draft.of === opened.value;
    // The save state in the header covers only the open return. For any other return a notice is shown.
    if (!isOpen || (isOutdated() && !shownPage()))
      showNotice('{name}', 'Not saved: {reason}', {
        name: draft.fullName || record.pan,
        reason: reason(cause),
      });
    if (isOpen) throw cause;
    return;
  }
  noteStoredState(record);
  done();
  if (draft.of === opened.value) lastSaved.value = { ...draft, at: new Date() };
}

function fail(cause: unknown) {
  console.error('The draft is not stored', cause);
  failure.value = cause;
}

function reason(cause: unknown) {
  if (!(cause instanceof RequestFailure)) return t((cause as Error).message);
  const { status } = cause;
  if (status === 0) return t('the program has stopped. Start it again and leave this page open.');
  if (status === OPEN_ELSEWHERE)
    return t(
      'another window has opened this return. Go on there, and enter there what you have changed here.',
    );
  if (status === CHANGED_ELSEWHERE)
    return t(
      'this return has been changed elsewhere since. Open it again from the home screen, and enter again what you have changed here.',
    );
  if (status === 507) return t('the disk is full. Make room on it; saving is tried again.');
  return t('the disk does not take it. Saving is tried again.');
}
