// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../platform/environment';
import { startReturn, state } from '../return/return-state';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

// `startReturn` gives every test a new return, which matters because one test empties `formData`
// and another adds a second PAN to it.
beforeEach(() => {
  environment.draftKey = 'sixteen letters.';
  environment.master.offlineMaster = 'http://127.0.0.1:3400';
  service.offlineFlag = true;
  startReturn({
    itrType: 'itr7',
    ITR_Form_Ass_Year: '2024',
    OrgFirmInfo_PAN: 'AAATR1234C',
    AssesseeName_SurNameOrOrgName: 'River Trust',
  });
});

test('nothing is asked of the local back end while the program does not run offline', () => {
  service.offlineFlag = false;
  const sent = answerRequests();
  // Offline-only functions return undefined instead of a call, which is why the other tests write
  // `!` before `start()`.
  expect([service.getDrafts({}), service.savePrefill(), service.getAppVersion()]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(sent).toEqual([]);
});

test('a version without text is told as missing', async () => {
  // An empty version counts as missing too, so a check for undefined alone would not be enough.
  answerRequests(() => ({ version: '' }));
  expect(await service.getAppVersion()!.start()).toBe('error in getting version');
  answerRequests(() => ({ version: '1.2.0' }));
  expect(await service.getAppVersion()!.start()).toBe('1.2.0');
});

test('a pre-fill is stored under the PAN of its data, else under the one that the user gave', async () => {
  const sent = answerRequests();
  const context = { pan: 'AAATX0000X', importFlag: false, assessmentYear: '2024' };
  service.storeOfflineLogin(context);
  state.prefillData = { from: 'portal' };
  await service.savePrefill()!.start();
  expect(sent[0].body).toMatchObject({
    pan: 'AAATR1234C',
    importFlag: false,
    assessmentYear: '2024',
    surName: 'River Trust',
  });
  // The return travels only in encrypted form, together with the pre-filled data; the PAN, year
  // and name beside it stay readable.
  expect(JSON.parse(service.decryptUsingAES256(sent[0].body.data))).toEqual({
    prefillData: { from: 'portal' },
    formData: state.formData,
  });
  // Saving writes into the stored context instead of copying it, so its PAN changes from
  // `AAATX0000X` to that of the return.
  expect(service.getOfflineLogin()).toBe(context);
  expect(context.pan).toBe('AAATR1234C');

  // Without any PAN in the return, the one in the context is used.
  state.formData = {};
  service.storeOfflineLogin({ pan: 'AAATX0000X', assessmentYear: '2024' });
  await service.savePrefill()!.start();
  expect(sent[1].body.pan).toBe('AAATX0000X');
});

test('a draft filled on the portal is stored under the PAN of the return', async () => {
  const sent = answerRequests();
  // `savePrefill` would take this PAN first, but `saveOnlineDraft` goes by `panOf`, which gives
  // that of the organisation here.
  state.formData.PersonalInfo_PAN = 'ABCPE1234F';
  service.storeOfflineLogin({ assessmentYear: '2024' });
  await service.saveOnlineDraft()!.start();
  expect(sent[0]).toMatchObject({
    address: 'http://127.0.0.1:3400/saveOnlineDraft',
    body: { pan: 'AAATR1234C', itrType: 'itr7' },
  });
});

test('a refused deletion gets the one message, a refused acknowledgement its own', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  answerRequests(() => 500);
  await expect(service.deleteDraft({ PAN: 'AAATR1234C' })!.start()).rejects.toThrow('Something bad happened');
  // `storeAcknowledgement` sends its request without `handled`, so the status and text of the
  // refusal reach the caller.
  await expect(service.saveAcknowledgement('1', 'AAATR1234C', '2')!.start()).rejects.toThrow(
    '500: out of order',
  );
});
