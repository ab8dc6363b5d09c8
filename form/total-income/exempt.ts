import { days, dueDates } from '../../law/year';
import {
  aboveParts,
  all,
  any,
  atMost,
  anyRow,
  atLeastNil,
  uncounted,
  check,
  compute,
  countedBefore,
  dayOf,
  en,
  equal,
  formula,
  greater,
  hi,
  higherOf,
  isFiledLate,
  isFilled,
  isNo,
  isNoneOf,
  isOneOf,
  isYes,
  less,
  line,
  messagesOf,
  minus,
  nearestTen,
  not,
  notBelowZero,
  onlyWhen,
  page,
  required,
  rules,
  rupees,
  statement,
  sum,
  through,
  today,
  total,
  warn,
  type Field,
  type Text,
} from '../define';
import { notAbove, notInFuture } from '../common-rules';
import { Applies, isSection11 } from '../ticks';
import { ScheduleVDA } from '../schedules/virtual-assets/fields';
import { AuditQuestions, Audits } from '../general/audit-fields';
import { needsAudit } from '../general/audit-shared';
import { FilingQuestions } from '../general/fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { besideIncomeOfYear } from '../schedules/specified-income/totals';
import { TotalAmt } from '../schedules/application/fields';
import { SplCodeRateTaxTotal } from '../schedules/special-rates/fields';
import { AnonymousDonations, Foreign, Local, ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import {
  HP,
  LTCG10Per,
  LTCG20Per,
  LTCGDTAARate,
  STCG15Per,
  STCG30Per,
  STCGAppRate,
  STCGDTAARate,
} from '../schedules/losses/fields';
import { CorpusFunds, Borrowings } from '../schedules/funds/fields';
import { PartB_ATI } from '../updated-return/tax-fields';
import { isAccumulatedBefore } from '../updated-return/shared';
import { ScheduleOS } from '../schedules/other-sources/fields';
import { disallowedPayments } from './application-totals';
import { namesPartInForm10 } from './unspent-shared';
import { businessIncome, lossesSetOff } from './head-totals';
import {
  CapGain,
  ExemptionUs11,
  IncFromOS,
  LongTerm,
  PartB_TI as Part,
  ProfBusGain,
  ShortTerm,
  TIAdditions as Additions,
  TIDeductions as Application,
  VoluntaryContributions as Contributions,
} from './exempt-fields';
import {
  exemptIncomeChecks,
  openingChecks,
  openingHeadChecks,
  ti1Checks,
  unappliedChecks,
} from './exempt-checks';
import { lastSharedChecks, sharedChecks } from './checks';
import { FILING_SECTION } from '../options/sections';

const toBeApplied = statement(
  'Income to be applied',
  'उपयोजित की जाने वाली आय',
  aboveParts(
    uncounted(
      '1',
      Part.VcCorpusSec11,
      line('i', Contributions.CorpusDonationUS80G),
      line('ii', Contributions.CorpusOtherThan80G),
    ),
  ),
  atLeastNil(
    line(
      '5',
      Part.IncToBeApplied,
      line('2', Contributions.TotIncFromVC),
      line('3', Part.AggregateIncomeUs1112),
      onlyWhen(isSection11, minus('4 a', Part.AmtEligibleUS111C)),
      onlyWhen(greater(Part.AmtEligibleUS111C, 0), line('4 b', Part.ApprovalNo)),
      Part.disp_DateOfApproval,
      onlyWhen(greater(Part.AmtEligibleUS111C, 0), line('4 c', Part.DateOfApproval)),
    ),
  ),
);

const application = statement(
  'Application of income',
  'आय का उपयोजन',
  line(
    '6',
    Application.TotalDeductions,
    line('i', Application.AmtAppliedtForCharitablePurpose),
    line('ii', Application.AmtAppForCharitablePurposeRepayment),
    line('iii', Application.AmtAppliedSpecifiedMode),
    onlyWhen(isSection11, line('iv', Application.AmtDeemedForCharitable)),
    ti1Checks.TIDeductions_Temp1_AmtDeemedForCharitable,
    onlyWhen(
      greater(Application.AmtDeemedForCharitable, 0),
      line('iv a', Application.ExercisedBfDueDateFlag),
    ),
    Application.DispDateOfFurnishing,
    onlyWhen(greater(Application.AmtDeemedForCharitable, 0), line('iv b', Application.DateOfFurnishing)),
    line('v', Application.AmtAccumulatedForCharitable),
    uncounted('', Application.BeyondFreePart),
    line('vi', Application.AmtFulfilledUs11_2),
    ti1Checks.TIDeductions_Temp1_AmtFulfilledUs11_2,
    countedBefore(exemptIncomeChecks.TIDeductions_Temp_A1_sch_A, unappliedChecks.PartB_TI_Temp_397_TotalTI),
    onlyWhen(greater(Application.AmtFulfilledUs11_2, 0), line('vi a', Application.IsForm10Furnished)),
    Application.DispDateOfFurnishingForm10,
    onlyWhen(
      all(greater(Application.AmtFulfilledUs11_2, 0), isYes(Application.IsForm10Furnished)),
      line('vi b', Application.DateOfFurnishingForm10),
    ),
    onlyWhen(isFilled(Application.DateOfReport), uncounted('', Application.DateOfReport)),
    onlyWhen(namesPartInForm10, uncounted('', Application.LeftForForm10)),
    onlyWhen(isAccumulatedBefore, uncounted('vi c', PartB_ATI.InForm10)),
  ),
);

const additions = statement(
  'Additions',
  'जोड़ी जाने वाली राशियाँ',
  line(
    '7',
    Additions.TotalAdditions,
    line('i', Additions.IncChargblUs115BBI),
    line('ii', ExemptionUs11.AnonymousDonationVC),
    onlyWhen(isSection11, line('iii', Additions.IncChargeableUs12_2)),
    line('iv', Additions.AmtDsllwblUs111RWS40AIA),
    line('v', Additions.AmtDsllwblUs111RWS40A3),
    onlyWhen(isSection11, line('vi', Additions.IncExp3BUS80G)),
    onlyWhen(not(isSection11), line('vii', Additions.IncExp1BUS80G)),
  ),
);

const totalIncome = statement(
  'Total income',
  'कुल आय',
  through(
    nearestTen,
    line(
      '13',
      Part.TotalIncome,
      line(
        '11',
        Part.GrossIncome,
        onlyWhen(isSection11, uncounted('8', Part.IncChargeableUs11_4)),
        line('9', Part.TotalTI),
        line(
          '10',
          Part.TotIncNotPart7And11Abv,
          line('i', Part.IncomeFromHP),
          line('ii', ProfBusGain.ProfGainNoSpecBus),
          line(
            'iii',
            CapGain.TotalCapGains,
            line(
              'c',
              CapGain.SumofCapGains,
              line(
                'a',
                ShortTerm.TotalShortTerm,
                line('', ShortTerm.ShortTerm15Per),
                line('', ShortTerm.ShortTerm30Per),
                line('', ShortTerm.ShortTermAppRate),
                line('', ShortTerm.ShortTermSplRateDTAA),
              ),
              line(
                'b',
                LongTerm.TotalLongTerm,
                line('', LongTerm.LongTerm10Per),
                line('', LongTerm.LongTerm20Per),
                line('', LongTerm.LongTermSplRateDTAA),
              ),
            ),
            line('d', CapGain.CapGainsChargeUs115BBH),
          ),
          line('iv', IncFromOS.TotIncFromOS),
        ),
      ),
      minus('12', Part.CurrentYear),
    ),
  ),
);

const rates = statement(
  'Of this, by rate',
  'इसमें से, दर के अनुसार',
  line('14', Part.IncChargeableTaxSplRates),
  line('15', Part.DonationsUs115BBC),
  line('16', Part.IncChargblUs115BBI),
  line('17', Part.AggrIncToBeTaxed),
);

const { AmtAppliedtForCharitablePurpose: applied } = Application;

/**
 * Whether income was accumulated although the return is late. Section 13(9) requires a return in time of trusts under
 * section 11 only, not of institutions.
 */
const isLateAccumulation = all(isSection11, greater(Application.AmtFulfilledUs11_2, 0), isFiledLate);

/**
 * Whether a Yes about the audit could still put the return in time: the audit is needed but was
 * denied, and the later due date has not passed. It divides the messages about a late accumulation
 * so that they don't overlap. If it holds, the first check sends the user to the audit question.
 * If not, a return under the late section or after a notice gets the second check, a condoned one
 * gets no message, and other sections get the warning. As it depends on `today`, the same answers
 * can bring another message after the due date.
 */
const mayBeInTime = all(
  isOneOf(FilingQuestions.IncomeTaxSec, FILING_SECTION.inTime, FILING_SECTION.late),
  isNo(AuditQuestions.LiableSec44ABflg),
  needsAudit,
  atMost(today, dueDates.audited),
);

/**
 * Checks that a form was furnished between the beginning of the assessment and today. Both ends
 * are allowed: the first day and today pass, the day before the first and tomorrow fail. An empty
 * date passes, because the `required` rules beside each use ask for it where it is needed; an
 * error here as well would trouble those who furnished no form. The messages for Form 9A and Form
 * 10 name the first day themselves, from the same `days.assessmentBegins`, so the limit and the
 * text move together.
 */
const sinceAssessmentBegan = (day: Field, says: Text) =>
  check(day, {
    when: isFilled(day),
    brokenWhen: any(less(day, days.assessmentBegins), greater(day, today)),
    says,
  });

export const totalIncomeRules = rules(
  compute(
    Contributions.CorpusDonationUS80G,
    total(Local.CorpusFundDonationUS80G2b, Foreign.CorpusFundDonationUS80G2b),
  ),
  compute(
    Contributions.CorpusOtherThan80G,
    total(Local.CorpusFundDonationOther80G2b, Foreign.CorpusFundDonationOther80G2b),
  ),
  // Anonymous donations that are taxed by section 115BBC are added again below (section 13(7)).
  compute(
    Contributions.TotIncFromVC,
    notBelowZero(
      formula`${ScheduleVC.TotalContribution} - ${Part.VcCorpusSec11} - ${AnonymousDonations.AnonymousDonations115BBC}`,
    ),
  ),
  compute(Part.AggregateIncomeUs1112, formula`${ScheduleAI.TotalofAggregateIncomes}`),
  notAbove(Part.AmtEligibleUS111C, total(Part.AggregateIncomeUs1112, Contributions.TotIncFromVC), [
    "The amount eligible for exemption under section 11(1)(c) exceeds the income of the year without corpus donations. Enter only what this year's income paid for.",
    'धारा 11(1)(ग) के अधीन छूट के लिए पात्र राशि वर्ष की आय से अधिक है, जिसमें कॉर्पस संदान नहीं गिने जाते। केवल वह राशि भरें जो इस वर्ष की आय से चुकाई गई।',
  ]),
  required(Part.ApprovalNo, { when: greater(Part.AmtEligibleUS111C, 0) }),
  required(Part.DateOfApproval, { when: greater(Part.AmtEligibleUS111C, 0) }),
  notInFuture(Part.DateOfApproval),

  compute(applied, formula`${TotalAmt.Total}`),
  compute(Application.AmtAppForCharitablePurposeRepayment, sum(Borrowings.Repayment)),
  compute(Application.AmtAppliedSpecifiedMode, sum(CorpusFunds.AmtInvestedOrDeposited)),
  notAbove(Application.AmtDeemedForCharitable, Part.IncToBeApplied, [
    'The income deemed to have been applied exceeds the income to be applied. Correct the amount.',
    'उपयोजित मानी गई आय उपयोजित की जाने वाली आय से अधिक है। राशि सुधारें।',
  ]),
  required(Application.ExercisedBfDueDateFlag, { when: greater(Application.AmtDeemedForCharitable, 0) }),
  required(Application.DateOfFurnishing, { when: isYes(Application.ExercisedBfDueDateFlag) }),
  sinceAssessmentBegan(Application.DateOfFurnishing, [
    `Enter a date of furnishing Form 9A from ${en(days.assessmentBegins)} up to today.`,
    `प्रपत्र 9क प्रस्तुत करने की तारीख ${hi(days.assessmentBegins)} से आज तक की भरें।`,
  ]),
  // Section 11(1)(a): a share of the income may be kept without a purpose. The more was applied, the less is left to
  // keep.
  compute(Application.AmtAccumulatedForCharitable, formula`${Application.MostSetApart}`, { proposes: true }),
  check(Application.AmtFulfilledUs11_2, {
    when: isLateAccumulation,
    brokenWhen: mayBeInTime,
    says: [
      `Without an audit the return was due by ${en(dueDates.withoutAudit)}, and this accumulation needs it in time (section 13(9)). But this income needs an audit, and with it the return is due by ${en(dueDates.audited)}: answer Yes about the audit under “General information”.`,
      `लेखापरीक्षा के बिना विवरणी ${hi(dueDates.withoutAudit)} तक देय थी, और इस संचय के लिए उसका समय पर होना आवश्यक है (धारा 13(9))। पर इतनी आय पर लेखापरीक्षा आवश्यक है, और उसके साथ विवरणी ${hi(dueDates.audited)} तक देय है: "सामान्य जानकारी" में लेखापरीक्षा के प्रश्न में "हाँ" चुनें।`,
    ],
    at: [AuditQuestions.LiableSec44ABflg],
  }),
  check(Application.AmtFulfilledUs11_2, {
    when: isLateAccumulation,
    brokenWhen: all(
      isOneOf(FilingQuestions.IncomeTaxSec, FILING_SECTION.late, FILING_SECTION.noticeToFile),
      not(mayBeInTime),
    ),
    says: [
      'Accumulation for specified purposes needs the return by its due date (section 13(9)). If a return for this year was filed by then, choose section 139(5) under “General information”; if the delay has been condoned, section 119(2)(b). Otherwise remove the amount.',
      'विनिर्दिष्ट प्रयोजनों के लिए संचय पर छूट के लिए विवरणी नियत तारीख तक दाखिल होनी चाहिए (धारा 13(9))। यदि इस वर्ष की विवरणी तब तक दाखिल हो चुकी थी, तो "सामान्य जानकारी" में धारा 139(5) चुनें; यदि विलंब की माफी मिली है, तो धारा 119(2)(ख)। अन्यथा राशि हटाएँ।',
    ],
  }),
  warn(Application.AmtFulfilledUs11_2, {
    when: all(isLateAccumulation, not(mayBeInTime)),
    brokenWhen: isNoneOf(
      FilingQuestions.IncomeTaxSec,
      FILING_SECTION.late,
      FILING_SECTION.noticeToFile,
      FILING_SECTION.condoned,
    ),
    says: [
      `By your answers the return was due by ${dayOf(Application.LastDayOfForm10)}, and the first one came later. Was its delay condoned? If not, the ${rupees(Application.AmtFulfilledUs11_2)} of Form 10 are taxed (section 13(9)): remove them here.`,
      `आपके उत्तरों के अनुसार विवरणी ${dayOf(Application.LastDayOfForm10)} तक देय थी, और पहली विवरणी उसके बाद दाखिल हुई। क्या विलंब की माफी मिली? यदि नहीं, तो प्रपत्र 10 के ${rupees(Application.AmtFulfilledUs11_2)} पर कर लगता है (धारा 13(9)): उन्हें यहाँ से हटाएँ।`,
    ],
  }),
  required(Application.IsForm10Furnished, { when: greater(Application.AmtFulfilledUs11_2, 0) }),
  required(Application.DateOfFurnishingForm10, { when: isYes(Application.IsForm10Furnished) }),
  sinceAssessmentBegan(Application.DateOfFurnishingForm10, [
    `Enter a date of furnishing Form 10 from ${en(days.assessmentBegins)} up to today.`,
    `प्रपत्र 10 प्रस्तुत करने की तारीख ${hi(days.assessmentBegins)} से आज तक की भरें।`,
  ]),
  // Shows the date of the audit report if Form 10 has the same date. The two are easily confused, but both forms can be
  // furnished on the same day.
  compute(Application.DateOfReport, formula`${Application.DateOfFurnishingForm10}`, {
    when: anyRow(Audits, equal(Audits.AuditReportFurnishDate, Application.DateOfFurnishingForm10)),
  }),

  compute(Additions.IncChargblUs115BBI, besideIncomeOfYear),
  compute(ExemptionUs11.AnonymousDonationVC, formula`${AnonymousDonations.AnonymousDonations115BBC}`),
  notAbove(Additions.AmtDsllwblUs111RWS40AIA, notBelowZero(applied), [
    'The amount disallowable under section 40(a)(ia) exceeds the amount applied to charitable or religious purposes. Correct the amount: unpaid bills, and what corpus, loans or older money paid for, do not belong in it.',
    'धारा 40(क)(iक) के अधीन अननुज्ञेय राशि पूर्त या धार्मिक प्रयोजनों के लिए उपयोजित राशि से अधिक है। राशि सुधारें: बकाया बिल, और कॉर्पस, ऋण या पिछले वर्षों के धन से हुए भुगतान इसमें नहीं आते।',
  ]),
  notAbove(Additions.AmtDsllwblUs111RWS40A3, notBelowZero(applied), [
    'The amount disallowable under section 40A(3) and (3A) exceeds the amount applied to charitable or religious purposes. Correct the amount: unpaid bills, and what corpus, loans or older money paid for, do not belong in it.',
    'धारा 40क(3) और (3क) के अधीन अननुज्ञेय राशि पूर्त या धार्मिक प्रयोजनों के लिए उपयोजित राशि से अधिक है। राशि सुधारें: बकाया बिल, और कॉर्पस, ऋण या पिछले वर्षों के धन से हुए भुगतान इसमें नहीं आते।',
  ]),

  // Disallowed payments are taxed only as far as the other amounts in line 6 do not cover the income. Spending outside
  // India without approval is always taxed.
  compute(
    Part.TotalTI,
    formula`${higherOf(
      Schedule115BBI.IncSec111C,
      formula`${Part.IncToBeApplied} - ${Application.TotalDeductions} + ${disallowedPayments}`,
    )} + ${Additions.TotalAdditions} - ${disallowedPayments} + ${Part.IncChargeableUs11_4}`,
  ),
  compute(Part.IncomeFromHP, formula`${HP.IncOfCurYrUnderThatHead}`),
  compute(ProfBusGain.ProfGainNoSpecBus, businessIncome, { when: isYes(Applies.exemptIncome) }),
  compute(ShortTerm.ShortTerm15Per, formula`${STCG15Per.IncOfCurYrUnderThatHead}`),
  compute(ShortTerm.ShortTerm30Per, formula`${STCG30Per.IncOfCurYrUnderThatHead}`),
  compute(ShortTerm.ShortTermAppRate, formula`${STCGAppRate.IncOfCurYrUnderThatHead}`),
  compute(ShortTerm.ShortTermSplRateDTAA, formula`${STCGDTAARate.IncOfCurYrUnderThatHead}`),
  compute(LongTerm.LongTerm10Per, formula`${LTCG10Per.IncOfCurYrUnderThatHead}`),
  compute(LongTerm.LongTerm20Per, formula`${LTCG20Per.IncOfCurYrUnderThatHead}`),
  compute(LongTerm.LongTermSplRateDTAA, formula`${LTCGDTAARate.IncOfCurYrUnderThatHead}`),
  compute(CapGain.CapGainsChargeUs115BBH, formula`${ScheduleVDA.TotalVDAOfCG}`),
  compute(IncFromOS.TotIncFromOS, notBelowZero(ScheduleOS.IncChargeableFrmOthSrc)),
  compute(Part.CurrentYear, lossesSetOff),

  compute(Part.IncChargeableTaxSplRates, formula`${SplCodeRateTaxTotal.SplRateInc}`),
  compute(Part.DonationsUs115BBC, formula`${ExemptionUs11.AnonymousDonationVC}`),
  compute(Part.IncChargblUs115BBI, formula`${Schedule115BBI.Total}`),
  compute(
    Part.AggrIncToBeTaxed,
    notBelowZero(
      formula`${Part.TotalIncome} - ${Part.IncChargeableTaxSplRates} - ${Part.DonationsUs115BBC} - ${Part.IncChargblUs115BBI}`,
    ),
  ),
);

/**
 * The page itself computes nothing: `totalIncomeRules` is a separate export, and the body only
 * arranges statements and messages. The opening checks stand above the first statement and the
 * shared ones below the last, while checks that concern a single line stand inside the statements
 * next to it. The two calls of `messagesOf` give a place to messages of fields that no statement
 * here shows as a line. The path in `review` is the one that the preview of this page is
 * registered under, so the two have to change together.
 */
export default page('ti_tti_itr7/partb_ti_itr7', {
  title: ['Total income', 'कुल आय'],
  help: [
    'Most amounts here come from the schedules that you have filled in. This page is for trusts and institutions that keep their exemption.',
    'यहाँ अधिकतर राशियाँ आपकी भरी हुई अनुसूचियों से आती हैं। यह पृष्ठ उन न्यासों और संस्थाओं के लिए है जिनकी छूट बनी हुई है।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_partb_ti_itr7',
  body: [
    openingChecks,
    messagesOf(Part.TempMaxExemptionUs13_A),
    messagesOf(Part.TempTotIncNotPart7And11AbvWithoutBP),
    openingHeadChecks,
    toBeApplied,
    application,
    additions,
    totalIncome,
    rates,
    sharedChecks,
    lastSharedChecks,
    exemptIncomeChecks,
  ],
});
