import { days, previousYear, terms } from '../../law/year';
import {
  all,
  any,
  anyRow,
  atLeast,
  atMost,
  check,
  compute,
  en,
  equal,
  fact,
  formula,
  greater,
  hi,
  ifElse,
  isEmpty,
  isFilled,
  isNamed,
  isNo,
  isOpen,
  isYes,
  less,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  percentOf,
  rules,
  rupees,
  total,
  warn,
  type Field,
  type Part,
  type Test,
  type Text,
} from '../define';
import { mayHaveProfitAlone } from '../general/trade-shared';
import { Applies, mustApplyIncome, ScheduleWizard } from '../ticks';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { hasEnded } from '../schedules/accumulated-income/shared';
import { AccretedIncome } from '../schedules/accreted-income/fields';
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
  BorrowedFund,
  Corpus,
  CostOfAssetExpUS111A as NewAsset,
  DonationsOthCorpus_us_23C,
  IncAccumulatedEarlierYr,
  IncDeemdPrcdngYr,
  IncOfEarlierYrUpto15Per,
  OtherThanCorpus,
  OthersIncDtls as OtherSource,
  Overspent,
  ReplacedAsset,
  TotalA,
} from '../schedules/application/fields';
import { isAlsoInA, isAmong, objects } from '../schedules/application/shared';
import { Agreement, CurrentAssetsLoanAdv } from '../schedules/balance-sheet/fields';
import { Foreign, Local } from '../schedules/contributions/fields';
import { Borrowings, CorpusFunds, ScheduleJUs11_5Dtls as Investment } from '../schedules/funds/fields';
import { Houses } from '../schedules/house-property/fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { disallowedPayments, freelySetApart, unapplied } from '../total-income/application-totals';
import { exemptIncomeChecks } from '../total-income/exempt-checks';
import { PartB_TI, TIAdditions, TIDeductions } from '../total-income/exempt-fields';
import { sharedChecks } from '../total-income/checks';
import { hasBothPrices } from '../total-income/unspent-shared';
import { lacksLoans, spentOfLoan } from './funds';
import { rentInScheduleHP } from './income-of-trust';
import { MODE_OF_INVESTMENT } from '../options/investments';

const isUnappliedTaxed = greater(unapplied, 0);
/** Whether income would be taxed if the application were lower by this amount. */
const isNeeded = (amount: Part) =>
  greater(
    formula`${PartB_TI.IncToBeApplied} - ${freelySetApart} + ${amount}`,
    formula`${TIDeductions.TotalDeductions} - ${TIDeductions.AmtAccumulatedForCharitable}`,
  );

const { CurrentLiabilities, Provisions } = CurrentAssetsLoanAdv;
const unpaid = [CurrentLiabilities, Provisions];
/**
 * The unpaid amounts that the balance sheet can show (current liabilities, provisions or both), as the warning names
 * them.
 */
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

/**
 * Warns if a line from A 2 to A 10 of Schedule A repeats the amount `counted`, which already counts as application
 * elsewhere.
 */
const countsElsewhere = (
  there: Field,
  counted: Field,
  says: Text,
  when: Test = isYes(Applies.exemptIncome),
) =>
  objects.flatMap(({ Capital }) =>
    fact([there, Capital], warn(Capital, { when, brokenWhen: isAmong(counted, [Capital]), says })),
  );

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

/**
 * Creates a warning at a row of line C 7 (“other sources”) of Schedule A whose amount probably does not belong there.
 */
const isOtherSource = (mayBeNone: Test, says: Text) =>
  warn(OtherSource.OthNatOfInc, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(mayBeNone, isUnappliedTaxed),
    says,
  });

/**
 * All income of the year that may have been spent. What line 4 of Schedule 115BBI taxes was taken out of the income to
 * be applied, and the warnings below would otherwise ask for it as missing income.
 */
const incomeOfYear = total(PartB_TI.IncToBeApplied, Schedule115BBI.DeemedIncSec1023COr131D);

/**
 * Warns if repaid loans and corpus that was put back exceed the income. The general warning would look for the mistake
 * in Schedule A, but these amounts come from Schedule J.
 */
