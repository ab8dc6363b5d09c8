/*
 * Registers the shareholder schedule as a chapter that depends on the shFlg tick.
 */
import { chapter } from '../../define';
import * as Shareholders from './fields';
import { ScheduleWizard } from '../../ticks';

/**
 * Object.values takes every export of fields.ts as an entity, so that file must export nothing but
 * its tables.
 */
export const scheduleSH = chapter('Shareholders', 'शेयरधारक', {
  code: ['Schedule SH', 'अनुसूची एसएच'],
  pages: ['schedule_sh_itr7'],
  flag: ScheduleWizard.shFlg.key,
  entities: Object.values(Shareholders),
});
