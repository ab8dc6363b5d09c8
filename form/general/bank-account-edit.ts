/*
 * Reuses the page for adding a bank account under the path for editing one.
 */
import { like } from '../define';
import add from './bank-account';

export default like(add, 'general1_itr7/edit_bank_account_itr7');
