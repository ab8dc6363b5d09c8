// @vitest-environment happy-dom
import { h, render } from 'preact';
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import { isConfirmed, mayStayEmpty } from '../app/brenn-core/return/confirmed-pages';
import { chapters, nearestShownPage } from '../app/brenn-core/return/contents';
import type { Control } from '../app/brenn-core/return/form';
import { prepareRowPage } from '../app/brenn-core/return/place';
import { currentReturn, rowsOf, startReturn, state } from '../app/brenn-core/return/return-state';
import { holds, templateInfo } from '../app/brenn-core/return/rules';
import { confirmWarnings } from '../app/brenn-core/return/said-right';
import { reconcileReturn, changesIfCleared } from '../app/brenn-core/return/schedules';
import { unsavedRowsIn } from '../app/brenn-core/return/unsaved-rows';
import { NewChallan } from '../app/return-page/elements/new-challan';
import { NothingToEnter } from '../app/return-page/nothing-to-enter';
import { SheetProvider } from '../app/return-page/page/context';
import { ReturnPage } from '../app/return-page/page/return-page';
import { importRows } from '../app/return-page/table-files/import';
import { filedReturn } from '../engine/check/filed-return';
import type { Row } from '../engine/context';
import { isFiled, schedulesOf } from '../engine/rules/schedules';
import { ruleState, rulesOf } from '../engine/rules/state';
import type { PageData } from '../form/define';
import cash from './cash-payments';
import trust from './charitable-trust';
import corpus from './corpus-and-loans';
import party from './party-after-notice';
import { check, files, info, prepare, stateOn } from './prepare';
import association from './professional-association';
import { row, type Answers, type Scenario } from './scenario';
import research from './research-body';
import surveyors from './surveyors-club';
import abroad from './trust-abroad';
import company from './venture-capital-company';
import hall from './wedding-hall';

vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

chapters.value = files['json/contents.json'];
templateInfo.itr7_2024 = info;
const TAXES_PAID = 'itr7_schedule_wizard_tdsFlg';

function begin({ answers, today }: Scenario) {
  Object.assign(ruleState, stateOn(today!));
  startReturn(structuredClone(prepare(answers, ruleState).formData));
}

function open(name: string, withNewRowOf?: string) {
  state.localFormData = {};
  if (withNewRowOf) prepareRowPage(withNewRowOf, -1);
  const pages = Object.entries(files).filter(([file]) => file.startsWith('json/pages/'));
  return new ReturnPage(pages.map(([, page]) => page as PageData).find((page) => page.name === name)!);
}
const type = (page: ReturnPage, answers: Record<string, unknown>) =>
  Object.entries(answers).forEach(([key, value]) => (page.form.controls[key] as Control).type(value));

test('the way leads to the reconciliation of a corpus, and past it where there is none', () => {
  const next = (sample: Scenario) => {
    begin(sample);
    return nearestShownPage('schedule_R_ITR7', false);
  };
  expect([trust, corpus].map(next)).toEqual(['schedule_k_itr7', 'schedule_R_ITR7']);
  const stored = { ...trust, answers: { ...trust.answers, CorpOthThan_Purchase: 5000 } };
  expect(next(stored)).toBe('schedule_R_ITR7');
});

test('a balance sheet stays empty while there is income only for who says that nothing was left', () => {
  const { neededWhile } = chapters.value.find(({ flag }) => flag === 'Applies_balanceSheet')!;
  const isNeeded = () => holds(neededWhile!, currentReturn(), {}, []);
  const isNeededWith = (answers: Answers) => {
    begin({ ...trust, answers: { ...trust.answers, ...answers } });
    return isNeeded();
  };
  expect([{}, { Agreement_IsNothingLeft: true }].map(isNeededWith)).toEqual([true, false]);
  // The income of the association is exempt, that of the company taxed.
  for (const sample of [trust, association, company]) {
    begin(sample);
    expect(isNeeded()).toBe(true);
    const place = 'TempEntityPDM2_Temp1';
    const { warnings } = check(state.formData, ruleState);
    confirmWarnings(
      warnings.filter(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField === place),
      true,
    );
    expect(isNeeded()).toBe(false);
  }
});

