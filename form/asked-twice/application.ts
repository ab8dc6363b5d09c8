import { previousYear, terms } from '../../law/year';
import {
  all,
  any,
  anyRow,
  check,
  compute,
  equal,
  fact,
  formula,
  greater,
  ifElse,
  isEmpty,
  isNamed,
  isNo,
  isYes,
  less,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  rules,
  rupees,
  sum,
  total,
  warn,
  type Field,
  type Part,
  type Test,
  type Text,
} from '../define';
import { holdsForAmount } from '../common-rules';
import { mayHaveProfitAlone } from '../general/trade-shared';
import { Applies, isSection11, mustApplyIncome } from '../ticks';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { hasEnded } from '../schedules/accumulated-income/shared';
import { AccretedIncome } from '../schedules/accreted-income/fields';
import { isWholePrice } from '../schedules/aggregate-income/checks';
import {
  GIFTS,
  namesIncome,
  namesOwnMoney,
  ScheduleAI,
  ScheduleAI_OthersIncDtls as OtherIncome,
} from '../schedules/aggregate-income/fields';
import {
  AmountNotPaidPY,
  AmountPaidPY,
  AnyOthrDisallowableExpenditure as OtherDisallowed,
  ApplicationUnder1to9Above,
  BorrowedFund,
  Corpus,
  CostOfAssetExpUS111A as NewAsset,
  DonationOtherThanTrust,
  DonationsOthCorpus_us_23C,
  DonationToAnyPerson,
  IncAccumulatedEarlierYr,
  IncDeemdPrcdngYr,
  IncOfEarlierYrUpto15Per,
  OtherThanCorpus,
  OthersIncDtls as OtherSource,
  Overspent,
  ReplacedAsset,
  SpentOnObjects,
  TotalA,
} from '../schedules/application/fields';
import { countedElsewhere, isAlsoInA, isAmong, mayHold } from '../schedules/application/shared';
import { Agreement, CurrentAssetsLoanAdv } from '../schedules/balance-sheet/fields';
import { Foreign, Local } from '../schedules/contributions/fields';
import { ScheduleD } from '../schedules/deemed-application/fields';
import { Borrowings, CorpusFunds, ScheduleJUs11_5Dtls as Investment } from '../schedules/funds/fields';
import { Houses } from '../schedules/house-property/fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import {
  disallowedPayments,
  freelySetApart,
  lacksOldBills,
  mayHaveNewAsset,
  mayLackGift,
  repaysBeyondIncome,
  unapplied,
} from '../total-income/application-totals';
import { exemptIncomeChecks } from '../total-income/exempt-checks';
import { hasSameBenefitTwice } from '../schedules/specified-income/totals';
import { PartB_TI, TIAdditions, TIDeductions } from '../total-income/exempt-fields';
import { lacksLoans } from './funds';

const isUnappliedTaxed = greater(unapplied, 0);
/** Or will be, unless Form 10 names it. */
const mayCountMore = any(isUnappliedTaxed, greater(TIDeductions.LeftForForm10, 0));

/** Whether income would be taxed if so much less had been applied. */
const isNeeded = (amount: Part) =>
  greater(
    formula`${PartB_TI.IncToBeApplied} - ${freelySetApart} + ${amount}`,
    formula`${TIDeductions.TotalDeductions} - ${TIDeductions.AmtAccumulatedForCharitable}`,
  );

const { CurrentLiabilities, Provisions } = CurrentAssetsLoanAdv;
const unpaid = [CurrentLiabilities, Provisions];
/** What the balance sheet shows as not paid. */
const owed: [there: Field[], english: string, hindi: string][] = [
  [
    [CurrentLiabilities],
    `current liabilities of ${rupees(CurrentLiabilities)}`,
    `${rupees(CurrentLiabilities)} के चालू दायित्व`,
  ],
  [[Provisions], `provisions of ${rupees(Provisions)}`, `${rupees(Provisions)} के प्रावधान`],
  [
    unpaid,
    `current liabilities of ${rupees(CurrentLiabilities)} and provisions of ${rupees(Provisions)}`,
    `${rupees(CurrentLiabilities)} के चालू दायित्व और ${rupees(Provisions)} के प्रावधान`,
  ],
];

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

