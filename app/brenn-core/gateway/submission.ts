import type { FormData } from '../../../engine/context';
import { guarded, heard } from '../../../engine/members';
import { showNotice } from '../dialogs/ask';
import { mask, unmask } from '../dialogs/busy';
import { request, RequestFailure } from '../platform/call';
import { environment } from '../platform/environment';
import { navigate, url } from '../platform/router';
import { onDesktop } from '../platform/where';
import { state, type AcknowledgementRecord as Filing } from '../return/return-state';
import { saveDraft, unanswered, type Upload } from './drafts';
import { getFilePath } from './file-path';
import { recordFiling, noteVerification, currentTransaction } from './filed-version';
import { acknowledgementNumber, filings, filingsNoted, isOriginal, noteFiling } from './known-filings';
import { getPan, hasPortal, type PortalReply } from './login';
import { newFiling, noteInDraft } from './records';
import { gateway, operation } from './state';
import { returnSubmitByOffline } from './submitter';
import { fullNameOf, panOf } from './taxpayer';

const NOT_ACCEPTED = 'The portal did not accept this. Please try again.';
export const NO_ANSWER = 'The portal has not answered. Please try again: it takes the same return only once.';
const STILL_BUSY = 'The portal has not answered for another return yet. Please try again in a minute.';
const NO_NUMBER =
  'The portal has not said under which number it has this return. It may have taken it all the same: log in on its website and look among the filed returns before you try again.';

/** A refusal with a message for the user: the portal's reason, or an English text of our own. */
class Refusal extends Error {}
/** Thrown if the portal gave no clear answer. It may have accepted the return all the same. */
class UnclearAnswer extends Refusal {}

const wordsIn = guarded('', (body: string): string => JSON.parse(body).messages[0].desc);

/** Turns a reply with an error status into a refusal, with the reason from its body. */
function refusalIn(error: unknown): never {
  const { status = 0, body = '' } = error instanceof RequestFailure ? error : {};
  if ([401, 403].includes(status))
    throw new Refusal('Your login to the portal has expired. Please log in again.');
  if (status < 400 || status >= 500) throw error;
  throw new Refusal(wordsIn(body) || NOT_ACCEPTED);
}

async function toPortal<T extends PortalReply>(
  path: string,
  accepted: string,
  body: object,
  withoutReason = new Refusal(NOT_ACCEPTED),
): Promise<T> {
  if (!hasPortal())
    throw new Refusal(
      'This program works offline: please save the return JSON and upload it on the website of the portal.',
    );
  const reply = await request<T>('POST', environment.master.masterURL + path, {
    body,
    withCredentials: true,
  }).catch(refusalIn);
  const message = reply?.messages?.[0];
  if (message?.code === accepted) return reply;
  console.log('insertion unsuccessful');
  throw message?.desc ? new Refusal(message.desc) : withoutReason;
}

/** The return that a request is about, and the screen that waits for the answer. */
interface Submission {
  formData: FormData;
  screen: string;
}

let running: Submission | undefined;
const newSubmission = (): Submission => ({ formData: state.formData, screen: url.value });

/**
 * Whether the return of a request is still open. If the user has opened another return meanwhile, the other one must
 * not be filed or marked as filed.
 */
const isOpen = ({ formData }: Submission) => formData === state.formData;
const isAwaited = (submission: Submission) => isOpen(submission) && submission.screen === url.value;

/** Shows an answer that arrives after the user has left the screen, with the name of the taxpayer. */
const notifyLate = ({ formData }: Submission, text: string, values = {}) =>
  showNotice('Answer of the portal: {name}', text, {
    name: fullNameOf(formData) || panOf(formData),
    ...values,
  });

/**
 * Runs one submission at a time with the busy indicator; a second click does nothing. The reason of a failure is
 * returned for the screen to show, or shown as a notice if the user has left it.
 */
