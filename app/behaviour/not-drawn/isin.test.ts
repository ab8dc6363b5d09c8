// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage, shownOf } from '../../test-page';
import { currentReturn } from '../../brenn-core/return/return-state';
import { getIsin } from '../../brenn-core/gateway/for-scripts/look-ups';
import { setISINName, updateISINDDOptions } from './isin';

// With `spy`, the functions of the module stay real but are recorded, so the test can replace
// `getIsin` and read what it was given.
vi.mock('../../brenn-core/gateway/for-scripts/look-ups', { spy: true });

const GROUP = `<div class="ISINGroupRow"><input class="ISINcode" formcontrolname="S_Code">
  <div><select class="ISINDDShareName" id="list" formcontrolname="S_List" entityname="S" valpr="List"></select>
  <input class="ISINTextField" id="typed" formcontrolname="S_Text"></div>
  <input class="ISINTempEle" formcontrolname="S_Name"></div>`;

test('the name of a security follows from its code', () => {
  const ask = vi.mocked(getIsin).mockReturnValue(undefined as never);
  const page = showPage(GROUP, { S_Text: 'typed freely' });
  const type = (code: string) => {
    page.sheet.control('S_Code').setValue(code);
    setISINName(element('.ISINcode'));
    // The second argument is the object that has to come back with the result. Keeping an earlier
    // one lets the test deliver a late answer.
    return ask.mock.lastCall?.[1] as object;
  };
  const option = (valueField: string, displayField = `Name of ${valueField}`) => ({
    valueField,
    displayField,
  });
  const placeholder = option('select', 'Select');
  const answers = () => ['Code', 'Name', 'Text'].map((name) => currentReturn()[`S_${name}`] ?? null);
  const shown = () => shownOf('select, .ISINTextField');

  // Trimmed, this code has four characters, fewer than the six needed, so nothing is looked up.
  // The stored answer keeps its blanks.
  type('  ine0  ');
  expect([ask.mock.calls, answers()]).toEqual([[], ['  ine0  ', null, null]]);
  const late = type('INE001');
  const asked = type('INE002');
  // The field contains INE002 by now, so the result for INE001 must change nothing.
  updateISINDDOptions([placeholder, option('INE001A')], late);
  expect(answers()[0]).toBe('INE002');
  // Two securities after the placeholder leave the choice to the user, so no name is stored yet.
  updateISINDDOptions([placeholder, option('INE002A'), option('INE002B')], asked);
  expect([answers()[1], shown()]).toEqual([null, ['list']]);
  // The placeholder and one security make two options, so INE002A is chosen at once and completes
  // the typed code.
  updateISINDDOptions([placeholder, option('INE002A')], asked);
  expect(answers()).toEqual(['INE002A', 'Name of INE002A', null]);
  updateISINDDOptions([], type('INE009'));
  expect(shown()).toEqual(['typed']);
});
