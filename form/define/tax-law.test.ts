/*
 * Checks the tax functions against figures worked out by hand. The entities and rules declared
 * here form a small return of their own, which goes through the same generator functions and rule
 * engine that are imported from the program. The first test computes one return and then changes
 * that same object twice, so its steps depend on their order. The second test needs no rule set:
 * it evaluates the text of single formulas directly.
 */
import { expect, test } from 'vitest';
import type { FormData } from '../../engine/context';
import { createFormulaHelpers } from '../../engine/helpers';
import { computeFields, recompute } from '../../engine/rules/computing';
import { createRuleSet } from '../../engine/rules/rule-set';
import { returnOf } from '../../engine/test-return';
import { gather } from '../../tools/generate/form';
import { ruleData } from '../../tools/generate/rule-data';
import * as define from '.';
import { amount, compute, date, entity, formula, rules, sum, table, text, total } from '.';

const Org = entity('OrgFirmInfo', false, { StatusOrCompanyType: text('', ''), SubStatus: text('', '') });
/**
 * The rules below never mention this field, yet the interest under 234A depends on it: setting it
 * to N in the first test brings the due date forward. It must therefore stay declared and be
 * passed to `gather`.
 */
const Audits = entity('', false, { LiableSec44ABflg: text('', '') });
const Incomes = entity('Incomes', false, {
  Normal: amount('', ''),
  Anonymous: amount('', ''),
  Gain: amount('', ''),
});
/**
 * The test data contains no rows for this table. `computeRows` creates them from the gain and the
 * anonymous donations, and the total income, the tax payable and the surcharge then read their
 * columns.
 */
const SI = table('SplCodeRateTax', false, {
  SectionCode: text('', ''),
  Surcharge: text('', ''),
  SplRateInc: amount('', ''),
  SplRateIncTax: amount('', ''),
});
/**
 * The date decides how a payment counts: from 1 April 2023 to 31 March 2024 it is advance tax,
 * from 1 April 2024 self-assessment tax.
 */
const TaxPayment = table('TaxPayment', false, { DateDep: date('', ''), Amt: amount('', '') });
/**
 * TDS is the only amount here without a rule, so the test data has to supply it. The others are
 * overwritten by their computations.
 */
const Tax = entity('Tax', false, {
  TotalIncome: amount('', ''),
  Normal: amount('', ''),
  Payable: amount('', ''),
  Surcharge: amount('', ''),
  Cess: amount('', ''),
  Gross: amount('', ''),
  TDS: amount('', ''),
  Assessed: amount('', ''),
  Advance: amount('', ''),
  SelfAssessment: amount('', ''),
  Fee: amount('', ''),
  I234A: amount('', ''),
  I234B: amount('', ''),
  I234C: amount('', ''),
  Balance: amount('', ''),
});

const who = { status: Org.StatusOrCompanyType, subStatus: Org.SubStatus };
/**
 * Shared by the surcharge and the interest under 234C, so that both work from the same incomes and
 * taxes. The tax payable is the amount before surcharge and cess, 14,32,500 in the first test.
 */
const taxed = {
  ...who,
  totalIncome: Tax.TotalIncome,
  normalIncome: Incomes.Normal,
  taxAtNormalRates: Tax.Normal,
  taxPayable: Tax.Payable,
  special: define.rowsWith({ surcharge: SI.Surcharge, income: SI.SplRateInc, tax: SI.SplRateIncTax }),
};
const surcharge = define.surcharge(taxed);
const payments = define.rowsWith({ date: TaxPayment.DateDep, amount: TaxPayment.Amt });
/**
 * Used for the interest under both 234A and 234B. It includes the fee and the interest under 234C,
 * so these two amounts feed into the other interests and not only into the balance.
 */
const owed = {
  ...{ assessedTax: Tax.Assessed, advanceTax: Tax.Advance, payments },
  ...{ fee234F: Tax.Fee, interest234C: Tax.I234C },
};

/** The computation of a whole return, with the tax functions as the form uses them. */
const lines = rules(
  define.computeRows(
    SI,
    define.specialRateRows({
      gainsLeft: { STCG15Per: 0, STCG30Per: 0, LTCG10Per: 0, LTCG20Per: Incomes.Gain },
      incomes: { '5BBC': Incomes.Anonymous },
    }),
  ),
  compute(Tax.TotalIncome, define.nearestTen(total(Incomes.Normal, sum(SI.SplRateInc)))),
  compute(Tax.Normal, define.normalTax(who, Incomes.Normal)),
  compute(Tax.Payable, total(Tax.Normal, sum(SI.SplRateIncTax))),
  compute(Tax.Surcharge, total(surcharge.onOtherIncome, surcharge.onCappedIncome)),
  compute(Tax.Cess, define.healthAndEducationCess(total(Tax.Payable, Tax.Surcharge))),
  compute(Tax.Gross, total(Tax.Payable, Tax.Surcharge, Tax.Cess)),
  compute(Tax.Assessed, formula`${Tax.Gross} - ${Tax.TDS}`),
  compute(Tax.Advance, define.sumBetween(TaxPayment.Amt, TaxPayment.DateDep, '2023-04-01', '2024-03-31')),
  compute(Tax.SelfAssessment, sum(TaxPayment.Amt, define.atLeast(TaxPayment.DateDep, '2024-04-01'))),
  compute(Tax.Fee, define.fee234F(Tax.TotalIncome, Tax.TotalIncome)),
  compute(Tax.I234C, define.interest234C({ assessedTax: Tax.Assessed, payments, taxed })),
  compute(Tax.I234B, define.interest234B(owed)),
  compute(Tax.I234A, define.interest234A(owed)),
  compute(
    Tax.Balance,
    define.nearestTen(
      formula`${total(Tax.Assessed, Tax.Fee, Tax.I234A, Tax.I234B, Tax.I234C)} - ${Tax.Advance} - ${Tax.SelfAssessment}`,
    ),
  ),
);

