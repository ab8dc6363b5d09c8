// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { element, isShown, showPage, shownOf } from '../test-page';
import { currentReturn } from '../brenn-core/return-state';
import * as switches from './switches';

// The year test replaces the clock. Restoring it in a hook also works when that test fails, so the
// faked date cannot leak into later tests.
afterEach(() => void vi.useRealTimers());

test('no comma follows the last part of an address', () => {
  // A part counts only if it holds an element with both `entityname` and `name`. The comma's span
  // has no `entityname`, which tells it apart from a value.
  const part = (id: string, text: string) =>
    `<p class="vesk_address_field_div" id="${id}"><b entityname="A" name="${id}">${text}</b><span>,</span></p>`;
  // A blank and the placeholder `select` both count as empty, so City becomes the last part and
  // loses its comma.
  showPage(`<div class="vesk_address_div">${part('Flat', '12')}${part('Road', ' ')}${part('City', 'Pune')}
    ${part('State', 'select')}</div>`);
  switches.removeCommaInAddress();
  expect(shownOf('p')).toEqual(['Flat', 'City']);
  expect([isShown('#Flat span'), isShown('#City span')]).toEqual([true, false]);
});

// Option 3 of 2024 opens at the first midnight of 2025; the first two rows test both sides of that
// limit.
test.each([
  ['2024', '2024-12-31', '12'],
  ['2024', '2025-01-01', '123'],
  ['2025', '2025-06-01', '12'],
  ['2026', '2025-06-01', '0123'],
  ['2023', '2025-06-01', ''],
])('the year %s offers on %s the options %s', (year, today, open) => {
  // A date with a time but no zone is read as local time, like the limit in `optionsOpenIn`. A
  // date alone would be read as UTC and could miss the limit by hours.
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
  // The first drop-down keeps its option at index 0 whatever the year. `12` therefore gives `012`
  // and `12`, and an empty string gives `0` and nothing.
  expect(offered).toEqual([open.startsWith('0') ? open : `0${open}`, open]);
});

// 13 swaps the first two paragraphs, while 11 leaves them as drawn. The text `21` must match like
// a number.
test.each([
  [13, ['for', 'radios']],
  ['21', ['not', 'updated']],
  [11, ['not', 'radios']],
])('under the section %s the page shows %j', (code, shown) => {
  showPage(
    `<p class="vesk_statisfy_retification" id="for" style="display: none"></p>
    <p class="vesk_statisfy_retification_not" id="not"></p>
    <p class="vesk_verify_radtiobtns" id="radios"></p><p class="icon_enable_on_139_8a" id="updated"></p>`,
    { ReturnFileSec_IncomeTaxSec: code },
  );
  switches.isSucessRetificationPage();
  expect(shownOf('p')).toEqual(shown);
});

test('an updated return answers the questions on high spending with no', () => {
  showPage(
    `<b class="vesk_ques_status" id="one" entityname="S" name="Flag">Yes</b><b class="vesk_ques_status" id="two"></b>
    <p class="blockdiv" id="block"></p><input class="vesk_ques_amount_textboxes" formcontrolname="S_Amt">
    <div class="corvaneqivcmp_repeativetemplate" entityname="clauseiv7provisio139iDtls"></div>`,
    { S_Flag: 'Y', S_Amt: 5, clauseiv7provisio139iDtls: [{ a: 1 }, { a: 2 }] },
  );
  switches.hideandShowofDivBasedOn1398a('21');
  // All answers are hidden before the first is shown again. Only its text becomes No: S_Flag stays
  // `Y`, so the later call with 11 can restore Yes.
  expect([shownOf('b, p'), element('#one').textContent]).toEqual([['one'], 'No']);
  expect(currentReturn()).toMatchObject({ S_Amt: null, clauseiv7provisio139iDtls: [{}] });
  switches.hideandShowofDivBasedOn1398a(11);
  expect([shownOf('b, p'), element('#one').textContent]).toEqual([['one', 'two', 'block'], 'Yes']);

  // The `Y` in SeventhProvisio139 adds the proviso keys to the cleared ones; otherwise only the
  // questions become null.
  const answers = { FilingStatus_clauseiv7provisio139i: 'Y', SeventhProvisio139: 'Y' };
  const fields = Object.keys(answers).map((key) => `<input formcontrolname="${key}">`);
  showPage(fields.join(''), { ReturnFileSec: '21', ...answers });
  switches.applychangesFor1398A();
  expect(currentReturn()).toMatchObject({
    FilingStatus_clauseiv7provisio139i: null,
    SeventhProvisio139: null,
  });
});

test('several fields take one value; a yes fixes them', () => {
  const page = showPage('<div><input type="checkbox" formcontrolname="S_A"></div>');
  const seen = () => [element('div').classList.contains('grayOn'), page.sheet.control('S_A').disabled];
  const set = (value: unknown, ...more: boolean[]) => {
    switches.setSameInputValueBySelectors(['input'], value, ...more);
    return seen();
  };
  // The calls act on one field in turn: 0 counts as a no and greys its part, 1 as a yes that
  // removes the grey. `doNotDisable` keeps the field enabled until the last call.
  expect([set(false), set(0, true), set(1, true, true), set(true, true)]).toEqual([
    [false, false],
    [true, false],
    [false, false],
    [false, true],
  ]);
});

test('what is typed into one editor of donations stands in the others too', () => {
  const editor = (entity: string) => `<div mappedrepetitve_modal="${entity}">
    <input formcontrolname="${entity}_Name" entityname="${entity}" name="Name"></div>`;
  const page = showPage(editor('A') + editor('B'), { A_Name: 'Asha' });
  // This entity selects the source editor. The fields are then paired by `name`, which both
  // editors share.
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
  switches.showHideContentByFeildVal();
  expect(isShown('i')).toBe(shown);
});
