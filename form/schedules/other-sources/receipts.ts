/** Winnings and dividends by the period of receipt, with the checks of their totals. */
import {
  any,
  all,
  atMost,
  checkLine,
  checks,
  compute,
  entity,
  equal,
  fails,
  formula,
  greater,
  grid,
  isOneOf,
  less,
  line,
  not,
  notBelowZero,
  notEqual,
  onlyWhen,
  periodsOf,
  rules,
  rupees,
  section,
  shownWhen,
  silent,
  sum,
  total,
  warns,
  type CodeOf,
  type Entity,
  type Field,
  type Formula,
  type Line,
  type Text,
} from '../../define';
import { type SPECIAL_SOURCES, type TREATY_ITEMS } from '../../options/other-sources';
import { columnsOf, split } from '../../periods';
import { FilingStatus } from '../../general/fields';
import { isNonResident } from '../../general/shared';
import {
  DividendDTAA as AtTreatyRates,
  DividendIncUs115A1aA,
  DividendIncUs115A1ai,
  DividendIncUs115AC,
  DividendIncUs115AD1iDiv,
  DividendIncUs115BBDA as Dividends,
  IncFrmLottery as Lottery,
  IncFrmOnGames as Games,
} from './by-period-fields';
import { OtherSources } from './fields';
import { TreatyIncome, NRIDTAADtlsSchOS1, OthersGrossDtls, PTIOthersGrossDtls } from './special-rate-fields';

/**
 * The type of the lottery entity stands for every entity split by period. Helpers below rely on
 * each having `Temp_Autopopulate` (the amount to split), `SumOfPeriods` and `Left`.
 */
type Receipts = typeof Lottery;

/**
 * The columns come from the lottery entity whatever lines are passed, so each line must have the
 * same periods. The last column shows what is left to split.
 */
export const byPeriod = (...lines: Line<Entity>[]) =>
  grid({ columns: columnsOf(...periodsOf(Lottery), Lottery.Left) }, ...lines);

/**
 * Whether there is an amount to split over the periods. The line also stays while the periods still hold amounts from
 * before, so that the user can clear them.
 */
const isAsked = (receipts: Receipts) =>
  any(greater(formula`${receipts.Temp_Autopopulate}`, 0), greater(receipts.SumOfPeriods, 0));
const received = (number: string, receipts: Receipts, english: string, hindi: string) =>
  onlyWhen(isAsked(receipts), line(number, receipts, [english, hindi]));

export const lotteryByPeriod = received(
  '10.1',
  Lottery,
  'Winnings from lotteries etc., 2a i',
  'लॉटरी आदि से जीत, 2a i',
);
export const dividendsByPeriod = received('10.3', Dividends, 'Dividends, 1a i', 'लाभांश, 1a i');
/**
 * The number follows the four sources of `ofSources`, which take 10.4 to 10.7.
 */
export const treatyDividendsByPeriod = received(
  '10.8',
  AtTreatyRates,
  'Dividends at treaty rates, 2e',
  'संधि की दरों पर लाभांश, 2e',
);

/**
 * Limits the items to the codes of the treaty options, so that a mistyped code such as '2ai' does
 * not compile.
 */
type Item = CodeOf<typeof TREATY_ITEMS>;
/**
 * Adds up one column of the treaty table over the rows with one of the given items. The caller
 * chooses the column: the whole treaty amount, the part at treaty rates or the part without a
 * certificate.
 */
const ofItems = (amount: Field, ...items: Item[]) => sum(amount, isOneOf(TreatyIncome.ItemNoincl, ...items));

// ---- Dividends at special rates: lines 2c and 2d by their source

interface Source {
  /**
   * The entity that holds the periods of this source.
   */
  line: Receipts;
  code: CodeOf<typeof SPECIAL_SOURCES>;
  /**
   * English, then Hindi. The English starts in lower case because it also stands in the middle of
   * messages; `capital` raises it at the start of one.
   */
  name: Text;
}
const of115A1ai: Source = {
  line: DividendIncUs115A1ai,
  code: '5A1ai',
  name: ['dividends under section 115A(1)(a)(i)', 'धारा 115क(1)(क)(i) के लाभांश'],
};
const of115A1aA: Source = {
  line: DividendIncUs115A1aA,
  code: '5A1aA',
  name: ['dividends from an International Financial Services Centre', 'अंतरराष्ट्रीय वित्तीय सेवा केंद्र से लाभांश'],
};
const of115AC: Source = {
  line: DividendIncUs115AC,
  code: '5AC1abD',
  name: ['dividends on Global Depository Receipts', 'वैश्विक निक्षेपागार रसीदों पर लाभांश'],
};
const of115AD: Source = {
  line: DividendIncUs115AD1iDiv,
  code: '5AD1iDiv',
  name: ['dividends of a foreign institutional investor', 'विदेशी संस्थागत विनिधानकर्ता के लाभांश'],
};

