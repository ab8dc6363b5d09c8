/*
 * Registers Schedule SI as a chapter with one page, tied to its wizard flag and its table of rows.
 */
import { chapter } from '../../define';
import { ScheduleWizard } from '../../ticks';
import { SplCodeRateTax } from './fields';

export const scheduleSI = chapter('Special rates', 'विशेष दरें', {
  code: ['Schedule SI', 'अनुसूची एसआई'],
  pages: ['schedule_si_itr7'],
  flag: ScheduleWizard.siFlg.key,
  follows: true,
  entities: [SplCodeRateTax],
});
