import { preview } from '../../define';
import schedule from './Schedule_DA_itr7';

export default preview('IA_DA_schedule_ITR7/preview_schedule_DA_itr7', schedule);