/**
 * The keys stand for the files of a form and the values for their exports. Rules count as part of
 * the form only when exported, hence `lines` beside the entities.
 */
const { metadata } = ruleData(
  gather({
    'contents.ts': { contents: [], entrances: [] },
    'constants.ts': { constants: {} },
    'tax.ts': { Org, Audits, Incomes, SI, TaxPayment, Tax, lines },
  }),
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
    ...{ itrType: 'itr7', OrgFirmInfo_StatusOrCompanyType: '5', OrgFirmInfo_SubStatus: '5i' },
    ...{ Incomes_Normal: '48,00,000', Incomes_Anonymous: 400000, Incomes_Gain: 300000, Tax_TDS: 638780 },
    TaxPayment: [
      { TaxPayment_DateDep: '2023-09-15', TaxPayment_Amt: 300000 },
      { TaxPayment_DateDep: '2024-03-15', TaxPayment_Amt: '5,00,000' },
    ],
    LiableSec44ABflg: 'Y',
  };
  // The clock is fixed because the interest under 234A and 234B runs up to the day of filing. The
  // time has no zone and is thus read as local time, which keeps the date at 10 December wherever
  // the test runs.
  const set = createRuleSet(metadata, { now: () => new Date('2024-12-10T11:00:00') });
  // Writes the results into `society` itself, where the expectations read them. Some amounts are
  // entered as text with Indian digit grouping, others as numbers, and both must count alike.
  computeFields(set, society);
  expect(society).toMatchObject({
    Tax_TotalIncome: 5500000,
    Tax_Normal: 1252500,
    Tax_Payable: 1432500,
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

  // Paying the balance on the day of filing leaves nothing payable and does not change the interest.
  const balance = { TaxPayment_DateDep: '2024-12-10', TaxPayment_Amt: 251500 };
  society.TaxPayment = [...(society.TaxPayment as FormData[]), balance];
  // Only the changed key is named; the amounts that depend on it must follow. The payment is dated
  // after March 2024, so it raises the self-assessment tax and leaves the advance tax at 8,00,000.
  recompute(set, society, ['TaxPayment']);
  expect(society).toMatchObject({ Tax_I234B: 18000, Tax_I234A: 4000, Tax_Balance: 0 });

  // Without the audit the return was due on 31 July: August to December, 5 % of 2,00,000.
  society.LiableSec44ABflg = 'N';
  recompute(set, society, ['LiableSec44ABflg']);
  expect(society.Tax_I234A).toBe(10000);
});

test('each cell of a set-off has a formula', () => {
  const [none, gain] = [0, 80000];
  // A loss is entered as a negative gain here. The loss of 100000 exceeds the gain of 80000, so
  // the cell tested below is limited to 80000.
  const ofGains = define.setOffOfGains(
    {
      ...{ Stcg15Per: none, Stcg30Per: none, StcgAppRate: -100000, StcgDTAARate: none },
      ...{ Ltcg10Per: none, Ltcg20Per: gain, LtcgDTAARate: none },
    },
    none,
    none,
  );
  // Losses are positive here, unlike above. The expected 120000 fits a limit of 2,00,000 on the
  // house property loss, of which the 80000 in LTCG20Per is used first: 200000 - 80000 = 120000.
  const ofHeads = define.setOffBetweenHeads(
    { OthSrcLossNoRaceHorseSetoff: none, HPlossCurYrSetoff: 300000, BusLossSetoff: none },
    {
      ...{ HP: none, BusProfExclSpecProf: none, SpeculationIncome: none, SpecifiedBusIncome: none },
      ...{ OthSrcExclRaceHorseLottery: none, ProfitFrmRaceHorse: none, STCGAppRate: none, STCG30Per: none },
      ...{ STCG15Per: 300000, STCGDTAARate: none, LTCG20Per: gain, LTCG10Per: none, LTCGDTAARate: none },
    },
  );
  const helpers = createFormulaHelpers(returnOf({}));
  // The helpers become parameters of the new function, so the formula can call them by name. This
  // works without a rule set because the inputs are plain numbers; a reference to a field, written
  // `@{…}`, would not be valid JavaScript.
  const valueOf = ({ formula }: define.Formula) =>
    new Function(...Object.keys(helpers), `return ${formula}`)(...Object.values(helpers));
  expect(valueOf(ofGains('StcgAppRate', 'Ltcg20Per'))).toBe(80000);
  expect(valueOf(ofHeads('HPlossCurYrSetoff', 'STCG15Per'))).toBe(120000);
});
