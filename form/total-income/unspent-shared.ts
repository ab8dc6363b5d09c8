/**
 * Warnings about income that was not spent during the year, and will therefore be taxed. Warnings about a specific
 * cause come first; the general question about unspent income waits until these are resolved or confirmed.
 */
import { assessmentYear, days, previousYear, terms } from '../../law/year';
import {
  all,
  any,
  atLeast,
  atMost,
  dayOf,
  en,
  equal,
  fact,
  greater,
  hi,
  isConfirmed,
  isOpen,
  isSaidRight,
  isYes,
  not,
  rules,
  rupees,
  today,
  total,
  warn,
  type Field,
  type Test,
  type Text,
} from '../define';
import { Applies, isSection11, mustApplyIncome } from '../ticks';
import { OrgFirmInfo } from '../general/fields';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { hasLoanAsIncome, ScheduleAI } from '../schedules/aggregate-income/fields';
import {
  AmountNotPaidPY,
  AmountPaidPY,
  ApplicationUnder1to9Above,
  BorrowedFund,
  Corpus,
  CostOfAssetExpUS111A as NewAsset,
  DonationOtherThanTrust,
  DonationToAnyPerson,
  IncAccumulatedEarlierYr,
  IncDeemdPrcdngYr,
  ReplacedAsset,
  TotalA,
} from '../schedules/application/fields';
import { isInA } from '../schedules/application/shared';
import { Agreement } from '../schedules/balance-sheet/fields';
import { Local } from '../schedules/contributions/fields';
import { ScheduleD } from '../schedules/deemed-application/fields';
import { Borrowings, CorpusFunds } from '../schedules/funds/fields';
import { capitalPart, formsAreDue, isTooLateForForm10, unapplied } from './application-totals';
import { exemptIncomeChecks, unappliedChecks } from './exempt-checks';
import { TIDeductions } from './exempt-fields';

/**
 * Whether some income is taxed, or will be unless Form 10 names it. Only then can more spending on the objects save
 * tax, so only then do the warnings ask for it.
 */
const mayCountMore = any(greater(unapplied, 0), greater(TIDeductions.LeftForForm10, 0));

const nothingSpent = warn(exemptIncomeChecks.TIDeductions_Temp_A1_sch_A, {
  brokenWhen: all(
    greater(TIDeductions.LeftForForm10, 0),
    equal(TotalA.Total, 0),
    not(isConfirmed('schedule_A_itr7')),
  ),
  says: [
    `Schedule A shows nothing spent on the objects, so ${rupees(TIDeductions.LeftForForm10)} will be taxed. What was spent belongs there, also salaries and rent. Was ${previousYear} a year without any such spending?`,
    `अनुसूची ए में उद्देश्यों पर कोई खर्च नहीं है, इसलिए ${rupees(TIDeductions.LeftForForm10)} पर कर लगेगा। जो खर्च हुआ वह वहाँ आता है, वेतन और किराया भी। क्या वर्ष ${previousYear} बिना ऐसे किसी खर्च के रहा?`,
  ],
  at: [TotalA.Total],
});

// ---- Bought on a loan, but entered with the own money and the instalments alone

