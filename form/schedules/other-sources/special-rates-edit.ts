/*
 * Extends the page for special rates into its editing variant. The body of that page is reused
 * whole, and the provident fund list follows only if the return already has such rows.
 */
import { hasRows, variantOf, rowsInList, shownWhen } from '../../define';
import add from './special-rates';
import { DividendDTAA_Temp_486 } from './receipts';
import {
  OthersGrossDtls as Source,
  PTIOthersGrossDtls as PassedThrough,
  TaxAccmltdBalRecPFDtls as Balance,
  TreatyIncome,
} from './special-rate-fields';

export default variantOf(add, 'schedule_os_itr7/Edit_Income_Special_OS_ITR7', {
  countedFirst: [TreatyIncome, DividendDTAA_Temp_486, Source, PassedThrough, Balance],
  body: [
    ...add.body,
    shownWhen(
      hasRows(Balance),
      rowsInList(['Balance of a recognised provident fund', 'मान्यताप्राप्त भविष्य निधि का शेष'], Balance),
    ),
  ],
});
