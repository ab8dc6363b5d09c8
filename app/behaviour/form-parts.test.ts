// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { showPage } from '../test-page';
import { record } from '../../engine/rules/fixture';
import { state } from '../brenn-core/return/return-state';
import { FormHandlerUtils as utils } from './form-handler-utils';

/**
 * Holds one field of each kind that the functions treat differently, with two labels and a table.
 * `S_Empty` has no answer below, so it stands for a field that was empty before an edit.
 */
const EVERY_KIND = `
  <div id="part">
    <input formcontrolname="S_Name"><input formcontrolname="S_Empty">
    <input formcontrolname="S_Amt" currencyformatter="yes">
    <select formcontrolname="S_Kind" entityname="S" valpr="Kind"><option value="select">-<option>a<option>b</select>
    <input type="radio" value="Y" formcontrolname="S_Flag"><input type="radio" value="N" formcontrolname="S_Flag">
    <input type="checkbox" formcontrolname="S_Tick">
    <label class="interpolation" entityname="S" name="Total" currencyformatter="true" currencyfraction="2">5</label>
    <label class="interpolation" entityname="S" name="Note">-</label>
    <div class="corvaneqivcmp_repeativetemplate" entityname="Row">
      <div class="veskselectedelm"><input formcontrolname="Row_Name"></div>
    </div>
  </div>`;
const answers = {
  S_Name: 'Asha',
  S_Amt: 500,
  S_Kind: 'b',
  S_Flag: 'N',
  S_Tick: true,
  Row: [{ Row_Name: 'x' }],
};

/**
 * The working copy is spread last, so a null in it hides the saved answer, as it must after a
 * field is emptied.
 */
const now = () => ({ ...state.formData, ...state.localFormData });

// The clone keeps a test from changing `answers`, which also serve as expected values, through the
// shared `Row` array. With `void` the hook returns nothing; Vitest would call a returned function
// as cleanup.
beforeEach(() => void showPage(EVERY_KIND, structuredClone(answers)));

test('a cancelled edit leaves every kind of field as it was', () => {
  utils.setFormElements('#part');
  utils.clearFormElements('#part');
  utils.setAnInputValue('[formcontrolname="S_Empty"]', 'typed');
  expect(now()).toMatchObject({ S_Name: null, S_Amt: null, S_Kind: null, S_Flag: null, S_Tick: null });
  expect(now()).toMatchObject({ S_Empty: 'typed', Row: answers.Row });
  utils.setDataToForm('#part');
  // The notes on the elements are strings, yet 500 comes back as a number because `storedForm`
  // converts it for its control. The empty note of `S_Empty` becomes null, which removes what was
  // typed.
  expect(now()).toMatchObject({ ...answers, S_Empty: null });
});

test('a part is emptied completely, and has no data then', () => {
  expect(utils.hasDataInDiv('#part')).toBe(true);
  utils.clearDivContent('#part');
  expect(now()).toMatchObject({ S_Name: null, S_Flag: null, S_Total: 0, S_Note: null, Row: [] });
  expect(Array.from(document.querySelectorAll('label'), ({ textContent }) => textContent)).toEqual([
    '0.00',
    '',
  ]);
  // A figure of 0 counts as empty in `holdsAnswer`, and a table without rows has no data, so
  // neither `S_Total` nor `Row` makes this true.
  expect(utils.hasDataInDiv('#part')).toBe(false);
});

test('what a formula gives stays right when the part that shows it is emptied', () => {
  const metadata = record('S.Total', 'integer', { formula: '@{S.Amt} + @{Elsewhere.Amt}' });
  showPage(EVERY_KIND, { S_Amt: 5, Elsewhere_Amt: 7, S_Total: 12 }, metadata);
  utils.clearDivContent('#part');
  // `S_Amt` is emptied after the labels, so the total must follow it once more: 5 + 7 = 12 becomes
  // 7, since `Elsewhere_Amt` lies outside the part.
  expect(now().S_Total).toBe(7);
});

// A tick is stored as true or null, not as false. The text N ticks the box, because any text that
// isn't empty does.
test.each([
  ['N', true],
  [0, null],
  ['', null],
])('a tick box takes %j as %j', (value, kept) => {
  utils.setAnInputValue('[type="checkbox"]', value);
  expect(now().S_Tick).toBe(kept);
});

test('values go into one row of a table, where the page has their fields', () => {
  utils.setAngRepFormValue('[entityname="Row"]', 0, { Row_Name: 'y', Row_Other: 1 });
  // Both indexes lie outside the single row and must be turned down before `with` is called: it
  // would take -1 as the last row and throw for 1.
  for (const index of [-1, 1]) utils.setAngRepFormValue('[entityname="Row"]', index, { Row_Name: 'z' });
  expect(now().Row).toEqual([{ Row_Name: 'y' }]);
});