const isLoanBeyondBought = greater(capitalPart(BorrowedFund), TotalA.Capital);
const boughtOnLoan = [
  warn(BorrowedFund.Capital, {
    when: mustApplyIncome,
    brokenWhen: isLoanBeyondBought,
    says: [
      `${rupees(BorrowedFund.Total)} were spent out of loans, but A has only ${rupees(TotalA.Capital)} of capital expenditure. Enter there the whole price of what was bought on a loan. If loans paid for running costs, enter here only the capital part, or 0.`,
      `ऋण में से ${rupees(BorrowedFund.Total)} खर्च हुए, पर A में पूंजीगत व्यय केवल ${rupees(TotalA.Capital)} है। ऋण से खरीदी आस्ति का पूरा मूल्य वहाँ भरें। यदि ऋण में से चालू खर्च भी हुए, तो यहाँ केवल पूंजीगत भाग भरें, या 0।`,
    ],
  }),
  warn(BorrowedFund.Capital, {
    when: mustApplyIncome,
    brokenWhen: all(
      greater(capitalPart(BorrowedFund), 0),
      greater(total(capitalPart(BorrowedFund), Corpus.Capital), TotalA.Capital),
      not(isLoanBeyondBought),
    ),
    says: [
      `${rupees(BorrowedFund.Total)} were spent out of loans, and ${rupees(Corpus.Capital)} of corpus on capital expenditure, but A has only ${rupees(TotalA.Capital)} of it. Enter there the whole price of what both paid for, or in C 5 and here only the capital part.`,
      `ऋण में से ${rupees(BorrowedFund.Total)} खर्च हुए, और कॉर्पस में से ${rupees(Corpus.Capital)} का पूंजीगत व्यय हुआ, पर A में पूंजीगत व्यय केवल ${rupees(TotalA.Capital)} है। दोनों से खरीदी आस्ति का पूरा मूल्य वहाँ भरें, या C 5 में और यहाँ केवल पूंजीगत भाग।`,
    ],
  }),
];
export const lacksBoughtOnLoan = any(...boughtOnLoan.map(isOpen));

// ---- What was sold may have been replaced: then its gain counts as applied

export const hasBothPrices = all(greater(ReplacedAsset.OldPrice, 0), greater(ReplacedAsset.NewPrice, 0));
/** New assets that count as a replacement (section 11(1A)). For institutions a deposit does not. */
const replacements: [isUnder: Test, english: string, hindi: string][] = [
  [
    isSection11,
    'new assets, units or bank deposits of six months or more',
    'नई आस्ति, यूनिट या छह मास या अधिक की बैंक जमा में लगा',
  ],
  [
    not(isSection11),
    'a new asset for the objects, not into units or a deposit',
    'उद्देश्यों की नई आस्ति में लगा, न कि यूनिट या जमा में',
  ],
];
const maybeReplaced = replacements.map(([isUnder, english, hindi]) =>
  warn(ReplacedAsset.OldPrice, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      greater(ScheduleAI.NetConsdrnTrnsfrCapAsst, 0),
      equal(NewAsset.Capital, 0),
      not(hasBothPrices),
      mayCountMore,
      isUnder,
    ),
    says: [
      `The gain of ${rupees(ScheduleAI.NetConsdrnTrnsfrCapAsst)} counts as spent where the price went into ${english}: then enter both prices here. Did all of the price go elsewhere?`,
      `${rupees(ScheduleAI.NetConsdrnTrnsfrCapAsst)} का अभिलाभ वहाँ खर्च में गिना जाता है जहाँ विक्रय मूल्य ${hindi}: तब यहाँ दोनों मूल्य भरें। क्या पूरा मूल्य कहीं और लगा?`,
    ],
    causes: [
      [
        [
          'Something else was sold, too, and not replaced: enter also the gain on what was replaced',
          'कुछ और भी बिका, जिसके बदले कुछ नहीं लिया गया: जिसके बदले लिया गया, उस पर अभिलाभ भी भरें',
        ],
        ReplacedAsset.Gain,
      ],
    ],
  }),
);

// ---- Gifts that never count, and come off although part A may not hold them

/**
 * Lines for gifts that do not count as application. Scholarships and the like are often entered there by mistake, so a
 * warning asks about each amount.
 */