test('Schedule J can be left empty only without corpus donations', () => {
  const canBeEmpty = (answers: Answers) => {
    begin({ ...trust, answers: { ...trust.answers, ...answers } });
    return mayStayEmpty(chapters.value.find(({ flag }) => flag === 'Applies_funds')!);
  };
  expect([{}, { Foreign_CorpusFundDonationOther80G2b: 100000 }].map(canBeEmpty)).toEqual([true, false]);
});

/** The amounts that differ between the screens and the return JSON. */
function parted() {
  const shown = currentReturn();
  const rules = rulesOf(shown, ruleState);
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
    reconcileReturn();
    const before = Object.fromEntries(figures());
    const ticks = Object.keys(ruleState.sources.itr7_2024.schedules!).filter(
      (flag) => !flag.startsWith('Applies') && state.formData[flag],
    );
    expect(ticks.length).toBeGreaterThan(4);
    for (const flag of ticks) {
      const page = open('select_schedule_7');
      type(page, { [flag]: false });
      expect([flag, parted()]).toEqual([flag, []]);
      page.leave('select_schedule_7', 'saved');
      expect([flag, parted()]).toEqual([flag, []]);
      const again = open('select_schedule_7');
      type(again, { [flag]: true });
      again.leave('select_schedule_7', 'saved');
      expect(Object.fromEntries(figures())).toEqual(before);
    }
  },
);

const tick = (flag: string, isTicked: boolean) => {
  const page = open('select_schedule_7');
  type(page, { [flag]: isTicked });
  page.leave('select_schedule_7', 'saved');
};

test('what is typed beside computed rows goes and comes back with their schedule', () => {
  begin(research);
  reconcileReturn();
  const relief = open('schedule_TR_itr7');
  const [countries] = relief.tables;
  const sections = () =>
    rowsOf(currentReturn(), 'ScheduleTR').map((row) => row.ScheduleTR_ReliefClaimedUsSection);
  expect(sections()).toEqual(['90', '91']);
  (countries.at(1)!.controls.ScheduleTR_ReliefClaimedUsSection as Control).type('90');
  relief.leave('schedule_TR_itr7', 'saved');
  expect(sections()).toEqual(['90', '90']);
  tick('Incomes_foreign', false);
  expect(sections()).toEqual([]);
  tick('Incomes_foreign', true);
  expect(sections()).toEqual(['90', '90']);
});

test('a question goes with its schedule, and a No alone neither ticks that nor is missed', () => {
  begin({ ...trust, answers: { ...trust.answers, TaxPaidOutsideIndFlg: 'N' } });
  expect(currentReturn().Incomes_foreign).toBeFalsy();
  reconcileReturn();
  tick('Incomes_foreign', true);
  tick('Incomes_foreign', false);
  expect(currentReturn().TaxPaidOutsideIndFlg).toBeUndefined();
  const { Incomes_foreign } = open('select_schedule_7').form.controls;
  expect((Incomes_foreign as Control).warnings).toBeNull();
});

test('another exemption takes the schedules of the first out of the figures at once', () => {
  begin(corpus);
  type(open('part_a_general1_itr7'), { FilingStatus_SecExemptionClaimed: '23BBA' });
  expect(parted()).toEqual([]);
});

const loseExemption = (answer: 'Y' | 'N') => {
  const page = open('parta_general2_itr7');
  type(page, { SecPrivisoSec10of23COr130f10Flag: answer });
  page.leave('partb_ti_B3_itr7', 'saved');
};

