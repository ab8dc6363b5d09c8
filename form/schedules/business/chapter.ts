/*
 * Declares two chapters with separate flags: the nature of the business, and the computation of
 * its income.
 */
import { chapter } from '../../define';
import * as Business from './fields';
import * as NatureOfBusiness from './nature-fields';
import * as SpecialBusiness from './speculative-specified-fields';
import { Incomes, ScheduleWizard } from '../../ticks';

/**
 * Its effects on profit feed additions and deductions of Schedule BP.
 */
export const scheduleOA = chapter('Nature of business', 'कारबार की प्रकृति', {
  code: ['Schedule OA', 'अनुसूची ओए'],
  pages: ['Schedule_OA_itr7'],
  flag: ScheduleWizard.oaFlg.key,
  entities: Object.values(NatureOfBusiness),
});

/**
 * Fields come from two files, whose exports must all be entities or tables to fit into this list.
 */
export const scheduleBP = chapter('Business or profession', 'कारबार या वृत्ति', {
  code: ['Schedule BP', 'अनुसूची बीपी'],
  pages: [
    'Schedule_BP_PageOne_ITR7',
    'Schedule_BP_PageTwo_ITR7',
    'Schedule_BP_PageThree_ITR7',
    'schedule_BP_itr7',
  ],
  flag: Incomes.business.key,
  entities: [...Object.values(Business), ...Object.values(SpecialBusiness)],
});
