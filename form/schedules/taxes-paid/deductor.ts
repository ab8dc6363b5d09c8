import { page } from '../../define';
import { certificate } from './certificate';
import { Deductors } from './tds-fields';
import { deductorChecks } from './tds-rules';

export default page('taxes_paid_itr7/add_tds1_itr7', {
  title: ['Tax deducted at source', 'स्रोत पर काटा गया कर'],
  edit: 'taxes_paid_itr7/edit_tds1_itr7',
  row: Deductors,
  body: certificate(Deductors, [Deductors.TANOfDeductor], [deductorChecks]),
});
