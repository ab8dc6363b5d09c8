// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { element, isShown, showPage } from '../test-page';
import { startReturn, state } from '../brenn-core/return/return-state';
import { runPageScript } from './frame';
import contact from './fy_ITR7/general1_itr7/edit_contact_ITR7';
import summary from './fy_ITR7/one_page_modules_itr7/Return_Summary_ITR7';
import specialIncome from './fy_ITR7/one_page_modules1_itr7/schedule_si_itr7';
import assets from './not-drawn/fy_ITR7/schedule_cg_itr7/Edit_Long_Term_itr7';
import accrual from './not-drawn/fy_ITR7/schedule_cg_itr7_2/accrual_receipt_of_CG_7';
import deemedGains from './not-drawn/fy_ITR7/schedule_cg_itr7_2/cg_amnt_deemed_add_page_7';
import houses from './fy_ITR7/schedule_hp_itr7/Add_house_property_ITR7';
import addOther from './fy_ITR7/schedule_os_itr7/Add_Income_Special_OS_ITR7';
import editOther from './not-drawn/fy_ITR7/schedule_os_itr7/Edit_Income_Special_OS_ITR7';
import toggles from './not-drawn/toggle-div';

/**
 * The event has to bubble, because `onChangeIn` listens on the page element and not on the field
 * itself.
 */
const change = (selector: string, value: string) => {
  element(selector).value = value;
  element(selector).dispatchEvent(new Event('change', { bubbles: true }));
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startReturn({ itrType: 'itr7' });
});

// `loadPageData` throws here, so its error is caught by the inner `try` of the frame and logged
// alone, without the “Error in” prefix.
test('the frame always ends, and a replaced function comes back with the next page', () => {
  const shared = window.clearDivDataFromForm;
  const load = vi.spyOn(window, 'loadPageData').mockImplementation(() => {
    throw new Error('no page');
  });
  runPageScript('edit_contact_ITR7', contact);
  // The second run checks that a replacement made twice in a row still gives way to the shared
  // function later.
  runPageScript('edit_contact_ITR7', contact);
  expect(window.clearDivDataFromForm).not.toBe(shared);
  expect(console.error).toHaveBeenCalledWith(new Error('no page'));
  expect(console.log).toHaveBeenLastCalledWith('edit_contact_ITR7 scripts loading ended..!');
  // Without a script the frame defines an empty set of hooks, and that alone has to bring the
  // shared function back.
  runPageScript('select_status');
  expect(window.clearDivDataFromForm).toBe(shared);
  expect(load).toHaveBeenCalledTimes(3);
  // A script that throws is caught by the outer `try`, which adds the name of the page. The
  // closing log comes after both, so it is still written.
  runPageScript('broken', () => {
    throw new Error('broken');
  });
  expect(console.error).toHaveBeenCalledWith('Error in broken script :: ', new Error('broken'));
  expect(console.log).toHaveBeenLastCalledWith('broken scripts loading ended..!');
});

test('a foreign income finds the last relief of its country', () => {
  const { compareFieldsAndSendIndex } = summary();
  // With no row to compare, the given index comes back.
  expect(compareFieldsAndSendIndex(4)).toBe(4);
  const rows = (table: string, ...names: unknown[]) =>
    names.map((name) => ({ [`${table}_CountryName`]: name }));
  state.formData.ScheduleFSIDtls = rows('ScheduleFSIDtls', 'Nepal', 'Chad', undefined);
  expect(compareFieldsAndSendIndex(1)).toBe(1);
  state.formData.ScheduleTR = rows('ScheduleTR', 'Nepal', 'Nepal', null, '');
  // Nepal is at 0 and 1 in `ScheduleTR`, so index 0 gives 1, the last match. Chad has no relief
  // and keeps 1. The missing country at 2 counts as null and matches the null at 2, not the empty
  // string at 3. Row 7 does not exist, so 7 is returned.
  expect([0, 1, 2, 7].map(compareFieldsAndSendIndex)).toEqual([1, 1, 2, 7]);
});

// Answers stay only if the section is in `WITH_PROVISO` and the flag is not N. Section 12 loses
// them in spite of its Y, and a missing section is compared as the text “undefined”, which is not
// in the list.
test.each([
  ['23CV', 'Y', 'Y'],
  ['23CV', 'N', null],
  ['12', 'Y', null],
  [undefined, undefined, null],
])('with section %s and the proviso %s the answers on it are %s', (section, flag, left) => {
  // One plain key and one with the `OtherDetailsFor7_` prefix are set, since each answer is
  // cleared under both names.
  Object.assign(state.formData, {
    FilingStatus_SecExemptionClaimed: section,
    SecPrivisoSec10of23COr130f10Flag: flag,
    Clause15Sec2ProvisioFlag: 'Y',
    OtherDetailsFor7_SubSec1Sec12AViolateFlag: 'Y',
  });
  summary().setNullToOtherDetailsFor7Ents();
  expect(state.formData).toMatchObject({
    Clause15Sec2ProvisioFlag: left,
    OtherDetailsFor7_SubSec1Sec12AViolateFlag: left,
  });
});

