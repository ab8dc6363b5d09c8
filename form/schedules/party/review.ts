/*
 * Builds the preview of the party's details from their entry page.
 */
import { preview } from '../../define';
import details from './conditions-page';

export default preview('preview_screens_1_itr7/preview_schedule_la_itr7', details);
