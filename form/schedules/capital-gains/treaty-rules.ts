/**
 * Gains that are exempt or taxed at another rate under a tax treaty (section 90(2)), with the section and rate of the
 * Act for each item.
 */
import { rateOf } from '../../../law/year';
import {
  all,
  any,
  anyRow,
  byCode,
  check,
  checks,
  compute,
  equal,
  fails,
  formula,
  greater,
  ifElse,
  isFilled,
  isOneOf,
  isYes,
  less,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  requiredAll,
  rules,
  rupees,
  sum,
  warns,
  type CodeOf,
  type Entity,
  type Field,
  type Part,
} from '../../define';
import { isPercentage } from '../../common-rules';
import { LONG_TERM_ITEMS, SHORT_TERM_ITEMS } from '../../options/capital-gains';
import { hasNormalRate, isCountryOfResidence, normalRate } from '../../treaty-rate';
import { Schedule112A } from '../shares-and-units/fields';
import { GAIN } from './land-fields';
import {
  EquityMFonSTTTotal as Shares,
  SaleofBondsDebntr,
  SlumpSaleInLtcg,
  SlumpSaleInStcg,
} from './security-fields';
import { NRIProvisoSec48, NRISecur115AD } from './non-resident-fields';
import { SaleofAssetNA, SaleOnOtherAssets } from './other-asset-fields';
import { isNonResident } from '../../general/shared';
import { LongTermGains, ShortTermGains } from './deemed-and-pass-through-fields';
import { LongAtTreatyRates, ShortAtTreatyRates } from './treaty-fields';

/**
 * Taken from the option lists, so that the records below must have an entry for every item that
 * can be chosen.
 */
type ShortItem = CodeOf<typeof SHORT_TERM_ITEMS>;
type LongItem = CodeOf<typeof LONG_TERM_ITEMS>;

interface Item {
  /**
   * The whole gain of the item. It can be a loss, so code that needs an upper limit raises it to 0
   * first.
   */
  gain: Field;
  section: string;
  /** The rate in per cent. Items without one are taxed at normal rates. */
  rate?: number;
}

/**
 * The items under section 45 have no rate here. That has two effects: the normal rate is proposed
 * for them, and the rule for normal rates applies to them. They must not be passed to `keepsRate`,
 * which needs a fixed rate.
 */
export const shortItems: Record<ShortItem, Item> = {
  A1e: { gain: GAIN.A1e, section: '45' },
  A2c: { gain: SlumpSaleInStcg.SlumpBalance, section: '45' },
  A3ie: { gain: Shares.GAIN111A, section: '111A', rate: rateOf('1A') },
  A3iie: { gain: Shares.GAIN115AD, section: '115AD(1)(b)(ii), proviso', rate: rateOf('5ADiiP') },
  A4a: { gain: NRIProvisoSec48.StcgSttPaid, section: '111A', rate: rateOf('1A') },
  A4b: { gain: NRIProvisoSec48.StcgSttNotPaid, section: '45' },
  A5e: { gain: NRISecur115AD.CapgainonAssets, section: '115AD(1)(b)(ii)', rate: rateOf('5ADii') },
  A6g: { gain: SaleOnOtherAssets.CapgainonAssets, section: '45' },
  A7: { gain: ShortTermGains.TotalAmtDeemedStcg, section: '45' },
  A8a: { gain: ShortTermGains.PassThrIncNatureSTCG15Per, section: '111A', rate: rateOf('PTI_STCG15P') },
  A8b: {
    gain: ShortTermGains.PassThrIncNatureSTCG30Per,
    section: '115AD(1)(b)(ii)',
    rate: rateOf('PTI_STCG30P'),
  },
  A8c: { gain: ShortTermGains.PassThrIncNatureSTCGAppRate, section: '45' },
};

/**
 * Every long-term item has a fixed rate, so none falls back to the normal rate, and each code can
 * be passed to `keepsRate`.
 */
