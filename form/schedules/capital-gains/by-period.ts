/*
 * Splits the gains of each rate over the periods of the year in which they arose. Each rate pairs
 * an entity of period fields with the gain that remains after losses; virtual digital assets join
 * them with the gain from their own schedule. The rules pass that gain to the split and propose
 * periods for land sales from their dates. The checks then read what is left over: below zero too
 * much was entered, above zero something is missing, and zero satisfies both. The page shows the
 * grid, the checks and the gains they start from.
 */
import { days, gainRates, rates } from '../../../law/year';
import {
  any,
  checks,
  compute,
  en,
  fails,
  formula,
  gainsByPeriod,
  greater,
  grid,
  hi,
  ifElse,
  less,
  line,
  onlyWhen,
  page,
  periodsOf,
  rowsWith,
  rules,
  section,
  statement,
  type Field,
  type Formula,
  type Text,
} from '../../define';
import { columnsOf, split } from '../../periods';
import { ScheduleVDA } from '../virtual-assets/fields';
import * as Cyla from '../losses/fields';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import * as ByPeriod from './by-period-fields';

interface Gains {
  /**
   * One entity's type stands for all, because the same function builds them with the same period
   * fields.
   */
  of: typeof ByPeriod.ShortTermUnder15Per;
  /** The gain that is left after losses, to be split over the periods. */
  left: Field;
  /**
   * English first, then Hindi. It labels the row in the grid and opens the messages of the checks.
   */
  text: Text;
}

/** The gains of each rate after the set-off of losses, with their line in Schedule CYLA. */
const RATES: (Gains & { item: string })[] = [
  {
    of: ByPeriod.ShortTermUnder15Per,
    left: Cyla.STCG15Per.IncOfCurYrAfterSetOff,
    item: 'vi',
    text: [`Short-term gains at ${gainRates.short}%`, `${gainRates.short} % पर अल्पकालिक अभिलाभ`],
  },
  {
    of: ByPeriod.ShortTermUnder30Per,
    left: Cyla.STCG30Per.IncOfCurYrAfterSetOff,
    item: 'vii',
    text: [`Short-term gains at ${gainRates.ofInvestors}%`, `${gainRates.ofInvestors} % पर अल्पकालिक अभिलाभ`],
  },
  {
    of: ByPeriod.ShortTermUnderAppRate,
    left: Cyla.STCGAppRate.IncOfCurYrAfterSetOff,
    item: 'viii',
    text: ['Short-term gains at normal rates', 'सामान्य दरों पर अल्पकालिक अभिलाभ'],
  },
  {
    of: ByPeriod.ShortTermUnderDTAARate,
    left: Cyla.STCGDTAARate.IncOfCurYrAfterSetOff,
    item: 'ix',
    text: ['Short-term gains at treaty rates', 'संधि की दरों पर अल्पकालिक अभिलाभ'],
  },
  {
    of: ByPeriod.LongTermUnder10Per,
    left: Cyla.LTCG10Per.IncOfCurYrAfterSetOff,
    item: 'x',
    text: [`Long-term gains at ${gainRates.long}%`, `${gainRates.long} % पर दीर्घकालिक अभिलाभ`],
  },
  {
    of: ByPeriod.LongTermUnder20Per,
    left: Cyla.LTCG20Per.IncOfCurYrAfterSetOff,
    item: 'xi',
    text: [`Long-term gains at ${gainRates.indexed}%`, `${gainRates.indexed} % पर दीर्घकालिक अभिलाभ`],
  },
  {
    of: ByPeriod.LongTermUnderDTAARate,
    left: Cyla.LTCGDTAARate.IncOfCurYrAfterSetOff,
    item: 'xii',
    text: ['Long-term gains at treaty rates', 'संधि की दरों पर दीर्घकालिक अभिलाभ'],
  },
];

/** Losses can't be set off against gains from virtual digital assets. */
const virtualAssets: Gains = {
  of: ByPeriod.VDATrnsfGainsUnder30Per,
  left: ScheduleVDA.TotalVDAOfCG,
  text: ['Virtual digital assets', 'आभासी डिजिटल आस्तियाँ'],
};
/**
 * The order fixes the row numbers of the grid: the seven rates are F1 to F7 and virtual digital
 * assets F8. A rate added to RATES moves the later numbers.
 */
const ALL_GAINS = [...RATES, virtualAssets];

