/*
 * Computes what an updated return costs and checks that it does not lower the tax. The result of
 * the whole return is compared with the amounts of the earlier one, and the difference becomes the
 * aggregate liability. Additional tax is charged on that liability without the late fee, the sum
 * is rounded, and the payments of table 14 are subtracted. Comparisons with the earlier return
 * wait until its amounts are entered or the user says there was none. Errors mark what prevents
 * filing, while warnings point to amounts that are probably forgotten or counted twice.
 */
import { assessmentYear, days } from '../../law/year';
import {
  additionalTaxRate,
  all,
  any,
  anyRow,
  atLeast,
  atLeastNil,
  atMost,
  uncounted,
  check,
  checks,
  compute,
  countedLast,
  en,
  equal,
  fails,
  fee234F,
  formula,
  greater,
  hi,
  higherOf,
  ifElse,
  isFilled,
  isOneOf,
  isYes,
  less,
  line,
  lowerOf,
  minus,
  nearestTen,
  not,
  notBelowZero,
  note,
  onlyWhen,
  page,
  percentOf,
  required,
  requiredAll,
  rounded,
  rowsOnPages,
  rules,
  rupees,
  section,
  shownWhen,
  silent,
  statement,
  sum,
  through,
  total,
  valuesWithMessages,
  warn,
  warns,
  type Field,
  type Formula,
} from '../define';
import { incomeBeforeExemption, totalIncome } from '../whole-return';
import { LossRemAftSetOff as LossLeft } from '../schedules/losses/fields';
import { challanRules, isPaidForYear } from '../schedules/taxes-paid/challan-fields';
import { TaxesPaid, TaxPayment } from '../schedules/taxes-paid/fields';
import { Deductors } from '../schedules/taxes-paid/tds-fields';
import { isOfUpdatedReturn } from '../schedules/taxes-paid/totals';
import { TIDeductions } from '../total-income/exempt-fields';
import { IntrstPay, Refund, TaxPaid } from '../tax/fields';
import {
  HeadOfInc as Additional,
  PartB_ATI as Part,
  ScheduleIT1,
  ScheduleIT2,
  TaxPayment1 as PaidNow,
  TaxPayment2 as NotClaimed,
} from './tax-fields';
import {
  isAccumulatedBefore,
  isEarlierTold,
  isFiledBefore,
  isUpdated,
  ofEarlierReturn,
  paidTooMuch,
  ROUNDED_AWAY,
} from './shared';
import { REASON_FOR_UPDATING, Applicable_139_8A, firstPeriod, lastPeriod, UpdatingInc } from './fields';

const liability = total(Part.AggrLiabilityRefund, Part.AggrLiabilityNoRefund);
/** Whether the earlier return brought a refund, which now has to be paid back (section 140B(2)). */
const isIssued = greater(Part.TotRefund, 0);
const withoutRefund = formula`${Part.AmtPayable} - ${Part.AmtRefundable} - ${Part.LastAmtPayable} - ${Part.RegAssessementTAX}`;
/**
 * The tax that the earlier return asked for, whether it was paid or not. The late fee of that return can't have been
 * higher than this.
 */
const askedBefore = nearestTen(
  notBelowZero(formula`${TaxesPaid.TotalTaxesPaid} + ${Part.LastAmtPayable} - ${Part.Refund}`),
);
const isToBePaid = atLeast(Part.TaxDue10_11, ROUNDED_AWAY);

/**
 * Tests one row of “Taxes paid”, so it has to be used inside `anyRow`. A challan of the filing day
 * itself does not count as later, since the earlier return could already have claimed it.
 */
const isPaidSince = greater(TaxPayment.DateDep, Applicable_139_8A.OrigRetFiledDate);

/**
 * Whether Part B-TTI already credits an amount that was paid after the earlier return. It does if the amount equals the
 * self-assessment tax, or a payment made after the end of the year.
 */
const isCreditedAlready = (paid: Field) => {
  // Compares with a tolerance in both directions: for 10,000, an amount of 10,005 still matches
  // and 10,006 does not.
  const isPaidWith = (amount: Field | Formula) => formula`Math.abs(${amount} - ${paid}) <= ${ROUNDED_AWAY}`;
  // The total catches a sum paid in several challans, the rows catch a single challan among
  // others. With challans of 6,000 and 4,000, an entry of 10,000 matches the total and one of
  // 4,000 matches a row. Equal amounts can be a coincidence, so the result leads only to a
  // warning.
  return any(
    isPaidWith(TaxesPaid.SelfAssessmentTax),
    anyRow(TaxPayment, all(atLeast(TaxPayment.DateDep, days.assessmentBegins), isPaidWith(TaxPayment.Amt))),
  );
};

