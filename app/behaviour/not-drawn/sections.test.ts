// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { element, isShown, showPage } from '../../test-page';
import { leaf, record, validation } from '../../../engine/rules/fixture';
import { currentReturn, state } from '../../brenn-core/return/return-state';
import './handlers';

const click = (selector: string) => element<HTMLElement>(selector).click();
/**
 * Assigning `value` from a script fires no event, so a bubbling change event is dispatched by
 * hand, as a real choice by the user would cause.
 */
const choose = (selector: string, value: string) => {
  element(selector).value = value;
  element(selector).dispatchEvent(new Event('change', { bubbles: true }));
};
const set = (selector: string, value: unknown) => window.FormHandlerUtils.setAnInputValue(selector, value);
const name = () => state.localFormData.S_Name;
const hooks = vi.fn();
/**
 * Defines global functions that record their own name, so that attributes such as
 * `after_save="saved"` can call them. `hooks.mock.calls.flat()` then lists the callbacks in the
 * order in which they ran.
 */
const named = (...names: string[]) =>
  Object.assign(window, Object.fromEntries(names.map((name) => [name, () => hooks(name)])));

beforeEach(() => hooks.mockReset());

const always = leaf('itrType', 'not_equal', '');
/**
 * With this rule an empty `S_Name` fails `validateFormDiv`, which lets a test provoke a refused
 * save.
 */
const mandatory = {
  ...record('itrType', 'string'),
  ...record('S.Name', 'string', {
    validationRules: [{ name: 'one', conditions: always, validations: [validation('mandatory', 'missing')] }],
  }),
};

/**
 * Starts without a record: `is_displayform_empty` is "true", and both the editor and the display
 * are hidden. `ang_add` makes `boundTables` pick up the table, so its rows are saved and restored
 * together with the fields. Because the display has tick boxes, `saveRecord` leaves the Edit and
 * Delete buttons as they are.
 */
const RECORD = `
  <div class="vesk_form_component">
    <div class="vesk_add_details_div"><button type="button" class="vesk_form_add_btn"></button></div>
    <div class="vesk_add_form" style="display: none">
      <input formcontrolname="S_Name">
      <div class="corvaneqivcmp_repeativetemplate" entityname="Row" ang_add="add"></div>
      <button type="button" class="vesk_form_save_btn" after_save="saved"></button>
      <button type="button" class="vesk_form_cancel_btn" callback="cancelled"></button>
    </div>
    <div class="vesk_display_form" is_displayform_empty="true" style="display: none">
      <p class="vesk_selected_div"><input type="checkbox" id="a"><input type="checkbox" id="b"></p>
      <button type="button" class="vesk_form_edit_btn" before_edit="fails"></button>
      <button type="button" class="vesk_form_delete_btn"></button>
    </div>
  </div>`;
/**
 * Visibility in a fixed order: the part for "no record", the editor, the display.
 */
const parts = () => ['.vesk_add_details_div', '.vesk_add_form', '.vesk_display_form'].map(isShown);

test('a record is added, changed and deleted in its place', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  showPage(RECORD, {}, mandatory);
  named('saved', 'cancelled');
  // `before_edit` names this function. The edit below must still open the editor, since `hook`
  // keeps the error from reaching `editRecord`.
  Object.assign(window, {
    fails() {
      throw new Error('hook');
    },
  });
  click('.vesk_form_add_btn');
  expect(parts()).toEqual([false, true, false]);
  // The name is still empty, so `keep` returns false and `saveRecord` stops before it hides the
  // editor or calls `after_save`.
  click('.vesk_form_save_btn');
  expect([parts(), hooks.mock.calls]).toEqual([[false, true, false], []]);
  // Nothing has been saved yet, so cancelling empties the field instead of restoring a value.
  set('[formcontrolname="S_Name"]', 'given up');
  click('.vesk_form_cancel_btn');
  expect([parts(), name()]).toEqual([[true, false, false], null]);

  click('.vesk_form_add_btn');
  set('[formcontrolname="S_Name"]', 'Asha');
  // The rows must be set before the save, which stores them as the state that the later cancel
  // brings back.
  window.setDataAngRepetative('Row', [{ Row_Name: 'kept' }]);
  click('.vesk_form_save_btn');
  expect([parts(), name()]).toEqual([[false, false, true], 'Asha']);

  // Both the field and the table rows change here. Cancelling has to undo both, as
  // `is_displayform_empty` is now "false".
  click('.vesk_form_edit_btn');
  set('[formcontrolname="S_Name"]', 'Ravi');
  window.setDataAngRepetative('Row', []);
  click('.vesk_form_cancel_btn');
  expect([parts(), name()]).toEqual([[false, false, true], 'Asha']);
  expect(state.localFormData.Row).toEqual([{ Row_Name: 'kept' }]);
  expect(hooks.mock.calls.flat()).toEqual(['cancelled', 'saved', 'cancelled']);

  click('.vesk_form_delete_btn');
  expect([parts(), name()]).toEqual([[true, false, false], null]);
});

