// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage } from '../test-page';
import { state } from '../brenn-core/return-state';
import { removeFieldsFromFD, showConfirmLabel } from './layout';
import { vesk_enablePopOver } from './popovers';

// The popover is enabled twice on purpose: a second call for the same button must not add a box or
// replace its text.
test('only texts of the program are markup in an explanation; a click elsewhere closes it', () => {
  showPage('<button type="button" id="help"></button><p></p>');
  vesk_enablePopOver('help', '<img src=x onerror=alert(1)>', 'right');
  vesk_enablePopOver('help', 'a second one', 'right');
  const toggle = vi.fn();
  const boxes = document.querySelectorAll<HTMLElement>('.popover');
  // The list of boxes was taken before the click, so the box must already exist by then. The mock
  // on the element hides the method of the platform and counts the calls.
  boxes[0].togglePopover = toggle;
  element('#help').click();
  expect(boxes).toHaveLength(1);
  expect([boxes[0].textContent, boxes[0].querySelector('img')]).toEqual([
    '<img src=x onerror=alert(1)>',
    null,
  ]);
  expect(toggle).toHaveBeenCalledOnce();
});

test('a pressed control tells which page is confirmed, and which columns go', () => {
  // The first comma ends the table name, so `Row` is the table and the rest is parsed as the list
  // `Row_A`, `Row_B`. The second row has neither key, and deleting a missing key does nothing.
  showPage(`<button type="button" params="'Row',['Row_A','Row_B']"></button>`, {
    Row: [{ Row_A: 1, Row_C: 3 }, {}],
  });
  // Both functions read the control from `window.event`, so the listener puts its event there
  // before it calls them.
  element('button').addEventListener('click', (event) => {
    vi.stubGlobal('event', event);
    showConfirmLabel();
    removeFieldsFromFD();
  });
  // The second click repeats the confirmation, but the page may be listed only once.
  element('button').click();
  element('button').click();
  vi.unstubAllGlobals();
  showConfirmLabel();
  removeFieldsFromFD();
  expect(state.formData).toMatchObject({
    Row: [{ Row_C: 3 }, {}],
    prefillDataConfirmedPages: { confirmPages: ['sample'], enablePages: [] },
  });
});
