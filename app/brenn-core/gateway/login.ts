import { heard } from '../../../engine/members';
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

/** The request of one login step; each screen adds its own fields. Flags are sent as the text "true". */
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

/** State shared by the login screens. The password is not part of it. */
const progress = {
  isUpload: false,
  answer: {} as PortalLoginAnswer,
  transactionId: '',
  cameFrom: '',
  isByPortalOtp: false,
};

/** Whether the address of a portal is configured; without it the program works offline only. */
export const hasPortal = () => !!environment.master.masterURL;

/** Sends one step of the login to the portal. */
export const usrLogin = desktopOnly((request: PortalLoginRequest): Call<PortalLoginAnswer> => {
  const { master, end } = environment;
  return handled(
    call('POST', `${master.masterLoginURL}${end.login}`, { body: request, withCredentials: true }),
  );
});

/** Requests the pre-filled data for the chosen PAN and year from the portal. */
export const prefill = heard((): Call<unknown> => {
  const { master, end } = environment;
  return call('POST', `${master.masterURLB}${end.getPrefill}`, {
    body: gateway.panDetails,
    withCredentials: true,
  });
});

/** Whether the login is for uploading the return, not for downloading pre-filled data. */
export const getSubmitFlag = heard(() => progress.isUpload);
export const setSubmitFlag = heard((isUpload: boolean) => void (progress.isUpload = isUpload));

/** The last answer of the portal. The request of the next step is made by changing this object. */
export const getLogin = heard(() => progress.answer);
export const setLogin = (answer: PortalLoginAnswer) => void (progress.answer = answer);

export const getPan = heard(() => gateway.offlineRequest?.pan ?? '');

export const getContactDetails = heard(() => gateway.userContactDetails);
export const setContactDetails = heard(
  (details: ContactDetails) => void (gateway.userContactDetails = details),
);

export const getAadharTxnId = () => progress.transactionId;
export const setAadharTxnId = heard((id: string) => void (progress.transactionId = id));

/** Whether the user can choose another login method; this needs an Aadhaar number that is linked to the account. */
export const getTryAnotherFlag = heard(() => progress.answer.aadhaarLinkedWithUserId === 'Y');
export const getTryAnotherRoute = heard(() => progress.cameFrom);
export const setTryAnotherRoute = (route: string) => void (progress.cameFrom = route);

export const getPravexOtpFlag = heard(() => progress.isByPortalOtp);
export const setPravexOtpFlag = (isByPortalOtp: boolean) => void (progress.isByPortalOtp = isByPortalOtp);
