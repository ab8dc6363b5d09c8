/*
 * Registers Schedule ET as a chapter, with its two pages, the entities behind them and the
 * electoral trust tick as its flag.
 */
import { chapter } from '../../define';
import * as ElectoralTrust from './fields';
import { Applies } from '../../ticks';

export const scheduleET = chapter('Electoral trust', 'निर्वाचन न्यास', {
  code: ['Schedule ET', 'अनुसूची ईटी'],
  pages: ['schedule_et_itr7', 'add_schedule_et_itr7'],
  flag: Applies.electoralTrust.key,
  entities: [ElectoralTrust.ScheduleET, ElectoralTrust.VoluntaryContributionDtls, ElectoralTrust.Section13B],
});
