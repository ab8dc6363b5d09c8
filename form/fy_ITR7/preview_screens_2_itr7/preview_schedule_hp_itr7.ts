import { preview } from '../../define';
import schedule from '../schedule_hp_itr7/Schedule_House_Property_ITR7';

export default preview('preview_screens_2_itr7/preview_schedule_hp_itr7', schedule);
