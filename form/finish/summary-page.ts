/*
 * Builds the summary page, whose centre is a statement that leads from the income to the balance
 * or refund. `explanationRules` first derives the amounts that no field of the return has, and
 * writes them to `Explained`; the statement then reads these next to the fields of the income, the
 * tax and the updated return. An amount in `Explained` is chosen so that the lines around it add
 * up, so a change to a rule needs the matching change in the statement.
 */
import { rates } from '../../law/year';
import {
  all,
  any,
  compute,
  formula,
  greater,
  ifElse,
  isEmpty,
  isYes,
  line,
  lowerOf,
  minus,
  notEqual,
  note,
  onlyWhen,
  outcome,
  page,
  person,
  rules,
  section,
  shownWhen,
  statement,
  total,
  values,
} from '../define';
import { Applies } from '../ticks';
import { Address } from '../general/contact-fields';
import { AssesseeName, AssesseeRep, FilingStatus, OrgFirmInfo, FilingQuestions } from '../general/fields';
import { ScheduleIE_I } from '../schedules/institutions/ie-1-2-fields';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import { PartB_TI as Income, TIDeductions as Application } from '../total-income/exempt-fields';
import { PartB_TI2 as Other } from '../total-income/taxed-fields';
import { PartB_ATI } from '../updated-return/tax-fields';
import { ratesTaken, result, savingHints } from '../tax/result-totals';
import { isFiledBefore, isUpdated } from '../updated-return/shared';
import { partBTI } from '../whole-return';
import {
  ComputationOfTaxLiability as Liability,
  IntrstPay,
  Refund,
  TaxPaid,
  TaxPayableOnTI as Tax,
  TaxRelief,
} from '../tax/fields';
import { Verifier } from './submitter';
import { Explained, SummaryChecks } from './summary';

/**
 * Governs both the rules for `Kept` and `OtherTaxed` and the lines that show them, so that these
 * lines appear only where the amounts are computed.
 */
const ofTrust = isYes(Applies.exemptIncome);

/**
 * Used three times: for the sum in `WithExempt`, for `hasExemption` and for the lines that
 * subtract. An exemption added here therefore enters on both sides, and the statement still
 * balances. The lines appear in this order.
 */
const exemptions = [
  Other.TotExemptionUs10_21to29,
  Other.TotExemptionUs10_23Cto10_47,
  Other.ExemptionUs13_A,
  Other.ExemptionUs13_B,
];
/**
 * One positive amount is enough. With none, `WithExempt` would have nothing to be subtracted from
 * it, and its line is left out.
 */
const hasExemption = any(...exemptions.map((amount) => greater(amount, 0)));

/**
 * The exemptions are added to `WithExempt` because the statement takes them off again: 300 less a
 * loss of 20 plus an exemption of 50 gives 330, and the line of 50 leads back to 280. `Kept` is
 * capped, so deductions of 120 on 80 to be applied count as 80. `OtherTaxed` is what remains to
 * reach `GrossIncome` less `CurrentYear`: with 40, 0, 80 and 30 kept it is -10, and 80 - 30 - 10 =
 * 40. As it can be negative, its line tests for "not 0" instead of "greater than 0".
 */
export const explanationRules = rules(
  compute(
    Explained.WithExempt,
    formula`${Other.GrossIncome} - ${Other.CurrentYearLoss} + ${total(...exemptions)}`,
    { when: isYes(Applies.taxedIncome) },
  ),
  compute(Explained.Kept, lowerOf(Income.IncToBeApplied, Application.TotalDeductions), { when: ofTrust }),
  compute(
    Explained.OtherTaxed,
    formula`${Income.GrossIncome} - ${Income.CurrentYear} - ${Income.IncToBeApplied} + ${Explained.Kept}`,
    { when: ofTrust },
  ),
  compute(
    Explained.RefundedBefore,
    ifElse(greater(PartB_ATI.TotRefund, 0), PartB_ATI.TotRefund, PartB_ATI.Refund),
    { when: all(isUpdated, isFiledBefore) },
  ),
);

