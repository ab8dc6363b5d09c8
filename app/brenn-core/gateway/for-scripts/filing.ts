import { guarded, heard } from '../../../../engine/members';
import { dateAs } from '../../../../engine/date-reader';
import { environment } from '../../platform/environment';
import { jsonNow, jsonOfOpenReturn } from '../../return/check';
import { state } from '../../return/return-state';
import { getPagePath } from '../../pages/page-path';
import { getFilePath } from '../file-path';
import { setParentRoute } from '../routes';
import { gateway } from '../state';
import { returnAyPathEverify, setBrennreturnsAssYearPath } from './routes';

/** The return JSON of the open return; a promise if its data files have to be loaded first. */
export const validateReqObj = () => jsonNow(state.formData) ?? jsonOfOpenReturn();

/** The data about the return for the e-verification. They depend on how the filing was started. */
export function setRetunsObj() {
  const { filingTypeCD, callbackRoute, incomeTaxSecCd, pan, PAN, entityNum } = gateway.brennServiceData;
  const own = getFilePath();
  if (filingTypeCD === 'E')
    return { filingTypeCd: 'O', callbackRoute, incomeTaxSecCd: own.incomeTaxSecCd, pan };
  if (filingTypeCD === 'T') return { filingTypeCd: 'T', callbackRoute, incomeTaxSecCd, pan: PAN };
  return {
    filingTypeCd: { 17: 'R', 21: 'U' }[Number(own.incomeTaxSecCd)] ?? 'O',
    callbackRoute: `${returnAyPathEverify()}/${own.everifyRoute}`,
    incomeTaxSecCd: own.incomeTaxSecCd,
    pan: entityNum,
  };
}

/** Today's date in the format of the verification part. */
export const getDateVerification = () => dateAs(new Date(), 'dd-Mon-yyyy');

/** Whether now is within the peak period that the environment names. If it names none, that is logged. */
export const peakfiletimecheck = guarded(false, () => {
  const { startDate, endDate } = environment.peakfiletimecheck!;
  if (!startDate || !endDate) return false;
  const now = Date.now();
  return Date.parse(startDate) < now && now < Date.parse(endDate);
});

/** Fills in the texts of the dialog that is shown before a payment outside the portal. */
export function getpaymentalert1(dialog: string) {
  const say = (place: string, key: string) => {
    const element = document.querySelector(`${dialog} ${place}`);
    if (element) element.textContent = gateway.otherKeys[key];
  };
  say('.modal-header .modal-title', 'notNsdlModalHeader');
  say('.modal-body', 'notNsdlModalBody');
}

/** Continues with the return after its tax was paid. */
export function returnPaymentCall() {
  const { pan, assessmentyr } = gateway.brennUtilService.getReturnsToPaymentData();
  gateway.brennServiceData = {
    pan,
    assessmentyr,
    status: 'A',
    filingTypeCD: 'D',
    payment: true,
    entityNum: pan,
    assmntYr: assessmentyr,
  };
  setBrennreturnsAssYearPath();
  viewDraft();
}

/** Shows the return again after its tax was paid. It is still open, so it need not be loaded. */
export const viewDraft = heard(() =>
  setParentRoute(state.formData.itrType ? getFilePath().draftRoute : getPagePath('pick_an_itr_form')),
);
