import { describe, expect, test, vi } from 'vitest';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';
import type { TaxedIncome } from './surcharge';

vi.spyOn(console, 'error').mockImplementation(() => {});

const tax = createTaxHelpers(returnOf({ itrType: 'itr7', ITR_Form_Ass_Year: '2024' }));
const SOCIETY = ['5', '5i'] as const;
const LOCAL_AUTHORITY = ['4', ''] as const;
const DOMESTIC_COMPANY = ['7', '7i'] as const;
const FOREIGN_COMPANY = ['7', '7ii'] as const;

test.each([
  // up to 2,50,000 nothing; then 5 % to 5,00,000; 20 % to 10,00,000; 30 % on the rest
  [SOCIETY, 250000, 0],
  [SOCIETY, 250001, 0.05],
  [SOCIETY, 500000, 12500],
  [SOCIETY, 1000000, 112500],
  [SOCIETY, 1000200, 112560],
  [['6', ''], 500000, 12500],
  [['6', '7ii'], 500000, 200000],
  [['5', '5ii'], 500000, 0],
  [LOCAL_AUTHORITY, 500000, 150000],
  [['5', '5vii'], 500000, 150000],
] as const)('tax at normal rates: status %j, income %d: %d', ([status, sub], income, expected) =>
  expect(tax.generateItr7TaxPayableOnTotalIncome(status, sub, income)).toBe(expected),
);

test('a raised threshold shifts the slab, not the amounts of its rule', () => {
  const raised = createTaxHelpers(returnOf({ ITR7Constant_slab250000: 300000 }));
  expect(raised.generateItr7TaxPayableOnTotalIncome(...SOCIETY, 300000)).toBe(0);
  expect(raised.generateItr7TaxPayableOnTotalIncome(...SOCIETY, 300100)).toBe(2505);
  const emptied = createTaxHelpers(returnOf({ ITR7Constant_slab1000000: '' }));
  expect(emptied.generateItr7TaxPayableOnTotalIncome(...SOCIETY, 300000)).toBe(2500);
});

/** The lines of the computation from the tax to the gross liability. */
function liability(
  [status, subStatus]: readonly [string, string],
  income: Omit<TaxedIncome, 'status' | 'subStatus' | 'taxAtNormalRates'>,
) {
  const taxAtNormalRates = tax.generateItr7TaxPayableOnTotalIncome(status, subStatus, income.normalIncome);
  const surcharge = tax.surcharge({ status, subStatus, taxAtNormalRates, ...income });
  const specialTaxes = [income.specialTax, income.cappedTax, income.deemedTax].map(tax.getNumber);
  const allTax = specialTaxes.reduce((sum, one) => sum + one, taxAtNormalRates);
  const cess = tax.healthAndEducationCess(allTax + surcharge.total);
  return { tax: allTax, surcharge, cess, gross: allTax + surcharge.total + cess };
}

