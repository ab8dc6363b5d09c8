import { preview, rowsToRead, section } from '../../define';
import { AddtnlBankDetails, BankQuestions, ForeignBankDetails } from '../general1_itr7/tables';
import taxesPaid from '../taxes_paid_itr7/taxes_paid_itr7';
import tax, { assetsAbroad, payment } from '../ti_tti_itr7/partb_tti_itr7';

const accounts = section(
  'Bank accounts',
  'बैंक खाते',
  BankQuestions.BankDtlsFlag,
  rowsToRead(['Bank accounts in India', 'भारत में बैंक खाते'], AddtnlBankDetails),
  rowsToRead(['Bank accounts outside India', 'भारत के बाहर बैंक खाते'], ForeignBankDetails),
);

/** As on the printed form: without the new challan, and with the accounts for a refund before the assets abroad. */
const body = tax.body
  .filter((element) => element !== payment)
  .flatMap((element) => (element === assetsAbroad ? [accounts, element] : element));

/** Their totals stand in the schedule already. */
const payments = taxesPaid.body.filter(({ is }) => is === 'rows');

export default preview('preview_screens_3_itr7/preview_schedule_partb_tti_itr7', {
  ...tax,
  body: [...body, ...payments],
});
