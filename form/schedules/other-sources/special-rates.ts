import { rateOf } from '../../../law/year';
import {
  any,
  uncounted,
  byCode,
  check,
  checks,
  compute,
  equal,
  fails,
  formula,
  greater,
  hasRows,
  ifElse,
  isFilled,
  isOneOf,
  isRepeated,
  isYes,
  line,
  lowerOf,
  notBelowZero,
  offer,
  onlyWhen,
  page,
  required,
  requiredAll,
  rowsInEditor,
  rowsInList,
  rules,
  shownWhen,
  statement,
  sum,
  sumOfAlike,
  total,
  type Element,
  type Field,
} from '../../define';
import { isPercentage } from '../../common-rules';
import {
  PASSED_THROUGH_DIVIDENDS,
  DIVIDENDS,
  PASSED_THROUGH_SOURCES,
  SPECIAL_SOURCES,
  TREATY_ITEMS,
} from '../../options/other-sources';
import { hasNormalRate, hasRateOfAct, isCountryOfResidence, normalRate } from '../../treaty-rate';
import { FilingStatus } from '../../general/fields';
import { OtherSources } from './fields';
import { DividendDTAA_Temp_486 } from './receipts';
import {
  TreatyIncome,
  NRIDTAADtlsSchOS1 as FromLine1,
  OthersGrossDtls as Source,
  PTIOthersGrossDtls as PassedThrough,
} from './special-rate-fields';

/**
 * Whether to show income that only non-residents have (sections 115A to 115BBA, tax treaties). Entries of a resident
 * stay visible until they are deleted.
 */
const forNonResidents = any(
  equal(FilingStatus.ResidentialStatus, 'NRI'),
  hasRows(Source),
  hasRows(PassedThrough),
  hasRows(TreatyIncome),
);
/**
 * Hides a line under the same condition as the tables below, so that a resident with leftover rows
 * sees both the rows and the lines they feed.
 */
const ofNonResidents = (number: string, field: Field) => onlyWhen(forNonResidents, line(number, field));

const income = statement(
  'Winnings and other income',
  'जीत और अन्य आय',
  line(
    '2',
    OtherSources.IncChrgblSplRates,
    line('2a i', OtherSources.WinningsLottery),
    line('2a ii', OtherSources.WinningsOnlineGames),
    line(
      '2b',
      OtherSources.Inc115BBE,
      line('2b i', OtherSources.CashCredits68),
      line('2b ii', OtherSources.Investments69),
      line('2b iii', OtherSources.Money69A),
      line('2b iv', OtherSources.Investments69B),
      line('2b v', OtherSources.Expenditure69C),
      line('2b vi', OtherSources.Hundi69D),
    ),
    ofNonResidents('2c', OtherSources.OthSplRateInc),
    ofNonResidents('2d', OtherSources.PTISplRateInc),
    onlyWhen(forNonResidents, uncounted('2e', OtherSources.DTAAInc)),
    ofNonResidents('', FromLine1.Item1),
  ),
);

/**
 * Compares the rows of one line as a group, since each may fit alone while together they do not.
 * If the line holds 100,000, rows of 60,000 and 50,000 fail with 110,000; exactly 100,000 passes.
 * A row with no line chosen is skipped, having no limit to compare with.
 */
export const treatyRowChecks = checks(
  {
    NRIDTAADtlsSchOS_Temp_ItemNoincl: fails(
      greater(sumOfAlike(TreatyIncome.DTAAamt, [TreatyIncome.ItemNoincl]), TreatyIncome.maxLimitAmount),
      [
        'The treaty amounts for this line together exceed what the line holds. Correct them or that line, or choose another line.',
        'इस पंक्ति की संधि वाली राशियों का योग पंक्ति की राशि से अधिक है। वे राशियाँ या वह पंक्ति सुधारें, या दूसरी पंक्ति चुनें।',
      ],
      { when: isFilled(TreatyIncome.ItemNoincl), at: [TreatyIncome.DTAAamt] },
    ),
  },
  TreatyIncome,
);

export const treatyChecks = checks({
  NRIDTAADtlsSchOS1_Temp_DTAAamt1: fails(
    greater(
      sum(TreatyIncome.DTAAamt),
      total(
        OtherSources.GrossIncChrgblTaxAtAppRate,
        OtherSources.WinningsLottery,
        OtherSources.WinningsOnlineGames,
        OtherSources.OthSplRateInc,
        OtherSources.PTISplRateInc,
      ),
    ),
    [
      'The treaty amounts in line 2e exceed the income in lines 1 and 2 from which they come. Correct the amounts.',
      'पंक्ति 2e में संधि वाली राशियाँ पंक्ति 1 और 2 की उस आय से अधिक हैं जिसमें वे शामिल हैं। राशियाँ सुधारें।',
    ],
  ),
});

/**
 * Adds up the certified part of the rows, not `DTAAamt`. For '1b', a row of 20,000 with a
 * certificate and one of 5,000 without give 20,000. The parameter type ties the arguments to the
 * codes in `TREATY_ITEMS`.
 */
