/*
 * Registers Schedule 115BBI as a chapter with one page, tied to its wizard flag and its single
 * entity.
 */
import { chapter } from '../../define';
import { Schedule115BBI } from './fields';
import { ScheduleWizard } from '../../ticks';

export const schedule115BBI = chapter('Specified income', 'विनिर्दिष्ट आय', {
  code: ['Schedule 115BBI', 'अनुसूची 115खखझ'],
  pages: ['Schedule_115BBI_itr7'],
  flag: ScheduleWizard.bbiFlg.key,
  entities: [Schedule115BBI],
});
