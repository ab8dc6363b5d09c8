import { holding } from './add_unlisted_equity_itr7';

export default holding('edit_unlisted_equity_itr7', 'text_11091');
