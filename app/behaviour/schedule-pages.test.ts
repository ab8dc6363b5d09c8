// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { element, showPage, shownOf } from '../test-page';
import { record } from '../../engine/rules/fixture';
import { currentReturn, state } from '../brenn-core/return-state';
import { service } from '../brenn-core/service-invoker';
import './handlers';
import { setISINName, updateISINDDOptions } from './isin';
import * as schedules from './schedule-pages';

const happens = (selector: string, name: string) =>
  element(selector).dispatchEvent(new Event(name, { bubbles: true }));

afterEach(() => void vi.restoreAllMocks());

test('a changed input of Part B-TTI is taken as a number, and all figures follow', () => {
  const formula = '@{Tax.Base} * 2';
  const page = showPage(
    '<input formcontrolname="Tax_Base" currencyformatter="yes"><input formcontrolname="Tax_Total" currencyformatter="yes">',
    { Tax_Base: 5 },
    { ...record('Tax.Base', 'integer'), ...record('Tax.Total', 'integer', { formula }) },
  );
  page.sheet.control('Tax_Total').field.computed = true;
  element('input').value = '1,23,456';
  schedules.setComputations_TTI('input');
  expect(currentReturn()).toMatchObject({ Tax_Base: 123456, Tax_Total: 246912 });
});

const GROUP = `<div class="ISINGroupRow"><input class="ISINcode" formcontrolname="S_Code">
  <div><select class="ISINDDShareName" id="list" formcontrolname="S_List" entityname="S" valpr="List"></select>
  <input class="ISINTextField" id="typed" formcontrolname="S_Text"></div>
  <input class="ISINTempEle" formcontrolname="S_Name"></div>`;

test('the name of a security follows from its code', () => {
  const ask = vi.spyOn(service, 'getIsin').mockReturnValue(undefined as never);
  const page = showPage(GROUP, { S_Text: 'typed freely' });
  const type = (code: string) => {
    page.sheet.control('S_Code').setValue(code);
    setISINName(element('.ISINcode'));
    return ask.mock.lastCall?.[1] as object;
  };
  const option = (valueField: string, displayField = `Name of ${valueField}`) => ({
    valueField,
    displayField,
  });
  const placeholder = option('select', 'Select');
  const answers = () => ['Code', 'Name', 'Text'].map((name) => currentReturn()[`S_${name}`] ?? null);
  const shown = () => shownOf('select, .ISINTextField');

  type('  ine0  ');
  expect([ask.mock.calls, answers()]).toEqual([[], ['  ine0  ', null, null]]);
  const late = type('INE001');
  const asked = type('INE002');
  updateISINDDOptions([placeholder, option('INE001A')], late);
  expect(answers()[0]).toBe('INE002');
  updateISINDDOptions([placeholder, option('INE002A'), option('INE002B')], asked);
  expect([answers()[1], shown()]).toEqual([null, ['list']]);
  updateISINDDOptions([placeholder, option('INE002A')], asked);
  expect(answers()).toEqual(['INE002A', 'Name of INE002A', null]);
  updateISINDDOptions([], type('INE009'));
  expect(shown()).toEqual(['typed']);
});

test.each([
  ['5', true],
  ['50', true],
  ['119', true],
  ['99.5', true],
  ['0', false],
  ['0.5', false],
  ['05', false],
  ['120', false],
  ['5a', false],
])('%s as a percentage: %s', (typed, stays) => {
  const page = showPage(
    '<input class="percentageqiv" formcontrolname="S_Share"><input formcontrolname="S_Other">',
  );
  page.setValues({ S_Share: typed, S_Other: 'x' });
  happens('input', 'input');
  expect(currentReturn()).toMatchObject({ S_Share: stays ? typed : null, S_Other: 'x' });
});

test.each([
  [5, 7, ['two'], { S_One: 5, S_Two: null }],
  [null, 7, ['one'], { S_Two: 7 }],
  [0, null, [], {}],
])('with %j told in one way and %j in the other, %j is greyed', (one, two, greyed, answers) => {
  const way = (number: number, id: string, key: string) => `<div class="data_section${number}">
    <fieldset id="${id}" class="greyon_otherthan_data_section${3 - number}">
      <input class="section${number}_data_field" formcontrolname="S_${key}"></fieldset></div>`;
  showPage(way(1, 'one', 'One') + way(2, 'two', 'Two'), { S_One: one, S_Two: two });
  schedules.enableOrDisableFieldsByTaxDeductedOwnHands();
  expect(Array.from(document.querySelectorAll('.grayOn'), ({ id }) => id)).toEqual(greyed);
  expect(currentReturn()).toMatchObject(answers);
});

test('the portal hears which account the refund goes to', () => {
  const send = vi
    .spyOn(service, 'refundBank')
    .mockImplementation((row) => void (row.Bank_UseForRefund = 'Y'));
  showPage(
    `<div class="corvaneqivcmp_repeativetemplate" entityname="Bank"><div class="veskselectedelm">
    <input type="radio" class="refund_choice"></div></div><input class="refund_choice" id="outside">`,
    { Bank: [{ Bank_UseForRefund: true }, {}] },
  );
  happens('.refund_choice', 'change');
  happens('#outside', 'change');
  expect(send).toHaveBeenCalledOnce();
  expect(state.localFormData.Bank).toEqual([{ Bank_UseForRefund: 'Y' }, {}]);
});

test('a field of a row is read where it was asked for first', () => {
  showPage('', { Row: [{ Row_Pin: 'saved', Row_Old: 'old' }] });
  state.localFormData.Row = [{ Row_Pin: '' }];
  const read = (field: string, ...flag: unknown[]) => schedules.getPINcodeData('Row', 0, field, ...flag);
  expect([read('Row_Pin'), read('Row_Pin', false), read('Row_Old'), read('Row_None')]).toEqual([
    '',
    'saved',
    'old',
    null,
  ]);
});
