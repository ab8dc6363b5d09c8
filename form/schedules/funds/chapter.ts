import { chapter } from '../../define';
import * as Funds from './fields';
import { Applies } from '../../ticks';

export const scheduleJ = chapter('Funds and investments', 'निधियाँ और विनिधान', {
  code: ['Schedule J', 'अनुसूची जे'],
  pages: ['schedule_j_itr7'],
  flag: Applies.funds.key,
  entities: Object.values(Funds),
});
