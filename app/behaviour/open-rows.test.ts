// @vitest-environment happy-dom
/** The results of functions that formulas and scripts call by name while a row of a real page is open. */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '../test-globals';
import { ruleState } from '../../engine/rules/state';
import type { PageData } from '../../form/define';
import { files, stateOn } from '../../scenarios/prepare';
import type { Control } from '../brenn-core/return/form';
import { prepareRowPage } from '../brenn-core/return/place';
import { currentReturn, startReturn } from '../brenn-core/return/return-state';
import { ReturnPage } from '../return-page/page/return-page';
import type { Table } from '../return-page/page/table';

// The state of the rules is shared by all tests here and is set once, for a fixed day.
beforeAll(() => void Object.assign(ruleState, stateOn('2024-07-15')));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * The given data comes last, so a test can also replace the type or the year.
 */
const begin = (formData: object) =>
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ITR_AllConstants_FormType: 'itr7', ...formData });

/** Opens a page of the form, or the page of a row; the index -1 adds a row. */
function open(page: string, table?: string, index = -1) {
  // The row has to be chosen before the page is constructed, because the page takes its values
  // from that row. Pages that don't belong to a row skip this.
  if (table) prepareRowPage(table, index);
  const shown = new ReturnPage(files[`json/pages/fy_ITR7/${page}.json`] as PageData);
  const type = (key: string, value: unknown) => (shown.form.controls[key] as Control).type(value);
  // Controls are looked up at each call, not when the page opens, so the functions reach what the
  // form holds at that moment.
  return { type, table: (name: string) => shown.form.controls[name] as Table };
}

/**
 * Formulas separate the entity and the field with a dot, while the records below join them with an
 * underscore.
 */
const AMOUNT = 'TaxPayment.Amt';
const CHALLAN = 'TaxPayment.SrlNoOfChaln';
const challans = ['101', '102', '103'].map((TaxPayment_SrlNoOfChaln) => ({
  TaxPayment_SrlNoOfChaln,
  TaxPayment_Amt: 125000,
}));

test('a row that is being added does not count yet, and is no other row', () => {
  begin({ TaxPayment: challans });
  const { type } = open('taxes_paid_itr7/add_it_itr7', 'TaxPayment');
  type('TaxPayment_Amt', 1000);
  type('TaxPayment_SrlNoOfChaln', '104');
  const { KeltoUtills, Arrays } = window;
  // These are four ways to ask whether a number occurs in the table. The first is told which row
  // is open, so that it can leave that row out.
  const isThere = (number: string) => [
    KeltoUtills.arrayContainsWithIndex(CHALLAN, number, KeltoUtills.getRepEditIndex('TaxPayment')),
    KeltoUtills.isDuplicatePanInSameBlock('TaxPayment', CHALLAN, number, -1),
    KeltoUtills.hasDuplicateValues(['TaxPayment'], CHALLAN, number),
    Arrays.contains(`#@{${CHALLAN}}`, number),
  ];
  // The number 104 stands only in the open row, so none of the four finds it. The number 103 is
  // stored once: three find it, but hasDuplicateValues still answers false.
  expect([isThere('104'), isThere('103')]).toEqual([
    [false, false, false, false],
    [true, true, false, true],
  ]);
  // Three stored rows of 125000 make 375000, without the 1000 typed into the new row. The next
  // function adds the amount it is given, which makes 376000.
  expect([KeltoUtills.arraySum('TaxPayment', AMOUNT), Arrays.sum(`#@{${AMOUNT}}`)]).toEqual([375000, 375000]);
  expect(KeltoUtills.arrayCheckFieldPersentage('TaxPayment', AMOUNT, 1000)).toBe(376000);
  expect(KeltoUtills.repitativeCount('TaxPayment')).toBe(3);
});

const SHARE = 'CoOwners_PercentShareProperty';
const owned = (...shares: number[]) => ({
  PropCoOwnedFlg: 'Y',
  CoOwners: shares.map((share) => ({ [SHARE]: share })),
});

test('sums over nested tables know what is typed into the row around them', () => {
  const sum = () => window.KeltoUtills.arraySumByFieldsValues('PropertyDetails.CoOwners', '{}', SHARE);
  begin({ PropertyDetails: [owned(20, 30), owned(5)] });
  const property = open('schedule_hp_itr7/edit_house_property_itr7', 'PropertyDetails', 0);
  // The sum runs over the co-owners of both properties: 20 + 30 + 5.
  expect(sum()).toBe(55);
  property.table('CoOwners').edit(0);
  // The edited row drops out of the sum with its old share and its new one, which leaves 30 + 5.
  property.type(SHARE, 25);
  // The formula includes the share that is being typed.
  expect(sum()).toBe(35);
  // These two look only at the property that is open. The sum leaves out the row in the editor and
  // gives 30, but the count still includes it.
  const { arraySum, repitativeCount } = window.KeltoUtills;
  expect([arraySum('CoOwners', SHARE), repitativeCount('CoOwners')]).toEqual([30, 2]);
  // Cancelling discards the typed 25. The rows set next replace those of the open property before
  // it is saved, and the sum already uses them: 25 + 30 + 5.
  property.table('CoOwners').editor.peek()!.cancel();
  window.setDataAngRepetative('CoOwners', [{ [SHARE]: 25 }, { [SHARE]: 30 }]);
  expect(sum()).toBe(60);

  begin({ PropertyDetails: [owned(5)] });
  // This property is not stored yet, but the co-owners in its nested table count all the same: 5 +
  // 40. A plain field of a row being added would not.
  const added = open('schedule_hp_itr7/Add_house_property_ITR7', 'PropertyDetails');
  added.type('PropCoOwnedFlg', 'Y');
  window.setDataAngRepetative('CoOwners', [{ [SHARE]: 40 }]);
  expect(sum()).toBe(45);
});

