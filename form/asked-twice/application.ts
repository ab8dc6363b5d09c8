import { previousYear } from '../../law/year';
import {
  all,
  amount,
  any,
  anyRow,
  check,
  compute,
  entity,
  equal,
  fact,
  formula,
  greater,
  ifElse,
  isEmpty,
  isNo,
  isYes,
  less,
  not,
  notBelowZero,
  rules,
  rupees,
  total,
  warn,
  type Field,
  type Test,
  type Text,
} from '../define';
import { holdsForAmount } from '../common-rules';
import { Applies, mustApplyIncome } from '../ticks';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { hasEnded } from '../schedules/accumulated-income/shared';
import { isWholePrice } from '../schedules/aggregate-income/checks';
import {
  namesIncome,
  namesOwnMoney,
  ScheduleAI,
  ScheduleAI_OthersIncDtls as OtherIncome,
} from '../schedules/aggregate-income/fields';
import {
  AmountNotPaidPY,
  AmountPaidPY,
  AnyOthrDisallowableExpenditure as OtherDisallowed,
  BorrowedFund,
  Corpus,
  CostOfAssetExpUS111A as NewAsset,
  DonationsOthCorpus_us_23C,
  IncAccumulatedEarlierYr,
  IncDeemdPrcdngYr,
  IncOfEarlierYrUpto15Per,
  OtherThanCorpus,
  OthersIncDtls as OtherSource,
  ReplacedAsset,
  SpentOnObjects,
} from '../schedules/application/fields';
import { countedElsewhere, isAlsoInA, isAmong, mayHold } from '../schedules/application/shared';
import { Agreement, CurrentAssetsLoanAdv } from '../schedules/balance-sheet/fields';
import { Foreign, Local } from '../schedules/contributions/fields';
import { ScheduleD } from '../schedules/deemed-application/fields';
import { Borrowings, CorpusFunds } from '../schedules/funds/fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { disallowedPayments, freelySetApart, unapplied } from '../total-income/application-totals';
import { exemptIncomeChecks } from '../total-income/exempt-checks';
import { hasSameBenefitTwice } from '../schedules/specified-income/totals';
import { PartB_TI, TIAdditions, TIDeductions } from '../total-income/exempt-fields';

/** Sums that the messages name. */
export const Spent = entity('ComparedApplication', false, {
  BeyondIncome: amount('Applied beyond the income of the year', 'वर्ष की आय से अधिक उपयोजित राशि'),
});

const isTaxed = greater(unapplied, 0);
const isPaidByOldAsset = all(
  greater(NewAsset.Capital, 0),
  less(ReplacedAsset.AmongObjects, ReplacedAsset.NewPrice),
);

/** Whether income would be taxed if so much less had been applied. */
const isNeeded = (amount: Field) =>
  greater(
    formula`${PartB_TI.IncToBeApplied} - ${freelySetApart} + ${amount}`,
    formula`${TIDeductions.TotalDeductions} - ${TIDeductions.AmtAccumulatedForCharitable}`,
  );

/** What counts elsewhere, told below part A until the user says that A 2 to A 10 hold none of it. */
const countsElsewhere = (mayBeHeld: Test, says: Text) =>
  warn(SpentOnObjects.HoldsCounted, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(mayBeHeld, not(isNo(SpentOnObjects.HoldsCounted))),
    says,
  });

/** The same amount at two places can be chance: then the other column, still empty, gets a 0. */
const isSame = (spent: { Revenue: Field; Capital: Field }, there: Field) =>
  all(greater(there, 0), equal(spent.Revenue, there), isEmpty(spent.Capital));

const earlierMoney = [
  [IncAccumulatedEarlierYr, ScheduleI.AmountAppliedDuringYear],
  [IncDeemdPrcdngYr, ScheduleD.AmountAppliedCurrAY],
  [Corpus, CorpusFunds.AppliedPY],
] as const;

