/*
 * Checks fees and interest for late or deferred tax, and the tax on accreted income with its
 * interest, against amounts worked out by hand. A test goes from filedOn, which builds a return
 * with a fixed day of today, through the helpers bound to that return, to a result in rupees. Some
 * helpers also write rows to the form data or a record to the helpers object, so several tests
 * look there after the call. A later call can replace what an earlier one left, so the order of
 * calls within a test matters.
 */
import { runInNewContext } from 'node:vm';
import { describe, expect, test, vi } from 'vitest';
import type { FormData } from '../context';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';
import type { DeferredTax } from './interest-234c';
import type { TaxedIncome } from './surcharge';

vi.spyOn(console, 'log').mockImplementation(() => {});

/**
 * Amounts are stored as text, so the tests also cover their conversion to numbers.
 */
const paid = (...payments: [string, number][]) => ({
  TaxPayment: payments.map(([date, amount]) => ({
    TaxPayment_DateDep: date,
    TaxPayment_Amt: String(amount),
  })),
});
/** A society with ten lakh, a part of which may be gains. */
const taxed: TaxedIncome = {
  ...{ status: '5', subStatus: '5i', totalIncome: 1000000, normalIncome: 800000 },
  ...{ taxAtNormalRates: 72500, taxPayable: 82500 },
};
/**
 * Each call builds a new return, so nothing written by one test reaches the next. The context is
 * handed out too, for tests that look at what the helpers wrote to the form data.
 */
const filedOn = (today: string, formData: FormData = {}) => {
  const context = returnOf({ itrType: 'itr7', ...formData }, { today });
  return { context, tax: createTaxHelpers(context) };
};

describe('a society that owes 1,00,000 after TDS, paid 40,000 in advance on 14 March and files on 10 September', () => {
  // Due date 31 July. Unpaid at the end of March: 60,000.
  // 234C:  15 June   15 % = 15,000, paid nothing:  3 % of 15,000 =    450
  //        15 Sept   45 % = 45,000                 3 % of 45,000 =  1,350
  //        15 Dec    75 % = 75,000                 3 % of 75,000 =  2,250
  //        15 March  1,00,000 – 40,000 = 60,000    1 % of 60,000 =    600   together 4,650
  const advance: [string, number] = ['2024-03-14', 40000];
  // The first amount is the tax after TDS, the second the fee for late filing, the seventh the
  // interest under section 234C and the last the advance tax. The first must stay in line with the
  // 1,00,000 passed to interest234C below.
  const AMOUNTS = [100000, 5000, 0, 0, 0, 0, 4650, 40000];

  test('without a further payment', () => {
    const { context, tax } = filedOn('2024-09-10', paid(advance));
    // The same payment as in the form data is given again as a list, because interest234C takes
    // its payments from its argument. Without `incomes`, no tax is deferred, and all four
    // instalments are computed from 1,00,000.
    const payments = [{ date: advance[0], amount: advance[1] }];
    expect(tax.interest234C({ assessedTax: 100000, payments, taxed })).toBe(4650);
    // 234A: August and September, 2 % of 60,000
    expect(tax.get234a_interset(...AMOUNTS)).toBe(1200);
    // 234B: 40,000 is less than 90 %; April to September, 6 % of 60,000
    expect(tax.get234b_interset(...AMOUNTS)).toBe(3600);
    // The row's 600 is the interest for one month, 1 % of 60,000; times 6 months it gives the
    // 3,600. No payment came after March, so there is only one row.
    expect(context.formData.Liability234B).toEqual([
      {
        Liability234B_Numberofmonths: 6,
        Liability234B_TotalTaxPayable: 600,
        Liability234B_IntrestPayable: 3600,
        Liability234B_BalanceTaxPayable: 60000,
      },
    ]);
  });

  // The second case splits the same 30,000 into two payments, the later day first. Neither the
  // number of payments in a month nor their order may change the results.
  test.each([
    [[['2024-06-20', 30000]]],
    // two payments of one month both count
    [
      [
        ['2024-06-20', 20000],
        ['2024-06-05', 10000],
      ],
    ],
  ] as [string, number][][][])('with %j', (payments) => {
    const { context, tax } = filedOn('2024-09-10', paid(...payments, advance));
    // 234B: April to June 3 % of 60,000 = 1,800. The payment settles 4,650 + 1,800 and 23,550 of the tax;
    // July to September 3 % of 36,450, in whole hundreds 36,400 = 1,092
    expect(tax.get234b_interset(...AMOUNTS)).toBe(2892);
    // One row runs from April to June and one from July to September. Two payments in June still
    // make only one break.
    expect(context.formData.Liability234B).toHaveLength(2);
    // 234A: 2 % of what was unpaid on 31 July, 30,000
    expect(tax.get234a_interset(...AMOUNTS)).toBe(600);
  });

  test('a payment after the due date settles the fee and the interest for lateness too', () => {
    const { tax } = filedOn('2024-09-10', paid(['2024-08-05', 30000], advance));
    // April to August 5 % of 60,000 = 3,000, August alone for lateness 600. Settled: 4,650 + 3,000 + 600 + 5,000;
    // 16,750 of the tax. September 1 % of 43,250, in whole hundreds 432. For lateness 2 % of 60,000, as without the payment
    expect(tax.get234b_interset(...AMOUNTS)).toBe(3432);
    expect(tax.get234a_interset(...AMOUNTS)).toBe(1200);
  });
});

