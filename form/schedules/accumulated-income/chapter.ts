import { chapter } from '../../define';
import { Applies, ScheduleWizard } from '../../ticks';
import { ITRScheduleI, ScheduleI } from './fields';
import { YrOfAccDtls } from './taxed-fields';

export const scheduleI = chapter('Accumulated income', 'संचित आय', {
  code: ['Schedule I', 'अनुसूची "आई"'],
  pages: ['schedule_i_itr7'],
  flag: Applies.accumulations.key,
  entities: [ScheduleI, ITRScheduleI],
});

export const scheduleIA = chapter('Accumulated income taxed earlier', 'संचित आय जिस पर पहले कर लगा', {
  code: ['Schedule IA', 'अनुसूची आईए'],
  pages: ['Schedule_IA_itr7'],
  flag: ScheduleWizard.iaFlg.key,
  entities: [YrOfAccDtls],
});
