/*
 * Checks the tax computation from slab tax through surcharge and cess to the gross liability, and
 * then Schedule SI with its special rates. The functions are called through `createTaxHelpers`,
 * which ties them to the form data of one return. Most tests share the helpers in `tax`; those
 * that need other constants or a table build their own. Expected amounts are worked out by hand in
 * the comments, so a change in the year's rates or limits means redoing that arithmetic.
 */
import { describe, expect, test, vi } from 'vitest';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';
import type { SpecialIncomes } from './special-rates';
import type { TaxedIncome } from './surcharge';

// Keeps logged errors out of the test output. The mock is never restored, so it holds for all
// tests here.
vi.spyOn(console, 'error').mockImplementation(() => {});

const tax = createTaxHelpers(returnOf({ itrType: 'itr7', ITR_Form_Ass_Year: '2024' }));
/**
 * Pairs of status and sub-status. `as const` makes them tuples, which TypeScript needs to accept
 * them spread as the first two arguments.
 */
const SOCIETY = ['5', '5i'] as const;
const LOCAL_AUTHORITY = ['4', ''] as const;
const DOMESTIC_COMPANY = ['7', '7i'] as const;
const FOREIGN_COMPANY = ['7', '7ii'] as const;

// Both functions must give the same tax for each row. The sub-status can outweigh the status: '6'
// alone pays by slabs, but with '7ii' it pays 40 % from the first rupee, 2,00,000 on 5,00,000. The
// 0.05 on 2,50,001 shows that the tax is not rounded at this stage.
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
  expect([
    tax.normalTax(status, sub, income),
    tax.generateItr7TaxPayableOnTotalIncome(status, sub, income),
  ]).toEqual([expected, expected]),
);

// The constant only decides from which income the 5 % rule applies; the rule itself still counts
// from 2,50,000. So 3,00,000 is free, but 3,00,100 pays 5 % of 50,100 = 2,505.
test('a raised threshold shifts the slab, not the amounts of its rule', () => {
  const raised = createTaxHelpers(returnOf({ ITR7Constant_slab250000: 300000 }));
  expect(raised.normalTax(...SOCIETY, 300000)).toBe(0);
  expect(raised.normalTax(...SOCIETY, 300100)).toBe(2505);
  const emptied = createTaxHelpers(returnOf({ ITR7Constant_slab1000000: '' }));
  expect(emptied.normalTax(...SOCIETY, 300000)).toBe(2500);
});

/** The lines of the computation from the tax to the gross liability. */
function liability(
  [status, subStatus]: readonly [string, string],
  normalIncome: number,
  { special = [], ...more }: Partial<TaxedIncome> = {},
) {
  const taxAtNormalRates = tax.normalTax(status, subStatus, normalIncome);
  // The columns are typed `unknown`, hence `getNumber` before adding.
  const sum = (column: 'income' | 'tax') => special.reduce((all, row) => all + tax.getNumber(row[column]), 0);
  const taxPayable = taxAtNormalRates + sum('tax');
  const totalIncome = normalIncome + sum('income');
  // `more` is spread last, so a test can override any computed amount. Dividends passed this way
  // are not added to the total, because they are already part of the normal income.
  const surcharge = tax.surcharge({
    ...{ status, subStatus, totalIncome, normalIncome, taxAtNormalRates, taxPayable, special },
    ...more,
  });
  // Adds up whatever parts the surcharge has, starting from the tax, so each field of `Surcharge`
  // must be an amount. The cess is then due on tax and surcharge together: 60,00,000 + 1,20,000 =
  // 61,20,000, 4 % of it 2,44,800, gross 63,64,800.
  const withSurcharge = Object.values(surcharge).reduce((all, part) => all + part, taxPayable);
  const cess = tax.healthAndEducationCess(withSurcharge);
  return { surcharge, cess, gross: withSurcharge + cess };
}

const gains = (income: number, onIt: number): Partial<TaxedIncome> => ({
  special: [{ surcharge: 'capped', income, tax: onIt }],
});