test('a damaged day of filing is reckoned with at once', () => {
  // 13 September 275760, the last day that there is: 1 % of 1,00,000 for each month from April 2024
  const { tax } = filedOn('2024-09-10', { verification_Date: '8640000000000000' });
  // April to September are 6 months and each further year adds 12, which makes 3,284,838 months at
  // 1,000 each. Going through them one by one would take over three million steps.
  expect(tax.get234b_interset(100000)).toBe(1000 * ((275760 - 2024) * 12 + 6));
});

test('interest under section 234B ends at 90 % in advance, and does not begin below a tax of 10,000', () => {
  // The return starts with an old row under section 234B, so that the check below shows that it is
  // removed from both places when no interest is due.
  const { context, tax } = filedOn('2024-09-10', { Liability234B: [{}] });
  expect(tax.get234b_interset(100000, 0, 0, 0, 0, 0, 0, 90000)).toBe(0);
  expect(tax.get234b_interset(9999, 0, 0, 0, 0, 0, 0, 0)).toBe(0);
  expect(context).toMatchObject({ formData: { Liability234B: [] }, localFormData: { Liability234B: [] } });
  // an institution has no age: 10,000 × 1 % × 6
  expect(tax.get234b_interset(10000, 0, 0, 0, 65, 0, 0, 0)).toBe(600);
});

test('the parts of the computation under section 234B keep their rules', () => {
  const { context, tax } = filedOn('2024-09-10');
  tax.assessedTax = 10000;
  tax.getBalanceTaxPayableinfo(0, 0, -5);
  expect(tax.aggrigate['234b_interset']).toBe(0);
  // Half a rupee is rounded up, while the negative amount before it counts as zero.
  tax.getBalanceTaxPayableinfo(0, 0, 1234.5);
  expect(tax.aggrigate['234b_interset']).toBe(1235);
  tax.set234BRowData(0, 1, 5, 5);
  // Only one row may remain after both calls, since toMatchObject compares the lengths of arrays
  // too. Its interest is the 12.4 given here, rounded to 12.
  tax.set234BRowData(1, 1, 12.4, 450);
  expect(context.formData.Liability234B).toMatchObject([
    { Liability234B_TotalTaxPayable: 5, Liability234B_IntrestPayable: 12 },
  ]);
});

