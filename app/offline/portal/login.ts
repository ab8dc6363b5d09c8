import { whileBusy } from '../../brenn-core/dialogs/busy';
import { getFilePath } from '../../brenn-core/gateway/file-path';
import {
  type ContactDetails,
  getContactDetails,
  getLogin,
  getPan,
  getSubmitFlag,
  type PortalLoginAnswer,
  type PortalLoginRequest,
  type PortalReply,
  prefill,
  setAadharTxnId,
  setContactDetails,
  setLogin,
  setPravexOtpFlag,
  usrLogin,
} from '../../brenn-core/gateway/login';
import { gateway } from '../../brenn-core/gateway/state';
import { isPan } from '../../brenn-core/gateway/taxpayer';
import { navigate } from '../../brenn-core/platform/router';
import { GoneElsewhere, whileHere } from '../../brenn-core/platform/while-here';
import { state } from '../../brenn-core/return/return-state';
import { beginFromPrefill } from '../begin-return';
import { type Json, Unusable } from '../import/read-json';

const SUCCESS = 'PX00000';
const NOT_REACHED = 'Server not reachable, Please try later';

/** Throws an error with the text of the portal, unless the reply reports success. */
function mustSucceed(reply: Partial<PortalReply> | null) {
  const message = reply?.messages?.[0];
  if (message?.code !== SUCCESS)
    throw new Unusable(
      (typeof message?.desc === 'string' && message.desc) ||
        'The portal did not accept this. Please try again.',
    );
}

/**
 * Sends one request of the login under the busy indicator. Calls `leadOn` on success, and returns the error on
 * failure.
 */
async function loginStep(
  request: PortalLoginRequest,
  leadOn: (answer: PortalLoginAnswer) => unknown,
): Promise<Unusable | undefined> {
  let failure: Unusable | undefined;
  await whileBusy(async () => {
    try {
      const answer = await whileHere(usrLogin(request)!.start());
      mustSucceed(answer);
      await leadOn(answer);
    } catch (error) {
      if (error instanceof GoneElsewhere) return;
      failure = error instanceof Unusable ? error : new Unusable(NOT_REACHED);
    }
  });
  return failure;
}

/** Starts a login. The data of the previous one are removed, above all the contacts of its user. */
export function beginLogin(userId: string, leadOn: (answer: PortalLoginAnswer) => unknown) {
  setLogin({ messages: [] });
  setContactDetails({});
  setAadharTxnId('');
  setPravexOtpFlag(false);
  gateway.brennUtilService.userDetails.userId = '';
  return loginStep({ serviceName: 'loginService', entity: userId }, (answer) => {
    setLogin({ ...answer, entity: String(answer.entity || userId) });
    decodeData(answer);
    return leadOn(answer);
  });
}

const decoded = (text: unknown) => (text ? atob(String(text)) : '');

/** Stores the contacts of the user, or none of them if one cannot be decoded. */
export function decodeData(answer: PortalLoginAnswer) {
  const text = (value: unknown) => String(value || '');
  try {
    const { mobileNo, email } = answer;
    setContactDetails({
      ...(mobileNo ? { mobileNo: decoded(mobileNo) } : {}),
      ...(email ? { email: decoded(email) } : {}),
      contactMobile: decoded(answer.contactMobile),
      contactEmail: decoded(answer.contactEmail),
      forgnDirEmailId: decoded(answer.forgnDirEmailId),
      contactPan: text(answer.contactPan),
      panStatus: text(answer.panStatus),
      inopCheck: text(answer.inopCheck),
    } satisfies ContactDetails);
  } catch (error) {
    console.error('error while converting', error);
  }
}

/** The PAN of the user. After a login by Aadhaar number, which may be masked, the portal has supplied it. */
const panOfLogin = () => {
  const { entity = '', contactPan } = getLogin();
  return String(isPan(entity) ? entity : (contactPan ?? '')).toUpperCase();
};

const representative = ({ itrType, Newpagefields_Prefill_Rep_PAN: pan } = state.formData) =>
  itrType === 'itr1' ? '' : String(pan || '');

/** The PAN of the account with which the open return has to be filed. */
export const whoFiles = () => (representative() || getFilePath().personalPAN).toUpperCase();

/** The reason why the logged-in user cannot file the open return; undefined if he can. */
export function mismatch(): string | undefined {
  if (whoFiles() === panOfLogin()) return;
  return representative()
    ? 'PAN mentioned in the return in verification part does not match with PAN of authorized person'
    : 'PAN mentioned in the return in verification part does not match with PAN used for upload of return';
}

/** The screen to which the user is sent if he opens a step of the login without the steps before it. */
export function stepBefore(screen: string): string | undefined {
  const isAskedFor = getSubmitFlag() ? state.formData.itrType : getPan();
  if (!isAskedFor) return 'offline/index_page';
  const isTaken = {
    '/offline/submit_login': true,
    '/offline/upload_return': !!gateway.brennUtilService.userDetails.userId,
  }[screen];
  return (isTaken ?? !!getLogin().entity) ? undefined : 'offline/submit_login';
}

/**
 * Prepares the login data for a code from the portal or from Aadhaar, and removes what a request for the other kind has
 * left in them.
 */
export function expectOtp(isOfPortal: boolean) {
  const login = getLogin();
  const flags = { otpSourceFlag: 'E', uidValdtnFlg: 'true', passValdtnFlg: 'true' };
  if (!!login.otpSourceFlag !== isOfPortal) setAadharTxnId('');
  if (isOfPortal) return Object.assign(login, flags);
  for (const flag of Object.keys(flags)) delete login[flag];
  return login;
}

/** Has the portal send a code to the mobile number that is linked with the Aadhaar number. */
export const requestAadhaarOtp = (leadOn: () => unknown) =>
  requestOtp({ ...expectOtp(false), serviceName: 'loginService', otpGenerationFlag: 'true' }, leadOn);

/** Has the portal send a code to the contacts of the account. */
export const requestPortalOtp = (leadOn: () => unknown) => requestOtp(expectOtp(true), leadOn);

const requestOtp = (request: PortalLoginRequest, leadOn: () => unknown) =>
  loginStep(request, ({ transactionId }) => {
    if (transactionId) setAadharTxnId(transactionId);
    return leadOn();
  });

/** A password or a code. It is sent to the portal once and never stored. */
type Proof = { pass: string; otpGenerationFlag: 'true' } | { otp: string; transactionId?: string };

/**
 * The last step of every login, which leads to the upload of the return or to the pre-filled data. Calls `accepted` once
 * the portal has accepted the proof.
 */
export function continueDualLogin(proof: Proof, accepted?: () => void) {
  const request = {
    ...getLogin(),
    ...proof,
    header: undefined,
    messages: undefined,
    serviceName: 'loginService',
    otpValdtnFlg: 'true',
    secLoginOptions: '',
    remark: 'Continue',
  };
  return loginStep(request, ({ panStatus, inopCheck }) => {
    accepted?.();
    setContactDetails({
      ...getContactDetails(),
      panStatus: panStatus || '',
      inopCheck: inopCheck || '',
    });
    gateway.brennUtilService.userDetails.userId = panOfLogin();
    return getSubmitFlag() ? navigate('offline/upload_return') : getPrefill();
  });
}

/** Downloads the pre-filled data of the chosen PAN and shows whose they are. */
export async function getPrefill() {
  const prefillData = (await whileHere(prefill().start())) as Json & Partial<PortalReply>;
  if (!prefillData || prefillData.messages?.length) mustSucceed(prefillData);
  await beginFromPrefill(prefillData);
  navigate('offline/download_pre_filled_json');
}