/**
 * The order decides the line numbers, since `allReceipts` numbers each source by its index plus 4:
 * the first is 10.4 and the last 10.7. A fifth source would get 10.8, which the treaty dividends
 * already use.
 */
const ofSources = [of115A1ai, of115A1aA, of115AC, of115AD];

const direct = (amount: Field, { code }: Source) =>
  sum(amount, equal(OthersGrossDtls.SourceDescription, code));
const passedThrough = (amount: Field, { code }: Source) =>
  sum(amount, equal(PTIOthersGrossDtls.SourceDescription, `PTI_${code}`));
/**
 * Everything entered for a source in 2c and 2d, before anything is taken off for treaty rates.
 * This makes it the upper bound for the periods, not the sum they must reach.
 */
const entered = (source: Source) =>
  total(direct(OthersGrossDtls.SourceAmount, source), passedThrough(PTIOthersGrossDtls.SourceAmount, source));
/**
 * The part of the treaty rows for this source that lacks a tax residency certificate, both direct
 * and passed through. It has to be taxed under the source's own section, so the periods of the
 * source must cover it.
 */
const withoutCertificate = (source: Source) =>
  ofItems(TreatyIncome.AmtWithoutTRC, source.code, `PTI_${source.code}`);

/**
 * Needs a text of at least one character, as it reads the first one. It is applied to the English
 * names only, because Devanagari has no capitals.
 */
const capital = (text: string) => text[0].toUpperCase() + text.slice(1);

/**
 * Whether the periods do not add up to the line. Periods that exceed `most` have a check of their own, so that each
 * mistake is reported once.
 */
const isUnsplit = (line: Receipts, most: Field | Formula) =>
  all(notEqual(line.Left, 0), atMost(formula`${line.SumOfPeriods}`, most));
/**
 * `most` is the full line, before the treaty part is taken off. With a line of 1,000 and 300 at
 * treaty rates, 700 is to be split: periods of 800 fail here, while periods of 1,100 exceed the
 * line and are left to the check on that.
 */
const addsUp = (line: Receipts, most: Field, ...says: Text) => fails(isUnsplit(line, most), says);

/**
 * Strictly less, so a source without uncertified amounts does not meet the condition when its
 * periods are empty.
 */
const lacksUncertified = (source: Source) =>
  less(formula`${source.line.SumOfPeriods}`, withoutCertificate(source));

/**
 * Reports a wrong sum only when neither of the two more exact messages fits. Suppose 1,000 is
 * entered, 600 of it is to be split and 200 lacks a certificate. Periods of 100 are below 200 and
 * go to `includesUncertified`, periods of 500 are reported here, and periods of 1,100 go to
 * `periodsWithinLines`.
 */
const sourceAddsUp = (source: Source) =>
  fails(all(isUnsplit(source.line, entered(source)), not(lacksUncertified(source))), [
    `${capital(source.name[0])}: the five periods do not add up to lines 2c and 2d, less the part at treaty rates. Correct the periods.`,
    `${source.name[1]}: पाँच अवधियों का योग पंक्ति 2c और 2d की राशि (संधि की दरों वाला भाग घटाकर) से मेल नहीं खाता। अवधियाँ सुधारें।`,
  ]);

/**
 * Uses the same condition that `sourceAddsUp` excludes, so one mistake does not bring up both
 * messages. Change the condition in `lacksUncertified`, not in one of the two.
 */
const includesUncertified = (source: Source) =>
  fails(lacksUncertified(source), [
    `${capital(source.name[0])}: without a tax residency certificate the treaty rate does not apply. Include them in these five periods.`,
    `${source.name[1]}: कर निवास प्रमाणपत्र के बिना संधि की दर लागू नहीं होती। उन्हें भी इन पाँच अवधियों में भरें।`,
  ]);

