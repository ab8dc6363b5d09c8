import { like } from '../../define';
import add from './payment';

export default like(add, 'taxes_paid_itr7/edit_it_itr7');