test('a payment with paise does not keep the return before an updated one from being found', () => {
  const { tax } = filedOn('2025-12-15', {
    ReturnFileSec_IncomeTaxSec: 21,
    Applicable_139_8A_OrigRetFiledDate: '2024-07-20',
  });
  const payments = [{ date: '2024-07-20', amount: 5000.5 }];
  const owed = { assessedTax: 100000, advanceTax: 0, fee234F: 0, interest234C: 0 };
  // April 2024 to December 2025 are 21 months at 950 each, so the 5,000.50 count as 5,000. The
  // call is wrapped in a function because the timeout of runInNewContext can break off a
  // synchronous loop, which the test runner's own timeout cannot.
  const reckon = () => tax.interest234B({ ...owed, payments, isEarlierSettled: true });
  // 1 % of 95,000 from April 2024 on. The timeout stops an endless loop.
  expect(runInNewContext('reckon()', { reckon }, { timeout: 5000 })).toBe(21 * 950);
});

describe('the due date of the return', () => {
  const audit = (section: string) => ({ AuditDetails: [{ AuditDetails_AuditedSection: section }] });
  // Without further details, 31 July is in time and 1 August is not. For a company 15 November is
  // still in time, and with an audit under section 92E even 15 December. In the last two cases the
  // day of the first return counts. The income of 6,00,000 is high enough for the full fee of
  // 5,000.
  test.each([
    ['2024-07-31', {}, 0],
    ['2024-08-01', {}, 5000],
    ['2024-11-15', { LiableAnyOthThnINTActflg: 'Y' }, 0],
    ['2024-11-16', { LiableSec44ABflg: 'Y' }, 5000],
    ['2024-12-15', audit('92E'), 0],
    ['2024-11-15', { OrgFirmInfo_StatusOrCompanyType: '7' }, 0],
    // revised in December, first filed in time
    ['2024-12-20', { ReturnFileSec_IncomeTaxSec: 17, FilingStatus_OrigRetFiledDate: '2024-07-30' }, 0],
    // its delay condoned, after a return in time
    ['2024-12-20', { ReturnFileSec_IncomeTaxSec: 20, FilingStatus_OrigRetFiledDate: '2024-07-30' }, 0],
  ])('filed on %s with %j: fee of %d', (today, formData, fee) =>
    expect(filedOn(today, formData).tax.feeForLateFiling(600000, 600000)).toBe(fee),
  );

  // The two incomes add up to 8,00,000 and their taxes to 1,30,000. The cases below miss one of
  // these sums by a few rupees: 5 less deducted, or 1 more of total income, and the fee is due.
  const foreignCompany = (TaxesPaid_TDS: number) => ({
    OrgFirmInfo_StatusOrCompanyType: '7',
    FilingStatus_ResidentialStatus: 'NRI',
    TaxesPaid_TDS,
    SplCodeRateTax: [
      { code: '5A1ai', income: 600000, tax: 120000 },
      { code: 'PTI_5A1aiiac', income: 200000, tax: 10000 },
    ].map(({ code, income, tax }) => ({
      SplCodeRateTax_SectionCode: code,
      SplCodeRateTax_SplRateInc: income,
      SplCodeRateTax_SplRateIncTax: tax,
    })),
  });
  // The income is not a round number on purpose: 20 % of 6,00,002 is 1,20,000.40, and the total
  // income is given as 6,00,000. A deduction of 1,20,000 must still suffice. It is measured by the
  // rate of the Act, so 60,000 is too little even if the treaty asks for no more.
  const underTreaty = (TaxesPaid_TDS: number) => ({
    FilingStatus_ResidentialStatus: 'NRI',
    TaxesPaid_TDS,
    SplCodeRateTax: [{ SplCodeRateTax_SectionCode: 'DTAA_OS', SplCodeRateTax_SplRateInc: 600002 }],
    NRIDTAADtlsSchOS: [
      {
        NRIDTAADtlsSchOS_ItemNoincl: '5A1ai',
        NRIDTAADtlsSchOS_AmtAtTreatyRate: 600002,
        NRIDTAADtlsSchOS_RateAsPerITAct: 20,
      },
    ],
  });

  // On 16 November the returns are late, so a fee of 0 means that there was no duty to file. The
  // number before the fee is the income that decides on this duty.
  test.each([
    ['a trust above the slab that is free', {}, 250001, 1000],
    ['a trust below it', {}, 250000, 0],
    ['a local authority, which has none', { OrgFirmInfo_StatusOrCompanyType: '4' }, 1, 1000],
    ['an institution under section 139(4D)', { ReturnFurnishedSec: '4D' }, 0, 1000],
    ['a company', { OrgFirmInfo_StatusOrCompanyType: '7' }, 0, 1000],
    ['a resident with assets abroad', { AssetOutsideIndiaFlg: 'Y' }, 0, 1000],
    ['a non-resident with them', { AssetOutsideIndiaFlg: 'Y', FilingStatus_ResidentialStatus: 'NRI' }, 0, 0],
    ['a foreign company with dividends and interest taxed at source', foreignCompany(130000), 800000, 0],
    ['the same, taxed below the rates of section 115A', foreignCompany(129995), 800000, 1000],
    ['the same with other income', foreignCompany(130000), 800001, 1000],
    ['a non-resident with dividends that a treaty taxes less', underTreaty(120000), 600000, 0],
    ['the same, from which the treaty’s tax was deducted', underTreaty(60000), 600000, 1000],
  ])('who must file pays for a delay, up to 5,00,000 the small fee: %s', (_, formData, income, fee) =>
    expect(filedOn('2024-11-16', formData).tax.feeForLateFiling(0, income)).toBe(fee),
  );

  test('the day of the verification counts, not that of looking at the return', () =>
    expect(filedOn('2024-09-10', { verification_Date: '2024-07-31' }).tax.isFiledLate()).toBe(false));

  test('an updated return costs more the later it comes', () => {
    // The rate of 25 % still holds on 31 March 2026 and gives way to 50 % on the next day.
    const rates = ['2026-03-31', '2026-04-01', '2028-04-01'].map((day) =>
      filedOn(day).tax.additionalTaxRate(),
    );
    expect(rates).toEqual([25, 50, 70]);
  });

  test('the day of an earlier return does not count for an updated one', () => {
    const signed = { verification_Date: '2024-11-12', ReturnFileSec_IncomeTaxSec: 21 };
    // The rate follows from today, which is after 1 April 2026. The stored day in 2024 lies before
    // that change and would not lead to 50 %.
    expect(filedOn('2026-12-24', signed).tax.additionalTaxRate()).toBe(50);
  });
});

