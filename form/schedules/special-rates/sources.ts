/** The source of each income of Schedule SI, by its code. */
import {
  equal,
  formula,
  ifElse,
  isYes,
  notBelowZero,
  rowsWith,
  specialRateRows,
  sum,
  type Field,
  type Formula,
  type Part,
} from '../../define';
import type { SpecialRate } from '../../options/special-rates';
import { Applies, Incomes } from '../../ticks';
import { isExemptUs13A } from '../../whole-return';
import { ScheduleVDA } from '../virtual-assets/fields';
import { LTCG10Per, LTCG20Per, LTCGDTAARate, STCG15Per, STCG30Per, STCGDTAARate } from '../losses/fields';
import { Schedule112A } from '../shares-and-units/fields';
import { GAIN } from '../capital-gains/land-fields';
import { EquityMFonSTTTotal } from '../capital-gains/security-fields';
import { NRISecur115AD } from '../capital-gains/non-resident-fields';
import { LongTermGains, ShortTermGains } from '../capital-gains/deemed-and-pass-through-fields';
import { LongAtTreatyRates, ShortAtTreatyRates } from '../capital-gains/treaty-fields';
import { IncFrmLottery, IncFrmOnGames } from '../other-sources/by-period-fields';
import { OtherSources } from '../other-sources/fields';
import { TreatyIncome, OthersGrossDtls, PTIOthersGrossDtls } from '../other-sources/special-rate-fields';
import { AnonymousDonations } from '../contributions/fields';

type Sources = Partial<Record<SpecialRate, Part>>;

/** Returns the part of a gain that is taxed at the rate of the Act, not under a treaty, and 0 for a loss. */
const left =
  <Item extends string>(treaty: { ItemNoincl: Field<Item>; AmtAtTreatyRate: Field }) =>
  (gain: Part, item: NoInfer<Item>): Formula =>
    notBelowZero(formula`${gain} - ${sum(treaty.AmtAtTreatyRate, equal(treaty.ItemNoincl, item))}`);
const short = left(ShortAtTreatyRates);
const long = left(LongAtTreatyRates);

/** The gains at each rate, before losses are set off. */
const gains = {
  '5ADiiP': short(EquityMFonSTTTotal.GAIN115AD, 'A3iie'),
  PTI_STCG15P: short(ShortTermGains.PassThrIncNatureSTCG15Per, 'A8a'),
  '5ADii': short(NRISecur115AD.CapgainonAssets, 'A5e'),
  PTI_STCG30P: short(ShortTermGains.PassThrIncNatureSTCG30Per, 'A8b'),
  '2A': long(Schedule112A.TotBalance, 'B5c'),
  '5ADiiiP': long(GAIN.B8c, 'B8c'),
  PTI_LTCG10P112A: long(LongTermGains.PassThrIncNatureLTCGUs112A, 'B11a1'),
  PTI_LTCG10P: long(LongTermGains.PassThrIncNatureLTCG10Per, 'B11a2'),
  '21ciii': long(GAIN.B7US, 'B7i'),
  '5AB1b': long(GAIN.B7URS, 'B7ii'),
  '5AC1c': long(GAIN.B7GDR, 'B7iii'),
  '5ADiii': long(GAIN.B7FII, 'B7iv'),
  '22': long(GAIN.B4, 'B4ie'),
  PTI_LTCG20P: long(LongTermGains.PassThrIncNatureLTCG20Per, 'B11b'),
} satisfies Sources;

/** Other income with one source for each code, unlike the tables of Schedule OS. */
const incomes = {
  '5BB': formula`${IncFrmLottery.Temp_Autopopulate}`,
  '5BBJ': formula`${IncFrmOnGames.Temp_Autopopulate}`,
  '5BBE': OtherSources.Inc115BBE,
  // Only for small institutions, since trusts have a separate line for these donations in Part B-TTI.
  '5BBC': ifElse(isYes(Applies.smallInstitutions), AnonymousDonations.AnonymousDonations115BBC, 0),
  '5BBH_BP': ScheduleVDA.TotalVDAOfBP,
  '5BBH_CG': ScheduleVDA.TotalVDAOfCG,
} satisfies Sources;

/**
 * Returns an amount of Schedule OS, or `none` if the schedule is not ticked: its rows are then kept, but do not count.
 */
const ofOtherSources = (amount: Formula, none: Part) => ifElse(isYes(Incomes.other), amount, none);

const rowsOf = ({ SourceDescription, AmtAtSplRate }: typeof OthersGrossDtls | typeof PTIOthersGrossDtls) =>
  ofOtherSources(rowsWith({ code: SourceDescription, income: AmtAtSplRate }), formula`[]`);

const atTreatyRates = {
  DTAA_STCG: {
    income: STCGDTAARate.IncOfCurYrAfterSetOff,
    tax: formula`${STCGDTAARate.IncOfCurYrAfterSetOff} * ${ShortTermGains.AverageTreatyRate}`,
  },
  DTAA_LTCG: {
    income: LTCGDTAARate.IncOfCurYrAfterSetOff,
    tax: formula`${LTCGDTAARate.IncOfCurYrAfterSetOff} * ${LongTermGains.AverageTreatyRate}`,
  },
  DTAA_OS: {
    income: ofOtherSources(sum(TreatyIncome.AmtAtTreatyRate), 0),
    tax: ofOtherSources(sum(TreatyIncome.TaxAtTreatyRate), 0),
  },
} satisfies Partial<Record<SpecialRate, unknown>>;

/** Section 13A exempts all income of a party except business income. */
export const specialRates = ifElse(
  isExemptUs13A,
  specialRateRows({ incomes: { '5BBH_BP': incomes['5BBH_BP'] } }),
  specialRateRows({
    gainsLeft: {
      STCG15Per: STCG15Per.IncOfCurYrAfterSetOff,
      STCG30Per: STCG30Per.IncOfCurYrAfterSetOff,
      LTCG10Per: LTCG10Per.IncOfCurYrAfterSetOff,
      LTCG20Per: LTCG20Per.IncOfCurYrAfterSetOff,
    },
    incomes: { ...gains, ...incomes },
    sources: [rowsOf(OthersGrossDtls), rowsOf(PTIOthersGrossDtls)],
    atTreatyRates,
  }),
);
