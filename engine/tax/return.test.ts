/*
 * Computes a whole return from formulas and checks that changes to its tables reach the results.
 * The first test fills a form, computes it, then adds a payment and removes the audit, recomputing
 * after each step on the same object, so its steps depend on their order. The second test calls
 * the helpers of READ_BY_HELPERS on form data that records which keys are read, and compares these
 * with the listed ones. That list is what lets the first test's interest follow a table that no
 * formula names.
 */
import { expect, test, vi } from 'vitest';
import type { FormData } from '../context';
import { createTaxHelpers } from '../helpers';
import { computeFields, recompute } from '../rules/computing';
import { inRows, record } from '../rules/fixture';
import { createRuleSet } from '../rules/rule-set';
import { returnOf } from '../test-return';
import { READ_BY_HELPERS } from './read-by-helpers';

vi.spyOn(console, 'log').mockImplementation(() => {});

const computed = (field: string, formula: string) => record(`Tax.${field}`, 'number', { formula });
/**
 * The call ends without choosing a part of its result; the formula of Tax.Surcharge appends
 * .total.
 */
const SURCHARGE = `KeltoUtills.surcharge({
  status: @{Org.Status}, subStatus: @{Org.SubStatus}, normalIncome: @{Tax.NormalIncome}, taxAtNormalRates: @{Tax.Normal},
  ...KeltoUtills.specialIncomes('#@{SI.Code}', '#@{SI.Inc}', '#@{SI.Tax}') })`;
/**
 * Both interest formulas take these same eight arguments. They refer to Tax.Fee and Tax.I234C, so
 * these two have to be computed before the interest, although their formulas stand earlier in the
 * metadata only by choice.
 */
const INTEREST = `(@{Tax.Assessed}, @{Tax.Fee}, 0, KeltoUtills.selfAssessmentTaxByDueDate(), 0, 0, @{Tax.I234C}, @{Tax.Advance})`;
/**
 * The two periods used below do not overlap, so a payment counts once: that of 2024-03-15 is
 * advance tax, that of 2024-12-10 self-assessment tax.
 */
const paidBetween = (from: string, to: string) =>
  `KeltoUtills.arraySumByDate('TaxPayment', '#@{TaxPayment.Amt}', '#@{TaxPayment.DateDep}', 'yyyy-mm-dd', '${from}', '${to}')`;

/** The computation of a return as formulas of its form write it. */
const metadata = Object.assign(
  {},
  record('Org.Status', 'string'),
  record('Org.SubStatus', 'string'),
  record('Tax.NormalIncome', 'number'),
  record('Tax.TDS', 'number'),
  inRows(['SI'], 'Code', 'string'),
  inRows(['SI'], 'Inc', 'number'),
  inRows(['SI'], 'Tax', 'number', { formula: 'KeltoUtills.taxAtSpecialRate(@{SI.Code}, @{SI.Inc})' }),
  inRows(['TaxPayment'], 'DateDep', 'date'),
  inRows(['TaxPayment'], 'Amt', 'number'),
  inRows(['AuditDetails'], 'AuditedSection', 'string'),
  computed('TotalIncome', `KeltoUtills.roundToTen(@{Tax.NormalIncome} + Arrays.sum('#@{SI.Inc}'))`),
  computed(
    'Normal',
    'KeltoUtills.generateItr7TaxPayableOnTotalIncome(@{Org.Status}, @{Org.SubStatus}, @{Tax.NormalIncome})',
  ),
  computed('OnIncome', `@{Tax.Normal} + Arrays.sum('#@{SI.Tax}')`),
  computed('Surcharge', `${SURCHARGE}.total`),
  computed('Cess', 'KeltoUtills.healthAndEducationCess(@{Tax.OnIncome} + @{Tax.Surcharge})'),
  computed('Gross', '@{Tax.OnIncome} + @{Tax.Surcharge} + @{Tax.Cess}'),
  computed('Assessed', '@{Tax.Gross} - @{Tax.TDS}'),
  computed('Advance', paidBetween('2023-04-01', '2024-03-31')),
  computed('SelfAssessment', paidBetween('2024-04-01', '2099-12-31')),
  computed('Fee', 'KeltoUtills.feeForLateFiling(@{Tax.TotalIncome}, @{Tax.TotalIncome})'),
  computed('I234C', 'KeltoUtills.interestUs234C(@{Tax.Assessed})'),
  computed('I234B', `KeltoUtills.get234b_interset${INTEREST}`),
  computed('I234A', `KeltoUtills.get234a_interset${INTEREST}`),
  computed(
    'Balance',
    'KeltoUtills.roundToTen(@{Tax.Assessed} + @{Tax.Fee} + @{Tax.I234A} + @{Tax.I234B} + @{Tax.I234C} - @{Tax.Advance} - @{Tax.SelfAssessment})',
  ),
);