const namesGift = isNamed(OtherSource.OthNatOfInc, GIFTS);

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

/** A row of C 7 that may be no other source. */
const isOtherSource = (mayBeNone: Test, says: Text) =>
  warn(OtherSource.OthNatOfInc, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      mayBeNone,
      any(isEmpty(OtherSource.OthRevAmount), isEmpty(OtherSource.OthCapAmount)),
      isUnappliedTaxed,
    ),
    says,
  });

/** Money seems to be missing in the income or in part C, and the check asks for it at its own place. */
const isCauseToldElsewhere = any(
  repaysBeyondIncome,
  lacksLoans,
  anyRow(Borrowings, all(greater(Borrowings.LoanBorrow, 0), isEmpty(Borrowings.AppliedPY))),
  all(greater(sum(Houses.AnnualLetableValue), 0), isEmpty(ScheduleAI.Rent)),
);

/** What part A may hold that was no spending out of this year's income: the first that the return itself shows is named. */
const notSpent: [mayBeIt: Test, english: string, hindi: string][] = [
  [
    all(greater(NewAsset.Capital, 0), less(ReplacedAsset.AmongObjects, ReplacedAsset.NewPrice)),
    `Do A 2 to A 10 of Schedule A hold the whole price of the new asset? Leave there only ${rupees(ReplacedAsset.AmongObjects)} of it.`,
    `क्या अनुसूची ए के A 2 से A 10 में नई आस्ति का पूरा मूल्य है? उसमें से वहाँ केवल ${rupees(ReplacedAsset.AmongObjects)} रहने दें।`,
  ],
  [
    // Part B also lists buildings: these are spending.
    anyRow(
      Investment,
      all(
        notEqual(Investment.ModeOfInvestment, '11'),
        any(
          isAlsoInA(Investment.AmtOfInvestment, 'Revenue'),
          isAlsoInA(Investment.AmtOfInvestment, 'Capital'),
        ),
      ),
    ),
    'A 2 to A 10 of Schedule A hold the amount of an investment in part B of Schedule J. If it is that, take it out: a deposit is not spent.',
    'अनुसूची ए के A 2 से A 10 में अनुसूची जे के भाग B के एक विनिधान की राशि है। यदि यह वही है, तो उसे वहाँ से हटाएँ: जमा राशि व्यय नहीं है।',
  ],
  [
    mayHaveProfitAlone,
    'First enter in Schedule VC any grant of this year that the books show as a liability. Then take out of part A of Schedule A the running costs of a business of which only the profit is income, new deposits, and depreciation of assets whose price has counted.',
    'पहले अनुसूची वीसी में इस वर्ष का वह अनुदान भरें जो बहियों में दायित्व के रूप में दिखता है। फिर अनुसूची ए के भाग A से उस कारबार का चालू खर्च हटाएँ जिसका केवल लाभ आय में है, और नई जमा राशियाँ और उन आस्तियों का अवक्षयण जिनका मूल्य गिना जा चुका है।',
  ],
  [
    greater(TotalA.Total, 0),
    'First enter in Schedule VC any grant of this year that the books show as a liability. Then take out of part A of Schedule A new deposits, and depreciation of assets whose price has counted.',
    'पहले अनुसूची वीसी में इस वर्ष का वह अनुदान भरें जो बहियों में दायित्व के रूप में दिखता है। फिर अनुसूची ए के भाग A से नई जमा राशियाँ और उन आस्तियों का अवक्षयण हटाएँ जिनका मूल्य गिना जा चुका है।',
  ],
];

/** Gifts that never count. Scholarships and the like are none, but easily taken for some. */
const onlyComeOff: [gift: typeof DonationOtherThanTrust, says: Text][] = [
  [
    DonationOtherThanTrust,
    [
      `Enter these ${rupees(DonationOtherThanTrust.Total)} in A 10, too, if no line of part A holds them yet: here they only come off. If one does, enter 0 in the empty column here.`,
      `यदि ये ${rupees(DonationOtherThanTrust.Total)} भाग A की किसी पंक्ति में नहीं हैं, तो इन्हें A 10 में भी भरें: यहाँ ये केवल घटते हैं। यदि हैं, तो यहाँ खाली स्तंभ में 0 भरें।`,
    ],
  ],
  [
    DonationToAnyPerson,
    [
      `Of these ${rupees(DonationToAnyPerson.Total)}, help to persons that the objects provide for belongs in part A alone. Enter the rest in A 10, too, if no line of part A holds it yet: here it only comes off. If one does, enter 0 in the empty column here.`,
      `इन ${rupees(DonationToAnyPerson.Total)} में से उद्देश्यों के अनुसार व्यक्तियों को दी गई सहायता केवल भाग A में आती है। यदि शेष राशि भाग A की किसी पंक्ति में नहीं है, तो उसे A 10 में भी भरें: यहाँ वह केवल घटती है। यदि है, तो यहाँ खाली स्तंभ में 0 भरें।`,
    ],
  ],
];

