import { dateAs } from '../../../../engine/date-reader';
import { environment } from '../../platform/environment';
import { jsonNow, jsonOfOpenReturn } from '../../return/check';
import { state } from '../../return/return-state';
import { getPagePath } from '../../pages/page-path';
import { getFilePath } from '../file-path';
import { setParentRoute } from '../routes';
import { gateway, overridable } from '../state';
import { returnAyPathEverify, setBrennreturnsAssYearPath } from './routes';

/** The return JSON of the open return, at once when its data files are at hand. */
export const validateReqObj = () => jsonNow(state.formData) ?? jsonOfOpenReturn();

/** What the e-verification is told of the return, by how its filing was started. */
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

/** Today as the verification part shows it. */
export const getDateVerification = () => dateAs(new Date(), 'dd-Mon-yyyy');

/** Whether now lies within the days in which most returns are filed. */
export function peakfiletimecheck(): boolean {
  const { startDate, endDate } = environment.peakfiletimecheck ?? {};
  if (!startDate || !endDate) return false;
  const now = Date.now();
  return Date.parse(startDate) < now && now < Date.parse(endDate);
}

/** Words the dialog before a payment outside the portal. */
export function getpaymentalert1(dialog: string) {
  const say = (place: string, key: string) => {
    const element = document.querySelector(`${dialog} ${place}`);
    if (element) element.textContent = gateway.otherKeys[key];
  };
  say('.modal-header .modal-title', 'notNsdlModalHeader');
  say('.modal-body', 'notNsdlModalBody');
}

/** Takes the return up again after its tax was paid. */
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

/** Shows the return that is being paid for: it has stayed open. */
export const viewDraft = overridable('viewDraft', () =>
  setParentRoute(state.formData.itrType ? getFilePath().draftRoute : getPagePath('pick_an_itr_form')),
);
