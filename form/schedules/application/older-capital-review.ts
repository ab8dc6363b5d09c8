/*
 * Shows the older capital schedule's page under its preview path.
 */
import { preview } from '../../define';
import schedule from './older-capital-page';

export default preview('preview_screens_2_itr7/preview_schedule_ec_itr7', schedule);
