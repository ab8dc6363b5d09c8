// @vitest-environment happy-dom
import { beforeAll, expect, test, vi } from 'vitest';
import { draftOf } from '../app/offline/import/draft';
import { optionsFrom } from '../app/test-options';
import { recompute } from '../engine/rules/computing';
import { VFCompute } from '../engine/rules/vf-compute';
import type { PageData } from '../form/define';
import { files, info, prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';
import trust from './charitable-trust';
import lapsed from './lapsed-registration';
import lateParty from './late-party';
import municipality from './municipality';
import party from './political-party';
import research from './research-body';
import schools from './small-schools';
import tradeUnion from './trade-union';

const TABLE = 'TDSOthThanSalaryDtls';
const certificate = (columns: Answers) => ({ TANOfDeductor: 'PNES12345B', ...columns });
const interest = { TaxClaimedOwnHands: 4000, GrossAmount: 40000, HeadOfIncome: 'OS' };
const other = { PANofOtherPerson: 'AAATV9876L' };
const givenAway = { TaxClaimedIncome: 3000, TaxClaimedTDS: 300, TaxClaimedSpouseOthPrsnPAN: 'AAATV9876L' };

beforeAll(() => optionsFrom(files));

test('certificates that are entered by kind are filed as one schedule', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const kinds = [
    certificate({ TaxDeductedOwnHands: 4000, ...interest }),
    certificate({ DeductedYr: '2021', BroughtFwdTDSAmt: 5000, ...interest }),
    certificate({ TaxDeductedOwnHands: 300, ...givenAway }),
    certificate({ ...other, TaxDeductedIncome: 40000, TaxDeductedTDS: 4000, ...interest }),
    certificate({ ...other, DeductedYr: '2022', BroughtFwdTDSAmt: 4000, ...interest }),
  ];
  const tables = Object.fromEntries(
    kinds.map((columns, i) => {
      const table = i === 0 ? TABLE : `${TABLE}${i + 1}`;
      return [table, [{ ...(i === 0 && { TDSCreditName: 'S' }), ...row(table, columns) }]];
    }),
  );
  const state = stateOn(trust.today);
  const { formData, json, errors } = prepare({ ...trust.answers, ...tables }, state);
  expect(errors).toEqual([]);
  // What another person claims is not paid for this return.
  expect(formData.TaxesPaid_TDS).toBe(16000);

  const filed = ['S', 'S', 'S', 'O', 'O'].map((whose, i) => ({
    TDSCreditName: whose,
    AmtCarriedFwd: i === 1 ? 1000 : 0,
    ...kinds[i],
  }));
  expect(json).toHaveProperty('ITRForm7.ScheduleTDS', { [TABLE]: filed, TotalTDS3OnOthThanSal: 0 });
  const again = prepare(draftOf(json, info, '2024'), state);
  expect(again).toMatchObject({ json, errors: [] });
  const review: PageData =
    files['json/pages/fy_ITR7/preview_screens_3_itr7/preview_schedule_partb_tti_itr7.json'];
  expect(Object.keys(review.tables)).toEqual(expect.arrayContaining(Object.keys(tables)));
});

test.each<[table: string, tax: string, warned: string, Answers]>([
  [TABLE, 'TaxDeductedOwnHands', `${TABLE}_TaxClaimedOwnHands`, { TANOfDeductor: 'PNES12345B' }],
  [
    'TDS3onOthThanSalDtls',
    'TaxDeductedOwnHands',
    'TDS3onOthThanSalDtls_TaxClaimedOwnHands',
    { PANOfBuyerTenant: 'AAATV9876L' },
  ],
  ['TCSSalaryDtls', 'TaxCollectedOwnHands', `${TABLE}_Temp_AmtCarriedFwd`, { TANOfDeductor: 'PNES12345B' }],
])('a row of %s needs its tax, and warns while that is not claimed', (table, tax, warned, columns) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const check = (more: Answers) => {
    const rows = [{ TDSCreditName: 'S', TCSCreditName: 'S', ...row(table, { ...columns, ...more }) }];
    return prepare({ ...trust.answers, [table]: rows }, stateOn(trust.today));
  };
  expect(check({}).errors).toEqual([`${table}_${tax}`]);
  const { errors, warnings } = check({ [tax]: 50050 });
  expect(errors).toEqual([]);
  expect(warnings).toContain(warned);
});

