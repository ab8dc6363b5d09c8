import { expect, test, vi } from 'vitest';
import { recompute } from '../engine/rules/computing';
import { rulesOf } from '../engine/rules/state';
import { SAID_RIGHT } from '../engine/said-right';
import trust from './charitable-trust';
import converted from './converted-trust';
import investor from './foreign-investor';
import { check, prepare, stateOn } from './prepare';
import { paid, row, type Answers, type Scenario } from './scenario';
import schools from './small-schools';
import club from './surveyors-club';
import union from './trade-union';
import units from './units-by-head';
import university from './university';

const rowsOf = ({ answers }: Pick<Scenario, 'answers'>, table: string) => answers[table] as Answers[];

/**
 * A text as it may return from a spreadsheet or after being retyped: with other case and spaces, and without leading
 * zeros.
 */
const worn = (value: unknown) =>
  typeof value === 'string' && value.length > 3 ? ` ${value.toLowerCase().replace(/^0+/, '')}` : value;
const twinOf = (row: Answers) =>
  Object.fromEntries(Object.entries(row).map(([key, value]) => [key, worn(value)]));

test.each<[table: string, scenario: Scenario, told: string]>([
  ['SaleofLandBuildLtcgType', union, 'SaleofLandBuildLtcgType_FullConsideration'],
  ['Schedule112ADtls', club, 'Schedule112ADtls_CostOfAcquisition'],
  ['ProvisoSec115ADDtls', investor, 'ProvisoSec115ADDtls_ShareUnitName'],
  ['PropertyDetails', club, 'PropertyDetails_AddrDetail'],
  ['Sec23FBB', units, 'SchedulePTIDtls_BusinessPAN'],
  ['TDSOthThanSalaryDtls', university, 'EqualCertificates_Repeated'],
])('a row of %s that says the same as another one warns', (table, { answers, today }, told) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const rows = rowsOf({ answers }, table);
  const warningsOf = (rows: Answers[]) => prepare({ ...answers, [table]: rows }, stateOn(today)).warnings;
  expect(warningsOf(rows)).not.toContain(told);
  expect(warningsOf([...rows, twinOf(rows[0])])).toContain(told);
});

const { answers, today } = converted;
const deposits = rowsOf(converted, 'DepositofTaxAccIncDtls');

test.each<[what: string, answers: Answers, told: string]>([
  [
    'a tax payment whose number has lost its zeros',
    { TaxPayment: [paid('2024-03-14', '00127', 45000), paid('2024-03-14', '127', 45000)] },
    'TaxPayment_SrlNoOfChaln',
  ],
  [
    'a deposit of tax on accreted income that stands there twice',
    { DepositofTaxAccIncDtls: [...deposits, twinOf(deposits[0])] },
    'DepositofTaxAccIncDtls_SrlNoOfChaln',
  ],
  [
    'such a deposit among the tax payments',
    { TaxPayment: [paid('2024-03-05', '127', 1000000)] },
    'DepositofTaxAccIncDtls_SrlNoOfChaln',
  ],
])('%s is an error', (_, changed, told) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  expect(prepare(answers, stateOn(today)).errors).toEqual([]);
  expect(prepare({ ...answers, ...changed }, stateOn(today)).errors).toContain(told);
});

test('a certificate in the list and again by kind warns', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const table = 'TDSOthThanSalaryDtls';
  const certificate = {
    TANOfDeductor: 'PNES12345B',
    DeductedYr: '2022',
    BroughtFwdTDSAmt: 5000,
    TaxClaimedOwnHands: 5000,
    GrossAmount: 50000,
    HeadOfIncome: 'OS',
  };
  const { warnings } = prepare(
    {
      ...university.answers,
      [table]: [{ TDSCreditName: 'S', ...row(table, certificate) }],
      [`${table}2`]: [row(`${table}2`, certificate)],
      ScheduleAI_InterestIncome: 50000,
    },
    stateOn(university.today),
  );
  expect(warnings).toContain('EqualCertificates_Repeated');
});

test.each([
  [4, true],
  // With another rate of deduction it is a different receipt.
  [40000, false],
])('a certificate again with a receipt that is %i rupees higher warns: %s', (more, isTold) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const [first, ...others] = rowsOf(university, 'TDSOthThanSalaryDtls');
  const gross = 'TDSOthThanSalaryDtls_GrossAmount';
  const again = { ...first, [gross]: Number(first[gross]) + more };
  const { warnings } = prepare(
    { ...university.answers, TDSOthThanSalaryDtls: [first, ...others, again] },
    stateOn(university.today),
  );
  expect(warnings.includes('EqualCertificates_Repeated')).toBe(isTold);
});