const treatyAmounts = (...items: Parameters<typeof isOneOf<(typeof TREATY_ITEMS.options)[number][0]>>[1][]) =>
  sum(TreatyIncome.AmtAtTreatyRate, isOneOf(TreatyIncome.ItemNoincl, ...items));

/** The full amount of the line, of which a part is taxed at a treaty rate. */
const amountOfItem = formula`${byCode(TreatyIncome.ItemNoincl, {
  '1ai': OtherSources.DividendOthThan22e,
  '1aii': OtherSources.Dividend22e,
  '1b': OtherSources.InterestGross,
  '1c': OtherSources.RentFromMachPlantBldgs,
  '1d': OtherSources.Tot562x,
  '2ai': OtherSources.WinningsLottery,
  '2aii': OtherSources.WinningsOnlineGames,
})} ?? ${total(
  sum(Source.SourceAmount, equal(Source.SourceDescription, TreatyIncome.ItemNoincl)),
  sum(PassedThrough.SourceAmount, equal(PassedThrough.SourceDescription, TreatyIncome.ItemNoincl)),
)}`;

/** The rates of the Act for lines with a special rate. Line 1 is taxed at normal rates. */
const ratesOfAct: Record<string, number> = {
  '2ai': rateOf('5BB'),
  '2aii': rateOf('5BBJ'),
  ...Object.fromEntries(
    [...SPECIAL_SOURCES.options, ...PASSED_THROUGH_SOURCES.options].map(([code]) => [code, rateOf(code)]),
  ),
};
/**
 * Looks up `ratesOfAct` backwards, so that codes sharing a rate can share one rule. A code without
 * an entry yields undefined and matches no rate.
 */
const itemsAt = (rate: number) =>
  TREATY_ITEMS.options.map(([code]) => code).filter((code) => ratesOfAct[code] === rate);

/**
 * The ban on repeated codes also protects the subtraction, which is made in each row by code. Rows
 * of 60,000 and 40,000 under one code, with 30,000 at a treaty rate, would both lose the 30,000
 * and leave 40,000 instead of 70,000. `notBelowZero` covers treaty amounts larger than the row:
 * 100,000 less 120,000 gives 0.
 */
const sourceRules = (table: typeof Source | typeof PassedThrough) => [
  required(table.SourceDescription),
  required(table.SourceAmount),
  check(table.SourceDescription, {
    brokenWhen: isRepeated(table, table.SourceDescription),
    says: [
      'This kind of income is already in the list. Choose another, or add the amount to that row.',
      'इस प्रकार की आय पहले से सूची में है। दूसरी चुनें या राशि उसी पंक्ति में जोड़ें।',
    ],
  }),
  compute(
    table.AmtAtSplRate,
    notBelowZero(
      formula`${table.SourceAmount} - ${sum(TreatyIncome.AmtAtTreatyRate, equal(TreatyIncome.ItemNoincl, table.SourceDescription))}`,
    ),
  ),
];

/**
 * For a treaty row, the line chosen proposes the rate of the Act, from `ratesOfAct` or else the
 * normal rate. Take 10,000 with a treaty rate of 15 and a rate of the Act of 20. With a
 * certificate, the lower rate of 15 applies and the tax is 1,500. Without one, the applicable rate
 * is 20, but `AmtAtTreatyRate` and hence `TaxAtTreatyRate` are 0, and the 10,000 goes to
 * `AmtWithoutTRC`. A line is offered only if its amount is above 0, so the income has to be
 * entered before the treaty row.
 */
