import { computed, effect, signal } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import { copyOf } from '../../../engine/form-data';
import { guarded } from '../../../engine/members';
import { showNotice } from '../dialogs/ask';
import { request, RequestFailure } from '../platform/call';
import { programIs } from '../platform/connection';
import { environment, jVersion } from '../platform/environment';
import { hasPortalServices, isBuiltForDesktop } from '../platform/where';
import { withAnswered } from '../return/answered';
import { currentVersion, edits, opened, returnChanged, startReturn, state } from '../return/return-state';
import { t } from '../texts/translate';
import { markFocusedFieldSaved, shownPage, commitFocusedField } from '../pages/on-view';
import { type DraftState, keyOf, knownStates, newState, sendState, stateIsStored } from './draft-states';
import { encryptText } from './encryption';
import { getFilePath } from './file-path';
import type { OfflineRecord } from './records';
import { gateway, overridable, operation } from './state';
import { fullNameOf, namesOf, panOf } from './taxpayer';

/** One state of a return as it is to be stored, and up to which change of the user it reaches. */
interface Draft {
  record: {
    pan: string;
    assessmentYear: string;
    itrType: string;
    transactionNo: string;
    stateId: string;
    sentAt?: string;
  };
  /** The return as it is encrypted when it is sent. */
  text: string;
  fullName: string;
  at: Date;
  of: number;
  edits: number;
}

/** An upload that the portal has not answered: it may have the return. */
export interface Upload {
  transactionNo: string;
  at: string;
}
export const unanswered = ({ unanswered }: FormData) => (unanswered ?? []) as Upload[];

/** The newest state of each return that is not stored yet; a failed one stays here until it is. */
const waiting = new Map<string, Draft>();
/** The keys of a return, or of all returns of a taxpayer, among those that wait. */
const waitingOf = (draft: DraftState) => [...waiting.keys()].filter((key) => key.startsWith(keyOf(draft)));
export const isWaiting = (name: Omit<DraftState, 'stateId'>) =>
  waitingOf({ ...name, stateId: '' }).length > 0;
let queue: Promise<unknown> = Promise.resolve();
const SECONDS_TO_NEXT_TRY = 10;
/** How the program refuses what a window stores of a return that another has open, or that was changed elsewhere since. */
const OPEN_ELSEWHERE = 409;
const CHANGED_ELSEWHERE = 412;
const isElsewhere = (cause: unknown) =>
  cause instanceof RequestFailure && [OPEN_ELSEWHERE, CHANGED_ELSEWHERE].includes(cause.status);
let nextTry: ReturnType<typeof setTimeout>;

const saving = signal(false);
const failure = signal<unknown>();
const lastSaved = signal<Draft & { at: Date }>();
const saved = () => (lastSaved.value?.of === opened.value ? lastSaved.value : undefined);

/** A state of its own, so that the next change of the user's draws nothing anew. */
const isUnsaved = computed(() => edits.value > (saved()?.edits ?? 0));

/** Whether the user's last change is stored. */
export const saveState = computed(() => {
  if (failure.value) return { is: 'failed', reason: reason(failure.value) } as const;
  if (saving.value) return { is: 'saving' } as const;
  if (isUnsaved.value) return { is: 'unsaved' } as const;
  const last = saved();
  return last ? ({ is: 'saved', at: last.at } as const) : ({ is: 'idle' } as const);
});

// When a program ends, somebody else may have taken the last save from the page. It is made again.
effect(() => {
  if (programIs.value === 'gone') lastSaved.value = undefined;
  else if (waiting.size > 0) void storeWaiting();
});

// Opened anew, a return has what was stored elsewhere.
effect(() => {
  void opened.value;
  if (isElsewhere(failure.peek())) failure.value = undefined;
});

/** Whoever has typed nothing for so long means what stands there. */
const PAUSE_IN_MS = 1000;
let changedAt = 0;
effect(() => {
  void edits.value;
  changedAt = Date.now();
});

/** A save from time to time may come in the middle of a number: that is nothing to fall back to. */
function keepOncePaused() {
  const saved = edits.value;
  setTimeout(() => edits.value === saved && markFocusedFieldSaved(), changedAt + PAUSE_IN_MS - Date.now());
}

/** Whoever saves by a script has changed the return by one, which nobody else has seen. */
const saveInTime = overridable(
  'draftSave',
  () => draftSave(),
  (returnPayment?: boolean) => {
    returnChanged();
    return draftSave(returnPayment);
  },
);

/** Saves the draft from time to time until the program ends. */
export function autoSavedraft() {
  const { draftInterval } = environment;
  if (!draftInterval || !hasPortalServices()) return;
  setInterval(() => {
    if (isBuiltForDesktop() || location.href.includes('brennreturns-ay')) void saveInTime();
  }, draftInterval * 1000);
}

/** The return that was changed elsewhere since it was opened here; no later run of the program knows of that. */
let outdated = -1;
const isOutdated = () => outdated === opened.value;

const textOf = (formData: FormData) => JSON.stringify(withAnswered(formData));
const textNow = () => textOf(shownPage()?.asSaved() ?? state.formData);

/** What a stored return held as it was opened. The changes of its user are counted; those of scripts show only here. */
let untouched = { of: -1, text: '' };
export const markUnchanged = () => void (untouched = { of: opened.value, text: textNow() });
/** A script may write much later than it has read, so this is asked as the return is to be saved. */
const isChangedByScript = () => untouched.of === opened.value && untouched.text !== textNow();

