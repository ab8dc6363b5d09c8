// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import { answer } from '../app/brenn-core/return/form';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import trust from './charitable-trust';
import { files, prepare, stateOn } from './prepare';
import type { Answers } from './scenario';

vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const pages = Object.entries(files).flatMap(([file, page]) =>
  file.startsWith('json/pages/') ? [page as PageData] : [],
);

/** A page of the sample return with these answers, on which others are typed. */
function open(name: string, answers: Answers) {
  Object.assign(ruleState, stateOn(trust.today));
  startReturn(prepare({ ...trust.answers, ...answers }, ruleState).formData);
  state.localFormData = {};
  const page = new ReturnPage(pages.find((page) => page.name === name)!);
  const control = (key: string) => page.sheet.control(key);
  return {
    page,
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