test('depreciation that line 2 lacks leaves what else is disallowed as it is', () => {
  const answers = { ...hall.answers, ExpToBeDisallowed_ApplicationOfInc: 85790 };
  const { formData } = prepare(answers, stateOn(hall.today));
  expect(formData.ExpToBeDisallowed_TotExpToBeDisallowed).toBe(150000 + 600000 + 85790);
});

test('what Part B1 disallows stays disallowed once the exemption is lost, and comes back with it', () => {
  begin(cash);
  const [inB1, inB3] = ['TIAdditions_AmtDsllwblUs111RWS40A3', 'ExpToBeDisallowed_AmtDisallowableUSExp_3'];
  loseExemption('Y');
  const page = open('partb_ti_B3_itr7');
  expect(currentReturn()).toMatchObject({ [inB3]: 1000000, TaxPaid_BalTaxPayable: 247750 });
  // 4,00,000 of this amount were for assets bought in cash.
  type(page, { ExpToBeDisallowed_CapitalExp: 400000 });
  expect([currentReturn()[inB3], (page.form.controls[inB3] as Control).warnings]).toEqual([
    null,
    expect.anything(),
  ]);
  type(page, { [inB3]: 600000 });
  page.leave('partb_ti_B3_itr7', 'saved');
  expect([state.formData.ExpToBeDisallowed_TotExpToBeDisallowed, parted()]).toEqual([1000000, []]);
  loseExemption('N');
  expect([state.formData[inB1], state.formData[inB3]]).toEqual([1000000, undefined]);
  loseExemption('Y');
  expect(state.formData[inB3]).toBe(600000);
});

test('what was answered in Part B3 is in Part B1 once the exemption is found again, and back in Part B3', () => {
  begin({ ...cash, answers: { ...cash.answers, TIAdditions_AmtDsllwblUs111RWS40A3: null } });
  loseExemption('Y');
  const answers = {
    ExpToBeDisallowed_AmtDisallowableUExp_ia: 30000,
    ExpToBeDisallowed_AmtDisallowableUSExp_3: 2000000,
    ExpToBeDisallowed_AmtDisallowableUSExp_3A: 500000,
    Additions_IncChargblUS12_2: 40000,
    Additions_IncExp3BSec80G2B: 50000,
    PartB_TI3_IncChargeableUs11_4: 60000,
  };
  const page = open('partb_ti_B3_itr7');
  type(page, answers);
  page.leave('partb_ti_B3_itr7', 'saved');
  const income = state.formData.PartB_TI3_TotIncome;
  for (const time of ['once', 'twice']) {
    loseExemption('N');
    expect(state.formData).toMatchObject({
      TIAdditions_AmtDsllwblUs111RWS40AIA: 30000,
      TIAdditions_AmtDsllwblUs111RWS40A3: 2500000,
      TIAdditions_IncChargeableUs12_2: 40000,
      TIAdditions_IncExp3BUS80G: 50000,
      PartB_TI_IncChargeableUs11_4: 60000,
      // 95 lakh were spent, 69,70,000 of which count as applied, and 15 lakh are set apart.
      PartB_TI_TotalIncome: 1680000,
    });
    expect([time, parted()]).toEqual([time, []]);
    loseExemption('Y');
    expect(state.formData).toMatchObject({ ...answers, PartB_TI3_TotIncome: income });
    expect([time, parted()]).toEqual([time, []]);
  }
});

