/*
 * Checks that tax already paid, and the income from which it was deducted, are compared with the
 * rest of the return. A row names a sample return, the field at which the check has to speak,
 * answers that part and answers that agree. Both sets run through isReported, so a row fails if
 * the check stays silent on the first or still speaks on the second.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import trust from '../charitable-trust';
import houses from '../party-with-property';
import association from '../professional-association';
import { row, type Answers } from '../scenario';
import schools from '../small-schools';
import units from '../units-of-funds';
import { isReported } from './reported';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * The given columns come last and so replace the defaults, which are tax of 20,000 on 2,00,000,
 * all of it claimed. The list takes the place of the certificates that the sample has.
 */
const certificate = (columns: Answers) => ({
  itr7_schedule_wizard_tdsFlg: true,
  TDSOthThanSalaryDtls: [
    {
      TDSCreditName: 'S',
      ...row('TDSOthThanSalaryDtls', {
        TANOfDeductor: 'JPRA07654F',
        TaxDeductedOwnHands: 20000,
        TaxClaimedOwnHands: 20000,
        GrossAmount: 200000,
        HeadOfIncome: 'OS',
        ...columns,
      }),
    },
  ],
});
const prize = certificate({ TaxDeductedOwnHands: 60000, TaxClaimedOwnHands: 60000 });
/**
 * Half of the 20,000 is claimed, with half of the receipt. The agreeing case lowers the deducted
 * tax to 10,000 as well, so nothing is left unclaimed.
 */
const half = { TaxClaimedOwnHands: 10000, GrossAmount: 100000 };
const [house] = houses.answers.PropertyDetails as Answers[];
/**
 * The tenant has the same number as the deductor in certificate(), so adding a certificate for
 * rent accounts for his tax.
 */
const deductingTenant = {
  PropertyDetails: [
    {
      ...house,
      TenantDetails: [
        row('TenantDetails', { NameofTenant: 'Yamuna Book Depot', PANTANofTenant: 'JPRA07654F' }),
      ],
    },
  ],
};

test.each([
  [
    'a receipt that is called exempt',
    association,
    'TDSOthThanSalaryDtls_HeadOfIncome',
    certificate({ HeadOfIncome: 'EI' }),
    certificate({}),
  ],
  [
    'a receipt after tax',
    association,
    'TDSOthThanSalaryDtls_GrossAmount',
    certificate({ GrossAmount: 180000 }),
    certificate({}),
  ],
  [
    'tax that is not claimed',
    association,
    'TDSOthThanSalaryDtls_TaxClaimedOwnHands',
    certificate(half),
    certificate({ ...half, TaxDeductedOwnHands: 10000 }),
  ],
  [
    'a prize',
    association,
    'IncOthThanOwnRaceHorse_WinningsLottery',
    prize,
    { ...prize, IncOthThanOwnRaceHorse_WinningsLottery: 200000 },
  ],
  [
    'tax that a tenant deducted',
    houses,
    'TenantDetails_PANTANofTenant',
    deductingTenant,
    { ...deductingTenant, ...certificate({ HeadOfIncome: 'HP' }) },
  ],
  [
    'rent beside a school, without Schedule HP',
    schools,
    'TDSOthThanSalaryDtls_HeadOfIncome',
    certificate({ HeadOfIncome: 'HP' }),
    certificate({ HeadOfIncome: 'EI' }),
  ],
  [
    'interest beside a school that Schedule OS has only in part',
    schools,
    'Certified_other',
    { ...certificate({}), Incomes_other: true, IncOthThanOwnRaceHorse_InterestDeposits: 90000 },
    {
      ...certificate({ HeadOfIncome: 'EI' }),
      Incomes_other: true,
      IncOthThanOwnRaceHorse_InterestDeposits: 90000,
    },
  ],
  ['tax that a fund deducted', units, 'TaxesPaid_TDS', { TDSOthThanSalaryDtls: null }, {}],
  [
    'a challan that the portal knows',
    trust,
    'TaxesPaid_TotalTaxesPaid',
    { Prefilled_Challans: 45001 },
    { Prefilled_Challans: 45000 },
  ],
])('%s is told where it parts', (_, sample, told, parted, agreed) => {
  expect(isReported(sample, told, parted, agreed)).toEqual([true, false]);
});
