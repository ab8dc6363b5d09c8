import { chapter } from './define';
import { TaxPayment } from './fy_ITR7/taxes_paid_itr7/fields';

/** The return in the order of the form: for the side list, the check, the preview and the PDF. */
export const contents = [
  chapter('Start', 'आरंभ', { pages: ['select_schedule_7'] }),
  chapter('Part A: general', 'भाग क: सामान्य', { pages: ['part_a_general1_itr7', 'edit_contact_ITR7'] }),
  chapter('Taxes paid', 'भुगतान किए गए कर', {
    pages: ['taxes_paid_itr7'],
    flag: 'itr7_schedule_wizard_tdsFlg',
    entities: [TaxPayment],
  }),
  chapter('Finish', 'समापन', { pages: ['error_list_itr7'] }),
];
