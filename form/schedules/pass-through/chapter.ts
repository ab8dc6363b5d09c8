/*
 * Groups the page and the entities of Schedule PTI in one chapter, tied to the tick for
 * passed-through income.
 */
import { chapter } from '../../define';
import { Incomes } from '../../ticks';
import { PassedThrough } from './totals';
import { PassThroughFunds } from './fields';

export const schedulePTI = chapter('Pass-through income', 'पास-थ्रू आय', {
  code: ['Schedule PTI', 'अनुसूची पीटीआई'],
  pages: ['Schedule_PTI_itr7'],
  flag: Incomes.passThrough.key,
  entities: [PassThroughFunds, PassedThrough],
});
