// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { element, showPage, shownOf } from '../../test-page';
import { state } from '../../brenn-core/return/return-state';

const every = <T extends Element = HTMLInputElement>(selector: string) =>
  Array.from(document.querySelectorAll<T>(selector));

/** Shows a page to which a script has added its markup. */
function bring(markup: string) {
  // The empty page comes first, and the markup is added to its form afterwards. Passed to
  // `showPage`, the same markup would belong to the page, and the page would handle its buttons.
  showPage('');
  element('form').innerHTML = markup;
}
const table = (attributes: string, rows: string[]) =>
  `<section class="corvaneqivcmp_repeativetemplate" veskcomponent="true" id="t" entityname="T" formarrayname="T"
    ${attributes}>${rows.map((row) => `<p class="veskselectedelm">${row}</p>`).join('')}</section>`;

beforeEach(() => void vi.useFakeTimers());

/**
 * Collects the calls of the hooks in order, each with the id of the element that the hook was
 * given.
 */
const calls: string[] = [];
const note = (name: string) => (told: Element) => calls.push(`${name} ${told.id}`);
// The attributes of a table name its hooks, and these are found on `window` by that name.
Object.assign(window, { before: note('before'), prepared: note('prepared') });

/**
 * The option 2 is selected at first, so a new row has to reset the drop-down to its placeholder.
 */
const select = `<select class="disableOptionSelected" entityname="T" valpr="K">
  <option value="select">Select<option value="1">One<option value="2" selected>Two</select>`;

// Each case gives the tag of the pop-up, how the button names it, the stored rows, the expected
// serial number and the expected state. Without stored rows the old number stays; an empty list
// gives 1, and two rows give 3. A `div` has no `open` property, hence undefined. Of the three
// cases, the one with the class `no-modal-show` sets `pagelevel_modal`.
test.each([
  ['dialog', 'data-target="#up"', undefined, 'old', [true, 'revert', null]],
  ['div', 'modalid="up" class="no-modal-show"', [], '1', [undefined, 'block', 'true']],
  ['div', 'modalid="up"', [{ T_K: '1' }, { T_K: '3' }], '3', [undefined, 'block', null]],
])('a new row is entered in a %s, by a button with %s', async (tag, attributes, rows, serial, shown) => {
  bring(`${table('before_add="before" before_add_callback="prepared"', [])}
    <button type="button" mappedrepetitve="t" ${attributes}></button>
    <${tag} id="up" class="modal" editindex="2"><i class="vesk_serialnumber">old</i>${select}</${tag}>`);
  // The case without rows leaves the entity out altogether, which differs from an empty list.
  if (rows) state.localFormData.T = rows;
  calls.length = 0;
  element('button').click();
  await vi.runAllTimersAsync();
  const up = element<HTMLDialogElement>('#up');
  expect(calls).toEqual(['before t', 'prepared t']);
  expect([element('i').textContent, element('select').value]).toEqual([serial, 'select']);
  // The option 1 is disabled as soon as a stored row uses it. The other row uses 3, which is not
  // among the options, and the placeholder stays available.
  expect(every<HTMLOptionElement>('option').map(({ disabled }) => disabled)).toEqual([
    false,
    !!rows?.length,
    false,
  ]);
  expect([up.open, up.style.display, up.getAttribute('pagelevel_modal')]).toEqual(shown);
  // An `editindex` left from an earlier edit has to go, since it would tie the new entry to an
  // existing row.
  expect([up.getAttribute('editindex'), up.getAttribute('mappedrepetitve_modal')]).toEqual([null, 't']);
  expect(document.activeElement).toBe(element('select'));
});

test('a button of the page is left to the page, and a hook that fails keeps a pop-up shut', () => {
  // The error is expected, so the log is silenced here and counted below.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const fails = vi.fn(() => {
    throw new Error('a fault in a script');
  });
  Object.assign(window, { fails });
  const markup = `${table('before_add="fails"', [])}
    <button type="button" mappedrepetitve="t" modalid="up"></button><dialog id="up">`;
  // Shown as part of the page, the button must not run the hook of the script at all.
  showPage(markup);
  element('button').click();
  expect(fails).not.toHaveBeenCalled();
  // Now the same markup comes from a script. The hook runs and throws, so the pop-up stays shut
  // and the error is logged once.
  bring(markup);
  element('button').click();
  expect(element<HTMLDialogElement>('#up').open).toBe(false);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});

test('a table that is full after an addition takes no more, and its rows are numbered and searched', () => {
  const row = `<i class="vesk_serialnumber"></i>${select}`;
  // The markup already has two rows, which is the limit, so the click has to hide the button.
  bring(
    table('maxcount="2"', [
      row,
      `${row}<button type="button" class="vesk_repetative_add with-delete" id="add">`,
    ]),
  );
  element('#add').click();
  expect(shownOf('#add')).toEqual([]);
  expect(every('i').map(({ textContent }) => textContent)).toEqual(['1', '2']);
  // The search fields come after 300 milliseconds: none after 299, and one for each of the two
  // drop-downs a millisecond later.
  vi.advanceTimersByTime(299);
  expect(every('.dropdown-search')).toHaveLength(0);
  vi.advanceTimersByTime(1);
  expect(every('.dropdown-search')).toHaveLength(2);
});