describe('from the tax to the gross liability', () => {
  // A limit must be exceeded, not just reached: a local authority with exactly 1,00,00,000 bears
  // no surcharge and pays 30,00,000 + 4 % cess. Far above a limit the relief is nil, because the
  // excess income outweighs the added surcharge, as with the foreign company.
  test.each([
    // no surcharge up to 50,00,000: 1,12,500 + 30 % of 30,00,000 = 10,12,500; cess 40,500
    [SOCIETY, 4000000, 0, 1053000],
    //                         on 51,00,000    on 50,00,000
    // tax                        13,42,500       13,12,500
    // surcharge 10 %              1,34,250               –
    // together                   14,76,750       13,12,500  + excess 1,00,000 = 14,12,500
    // relief  14,76,750 – 14,12,500 = 64,250; surcharge 1,34,250 – 64,250 = 70,000; cess 56,500
    [SOCIETY, 5100000, 70000, 1469000],
    //                       on 1,01,00,000  on 1,00,00,000, where 10 % was due already
    // tax                        28,42,500       28,12,500
    // surcharge           15 %:   4,26,375  10 %: 2,81,250
    // together                   32,68,875       30,93,750  + excess 1,00,000 = 31,93,750
    // relief 75,125; surcharge 3,51,250; cess 4 % of 31,93,750 = 1,27,750
    [SOCIETY, 10100000, 351250, 3321500],
    // 30 % of 1,02,00,000 = 30,60,000; 7 % = 2,14,200; on 1 crore 30,00,000, + 2,00,000: relief 74,200
    [DOMESTIC_COMPANY, 10200000, 140000, 3328000],
    // 40 % of 1,50,00,000 = 60,00,000; 2 %
    [FOREIGN_COMPANY, 15000000, 120000, 6364800],
    // 30 % of 2,00,00,000 = 60,00,000; 12 %
    [LOCAL_AUTHORITY, 20000000, 720000, 6988800],
    [LOCAL_AUTHORITY, 10000000, 0, 3120000],
  ] as const)('status %j with %d: surcharge %d, gross %d', (status, income, onOtherIncome, gross) =>
    expect(liability(status, income)).toMatchObject({ surcharge: { onOtherIncome }, gross }),
  );

  test('gains under section 112 bear 15 % at most and do not lift the rate for the rest', () => {
    // Normal income 1,90,00,000, gains 60,00,000 taxed at 20 %: total 2,50,00,000, without the gains not above 2 crore.
    // tax 1,12,500 + 54,00,000 = 55,12,500, surcharge 15 % = 8,26,875; on gains 12,00,000, 15 % = 1,80,000
    expect(liability(SOCIETY, 19000000, gains(6000000, 1200000)).surcharge).toEqual({
      onUnexplainedIncome: 0,
      onCappedIncome: 180000,
      onOtherIncome: 826875,
    });
    // Normal income 6,00,00,000: tax 1,12,500 + 1,77,00,000 = 1,78,12,500, surcharge 37 % = 65,90,625; gains as before
    const large = liability(SOCIETY, 60000000, gains(6000000, 1200000)).surcharge;
    // The capped part takes the lower of the step's rate and the cap, so it stays at 1,80,000
    // while the rest rises to 37 %.
    expect(large).toMatchObject({ onCappedIncome: 180000, onOtherIncome: 6590625 });
    // An association of companies: 15 % of the same tax
    const ofCompanies = liability(SOCIETY, 60000000, { hasOnlyCompanies: true }).surcharge;
    expect(ofCompanies.onOtherIncome).toBe(2671875);
  });

  // The tax on dividends is the tax on normal income times dividends / normal income, here a
  // quarter. Each part is rounded by itself: 22,14,843.75 and 4,42,968.75 both go up.
  test('dividends within the normal income have their share of the tax capped', () => {
    // Normal income 4,00,00,000, of it dividends 1,00,00,000: tax 1,12,500 + 1,17,00,000 = 1,18,12,500.
    // Without them 3 crore: 25 % of three quarters (88,59,375) = 22,14,844; 15 % of a quarter (29,53,125) = 4,42,969
    expect(liability(SOCIETY, 40000000, { dividends: 10000000 }).surcharge).toMatchObject({
      onOtherIncome: 2214844,
      onCappedIncome: 442969,
    });
  });

  test('income under section 115BBE bears 25 % whatever the total', () => {
    // Unexplained 10,00,000: tax 60 % = 6,00,000, surcharge 1,50,000, cess 4 % of 7,50,000 = 30,000
    const special: TaxedIncome['special'] = [{ surcharge: 'fixed', income: 1000000, tax: 600000 }];
    // The total is far below the first limit, yet the fixed surcharge is due. The tax on this
    // income is taken out before the steps apply, 6,00,000 – 6,00,000 = 0, so nothing is left for
    // `onOtherIncome`.
    expect(liability(SOCIETY, 0, { special })).toMatchObject({
      surcharge: { onUnexplainedIncome: 150000, onOtherIncome: 0 },
      gross: 780000,
    });
  });

  // With no normal income to reduce, `taxWithout` scales the tax on the special rows by 1 – 10,000
  // / 50,10,000, which turns 15,03,000 into 15,00,000.
  test('income at special rates alone is relieved in proportion', () => {
    // Winnings 50,10,000 at 30 %: tax 15,03,000, surcharge 10 % 1,50,300: 16,53,300.
    // On 50,00,000: 15,00,000; + excess 10,000 = 15,10,000. Relief 1,43,300, surcharge 7,000
    const special: TaxedIncome['special'] = [{ surcharge: 'normal', income: 5010000, tax: 1503000 }];
    expect(liability(SOCIETY, 0, { special }).surcharge.onOtherIncome).toBe(7000);
  });
});