export const longItems: Record<LongItem, Item> = {
  B1e: { gain: GAIN.B1e, section: '112', rate: rateOf('21') },
  B2e: { gain: SlumpSaleInLtcg.SlumpBalance, section: '112', rate: rateOf('21') },
  B3e: { gain: SaleofBondsDebntr.BalanceCG, section: '112', rate: rateOf('21') },
  B4ie: { gain: GAIN.B4, section: '112(1), proviso', rate: rateOf('22') },
  B5c: { gain: Schedule112A.TotBalance, section: '112A', rate: rateOf('2A') },
  B6c: { gain: NRIProvisoSec48.BalanceCG, section: '112(1)(c)(ii)', rate: rateOf('21') },
  B7i: { gain: GAIN.B7US, section: '112(1)(c)(iii)', rate: rateOf('21ciii') },
  B7ii: { gain: GAIN.B7URS, section: '115AB(1)(b)', rate: rateOf('5AB1b') },
  B7iii: { gain: GAIN.B7GDR, section: '115AC(1)(c)', rate: rateOf('5AC1c') },
  B7iv: { gain: GAIN.B7FII, section: '115AD(1)(b)(iii)', rate: rateOf('5ADiii') },
  B8c: { gain: GAIN.B8c, section: '115AD(1)(b)(iii), proviso', rate: rateOf('5ADiiiP') },
  B9f: { gain: SaleofAssetNA.CapgainonAssets, section: '112', rate: rateOf('21') },
  B10e: { gain: LongTermGains.TotalAmtDeemedLtcg, section: '112', rate: rateOf('21') },
  B11a1: {
    gain: LongTermGains.PassThrIncNatureLTCGUs112A,
    section: '112A',
    rate: rateOf('PTI_LTCG10P112A'),
  },
  B11a2: {
    gain: LongTermGains.PassThrIncNatureLTCG10Per,
    section: '112(1), proviso',
    rate: rateOf('PTI_LTCG10P'),
  },
  B11b: { gain: LongTermGains.PassThrIncNatureLTCG20Per, section: '112', rate: rateOf('PTI_LTCG20P') },
};

/**
 * Describes either table, since both have the same columns. The type of the item field carries the
 * codes, so a table can't be combined with the items of the other one.
 */
type Treaty<Code extends string> = Entity &
  Record<Exclude<keyof typeof ShortAtTreatyRates, symbol>, Field> & { ItemNoincl: Field<Code> };

/** Returns one property of each item, by the code of the item. */
const of = <Code extends string, T>(items: Record<Code, Item>, part: (item: Item) => T) =>
  Object.fromEntries(Object.entries<Item>(items).map(([code, item]) => [code, part(item)])) as Record<
    Code,
    T
  >;

/**
 * Picks the gain by the item chosen in the row. A loss of 30,000 gives 0, so no negative amount is
 * proposed.
 */
const gainOf = <Code extends string>({ ItemNoincl }: Treaty<Code>, items: Record<Code, Item>) =>
  notBelowZero(
    byCode(
      ItemNoincl,
      of(items, ({ gain }): Part => gain),
    ),
  );

/**
 * Amount, section and rate of the Act are proposed once an item is chosen, and can be changed. The
 * applicable rate is the lower of the two rates, but only with a tax residency certificate. For a
 * non-resident with a gain of 100,000, a treaty rate of 10 and a rate of the Act of 20, it is 10
 * and the tax 10,000. With a treaty rate of 25 it stays 20. Without a certificate the rate is 20,
 * and the amount and tax at the treaty rate are 0, so the row adds nothing to the totals.
 */
