import { expect, test } from 'vitest';
import type { Row } from '../engine/context';
import { rowsIn } from '../engine/form-data';
import trust from './charitable-trust';
import { prepare, stateOn } from './prepare';
import { row } from './scenario';

const account = (BankAccountNo: string) =>
  row('AddtnlBankDetails', { IFSCCode: 'SBIN0000454', BankAccountNo });
const withAccounts = (...AddtnlBankDetails: Row[]) =>
  rowsIn(prepare({ ...trust.answers, AddtnlBankDetails }, stateOn(trust.today)).formData.AddtnlBankDetails);
const chosen = (accounts: Row[]) => accounts.map((row) => row.AddtnlBankDetails_UseForRefund ?? '');

test('the refund goes to the only account, and still does when another comes', () => {
  const alone = withAccounts(account('1'));
  expect(chosen(alone)).toEqual(['Y']);
  const both = withAccounts(...alone, account('2'));
  expect(chosen(both)).toEqual(['Y', '']);
  expect(chosen(withAccounts(both[1]))).toEqual(['Y']);
  // A draft from before this question existed has no answer.
  expect(chosen(withAccounts(account('1'), account('2')))).toEqual(['', '']);
});