// The first sale comes more than 22 years after the purchase, the second less than ten months
// after it. Both open on the same page, so the result has to come from the dates and not from the
// page.
test.each([
  ['SaleofLandBuildLtcgType', '2001-04-01', true],
  ['SaleofLandBuildStcgType', '2023-04-01', false],
])('a sale of %s that is edited is long-term: %s', (table, bought, isLongTerm) => {
  const sale = { [`${table}_DateofPurchase`]: bought, [`${table}_DateofSale`]: '2024-01-15' };
  begin({ [table]: [sale] });
  open('schedule_cg_itr7/Edit_Long_Term_itr7', table, 0);
  expect(window.KeltoUtills.isLTCG()).toBe(isLongTerm);
});

test('a page has the fields of its lists, also of one that is still empty', () => {
  begin({});
  open('one_page_modules_itr7/schedule_ai_itr7');
  // The field is taken from the page's own first table, so its name is sure to belong to the page
  // although the return has no rows. The amount of a tax payment belongs to a different page.
  const { fields } = window.markFormGroupUnTouched.component.tables[0];
  const { hasFieldInDOM } = window.KeltoUtills;
  expect([hasFieldInDOM(`#@{${fields[0].entity}.${fields[0].name}}`), hasFieldInDOM(AMOUNT)]).toEqual([
    true,
    false,
  ]);
});

const LAND = 'SaleofLandBuild';
const exemptions = `${LAND}StcgType_ExemptionOrDednUs54Dtls`;
// The last column holds the answers that adding a row has to give as well, such as Y for
// co-ownership. It is empty where no such answer is expected.
test.each([
  ['schedule_hp_itr7/Add_house_property_ITR7', 'PropertyDetails', 'CoOwners', { PropCoOwnedFlg: 'Y' }],
  [
    'schedule_hp_itr7/edit_house_property_itr7',
    'PropertyDetails',
    'TenantDetails',
    { PropertyDetails_ifLetOut: 'Y' },
  ],
  ['schedule_cg_itr7/Schedule_CG_Long_Term_itr7', `${LAND}StcgType`, exemptions, {}],
  ['schedule_cg_itr7/Edit_Long_Term_itr7', `${LAND}LtcgType`, `${LAND}LtcgType_TrnsfImmblPrprtyDtls`, {}],
])('%s: a script adds rows to a list before that is asked for', (name, table, list, said) => {
  begin({});
  const page = open(name, table);
  const { component } = window.markFormGroupUnTouched;
  // The name of the function is put together from the name of the list, so it has to be looked up
  // at run time.
  const add = Reflect.get(component, `add${list}Fields`) as (isAtOnce: boolean) => void;
  expect(page.table(list).notAsked).toBe(true);
  add(true);
  // The second call finds the list already asked for and has to add another row, not replace the
  // first.
  add(true);
  expect([page.table(list).notAsked, page.table(list).controls.length]).toEqual([false, 2]);
  expect(component._RTLocalFormData).toMatchObject({ ...said, [list]: [{}, {}] });
});

test('a list that is emptied before it is asked for stays hidden', () => {
  begin({});
  const page = open('schedule_hp_itr7/Add_house_property_ITR7', 'PropertyDetails');
  // Unlike adding a row, emptying a list does not answer the question that brings it up.
  window.emptyAngRep('CoOwners', document.body);
  expect(page.table('CoOwners').notAsked).toBe(true);
});

test('emptying the editor of a row leaves the stored rows', () => {
  const stored = [{ ScheduleIEIVDtls_PinCode: '411001' }];
  begin({ ScheduleIEIVDtls: stored });
  open('one_page_modules1_itr7/schedule_ie_4_itr7');
  document.body.innerHTML = '<div id="editor"><input entityname="ScheduleIEIVDtls"></div>';
  const { component, currentForm } = window.markFormGroupUnTouched;
  // The editor is found by its selector, and its input names the same entity as the stored rows.
  // Only the editor may be reset, so the pin code has to survive.
  component.utilService.markFormGroupUnTouched('#editor', currentForm!, component);
  expect(currentReturn().ScheduleIEIVDtls).toEqual(stored);
});

test('rows for the other kind of sale wait until the dates say that it is one', () => {
  begin({});
  const { type, table } = open('schedule_cg_itr7/Schedule_CG_Long_Term_itr7', `${LAND}StcgType`);
  // The page was opened for a short-term sale, but this list belongs to the long-term kind.
  const list = `${LAND}LtcgType_ExemptionOrDednUs54Dtls`;
  const add = Reflect.get(window.markFormGroupUnTouched.component, `add${list}Fields`) as (
    isAtOnce: boolean,
  ) => void;
  add(true);
  add(true);
  // Both rows are kept while the list is still hidden.
  expect([table(list).notAsked, table(list).controls.length]).toEqual([true, 2]);
  type('SaleofLand_DateOfPurchase', '2010-05-01');
  // From May 2010 to June 2023 is 13 years, so the sale becomes long-term once both dates are
  // known. The list then appears with the two rows that were waiting.
  type('SaleofLand_DateOfSale', '2023-06-01');
  expect([table(list).notAsked, table(list).value.length]).toEqual([false, 2]);
});
