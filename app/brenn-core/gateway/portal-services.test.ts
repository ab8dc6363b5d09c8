// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { Call } from '../platform/call';
import { environment } from '../platform/environment';
import { paths } from '../pages/page-path';
import { startReturn, state } from '../return/return-state';
import { url } from '../platform/router';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

// The service, the environment and the return are module-level objects shared by the tests, so
// whatever a test changes in them has to be set back here. Each test starts offline, with no user
// logged in and an ITR-7 return open; those that need the portal switch `offlineFlag` off
// themselves.
beforeEach(() => {
  localStorage.clear();
  paths.pagesPathInfo = {};
  Object.assign(environment.master, {
    offlineMaster: 'http://127.0.0.1:3400',
    masterURL: 'https://portal.test',
    masterDropdown: 'https://portal.test',
  });
  Object.assign(service, { offlineFlag: true, brennServiceData: {}, routingPath: '' });
  service.brennUtilService.userDetails.userId = '';
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: 'AAATR1234C' });
});

test('a code list comes with its placeholder first, online only', async () => {
  const listed = [
    { act_cd: 1, act_desc: 'One' },
    { act_cd: 2, act_desc: null },
  ];
  const sent = answerRequests(() => ({ data: listed }));
  expect(service.dropdownIntVal).toEqual([{ valueField: 'select', displayField: 'Select' }]);
  expect(service.callDropdownMethod('loadItrAct')).toBeUndefined();
  service.offlineFlag = false;
  // Changing the placeholder's value from 'select' to '' shows that the list takes its first entry
  // from `dropdownIntVal` as it is at that time, not from a constant.
  service.dropdownIntVal[0] = { valueField: '', displayField: 'Select' };
  const list = service.callDropdownMethod('loadItrAct') as Call<unknown>;
  // Creating the call sends nothing; the request goes out only with `start()`.
  expect(sent).toEqual([]);
  // Numeric codes become strings, so 1 is listed as '1', while a missing description stays null.
  expect(await list.start()).toEqual([
    { valueField: '', displayField: 'Select' },
    { valueField: '1', displayField: 'One' },
    { valueField: '2', displayField: null },
  ]);
  expect(sent[0].body).toEqual({ tokenName: 'itr_act', requiredColumns: ['act_cd', 'act_desc'] });
  // An unknown list name gives false even online, unlike the undefined that a known one gives
  // offline.
  expect(service.callDropdownMethod('loadNothing')).toBe(false);
});

// A filing type of 'E' is told as 'O' and 'T' stays. Without one, the section decides: 21 gives
// 'U', 17 gives 'R' and 11 gives 'O'. The PAN may arrive as `pan`, `PAN` or `entityNum`, and a
// section that was handed over (5) wins over that of the return ('21').
test.each([
  [
    { filingTypeCD: 'E', pan: 'P', callbackRoute: '/r' },
    '21',
    { filingTypeCd: 'O', pan: 'P', callbackRoute: '/r' },
  ],
  [
    { filingTypeCD: 'T', PAN: 'Q', incomeTaxSecCd: 5 },
    '21',
    { filingTypeCd: 'T', pan: 'Q', incomeTaxSecCd: 5 },
  ],
  [
    { entityNum: 'N' },
    '21',
    {
      filingTypeCd: 'U',
      pan: 'N',
      incomeTaxSecCd: '21',
      callbackRoute: 'brennreturns-ay24/complete_ur_verification_ITR7',
    },
  ],
  [{ entityNum: 'N' }, 17, { filingTypeCd: 'R' }],
  [{ entityNum: 'N' }, 11, { filingTypeCd: 'O' }],
])('the e-verification is told of %j under section %s', (handOver, section, told) => {
  service.brennServiceData = handOver;
  state.formData.ReturnFileSec_IncomeTaxSec = section;
  // The default `callbackRoute` starts with the first part of this path, `brennreturns-ay24`, so
  // the address must be set before the call.
  url.value = '/brennreturns-ay24/fy_ITR7/page';
  // Compares only the fields named in the row, which is why the last two rows can leave out all
  // but the filing type.
  expect(service.setRetunsObj()).toMatchObject(told);
});

test('who submits is the representative with numbers of his own, else the capacity decides', () => {
  service.verificationDropdowns = { L: 'Legal', S: 'Self' };
  state.formData.verification_Capacity = 'S';
  // For this ITR-7 return the arguments win: 'L' is looked up as 'Legal' although the capacity in
  // the return is 'S'.
  expect(service.returnSubmitByOffline('L', 'E1', 'C1')).toEqual({
    entityNum: 'E1',
    createdBy: 'C1',
    submittedBy: 'Legal',
  });
  // With this form the same arguments are ignored: both numbers become the PAN of the return, and
  // the capacity 'S' gives 'Self'.
  state.formData.itrType = 'itr1';
  const own = { entityNum: 'AAATR1234C', createdBy: 'AAATR1234C', submittedBy: 'Self' };
  expect(service.returnSubmitByOffline('L', 'E1', 'C1')).toEqual(own);
  // The empty first argument is replaced by the PAN, whereas 'C1' and 'x' are kept. 'x' is not a
  // key of `verificationDropdowns` and comes back as it is.
  expect(service.returnSubmitBy('', 'C1', 'x')).toEqual({ ...own, createdBy: 'C1', submittedBy: 'x' });
});

test('the start of filing is reported once', () => {
  const sent = answerRequests();
  service.brennServiceData = { filingTypeCD: 'D' };
  service.slaStart();
  service.brennServiceData = {};
  service.slaStart();
  service.slaStart();
  // Three calls, with the hand-over data changed after the first, add up to a single request.
  expect(sent).toHaveLength(1);
});

