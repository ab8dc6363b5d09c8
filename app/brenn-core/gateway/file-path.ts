import { heard } from '../../../engine/members';
import { state } from '../return/return-state';
import { getPagePath } from '../pages/page-path';
import { panOf } from './taxpayer';

/** Form-specific facts about the open return that the gateway needs. */
export interface FilePathInfo {
  personalPAN: string;
  /** The form's code on the portal. */
  formCode: string;
  /** The section under which the return is filed. */
  incomeTaxSecCd: unknown;
  /** The template that turns the answers into the return JSON. */
  path: string;
  /** The table of bank accounts. */
  bankKey: string;
  /**
   * The routes of the first page of an opened return, of its verification, and of the page to which the portal's bank
   * pages lead back.
   */
  draftRoute: string;
  everifyRoute: string;
  piPageForBank: string;
  /** When a return is opened, the answer under `incomeTaxFullCode` is copied to the key `incomeTaxFormMapping`. */
  incomeTaxFormMapping: string;
  incomeTaxFullCode: string;
}

export const getFilePath = heard((): FilePathInfo => {
  const { formData } = state;
  return {
    personalPAN: panOf(formData),
    formCode: '7',
    incomeTaxSecCd: formData.ReturnFileSec_IncomeTaxSec,
    path: `/assets/js/upload${formData.itrType}_${formData.ITR_Form_Ass_Year}.json`,
    bankKey: 'AddtnlBankDetails',
    get draftRoute() {
      return getPagePath('select_schedule_7');
    },
    get everifyRoute() {
      return getPagePath('complete_ur_verification_ITR7');
    },
    get piPageForBank() {
      return getPagePath('part_a_general1_itr7');
    },
    incomeTaxFormMapping: 'IncomeTaxSec',
    incomeTaxFullCode: 'ReturnFileSec_IncomeTaxSec',
  };
});