test('total income and tax payable are rounded to ten rupees, paise ignored', () => {
  // 1234.99 shows that paise are cut off rather than rounded: going to 1235 first would give 1240.
  // Halves move away from zero, also below it. `map` passes the index as a second argument, which
  // `roundToTen` must ignore.
  expect([1234.99, 1235, 1230.99, -1235, 0.4].map(tax.roundToTen)).toEqual([1230, 1240, 1230, -1240, 0]);
});

// The last argument is the total including the agricultural income, and the result is the amount
// to deduct from the tax on that total.
test('agricultural income raises the rate but is not taxed itself', () => {
  // Own income 6,00,000, agricultural 1,00,000.
  // On 7,00,000: 12,500 + 20 % of 2,00,000 = 52,500. On 1,00,000 + 2,50,000: 5 % of 1,00,000 = 5,000. Tax 47,500
  expect(tax.agriculturalRebate(...SOCIETY, 100000, 700000)).toBe(5000);
  // Too little to count: the tax is that on 6,00,000, 32,500, instead of 33,500 on 6,05,000
  expect(tax.agriculturalRebate(...SOCIETY, 5000, 605000)).toBe(1000);
  // A local authority has no free slab, so the rebate is simply 30 % of 1,00,000.
  expect(tax.agriculturalRebate(...LOCAL_AUTHORITY, 100000, 700000)).toBe(30000);
});

// The average rate is 1,17,000 / 10,00,000 = 11.7 %, hence 23,400 on 2,00,000. When losses push
// the total below the foreign income, the latter is the divisor: 1,17,000 / 4,00,000 = 29.25 %,
// hence 58,500. Zero income must give 0, not NaN.
test('the tax in India on foreign income is at the average rate, which losses at home do not raise', () => {
  const all = { grossTax: 117000, totalIncome: 1000000, foreignIncome: 200000 };
  expect(tax.taxPayableInIndia(200000, all)).toBe(23400);
  expect(tax.taxPayableInIndia(200000, { ...all, totalIncome: 100000, foreignIncome: 400000 })).toBe(58500);
  expect(tax.taxPayableInIndia(0, { grossTax: 0, totalIncome: 0, foreignIncome: 0 })).toBe(0);
});

