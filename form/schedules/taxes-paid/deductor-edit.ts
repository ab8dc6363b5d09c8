import { like } from '../../define';
import add from './deductor';

export default like(add, 'taxes_paid_itr7/edit_tds1_itr7');
