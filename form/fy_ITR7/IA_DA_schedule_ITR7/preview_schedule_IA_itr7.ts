import { preview } from '../../define';
import schedule from './Schedule_IA_itr7';

export default preview('IA_DA_schedule_ITR7/preview_schedule_IA_itr7', schedule);
