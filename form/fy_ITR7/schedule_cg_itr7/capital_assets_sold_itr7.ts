/*
 * Declares the page that gathers the year's capital gains: tables of sales, links to the pages
 * that hold one record each, the income statement, the set-off of losses, the deductions for new
 * assets and the closing checks. The fields come from neighbouring modules, and small helpers wrap
 * them in conditions, so that an empty table or a zero amount leaves its block out. The helpers
 * are constants called while the module loads, so each must stand above the first constant that
 * calls it. The default export joins the pieces in the order in which the page lists them.
 */
import {
  any,
  folded,
  fromItsPage,
  greater,
  grid,
  hasRows,
  inputsOf,
  line,
  links,
  minus,
  not,
  notEqual,
  onlyWhen,
  page,
  rowsOnPages,
  section,
  shownWhen,
  statement,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import {
  NRIOnSec112and115Dtls as Unlisted,
  NRISecur115AD as OfInvestors,
} from '../schedule_cg_itr7_1/non-residents';
import { hasGainsToSplit, isSplit } from '../schedule_cg_itr7_2/accrual_receipt_of_CG_7';
import * as Deemed from '../schedule_cg_itr7_2/deemed-pass-through';
import * as Reinvested from '../schedule_cg_itr7_2/summary-deductions';
import * as Treaty from '../schedule_cg_itr7_2/treaty';
import { SaleofLandBuildLtcgType as LongLand, SaleofLandBuildStcgType as ShortLand } from './land';
import * as SetOff from './set-off';
import { single } from './Schedule_CG_Home_Screen_itr7';
import * as Securities from './slump-sale-securities';
import { summaryChecks } from './summary-checks';

const { ShortTermCapGain: Short, LongTermCapGain: Long } = Deemed;
const { ScheduleCG } = Reinvested;
const { EquityMFonSTT: Shares, Proviso112Applicabledtls: Listed } = Securities;

/**
 * The base of the list helpers below. The condition is on the table itself, so a table without
 * rows takes its title with it. The add and edit page names are merged with the columns into one
 * options object.
 */
const listed = (table: Entity, title: Text, pages: { add: string; edit: string }, columns: Field[]) =>
  shownWhen(hasRows(table), rowsOnPages(title, table, { ...pages, columns }));
/**
 * Short-term and long-term land share one pair of pages, so a change here moves both the A1 and
 * the B1 list.
 */
const land = { add: 'Schedule_CG_Long_Term_itr7', edit: 'Edit_Long_Term_itr7' };

/**
 * The parameter is typed by the short-term table, yet the long-term one is passed too. That
 * compiles only while both have the same shape, so a field added to one has to be added to the
 * other.
 */
const deemed = (table: typeof Deemed.ShortTermCapGain_UnutilizedCgPrvYrDtls, title: Text) =>
  listed(table, title, { add: 'cg_amnt_deemed_add_page_7', edit: 'edit_cg_amnt_demd_page_7' }, [
    table.YearOfTransfer,
    table.SectionClaimed,
    table.AmtNotUsed,
  ]);
/**
 * The type is a union, so a column can be named here only if both treaty tables have it.
 */
const underTreaty = (
  table: typeof Treaty.ShortTermCapGain_NRIDTAADtls | typeof Treaty.LongTermCapGain_NRIDTAADtls,
  title: Text,
) =>
  listed(table, title, { add: 'cg_STCGandLTCG_7', edit: 'Edit_cg_STCGandLTCG_7' }, [
    table.ItemNoincl,
    table.CountryCodeExcludingIndia,
    table.DTAAamt,
    table.ApplicableRate,
  ]);

/**
 * The columns are not named one by one but taken from the table's inputs. Only a field whose json
 * is exactly false is dropped; one with json undefined stays. A new input in such a table
 * therefore turns up in the list without a change here.
 */
const reinvested = (table: Entity & { AmtDeducted: Field }, english: string, hindi: string) =>
  listed(
    table,
    [`D Deductions under section ${english}`, `D धारा ${hindi} के अधीन कटौतियाँ`],
    { add: 'cg_deduction_info_add_page_7', edit: 'edit_cg_dedn_info_page_7' },
    inputsOf(table).filter(({ json }) => json !== false),
  );

/**
 * Letters and numbers in the titles (A1, B7, D) are typed by hand and follow the schedule's items.
 * The array order is the order on the page, as the body spreads it unchanged.
 */
const lists = [
  listed(ShortLand, ['A1 Land and buildings, short-term', 'A1 भूमि और भवन, अल्पकालिक'], land, [
    ShortLand.DateOfSale,
    ShortLand.FullConsideration50C,
    ShortLand.CapgainonAssets,
  ]),
  listed(LongLand, ['B1 Land and buildings, long-term', 'B1 भूमि और भवन, दीर्घकालिक'], land, [
    LongLand.DateOfSale,
    LongLand.FullConsideration50C,
    LongLand.CapgainonAssets,
  ]),
  listed(
    Shares,
    ['A3 Shares and units held up to 12 months', 'A3 12 महीने तक धारित शेयर और यूनिटें'],
    { add: 'add_details_equity_share_itr7', edit: 'edit_details_equity_share_itr7' },
    [Shares.SectionCode, Shares.FullConsideration, Shares.CapgainonAssets],
  ),
  listed(
    Unlisted,
    ['B7 Securities of non-residents', 'B7 अनिवासियों की प्रतिभूतियाँ'],
    { add: 'Sch_CG_Sale_Unlistd_Securty_7', edit: 'Edit_Sale_Unlistd_Securities_7' },
    [Unlisted.Kind, Unlisted.FullConsideration, Unlisted.BalanceCG],
  ),
  deemed(Deemed.ShortTermCapGain_UnutilizedCgPrvYrDtls, [
    'A7 Deemed short-term gains',
    'A7 माने गए अल्पकालिक अभिलाभ',
  ]),
  deemed(Deemed.LongTermCapGain_UnutilizedCgPrvYrDtls, [
    'B10 Deemed long-term gains',
    'B10 माने गए दीर्घकालिक अभिलाभ',
  ]),
  underTreaty(Treaty.ShortTermCapGain_NRIDTAADtls, [
    'A9 Short-term gains under a treaty',
    'A9 संधि के अधीन अल्पकालिक अभिलाभ',
  ]),
  underTreaty(Treaty.LongTermCapGain_NRIDTAADtls, [
    'B12 Long-term gains under a treaty',
    'B12 संधि के अधीन दीर्घकालिक अभिलाभ',
  ]),
  reinvested(Reinvested.DeducClaimDtlsUs54D, '54D', '54घ'),
  reinvested(Reinvested.DeducClaimDtlsUs54EC, '54EC', '54ङग'),
  reinvested(Reinvested.DeducClaimDtlsUs54G, '54G', '54छ'),
  reinvested(Reinvested.DeducClaimDtlsUs54GA, '54GA', '54छक'),
];

/** A line that is there only with an amount. */
const some = (amount: Field, ...text: Text) => onlyWhen(notEqual(amount, 0), line('', amount, text));

/**
 * Categories go through some, which drops zero and nothing else: a net loss of -500 at 15% is not
 * equal to 0 and so keeps its line. C1 and C2 are plain lines and carry no such condition.
 */
export const income = statement(
  'Income from capital gains',
  'पूंजी अभिलाभ से आय',
  line(
    'A10',
    Short.TotalSTCG,
    ['Short-term gains', 'अल्पकालिक अभिलाभ'],
    some(SetOff.InStcg15Per.NetOfYear, 'At 15%', '15 % पर'),
    some(SetOff.InStcg30Per.NetOfYear, 'At 30%', '30 % पर'),
    some(SetOff.InStcgAppRate.NetOfYear, 'At normal rates', 'सामान्य दरों पर'),
    some(SetOff.InStcgDTAARate.NetOfYear, 'At treaty rates', 'संधि की दरों पर'),
  ),
  line(
    'B13',
    Long.TotalLTCG,
    ['Long-term gains', 'दीर्घकालिक अभिलाभ'],
    some(SetOff.InLtcg10Per.NetOfYear, 'At 10%', '10 % पर'),
    some(SetOff.InLtcg20Per.NetOfYear, 'At 20%', '20 % पर'),
    some(SetOff.InLtcgDTAARate.NetOfYear, 'At treaty rates', 'संधि की दरों पर'),
  ),
  line('C3', ScheduleCG.TotalGains, line('C1', ScheduleCG.GainsAfterSetOff), line('C2', ScheduleCG.VDAGains)),
);

const { InLossSetOff: Losses } = SetOff;
/**
 * Losses count here as positive figures, unlike NetOfYear, where a loss is below zero. One
 * positive column is enough to bring up the grid; with all five at 0 it is left out.
 */
const hasLoss = any(
  greater(Losses.StclSetoff15Per, 0),
  greater(Losses.StclSetoff30Per, 0),
  greater(Losses.StclSetoffAppRate, 0),
  greater(Losses.LtclSetOff10Per, 0),
  greater(Losses.LtclSetOff20Per, 0),
);

/**
 * Keys are field names that the grid's entities share, and headings are borrowed from field
 * labels, so rewording those labels rewords the grid. The five loss names are the ones hasLoss
 * tests; keep the two in step. Mind the spelling: StclSetoff but LtclSetOff.
 */
const columns: Record<string, Text> = {
  CurrYearIncome: SetOff.InLtcg10Per.CurrYearIncome.label,
  ...Object.fromEntries(
    (
      [
        'StclSetoff15Per',
        'StclSetoff30Per',
        'StclSetoffAppRate',
        'LtclSetOff10Per',
        'LtclSetOff20Per',
      ] as const
    ).map((name) => [name, Losses[name].label]),
  ),
  IncomeAfterSetOff: SetOff.InLtcg10Per.IncomeAfterSetOff.label,
};

/**
 * A category without a gain has nothing to absorb a loss, so its row needs CurrYearIncome above 0.
 * The type argument is spelled out because the row stands for a whole entity, not for a single
 * field.
 */
const gains = (number: string, of: Entity & { CurrYearIncome: Field }, ...text: Text) =>
  onlyWhen<Entity>(greater(of.CurrYearIncome, 0), line(number, of, text));

/**
 * The nesting gives the arithmetic: x is i less ix, and ii to viii make up ix. With a loss of 100
 * in one column, of which 60 went against ii and 30 against vi, ix is 90 and x is 10. Row numbers
 * are fixed text, so a hidden row leaves a gap and the others keep theirs.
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
        gains('ii', SetOff.InStcg15Per, 'Short-term at 15%', 'अल्पकालिक, 15 %'),
        gains('iii', SetOff.InStcg30Per, 'Short-term at 30%', 'अल्पकालिक, 30 %'),
        gains('iv', SetOff.InStcgAppRate, 'Short-term at normal rates', 'अल्पकालिक, सामान्य दरें'),
        gains('v', SetOff.InStcgDTAARate, 'Short-term at treaty rates', 'अल्पकालिक, संधि की दरें'),
        gains('vi', SetOff.InLtcg10Per, 'Long-term at 10%', 'दीर्घकालिक, 10 %'),
        gains('vii', SetOff.InLtcg20Per, 'Long-term at 20%', 'दीर्घकालिक, 20 %'),
        gains('viii', SetOff.InLtcgDTAARate, 'Long-term at treaty rates', 'दीर्घकालिक, संधि की दरें'),
      ),
    ),
  ),
);

export const setOffOfLosses = shownWhen(hasLoss, setOff);

/** Sales of the year that have one record each. */
const others = Object.values(single).map(([, change]) => change);

/**
 * True as soon as one of the fields differs from 0; negative amounts count as given.
 */
const given = (...fields: Field[]) => any(...fields.map((field) => notEqual(field, 0)));

/**
 * Takes its arguments in two calls, the pair of titles first and then any number of fields. The
 * same fields serve as condition and content: if one of them is not zero, the section appears with
 * all of them.
 */
const part =
  (...[english, hindi]: Text) =>
  (...fields: Field[]) =>
    shownWhen(given(...fields), section(english, hindi, ...fields.map(fromItsPage)));

/** Amounts of other pages that hold this one too while something is wrong with them. */
const fromOtherPages = [
  part('Listed securities', 'सूचीबद्ध प्रतिभूतियाँ')(Listed.AquisitCost, Listed.ImproveCost, Listed.ExpOnTrans),
  part('Foreign institutional investor', 'विदेशी संस्थागत विनिधानकर्ता')(
    OfInvestors.FairMrktValueUnqshr,
    OfInvestors.FullValueConsdSec50CA,
    OfInvestors.AquisitCost,
    OfInvestors.ImproveCost,
    OfInvestors.ExpOnTrans,
  ),
  part('Pass-through gains', 'पास-थ्रू अभिलाभ')(Long.PassThrIncNatureLTCG),
];

/**
 * The four sections match the four reinvested lists above. A further section needs an entry in
 * both places, or its rows and its total will not appear together.
 */
const deductions = statement(
  'Deductions for new assets',
  'नई आस्तियों के लिए कटौतियाँ',
  line(
    'D1 e',
    Reinvested.DeducClaimInfo.TotDeductClaim,
    some(Reinvested.Deduction.CG_New_TotalDeduction54D, 'Section 54D', 'धारा 54घ'),
    some(Reinvested.Deduction.CG_New_TotalDeduction54EC, 'Section 54EC', 'धारा 54ङग'),
    some(Reinvested.Deduction.CG_New_TotalDeduction54G, 'Section 54G', 'धारा 54छ'),
    some(Reinvested.Deduction.CG_New_TotalDeduction54GA, 'Section 54GA', 'धारा 54छक'),
  ),
);

/**
 * Order in body is order on the page. The assertion on when is for the type checker only, so each
 * entry of single has to bring its own condition. Amounts from other pages pass two tests: the
 * outer one opens the folded block, then part decides on each section inside. The two links on
 * when the gains arose have opposite conditions on isSplit, so only one of them applies at a time.
 */
export default page('schedule_cg_itr7/capital_assets_sold_itr7', {
  title: ['Gains of the year', 'वर्ष के अभिलाभ'],
  body: [
    ...lists,
    shownWhen(
      any(...others.map(({ when }) => when!)),
      section('Other gains', 'अन्य अभिलाभ', links(...others)),
    ),
    shownWhen(
      given(
        Listed.TotalDedn,
        OfInvestors.FullConsideration,
        OfInvestors.TotalDedn,
        Long.PassThrIncNatureLTCG,
      ),
      folded(section('Taken from other pages', 'अन्य पृष्ठों से', ...fromOtherPages)),
    ),
    income,
    setOffOfLosses,
    shownWhen(given(Reinvested.DeducClaimInfo.TotDeductClaim), deductions),
    shownWhen(
      hasGainsToSplit,
      section(
        'When the gains arose',
        'अभिलाभ कब प्राप्त हुए',
        links(
          { page: 'accrual_receipt_of_CG_7', when: not(isSplit) },
          { page: 'edit_accrual_receipt_of_CG_7', when: isSplit },
        ),
      ),
    ),
    summaryChecks,
  ],
});