describe('from the tax to the gross liability', () => {
  test('a society with an income of 40,00,000: no surcharge', () => {
    // 1,12,500 + 30 % of 30,00,000 = 10,12,500; cess 4 % = 40,500
    expect(liability(SOCIETY, { normalIncome: 4000000 })).toMatchObject({
      tax: 1012500,
      cess: 40500,
      gross: 1053000,
    });
  });

  test('a society with 51,00,000: marginal relief at 50,00,000', () => {
    //                         on 51,00,000    on 50,00,000
    // tax                        13,42,500       13,12,500
    // surcharge 10 %              1,34,250               –
    // together                   14,76,750       13,12,500  + excess 1,00,000 = 14,12,500
    // relief  14,76,750 – 14,12,500 = 64,250; surcharge 1,34,250 – 64,250 = 70,000
    // cess 4 % of 14,12,500 = 56,500
    const result = liability(SOCIETY, { normalIncome: 5100000 });
    expect(result.surcharge).toMatchObject({ marginalRelief: 64250, total: 70000 });
    expect(result).toMatchObject({ tax: 1342500, cess: 56500, gross: 1469000 });
  });

  test('a society with 1,01,00,000: marginal relief at 1,00,00,000, where 10 % was due already', () => {
    //                       on 1,01,00,000  on 1,00,00,000
    // tax                        28,42,500       28,12,500
    // surcharge           15 %:   4,26,375  10 %: 2,81,250
    // together                   32,68,875       30,93,750  + excess 1,00,000 = 31,93,750
    // relief 75,125; surcharge 3,51,250
    expect(liability(SOCIETY, { normalIncome: 10100000 }).surcharge).toMatchObject({
      marginalRelief: 75125,
      total: 351250,
    });
  });

  test('gains under section 112 bear 15 % at most and do not lift the rate for the rest', () => {
    // Normal income 1,90,00,000, gains 60,00,000 taxed at 20 %: total 2,50,00,000, without the gains not above 2 crore.
    // tax 1,12,500 + 54,00,000 = 55,12,500, surcharge 15 % = 8,26,875; on gains 12,00,000, 15 % = 1,80,000
    const gains = { cappedIncome: 6000000, cappedTax: 1200000 };
    expect(liability(SOCIETY, { normalIncome: 19000000, ...gains }).surcharge).toEqual({
      onDeemedIncome: 0,
      onCappedIncome: 180000,
      onOtherIncome: 826875,
      marginalRelief: 0,
      total: 1006875,
    });
    // Normal income 6,00,00,000: tax 1,12,500 + 1,77,00,000 = 1,78,12,500, surcharge 37 % = 65,90,625; gains as before
    expect(liability(SOCIETY, { normalIncome: 60000000, ...gains }).surcharge).toMatchObject({
      onCappedIncome: 180000,
      onOtherIncome: 6590625,
    });
  });

  test('dividend within the normal income has its share of the tax capped', () => {
    // Normal income 4,00,00,000, of it dividend 1,00,00,000: tax 1,12,500 + 1,17,00,000 = 1,18,12,500.
    // Without dividend 3 crore: 25 % of three quarters (88,59,375) = 22,14,844; 15 % of a quarter (29,53,125) = 4,42,969
    expect(liability(SOCIETY, { normalIncome: 40000000, dividend: 10000000 }).surcharge).toMatchObject({
      onOtherIncome: 2214844,
      onCappedIncome: 442969,
    });
  });

  test('income under section 115BBE bears 25 % whatever the total', () => {
    // Unexplained 10,00,000: tax 60 % = 6,00,000, surcharge 1,50,000, cess 4 % of 7,50,000 = 30,000
    const result = liability(SOCIETY, { normalIncome: 0, deemedIncome: 1000000, deemedTax: 600000 });
    expect(result.surcharge).toMatchObject({ onDeemedIncome: 150000, onOtherIncome: 0 });
    expect(result.gross).toBe(780000);
  });

  test('income at special rates alone is relieved in proportion', () => {
    // Specified income 50,10,000 at 30 %: tax 15,03,000, surcharge 10 % 1,50,300: 16,53,300.
    // On 50,00,000: 15,00,000; + excess 10,000 = 15,10,000. Relief 1,43,300, surcharge 7,000
    const specified = { normalIncome: 0, specialIncome: 5010000, specialTax: 1503000 };
    expect(liability(SOCIETY, specified).surcharge).toMatchObject({ marginalRelief: 143300, total: 7000 });
  });

  test.each([
    // 30 % of 1,02,00,000 = 30,60,000; 7 % = 2,14,200; on 1 crore 30,00,000, + 2,00,000: relief 74,200
    [DOMESTIC_COMPANY, 10200000, 140000],
    // 40 % of 1,50,00,000 = 60,00,000; 2 %
    [FOREIGN_COMPANY, 15000000, 120000],
    // 30 % of 2,00,00,000 = 60,00,000; 12 %
    [LOCAL_AUTHORITY, 20000000, 720000],
    [LOCAL_AUTHORITY, 10000000, 0],
  ] as const)('status %j with %d: surcharge %d', (status, normalIncome, total) =>
    expect(liability(status, { normalIncome }).surcharge.total).toBe(total),
  );
});

test('total income and tax payable are rounded to ten rupees, paise ignored', () => {
  expect([1234.99, 1235, 1230.99, -1235, 0.4].map(tax.roundToTen)).toEqual([1230, 1240, 1230, -1240, 0]);
});

test('agricultural income raises the rate but is not taxed itself', () => {
  // Total income 6,00,000, agricultural 1,00,000.
  // On 7,00,000: 12,500 + 20 % of 2,00,000 = 52,500. On 1,00,000 + 2,50,000: 5 % of 1,00,000 = 5,000. Tax 47,500
  const counted = tax.agriculturalIncomeForRate(...SOCIETY, 600000, 100000);
  expect(tax.generateItr7TaxPayableOnTotalIncome(...SOCIETY, 600000 + counted)).toBe(52500);
  expect(tax.rebateOnAgriculturalIncome(...SOCIETY, 600000, 100000)).toBe(5000);
  expect(tax.agriculturalIncomeForRate(...SOCIETY, 600000, 5000)).toBe(0);
  expect(tax.agriculturalIncomeForRate(...LOCAL_AUTHORITY, 600000, 100000)).toBe(0);
});

