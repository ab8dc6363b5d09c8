// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import '../test-globals';
import { inRows } from '../../engine/rules/fixture';
import { ruleState } from '../../engine/rules/state';
import { alertOnView } from '../brenn-core/dialogs/alert';
import { ask } from '../brenn-core/dialogs/ask';
import { loading } from '../brenn-core/dialogs/busy';
import { environment } from '../brenn-core/platform/environment';
import { url } from '../brenn-core/platform/router';
import type { OfflineRecord } from '../brenn-core/gateway/records';
import { readAnswered, withAnswered } from '../brenn-core/return/answered';
import { startReturn, state } from '../brenn-core/return/return-state';
import { service } from '../brenn-core/service-invoker';
import { answerRequests } from '../brenn-core/test-requests';
import { paths } from '../brenn-core/pages/page-path';
import { openRecord } from './open-record';

vi.mock(import('../brenn-core/dialogs/ask'), async (original) => ({ ...(await original()), ask: vi.fn() }));
vi.mocked(ask).mockResolvedValue(true);
vi.mock(import('./import/prefill'), async (original) => ({
  ...(await original()),
  formDataOf: () => ({ Area: 'from the portal', District: 'from the portal' }),
}));
environment.draftKey = 'sixteen letters.';
ruleState.sources.itr7_2024 = { metadata: {}, schedules: {} };
ruleState.loadJson = async () => ({ Loaded: 1 });
answerRequests(({ address }) => (address.includes('isin') ? [] : { errorMsg: 'OK' }));

const recordOf = (kind: OfflineRecord['kind'], content: object): OfflineRecord => ({
  id: 1,
  kind,
  pan: 'AAATR1234C',
  fullName: '',
  modified_date: '',
  assessmentyr: '2024',
  itrType: 'itr7',
  formdata: service.encryptUsingAES256(content),
});

test.each<[string, OfflineRecord]>([
  ['a draft whose PAN stands in its record only', recordOf('draft', { itrType: 'itr7' })],
  [
    'a draft with its PAN under another name',
    recordOf('draft', { itrType: 'itr7', PersonalInfo_PAN: 'AAATR1234C' }),
  ],
  ['pre-filled data without a PAN', recordOf('prefill', { formData: {} })],
])('%s can be completed', async (_what, record) => {
  await openRecord(record);
  expect(state.formData).toMatchObject({ OrgFirmInfo_PAN: 'AAATR1234C', ITR_Form_Ass_Year: '2024' });
});

test('stored pre-filled data open as they were stored, and the portal’s fill in what is missing', async () => {
  paths.pagesPathInfo = { select_status: 'common_pages/common_pages/select_status' };
  const formData = { OrgFirmInfo_PAN: 'AAATR1234C', Area: 'as stored' };
  await openRecord(recordOf('prefill', { formData, prefillData: { from: 'portal' } }));
  expect(state.formData).toMatchObject({ Area: 'as stored', District: 'from the portal' });
  expect(url.value).toBe('/offline/imported_pre_filled_json');
});

test('a draft stored right after a tick was changed opens with the data of the ticked schedules', async () => {
  const metadata = { One_Amt: { type: 'integer' }, Two_Amt: { type: 'integer' } } as never;
  ruleState.sources.itr7_2024 = { metadata, schedules: { one: ['One'], two: ['Two'] } };
  delete ruleState._vfGlobalData.itr7_2024;
  const ticks = { one: true, two: false };
  const deletedScheduleEntsObj = { one: { One_Amt: 5 } };
  await openRecord(recordOf('draft', { itrType: 'itr7', ...ticks, Two_Amt: 7, deletedScheduleEntsObj }));
  expect(state.formData.One_Amt).toBe(5);
  expect(state.formData).not.toHaveProperty('Two_Amt');
  expect(state.formData.deletedScheduleEntsObj).toEqual({ two: { Two_Amt: 7 } });
});

