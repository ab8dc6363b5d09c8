// @vitest-environment happy-dom
import { h, render } from 'preact';
import { beforeEach, expect, test, vi } from 'vitest';
import { element, showPage } from '../../test-page';
import { chapters } from '../../brenn-core/return/contents';
import { state } from '../../brenn-core/return/return-state';
import summary from '../../page-scripts/fy_ITR7/one_page_modules_itr7/Return_Summary_ITR7';
import { Contents } from '../../shell/contents';

/**
 * The first amount is large enough to show the Indian grouping of digits: 125000 becomes 1,25,000.
 */
const ROWS = [{ T_A: 125000 }, { T_A: 5 }];

// Each case starts from the same answers and rows. The timers are faked because some operations
// finish their work later, and the test must be able to run that work before it looks at the
// result.
beforeEach(() => {
  vi.useFakeTimers();
  showPage('', { T: ROWS, P_Pan: 'A', P_Aadhaar: '1', P_Other: 'B', ticked: '1', S_Date: '' });
  // The rows that scripts work on are kept apart from the answers of the page. They are a copy, so
  // that an operation that changes a row in place cannot alter `ROWS`, which later expectations
  // compare with.
  state.localFormData.T = structuredClone(ROWS);
  // Each chapter has one page and carries the flag of the same name. Of the two flags, `ticked`
  // has an answer and `other` has none.
  chapters.value = ['ticked', 'other'].map((flag) => ({
    title: '',
    flag,
    pages: [{ name: flag, title: '' }],
  }));
  window.regScheduleList.itr7 = { other: ['', 'ticked'] };
  // The table of contents is drawn outside the form, since the tests replace the content of the
  // form. It is there to prove that operations on the side bar of a script leave it alone.
  const beside = document.createElement('div');
  document.body.prepend(beside);
  render(h(Contents, null), beside);
});

/** What the elements of class "o" show: text or value, label, and whether they are disabled or hidden. */
const seen = () =>
  Array.from(document.querySelectorAll<HTMLInputElement>('.o'), (element) =>
    [
      element.value || element.textContent,
      element.getAttribute('aria-label'),
      element.disabled && 'closed',
      element.style.display === 'none' && 'hidden',
    ]
      .filter(Boolean)
      .join(' '),
  );

/** A table of two rows. */
const table = (row = '', attributes = '') =>
  `<section class="corvaneqivcmp_repeativetemplate" id="t" entityname="T" formarrayname="T" ${attributes}>${`<p class="veskselectedelm">${row}</p>`.repeat(2)}</section>`;
/**
 * The pieces of markup below mark with class "o" the elements whose state a case checks; `seen`
 * reports them in document order.
 */
const number = '<i class="o vesk_serialnumber" entityname="T" formcontrolname="T_No"></i>';
const field = '<b class="o" entityname="T" name="A"></b>';
const button = (attributes: string) => `<button class="o" ${attributes}></button>`;
const list = `<table><tr><th></th><th></th></tr><tbody myid="list"><tr><td class="o" entityname="T" name="A"
  currencyformatter="yes" currencysymbol="true"></td></tr></tbody><tfoot class="o"></tfoot></table>`;
const inner = (entity: string) =>
  `<div class="o inner_repetitive" entityname="${entity}"><i entityname="${entity}" name="A"></i></div>`;
/**
 * The slash between the two numbers is expected to show if both have an answer: Pan and Aadhaar
 * have one each, while None has not.
 */
const person = (pan: string, aadhaar: string) =>
  `<p class="slash_div"><i class="slash_pan" entityname="P" name="${pan}"></i><b class="o slash">/</b>
    <i class="slash_adhar" entityname="P" name="${aadhaar}"></i></p>`;
/**
 * The page is named once on the list item itself and once on a link inside it, so both forms are
 * covered.
 */
const sideBar = `<ul class="cussidebar"><li class="o" selected_page="ticked">1</li>
  <li class="o"><a selected_page="other">2</a></li></ul>`;
/**
 * The options have no value attribute, so their text is their value. Bank is selected at first,
 * which makes a return to the first option visible.
 */
const select = '<select class="o" entityname="T" valpr="K"><option>Select<option selected>Bank</select>';

