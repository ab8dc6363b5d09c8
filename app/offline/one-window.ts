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

/** The return that this window has for itself. */
let own: ReturnName | undefined;
/** Another window has opened the return of this one, which could not hear of that. */
let isLost = false;
/** The return that this window is asking for. */
let wanted: ReturnName | undefined;
const isOneOf = (names: (ReturnName | undefined)[], { pan, assessmentYear }: ReturnName) =>
  names.some((name) => name?.pan === pan && name.assessmentYear === assessmentYear);
const isOwn = (name: ReturnName) => isOneOf([own], name);

const ask = <T>(path: string, body: object) =>
  request<T>('POST', `${environment.master.offlineMaster}${path}`, { body });

/** Has the program keep a return for this window; "OK" if it does. Who goes on with one says which states of it he knows. */
const reserve = (name: ReturnName, over?: string[]) =>
  ask<{ errorMsg: string }>('/openReturn', { ...name, over });

async function reserveOrTell(asked: ReturnName): Promise<boolean> {
  const open = () => reserve(asked);
  // What this window still holds of a return that it had lost must not come over what is stored.
  const { errorMsg } = isOwn(asked)
    ? await supersedeDraft(asked.pan, asked.assessmentYear, open)
    : await open();
  if (errorMsg === 'OK') return true;
  errorAlert(false, t('This return is open in another window. Go on there, or close that window first.'));
  return false;
}

/** Another window may have the return once its last answers are on the disk. */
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
// A new run of the program knows nothing of the windows that outlived the last one, nor does any of one that was silent
// for long. When another has opened the return meanwhile, the user hears of it with his next change, which is not stored
// until that window has closed it.
onShellMessage('unknown_page', renewReservation);
effect(() => {
  if (saveState.value.is === 'saved' && isLost) renewReservation();
});

/**
 * Two windows with the same return would store their answers over each other's. So the first one has it until it turns
 * to another return or is closed; any other is told so. The return that was open before is closed.
 */
export async function isOursAlone(pan: string, year: string): Promise<boolean> {
  const asked = { pan, assessmentYear: year };
  if (isOwn(asked) && !isLost) return true;
  wanted = asked;
  const taking = reserveOrTell(asked);
  const isTaken = await whileHere(taking)
    .catch((cause) => {
      // Nobody may want it any more when the program answers: another window can have it then.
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

/** Closes the open return. */
export function closeReturn() {
  startReturn();
  releaseOwn();
}

/** Works on a stored return without opening it, unless another window has it open and would store it anew. */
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
    // A return whose draft was deleted is closed.
    if (isOwn(name) && panOf(state.formData) !== pan) own = undefined;
    await release(name);
  }
  return true;
}