test('who adds a row to a schedule that is not ticked has the others back, too', () => {
  begin(trust);
  const { TaxPayment, Refund_RefundDue: refund } = state.formData as {
    TaxPayment: Row[];
    Refund_RefundDue: number;
  };
  state.formData[TAXES_PAID] = false;
  reconcileReturn();
  expect([state.formData.Refund_RefundDue, parted()]).toEqual([0, []]);

  const page = open('taxes_paid_itr7');
  const payments = page.tables.find(({ name }) => name === 'TaxPayment')!;
  expect(payments.value).toEqual(TaxPayment);
  expect(page.leftOut).toMatchObject({ flag: TAXES_PAID, tick: 'select_schedule_7' });
  const paid = { ...TaxPayment[0], TaxPayment_SrlNoOfChaln: '00128', TaxPayment_Amt: 1000 };
  const challan = open('add_it_itr7', 'TaxPayment');
  type(challan, paid);
  expect([currentReturn().Refund_RefundDue, parted()]).toEqual([refund + 1000, []]);
  challan.leave('taxes_paid_itr7', 'validated');
  expect(state.formData).toMatchObject({ [TAXES_PAID]: true, TaxPayment: [...TaxPayment, paid] });
  expect([state.formData.Refund_RefundDue, parted()]).toEqual([refund + 1000, []]);
});

test('a row that is not finished ticks its schedule once something was typed there', () => {
  begin(trust);
  const refund = state.formData.Refund_RefundDue;
  tick(TAXES_PAID, false);
  const leave = (page: ReturnPage) => {
    page.leave('select_schedule_7', 'saved');
    return [state.formData[TAXES_PAID], state.formData.Refund_RefundDue, parted()];
  };
  expect(leave(open('add_it_itr7', 'TaxPayment'))).toEqual([false, 0, []]);
  const page = open('add_it_itr7', 'TaxPayment');
  const payment = { BSRCode: '0004329', DateDep: '2023-09-14', SrlNoOfChaln: '00128', Amt: 1000 };
  type(page, row('TaxPayment', payment));
  expect(leave(page)).toEqual([true, refund, []]);
  tick(TAXES_PAID, false);
  expect(leave(open('add_it_itr7', 'TaxPayment'))).toEqual([false, 0, []]);

  open('add_it_itr7', 'TaxPayment').leave('select_schedule_7', 'validated');
  expect([state.formData[TAXES_PAID], state.formData.Refund_RefundDue]).toEqual([
    true,
    Number(refund) + 1000,
  ]);
});

test('rows from a file tick their schedule, and take the tick back with them unless more was entered', async () => {
  begin(surveyors);
  tick(TAXES_PAID, false);
  const { tables } = open('taxes_paid_itr7');
  const [payments, certificates] = ['TaxPayment', 'TDSOthThanSalaryDtls'].map((name) =>
    tables.find((table) => table.name === name)!,
  );
  const paid = () => [currentReturn()[TAXES_PAID], currentReturn().TaxesPaid_TotalTaxesPaid, parted()];
  const head = 'BSR code of the branch,Date of deposit,Serial number of the challan,Amount paid';
  const file = new File([`${head}\n0004329,14/09/2023,00128,1000`], 'challans.csv');
  expect(await importRows(payments, file, true)).toEqual([]);
  expect(paid()).toEqual([true, 1000, []]);
  certificates.replace([row('TDSOthThanSalaryDtls', { TaxClaimedOwnHands: 90000 })], () => '');
  payments.undoable.peek()!.undo();
  expect(paid()).toEqual([true, 90000, []]);
  certificates.undoable.peek()!.undo();
  expect(paid()).toEqual([false, 0, []]);
});

test('only what was not set aside ticks a schedule, and only while it is there', () => {
  begin(corpus);
  const flag = 'itr7_schedule_wizard_dFlg';
  tick(flag, false);
  const page = open('schedule_d_itr7');
  const [table] = page.tables;
  const isTicked = () => currentReturn()[flag];
  table.edit(0);
  const amount = table.editor
    .peek()!
    .sheet.controls.find(
      ({ field, notAsked, value }) => field.kind === 'amount' && !field.computed && !notAsked && value,
    )!;
  const before = amount.value;
  const ticked = [7000, null, 7000, before].map((value) => {
    amount.type(value);
    return isTicked();
  });
  expect(ticked).toEqual([true, false, true, false]);
  // If the page is left now, the schedule is removed from the return.
  expect(page.savedCopy(false)[flag]).toBe(false);
  amount.type(7000);
  expect(page.savedCopy(false)[flag]).toBe(true);
  table.editor.peek()!.cancel();

  const [first] = table.value;
  table.remove(0, () => '');
  expect(isTicked()).toBe(false);
  table.undoable.peek()!.undo();
  expect(isTicked()).toBe(false);
  // A second, identical row counts as a new entry.
  table.replace([...table.value, first]);
  expect(isTicked()).toBe(true);
});

