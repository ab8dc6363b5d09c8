// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage } from '../test-page';
import { state } from '../brenn-core/return/return-state';
import { agCallbackUtils as utils } from './ag-callback-utils';

const table = (attributes: string, fields: string) =>
  `<div class="corvaneqivcmp_repeativetemplate" ${attributes}><div class="veskselectedelm">${fields}</div></div>`;

test('what a row has chosen can be chosen in no other, unless the drop-down allows it', () => {
  const select = (className = '', attributes = '') =>
    `<select class="disableOptionSelected ${className}" entityname="Row" valpr="Kind" ${attributes}>
      <option>A<option selected>B<option>C<option disabled>D</select>`;
  // The `callback` attribute holds a name as text, so the mock has to be on `window` to be found
  // by that name.
  const told = vi.fn();
  Object.assign(window, { told });
  // The three drop-downs share their options and differ in one mark each: none, `ignorelist`, and
  // the class `ignorecurrentvalue` with a callback. The rows have taken A and B, and the third row
  // has chosen nothing.
  showPage(select() + select('', 'ignorelist="A"') + select('ignorecurrentvalue', 'callback="told"'), {
    Row: [{ Row_Kind: 'A' }, { Row_Kind: 'B' }, {}],
  });
  utils.disableDropdownValues('Row');
  const dropdowns = Array.from(document.querySelectorAll('select'));
  const used = dropdowns.map(({ options }) =>
    Array.from(options)
      .filter(({ disabled }) => disabled)
      .map(({ value }) => value),
  );
  // A and B are taken and D is disabled in the markup, so the plain drop-down loses all three,
  // even B, which it has selected itself. `ignorelist` keeps A free in the second, and
  // `ignorecurrentvalue` keeps the selected B free in the third.
  expect(used).toEqual([
    ['A', 'B', 'D'],
    ['B', 'D'],
    ['A', 'D'],
  ]);
  expect(told).toHaveBeenCalledExactlyOnceWith(dropdowns[2]);
});

