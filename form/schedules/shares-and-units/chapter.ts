/*
 * Registers Schedule 112A as a chapter. It has no tick of its own but depends on Incomes.gains,
 * the same tick that tickRules demands for pass-through gains.
 */
import { chapter } from '../../define';
import { Incomes } from '../../ticks';
import { Schedule112A, Schedule112ADtls } from './fields';

export const schedule112A = chapter(
  'Long-term gains on shares and units',
  'शेयरों और यूनिटों पर दीर्घकालिक अभिलाभ',
  {
    code: ['Schedule 112A', 'अनुसूची 112क'],
    pages: ['schedule_112A_itr7'],
    flag: Incomes.gains.key,
    entities: [Schedule112ADtls, Schedule112A],
  },
);
