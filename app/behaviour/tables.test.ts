// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { element, showPage } from '../test-page';
import { state } from '../brenn-core/return/return-state';

const TABLE = 'class="corvaneqivcmp_repeativetemplate" veskcomponent="true"';
const all = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector));
/**
 * Unsaved values in the working copy win over the stored ones, so a test sees a change wherever it
 * was written.
 */
const now = () => ({ ...state.formData, ...state.localFormData });

/** A table of three rows, with everything that the tested functions look for. */
const rows = [{ R_A: 'a' }, { R_A: 'b' }, { R_A: 'c' }];
/**
 * `attributes` go onto the table and `row` into each of its rows. The rows are cloned because the
 * tests also compare results with `rows`, which must stay unchanged.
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
beforeEach(() => void show());

test('the position of a row is known inside of it, in its editor and nowhere else', () => {
  const position = (selector: string) => window.getAgArrayIndex(element(selector));
  // The third row has position 2. The add button lies outside the rows, and null has no row at
  // all, so both give -1.
  expect([position('p:nth-child(3) input'), position('#add'), window.getAgArrayIndex(null)]).toEqual([
    2, -1, -1,
  ]);
  // Inside a pop-up the position comes from its `editindex`, not from the surrounding elements;
  // without that attribute it is -1.
  document.body.innerHTML = `<div class="modal" editindex="4"><a></a></div><div class="modal"><b></b></div>`;
  expect(['a', 'b'].map(position)).toEqual([4, -1]);
});

test('in the editor of a table with rows of several entities, the position is the one among the rows of the same entity', () => {
  showPage('', { T: [{ _index: 3 }, { _index: 7 }] });
  const position = (editindex: number) => {
    document.body.innerHTML = `<section id="t" ${TABLE} entityname="T" secondaryentnames="T"><p class="veskselectedelm"></p>
      <p class="veskselectedelm" _ent="T" _index="7"></p><p class="veskselectedelm" _ent="T" _index="8"></p></section>
      <div class="modal" mappedrepetitve_modal="t" editindex="${editindex}"><a></a></div>`;
    return window.getAgArrayIndex(element('a'));
  };
  // Row 0 names no entity, row 2 has an `_index` that T does not contain, and row 3 does not
  // exist, so all give -1. Row 1 has `_index` 7, which is the second record of T, hence 1.
  expect([0, 1, 2, 3].map(position)).toEqual([-1, 1, -1, -1]);
  // The loop above ended with the editor on row 3, so it is drawn again for row 1. The expected
  // `#7` carries that row's `_index`, not its position.
  position(1);
  expect(window.KeltoUtills.getRepModalEditIndex('T')).toBe('#7');
});

test.each([
  [true, { P_A: 1, In: [{ In_A: 'a' }], P_Date: '2023-06-05' }],
  [false, { P_A: 1 }],
])(
  'the tables and dates of a pop-up leave the working copy; kept, they go into its row: %s',
  (isKeeping, row) => {
    // The pop-up is added after the page is drawn, because parts that the page draws itself are
    // skipped. The second date has no entity or name and must not disturb the result.
    element('form').insertAdjacentHTML(
      'beforeend',
      `<div class="modal"><section ${TABLE} entityname="In"></section>
      <p veskcomponent="true"><input class="datepciker_src" entityname="P" name="Date"></p>
      <p veskcomponent="true"><input class="datepciker_src"></p></div>`,
    );
    Object.assign(state.localFormData, { In: [{ In_A: 'a' }], P_Date: '2023-06-05', P_B: 'b' });
    expect(window.popFrmRepObj(element('.modal'), isKeeping, { P_A: 1 })).toEqual(row);
    // The working copy loses the table and the date in both cases. P_B belongs to neither part and
    // stays.
    expect(state.localFormData).toEqual({ P_B: 'b' });
  },
);

test('rows are deleted one by one, by their ticks and all at once', () => {
  // The tick has no `formcontrolname`; `removeAllSelected` ignores checkboxes that have one, since
  // they are fields of the row.
  show('', '<input type="checkbox">');
  window.removeHandler(element('p:nth-child(2) input'));
  expect(now().R).toEqual([rows[0], rows[2]]);
  // The removal left two rows, so the table is drawn again with three. Ticking the first and third
  // then leaves the middle one.
  show('', '<input type="checkbox">');
  for (const box of all('p:not(:nth-child(2)) [type="checkbox"]')) (box as HTMLInputElement).checked = true;
  window.removeAllSelected('r');
  expect(now().R).toEqual([rows[1]]);
  window.removeAllRT('r');
  expect(now().R).toEqual([]);
});

test('a cancelled edit brings the rows back, and nothing that came later', () => {
  window.saveRepetitve('R');
  window.setDataAngRepetative('R', [{ R_A: 'typed' }]);
  window.cancelRepetitive('R');
  expect(now().R).toEqual(rows);
  // With nothing stored for the entity, cancelling leaves one empty row instead of the rows
  // restored before.
  state.entsStore = {};
  window.cancelRepetitive('R');
  expect(now().R).toEqual([{}]);
  expect(() => window.cancelRepetitive('Elsewhere')).toThrow();
});

test('a cancelled edit brings the rows back though a script fails to add them', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const addRFields = vi.fn(() => {
    throw new Error('own');
  });
  // The page's function is replaced under the name that `addAnew` builds from the entity,
  // `addRFields`.
  Object.assign(show(), { addRFields });
  window.saveRepetitve('R');
  window.setDataAngRepetative('R', []);
  window.cancelRepetitive('R');
  // The first failure ends the loop, hence one call for three rows. `cancelRepetitive` then writes
  // the stored rows directly, so they return all the same.
  expect([now().R, addRFields.mock.calls.length]).toEqual([rows, 1]);
  expect(log).toHaveBeenCalledWith('error in removeAll', new Error('own'));
  log.mockRestore();
});

test('a table is left with one fresh row, and the page hears of it', async () => {
  const hook = vi.fn();
  Object.assign(window, { emptied: hook });
  show('on_delete="emptied"');
  window.emptyAngRep('R', element('#r'));
  expect(now().R).toEqual([{}]);
  // `emptyAngRep` calls the hook from a timer. This later timer runs after it, so the hook has
  // been called by the time of the check.
  await new Promise((done) => setTimeout(done));
  expect(hook).toHaveBeenCalledWith(element('#r'));
});

/**
 * M_A mirrors R_A, while M_Own exists only in the mirror and must survive a change.
 */