test('one ticked record can be edited, several can only be deleted', () => {
  showPage(RECORD);
  const open = () => ['edit', 'delete'].map((name) => !element(`.vesk_form_${name}_btn`).disabled);
  // The clicks leave one, two, one and no boxes ticked. Edit needs exactly one, Delete at least
  // one.
  const seen = ['#a', '#b', '#a', '#b'].map((box) => {
    click(box);
    return open();
  });
  expect(seen).toEqual([
    [true, true],
    [false, true],
    [true, true],
    [false, false],
  ]);
});

test('the error list opens the record that holds its field, once', () => {
  showPage(RECORD, {}, mandatory);
  // The display is marked as empty, so the section opens through its Add button. Clearing
  // `errPath` makes a second call return early.
  state.errPath = 'S_Name';
  window.triggerRectForFormDivs();
  expect([parts(), state.errPath]).toEqual([[false, true, false], '']);
  const control = window.markFormGroupUnTouched.component.sheet.control('S_Name');
  expect(control.touched).toBe(true);
});

// Without a display part there is no sign that the record is empty, so the Add button must not be
// used: `addRecord` would clear "Asha". As there is no Edit button either, the editor is shown
// directly.
test('a record that is shown nowhere else is not emptied by the way to its field', () => {
  showPage(
    `<div class="vesk_form_component"><button type="button" class="vesk_form_add_btn"></button>
    <div class="vesk_add_form" style="display: none"><input formcontrolname="S_Name"></div></div>`,
    { S_Name: 'Asha' },
  );
  state.errPath = 'S_Name';
  window.triggerRectForFormDivs();
  expect([isShown('.vesk_add_form'), currentReturn().S_Name]).toEqual([true, 'Asha']);
});

/**
 * `scheduleOf` reads the kind from the nearest `dropdown_val`, so these buttons act on their own
 * kind whatever the drop-down shows.
 */
const kind = (value: string) => `
  <div class="cond_drop_add_data_div" dropdown_val="${value}" style="display: none">
    <input formcontrolname="Kind${value}_Amt">
    <button type="button" class="cond_drop_save_btn"></button>
    <button type="button" class="cond_drop_cancel_btn"></button>
  </div>`;
const shownKind = (value: string) => `
  <div class="cond_drop_display_div" dropdown_val="${value}" style="display: none">
    <button type="button" class="cond_drop_edit_btn"></button>
    <button type="button" class="cond_drop_delete_btn" data-target="#sure" before_delete="before" after_delete="after"></button>
  </div>`;

test('each kind has one record, which can be picked again once it is deleted', () => {
  showPage(`<div class="cond_schedule">
    <button type="button" class="cond_drop_add_dtls_btn"></button>
    <div class="cond_drop_add_form_div" style="display: none">
      <select class="cond_dropdown"><option value="select">-<option>A<option>B</select>${kind('A')}${kind('B')}
    </div>
    ${shownKind('A')}${shownKind('B')}
    <dialog id="sure"><button type="button" class="vesk_confirm_delete_btn"></button></dialog></div>`);
  named('before', 'after');
  const editor = (value: string) => `.cond_drop_add_data_div[dropdown_val="${value}"]`;
  const display = (value: string) => `.cond_drop_display_div[dropdown_val="${value}"]`;
  const amount = () => state.localFormData.KindA_Amt;
  // Tells for each option, in the order placeholder, A, B, whether it can still be picked.
  const left = () => Array.from(element<HTMLSelectElement>('select').options, ({ disabled }) => !disabled);
  const add = (value: string) => {
    click('.cond_drop_add_dtls_btn');
    choose('select', value);
    expect(['A', 'B'].map((other) => isShown(editor(other)))).toEqual([value === 'A', value === 'B']);
    set(`${editor(value)} input`, '5');
    click(`${editor(value)} .cond_drop_save_btn`);
  };

  add('A');
  expect([left(), isShown(display('A')), isShown('.cond_drop_add_form_div')]).toEqual([
    [true, false, true],
    true,
    false,
  ]);
  // Only the placeholder is enabled now. `isChosen` does not count it as a kind, so nothing is
  // left to add.
  add('B');
  expect(element('.cond_drop_add_dtls_btn').disabled).toBe(true);

  click(`${display('A')} .cond_drop_edit_btn`);
  expect([element('select').value, isShown(editor('A'))]).toEqual(['A', true]);
  // The saved "5" comes back because the display of A is marked as filled.
  set(`${editor('A')} input`, '9');
  click(`${editor('A')} .cond_drop_cancel_btn`);
  expect(amount()).toBe('5');

  // The first click only opens the dialog that `data-target` names; the amount stays until the
  // deletion is confirmed.
  click(`${display('A')} .cond_drop_delete_btn`);
  expect([amount(), element<HTMLDialogElement>('dialog').open]).toEqual(['5', true]);
  click('.vesk_confirm_delete_btn');
  // A is free again while B keeps its record, so one kind is left and the Add button is enabled.
  expect([amount(), isShown(display('A')), left()]).toEqual([null, false, [true, true, false]]);
  expect(element('.cond_drop_add_dtls_btn').disabled).toBe(false);
  expect(hooks.mock.calls.flat()).toEqual(['after', 'before']);
});
