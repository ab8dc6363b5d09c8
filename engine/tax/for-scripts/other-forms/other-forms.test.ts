/*
 * Checks the calculations for associations, trusts, companies and individuals through the object
 * that `createTaxHelpers` builds around a return, so the calls omit the context argument. Most
 * expected values are worked amounts at the edges of slabs, ceilings and dates. Some steps depend
 * on earlier ones: the salary test stores computed sums in the form data before it asks for the
 * limits, and the test of section 234C passes the result of one step to the next.
 */
import { expect, test, vi } from 'vitest';
import type { FormData } from '../../../context';
import { createTaxHelpers } from '../../../helpers';
import { returnOf } from '../../../test-return';
import type { QuarterAmounts } from './advance-tax';

vi.spyOn(console, 'log').mockImplementation(() => {});

/**
 * Each call makes a separate return, so nothing computed in one case carries over to another
 * unless a test keeps the helper.
 */
const over = (formData: FormData = {}, today?: string) => createTaxHelpers(returnOf(formData, { today }));
const quarters = (...[q1, q2, q3, q4, q5]: number[]): QuarterAmounts => ({ q1, q2, q3, q4, q5 });
const shares = (...values: number[]) =>
  values.map((share) => ({ PartnerOrMemberInfo_SharePercentage: share }));

test('slabs of associations, societies and artificial persons', () => {
  const tax = over();
  // Tax starts above 3,00,000: 5 % of the next 3,00,000 is 15,000, and the bands of 10 %, 15 % and
  // 20 % up to 15,00,000 add 30,000, 45,000 and 60,000.
  expect([300000, 600000, 1500000].map((income) => tax.calculateRateOfIncome_2_5l(income))).toEqual([
    0, 15000, 150000,
  ]);
  expect(tax).toMatchObject({
    itr5_AY_21_22_basicException: 300000,
    normalIncomePercentageInfo: 'NormalRate',
  });
  const old = over({ FilingStatus_OptOutNewTaxRegime: 'Y' });
  // Opting out brings the older slabs: 5 % from 2,50,000 to 5,00,000 is 12,500, and 20 % of the
  // next 5,00,000 adds 1,00,000.
  expect([250000, 500000, 1000000].map((income) => old.calculateRateOfIncome_2_5l(income))).toEqual([
    0, 12500, 112500,
  ]);
  // The first 10,000 bear 10 % and the next 10,000 bear 20 %, hence 1,000 + 2,000.
  expect([0, 10000, 20000].map((income) => tax.calculateRateOfIncome_society(income))).toEqual([
    0, 1000, 3000,
  ]);
  expect(over({ FilingStatus_NewTaxRegime: 'Y' }).calculateRateOfIncome_society(10000)).toBe(2200);
  expect([10000, 20000].map((income) => tax.getCopBankInterestITR5(income))).toEqual([1000, 3000]);
  expect([tax.getAJPAmtITR5(250000), tax.getAJPAmtITR5(250000, true), tax.getAJPAmtITR5(1000000)]).toEqual([
    0, 12500, 112500,
  ]);
});

