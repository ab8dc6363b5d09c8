import { preview, type Field } from '../../define';
import schedule from './page';
import { Houses } from './fields';

const controls: Field[] = [
  Houses.PropCoOwnedFlg,
  Houses.AssessePercentShareProp,
  // Scripts find this answer in the review under a key without the table name.
  { ...Houses.ifLetOut, key: 'ifLetOut', sameAs: Houses.ifLetOut.key, kind: 'oneOf' },
];

export default preview('preview_screens_2_itr7/preview_schedule_hp_itr7', {
  ...schedule,
  body: schedule.body.map((element) => (element.is === 'rows' ? { ...element, controls } : element)),
});
