import { like } from '../../define';
import add from './land-page';

export default like(add, 'schedule_cg_itr7/Edit_Long_Term_itr7');
