/*
 * Shows the tax still payable and lets the user pay now, put it off or go back. It only displays,
 * so there is no entry of its own to keep.
 */
import { note, page, piece, section, to, values } from '../../define';
import { TaxPaid } from '../ti_tti_itr7/tti';

/**
 * Paying later is the `next` step and leads on to the check of the return; `pay` leads to the page
 * for entering a challan instead.
 */
export default page('preview_screens_3_itr7/you_have_opted_paylater_itr7', {
  title: ['Tax still to be paid', 'अभी देय कर'],
  body: [
    section(
      'Pay now or later',
      'अभी या बाद में भुगतान',
      values(TaxPaid.BalTaxPayable),
      piece('paymentNotices'),
      note(
        'The tax is due before the return is filed (section 140A). If you pay it now, enter the challan under “Taxes paid”. If you file first, the organisation is in default for the amount, and interest runs on.',
        'कर विवरणी दाखिल करने से पहले देय है (धारा 140क)। यदि आप अभी भुगतान करते हैं, तो चालान “भुगतान किए गए कर” में भरें। यदि आप पहले विवरणी दाखिल करते हैं, तो संगठन इस राशि के लिए व्यतिक्रमी माना जाएगा और ब्याज बढ़ता रहेगा।',
      ),
    ),
  ],
  leave: {
    next: to('error_list_itr7', 'unsaved', ['Pay later', 'बाद में भुगतान करें']),
    pay: to('taxes_paid_itr7', 'unsaved', ['Enter a payment', 'भुगतान भरें']),
    back: to('preview_itr7'),
  },
});