const disallowedElsewhere = [
  [TIAdditions.AmtDsllwblUs111RWS40AIA, 'Line 7 iv of Part B1', 'भाग ख1 की पंक्ति 7 iv'],
  [TIAdditions.AmtDsllwblUs111RWS40A3, 'Line 7 v of Part B1', 'भाग ख1 की पंक्ति 7 v'],
  [Schedule115BBI.DeemedIncSec1023COr131C, 'Line 3 of Schedule 115BBI', 'अनुसूची 115खखझ की पंक्ति 3'],
] as const;

/** What can take the place of a sold asset (section 11(1A)); for institutions a deposit can't. */
const replacements: [isUnder: Test, english: string, hindi: string][] = [
  [
    isSection11,
    'a new asset, or into bank deposits of six months or more',
    'नई आस्ति में, या छह मास या अधिक की बैंक जमा',
  ],
  [
    not(isSection11),
    'a new asset for the objects, and not into a deposit',
    'जमा में नहीं, बल्कि उद्देश्यों के लिए नई आस्ति',
  ],
];
const hasBothPrices = all(greater(ReplacedAsset.OldPrice, 0), greater(ReplacedAsset.NewPrice, 0));
/** Schedule AI has the gains of all sales. Many enter a 0 where a line does not apply to them. */
const gainOnReplaced = ifElse(
  greater(ReplacedAsset.Gain, 0),
  ReplacedAsset.Gain,
  ScheduleAI.NetConsdrnTrnsfrCapAsst,
);

/** What was handed over at the end may be missing, also beside an earlier donation; and the 0 that says that nothing was. */
const handedOver: [mayLackIt: Test, english: string, hindi: string][] = [
  [isEmpty(OtherThanCorpus.Revenue), '0', '0'],
  [
    all(greater(OtherThanCorpus.Revenue, 0), isEmpty(OtherThanCorpus.Capital)),
    'enter 0 under “Capital”',
    '"पूंजीगत" में 0 भरें',
  ],
];

/** What taxes the assets of a body that ended, though it may have said that others got none. */
const endings: [isEnd: Test, english: string, hindi: string][] = [
  [
    // A return from elsewhere does not tell the reason.
    any(isEmpty(AccretedIncome.Event), equal(AccretedIncome.Event, 'DISSOLVED')),
    `others got some, or these bodies only after ${terms.monthsAfterDissolution} months`,
    `कुछ औरों को मिला, या इन निकायों को ${terms.monthsAfterDissolution} मास के बाद मिला`,
  ],
  [
    equal(AccretedIncome.Event, 'MERGED'),
    'the body with which it merged is not registered or has other objects',
    'जिस निकाय में विलयन हुआ वह पंजीकृत नहीं है या उसके उद्देश्य भिन्न हैं',
  ],
];

