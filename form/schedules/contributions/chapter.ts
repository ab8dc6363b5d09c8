/*
 * Declares the chapter for voluntary contributions, without the entity OtherThanCorpus, which has
 * no place in the return and serves only for comparison.
 */
import { chapter } from '../../define';
import { AnonymousDonations, Foreign, Local, ScheduleVC } from './fields';
import { ScheduleWizard } from '../../ticks';

export const scheduleVC = chapter('Voluntary contributions', 'स्वैच्छिक अंशदान', {
  code: ['Schedule VC', 'अनुसूची वीसी'],
  pages: ['schedule_vc_itr7'],
  flag: ScheduleWizard.vcFlg.key,
  entities: [Local, Foreign, ScheduleVC, AnonymousDonations],
});
