/*
 * Describes the page for one applicant whose money awaits allotment. Each entry made here is a row
 * of the DtlsEquityShareEndPrvYr table.
 */
import { page, section } from '../../define';
import { DtlsEquityShareEndPrvYr as Applicant } from './fields';

/**
 * The edit path must equal the one given in applications-edit.ts, and the list in page.ts names
 * both pages by their last part.
 */
export default page('la_et_sh_itr7/add_details_money_pending_sh', {
  title: ['Application money pending allotment', 'आबंटन की प्रतीक्षा में आवेदन राशि'],
  edit: 'la_et_sh_itr7/Edit_details_money_pending_sh',
  row: Applicant,
  body: [
    section(
      'Applicant',
      'आवेदक',
      Applicant.ApplicantName,
      Applicant.ResidentialStatus,
      Applicant.ShareType,
      Applicant.PAN,
    ),
    section(
      'Shares',
      'शेयर',
      Applicant.Disp_ApplicationDate,
      Applicant.ApplicationDate,
      Applicant.NumberOfShares,
      Applicant.AmountReceived,
      Applicant.FaceValue,
      Applicant.IssuePrice,
    ),
  ],
});
