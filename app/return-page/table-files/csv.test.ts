// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { FieldData } from '../../../form/define';
import type { Control } from '../../brenn-core/return/form';
import { showPage } from '../../test-page';
import { cellsIn, readCells } from './csv';
import {
  addMissingDropdownValues,
  convertCsvToJson,
  convertToCsv,
  getRepFields,
} from '../../behaviour/table-files';
import { renderErrors } from '../../behaviour/tables';
import { showCSVError } from './csv-dialogs';
import { showsControl } from '../page/element-models';

/** A table that exists only as markup. Its first row defines the columns. */
function table(attributes = '') {
  // Sets the whole body, so a table from an earlier call is gone. The select carries the same
  // `entityname` but no `name`, and `keys` below lists just the three columns that the `i`
  // elements define.
  document.body.innerHTML = `<div entityname="T" ${attributes}><p class="veskselectedelm">
    <i entityname="T" name="A"></i><i entityname="T" name="B"></i><i entityname="T" name="C"></i>
    <select entityname="T" valpr="K" disppr="Disp_K"><option value="1">One</option></select></p></div>`;
  // The cells carry the same `entityname`, so this relies on document order: the outer div is
  // matched first.
  return document.querySelector<HTMLElement>('[entityname="T"]')!;
}
const keys = ['T_A', 'T_B', 'T_C'];

test('rows are written below the headings, with empty cells for what is missing', () => {
  // Without rows the text is the heading alone, with no line break after it.
  expect(convertToCsv(table(), 'T', 'h', [], [])).toEqual(['h', []]);
  // Null and a missing key both become an empty cell, while 0 and false must survive. A plain
  // truthiness check would lose them.
  const rows = [
    { T_A: 1, T_B: 2, T_C: null },
    { T_A: 0, T_C: false },
  ];
  const written = [
    { T_A: 1, T_B: 2, T_C: '' },
    { T_A: 0, T_B: '', T_C: false },
  ];
  expect(convertToCsv(table(), 'T', 'h', [], rows)).toEqual(['h\n1,2,\n0,,false', written]);
});

test('a text is no formula to a spreadsheet, and no number or date that loses digits: it comes back as it was', () => {
  // Pairs on either side of a limit in `CHANGED`: 12 digits are marked but 11 are not, 1948 is
  // marked but 1950 is not, and 12/5 is marked but not with a word after it. The text 'tis already
  // starts with an apostrophe and must keep it, because what follows would not need a mark.
  const texts = [
    '=HYPERLINK("x")',
    '@SUM(1)',
    '+cmd|x',
    "-2+3+cmd|' /C calc'!A0",
    '-5',
    '+5.50',
    "'tis",
    '02139',
    '0',
    '0.5',
    '234567890124',
    '98765432101',
    '12-Jul-1948',
    '12-Jul-1950',
    '12/5',
    '12/5 Camp',
    '12E5',
  ];
  const rows = texts.map((T_A) => ({ T_A }));
  const [text] = convertToCsv(table('csv_fields="T_A"'), 'T', '', [], rows);
  // The heading is empty, so the first item is an empty line. Splitting at line breaks works
  // because none of these texts contains one.
  const cells = text.split('\n').slice(1);
  expect(cells).toEqual([
    '\'=HYPERLINK("x")',
    "'@SUM(1)",
    "'+cmd|x",
    "'-2+3+cmd|' /C calc'!A0",
    '-5',
    '+5.50',
    "'tis",
    "'02139",
    '0',
    '0.5',
    "'234567890124",
    '98765432101',
    "'12-Jul-1948",
    '12-Jul-1950',
    "'12/5",
    '12/5 Camp',
    "'12E5",
  ]);
  const field = { key: 'T_A', label: '', kind: 'text' } as FieldData;
  // The list of line numbers can stay empty, since it is read just for mistakes and none is
  // expected here.
  expect(
    readCells(
      cells.map((T_A) => ({ T_A })),
      [field],
      [],
    ).rows,
  ).toEqual(rows);
});

test('a cell that holds commas, quotes or line breaks comes back whole', () => {
  const texts = ['12, Camp', '"Om"', 'a "b"', 'Pune\nCamp', ' x '];
  const rows = texts.map((T_A) => ({ T_A, T_B: 1 }));
  const [text] = convertToCsv(table('csv_fields="T_A,T_B"'), 'T', 'A,B', [], rows);
  // Adds an empty line, a line of bare commas and a cell with unbalanced quotes. The first two are
  // skipped. The last cannot be matched as a quoted cell, so it is taken literally.
  const [head, ...lines] = cellsIn(`${text}\r\n\r\n,,\r\n"5""`);
  expect(head).toEqual({ number: 1, cells: ['A', 'B'] });
  expect(lines.map(({ cells }) => cells)).toEqual([...texts.map((text) => [text, '1']), ['"5""']]);
  expect(lines.map(({ number }) => number)).toEqual([2, 3, 4, 5, 7, 10]);
});

