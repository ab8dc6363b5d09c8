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
  not,
  percentOf,
  rules,
  rupees,
  sum,
  warn,
} from '../define';
import { holdsForAmount } from '../common-rules';
import { Applies } from '../ticks';
import { Local, ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleIEIIIDtls as StateFinanced, substantialGrants } from '../schedules/institutions/ie-3-fields';
import { ScheduleIE_IV as Small } from '../schedules/institutions/ie-4-fields';
import { needContributionsInside, needsDonationsInside } from '../schedules/institutions/totals';

const { GovtGrants, TotRcptVoluntaryContr, HoldsDonations } = StateFinanced;

/** What Schedule IE-3 has of grants and Schedule VC lacks. */
const unexplained = formula`${sum(GovtGrants)} - ${Local.GrantsReceivedFormGovt}`;

export default rules(
  /** Donations to a school or hospital that the Government finances. Its receipts may hold them, or others got them: then Yes. */
  fact(
    [TotRcptVoluntaryContr, ScheduleVC.TotalContribution],
    warn(TotRcptVoluntaryContr, {
      when: isYes(Applies.stateFinanced),
      brokenWhen: all(needsDonationsInside, not(isYes(HoldsDonations))),
      says: [
        `Schedule VC has contributions of ${rupees(ScheduleVC.TotalContribution)}. Add here what is missing of those to this institution: with them the grants may be no more than ${portions.governmentGrants}%, and then it is not exempt. If none is missing, answer Yes below.`,
        `अनुसूची वीसी में ${rupees(ScheduleVC.TotalContribution)} के अंशदान हैं। इनमें से जो इस संस्था को मिले और यहाँ नहीं हैं, उन्हें जोड़ें: उनके साथ अनुदान ${portions.governmentGrants} % से अधिक नहीं रह सकता, और तब उसे छूट नहीं है। यदि कुछ नहीं छूटा है, तो नीचे "हाँ" चुनें।`,
      ],
    }),
  ),

  holdsForAmount(HoldsDonations, ScheduleVC.TotalContribution),

  /** Its grants. Schedule VC may have more, of other institutions, but never less. */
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
        `Schedule VC has Government grants of only ${rupees(Local.GrantsReceivedFormGovt)}, with which this institution would not be exempt. Correct the amount here or there.`,
        `अनुसूची वीसी में सरकारी अनुदान केवल ${rupees(Local.GrantsReceivedFormGovt)} है, जिससे इस संस्था को छूट नहीं मिलेगी। यहाँ या वहाँ की राशि सुधारें।`,
      ],
    }),
  ),

  /** Contributions to small schools and hospitals. The receipts may hold them, or others got them: then Yes. */
  fact(
    [Small.SumGrossAnnualReceipts, ScheduleVC.TotalContribution],
    warn(Small.HoldsContributions, {
      when: isYes(Applies.smallInstitutions),
      brokenWhen: all(needContributionsInside, not(isYes(Small.HoldsContributions))),
      at: [Small.HoldsContributions],
      says: [
        `Schedule VC has contributions of ${rupees(ScheduleVC.TotalContribution)}, these receipts are ${rupees(Small.SumGrossAnnualReceipts)}. Add what is missing of those to the institutions: above ${en(limits.receiptsOfSmallInstitutions)} in all none is exempt. If none is missing, answer Yes.`,
        `अनुसूची वीसी में ${rupees(ScheduleVC.TotalContribution)} के अंशदान हैं, ये प्राप्तियाँ ${rupees(Small.SumGrossAnnualReceipts)} हैं। इन संस्थाओं को मिले जो अंशदान यहाँ नहीं हैं, उन्हें जोड़ें: कुल ${hi(limits.receiptsOfSmallInstitutions)} से अधिक होने पर किसी को छूट नहीं है। यदि कुछ नहीं छूटा है, तो "हाँ" चुनें।`,
      ],
    }),
  ),
  holdsForAmount(Small.HoldsContributions, ScheduleVC.TotalContribution),
);