/**
 * Whether tax deducted from the additional income explains a lower balance: the income raises the tax, but the credit
 * for the deduction can exceed that rise. The deduction is never more than the income.
 */
const isDeductedSince = all(
  equal(Part.AmtRefundable, 0),
  atMost(
    Part.LastAmtPayable,
    formula`${Part.AmtPayable} + ${lowerOf(
      total(TaxesPaid.TDS, TaxesPaid.TCS),
      formula`${Part.UpdatedTotInc} - ${Part.LatestTotInc}`,
    )}`,
  ),
);

/**
 * Whether the user has probably forgotten a refund: the earlier return is said to have had neither a refund nor a
 * balance to pay, but tax deducted at source and advance tax rarely equal the tax due.
 */
const mayHaveHadRefund = all(
  isFiledBefore,
  isFilled(Part.Refund),
  isFilled(Part.TotRefund),
  equal(total(Part.LastAmtPayable, Part.Refund, Part.TotRefund, TaxesPaid.SelfAssessmentTax), 0),
  greater(TaxesPaid.TotalTaxesPaid, 0),
);

/**
 * Whether the refund was probably higher than entered: interest under section 244A usually raises it above the amount
 * claimed.
 */
const mayHaveHadMore = all(
  isFiledBefore,
  isFilled(Part.TotRefund),
  greater(Part.Refund, 0),
  atMost(Part.TotRefund, Part.Refund),
);

/**
 * Decides which of two messages explains a missing liability. If such a challan stands under
 * “Taxes paid”, the credit for it may be the cause, and the user is told to delete it there.
 * Otherwise the return itself lowers the tax and cannot be filed.
 */
const isPaidElsewhere = anyRow(TaxPayment, isOfUpdatedReturn);
/**
 * Each side adds a payable amount to the refund of the other return. That is the comparison of
 * both balances, payable less refund, rearranged so that no term is negative. If the earlier
 * return claimed 2,000 and this one yields 500, `before` is 500 and `now` is 2,000, so the tax is
 * not lower. If this one yields 3,000, `before` is 3,000 and the refund has grown.
 */
const before = total(Part.LastAmtPayable, Part.AmtRefundable);
/**
 * Claimed and issued refund are two views of the same money, so only the higher counts. With 2,000
 * claimed and 2,100 issued it is 2,100; before anything is paid out, the claimed 2,000 still
 * count.
 */
const now = total(Part.AmtPayable, higherOf(Part.Refund, Part.TotRefund));
/**
 * Without `isEarlierTold` a half-filled page would already be reported as lowering the tax. Equal
 * balances do not count as lower, but the rule for misplaced challans tests them separately. A
 * balance that fell only through deductions on the additional income is excused.
 */
const lowersTax = all(isEarlierTold, greater(before, now), not(isDeductedSince));

/**
 * Whether a chosen reason explains why the tax is lower than before: another head, another rate or, under “Others”, a
 * corrected credit.
 */
const mayBeLess = anyRow(
  UpdatingInc,
  isOneOf(
    UpdatingInc.ReasonsForUpdatingIncome,
    REASON_FOR_UPDATING.wrongHeads,
    REASON_FOR_UPDATING.wrongRate,
    REASON_FOR_UPDATING.other,
  ),
);

/**
 * Both warnings look for a return that holds only the additional amounts instead of the whole
 * year. The first compares total income: 4,80,000 now against 5,00,000 before is reported. The
 * second relies on a refund not exceeding the taxes from which it comes: a claim of 12,000 with
 * taxes of 9,000 is reported. A reason accepted by `mayBeLess` silences both, because then the
 * lower amount can be intended.
 */