/** The steps from the income to the balance or refund. Lines with an amount of 0 are hidden. */
const explanation = statement(
  'How it comes about',
  'यह कैसे बनता है',
  onlyWhen(ofTrust, line('', Income.IncToBeApplied, ['Income of the year', 'वर्ष की आय'])),
  onlyWhen(ofTrust, minus('', Explained.Kept)),
  onlyWhen(all(ofTrust, notEqual(Explained.OtherTaxed, 0)), line('', Explained.OtherTaxed)),
  onlyWhen(hasExemption, line('', Explained.WithExempt)),
  ...exemptions.map((amount) => onlyWhen(greater(amount, 0), minus('', amount))),
  ...Object.values(partBTI).map(({ applies, totalIncome }) =>
    onlyWhen(isYes(applies), line('', totalIncome, ['Taxed income', 'जिस आय पर कर लगता है'])),
  ),
  line('', Tax.TaxPayableOnTotInc, ['Tax', 'कर']),
  onlyWhen(greater(Liability.TotalSurcharge, 0), line('', Liability.TotalSurcharge, ['Surcharge', 'अधिभार'])),
  line('', Liability.EducationCess, [
    `Health and education cess at ${rates.healthAndEducationCess}%`,
    `${rates.healthAndEducationCess} % स्वास्थ्य और शिक्षा उपकर`,
  ]),
  onlyWhen(
    greater(TaxRelief.TotTaxRelief, 0),
    minus('', TaxRelief.TotTaxRelief, ['Relief for tax paid abroad', 'विदेश में चुकाए गए कर की राहत']),
  ),
  line('', IntrstPay.TotalIntrstPay, ['Interest and fee', 'ब्याज और शुल्क']),
  minus('', TaxesPaid.TotalTaxesPaid),
  onlyWhen(
    greater(TaxPaid.BalTaxPayable, 0),
    outcome(line('', TaxPaid.BalTaxPayable, ['To be paid, rounded to ₹ 10', 'देय, ₹ 10 तक पूर्णांकित'])),
  ),
  onlyWhen(
    greater(Refund.RefundDue, 0),
    outcome(line('', Refund.RefundDue, ['Paid too much, rounded to ₹ 10', 'अधिक चुकाया, ₹ 10 तक पूर्णांकित'])),
  ),
  onlyWhen(greater(Explained.RefundedBefore, 0), line('', Explained.RefundedBefore)),
  onlyWhen(
    all(isUpdated, greater(PartB_ATI.LastAmtPayable, 0)),
    minus('', PartB_ATI.LastAmtPayable, ['Left unpaid by the earlier return', 'पिछली विवरणी में चुकाने को शेष']),
  ),
  onlyWhen(
    all(isUpdated, greater(PartB_ATI.RegAssessementTAX, 0)),
    minus('', PartB_ATI.RegAssessementTAX, ['Tax paid on its assessment', 'उसके निर्धारण पर चुकाया गया कर']),
  ),
  ...[PartB_ATI.AggrLiabilityRefund, PartB_ATI.AggrLiabilityNoRefund].map((beyond) =>
    onlyWhen(
      all(isUpdated, greater(beyond, 0)),
      line('', beyond, ['Due beyond any earlier return', 'किसी पिछली विवरणी से अधिक देय']),
    ),
  ),
  onlyWhen(
    isUpdated,
    line('', PartB_ATI.AddtnlIncTax, ['Additional income-tax on that', 'उस पर अतिरिक्त आयकर']),
  ),
  onlyWhen(
    isUpdated,
    line('', PartB_ATI.NetPayable, ['Payable on this updated return', 'इस अद्यतन विवरणी पर देय']),
  ),
);

/**
 * Shows the result before the steps that explain it, then the data to compare. The note about
 * Schedule IE-1 appears as soon as one of its two amounts is empty, not only when both are. The
 * PAN at the end is the one for which `submitter.ts` makes a proposal.
 */
export default page('one_page_modules_itr7/Return_Summary_ITR7', {
  title: ['Summary of the return', 'विवरणी का सारांश'],
  body: [
    section('Result', 'परिणाम', ...result, ...savingHints, ratesTaken),
    explanation,
    section(
      'Organisation',
      'संगठन',
      values(
        AssesseeName.SurNameOrOrgName,
        OrgFirmInfo.PAN,
        OrgFirmInfo.StatusOrCompanyType,
        FilingStatus.ResidentialStatus,
        Address.EmailAddress,
        Address.MobileNo,
      ),
      shownWhen(
        isYes(FilingQuestions.AsseseeRepFlg),
        values(AssesseeRep.RepName),
        person('PAN and Aadhaar number', 'पैन और आधार संख्या', AssesseeRep.RepPAN, AssesseeRep.RepAadhaar),
      ),
    ),
    section(
      'Return',
      'विवरणी',
      values(
        FilingQuestions.ReturnFurnishedSec,
        FilingQuestions.IncomeTaxSec,
        FilingStatus.SecExemptionClaimed,
      ),
    ),
    section(
      'Submission',
      'जमा करना',
      shownWhen(
        all(
          isYes(Applies.outright),
          any(isEmpty(ScheduleIE_I.TotRcptVoluntaryContr), isEmpty(ScheduleIE_I.AppIncTwrdsObjInstn)),
        ),
        note(
          'The exemption that is claimed needs Schedule IE-1, which is still to be filled in.',
          'जिस छूट का दावा है उसके लिए अनुसूची आईई-1 आवश्यक है, जो अभी भरनी है।',
        ),
      ),
      SummaryChecks.Schedule_IE_I_Check_mandatory,
      Verifier.Prefill_Rep_PAN,
    ),
  ],
});
