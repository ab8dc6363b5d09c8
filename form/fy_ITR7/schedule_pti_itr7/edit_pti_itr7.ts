import { like } from '../../define';
import add from './add_pti_itr7';

export default like(add, 'schedule_pti_itr7/edit_pti_itr7');