/**
 * Takes over where `isUnsplit` stops: that one accepts sums up to and including the entered
 * amount, this one fails only above it.
 */
const periodsWithinLines = (source: Source) =>
  fails(greater(formula`${source.line.SumOfPeriods}`, entered(source)), [
    `${capital(source.name[0])}: the five periods together exceed lines 2c and 2d. Correct the periods or those lines.`,
    `${source.name[1]}: पाँच अवधियों का योग पंक्ति 2c और 2d से अधिक है। अवधियाँ या वे पंक्तियाँ सुधारें।`,
  ]);

/**
 * Compares direct income alone. If 2c has 100 with 150 at treaty rates, and 2d has 500 with none,
 * a joint comparison of 150 with 600 would miss the excess that this check reports.
 */
const treatyWithin2c = (source: Source) =>
  fails(greater(ofItems(TreatyIncome.DTAAamt, source.code), direct(OthersGrossDtls.SourceAmount, source)), [
    `The treaty amounts in line 2e for ${source.name[0]} exceed those in line 2c. Correct either line.`,
    `पंक्ति 2e में ${source.name[1]} की संधि वाली राशियाँ पंक्ति 2c से अधिक हैं। दोनों में से एक पंक्ति सुधारें।`,
  ]);

/**
 * The same comparison for passed-through income, with the prefixed code on both sides.
 */
const treatyWithin2d = (source: Source) =>
  fails(
    greater(
      ofItems(TreatyIncome.DTAAamt, `PTI_${source.code}`),
      passedThrough(PTIOthersGrossDtls.SourceAmount, source),
    ),
    [
      `The treaty amounts in line 2e for ${source.name[0]} that were passed through exceed those in line 2d. Correct either line.`,
      `पंक्ति 2e में ${source.name[1]} की पास-थ्रू संधि वाली राशियाँ पंक्ति 2d से अधिक हैं। दोनों में से एक पंक्ति सुधारें।`,
    ],
  );

/** All parts of line 10. */
export const allReceipts = shownWhen(
  any(...[Lottery, Games, Dividends, ...ofSources.map(({ line }) => line), AtTreatyRates].map(isAsked)),
  section(
    'Winnings and dividends by the time of receipt',
    'जीत और लाभांश, प्राप्ति के समय के अनुसार',
    byPeriod(
      lotteryByPeriod,
      received('10.2', Games, 'Winnings from online games, 2a ii', 'ऑनलाइन खेलों से जीत, 2a ii'),
      dividendsByPeriod,
      ...ofSources.map(({ line, name: [english, hindi] }, i) =>
        received(`10.${i + 4}`, line, capital(english), hindi),
      ),
      treatyDividendsByPeriod,
    ),
  ),
);

// ---- Checks that other pages show too

export const lotteryChecks = checks({
  IncFrmLottery_Temp_SumOfAllQuaters: addsUp(
    Lottery,
    OtherSources.WinningsLottery,
    'Winnings from lotteries etc.: the five periods do not add up to line 2a i, less the part at treaty rates. Correct the periods.',
    'लॉटरी आदि से जीत: पाँच अवधियों का योग पंक्ति 2a i की राशि (संधि की दरों वाला भाग घटाकर) से मेल नहीं खाता। अवधियाँ सुधारें।',
  ),
  IncFrmLottery_Temp_dtaa: fails(
    greater(ofItems(TreatyIncome.DTAAamt, '2ai'), OtherSources.WinningsLottery),
    [
      'The treaty amounts in line 2e for winnings from lotteries etc. exceed line 2a i. Correct either line.',
      'पंक्ति 2e में लॉटरी आदि से जीत की संधि वाली राशियाँ पंक्ति 2a i से अधिक हैं। दोनों में से एक पंक्ति सुधारें।',
    ],
    { at: [TreatyIncome.DTAAamt] },
  ),
  IncFrmLottery_Temp_2a: fails(greater(Lottery.SumOfPeriods, OtherSources.WinningsLottery), [
    'Winnings from lotteries etc.: the five periods together exceed line 2a i. Correct the periods or line 2a i.',
    'लॉटरी आदि से जीत: पाँच अवधियों का योग पंक्ति 2a i से अधिक है। अवधियाँ या पंक्ति 2a i सुधारें।',
  ]),
});