test('a row counts by what it holds beside zeros and what is to be skipped', () => {
  const rows = [{ Row_Name: 'Asha' }, { Row_Name: 0, Row_Code: '91' }, { Row_Name: null }];
  // With `Row_Code` skipped, the second row has only its 0 left and is dropped like the row with
  // null.
  expect(utils.filterEachArray(rows, 'false', ['Row_Code'])).toEqual([rows[0]]);
  // No field is skipped here, so the second row has its code '91' beside the zero. The third, with
  // nothing but null, is still dropped.
  expect(utils.filterEachArray(rows, 'true')).toEqual(rows.slice(0, 2));
  expect(utils.filterEachArray()).toEqual([]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // A null among the rows must not lose the others: the list comes back with the same content,
  // null included.
  const damaged = [{ Row_Name: 'Asha' }, null] as never[];
  expect(utils.filterEachArray(damaged)).toEqual(damaged);
});

test('a date picker asks for the stored value of its own row', () => {
  showPage(table('entityname="Row"', '<i class="in"></i>') + '<i class="out"></i>', {
    Row: [{ Row_Date: '2023-05-01' }, { Row_Date: '2023-06-01' }],
    S_Date: '2024-01-01',
  });
  // A picker that is not on the page gives the fallback. One in a row reads that row, and one
  // outside tables reads the field of the return.
  expect(utils.getRepDatePickrData('.nowhere', 'Row_Date', 'else')).toBe('else');
  expect(utils.getRepDatePickrData('.in', 'Row_Date')).toBe('2023-05-01');
  expect(utils.getRepDatePickrData('.out', 'S_Date')).toBe('2024-01-01');
  expect(utils.getData('Row', 1, 'Row_Date')).toBe('2023-06-01');
  document.body.insertAdjacentHTML(
    'beforeend',
    table('entityname="Row"', '') + table('entityname="Row" id="own"', '<i id="brought"></i>'),
  );
  // The copy is shallow, so it is an empty row without a second `#brought`. It moves the picker to
  // the second row of its own table, and the date of row 1 is expected although other tables of
  // the same entity stand before it.
  element('#own').prepend(element('#own .veskselectedelm').cloneNode());
  expect(utils.getRepDatePickrData('#brought', 'Row_Date')).toBe('2023-06-01');
  state.localFormData.Row = [{}];
  // A row without the date and a row that does not exist both give null.
  expect([0, 1].map((index) => utils.getData('Row', index, 'Row_Date'))).toEqual([null, null]);
});

test('sections and the cards of scripts open and fold, and the script of the page hears of each', () => {
  const hooks = { pageInitShow: vi.fn(), onCardShown: vi.fn(), onCardHidden: vi.fn() };
  Object.assign(window, hooks);
  showPage('<details class="card" id="one"></details><details class="card" id="two" open></details>');
  // This card is no `details` element; `afterExpandAll` finds it by its toggle link and has to
  // change its classes itself.
  element('form').insertAdjacentHTML(
    'beforeend',
    `<div class="card" id="brought"><a data-toggle="collapse"><i class="acc-total"></i><i class="acc-buttons"></i>
      <i class="acrdIcon"></i></a><p class="ac_normal"></p></div>`,
  );
  const [one, two, brought] = Array.from(document.querySelectorAll('.card'));
  const looks = () =>
    Array.from(document.querySelectorAll('#brought, #brought *'), (part) =>
      [part.className, part.getAttribute('aria-expanded')].filter(Boolean).join(' '),
    );
  utils.afterExpandAll();
  expect(hooks.pageInitShow).toHaveBeenCalledOnce();
  // Cards are handled from last to first, with two calls each. For `two`, open already, and for
  // `brought`, `setCardsOpen` calls the hook directly. For `one` it only sets `open`, so one of
  // the two calls has to come from the opening itself.
  expect(hooks.onCardShown.mock.calls.flat()).toEqual([brought, brought, two, two, one, one]);
  expect(document.querySelectorAll('details[open]')).toHaveLength(2);
  expect(looks()).toEqual([
    'card card-open-border',
    'true',
    'acc-total disp-none',
    'acc-buttons',
    'acrdIcon-down',
    'ac_open',
  ]);
  utils.onHideBSCollapse('#one');
  utils.onHideBSCollapse('#brought');
  // A single card gets one call, because the second is made only when all cards are turned
  // together.
  expect(hooks.onCardHidden.mock.calls.flat()).toEqual([one, brought]);
  expect(looks()).toEqual(['card', 'false', 'acc-total', 'acc-buttons disp-none', 'acrdIcon', 'ac_normal']);
});

test('rows without an answer go from the tables of scripts that ask for it', () => {
  // The first row of `Row` holds just a zero and the code that its input names as `default-value`,
  // and such a row counts as unanswered.
  showPage(table('entityname="Own"', ''), {
    Own: [{}],
    Row: [{ Row_A: 0, Row_Code: '91' }, { Row_A: 5 }],
    All: [{}],
  });
  const row = '<p class="veskselectedelm"><input formcontrolname="Row_Code" default-value="91"></p>';
  const brought = (attributes: string) =>
    `<div class="corvaneqivcmp_repeativetemplate" ${attributes}>${row.repeat(2)}</div>`;
  document.body.insertAdjacentHTML(
    'beforeend',
    brought('entityname="Row" filter-empty-rows="true" id="row"') + brought('entityname="All"'),
  );
  utils.filterEmptyRows();
  // Only the table marked with `filter-empty-rows` puts its rows into the working copy. `Own` and
  // `All` have an empty row too, but do not ask for it.
  expect(state.localFormData).toEqual({ Row: [{ Row_A: 5 }] });
  expect(element('#row').children).toHaveLength(1);
});

test('rows of several entities are shown in one table, once, and go back to where they came from', () => {
  showPage(table('entityname="All" replica_ents="One.x, Two"', ''));
  // `One_Note` holds the name of a field as its value, which shows that renaming fields between
  // entities must leave values alone.
  const rows = { All: [{ All_Amt: 1 }], One: [{ One_Amt: 2, One_Note: 'One_Amt' }] };
  // The rows are cloned so that merging cannot change the ones compared at the end.
  Object.assign(state.localFormData, structuredClone(rows));
  utils.mergeEntityData();
  utils.mergeEntityData();
  // One own row and one from `One` make two; the second merge must not add the row of `One` again.
  expect(state.localFormData.All).toHaveLength(2);
  expect(utils.seperateEntityData()).toEqual(rows);
});
