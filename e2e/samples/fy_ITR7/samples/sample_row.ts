import { forRowsOf, page, section, to } from '../../../../form/define';
import { Loan, Visit } from './fields';

/** A page on which the rows of both tables are edited. */
export default page('samples/sample_row', {
  title: ['Sample: row', 'नमूना: पंक्ति'],
  row: [Visit, Loan],
  body: [
    forRowsOf(Visit, section('Visit', 'दौरा', Visit.Place, Visit.Day)),
    forRowsOf(Loan, section('Loan', 'ऋण', Loan.Lender, Loan.Amt)),
  ],
  leave: { save: to('sample_tables', 'validated'), cancel: to('sample_tables') },
});
