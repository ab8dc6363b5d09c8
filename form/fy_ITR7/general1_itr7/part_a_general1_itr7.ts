import { page, rowsOnPages, section, to } from '../../define';
import { AddtnlBankDetails, AssesseeName, ForeignBankDetails, OrgFirmInfo } from './fields';

const onPages = { add: 'add_bank_account_itr7', edit: 'edit_bank_account_itr7' };

export default page('general1_itr7/part_a_general1_itr7', {
  title: ['General information', 'सामान्य जानकारी'],
  body: [
    section('Assessee', 'निर्धारिती', AssesseeName.SurNameOrOrgName, OrgFirmInfo.PAN),
    rowsOnPages(['Bank accounts in India', 'भारत में बैंक खाते'], AddtnlBankDetails, onPages),
    rowsOnPages(['Bank accounts outside India', 'भारत के बाहर बैंक खाते'], ForeignBankDetails, onPages),
  ],
  leave: { next: to('edit_contact_ITR7', 'validated'), back: to('select_schedule_7', 'saved') },
});