test('anonymous donations are free up to the higher of 5 % of all donations and 1,00,000', () => {
  expect(tax.taxableAnonymousDonations(500000, 1000000)).toBe(400000);
  expect(tax.taxableAnonymousDonations(500000, 4000000)).toBe(300000);
  expect(tax.taxableAnonymousDonations(90000, 90000)).toBe(0);
});

test('relief for foreign tax ends at the Indian tax on the same income', () => {
  // 1,00,000 of a total of 10,00,000 with a tax of 1,12,500: Indian tax on it 11,250
  expect(tax.reliefForForeignTax(100000, 15000, 112500, 1000000)).toBe(11250);
  expect(tax.reliefForForeignTax(100000, 8000, 112500, 1000000)).toBe(8000);
  expect(tax.reliefForForeignTax(0, 0, 0, 0)).toBe(0);
});

describe('Schedule SI', () => {
  const rows = [
    ['2A', 300000, 20000],
    ['5BBC', 400000, 120000],
    ['5BBE', 100000, 60000],
    ['PTI_1A', 50000, 7500],
  ].map(([code, income, paid]) => ({ SI_SecCode: code, SI_Inc: income, SI_Tax: paid }));

  test('each section code has its rate, and its kind of surcharge', () => {
    expect(tax.taxAtSpecialRate('PTI_1A', 50000)).toBe(7500);
    expect(tax.taxAtSpecialRate('5BBI', 1001)).toBe(300);
    expect(() => tax.specialRate('9Z')).toThrow('9Z');
    const columns = ['#@{SI.SecCode}', '#@{SI.Inc}', '#@{SI.Tax}'] as const;
    expect(createTaxHelpers(returnOf({ SI: rows })).specialIncomes(...columns)).toEqual({
      specialIncome: 400000,
      specialTax: 120000,
      cappedIncome: 350000,
      cappedTax: 27500,
      deemedIncome: 100000,
      deemedTax: 60000,
    });
  });

  test('gains under section 112A and like ones share one limit; the exempt part relieves the highest rates', () => {
    // at 10 %: 5,00,000; 112A: 80,000; 115AD: 70,000; at 30 %: 2,00,000. Together 8,50,000, to be taxed 7,50,000.
    // 10 %: 50,000; (80,000 + 70,000 – 1,00,000) × 10 % = 5,000; 30 % of 1,00,000 = 30,000
    const amounts = [0, 0, 0, 500000, 0, 0, 0, 200000, 0, 750000, 80000, 70000, 0, 0, 0, 0];
    expect(tax.getIncome_tobe_considerLastCol(...amounts)).toBe(85000);
    const withField = [...amounts.slice(0, 12), 'income_tobe_considered', ...amounts.slice(12)];
    expect(tax.getIncome_tobe_considerTotal(...withField)).toBe(750000);
    expect(tax.getIncome_tobe_considerTotal(...withField.with(12, 'tax'))).toBe(85000);
  });

  test.each([
    [60000, { A: 0, B: 20000, C: 40000 }],
    [30000, { A: 0, B: 50000, C: 40000 }],
    [200000, { A: 0, B: 0, C: 0 }],
  ])('%d is absorbed in the order of the codes', (amount, expected) => {
    const T = [
      { T_Code: 'C', T_Inc: 40000 },
      { T_Code: 'A', T_Inc: '30,000' },
      { T_Code: 'B', T_Inc: 50000 },
      { T_Code: 'A', T_Inc: 99999 },
    ];
    const { scheduleSIAfterAdjustMentOfMinChargeTax: spread } = createTaxHelpers(returnOf({ T }));
    expect(spread('T', amount, '{"T_Code":["A","B","X","C"]}', 'T_Inc')).toEqual(expected);
    expect(spread('T', amount, 'no JSON', 'T_Inc')).toBe(0);
    expect(spread('U', amount, { T_Code: ['A'] }, 'T_Inc')).toBe(0);
  });
});

test('a year without a table of rates is refused', () => {
  const later = createTaxHelpers(returnOf({ ITR_Form_Ass_Year: '2031' }));
  expect(() => later.healthAndEducationCess(100)).toThrow('2031');
});
