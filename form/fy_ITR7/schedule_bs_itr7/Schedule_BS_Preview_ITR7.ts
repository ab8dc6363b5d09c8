import { preview } from '../../define';
import application from './Application_of_Funds_BS_ITR7';
import summary from './PartA_BS_itr7';
import sources from './Sources_of_Funds_BS_ITR7';

export default preview('schedule_bs_itr7/Schedule_BS_Preview_ITR7', {
  ...summary,
  body: [...sources.body, ...application.body],
});
