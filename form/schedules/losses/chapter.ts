/*
 * Turns whatever values ./fields exports into the entities of one chapter, so a value exported
 * there must be an entity.
 */
import { chapter } from '../../define';
import * as Losses from './fields';
import { ScheduleWizard } from '../../ticks';

export const scheduleCYLA = chapter('Losses of the year', 'वर्ष की हानियाँ', {
  code: ['Schedule CYLA', 'अनुसूची सीवाईएलए'],
  pages: ['Schedule_CYLA_itr7'],
  flag: ScheduleWizard.cylaFlg.key,
  follows: true,
  entities: Object.values(Losses),
});
