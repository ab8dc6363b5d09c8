/*
 * Describes the page for one shareholder at the end of the year. Each entry made here is a row of
 * the DtlsSHEndPreviousYearUC table, and the title takes its date from days.yearEnds.
 */
import { days } from '../../../law/year';
import { en, hi, page, section } from '../../define';
import { DtlsSHEndPreviousYearUC as Holder } from './fields';

/**
 * The edit path must equal the one in at-year-end-edit.ts, or the two pages lose their link.
 */
export default page('la_et_sh_itr7/add_details_previous_year_sh', {
  title: [`Shareholder on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेयरधारक`],
  edit: 'la_et_sh_itr7/Edit_details_previous_year_sh',
  row: Holder,
  body: [
    section(
      'Shareholder',
      'शेयरधारक',
      Holder.ShareholderName,
      Holder.ResidentialStatus,
      Holder.ShareType,
      Holder.PAN,
    ),
    section(
      'Shares',
      'शेयर',
      Holder.Disp_AllotmentDate,
      Holder.AllotmentDate,
      Holder.NumberOfShares,
      Holder.FaceValue,
      Holder.IssuePrice,
      Holder.AmountReceived,
    ),
  ],
});