test('what scripts write with one function they read with the other', () => {
  const rows = ['12, Camp', '"Om"', 'Pune\nCamp', '+91 20 2612', "'tis", '02139', ' '].map((T_A) => ({
    T_A,
    T_B: '1',
  }));
  const element = table('csv_fields="T_A,T_B"');
  const [text] = window.convertToCsv(element, 'T', 'A,B', [], rows);
  // Splitting at line breaks cuts the quoted cell with Pune and Camp into two items, and the
  // reader has to join them again.
  expect(window.convertCsvToJson(text.split('\n'), ['T_A', 'T_B'], element, 'T_A,T_B', 1)).toEqual(rows);
});

// `ignoreimport` is a position counted from 0, so 1 drops T_B. With `csv_fields`, which sets both
// choice and order, T_A stays although it is at position 1.
test.each([
  ['', keys],
  ['ignoreimport="1"', ['T_A', 'T_C']],
  ['ignoreimport="1" csv_fields="T_C,T_A"', ['T_C', 'T_A']],
])('the columns of a table with %s', (attributes, columns) => {
  const element = table(attributes);
  const csvFields = element.getAttribute('csv_fields');
  const [, [row]] = convertToCsv(element, 'T', '', [], [{ T_A: 1 }]);
  expect(Object.keys(row)).toEqual(columns);
  // Writing and reading must agree on the columns, so the same expectation is checked in both
  // directions.
  const base = csvFields?.split(',') ?? getRepFields(element, 'T');
  expect(Object.keys(convertCsvToJson(['x'], base, element, csvFields, 0)[0])).toEqual(columns);
});

test('a table whose rows are typed in their list has the columns of a new row', () => {
  showPage(`<div class="corvaneqivcmp_repeativetemplate" entityname="R" ang_add="x">
    <p class="veskselectedelm"><input formcontrolname="R_A"><input formcontrolname="R_B"></p></div>`);
  expect(getRepFields(document.querySelector('[entityname="R"]')!, 'R')).toEqual(['R_A', 'R_B']);
});

test('lines are read as they stand, without those that hold nothing', () => {
  // A line with a single space is kept as a row, unlike in `cellsIn`, where it counts as empty.
  // The fourth cell of 0,a,b,c has no key and is dropped, and short lines are filled up with empty
  // texts.
  const lines = ['headings', '1,2', ',,,', '', ' ', '0,a,b,c', 'x'];
  const element = table('dummyfield="T_D"');
  expect(convertCsvToJson(lines, keys, element, null, 1)).toEqual([
    { T_A: '1', T_B: '2', T_C: '', T_D: null },
    { T_A: ' ', T_B: '', T_C: '', T_D: null },
    { T_A: '0', T_B: 'a', T_C: 'b', T_D: null },
    { T_A: 'x', T_B: '', T_C: '', T_D: null },
  ]);
});

test('imported choices get their shown texts, also those of a list that is searched by typing', () => {
  const element = table();
  const searched = document.createElement('input');
  for (const [name, value] of Object.entries({ entityname: 'T', valpr: 'L', disppr: 'Disp_L' }))
    searched.setAttribute(name, value);
  element.firstElementChild!.append(searched);
  // This input has no options in its markup, so the texts Yes and No can come only from the field
  // of its control.
  showsControl(searched, { field: { kind: 'yesNo' } } as Control);
  // An empty or missing code becomes the placeholder choice. The unknown code 9 is kept, but gets
  // no shown text.
  const rows = [{ T_K: '' }, { T_K: '1', T_L: 'N' }, { T_K: '9', T_L: 'Y' }];
  const none = { T_L: 'select', T_Disp_L: 'Select' };
  expect(addMissingDropdownValues(rows, element)).toEqual([
    { T_K: 'select', T_Disp_K: 'Select', ...none },
    { T_K: '1', T_Disp_K: 'One', T_L: 'N', T_Disp_L: 'No' },
    { T_K: '9', T_L: 'Y', T_Disp_L: 'Yes' },
  ]);
});