async function runExclusively(work: (submission: Submission) => Promise<void>): Promise<string | undefined> {
  if (!gateway.isSubmitEnableDisable) return running && !isOpen(running) ? STILL_BUSY : undefined;
  gateway.isSubmitEnableDisable = false;
  mask();
  const submission = (running = newSubmission());
  try {
    await work(submission);
  } catch (error) {
    console.error(error);
    const reason = reasonFor(error);
    if (isAwaited(submission)) return reason;
    notifyLate(submission, reason);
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

/** Submits the return; it will be verified by a signed ITR-V that is sent by post. */
export const submitITRV = heard((path: string) => submitChoice(path, 'itrv', 'verifyThroughITRV'));

export const submitITRLater = heard((path: string) =>
  submitChoice(path, 'later', 'everifyLater', { moduleCode: 'ITR', selectionFlag: 'L' }),
);

const submitChoice = (path: string, verification: 'later' | 'itrv', serviceName: string, choice = {}) =>
  runExclusively(async (submission) => {
    const { personalPAN, formCode } = getFilePath();
    const { formData } = submission;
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
    if (isAwaited(submission)) await submitReturn(path, true);
    else notifyLate(submission, 'The portal has noted how you verify the return.');
  });

/**
 * Submits the return and opens the next page. After the choice of a verification method the return is already filed; it
 * is not filed again, even if the user has changed it since.
 */
export const submitReturn = heard(async (path: string, isVerifyNow = false) => {
  // Called by its name, since on the portal a script replaces the function.
  const submit = async (submission?: Submission) =>
    void (await operation(onDesktop() ? 'submitOffline' : 'submitOnline')(path, submission));
  if (!isVerifyNow) return runExclusively(submit);
  if (state.filed) navigate(path);
  else await submit();
});

/**
 * Whether exactly this version was sent to the portal without an answer. It may then be sent again without a new date
 * of signing.
 */
export async function isUnanswered() {
  const uploads = unanswered(state.formData);
  if (uploads.length === 0) return false;
  const { version } = await currentTransaction();
  return uploads.some(({ transactionNo }) => transactionNo === version.transactionNo);
}

/**
 * Sends the return and opens the next page; a version that the portal already has is not sent again. The transaction
 * number is derived from the content of the return. If an answer was lost, the portal recognises the return by that
 * number and returns its acknowledgement number.
 */
export async function submitOffline(path: string, submission = newSubmission()) {
  const { json, version } = await currentTransaction();
  const { transactionNo } = version;
  const known = (await filings().catch(() => [])).find((filing) => filing.transactionNo === transactionNo);
  // If the user has left the screen, nothing is filed.
  if (!isAwaited(submission)) return;
  if (transactionNo !== state.filed?.transactionNo) {
    const { formData } = submission;
    const before = unanswered(formData);
    const isSame = (upload: Upload) => upload.transactionNo === transactionNo;
    const upload = before.find(isSame) ?? { transactionNo, at: new Date().toISOString() };
    formData.unanswered = [...before.filter((other) => !isSame(other)), upload];
    state.version = version;
    // Saves the filed version on this machine, too. Its draft records the transaction number.
    await saveDraft(true);
    if (!isOpen(submission)) return;
    const filed =
      known ??
      (await send(formData, json, upload).catch((error) => refused(error, submission, upload, before)));
    // The portal accepts only one original return for a year. Since it has accepted this one, it can't have any of the
    // earlier uploads that got no answer.
    formData.unanswered = isOriginal(filed.section) ? [] : before.filter((other) => !isSame(other));
    if (isOpen(submission)) recordFiling(filed);
    if (!isAwaited(submission))
      return notifyLate(submission, 'The return is filed under the number {number}.', {
        number: filed.Ack_number,
      });
  }
  if (isAwaited(submission)) navigate(path);
}
export const submitOnline = submitOffline;

interface Answer extends PortalReply {
  ackNum?: unknown;
  transactionNo?: string;
}

const login = () => gateway.brennUtilService.userDetails.userId || getPan();

async function send(formData: FormData, json: string, { transactionNo, at }: Upload): Promise<Filing> {
  const loginPan = login();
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
    new UnclearAnswer(NO_NUMBER),
  ).catch((error) => {
    if (!(error instanceof RequestFailure)) throw error;
    console.error(error);
    throw new UnclearAnswer(NO_ANSWER);
  });
  const ackNum = acknowledgementNumber(answer.ackNum);
  if (
    !ackNum ||
    (answer.transactionNo ?? transactionNo) !== transactionNo ||
    (await isOfAnother(ackNum, transactionNo))
  )
    throw new UnclearAnswer(NO_NUMBER);
  const filing = newFiling(ackNum, loginPan, transactionNo, formData, at);
  await noteFiling(filing);
  return filing;
}

/**
 * Handles a refused upload. The portal accepts only one original return for a year. If it refuses this one and names
 * the number of another, that one was uploaded from here earlier or filed elsewhere. Otherwise the uploads in `before`
 * are still without an answer.
 */
async function refused(
  error: unknown,
  submission: Submission,
  { transactionNo }: Upload,
  before: Upload[],
): Promise<never> {
  if (!(error instanceof Refusal) || error instanceof UnclearAnswer) throw error;
  const { formData } = submission;
  const number = /was filed under the number (\d{15})\b/.exec(error.message)?.[1];
  const isNamed = number && isOriginal(formData.IncomeTaxSec);
  if (isNamed) {
    // The portal does not have this upload, or it would have returned its acknowledgement number. So only the earlier
    // uploads can be the return that it has.
    const [first, ...others] = before.filter((upload) => upload.transactionNo !== transactionNo);
    // If there are several earlier uploads, it is unknown which of them the portal has.
    const answered = first && others.length === 0 ? first.transactionNo : '';
    const filing = newFiling(number, login(), answered, formData, first?.at);
    if (!first) filing.verification = 'elsewhere';
    await noteFiling(filing);
    if (isOpen(submission)) recordFiling(filing);
  }
  await storeUnanswered(formData, isNamed ? [] : before);
  throw error;
}

/**
 * Stores which uploads have no answer yet, even if the user has opened another return meanwhile, or the same one again.
 */
async function storeUnanswered(formData: FormData, uploads: Upload[]) {
  formData.unanswered = uploads;
  if (formData === state.formData) return saveDraft(true);
  if (panOf(formData) === panOf(state.formData)) state.formData.unanswered = uploads;
  await noteInDraft(formData, uploads).catch(console.error);
  filingsNoted.value++;
}

/** Whether the acknowledgement number belongs to another known filing. */
const isOfAnother = async (ackNum: string, transactionNo: string) =>
  (await filings({}).catch(() => [])).some(
    (filing) => filing.Ack_number === ackNum && filing.transactionNo !== transactionNo,
  );
