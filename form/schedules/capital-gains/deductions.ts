/*
 * Builds one page for the deductions of all four sections, although each section keeps its rows in
 * its own table. The chosen section decides which group of fields shows. If the user picks another
 * section, the row moves to that table; with four tables this makes twelve possible moves, such as
 * from 54D to 54EC when the code becomes 54EC. The totals of the four sections follow below.
 */
import {
  equal,
  forRowsOf,
  isFilled,
  line,
  lookUp,
  ownRow,
  page,
  section,
  shownWhen,
  statement,
  type CodeOf,
  type Element,
  type Elements,
  type Field,
} from '../../define';
import { REINVESTMENTS } from '../../options/capital-gains';
import { intoZoneChecks, landChecks, ofSections, outOfTownChecks } from './deduction-rules';
import { Deduction } from './deduction-fields';

type Code = CodeOf<typeof REINVESTMENTS>;
const { '54D': Land, '54EC': Bonds, '54G': OutOfTown, '54GA': IntoZone } = ofSections;
/**
 * Object.entries gives its keys as plain strings; the cast restores the codes, so that each can be
 * compared with the chosen section.
 */
const sections = Object.entries(ofSections) as [Code, (typeof ofSections)[Code]][];

/**
 * The order here is the order on the page. The date of the sale is passed in, since its field
 * differs between the sections. The lookup by IFSC code is tied to the bank name at the top.
 */
const newAsset = (asset: typeof Land | typeof OutOfTown, sold: Field): Element[] => [
  asset.BankName,
  sold,
  asset.DateofPurchase,
  asset.CostofNewAsset,
  asset.AmtDeposited,
  asset.DispDepositDate,
  asset.DepositDate,
  asset.AccountNo,
  lookUp(asset.IFSC, 'loadIFSCodeData', { bankName: [asset.BankName] }),
  asset.AmtDeducted,
];

/**
 * Without an account number there is nothing to compare with the bank accounts of the return, so
 * the question is hidden.
 */
export const isInReturn = ({ AccountNo, AddedToBankDetails }: typeof Land | typeof OutOfTown) =>
  shownWhen(isFilled(AccountNo), AddedToBankDetails);

/**
 * Fields appear only once the row has a section. All four groups can therefore stand in one body
 * without showing together for a row.
 */
const ofSection = (table: (typeof ofSections)[Code], ...elements: Elements) =>
  forRowsOf(table, shownWhen(isFilled(table.ExemptionSecCode), ...elements));

/** Returns the page of a row. The edit page has more fields for a deposit under section 54D. */
export const deduction = (...ofDeposit: Elements) => ({
  title: ['Gain put into a new asset', 'नई आस्ति में लगाया गया अभिलाभ'] as const,
  row: sections.map(([, table]) => table),
  moves: sections.flatMap(([, from]) =>
    sections
      .filter(([, to]) => to !== from)
      .map(([code, to]) => ({ from, to, when: equal(from.ExemptionSecCode, code) })),
  ),
  body: [
    section(
      'Deduction',
      'कटौती',
      ownRow(Land.ExemptionSecCode),
      ofSection(Land, ...ofDeposit, landChecks, ...newAsset(Land, Land.DateofAcquisition)),
      ofSection(Bonds, Bonds.DateofTransfer, Bonds.DateofInvestment, Bonds.AmtInvested, Bonds.AmtDeducted),
      ofSection(
        OutOfTown,
        isInReturn(OutOfTown),
        outOfTownChecks,
        ...newAsset(OutOfTown, OutOfTown.DateofTransfer),
      ),
      ofSection(
        IntoZone,
        isInReturn(IntoZone),
        intoZoneChecks,
        ...newAsset(IntoZone, IntoZone.DateofTransfer),
      ),
    ),
    statement(
      'All deductions',
      'सभी कटौतियाँ',
      line('', Deduction.CG_New_TotalDeduction54EC),
      line('', Deduction.CG_New_TotalDeduction54D),
      line('', Deduction.CG_New_TotalDeduction54GA),
      line('', Deduction.CG_New_TotalDeduction54G),
    ),
  ],
});

/**
 * Called without arguments, so the question about the bank account is absent for section 54D here,
 * while 54G and 54GA have it on both pages.
 */
export default page('schedule_cg_itr7_2/cg_deduction_info_add_page_7', deduction());
