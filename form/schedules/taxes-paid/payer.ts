import { page } from '../../define';
import { certificate } from './certificate';
import { Payers } from './tds-fields';

export default page('taxes_paid_itr7/add_tds2_itr7', {
  title: ['Tax deducted by a buyer, tenant or payer', 'क्रेता, किराएदार या भुगतानकर्ता द्वारा काटा गया कर'],
  edit: 'taxes_paid_itr7/edit_tds2_itr7',
  row: Payers,
  body: certificate(Payers, [Payers.PANOfBuyerTenant, Payers.AadhaarOfBuyerTenant]),
});
