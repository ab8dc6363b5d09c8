// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { control, now, show, table } from '../../../e2e/sample-page';
import { Loan, Project, Sample } from '../../../e2e/samples/fy_ITR7/samples/fields';
import rowPage from '../../../e2e/samples/fy_ITR7/samples/sample_row';
import tablesPage from '../../../e2e/samples/fy_ITR7/samples/sample_tables';
import { greater, page, rowsInEditor, shownWhen, to, type Field } from '../../../form/define';
import { onNavigationStart, url } from '../../brenn-core/platform/router';
import { releasePage } from '../../brenn-core/release-page';
import { isConfirmed } from '../../brenn-core/return/confirmed-pages';
import { prepareRowPage } from '../../brenn-core/return/place';
import { edits, state } from '../../brenn-core/return/return-state';
import { unsavedRowsIn } from '../../brenn-core/return/unsaved-rows';
import { formDataService } from '../../brenn-core/services';
import { ReturnPage } from './return-page';

// Leaving a page as 'unsaved' calls `saveDraft`, so it is replaced here; the rest of the module
// stays real.
vi.mock(import('../../brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));

beforeEach(() => void (document.body.innerHTML = ''));

test('what decides which page follows is read from the return, on whatever page it was entered', () => {
  // `Sample.Amt` decides the next page but is not in the body, so its value can't come from the
  // controls of this page. It has to be read through the `decides` of the exit.
  const next = to([{ page: 'payment', when: greater(Sample.Amt, 0) }, { page: 'check' }]);
  const shown = show(page('samples/list', { title: ['', ''], body: [Sample.Name], leave: { next } }), {
    Sample_Amt: 1,
  });
  // An outdated answer, as another page might have left it: `leaveBy` must overwrite this 0 with
  // the 1 of the return.
  state.pageData.Amt = 0;
  vi.spyOn(formDataService, 'readMetaDataByEvent').mockReturnValueOnce('payment');
  // Leaving is stubbed, because only the answers that are written before the next page is chosen
  // matter here.
  vi.spyOn(shown, 'leave').mockReturnValue(true);
  shown.leaveBy('next', 'validated');
  expect(state.pageData.Amt).toBe(1);
});

test('a row that is open while its list is not asked for any more stays there as it was, also inside another', () => {
  const rows = (column: Field) => ['a', 'b'].map((text) => ({ [column.key]: text }));
  // Wraps a list in a condition: it is asked for only while the given amount is greater than 0.
  const asked = (is: Field, ...list: Parameters<typeof rowsInEditor>) =>
    shownWhen(greater(is, 0), rowsInEditor(...list));
  const stages = asked(Project.Budget, ['', ''], Project.Stages);
  // Two conditions, one inside the other: the projects depend on the amount of the page, and the
  // stages of a project on that project's own budget.
  const body = [Sample.Amt, asked(Sample.Amt, ['', ''], Project, { elements: [Project.Budget, stages] })];
  const projects = [{ Project_Budget: 1, Project_Stages: rows(Project.Stages.Stage) }, { Project_Budget: 2 }];
  // The return gets a clone, so that `projects` stays as it was for the comparisons below.
  const first = show(page('samples/list', { title: ['', ''], body, leave: {} }), {
    Sample_Amt: 1,
    Project: structuredClone(projects),
  });
  // Leaves two editors open, one inside the other, with 'c' typed over the stage 'b' but not
  // confirmed.
  const open = (shown: ReturnPage) => {
    table(shown, 'Project').edit(0);
    table(shown, 'Project_Stages').edit(1);
    control(shown, Project.Stages.Stage).type('c');
  };
  open(first);
  // Without a budget the stages are not asked for any more, although one of them is still open.
  control(first, Project.Budget).type(null);
  expect(first.asSaved().Project).toMatchObject(projects);
  table(first, 'Project').editor.value!.save();
  // Saving the project keeps its empty budget and an empty list of stages; the half-edited stage
  // does not slip in.
  expect(now().Project).toMatchObject([{ Project_Budget: null, Project_Stages: [] }, projects[1]]);
  table(first, 'Project').edit(0);
  control(first, Project.Budget).type(1);
  // With a budget the stages are back as 'a' and 'b'. The 'c' is gone, since its editor was never
  // saved.
  expect(now().Project).toMatchObject(projects);
  table(first, 'Project').editor.value!.save();

  // The same one level up: now the whole list of projects disappears while a project and its stage
  // are open.
  for (const how of ['saved', 'validated'] as const) {
    const shown = new ReturnPage(first.definition);
    open(shown);
    control(shown, Sample.Amt).type(null);
    expect(shown.leave('sample_grid', how)).toBe(true);
    // Nothing is left to resume either: a row of a list that is not asked for is not recorded as
    // unsaved.
    expect([state.formData.Project, unsavedRowsIn(state.formData)]).toEqual([[], []]);
    const again = new ReturnPage(first.definition);
    control(again, Sample.Amt).type(1);
    expect(now().Project).toMatchObject(projects);
    // Stores the amount 1 again, so that the second round starts with the projects shown.
    again.leave('sample_grid', 'saved');
  }
});

test('an open row counts as it was until its user keeps it, and goes on where it was left', () => {
  const first = show(tablesPage, { Project: [{ Project_Title: 'School', Project_Budget: 5 }] });
  const { definition } = first;
  // The total as it would be saved beside the total on the screen; they differ while an open row
  // has changes.
  const totals = () => [first.asSaved().Sample_Total, now().Sample_Total];
  table(first, 'Project').edit(0);
  expect(first.asSaved().Project).toEqual([{ Project_Title: 'School', Project_Budget: 5 }]);
  control(first, Project.Budget).type(9);
  // The typed 9 already counts on the screen, but the saved total stays 5 until the row is kept.
  expect(totals()).toEqual([5, 9]);
  table(first, 'Loan').add();
  table(first, 'Loan').editor.value!.sheet.controls[0].type('Bank');
  first.leave('sample_grid', 'saved');
  expect(state.formData).toMatchObject({ Project: [{ Project_Budget: 5 }], Loan: [], Sample_Total: 5 });
  // The changed project is recorded at its index. The new loan has no place in the list yet, so
  // its index is -1.
  expect(unsavedRowsIn(state.formData)).toEqual([
    { page: 'sample_tables', table: 'Project', index: 0 },
    { page: 'sample_tables', table: 'Loan', index: -1 },
  ]);

  // A resumed row can be cancelled, left unsaved again, or saved.
  const again = new ReturnPage(definition);
  // Adding a loan resumes the one begun earlier instead of opening an empty row.
  table(again, 'Loan').add();
  expect(now().Loan).toMatchObject([{ Loan_Lender: 'Bank' }]);
  table(again, 'Loan').editor.value!.cancel();
  table(again, 'Project').edit(0);
  // Opening the row brings back the 9 and makes the editor dirty, though nothing was typed on this
  // visit.
  expect([table(again, 'Project').editor.value!.dirty, now().Sample_Total]).toEqual([true, 9]);
  again.leave('sample_grid', 'saved');
  // The cancelled loan is forgotten, while the project is recorded again.
  expect(unsavedRowsIn(state.formData)).toEqual([{ page: 'sample_tables', table: 'Project', index: 0 }]);
  const last = new ReturnPage(definition);
  table(last, 'Project').edit(0);
  // Leaving with validation keeps the open row, so its 9 moves into the return and nothing remains
  // unsaved.
  expect(last.leave('sample_grid', 'validated')).toBe(true);
  expect(state.formData).toMatchObject({ Project: [{ Project_Budget: 9 }], Loan: [], Sample_Total: 9 });
  expect(unsavedRowsIn(state.formData)).toEqual([]);
});

test('a confirmed page has its tick while nothing is wrong there, also in the rows of a file', () => {
  // The row without a title is the broken one.
  const [named, nameless] = [{ Project_Title: 'School', Project_Budget: 5 }, { Project_Budget: 5 }];
  const { definition } = show(tablesPage, { Project: [nameless] });
  const isDoneAfter = (row: object, how: 'validated' | 'saved') => {
    // The row is put straight into the return, as a file would do it, without passing through an
    // editor.
    state.formData.Project = [row];
    // Even the nameless row does not keep the user on the page: the form itself is valid, and only
    // the check of the listed rows withholds the tick.
    expect(new ReturnPage(definition).leave('sample_grid', how)).toBe(true);
    return isConfirmed('sample_tables');
  };
  // The order of these calls matters, as each builds on the marks left by the ones before. Here
  // the page has never been confirmed while valid, so saving a good row can't give it a tick.
  expect([isDoneAfter(nameless, 'validated'), isDoneAfter(named, 'saved')]).toEqual([false, false]);
  expect([isDoneAfter(named, 'validated'), isDoneAfter(nameless, 'saved')]).toEqual([true, false]);
  // The tick was withdrawn by the nameless row, not lost: once the row is good again, saving
  // without validation restores it.
  expect(isDoneAfter(named, 'saved')).toBe(true);
});

/** Opens the page of a loan as the button in the list of loans does. */
function openLoan({ definition }: ReturnPage, index: number) {
  // This has to come first, because the page created next takes its row from it; -1 stands for a
  // new row.
  prepareRowPage('Loan', index);
  return new ReturnPage(definition);
}

test.each<[string, boolean, (page: ReturnPage) => void]>([
  ['kept', true, (page) => table(page, 'Project').editor.value!.save()],
  ['dropped', true, (page) => table(page, 'Project').editor.value!.cancel()],
  ['kept with its page', true, (page) => page.leave('sample_grid', 'validated')],
  ['dropped with its page', true, (page) => page.leave('sample_grid', 'unsaved')],
  ['left once more', false, (page) => page.leave('sample_grid', 'saved')],
])('a row that is gone on with and %s changes the return by that: %s', (_end, isChange, end) => {
  const typed = { Project_Title: 'School', Project_Budget: 9 };
  // Unsaved input is stored in the row itself: the row counts with its budget of 5, while `unkept`
  // holds the 9 typed on the named page.
  const unkept = { page: 'sample_tables', typed };
  const page = show(tablesPage, { Project: [{ ...typed, Project_Budget: 5, unkept }] });
  table(page, 'Project').edit(0);
  // Resuming the row is enough to make the page dirty, before anything is typed.
  expect(page.dirty).toBe(true);
  end(page);
  // Keeping or dropping the input settles what the return holds, so both count as an edit. Leaving
  // it unsaved once more changes nothing.
  expect(edits.value > 0).toBe(isChange);
});

test('what follows from a row that is gone on with is computed as it opens', () => {
  const loans = [{ Loan_Lender: 'Bank', Loan_Amt: 5 }];
  const first = openLoan(show(rowPage, { Loan: loans, Sample_Total: 5 }), 0);
  control(first, Loan.Amt).type(9);
  first.leave('sample_tables', 'saved');
  expect(state.formData.Sample_Total).toBe(5);
  // Nothing is typed on this second visit, yet the total must follow the resumed 9.
  openLoan(first, 0).leave('sample_tables', 'validated');
  expect(state.formData).toMatchObject({ Loan: [{ Loan_Amt: 9 }], Sample_Total: 9 });
});

// The columns are the case, the index of the row (-1 for a new one), the change, the number of
// unsaved rows expected, and the loans expected in the return. What a script sets goes straight
// into the list, while what a user types waits as an unsaved row.
test.each<[string, number, (page: ReturnPage) => void, number, object[]]>([
  ['a script changes', 0, (page) => page.setValues({ Loan_Lender: 'Fund' }), 0, [{ Loan_Lender: 'Fund' }]],
  ['a script empties', 0, (page) => page.setValues({ Loan_Lender: null }), 0, [{ Loan_Lender: null }]],
  ['a script adds', -1, (page) => page.setValues({ Loan_Amt: 3 }), 0, [{ Loan_Amt: 5 }, { Loan_Amt: 3 }]],
  ['its user changes', 0, (page) => control(page, Loan.Amt).type(9), 1, [{ Loan_Amt: 5 }]],
  ['its user adds', -1, (page) => control(page, Loan.Amt).type(9), 1, [{ Loan_Amt: 5 }]],
  ['is only looked at', 0, () => {}, 0, [{ Loan_Lender: 'Bank', Loan_Amt: 5 }]],
  ['is begun and not filled in', -1, () => {}, 0, [{ Loan_Lender: 'Bank', Loan_Amt: 5 }]],
])('a row that %s, on a page that is saved as it stands', (_what, index, change, unkept, rows) => {
  const page = openLoan(show(rowPage, { Loan: [{ Loan_Lender: 'Bank', Loan_Amt: 5 }] }), index);
  change(page);
  page.leave('sample_tables', 'saved');
  // `toMatchObject` compares the length of arrays too, so this also proves that no row was added
  // by mistake.
  expect(state.formData.Loan).toMatchObject(rows);
  expect(unsavedRowsIn(state.formData)).toHaveLength(unkept);
});

test('a page that was left does nothing more, however quick the hand', () => {
  url.value = '/sample_row';
  // Releases the page as soon as navigation starts, so that a second click finds it no longer on
  // view.
  const stop = onNavigationStart(releasePage);
  const loans = [{ Loan_Lender: 'Bank', Loan_Amt: 5 }];
  const loan = openLoan(show(rowPage, { Loan: loans }), -1);
  loan.setValues({ Loan_Lender: 'Fund', Loan_Amt: 1 });
  const save = () => loan.leaveBy('save', 'validated');
  save();
  // The second call must return at once; otherwise the new loan would be added twice.
  save();
  expect(state.formData.Loan).toMatchObject([{ Loan_Lender: 'Bank' }, { Loan_Lender: 'Fund' }]);

  const visits = table(show(tablesPage), 'Visit');
  visits.add();
  visits.add();
  // Pressing the button twice gives one blank row on the screen, and the return has none yet.
  expect([state.formData.Visit ?? [], now().Visit]).toEqual([[], [{}]]);
  stop();
});