const fromSchedules = [IncAccumulatedEarlierYr, IncDeemdPrcdngYr, Corpus, BorrowedFund].map(
  ({ Total }) => Total,
);
const sources = [...fromSchedules, IncOfEarlierYrUpto15Per.Total];

const incomes = [
  Local.GrantsReceivedFormGovt,
  Local.GrantsReceivedFromCompanie,
  Local.OtherSpecificGrants,
  Local.OtherDonation,
  Foreign.OtherThanCorpusFund,
  ScheduleAI.RecptMainObj,
  ScheduleAI.RecptsIncidentalObj,
  ScheduleAI.Rent,
  ScheduleAI.DividendIncome,
  ScheduleAI.InterestIncome,
  ScheduleAI.OtherIncome,
];

/** A row of C 7 that names again what stands at one of these places. */
const isAlsoAt = (places: Field[], says: Text) =>
  warn(OtherSource.OthNatOfInc, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      isAmong(OtherSource.Total, places),
      any(isEmpty(OtherSource.OthRevAmount), isEmpty(OtherSource.OthCapAmount)),
      isTaxed,
    ),
    says,
  });

const disallowedElsewhere = [
  [TIAdditions.AmtDsllwblUs111RWS40AIA, 'Line 7 iv of Part B1', 'भाग ख1 की पंक्ति 7 iv'],
  [TIAdditions.AmtDsllwblUs111RWS40A3, 'Line 7 v of Part B1', 'भाग ख1 की पंक्ति 7 v'],
  [Schedule115BBI.DeemedIncSec1023COr131C, 'Line 3 of Schedule 115BBI', 'अनुसूची 115खखझ की पंक्ति 3'],
] as const;