/** Gains of a political party that section 13A exempts are not split over the periods. */
const unlessExempt = (gains: Field) => ifElse(greater(PartB_TI2.ExemptionUs13_A, 0), 0, gains);

/** By default, a gain with a date of sale is assigned to the period of that date. The user can change this. */
const splitByDate = (of: Gains['of'], sales: Formula) => {
  // Periods are counted from 1 here but from 0 in the array, so the first period asks for
  // amountOf(1) and the second for amountOf(2).
  const amountOf = gainsByPeriod(sales, of.Temp_Autopopulate);
  return periodsOf(of).map((period, i) => compute(period, amountOf(i + 1), { proposes: true }));
};

/**
 * Every gain passes the test for exemption before it is split: a gain of 50,000 goes in as 50,000
 * while the exemption is 0, and as 0 once the exemption is above that. Only two rates get
 * proposals by date, from land held briefly and land held long; in the other rates this module
 * proposes nothing.
 */
export const periodRules = rules(
  ALL_GAINS.flatMap(({ of, left }) => split(of, unlessExempt(left))),
  splitByDate(
    ByPeriod.ShortTermUnderAppRate,
    rowsWith({ day: LandHeldBriefly.DateOfSale, gain: LandHeldBriefly.CapgainonAssets }),
  ),
  splitByDate(
    ByPeriod.LongTermUnder20Per,
    rowsWith({ day: LandHeldLong.DateOfSale, gain: LandHeldLong.CapgainonAssets }),
  ),
);

/**
 * Left is what the periods have not used up. With a gain of 100,000 and 120,000 entered in the
 * periods, it is -20,000 and this check fails.
 */
const tooMuch = ({ of, text: [english, hindi] }: Gains) =>
  fails(less(of.Left, 0), [
    `${english}: the five periods together exceed what losses have left of them. Enter a missing sale; if none is missing, reduce the amounts.`,
    `${hindi}: पाँच अवधियों का योग हानियों के बाद शेष राशि से अधिक है। छूटा हुआ विक्रय भरें; कोई न छूटा हो, तो राशियाँ घटाएँ।`,
  ]);
/**
 * The counterpart of tooMuch: with 70,000 of 100,000 entered, 30,000 is left and this check fails.
 * As both comparisons are strict, a full split passes both.
 */
const tooLittle = ({ of, text: [english, hindi] }: Gains) =>
  fails(greater(of.Left, 0), [
    `${english}: a part is not in any period yet. Enter it in the period in which it arose.`,
    `${hindi}: एक भाग अभी किसी अवधि में नहीं है। उसे उस अवधि में भरें जिसमें वह प्राप्त हुआ।`,
  ]);
/**
 * Taken by position, so these names must follow the order of RATES. All entries have the same
 * type; the compiler would not notice a swap, and a check would then report on another rate than
 * its key says.
 */
const [short15, short30, shortNormal, shortTreaty, long10, long20, longTreaty] = RATES;

/**
 * Kept apart from missingChecks, because the page puts the amounts to be split between the two
 * groups.
 */
export const periodChecks = checks({
  ShortTermUnder15Per_Temp_qtr_tot: tooMuch(short15),
  ShortTermUnder30Per_Temp_qtr_tot: tooMuch(short30),
  ShortTermUnderAppRate_Temp_qtr_tot: tooMuch(shortNormal),
  ShortTermUnderDTAARate_Temp_qtr_tot: tooMuch(shortTreaty),
  LongTermUnder10Per_Temp_qtr_tot: tooMuch(long10),
  LongTermUnder20Per_Temp_qtr_tot: tooMuch(long20),
  LongTermUnderDTAARate_Temp_qtr_tot: tooMuch(longTreaty),
});
/**
 * The suffix `_1` keeps these keys distinct from those of the checks for too much, which cover the
 * same seven rates.
 */
export const missingChecks = checks({
  ShortTermUnder15Per_Temp_qtr_tot_1: tooLittle(short15),
  ShortTermUnder30Per_Temp_qtr_tot_1: tooLittle(short30),
  ShortTermUnderAppRate_Temp_qtr_tot_1: tooLittle(shortNormal),
  ShortTermUnderDTAARate_Temp_qtr_tot_1: tooLittle(shortTreaty),
  LongTermUnder10Per_Temp_qtr_tot_1: tooLittle(long10),
  LongTermUnder20Per_Temp_qtr_tot_1: tooLittle(long20),
  LongTermUnderDTAARate_Temp_qtr_tot_1: tooLittle(longTreaty),
});