export const wholeYearChecks = checks({
  PartB_ATI_Temp_WholeIncome: warns(
    all(isFiledBefore, less(Part.UpdatedTotInc, Part.LatestTotInc), not(mayBeLess)),
    [
      `The total income of ${rupees(Part.UpdatedTotInc)} is less than the ${rupees(Part.LatestTotInc)} of the earlier return. Is the income of the whole year entered? If it is less indeed, the reason is chosen under “Updated return”.`,
      `${rupees(Part.UpdatedTotInc)} की कुल आय पिछली विवरणी की ${rupees(Part.LatestTotInc)} से कम है। क्या पूरे वर्ष की आय भरी गई है? यदि आय सचमुच कम है, तो उसका कारण "अद्यतन विवरणी" में चुना जाता है।`,
    ],
  ),
  PartB_ATI_Temp_WholeTaxes: warns(
    all(isFiledBefore, greater(Part.Refund, TaxesPaid.TotalTaxesPaid), not(mayBeLess)),
    [
      `The earlier return claimed a refund of ${rupees(Part.Refund)}, and “Taxes paid” holds only ${rupees(TaxesPaid.TotalTaxesPaid)}. Does it hold all taxes of the year, also those that were refunded? If the claim was too high, the reason “Others” is chosen under “Updated return”.`,
      `पिछली विवरणी में ${rupees(Part.Refund)} के प्रतिदाय का दावा था, पर "भुगतान किए गए कर" में केवल ${rupees(TaxesPaid.TotalTaxesPaid)} है। क्या वहाँ वर्ष के सभी कर हैं, लौटाए गए कर भी? यदि दावा अधिक था, तो "अद्यतन विवरणी" में कारण "अन्य" चुना जाता है।`,
    ],
    { at: [Deductors.TaxClaimedOwnHands] },
  ),
});

/**
 * Results that belong to no single input field are reported here. If total income rose by 50,000,
 * entered additional income of 49,990 is accepted and 49,980 gives a warning. Zero additional
 * income is questioned only if the reason is wrong income, since increases and decreases of
 * different heads can cancel out. The check of the rate is needed because the period on the page
 * for particulars falls back to the last one for any rate it does not know.
 */
export const additionalTaxChecks = checks({
  PartB_ATI_Temp_NetPayable: fails(all(lowersTax, not(isPaidElsewhere)), [
    'An updated return may neither lower the tax nor bring or raise a refund (section 139(8A)). If this one holds the whole year, and all amounts, also those of an earlier return, are right, it cannot be filed.',
    'अद्यतन विवरणी से न कर घट सकता है, न प्रतिदाय बन या बढ़ सकता है (धारा 139(8क))। यदि इसमें पूरा वर्ष है और सभी राशियाँ, पिछली विवरणी की भी, सही हैं, तो यह विवरणी दाखिल नहीं हो सकती।',
  ]),
  HeadOfInc_Temp_Total: warns(
    // Total income is rounded to ten rupees, so a difference of 10 is accepted.
    all(isEarlierTold, less(Additional.Total, formula`${Part.UpdatedTotInc} - ${Part.LatestTotInc} - 10`)),
    [
      `Total income is ${rupees(Part.UpdatedTotInc)} now, and has risen by more than the additional income entered. Without an earlier return, all of it is additional. Are the amounts under all heads right?`,
      `कुल आय अब ${rupees(Part.UpdatedTotInc)} है, और भरी गई अतिरिक्त आय से अधिक बढ़ी है। यदि पहले कोई विवरणी दाखिल नहीं हुई, तो पूरी आय अतिरिक्त है। क्या सभी शीर्षों की राशियाँ सही हैं?`,
    ],
    { compared: [Additional.Total] },
  ),
  PartB_ATI_Temp_TaxDue10_11: fails(isToBePaid, [
    'Tax on the updated return is still due. First open “Check of the return”, at the end of the contents, and correct what else it names. Then pay, and add the challan in table 14.',
    'अद्यतन विवरणी पर कर अभी देय है। पहले विषय-सूची के अंत में "विवरणी की जाँच" खोलें और वहाँ बताई गई बाकी बातें सुधारें। फिर कर चुकाएँ और चालान सारणी 14 में जोड़ें।',
  ]),
  PartB_ATI_Temp_AddtnlInc: warns(
    all(
      equal(Additional.Total, 0),
      anyRow(UpdatingInc, equal(UpdatingInc.ReasonsForUpdatingIncome, REASON_FOR_UPDATING.wrongIncome)),
    ),
    [
      'The reason "Income not reported correctly" is chosen, but there is no additional income. Did one head lose what another gained? If not, enter the additional income, or choose another reason.',
      'कारण "आय सही नहीं बताई गई" चुना गया है, पर अतिरिक्त आय नहीं है। क्या एक शीर्ष में उतनी ही आय घटी जितनी दूसरे में बढ़ी? यदि नहीं, तो अतिरिक्त आय भरें, या दूसरा कारण चुनें।',
    ],
  ),
  // No message here, because the same one is shown beside the tax.
  PartB_ATI_Temp_8_7b: silent,
  TempField_139_8A_Temp_AddtnlIncTax_25_50: fails(
    greater(additionalTaxRate, lastPeriod.percent),
    [
      `This form knows additional tax of ${firstPeriod.percent}% and ${lastPeriod.percent}%, up to ${en(lastPeriod.until)}. Later returns need the form that is valid then.`,
      `यह प्रपत्र ${firstPeriod.percent} % और ${lastPeriod.percent} % अतिरिक्त कर के लिए है, ${hi(lastPeriod.until)} तक। उसके बाद तब लागू प्रपत्र का उपयोग करें।`,
    ],
    { when: isUpdated },
  ),
  // The rate is computed from the filing date, so these checks of the rate can never fail.
  TempField_139_8A_Temp_AddtnlIncTax_compare_50: silent,
  TempField_139_8A_Temp_AddtnlIncTax_compare_25: silent,
});

