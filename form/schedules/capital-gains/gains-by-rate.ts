/** Gains and losses of all sales by tax rate, and the set-off of the losses among them. */
import { rates } from '../../../law/year';
import {
  infoOf,
  compute,
  equal,
  formula,
  houseLossForOtherHeads,
  ifElse,
  isOneOf,
  notBelowZero,
  rules,
  setOffOfGains,
  sum,
  total,
  type CodeOf,
  type Field,
  type Part,
} from '../../define';
import { SECURITY_OF_NON_RESIDENT, LONG_TERM_ITEMS, SHORT_TERM_ITEMS } from '../../options/capital-gains';
import { agriculturalIncome, isTaxedBySlabs, ofPartBTI } from '../../whole-return';
import { ScheduleVDA } from '../virtual-assets/fields';
import { trustIncome } from '../../total-income/lost-exemption-totals';
import { PartB_TI3 } from '../../total-income/lost-exemption-fields';
import { AnonymousDonations } from '../contributions/fields';
import * as Cyla from '../losses/fields';
import { Schedule112A } from '../shares-and-units/fields';
import * as NonResident from './non-resident-fields';
import { SaleofAssetNA, SaleOnOtherAssets } from './other-asset-fields';
import { LongTermGains, ShortTermGains } from './deemed-and-pass-through-fields';
import { ScheduleCG } from './deduction-fields';
import { LongAtTreatyRates, ShortAtTreatyRates } from './treaty-fields';
import { PartB_TI } from '../../total-income/exempt-fields';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import { GAIN, LandHeldLong, LandHeldBriefly } from './land-fields';
import {
  InLossSetOff,
  InLtcg10Per,
  InLtcg20Per,
  InLtcgDTAARate,
  InStcg15Per,
  InStcg30Per,
  InStcgAppRate,
  InStcgDTAARate,
} from './set-off-fields';
import {
  EquityMFonSTT,
  EquityMFonSTTTotal,
  Proviso112Applicabledtls,
  SaleofBondsDebntr,
  SlumpSaleInLtcg,
  SlumpSaleInStcg,
} from './security-fields';

/**
 * Unlisted is a table whose rows hold several kinds of securities, told apart by their Kind; the
 * other three are read here as single amounts.
 */
const { NRIOnSec112and115Dtls: Unlisted, NRIProvisoSec48, NRISecur115AD, ProvisoSec115AD } = NonResident;

/**
 * Sums the rows of one kind. This is needed for the separate items in itemRules; rateRules adds
 * the rows of the table without regard to their kind.
 */
const ofKind = (kind: keyof typeof SECURITY_OF_NON_RESIDENT) =>
  sum(Unlisted.BalanceCG, equal(Unlisted.Kind, SECURITY_OF_NON_RESIDENT[kind]));
/**
 * Splits the equity table by section for itemRules. Both sections share one rate, so rateRules
 * sums the column without this filter.
 */
const ofSection = (code: '1A' | '5ADiiP') =>
  sum(EquityMFonSTT.CapgainonAssets, equal(EquityMFonSTT.SectionCode, code));

/** Returns the gains at a rate, less those that a treaty exempts or taxes at another rate (section 90(2)). */
const short = (gains: Part[], ...items: CodeOf<typeof SHORT_TERM_ITEMS>[]) =>
  formula`${total(...gains)} - ${sum(ShortAtTreatyRates.AmtAtTreatyRate, isOneOf(ShortAtTreatyRates.ItemNoincl, ...items))}`;
/**
 * Subtracts only those treaty rows whose item is listed in the call. With gains of 100,000 and a
 * treaty row of 30,000 for B4ie, 70,000 stays at this rate. Each item code therefore belongs in
 * the call that also has its gain; if a code were left out, an amount taxed at a treaty rate would
 * count twice, here and in InLtcgDTAARate.
 */
const long = (gains: Part[], ...items: CodeOf<typeof LONG_TERM_ITEMS>[]) =>
  formula`${total(...gains)} - ${sum(LongAtTreatyRates.AmtAtTreatyRate, isOneOf(LongAtTreatyRates.ItemNoincl, ...items))}`;

/**
 * The sum is taken before the limit at zero, so a loss on one property still lowers the gain on
 * another: 50,000 and -20,000 give 30,000, while -50,000 and 20,000 give 0. Don't use these items
 * for the set-off, because their losses are gone; rateRules goes back to the signed amounts.
 */
