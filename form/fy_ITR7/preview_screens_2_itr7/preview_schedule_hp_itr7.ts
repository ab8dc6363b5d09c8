/*
 * Previews the house property schedule, replacing the controls of its rows.
 */
import { preview, type Field } from '../../define';
import schedule from '../schedule_hp_itr7/Schedule_House_Property_ITR7';
import { PropertyDetails as Property } from '../schedule_hp_itr7/hp';

const controls: Field[] = [
  Property.PropCoOwnedFlg,
  Property.AssessePercentShareProp,
  // Scripts know it here without its table.
  { ...Property.ifLetOut, key: 'ifLetOut', kind: 'oneOf' },
];

/**
 * Only elements of kind 'rows' are copied with these controls; the others pass through, and the
 * original page stays unchanged.
 */
export default preview('preview_screens_2_itr7/preview_schedule_hp_itr7', {
  ...schedule,
  body: schedule.body.map((element) => (element.is === 'rows' ? { ...element, controls } : element)),
});
