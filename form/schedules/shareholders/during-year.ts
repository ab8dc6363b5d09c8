/*
 * Describes the page for one person who held shares during the year but none at its end. Each
 * entry is a row of the SHDtlsAnyTimePrevYearUC table.
 */
import { page, section } from '../../define';
import { SHDtlsAnyTimePrevYearUC as Former } from './fields';

/**
 * Unlike the other two shareholder pages, this one asks for two dates, acquisition and cessation,
 * and for how the holding ended. shareholderRules requires all three.
 */
export default page('la_et_sh_itr7/add_details_any_time_sh', {
  title: ['Former shareholder', 'पूर्व शेयरधारक'],
  edit: 'la_et_sh_itr7/Edit_details_any_time_sh',
  row: Former,
  body: [
    section(
      'Shareholder',
      'शेयरधारक',
      Former.ShareholderName,
      Former.ResidentialStatus,
      Former.ShareType,
      Former.PAN,
    ),
    section(
      'Shares',
      'शेयर',
      Former.NumberOfShares,
      Former.FaceValue,
      Former.IssuePrice,
      Former.AmountReceived,
      Former.Disp_AcquisitionDate,
      Former.AcquisitionDate,
      Former.Disp_CessationDate,
      Former.CessationDate,
      Former.CessationMode,
    ),
  ],
});