const certificate = (TANOfDeductor: string, HeadOfIncome: string, tax: number, GrossAmount: number) => ({
  TDSCreditName: 'S',
  ...row('TDSOthThanSalaryDtls', {
    TANOfDeductor,
    TaxDeductedOwnHands: tax,
    TaxClaimedOwnHands: tax,
    GrossAmount,
    HeadOfIncome,
  }),
});
const rent = certificate('PNEK54321C', 'HP', 15000, 150000);
const interest = certificate('PNES12345B', 'OS', 2000, 20000);
const deposit = certificate('PNEK54321C', 'OS', 6000, 60000);
const school = certificate('PNES12345B', 'EI', 2000, 20000);
const times = (count: number, certificate: Answers) => Array<Answers>(count).fill(certificate);
const income = (ScheduleAI_Rent: number, ScheduleAI_InterestIncome: number) => ({
  ScheduleAI_Rent,
  ScheduleAI_InterestIncome,
});
const ASKED = 'EqualCertificates_Repeated';
const MISSING = 'CertifiedToTrust_other';

test.each<[what: string, Scenario, certificates: Answers[], Answers, told: string[], amount: number]>([
  ['equal quarters', trust, [...times(4, rent), ...times(4, interest)], income(600000, 80000), [], 0],
  ['96 rows', trust, [...times(4, rent), ...times(92, interest)], income(600000, 1840000), [], 0],
  ['two quarters of rent', trust, [...times(2, rent), ...times(4, interest)], income(300000, 99000), [], 0],
  ['a certificate again', trust, [...times(2, rent), interest], income(150000, 20000), [ASKED], 150000],
  ['a quarter again', trust, [...times(5, rent), interest], income(600000, 20000), [ASKED], 150000],
  // The missing income doesn't equal any whole row.
  ['interest as the bank paid it out', trust, times(4, interest), income(0, 72000), [MISSING], 0],
  [
    'a quarter of rent again beside interest as it was paid out',
    trust,
    [...times(5, rent), ...times(4, interest)],
    income(600000, 72000),
    [MISSING, ASKED],
    150000,
  ],
  ['a file read twice', trust, [...times(8, rent), interest], income(600000, 20000), [ASKED], 600000],
  [
    'the file of one bank read twice',
    trust,
    [...times(8, interest), ...times(4, deposit)],
    income(0, 320000),
    [ASKED],
    80000,
  ],
  // 4,000 come from a savings account, from which no tax was deducted.
  ['one again beside other interest', trust, times(2, deposit), income(0, 64000), [ASKED], 60000],
  ['a file read twice beside other interest', trust, times(8, interest), income(0, 84000), [ASKED], 80000],
  [
    'three banks again beside 1,20,000 of other interest',
    trust,
    [100000, 60000, 50000].flatMap((gross) => times(2, certificate('PNES12345B', 'OS', gross / 10, gross))),
    income(0, 330000),
    [ASKED],
    100000,
  ],
  ['two quarters beside other interest', trust, times(2, interest), income(0, 900000), [], 0],
  ['fees again', trust, times(2, certificate('PNES12345B', 'BP', 3000, 30000)), {}, [ASKED], 30000],
  ['equal quarters of a school', schools, times(4, school), {}, [], 0],
  ['two quarters of a school', schools, times(2, school), {}, [], 0],
])('%s: what may be there twice is asked about once', (_, sample, rows, entered, told, amount) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const returnWith = (TDSOthThanSalaryDtls: Answers[]) =>
    prepare(
      { ...sample.answers, itr7_schedule_wizard_tdsFlg: true, ...entered, TDSOthThanSalaryDtls },
      stateOn(sample.today),
    );
  const { warnings, formData } = returnWith(rows);
  const { warnings: without } = returnWith(rows.slice(0, 0));
  expect(warnings.filter((each) => !without.includes(each))).toEqual(told);
  expect(formData.EqualCertificates_Repeated).toBe(amount);
});

test('rent that is called no certificate typed twice is missing in its schedule', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const state = stateOn(trust.today);
  const TDSOthThanSalaryDtls = times(2, rent);
  const { formData } = prepare({ ...trust.answers, ...income(150000, 0), TDSOthThanSalaryDtls }, state);
  const told = () =>
    check(formData, state).warnings.flatMap(({ ErrorValidations_ErrField: field, said }) =>
      /Certifi/.test(field) && !said?.isRight ? { field, print: said!.print } : [],
    );
  const [{ field, print }, ...others] = told();
  expect([field, others]).toEqual(['EqualCertificates.Repeated', []]);
  formData[SAID_RIGHT] = [print];
  recompute(rulesOf(formData, state), formData, [SAID_RIGHT]);
  expect(told()).toMatchObject([{ field: 'CertifiedToTrust.house' }]);
  expect(formData.LackingInAI_house).toBe(150000);
});

test('equal rows of tax collected warn', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const table = 'TCSSalaryDtls';
  const tax = { TANOfDeductor: 'PNES12345B', TaxCollectedOwnHands: 700, TaxClaimedOwnHands: 700 };
  const collected = { TCSCreditName: 'S', ...row(table, tax) };
  const warningsWith = (rows: Answers[]) =>
    prepare({ ...trust.answers, [table]: rows }, stateOn(trust.today)).warnings;
  expect(warningsWith([collected])).not.toContain('EqualCertificates_Collected');
  expect(warningsWith([collected, collected])).toContain('EqualCertificates_Collected');
});
