import { hasRows, like, rowsInList, shownWhen } from '../../define';
import add from './special-rates';
import { TaxAccmltdBalRecPFDtls as Balance } from './special-rate-fields';

export default like(add, 'schedule_os_itr7/Edit_Income_Special_OS_ITR7', {
  body: [
    ...add.body,
    shownWhen(
      hasRows(Balance),
      rowsInList(['Balance of a recognised provident fund', 'मान्यताप्राप्त भविष्य निधि का शेष'], Balance),
    ),
  ],
});