const mirrored = [
  { M_A: 'a', M_Own: 1 },
  { M_A: 'b', M_Own: 2 },
];
// An index past the end changes nothing, an empty record removes the row at its index, and -1
// appends a row whose own field is blank.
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

test('an option that another row has used is closed in the editor', () => {
  const select = `<select class="disableOptionSelected" entityname="T" valpr="K">
    <option value="0">-</option><option value="1">One</option><option value="2">Two</option><option value="3">Three</option></select>`;
  showPage('', { T: [{ T_K: '1' }, { T_K: '2' }, { T_K: '3' }] });
  document.body.innerHTML = `<div id="t" modalignorelist="3"></div><div class="modal" editindex="1">${select}</div>`;
  const closed = (isEdit: boolean) => {
    window.modaldisableOptionSelected(element('.modal'), element('#t'), isEdit);
    return all('option:disabled').map((option) => option.textContent);
  };
  // The edited row holds 2. A new row finds One and Two closed; an edit must reopen Two, its own
  // choice, which the first call had closed. Three is used as well but stays open through
  // `modalignorelist`.
  expect([closed(false), closed(true)]).toEqual([['One', 'Two'], ['One']]);
});

test('a new row holds its initial values, and its drop-downs their placeholder', () => {
  showPage(`<div class="corvaneqivcmp_repeativetemplate" entityname="Row"><div class="veskselectedelm">
    <input formcontrolname="Row_Name"><input formcontrolname="Row_Code" default-value="91">
    <select formcontrolname="Row_Kind" entityname="Row" valpr="Kind" disppr="DispKind"></select></div></div>`);
  // A field without a default starts empty. The drop-down fills two keys, its code and, under the
  // name from `disppr`, its text.
  expect(window.getAngRepEmptyRowObj('Row')).toEqual({
    Row_Name: '',
    Row_Code: '91',
    Row_Kind: 'select',
    Row_DispKind: 'Select',
  });
});

test('a table is emptied, down to as many rows as are to stay, of which the first is fresh', () => {
  // An entity without data is left alone: no empty list may appear for it.
  window.clearRepetativeTemp('Other');
  expect(now()).not.toHaveProperty('Other');
  // The calls build on each other. Keeping 2 of three rows empties the first, leaves the second
  // and deletes the third; without a number no row stays.
  window.clearRepetativeTemp('R', 2);
  expect(now().R).toEqual([{}, rows[1]]);
  window.clearRepetativeTemp('R', 1);
  expect(now().R).toEqual([{}]);
  window.clearRepetativeTemp('R');
  expect(now().R).toEqual([]);
});

test('the row that the error list asks for is on view here, or goes to its own page', () => {
  const ask = (entity: string) => {
    Object.assign(state, { invalidEntityName: entity, invalidEntityIndex: 1 });
    window.prepareForRepetitvePage();
  };
  // Elsewhere has data but no table on this page, so its rows and the index 1 are placed in the
  // working copy for the row's own page.
  state.formData.Elsewhere = [{}, { E_A: 'x' }];
  ask('Elsewhere');
  expect(state).toMatchObject({
    invalidEntityName: undefined,
    localFormData: { Elsewhere: [{}, { E_A: 'x' }], _RT: { RT_EntityName: 'Elsewhere', RTIndex: 1 } },
  });
  ask('R');
  expect(state).toMatchObject({ invalidEntityName: undefined, errRepetitivePlugin: element('#r') });
  // Opening the row also forgets its table, so a second call would not show the errors again.
  window.openRepetitivePopup();
  expect(state).toMatchObject({ invalidEntityName: undefined, errRepetitivePlugin: undefined });
});

// The largest value that fits is taken first: 1994 is 1000 + 900 + 90 + 4, so M, CM, XC, IV.
// Nothing fits into 0, which ends the recursion with an empty text.
test.each([
  [4, 'IV'],
  [1994, 'MCMXCIV'],
  [0, ''],
])('%i is %s in Roman numerals', (number, text) => expect(window.romanize(number)).toBe(text));
