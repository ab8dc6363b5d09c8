/*
 * Defines the page for one transfer, with the whole row table as its body, so new fields of the
 * table appear here too.
 */
import { page } from '../../define';
import { ScheduleVDADtls } from './fields';

export default page('Scheduele_VDA_itr7/Add_details_to_Schedule_VDA_ITR7', {
  title: ['Transfer of a virtual digital asset', 'आभासी डिजिटल आस्ति का अंतरण'],
  edit: 'Scheduele_VDA_itr7/Edit_details_to_Schedule_VDA_ITR7',
  row: ScheduleVDADtls,
  countedFirst: [ScheduleVDADtls.DateOfAcq, ScheduleVDADtls.HeadOfIncome],
  body: [ScheduleVDADtls],
});