test('whoever opens a return from a file hears what the page of a row would not ask for', async () => {
  ruleState.sources.itr7_2024 = {
    metadata: { ...inRows(['House'], 'IsLet', 'string'), ...inRows(['House'], 'Unpaid', 'integer') },
    askedWhen: [['@{House.IsLet}=="Y"', ['House_Unpaid'], 'House']],
  };
  delete ruleState._vfGlobalData.itr7_2024;
  const houses = ['Y', 'N'].map((answer) => ({ House_IsLet: answer, House_Unpaid: 5 }));
  vi.mocked(ask).mockClear();
  await openRecord(recordOf('draft', { itrType: 'itr7', House: houses.slice(0, 1) }));
  expect(ask).not.toHaveBeenCalled();
  await openRecord(recordOf('draft', { itrType: 'itr7', House: houses }));
  expect(state.formData.House).toMatchObject([{ House_Unpaid: 5 }, { House_Unpaid: null }]);
  expect(ask).toHaveBeenCalledOnce();
});

test('what every new return holds is missed by nobody, though its schedule is not in the return', async () => {
  ruleState.sources.itr7_2024 = {
    metadata: { Gain_Flag: { type: 'string', defaultValue: 'X' } } as never,
    schedules: { gains: ['Gain'] },
  };
  delete ruleState._vfGlobalData.itr7_2024;
  const isTold = async (answer: string) => {
    vi.mocked(ask).mockClear();
    await openRecord(recordOf('draft', { itrType: 'itr7', Gain_Flag: answer }));
    return vi.mocked(ask).mock.calls.length > 0;
  };
  expect([await isTold('X'), await isTold('Y')]).toEqual([false, true]);
});

test('answers that no field has any more are told from figures that are computed otherwise now', () => {
  const computed = { type: 'integer', computationInfo: { formula: '@{Bank.Interest}' } };
  const amount = { type: 'integer' };
  const confirmed = { type: 'string', computationInfo: { formula: '@{Bank.Confirmed}', answerable: true } };
  const source = (metadata: object) =>
    (ruleState.sources.itr7_2024 = { metadata: metadata as never, constants: { Slab: 7 } });
  source({
    ...{ Slab: amount, Bank_Interest: amount, Bank_Total: computed, Rows_Amt: amount, Bank_Kept: amount },
    Bank_Confirmed: confirmed,
  });
  const answers = {
    ...{ itrType: 'itr7', ITR_Form_Ass_Year: '2024', Helper: 9, Slab: 7 },
    Bank_Confirmed: 'Y',
    ...{ Bank_Interest: 5, Bank_Total: 5, Bank_Kept: 1, Rows: [{ Rows_Amt: 2 }, { Rows_Amt: 3 }] },
  };
  const stored = withAnswered(answers);
  expect(readAnswered(stored, '2024')).toEqual({ answers, lost: new Map() });
  source({ Bank_Kept: amount });
  expect([...readAnswered(stored, '2024').lost]).toEqual([
    ['Bank_Interest', 5],
    ['Rows_Amt', 5],
  ]);
  expect(readAnswered(answers, '2024').lost.size).toBe(0);
});

test('a return of another year is told from one that is damaged', async () => {
  await openRecord({ ...recordOf('draft', { itrType: 'itr7' }), assessmentyr: '2025' });
  expect(alertOnView.value?.message).toMatch(/is of assessment year 2025-26: open it with/);
});

test('what cannot be opened leaves the open return as it is, and the screen free', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startReturn({ itrType: 'itr7' });
  for (const content of [
    { itrType: 'itr5' },
    { itrType: 'itr7', OrgFirmInfo_PAN: 'AAATX1234C' },
    'no data',
  ]) {
    await openRecord(recordOf('draft', content as object));
    await vi.waitFor(() => expect(loading.value).toBe(false));
    expect(state.formData).toEqual({ itrType: 'itr7' });
  }
});