const repaysBeyondIncome = warn(sharedChecks.TIDeductions_Temp_AmtAppForCharitablePurposeRepayment, {
  when: isYes(Applies.exemptIncome),
  brokenWhen: greater(
    total(TIDeductions.AmtAppForCharitablePurposeRepayment, TIDeductions.AmtAppliedSpecifiedMode),
    incomeOfYear,
  ),
  says: [
    `${rupees(TIDeductions.AmtAppForCharitablePurposeRepayment)} of repaid loans and ${rupees(TIDeductions.AmtAppliedSpecifiedMode)} put back into the corpus exceed this year's income. Only what it paid counts: lower them in Schedule J, A1 and A2, or add missing income.`,
    `चुकाए गए ऋण के ${rupees(TIDeductions.AmtAppForCharitablePurposeRepayment)} और कॉर्पस में वापस डाले गए ${rupees(TIDeductions.AmtAppliedSpecifiedMode)} मिलकर इस वर्ष की आय से अधिक हैं। केवल इस आय से चुकाई राशि गिनी जाती है: उन्हें अनुसूची जे के भाग A1 और A2 में घटाएँ, या छूटी आय भरें।`,
  ],
  compared: [PartB_TI.IncToBeApplied, Schedule115BBI.DeemedIncSec1023COr131D],
  at: [Borrowings.Repayment],
});

/**
 * Whether another warning already names the likely cause, such as missing income. The general warning that more was
 * applied than earned is then not shown.
 */
const isCauseToldElsewhere = any(
  isOpen(repaysBeyondIncome),
  isOpen(lacksLoans),
  anyRow(Borrowings, isOpen(spentOfLoan)),
  anyRow(Houses, isOpen(rentInScheduleHP)),
);

type Cause = [says: Text, at: Field];
/**
 * Amounts that part A of Schedule A may include by mistake, since they were not spent out of this year's income. The
 * warning names only the first one for which the return has evidence.
 */
