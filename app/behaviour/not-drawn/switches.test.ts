// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { element, isShown, showPage, shownOf } from '../../test-page';
import { currentReturn } from '../../brenn-core/return/return-state';
import * as switches from './switches';

afterEach(() => void vi.useRealTimers());

test('no comma follows the last part of an address', () => {
  const part = (id: string, text: string) =>
    `<p class="vesk_address_field_div" id="${id}"><b entityname="A" name="${id}">${text}</b><span>,</span></p>`;
  // Road holds only a space and State the placeholder select, so both count as empty. City thus is
  // the last filled part and loses its comma, although State follows it in the markup.
  showPage(`<div class="vesk_address_div">${part('Flat', '12')}${part('Road', ' ')}${part('City', 'Pune')}
    ${part('State', 'select')}</div>`);
  switches.removeCommaInAddress();
  expect(shownOf('p')).toEqual(['Flat', 'City']);
  expect([isShown('#Flat span'), isShown('#City span')]).toEqual([true, false]);
});

// The third option for 2024 opens when 2025 begins: it is closed on 31 December and open on 1
// January. A 0 in the last column means that the first option is open in both drop-downs, as for
// 2026.
test.each([
  ['2024', '2024-12-31', '12'],
  ['2024', '2025-01-01', '123'],
  ['2025', '2025-06-01', '12'],
  ['2026', '2025-06-01', '0123'],
  ['2023', '2025-06-01', ''],
])('the year %s offers on %s the options %s', (year, today, open) => {
  // Without a zone the time is local midnight, like the limit that optionsOpenIn builds.
  vi.useFakeTimers({ now: new Date(`${today}T00:00`) });
  const dropdown = '<select class="dependentDropdown"><option>0<option>1<option>2<option>3</select>';
  showPage(`<select class="yearDropdown"><option>${year}</select>${dropdown}${dropdown}`);
  element('.yearDropdown').dispatchEvent(new Event('change', { bubbles: true }));
  const offered = Array.from(
    document.querySelectorAll<HTMLSelectElement>('.dependentDropdown'),
    ({ options }) =>
      Array.from(options)
        .map(({ disabled, value }) => (disabled ? '' : value))
        .join(''),
  );
  // The first drop-down keeps its option at index 0 open for every year, so 2023 gives 0 there and
  // nothing in the second.
  expect(offered).toEqual([open.startsWith('0') ? open : `0${open}`, open]);
});

test('what is typed into one editor of donations stands in the others too', () => {
  const editor = (entity: string) => `<div mappedrepetitve_modal="${entity}">
    <input formcontrolname="${entity}_Name" entityname="${entity}" name="Name"></div>`;
  const page = showPage(editor('A') + editor('B'), { A_Name: 'Asha' });
  // The source is the editor that has a field of this entity. Without a match nothing would be
  // copied.
  Object.assign(page, { _RTEntityName: 'A' });
  switches.copyDataFromOneDivTOAnotherIn80G();
  expect(currentReturn().B_Name).toBe('Asha');
});

test.each([
  ['12', true],
  ['0', false],
  ['-5', false],
  ['', false],
])('a percent sign behind %j: %s', (text, shown) => {
  showPage(`<div class="vesk_parent_forperc"><b class="vesk_perc_valfeild" name="P">${text}</b>
    <i class="vesk_perc_symbol">%</i></div>`);
  // The sign depends on a number greater than zero, so an empty value is treated like 0.
  switches.showHideContentByFeildVal();
  expect(isShown('i')).toBe(shown);
});
