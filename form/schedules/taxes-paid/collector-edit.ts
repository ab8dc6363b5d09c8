import { like } from '../../define';
import add from './collector';

export default like(add, 'taxes_paid_itr7/edit_tcs_itr7');