export const additionalTaxRules = rules(
  // Always 0: salary and the relief on it exist for individuals only, who do not use this form.
  compute(Additional.Salaries, formula`0`),
  compute(Part.ReleifUS89, formula`0`),

  requiredAll(ofEarlierReturn, isFiledBefore),
  compute(Part.UpdatedTotInc, totalIncome),
  check(Part.UpdatedTotInc, {
    brokenWhen: all(
      equal(Part.UpdatedTotInc, 0),
      greater(
        total(LossLeft.HPlossCurYrSetoff, LossLeft.BusLossSetoff, LossLeft.OthSrcLossNoRaceHorseSetoff),
        0,
      ),
    ),
    says: [
      'This return shows a loss. An updated return cannot be a return of a loss (section 139(8A)).',
      'यह विवरणी हानि दिखाती है। अद्यतन विवरणी हानि की विवरणी नहीं हो सकती (धारा 139(8क))।',
    ],
    mend: ['Check the losses of the year.', 'वर्ष की हानियाँ देखें।'],
  }),
  compute(Part.AmtPayable, formula`${TaxPaid.BalTaxPayable}`),
  compute(Part.AmtRefundable, formula`${Refund.RefundDue}`),
  check(Part.LastAmtPayable, {
    brokenWhen: all(greater(Part.LastAmtPayable, 0), greater(Part.Refund, 0)),
    says: [
      'A return ends in an amount payable or in a refund, not in both. Correct line 5 or 6 i.',
      'विवरणी में या तो देय राशि होती है या प्रतिदाय, दोनों नहीं। पंक्ति 5 या 6 i सुधारें।',
    ],
  }),
  check(additionalTaxChecks.PartB_ATI_Temp_NetPayable, {
    brokenWhen: all(isPaidElsewhere, isEarlierTold, any(lowersTax, equal(before, now))),
    says: [
      `Nothing is left to pay here, because “Taxes paid” holds tax paid after ${en(days.lastForLateAndRevised)}. Delete it there. Tax on this return belongs in table 14, tax paid on a demand in table 15 and line 5 or 8.`,
      `यहाँ कुछ देय नहीं बचता, क्योंकि "भुगतान किए गए कर" में ${hi(days.lastForLateAndRevised)} के बाद चुकाया गया कर है। उसे वहाँ से हटाएँ। इस विवरणी का कर सारणी 14 में आता है, माँग के नोटिस पर चुकाया गया कर सारणी 15 और पंक्ति 5 या 8 में।`,
    ],
  }),
  required(Part.HadRefund, { when: mayHaveHadRefund }),
  check(Part.Refund, {
    when: mayHaveHadRefund,
    brokenWhen: isYes(Part.HadRefund),
    says: [
      'Enter the refund here, and in line 6 ii what of it has been paid out: it is paid back with this return.',
      'प्रतिदाय यहाँ भरें, और उसमें से जो मिल चुका है उसे पंक्ति 6 ii में: वह इस विवरणी के साथ लौटाया जाता है।',
    ],
  }),
  warn(Part.TotRefund, {
    brokenWhen: mayHaveHadMore,
    says: [
      `The earlier return claimed ${rupees(Part.Refund)}. Is ${rupees(Part.TotRefund)} all that has been paid out so far, interest included? It is paid back with this return.`,
      `पिछली विवरणी में ${rupees(Part.Refund)} का दावा था। क्या ब्याज सहित अब तक कुल ${rupees(Part.TotRefund)} ही मिले हैं? मिली पूरी राशि इस विवरणी के साथ लौटाई जाती है।`,
    ],
  }),
  required(Part.InForm10, { when: isAccumulatedBefore }),
  check(TIDeductions.AmtFulfilledUs11_2, {
    when: all(isAccumulatedBefore, isFilled(Part.InForm10)),
    brokenWhen: greater(TIDeductions.AmtFulfilledUs11_2, Part.InForm10),
    says: [
      'This is more than stands in the Form 10 that was furnished in time (line 6 vi c). The rest cannot be accumulated any more and is taxed: enter the amount of that form.',
      'यह समय पर दिए गए प्रपत्र 10 की राशि (पंक्ति 6 vi c) से अधिक है। शेष अब संचित नहीं हो सकता और उस पर कर लगता है: उस प्रपत्र की राशि भरें।',
    ],
  }),
  [Part.LastAmtPayable, Part.RegAssessementTAX].map((paid) =>
    warn(paid, {
      when: greater(paid, 0),
      brokenWhen: any(isCreditedAlready(paid), anyRow(TaxPayment, isPaidSince)),
      says: [
        `“Taxes paid” has ${rupees(TaxesPaid.SelfAssessmentTax)} of self-assessment tax. Are these ${rupees(paid)}, in full, left out of that? If not, they count twice, and too little tax is paid: only what no challan there covers belongs here.`,
        `"भुगतान किए गए कर" में ${rupees(TaxesPaid.SelfAssessmentTax)} का स्व-निर्धारण कर है। क्या ये ${rupees(paid)} पूरे उससे अलग हैं? यदि नहीं, तो वे दो बार गिने जाते हैं, और कर कम चुकाया जाता है: यहाँ केवल वह राशि आती है जिसका चालान वहाँ नहीं है।`,
      ],
    }),
  ),
  // The fee of a late earlier return was paid with that return, so only the increase of the fee is due.
  compute(
    Part.FeeIncUS234F,
    ifElse(
      isFiledBefore,
      notBelowZero(
        formula`${IntrstPay.LateFilingFee234F} - ${lowerOf(fee234F(Part.LatestTotInc, incomeBeforeExemption), askedBefore)}`,
      ),
      IntrstPay.LateFilingFee234F,
    ),
  ),
  compute(
    Part.AggrLiabilityRefund,
    ifElse(isIssued, notBelowZero(formula`${Part.TotRefund} + ${withoutRefund}`), 0),
  ),
  compute(
    Part.AggrLiabilityNoRefund,
    ifElse(isIssued, 0, notBelowZero(formula`${Part.Refund} + ${withoutRefund}`)),
  ),
  // Section 140B(3): the additional tax is computed on tax and interest, but not on the fee.
  compute(
    Part.AddtnlIncTax,
    rounded(percentOf(additionalTaxRate, notBelowZero(formula`${liability} - ${Part.FeeIncUS234F}`))),
  ),
  compute(Part.TaxUS140B, formula`${ScheduleIT1.Total}`),

  ...challanRules(
    PaidNow,
    ['it is tax on this updated return', 'यह इस अद्यतन विवरणी का कर है'],
    NotClaimed,
    TaxPayment,
  ),
  check(PaidNow.DateDep, {
    when: isFilled(PaidNow.DateDep),
    brokenWhen: less(PaidNow.DateDep, days.assessmentBegins),
    says: [
      `Tax on an updated return is not paid before ${en(days.assessmentBegins)}. Correct the date, or enter this challan under “Taxes paid”. It belongs in table 15 only if an earlier return was filed without claiming it.`,
      `अद्यतन विवरणी का कर ${hi(days.assessmentBegins)} से पहले नहीं चुकाया जाता। तारीख सुधारें, या यह चालान "भुगतान किए गए कर" में भरें। सारणी 15 में यह तभी आता है जब पहले विवरणी दाखिल हुई और उसमें इसका दावा नहीं था।`,
    ],
  }),
  ...challanRules(
    NotClaimed,
    ['the earlier return forgot to claim it', 'पिछली विवरणी में इसका दावा छूट गया था'],
    PaidNow,
    TaxPayment,
  ),
  isPaidForYear(NotClaimed),
  compute(ScheduleIT1.Total, sum(PaidNow.Amt)),
  compute(ScheduleIT2.Total, sum(NotClaimed.Amt)),
);