// The pages are added only if `enablePages` already exists, so this also relies on `startReturn`
// providing that list, empty.
test('confirmed pages open others, each once', () => {
  const { confirmAndEnablePages } = specialIncome();
  confirmAndEnablePages();
  confirmAndEnablePages();
  const { confirmPages, enablePages } = state.formData.prefillDataConfirmedPages as Record<string, string[]>;
  expect(confirmPages).toEqual([]);
  expect(enablePages).toHaveLength(17);
  expect(new Set(enablePages).size).toBe(17);
});

test('a link shows and hides its part', () => {
  showPage('<a class="showLink">Show details</a><p id="part" style="display: none"></p>');
  const { toggleDiv } = toggles();
  const link = element('a');
  // The handler finds the link through `event.target` and swaps just one word of its text, so
  // “details” has to survive both clicks.
  link.addEventListener('click', (event) => toggleDiv(event, 'part'));
  link.click();
  expect([link.textContent, link.className, isShown('#part')]).toEqual(['Hide details', 'hideLink', true]);
  link.click();
  expect([link.textContent, link.className, isShown('#part')]).toEqual(['Show details', 'showLink', false]);
});

test('rows with nothing but initial values go', () => {
  const row = (...values: unknown[]) => ({ ...values });
  // The 5 keeps the first row although its other value is a placeholder. `false` is not among the
  // empty values, so it counts as an entry too.
  const kept = [row('-- Select Category --', 5), row(false)];
  // The first row holds only empty values, and `{}` has no values at all, so both go. The kept
  // rows stay in their order.
  state.formData.OthersGrossDtls = [row('0', 'select', ''), kept[0], {}, kept[1]];
  addOther().removeDefaultObject();
  expect(state.formData.OthersGrossDtls).toEqual(kept);
  // A table that is not in the form data is skipped and not created as an empty list.
  expect(state.formData).not.toHaveProperty('NRIDTAADtlsSchOS');
});

test('the error list leads to the kind of income that holds the field', () => {
  showPage(`<select class="rect_cond_dropdown"><option>a<option>b</select>
    <div class="vesk_rect_data_div" dropdown_val="b"><input formcontrolname="E_Amt"></div>
    <div class="vesk_rect_data_div"><input formcontrolname="E_Other"></div>`);
  const { setCondDropdownOnRect } = editOther();
  // The part around this field has no `dropdown_val`, so the function returns early and the path
  // is kept. For `E_Amt` the kind is b, which is selected before the path is emptied.
  state.errPath = 'E_Other';
  setCondDropdownOnRect();
  expect(state.errPath).toBe('E_Other');
  state.errPath = 'E_Amt';
  setCondDropdownOnRect();
  expect([element('select').value, state.errPath]).toEqual(['b', '']);
});

// Each key takes another way: `House_Rent` has a control, `Sum_Total` has only an element named by
// its second half, and `TenantDetails` is a table.
test('answers of a house are taken back', () => {
  showPage(`<input formcontrolname="House_Rent" value="5"><span name="Total">7</span>
    <input formcontrolname="Other_Total" name="Total" id="other">`);
  state.localFormData = { House_Rent: 5, Sum_Total: 7, TenantDetails: [{}] };
  state.formData.PropertyDetails = [{ TenantDetails_NameofTenant: 'Asha', PropertyDetails_Share: 50 }];
  const { removeFromlocal, clearUnReletedData } = houses();
  removeFromlocal(['House_Rent', 'Sum_Total', 'TenantDetails']);
  // The span becomes 0, but the input that is also named `Total` is left alone, because it is a
  // control with a key of its own.
  expect([element('input').value, element('span').textContent, element('#other').value]).toEqual([
    '',
    '0',
    '',
  ]);
  // A cleared control leaves null, a key without a control is deleted, and the table stays as an
  // empty list.
  expect(state.localFormData).toEqual({ House_Rent: null, TenantDetails: [] });
  clearUnReletedData();
  expect(state.formData.PropertyDetails).toEqual([{ PropertyDetails_Share: 50 }]);
});

test('the table of a house begins again with one empty row', () => {
  // The default 91 differs from the stored 977, so the result shows that the remaining row is a
  // new one and not an old one kept.
  const row = '<div class="veskselectedelm"><input formcontrolname="Own_Code" default-value="91"></div>';
  showPage(`<div class="corvaneqivcmp_repeativetemplate" id="table" entityname="Own">${row}${row}</div>`, {
    Own: [{ Own_Code: '977' }, { Own_Code: '977' }],
  });
  houses().reSetTempate('table');
  expect(state.localFormData.Own).toEqual([{ Own_Code: '91' }]);
});