const uncounted: [gift: typeof DonationOtherThanTrust, says: Text][] = [
  [
    DonationOtherThanTrust,
    [
      `These ${rupees(DonationOtherThanTrust.Total)} only come off here. Does a line of part A hold them, too? If not, they belong in A 10 as well.`,
      `ये ${rupees(DonationOtherThanTrust.Total)} यहाँ केवल घटते हैं। क्या ये भाग A की किसी पंक्ति में भी हैं? यदि नहीं, तो ये A 10 में भी आते हैं।`,
    ],
  ],
  [
    DonationToAnyPerson,
    [
      `These ${rupees(DonationToAnyPerson.Total)} only come off here. Does a line of part A hold them, too? If not, they belong in A 10 as well. Help to persons that the objects provide for belongs in part A alone.`,
      `ये ${rupees(DonationToAnyPerson.Total)} यहाँ केवल घटते हैं। क्या ये भाग A की किसी पंक्ति में भी हैं? यदि नहीं, तो ये A 10 में भी आते हैं। उद्देश्यों के अनुसार व्यक्तियों को दी गई सहायता केवल भाग A में आती है।`,
    ],
  ],
];
const uncountedGifts = uncounted.map(([{ Revenue, Total }, says]) =>
  warn(Revenue, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(greater(Total, 0), not(isInA(Total)), mayCountMore),
    says,
  }),
);

/**
 * Asks for last year's bills that were paid this year, because they count as applied this year. An organisation in its
 * first year has no older bills.
 */
const oldBills = warn(AmountPaidPY.Revenue, {
  when: isYes(Applies.exemptIncome),
  brokenWhen: all(
    greater(AmountNotPaidPY.Total, 0),
    equal(AmountPaidPY.Total, 0),
    not(atLeast(OrgFirmInfo.DateOFFormOrIncorp, days.yearBegins)),
    mayCountMore,
  ),
  says: [
    `E takes off ${rupees(AmountNotPaidPY.Total)} of this year's unpaid bills. Older bills that were paid in ${previousYear}, and had not counted before, belong here. Is the balance sheet of ${en(days.lastYearEnds)} free of such bills?`,
    `E में इस वर्ष के ${rupees(AmountNotPaidPY.Total)} के अदत्त बिल घटते हैं। जो पुराने बिल ${previousYear} में चुकाए गए, और पहले नहीं गिने गए थे, वे यहाँ आते हैं। क्या ${hi(days.lastYearEnds)} का तुलनपत्र ऐसे बिलों से मुक्त है?`,
  ],
});

/**
 * Money of earlier years, and the schedules in which its spending is entered. That spending is subtracted from part A,
 * so a warning asks whether part A includes it.
 */
const earlierMoney = [
  [IncAccumulatedEarlierYr, ScheduleI.AmountAppliedDuringYear],
  [IncDeemdPrcdngYr, ScheduleD.AmountAppliedCurrAY],
  [Corpus, CorpusFunds.AppliedPY],
] as const;
const spentBeside = earlierMoney.map(([source]) =>
  warn(source.Capital, {
    when: isYes(Applies.exemptIncome),
    // A user who has entered capital expenditure in one of these lines has looked at all of part C, so the warning is
    // not shown any more.
    brokenWhen: all(
      greater(source.Total, 0),
      equal(total(...earlierMoney.map(([{ Capital }]) => Capital)), 0),
      mayCountMore,
    ),
    says: [
      `${rupees(source.Total)} are taken off part A here. Does A hold this spending, too? Without it income is taxed. What of it was capital expenditure belongs here.`,
      `यहाँ भाग A में से ${rupees(source.Total)} घटते हैं। क्या यह व्यय A में भी है? उसके बिना आय पर कर लगता है। उसमें से जो पूंजीगत व्यय था, वह यहाँ आता है।`,
    ],
  }),
);

// ---- Form 10

const isIncomeLeft = all(
  isYes(Applies.exemptIncome),
  greater(TIDeductions.LeftForForm10, 0),
  // An organisation that has ended and handed over all its assets can't spend the rest later, so it is not asked about
  // Form 10.
  not(isYes(Agreement.IsNothingLeft)),
);
/**
 * Whether the general question about unspent income is asked. It waits for the more specific warnings, because
 * correcting these may reduce the unspent income.
 */