// Rows are expected in the order of the year's rate table, not in that of the input.
describe('Schedule SI', () => {
  const rowsOf = (given: SpecialIncomes) =>
    tax
      .specialRateRows(given)
      .map((row) => [
        row.SplCodeRateTax_SectionCode,
        row.SplCodeRateTax_SplRateInc,
        row.SplCodeRateTax_SplRateIncTax,
      ]);

  test('losses fall on other gains before those under section 112A, of which 1,00,000 is free together', () => {
    // 112A gain 3,00,000, listed securities 1,00,000, less a loss of 50,000
    const incomes = { '2A': 300000 };
    // '22' is the last code of its rate and takes what the others leave, 3,50,000 – 3,00,000 =
    // 50,000, though no income was given for it.
    expect(rowsOf({ gainsLeft: { LTCG10Per: 350000 }, incomes })).toEqual([
      ['22', 50000, 5000],
      ['2A', 300000, 20000],
    ]);
    // 60,000 of one's own use up part of the limit, 40,000 of those passed through the rest
    const passedOn = { '2A': 60000, PTI_LTCG10P112A: 90000, '5BB': 40000 };
    // '5BB' belongs to no group of gains, so `gainsLeft` does not touch it. Nothing remains for
    // '22', and a code without income gets no row.
    expect(rowsOf({ gainsLeft: { LTCG10Per: 150000 }, incomes: passedOn })).toEqual([
      ['2A', 60000, 0],
      ['5BB', 40000, 12000],
      ['PTI_LTCG10P112A', 90000, 5000],
    ]);
    // Each call has the whole exempt amount to itself, so results for several 112A codes must not
    // be added up. Tax is rounded to rupees: 300.3 becomes 300.
    expect([tax.taxAtSpecialRate('2A', 300000), tax.taxAtSpecialRate('5BBI', 1001)]).toEqual([20000, 300]);
  });

  test('rows of Schedule OS are added up by code, and treaties have rates of their own', () => {
    const given: SpecialIncomes = {
      sources: [[{ code: '5A1ai', income: '10,000' }], [{ code: 'PTI_5A1ai', income: 5000 }]],
      atTreatyRates: { DTAA_OS: { income: 30000, tax: 3750 } },
    };
    // A treaty row has no fixed rate; it is derived from the given amounts, 3,750 / 30,000 = 12.5
    // %. The income '10,000' is text with a comma and must still count as a number.
    expect(tax.specialRateRows(given)).toMatchObject([
      {
        SplCodeRateTax_SectionCode: 'DTAA_OS',
        SplCodeRateTax_SplRate: 12.5,
        SplCodeRateTax_SplRateIncTax: 3750,
      },
      { SplCodeRateTax_SectionCode: '5A1ai', SplCodeRateTax_Surcharge: 'capped' },
      { SplCodeRateTax_SectionCode: 'PTI_5A1ai', SplCodeRateTax_SplRateIncTax: 1000 },
    ]);
  });

  // Two separate amounts of 1,00,000 are deducted: the shared limit from the 112A group, and
  // 8,50,000 – 7,50,000 from the gains at 30 %.
  test('gains under section 112A and like ones share one limit; the exempt part relieves the highest rates', () => {
    // at 10 %: 5,00,000; 112A: 80,000; 115AD: 70,000; at 30 %: 2,00,000. Together 8,50,000, to be taxed 7,50,000.
    // 10 %: 50,000; (80,000 + 70,000 – 1,00,000) × 10 % = 5,000; 30 % of 1,00,000 = 30,000
    const amounts = [0, 0, 0, 500000, 0, 0, 0, 200000, 0, 750000, 80000, 70000, 0, 0, 0, 0];
    expect(tax.getIncome_tobe_considerLastCol(...amounts)).toBe(85000);
    // The arguments go by position, and this function takes the name of the wanted result as the
    // thirteenth. `with` returns a copy, so `withField` keeps its own name.
    const withField = [...amounts.slice(0, 12), 'income_tobe_considered', ...amounts.slice(12)];
    expect(tax.getIncome_tobe_considerTotal(...withField)).toBe(750000);
    expect(tax.getIncome_tobe_considerTotal(...withField.with(12, 'tax'))).toBe(85000);
  });

  // For 60,000, A absorbs 30,000 and B the other 30,000, which leaves B 20,000 and C untouched.
  // With 2,00,000 all become 0 and the surplus is dropped.
  test.each([
    [60000, { A: 0, B: 20000, C: 40000 }],
    [30000, { A: 0, B: 50000, C: 40000 }],
    [200000, { A: 0, B: 0, C: 0 }],
  ])('%d is absorbed in the order of the codes', (amount, expected) => {
    // The rows are deliberately not in the order of the codes. Only the first row with code A
    // counts, and X, which has no row, does not appear in the result.
    const T = [
      { T_Code: 'C', T_Inc: 40000 },
      { T_Code: 'A', T_Inc: '30,000' },
      { T_Code: 'B', T_Inc: 50000 },
      { T_Code: 'A', T_Inc: 99999 },
    ];
    const { scheduleSIAfterAdjustMentOfMinChargeTax: spread } = createTaxHelpers(returnOf({ T }));
    expect(spread('T', amount, '{"T_Code":["A","B","X","C"]}', 'T_Inc')).toEqual(expected);
    // An unreadable list of codes, or a table that the return does not have, gives the number 0
    // instead of amounts by code.
    expect(spread('T', amount, 'no JSON', 'T_Inc')).toBe(0);
    expect(spread('U', amount, { T_Code: ['A'] }, 'T_Inc')).toBe(0);
  });
});