test('the shares of the members decide on exemption and maximum rate', () => {
  const tax = over();
  // The 999 is a marker for the alternative income, which shows which of the two amounts was
  // chosen.
  const incomeFor = (income: number, members = shares(60, 40)) =>
    tax.ITR5And6incomeRateConditions(members, income, 999, 'N', '', 'N');
  // With shares of 100 in total, an income of 2,50,000 is kept and one rupee more switches to 999.
  // Shares of only 90 switch even at an income of 1.
  expect([incomeFor(250000), incomeFor(250001), incomeFor(1, shares(60, 30))]).toEqual([250000, 999, 999]);
  // The result is 30 % of the 1,000, not of the 100.
  expect(tax.ITR5And6incomeRateConditions_AY21_22(shares(90), 100, 1000, 'Y', 0, 'N')).toBe(300);
  expect(tax.normalIncomePercentageInfo).toBe('Flat_30');
  const flag = (foreign: string, held: unknown, total: number) =>
    tax.ITR5And6calculateMmrFlag(foreign, held, 'N', shares(total));
  // With a foreign company and member shares of 90, raising its holding from 10 to 20 turns the
  // flag from true to false.
  expect([flag('Y', 10, 90), flag('Y', 20, 90), flag('N', 5, 90), flag('N', 0, 100)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test('tax of an association with a foreign company, and of a trust', () => {
  const members = {
    PartnerOrMemberInfo: shares(60, 40),
    PartnerOrMemberInfo_PartnerForeignCompFlg: 'Y',
    PartnerOrMemberInfo_PercentageOfShareForeignComp: 60,
  };
  // 40 % of 60,000 and 30 % of 40,000
  expect(over(members).getAOP_BOP_2RateAmtITR5(100000)).toBe(36000);
  // 36,000 is the tax at two rates, and 30,000 is 30 % of the whole.
  const trust = (Share: string, BusInc: string, Will?: string) =>
    over({
      ...members,
      PvtDiscretioneryTrust_PvtDiscTrustShareFlg: Share,
      PvtDiscretioneryTrust_PvtDiscTrustBusIncFlg: BusInc,
      PvtDiscretioneryTrust_PvtDiscTrustWillFlg: Will,
    }).getTrustOtherAmtITR5(100000);
  // Without business income the share flag picks the rate; with it, the will flag does, and
  // leaving that flag out gives no result.
  expect([
    trust('Y', 'N'),
    trust('N', 'N'),
    trust('N', 'Y', 'Y'),
    trust('Y', 'Y', 'N'),
    trust('Y', 'Y'),
  ]).toEqual([36000, 30000, 36000, 30000, undefined]);
  expect(over().getTrustOtherAmtITR5(100000)).toBeUndefined();
});

// The rows cover each branch: a flat 30 % for a firm, then tax-free amounts of 2,50,000, 3,00,000
// from age 60 and 5,00,000 from age 80. At 65, an income of 5,00,000 leaves 2,00,000 at 5 %, which
// is 10,000.
test.each([
  ['F', 30, 1000000, 300000],
  ['I', 30, 1000000, 112500],
  ['I', 65, 500000, 10000],
  ['I', 85, 500000, 0],
  ['H', 65, 300000, 0],
  ['I', 30, 250000, 0],
])(
  'tax by age: status %s, age %d, income %d: %d',
  (PersonalInfo_Status, PersonalInfo_Agecalculator, income, expected) =>
    expect(
      over({ itrType: 'itr2', PersonalInfo_Status, PersonalInfo_Agecalculator }).applyTPTIMethodology(income),
    ).toBe(expected),
);

test('pay by employers, and the limits of the deductions that hang on it', () => {
  const pay = (NatureDesc: number | string, OthAmount: unknown) => ({
    NatureOfSalaryDtlsType_NatureDesc: NatureDesc,
    NatureOfSalaryDtlsType_OthAmount: OthAmount,
  });
  // The data mix a text and a number as the kind of pay, and an amount with commas, all of which
  // have to be understood.
  const data: FormData = {
    Salaries: [
      { Salaries_NatureOfEmployment: 'SGOV', NatureOfSalaryDtlsType: [pay('1', '1,20,000'), pay(2, 30000)] },
      { Salaries_NatureOfEmployment: 'OTH', NatureOfSalaryDtlsType: [pay(1, 50000)] },
    ],
    PartB_TI_GrossTotalIncome: 400000,
  };
  // The helper must keep reading this same object, since the test changes `data` after creating
  // it.
  const tax = over(data);
  // The sums have to be stored by hand, because the functions return them while the limits below
  // read them from the form.
  data.ScheduleS_Temp_Sec10AllowanceHRA2_SS = tax.calculateHRA2();
  data.ScheduleS_Temp_Sec10AllowanceHRA3_SS = tax.calculateHRA3();
  expect(data).toMatchObject({
    ScheduleS_Temp_Sec10AllowanceHRA2_SS: 170000,
    ScheduleS_Temp_Sec10AllowanceHRA3_SS: 30000,
  });
  expect(data.Salaries).toMatchObject([
    { Salaries_Temp_Sec10AllowanceHRA2_Sal: 120000 },
    { Salaries_Temp_Sec10AllowanceHRA2_Sal: 50000 },
  ]);
  // 10 % of the pay of 1,70,000 + 30,000.
  expect(tax.itr2salary80CCD1Calculation()).toBe(20000);
  // A state government counts only in the second function, so the rate rises from 10 % to 14 % of
  // 2,00,000.
  expect([tax.itr2salary80CCD2Calculation(), tax.itr2salary80CCD2Calculation_AY22_23()]).toEqual([
    20000, 28000,
  ]);
  // The 1,50,000 already used leaves no room under the joint ceiling.
  expect(tax.itr2calculateEligible80CCD1(150000, 0, 50000)).toBe(0);
  expect(tax.itr2calculateEligible80CCD2(25000)).toBe(20000);

  // One pensioner among the employers is enough for the other rule: 20 % of the gross income of
  // 4,00,000.
  (data.Salaries as FormData[])[0].Salaries_NatureOfEmployment = 'PE';
  expect(tax.itr2salary80CCD1Calculation()).toBe(80000);
  data.Salaries = [];
  expect(tax.itr2calculateEligible80CCD2(25000)).toBe(0);
});

test('deductions end at their ceilings', () => {
  const pension = (amount: number) =>
    over({
      OtherSourceIncome: [
        { OtherSourceIncome_OthSrcNatureDescCode: 'FAP', OtherSourceIncome_OthSrcOthAmount: amount },
      ],
    });
  // A third of 60,000 would be 20,000, so the limit of 15,000 applies.
  expect([30000, 60000].map((amount) => pension(amount).CalculateDeduction57iia(15000))).toEqual([
    10000, 15000,
  ]);
  expect(over().itr2calculate80C(150000, 200000, 120000)).toBe(120000);
  expect(over().itr2calculate80CCC(150000, 100000, 80000, 120000)).toBe(50000);
  // Here the ceiling first falls to the gross income of 1,20,000, and the 1,00,000 already used
  // leaves 20,000, whereas the function above leaves 50,000.
  expect(over().calculate80CCC(150000, 100000, 80000, 120000)).toBe(20000);
});

test('interest under section 234C along the periods', () => {
  const PERIODS = ['Upto15Of6', 'Up16Of6To15Of9', 'Up16Of9To15Of12', 'Up16Of12To15Of3', 'Up16Of3To31Of3'];
  const dividends = Object.fromEntries(PERIODS.map((period) => [`DividendIncUs115BBDA_${period}`, 1000]));
  const tax = over({
    ...dividends,
    itrType: 'itr5',
    TaxPayment: [{ TaxPayment_Disp_DateDep: '15/06/2023', TaxPayment_Amt: '10,000' }],
  });
  expect(tax.ITR5And6calcTaxValueOn115BBDA()).toEqual(quarters(100, 200, 300, 400, 100));

  const payable = quarters(100000, 100000, 100000, 100000, 100000);
  const due = tax.ITR5And6calcProportionOfTaxPayable(payable);
  const least = tax.ITR5And6calcMinimumAdvanceTax(payable);
  // Both periods begin on 1 April, so the single payment counts in each.
  const periods = ['15/06/2023', '15/09/2023'].map((to) => ({ from: '01/04/2023', to }));
  const paid = tax.ITR5And6calcAdvanceTax(periods);
  expect(paid).toEqual(quarters(10000, 10000, 0, 0, 0));
  const shortfall = tax.ITR5And6calcNetTaxPayable(due, paid, least);
  // 15,000 - 10,000 and 45,000 - 10,000.
  expect(shortfall).toMatchObject({ q1: 5000, q2: 35000 });
  expect(tax.ITR5And6calcInterestValue(quarters(5000, 0, 0, 100, 100))).toBe(152);
  // Payments exactly at the minimum leave no shortfall, though q1 and q2 are below the amounts
  // due.
  expect(tax.ITR5And6calcNetTaxPayable(due, quarters(12000, 36000, 75000, 1e5, 1e5), least)).toEqual(
    quarters(0, 0, 0, 0, 0),
  );

  // The business began in the second period, so 20,000 - 3,000 = 17,000 falls in q2.
  const business = tax.ITR5And6calcBusinessIncome(3000, 5000, 20000, '01/08/2023', [
    periods[0],
    { from: '16/06/2023', to: '15/09/2023' },
  ]);
  expect(tax.ITR5And6calcCumulativeIncome(quarters(1, 1, 1, 1, 1), business)).toEqual(
    quarters(1, 17002, 17003, 17004, 1),
  );
});

test('interest under sections 234A and 234B', () => {
  const days = {
    BTTIDateConstant_D01M04Y2020: '01/04/2020',
    BTTIDateConstant_D10M01Y2021: '10/01/2021',
    BTTIDateConstant_D31M07Y2020: '31/07/2020',
  };
  // Paid on the earlier of the two due dates, so it reduces the unpaid tax in both cases below.
  const payments = [{ TaxPayment_Disp_DateDep: '31/07/2020', TaxPayment_Amt: 50000 }];
  const late = over({ itrType: 'itr5', ...days });
  // net 1,00,000: due 10 January; 50,000 unpaid; January and February
  expect(late.ITR5And6calculateOneLakhAmount(150000, 50000, 0, 0, 'N', 'N', payments, '05/02/2021')).toBe(
    1000,
  );
  // net 1,00,001: due 31 July; August to February
  expect(late.ITR5And6calculateOneLakhAmount(150001, 50000, 0, 0, 'N', 'N', payments, '05/02/2021')).toBe(
    3500.07,
  );
  // The fixed day keeps the number of months, and so the expected interest, the same whenever the
  // test runs.
  const interest = (netTax: number, advance: number) =>
    over({ itrType: 'itr5' }, '2024-09-10').getInterestForDeftPaymentOfAdvTaxITR5And6(
      0,
      0,
      netTax,
      advance,
      0,
      0,
      0,
    );
  // The last case leaves 60,000 unpaid, and 3,600 is 1 % of it for six months.
  expect([interest(9999, 0), interest(100000, 90000), interest(100000, 40000)]).toEqual([0, 0, 3600]);
});