const notSpent: [mayBeIt: Test, causes: Cause[]][] = [
  [
    all(
      greater(TIDeductions.AmtDeemedForCharitable, 0),
      atLeast(TIDeductions.AmtDeemedForCharitable, Overspent.BeyondIncome),
      atMost(TIDeductions.AmtDeemedForCharitable, PartB_TI.IncToBeApplied),
    ),
    [
      [
        [
          'Form 9A in line 6 iv for income that the return lacks, such as a grant not yet received: enter it in Schedule VC or AI, too, or lower line 6 iv',
          'पंक्ति 6 iv में प्रपत्र 9क की वह आय जो विवरणी में नहीं है, जैसे अभी न मिला अनुदान: उसे अनुसूची वीसी या एआई में भी भरें, या पंक्ति 6 iv घटाएँ',
        ],
        TIDeductions.AmtDeemedForCharitable,
      ],
    ],
  ],
  [
    all(greater(NewAsset.Capital, 0), less(ReplacedAsset.AmongObjects, ReplacedAsset.NewPrice)),
    [
      [
        [
          'The whole price of the new asset in A 2 to A 10 of Schedule A: only what it cost beyond the price of the old one belongs there',
          'अनुसूची ए के A 2 से A 10 में नई आस्ति का पूरा मूल्य: वहाँ केवल वह राशि आती है जो पुरानी आस्ति के विक्रय मूल्य के अतिरिक्त लगी',
        ],
        ReplacedAsset.AmongObjects,
      ],
    ],
  ],
  [
    // An investment is not spending, so its amount should not be in part A as well. Buildings are the exception.
    anyRow(
      Investment,
      all(
        notEqual(Investment.ModeOfInvestment, MODE_OF_INVESTMENT.property),
        any(
          isAlsoInA(Investment.AmtOfInvestment, 'Revenue'),
          isAlsoInA(Investment.AmtOfInvestment, 'Capital'),
        ),
      ),
    ),
    [
      [
        [
          'An investment of part B of Schedule J, whose amount stands in A 2 to A 10 of Schedule A, too: a deposit is not spent',
          'अनुसूची जे के भाग B का विनिधान, जिसकी राशि अनुसूची ए के A 2 से A 10 में भी है: जमा राशि व्यय नहीं है',
        ],
        TotalA.Total,
      ],
    ],
  ],
  [
    mayHaveProfitAlone,
    [
      [
        [
          'Running costs in part A of a business of which only the profit is income',
          'भाग A में उस कारबार का चालू खर्च जिसका केवल लाभ आय में है',
        ],
        TotalA.Total,
      ],
    ],
  ],
  [greater(TotalA.Total, 0), []],
];
const notOfThisYear: Cause[] = [
  [
    [
      'Income that is missing, such as fees or interest: it belongs in Schedule AI',
      'छूटी हुई आय, जैसे शुल्क या ब्याज: वह अनुसूची एआई में आती है',
    ],
    ScheduleAI.RecptMainObj,
  ],
  [
    [
      'A grant of this year that the books show as a liability: it belongs in Schedule VC (if it must be given back when unspent, see A ii a there)',
      'इस वर्ष का अनुदान जो बहियों में दायित्व के रूप में दिखता है: वह अनुसूची वीसी में आता है (जो खर्च न होने पर लौटाना है, उसके लिए वहाँ A ii a देखें)',
    ],
    Local.GrantsReceivedFormGovt,
  ],
  [
    [
      `Bills not paid by ${en(days.yearEnds)}: they belong in E, too, and count in F of the year in which they are paid`,
      `${hi(days.yearEnds)} तक न चुकाए गए बिल: वे E में भी आते हैं, और जिस वर्ष चुकाए जाएँ, उस वर्ष F में गिने जाते हैं`,
    ],
    AmountNotPaidPY.Revenue,
  ],
  [
    [
      'New deposits in part A of Schedule A, or depreciation of assets whose price has counted: they do not belong there',
      'अनुसूची ए के भाग A में नई जमा राशियाँ, या उन आस्तियों का अवक्षयण जिनका मूल्य गिना जा चुका है: वे वहाँ नहीं आते',
    ],
    TotalA.Total,
  ],
  [
    [
      'Money that was put aside in earlier years, such as an old deposit: what it paid for belongs in C 4, too (corpus: Schedule J; Form 10: Schedule I; Form 9A: Schedule D)',
      'पिछले वर्षों में अलग रखी गई राशि, जैसे पुरानी जमा: उससे हुआ व्यय C 4 में भी आता है (कॉर्पस: अनुसूची जे; प्रपत्र 10: अनुसूची "आई"; प्रपत्र 9क: अनुसूची डी)',
    ],
    IncOfEarlierYrUpto15Per.Revenue,
  ],
  [
    [
      "Another source, such as residents' deposits: what it paid for belongs in C 7, too (a loan: part A2 of Schedule J)",
      'कोई अन्य स्रोत, जैसे निवासियों की जमा राशि: उससे हुआ व्यय C 7 में भी आता है (ऋण: अनुसूची जे का भाग A2)',
    ],
    OtherSource.OthNatOfInc,
  ],
];

const disallowedElsewhere = [
  [TIAdditions.AmtDsllwblUs111RWS40AIA, 'Line 7 iv of Part B1', 'भाग ख1 की पंक्ति 7 iv'],
  [TIAdditions.AmtDsllwblUs111RWS40A3, 'Line 7 v of Part B1', 'भाग ख1 की पंक्ति 7 v'],
  [Schedule115BBI.DeemedIncSec1023COr131C, 'Line 3 of Schedule 115BBI', 'अनुसूची 115खखझ की पंक्ति 3'],
] as const;

/**
 * The gain on a replaced asset: the one entered for it, else the gain in Schedule AI, which covers all sales. A 0
 * counts as not entered, since many users type 0 in fields that do not concern them.
 */
const gainOnReplaced = ifElse(
  greater(ReplacedAsset.Gain, 0),
  ReplacedAsset.Gain,
  ScheduleAI.NetConsdrnTrnsfrCapAsst,
);

/** Whether line A 11 has less than both prices: then the user has told which part of the gain counts. */
const tellsGainOnReplaced = all(
  isFilled(NewAsset.Capital),
  less(NewAsset.Capital, lowerOf(ReplacedAsset.OldPrice, ReplacedAsset.NewPrice)),
);
/**
 * Whether the gain may come from the sale whose price was entered. If nothing was bought after it, a gain above that
 * price comes from other sales, unless line A 11 claims the whole price, or the gain is little higher: the costs of the
 * sale may have been taken off the price alone.
 */