test('dates and gains of a long-term asset', () => {
  const { returnStartDate, monthAndDateDifference, SCGOnImmovableProperty } = assets();
  state.formData.ITR_AllConstants_ITR1_financialYearStartDate = '01/04/2023';
  state.formData.ITR_AllConstants_ITR_financialYearEndDate = '31/03/2024';
  const bounds = (day: string) =>
    Object.values(returnStartDate(0, 0, {}, new Date(`${day}T10:30`))).map((date) => date?.toDateString());
  // The time of 10:30 is cut off before the comparison. Otherwise the last day of the year would
  // count as past its end. In the year only a start date is set, hence one value.
  expect(bounds('2024-03-31')).toEqual(['Sun Mar 31 2024']);
  expect(bounds('2022-06-15')).toEqual(['Sat Apr 01 2023', 'Sun Mar 31 2024']);
  // With a time but no zone the text is read as local time. A bare date would be read as UTC and
  // could fall on another day.
  const day = (text: string) => new Date(`${text}T00:00`);
  const apart = (from: string, to: string) => monthAndDateDifference(day(from), day(to));
  // The days would be 10 - 15 + 1 = -4, which is raised to 0.
  expect(apart('2023-04-15', '2023-04-10')).toEqual({ months: 0, days: 0 });
  // Both ends count: 31 - 1 + 1 = 31 days.
  expect(apart('2023-04-01', '2024-03-31')).toEqual({ months: 11, days: 31 });
  showPage('<input entityname="Gain" name="Left">');
  const left = [
    [-5000, 100],
    [5000, 6000],
    [5000, '1,000'],
  ].map((amounts) => {
    SCGOnImmovableProperty(element('input'), amounts[0], amounts[1]);
    return state.localFormData.Gain_Left;
  });
  // The loss passes unchanged, 5000 - 6000 stops at 0, and “1,000” is read as 1000, which leaves
  // 4000.
  expect(left).toEqual([-5000, 0, 4000]);
});

test('an address asks for what its country has', () => {
  showPage(`<div class="country_details_div">
    <select valpr="CountryCode"><option>select<option>91<option>977</select>
    <div class="pincode_div"><input formcontrolname="A_Pin" value="110001"></div><div class="zipcode_div"></div>
    <div class="dropdown_for_india_div"><input formcontrolname="A_State" value="09"></div>
    <div class="show_otherthan_india"><input formcontrolname="A_StateAbroad"></div></div>`);
  // The call is made for its binding, not for the hooks it returns. It has to follow `showPage`,
  // because the listener is attached to the page that exists at that moment.
  assets();
  const parts = ['.pincode_div', '.zipcode_div', '.dropdown_for_india_div', '.show_otherthan_india'];
  change('select', '91');
  expect(parts.map(isShown)).toEqual([true, false, true, false]);
  change('select', '977');
  expect(parts.map(isShown)).toEqual([false, true, false, true]);
  // Parts that are hidden are also emptied, so the PIN code and the Indian state are gone. The
  // state abroad shows a text, while the working copy holds just its code 99.
  expect(Array.from(document.querySelectorAll('input'), ({ value }) => value)).toEqual([
    '',
    '',
    '99-Foreign',
  ]);
  expect(state.localFormData).toMatchObject({ A_StateAbroad: '99' });
  expect(element('.show_otherthan_india input').disabled).toBe(true);
});

test('a pop-up of deemed gains is emptied and filled', () => {
  showPage(`<div class="modal" id="short-popup"><input entityname="G" name="Amt"><label entityname="G" name="Year"></label></div>
    <input name="UnutilizedStcgFlag">`);
  const { bindExternalValue, clearCGmodal } = deemedGains();
  const asked = vi.fn();
  element('[name="UnutilizedStcgFlag"]').addEventListener('change', asked);
  state.localFormData = { G_Amt: 5, G_Year: '2021' };
  // A label is filled only while it is empty, whereas an input is overwritten.
  bindExternalValue({}, 'short-popup');
  expect([element('.modal input').value, element('.modal label').textContent]).toEqual(['5', '2021']);
  // Any element inside the pop-up will do, since the function looks for the `.modal` around it.
  // The id `short-popup` decides that `UnutilizedStcgFlag` gets the change event; another pop-up
  // would send it to `UnutilizedLtcgFlag`.
  clearCGmodal(element('.modal label'));
  expect(element('.modal input').value).toBe('');
  expect(asked).toHaveBeenCalledOnce();
});

// The state code may be text or a number, as it is compared as text. With 27 the function returns
// before it touches a field.
test.each([
  ['99', '977'],
  [99, '977'],
  ['27', ''],
])('with the state %j the dialling code shown is %j', (Address_StateCode, shown) => {
  // Only one of the three fields is on the page, and the others are passed over.
  showPage('<input id="corvaneqivcmp_textbox_53">', { Address_StateCode, Address_CountryCodeMobile: 977 });
  accrual().setStdCodeIfForeign();
  expect(element('#corvaneqivcmp_textbox_53').value).toBe(shown);
});
