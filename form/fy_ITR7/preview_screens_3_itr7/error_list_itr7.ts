/*
 * Shows the result of checking the return, with only a way back.
 */
import { page, piece, to } from '../../define';

export default page('preview_screens_3_itr7/error_list_itr7', {
  title: ['Check of the return', 'विवरणी की जाँच'],
  body: [piece('checkResult')],
  leave: { back: to('preview_itr7') },
});