const mayBeOfThisSale = any(
  greater(ReplacedAsset.NewPrice, 0),
  atLeast(NewAsset.Capital, ReplacedAsset.OldPrice),
  atMost(gainOnReplaced, percentOf(110, ReplacedAsset.OldPrice)),
);
/** Whether the gain may be the whole price of the sold asset, or the gain on several sales. */
const mayBeWholePrice = all(
  greater(ReplacedAsset.OldPrice, 0),
  any(
    equal(ScheduleAI.NetConsdrnTrnsfrCapAsst, ReplacedAsset.OldPrice),
    all(atLeast(gainOnReplaced, ReplacedAsset.OldPrice), not(tellsGainOnReplaced), mayBeOfThisSale),
  ),
);

/**
 * For each way in which a body can end: the reason why its assets are taxed although the user answered that only
 * registered or approved bodies got them. The warning offers it as a possible cause.
 */
const endings: [isEnd: Test, taxes: Text][] = [
  [
    // An imported return may lack the way in which the body ended; it is then treated as dissolved.
    any(isEmpty(AccretedIncome.Event), equal(AccretedIncome.Event, 'DISSOLVED')),
    [
      `Others got some, or these bodies only after ${terms.monthsAfterDissolution} months from the end of the month in which it ended: answer Yes there`,
      `कुछ औरों को मिला, या इन निकायों को उसके बंद होने के मास के अंत से ${terms.monthsAfterDissolution} मास के बाद मिला: वहाँ "हाँ" चुनें`,
    ],
  ],
  [
    equal(AccretedIncome.Event, 'MERGED'),
    [
      'Yes, the body with which it merged is neither registered nor approved, or has other objects: answer Yes there',
      'हाँ, जिस निकाय में विलयन हुआ वह न पंजीकृत है, न अनुमोदित, या उसके उद्देश्य भिन्न हैं: वहाँ "हाँ" चुनें',
    ],
  ],
];

