import { preview, type Field } from '../../define';
import schedule from './page';
import { PropertyDetails as Property } from './fields';

const controls: Field[] = [
  Property.PropCoOwnedFlg,
  Property.AssessePercentShareProp,
  // Scripts know it here without its table.
  { ...Property.ifLetOut, key: 'ifLetOut', kind: 'oneOf' },
];

export default preview('preview_screens_2_itr7/preview_schedule_hp_itr7', {
  ...schedule,
  body: schedule.body.map((element) => (element.is === 'rows' ? { ...element, controls } : element)),
});
