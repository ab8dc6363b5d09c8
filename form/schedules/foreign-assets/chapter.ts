/*
 * Declares the chapter, tying its list page to the wizard's flag and the add page's row types.
 */
import { chapter } from '../../define';
import foreignAsset from './asset';
import { ScheduleWizard } from '../../ticks';

export const scheduleFA = chapter('Foreign assets', 'विदेशी आस्तियाँ', {
  code: ['Schedule FA', 'अनुसूची एफए'],
  pages: ['Schedule_FA_itr7'],
  flag: ScheduleWizard.faFlg.key,
  entities: foreignAsset.rowOf,
});