export default rules(
  /**
   * A new asset that was bought with the price of an old one. Only what it cost beyond that price was spent out of
   * income, and belongs in A 2 to A 10 of Schedule A.
   */
  fact(
    [ScheduleAI.NetConsdrnTrnsfrCapAsst, NewAsset.Capital],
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
      // Once both prices are entered, the computed amount replaces a 0 that the user typed before.
      { proposes: true, replacesZero: true },
    ),
    compute(
      ReplacedAsset.AmongObjects,
      notBelowZero(formula`${ReplacedAsset.NewPrice} - ${ReplacedAsset.OldPrice}`),
    ),
    check(NewAsset.Capital, {
      brokenWhen: greater(NewAsset.Capital, ScheduleAI.NetConsdrnTrnsfrCapAsst),
      says: [
        'This is more than the gain in Schedule AI, line 8. If the gain is missing there, enter it first. Here belongs at most that gain.',
        'यह अनुसूची एआई की पंक्ति 8 के अभिलाभ से अधिक है। यदि अभिलाभ वहाँ नहीं है, तो पहले उसे वहाँ भरें। यहाँ अधिकतम उतना ही अभिलाभ आता है।',
      ],
    }),
    warn(ScheduleAI.NetConsdrnTrnsfrCapAsst, {
      when: mustApplyIncome,
      brokenWhen: mayBeWholePrice,
      says: [
        `The sold asset brought ${rupees(ReplacedAsset.OldPrice)} in all, so its gain is mostly lower. Take off what it cost you or, if donated, the last owner who paid for it (before ${en(days.oldAssetsValued)}: its value then). Is it a tenancy right that nobody bought?`,
        `बेची गई आस्ति का पूरा विक्रय मूल्य ${rupees(ReplacedAsset.OldPrice)} था, इसलिए उसका अभिलाभ प्रायः इससे कम है। मूल्य में से संगठन की लागत घटाएँ या, आस्ति संदान में मिली हो तो, उस पिछले स्वामी की जिसने उसे अंतिम बार खरीदा (${hi(days.oldAssetsValued)} से पहले खरीदी हो, तो उस दिन का मूल्य)। क्या यह किराएदारी का अधिकार है जिसे किसी ने नहीं खरीदा?`,
      ],
      causes: [
        [
          [
            'Something else was sold, too: enter in A 11 of Schedule A the gain on what was replaced (if it had none, enter 0 in line A 11 of the table)',
            'कुछ और भी बिका: जिसके बदले कुछ लिया गया, उस पर अभिलाभ अनुसूची ए की A 11 में भरें (यदि अभिलाभ नहीं हुआ, तो तालिका की पंक्ति A 11 में 0 भरें)',
          ],
          ReplacedAsset.Gain,
        ],
      ],
      compared: [ReplacedAsset.Gain],
    }),
  ),
  countsElsewhere(
    NewAsset.Capital,
    ReplacedAsset.NewPrice,
    [
      `The new asset of A 11 cost the same ${rupees(ReplacedAsset.NewPrice)}. Is this something else? If not, only what it cost beyond the price of the old one belongs here.`,
      `A 11 की नई आस्ति का मूल्य भी ${rupees(ReplacedAsset.NewPrice)} है। क्या यह कुछ और है? यदि नहीं, तो यहाँ केवल वह राशि आती है जो पुरानी आस्ति के विक्रय मूल्य के अतिरिक्त लगी।`,
    ],
    all(isYes(Applies.exemptIncome), less(ReplacedAsset.AmongObjects, ReplacedAsset.NewPrice)),
  ),

  /**
   * The amount by which the application exceeds the income. A real deficit is rare: mostly part A includes amounts that
   * were not spent in this year, so the warnings below ask for them.
   */
  compute(
    Overspent.BeyondIncome,
    notBelowZero(
      formula`${total(TIDeductions.TotalDeductions, Schedule115BBI.IncSec111C)} - (${total(incomeOfYear, disallowedPayments)})`,
    ),
  ),
  repaysBeyondIncome,
  notSpent.map(([mayBeIt, causes], i) =>
    warn(exemptIncomeChecks.PartB_TI_Temp_TotalTI, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        greater(Overspent.BeyondIncome, 0),
        not(any(isCauseToldElsewhere, ...notSpent.slice(0, i).map(([earlier]) => earlier))),
        mayBeIt,
      ),
      says: [
        `The application exceeds this year's income by ${rupees(Overspent.BeyondIncome)}. Did money left from last year (in cash or the ordinary bank account), or from a farm, pay for all of that by ${en(days.yearEnds)}?`,
        `उपयोजन इस वर्ष की आय से ${rupees(Overspent.BeyondIncome)} अधिक है। क्या यह पूरी राशि ${hi(days.yearEnds)} तक पिछले वर्ष से बचे धन (नकद या सामान्य बैंक खाते में) से, या खेती के धन से, चुकाई गई?`,
      ],
      causes: [...causes, ...notOfThisYear],
      at: [TotalA.Total],
    }),
  ),

  /**
   * Schedule J already counts repaid loans and corpus that was put back. The same amount in Schedule A is probably the
   * same payment, but it can be a coincidence, so it is only a warning.
   */
  countsElsewhere(Borrowings.Repayment, TIDeductions.AmtAppForCharitablePurposeRepayment, [
    `Part A2 of Schedule J counts the same ${rupees(TIDeductions.AmtAppForCharitablePurposeRepayment)} of repaid loans as application. Is this the price of something bought or built in ${previousYear}, even on that loan? If not, it belongs only there.`,
    `अनुसूची जे के भाग A2 से भी चुकाए गए ऋण के ${rupees(TIDeductions.AmtAppForCharitablePurposeRepayment)} उपयोजन में गिने जाते हैं। क्या यह ${previousYear} में हुई खरीद या निर्माण का मूल्य है, चाहे वह उसी ऋण से हुआ हो? यदि नहीं, तो यह केवल वहाँ आता है।`,
  ]),
  countsElsewhere(CorpusFunds.AmtInvestedOrDeposited, TIDeductions.AmtAppliedSpecifiedMode, [
    `Part A1 of Schedule J counts the same ${rupees(TIDeductions.AmtAppliedSpecifiedMode)} put back into corpus as application. Is this the price of something bought or built in ${previousYear}, even out of corpus? If not, it belongs only there.`,
    `अनुसूची जे के भाग A1 से भी कॉर्पस में वापस डाले गए ${rupees(TIDeductions.AmtAppliedSpecifiedMode)} उपयोजन में गिने जाते हैं। क्या यह ${previousYear} में हुई खरीद या निर्माण का मूल्य है, चाहे वह कॉर्पस से हुआ हो? यदि नहीं, तो यह केवल वहाँ आता है।`,
  ]),
  /**
   * Old bills that were paid this year have a line of their own. The same amount in lines A 2 to A 10 of Schedule A is
   * probably the same payment, but this can be a coincidence, so it is only a warning.
   */
  warn(AmountPaidPY.Revenue, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: isAlsoInA(AmountPaidPY.Revenue, 'Revenue'),
    says: [
      `A 2 to A 10 hold the same ${rupees(AmountPaidPY.Revenue)}. Is that something else? If not, these bills of earlier years belong only here.`,
      `A 2 से A 10 में भी ${rupees(AmountPaidPY.Revenue)} हैं। क्या वह कुछ और है? यदि नहीं, तो पिछले वर्षों के ये बिल केवल यहाँ आते हैं।`,
    ],
  }),

  /**
   * Warns if line C 7 of Schedule A (“other sources”) repeats an amount of lines C 2 to C 6. Line C 7 is only for
   * sources without a line of their own, such as an insurance claim.
   */
  fact(
    [...sources, OtherSource.OthNatOfInc],
    isOtherSource(isAmong(OtherSource.Total, sources), [
      `C 2 to C 6 have the same ${rupees(OtherSource.Total)}. Is this other money? If not, it is taken off twice, and belongs only there.`,
      `C 2 से C 6 में भी ${rupees(OtherSource.Total)} हैं। क्या यह अलग धन है? यदि नहीं, तो वह दो बार घटता है, और केवल वहाँ आता है।`,
    ]),
  ),
  fact(
    [...fromSchedules, IncOfEarlierYrUpto15Per.Revenue],
    warn(IncOfEarlierYrUpto15Per.Revenue, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(isAmong(IncOfEarlierYrUpto15Per.Total, fromSchedules), isUnappliedTaxed),
      says: [
        `Another line of C has the same ${rupees(IncOfEarlierYrUpto15Per.Total)}. Is this other money? If not, it is taken off twice, and belongs only there.`,
        `C की एक अन्य पंक्ति में भी ${rupees(IncOfEarlierYrUpto15Per.Total)} हैं। क्या यह अलग धन है? यदि नहीं, तो वह दो बार घटता है, और केवल वहाँ आता है।`,
      ],
    }),
  ),
  /**
   * Accumulated income that was used this year is often entered as income again. A row with the same amount is accepted
   * if its name, such as “interest” or “sale”, shows that it is income.
   */
  fact(
    [ScheduleI.AmountAppliedDuringYear, OtherIncome.OthNatOfInc],
    warn(OtherIncome.OthNatOfInc, {
      when: mustApplyIncome,
      brokenWhen: any(
        namesOwnMoney,
        all(isAmong(OtherIncome.OthAmount, [IncAccumulatedEarlierYr.Total]), not(namesIncome)),
      ),
      says: [
        `Are these ${rupees(OtherIncome.OthAmount)} income of ${previousYear}? Money of earlier years, taken from a fund, deposit or accumulation, is no income again. Form 10 money that was not spent in time belongs in Schedule I.`,
        `क्या ये ${rupees(OtherIncome.OthAmount)} ${previousYear} की आय हैं? किसी निधि, जमा या संचय से निकाला गया पिछले वर्षों का धन फिर से आय नहीं है। प्रपत्र 10 की जो राशि समय पर खर्च नहीं हुई, वह अनुसूची "आई" में आती है।`,
      ],
    }),
  ),
  fact(
    [...incomes, OtherSource.OthNatOfInc],
    isOtherSource(any(isAmong(OtherSource.Total, incomes), namesGift), [
      `Did these ${rupees(OtherSource.Total)} come from a source that is no income, such as residents' deposits? If not, they do not belong here: what the ordinary bank account paid for stays in C 1, what an old deposit paid for in C 4.`,
      `क्या ये ${rupees(OtherSource.Total)} ऐसे स्रोत से आए जो आय नहीं है, जैसे निवासियों की जमा राशि? यदि नहीं, तो वे यहाँ नहीं आते: सामान्य बैंक खाते से हुआ खर्च C 1 में रहता है, पुरानी जमा से हुआ C 4 में आता है।`,
    ]),
  ),

  warn(ScheduleI.AmountAppliedDuringYear, {
    when: hasEnded,
    brokenWhen: all(equal(ScheduleI.AmountAppliedDuringYear, 0), greater(ScheduleI.AmountNotUtilized, 0)),
    says: [
      `${rupees(ScheduleI.AmountNotUtilized)} were not used in time, and will be taxed. What was spent on their purpose in ${previousYear} belongs here, and is not taxed. Was all of it still unspent on ${en(days.yearEnds)}?`,
      `${rupees(ScheduleI.AmountNotUtilized)} समय पर उपयोग नहीं हुए, और उन पर कर लगेगा। ${previousYear} में जो अपने प्रयोजन पर खर्च हुआ वह यहाँ आता है, और उस पर कर नहीं लगता। क्या ${hi(days.yearEnds)} को पूरी राशि बिना खर्च के बची थी?`,
    ],
  }),
  warn(CorpusFunds.AppliedPY, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      equal(CorpusFunds.AppliedPY, 0),
      greater(CorpusFunds.Investment_11_5, 0),
      less(total(CorpusFunds.Investment_11_5, CorpusFunds.Investment_11_5_Other), CorpusFunds.ClosingBlc),
      isNeeded(CorpusFunds.ClosingBlc),
    ),
    says: [
      `A part of the ${rupees(CorpusFunds.ClosingBlc)} of this corpus is not invested. What of it was spent in ${previousYear}, as on a building, belongs here. Did it all stay untouched in that year?`,
      `इस कॉर्पस के ${rupees(CorpusFunds.ClosingBlc)} का एक भाग विनिहित नहीं है। उसमें से ${previousYear} में जो खर्च हुआ, जैसे भवन पर, वह यहाँ आता है। क्या उस वर्ष पूरा कॉर्पस ज्यों का त्यों रहा?`,
    ],
  }),

  /**
   * Warns if the balance sheet shows debts, but no unpaid amounts of the year are entered here. This is no error:
   * liabilities are often something else, and provisions may come from earlier years.
   */
  owed.flatMap(([there, english, hindi]) =>
    fact(
      [...there, AmountNotPaidPY.Revenue],
      warn(AmountNotPaidPY.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: all(
          ...unpaid.map((each) => (there.includes(each) ? greater(each, 0) : equal(each, 0))),
          equal(AmountNotPaidPY.Total, 0),
          isNeeded(total(...unpaid)),
        ),
        says: [
          `The balance sheet has ${english}. What A holds of that does not count yet, and belongs here. Was everything in A paid by ${en(days.yearEnds)}?`,
          `तुलनपत्र में ${hindi} हैं। उनमें से जो A में है वह अभी नहीं गिना जाता, और यहाँ आता है। क्या A का पूरा व्यय ${hi(days.yearEnds)} तक चुका दिया गया था?`,
        ],
      }),
    ),
  ),

  /**
   * Payments that do not count as application, and benefits to founders and trustees, are taxed in lines of their own.
   * Warns if B 8 repeats such an amount; this is no error, since B 8 may also hold other payments.
   */
  disallowedElsewhere.flatMap(([there, english, hindi]) =>
    fact(
      [there, OtherDisallowed.Revenue],
      warn(OtherDisallowed.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: isAmong(there, [OtherDisallowed.Revenue]),
        says: [
          `${english} has the same ${rupees(there)}. Is this another payment? If not, it is taxed twice: delete it here, but leave it in part A.`,
          `${hindi} में भी ${rupees(there)} हैं। क्या यह कोई अन्य भुगतान है? यदि नहीं, तो उस पर दो बार कर लगता है: उसे यहाँ से हटाएँ, पर भाग A में रहने दें।`,
        ],
      }),
    ),
  ),
  /**
   * Free or cheaper medical treatment and teaching for founders are taxed here, and their other benefits, such as rent
   * or pay, in line 3 of Schedule 115BBI. Warns if both lines have the same amount.
   */
  fact(
    [Schedule115BBI.DeemedIncSec1023COr131C, TIAdditions.IncChargeableUs12_2],
    warn(TIAdditions.IncChargeableUs12_2, {
      brokenWhen: isAmong(TIAdditions.IncChargeableUs12_2, [Schedule115BBI.DeemedIncSec1023COr131C]),
      says: [
        `Line 3 of Schedule 115BBI has the same ${rupees(TIAdditions.IncChargeableUs12_2)}. Is that another benefit? If not, it belongs only here.`,
        `अनुसूची 115खखझ की पंक्ति 3 में भी ${rupees(TIAdditions.IncChargeableUs12_2)} हैं। क्या वह कोई अन्य लाभ है? यदि नहीं, तो वह केवल यहाँ आता है।`,
      ],
    }),
  ),

  /**
   * When a body was closed or merged, the rest of the year's income counts as applied only if it was given to
   * registered bodies. The warning asks for that donation.
   */
  warn(OtherThanCorpus.Revenue, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(isYes(Agreement.IsNothingLeft), greater(TIDeductions.LeftForForm10, 0)),
    says: [
      `${rupees(TIDeductions.MostAccumulated)} of this year's income was not spent. Enter here what registered bodies got of it as the organisation ended (approved institutions: A 1 ii), or income is taxed. Did others, such as members, get all of it?`,
      `इस वर्ष की आय में से ${rupees(TIDeductions.MostAccumulated)} खर्च नहीं हुए। संगठन समाप्त होने पर उनमें से जो पंजीकृत निकायों को मिला उसे यहाँ भरें (अनुमोदित संस्थाओं को: A 1 ii में), नहीं तो आय पर कर लगता है। क्या पूरी राशि औरों को मिली, जैसे सदस्यों को?`,
    ],
    causes: [
      [
        [
          'It paid bills of earlier years that had not counted: enter them in F',
          'उससे पिछले वर्षों के वे बिल चुकाए गए जो पहले नहीं गिने गए थे: उन्हें F में भरें',
        ],
        AmountPaidPY.Revenue,
      ],
      [
        [
          `It repaid a loan that was spent since ${en(days.corpusPutBack)}: enter that in part A2 of Schedule J`,
          `उससे वह ऋण चुकाया गया जो ${hi(days.corpusPutBack)} को या उसके बाद खर्च हुआ था: उसे अनुसूची जे के भाग A2 में भरें`,
        ],
        Borrowings.Repayment,
      ],
    ],
  }),

  /**
   * If only registered or approved bodies got the assets when the body ended, the tax of Schedule 115TD is not due.
   * Warns if the return has both that answer and the tax.
   */
  fact(
    [AccretedIncome.Event, Agreement.IsTaxedAtEnd],
    endings.map(([isEnd, taxes]) =>
      warn(AccretedIncome.Event, {
        brokenWhen: all(
          isNo(Agreement.IsTaxedAtEnd),
          isEnd,
          greater(AccretedIncome.AddIncPay115TDMarginalRate, 0),
        ),
        says: [
          `By “Sources of funds” only registered or approved bodies got the assets. Then this tax of ${rupees(AccretedIncome.AddIncPay115TDMarginalRate)} is not due. Change one of the two.`,
          `"निधियों के स्रोत" के अनुसार आस्तियाँ केवल पंजीकृत या अनुमोदित निकायों को मिलीं। तब ${rupees(AccretedIncome.AddIncPay115TDMarginalRate)} का यह कर देय नहीं है। दोनों में से एक बदलें।`,
        ],
        causes: [
          [
            [
              'They alone got all of it: untick Schedule 115TD',
              'सब कुछ केवल उन्हीं को मिला: अनुसूची 115नघ से निशान हटाएँ',
            ],
            ScheduleWizard.td115Flg,
          ],
          [taxes, Agreement.IsTaxedAtEnd],
        ],
      }),
    ),
  ),

  /**
   * Accumulated income that was given to another trust is taxed (section 11(3)(d)), so it must not be among the
   * donations from this year's income as well. Warns if both places have the same amount.
   */
  [OtherThanCorpus, DonationsOthCorpus_us_23C].flatMap((donation) =>
    fact(
      [ScheduleI.AmountCreditedTrust, donation.Revenue],
      warn(donation.Revenue, {
        when: isYes(Applies.exemptIncome),
        brokenWhen: all(
          greater(donation.Revenue, 0),
          anyRow(ScheduleI, equal(ScheduleI.AmountCreditedTrust, donation.Revenue)),
        ),
        says: [
          `Line 10 of Schedule I has the same ${rupees(donation.Revenue)}, given out of an accumulation: that does not count here. Is this another donation?`,
          `अनुसूची "आई" की पंक्ति 10 में भी ${rupees(donation.Revenue)} हैं, जो संचय में से दिए गए: वे यहाँ नहीं गिने जाते। क्या यह कोई अन्य संदान है?`,
        ],
      }),
    ),
  ),
);