test('what is typed beside computed rows ticks their schedule, and stays', () => {
  begin(corpus);
  tick('itr7_schedule_wizard_iaFlg', false);
  const [ended, running] = rowsOf(state.formData, 'ScheduleI');
  const alsoTaxed = { ...ended, ScheduleI_AmountTaxedInAnyEarlierAY: 5000 };
  state.formData.ScheduleI = [alsoTaxed, running];
  const page = open('Schedule_IA_itr7');
  (page.tables[0].at(0)!.controls.YrOfAccDtls_AssYr22_23 as Control).type(90000);
  page.leave('Schedule_IA_itr7', 'saved');
  expect(state.formData).toMatchObject({
    itr7_schedule_wizard_iaFlg: true,
    YrOfAccDtls: [
      { YrOfAccDtls_YrOfAccumulationIA: ended.ScheduleI_AccumlatedYear },
      { YrOfAccDtls_AssYr22_23: 90000 },
    ],
  });
});

test('a row that is cancelled leaves its schedule as it was, one that is not finished ticks it', () => {
  begin(corpus);
  const flag = 'itr7_schedule_wizard_dFlg';
  const before = rowsOf(state.formData, 'ScheduleD').length;
  tick(flag, false);
  const enter = (page: ReturnPage) => {
    page.tables[0].add();
    const { sheet } = page.tables[0].editor.peek()!;
    sheet.controls.find(({ field, notAsked }) => field.kind === 'amount' && !notAsked)!.type(7000);
    expect([currentReturn()[flag], parted()]).toEqual([true, []]);
  };
  const page = open('schedule_d_itr7');
  enter(page);
  page.tables[0].editor.peek()!.cancel();
  expect([currentReturn()[flag], parted()]).toEqual([false, []]);
  page.leave('schedule_d_itr7', 'saved');
  expect([state.formData[flag], state.formData.ScheduleD]).toEqual([false, undefined]);

  const again = open('schedule_d_itr7');
  enter(again);
  again.leave('schedule_d_itr7', 'saved');
  expect([state.formData[flag], rowsOf(state.formData, 'ScheduleD').length]).toEqual([true, before]);
  expect(unsavedRowsIn(state.formData)).toMatchObject([{ table: 'ScheduleD', index: -1 }]);
  expect(unsavedRowsIn({ ...currentReturn(), ...changesIfCleared(flag) })).toEqual([]);

  // A row deleted while its schedule is not ticked isn't restored with the schedule.
  tick(flag, false);
  const last = open('schedule_d_itr7');
  last.tables[0].add();
  last.tables[0].editor.peek()!.cancel();
  last.leave('select_schedule_7', 'unsaved');
  tick(flag, true);
  expect(unsavedRowsIn(state.formData)).toEqual([]);
});

test('the exemption decides who may tick a schedule', () => {
  begin(party);
  const page = open('Schedule_IA_itr7');
  expect(page.leftOut).toMatchObject({ flag: 'itr7_schedule_wizard_iaFlg', tick: undefined });
});

test.each([
  [abroad, 'itr7_schedule_wizard_faFlg', 'FilingStatus_ResidentialStatus', 'NRI'],
  [company, 'itr7_schedule_wizard_shFlg', 'OrgFirmInfo_SubStatus', '7ii'],
  [trust, 'itr7_schedule_wizard_AFlg', 'FilingStatus_SecExemptionClaimed', 'NONE'],
])(
  '$title: a schedule that was ticked by hand goes and comes back with the status',
  (sample, flag, status, other) => {
    begin(sample);
    tick(flag, false);
    tick(flag, true);
    const before = state.formData[status];
    const ticked = [before, other, before].map((answer) => {
      const page = open('part_a_general1_itr7');
      type(page, { [status]: answer });
      page.leave('part_a_general1_itr7', 'saved');
      return !!state.formData[flag];
    });
    expect(ticked).toEqual([true, false, true]);
  },
);