const income = statement(
  'Additional income: the rise in total income, by head',
  'अतिरिक्त आय: कुल आय में वृद्धि, शीर्षवार',
  line(
    '1A f',
    Additional.Total,
    line('a', Additional.Salaries),
    line('b', Additional.IncomeFromHP),
    line('c', Additional.IncomeFromBP),
    line('d', Additional.IncomeFromCG),
    line('e', Additional.IncomeFromOS),
  ),
);

/**
 * Shows a line only if there was an earlier return, and keeps its amount out of any sum. The
 * condition is the one under which `ofEarlierReturn` is required, so a required amount has its
 * line on the page.
 */
const ofEarlier = (number: string, field: Field) => onlyWhen(isFiledBefore, uncounted(number, field));

const returns = statement(
  'The earlier return and this one',
  'पिछली और यह विवरणी',
  ofEarlier('1B', Part.LatestTotInc),
  uncounted('2', Part.UpdatedTotInc),
  uncounted('3', Part.AmtPayable),
  uncounted('4', Part.AmtRefundable),
  ofEarlier('5', Part.LastAmtPayable),
  ofEarlier('6 i', Part.Refund),
  ofEarlier('6 ii', Part.TotRefund),
  onlyWhen(mayHaveHadRefund, uncounted('', Part.HadRefund)),
  uncounted('7', Part.FeeIncUS234F),
  ofEarlier('8', Part.RegAssessementTAX),
);

