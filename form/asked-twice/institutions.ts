import { limits, portions } from '../../law/year';
import {
  all,
  atMost,
  en,
  fact,
  formula,
  greater,
  hi,
  isYes,
  percentOf,
  rules,
  rupees,
  sum,
  warn,
} from '../define';
import { Applies } from '../ticks';
import { Local, ScheduleVC } from '../schedules/contributions/fields';
import { comparedChecks } from '../schedules/institutions/checks';
import { ScheduleIEIIIDtls as StateFinanced, substantialGrants } from '../schedules/institutions/ie-3-fields';
import {
  ScheduleIE_IV as Small,
  ScheduleIEIVDtls as Institution,
} from '../schedules/institutions/ie-4-fields';
import { needContributionsInside, needsDonationsInside } from '../schedules/institutions/totals';

const { GovtGrants, TotRcptVoluntaryContr } = StateFinanced;

/** Government grants in Schedule IE-3 that are missing in Schedule VC. */
const unexplained = formula`${sum(GovtGrants)} - ${Local.GrantsReceivedFormGovt}`;

export default rules(
  /**
   * Asks whether the receipts of a school or hospital that the Government finances include its donations. The program
   * can't tell, since the donations in Schedule VC may belong to other institutions.
   */
  fact(
    [TotRcptVoluntaryContr, ScheduleVC.TotalContribution],
    warn(TotRcptVoluntaryContr, {
      when: isYes(Applies.stateFinanced),
      brokenWhen: needsDonationsInside,
      says: [
        `Schedule VC has contributions of ${rupees(ScheduleVC.TotalContribution)}. Do these receipts hold all that this institution got of them? With more, the grants may be no more than ${portions.governmentGrants}%, and then it is not exempt.`,
        `अनुसूची वीसी में ${rupees(ScheduleVC.TotalContribution)} के अंशदान हैं। क्या इनमें से जो इस संस्था को मिले वे सभी इन प्राप्तियों में हैं? यदि प्राप्तियाँ अधिक हों, तो हो सकता है कि अनुदान ${portions.governmentGrants} % से अधिक न रहे, और तब उसे छूट नहीं है।`,
      ],
    }),
  ),

  /**
   * Warns if Schedule VC lacks Government grants of Schedule IE-3 without which the institution would not be exempt.
   * This is no error, since they may have been given for the corpus.
   */
  fact(
    [GovtGrants, Local.GrantsReceivedFormGovt],
    warn(GovtGrants, {
      when: all(isYes(Applies.stateFinanced), greater(Local.GrantsReceivedFormGovt, 0)),
      brokenWhen: all(
        greater(GovtGrants, substantialGrants),
        greater(unexplained, 0),
        atMost(
          formula`${GovtGrants} - ${unexplained}`,
          percentOf(portions.governmentGrants, TotRcptVoluntaryContr),
        ),
      ),
      says: [
        `Government grants in this schedule exceed the ${rupees(Local.GrantsReceivedFormGovt)} in Schedule VC, and this institution is exempt only if its ${rupees(GovtGrants)} are right. Did the Government give the rest for the corpus (A i there)? If not, correct the wrong amount.`,
        `इस अनुसूची के सरकारी अनुदान अनुसूची वीसी के ${rupees(Local.GrantsReceivedFormGovt)} से अधिक हैं, और इस संस्था को छूट तभी मिलती है जब उसके ${rupees(GovtGrants)} सही हों। क्या बाकी अनुदान सरकार ने कॉर्पस के लिए दिया (वहाँ A i)? यदि नहीं, तो गलत राशि सुधारें।`,
      ],
    }),
  ),

  /**
   * Asks whether the receipts of small schools and hospitals include their contributions. The program can't tell, since
   * the contributions in Schedule VC may belong to other institutions.
   */
  fact(
    [Small.SumGrossAnnualReceipts, ScheduleVC.TotalContribution],
    warn(comparedChecks.ScheduleIE_IV_Temp_InVC, {
      when: isYes(Applies.smallInstitutions),
      brokenWhen: needContributionsInside,
      at: [Institution.GrossAnnualReceipts],
      says: [
        `Schedule VC has contributions of ${rupees(ScheduleVC.TotalContribution)}, these receipts are ${rupees(Small.SumGrossAnnualReceipts)}. Do they hold all that the institutions got of those? Above ${en(limits.receiptsOfSmallInstitutions)} in all none is exempt.`,
        `अनुसूची वीसी में ${rupees(ScheduleVC.TotalContribution)} के अंशदान हैं, ये प्राप्तियाँ ${rupees(Small.SumGrossAnnualReceipts)} हैं। क्या उनमें से जो इन संस्थाओं को मिले वे सभी यहाँ शामिल हैं? कुल ${hi(limits.receiptsOfSmallInstitutions)} से अधिक होने पर किसी को छूट नहीं है।`,
      ],
    }),
  ),
);
