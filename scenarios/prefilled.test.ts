// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { beforeAll, expect, test } from 'vitest';
import { formDataOf, readPrefill, type PrefillMapping } from '../app/offline/import/prefill';
import { keepPrefilled } from '../app/offline/import/prefill-derived';
import { optionsFrom } from '../app/test-options';
import { EDITION } from '../tools/generate/editions';
import { files } from './prepare';
import { row } from './scenario';

const mapping: PrefillMapping = files[`js/prefill_${EDITION}.json`];
beforeAll(() => optionsFrom(files));

const read = (address: object, more: object = {}) => {
  const file = JSON.parse(readFileSync('scenarios/imports/prefill-trust.json', 'utf8'));
  Object.assign(file.personalInfo.address, address);
  Object.assign(file, more);
  expect(readPrefill(file, mapping).left).toEqual([]);
  return formDataOf(file, mapping, { pan: 'AAATS1234F', assessmentYear: '2024' });
};

test('an address abroad fills the fields that it has there', () => {
  const abroad = read({ countryCode: 44, stateCode: '99', locality: 'Lambeth', pinCode: 'SE1 7PB' });
  expect(abroad).toMatchObject({ Address_Foreign_Area: 'Lambeth', Address_ZipCode: 'SE1 7PB' });
  expect(abroad).not.toHaveProperty('Address_PinCode');
  expect(abroad).not.toHaveProperty('Address_LocalityOrArea');
});

test('tax that others deducted or collected is claimed as their certificates show it', () => {
  const form26as = {
    tds: [
      { tan: 'pnes12345b', receipt: '62,230', tax: 6223 },
      // With a certificate for no deduction (section 197)
      { tan: 'PNES12345B', receipt: 50000, tax: 0 },
    ],
    tdsByPan: [{ pan: 'AAAPJ1234F', receipt: 660000, tax: 33000 }],
    tcs: [{ tan: 'PNEK54321C', tax: 9500 }],
  };
  const data = read({}, { form26as });
  keepPrefilled(data);
  expect(data).toMatchObject({
    Prefilled_Challans: 0,
    Prefilled_Deducted: 39223,
    Prefilled_Collected: 9500,
    TDSOthThanSalaryDtls: [
      row('TDSOthThanSalaryDtls', {
        TANOfDeductor: 'PNES12345B',
        GrossAmount: 62230,
        TaxDeductedOwnHands: 6223,
        TaxClaimedOwnHands: 6223,
      }),
    ],
    TDS3onOthThanSalDtls: [
      row('TDS3onOthThanSalDtls', {
        PANOfBuyerTenant: 'AAAPJ1234F',
        GrossAmount: 660000,
        TaxDeductedOwnHands: 33000,
        TaxClaimedOwnHands: 33000,
      }),
    ],
    TCSSalaryDtls: [
      row('TCSSalaryDtls', {
        TANOfDeductor: 'PNEK54321C',
        TaxCollectedOwnHands: 9500,
        TaxClaimedOwnHands: 9500,
      }),
    ],
  });
});

test('codes are tidied as those of a file of rows are', () => {
  const accounts = [30012345678, '3001 2345 678'].map((bankAccountNo) => ({
    ifscCode: 'sbin0000454',
    bankAccountNo,
  }));
  const taxPayments = [{ bsrCode: 4329, dateOfDeposit: '2023-09-14', challanNo: 127, amount: 45000 }];
  const data = read(
    { pinCode: '110 085', mobileNo: '+91 98000 00001' },
    { bankDetails: { accounts }, form26as: { taxPayments } },
  );
  expect(data).toMatchObject({
    Address_PinCode: '110085',
    Address_MobileNo: '9800000001',
    AddtnlBankDetails: [
      { AddtnlBankDetails_IFSCCode: 'SBIN0000454', AddtnlBankDetails_BankAccountNo: '30012345678' },
    ],
    TaxPayment: [{ TaxPayment_BSRCode: '0004329', TaxPayment_SrlNoOfChaln: '00127' }],
  });
});
