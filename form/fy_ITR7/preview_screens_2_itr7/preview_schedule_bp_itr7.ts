/*
 * Merges the separate pages of Schedule BP into one preview.
 */
import { preview } from '../../define';
import profit from '../schedule_bp_itr7/Schedule_BP_PageOne_ITR7';
import deductions from '../schedule_bp_itr7/Schedule_BP_PageThree_ITR7';
import additions from '../schedule_bp_itr7/Schedule_BP_PageTwo_ITR7';
import { specifiedIncome } from '../schedule_bp_itr7/income_from_specifd_business_7';
import head from '../schedule_bp_itr7/schedule_BP_itr7';

/**
 * Relies on the speculative part being first in head.body; another element placed before it would
 * be taken instead.
 */
const [speculative, ...rest] = head.body;

export default preview('preview_screens_2_itr7/preview_schedule_bp_itr7', {
  ...head,
  body: [...profit.body, ...additions.body, ...deductions.body, speculative, specifiedIncome, ...rest],
});
