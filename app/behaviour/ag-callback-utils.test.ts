// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage, shownOf } from '../test-page';
import { state } from '../brenn-core/return-state';
import { agCallbackUtils as utils } from './ag-callback-utils';

const table = (attributes: string, fields: string) =>
  `<div class="corvaneqivcmp_repeativetemplate" ${attributes}><div class="veskselectedelm">${fields}</div></div>`;

test('what a row has chosen can be chosen in no other, unless the drop-down allows it', () => {
  const select = (className = '', attributes = '') =>
    `<select class="disableOptionSelected ${className}" entityname="Row" valpr="Kind" ${attributes}>
      <option>A<option selected>B<option>C</select>`;
  const told = vi.fn();
  Object.assign(window, { told });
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
  expect(used).toEqual([['A', 'B'], ['B'], ['A']]);
  expect(told).toHaveBeenCalledExactlyOnceWith(dropdowns[2]);
});

test('empty rows are dropped; a table that nobody has touched stays as it is', () => {
  const row = '<input formcontrolname="Row_Name"><input formcontrolname="Row_Code" default-value="91">';
  showPage(
    table('entityname="Row" filter-empty-rows="true"', row) +
      table('entityname="Zero" filter-empty-rows="true" iszerovalue="true"', '') +
      table('entityname="Other" filter-empty-rows="true"', ''),
    { Other: [{}] },
  );
  Object.assign(state.localFormData, {
    Row: [{ Row_Name: 'Asha' }, { Row_Name: 0, Row_Code: '91' }],
    Zero: [{ Zero_Amt: 0 }, { Zero_Amt: null }],
  });
  utils.filterEmptyRows();
  expect(state.localFormData).toEqual({
    Row: [{ Row_Name: 'Asha', Row_Code: '91' }],
    Zero: [{ Zero_Amt: 0 }],
  });
  expect(utils.filterEachArray()).toEqual([]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const damaged = [{ Row_Name: 'Asha' }, null] as never[];
  expect(utils.filterEachArray(damaged)).toEqual(damaged);
});

test('a date picker asks for the stored value of its own row', () => {
  showPage(table('entityname="Row"', '<i class="in"></i>') + '<i class="out"></i>', {
    Row: [{ Row_Date: '2023-05-01' }, { Row_Date: '2023-06-01' }],
    S_Date: '2024-01-01',
  });
  expect(utils.getRepDatePickrData('.nowhere', 'Row_Date', 'else')).toBe('else');
  expect(utils.getRepDatePickrData('.in', 'Row_Date')).toBe('2023-05-01');
  expect(utils.getRepDatePickrData('.out', 'S_Date')).toBe('2024-01-01');
  expect(utils.getData('Row', 1, 'Row_Date')).toBe('2023-06-01');
  state.localFormData.Row = [{}];
  expect([0, 1].map((index) => utils.getData('Row', index, 'Row_Date'))).toEqual([null, null]);
});

test('sections open and fold with all that shows their state', () => {
  const hooks = { pageInitShow: vi.fn(), onCardShown: vi.fn(), onCardHidden: vi.fn() };
  Object.assign(window, hooks);
  showPage(`<div class="card"><a data-toggle="collapse"><i class="acrdIcon"></i><b class="acc-total" id="total"></b>
    <b class="acc-buttons" id="buttons"></b></a><p class="ac_normal"></p></div><div class="card" id="plain"></div>`);
  const seen = () => [
    element('a').getAttribute('aria-expanded'),
    shownOf('b'),
    element('i').className,
    element('p').className,
    element('.card').classList.contains('card-open-border'),
  ];
  utils.afterExpandAll();
  expect(seen()).toEqual(['true', ['buttons'], 'acrdIcon-down', 'ac_open', true]);
  expect(hooks.pageInitShow).toHaveBeenCalledOnce();
  expect(hooks.onCardShown.mock.calls).toEqual([[element('.card')], [element('.card')]]);
  utils.afterCollapseAll();
  expect(seen()).toEqual(['false', ['total'], 'acrdIcon', 'ac_normal', false]);
  expect(hooks.onCardHidden).toHaveBeenCalledTimes(2);
});

test('rows of several entities are shown in one table, once, and go back to where they came from', () => {
  showPage(table('entityname="All" replica_ents="One.x, Two"', ''));
  const rows = { All: [{ All_Amt: 1 }], One: [{ One_Amt: 2, One_Note: 'One_Amt' }] };
  Object.assign(state.localFormData, structuredClone(rows));
  utils.mergeEntityData();
  utils.mergeEntityData();
  expect(state.localFormData.All).toHaveLength(2);
  expect(utils.seperateEntityData()).toEqual(rows);
});

test('the button to a new row says whether there are others', () => {
  showPage(
    `${table('entityname="Row" id="rows"', '')}<button update-page-data="rows"></button>
    <p class="vesk_hideif_repsize_zero" id="some"></p><p class="vesk_showif_repsize_zero" id="none"></p>`,
    { Row: [{}] },
  );
  const seen = () => {
    utils.addAnotherButtForRepetative('#rows');
    return [element('button').textContent, ...shownOf('p')];
  };
  expect(seen()).toEqual(['Add Another', 'some']);
  state.localFormData.Row = [];
  expect(seen()).toEqual(['Add Details', 'none']);
});
