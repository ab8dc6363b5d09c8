// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { element, showPage } from '../../test-page';
import { state } from '../../brenn-core/return-state';

/**
 * A click on the box for all climbs from the box to its table by the veskcomponent attribute.
 */
const TABLE = 'class="corvaneqivcmp_repeativetemplate" veskcomponent="true"';
const all = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector));
const texts = (selector: string) => all(selector).map(({ textContent }) => textContent);
/**
 * The working copy is spread last, so its value wins where both hold the same key.
 */
const now = () => ({ ...state.formData, ...state.localFormData });

/** A table of three rows with everything that its operations look for. */
const rows = [{ R_A: 'a' }, { R_A: 'b' }, { R_A: 'c' }];
/**
 * Markup and data are built from the same array, so three drawn rows meet three records. The data
 * is cloned so that no test can change the shared rows; the second argument lands inside each row,
 * behind its input.
 */
const show = (attributes = '', row = '') =>
  showPage(
    `<button id="add" myid="R_add">Add</button><button editrepetitive="r"></button><button removerepetitive="r"></button>
    <section id="r" ${TABLE} entityname="R" formarrayname="R" ang_add="R_add" ${attributes}>${rows
      .map(
        () =>
          `<p class="veskselectedelm"><i class="vesk_serialnumber"></i><input formcontrolname="R_A">${row}</p>`,
      )
      .join('')}</section>`,
    { R: structuredClone(rows) },
  );
// The void hides the result from Vitest, which would run a returned function as cleanup.
beforeEach(() => void show());

// Letters come from character codes: caps from 25 gives 64 + 25 = 89, which is Y, then Z, then 91,
// the bracket. The style small-roman has no entry of its own and is the capital numeral in lower
// case.
test.each([
  ['', ['1', '2', '3']],
  ['start_from="4"', ['4', '5', '6']],
  ['serial-num-format="caps" start_from="25"', ['Y', 'Z', '[']],
  ['serial-num-format="small-roman" start_from="3"', ['iii', 'iv', 'v']],
  ['serial-num-format="caps-roman"', ['I', 'II', 'III']],
])('rows with %s are numbered %j', (attributes, serials) => {
  show(attributes);
  window.updateSerialNo(element('#r'));
  expect(texts('.vesk_serialnumber')).toEqual(serials);
});

test('the position of a row is known inside of it, in its editor and nowhere else', () => {
  const position = (selector: string) => window.getAgArrayIndex(element(selector));
  expect([position('p:nth-child(3) input'), position('#add'), window.getAgArrayIndex(null)]).toEqual([
    2, -1, -1,
  ]);
  // The expected 1 is the position in X of the record whose _index is 7, not the 7 itself.
  state.formData.X = [{ _index: 5 }, { _index: 7 }];
  document.body.innerHTML = `<div class="modal" mappedrepetitve_modal="t" editindex="4"><a></a></div>
    <div class="modal" mappedrepetitve_modal="s" editindex="1"><b></b></div><div class="modal"><u></u></div>
    <div id="s" secondaryentnames="X"><p class="veskselectedelm"></p><p class="veskselectedelm" _ent="X" _index="7"></p></div>`;
  expect(['a', 'b', 'u'].map(position)).toEqual([4, 1, -1]);
});

test('rows are deleted one by one, by their ticks and all at once', () => {
  show('', '<input type="checkbox">');
  window.removeHandler(element('p:nth-child(2) input'));
  expect(now().R).toEqual([rows[0], rows[2]]);
  // Shown anew, because the deletion above left only two rows.
  show('', '<input type="checkbox">');
  // Ticks the first and third row. Their indices 0 and 2 are gathered before the rows are
  // filtered, so the middle one stays.
  for (const box of all('p:not(:nth-child(2)) [type="checkbox"]')) (box as HTMLInputElement).checked = true;
  window.removeAllSelected('r');
  expect(now().R).toEqual([rows[1]]);
  window.removeAllRT('r');
  expect(now().R).toEqual([]);
});

