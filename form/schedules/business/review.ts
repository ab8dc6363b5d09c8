/*
 * Joins the bodies of the separate business pages into one preview, in the order in which the
 * calculation runs.
 */
import { preview } from '../../define';
import profit from './profit';
import deductions from './deemed-income';
import additions from './adjustments';
import { specifiedIncome } from './specified-business';
import head from './page';

/**
 * Relies on the speculative statement being the first element of that body; specifiedIncome is
 * inserted right after it.
 */
const [speculative, ...rest] = head.body;

export default preview('preview_screens_2_itr7/preview_schedule_bp_itr7', {
  ...head,
  body: [...profit.body, ...additions.body, ...deductions.body, speculative, specifiedIncome, ...rest],
});
