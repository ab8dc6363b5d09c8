// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage } from '../test-page';
import { VFCompute } from '../../engine/for-scripts/vf-compute';
import { record } from '../../engine/rules/fixture';
import { currentReturn, state } from '../brenn-core/return/return-state';
import * as schedules from './schedule-pages';

test('a changed input of Part B-TTI is taken as a number, and all figures follow', () => {
  const formula = '@{Tax.Base} * 2';
  // The total depends on the typed field, so it shows whether the computation runs after the new
  // input has been stored.
  const page = showPage(
    '<input formcontrolname="Tax_Base" currencyformatter="yes"><input formcontrolname="Tax_Total" currencyformatter="yes">',
    { Tax_Base: 5 },
    { ...record('Tax.Base', 'integer'), ...record('Tax.Total', 'integer', { formula }) },
  );
  // Scripts name the fields with a dot. They are turned into keys such as `Tax_Total` before
  // anything is computed.
  Object.assign(page, { fieldsToCompute: ['Tax.Total'] });
  // The input has the attribute of an amount, so the commas are dropped: 1,23,456 becomes 123456,
  // and the formula doubles it to 246912.
  element('input').value = '1,23,456';
  const compute = vi.spyOn(VFCompute.prototype, 'applyFormulaInComponent');
  schedules.setComputations_TTI('input');
  expect(compute).toHaveBeenCalledWith(['Tax_Total'], 'itr7');
  const figures = { Tax_Base: 123456, Tax_Total: 246912 };
  // The figures must be in the stored data right after the call, too, not only in the current
  // return.
  expect([currentReturn(), state.formData]).toMatchObject([figures, figures]);
});

test('a figure of Part B-TTI is written wherever it is shown, but not where it is typed or chosen', () => {
  const named = 'entityname="Tax" name="Base"';
  // All these elements carry the same entity and name, so only the selector and the comparison
  // with the changed input tell them apart.
  const page = showPage(
    `<input formcontrolname="Tax_Base" ${named} value="5"><label ${named}></label><input id="other" ${named}>
    <input type="radio" ${named} value="Y"><input type="checkbox" ${named} value="Y"><i ${named}>as it was</i>`,
    { Tax_Base: 4 },
    record('Tax.Base', 'integer'),
  );
  Object.assign(page, { fieldsToCompute: ['Tax.Base'] });
  // The function is called as a hook by its name, so a spy on the window sees each element that is
  // passed to it.
  const own = vi.spyOn(window, 'setCompValToElements_TTI');
  element('input').value = '7';
  schedules.setComputations_TTI('input');
  // The changed input is left out, and so are the radio button and the tick box. The `i` element
  // is passed on but keeps its text, as it is neither a control, a label nor an input.
  expect(own.mock.calls.map(([{ tagName, id }]) => id || tagName)).toEqual(['LABEL', 'other', 'I']);
  expect([element('label').textContent, element('#other').value, element('i').textContent]).toEqual([
    '7',
    '7',
    'as it was',
  ]);
  own.mockRestore();
});

test('a field of a row is read where it was asked for first', () => {
  showPage('', { Row: [{ Row_Pin: 'saved', Row_Old: 'old' }] });
  // The working copy holds an empty PIN. An empty value still counts as present, so it wins over
  // the saved one unless the flag is false.
  state.localFormData.Row = [{ Row_Pin: '' }];
  const read = (field: string, ...flag: unknown[]) => schedules.getPINcodeData('Row', 0, field, ...flag);
  // `Row_Old` is missing from the working copy and falls back to the saved row; a field that
  // neither row has gives null.
  expect([read('Row_Pin'), read('Row_Pin', false), read('Row_Old'), read('Row_None')]).toEqual([
    '',
    'saved',
    'old',
    null,
  ]);
});
