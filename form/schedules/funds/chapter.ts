/*
 * Registers the chapter on funds and investments.
 */
import { chapter, greater } from '../../define';
import * as Funds from './fields';
import { Applies } from '../../ticks';
import { NewCorpus } from './totals';

/**
 * Besides the tick, corpus in NewCorpus.Given above zero makes the chapter needed.
 */
export const scheduleJ = chapter('Funds and investments', 'निधियाँ और विनिधान', {
  code: ['Schedule J', 'अनुसूची जे'],
  pages: ['schedule_j_itr7'],
  flag: Applies.funds.key,
  neededWhile: greater(NewCorpus.Given, 0),
  entities: Object.values(Funds),
});
