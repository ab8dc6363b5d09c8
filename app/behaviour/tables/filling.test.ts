// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, isShown, showPage } from '../../test-page';
import { currentReturn, state } from '../../brenn-core/return-state';
import { clearRepetativeTemp, generateChildRep, getAngRepEmptyRowObj, processSingleTable } from './filling';

test('a read-only table shows its rows as text, and says when it has none', () => {
  const row = '<tr><td class="vesk_serialnumber"></td><td entityname="Row" name="Name"></td></tr>';
  showPage(`<table><thead><tr><th>No</th><th>Name</th></tr></thead><tbody myid="rows">${row}</tbody>
    <tfoot><tr><td>Total</td></tr></tfoot></table>`);
  const seen = (...names: string[]) => {
    state.formData.Row = names.map((name) => ({ Row_Name: name }));
    processSingleTable('Row', 'rows');
    return [Array.from(document.querySelectorAll('tbody td'), (cell) => cell.textContent), isShown('tfoot')];
  };
  // The empty list has to come first: filling it stores the row template before the message row
  // replaces it, and the next call can draw rows only from that stored copy.
  expect(seen()).toEqual([['No records added'], false]);
  expect(element<HTMLTableCellElement>('tbody td').colSpan).toBe(2);
  // The name with markup must come back as literal text, and the serial cells count from 1.
  expect(seen('<img src=x>', 'Asha')).toEqual([['1', '<img src=x>', '2', 'Asha'], true]);
});

test('the tables inside a row show their own rows or nothing', () => {
  const inner = (entity: string) =>
    `<ul class="inner_repetitive" entityname="${entity}"><li entityname="${entity}" name="Name"></li></ul>`;
  showPage(`<div id="row">${inner('One')}${inner('Two')}</div>`);
  // Index 1 picks the second record. Its two One rows repeat the list item, giving "ab", while the
  // empty Two hides its list.
  generateChildRep('#row', 1, null, [{}, { One: [{ One_Name: 'a' }, { One_Name: 'b' }], Two: [] }]);
  expect([element('ul').textContent, isShown('[entityname="Two"]')]).toEqual(['ab', false]);
});

test('a new row holds its initial values, and its drop-downs their placeholder', () => {
  showPage(`<div class="corvaneqivcmp_repeativetemplate" entityname="Row"><div class="veskselectedelm">
    <input formcontrolname="Row_Name"><input formcontrolname="Row_Code" default-value="91">
    <select formcontrolname="Row_Kind" entityname="Row" valpr="Kind"></select></div></div>`);
  // The drop-down yields two entries, its value and its shown text; the input without a default
  // starts as an empty string.
  expect(getAngRepEmptyRowObj('Row')).toEqual({
    Row_Name: '',
    Row_Code: '91',
    Row_Kind: 'select',
    Row_Disp_Kind: 'Select',
  });
});

test('a table is emptied, down to as many rows as are to stay', () => {
  const table = `<div class="corvaneqivcmp_repeativetemplate" entityname="Row"><div class="veskselectedelm">
    <input formcontrolname="Row_Name"><input formcontrolname="Row_Code" default-value="91">
    <select formcontrolname="Row_Kind"></select></div></div>`;
  const row = { Row_Name: 'Asha', Row_Code: '977', Row_Kind: 'a', Inner: [{}] };
  showPage(table, { Row: [row, row, row] });
  // Other is not in the return, so the call must leave early and not create an empty list under
  // that key.
  clearRepetativeTemp('Other');
  expect(currentReturn()).not.toHaveProperty('Other');
  // Two of three rows stay. The first keeps only fields that have a default, with the value
  // already held, so 977 and not 91. The second loses just its choice; Inner is no field of the
  // table and therefore survives there.
  clearRepetativeTemp('Row', 2);
  expect(currentReturn().Row).toEqual([
    { Row_Code: '977' },
    { Row_Name: 'Asha', Row_Code: '977', Inner: [{}] },
  ]);
  // Without a number to keep, no row stays, but the entity remains in the return as an empty list.
  clearRepetativeTemp('Row');
  expect(currentReturn().Row).toEqual([]);
});
