/*
 * Registers the schedule as a chapter; whatever its fields module exports is passed on as an
 * entity.
 */
import { chapter } from '../../define';
import * as VirtualAssets from './fields';
import { ScheduleWizard } from '../../ticks';

export const scheduleVDA = chapter('Virtual digital assets', 'आभासी डिजिटल आस्तियाँ', {
  code: ['Schedule VDA', 'अनुसूची वीडीए'],
  pages: ['Schedule_VDA_ITR7'],
  flag: ScheduleWizard.VDAFlg.key,
  entities: Object.values(VirtualAssets),
});