describe('interest under section 234C', () => {
  const { tax } = filedOn('2024-07-10');
  // `more` is spread last, so a test can add incomes or replace any of the defaults.
  const interestOn = (
    assessedTax: number,
    payments: [date: string, amount: number][],
    more: Partial<DeferredTax> = {},
  ) =>
    tax.interest234C({
      assessedTax,
      payments: payments.map(([date, amount]) => ({ date, amount })),
      taxed,
      ...more,
    });

  test('12 % and 36 % are enough in June and September', () => {
    // 15 Dec: 75,000 – 36,000 = 39,000 × 3 % = 1,170; 15 March: 64,000 × 1 % = 640
    const payments: [string, number][] = [
      ['2023-06-15', 12000],
      ['2023-09-15', 24000],
    ];
    expect(interestOn(100000, payments)).toBe(1810);
    // Below 10,000 the result is zero before any payment is looked at.
    expect(interestOn(9999, payments)).toBe(0);
  });

  test('tax on a gain of February is due in March alone, if it is paid then', () => {
    // A gain of 1,96,154 under section 112A in February: 1,00,000 is free; 10 % of the rest with cess is 10,000. Until
    // December the other 90,000 count
    const incomes = [{ rate: 10, amounts: [0, 0, 0, 196154, 0], under112A: 196154 }];
    // Added up, these are 13,500, 40,500 and 67,500, which is exactly 15 %, 45 % and 75 % of
    // 90,000. The gain stands in the fourth period, so it arose after the first three due dates.
    const inTime: [string, number][] = [
      ['2023-06-15', 13500],
      ['2023-09-15', 27000],
      ['2023-12-15', 27000],
    ];
    // Going back from March, dueByInstalments finds 32,500 paid since December. This covers the
    // 10,000 on the gain, so the earlier instalments are computed from 90,000 only.
    expect(interestOn(100000, [...inTime, ['2024-03-15', 32500]], { incomes })).toBe(0);
    // Unpaid, it is missed in each instalment: 15,000 – 13,500, 45,000 – 40,500, 75,000 – 67,500 at 3 %, 32,500 at 1 %;
    // 12 % and 36 % of 1,00,000 were paid
    expect(interestOn(100000, inTime, { incomes })).toBe(225 + 325);
  });

  test('the record of the quarters', () => {
    const { tax } = filedOn('2024-07-10', paid(['2023-06-10', 5000], ['2023-09-15', 1000]));
    // 15,000 – 5,000 = 10,000; 45,000 – 6,000 = 39,000; 69,000 at 3 %; 94,000 at 1 %
    expect(tax.setValuesTo234c_FY21_22(100000, 0, 0, 0)).toBe(300 + 1170 + 2070 + 940);
    // Quarters without a payment get no entry. The interest is the sum of all four quarters.
    expect(tax.interestAndLateFee).toEqual({
      Interest234c_Amount_actually_paid_1: 5000,
      Interest234c_Amount_actually_paid_2: 1000,
      Interest234c_interest: 4480,
    });
    // A tax below the limit must also clear the record, or the interest of the call before would
    // remain.
    tax.setValuesTo234c_FY21_22(9999, 0, 0, 0);
    expect(tax.interestAndLateFee).toEqual({});
  });

  test('a payment stands in the quarter of its date', () => {
    const { tax } = filedOn('2024-07-10', { LiabilityIntrest_Quarter1EndDate234C: '15/06/2023' });
    expect(tax.getQuarterIndex(0, '2023-06-15')).toBe(0);
    // A payment on the due date stays in the given quarter, and one on the next day moves on.
    // Index 4 is the time after the last instalment, and -1 is returned unchanged.
    expect(tax.getQuarterIndex(0, '2023-06-16')).toBe(1);
    expect(tax.getQuarterIndex(3, '2024-03-16')).toBe(4);
    expect(tax.getQuarterIndex(-1, '2023-06-16')).toBe(-1);
    expect(tax.getQuarterIndex(4, '2024-03-20')).toBe(4);
  });

  test('an exempt amount is used up quarter by quarter', () => {
    const { tax } = filedOn('2024-07-10');
    // The first 50 are wholly exempt, which leaves 50 for the second amount: 80 – 50 = 30. Nothing
    // is left for the third.
    expect(tax.calculate112AExcempctionFor234C(100, [50, 80, 30])).toEqual([0, 30, 30]);
    expect(tax.calculate112AExcempctionFor234C(0, [50, 80, 30])).toEqual([50, 80, 30]);
  });
});