export default rules(
  /** A new asset bought with the price of an old one. Only what it cost beyond that price was spent out of income. */
  fact(
    [ScheduleAI.NetConsdrnTrnsfrCapAsst, NewAsset.Capital, SpentOnObjects.HoldsCounted],
    compute(
      NewAsset.Capital,
      ifElse(
        all(greater(ReplacedAsset.OldPrice, 0), greater(ReplacedAsset.NewPrice, 0)),
        notBelowZero(
          formula`${ScheduleAI.NetConsdrnTrnsfrCapAsst} - ${notBelowZero(formula`${ReplacedAsset.OldPrice} - ${ReplacedAsset.NewPrice}`)}`,
        ),
      ),
      { proposes: true },
    ),
    compute(
      ReplacedAsset.AmongObjects,
      notBelowZero(formula`${ReplacedAsset.NewPrice} - ${ReplacedAsset.OldPrice}`),
    ),
    check(NewAsset.Capital, {
      brokenWhen: greater(NewAsset.Capital, ScheduleAI.NetConsdrnTrnsfrCapAsst),
      says: [
        'This is more than the gain in Schedule AI, line 8. Enter at most that amount here.',
        'यह अनुसूची एआई की पंक्ति 8 के अभिलाभ से अधिक है। यहाँ अधिकतम उतनी राशि भरें।',
      ],
    }),
    warn(ScheduleAI.NetConsdrnTrnsfrCapAsst, {
      brokenWhen: all(isWholePrice, not(isYes(ScheduleAI.HadNoCost))),
      says: [
        `${rupees(ReplacedAsset.OldPrice)} is the price of the asset that was sold, by Schedule A. Only the gain belongs here: take off the cost of the asset. If it had none, answer Yes below.`,
        `अनुसूची ए के अनुसार ${rupees(ReplacedAsset.OldPrice)} बेची गई आस्ति का विक्रय मूल्य है। यहाँ केवल अभिलाभ आता है: आस्ति की लागत घटाएँ। यदि उसकी कोई लागत नहीं थी, तो नीचे "हाँ" चुनें।`,
      ],
    }),
    holdsForAmount(ScheduleAI.HadNoCost, ScheduleAI.NetConsdrnTrnsfrCapAsst, { exactly: true }),
    countsElsewhere(mayHold.newAsset, [
      `A 2 to A 10 hold the whole price of the new asset, ${rupees(ReplacedAsset.NewPrice)}. The price of the old one paid for it: leave there only ${rupees(ReplacedAsset.AmongObjects)}. If that amount is something else, answer No.`,
      `A 2 से A 10 में नई आस्ति का पूरा मूल्य ${rupees(ReplacedAsset.NewPrice)} है। वह पुरानी आस्ति के मूल्य से चुकाया गया: वहाँ केवल ${rupees(ReplacedAsset.AmongObjects)} रहने दें। यदि वह राशि किसी और चीज़ की है, तो "नहीं" चुनें।`,
    ]),
  ),

  /** More applied than there was income. Often it is the whole price of such an asset, else savings of earlier years. */
  compute(
    Spent.BeyondIncome,
    notBelowZero(
      formula`${total(TIDeductions.TotalDeductions, Schedule115BBI.IncSec111C)} - (${total(PartB_TI.IncToBeApplied, disallowedPayments)})`,
    ),
  ),
  warn(exemptIncomeChecks.PartB_TI_Temp_TotalTI, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(greater(Spent.BeyondIncome, 0), not(isPaidByOldAsset)),
    says: [
      `The application exceeds the income to be applied by ${rupees(Spent.BeyondIncome)}, which are lost for later years. Enter in C 4 of Schedule A what savings of earlier years paid for, or correct the amounts in its part A.`,
      `आय का उपयोजन उपयोजित की जाने वाली आय से ${rupees(Spent.BeyondIncome)} अधिक है, और यह राशि अगले वर्षों में नहीं गिनी जाएगी। पिछले वर्षों की बचत में से जो खर्च हुआ उसे अनुसूची ए की पंक्ति C 4 में भी भरें, या उसके भाग A की राशियाँ सुधारें।`,
    ],
    at: [IncOfEarlierYrUpto15Per.Revenue],
  }),
  warn(exemptIncomeChecks.PartB_TI_Temp_TotalTI, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(greater(Spent.BeyondIncome, 0), isPaidByOldAsset),
    says: [
      `The application exceeds the income to be applied by ${rupees(Spent.BeyondIncome)}. Do A 2 to A 10 of Schedule A hold the whole price of the new asset? Leave there only ${rupees(ReplacedAsset.AmongObjects)} of it. Only then enter in C 4 what savings of earlier years paid for.`,
      `आय का उपयोजन उपयोजित की जाने वाली आय से ${rupees(Spent.BeyondIncome)} अधिक है। क्या अनुसूची ए के A 2 से A 10 में नई आस्ति का पूरा मूल्य है? उसमें से वहाँ केवल ${rupees(ReplacedAsset.AmongObjects)} रहने दें। उसके बाद ही पंक्ति C 4 में वह भरें जो पिछले वर्षों की बचत में से खर्च हुआ।`,
    ],
    at: [IncOfEarlierYrUpto15Per.Revenue],
  }),

  /** Repaid loans, and corpus that was put back. Never twice for the same payment, but equal amounts can be chance. */
  fact(
    [Borrowings.Repayment, SpentOnObjects.HoldsCounted],
    countsElsewhere(mayHold.repaidLoan, [
      `Part A2 of Schedule J counts ${rupees(TIDeductions.AmtAppForCharitablePurposeRepayment)} of repaid loans as application, and A 2 to A 10 hold the same amount. If it is the repayment, delete it there; if not, answer No.`,
      `अनुसूची जे के भाग A2 से चुकाए गए ऋण के ${rupees(TIDeductions.AmtAppForCharitablePurposeRepayment)} उपयोजन में गिने जाते हैं, और A 2 से A 10 में भी उतनी ही राशि है। यदि वह ऋण की ही है, तो उसे वहाँ से हटाएँ; नहीं तो "नहीं" चुनें।`,
    ]),
  ),
  fact(
    [CorpusFunds.AmtInvestedOrDeposited, SpentOnObjects.HoldsCounted],
    countsElsewhere(mayHold.corpusPutBack, [
      `Part A1 of Schedule J counts ${rupees(TIDeductions.AmtAppliedSpecifiedMode)} put back into corpus as application, and A 2 to A 10 hold the same amount. If it is that, delete it there; if not, answer No.`,
      `अनुसूची जे के भाग A1 से कॉर्पस में वापस डाले गए ${rupees(TIDeductions.AmtAppliedSpecifiedMode)} उपयोजन में गिने जाते हैं, और A 2 से A 10 में भी उतनी ही राशि है। यदि वह वही है, तो उसे वहाँ से हटाएँ; नहीं तो "नहीं" चुनें।`,
    ]),
  ),
  holdsForAmount(SpentOnObjects.HoldsCounted, countedElsewhere, { ends: 'N', exactly: true }),
  /** Old bills that were paid this year. The same holds of them. */
  warn(AmountPaidPY.Revenue, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(isAlsoInA(AmountPaidPY.Revenue, 'Revenue'), isEmpty(AmountPaidPY.Capital)),
    says: [
      `A 2 to A 10 hold the same ${rupees(AmountPaidPY.Revenue)}. If these are the bills of earlier years, delete them there; if not, enter 0 under “Capital” here.`,
      `A 2 से A 10 में भी ${rupees(AmountPaidPY.Revenue)} हैं। यदि ये पिछले वर्षों के वही बिल हैं, तो उन्हें वहाँ से हटाएँ; नहीं तो यहाँ "पूंजीगत" में 0 भरें।`,
    ],
  }),

  /** Where the money came from. C 7 is for what stands nowhere else, such as a claim on an insurance. */
  fact(
    [...sources, OtherSource.OthNatOfInc],
    isAlsoAt(sources, [
      'C 2 to C 6 hold the same amount, so it is taken off twice. If it is the same money, delete this row; if not, enter 0 in its empty column.',
      'C 2 से C 6 में भी यही राशि है, इसलिए वह दो बार घटती है। यदि यह वही धन है, तो यह पंक्ति हटाएँ; नहीं तो इसके खाली स्तंभ में 0 भरें।',
    ]),
  ),
  fact(
    [...fromSchedules, IncOfEarlierYrUpto15Per.Revenue],
    warn(IncOfEarlierYrUpto15Per.Revenue, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        isAmong(IncOfEarlierYrUpto15Per.Total, fromSchedules),
        any(isEmpty(IncOfEarlierYrUpto15Per.Revenue), isEmpty(IncOfEarlierYrUpto15Per.Capital)),
        isTaxed,
      ),
      says: [
        `Another line of C has the same ${rupees(IncOfEarlierYrUpto15Per.Total)}, so it is taken off twice. If it is the same money, delete it here; if not, enter 0 in the empty column.`,
        `C की एक अन्य पंक्ति में भी ${rupees(IncOfEarlierYrUpto15Per.Total)} हैं, इसलिए वे दो बार घटते हैं। यदि यह वही धन है, तो इसे यहाँ से हटाएँ; नहीं तो खाली स्तंभ में 0 भरें।`,
      ],
    }),
  ),
  /** Used accumulations are often booked as income. What is called interest, a sale or the like is another amount. */
  fact(
    [ScheduleI.AmountAppliedDuringYear, OtherIncome.OthNatOfInc],
    warn(OtherIncome.OthNatOfInc, {
      when: mustApplyIncome,
      brokenWhen: any(
        namesOwnMoney,
        all(isAmong(OtherIncome.OthAmount, [IncAccumulatedEarlierYr.Total]), not(namesIncome)),
      ),
      says: [
        'Money of earlier years that is taken from a fund, deposit or accumulation is no income again: delete this row. If this is interest, a sale or the like, call it so.',
        'पिछले वर्षों का जो धन किसी निधि, जमा या संचय से निकाला गया वह फिर से आय नहीं है: यह पंक्ति हटाएँ। यदि यह ब्याज, बिक्री आदि है, तो प्रकृति में वही लिखें।',
      ],
    }),
  ),
  fact(
    [...incomes, OtherSource.OthNatOfInc],
    isAlsoAt(incomes, [
      'Schedule VC or AI has the same amount as income of this year, and what that paid for belongs to C 1. If it is the same money, delete this row; if not, enter 0 in its empty column.',
      'अनुसूची वीसी या एआई में भी यही राशि इस वर्ष की आय है, और उससे किया गया व्यय C 1 में आता है। यदि यह वही धन है, तो यह पंक्ति हटाएँ; नहीं तो इसके खाली स्तंभ में 0 भरें।',
    ]),
  ),

  /** Spending out of earlier money. Schedules I, D and J take it off part A, which must hold it, too. */
  earlierMoney.flatMap(([source, table]) =>
    fact(
      [table, source.Capital],
      warn(source.Capital, {
        when: isYes(Applies.exemptIncome),
        // Who has told one capital part has gone through part C.
        brokenWhen: all(
          greater(source.Total, 0),
          isEmpty(source.Capital),
          equal(total(...earlierMoney.map(([{ Capital }]) => Capital)), 0),
          isTaxed,
        ),
        says: [
          `${rupees(source.Total)} are taken off part A here. If A does not hold this spending, too, add it there: income is taxed for want of it. Then enter here how much of it was capital expenditure, or 0.`,
          `यहाँ भाग A में से ${rupees(source.Total)} घटते हैं। यदि यह व्यय A में नहीं है, तो उसे वहाँ भी जोड़ें: उसके बिना आय पर कर लग रहा है। फिर यहाँ भरें कि उसमें से कितना पूंजीगत व्यय था; कुछ न हो तो 0।`,
        ],
      }),
    ),
  ),
  warn(ScheduleI.AmountAppliedDuringYear, {
    when: hasEnded,
    brokenWhen: all(isEmpty(ScheduleI.AmountAppliedDuringYear), greater(ScheduleI.AmountNotUtilized, 0)),
    says: [
      `What was not used in time is taxed. If some of it was spent on its purpose in ${previousYear}, enter that here; if not, 0.`,
      `जो राशि समय पर उपयोग नहीं हुई उस पर कर लगता है। यदि उसमें से कुछ ${previousYear} में उसके प्रयोजन पर खर्च हुआ, तो वह यहाँ भरें; नहीं तो 0।`,
    ],
  }),
  warn(CorpusFunds.AppliedPY, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      isEmpty(CorpusFunds.AppliedPY),
      greater(CorpusFunds.Investment_11_5, 0),
      less(total(CorpusFunds.Investment_11_5, CorpusFunds.Investment_11_5_Other), CorpusFunds.ClosingBlc),
      isNeeded(CorpusFunds.ClosingBlc),
    ),
    says: [
      `A part of this corpus is not invested. If it was spent in ${previousYear}, enter that here; if not, 0.`,
      `इस कॉर्पस का एक भाग विनिहित नहीं है। यदि वह ${previousYear} में खर्च हुआ, तो उसे यहाँ भरें; नहीं तो 0।`,
    ],
  }),

  /** Bills of the year that were not paid. Liabilities are often something else, such as fees for the next year: then 0. */
  fact(
    [CurrentAssetsLoanAdv.CurrentLiabilities, AmountNotPaidPY.Revenue],
    warn(AmountNotPaidPY.Revenue, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        greater(CurrentAssetsLoanAdv.CurrentLiabilities, 0),
        isEmpty(AmountNotPaidPY.Revenue),
        isEmpty(AmountNotPaidPY.Capital),
        isNeeded(CurrentAssetsLoanAdv.CurrentLiabilities),
      ),
      says: [
        `The balance sheet has current liabilities of ${rupees(CurrentAssetsLoanAdv.CurrentLiabilities)}. Enter here the unpaid bills among them that A holds, or 0 if there are none.`,
        `तुलनपत्र में ${rupees(CurrentAssetsLoanAdv.CurrentLiabilities)} के चालू दायित्व हैं। उनमें से जो अदत्त बिल A में शामिल हैं उन्हें यहाँ भरें; न हों तो 0।`,
      ],
    }),
  ),

  /** Payments that do not count, and benefits to founders and trustees. B 8 can rightly hold something else. */
  disallowedElsewhere.flatMap(([there, english, hindi]) =>
    fact(
      [there, OtherDisallowed.Revenue],
      warn(OtherDisallowed.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: isSame(OtherDisallowed, there),
        says: [
          `${english} has the same ${rupees(there)}, so it is taxed twice. Delete it here. If this is something else, enter 0 under “Capital”.`,
          `${hindi} में भी ${rupees(there)} हैं, इसलिए उन पर दो बार कर लगता है। उन्हें यहाँ से हटाएँ। यदि यह कुछ और है, तो "पूंजीगत" में 0 भरें।`,
        ],
      }),
    ),
  ),
  /** Free treatment of founders is one benefit, the rent or pay in line 3 another. */
  fact(
    [Schedule115BBI.DeemedIncSec1023COr131C, TIAdditions.IncChargeableUs12_2],
    warn(TIAdditions.IncChargeableUs12_2, {
      brokenWhen: all(hasSameBenefitTwice, not(isYes(TIAdditions.IsOtherBenefit))),
      says: [
        `Line 3 of Schedule 115BBI has the same ${rupees(TIAdditions.IncChargeableUs12_2)}. If it is the same benefit, delete it there; if not, answer Yes below.`,
        `अनुसूची 115खखझ की पंक्ति 3 में भी ${rupees(TIAdditions.IncChargeableUs12_2)} हैं। यदि यह वही लाभ है, तो उसे वहाँ से हटाएँ; नहीं तो नीचे "हाँ" चुनें।`,
      ],
    }),
  ),

  holdsForAmount(TIAdditions.IsOtherBenefit, TIAdditions.IncChargeableUs12_2, { exactly: true }),

  /** What a body had left of the year as it was closed or merged. */
  warn(OtherThanCorpus.Revenue, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      isYes(Agreement.IsNothingLeft),
      greater(TIDeductions.LeftForForm10, 0),
      isEmpty(OtherThanCorpus.Revenue),
      isEmpty(DonationsOthCorpus_us_23C.Revenue),
    ),
    says: [
      `${rupees(TIDeductions.LeftForForm10)} of this year's income will be taxed. Enter here what a registered body got of it as the organisation ended (an approved institution: A 1 ii), or 0.`,
      `इस वर्ष की आय के ${rupees(TIDeductions.LeftForForm10)} पर कर लगेगा। संगठन समाप्त होने पर उसमें से जो पंजीकृत निकाय को मिला उसे यहाँ भरें (अनुमोदित संस्था को: A 1 ii में), या 0।`,
    ],
  }),

  /** An accumulation given to another trust. It is taxed (section 11(3)(d)); other donations come out of this year's income. */
  [OtherThanCorpus, DonationsOthCorpus_us_23C].flatMap((donation) =>
    fact(
      [ScheduleI.AmountCreditedTrust, donation.Revenue],
      warn(donation.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: all(
          greater(donation.Revenue, 0),
          isEmpty(donation.Capital),
          anyRow(ScheduleI, equal(ScheduleI.AmountCreditedTrust, donation.Revenue)),
        ),
        says: [
          `Line 10 of Schedule I has the same ${rupees(donation.Revenue)}, given out of an accumulation: that does not count here. Delete it. If this is another donation, enter 0 under “Capital”.`,
          `अनुसूची "आई" की पंक्ति 10 में भी ${rupees(donation.Revenue)} हैं, जो संचय में से दिए गए: वे यहाँ नहीं गिने जाते। उन्हें हटाएँ। यदि यह कोई अन्य संदान है, तो "पूंजीगत" में 0 भरें।`,
        ],
      }),
    ),
  ),
);
