/*
 * Declares the chapter that reconciles the corpus and is passed over without any; whatever the
 * fields module exports becomes its entity.
 */
import { chapter, not } from '../../define';
import * as Reconciled from './fields';
import { ScheduleWizard } from '../../ticks';
import { hasCorpus } from './totals';

export const scheduleR = chapter('Reconciliation of the corpus', 'कॉर्पस का मिलान', {
  code: ['Schedule R', 'अनुसूची आर'],
  pages: ['schedule_R_ITR7'],
  flag: ScheduleWizard.rFlg.key,
  follows: true,
  passedWhile: not(hasCorpus),
  entities: Object.values(Reconciled),
});
