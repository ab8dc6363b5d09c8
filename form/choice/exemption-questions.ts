import { days } from '../../law/year';
import {
  all,
  any,
  firstFiled,
  greater,
  isEmpty,
  isOneOf,
  notEqual,
  page,
  section,
  shownWhen,
  to,
} from '../define';
import { FILING_SECTION, MAIN_EXEMPTIONS } from '../options/sections';
import { FilingStatus, FilingQuestions } from '../general/fields';
import { AuditQuestions } from '../general/audit-fields';
import { isReportOverdue } from '../general/audit-shared';
import { maybeBarredFromTrade } from '../general/trade-shared';
import { Wizard } from './fields';
import { maybeTrust } from './groups';

/**
 * Whether a main exemption can still be claimed. If another one is claimed, the user has chosen it in the general
 * information, and is not asked here.
 */
const mayClaim = any(
  isEmpty(FilingStatus.SecExemptionClaimed),
  isOneOf(FilingStatus.SecExemptionClaimed, ...MAIN_EXEMPTIONS.options.map(([code]) => code)),
);

export default page('schedule_wizard_itr7/wizard_page1_itr7', {
  title: ['The organisation and its exemption', 'संगठन और उसकी छूट'],
  body: [
    section('Organisation', 'संगठन', Wizard.ResidentialStatus, Wizard.StatusOrCompanyType),
    shownWhen(
      mayClaim,
      section(
        'Exemption',
        'छूट',
        Wizard.exemption,
        shownWhen(
          maybeTrust,
          shownWhen(maybeBarredFromTrade, Wizard.gpu_receipt_flg),
          Wizard.gpu_17aa_flg,
          // Asked only until the question about audits is answered under “Activities, changes and audits”, where the
          // audit itself is entered.
          shownWhen(all(isReportOverdue, isEmpty(AuditQuestions.LiableSec44ABflg)), Wizard.gpu_10bb_flg),
          shownWhen(
            all(
              greater(firstFiled, days.lastForLateAndRevised),
              notEqual(FilingQuestions.IncomeTaxSec, FILING_SECTION.condoned),
            ),
            Wizard.gpu_13914_flg,
          ),
        ),
      ),
    ),
  ],
  leave: { next: to('wizard_page2_itr7', 'saved'), back: to('proceed_schedule_quest_itr7') },
});
