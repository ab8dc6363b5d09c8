import { preview } from '../../define';
import part from './partb_ti_B3_itr7';

export default preview('new_schedules_itr7/preview_sch_partb_ti3_itr7', part);
