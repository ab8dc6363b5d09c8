// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { showPage } from '../test-page';
import { startReturn, state } from '../brenn-core/return/return-state';
import { getPagePath } from '../brenn-core/pages/page-path';
import { _executeRoutingExp, changeRouteExp, readMetaData } from './routes';

beforeEach(() => {
  startReturn({ itrType: 'itr7', Filing_Status: 'NRI', Filing_Name: `O'Neil\\` });
  // The same page can be listed with and without the suffix. The cases below expect the suffixed
  // entry if the return has a type, the bare one if it has none, and the name itself if nothing is
  // listed.
  window.pagesPathInfo = {
    list_3045751: 'own/list',
    list: 'bare/list',
    error_list_itr7_3045751: 'module/error_list_itr7',
  };
});

test.each([
  ['list', 'itr7', 'own/list'],
  ['list', undefined, 'bare/list'],
  ['Error_List', 'itr7', 'module/error_list_itr7'],
  ['nowhere', 'itr7', 'nowhere'],
  ['', 'itr7', ''],
])('the path of %s in a return of %s is %s', (page, form, path) => {
  state.formData.itrType = form;
  expect(getPagePath(page)).toBe(path);
});

test('the first condition that holds names the next page, whatever stands in the answers', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const to = (page: string) => ({ value: { page } });
  const event = (conditions: object) => ({ default: { start: { next: { conditions } } } }) as never;
  const next = (conditions: object) => readMetaData('start', 'next', event(conditions));
  // Each `Entity.Field` is replaced by its answer as a quoted text before the condition runs, so
  // the first one compares 'NRI' with 'RES' and fails. The second holds, and `true` is never
  // reached.
  expect(next({ "Filing.Status == 'RES'": to('a'), "Filing.Status == 'NRI'": to('b'), true: to('c') })).toBe(
    'b',
  );
  // The quote and the backslash in the name must be escaped when the answer is put into the
  // condition, or the expression would break.
  expect(next({ "Filing.Name == 'O\\'Neil\\\\'": to('name') })).toBe('name');
  // A condition that cannot be evaluated counts as not met, so the search goes on. `datamodel.` is
  // exempt from the replacement and reads the event id that `readMetaData` has just stored.
  expect(next({ 'Filing.Status ==': to('broken'), "datamodel.eventId == 'next'": to('event') })).toBe(
    'event',
  );
  expect(next({ "Filing.Status == ''": to('a') })).toBeUndefined();
  expect(readMetaData('start', 'other', event({}))).toBeUndefined();
});

test('a list of routes leads to the first that holds; one that fails is skipped', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const route = (expression: string) => ({ expression, selected_page: expression });
  const good = "@{Filing.Status} == 'NRI'";
  // The empty expression is skipped, the unclosed reference stays in the text and throws, and a
  // reference without a field becomes `null`, which does not equal 1. Only then does the fourth
  // route hold.
  expect(_executeRoutingExp([route(''), route('@{x'), route('@{Filing} == 1'), route(good)])).toBe(good);
  expect(log).toHaveBeenCalledWith('exception in ', '@{x');
  expect([_executeRoutingExp([]), _executeRoutingExp(), _executeRoutingExp([route('false')])]).toEqual([
    false,
    false,
    false,
  ]);
  expect(changeRouteExp('@{alone} + 1')).toBe('null + 1');
});

test('what stands on the page counts, also a zero and an empty field', () => {
  const fields = '<input formcontrolname="Own_Amt"><input formcontrolname="Own_Name">';
  showPage(`${fields}<select formcontrolname="Own_Kind">`, { Own_Amt: 5 });
  // The return still says 5. The zero on the page must win, so a test for truthiness would be
  // wrong in `answerTo`.
  window.markFormGroupUnTouched.component.setValues({ Own_Amt: 0 });
  const conditions = { "Own.Amt == '0'": { value: { page: 'zero' } } };
  expect(readMetaData('start', 'next', { default: { start: { next: { conditions } } } })).toBe('zero');
  // For controls of the page, an empty text field reads as '' and an empty choice as 'select'.
  const isEmpty = { expression: "@{Own.Name} == '' && @{Own.Kind} == 'select'", selected_page: 'empty' };
  expect(_executeRoutingExp([isEmpty])).toBe('empty');
});

test('what a script has brought to the page counts as well', () => {
  showPage('<input formcontrolname="Own_Name">', { Own_Code: 'saved' });
  document.body.insertAdjacentHTML(
    'beforeend',
    `<input type="hidden" name="Code" value="x"><input name="Code" value="O'Neil">
    <input type="radio" entityname="Mine" name="Flag" value="Y"><input type="radio" entityname="Mine" name="Flag" value="N" checked>
    <select entityname="Mine" valpr="Kind"><option>a<option selected>b</select>
    <b entityname="Mine" name="Sum"> 1</b><b entityname="Mine" name="Sum">2 </b>`,
  );
  // Conditions look fields up by name alone and leave out hidden inputs, so the code is the typed
  // O'Neil, neither x nor the saved value.
  const conditions = { "Own.Code == 'O\\'Neil' && Mine.Flag == 'N'": { value: { page: 'typed' } } };
  expect(readMetaData('start', 'next', { default: { start: { next: { conditions } } } })).toBe('typed');
  const route = (expression: string) => [{ expression, selected_page: 'there' }];
  // Routes also need a matching `entityname`. The code inputs have none, so the answer comes from
  // the return. Kind is found by `valpr`, the rest by `name`, and the two parts of the sum are
  // read as one text, 12.
  const isAll = "@{Mine.Flag} == 'N' && @{Mine.Kind} == 'b' && @{Mine.Sum} == '12' && @{Own.Code} == 'saved'";
  expect(_executeRoutingExp(route(isAll))).toBe('there');
});