test('a table that holds as many rows as it may cannot be added to', () => {
  const isOpen = (most: string, enable: boolean) => {
    show(most);
    window.toggleNgAddButton(element('#r'), enable);
    return !element<HTMLButtonElement>('#add').disabled;
  };
  // Three rows reach a maxcount of 3 but not of 4; without the attribute there is no limit.
  expect([isOpen('', true), isOpen('maxcount="3"', true), isOpen('maxcount="4"', true)]).toEqual([
    true,
    false,
    true,
  ]);
});

test('a cancelled edit brings the rows back, and nothing that came later', () => {
  window.saveRepetitve('R');
  window.setDataAngRepetative('R', [{ R_A: 'typed' }]);
  window.cancelRepetitive('R');
  expect(now().R).toEqual(rows);
  // With nothing kept, the table gets one empty row instead of none.
  state.entsStore = {};
  window.cancelRepetitive('R');
  expect(now().R).toEqual([{}]);
  // The check for the table stands before the guarded part, so this error reaches the caller.
  expect(() => window.cancelRepetitive('Elsewhere')).toThrow();
});

test('a table is left with one fresh row, and the page hears of it', async () => {
  const hook = vi.fn();
  Object.assign(window, { emptied: hook });
  show('on_delete="emptied"');
  window.emptyAngRep('R', element('#r'));
  expect(now().R).toEqual([{}]);
  // The hook is called from a timer, so a timer set later lets it run first.
  await new Promise((done) => setTimeout(done));
  expect(hook).toHaveBeenCalledWith(element('#r'));
});

/**
 * M_Own is not among the mapped columns, so it shows whether the mirror keeps values of its own.
 */
const mirrored = [
  { M_A: 'a', M_Own: 1 },
  { M_A: 'b', M_Own: 2 },
];
// Index 5 has no row and changes nothing. An empty record counts as none, so its row is removed.
// With -1 a row is appended, whose unmapped fields are blank strings under the keys of the first
// row.
test.each([
  ['changed', { R_A: 'x' }, 1, [mirrored[0], { M_A: 'x', M_Own: 2 }]],
  ['changed behind its end', { R_A: 'x' }, 5, mirrored],
  ['removed', {}, 0, [mirrored[1]]],
  ['added', { R_A: 'x' }, -1, [...mirrored, { M_A: 'x', M_Own: '' }]],
])('a mirror follows a row that is %s', (_, record, index, expected) => {
  state.formData.M = structuredClone(mirrored);
  window.modifyRepArrayData('M', record, index, null, { R_A: 'M_A' }, true);
  expect(now().M).toEqual(expected);
});

test('the tables and dates of a closed editor leave the working copy, into the row when it is kept', () => {
  // The second component is no table, so its key comes from the date field inside: R and Day give
  // R_Day.
  const editor = `<div ${TABLE} entityname="N"></div><div veskcomponent="true">
    <input class="datepciker_src" entityname="R" name="Day"></div>`;
  showPage('');
  document.body.innerHTML = editor;
  for (const [keep, expected] of [
    [true, { N: [{ N_A: 1 }], R_Day: '2023-06-01' }],
    [false, {}],
  ] as const) {
    // Filled anew for each case, since the keys are deleted whether they are kept or not. Other
    // belongs to no component and must stay.
    state.localFormData = { N: [{ N_A: 1 }], R_Day: '2023-06-01', Other: 1 };
    expect(window.popFrmRepObj(document.body, keep, {})).toEqual(expected);
    expect(state.localFormData).toEqual({ Other: 1 });
  }
});