/**
 * True when the periods hold more than the dividends at treaty rates and some treaty row lacks a
 * certificate. With 500 at treaty rates and 200 without a certificate, periods of 700 leave -200,
 * which points to the uncertified dividends having been entered here.
 */
const holdsUncertified = all(less(AtTreatyRates.Left, 0), greater(sum(TreatyIncome.AmtWithoutTRC), 0));

/**
 * The first two checks exclude each other: a difference explained by missing certificates gets the
 * message about certificates, and any other difference gets the one about the sum. The third does
 * not look at the difference at all; for a filer whose status is not 'NRI', any amount in these
 * periods is a mistake, even if it adds up.
 */
export const treatyDividendChecks = checks({
  DividendDTAA_Temp_AllDtaaFeilds: fails(all(notEqual(AtTreatyRates.Left, 0), not(holdsUncertified)), [
    'Dividends at treaty rates: the five periods do not add up to the dividends in line 2e, those of line 1a ii left out. Correct the periods.',
    'संधि की दरों पर लाभांश: पाँच अवधियों का योग पंक्ति 2e के लाभांश से, पंक्ति 1a ii वाले छोड़कर, मेल नहीं खाता। अवधियाँ सुधारें।',
  ]),
  DividendDTAA_Temp_TRC_based: fails(holdsUncertified, [
    'Treaty rates apply only with a tax residency certificate. Enter dividends without one under their own section, not here.',
    'संधि की दरें केवल कर निवास प्रमाणपत्र होने पर लागू होती हैं। बिना प्रमाणपत्र वाले लाभांश यहाँ नहीं, उनकी अपनी धारा में भरें।',
  ]),
  DividendDTAA_Temp_486: fails(
    all(notEqual(FilingStatus.ResidentialStatus, 'NRI'), greater(AtTreatyRates.SumOfPeriods, 0)),
    [
      'Only non-residents have dividends at treaty rates. Clear their five periods, or correct the residential status.',
      'संधि की दरों पर लाभांश केवल अनिवासियों के होते हैं। उनकी पाँच अवधियाँ खाली करें या आवासीय प्रास्थिति सुधारें।',
    ],
  ),
});
export const { DividendDTAA_Temp_486 } = treatyDividendChecks;

export const dividendChecks = checks({
  DividendIncUs115BBDA_Temp_all_feilds: addsUp(
    Dividends,
    OtherSources.DividendOthThan22e,
    'Dividends: the five periods do not add up to line 1a i, less the part at treaty rates. Correct the periods.',
    'लाभांश: पाँच अवधियों का योग पंक्ति 1a i की राशि (संधि की दरों वाला भाग घटाकर) से मेल नहीं खाता। अवधियाँ सुधारें।',
  ),
  DividendIncUs115BBDA_Temp_1a_dtaa: fails(
    greater(ofItems(TreatyIncome.DTAAamt, '1ai'), OtherSources.DividendOthThan22e),
    [
      'The treaty amounts in line 2e for dividends exceed line 1a i. Correct either line.',
      'पंक्ति 2e में लाभांश की संधि वाली राशियाँ पंक्ति 1a i से अधिक हैं। दोनों में से एक पंक्ति सुधारें।',
    ],
    { at: [TreatyIncome.DTAAamt] },
  ),
  DividendIncUs115BBDA_Temp_1a: fails(greater(Dividends.SumOfPeriods, OtherSources.DividendOthThan22e), [
    'Dividends: the five periods together exceed line 1a i. Correct the periods or line 1a i.',
    'लाभांश: पाँच अवधियों का योग पंक्ति 1a i से अधिक है। अवधियाँ या पंक्ति 1a i सुधारें।',
  ]),
  DividendIncUs115BBDA_Temp_dtaa: fails(
    all(
      formula`${Dividends.Temp_Autopopulate} == 0`,
      greater(NRIDTAADtlsSchOS1.DividendGross, 0),
      greater(Dividends.SumOfPeriods, 0),
    ),
    [
      'All dividends of line 1a i are taxed at treaty rates. Enter them under dividends at treaty rates, not here.',
      'पंक्ति 1a i के सभी लाभांश पर संधि की दरों से कर लगता है। उन्हें यहाँ नहीं, संधि की दरों पर लाभांश में भरें।',
    ],
  ),
});