/** What the program fills in unasked is no change of the user's, nor of a script's. */
export function withoutCountingEdits(fillIn: () => void) {
  const before = edits.value;
  const isUntouched = before === 0 && untouched.of === opened.value && !isChangedByScript();
  fillIn();
  edits.value = before;
  if (isUntouched) markUnchanged();
}

/**
 * Until something has changed there is nothing to store. A new return takes the place of what is stored of the same
 * taxpayer only with an answer of its user's.
 */
function canBeSaved() {
  if (!state.formData.itrType || !gateway.isAutoSave || isOutdated()) return false;
  if (edits.value === 0 && isChangedByScript()) returnChanged();
  return edits.value > 0;
}

/** Stores the open return with what its page holds; on the way to a payment, only what is saved in it. */
export async function draftSave(returnPayment = false) {
  try {
    if (!canBeSaved()) return;
    // Without its template a return could not be opened again: better to hear of that now.
    const template = await request('GET', `${getFilePath().path}?v=${jVersion}`);
    if (!canBeSaved()) return;
    // By its name: a script may store it in its own way.
    if (returnPayment) await operation('saveDraft')();
    else if (shownPage()) {
      keepOncePaused();
      await storeAsScriptsDo(template, stateToStore());
    }
    // The other window may be closed by now.
    else if (isElsewhere(failure.value)) await saveDraft();
  } catch (cause) {
    fail(cause);
  }
}

/** The user's own "save", for a button. The one from time to time leaves alone what he is still typing. */
export function saveNow() {
  commitFocusedField();
  return draftSave();
}

/** The return with what its page holds; a row that is open counts as it was. The live data stay as they are. */
const withPage = (): FormData => copyOf(shownPage()!.asSaved());
export const processAutoSaveData = overridable<[], FormData | undefined>('processAutoSaveData', withPage);

/** What a script gives in its place is stored, unless that could not be opened again. */
function stateToStore() {
  const given = guarded(undefined, processAutoSaveData)();
  return given?.itrType ? given : withPage();
}

/** Stores what is saved in the return, without the page on view; what is filed is stored in any case. */
export async function saveDraft(isFiled = false) {
  try {
    if (isFiled || canBeSaved()) await store(state.formData);
  } catch (cause) {
    fail(cause);
  }
}

/** Scripts hand over the template of the return JSON first; a draft does without. */
export const autoSaveDraft = overridable('autoSaveDraft', (_template: unknown, formData: FormData) =>
  store(formData),
);

/** A script may store the draft in its own way. Where that fails, it is stored all the same. */
async function storeAsScriptsDo(template: unknown, formData: FormData) {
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
 * Called as the window closes: sends what is not stored yet, and says whether the user is to be asked before it
 * closes. The main process answers for him once the last of it is stored.
 */
export function saveBeforeClosing(): boolean {
  try {
    commitFocusedField();
    if (canBeSaved() && shownPage()) {
      const draft = draftOf(stateToStore());
      // One that waits may be on the disk by now, or still get there.
      const newest = waiting.get(keyOf(draft.record)) ?? saved();
      if (!newest || !isSame(draft, newest)) waiting.set(keyOf(draft.record), draft);
    }
  } catch (cause) {
    fail(cause);
    return true;
  }
  // One that is stored must not let the window go before another is: with several, the user answers himself.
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

/** The drafts that are not on the disk yet, the newest first: newer than what is stored of them there, if anything is. */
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

/** One request at a time changes the stored drafts, so that the newest state is the last. */
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const done = queue.then(work);
  queue = done.catch(() => {});
  return done;
}
export const storeWaiting = () => inTurn(storeAll);

/**
 * Deletes a stored draft, or puts another in its place. Nothing of the old one comes after that: neither what waits to
 * be stored, nor what its pages would go on to store. When it fails, all stays as it was. Where a state is given, other
 * returns of the taxpayer go on waiting.
 */
export const supersedeDraft = <T extends { errorMsg: string }>(
  pan = '',
  assessmentYear = '',
  request: () => Promise<T>,
  byOpenReturn = false,
  stateId = '',
) =>
  inTurn(async () => {
    const reply = await request();
    if (reply.errorMsg !== 'OK') return reply;
    waitingOf({ pan, assessmentYear, stateId }).forEach((key) => waiting.delete(key));
    if (waiting.size === 0) failure.value = undefined;
    const { formData } = state;
    if (!byOpenReturn && panOf(formData) === pan && formData.ITR_Form_Ass_Year === assessmentYear)
      startReturn();
    return reply;
  });

/** For work that has its turn already; all else calls `storeWaiting`. */
export async function storeAll() {
  saving.value = true;
  const refusals = new Map<string, unknown>();
  // A draft that is refused keeps no other taxpayer's from being stored. Another return in its place comes after it.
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
  const over = sendState(record);
  try {
    await request('POST', `${environment.master.offlineMaster}/saveDraft${closing}`, {
      body: { ...record, data: encryptText(text), over },
    });
  } catch (cause) {
    if (!isElsewhere(cause)) throw cause;
    // What was stored elsewhere since is newer: this state must not come back over it.
    done();
    if ((cause as RequestFailure).status === CHANGED_ELSEWHERE) {
      // So is what the closing window has sent after it.
      if (knownStates(record)?.at(-1) !== record.stateId) return;
      outdated = draft.of;
    }
    const isOpen = draft.of === opened.value;
    // The home screen speaks of it until another return is opened, and that one not at all.
    if (!isOpen || (isOutdated() && !shownPage()))
      showNotice('{name}', 'Not saved: {reason}', {
        name: draft.fullName || record.pan,
        reason: reason(cause),
      });
    if (isOpen) throw cause;
    return;
  }
  stateIsStored(record);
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
