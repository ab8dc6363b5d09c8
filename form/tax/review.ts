import { hasRows, preview, rowsToRead, section, shownWhen } from '../define';
import { AddtnlBankDetails, BankQuestions, ForeignBankDetails } from '../general/table-fields';
import byKind from '../schedules/taxes-paid/certificates-by-kind';
import taxesPaid from '../schedules/taxes-paid/page';
import { Deductors } from '../schedules/taxes-paid/tds-fields';
import tax, { assetsAbroad, payment } from './page';

const accounts = section(
  'Bank accounts',
  'बैंक खाते',
  BankQuestions.BankDtlsFlag,
  rowsToRead(['Bank accounts in India', 'भारत में बैंक खाते'], AddtnlBankDetails),
  rowsToRead(['Bank accounts outside India', 'भारत के बाहर बैंक खाते'], ForeignBankDetails),
);

/**
 * The review follows the printed form: it has no new challan, and the refund accounts come before the assets abroad.
 */
const body = tax.body
  .filter((element) => element !== payment)
  .flatMap((element) => (element === assetsAbroad ? [accounts, element] : element));

/** The lists of certificates by kind, without those of the first kind, which are already in the list of taxes paid. */
const [english, hindi] = byKind.title;
const otherCertificates = section(
  english,
  hindi,
  ...byKind.body
    .flatMap((element) => (element.is === 'block' ? element.elements : []))
    .filter((element) => element.is === 'rows')
    .filter(({ table }) => table !== Deductors)
    .map((rows) => shownWhen(hasRows(rows.table), rows)),
);

/** The lists of payments, without their totals, which are already in the schedule. */
const payments = taxesPaid.body
  .filter((element) => element.is === 'rows')
  .flatMap((rows) => (rows.table === Deductors ? [rows, otherCertificates] : rows));

export default preview('preview_screens_3_itr7/preview_schedule_partb_tti_itr7', {
  ...tax,
  body: [...body, ...payments],
});
