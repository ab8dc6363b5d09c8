import { all, anyRow, isYes, links, not, note, page, piece, section, shownWhen, to } from '../define';
import { Audits } from '../general/audit-fields';
import { isReportInOrder, isReportOverdue, needsAudit } from '../general/audit-shared';
import { isDue, isExemptionToCome } from '../tax/totals';
import { condonation, ratesTaken, result, savingHints } from '../tax/result-totals';
import { TaxPaid } from '../tax/fields';
import { Applies } from '../ticks';
import { cameAbout } from './came-about';

/** A note while the audit report on which the exemption depends is missing, but not overdue. */
const waitsForReport = shownWhen(
  all(isYes(Applies.exemptIncome), needsAudit, not(anyRow(Audits, isReportInOrder)), not(isReportOverdue)),
  note(
    'File this return only once the audit report is furnished: without it the exemption is lost.',
    'यह विवरणी लेखापरीक्षा रिपोर्ट प्रस्तुत होने के बाद ही दाखिल करें: उसके बिना छूट नहीं मिलती।',
  ),
);

export default page('preview_screens_3_itr7/error_list_itr7', {
  title: ['Check of the return', 'विवरणी की जाँच'],
  body: [
    piece(
      'checkResult',
      section(
        'Result',
        'परिणाम',
        waitsForReport,
        ...result,
        condonation,
        ...savingHints,
        ratesTaken,
        ...cameAbout,
      ),
      // `checkResult` shows this link to the payment only once the check is done, so the condition need not test for
      // that.
      shownWhen(
        all(isDue, not(isExemptionToCome)),
        links({ page: 'you_have_opted_paylater_itr7', shows: TaxPaid.BalTaxPayable }),
      ),
    ),
  ],
  leave: { back: to('preview_itr7') },
});
