import { entity, tick } from '../../define';

export const ScheduleWizard = entity('itr7_schedule_wizard', false, {
  tdsFlg: tick('Schedule IT, TDS and TCS: taxes paid', 'अनुसूची आईटी, टीडीएस और टीसीएस: भुगतान किए गए कर'),
});
