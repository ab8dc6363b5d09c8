/*
 * Declares the chapter for aggregate income, whose wizard flag covers both the main amounts and
 * the other income.
 */
import { chapter } from '../../define';
import { ScheduleAI, ScheduleAI_OthersIncDtls } from './fields';
import { ScheduleWizard } from '../../ticks';

export const scheduleAI = chapter('Aggregate income', 'समग्र आय', {
  code: ['Schedule AI', 'अनुसूची एआई'],
  pages: ['schedule_ai_itr7'],
  flag: ScheduleWizard.aiFlg.key,
  entities: [ScheduleAI, ScheduleAI_OthersIncDtls],
});