test('the days of peak filing lie strictly between two instants', () => {
  // Freezes the clock, so that a start date can be exactly equal to the present instant.
  vi.useFakeTimers({ now: Date.parse('2024-07-20T00:00:00Z') });
  const within = (startDate: string, endDate: string) => {
    environment.peakfiletimecheck = { startDate, endDate };
    return service.peakfiletimecheck();
  };
  expect(within('2024-07-19T00:00:00Z', '2024-07-31T00:00:00Z')).toBe(true);
  // The start equals the frozen time, and the bound itself does not count as within the period.
  expect(within('2024-07-20T00:00:00Z', '2024-07-31T00:00:00Z')).toBe(false);
  expect(within('', '2024-07-31T00:00:00Z')).toBe(false);
  environment.peakfiletimecheck = undefined;
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Missing settings count as no peak and are logged once instead of throwing.
  expect(service.peakfiletimecheck()).toBe(false);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
  vi.useRealTimers();
});

test('a refund choice is written as the portal wants it, and told there after a login only', () => {
  const sent = answerRequests();
  // Plain truthiness would not do here: 'N' is a non-empty string and still has to become 'N'.
  const choices = [true, 'Y', 1, false, 'N', undefined].map((choice) => {
    const row = { AddtnlBankDetails_UseForRefund: choice as unknown, bankPanLinkingId: '9' };
    service.refundBank(row);
    // The result is read from the row itself, since `refundBank` changes the object it is given.
    return row.AddtnlBankDetails_UseForRefund;
  });
  expect(choices).toEqual(['Y', 'Y', 'Y', 'N', 'N', 'N']);
  expect(sent).toEqual([]);
  // The user id is what makes the difference: the same kind of row sent nothing while it was
  // empty.
  service.brennUtilService.userDetails.userId = 'AAATR1234C';
  service.refundBank({ AddtnlBankDetails_UseForRefund: true, bankPanLinkingId: '9' });
  expect(sent[0]).toMatchObject({ method: 'PUT', body: { refundFlag: 'Y', bankPanLinkingId: '9' } });

  // The opposite direction: pre-filled letters become booleans for the form, and a value that is
  // already a boolean stays.
  state.formData.BankDetails = ['Y', 'N', true].map((choice) => ({ BankDetails_UseForRefund: choice }));
  service.ValidateBankPrefill();
  expect(state.formData.BankDetails).toEqual(
    [true, false, true].map((choice) => ({ BankDetails_UseForRefund: choice })),
  );
});

test('codes of bank accounts and what the portal says of them', () => {
  // Passed to `map` without its object, so `getAccontKey` must work without `this` and ignore the
  // index that `map` adds.
  const letters = (...codes: string[]) => codes.map(service.getAccontKey);
  expect(letters('', '5', '11', '13', 'CA', 'NRO')).toEqual(['OTH', 'NO', 'OT', '', 'CA', 'NO']);
  service.offlineFlag = false;
  // The same code reads differently online: '5' gives 'NRO' instead of 'NO', '11' gives 'OTH'
  // instead of 'OT', and '13' gives undefined instead of an empty string.
  expect(letters('5', '11', '13', 'CA', 'NRO')).toEqual(['NRO', 'OTH', undefined, 'CA', 'NRO']);
  expect(['v', 'S', 'X', ''].map(service.getBankStatusMsg)).toEqual([
    'Validated',
    'Validation is in-progress',
    undefined,
    undefined,
  ]);
});

test('the ways to the bank accounts fit where the program runs', () => {
  service.routingPath = '/imports/imported_pre_filled_json';
  service.editBankModal();
  expect(url.value).toBe('/imports/imported_pre_filled_json');
  service.routeBank('navigate');
  // Offline, the last part of the path is the same as in `routingPath`, but it is now under
  // `/offline`.
  expect(url.value).toBe('/offline/imported_pre_filled_json');

  service.offlineFlag = false;
  url.value = '/brennreturns-ay24/fy_ITR7/page';
  service.routeBank('navigate');
  expect(url.value).toBe('/dashboard/myProfile/myBankAccount/addbank');
  // The way back is the page that was open, without its first part:
  // `/brennreturns-ay24/fy_ITR7/page` is kept as `/fy_ITR7/page`.
  expect(service.brennUtilService.bankObj).toEqual({
    itrReturnBankAccountFlag: true,
    returnurl: '/fy_ITR7/page',
  });
});

test('the pop-ups for bank accounts open, whether a script has made them as dialogs or not', () => {
  service.offlineFlag = false;
  document.body.innerHTML =
    '<div id="EditBank" style="display: none"></div><dialog id="AddBank" style="display: none"></dialog>';
  service.editBankModal();
  service.routeBank();
  const [edit, add] = document.body.children as unknown as [HTMLElement, HTMLDialogElement];
  // The plain element is shown with 'block'. The dialog is really opened, and 'revert' cancels its
  // inline 'none' so that the browser's own style for open dialogs applies.
  expect([edit.style.display, add.style.display, add.open]).toEqual(['block', 'revert', true]);
});

test('an address outside is opened by the back end from a button, else only given', () => {
  const sent = answerRequests();
  const login = 'https://portal.test/brennservices/#/login';
  expect(service.navigateForDeductionOffline('LINK')).toBe(login);
  expect(sent).toEqual([]);
  expect(service.navigateForDeductionOffline('BUTTON')).toBeUndefined();
  // Nothing is awaited before this check, so the request has to go out during the call itself.
  expect(sent[0]).toMatchObject({ address: 'http://127.0.0.1:3400/openurl', body: { URl: login } });
});