const isLeftAsked = all(
  isIncomeLeft,
  not(
    any(
      hasLoanAsIncome,
      ...[nothingSpent, ...boughtOnLoan, ...maybeReplaced, ...uncountedGifts, oldBills, ...spentBeside].map(
        isOpen,
      ),
    ),
  ),
);
const areFormsInTime = atMost(today, formsAreDue);
const mayBeFurnished = all(not(areFormsInTime), not(isTooLateForForm10));
export const namesPartInForm10 = all(isIncomeLeft, greater(TIDeductions.AmtFulfilledUs11_2, 0));

/**
 * Whether the result recommends Form 10. It does so even while warnings are open, because the user reads the result
 * before he pays the tax.
 */
export const canForm10Help = all(isIncomeLeft, areFormsInTime);
/** Whether the result recommends Form 9A. An updated return can't reduce the tax, so there the form would not help. */
export const canForm9AHelp = all(isIncomeLeft, isTooLateForForm10, not(isYes(Applies.updated)));

type Cause = [says: Text, at: Field];
const lastDay = dayOf(TIDeductions.LastDayOfForm10);

/**
 * What the warning says about Form 10. This depends on whether the last day for the form has passed, and on whether a
 * part of the income is already entered as covered by a Form 10.
 */
const forForm10: [when: Test, says: Text][] = [
  [
    all(areFormsInTime, not(namesPartInForm10)),
    [
      `Money to be spent within ${terms.yearsOfAccumulation} years: furnish Form 10 by ${lastDay}, and enter its amount in line 6 vi`,
      `${terms.yearsOfAccumulation} वर्ष के भीतर खर्च होने वाली राशि: ${lastDay} तक प्रपत्र 10 प्रस्तुत करें, और उसकी राशि पंक्ति 6 vi में भरें`,
    ],
  ],
  [
    all(areFormsInTime, namesPartInForm10),
    [
      `More money for Form 10: enter in line 6 vi all that it names; for more, furnish another by ${lastDay}, and enter the total of both`,
      `प्रपत्र 10 के लिए और राशि: पंक्ति 6 vi में वह पूरी राशि भरें जो उसमें है; उससे अधिक के लिए ${lastDay} तक एक और प्रस्तुत करें, और दोनों की कुल राशि भरें`,
    ],
  ],
  [
    all(mayBeFurnished, not(namesPartInForm10)),
    [
      `Money in a Form 10 that was furnished by ${lastDay}, or whose delay was condoned: enter its amount in line 6 vi. One furnished now counts only once its delay is condoned (section 119(2)(b))`,
      `उस प्रपत्र 10 की राशि जो ${lastDay} तक प्रस्तुत हुआ या जिसके विलंब की माफी मिली: उसे पंक्ति 6 vi में भरें। अब प्रस्तुत प्रपत्र 10 विलंब की माफी के बाद ही गिना जाता है (धारा 119(2)(ख))`,
    ],
  ],
  [
    all(mayBeFurnished, namesPartInForm10),
    [
      'More money in a Form 10 that was in time, or whose delay was condoned: enter all that it names in line 6 vi',
      'उस प्रपत्र 10 में और राशि जो समय पर प्रस्तुत हुआ या जिसके विलंब की माफी मिली: उसकी पूरी राशि पंक्ति 6 vi में भरें',
    ],
  ],
];

/** What the warning says about Form 9A, which exists under section 11 only. */
const forForm9A: Cause = [
  [
    `Income that was not received in ${previousYear}, or is spent in ${assessmentYear}: enter in line 6 iv what Form 9A names`,
    `जो आय ${previousYear} में प्राप्त नहीं हुई, या ${assessmentYear} में खर्च होती है: जो राशि प्रपत्र 9क में है उसे पंक्ति 6 iv में भरें`,
  ],
  TIDeductions.AmtDeemedForCharitable,
];

/**
 * Causes that the warning names for users who have no money left: some spending is missing, or an amount was entered
 * that is not income of the year.
 */
