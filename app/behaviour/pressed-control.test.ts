// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage } from '../test-page';
import { state } from '../brenn-core/return/return-state';
import { removeFieldsFromFD, showConfirmLabel } from './pressed-control';

test('a pressed control tells which page is confirmed, and which columns go', () => {
  showPage(`<button type="button" params="'Row',['Row_A','Row_B']"></button>`, {
    Row: [{ Row_A: 1, Row_C: 3 }, {}],
  });
  // The functions take the control from `window.event`, so the event of the click is stubbed in
  // for as long as they run.
  element('button').addEventListener('click', (event) => {
    vi.stubGlobal('event', event);
    showConfirmLabel();
    removeFieldsFromFD();
  });
  element('button').click();
  // Pressing again must neither list the page twice nor fail on columns that are already deleted.
  element('button').click();
  vi.unstubAllGlobals();
  // Without an event there is no pressed control, so both calls must leave the return as it is.
  showConfirmLabel();
  removeFieldsFromFD();
  expect(state.formData).toMatchObject({
    Row: [{ Row_C: 3 }, {}],
    prefillDataConfirmedPages: { confirmPages: ['sample'], enablePages: [] },
  });
});
