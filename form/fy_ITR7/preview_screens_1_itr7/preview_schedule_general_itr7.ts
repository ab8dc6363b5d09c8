/*
 * Joins three pages into one preview of Part A: general data, activities, then members.
 */
import { preview } from '../../define';
import general from '../general1_itr7/part_a_general1_itr7';
import members from '../general2_itr7/PartA_Membrs_info_part2_7';
import activities from '../general2_itr7/parta_general2_itr7';

/** The status stands at the top already. */
const [, ...answers] = activities.body;

/**
 * The activities page is copied with the shorter body, so the original keeps its first element.
 */
export default preview(
  'preview_screens_1_itr7/preview_schedule_general_itr7',
  ['Part A: general', 'भाग क: सामान्य'],
  general,
  { ...activities, body: answers },
  members,
);
