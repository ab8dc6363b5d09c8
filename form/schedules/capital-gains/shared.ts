/** Totals of all sales, and the set-off of their losses. */
import { gainRates } from '../../../law/year';
import {
  any,
  greater,
  grid,
  line,
  minus,
  notEqual,
  onlyWhen,
  section,
  shownWhen,
  statement,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { LongTermGains, ShortTermGains } from './deemed-and-pass-through-fields';
import { DeducClaimInfo, Deduction, ScheduleCG } from './deduction-fields';
import * as SetOff from './set-off-fields';

/**
 * One amount other than 0 is enough, and a negative one counts as given.
 */
export const given = (...fields: Field[]) => any(...fields.map((field) => notEqual(field, 0)));

/**
 * The line has an empty number, as it is a breakdown of the numbered line around it. Losses stay
 * visible because the test is for a difference from 0, not for a positive amount.
 */
const some = (amount: Field, ...text: Text) => onlyWhen(notEqual(amount, 0), line('', amount, text));

/**
 * The lines for single rates show `NetOfYear`, which is negative for a loss and precedes the
 * set-off between rates. C1 shows the gains after that set-off.
 */
export const income = statement(
  'Income from capital gains',
  'पूंजी अभिलाभ से आय',
  line(
    'A10',
    ShortTermGains.TotalSTCG,
    ['Short-term gains', 'अल्पकालिक अभिलाभ'],
    some(SetOff.InStcg15Per.NetOfYear, `At ${gainRates.short}%`, `${gainRates.short} % पर`),
    some(SetOff.InStcg30Per.NetOfYear, `At ${gainRates.ofInvestors}%`, `${gainRates.ofInvestors} % पर`),
    some(SetOff.InStcgAppRate.NetOfYear, 'At normal rates', 'सामान्य दरों पर'),
    some(SetOff.InStcgDTAARate.NetOfYear, 'At treaty rates', 'संधि की दरों पर'),
  ),
  line(
    'B13',
    LongTermGains.TotalLTCG,
    ['Long-term gains', 'दीर्घकालिक अभिलाभ'],
    some(SetOff.InLtcg10Per.NetOfYear, `At ${gainRates.long}%`, `${gainRates.long} % पर`),
    some(SetOff.InLtcg20Per.NetOfYear, `At ${gainRates.indexed}%`, `${gainRates.indexed} % पर`),
    some(SetOff.InLtcgDTAARate.NetOfYear, 'At treaty rates', 'संधि की दरों पर'),
  ),
  line('C3', ScheduleCG.TotalGains, line('C1', ScheduleCG.GainsAfterSetOff), line('C2', ScheduleCG.VDAGains)),
);

const { InLossSetOff: Losses } = SetOff;
/**
 * Losses count as positive amounts here, unlike in `NetOfYear`, hence `greater`. One of the tested
 * amounts above 0 is enough to show the set-off.
 */
const hasLoss = any(
  greater(Losses.StclSetoff15Per, 0),
  greater(Losses.StclSetoff30Per, 0),
  greater(Losses.StclSetoffAppRate, 0),
  greater(Losses.LtclSetOff10Per, 0),
  greater(Losses.LtclSetOff20Per, 0),
);

/**
 * The keys must equal field names of the set-off entities, because they tie each cell to its
 * column. The labels for the gain and the remainder can be read from `InLtcg10Per` because `gains`
 * in set-off-fields.ts gives every rate the same ones. `as const` keeps the names as literal
 * types, so that `Losses[name]` is checked against the real fields.
 */
const columns: Record<string, Text> = {
  CurrYearIncome: SetOff.InLtcg10Per.CurrYearIncome.label,
  ...Object.fromEntries(
    (
      [
        'StclSetoff15Per',
        'StclSetoff30Per',
        'StclSetoffAppRate',
        'StclSetoffDTAARate',
        'LtclSetOff10Per',
        'LtclSetOff20Per',
        'LtclSetOffDTAARate',
      ] as const
    ).map((name) => [name, Losses[name].label]),
  ),
  IncomeAfterSetOff: SetOff.InLtcg10Per.IncomeAfterSetOff.label,
};

/**
 * A rate without a gain has nothing to absorb a loss, so its row is left out. The condition
 * applies to the whole entity, not to single cells.
 */
const gains = (number: string, of: Entity & { CurrYearIncome: Field }, ...text: Text) =>
  onlyWhen<Entity>(greater(of.CurrYearIncome, 0), line(number, of, text));

/**
 * Read each loss column downwards: row x is row i less row ix, and ix gathers rows ii to viii. If
 * `StclSetoff15Per` is 500 in row i, with 200 used in iii and 100 in vi, ix shows 300 and x shows
 * 200. The nesting carries this arithmetic, so a new rate's row belongs inside `minus`.
 */
const setOff = section(
  'Losses set off against gains',
  'अभिलाभ के विरुद्ध मुजरा की गई हानियाँ',
  grid(
    { columns },
    line(
      'x',
      SetOff.CGLossRemAftSetOff,
      ['Loss that remains', 'शेष हानि'],
      line('i', Losses, ['Loss to be set off', 'मुजरा की जाने वाली हानि']),
      minus<Entity>(
        'ix',
        SetOff.CGTotalLossSetOff,
        ['Loss set off', 'मुजरा की गई हानि'],
        gains(
          'ii',
          SetOff.InStcg15Per,
          `Short-term at ${gainRates.short}%`,
          `अल्पकालिक, ${gainRates.short} %`,
        ),
        gains(
          'iii',
          SetOff.InStcg30Per,
          `Short-term at ${gainRates.ofInvestors}%`,
          `अल्पकालिक, ${gainRates.ofInvestors} %`,
        ),
        gains('iv', SetOff.InStcgAppRate, 'Short-term at normal rates', 'अल्पकालिक, सामान्य दरें'),
        gains('v', SetOff.InStcgDTAARate, 'Short-term at treaty rates', 'अल्पकालिक, संधि की दरें'),
        gains('vi', SetOff.InLtcg10Per, `Long-term at ${gainRates.long}%`, `दीर्घकालिक, ${gainRates.long} %`),
        gains(
          'vii',
          SetOff.InLtcg20Per,
          `Long-term at ${gainRates.indexed}%`,
          `दीर्घकालिक, ${gainRates.indexed} %`,
        ),
        gains('viii', SetOff.InLtcgDTAARate, 'Long-term at treaty rates', 'दीर्घकालिक, संधि की दरें'),
      ),
    ),
  ),
);

/**
 * Pages take this guarded version, so the grid doesn't appear with empty columns when `hasLoss`
 * fails.
 */
export const setOffOfLosses = shownWhen(hasLoss, setOff);

/**
 * Sections with a deduction of 0 are dropped one by one, while the total line has no condition of
 * its own.
 */
const forNewAssets = statement(
  'Deductions for new assets',
  'नई आस्तियों के लिए कटौतियाँ',
  line(
    'D1 e',
    DeducClaimInfo.TotDeductClaim,
    some(Deduction.CG_New_TotalDeduction54D, 'Section 54D', 'धारा 54घ'),
    some(Deduction.CG_New_TotalDeduction54EC, 'Section 54EC', 'धारा 54ङग'),
    some(Deduction.CG_New_TotalDeduction54G, 'Section 54G', 'धारा 54छ'),
    some(Deduction.CG_New_TotalDeduction54GA, 'Section 54GA', 'धारा 54छक'),
  ),
);

/**
 * Adds the condition that `forNewAssets` lacks: with a total of 0 the heading goes as well.
 */
export const deductions = shownWhen(given(DeducClaimInfo.TotDeductClaim), forNewAssets);
