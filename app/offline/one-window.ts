import { effect } from '@preact/signals';
import { errorAlert } from '../brenn-core/gateway/alerts';
import { knownStates } from '../brenn-core/gateway/draft-states';
import { isWaiting, saveState, storeWaiting, supersedeDraft } from '../brenn-core/gateway/drafts';
import { panOf } from '../brenn-core/gateway/taxpayer';
import { request } from '../brenn-core/platform/call';
import { environment } from '../brenn-core/platform/environment';
import { whileHere } from '../brenn-core/platform/while-here';
import { startReturn, state } from '../brenn-core/return/return-state';
import { t } from '../brenn-core/texts/translate';
import { onShellMessage } from '../shell/desktop';

interface ReturnName {
  pan: string;
  assessmentYear: string;
}

/** The return that is reserved for this window. */
let own: ReturnName | undefined;
/**
 * Whether another window has reserved the same return, because the back end had forgotten the reservation of this
 * window.
 */
let isLost = false;
/** The return that this window is trying to reserve. */
let wanted: ReturnName | undefined;
const isOneOf = (names: (ReturnName | undefined)[], { pan, assessmentYear }: ReturnName) =>
  names.some((name) => name?.pan === pan && name.assessmentYear === assessmentYear);
const isOwn = (name: ReturnName) => isOneOf([own], name);

const ask = <T>(path: string, body: object) =>
  request<T>('POST', `${environment.master.offlineMaster}${path}`, { body });

/**
 * Asks the back end to reserve a return for this window; it answers “OK” if it does. `over` lists the stored states of
 * the return that this window knows.
 */
const reserve = (name: ReturnName, over?: string[]) =>
  ask<{ errorMsg: string }>('/openReturn', { ...name, over });

async function reserveOrTell(asked: ReturnName): Promise<boolean> {
  const open = () => reserve(asked);
  // If another window has had this return in the meantime, unsaved answers of this window are discarded, since they
  // must not overwrite the stored ones.
  const { errorMsg } = isOwn(asked)
    ? await supersedeDraft(asked.pan, asked.assessmentYear, open)
    : await open();
  if (errorMsg === 'OK') return true;
  errorAlert(false, t('This return is open in another window. Go on there, or close that window first.'));
  return false;
}

/** Releases a return for other windows, once its last answers are saved. */
async function release(name: ReturnName) {
  await storeWaiting();
  if (!isWaiting(name) && !isOneOf([own, wanted], name)) await ask('/closeReturn', name).catch(console.error);
}
function releaseOwn() {
  const name = own;
  own = undefined;
  if (name) void release(name);
}

function renewReservation() {
  const name = own;
  if (name)
    reserve(name, knownStates({ ...name, stateId: state.draftId }))
      .then(({ errorMsg }) => {
        if (own === name) isLost = errorMsg !== 'OK';
      })
      .catch(console.error);
}
// The back end forgets which window has opened a return when it is restarted, or when the window has been silent for
// long. So the window reserves its return again. If another window has opened the return since, the user is told at his
// next change, which is not saved until that window has closed the return.
onShellMessage('unknown_page', renewReservation);
effect(() => {
  if (saveState.value.is === 'saved' && isLost) renewReservation();
});

/**
 * Reserves a return for this window and closes the one that was open before. Two windows with the same return would
 * overwrite each other's answers, so any other window is refused until this one opens another return or is closed.
 */
export async function isOursAlone(pan: string, year: string): Promise<boolean> {
  const asked = { pan, assessmentYear: year };
  if (isOwn(asked) && !isLost) return true;
  wanted = asked;
  const taking = reserveOrTell(asked);
  const isTaken = await whileHere(taking)
    .catch((cause) => {
      // If the user has gone elsewhere before the reply, the return is released for other windows.
      taking.then(() => release(asked)).catch(console.error);
      throw cause;
    })
    .finally(() => {
      if (wanted === asked) wanted = undefined;
    });
  if (!isTaken) return false;
  releaseOwn();
  startReturn();
  own = asked;
  isLost = false;
  return true;
}

export function closeReturn() {
  startReturn();
  releaseOwn();
}

/** Changes a stored return without opening it, unless another window has it open and would overwrite the change. */
export async function whileNotElsewhere(
  pan: string,
  year: string,
  work: () => Promise<void>,
): Promise<boolean> {
  const name = { pan, assessmentYear: year };
  if ((!isOwn(name) || isLost) && !(await reserveOrTell(name))) return false;
  try {
    await work();
  } finally {
    // If the open return was closed because its draft was deleted, this window no longer needs to reserve it.
    if (isOwn(name) && panOf(state.formData) !== pan) own = undefined;
    await release(name);
  }
  return true;
}
