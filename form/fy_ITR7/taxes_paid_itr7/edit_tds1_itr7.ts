import { like } from '../../define';
import add from './add_tds1_itr7';

export default like(add, 'taxes_paid_itr7/edit_tds1_itr7');