// An undefined value stands for a cell that is not valid, whereas null is a valid empty cell.
// Amounts without `decimals` are rounded to whole numbers, so 5,000.75 gives 5001. Dates are read
// with the day first, so 03/15/24 fails for want of a month 15. One question mark is ordinary
// text, but a word of two or more counts as lost letters.
test.each([
  [{ kind: 'amount' }, '5.00', 5],
  [{ kind: 'amount' }, '1,25,000', 125000],
  [{ kind: 'amount' }, 'Rs. 5,000.75', 5001],
  [{ kind: 'amount' }, '₹ 1,25, 000/-', 125000],
  [{ kind: 'amount' }, '45000,00', undefined],
  [{ kind: 'amount' }, '-5', undefined],
  [{ kind: 'amount' }, ' -   ', 0],
  [{ kind: 'amount', signed: true, decimals: 2 }, '-5.75', -5.75],
  [{ kind: 'rate' }, '16.6667', 16.6667],
  [{ kind: 'rate', decimals: 2 }, '16.6667', 16.67],
  [{ kind: 'date' }, '2023-06-01', '2023-06-01'],
  [{ kind: 'date' }, '1/6/2023', '2023-06-01'],
  [{ kind: 'date' }, '15-Mar-24', '2024-03-15'],
  [{ kind: 'date' }, '4 May 2001', '2001-05-04'],
  [{ kind: 'date' }, '03/15/24', undefined],
  [{ kind: 'yesNo' }, 'no', 'N'],
  [{ kind: 'text' }, '1.23457E+14', undefined],
  [{ kind: 'text' }, 'M/s ??? ?????', undefined],
  [{ kind: 'text' }, 'Who?', 'Who?'],
  [{ kind: 'text', length: 3 }, ' abcd', undefined],
  [{ kind: 'text', capitals: true }, ' ab ', 'AB'],
  [{ kind: 'text' }, '', null],
])('a cell of %j with %s', (field, cell, value) => {
  const { rows, mistakes } = readCells([{ k: cell }], [{ key: 'k', label: 'K', ...field } as FieldData], [7]);
  expect(rows[0].k).toBe(value);
  // A mistake must be reported exactly when the value is undefined, and with the line number
  // passed in, not the index of the row.
  expect(mistakes.map(({ line }) => line)).toEqual(value === undefined ? [7] : []);
});

test('a line that reverses another is told what to do with it', () => {
  const amount = { key: 'k', label: 'K', kind: 'amount' } as FieldData;
  // The field is not `signed`, so the two negative forms are refused and then recognised by
  // `REVERSED`. The x is refused too, but gets the general message.
  const told = ['-1,25,000', '(125000)', 'x'].map((k) => readCells([{ k }], [amount], [7]).mistakes[0].text);
  expect(told.map((text) => /reverses another line/.test(text))).toEqual([true, true, false]);
});

// Assigned only where the DOM of the test environment has no `showModal` of its own.
HTMLDialogElement.prototype.showModal ??= () => {};

test('each mistake of a file has a line of its own, also where hundreds are alike', () => {
  const records = Array.from({ length: 500 }, (_, i) => ({
    ErrorValidations_ErrField: `T.${i}.${i % 5 ? 'Mode' : 'Amount'}`,
    ErrorValidations_ErrDescription: 'Please fill this in.',
  }));
  renderErrors(records, 1);
  const dialog = document.querySelector('dialog[aria-label="Mistakes in the file"]')!;
  const rows = [...dialog.querySelectorAll('#corvaneqivcmp_repeativetemplate_38 tbody tr')];
  const cells = rows.map((row) => Array.from(row.children, ({ textContent }) => textContent));
  expect(cells.slice(0, 2)).toEqual([
    ['2', 'Amount', 'Please fill this in.'],
    ['3', 'Mode', 'Please fill this in.'],
  ]);
  // Only one page of rows is in the document: 500 mistakes at 25 a page make 20 pages.
  expect([rows.length, dialog.querySelector('.maxRepPageCount')!.textContent]).toEqual([25, '20']);
  expect(dialog.textContent).toContain('Mistakes by column: Mode 400; Amount 100');
});

test('a bad file is told of once, with the latest message', () => {
  showCSVError('first');
  // Without an argument the standard message appears, and it must replace the first one instead of
  // adding a second element with the same id.
  showCSVError();
  expect(document.querySelectorAll('#csverror')).toHaveLength(1);
  expect(document.querySelector('#csv-error-msg')!.textContent).toBe('Invalid CSV File');
});
