// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { FieldData } from '../../../form/define';
import { Control, Group } from '../return/form';
import { securitiesFound } from '../ways/moments';
import { onView } from '../ways/on-view';
import { startReturn } from '../return/return-state';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

const files: Record<string, unknown> = {
  pin_codes: { 11: '09', 682: '16', 68255: '17' },
  banks: { SBIN: 'State Bank of India' },
  isin: [
    { isin_cd: 'INE062A01020', isin_desc: 'State Bank of India' },
    { isin_cd: 'INE081A01020', isin_desc: 'Tata Steel' },
  ],
};

const TARGETS = {
  state: ['StateCode', 'Disp_StateCode'],
  bankName: ['BankName'],
  isin: ['Isin'],
  name: ['Name'],
};
let controls: Record<string, Control>;

function openPage() {
  controls = Object.fromEntries(
    ['Code', 'StateCode', 'BankName', 'Isin', 'Name'].map((key) => [
      key,
      new Control({ key, kind: key === 'StateCode' ? 'choice' : 'text' } as FieldData, () => ({
        errors: null,
        warnings: null,
      })),
    ]),
  );
  onView.markFormGroupUnTouched = { currentForm: new Group(controls) } as never;
}

beforeEach(() => {
  answerRequests(({ address }) => files[/(\w+)\.json/.exec(address)![1]]);
  startReturn();
  openPage();
  const input = document.createElement('input');
  controls.Code.nativeElement = input;
  vi.stubGlobal('event', { target: input });
  Object.defineProperty(window, 'event', { value: { target: input }, configurable: true });
});

const leave = (operation: 'loadpincodeData' | 'loadIFSCodeData' | 'loadSecurityData', code: string) => {
  controls.Code.type(code);
  return service[operation](code, TARGETS);
};

test.each([
  ['loadpincodeData', 'StateCode', '110001', '09'],
  ['loadpincodeData', 'StateCode', '682030', '16'],
  ['loadpincodeData', 'StateCode', '682555', '17'],
  ['loadpincodeData', 'StateCode', '990001', 'own'],
  ['loadpincodeData', 'StateCode', '11000', null],
  ['loadIFSCodeData', 'BankName', 'sbin0000001', 'State Bank of India'],
  ['loadIFSCodeData', 'BankName', 'XXXX0000001', 'own'],
] as const)('%s: %s after %s', async (operation, field, code, value) => {
  controls[field].setValue('own');
  await leave(operation, code);
  expect(controls[field].value).toBe(value);
});

test('an answer that the user mended stays until the code changes, and none contradicts its code', async () => {
  await leave('loadpincodeData', '110001');
  controls.StateCode.setValue('12');
  await leave('loadpincodeData', '110001');
  expect(controls.StateCode.value).toBe('12');
  await leave('loadpincodeData', '682030');
  expect(controls.StateCode.value).toBe('16');
  await leave('loadpincodeData', '990001');
  expect(controls.StateCode.value).toBeNull();
});

test('what the user types while a code is looked up is his answer', async () => {
  const lookUp = leave('loadIFSCodeData', 'sbin0000001');
  controls.BankName.type('Own');
  await lookUp;
  expect(controls.BankName.value).toBe('Own');
});

test('leaving a stored code as it is does not look it up, also after another was', async () => {
  await leave('loadpincodeData', '682030');
  openPage();
  controls.Code.show('110001');
  controls.StateCode.show('12');
  await service.loadpincodeData('110001', TARGETS);
  expect(controls.StateCode.value).toBe('12');
});

test('a remembered code is looked up again where the State is still open', async () => {
  await leave('loadpincodeData', '110001');
  openPage();
  controls.StateCode.setValue('select');
  await leave('loadpincodeData', '110001');
  expect(controls.StateCode.value).toBe('09');
});

test('a security has the ISIN and the name that were chosen last, and an unlisted one those that are typed', async () => {
  const values = () => [controls.Isin.value, controls.Name.value];
  await leave('loadSecurityData', 'INE062A01020');
  expect(values()).toEqual(['INE062A01020', 'State Bank of India']);
  await leave('loadSecurityData', 'ine081a01020');
  expect(values()).toEqual(['INE081A01020', 'Tata Steel']);
  await leave('loadSecurityData', 'INE999A01010');
  expect(values()).toEqual([null, null]);
  controls.Name.type('Old Mills');
  await leave('loadSecurityData', 'INE999A01010');
  expect(values()).toEqual([null, 'Old Mills']);
});

test('a security that was chosen by mistake and taken away gives back what was typed', async () => {
  controls.Isin.setValue('INE999A01010');
  controls.Name.setValue('Old Mills');
  for (const code of ['INE062A01020', 'INE081A01020', '']) await leave('loadSecurityData', code);
  expect([controls.Isin.value, controls.Name.value]).toEqual(['INE999A01010', 'Old Mills']);
});

test('securities are found by the beginning of their name or code', async () => {
  expect(await service.searchIsin('st')).toBeUndefined();
  expect(await service.searchIsin(' sta')).toMatchObject([{ isin_cd: 'INE062A01020' }]);
  expect(await service.searchIsin('ta')).toMatchObject([{ isin_cd: 'INE062A01020' }]);
  const found = vi.fn();
  securitiesFound.add(found);
  await service.getIsin('ine081', { field: 1 });
  expect(found).toHaveBeenCalledWith(
    [expect.anything(), { valueField: 'INE081A01020', displayField: 'Tata Steel' }],
    { field: 1 },
  );
  await service.getIsin('ine999', {});
  expect(found).toHaveBeenLastCalledWith([], {});
});