const tax = statement(
  'Additional tax and balance',
  'अतिरिक्त कर और शेष',
  atLeastNil(
    line(
      '13',
      Part.TaxDue10_11,
      through(
        nearestTen,
        line(
          '11',
          Part.NetPayable,
          line('9 i', Part.AggrLiabilityRefund),
          line('9 ii', Part.AggrLiabilityNoRefund),
          line('10', Part.AddtnlIncTax),
        ),
      ),
      minus('12', Part.TaxUS140B),
    ),
  ),
);

export default page('schedule_1398a_itr7/Schedule_ATI_ITR7', {
  title: ['Tax on the updated return', 'अद्यतन विवरणी पर कर'],
  review: 'schedule_1398a_itr7/Preview_PartB_ATI_itr7',
  body: [
    income,
    returns,
    tax,
    shownWhen(
      all(isEarlierTold, atMost(liability, Part.FeeIncUS234F)),
      note(
        'There is no tax or interest on which additional tax falls.',
        'ऐसा कोई कर या ब्याज नहीं है जिस पर अतिरिक्त कर लगे।',
      ),
      shownWhen(
        isFiledBefore,
        note(
          'Only one updated return can be filed for a year: do not use it up for income that is exempt.',
          'एक वर्ष के लिए केवल एक अद्यतन विवरणी दाखिल हो सकती है: छूट प्राप्त आय के लिए उसे खर्च न करें।',
        ),
      ),
    ),
    shownWhen(
      isToBePaid,
      note(
        `Pay line 13 last, after the check of the return: until then it can change. It is paid on the website of the portal, under “e-Pay Tax”, as tax on an updated return (section 140B) of assessment year ${assessmentYear}.`,
        `पंक्ति 13 की राशि सबसे अंत में, विवरणी की जाँच के बाद चुकाएँ: तब तक वह बदल सकती है। उसे पोर्टल की वेबसाइट पर "e-Pay Tax" में निर्धारण वर्ष ${assessmentYear} की अद्यतन विवरणी पर कर (धारा 140ख) के रूप में चुकाएँ।`,
      ),
    ),
    paidTooMuch,
    rowsOnPages(
      ['14 Tax paid on this return (section 140B)', '14 इस विवरणी पर चुकाया गया कर (धारा 140ख)'],
      PaidNow,
      {
        add: 'edit_tax_140B_itr7',
        edit: 'edit_tax_140B_itr7',
        totals: [ScheduleIT1.Total],
        csv: true,
      },
    ),
    rowsOnPages(
      [
        '15 Challans (not TDS) that the earlier return did not claim',
        '15 चालान (टीडीएस नहीं) जिनका दावा पिछली विवरणी में नहीं था',
      ],
      NotClaimed,
      {
        add: 'add_tax_140B2_itr7',
        edit: 'edit_tax_140B2_itr7',
        totals: [ScheduleIT2.Total],
        csv: true,
      },
    ),
    section(
      'Relief, and interest in Part B-TTI',
      'राहत, और भाग ख-टीटीआई में ब्याज',
      Part.ReleifUS89,
      additionalTaxChecks,
      ...countedLast(wholeYearChecks),
      ...valuesWithMessages(IntrstPay.IntrstPayUs234B, IntrstPay.TotalIntrstPay, TaxPaid.BalTaxPayable),
    ),
  ],
});