const rowRules = <Code extends string>(treaty: Treaty<Code>, items: Record<Code, Item>) => [
  ...requiredAll([
    treaty.DTAAamt,
    treaty.ItemNoincl,
    treaty.CountryCodeExcludingIndia,
    treaty.DTAAarticle,
    treaty.RateAsPerTreaty,
    treaty.TaxRescertifiedFlag,
    treaty.SecITAct,
    treaty.RateAsPerITAct,
  ]),
  check(treaty.DTAAamt, {
    brokenWhen: not(isNonResident),
    says: [
      'Treaty rates are for non-residents only. Delete this row, or correct the residential status.',
      'संधि की दरें केवल अनिवासियों के लिए हैं। यह पंक्ति हटाएँ या आवासीय प्रास्थिति सुधारें।',
    ],
  }),
  // In most cases the treaty covers the whole gain, so that is the default.
  compute(treaty.DTAAamt, gainOf(treaty, items), { when: isFilled(treaty.ItemNoincl), proposes: true }),
  isPercentage(treaty.RateAsPerTreaty),
  isPercentage(treaty.RateAsPerITAct),
  compute(
    treaty.SecITAct,
    byCode(
      treaty.ItemNoincl,
      of(items, ({ section }): Part => section),
    ),
    {
      when: isFilled(treaty.ItemNoincl),
      proposes: true,
    },
  ),
  compute(
    treaty.RateAsPerITAct,
    byCode(
      treaty.ItemNoincl,
      of(items, ({ rate }): Part => rate ?? normalRate),
    ),
    { when: isFilled(treaty.ItemNoincl), proposes: true },
  ),
  isCountryOfResidence(treaty.CountryCodeExcludingIndia, treaty.AmtAtTreatyRate),
  compute(
    treaty.ApplicableRate,
    ifElse(
      isYes(treaty.TaxRescertifiedFlag),
      lowerOf(treaty.RateAsPerTreaty, treaty.RateAsPerITAct),
      treaty.RateAsPerITAct,
    ),
  ),
  compute(
    treaty.AmtAtTreatyRate,
    ifElse(all(isNonResident, isYes(treaty.TaxRescertifiedFlag)), treaty.DTAAamt, 0),
  ),
  compute(treaty.TaxAtTreatyRate, formula`${treaty.AmtAtTreatyRate} * ${treaty.ApplicableRate} / 100`),
];

/**
 * Splits the amounts by whether their applicable rate is 0 or above. The average is weighted and
 * is a fraction, not a percentage: 100,000 at 10% and 50,000 at 20% give 30,000 − 10,000 = 20,000
 * of tax, and 20,000 / 150,000 is about 0.133. Rows at 0% can stay in the sum of the tax, as they
 * add none. The condition avoids a division by 0 when nothing is taxed.
 */
const totals = <Code extends string>(treaty: Treaty<Code>, free: Field, taxed: Field, averageRate: Field) => [
  compute(free, sum(treaty.AmtAtTreatyRate, equal(treaty.ApplicableRate, 0))),
  compute(taxed, sum(treaty.AmtAtTreatyRate, greater(treaty.ApplicableRate, 0))),
  compute(averageRate, ifElse(greater(taxed, 0), formula`${sum(treaty.TaxAtTreatyRate)} / ${taxed}`, 0)),
];

/**
 * The filter finds the items without a rate of their own, so an item that gets one leaves the rule
 * for normal rates by itself. The long-term table has no such rule, because all its items have
 * fixed rates.
 */
export const treatyRules = rules(
  rowRules(ShortAtTreatyRates, shortItems),
  rowRules(LongAtTreatyRates, longItems),
  // Only for items taxed at normal rates. The rates of the others have checks of their own.
  hasNormalRate(
    ShortAtTreatyRates.RateAsPerITAct,
    isOneOf(
      ShortAtTreatyRates.ItemNoincl,
      ...SHORT_TERM_ITEMS.options.map(([code]) => code).filter((code) => !shortItems[code].rate),
    ),
  ),
  totals(
    ShortAtTreatyRates,
    ShortTermGains.TotalAmtNotTaxUsDTAAStcg,
    ShortTermGains.TotalAmtTaxUsDTAAStcg,
    ShortTermGains.AverageTreatyRate,
  ),
  totals(
    LongAtTreatyRates,
    LongTermGains.TotalAmtNotTaxUsDTAALtcg,
    LongTermGains.TotalAmtTaxUsDTAALtcg,
    LongTermGains.AverageTreatyRate,
  ),
);

/** Checks that the rate of the Act was not changed. It is fixed for all items that are not taxed at normal rates. */
const keepsRate =
  <Code extends string>(treaty: Treaty<Code>, items: Record<Code, Item>) =>
  (...codes: Code[]) => {
    // The language is the position in an option: 0 is the code, 1 the English and 2 the Hindi
    // name. Each language passes its own wording, because Hindi puts the rate after the item.
    const rates = (language: 1 | 2, rate: (percent: number, item: string) => string) =>
      codes.map((code) => {
        // Both assertions hold because the item field is a choice from a list, and the codes are
        // taken from that same list.
        const item = treaty.ItemNoincl.options!.options.find(([own]) => own === code)!;
        // Relies on the caller to pass only codes with a fixed rate. The compiler does not notice
        // one without, such as A1e, and the message would then show no number.
        return rate(items[code].rate!, item[language]);
      });
    // One changed rate in any row of any given item is enough to fail. The message names the rates
    // of all the codes passed, not just the one that differs.
    return fails(
      any(
        ...codes.map((code) =>
          anyRow(
            treaty,
            all(equal(treaty.ItemNoincl, code), notEqual(treaty.RateAsPerITAct, items[code].rate!)),
          ),
        ),
      ),
      [
        `Rate as per Income-tax Act: ${rates(1, (rate, item) => `${rate}% for ${item}`).join(', ')}. Correct the rate.`,
        `आयकर अधिनियम के अनुसार दर: ${rates(2, (rate, item) => `${item} ${rate} %`).join(', ')}। दर सुधारें।`,
      ],
    );
  };