// Each case gives the operation, its arguments, the markup of the script, and what `seen` must
// report afterwards. For example, two rows numbered in small Roman numerals from 3 show iii and
// iv. With two rows, a `maxcount` of 2 closes the button that adds rows, while 3 opens a disabled
// one. One row per page makes two pages.
test.each<[name: string, args: unknown[], markup: string, seen: string[]]>([
  ['updateSerialNo', ['#t'], table(number), ['1', '2']],
  ['updateSerialNo', ['#t'], table(number, 'serial-num-format="caps" start_from="26"'), ['Z', '[']],
  ['updateSerialNo', ['#t'], table(number, 'serial-num-format="small-roman" start_from="3"'), ['iii', 'iv']],
  ['ngAddHandler', ['T'], table(number), ['1', '2']],
  ['callJSMethods', ['page'], table(number), ['1', '2']],
  ['startHyperLoop', [], table(number), ['1', '2']],
  ['toggleNgAddButton', ['#t', true], table('', 'ang_add="a" maxcount="2"') + button('myid="a"'), ['closed']],
  [
    'toggleNgAddButton',
    ['#t', true, 't'],
    table('', 'maxcount="3"') + button('mappedrepetitve="t" disabled'),
    [''],
  ],
  [
    'toggleNgAddButton',
    ['#t', false, 't'],
    table('', 'maxcount="3"') + button('update-page-data="t" disabled'),
    [''],
  ],
  [
    'disableEnableAgDelete',
    ['#t'],
    '<div class="disaleagdelete" id="t"><button class="o vesk_repetative_delete">',
    ['closed'],
  ],
  [
    'disableEnableButtons',
    ['#t', 't'],
    table('<input type="checkbox" checked>') +
      button('editrepetitive="t"') +
      button('removerepetitive="t" disabled'),
    ['closed', ''],
  ],
  [
    'updatePaginationInfo',
    ['#t', 't', ROWS],
    table('<select class="rep-page-select"><option>1</select><i class="o maxRepPageCount"></i>'),
    ['2', '2'],
  ],
  [
    'addAnotherButtForRepetative',
    ['#t'],
    table() + button('update-page-data="t"') + '<i class="o vesk_showif_repsize_zero">',
    ['Add Another', 'hidden'],
  ],

  ['reloadRepetativeTemp', ['#t', [{ T_A: 7 }, { T_A: 8 }, { T_A: 9 }]], table(field), ['7', '8', '9']],
  ['setDataAngRepetative', ['T', [{ T_A: 7 }]], table(field), ['7']],
  ['clearRepetativeTemp', ['T'], table(field), []],
  ['processSingleTable', ['T', 'list'], list, ['₹ 1,25,000', '₹ 5', '']],
  ['processSingleTable', ['None', 'list'], list, ['hidden']],
  [
    'generateChildRep',
    ['#row', 0, null, [{ In: [{ In_A: '<b>' }, { In_A: 'b' }] }]],
    `<div id="row">${inner('In')}${inner('None')}</div>`,
    ['<b>b', 'hidden'],
  ],

  [
    'addAriaLabelToCheckbox',
    ['#row'],
    '<p id="row"><i id="name">Asha</i><input type="checkbox" class="o" aria-labelledby="name">',
    ['on Asha'],
  ],
  [
    'aria_checkboxHandler',
    ['#t'],
    table(
      '<i class="aria-dynamiclable">Asha</i><b class="o cust-checkbox aria-dynamiclablecheckbox" aria-labelledby="x"></b>',
    ),
    ['Asha', 'Asha'],
  ],
  [
    'aria_ReplaceAriaLabelText',
    ['#t'],
    table(
      '<label id="name">Asha</label><a class="o aria_replacelabeltext" aria-label="Delete <<name>><<none>>"></a>',
    ),
    ['Delete Asha', 'Delete Asha'],
  ],

  [
    'setFormatter',
    [],
    '<i class="o" currencyformatter="yes" currencyfraction="2" currencysymbol="true">5</i>',
    ['₹ 5.00'],
  ],
  ['setFirstOption', ['#row', true], `<p id="row">${select}</p>${select}`, ['Select', 'Bank']],
  ['setFirstOption', [], select, ['Bank']],
  [
    'reloadDatepicker',
    ['.datepciker_src'],
    '<p veskcomponent="true"><input class="datepciker_src"><input class="o" value="old">',
    [''],
  ],

  ['onLoadShowHideScheduleList', [], sideBar, ['1', '2 hidden']],
  ['regOnLoadShowHideScheduleList', [], sideBar, ['1 hidden', '2']],
  ['showHideSlash', [], person('Pan', 'Aadhaar') + person('Other', 'None'), ['/', '/ hidden']],
])('%s, given %j, works on what a script has brought alone', (name, args, markup, expected) => {
  // The markup goes in after the page has been drawn, so the page does not own it and the
  // operations may change it.
  element('form').innerHTML = markup;
  const contents = element('#contents').outerHTML;
  // The operations are reached under the names that scripts use. Where a name occurs more than
  // once, the one on `window` wins, because it is spread last.
  const operations = { ...window.agCallbackUtils, ...summary(), ...window } as unknown as Record<
    string,
    (...args: unknown[]) => void
  >;
  // A text that begins with # stands for the element itself. Other arguments, such as the entity T
  // or a class selector, are passed as they are.
  operations[name](...args.map((arg) => (/^#/.test(String(arg)) ? element(String(arg)) : arg)));
  vi.runAllTimers();
  expect(seen()).toEqual(expected);
  expect(element('#contents').outerHTML).toBe(contents);
});

// The bar offers one row per page, so of two rows one must be hidden. The table claims to be on
// page 2, yet the first row has to be the visible one after `setData`.
test('the pages of rows begin with the first once a script fills their bar', () => {
  element('form').innerHTML = table('<select class="rep-page-select"><option>1</select>', 'current-page="2"');
  window.corvaneqivcmp_rep_pagination.actions.setData(null, ROWS, 't');
  const rows = document.querySelectorAll<HTMLElement>('.veskselectedelm');
  expect(Array.from(rows, ({ style }) => style.display)).toEqual(['', 'none']);
});

test('what rows say in more than one place is stored with them, and their buttons delete them', () => {
  const row = `${number}<a class="vesk_repetative_delete"></a><img popover="true" aria_alt="['One','Two']">`;
  // The page draws a row of its own first. It must not count when the icons get their texts: if it
  // did, the rows of the script would be second and third, and the first of them would get Two
  // instead of One.
  showPage('<div class="corvaneqivcmp_repeativetemplate" entityname="Own"><p class="veskselectedelm">', {
    T: ROWS,
    Own: [{}],
  });
  state.localFormData.T = structuredClone(ROWS);
  // The attribute is written with single quotes, which are not valid JSON, so this also covers
  // their replacement before parsing.
  element('form').insertAdjacentHTML('beforeend', table(row, `default-data-radiovalues="{'T_A':'T_Radio'}"`));
  const t = element('#t');
  window.copyData_FromActualFieldToRadioField(t);
  window.startHyperLoop();
  // Each row keeps its amount, has a copy of it under `T_Radio`, and stores its serial number: 1
  // for 125000 and 2 for 5.
  const kept = ROWS.map(({ T_A }, i) => ({ T_A, T_Radio: T_A, T_No: i + 1 }));
  expect(state.localFormData.T).toEqual(kept);
  expect(Array.from(document.querySelectorAll('img'), ({ alt }) => alt)).toEqual(['One', 'Two']);
  element('a').click();
  // Deleting the first row leaves the one with 5, whose number changes from 2 to 1, in the stored
  // rows as well as in the table.
  expect([state.localFormData.T, t.children.length]).toEqual([[{ ...kept[1], T_No: 1 }], 1]);
  // The answers of the page still hold both rows, without the added properties.
  expect(state.formData.T).toEqual(ROWS);
});

test('a drop-down is searched, a chosen radio button keeps its text, and a pop-up takes the focus and gives it back', async () => {
  element('form').innerHTML =
    `${select}<div id="up"><button disabled>No</button><button id="ok">Ok</button></div>
    <input type="radio" checked entityname="S" disppr="DispFlag" dispval="Yes">`;
  window.setRadioDispValue();
  // The name of the answer is joined from the entity S and the `disppr` of the ticked button; its
  // value is the `dispval`.
  expect(state.localFormData.S_DispFlag).toBe('Yes');
  window.formDataService.component.enableDropdownSearchOffLine();
  const search = element('.dropdown-search');
  // The search ignores case: “ban” finds Bank and hides Select.
  search.value = 'ban';
  search.dispatchEvent(new Event('input'));
  expect(Array.from(element<HTMLSelectElement>('select').options, ({ hidden }) => hidden)).toEqual([
    true,
    false,
  ]);

  const up = element('#up');
  for (const moment of ['ariaOn_ModalShow', 'ariaBefore_ModalHide', 'ariaOn_ModalHide'] as const)
    up.addEventListener(moment, window[moment]);
  // The focus may move in a timer, so the timers run before the test looks at it.
  const happens = (moment: string) => (up.dispatchEvent(new Event(moment)), vi.runAllTimersAsync());
  // The search field must have the focus before the pop-up opens, because `ariaOn_ModalShow`
  // remembers the focused element at that moment.
  search.focus();
  // The first button is disabled and cannot take the focus, so it goes to the second.
  await happens('ariaOn_ModalShow');
  expect(document.activeElement).toBe(element('#ok'));
  // The focus has to leave the pop-up before `ariaOn_ModalHide` sets `aria-hidden` on it.
  await happens('ariaBefore_ModalHide');
  expect(document.activeElement).toBe(document.body);
  await happens('ariaOn_ModalHide');
  expect(document.activeElement).toBe(search);
});

// Here the same kind of table is part of the page itself. Serial numbers and formatted amounts
// would show up in the markup, and a stored `T_No` in the form, if one of the operations did not
// leave it alone.
test('what a page keeps is left as it is', () => {
  const page = showPage(table(number + '<input formcontrolname="T_A" currencyformatter="yes">'), { T: ROWS });
  // Taken after the page has been drawn, so that later differences come from the operations.
  const before = document.body.innerHTML;
  const t = element('#t');
  window.callJSMethods('page');
  window.setFormatter();
  window.toggleNgAddButton(t, true, 't');
  window.disableRepAllCheck(t);
  window.copyData_FromActualFieldToRadioField(t);
  vi.runAllTimers();
  expect([document.body.innerHTML, page.form.value.T]).toEqual([before, ROWS]);
});