/**
 * The message for too much is written out here, because a missing sale has to be entered in
 * Schedule VDA. The one for too little is the same as for the other gains.
 */
export const virtualAssetChecks = checks({
  VDATrnsfGainsUnder30Per_Temp_TooMuch: fails(less(virtualAssets.of.Left, 0), [
    'Virtual digital assets: the five periods together exceed the gains in Schedule VDA. Enter a missing sale there; if none is missing, reduce the amounts.',
    'आभासी डिजिटल आस्तियाँ: पाँच अवधियों का योग अनुसूची वीडीए के अभिलाभ से अधिक है। छूटा हुआ विक्रय वहाँ भरें; कोई न छूटा हो, तो राशियाँ घटाएँ।',
  ]),
  VDATrnsfGainsUnder30Per_Temp_TooLittle: tooLittle(virtualAssets),
});

/**
 * Tests the amount to be split, not the entries in the periods. The rows of the grid and the link
 * on the page of the year's gains both depend on it, so they appear under the same condition.
 */
const isThere = ({ of }: Gains) => greater(formula`${of.Temp_Autopopulate}`, 0);
export const hasGainsToSplit = any(...ALL_GAINS.map(isThere));

/**
 * One gain with a positive sum is enough, even if others are not split yet. From then on the page
 * of the year's gains links to the edit page instead of the add page.
 */
export const isSplit = any(...ALL_GAINS.map(({ of }) => greater(of.SumOfPeriods, 0)));

/**
 * The first rate supplies the columns for all rows, which works because the entities share their
 * period fields. The total and the part not yet assigned follow the periods.
 */
const columns = columnsOf(...periodsOf(short15.of), short15.of.SumOfPeriods, short15.of.Left);

/**
 * Numbers are given before rows are hidden: if only virtual digital assets have a gain, their row
 * is still F8.
 */
export const splitByPeriod = section(
  'Gains by the time at which they arose',
  'प्राप्ति के समय के अनुसार अभिलाभ',
  grid(
    { columns },
    ...ALL_GAINS.map((gains, i) => onlyWhen(isThere(gains), line(`F${i + 1}`, gains.of, gains.text))),
  ),
);

/**
 * Relies on the instalments being in order of date and on there being at least one; the help text
 * names this day as the last.
 */
const lastInstalment = rates.instalments.at(-1)!.by;

/**
 * The statement covers RATES alone, since virtual digital assets have no line in Schedule CYLA;
 * their amount and checks follow at the end. Rates with nothing left after losses get no line in
 * it.
 */
export default page('schedule_cg_itr7_2/accrual_receipt_of_CG_7', {
  title: ['Gains by period', 'अवधि के अनुसार अभिलाभ'],
  help: [
    `Enter each gain in the part of the year in which it arose. No interest for deferred advance tax runs on the time before the gain, if all tax on it was paid with the instalments that were left, by ${en(lastInstalment)}. Tax on a gain after that day is in time until ${en(days.yearEnds)}.`,
    `हर अभिलाभ वर्ष की उस अवधि में भरें जिसमें वह प्राप्त हुआ। यदि उस पर पूरा कर शेष किस्तों के साथ ${hi(lastInstalment)} तक चुका दिया गया, तो अभिलाभ से पहले के समय के लिए आस्थगित अग्रिम कर पर ब्याज नहीं लगता। उस तारीख के बाद के अभिलाभ पर कर ${hi(days.yearEnds)} तक समय पर माना जाता है।`,
  ],
  edit: 'schedule_cg_itr7_2/edit_accrual_receipt_of_CG_7',
  body: [
    splitByPeriod,
    periodChecks,
    ...RATES.map(({ of }) => of.Temp_Autopopulate),
    missingChecks,
    statement(
      'Gains left after losses (Schedule CYLA)',
      'हानियों के बाद शेष अभिलाभ (अनुसूची सीवाईएलए)',
      ...RATES.map((rate) => onlyWhen(greater(rate.left, 0), line(`5 ${rate.item}`, rate.left, rate.text))),
    ),
    virtualAssets.of.Temp_Autopopulate,
    virtualAssetChecks,
  ],
});