export const specialRateRules = rules(
  compute(OtherSources.OthSplRateInc, sum(Source.SourceAmount)),
  compute(OtherSources.PTISplRateInc, sum(PassedThrough.SourceAmount)),
  compute(OtherSources.DTAAInc, sum(TreatyIncome.AmtAtTreatyRate)),
  compute(FromLine1.DividendGross, treatyAmounts('1ai', '1aii')),
  compute(FromLine1.InterestGross, treatyAmounts('1b')),
  compute(FromLine1.RentFromMachPlantBldgs, treatyAmounts('1c')),
  compute(FromLine1.Tot562x, treatyAmounts('1d')),
  compute(
    FromLine1.Item1,
    total(
      FromLine1.DividendGross,
      FromLine1.InterestGross,
      FromLine1.RentFromMachPlantBldgs,
      FromLine1.Tot562x,
    ),
  ),
  sourceRules(Source),
  sourceRules(PassedThrough),
  compute(
    PassedThrough.AmtOthThanDividend,
    ifElse(
      isOneOf(PassedThrough.SourceDescription, ...PASSED_THROUGH_DIVIDENDS),
      0,
      PassedThrough.SourceAmount,
    ),
  ),

  requiredAll([
    TreatyIncome.DTAAamt,
    TreatyIncome.NatureOfIncome,
    TreatyIncome.CountryCode,
    TreatyIncome.DTAAarticle,
    TreatyIncome.RateAsPerTreaty,
    TreatyIncome.TaxRescertifiedFlag,
    TreatyIncome.ItemNoincl,
    TreatyIncome.RateAsPerITAct,
  ]),
  isPercentage(TreatyIncome.RateAsPerTreaty),
  isPercentage(TreatyIncome.RateAsPerITAct),
  compute(
    TreatyIncome.NatureOfIncome,
    byCode(
      TreatyIncome.ItemNoincl,
      Object.fromEntries(
        // The names of the lines, without their numbers.
        TREATY_ITEMS.options.map(([code, english]) => [code, english.replace(/^\d\w( i+)? /, '')]),
      ),
    ),
    { proposes: true },
  ),
  compute(
    TreatyIncome.RateAsPerITAct,
    formula`${byCode(TreatyIncome.ItemNoincl, ratesOfAct)} ?? ${normalRate}`,
    {
      when: isFilled(TreatyIncome.ItemNoincl),
      proposes: true,
    },
  ),
  [...new Set(Object.values(ratesOfAct))].map((rate) =>
    hasRateOfAct(TreatyIncome.RateAsPerITAct, rate, isOneOf(TreatyIncome.ItemNoincl, ...itemsAt(rate))),
  ),
  hasNormalRate(
    TreatyIncome.RateAsPerITAct,
    isOneOf(TreatyIncome.ItemNoincl, '1ai', '1aii', '1b', '1c', '1d'),
  ),
  isCountryOfResidence(TreatyIncome.CountryCode, TreatyIncome.AmtAtTreatyRate),
  compute(
    TreatyIncome.ApplicableRate,
    ifElse(
      isYes(TreatyIncome.TaxRescertifiedFlag),
      lowerOf(TreatyIncome.RateAsPerTreaty, TreatyIncome.RateAsPerITAct),
      TreatyIncome.RateAsPerITAct,
    ),
  ),
  compute(TreatyIncome.maxLimitAmount, amountOfItem),
  offer(TreatyIncome.ItemNoincl, greater(amountOfItem, 0)),
  compute(
    TreatyIncome.AmtAtTreatyRate,
    ifElse(isYes(TreatyIncome.TaxRescertifiedFlag), TreatyIncome.DTAAamt, 0),
  ),
  compute(TreatyIncome.AmtWithoutTRC, formula`${TreatyIncome.DTAAamt} - ${TreatyIncome.AmtAtTreatyRate}`),
  compute(
    TreatyIncome.TaxAtTreatyRate,
    formula`${TreatyIncome.AmtAtTreatyRate} * ${TreatyIncome.ApplicableRate} / 100`,
  ),
  compute(
    TreatyIncome.DividendAtTreatyRate,
    ifElse(
      // prettier-ignore
      isOneOf(TreatyIncome.ItemNoincl, '1ai', ...DIVIDENDS, ...PASSED_THROUGH_DIVIDENDS),
      TreatyIncome.AmtAtTreatyRate,
      0,
    ),
  ),
);

/**
 * The source lists stand before the treaty editor because their amounts decide which lines the
 * editor offers. `treatyRowChecks` sits inside the editor, where it concerns one row's line, while
 * the check on the sum of all rows follows the tables.
 */
export const specialRates: Element[] = [
  income,
  shownWhen(
    forNonResidents,
    rowsInList(['2c Other income at special rates', '2c विशेष दरों पर अन्य आय'], Source, {
      columns: [Source.SourceDescription, Source.SourceAmount],
      totals: [Source.SourceAmount],
    }),
    rowsInList(['2d Pass-through income at special rates', '2d विशेष दरों पर पास-थ्रू आय'], PassedThrough, {
      columns: [PassedThrough.SourceDescription, PassedThrough.SourceAmount],
      totals: [PassedThrough.SourceAmount],
    }),
    rowsInEditor(['2e Income at treaty rates', '2e संधि की दरों पर आय'], TreatyIncome, {
      popUp: true,
      csv: true,
      columns: [
        TreatyIncome.ItemNoincl,
        TreatyIncome.CountryCode,
        TreatyIncome.DTAAamt,
        TreatyIncome.ApplicableRate,
      ],
      totals: [TreatyIncome.DTAAamt],
      elements: [
        TreatyIncome.DTAAamt,
        TreatyIncome.NatureOfIncome,
        TreatyIncome.CountryCode,
        TreatyIncome.DTAAarticle,
        TreatyIncome.RateAsPerTreaty,
        TreatyIncome.TaxRescertifiedFlag,
        TreatyIncome.ItemNoincl,
        TreatyIncome.RateAsPerITAct,
        TreatyIncome.ApplicableRate,
        TreatyIncome.maxLimitAmount,
        treatyRowChecks,
      ],
    }),
  ),
  treatyChecks.NRIDTAADtlsSchOS1_Temp_DTAAamt1,
  DividendDTAA_Temp_486,
];

/**
 * The editing variant appends to this body and review.ts spreads the same array, so a new element
 * in `specialRates` shows up in all three.
 */
export default page('schedule_os_itr7/Add_Income_Special_OS_ITR7', {
  title: ['Winnings and income at special rates', 'जीत और विशेष दरों पर आय'],
  countedFirst: [
    TreatyIncome,
    treatyChecks.NRIDTAADtlsSchOS1_Temp_DTAAamt1,
    DividendDTAA_Temp_486,
    Source,
    PassedThrough,
  ],
  body: specialRates,
});
