/*
 * Builds the edit page for a deduction from the same parts as the add page, adding the question
 * about the bank account for section 54D.
 */
import { page } from '../../define';
import { deduction, isInReturn } from './deductions';
import { DeducClaimDtlsUs54D } from './deduction-fields';

export default page(
  'schedule_cg_itr7_2/edit_cg_dedn_info_page_7',
  deduction(isInReturn(DeducClaimDtlsUs54D)),
);
