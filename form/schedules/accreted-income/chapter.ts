/*
 * Registers Schedule 115TD as a chapter: its page and all entities exported by the fields module,
 * tied to the td115Flg tick.
 */
import { chapter } from '../../define';
import * as Accreted from './fields';
import { ScheduleWizard } from '../../ticks';

export const schedule115TD = chapter(
  'Income of a converted, merged or dissolved trust',
  'संपरिवर्तित, विलीन या विघटित न्यास की आय',
  {
    code: ['Schedule 115TD', 'अनुसूची 115नघ'],
    pages: ['schedule_115td_itr7'],
    flag: ScheduleWizard.td115Flg.key,
    entities: Object.values(Accreted),
  },
);
