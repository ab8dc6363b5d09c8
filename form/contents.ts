import { chapter } from './define';
import { AnonymousDonations, Foreign, Local, ScheduleVC } from './fy_ITR7/one_page_modules1_itr7/vc';
import { ScheduleWizard } from './fy_ITR7/schedule_wizard_itr7/fields';
import { ScheduleTDS3, TaxesPaid, TaxPayment } from './fy_ITR7/taxes_paid_itr7/fields';
import { TCSSalaryDtls } from './fy_ITR7/taxes_paid_itr7/tcs';
import {
  TDS3onOthThanSalDtls,
  TDSOthThanSalaryDtls,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls3,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from './fy_ITR7/taxes_paid_itr7/tds';

/**
 * The return in the order of the form: for the side list, the check, the preview and the PDF. A chapter without
 * a flag belongs to every return; the entities of the others leave it when their schedule is unticked.
 */
export const contents = [
  chapter('Start', 'आरंभ', { pages: ['select_schedule_7'] }),
  chapter('Part A: general', 'भाग क: सामान्य', {
    pages: ['part_a_general1_itr7', 'edit_contact_ITR7', 'parta_general2_itr7', 'PartA_Membrs_info_part2_7'],
  }),
  chapter('Voluntary contributions', 'स्वैच्छिक अंशदान', {
    code: ['Schedule VC', 'अनुसूची वीसी'],
    pages: ['schedule_vc_itr7'],
    flag: ScheduleWizard.vcFlg.key,
    entities: [Local, Foreign, ScheduleVC, AnonymousDonations],
  }),
  chapter('Taxes paid', 'भुगतान किए गए कर', {
    pages: ['taxes_paid_itr7'],
    flag: ScheduleWizard.tdsFlg.key,
    entities: [
      TDSOthThanSalaryDtls,
      TDSOthThanSalaryDtls2,
      TDSOthThanSalaryDtls3,
      TDSOthThanSalaryDtls4,
      TDSOthThanSalaryDtls5,
      TDS3onOthThanSalDtls,
      ScheduleTDS3,
      TCSSalaryDtls,
      TaxPayment,
    ],
  }),
  chapter('Finish', 'समापन', { pages: ['Return_Summary_ITR7', 'error_list_itr7'], entities: [TaxesPaid] }),
];

/** Pages outside the way through the return: they are opened by their names or addresses. */
export const entrances = ['select_status', 'pick_an_itr_form', 'know_qualifying_for_itr'];
