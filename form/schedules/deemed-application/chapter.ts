/*
 * Registers the two chapters on deemed application, one for the income itself and one for what was
 * taxed earlier. Each pairs its page and entities with its own flag in ScheduleWizard, so they can
 * be switched on separately.
 */
import { chapter } from '../../define';
import { ITRScheduleD, ScheduleD } from './fields';
import { ScheduleWizard } from '../../ticks';
import { YrOfAccumDtls } from './taxed-fields';

export const scheduleD = chapter('Deemed application', 'उपयोजित मानी गई आय', {
  code: ['Schedule D', 'अनुसूची डी'],
  pages: ['schedule_d_itr7'],
  flag: ScheduleWizard.dFlg.key,
  entities: [ScheduleD, ITRScheduleD],
});

export const scheduleDA = chapter(
  'Deemed application taxed earlier',
  'उपयोजित मानी गई आय जिस पर पहले कर लगा',
  {
    code: ['Schedule DA', 'अनुसूची डीए'],
    pages: ['Schedule_DA_itr7'],
    flag: ScheduleWizard.daFlg.key,
    entities: [YrOfAccumDtls],
  },
);
