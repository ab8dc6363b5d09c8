// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { FieldData } from '../../../form/define';
import { environment } from '../platform/environment';
import { Control, Group } from '../return/form';
import { loadOptions } from '../return/options';
import { securitiesFound } from '../pages/page-events';
import { onView } from '../pages/on-view';
import { startReturn, state } from '../return/return-state';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

/**
 * The keys are the names of the data files. PIN codes are listed by their beginnings, and 68255
 * lies within 682 to show that the longer one decides.
 */
const files: Record<string, unknown> = {
  pin_codes: { 11: '09', 682: '16', 68255: '17' },
  banks: { SBIN: 'State Bank of India' },
  options: { states: [['09', 'Delhi', 'दिल्ली']] },
  isin: [
    { isin_cd: 'INE062A01020', isin_desc: 'State Bank of India' },
    { isin_cd: 'INE081A01020', isin_desc: 'Tata Steel' },
  ],
};

/**
 * The fields that each look-up fills. `Disp_StateCode` has no control on the page, so its text is
 * expected in `state.localFormData`.
 */
const TARGETS = {
  loadpincodeData: { state: ['StateCode', 'Disp_StateCode'] },
  loadIFSCodeData: { bankName: ['BankName'] },
  loadSecurityData: { isin: ['Isin'], name: ['Name'] },
};
let controls: Record<string, Control>;
const input = document.createElement('input');

/**
 * Builds new controls, as on a new visit to the page. Tests call it again to check what a look-up
 * still does when its earlier answers belong to controls that are gone.
 */
function openPage() {
  controls = Object.fromEntries(
    ['Code', 'StateCode', 'BankName', 'Isin', 'Name'].map((key) => [
      key,
      new Control(
        { key, kind: key === 'StateCode' ? 'choice' : 'text', options: 'states' } as FieldData,
        () => ({
          errors: null,
          warnings: null,
        }),
      ),
    ]),
  );
  controls.Code.nativeElement = input;
  onView.markFormGroupUnTouched = { currentForm: new Group(controls) } as never;
}

beforeEach(async () => {
  // The answers must be in place before `loadOptions` requests its file. The file name without its
  // ending selects the entry, so `banks.json` yields `files.banks`.
  answerRequests(({ address }) => files[/(\w+)\.json/.exec(address)![1]]);
  await loadOptions();
  startReturn();
  openPage();
  vi.stubGlobal('event', { target: input });
  // The property has to be configurable because one test replaces it by undefined and the next run
  // of this hook defines it again.
  Object.defineProperty(window, 'event', { value: { target: input }, configurable: true });
});

/**
 * Imitates a user who types a code and leaves the field: the look-up runs while the field still
 * counts as being edited, and only then is it marked as left.
 */
const leave = (operation: keyof typeof TARGETS, code: string, targets: object = TARGETS[operation]) => {
  controls.Code.type(code);
  service[operation](code, targets as never);
  controls.Code.markAsLeft();
};

test('a build without the portal’s services leaves the state of a PIN code that is none', () => {
  environment.externalEnv = false;
  controls.StateCode.setValue('own');
  leave('loadpincodeData', '11000');
  // Restored before the expectation, so that a failure here does not change the environment for
  // the tests that follow.
  environment.externalEnv = true;
  expect(controls.StateCode.value).toBe('own');
});

// The group is called `home` here instead of `state`, and a group may name several fields. 110001
// begins with 11, which gives state 09 and its text Delhi.
test('a look-up fills all fields that a script names, whatever it calls them', () => {
  leave('loadpincodeData', '110001', { home: ['StateCode', 'Disp_StateCode'] });
  expect(state.localFormData).toEqual({ Disp_StateCode: 'Delhi' });
  leave('loadIFSCodeData', 'SBIN0000001', { bankName: ['BankName', 'Name'] });
  const { StateCode, BankName, Name } = controls;
  expect([StateCode.value, BankName.value, Name.value]).toEqual([
    '09',
    'State Bank of India',
    'State Bank of India',
  ]);
});

// An unlisted code of full length, such as 990001, keeps the user's own entry, whereas the five
// digits of 11000 clear it. The bank is found by the first four letters, in small letters too.
test.each([
  ['loadpincodeData', 'StateCode', '110001', '09'],
  ['loadpincodeData', 'StateCode', '682030', '16'],
  ['loadpincodeData', 'StateCode', '682555', '17'],
  ['loadpincodeData', 'StateCode', '990001', 'own'],
  ['loadpincodeData', 'StateCode', '11000', null],
  ['loadIFSCodeData', 'BankName', 'sbin0000001', 'State Bank of India'],
  ['loadIFSCodeData', 'BankName', 'XXXX0000001', 'own'],
] as const)('%s: %s after %s', (operation, field, code, value) => {
  controls[field].setValue('own');
  leave(operation, code);
  expect(controls[field].value).toBe(value);
});