// ---- Checks after the grid

/** Whether a non-resident has dividends in line 1a i other than those at treaty rates. */
export const hasDividendsAtNormalRates = all(
  isNonResident,
  greater(formula`${Dividends.Temp_Autopopulate}`, 0),
);

export const gameChecks = checks({
  IncFrmOnGames_Temp_2aii: fails(greater(Games.SumOfPeriods, OtherSources.WinningsOnlineGames), [
    'Winnings from online games: the five periods together exceed line 2a ii. Correct the periods or line 2a ii.',
    'ऑनलाइन खेलों से जीत: पाँच अवधियों का योग पंक्ति 2a ii से अधिक है। अवधियाँ या पंक्ति 2a ii सुधारें।',
  ]),
  IncFrmOnGames_Temp_SumofallQuaters: addsUp(
    Games,
    OtherSources.WinningsOnlineGames,
    'Winnings from online games: the five periods do not add up to line 2a ii, less the part at treaty rates. Correct the periods.',
    'ऑनलाइन खेलों से जीत: पाँच अवधियों का योग पंक्ति 2a ii की राशि (संधि की दरों वाला भाग घटाकर) से मेल नहीं खाता। अवधियाँ सुधारें।',
  ),
  IncFrmOnGames_Temp_2aii_dtaa: fails(
    greater(ofItems(TreatyIncome.DTAAamt, '2aii'), OtherSources.WinningsOnlineGames),
    [
      'The treaty amounts in line 2e for winnings from online games exceed line 2a ii. Correct either line.',
      'पंक्ति 2e में ऑनलाइन खेलों से जीत की संधि वाली राशियाँ पंक्ति 2a ii से अधिक हैं। दोनों में से एक पंक्ति सुधारें।',
    ],
    { at: [TreatyIncome.DTAAamt] },
  ),
});

/**
 * The first entry only warns, and needs both an amount to split at normal rates and periods
 * already filled by a non-resident. For each source there follows a pair of which at most one
 * fails, as `sourceAddsUp` steps back when `includesUncertified` applies. The treaty comparisons
 * for `of115A1aA` are not here but at the start of `closingChecks`, so look in both places when a
 * source is added or changed.
 */
export const bySourceChecks = checks({
  DividendIncUs115BBDA_Temp_486_1: warns(all(hasDividendsAtNormalRates, greater(Dividends.SumOfPeriods, 0)), [
    `A non-resident pays special rates on dividends, but line 10.3 has ${rupees(Dividends.SumOfPeriods)} at normal rates. Those under a tax treaty belong in line 2e, too, others in 2c or 2d instead of 1a i; by period, all in 10.4 to 10.8.`,
    `अनिवासी के लाभांश पर विशेष दरों से कर लगता है, पर पंक्ति 10.3 में ${rupees(Dividends.SumOfPeriods)} सामान्य दरों पर हैं। कर संधि वाले लाभांश पंक्ति 2e में भी आते हैं, बाकी 1a i के बजाय 2c या 2d में; अवधि के अनुसार सभी 10.4 से 10.8 में।`,
  ]),
  DividendIncUs115A1aA_Temp_SumofallQuaters: sourceAddsUp(of115A1aA),
  DividendIncUs115A1aA_Temp_TRC_based: includesUncertified(of115A1aA),
  DividendIncUs115A1ai_Temp_SumofallQuaters: sourceAddsUp(of115A1ai),
  DividendIncUs115A1ai_Temp_TRC_based: includesUncertified(of115A1ai),
  DividendIncUs115AC_Temp_SumofallQuaters: sourceAddsUp(of115AC),
  DividendIncUs115AC_Temp_TRC_based: includesUncertified(of115AC),
  DividendIncUs115AD1iDiv_Temp_SumofallQuaters: sourceAddsUp(of115AD),
  DividendIncUs115AD1iDiv_Temp_TRC_based: includesUncertified(of115AD),
  DividendIncUs115AD1iDiv_Temp_2c_5AD1iDiv_sum_dtaa: treatyWithin2c(of115AD),
  DividendIncUs115AD1iDiv_Temp_2d_PTI_5AD1iDiv_sum_dtaa: treatyWithin2d(of115AD),
  DividendIncUs115AC_Temp_2c_5AC1abD_sum_dtaa: treatyWithin2c(of115AC),
  DividendIncUs115AC_Temp_2d_PTI_5AC1abD_sum_dtaa: treatyWithin2d(of115AC),
  DividendIncUs115A1ai_Temp_2c_5A1ai_sum_dtaa: treatyWithin2c(of115A1ai),
  DividendIncUs115A1ai_Temp_2d_PTI_5A1ai_sum_dtaa: treatyWithin2d(of115A1ai),
});

