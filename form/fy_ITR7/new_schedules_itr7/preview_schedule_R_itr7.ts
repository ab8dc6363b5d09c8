import { preview } from '../../define';
import schedule from './schedule_R_ITR7';

export default preview('new_schedules_itr7/preview_schedule_R_itr7', schedule);
