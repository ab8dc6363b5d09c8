/*
 * Defines a page of four tables, each edited in another way: in the list, in an editor, in a
 * dialog or on a separate page. The editor of a project holds a further list for its stages. Loans
 * stop at two rows.
 */
import { page, rowsInEditor, rowsInList, rowsOnPages, section, to } from '../../../../form/define';
import { Donation, Loan, Project, Sample, Visit } from './fields';

export default page('samples/sample_tables', {
  title: ['Sample: tables', 'नमूना: तालिकाएँ'],
  body: [
    rowsInList(['Donations', 'दान'], Donation, { csv: true, totals: [Donation.Amt] }),
    rowsInEditor(['Projects', 'परियोजनाएँ'], Project, {
      columns: [Project.Title, Project.Budget],
      elements: [Project.Title, Project.Budget, rowsInList(['Stages', 'चरण'], Project.Stages)],
    }),
    rowsInEditor(['Loans', 'ऋण'], Loan, { popUp: true, most: 2 }),
    rowsOnPages(['Visits', 'दौरे'], Visit, { add: 'sample_row', edit: 'sample_row' }),
    section('Total', 'योग', Sample.Total, Sample.TempTotal),
  ],
  leave: {
    next: to('sample_grid', 'validated'),
    back: to('sample_single', 'saved'),
    cancel: to('sample_single'),
  },
});