test('payments are summed by their dates', () => {
  // The amounts are powers of two, so each sum shows which payments are in it: 6 can only be 2 +
  // 4.
  const { context, tax } = filedOn(
    '2024-07-10',
    paid(['2023-06-14', 1], ['2023-06-15', 2], ['2023-06-30', 4], ['2023-07-01', 8]),
  );
  // The given day itself is left out here, but the sum from the middle of the month includes it.
  // For the first of a month nothing remains, although 8 was paid on that day.
  expect(tax.getTotalPaymentsInDueMonthFrom1stToGivenDate('15/06/2023')).toBe(1);
  expect(tax.getTotalPaymentsInDueMonthFromMiddleToEndDate('15/06/2023')).toBe(6);
  expect(tax.getTotalPaymentsInDueMonthFrom1stToGivenDate('01/07/2023')).toBe(0);
  const window = ['01/06/2023', '30/06/2023', 'dd/mm/yyyy', 'dd/mm/yyyy'] as const;
  const columns = ['#@{TaxPayment.Amt}', '#@{TaxPayment.DateDep}', 'yyyy-mm-dd'] as const;
  // A table that the return does not have adds nothing. In the next call the last argument leaves
  // out the row at position 1: 7 – 2 = 5.
  expect(tax.arraySumByDate(['TaxPayment', 'None'], ...columns, ...window)).toBe(7);
  expect(tax.arraySumByDate('TaxPayment', ...columns, ...window, 1)).toBe(5);
  expect(tax.setTaxPaymentsForAllItrs('itr7')[0]).toMatchObject({
    TaxPayments_Amt: 1,
    TaxPayments_DateDep: '2023-06-14',
  });
  // The renamed fields must appear only in the returned rows, not in those of the form data.
  expect(context.formData.TaxPayment).not.toHaveProperty('0.TaxPayments_Amt');
});

