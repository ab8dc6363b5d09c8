import type { FormData } from '../../../engine/context';
import { mask, unmask } from '../busy';
import { request, RequestFailure } from '../call';
import { environment } from '../environment';
import { state } from '../return-state';
import { navigate } from '../router';
import { t } from '../translate';
import { errorAlert } from './alerts';
import { validateReqObj } from './documents';
import { fingerprint } from './encryption';
import { getFilePath } from './file-path';
import { getPan, hasPortal, type PortalReply } from './login';
import { getAcknowledgement, isDone, saveAcknowledgement } from './records';
import { gateway } from './state';
import { returnSubmitByOffline } from './submitter';

/** The portal's reason, or our own sentence, for the user. */
class Refusal extends Error {}

async function toPortal<T extends PortalReply>(path: string, accepted: string, body: object): Promise<T> {
  if (!hasPortal())
    throw new Refusal(
      t(
        'This program works offline: please save the return JSON and upload it on the website of the portal.',
      ),
    );
  const reply = await request<T>('POST', environment.master.masterURL + path, {
    body,
    withCredentials: true,
  });
  const message = reply.messages?.[0];
  if (message?.code === accepted) return reply;
  console.log('insertion unsuccessful');
  throw new Refusal(message?.desc || t('The portal did not accept this. Please try again.'));
}

/** Whatever comes of the work, the screen is free again and the user knows. Gives the reason of a failure. */
async function told(work: () => Promise<void>): Promise<string | undefined> {
  mask();
  try {
    await work();
  } catch (error) {
    console.error(error);
    const reason = reasonFor(error);
    errorAlert(false, reason);
    return reason;
  } finally {
    unmask();
  }
}

function reasonFor(error: unknown) {
  if (error instanceof Refusal) return error.message;
  return error instanceof RequestFailure
    ? t('The portal cannot be reached. Please try again later.')
    : t('The return JSON could not be made. Please start the program again.');
}

/** A second click does nothing while the first is under way. */
async function once(work: () => Promise<void>) {
  if (!gateway.isSubmitEnableDisable) return;
  gateway.isSubmitEnableDisable = false;
  const reason = await told(work);
  gateway.isSubmitEnableDisable = true;
  return reason;
}

/** The portal may answer when the user has turned to another return: that one is not to be filed, nor called filed. */
const isStillOpen = (formData: FormData) => formData === state.formData;

/** Submits the return, which will be verified by a signed ITR-V sent by post. */
export const submitITRV = (path: string) => submitChoice(path, 'verifyThroughITRV');

/** Submits the return, which will be verified later. */
export const submitITRLater = (path: string) =>
  submitChoice(path, 'everifyLater', { moduleCode: 'ITR', selectionFlag: 'L' });

const submitChoice = (path: string, serviceName: string, choice = {}) =>
  once(async () => {
    const { personalPAN, formCode } = getFilePath();
    const { formData } = state;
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
    if (isStillOpen(formData)) await submitReturn(path, true);
  });

/**
 * Submits the return and goes on to a page. After a choice of verification the way is free already, and what was filed
 * stays as it is, whatever the user has changed since.
 */
export async function submitReturn(path: string, isVerifyNow = false): Promise<string | undefined> {
  const submit = () => (gateway.offlineFlag ? submitOffline(path) : submitOnline(path));
  if (!isVerifyNow) return once(submit);
  if (state.filed.ackNum) navigate(path);
  else await submit();
}

interface Filing extends PortalReply {
  ackNum: string;
}

/** What this machine knows of earlier filings of the open return; the last one comes last. */
const filings = async () => (await getAcknowledgement()?.start())?.data ?? [];

/** Knows a return again that was filed before the program was last started. */
export async function recallFiling() {
  const { formData } = state;
  const last = (await filings().catch(() => [])).at(-1);
  if (last && isStillOpen(formData) && !state.filed.ackNum)
    state.filed = { json: '', ackNum: last.Ack_number };
  return last?.Ack_number;
}

/**
 * Sends the return, unless the portal has it already just as it is, and shows the page that follows. The number of the
 * transaction follows from the return itself: when an answer was lost, or the program ended before it came, the portal
 * knows the return by it and gives the number under which it has it.
 */
export async function submitOffline(path: string) {
  const { formData } = state;
  const json = JSON.stringify(await validateReqObj());
  if (!isStillOpen(formData)) return;
  if (json !== state.filed.json) {
    const transactionNo = fingerprint(json);
    const known = (await filings().catch(() => [])).find((filing) => filing.transactionNo === transactionNo);
    const ackNum = known?.Ack_number ?? (await send(formData, json, transactionNo));
    if (isStillOpen(formData)) state.filed = { json, ackNum };
  }
  if (isStillOpen(formData)) navigate(path);
}

async function send(formData: FormData, json: string, transactionNo: string) {
  if (!isStillOpen(formData)) return '';
  const { ackNum } = await toPortal<Filing>(environment.end.submitReturn, 'PX00000', {
    ...returnSubmitByOffline(),
    ay: formData.ITR_Form_Ass_Year,
    formCd: getFilePath().formCode,
    transactionNo,
    json,
  });
  const login = gateway.brennUtilService.userDetails.userId || getPan();
  if (!(await isDone(saveAcknowledgement(ackNum, login, transactionNo, formData))))
    errorAlert(
      false,
      t('The return is filed, but this machine could not note it. Write its number down: {number}', {
        number: ackNum,
      }),
    );
  return ackNum;
}
export const submitOnline = submitOffline;