export const itemRules = rules(
  compute(GAIN.A1e, notBelowZero(sum(LandHeldBriefly.CapgainonAssets))),
  compute(EquityMFonSTTTotal.GAIN111A, notBelowZero(ofSection('1A'))),
  compute(EquityMFonSTTTotal.GAIN115AD, notBelowZero(ofSection('5ADiiP'))),
  compute(GAIN.B1e, notBelowZero(sum(LandHeldLong.CapgainonAssets))),
  compute(GAIN.B4, notBelowZero(Proviso112Applicabledtls.BalanceCG)),
  compute(GAIN.B7US, notBelowZero(ofKind('unlisted'))),
  compute(GAIN.B7URS, notBelowZero(ofKind('unitsOfFund'))),
  compute(GAIN.B7GDR, notBelowZero(ofKind('bondsAndReceipts'))),
  compute(GAIN.B7FII, notBelowZero(ofKind('ofForeignInvestor'))),
  compute(GAIN.B8c, notBelowZero(ProvisoSec115AD.BalanceCG)),
);

/**
 * NetOfYear keeps its sign, since a negative result is the loss that setOffRules distributes. Each
 * source of gains stands in one rate only; a new source has to be added together with its item
 * codes. What a treaty taxes at its own rate is subtracted from the ordinary rates and comes back
 * through the two treaty lines, while what a treaty exempts is subtracted and doesn't return.
 */
export const rateRules = rules(
  compute(
    InStcg15Per.NetOfYear,
    short(
      [
        sum(EquityMFonSTT.CapgainonAssets),
        NRIProvisoSec48.StcgSttPaid,
        ShortTermGains.PassThrIncNatureSTCG15Per,
      ],
      'A3ie',
      'A3iie',
      'A4a',
      'A8a',
    ),
  ),
  compute(
    InStcg30Per.NetOfYear,
    short([NRISecur115AD.CapgainonAssets, ShortTermGains.PassThrIncNatureSTCG30Per], 'A5e', 'A8b'),
  ),
  compute(
    InStcgAppRate.NetOfYear,
    short(
      [
        sum(LandHeldBriefly.CapgainonAssets),
        SlumpSaleInStcg.SlumpBalance,
        NRIProvisoSec48.StcgSttNotPaid,
        SaleOnOtherAssets.CapgainonAssets,
        ShortTermGains.TotalAmtDeemedStcg,
        ShortTermGains.PassThrIncNatureSTCGAppRate,
      ],
      'A1e',
      'A2c',
      'A4b',
      'A6g',
      'A7',
      'A8c',
    ),
  ),
  compute(InStcgDTAARate.NetOfYear, formula`${ShortTermGains.TotalAmtTaxUsDTAAStcg}`),
  compute(
    InLtcg10Per.NetOfYear,
    long(
      [
        Proviso112Applicabledtls.BalanceCG,
        Schedule112A.TotBalance,
        sum(Unlisted.BalanceCG),
        ProvisoSec115AD.BalanceCG,
        LongTermGains.PassThrIncNatureLTCGUs112A,
        LongTermGains.PassThrIncNatureLTCG10Per,
      ],
      'B4ie',
      'B5c',
      'B7i',
      'B7ii',
      'B7iii',
      'B7iv',
      'B8c',
      'B11a1',
      'B11a2',
    ),
  ),
  compute(
    InLtcg20Per.NetOfYear,
    long(
      [
        sum(LandHeldLong.CapgainonAssets),
        SlumpSaleInLtcg.SlumpBalance,
        SaleofBondsDebntr.BalanceCG,
        NRIProvisoSec48.BalanceCG,
        SaleofAssetNA.CapgainonAssets,
        LongTermGains.TotalAmtDeemedLtcg,
        LongTermGains.PassThrIncNatureLTCG20Per,
      ],
      'B1e',
      'B2e',
      'B3e',
      'B6c',
      'B9f',
      'B10e',
      'B11b',
    ),
  ),
  compute(InLtcgDTAARate.NetOfYear, formula`${LongTermGains.TotalAmtTaxUsDTAALtcg}`),
);

/** Each rate with the column of its losses. */
const RATES = [
  { name: 'Stcg15Per', of: InStcg15Per, loss: 'StclSetoff15Per' },
  { name: 'Stcg30Per', of: InStcg30Per, loss: 'StclSetoff30Per' },
  { name: 'StcgAppRate', of: InStcgAppRate, loss: 'StclSetoffAppRate' },
  { name: 'StcgDTAARate', of: InStcgDTAARate, loss: 'StclSetoffDTAARate' },
  { name: 'Ltcg10Per', of: InLtcg10Per, loss: 'LtclSetOff10Per' },
  { name: 'Ltcg20Per', of: InLtcg20Per, loss: 'LtclSetOff20Per' },
  { name: 'LtcgDTAARate', of: InLtcgDTAARate, loss: 'LtclSetOffDTAARate' },
] as const;