// Repeating 110001 keeps the mended 12, but the new code 682030 replaces it by 16. That 16 came
// from a look-up, so the unlisted 990001 removes it, unlike an entry of the user's own.
test('an answer that the user mended stays until the code changes, and none contradicts its code', () => {
  leave('loadpincodeData', '110001');
  controls.StateCode.setValue('12');
  leave('loadpincodeData', '110001');
  expect(controls.StateCode.value).toBe('12');
  leave('loadpincodeData', '682030');
  expect(controls.StateCode.value).toBe('16');
  leave('loadpincodeData', '990001');
  expect(controls.StateCode.value).toBeNull();
});

test('a stored code that is left as it is fills only what is open', () => {
  controls.Code.show('110001');
  controls.StateCode.show('12');
  leave('loadpincodeData', '110001');
  expect(controls.StateCode.value).toBe('12');
  // The value `select` counts as not answered, so the same code now fills in 09.
  controls.StateCode.setValue('select');
  leave('loadpincodeData', '110001');
  expect(controls.StateCode.value).toBe('09');
});

// Without an event the look-up can't tell which field was left. Each new code must still give its
// own state, and the repeated 682030 must not overwrite the 12 set in between.
test('a script fills the state from one code after the other, though the focus is in no field', () => {
  Object.defineProperty(window, 'event', { value: undefined, configurable: true });
  const codes = ['110001', '682030'].map((code) => {
    service.loadpincodeData(code, TARGETS.loadpincodeData);
    return controls.StateCode.value;
  });
  controls.StateCode.setValue('12');
  service.loadpincodeData('682030', TARGETS.loadpincodeData);
  expect([...codes, controls.StateCode.value]).toEqual(['09', '16', '12']);
});

// 110001 was also the last code looked up before the page was opened again. It must not be taken
// for unchanged, because the stored 16 belongs to 682030.
test('a code that is typed again after its row was given up is looked up again', () => {
  leave('loadpincodeData', '110001');
  openPage();
  controls.Code.show('682030');
  controls.StateCode.show('16');
  leave('loadpincodeData', '110001');
  expect(controls.StateCode.value).toBe('09');
});

// Each case runs twice. A stored value equal to what the code yields is taken for an answer of the
// look-up and is cleared with the code; a different one must be the user's and stays, both after
// an empty code and after an unlisted one.
test.each([
  ['loadpincodeData', 'StateCode', '110001', '990001', '09', '12'],
  ['loadIFSCodeData', 'BankName', 'SBIN0000001', 'XXXX0000001', 'State Bank of India', 'Village Bank'],
  ['loadSecurityData', 'Name', 'INE081A01020', 'INE999A01010', 'Tata Steel', 'Old Mills'],
] as const)(
  '%s: %s of an earlier visit goes with its code %s, unless the user typed it',
  (operation, field, code, unlisted, found, typed) => {
    for (const [stored, left] of [
      [found, null],
      [typed, typed],
    ]) {
      openPage();
      controls.Code.show(code);
      controls[field].show(stored);
      for (const next of ['', unlisted]) leave(operation, next);
      expect(controls[field].value).toBe(left);
    }
  },
);

// The listed spelling of the ISIN is filled in even if it was typed in small letters. An unlisted
// code clears both fields, since they came from the look-up, but a name typed afterwards survives
// the same code.
test('a security has the ISIN and the name that were chosen last, and an unlisted one those that are typed', () => {
  const values = () => [controls.Isin.value, controls.Name.value];
  leave('loadSecurityData', 'INE062A01020');
  expect(values()).toEqual(['INE062A01020', 'State Bank of India']);
  leave('loadSecurityData', 'ine081a01020');
  expect(values()).toEqual(['INE081A01020', 'Tata Steel']);
  leave('loadSecurityData', 'INE999A01010');
  expect(values()).toEqual([null, null]);
  controls.Name.type('Old Mills');
  leave('loadSecurityData', 'INE999A01010');
  expect(values()).toEqual([null, 'Old Mills']);
});

// Two securities are chosen in a row, so what comes back must be the entries from before the first
// choice, not the first security.
test('a security that was chosen by mistake and taken away gives back what was typed', () => {
  controls.Isin.setValue('INE999A01010');
  controls.Name.setValue('Old Mills');
  for (const code of ['INE062A01020', 'INE081A01020', '']) leave('loadSecurityData', code);
  expect([controls.Isin.value, controls.Name.value]).toEqual(['INE999A01010', 'Old Mills']);
});

test('securities are found by the beginning of their name or code', async () => {
  // Two characters are too few to search and there is no earlier result yet. The blank in the next
  // text is trimmed only after the length check, and the last search, again too short, repeats
  // State Bank although Tata Steel begins with the same letters.
  expect(service.searchIsin('st')).toBeUndefined();
  expect(service.searchIsin(' sta')).toMatchObject([{ isin_cd: 'INE062A01020' }]);
  expect(service.searchIsin('ta')).toMatchObject([{ isin_cd: 'INE062A01020' }]);
  const found = vi.fn();
  securitiesFound.add(found);
  await service.getIsin('ine081', { field: 1 });
  // The first option is the placeholder. It is added only to a list with matches, so the unlisted
  // code below announces an empty one.
  expect(found).toHaveBeenCalledWith(
    [expect.anything(), { valueField: 'INE081A01020', displayField: 'Tata Steel' }],
    { field: 1 },
  );
  await service.getIsin('ine999', {});
  expect(found).toHaveBeenLastCalledWith([], {});
});
