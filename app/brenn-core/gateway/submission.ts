import type { FormData } from '../../../engine/context';
import { tell } from '../dialogs/ask';
import { mask, unmask } from '../dialogs/busy';
import { request, RequestFailure } from '../platform/call';
import { fingerprint } from '../platform/digests';
import { environment } from '../platform/environment';
import { navigate, url } from '../platform/router';
import { edits, state } from '../return/return-state';
import { t } from '../texts/translate';
import { errorAlert } from './alerts';
import { validateReqObj } from './documents';
import { saveDraft } from './drafts';
import { getFilePath } from './file-path';
import { filings, noteFiling } from './known-filings';
import { getPan, hasPortal, type PortalReply } from './login';
import { newFiling, type AcknowledgementRecord as Filing } from './records';
import { gateway } from './state';
import { returnSubmitByOffline } from './submitter';

const NO_NUMBER =
  'The portal has not said under which number it has this return. It may have taken it all the same: log in on its website and look among the filed returns before you try again.';

/** The portal's reason, or our own English sentence, for the user. */
class Refusal extends Error {}

async function toPortal<T extends PortalReply>(
  path: string,
  accepted: string,
  body: object,
  withoutReason = 'The portal did not accept this. Please try again.',
): Promise<T> {
  if (!hasPortal())
    throw new Refusal(
      'This program works offline: please save the return JSON and upload it on the website of the portal.',
    );
  const reply = await request<T>('POST', environment.master.masterURL + path, {
    body,
    withCredentials: true,
  }).catch((error) => {
    const isExpired = error instanceof RequestFailure && [401, 403].includes(error.status);
    throw isExpired ? new Refusal('Your login to the portal has expired. Please log in again.') : error;
  });
  const message = reply?.messages?.[0];
  if (message?.code === accepted) return reply;
  console.log('insertion unsuccessful');
  throw new Refusal(message?.desc || withoutReason);
}

/** For what the portal is asked, and where its answer is waited for. */
interface Asked {
  formData: FormData;
  screen: string;
}

const here = (): Asked => ({ formData: state.formData, screen: url.value });

/** The portal may answer when the user has turned to another return: that one is not to be filed, nor called filed. */
const isOpen = ({ formData }: Asked) => formData === state.formData;
const isAwaited = (asked: Asked) => isOpen(asked) && asked.screen === url.value;

/**
 * Whatever comes of the work, the screen is free again and the user knows: the screen gets the reason of a failure to
 * show. A second click does nothing while the first is under way.
 */
async function once(work: (asked: Asked) => Promise<void>): Promise<string | undefined> {
  if (!gateway.isSubmitEnableDisable) return;
  gateway.isSubmitEnableDisable = false;
  mask();
  const asked = here();
  try {
    await work(asked);
  } catch (error) {
    console.error(error);
    const reason = reasonFor(error);
    if (isAwaited(asked)) return reason;
    tell('Answer of the portal', reason);
  } finally {
    gateway.isSubmitEnableDisable = true;
    unmask();
  }
}

function reasonFor(error: unknown) {
  if (error instanceof Refusal) return error.message;
  return error instanceof RequestFailure
    ? 'The portal cannot be reached. Please try again later.'
    : 'The return JSON could not be made. Please start the program again.';
}

/** Submits the return, which will be verified by a signed ITR-V sent by post. */
export const submitITRV = (path: string) => submitChoice(path, 'itrv', 'verifyThroughITRV');

/** Submits the return, which will be verified later. */
export const submitITRLater = (path: string) =>
  submitChoice(path, 'later', 'everifyLater', { moduleCode: 'ITR', selectionFlag: 'L' });

const submitChoice = (path: string, verification: 'later' | 'itrv', serviceName: string, choice = {}) =>
  once(async (asked) => {
    const { personalPAN, formCode } = getFilePath();
    const { formData } = asked;
    const { filed } = state;
    await toPortal('/verificationservices/auth/saveEntity', 'DATA_INSERTION_SUCCESS_FLAG', {
      serviceName,
      panNumber: personalPAN,
      verifPan: formData.verification_assesseeVerPAN,
      assessmntYr: formData.ITR_Form_Ass_Year,
      ackNum: gateway.arnNumber,
      ...choice,
      formCd: formCode,
      userid: gateway.brennUtilService.userDetails.userId,
    });
    if (filed) await noteVerification(verification, filed);
    if (isAwaited(asked)) await submitReturn(path, true);
    else errorAlert(true, t('The portal has noted how you verify the return.'));
  });