/**
 * Binds the table to its items, so that the checks below name only codes, and only those of this
 * table.
 */
const short = keepsRate(ShortAtTreatyRates, shortItems);
const long = keepsRate(LongAtTreatyRates, longItems);

/**
 * An amount above 0 at the treaty rate already implies a non-resident with a certificate, so
 * neither is tested again. A treaty rate of 10 against 20 under the Act warns; one of 20 does not,
 * as nothing is lowered. `NoInfer` makes the table alone decide which codes are allowed, so a code
 * of the other table does not compile.
 */
const hardlyLower = <Code extends string>(treaty: Treaty<Code>, item: NoInfer<Code>, gain: Field) =>
  warns(
    anyRow(
      treaty,
      all(
        equal(treaty.ItemNoincl, item),
        greater(treaty.AmtAtTreatyRate, 0),
        less(treaty.ApplicableRate, treaty.RateAsPerITAct),
      ),
    ),
    [
      `Tax treaties hardly ever lower the tax on land or buildings in India. If the article that you entered names no rate for them, delete its row. Does it name one for these ${rupees(gain)} (item ${item})?`,
      `कर संधियाँ भारत में स्थित भूमि या भवन पर कर प्रायः कम नहीं करतीं। भरे गए अनुच्छेद में उनके लिए कोई दर न हो, तो उसकी पंक्ति हटाएँ। क्या उसमें इन ${rupees(gain)} (मद ${item}) के लिए दर लिखी है?`,
    ],
  );

/**
 * The checks are exported in groups because the pages differ: the add page shows three of them,
 * the edit page all five.
 */
export const shareChecks = checks({
  VF_CG_TempFields_Temp_EquityMFonSTT: short('A3ie'),
  VF_CG_TempFields_Temp_EquityMFonSTT115AD: short('A3iie'),
});

export const listedChecks = checks({ VF_CG_TempFields_Temp_Proviso112Applicable: long('B4ie') });

/**
 * Land and buildings get the warning about treaties that hardly lower the tax. The kinds of item
 * B7 get the check of the fixed rate.
 */
export const saleChecks = checks({
  VF_CG_TempFields_Temp_FullConsideration50CLTCG: hardlyLower(LongAtTreatyRates, 'B1e', GAIN.B1e),
  VF_CG_TempFields_Temp_FullConsideration50CSTCG: hardlyLower(ShortAtTreatyRates, 'A1e', GAIN.A1e),
  VF_CG_TempFields_Temp_NRIOnSec112and115DtlsUS: long('B7i'),
  VF_CG_TempFields_Temp_NRIOnSec112and115DtlsGDR: long('B7iii'),
  VF_CG_TempFields_Temp_NRIOnSec112and115DtlsFII: long('B7iv'),
  VF_CG_TempFields_Temp_NRIOnSec112and115DtlsURS: long('B7ii'),
});

/**
 * B11 stands for three items at once, so its message lists three rates.
 */
export const longTermChecks = checks({
  TempFields_Temp_B11: long('B11a1', 'B11a2', 'B11b'),
  TempFields_Temp_B10e: long('B10e'),
  TempFields_Temp_B6c: long('B6c'),
  TempFields_Temp_B5c: long('B5c'),
  TempFields_Temp_B3e: long('B3e'),
});

/**
 * B1e appears here for its fixed rate, besides the warning it has among the checks of the sales.
 */
export const itemChecks = checks({
  TempFields_Temp_B1e: long('B1e'),
  TempFields_Temp_A5e: short('A5e'),
  TempFields_Temp_A8b: short('A8b'),
  TempFields_Temp_A4a: short('A4a'),
  TempFields_Temp_A8a: short('A8a'),
  TempFields_Temp_B2e: long('B2e'),
});