const notLeft: Cause[] = [
  [
    [
      'Spending that part A of Schedule A lacks: it holds all in full, with buildings and repairs, what the books set off against grants or fees, and what part C takes off',
      'खर्च जो अनुसूची ए के भाग A में छूट गया: वहाँ पूरा खर्च आता है, भवन और मरम्मत का भी, वह भी जो बहियों में अनुदान या शुल्क से घटाकर दिखाया गया, और वह भी जो भाग C में घटता है',
    ],
    TotalA.Total,
  ],
  [
    [
      `Last year’s unpaid bills that were paid in ${previousYear}, and had not counted before: enter them in line F of Schedule A`,
      `पिछले वर्ष के बकाया बिल जो ${previousYear} में चुकाए गए, और पहले नहीं गिने गए थे: उन्हें अनुसूची ए की पंक्ति F में भरें`,
    ],
    AmountPaidPY.Revenue,
  ],
  [
    [
      'Loans repaid, or corpus put back, out of this year’s income: enter that in part A2 or A1 of Schedule J',
      'इस वर्ष की आय में से चुकाया गया ऋण, या कॉर्पस में वापस डाली गई राशि: उसे अनुसूची जे के भाग A2 या A1 में भरें',
    ],
    Borrowings.Repayment,
  ],
  [
    [
      'Donations for the corpus, entered twice or only promised, unused goods, land, shares or gold, or grants to be given back (A ii a of Schedule VC)',
      'कॉर्पस के लिए मिले, दो बार भरे गए या केवल वचन वाले संदान, बचा सामान, भूमि, शेयर या सोना, या लौटाए जाने वाले अनुदान (अनुसूची वीसी का A ii a)',
    ],
    Local.GrantsReceivedFormGovt,
  ],
  [
    [
      'Other income that was entered twice, waived fees, a loan, or more than the profit of a shop or sold asset (Schedule AI)',
      'अन्य आय जो दो बार भरी गई, माफ किया गया शुल्क, ऋण, या दुकान या बेची गई आस्ति के लाभ से अधिक राशि (अनुसूची एआई)',
    ],
    ScheduleAI.RecptMainObj,
  ],
];

const byForms: [when: Test, causes: Cause[]][] = [
  ...forForm10.flatMap(([when, says]): [Test, Cause[]][] => {
    const cause: Cause = [says, TIDeductions.AmtFulfilledUs11_2];
    return [
      [all(when, isSection11), [cause, forForm9A]],
      [all(when, not(isSection11)), [cause]],
    ];
  }),
  [isTooLateForForm10, [forForm9A]],
];

/**
 * Only the causes depend on the date. The question itself is the same before and after the last day for Form 10, so
 * that a user who has confirmed it is not asked again.
 */
const incomeLeft = byForms.map(([when, causes]) =>
  warn(unappliedChecks.PartB_TI_Temp_397_TotalTI, {
    brokenWhen: all(isLeftAsked, when),
    says: [
      `${rupees(TIDeductions.LeftForForm10)} of the income is neither applied to the objects nor set apart. Is it to be taxed?`,
      `आय में से ${rupees(TIDeductions.LeftForForm10)} न उद्देश्यों के लिए उपयोजित हैं, न अलग रखे गए। क्या उन पर कर देना है?`,
    ],
    causes: [...causes, ...notLeft],
    at: [TIDeductions.AmtFulfilledUs11_2],
  }),
);
export const isForm10Open = all(isIncomeLeft, not(isTooLateForForm10), not(isSaidRight(incomeLeft[0])));

export const unspentRules = rules(
  nothingSpent,
  boughtOnLoan,
  maybeReplaced.flatMap((warning) => fact([ScheduleAI.NetConsdrnTrnsfrCapAsst, warning.field], warning)),
  uncountedGifts.flatMap((warning) => fact([ApplicationUnder1to9Above.Revenue, warning.field], warning)),
  oldBills,
  earlierMoney.flatMap(([, spending], i) => fact([spending, spentBeside[i].field], spentBeside[i])),
  incomeLeft,
);
