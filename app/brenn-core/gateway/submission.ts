import type { FormData } from '../../../engine/context';
import { mask, unmask } from '../busy';
import { request, RequestFailure } from '../call';
import { environment } from '../environment';
import { state } from '../return-state';
import { navigate } from '../router';
import { t } from '../translate';
import { errorAlert } from './alerts';
import { validateReqObj } from './documents';
import { getFilePath } from './file-path';
import { getPan, hasPortal, type PortalReply } from './login';
import { saveAcknowledgement } from './records';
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

/** Whatever comes of the work, the screen is free again and the user knows. */
async function told(work: () => Promise<void>) {
  mask();
  try {
    await work();
  } catch (error) {
    console.error(error);
    errorAlert(false, reasonFor(error));
  }
  unmask();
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
  await told(work);
  gateway.isSubmitEnableDisable = true;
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

/** Submits the return and goes on to a page; after a choice of verification the way is free already. */
export function submitReturn(path: string, isVerifyNow = false) {
  const submit = () => (gateway.offlineFlag ? submitOffline(path) : submitOnline(path));
  return isVerifyNow ? submit() : once(submit);
}

interface Filing extends PortalReply {
  ackNum: string;
  transactionNo: string;
}

/** Sends the return, unless the portal has it already just as it is, and shows the page that follows. */
export async function submitOffline(path: string) {
  const { formData } = state;
  const json = JSON.stringify(await validateReqObj());
  if (!isStillOpen(formData)) return;
  if (json !== state.filed.json) {
    const { ackNum, transactionNo } = await toPortal<Filing>(environment.end.submitReturn, 'PX00000', {
      ...returnSubmitByOffline(),
      ay: state.formData.ITR_Form_Ass_Year,
      formCd: getFilePath().formCode,
      json,
    });
    if (isStillOpen(formData)) state.filed = { json, ackNum };
    await saveAcknowledgement(ackNum, getPan(), transactionNo, formData)?.start().catch(console.error);
  }
  if (isStillOpen(formData)) navigate(path);
}
export const submitOnline = submitOffline;
