/*
 * Groups the pages and entities of Schedule LA in one chapter, tied to the tick for political
 * parties.
 */
import { chapter } from '../../define';
import * as Party from './fields';
import { Applies } from '../../ticks';

export const scheduleLA = chapter('Political party', 'राजनीतिक दल', {
  code: ['Schedule LA', 'अनुसूची एलए'],
  pages: ['schedule_la_itr7', 'add_schedule_la_itr7'],
  flag: Applies.party.key,
  entities: [Party.ScheduleLA, Party.AuditDetailsSchLA, Party.Section13A],
});
