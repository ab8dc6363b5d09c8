// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import { answer } from '../app/brenn-core/return/form';
import { mergeStored } from '../app/brenn-core/return/merge-stored';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { recompute } from '../app/brenn-core/return/rules';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { ASSESSMENT_YEAR } from '../law/year';
import trust from './charitable-trust';
import { files, prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';

// Keeps the other exports of the module and replaces just `saveDraft`, so a test that types into a
// control stores no draft.
vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * `files` is keyed by path and holds more than pages; the cast is right only behind this check of
 * the folder.
 */
const pages = Object.entries(files).flatMap(([file, page]) =>
  file.startsWith('json/pages/') ? [page as PageData] : [],
);

/** Opens a page of the sample return with these answers. */
function open(name: string, answers: Answers) {
  // The state is shared by all tests, so it is set anew here. The rules need their date first,
  // because `prepare` is given `ruleState`.
  Object.assign(ruleState, stateOn(trust.today));
  startReturn(prepare({ ...trust.answers, ...answers }, ruleState).formData);
  state.localFormData = {};
  const page = new ReturnPage(pages.find((page) => page.name === name)!);
  return (key: string) => page.sheet.control(key);
}

test('a 0 at a replaced asset gives way to what two prices say, unless it was said beside them', () => {
  const A11 = 'CostOfAssetExpUS111A_Capital';
  const control = open('schedule_A_itr7', { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000 });
  const after = (key: string, value: number | null) => {
    control(key).type(value);
    return answer(control(A11));
  };
  // The figures fit 10,00,000 from the sale, less the 5,00,000 by which the new price falls short
  // of the old. With 3 typed, this would be below zero, so 0 is expected.
  const OLD = 'ReplacedAsset_OldPrice';
  const NEW = 'ReplacedAsset_NewPrice';
  // While only the first digit of the new price is typed, no part of the gain is exempt yet.
  expect([after(A11, 0), after(OLD, 4000000), after(NEW, 3), after(NEW, 3500000)]).toEqual([0, 0, 0, 500000]);
  // Now both prices are there when the 0 is typed, so it stands, as does the 2,00,000 after it.
  expect([after(A11, 0), after(NEW, 4600000), after(A11, 200000), after(NEW, 4500000)]).toEqual([
    0, 0, 200000, 200000,
  ]);
});

test('a 0 at the capital part of a loan goes with another total for good; an amount stays', () => {
  const loan = (AppliedPY: number) => ({
    ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: AppliedPY, AppliedPY })],
  });
  const PART = 'BorrowedFund_Capital';
  open('schedule_A_itr7', { ...loan(500000), [PART]: 0 });
  // Writes past the controls, so `recompute` has to be told which keys changed.
  const after = (answers: Answers) => {
    Object.assign(state.formData, answers);
    recompute(state.formData, Object.keys(answers));
    return state.formData[PART] ?? null;
  };
  // The first change removes the 0, and going back to 5,00,000 does not restore it. The 3,00,000
  // outlasts the same two changes.
  const changes = [loan(800000), loan(500000), { [PART]: 300000 }, loan(800000), loan(500000)];
  expect(changes.map(after)).toEqual([null, null, 300000, 300000, 300000]);
});

test('a typed 0 leaves a warning open, also in a return that was stored with it', () => {
  const LAST_YEAR = 'AmountPaidPY_Revenue';
  const control = open('schedule_A_itr7', { AmountNotPaidPY_Revenue: 80000, [LAST_YEAR]: null });
  const isAsked = () => control(LAST_YEAR).warnings?.isRight === false;
  expect(isAsked()).toBe(true);
  control(LAST_YEAR).type(0);
  expect(isAsked()).toBe(true);
  // Local entries come last and win over the form data. After a fresh start, merging has to bring
  // back the 0 without marking the warning as confirmed.
  const stored = { ...state.formData, ...state.localFormData };
  startReturn(prepare({}, ruleState).formData);
  mergeStored(stored, String(ASSESSMENT_YEAR));
  expect([state.formData[LAST_YEAR], state.formData.saidRight]).toEqual([0, undefined]);
});
