import { like } from '../../define';
import add from './add_tds2_itr7';

export default like(add, 'taxes_paid_itr7/edit_tds2_itr7');