describe('tax on accreted income', () => {
  const deposits = (...rows: [string, number][]) => ({
    DepositofTaxAccIncDtls: rows.map(([date, amount]) => ({
      DepositofTaxAccIncDtls_DateDep: date,
      DepositofTaxAccIncDtls_Amount: amount,
    })),
  });
  const start = '2024-04-16';

  test('the tax: 30 %, raised by 12 % surcharge and 4 % cess', () =>
    // 10,00,000 × 30 % = 3,00,000; × 1.12 = 3,36,000; × 1.04 = 3,49,440
    expect(filedOn('2024-07-10').tax.taxOnAccretedIncome(1000000)).toBe(349440));

  // The cases give the deposits, the tax owed and the interest up to 20 September. The month of a
  // deposit still bears interest on the whole amount. A deposit first settles the interest so far
  // and then the tax.
  test.each([
    // April to September: 6 % of 1,00,000
    [[], 100000, 6000],
    // three months 30, outstanding 1,030 – 500 = 530; July to September 3 × 5.30: 45.90
    [[['2024-06-10', 500]], 1000, 46],
    // three months 3,000, outstanding 53,000; then 3 × 530
    [
      [
        ['2024-06-10', 20000],
        ['2024-06-20', 30000],
      ],
      100000,
      4590,
    ],
    // paid in full in May, with its interest: the rest of the year is free
    [
      [
        ['2024-05-10', 102000],
        ['2024-08-10', 10],
      ],
      100000,
      2000,
    ],
  ] as [[string, number][], number, number][])(
    'with deposits %j on %d: interest %d',
    (rows, owed, interest) =>
      expect(filedOn('2024-09-20', deposits(...rows)).tax.calculate115TDIntersetPayable(start, owed)).toBe(
        interest,
      ),
  );

  test('what was deposited before the interest began bears none', () => {
    const { tax } = filedOn('2024-09-20', deposits(['2024-04-10', 40000]));
    // The earlier deposit is not subtracted from the amount given, which has to be what is still
    // owed: 6 % of 60,000 is 3,600.
    expect(tax.calculate115TDIntersetPayable(start, 60000)).toBe(3600);
    expect(tax.calculate115TDIntersetPayable('2024-10-01', 60000)).toBe(0);
    // The first day may also be given in milliseconds. Months count from 0 in Date, so 3 is April.
    expect(tax.calculate115TDIntersetPayable(new Date(2024, 3, 16).getTime(), 60000)).toBe(3600);
  });

  // From its first day on, the month counts in full: 1 % of 60,000 is 600.
  test.each([
    ['2024-04-05', 0],
    ['2024-04-15', 0],
    ['2024-04-16', 600],
  ])('its first month costs nothing before its first day: on %s %d', (today, interest) =>
    expect(filedOn(today).tax.calculate115TDIntersetPayable(start, 60000)).toBe(interest),
  );
});