test('a society with anonymous donations and a gain, audited, filed on 10 December', () => {
  // Normal income 48,00,000; anonymous donations 4,00,000 at 30 %; gain under section 112 3,00,000 at 20 %.
  //
  // tax at normal rates        1,12,500 + 30 % of 38,00,000                12,52,500
  // tax at special rates       1,20,000 + 60,000                            1,80,000
  // surcharge 10 %             total income 55,00,000; no marginal relief   1,43,250
  // cess 4 %                   of 15,75,750                                   63,030
  // gross liability                                                        16,38,780
  // tax deducted at source                                                  6,38,780
  // assessed tax                                                           10,00,000
  // advance tax                3,00,000 in September, 5,00,000 in March     8,00,000
  //
  // 234C  June 1,50,000, September 4,50,000 – 3,00,000, December 7,50,000 – 3,00,000 at 3 %; March 2,00,000 at 1 %
  //       4,500 + 4,500 + 13,500 + 2,000                                       24,500
  // 234B  April to December, 9 % of 2,00,000                                  18,000
  // 234A  due 15 November; November and December, 2 % of 2,00,000              4,000
  // 234F                                                                       5,000
  // balance                    2,00,000 + 51,500                            2,51,500
  const society: FormData = {
    itrType: 'itr7',
    Org_Status: '5',
    Org_SubStatus: '5i',
    Tax_NormalIncome: '48,00,000',
    Tax_TDS: 638780,
    SI: [
      { SI_Code: '5BBC', SI_Inc: 400000 },
      { SI_Code: '21', SI_Inc: 300000 },
    ],
    TaxPayment: [
      { TaxPayment_DateDep: '2023-09-15', TaxPayment_Amt: 300000 },
      { TaxPayment_DateDep: '2024-03-15', TaxPayment_Amt: '5,00,000' },
    ],
    AuditDetails: [{ AuditDetails_AuditedSection: '12A' }],
  };
  // The interest and the late fee depend on the day of filing, so the clock is fixed; with the
  // real date the expected amounts would change from day to day.
  const now = () => new Date('2024-12-10T11:00:00');
  const rules = createRuleSet(metadata, { now });
  // Results are written into the form itself, under keys with an underscore: the formula of
  // Tax.Gross fills Tax_Gross.
  computeFields(rules, society);
  expect(society).toMatchObject({
    Tax_TotalIncome: 5500000,
    Tax_Normal: 1252500,
    Tax_OnIncome: 1432500,
    Tax_Surcharge: 143250,
    Tax_Cess: 63030,
    Tax_Gross: 1638780,
    Tax_Assessed: 1000000,
    Tax_Advance: 800000,
    Tax_I234C: 24500,
    Tax_I234B: 18000,
    Tax_I234A: 4000,
    Tax_Fee: 5000,
    Tax_Balance: 251500,
  });

  // The balance is paid the same day: nothing is left, and the interest stays.
  const balance = { TaxPayment_DateDep: '2024-12-10', TaxPayment_Amt: 251500 };
  // Assessed tax, fee and interest come to 10,51,500; less 8,00,000 of advance tax and this
  // payment of 2,51,500, the balance is 0.
  society.TaxPayment = [...(society.TaxPayment as FormData[]), balance];
  recompute(rules, society, ['TaxPayment']);
  expect(society).toMatchObject({ Tax_I234B: 18000, Tax_I234A: 4000, Tax_Balance: 0 });

  // Without the audit the return was due on 31 July: August to December, 5 % of 2,00,000.
  society.AuditDetails = [];
  // No formula here names AuditDetails. The interest is recomputed because the list of
  // get234a_interset contains AuditDetails_AuditedSection.
  recompute(rules, society, ['AuditDetails']);
  expect(society.Tax_I234A).toBe(10000);
});

test('what a helper reads of the return by itself is known, so that its formulas follow', () => {
  // Helpers get the rows of these tables through one key of the form, such as TaxPayment, so the
  // recorded key is the table and not its column.
  const TABLES = ['TaxPayment', 'DepositofTaxAccIncDtls', 'AuditDetails', 'PropertyDetails'];
  // Keys that match are left out of the comparison, so a helper may read them without their being
  // listed.
  const CONSTANTS = /^(itrType$|ITR_|LiabilityIntrest_)/;
  // Eight amounts fit the argument list of the interest helpers; the first one is positive so that
  // there is tax to compute on.
  const AMOUNTS = [100000, 0, 0, 0, 0, 0, 0, 0];
  // An empty list here means a call without arguments; the ?? below keeps it and falls back to
  // AMOUNTS just for names that are absent.
  const OTHER_ARGUMENTS: Record<string, unknown[]> = {
    ITR5And6calcAdvanceTax: [[]],
    dueDateOfReturn: [],
    setTaxPaymentsForAllItrs: ['itr7'],
  };
  // Collects the keys over three filing sections, because a helper can take another branch, and
  // read other fields, for another section.
  const readBy = (name: string) => {
    const read = new Set<string>();
    for (const section of [11, 17, 21]) {
      const formData = new Proxy<FormData>(
        { itrType: 'itr7', ReturnFileSec_IncomeTaxSec: section },
        {
          // The comma expression records the key first and then returns its value.
          get: (data, key) => (read.add(String(key)), data[String(key)]),
          // Passing no receiver writes straight to the data. With the proxy as receiver, the write
          // would look up the property descriptor through the trap below and be recorded as a
          // read.
          set: (data, key, value) => Reflect.set(data, key, value),
          // Checks such as Object.hasOwn ask for the descriptor without getting the value, so they
          // are recorded here.
          getOwnPropertyDescriptor: (data, key) => (
            read.add(String(key)),
            Reflect.getOwnPropertyDescriptor(data, key)
          ),
        },
      );
      // New helpers for each section keep results of one run from serving the next, and the fixed
      // day keeps the branches taken the same.
      const helpers = createTaxHelpers(returnOf(formData, { today: '2024-12-20' }));
      const helper = helpers[name as 'inti'] as (...given: unknown[]) => unknown;
      helper(...(OTHER_ARGUMENTS[name] ?? AMOUNTS));
    }
    return [...read].filter((key) => !CONSTANTS.test(key)).sort();
  };
  for (const [name, keys] of READ_BY_HELPERS) {
    // TaxPayment_DateDep and TaxPayment_Amt both become TaxPayment, and the set below keeps it
    // once; a key outside the tables stays as it is.
    const known = keys.map((key) => TABLES.find((table) => key.startsWith(`${table}_`)) ?? key);
    // The name is passed as the message, so a failure tells which helper's list differs.
    expect(readBy(name), name).toEqual([...new Set(known)].sort());
  }
});
