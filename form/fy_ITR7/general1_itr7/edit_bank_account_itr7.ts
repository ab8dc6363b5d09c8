import { like } from '../../define';
import add from './add_bank_account_itr7';

export default like(add, 'general1_itr7/edit_bank_account_itr7');
