import { type Call, call, handled } from '../platform/call';
import { environment } from '../platform/environment';
import { desktopOnly } from '../platform/where';
import { gateway } from './state';

interface PortalMessage {
  code: string;
  desc: string;
}
export interface PortalReply {
  messages: PortalMessage[];
}

/** One step of the login; the screens add their own fields. Flags are the text "true". */
export interface PortalLoginRequest {
  serviceName?: string;
  [field: string]: unknown;
}

export interface PortalLoginAnswer extends PortalReply, PortalLoginRequest {
  panStatus?: string;
  inopCheck?: string;
  transactionId?: string;
  entity?: string;
  entityType?: string;
  userConsent?: string;
  aadhaarLinkedWithUserId?: string;
  aadhaarMobileValidated?: string;
  secAccssMsg?: string;
}

/** How the user can be reached, as the portal has it on record. */
export interface ContactDetails {
  mobileNo?: string;
  email?: string;
  contactMobile?: string;
  contactEmail?: string;
  forgnDirEmailId?: string;
  contactPan?: string;
  panStatus?: string;
  inopCheck?: string;
}

/** What the screens of a login hand on to each other; the password is not among it. */
const progress = {
  isUpload: false,
  answer: {} as PortalLoginAnswer,
  transactionId: '',
  cameFrom: '',
  isByPortalOtp: false,
};

/** Whether the addresses of a portal are configured; without them the program works offline only. */
export const hasPortal = () => !!environment.master.masterURL;

/** One step of the login to the portal. */
export const usrLogin = desktopOnly((request: PortalLoginRequest): Call<PortalLoginAnswer> => {
  const { master, end } = environment;
  return handled(
    call('POST', `${master.masterLoginURL}${end.login}`, { body: request, withCredentials: true }),
  );
});

/** Asks the portal for the pre-filled data of the PAN and year that the user gave. */
export function prefill(): Call<unknown> {
  const { master, end } = environment;
  return call('POST', `${master.masterURLB}${end.getPrefill}`, {
    body: gateway.panDetails,
    withCredentials: true,
  });
}

/** Whether the login serves the upload of the return, not a download of pre-filled data. */
export const getSubmitFlag = () => progress.isUpload;
export const setSubmitFlag = (isUpload: boolean) => void (progress.isUpload = isUpload);

/** What the portal has answered so far; the next step is built on this very object. */
export const getLogin = () => progress.answer;
export const setLogin = (answer: PortalLoginAnswer) => void (progress.answer = answer);

export const getPan = () => gateway.offlineRequest?.pan ?? '';

export const getContactDetails = () => gateway.userContactDetails;
export const setContactDetails = (details: ContactDetails) => void (gateway.userContactDetails = details);

export const getAadharTxnId = () => progress.transactionId;
export const setAadharTxnId = (id: string) => void (progress.transactionId = id);

/** Who can log in by Aadhaar has another way to choose. */
export const getTryAnotherFlag = () => progress.answer.aadhaarLinkedWithUserId === 'Y';
export const getTryAnotherRoute = () => progress.cameFrom;
export const setTryAnotherRoute = (route: string) => void (progress.cameFrom = route);

export const getPravexOtpFlag = () => progress.isByPortalOtp;
export const setPravexOtpFlag = (isByPortalOtp: boolean) => void (progress.isByPortalOtp = isByPortalOtp);
