import { like } from '../../define';
import add from './payer';

export default like(add, 'taxes_paid_itr7/edit_tds2_itr7');
