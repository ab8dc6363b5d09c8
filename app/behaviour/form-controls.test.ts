// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { currentReturn } from '../brenn-core/return/return-state';
import { element, showPage } from '../test-page';
import { setSameInputValueBySelectors } from './form-controls';

test('several fields take one value; a yes fixes them', () => {
  const page = showPage('<div><input type="checkbox" formcontrolname="S_A"></div>');
  // The first flag tells whether the part around the field is grey, the second whether the field's
  // control is disabled. The function sets these two separately.
  const seen = () => [element('div').classList.contains('grayOn'), page.sheet.control('S_A').disabled];
  const set = (value: unknown, ...more: boolean[]) => {
    setSameInputValueBySelectors(['input'], value, ...more);
    return seen();
  };
  // The four calls run in this order on one page, so each starts from what the last one left. The
  // plain false greys nothing because `grey` is off. Then 0 counts as false and greys the part, 1
  // counts as true and takes the grey away again, and the last call, without `doNotDisable`, also
  // disables the field.
  expect([set(false), set(0, true), set(1, true, true), set(true, true)]).toEqual([
    [false, false],
    [true, false],
    [false, false],
    [false, true],
  ]);
});

/** The same fields on the page and in the markup of a script, and one field that only the script knows. */
const flags = (entity: string) => `<input type="radio" formcontrolname="${entity}_Flag" value="Y" checked>
  <input type="radio" formcontrolname="${entity}_Flag" value="N">`;
/**
 * The order of these inputs matters, since the tests pick them by position: city 0, amount 1, tick
 * 2, then the radio buttons Y and N. The amount has no value in its markup.
 */
const FIELDS = `<input formcontrolname="S_City" value="Pune"><input formcontrolname="S_Amt" currencyformatter="yes">
  <input type="checkbox" formcontrolname="S_Tick" checked>${flags('S')}`;
const ANSWERS = { S_City: 'Pune', S_Amt: 1250, S_Tick: true, S_Flag: 'Y' };
function bring() {
  showPage(`<div id="own">${FIELDS}</div>`, ANSWERS);
  // Added after the page is drawn, so these elements have no control of their own and `answeredBy`
  // has to find one by name. For `Other_Flag` it finds none.
  element('form').insertAdjacentHTML('beforeend', `<div id="brought">${FIELDS}${flags('Other')}</div>`);
}
const seen = (part: string) =>
  Array.from(document.querySelectorAll<HTMLInputElement>(`${part} input`), ({ type, value, checked }) =>
    type === 'text' ? value : checked,
  );
const { FormHandlerUtils } = window;

test('a field that a script has brought answers for the field of the page with its name', () => {
  bring();
  FormHandlerUtils.clearAnInputValue('#brought [formcontrolname="S_City"]');
  expect([seen('#own')[0], seen('#brought')[0], currentReturn().S_City]).toEqual(['', '', null]);
  FormHandlerUtils.setAnInputValue('#brought [formcontrolname="S_Amt"]', '₹ 5,000');
  // Without a name attribute the two buttons form no group, so Y stays checked too. N is still the
  // value read, because `withOthers` puts the element it was given first.
  element('#brought [value="N"]').checked = true;
  window.patchValueToForm(element('#brought [value="N"]'));
  expect(currentReturn()).toMatchObject({ S_Amt: 5000, S_Flag: 'N' });
  expect(seen('#own').slice(-2)).toEqual([false, true]);
});

test('an edit in which nothing was changed changes nothing, and a cancelled one brings everything back', () => {
  bring();
  const before = seen('#brought');
  FormHandlerUtils.setFormElements('#brought');
  FormHandlerUtils.setDataToForm('#brought');
  expect([seen('#brought'), currentReturn()]).toEqual([before, expect.objectContaining(ANSWERS)]);
  FormHandlerUtils.clearFormElements('#brought');
  expect(currentReturn()).toMatchObject({ S_City: null, S_Amt: null, S_Tick: null, S_Flag: null });
  FormHandlerUtils.setDataToForm('#brought');
  expect(currentReturn()).toMatchObject(ANSWERS);
  // The amount showed nothing before, but `valueOf` fell back to the return and 1250 was noted.
  // Restoring after the change therefore writes it into the field.
  expect(seen('#brought')).toEqual(before.with(1, '1250'));
});

test('a greyed field of a script keeps what it shows', () => {
  bring();
  const before = seen('#brought');
  // Elements without a control of their own are disabled directly, so the page's controls and
  // their answers aren't touched.
  window.grayOnForDiv('#brought');
  expect([seen('#brought'), element('#brought input').disabled]).toEqual([before, true]);
  expect(currentReturn()).toMatchObject(ANSWERS);
});
