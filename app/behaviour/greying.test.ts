// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, isShown, showPage } from '../test-page';
import { live } from './live';
import { currentReturn } from '../brenn-core/return-state';
import { grayOffByResidentialStatus, grayOffByStatus, grayOnForDiv, removeGrayOnForDiv } from './greying';
import { pageAdapter } from './page-adapter';

const PART = `<fieldset class="part nri_greyOff huf_greyOff">
  <input formcontrolname="S_Name"><input id="free" value="x">
  <p formcontrolname="S_Day"><input class="datepciker_src" entityname="S" name="Day"></p>
  <div class="vesk_table_repeatative"><input type="checkbox" checked></div>
  <button id="add"></button><button removerepetitive="table" disabled></button></fieldset>`;
const name = () => currentReturn().S_Name;
const isGrey = () => element('.part').classList.contains('grayOn');

test('a greyed part cannot be answered and is left out of the checks; its answers stay', () => {
  const page = showPage(PART, { S_Name: 'Asha', S_Day: '2024-01-31' });
  const control = page.sheet.control('S_Name');
  grayOnForDiv('.nowhere');
  grayOnForDiv('.part');
  expect([isGrey(), control.disabled, control.valid, name()]).toEqual([true, true, true, 'Asha']);
  expect(currentReturn().S_Day).toBe('2024-01-31');
  expect(element('[formcontrolname]').classList).toContain('veskskipvalidation');
  expect([element('#add').disabled, element('#free').value]).toEqual([true, '']);

  removeGrayOnForDiv('.part');
  expect([isGrey(), control.disabled, element('#add').disabled]).toEqual([false, false, false]);
  expect([element('[removerepetitive]').disabled, element('[type="checkbox"]').checked]).toEqual([
    true,
    false,
  ]);
});

test.each([
  [{ FilingStatus_ResidentialStatus: 'NRI' }, false, [true, null]],
  [{ FilingStatus_ResidentialStatus: '', ResidentialStatus: 'NRI' }, true, [true, 'Asha']],
  [{ ResidentialStatus: 'RES' }, false, [false, 'Asha']],
])('parts that do not apply to the residence %j are greyed', (residence, keepValues, seen) => {
  showPage(PART, { S_Name: 'Asha', ...residence });
  grayOffByResidentialStatus(keepValues);
  expect([isGrey(), name()]).toEqual(seen);
});

test('the status greys parts of other forms only', () => {
  for (const itrType of ['itr7', 'itr2']) {
    showPage(PART, { itrType, PersonalInfo_Status: 'H' });
    grayOffByStatus();
    expect(isGrey()).toBe(itrType === 'itr2');
  }
});

test('formulas that close a part of the page empty it', () => {
  showPage(PART, { S_Name: 'Asha' });
  expect([live.page === pageAdapter, pageAdapter.has('.part'), pageAdapter.hasControl('S_Name')]).toEqual([
    true,
    true,
    true,
  ]);
  pageAdapter.setEnabled('.part', false);
  pageAdapter.setDisplay('.part', 'none');
  expect([isGrey(), name(), isShown('.part')]).toEqual([true, null, false]);
  pageAdapter.setEnabled('.part', true);
  expect(isGrey()).toBe(false);
});
