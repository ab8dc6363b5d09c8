// @vitest-environment happy-dom
import { h, render } from 'preact';
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import { chapters } from '../app/brenn-core/return/contents';
import type { Control } from '../app/brenn-core/return/form';
import { currentReturn, startReturn, state } from '../app/brenn-core/return/return-state';
import { holdWhatCounts } from '../app/brenn-core/return/schedules';
import { NewChallan } from '../app/return-page/elements/new-challan';
import { SheetProvider } from '../app/return-page/page/context';
import { ReturnPage } from '../app/return-page/page/return-page';
import { filedReturn } from '../engine/check/filed-return';
import type { Row } from '../engine/context';
import { isFiled, schedulesOf } from '../engine/rules/schedules';
import { ruleState } from '../engine/rules/state';
import { VFCompute } from '../engine/rules/vf-compute';
import type { PageData } from '../form/define';
import trust from './charitable-trust';
import corpus from './corpus-and-loans';
import party from './party-after-notice';
import { files, prepare, stateOn } from './prepare';
import type { Scenario } from './scenario';
import surveyors from './surveyors-club';

vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

chapters.value = files['json/contents.json'];
const TAXES_PAID = 'itr7_schedule_wizard_tdsFlg';

function begin({ answers, today }: Scenario) {
  Object.assign(ruleState, stateOn(today!));
  startReturn(structuredClone(prepare(answers, ruleState).formData));
}

function open(name: string) {
  state.localFormData = {};
  const pages = Object.entries(files).filter(([file]) => file.startsWith('json/pages/'));
  return new ReturnPage(pages.map(([, page]) => page as PageData).find((page) => page.name === name)!);
}
const type = (page: ReturnPage, answers: Record<string, unknown>) =>
  Object.entries(answers).forEach(([key, value]) => (page.form.controls[key] as Control).type(value));

/** The figures that the screens show otherwise than they would be filed now. */
function parted() {
  const shown = currentReturn();
  const rules = new VFCompute(shown, false, true, ruleState).loadedRules('itr7');
  const filed = filedReturn(rules, shown);
  return rules.computations
    .filter(({ key, tables }) => tables.length === 0 && ['integer', 'number'].includes(rules._fci[key]?.type))
    .filter(({ key }) => isFiled(schedulesOf(key, rules.schedules), shown))
    .filter(({ key }) => Number(shown[key] || 0) !== Number(filed[key] || 0))
    .map(({ key }) => key);
}

test.each([trust, corpus, party])(
  '$title: each schedule goes and comes back on screens and file alike',
  (sample) => {
    begin(sample);
    const figures = () => Object.entries(currentReturn()).filter(([, value]) => typeof value === 'number');
    holdWhatCounts();
    const before = Object.fromEntries(figures());
    const ticks = Object.keys(ruleState.sources.itr7_2024.schedules!).filter(
      (flag) => !flag.startsWith('Applies') && state.formData[flag],
    );
    expect(ticks.length).toBeGreaterThan(4);
    for (const flag of ticks) {
      const page = open('select_schedule_7');
      type(page, { [flag]: false });
      expect([flag, parted()]).toEqual([flag, []]);
      page.navigateToComponent('select_schedule_7', false, true);
      expect([flag, parted()]).toEqual([flag, []]);
      const again = open('select_schedule_7');
      type(again, { [flag]: true });
      again.navigateToComponent('select_schedule_7', false, true);
      expect(Object.fromEntries(figures())).toEqual(before);
    }
  },
);

test('another exemption takes the schedules of the first out of the figures at once', () => {
  begin(corpus);
  type(open('part_a_general1_itr7'), { FilingStatus_SecExemptionClaimed: '23BBA' });
  expect(parted()).toEqual([]);
});

test('the page of a schedule that is not ticked has its rows, which count once it is ticked', () => {
  begin(trust);
  const { TaxPayment, Refund_RefundDue: refund } = state.formData as {
    TaxPayment: Row[];
    Refund_RefundDue: number;
  };
  state.formData[TAXES_PAID] = false;
  holdWhatCounts();
  expect([state.formData.Refund_RefundDue, parted()]).toEqual([0, []]);

  const page = open('taxes_paid_itr7');
  const payments = page.tables.find(({ name }) => name === 'TaxPayment')!;
  expect(payments.value).toEqual(TaxPayment);
  const paid = { ...TaxPayment[0], TaxPayment_Amt: 1000 };
  payments.replace([...TaxPayment, paid]);
  expect(parted()).toEqual([]);
  page.navigateToComponent('taxes_paid_itr7', false, true);
  expect([state.formData.TaxPayment, parted()]).toEqual([undefined, []]);

  const ticks = open('select_schedule_7');
  type(ticks, { [TAXES_PAID]: true });
  ticks.navigateToComponent('select_schedule_7', false, true);
  expect(state.formData.TaxPayment).toEqual([...TaxPayment, paid]);
  expect([state.formData.Refund_RefundDue, parted()]).toEqual([refund + 1000, []]);
});

test('the challan of the balance ticks the taxes paid, where it goes', async () => {
  begin(surveyors);
  state.formData[TAXES_PAID] = false;
  holdWhatCounts();
  expect(state.formData.TaxPaid_BalTaxPayable).toBeGreaterThan(0);
  const page = open('you_have_opted_paylater_itr7');
  render(h(SheetProvider, { value: page.sheet, children: h(NewChallan, {}) }), document.body);
  type(page, {
    PaymentForPartBTTI_NewBSRCode: '0510308',
    PaymentForPartBTTI_NewDateOfDeposit: surveyors.today,
    PaymentForPartBTTI_NewSrlNoOfChallan: '00127',
  });
  const add = document.querySelector('button')!;
  await vi.waitFor(() => expect(add.disabled).toBe(false));
  add.click();
  expect(currentReturn()).toMatchObject({ [TAXES_PAID]: true, TaxPaid_BalTaxPayable: 0 });
  expect([currentReturn().TaxPayment, parted()]).toEqual([[expect.anything()], []]);
});