/** Notes how the user verifies the open return, or that he has. */
export async function noteVerification(verification: Filing['verification'], filed = state.filed!) {
  const filing = { ...filed, verification };
  if (state.filed === filed) state.filed = filing;
  await noteFiling(filing);
}

/**
 * Submits the return and goes on to a page. After a choice of verification the way is free already, and what was filed
 * stays as it is, whatever the user has changed since.
 */
export async function submitReturn(path: string, isVerifyNow = false): Promise<string | undefined> {
  const submit = (asked?: Asked) =>
    gateway.offlineFlag ? submitOffline(path, asked) : submitOnline(path, asked);
  if (!isVerifyNow) return once(submit);
  if (state.filed) navigate(path);
  else await submit();
}

/** The return JSON as it would be filed now, and of which version it is. */
async function transaction() {
  const changes = edits.value;
  const json = JSON.stringify(await validateReqObj());
  return { json, version: { transactionNo: fingerprint(json), edits: changes } };
}

/** Knows a return again that was filed before it was opened. */
export async function recallFiling() {
  const { formData } = state;
  const last = (await filings().catch(() => [])).at(-1);
  if (formData === state.formData) state.filed ??= last;
}

/** Whether the portal has the open return just as it is. */
export async function isFiledAsItIs() {
  const { formData, filed } = state;
  if (!filed) return false;
  const now = await transaction().catch(console.error);
  if (now && formData === state.formData) state.version = now.version;
  return now?.version.transactionNo === filed.transactionNo;
}

/**
 * Sends the return, unless the portal has it already just as it is, and shows the page that follows. The number of the
 * transaction follows from the return itself: when an answer was lost, or the program ended before it came, the portal
 * knows the return by it and gives the number under which it has it.
 */
export async function submitOffline(path: string, asked = here()) {
  const { json, version } = await transaction();
  const { transactionNo } = version;
  if (!isOpen(asked)) return;
  if (transactionNo !== state.filed?.transactionNo) {
    state.version = version;
    // What is filed must be here too, and its draft tells that it was this version.
    await saveDraft(true);
    const known = (await filings().catch(() => [])).find((filing) => filing.transactionNo === transactionNo);
    if (!isOpen(asked)) return;
    const filed = known ?? (await send(asked.formData, json, transactionNo));
    if (isOpen(asked)) state.filed = filed;
    if (!isAwaited(asked))
      return errorAlert(
        true,
        t('The return is filed under the number {number}.', { number: filed.Ack_number }),
      );
  }
  if (isAwaited(asked)) navigate(path);
}
export const submitOnline = submitOffline;

interface Answer extends PortalReply {
  ackNum?: string;
  transactionNo?: string;
}

async function send(formData: FormData, json: string, transactionNo: string): Promise<Filing> {
  const login = gateway.brennUtilService.userDetails.userId || getPan();
  const answer = await toPortal<Answer>(
    environment.end.submitReturn,
    'PX00000',
    {
      ...returnSubmitByOffline(),
      ay: formData.ITR_Form_Ass_Year,
      formCd: getFilePath().formCode,
      transactionNo,
      json,
    },
    NO_NUMBER,
  ).catch((error) => {
    if (!(error instanceof RequestFailure)) throw error;
    console.error(error);
    throw new Refusal('The portal has not answered. Please try again: it takes the same return only once.');
  });
  const ackNum = String(answer.ackNum ?? '');
  if (
    !ackNum ||
    (answer.transactionNo ?? transactionNo) !== transactionNo ||
    (await isOfAnother(ackNum, transactionNo))
  )
    throw new Refusal(NO_NUMBER);
  const filing = newFiling(ackNum, login, transactionNo, formData);
  await noteFiling(filing);
  return filing;
}

/** Whether a number is known here as that of another filing. */
const isOfAnother = async (ackNum: string, transactionNo: string) =>
  (await filings({}).catch(() => [])).some(
    (filing) => filing.Ack_number === ackNum && filing.transactionNo !== transactionNo,
  );
