// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, showPage } from '../test-page';
import { live } from './live';
import { currentReturn } from '../brenn-core/return/return-state';
import { grayOnForDiv, removeGrayOnForDiv } from './greying';
import { pageAdapter } from './page-adapter';

/**
 * Neither `#free` nor the hidden date input has a `formcontrolname`. Greying empties the first but
 * must skip the second, which belongs to the control of `S_Day`.
 */
const PART = `<fieldset class="part">
  <input formcontrolname="S_Name"><input id="free" value="x">
  <p formcontrolname="S_Day"><input class="datepciker_src" entityname="S" name="Day"></p>
  <div class="vesk_table_repeatative"><input type="checkbox" checked></div>
  <button id="add"></button><button removerepetitive="table" disabled></button></fieldset>`;
const name = () => currentReturn().S_Name;
const isGrey = () => element('.part').classList.contains('grayOn');

test('a greyed part cannot be answered and is left out of the checks; its answers stay', () => {
  const page = showPage(PART, { S_Name: 'Asha', S_Day: '2024-01-31' });
  const control = page.sheet.control('S_Name');
  // A selector without a match leaves nothing to loop over, so this call has no effect on the
  // part.
  grayOnForDiv('.nowhere');
  grayOnForDiv('.part');
  expect([isGrey(), control.disabled, control.valid, name()]).toEqual([true, true, true, 'Asha']);
  expect(currentReturn().S_Day).toBe('2024-01-31');
  expect(element('[formcontrolname]').classList).toContain('veskskipvalidation');
  // The input without a control is emptied, unlike the answers, which are kept for when the part
  // applies again.
  expect([element('#add').disabled, element('#free').value]).toEqual([true, '']);

  removeGrayOnForDiv('.part');
  expect([isGrey(), control.disabled, element('#add').disabled]).toEqual([false, false, false]);
  // The button for removing rows needs a selected row. It stays disabled, and no box in the table
  // is left ticked.
  expect([element('[removerepetitive]').disabled, element('[type="checkbox"]').checked]).toEqual([
    true,
    false,
  ]);
});

test('the engine asks the page on view', () => {
  showPage(PART);
  // Taken off their object, so these functions have to work without `this`.
  const { has, hasControl } = pageAdapter;
  expect([live.page === pageAdapter, has('.part'), has('.other'), hasControl('S_Name')]).toEqual([
    true,
    true,
    false,
    true,
  ]);
});