test.each<[table: string, tax: string, ofAnother: string]>([
  [TABLE, 'TaxDeductedOwnHands', 'TaxClaimedTDS'],
  ['TDS3onOthThanSalDtls', 'TaxDeductedOwnHands', 'TaxClaimedTDS'],
  ['TCSSalaryDtls', 'TaxCollectedOwnHands', 'TCS'],
])('who types a row of %s claims all of its tax, unless he says otherwise', (table, tax, ofAnother) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const state = stateOn(trust.today);
  const stored = { TDSCreditName: 'S', TCSCreditName: 'S', ...row(table, { [tax]: 64000 }) };
  const { formData } = prepare({ ...trust.answers, [table]: [stored] }, state);
  const rules = new VFCompute(formData, false, true, state).loadedRules('itr7');
  const claimedOnce = (...answers: Answers[]) => {
    for (const answer of answers) {
      const [first, typed] = formData[table] as Answers[];
      formData[table] = [first, { ...typed, ...row(table, answer) }];
      recompute(rules, formData, typed ? Object.keys(row(table, answer)) : [table]);
    }
    return (formData[table] as Answers[]).map((each) => each[`${table}_TaxClaimedOwnHands`] ?? null);
  };
  expect(claimedOnce({ [tax]: 900 })).toEqual([null, 900]);
  expect(claimedOnce({ [tax]: 9000 }, { [ofAnother]: 2000 })).toEqual([null, 7000]);
  expect(claimedOnce({ TaxClaimedOwnHands: 0 }, { [tax]: 9500 })).toEqual([null, 0]);
});

const soldAtCost = {
  ...lapsed,
  title: 'A sale without a gain',
  answers: {
    ...lapsed.answers,
    Incomes_gains: true,
    SaleofAssetNA_FullValueConsdOthThanUnqshr: 1000000,
    SaleofAssetNA_AquisitCost: 1000000,
  },
};

/** Section 10(23A) taxes its interest. */
const association = {
  ...tradeUnion,
  title: 'An association that has forgotten its interest',
  answers: { ...tradeUnion.answers, FilingStatus_SecExemptionClaimed: '23A' },
};

/** Tax was deducted from its grant, which stands in Schedule VC. */
const onGrants = {
  ...lapsed,
  title: 'A society without exemption that lives on grants',
  answers: { ...lapsed.answers, Incomes_other: false, IncOthThanOwnRaceHorse_InterestDeposits: null },
};

test.each([
  { of: onGrants, head: 'OS', isMissing: false },
  { of: lapsed, head: 'HP', isMissing: true },
  { of: lateParty, head: 'OS', isMissing: true },
  { of: party, head: 'OS', isMissing: false },
  { of: tradeUnion, head: 'OS', isMissing: false },
  { of: tradeUnion, head: 'BP', isMissing: true },
  { of: association, head: 'OS', isMissing: true },
  { of: municipality, head: 'OS', isMissing: false },
  { of: schools, head: 'OS', isMissing: false },
  { of: soldAtCost, head: 'CG', isMissing: false },
])(
  '$of.title: a certificate of $head calls for income that the return lacks: $isMissing',
  ({ of, head, isMissing }) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const columns = { TaxDeductedOwnHands: 4000, ...interest, HeadOfIncome: head };
    const answers = { ...of.answers, [TABLE]: [{ TDSCreditName: 'S', ...row(TABLE, certificate(columns)) }] };
    const { warnings } = prepare(answers, stateOn(of.today));
    expect(warnings.includes(`${TABLE}_HeadOfIncome`)).toBe(isMissing);
  },
);

test('income abroad that is exempt in India is not looked for in its schedules', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  expect(prepare(research.answers, stateOn(research.today)).warnings).toEqual([]);
});
