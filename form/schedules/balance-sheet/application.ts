/*
 * Collects the assets side of the balance sheet and compares it with the sources of funds. The
 * statement adds up the assets, `bothSides` shows the difference between the two totals, and the
 * checks judge that difference, an empty sheet and the amount in the modes of section 11(5). The
 * emptiness tests build on each other, so a change to `isNil` reaches the warnings for trusts and
 * for other bodies alike.
 */
import { days } from '../../../law/year';
import {
  all,
  any,
  uncounted,
  checks,
  compute,
  en,
  equal,
  fails,
  greater,
  group,
  hi,
  isYes,
  less,
  line,
  minus,
  not,
  notes,
  onlyWhen,
  page,
  rules,
  rupees,
  statement,
  total,
  warn,
  warns,
} from '../../define';
import { Applies, mustApplyIncome } from '../../ticks';
import { incomeBeforeExemption } from '../../whole-return';
import { ScheduleJUs11_5 } from '../funds/fields';
import {
  Agreement,
  ApplicationOfFunds as Funds,
  CurrentAssets,
  CurrentAssetsLoanAdv as Current,
  FixedAsset,
  OwnFund,
  SourcesOfFund,
} from './fields';

/**
 * Current liabilities and provisions are deducted within net current assets. Loans and advances of
 * 300 and current assets of 200, less liabilities of 100 and provisions of 50, bring 350 into the
 * total. The two uncounted lines repeat amounts that the lines above already hold, so counting
 * them would double the assets. They appear only if the schedule of funds applies.
 */
const application = statement(
  'Assets',
  'आस्तियाँ',
  line(
    '',
    Funds.TotalApplicationOfFunds,
    line('', FixedAsset.NetBlock),
    line('', Funds.Investments),
    line(
      '',
      Current.NetCurrAssets,
      line('', Current.Total, line('', Current.LoansAndAdvances), line('', CurrentAssets.TotCurrAssets)),
      minus('', Current.CurrentLiabilities),
      minus('', Current.Provisions),
    ),
    onlyWhen(isYes(Applies.funds), uncounted('', Funds.TotalAssets)),
    onlyWhen(isYes(Applies.funds), uncounted('', Funds.InvestmentUS11_5)),
    group(
      'Other application of funds',
      'निधियों का अन्य उपयोजन',
      line(
        '',
        Funds.TotalOther,
        line('', Funds.ExpenditureNotWrittenOff),
        line('', Funds.DeferredTaxAsset),
        line('', Funds.OtherAssets),
      ),
    ),
  ),
);

/**
 * The difference is sources less application: 1,000 against 1,200 gives -200, so a negative amount
 * means that sources are missing or assets are too high. A caller can pass another field for the
 * sources; the default is their total.
 */
export const bothSides = (sources = SourcesOfFund.TotSourceFund) =>
  statement(
    'Both sides',
    'दोनों पक्ष',
    line('', Agreement.Difference, line('', sources), minus('', Funds.TotalApplicationOfFunds)),
  );

/**
 * This total is gross. It takes current assets before liabilities and provisions, and leaves out
 * the other application of funds. With a net block of 400, investments of 100 and current assets
 * of 500 it is 1,000, even if net current assets are only 350. It is the upper limit for the
 * amount in the modes of section 11(5).
 */
export const assetRules = rules(
  compute(Funds.TotalAssets, total(FixedAsset.NetBlock, Funds.Investments, Current.Total)),
);

/**
 * Both totals must be 0. A sheet with only one side filled is not empty but unbalanced.
 */
const isNil = all(equal(SourcesOfFund.TotSourceFund, 0), equal(Funds.TotalApplicationOfFunds, 0));
/**
 * Whether the balance sheet of a trust is empty, as it may be after the trust was dissolved or merged. `IsNothingLeft`
 * still counts if the trust no longer claims its exemption.
 */
export const isBlank = all(any(mustApplyIncome, isYes(Agreement.IsNothingLeft)), isNil);
/**
 * Taking out the tick leaves only trusts that must apply their income and have not said that
 * nothing is left.
 */
const isStillEmpty = all(isBlank, not(isYes(Agreement.IsNothingLeft)));

/**
 * Tests for a total other than 0, so a negative one counts as entered, too.
 */
export const hasSources = not(equal(SourcesOfFund.TotSourceFund, 0));

/**
 * A difference of 10 either way passes, and 11 or -11 fails. The warning on Schedule J is held
 * back while the sheet is still empty, as the empty sheet would cause it anyway. The last check is
 * an error and not a warning, since a part cannot exceed the whole. `lacksScheduleJ` needs an
 * empty part B of Schedule J, and the warning it varies needs more there than here, so the two
 * cannot appear together.
 */