/** Income at normal rates outside the heads: contributions, or the taxed income of a trust. */
const besideTheHeads = ofPartBTI(
  formula`${PartB_TI.TotalTI} - ${PartB_TI.DonationsUs115BBC} - ${PartB_TI.IncChargblUs115BBI}`,
  formula`${total(PartB_TI2.IncomeChargeable11_3, PartB_TI2.VoluntaryContributions)} - ${total(
    PartB_TI2.ExemptionUs13_B,
    AnonymousDonations.AnonymousDonations115BBC,
    PartB_TI2.IncChrgbleMaxMarginalRates,
  )}`,
  formula`${trustIncome} - ${PartB_TI3.DonationUs115BC} - ${PartB_TI3.IncChargblUs115BBI}`,
);
/**
 * Capital gains are left out on purpose: this is part of the income that lies beneath them when
 * their slab is found, so adding them here would count them twice.
 */
const underTheHeads = total(
  ...[
    Cyla.HP,
    Cyla.BusProfExclSpecProf,
    Cyla.SpeculationIncome,
    Cyla.SpecifiedBusIncome,
    Cyla.OthSrcExclRaceHorseLottery,
    Cyla.ProfitFrmRaceHorse,
  ].map(({ IncOfCurYrUnderThatHead }) => IncOfCurYrUnderThatHead),
);
/** Losses of these heads are first set off against income at normal rates. */
const lossesOfHeads = total(
  houseLossForOtherHeads(Cyla.TotalCurYr.HPlossCurYrSetoff),
  Cyla.TotalCurYr.BusLossSetoff,
  Cyla.TotalCurYr.OthSrcLossNoRaceHorseSetoff,
);
/** All other income at normal rates; the gains are added on top of it to find their slab. */
const otherIncome = formula`${besideTheHeads} + ${underTheHeads} - ${lossesOfHeads}`;

/**
 * The result is a function: taken(loss, gain) gives how much of the loss at one rate is used
 * against the gain at another. The keys must be the names in RATES, because setOffRules passes
 * those names. The amounts go in with their signs, so the same figure serves as a gain or as a
 * loss.
 */
const taken = setOffOfGains(
  {
    Stcg15Per: InStcg15Per.NetOfYear,
    Stcg30Per: InStcg30Per.NetOfYear,
    StcgAppRate: InStcgAppRate.NetOfYear,
    StcgDTAARate: InStcgDTAARate.NetOfYear,
    Ltcg10Per: InLtcg10Per.NetOfYear,
    Ltcg20Per: InLtcg20Per.NetOfYear,
    LtcgDTAARate: InLtcgDTAARate.NetOfYear,
  },
  // Taxpayers with a single rate pay it from the first rupee, so their gains count as if they were all in the highest
  // slab.
  ifElse(isTaxedBySlabs, otherIncome, rates.slabs.at(-1)!.above),
  agriculturalIncome,
);

/**
 * Splits each signed net amount into a gain or a loss, one of which is always zero, and then
 * subtracts the losses used. For example, -40,000 at one rate gives income 0 and loss 40,000; if
 * all of it is used against a gain of 100,000 at another rate, 60,000 remains there. The total
 * covers the seven rates. Gains on virtual assets are taken over separately from their own
 * schedule, so they neither absorb these losses nor enter that total.
 */
export const setOffRules = rules(
  ...RATES.map(({ name: gain, of, loss }) => {
    // Looks in the entity of this rate for a column named after each kind of loss. A pair without
    // such a column gives an empty list and vanishes in flatMap, so the fields declared in
    // set-off-fields.ts decide which losses can be used against which gains. Adding a column there
    // is enough to open a new pair.
    const cells = RATES.flatMap((other) => {
      const cell = infoOf(of).fields.find(({ name }) => name === other.loss);
      return cell ? [{ cell, loss: other.name }] : [];
    });
    // Holds just the columns that were found, the same ones that the rules below fill, so the
    // income after set-off is reduced by exactly the losses shown.
    const setOff: Field[] = cells.map(({ cell }) => cell);
    return [
      compute(of.CurrYearIncome, notBelowZero(of.NetOfYear)),
      compute(InLossSetOff[loss], notBelowZero(formula`-${of.NetOfYear}`)),
      ...cells.map(({ cell, loss }) => compute(cell, taken(loss, gain))),
      compute(of.IncomeAfterSetOff, formula`${of.CurrYearIncome} - (${total(...setOff)})`),
    ];
  }),
  compute(ScheduleCG.GainsAfterSetOff, total(...RATES.map(({ of }) => of.IncomeAfterSetOff))),
  compute(ScheduleCG.VDAGains, formula`${ScheduleVDA.TotalVDAOfCG}`),
);
