import { like } from '../../define';
import add from './Add_details_to_Schedule_VDA_ITR7';

export default like(add, 'Scheduele_VDA_itr7/Edit_details_to_Schedule_VDA_ITR7');
