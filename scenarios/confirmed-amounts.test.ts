// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import { answer } from '../app/brenn-core/return/form';
import { handOver } from '../app/brenn-core/return/place';
import { mergeStored } from '../app/brenn-core/return/merge-stored';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { recompute } from '../app/brenn-core/return/rules';
import { holdWhatCounts } from '../app/brenn-core/return/schedules';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { ASSESSMENT_YEAR } from '../law/year';
import trust from './charitable-trust';
import { files, prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';

vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const pages = Object.entries(files).flatMap(([file, page]) =>
  file.startsWith('json/pages/') ? [page as PageData] : [],
);

/** A page of the sample return with these answers, or that of the first row of a table, on which others are typed. */
function open(name: string, answers: Answers, table?: string) {
  Object.assign(ruleState, stateOn(trust.today));
  startReturn(prepare({ ...trust.answers, ...answers }, ruleState).formData);
  state.localFormData = {};
  if (table) handOver(table, 0);
  const page = new ReturnPage(pages.find((page) => page.name === name)!);
  const control = (key: string) => page.sheet.control(key);
  return {
    type: (key: string, value: unknown) => control(key).type(value),
    shown: (key: string) => answer(control(key)),
  };
}

const AMOUNT = 'AnonymousDonations_AggregateAnonymousDonations';
const ANSWER = 'AnonymousDonations_HoldsOnlyTaxed';

test('an answer about an amount holds for that and for less, and more is asked about anew', () => {
  const { type, shown } = open('schedule_vc_itr7', { Religious_Revenue: 1000, [AMOUNT]: 480000 });
  const after = (amount: number | null) => {
    type(AMOUNT, amount);
    return shown(ANSWER);
  };
  expect(shown(ANSWER)).toBe(null);
  type(ANSWER, 'Y');
  expect([400000, 480000, 2480000, 480000].map(after)).toEqual(['Y', 'Y', null, 'Y']);
  // Emptied and typed anew, it is not asked about in between.
  expect([null, 480000, null, 2480000].map(after)).toEqual([null, 'Y', null, null]);
  type(ANSWER, 'Y');
  expect([480000, 2480000, 2480001].map(after)).toEqual(['Y', 'Y', null]);
  type(ANSWER, 'N');
  expect([480000, 9000000].map(after)).toEqual(['N', 'N']);
  type(ANSWER, null);
  expect([480000, 9000000].map(after)).toEqual([null, null]);
});

test('so does one in a row, while the amount there is typed anew', () => {
  const table = 'TDSOthThanSalaryDtls';
  const tax = row(table, { TaxDeductedOwnHands: 9200, TaxClaimedOwnHands: 9100 });
  const { type, shown } = open('edit_tds1_itr7', { [table]: [{ TDSCreditName: 'S', ...tax }] }, table);
  const question = `${table}_IsRestOfAnotherYear`;
  type(question, 'Y');
  const after = (claimed: number | null) => {
    type(`${table}_TaxClaimedOwnHands`, claimed);
    return shown(question);
  };
  expect([9, 9100, 9200, 9150, 920, 9100].map(after)).toEqual([null, 'Y', null, 'Y', null, 'Y']);
});

test('a 0 gives way to what two prices say, and is back without them', () => {
  const A11 = 'CostOfAssetExpUS111A_Capital';
  const { type, shown } = open('schedule_A_itr7', { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000 });
  const after = (key: string, value: number | null) => {
    type(key, value);
    return shown(A11);
  };
  const OLD = 'ReplacedAsset_OldPrice';
  const NEW = 'ReplacedAsset_NewPrice';
  // With the first digit of the new price nothing of the gain is exempt yet.
  expect([after(A11, 0), after(OLD, 4000000), after(NEW, 3), after(NEW, 3500000)]).toEqual([0, 0, 0, 500000]);
  expect([after(NEW, null), after(NEW, 4500000)]).toEqual([0, 1000000]);
  // Said beside both prices, it stays, as any other amount does.
  expect([after(A11, 0), after(NEW, 4600000), after(A11, 200000), after(NEW, 4500000)]).toEqual([
    0, 0, 200000, 200000,
  ]);
  expect([after(OLD, null), after(A11, null), after(OLD, 4000000)]).toEqual([200000, null, 1000000]);
});

/** Answers as they come from other pages: the one in question then. */
function after(answers: Answers, question = ANSWER) {
  Object.assign(state.formData, answers);
  recompute(state.formData, Object.keys(answers));
  holdWhatCounts(answers);
  return state.formData[question] ?? null;
}

test.each([
  ['with its amount', {}, null],
  ['of before that was kept', { [`${ANSWER}For`]: null }, 'Y'],
])('an answer %s is there once its draft is opened again', (_, kept, more) => {
  open('schedule_vc_itr7', { Religious_Revenue: 1000, [AMOUNT]: 480000, [ANSWER]: 'Y' });
  const stored = { ...structuredClone(state.formData), ...kept };
  const openDraft = (answers: Answers) => {
    startReturn(prepare({}, ruleState).formData);
    mergeStored({ ...stored, ...answers }, String(ASSESSMENT_YEAR));
    return state.formData[ANSWER] ?? null;
  };
  expect(openDraft({})).toBe('Y');
  expect(after({ [AMOUNT]: 2480000 })).toBe(null);
  expect(openDraft({ [AMOUNT]: 2480000 })).toBe(more);
});

test('an answer comes back with its schedule', () => {
  open('schedule_vc_itr7', { Religious_Revenue: 1000, [AMOUNT]: 480000, [ANSWER]: 'Y' });
  const tick = 'itr7_schedule_wizard_vcFlg';
  expect([after({ [tick]: false }), after({ [tick]: true }), after({ [AMOUNT]: 2480000 })]).toEqual([
    null,
    'Y',
    null,
  ]);
});

const loan = (Repayment: number) => ({
  ScheduleJ_A2Dtls: [
    row('ScheduleJ_A2Dtls', { LoanBorrow: 900000, AppliedPY: 900000, Repayment, FinacialYr: '2023-24' }),
  ],
});
const accumulated = (AmountAppliedDuringYear: number) =>
  row('ScheduleI', { AccumlatedYear: '2021', AmountAccumlated: 1000000, AmountAppliedDuringYear });
const heldIn = (NameAndAddress: string, NominalaValueOfInvestment: number) =>
  row('ScheduleJOtherInvstmtsDtls', { NameAndAddress, NominalaValueOfInvestment });
test.each<[string, string, 'Y' | 'N' | 0, Answers, Answers]>([
  [
    'a missing challan',
    'Prefilled_IsLessRight',
    'Y',
    { Prefilled_Challans: 100 },
    { Prefilled_Challans: 500000 },
  ],
  [
    'one kind of tax',
    'Prefilled_IsLessRight',
    'Y',
    { Prefilled_Challans: 100 },
    { Prefilled_Deducted: 500000 },
  ],
  [
    'the rest beside Form 10',
    'TIDeductions_IsRestTaxed',
    'Y',
    { Local_OtherDonation: 9000000, TIDeductions_AmtFulfilledUs11_2: 100000 },
    { Local_OtherDonation: 11000000 },
  ],
  [
    'a repaid loan',
    'SpentOnObjects_HoldsCounted',
    'N',
    { ...loan(210000), Educational_Capital: 210000 },
    { ...loan(150000), Educational_Capital: 150000 },
  ],
  [
    'income left without Form 10',
    'TIDeductions_AmtFulfilledUs11_2',
    0,
    { Local_OtherDonation: 9000000 },
    { Local_OtherDonation: 11000000 },
  ],
  [
    'the gain of a sold asset',
    'CostOfAssetExpUS111A_Capital',
    0,
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000 },
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 5000000 },
  ],
  [
    'unpaid bills',
    'AmountNotPaidPY_Revenue',
    0,
    { CurrentAssetsLoanAdv_CurrentLiabilities: 100000 },
    { CurrentAssetsLoanAdv_CurrentLiabilities: 1000000 },
  ],
  [
    'what an accumulation paid for',
    'IncAccumulatedEarlierYr_Capital',
    0,
    { ScheduleI: [accumulated(100000)] },
    { ScheduleI: [accumulated(1000000)] },
  ],
  [
    'what a loan paid for',
    'BorrowedFund_Capital',
    0,
    { ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 100000, AppliedPY: 100000 })] },
    { ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 5000000, AppliedPY: 5000000 })] },
  ],
  [
    'investments in other modes',
    'Schedule115BBI_DeemedIncSec1023COr131D',
    0,
    { ScheduleJOtherInvstmtsDtls: [heldIn('A', 100000)] },
    { ScheduleJOtherInvstmtsDtls: [heldIn('A', 100000), heldIn('B', 900000)] },
  ],
  [
    'contributions in a profit',
    'IncRecCredPLOthHeadDtls_InScheduleVC',
    0,
    { Incomes_business: true, BusinessIncOthThanSpec_HoldsOtherHeads: 'Y', Local_OtherDonation: 100000 },
    { Local_OtherDonation: 1000000 },
  ],
  [
    'income that was left as the organisation ended',
    'OtherThanCorpus_Revenue',
    0,
    { Agreement_IsNothingLeft: true, Local_OtherDonation: 9000000 },
    { Local_OtherDonation: 11000000 },
  ],
  [
    'the same beside an earlier donation',
    'OtherThanCorpus_Capital',
    0,
    { Agreement_IsNothingLeft: true, Local_OtherDonation: 9000000, OtherThanCorpus_Revenue: 100000 },
    { Local_OtherDonation: 11000000 },
  ],
])('an answer about %s says nothing of more, or of another', (_, question, ends, one, other) => {
  open('schedule_vc_itr7', { TaxPayment: [], TDSOthThanSalaryDtls: [], ...one });
  expect(after({ [question]: ends }, question)).toBe(ends);
  expect(after({ ...other }, question)).toBe(null);
  expect(after({ Prefilled_Deducted: null, ...one }, question)).toBe(ends);
});