export default rules(
  /** A new asset bought with the price of an old one. Only what it cost beyond that price was spent out of income. */
  fact(
    [ScheduleAI.NetConsdrnTrnsfrCapAsst, NewAsset.Capital, SpentOnObjects.HoldsCounted],
    compute(
      NewAsset.Capital,
      ifElse(
        hasBothPrices,
        notBelowZero(
          lowerOf(
            ScheduleAI.NetConsdrnTrnsfrCapAsst,
            formula`${gainOnReplaced} - ${notBelowZero(formula`${ReplacedAsset.OldPrice} - ${ReplacedAsset.NewPrice}`)}`,
          ),
        ),
      ),
      { proposes: true },
    ),
    // Whoever enters both prices after a 0 says more than any gain does.
    holdsForAmount(
      NewAsset.Capital,
      ifElse(hasBothPrices, Number.MAX_SAFE_INTEGER, ScheduleAI.NetConsdrnTrnsfrCapAsst),
      { ends: 0 },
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
    replacements.map(([isUnder, english, hindi]) =>
      warn(NewAsset.Capital, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: all(mayHaveNewAsset, mayCountMore, isUnder),
        says: [
          `Schedule AI has a gain of ${rupees(ScheduleAI.NetConsdrnTrnsfrCapAsst)} on what was sold. If the price of any of it went into ${english}, enter both prices here, and the gain on it if something else was sold, too; if not, enter 0 in A 11.`,
          `अनुसूची एआई में बेची गई आस्तियों पर ${rupees(ScheduleAI.NetConsdrnTrnsfrCapAsst)} का अभिलाभ है। यदि उनमें से किसी का मूल्य ${hindi} में लगा, तो यहाँ दोनों मूल्य भरें, और कुछ और भी बिका हो तो उस पर अभिलाभ; यदि नहीं, तो A 11 में 0 भरें।`,
        ],
      }),
    ),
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

  /** More applied than there was income. A real deficit is rare: mostly part A holds what was no spending of this year. */
  compute(
    Overspent.BeyondIncome,
    notBelowZero(
      formula`${total(TIDeductions.TotalDeductions, Schedule115BBI.IncSec111C)} - (${total(PartB_TI.IncToBeApplied, disallowedPayments)})`,
    ),
  ),
  holdsForAmount(Overspent.IsDeficit, Overspent.BeyondIncome),
  notSpent.map(([mayBeIt, english, hindi], i) =>
    warn(exemptIncomeChecks.PartB_TI_Temp_TotalTI, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        greater(Overspent.BeyondIncome, 0),
        not(
          any(
            isYes(Overspent.IsDeficit),
            isCauseToldElsewhere,
            ...notSpent.slice(0, i).map(([earlier]) => earlier),
          ),
        ),
        mayBeIt,
      ),
      says: [
        `The application exceeds the income to be applied by ${rupees(Overspent.BeyondIncome)}. ${english} What is left belongs in C 4 if money put aside in earlier years paid for it, in C 7 if another source did, such as residents' deposits. If the ordinary bank account did, answer Yes below C 7.`,
        `आय का उपयोजन उपयोजित की जाने वाली आय से ${rupees(Overspent.BeyondIncome)} अधिक है। ${hindi} जो शेष रहे वह C 4 में भरें यदि वह पिछले वर्षों में अलग रखी गई राशि से चुकाया गया, C 7 में यदि किसी अन्य स्रोत से, जैसे निवासियों की जमा राशि। यदि सामान्य बैंक खाते से, तो C 7 के नीचे "हाँ" चुनें।`,
      ],
      at: [TotalA.Total],
    }),
  ),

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
    isOtherSource(isAmong(OtherSource.Total, sources), [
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
        isUnappliedTaxed,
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
        'Is this money of earlier years, taken from a fund, deposit or accumulation? It is no income again: delete this row. If it is interest, a sale or the like, call it so.',
        'क्या यह पिछले वर्षों का धन है, जो किसी निधि, जमा या संचय से निकाला गया? वह फिर से आय नहीं है: यह पंक्ति हटाएँ। यदि यह ब्याज, बिक्री आदि है, तो प्रकृति में वही लिखें।',
      ],
    }),
  ),
  fact(
    [...incomes, OtherSource.OthNatOfInc],
    isOtherSource(any(isAmong(OtherSource.Total, incomes), namesGift), [
      `Is this a grant, donation or other income of ${previousYear}? What that paid for stays in C 1: delete this row. If it is not, enter 0 in its empty column.`,
      `क्या यह ${previousYear} का अनुदान, संदान या अन्य आय है? उससे किया गया व्यय C 1 में रहता है: यह पंक्ति हटाएँ। यदि नहीं, तो इसके खाली स्तंभ में 0 भरें।`,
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
          isUnappliedTaxed,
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

  /** What of the year was not paid. Liabilities are often something else, and provisions of earlier years: then 0. */
  owed.flatMap(([there, english, hindi]) =>
    fact(
      [...there, AmountNotPaidPY.Revenue],
      warn(AmountNotPaidPY.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: all(
          ...unpaid.map((each) => (there.includes(each) ? greater(each, 0) : equal(each, 0))),
          isEmpty(AmountNotPaidPY.Revenue),
          isEmpty(AmountNotPaidPY.Capital),
          isNeeded(total(...unpaid)),
        ),
        says: [
          `The balance sheet has ${english}. Enter here what A holds of that: this year's unpaid bills, and provisions only if you entered them there. If A holds nothing of it, enter 0.`,
          `तुलनपत्र में ${hindi} हैं। उनमें से जो भाग A में शामिल है उसे यहाँ भरें: इस वर्ष के अदत्त बिल, और प्रावधान केवल तब, जब आपने उन्हें A में भरा है। यदि A में कुछ शामिल नहीं है, तो 0 भरें।`,
        ],
      }),
    ),
  ),

  holdsForAmount(AmountNotPaidPY.Revenue, total(...unpaid), { ends: 0 }),

  /** Last year's bills count in the year of payment. */
  warn(AmountPaidPY.Revenue, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(lacksOldBills, mayCountMore),
    says: [
      "E takes off this year's unpaid bills. Enter here those of last year's balance sheet that were paid since and did not count then, or 0 if there were none.",
      'E में इस वर्ष के अदत्त बिल घटते हैं। पिछले वर्ष के तुलनपत्र के जिन बिलों का भुगतान इस वर्ष हुआ और जो तब नहीं गिने गए, उन्हें यहाँ भरें; न हों तो 0।',
    ],
  }),

  /** B takes off only what A holds. */
  onlyComeOff.flatMap(([gift, says]) =>
    fact(
      [ApplicationUnder1to9Above.Revenue, gift.Revenue],
      warn(gift.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: all(mayLackGift(gift), mayCountMore),
        says,
      }),
    ),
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
  handedOver.map(([mayLackIt, english, hindi]) =>
    warn(OtherThanCorpus.Revenue, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(isYes(Agreement.IsNothingLeft), greater(TIDeductions.LeftForForm10, 0), mayLackIt),
      says: [
        `${rupees(TIDeductions.MostAccumulated)} of this year's income was not spent. Add here how much of it registered bodies got as the organisation ended (approved institutions: A 1 ii), or ${english}. Without that, income is taxed.`,
        `इस वर्ष की आय में से ${rupees(TIDeductions.MostAccumulated)} खर्च नहीं हुए। संगठन समाप्त होने पर उनमें से जितनी राशि पंजीकृत निकायों को मिली वह यहाँ जोड़ें (अनुमोदित संस्थाओं को: A 1 ii में), या ${hindi}। उसके बिना आय पर कर लगता है।`,
      ],
    }),
  ),

  // What is left follows from this very line, so that the 0 is said of the income.
  [OtherThanCorpus.Revenue, OtherThanCorpus.Capital].flatMap((line) =>
    holdsForAmount(line, ifElse(isYes(Agreement.IsNothingLeft), PartB_TI.IncToBeApplied, 0), { ends: 0 }),
  ),

  /** Who got its assets as it ended. */
  fact(
    [AccretedIncome.Event, Agreement.IsTaxedAtEnd],
    endings.map(([isEnd, english, hindi]) =>
      warn(AccretedIncome.Event, {
        brokenWhen: all(
          isNo(Agreement.IsTaxedAtEnd),
          isEnd,
          greater(AccretedIncome.AddIncPay115TDMarginalRate, 0),
        ),
        says: [
          `By “Sources of funds” only registered or approved bodies got assets: then this tax of ${rupees(AccretedIncome.AddIncPay115TDMarginalRate)} is not due. If that is right, untick this schedule; if ${english}, answer Yes there.`,
          `"निधियों के स्रोत" के अनुसार आस्तियाँ केवल पंजीकृत या अनुमोदित निकायों को मिलीं: तब ${rupees(AccretedIncome.AddIncPay115TDMarginalRate)} का यह कर देय नहीं है। यदि यह सही है, तो इस अनुसूची से निशान हटाएँ; यदि ${hindi}, तो वहाँ "हाँ" चुनें।`,
        ],
      }),
    ),
  ),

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