test('an option that another row has used is closed in the editor', () => {
  const select = `<select class="disableOptionSelected" entityname="T" name="K" valpr="K">
    <option value="0">-</option><option value="1">One</option><option value="2">Two</option><option value="3">Three</option></select>`;
  // Three is used as well, but its value 3 is on the ignore list, so it stays open.
  document.body.innerHTML = `<div id="t" modalignorelist="3">${['One', 'Two', 'Three']
    .map((text) => `<p class="veskselectedelm"><i entityname="T" name="K">${text}</i></p>`)
    .join('')}</div><div id="editor" editindex="1">${select}</div>`;
  const closed = (isEdit: boolean) => {
    window.modaldisableOptionSelected(element('#editor'), element('#t'), isEdit);
    return all('option:disabled').map((option) => option.textContent);
  };
  // Editing row 1 leaves its own option Two open. Both calls share one select, so the second also
  // proves that Two is opened again.
  expect([closed(false), closed(true)]).toEqual([['One', 'Two'], ['One']]);
});

test('the box for all ticks every row but boxes of other meaning', () => {
  // The secondary box has a class name and the plain one has none, so three empty names mean that
  // only plain boxes were ticked. The page number 2 is what the table notes as selected.
  show('current-page="2"', '<input type="checkbox"><input type="checkbox" class="secondarycheckbox">');
  element('#r').insertAdjacentHTML('afterbegin', '<input type="checkbox" class="vesk_repChkAll">');
  element('.vesk_repChkAll').click();
  const ticked = () => all('p :checked').map(({ className }) => className);
  expect([ticked(), element('#r').getAttribute('select-all-checked')]).toEqual([['', '', ''], '2']);
  const disabled = () =>
    all('[editrepetitive], [removerepetitive]').map((button) => button.matches(':disabled'));
  // Editing needs exactly one ticked row, deleting at least one; three ticks therefore close only
  // the first button.
  expect(disabled()).toEqual([true, false]);
  element('.vesk_repChkAll').click();
  expect([ticked(), disabled()]).toEqual([[], [true, true]]);
});

test('what a row shows names its controls', () => {
  // An input gives its value and a label its text; the name none matches no element and leaves
  // nothing.
  document.body.innerHTML = `<div class="veskselectedelm"><input id="n" value="Asha"><label id="k">No. 7</label>
    <a class="aria_replacelabeltext" aria-label="Edit <<n>>, <<k>><<none>>"></a>
    <b id="key" class="arialabelkey"></b><b class="arialabelvalue"></b></div>`;
  const row = element('.veskselectedelm');
  window.aria_ReplaceAriaLabelText(null, row);
  expect(element('a').getAttribute('aria-label')).toBe('Edit Asha, No. 7');
  window.addAriaLabelData(row);
  // Only the shape of the four added digits is checked; the next line reads the id back from the
  // element.
  expect(element('.arialabelkey').id).toMatch(/^key\d{4}$/);
  expect(element('.arialabelvalue').getAttribute('aria-labelledby')).toBe(element('.arialabelkey').id);
});

test('data never become markup', () => {
  // Rows need a tbody as holder, because the HTML parser drops tr and td inside a div.
  const pattern = '<tr><td><i entityname="T" name="A"></i></td></tr>';
  const markup = window.appendTableData([{ T_A: '<img src=x>' }, { T_A: 5 }], pattern, true);
  expect(markup).toBe(
    '<tr><td><i entityname="T" name="A">&lt;img src=x&gt;</i></td></tr><tr><td><i entityname="T" name="A">5</i></td></tr>',
  );
});

test('a date says what it holds once its calendar is closed', async () => {
  document.body.innerHTML = `<span id="l">Day</span><div class="date">
    <input class="datepciker_src" aria-vesklabelid="l" readonly role="x" value="01/06/2023"></div>`;
  window.datePickerHidden(element('.date'));
  // Lets pending timers run before the attributes are read.
  await new Promise((done) => setTimeout(done));
  const source = element('.datepciker_src');
  expect([source.getAttribute('aria-description'), source.getAttribute('role'), source.readOnly]).toEqual([
    'Day 01/06/2023',
    'textbox',
    false,
  ]);
});
