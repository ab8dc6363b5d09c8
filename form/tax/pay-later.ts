/*
 * Lays out the step where the user reads what is still owed, then enters a challan or goes on
 * without one. Conditions over the computed tax fields pick the amounts and warnings, and
 * result-totals supplies the longer advice. That advice stands above the challan, so that it is
 * read before money is paid.
 */
import { any, greater, inWords, not, note, page, piece, section, shownWhen, to, values } from '../define';
import { newChallan } from './page';
import { isDue, isToBePaid } from './totals';
import {
  condonation,
  dueUs115TD,
  savingHints,
  isDueUs115TD,
  notExemptYet,
  ratesTaken,
  updatedFirst,
} from './result-totals';
import { TaxPaid } from './fields';
import { PartB_ATI } from '../updated-return/tax-fields';

/** Whether tax on an updated return is due. Other returns do not have this amount. */
const isDueUs140B = greater(PartB_ATI.TaxDue10_11, 0);

/**
 * The note that no tax is left needs all three dues to be absent, so a further kind of due has to
 * join that condition. With only TaxDue10_11 at 3,000, the second amount shows and the note stays
 * hidden.
 */
export default page('preview_screens_3_itr7/you_have_opted_paylater_itr7', {
  title: ['Tax still to be paid', 'अभी देय कर'],
  body: [
    section(
      'Pay now or later',
      'अभी या बाद में भुगतान',
      shownWhen(isDue, values(inWords(TaxPaid.BalTaxPayable, 'Still to be paid', 'अभी देय')), updatedFirst),
      shownWhen(isDueUs140B, values(inWords(PartB_ATI.TaxDue10_11, 'Still to be paid', 'अभी देय'))),
      shownWhen(
        isToBePaid,
        note(
          'The tax is due before the return is filed (section 140A). If you pay it now, enter the challan below. If you file first, the organisation is in default for the amount, and interest runs on.',
          'कर विवरणी दाखिल करने से पहले देय है (धारा 140क)। यदि आप अभी भुगतान करते हैं, तो चालान नीचे भरें। यदि आप पहले विवरणी दाखिल करते हैं, तो संगठन इस राशि के लिए व्यतिक्रमी माना जाएगा और ब्याज बढ़ता रहेगा।',
        ),
      ),
      shownWhen(
        not(any(isDue, isDueUs140B, isDueUs115TD)),
        note('No tax is left to be paid.', 'कोई कर देय नहीं है।'),
      ),
      notExemptYet,
      ...dueUs115TD,
      condonation,
      ...savingHints,
      ratesTaken,
      piece('paymentNotices'),
    ),
    newChallan,
  ],
  leave: {
    next: to('error_list_itr7', 'validated', ['Continue', 'आगे बढ़ें']),
    back: to('error_list_itr7', 'saved'),
  },
});
