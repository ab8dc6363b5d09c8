// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { ruleState } from '../../../engine/rules/state';
import type { FieldData } from '../../../form/define';
import type { FormDataService } from '../../brenn-core/form-data-service';
import { url } from '../../brenn-core/platform/router';
import { Control, Group, List } from '../../brenn-core/return/form';
import { currentReturn, startReturn, state, workingCopy } from '../../brenn-core/return/return-state';
import { answerRequests } from '../../brenn-core/test-requests';
import { paths } from '../../brenn-core/pages/page-path';
import { PageRoutes } from '../../brenn-core/pages/page-routes';
import { showPage } from '../../test-page';
import { UtilService } from './util-service';

// Saving a page and leaving it unsaved both call `saveDraft`, so a stub takes its place. The other
// exports of the module stay real.
vi.mock(import('../../brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));

const field = (key: string) => ({ key, kind: 'text' }) as FieldData;

/** A control that is invalid while it is empty. */
const control = (key: string, value: unknown = null) => {
  // Only `null` counts as empty here. An empty text would pass.
  const made = new Control(field(key), (answer) => ({
    errors: answer === null ? { msg: 'Please fill this in.', isValid: true } : null,
    warnings: null,
  }));
  made.show(value);
  return made;
};

/** A table whose rows are typed on the page. */
class Rows extends List {
  /**
   * `valid` is fixed at true, so an empty row never makes the list itself report as invalid.
   */
  rows: Group[] = [];
  valid = true;
  dirty = false;
  notAsked = false;
  get value() {
    return this.rows.map(({ value }) => value);
  }
  replace() {
    this.rows = [];
  }
}

class Routes extends PageRoutes {
  /**
   * `savePage` reaches this through `callReplaceable`. The values are merged straight into the
   * return, and keys that are not given, such as `Old`, stay as they are.
   */
  saveFormData = (values: object) => Object.assign(state.formData, values);
}

let routes: Routes;
let util: UtilService;
beforeEach(() => {
  answerRequests();
  paths.pagesPathInfo = { next_page_3045751: 'fy_ITR7/module/next_page' };
  startReturn({ Old: 'kept' });
  routes = new Routes();
  routes.metaData = { page: { save: { value: { page: 'next_page' } } } };
  // The owner has no `content`, so `setSection` has no inner page to fill and changes the route,
  // which the tests read from `url`. `leave` is a mere stub, because `executeRouteEvent` does not
  // call it.
  const page = { leave: vi.fn(), savedCopy: workingCopy, asSaved: currentReturn };
  util = new UtilService(routes as unknown as FormDataService, page);
  // A known starting route lets a test tell staying on the page from leaving it.
  url.value = '/page';
});

/**
 * The same value goes into a plain field and into the single row of the table, so `form(null)` has
 * an invalid control in both places.
 */
const form = (value: unknown) => {
  const list = new Rows();
  list.rows = [new Group({ Table_A: control('Table_A', value) })];
  return new Group({ Entity_Field: control('Entity_Field', value), Table: list });
};
const leave = (of: Group, validate: boolean, save: boolean) =>
  util.executeRouteEvent(of, 'page', 'save', validate, save, 'maincontent');

// `executeRouteEvent` touches the controls first and returns as soon as the form is invalid,
// before it saves, clears the working copy or navigates. That is why the return, the working copy
// and the route must all be unchanged.
test('a page that is to be valid and is not stays, with all its messages on view', () => {
  state.localFormData = { Entity_Field: 'typed' };
  const page = form(null);
  leave(page, true, true);
  expect(state.formData).toEqual({ Old: 'kept' });
  expect(state.localFormData).toEqual({ Entity_Field: 'typed' });
  expect(url.value).toBe('/page');
  expect(page.all.every(({ touched, errors }) => touched && errors)).toBe(true);
});

// The columns after the title are `validate`, `save`, whether the answers reach the return, and
// what remains in the working copy. Either flag saves, but only `validate` clears the working
// copy.
test.each([
  ['checked: saved, and the working copy is done with', true, false, true, {}],
  ['saved without a check: the working copy stays', false, true, true, { Entity_Field: 'typed' }],
  ['neither: nothing is saved', false, false, false, { Entity_Field: 'typed' }],
])('a page that is left %s', (_way, validate, save, saved, workingCopy) => {
  state.localFormData = { Entity_Field: 'typed' };
  leave(form('shown'), validate, save);
  // `Entity_Field` is shown as "shown" but saved as "typed", because `savePage` lays the working
  // copy over the values of the form. The table is not in the working copy, so its row comes from
  // the form.
  const answers = { Entity_Field: 'typed', Table: [{ Table_A: 'shown' }] };
  expect(state.formData).toEqual({ Old: 'kept', ...(saved && answers) });
  expect(state.localFormData).toEqual(workingCopy);
  expect(url.value).toBe('/fy_ITR7/module/next_page');
});

// The copy taken at the start of `savePage` still holds "old" for `Flag_Shown`. When typed answers
// are written a second time, keys registered as a `displayFieldKey` are skipped; otherwise "old"
// would replace the text just updated to "new".
test('a text that shows a coded answer follows it, though an older one stands beside what was typed', () => {
  ruleState.dataStore = [{ valueFieldKey: 'Flag', displayFieldKey: 'Flag_Shown', type: 'radio' }];
  state.localFormData = { Flag: 'new', Flag_Shown: 'old' };
  util.savePage();
  // Emptied before the expectation, so that a failure here does not leave the entry to later
  // tests.
  ruleState.dataStore = [];
  expect(state.formData).toMatchObject({ Flag: 'new', Flag_Shown: 'new' });
});

// The two flags are `isValidate` and `saveData`. Either one alone keeps the answer, and only with
// both false is it dropped.
test.each([
  ['kept', false, true, 'typed'],
  ['kept once the page is valid', true, false, 'typed'],
  ['dropped', false, false, undefined],
])('what was typed is %s as the flags of a script say', (_what, isValidate, saveData, held) => {
  showPage(`<input formcontrolname="Entity_Field" />
    <input type="radio" checked entityname="Own" disppr="Shown" dispval="Yes" />`);
  const { component } = window.markFormGroupUnTouched;
  component.setValues({ Entity_Field: 'typed' });
  // `withPage` shows the return as if saved, while the open return still lacks the answer.
  expect(component.utilService.withPage().Entity_Field).toBe('typed');
  expect(state.formData.Entity_Field).toBeUndefined();
  expect(component.navigateToComponent('next_page', isValidate, saveData)).toBe(true);
  // The working copy ends up empty in all three cases, even when the answer was dropped.
  expect([state.formData.Entity_Field, state.localFormData]).toEqual([held, {}]);
  // The text of a radio button that a script has added.
  expect(state.formData.Own_Shown).toBe(held && 'Yes');
  expect(url.value).toBe('/fy_ITR7/module/next_page');
});

// With the year 2024-25 the service derives 2025. `module_2025` ends with it, so that path is
// returned as it is; `module_2024` does not, so its last segment is looked up by name. A path of
// two segments is never looked up, and an unknown name is given back.
test.each([
  ['next_page', '/fy_ITR7/module/next_page'],
  ['unknown', 'unknown'],
  [undefined!, undefined],
  ['/a/b', '/a/b'],
  ['/fy_ITR7/module_2024/next_page', '/fy_ITR7/module/next_page'],
  ['/fy_ITR7/module_2025/next_page', '/fy_ITR7/module_2025/next_page'],
])('the path %s leads to %s', (path, found) => {
  // The key of the year is built from `itrType` in upper case, so `itr7` leads to
  // `Form_ITR7_AssessmentYear`.
  Object.assign(state.formData, { itrType: 'itr7', Form_ITR7_AssessmentYear: '2024-25' });
  expect(util.getNavigatepath(path)).toBe(found);
});

test('what is no path is logged, and given back', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A number has no `replace`, so the lookup throws; `guarded` logs the error and falls back to
  // the path it was given.
  expect(util.getNavigatepath(5 as never)).toBe(5);
  expect(log).toHaveBeenCalledWith('Error in getNavigatepath :: ', expect.any(Error));
  log.mockRestore();
});

test('a pop-up shows its messages, and is emptied with one new row in its table', () => {
  document.body.innerHTML = `
    <div class="modal" id="popup">
      <input formcontrolname="Entity_Field" /><input formcontrolname="Mirror" repmapkey="x" />
      <div class="corvaneqivcmp_repeativetemplate" entityname="Table"></div><i entityname="Table"></i>
    </div>
    <button modalid="#popup"></button>`;
  const page = form('typed');
  // The input of `Mirror` carries `repmapkey`. Its control must be neither touched nor emptied,
  // unlike its neighbour `Entity_Field`.
  page.controls.Mirror = control('Mirror', 'typed');
  const list = page.controls.Table as Rows;
  // Emptying the pop-up removes the typed row, and this callback then adds a blank one. A second
  // call would leave two rows.
  const addTableFields = vi.fn(() => list.rows.push(new Group({ Table_A: control('Table_A') })));
  const field = page.controls.Entity_Field as Control;

  util.markFormGroupTouched({ target: document.querySelector('input') } as unknown as Event, page);
  expect([field, ...list.all].every(({ touched }) => touched)).toBe(true);
  expect((page.controls.Mirror as Control).touched).toBe(false);

  util.markFormGroupUnTouched('#popup', page, { addTableFields });
  expect(field).toMatchObject({ value: null, touched: false });
  expect(list.value).toEqual([{ Table_A: null }]);
  expect(addTableFields).toHaveBeenCalledOnce();
  expect((page.controls.Mirror as Control).value).toBe('typed');
});

test('listed fields are touched in one row, or in every row', () => {
  const page = form('x');
  const list = page.controls.Table as Rows;
  list.rows.push(new Group({ Table_A: control('Table_A'), Table_B: control('Table_B') }));
  util.markAsTouchedArrayControl('Table', 0, ['Table_A'], page);
  // The order is `Table_A` of the first row, then `Table_A` and `Table_B` of the second. Index 0
  // touches only the first, and `null` reaches both rows, but `Table_B` is not listed and stays
  // untouched.
  expect(list.all.map(({ touched }) => touched)).toEqual([true, false, false]);
  util.markAsTouchedArrayControl('Table', null, ['Table_A'], page);
  expect(list.all.map(({ touched }) => touched)).toEqual([true, true, false]);
});

// `Kept` is loosely equal ('1' and 1) and has a control, so it is removed. `Computed` is equal too
// (0 and an empty text) but has no control, so it takes 7 from the page's data. Lists are kept
// even when equal.
test('a row’s working copy is freed of what did not change', () => {
  const page = new Group({ Kept: control('Kept', 'form') });
  expect(
    util.removeDuplicatesFomLocalFormData(
      { Kept: '1', Computed: 0, Changed: 'new', List: [1] },
      { Kept: 1, Computed: '', Changed: 'old', List: [1] },
      page,
      { Computed: 7 },
    ),
  ).toEqual({ Computed: 7, Changed: 'new', List: [1] });
  // `d` is left out although its value in the source is 0, since the key alone counts.
  expect(util.spliceRTData({ a: 1, b: '', c: [], d: 2 }, { d: 0 })).toEqual({ a: 1 });
});