export const closingChecks = checks({
  DividendIncUs115A1aA_Temp_2c_5A1aA_sum_dtaa: treatyWithin2c(of115A1aA),
  DividendIncUs115A1aA_Temp_2d_PTI_5A1aA_sum_dtaa: treatyWithin2d(of115A1aA),
  DividendIncUs115AD1iDiv_Temp_2c_2d_5AD1iDiv_PTI_5AD1iDiv_sum: periodsWithinLines(of115AD),
  // Never fails, because lines 2c and 2d are already checked one by one above.
  DividendIncUs115A1aA_Temp_2c_2d_5A1aA_PTI_5A1aA_dtaa: silent,
  DividendIncUs115A1aA_Temp_2c_2d_5A1aA_PTI_5A1aA: periodsWithinLines(of115A1aA),
  DividendIncUs115A1ai_Temp_2c_2d_5A1ai_PTI_5A1ai_sum: periodsWithinLines(of115A1ai),
  DividendIncUs115AC_Temp_2c_2d_5AC1abD_PTI_5AC1abD_sum: periodsWithinLines(of115AC),
});

// ---- What is to be split over the periods

/**
 * Computed fields that older returns and other programs expect under these names. The differences are 0 once everything
 * is split.
 */
export const Compared = entity('DividendIncUs115BBDA', false, {
  Temp_All115BBDA_Compared_WithQuarterlyDetails: checkLine({ silent: true }),
  Temp_115BB_Dtaa: checkLine({ silent: true }),
  Temp_115BBInc_LessDtaa: checkLine({ silent: true }),
  Temp_SumOfAllQuaters_1: checkLine({ silent: true }),
  Temp_115BB_Compared_WithQuarterlyDetails: checkLine({ silent: true }),
});

/**
 * The part of a line left for the ordinary periods once its treaty part is removed. Winnings of
 * 10,000 with 4,000 at treaty rates leave 6,000. A treaty part of 12,000 gives 0 and not -2,000,
 * so there is no negative amount to split.
 */
const less2e = (amount: Field, item: Item) =>
  notBelowZero(formula`${amount} - ${ofItems(TreatyIncome.AmtAtTreatyRate, item)}`);
/**
 * Unlike `entered`, this reads the column of amounts at the special rate, so the part taxed at
 * treaty rates is not in it and need not be subtracted as in `less2e`.
 */
const atSpecialRate = (source: Source) =>
  total(direct(OthersGrossDtls.AmtAtSplRate, source), passedThrough(PTIOthersGrossDtls.AmtAtSplRate, source));

export const receiptRules = rules(
  split(Lottery, less2e(OtherSources.WinningsLottery, '2ai')),
  split(Games, less2e(OtherSources.WinningsOnlineGames, '2aii')),
  split(Dividends, less2e(OtherSources.DividendOthThan22e, '1ai')),
  ofSources.flatMap((source) => split(source.line, atSpecialRate(source))),
  split(AtTreatyRates, sum(TreatyIncome.DividendAtTreatyRate)),

  compute(Compared.Temp_All115BBDA_Compared_WithQuarterlyDetails, formula`${Dividends.Left}`),
  compute(Compared.Temp_115BB_Dtaa, ofItems(TreatyIncome.AmtAtTreatyRate, '2ai')),
  compute(Compared.Temp_115BBInc_LessDtaa, formula`${Lottery.Temp_Autopopulate}`),
  compute(Compared.Temp_SumOfAllQuaters_1, formula`${Dividends.SumOfPeriods}`),
  compute(Compared.Temp_115BB_Compared_WithQuarterlyDetails, formula`${Lottery.Left}`),
);
