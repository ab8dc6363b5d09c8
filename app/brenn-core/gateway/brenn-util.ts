import { signal } from '@preact/signals';
import { state } from '../return/return-state';
import { language, setLanguage, type Language } from '../texts/translate';

const atHome = () => ({ itrReturnBankAccountFlag: false, returnurl: '' });

/** State shared with the portal's own pages: the logged-in user, the language, and the route back to the return. */
export const brennUtilService = {
  get translationLang() {
    return language.value;
  },
  set translationLang(next: Language) {
    setLanguage(next);
  },
  userDetails: { userId: '' },
  /** The theme last chosen: "D" for dark, "L" for light, empty before a choice. */
  themeVal: signal<'D' | 'L' | ''>(''),
  /** The route by which the portal's pages for bank accounts lead back to the return. */
  bankObj: atHome(),
  reset() {
    this.bankObj = atHome();
  },
  getReturnsToPaymentData: () => ({
    pan: String(state.formData.OrgFirmInfo_PAN ?? ''),
    assessmentyr: String(state.formData.ITR_Form_Ass_Year ?? ''),
  }),
};
