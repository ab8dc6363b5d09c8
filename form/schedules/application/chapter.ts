/*
 * Describes Schedules EC and A as chapters, each with its code, its page, the flag that belongs to
 * it and the entities it holds.
 */
import { chapter } from '../../define';
import * as Applied from './fields';
import { Applies, ScheduleWizard } from '../../ticks';
import { OtherCapitalExp_OthersIncDtls, ScheduleEC_OthersIncDtls } from './older-capital-fields';

export const scheduleEC = chapter('Capital expenditure', 'पूंजीगत व्यय', {
  code: ['Schedule EC', 'अनुसूची ईसी'],
  pages: ['schedule_ec_itr7'],
  flag: Applies.olderCapital.key,
  entities: [OtherCapitalExp_OthersIncDtls, ScheduleEC_OthersIncDtls],
});

/**
 * `Object.values` takes whatever fields.ts exports, so a new line joins by itself. A helper or
 * constant must not be exported there, or it would be taken for an entity.
 */
export const scheduleA = chapter('Application of income', 'आय का उपयोजन', {
  code: ['Schedule A', 'अनुसूची ए'],
  pages: ['schedule_A_itr7'],
  flag: ScheduleWizard.AFlg.key,
  entities: Object.values(Applied),
});