test('all rows are ticked and unticked at once, also those on other pages', () => {
  // Each row has a second tick box of the class `secondarycheckbox`, which must keep its state
  // when all rows are ticked.
  const row = '<label><input type="checkbox"></label><input type="checkbox" class="secondarycheckbox">';
  bring(`${table('current-page="2"', [`<input type="checkbox" class="vesk_repChkAll">`, row, row])}
    <button editrepetitive="t"></button><button removerepetitive="t" disabled></button>`);
  const ticks = () => every('[type=checkbox]').map(({ checked }) => checked);
  element('.vesk_repChkAll').click();
  // In document order: the box that ticks all, then two boxes for each row, of which the first is
  // ticked and the second is not.
  expect(ticks()).toEqual([true, true, false, true, false]);
  // The table notes the page on which all rows were ticked, here 2, and drops the note when they
  // are unticked.
  expect(element('#t').getAttribute('select-all-checked')).toBe('2');
  expect(element('label').getAttribute('aria-checked')).toBe('true');
  // With two rows ticked, editing is closed and removing is open.
  expect(every<HTMLButtonElement>('button').map(({ disabled }) => disabled)).toEqual([true, false]);
  element('.vesk_repChkAll').click();
  expect(ticks()).toEqual([false, false, false, false, false]);
  expect(element('#t').hasAttribute('select-all-checked')).toBe(false);
});

test('a tick box reveals a part of its row, and unticked empties the row alone', () => {
  // The part contains a tick box of its own, so the test also shows that emptying reaches boxes as
  // well as text.
  const row = (
    n: number,
  ) => `<input type="checkbox" id="b${n}"><span class="vesk_hidden_row_form" style="display: none">
    <input entityname="T" name="A" value="a"><input type="checkbox" entityname="T" name="B" checked></span>`;
  bring(table('', [row(0), row(1)]));
  state.localFormData.T = [{ T_A: 'a' }, { T_A: 'b' }];
  const parts = () => every<HTMLElement>('span').map(({ style }) => style.display);
  element('#b1').click();
  expect(parts()).toEqual(['none', 'block']);
  // Unticking hides the part and empties its fields. The stored value is removed from the second
  // row, while the first keeps its value and its tick.
  element('#b1').click();
  expect(parts()).toEqual(['none', 'none']);
  expect(every('[name=A]').map(({ value }) => value)).toEqual(['a', '']);
  expect(every('[name=B]').map(({ checked }) => checked)).toEqual([true, false]);
  expect(state.localFormData.T).toEqual([{ T_A: 'a' }, {}]);
});

test.each([
  ['WDV', 'select', null],
  ['other', 'x', 'x'],
])('a row whose drop-down says %s has %s in the one that depends on it', (value, shown, held) => {
  // Both rows use the same ids, as copies of one template do, so the dependent drop-down has to be
  // sought in its own row.
  const row = `<select myid="method" id="own"><option>first<option>WDV<option>other</select>
    <select formcontrolname="T_K" entityname="T" valpr="K" disableOptionSelected_dependancy="method">
      <option value="select">Select<option selected>x</select>`;
  bring(table('', [row, row]));
  state.localFormData.T = [{ T_K: 'x' }, { T_K: 'x' }];
  // Takes the drop-down of the second row; the first row serves to show that it is not affected.
  const [, own] = every<HTMLSelectElement>('#own');
  own.value = value;
  // The event has to bubble, so that a listener further up can hear it. With WDV the dependent
  // drop-down falls back to its placeholder and null is stored.
  own.dispatchEvent(new Event('change', { bubbles: true }));
  expect(every<HTMLSelectElement>('[formcontrolname]').map(({ value }) => value)).toEqual(['x', shown]);
  expect(state.localFormData.T).toEqual([{ T_K: 'x' }, { T_K: held }]);
});

test('a cancelled edit brings back the rows that a script shows, none of them ticked, or else an empty one', () => {
  const row = '<input type="checkbox"><b entityname="T" name="A"></b>';
  bring(`${table('', [row])}<button removerepetitive="t"></button>`);
  // Puts unsaved rows into the table, ticks one and opens the remove button, then cancels. The
  // result is what the rows show and what is stored.
  const cancelled = () => {
    window.setDataAngRepetative('T', [{ T_A: 'typed' }, {}]);
    element('[type=checkbox]').checked = true;
    element('button').disabled = false;
    window.cancelRepetitive('T');
    expect(element('button').disabled).toBe(true);
    return [every('b').map(({ textContent }) => textContent), state.localFormData.T];
  };
  // Nothing has been saved yet, so a single empty row remains.
  expect(cancelled()).toEqual([[''], [{}]]);
  window.setDataAngRepetative('T', [{ T_A: 'a' }, { T_A: 'b' }]);
  element('#t').setAttribute('select-all-checked', '1');
  // Saving makes these rows the ones that a later cancel restores, and removes the note that all
  // rows were ticked.
  window.saveRepetitve('T');
  expect(element('#t').hasAttribute('select-all-checked')).toBe(false);
  expect(cancelled()).toEqual([
    ['a', 'b'],
    [{ T_A: 'a' }, { T_A: 'b' }],
  ]);
  window.clearRepetativeTemp('T', 1);
  expect(state.localFormData.T).toEqual([]);
});

test('a new row of a script holds what its markup says', () => {
  const row = `<input formcontrolname="T_A"><input formcontrolname="T_B" default-value="91">
    <select formcontrolname="T_K" entityname="T" valpr="K" disppr="DispK"><option value="0">Choose</select>`;
  bring(table('', [row]));
  // An input without a default starts empty, and `default-value` fills the other. The drop-down
  // gives its value 0 and, under the name made with `disppr`, the text Choose.
  expect(window.getAngRepEmptyRowObj('T')).toEqual({ T_A: '', T_B: '91', T_K: '0', T_DispK: 'Choose' });
  // An entity without a table gives an empty object rather than an error.
  expect(window.getAngRepEmptyRowObj('Other')).toEqual({});
});