const ACCRETED = 'itr7_schedule_wizard_td115Flg';
const withoutPersons = { AuthorFounderDtls5percent: [], TrusteeManagerDuringPY: [] };
const trustee = row('AuthorFounderDtls5percent', { Name: 'Leela Menon', Relation: '4' });
const shareholder = { ...trustee, AuthorFounderDtls5percent_Relation: '8' };
test.each<[string, Answers, pageName: string, offered: boolean, flag: string, isTicked: boolean]>([
  ['one that may be empty', {}, 'schedule_i_itr7', true, 'Applies_accumulations', true],
  ['one that asks for more', { [ACCRETED]: true }, 'schedule_115td_itr7', true, ACCRETED, false],
  [
    '… on another of its pages',
    { Incomes_business: true },
    'schedule_BP_itr7',
    true,
    'Incomes_business',
    false,
  ],
  ['… and was called for', { schTD_flg: 'Y' }, 'schedule_115td_itr7', false, ACCRETED, true],
  [
    'persons of Part A',
    { AuthorFounderDtls5percent: [trustee] },
    'schedule_k_itr7',
    false,
    'Applies_persons',
    true,
  ],
  ['others', { AuthorFounderDtls5percent: [shareholder] }, 'schedule_k_itr7', true, 'Applies_persons', true],
])('there is nothing to enter in an empty schedule: %s', (_, answers, name, isOffered, flag, isTicked) => {
  begin({ ...trust, answers: { ...trust.answers, ...withoutPersons, ...answers } });
  reconcileReturn();
  const page = open(name);
  render(h(NothingToEnter, { page }), document.body);
  const button = document.querySelector('button');
  expect(!!button).toBe(isOffered);
  button?.click();
  expect([!!state.formData[flag], isConfirmed(name), parted()]).toEqual([
    isTicked,
    isOffered && isTicked,
    [],
  ]);
  render(null, document.body);
});

test('the share of trade is there as soon as both of its schedules are filled in', () => {
  const fair = row('AggAnnualRecptsofInst', {
    NameOfTheInstitution: 'Fair',
    AggregateAnnualReceipts: 100000,
  });
  const trade = {
    CharitablePurposeOfGeneralPublic: 'Y',
    ActivityNature2_15: 'Y',
    ActivityRendering2_15: 'N',
  };
  const answers = { ...trust.answers, ...trade, AggAnnualRecptsofInst: [fair], verification_Date: null };
  begin({ ...trust, answers });
  const shares = ['schedule_vc_itr7', 'schedule_ai_itr7'].map((name) => {
    open(name).leave(name, 'validated');
    return state.formData.OtherDetailsUs2_15_PercntNatureOfTrade ?? null;
  });
  expect(shares).toEqual([null, expect.any(Number)]);
});

test('a group is ticked as a whole while every schedule in sight is', () => {
  begin(trust);
  const page = open('select_schedule_7');
  for (const isTicked of [false, true]) {
    const flags = ['iaFlg', 'dFlg', 'daFlg', 'AFlg'].map((flag) => `itr7_schedule_wizard_${flag}`);
    type(page, Object.fromEntries(flags.map((flag) => [flag, isTicked])));
    expect(currentReturn().itr7_schedule_wizard_all_exemption).toBe(isTicked);
  }
});

test('the challan of the balance ticks the taxes paid, where it goes', async () => {
  begin(surveyors);
  state.formData[TAXES_PAID] = false;
  reconcileReturn();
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
