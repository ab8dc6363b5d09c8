import type { FormData } from '../../../engine/context';
import { mask, unmask } from '../busy';
import { request, RequestFailure } from '../call';
import { environment } from '../environment';
import { state } from '../return-state';
import { navigate, url } from '../router';
import { t } from '../translate';
import { errorAlert } from './alerts';
import { validateReqObj } from './documents';
import { fingerprint } from './digests';
import { getFilePath } from './file-path';
import { getPan, hasPortal, type PortalReply } from './login';
import { getAcknowledgement, isDone, saveAcknowledgement } from './records';
import { gateway } from './state';
import { returnSubmitByOffline } from './submitter';

const NOT_ACCEPTED = 'The portal did not accept this. Please try again.';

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
  const message = reply?.messages?.[0];
  if (message?.code === accepted) return reply;
  console.log('insertion unsuccessful');
  throw new Refusal(message?.desc || t(NOT_ACCEPTED));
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
    errorAlert(false, reason);
  } finally {
    gateway.isSubmitEnableDisable = true;
    unmask();
  }
}

function reasonFor(error: unknown) {
  if (error instanceof Refusal) return error.message;
  return error instanceof RequestFailure
    ? t('The portal cannot be reached. Please try again later.')
    : t('The return JSON could not be made. Please start the program again.');
}

/** Submits the return, which will be verified by a signed ITR-V sent by post. */
export const submitITRV = (path: string) => submitChoice(path, 'verifyThroughITRV');

/** Submits the return, which will be verified later. */
export const submitITRLater = (path: string) =>
  submitChoice(path, 'everifyLater', { moduleCode: 'ITR', selectionFlag: 'L' });

const submitChoice = (path: string, serviceName: string, choice = {}) =>
  once(async (asked) => {
    const { personalPAN, formCode } = getFilePath();
    const { formData } = asked;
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
    if (isAwaited(asked)) await submitReturn(path, true);
    else errorAlert(true, t('The portal has noted how you verify the return.'));
  });

/**
 * Submits the return and goes on to a page. After a choice of verification the way is free already, and what was filed
 * stays as it is, whatever the user has changed since.
 */
export async function submitReturn(path: string, isVerifyNow = false): Promise<string | undefined> {
  const submit = (asked?: Asked) =>
    gateway.offlineFlag ? submitOffline(path, asked) : submitOnline(path, asked);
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
  if (last && formData === state.formData && !state.filed.ackNum)
    state.filed = { json: '', ackNum: last.Ack_number };
}

/**
 * Sends the return, unless the portal has it already just as it is, and shows the page that follows. The number of the
 * transaction follows from the return itself: when an answer was lost, or the program ended before it came, the portal
 * knows the return by it and gives the number under which it has it.
 */
export async function submitOffline(path: string, asked = here()) {
  const json = JSON.stringify(await validateReqObj());
  if (!isOpen(asked)) return;
  if (json !== state.filed.json) {
    const transactionNo = fingerprint(json);
    const known = (await filings().catch(() => [])).find((filing) => filing.transactionNo === transactionNo);
    if (!isOpen(asked)) return;
    const ackNum = known?.Ack_number ?? (await send(asked.formData, json, transactionNo));
    if (isOpen(asked)) state.filed = { json, ackNum };
    if (!isAwaited(asked))
      return errorAlert(true, t('The return is filed under the number {number}.', { number: ackNum }));
  }
  if (isAwaited(asked)) navigate(path);
}
export const submitOnline = submitOffline;

async function send(formData: FormData, json: string, transactionNo: string) {
  const { ackNum } = await toPortal<Filing>(environment.end.submitReturn, 'PX00000', {
    ...returnSubmitByOffline(),
    ay: formData.ITR_Form_Ass_Year,
    formCd: getFilePath().formCode,
    transactionNo,
    json,
  }).catch((error) => {
    if (!(error instanceof RequestFailure)) throw error;
    console.error(error);
    throw new Refusal(
      t('The portal has not answered. Please try again: it takes the same return only once.'),
    );
  });
  if (!ackNum) throw new Refusal(t(NOT_ACCEPTED));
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