export const balanceChecks = checks({
  // Lines are rounded separately, so a small difference is allowed.
  TempEntityPDM2_Temp7: fails(
    any(greater(Agreement.Difference, 10), less(Agreement.Difference, -10)),
    [
      'Sources and application of funds differ by the amount under "Difference". Correct either side. If there is only a cash book, the rest is the organisation’s own fund: enter it under “Sources of funds”, in d.',
      'निधियों के स्रोत और उपयोजन में "अंतर" में दिखाई गई राशि का अंतर है। दोनों में से एक पक्ष सुधारें। यदि केवल रोकड़ बही है, तो शेष राशि संगठन की अपनी निधि है: उसे "निधियों के स्रोत" की पंक्ति d में भरें।',
    ],
    // While no sources are entered, a check on the page “Sources of funds” reports this instead.
    { when: hasSources, elsewhere: [OwnFund.TotalOtherReserve] },
  ),
  TempEntityPDM2_Temp1: warns(
    isStillEmpty,
    [
      `The balance sheet is still empty, as if the organisation had no money, property or debts on ${en(days.yearEnds)}. Was that so? If it had ended by then, tick that under “Sources of funds”: a tax may follow.`,
      `तुलनपत्र अभी खाली है, मानो ${hi(days.yearEnds)} को संगठन के पास न राशि थी, न संपत्ति, और न उस पर कोई ऋण। क्या ऐसा ही था? यदि वह तब तक समाप्त हो चुका था, तो "निधियों के स्रोत" में इसका निशान लगाएँ: इससे कर लग सकता है।`,
    ],
    { at: [Agreement.IsNothingLeft] },
  ),
  TempEntityPDM2_Temp2: warns(
    all(less(Funds.InvestmentUS11_5, ScheduleJUs11_5.TotalInvestmentAmt), not(isStillEmpty)),
    [
      `Schedule J lists ${rupees(ScheduleJUs11_5.TotalInvestmentAmt)} in the modes of section 11(5), but the line for these modes here has less. Is the difference only depreciation or a lower value?`,
      `अनुसूची जे में धारा 11(5) के ढंगों में ${rupees(ScheduleJUs11_5.TotalInvestmentAmt)} हैं, पर यहाँ इन ढंगों की पंक्ति में इससे कम राशि है। क्या यह अंतर केवल अवक्षयण या घटे हुए मूल्य का है?`,
    ],
    { when: isYes(Applies.funds) },
  ),
  ApplicationOfFunds_Temp_ApplicationOfFundsUS11_5: fails(
    greater(Funds.InvestmentUS11_5, Funds.TotalAssets),
    [
      'The amount in the modes of section 11(5) is more than the assets. Correct the amount.',
      'धारा 11(5) के ढंगों में राशि सभी आस्तियों से अधिक है। राशि सुधारें।',
    ],
  ),
});

/**
 * The same warning for all other bodies with income. It does not ask whether they had ended, since section 115TD taxes
 * trusts only.
 */
export const othersAreStillEmpty = warn(balanceChecks.TempEntityPDM2_Temp1, {
  when: not(mustApplyIncome),
  brokenWhen: all(greater(incomeBeforeExemption, 0), isNil, not(isYes(Agreement.IsNothingLeft))),
  says: [
    `The balance sheet is still empty, as if the organisation had no money, property or debts on ${en(days.yearEnds)}. Was that so?`,
    `तुलनपत्र अभी खाली है, मानो ${hi(days.yearEnds)} को संगठन के पास न राशि थी, न संपत्ति, और न उस पर कोई ऋण। क्या ऐसा ही था?`,
  ],
});

/** Only a warning: Schedule J may be empty if the only asset is the building that the organisation uses. */
export const lacksScheduleJ = warn(balanceChecks.TempEntityPDM2_Temp2, {
  when: isYes(Applies.funds),
  brokenWhen: all(greater(Funds.InvestmentUS11_5, 0), equal(ScheduleJUs11_5.TotalInvestmentAmt, 0)),
  says: [
    `Of the assets here ${rupees(Funds.InvestmentUS11_5)} are in the modes of section 11(5), but part B of Schedule J is empty. Bank balances, deposits, securities and buildings of the corpus belong there, too. Is all of it other land or buildings that the organisation uses?`,
    `यहाँ की आस्तियों में से ${rupees(Funds.InvestmentUS11_5)} धारा 11(5) के ढंगों में हैं, पर अनुसूची जे का भाग B खाली है। बैंक शेष, जमा, प्रतिभूतियाँ और कॉर्पस के भवन वहाँ भी आते हैं। क्या यह पूरी राशि ऐसी अन्य भूमि या भवनों की है जो संगठन के उपयोग में हैं?`,
  ],
});

/**
 * The edit path must stay the same as the one under which the edit page registers this page. The
 * body ends with the comparison and the checks, after the assets they judge.
 */
export default page('schedule_bs_itr7/Application_of_Funds_BS_ITR7', {
  title: ['Application of funds', 'निधियों का उपयोजन'],
  edit: 'schedule_bs_itr7/Edit_App_of_Funds_BS_ITR7',
  body: [
    ...notes(
      [
        `Copy the assets and current liabilities from your balance sheet on ${en(days.yearEnds)}.`,
        `${hi(days.yearEnds)} के तुलनपत्र से आस्तियाँ और चालू दायित्व यहाँ भरें।`,
      ],
      [
        'If you have only a cash book, list what the organisation owned and owed on that day.',
        'यदि केवल रोकड़ बही है, तो उस दिन संगठन के पास जो था और उस पर जो देय था, वह भरें।',
      ],
      [
        'Corpus, reserves and long-term loans belong under “Sources of funds”.',
        'कॉर्पस, आरक्षितियाँ और दीर्घकालिक ऋण "निधियों के स्रोत" में आते हैं।',
      ],
    ),
    application,
    bothSides(),
    balanceChecks,
  ],
});
