// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { control, now, show, table } from '../../../e2e/sample-page';
import * as fields from '../../../e2e/samples/fy_ITR7/samples/fields';
import tablesPage from '../../../e2e/samples/fy_ITR7/samples/sample_tables';
import singlePage from '../../../e2e/samples/fy_ITR7/samples/sample_single';
import { computeFields } from '../../../engine/rules/computing';
import { rulesOf } from '../../../engine/rules/state';
import {
  infoOf,
  compute,
  formula,
  greater,
  grid,
  hasRows,
  isEmpty,
  line,
  onlyWhen,
  page,
  rowsInEditor,
  shownWhen,
  rowsInList,
} from '../../../form/define';
import { draftSave, markUnchanged } from '../../brenn-core/gateway/drafts';
import type { Control } from '../../brenn-core/return/form';
import { edits, state } from '../../brenn-core/return/return-state';
import { ReturnPage } from './return-page';

// Pages in these tests change data all the time. With saveDraft stubbed, modules that import it
// store nothing, while draftSave and markUnchanged stay real.
vi.mock(import('../../brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));

const { Sample, Donation, Project, Revenue, Capital } = fields;

// The tests share one document, so elements that an earlier test left in it have to go first.
beforeEach(() => void (document.body.innerHTML = ''));

test('what its conditions close has no answer; a mistaken click does not cost what stood behind it', () => {
  const page = show(singlePage, { Sample_Abroad: 'Y', Sample_Country: '977' });
  expect(control(page, Sample.Country).disabled).toBe(false);
  control(page, Sample.Abroad).type('N');
  // The closed control shows its empty choice, 'select', while the stored answer becomes null. The
  // old answer is set aside, which is why 977 is there again after the next click without being
  // typed.
  const { disabled, value } = control(page, Sample.Country);
  expect([disabled, value, now().Sample_Country]).toEqual([true, 'select', null]);
  control(page, Sample.Abroad).type('Y');
  expect([control(page, Sample.Country).value, now().Sample_Country]).toEqual(['977', '977']);
});

// The new row has a budget but is otherwise unfinished, so it makes the form invalid while its
// editor is asked for. Emptying the amount closes the list, and the row then neither blocks the
// page nor appears among the stored projects. The editor keeps its 9 for the time the list is
// asked for again.
test('a row that is being entered holds nobody back once its list is not asked for', () => {
  const list = shownWhen(greater(Sample.Amt, 0), rowsInEditor(['', ''], Project));
  const definition = page('samples/list', { title: ['', ''], body: [Sample.Amt, list] });
  const shown = show(definition, { Sample_Amt: 1 });
  table(shown, 'Project').add();
  control(shown, Project.Budget).type(9);
  expect(shown.form.valid).toBe(false);
  control(shown, Sample.Amt).type(null);
  expect([shown.form.valid, now().Project ?? []]).toEqual([true, []]);
  control(shown, Sample.Amt).type(1);
  expect([shown.form.valid, control(shown, Project.Budget).value]).toEqual([false, 9]);
  control(shown, Sample.Amt).type(null);
  expect(shown.leave('samples/other', 'validated')).toBe(true);
});

test('a line of a grid that is not asked for has no answers', () => {
  const asked = onlyWhen(greater(Sample.Amt, 0), line('', Capital));
  const definition = page('samples/lines', {
    title: ['', ''],
    body: [Sample.Amt, grid({}, line('', Revenue), asked)],
  });
  const [amount] = infoOf(Capital).fields;
  // The stored 5 is set aside as soon as the page is built, since the amount that opens the line
  // is still empty. It returns once that amount is 1.
  const shown = show(definition, { [amount.key]: 5 });
  expect([control(shown, amount).disabled, now()[amount.key]]).toEqual([true, null]);
  control(shown, Sample.Amt).type(1);
  expect([control(shown, amount).disabled, now()[amount.key]]).toEqual([false, 5]);
});

test('a check marks the answers that it compares, as far as they are on view', () => {
  const total = shownWhen(greater(Sample.Amt, 0), Sample.Total);
  const definition = page('samples/list', { title: ['', ''], body: [Sample.Amt, total, Sample.TempTotal] });
  // The large total conflicts with the empty TempTotal. Once the total is hidden, its control has
  // no concern any more, but TempTotal is still on view and stays invalid.
  const shown = show(definition, { Sample_Amt: 1, Sample_Total: 2_000_000_000 });
  expect(control(shown, Sample.Total).concern.value).toMatchObject({ before: [] });
  control(shown, Sample.Amt).type(null);
  expect(control(shown, Sample.Total).concern.value).toBeUndefined();
  expect(control(shown, Sample.TempTotal).valid).toBe(false);
});

// Typing a name closes the question, which sets the name aside. The name is then empty, so the
// question opens and the name returns, and so on without end. The page has to give up and name the
// field that keeps changing.
test('an answer that hides its own question does not settle, and the log says so once', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const definition = page('samples/circle', {
    title: ['', ''],
    body: [shownWhen(isEmpty(Sample.Name), Sample.Name)],
  });
  control(show(definition), Sample.Name).type('Asha');
  expect(log.mock.calls).toEqual([['circle does not settle; still changing: Sample_Name']]);
  log.mockRestore();
});

test('a date keeps the text that is shown for it', () => {
  const page = show(singlePage);
  control(page, Sample.To).type('2024-03-31');
  expect(now()).toMatchObject({ Sample_To: '2024-03-31', Sample_DispTo: '31/03/2024' });
});

test('what a page fills in by itself is no change of a stored return', async () => {
  const { definition } = show(singlePage, { Sample_To: '2024-03-31' });
  // With the working copy emptied, the new page has to fill in the shown date again. The state
  // before that is marked as unchanged, so if this counted as an edit, the counter would not be 0.
  state.localFormData = {};
  markUnchanged();
  new ReturnPage(definition);
  expect(now().Sample_DispTo).toBe('31/03/2024');
  await draftSave();
  expect(edits.value).toBe(0);
});

test('a proposal follows its source until the user types over it', () => {
  const proposal = compute(Sample.Price, formula`${Sample.Amt} * 2`, { proposes: true });
  const page = show(singlePage, {}, [proposal]);
  control(page, Sample.Amt).type(5);
  expect([now().Sample_Price, control(page, Sample.Price).value]).toEqual([10, 10]);
  control(page, Sample.Price).type(7);
  // Another answer makes the rules run again, and the typed 7 has to survive that, although the
  // proposal is 5 * 2 = 10.
  control(page, Sample.Members).type(3);
  expect([now().Sample_Price, control(page, Sample.Price).value]).toEqual([7, 7]);
  // An emptied field stays empty, also when the return is opened again.
  control(page, Sample.Amt).type(6);
  control(page, Sample.Price).type(null);
  const computedAnew = now();
  // Computes the stored data directly, as on reopening. The price must stay null and not become
  // the proposal of 6 * 2 = 12.
  computeFields(rulesOf(computedAnew), computedAnew, undefined, { returnDefaultValue: true });
  expect(computedAnew.Sample_Price).toBeNull();
});

/** Types the values one after the other; NaN stands for unreadable text. */
const type =
  (...typed: (number | null)[]) =>
  (control: Control) =>
    typed.forEach((value) => (Number.isNaN(value) ? control.typeUnreadable() : control.type(value)));

// Each case starts from a proposal of 10 and also ends with 10 in the field, so the value alone
// does not tell whether it is an answer. The last column does: when the amount goes from 5 to 6,
// an answer stays 10, while a proposal follows to 12.
test.each<[string, (price: Control) => void, after: number]>([
  ['typed anew, key by key, is an answer', type(1, 10), 10],
  ['put in anew as a whole is an answer', type(10), 10],
  ['emptied and typed anew is an answer', type(null, 10), 10],
  ['typed anew stays an answer under what means nothing', type(10, 7, NaN), 10],
  ['typed over by what means nothing is still none', type(7, NaN), 12],
  ['filled in by a look-up is still none', (price) => price.setValue(10), 12],
  ['looked at is still none', (price) => [price.markAsTouched(), price.markAsLeft()], 12],
])('a proposal that is %s', (_, answer, after) => {
  const proposal = compute(Sample.Price, formula`${Sample.Amt} * 2`, { proposes: true });
  const page = show(singlePage, {}, [proposal]);
  control(page, Sample.Amt).type(5);
  answer(control(page, Sample.Price));
  expect(now().Sample_Price).toBe(10);
  control(page, Sample.Amt).type(6);
  expect([now().Sample_Price, control(page, Sample.Price).value]).toEqual([after, after]);
});

test('the figures of a return that was left open over night are computed anew', () => {
  const price = compute(Sample.Price, formula`${Sample.Amt} * 2`);
  // The stored 9 contradicts the rule, which gives 5 * 2 = 10. That makes it visible whether a
  // page takes over the stored figure or computes it anew.
  const { definition } = show(singlePage, { Sample_Amt: 5, Sample_Price: 9 }, [price]);
  expect(now().Sample_Price).toBe(9);
  // The clock moves a day ahead after the first page was built, so the next page finds figures
  // from the day before. Real timers have to be restored for the tests that follow.
  vi.useFakeTimers({ now: Date.now() + 24 * 60 * 60 * 1000 });
  expect(control(new ReturnPage(definition), Sample.Price).value).toBe(10);
  vi.useRealTimers();
});

test('a figure is closed to the user while the program fills it in', () => {
  // While the amount is empty the condition does not hold, so the user may type the price. From an
  // amount above 0 the rule takes over and replaces the typed 7 with 10.
  const price = compute(Sample.Price, formula`${Sample.Amt} * 2`, { typedUnless: greater(Sample.Amt, 0) });
  const page = show(singlePage, {}, [price]);
  control(page, Sample.Price).type(7);
  expect([now().Sample_Price, control(page, Sample.Price).computed]).toEqual([7, false]);
  control(page, Sample.Amt).type(5);
  expect([now().Sample_Price, control(page, Sample.Price).computed]).toEqual([10, true]);
});

test('a row keeps what this page does not ask, and a deleted one comes back to its place', () => {
  const rows = ['a', 'b', 'c'].map((name, i) => ({ Donation_Donor: name, Donation_Amt: i, Elsewhere: name }));
  const page = show(tablesPage, { Donation: rows });
  const donations = table(page, 'Donation');
  // The amounts are 0, 1 and 2, so the total becomes 0 + 40 + 2 = 42. The Elsewhere values have no
  // field on this page and must survive the edit.
  (donations.at(1)!.controls.Donation_Amt as Control).type(40);
  expect(now().Donation).toMatchObject([rows[0], { Donation_Amt: 40, Elsewhere: 'b' }, rows[2]]);
  expect(now().Sample_Total).toBe(42);
  donations.remove(0, () => 'gone');
  (donations.at(1)!.controls.Donation_Amt as Control).type(5);
  expect(donations.value.map((row) => row.Donation_Amt)).toEqual([40, 5]);
  // The deleted row returns to the front rather than to the end, even though another row was
  // edited in the meantime. None of this reaches the saved return, which still equals the original
  // rows.
  donations.undoable.value!.undo();
  expect(donations.value.map((row) => row.Donation_Donor)).toEqual(['a', 'b', 'c']);
  expect(state.formData.Donation).toEqual(rows);
});

test('rows are ticked on all pages of a table, keep their ticks while others go, and are deleted together', () => {
  const rows = Array.from({ length: 60 }, (_, i) => ({ Donation_Donor: `${i}`, Donation_Amt: 1 }));
  const donations = table(show(tablesPage, { Donation: rows }), 'Donation');
  const donors = () => donations.value.map((row) => Number(row.Donation_Donor));
  // Row 58 lies beyond the first 25 rows that are shown, so ticks go by the index in the whole
  // list.
  donations.tickAll(true);
  for (const row of [0, 58]) donations.tick(row, false);
  donations.remove(1, () => 'gone');
  // Row 1 comes back without its tick, which is why it outlasts the deletion of the ticked rows
  // together with 0 and 58. Row 2 is deleted without a message and is not brought back by the
  // later undo.
  donations.undoable.value!.undo();
  donations.remove(2);
  donations.removeTicked(() => 'gone');
  expect(donors()).toEqual([0, 1, 58]);
  expect(donations.ticked.value).toBeUndefined();
  // The third row left is number 58. Its 7 is kept when the deleted rows return, so 59 rows add up
  // to 58 * 1 + 7 = 65.
  (donations.at(2)!.controls.Donation_Amt as Control).type(7);
  donations.undoable.value!.undo();
  expect(donors()).toEqual([...rows.keys()].filter((i) => i !== 2));
  expect(now().Sample_Total).toBe(65);
});

test('a cancelled row editor leaves no trace, and a new row none without an answer', () => {
  const projects = [
    { Project_Title: 'School', Project_Budget: 5, Project_Stages: [{ Project_Stages_Stage: 'x' }] },
  ];
  const page = show(tablesPage, { Project: structuredClone(projects) });
  const list = table(page, 'Project');
  list.edit(0);
  // Totals follow the open editor before it is saved, so cancelling has to restore the total of 5
  // as well as the row and its stages.
  control(page, Project.Budget).type(9);
  table(page, 'Project_Stages').add();
  expect(now().Sample_Total).toBe(9);
  list.editor.value!.cancel();
  expect([now().Project, now().Sample_Total]).toEqual([projects, 5]);
  expect(page.form.controls).not.toHaveProperty('Project_Budget');
  expect(page.dirty).toBe(false);

  list.add();
  expect(list.editor.value!.save()).toBe(false);
  table(page, 'Donation').add();
  // Leaving drops both the project still open in its editor and the donation row in which nothing
  // was entered.
  page.leave('sample_tables', 'saved');
  expect(state.formData).toMatchObject({ Project: projects, Donation: [] });
});

test('once another row is saved, the last deletion stands', () => {
  const projects = ['School', 'Well'].map((Project_Title) => ({ Project_Title, Project_Budget: 5 }));
  const list = table(show(tablesPage, { Project: projects }), 'Project');
  list.remove(0, () => 'gone');
  list.edit(0);
  // Opening and cancelling an editor changes nothing, so the deletion can still be undone. A
  // successful save ends that.
  list.editor.value!.cancel();
  expect(list.undoable.value).toBeDefined();
  list.edit(0);
  expect(list.editor.value!.save()).toBe(true);
  expect(list.undoable.value).toBeUndefined();
});

test('a table takes no more rows than it may, and a wrong row out of view holds the page', () => {
  // Two loans already fill the table, so adding another opens no editor.
  const loans = [1, 2].map((n) => ({ Loan_Lender: `Bank ${n}` }));
  const donations = Array.from({ length: 60 }, (_, i) => ({
    Donation_Donor: i === 40 ? '' : 'x',
    Donation_Amt: 1,
  }));
  const page = show(tablesPage, { Loan: loans, Donation: donations });
  table(page, 'Loan').add();
  expect(table(page, 'Loan').editor.value).toBeUndefined();
  expect([table(page, 'Donation').rows.length, table(page, 'Donation').faultOutOfView()]).toEqual([25, 40]);
  // The row without a donor has index 40 and is not among the 25 shown. The refused leave turns to
  // its part of the list, floor(40 / 25) = 1, so that the user sees what is wrong.
  expect(page.leave('sample_grid', 'validated')).toBe(false);
  expect(table(page, 'Donation').parts.current.value).toBe(1);
});

// Each call of show begins another return, so the first two pages are outdated by the time their
// methods are called. Their late writes must not reach the data of the third.
test('a page that has gone writes nothing into the next return, however late its work ends', () => {
  const gone = show(tablesPage, {
    Donation: [{ Donation_Donor: 'Asha', Donation_Amt: 5 }],
    Sample_Name: 'Asha',
  });
  const single = show(singlePage, { Sample_Name: 'Asha' });
  show(singlePage, { Sample_Name: 'Vidya' });
  control(single, Sample.Members).setValue(3);
  table(gone, 'Donation').replace([{ Donation_Donor: 'Asha' }]);
  table(gone, 'Project').add();
  expect(JSON.stringify(now())).not.toMatch(/Asha|Project/);
  expect(now().Sample_Members).toBeUndefined();
});

test('a question that is asked again shows its first answer, and changes both', () => {
  const twin = { ...Sample.Members, sameAs: 'Elsewhere_Members' };
  const definition = page('samples/twin', { title: ['', ''], body: [twin], leave: {} });
  const shown = show(definition, { Sample_Members: 3, Elsewhere_Members: 4 });
  // Of the two stored answers, the one under the sameAs key is shown. Typing then brings both keys
  // to the same value.
  expect(control(shown, twin).value).toBe(4);
  control(shown, twin).type(6);
  expect(now()).toMatchObject({ Sample_Members: 6, Elsewhere_Members: 6 });
});

test('a row group holds what a new row begins with', () => {
  // The method is named after the table and unknown to the type of the page, hence the cast.
  const page = show(tablesPage) as unknown as Record<string, () => { value: object }>;
  expect(page.DonationFields().value).toEqual({
    [Donation.Donor.key]: null,
    [Donation.Day.key]: null,
    [Donation.Amt.key]: null,
  });
});

test('a list that is there for its rows stays while the last of them can be brought back', () => {
  const list = shownWhen(hasRows(Donation), rowsInList(['Donations', ''], Donation));
  const shown = show(page('samples/gone', { title: ['', ''], body: [list], leave: {} }), {
    Donation: [{ Donation_Donor: 'Asha' }],
  });
  const donations = table(shown, 'Donation');
  // The message makes the deletion undoable, and that keeps the empty list asked for. The second
  // deletion has no message, so nothing can be brought back and the list closes.
  donations.remove(0, () => 'gone');
  expect([donations.value, donations.notAsked]).toEqual([[], false]);
  donations.undoable.value!.undo();
  expect(donations.value).toEqual([{ Donation_Donor: 'Asha' }]);
  donations.remove(0);
  expect(donations.notAsked).toBe(true);
});
