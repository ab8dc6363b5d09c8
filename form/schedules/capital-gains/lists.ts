/** Lists of the sales of the year by kind, and of their details; each row opens its own page. */
import { hasRows, inputsOf, rowsOnPages, shownWhen, type Entity, type Field, type Text } from '../../define';
import { NRIOnSec112and115Dtls as Unlisted } from './non-resident-fields';
import { heldBriefly } from './sales';
import * as Deemed from './deemed-and-pass-through-fields';
import * as Reinvested from './deduction-fields';
import * as Treaty from './treaty-fields';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import { EquityMFonSTT as Shares } from './security-fields';

/**
 * A table without rows gets no list, so a user with a single long-term sale of land sees B1 and no
 * empty A1.
 */
const listed = (table: Entity, title: Text, pages: { add: string; edit: string }, columns: Field[]) =>
  shownWhen(hasRows(table), rowsOnPages(title, table, { ...pages, columns }));
/**
 * Both land tables share these pages, because the land page accepts a row of either and can move
 * it between them.
 */
const land = { add: 'Schedule_CG_Long_Term_itr7', edit: 'Edit_Long_Term_itr7' };

/**
 * The parameter has the type of the short-term table, but the long-term table is passed as well.
 * The two must keep compatible fields, or the second call no longer compiles.
 */
const deemed = (table: typeof Deemed.ShortTermCapGain_UnutilizedCgPrvYrDtls, title: Text) =>
  listed(table, title, { add: 'cg_amnt_deemed_add_page_7', edit: 'edit_cg_amnt_demd_page_7' }, [
    table.YearOfTransfer,
    table.SectionClaimed,
    table.AmtNotUsed,
  ]);
/**
 * Short-term and long-term gains under a treaty share one pair of pages and the same four columns,
 * so both tables must have these fields.
 */
const underTreaty = (
  table: typeof Treaty.ShortAtTreatyRates | typeof Treaty.LongAtTreatyRates,
  title: Text,
) =>
  listed(table, title, { add: 'cg_STCGandLTCG_7', edit: 'Edit_cg_STCGandLTCG_7' }, [
    table.ItemNoincl,
    table.CountryCodeExcludingIndia,
    table.DTAAamt,
    table.ApplicableRate,
  ]);

/**
 * The date is passed separately because its name differs: section 54D uses DateofAcquisition, the
 * others DateofTransfer. The other columns are the inputs of kind amount, in the order of the
 * table, so an amount added to the table becomes a column here without further change. The section
 * comes twice, as Hindi writes it with its own letters.
 */
const reinvested = (table: Entity, sold: Field, english: string, hindi: string) =>
  listed(
    table,
    [`D Deductions under section ${english}`, `D धारा ${hindi} के अधीन कटौतियाँ`],
    { add: 'cg_deduction_info_add_page_7', edit: 'edit_cg_dedn_info_page_7' },
    [sold, ...inputsOf(table).filter(({ kind }) => kind === 'amount')],
  );

/**
 * The order here is the order on the screen. It pairs the short-term and the long-term list of a
 * kind, as in A1 and B1, A7 and B10, A9 and B12, and does not follow the item numbers. The
 * deductions come last.
 */
export const lists = [
  listed(LandHeldBriefly, ['A1 Land and buildings, short-term', 'A1 भूमि और भवन, अल्पकालिक'], land, [
    LandHeldBriefly.DateOfSale,
    LandHeldBriefly.FullConsideration50C,
    LandHeldBriefly.CapgainonAssets,
  ]),
  listed(LandHeldLong, ['B1 Land and buildings, long-term', 'B1 भूमि और भवन, दीर्घकालिक'], land, [
    LandHeldLong.DateOfSale,
    LandHeldLong.FullConsideration50C,
    LandHeldLong.CapgainonAssets,
  ]),
  listed(
    Shares,
    [`A3 ${heldBriefly[0]}`, `A3 ${heldBriefly[1]}`],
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
  underTreaty(Treaty.ShortAtTreatyRates, [
    'A9 Short-term gains under a treaty',
    'A9 संधि के अधीन अल्पकालिक अभिलाभ',
  ]),
  underTreaty(Treaty.LongAtTreatyRates, [
    'B12 Long-term gains under a treaty',
    'B12 संधि के अधीन दीर्घकालिक अभिलाभ',
  ]),
  reinvested(Reinvested.DeducClaimDtlsUs54D, Reinvested.DeducClaimDtlsUs54D.DateofAcquisition, '54D', '54घ'),
  reinvested(Reinvested.DeducClaimDtlsUs54EC, Reinvested.DeducClaimDtlsUs54EC.DateofTransfer, '54EC', '54ङग'),
  reinvested(Reinvested.DeducClaimDtlsUs54G, Reinvested.DeducClaimDtlsUs54G.DateofTransfer, '54G', '54छ'),
  reinvested(Reinvested.DeducClaimDtlsUs54GA, Reinvested.DeducClaimDtlsUs54GA.DateofTransfer, '54GA', '54छक'),
];
