// @vitest-environment happy-dom
import { beforeAll, expect, test, vi } from 'vitest';
import { draftOf } from '../app/offline/import/draft';
import { optionsFrom } from '../app/test-options';
import { recompute } from '../engine/rules/computing';
import { rulesOf } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { files, info, prepare, stateOn } from './prepare';
import { row, type Answers, type Scenario } from './scenario';
import trust from './charitable-trust';
import lapsed from './lapsed-registration';
import lateParty from './late-party';
import municipality from './municipality';
import party from './political-party';
import research from './research-body';
import schools from './small-schools';
import { house } from './surveyors-club';
import tradeUnion from './trade-union';

/**
 * The five kinds of certificate are entered in five tables: this name for the first, and the same
 * name with a number from 2 to 5 for the others. Filing brings them together under this name.
 */
const TABLE = 'TDSOthThanSalaryDtls';
const certificate = (columns: Answers) => ({ TANOfDeductor: 'PNES12345B', ...columns });
/**
 * These columns are spread after those of a single certificate. The claim of 4000 is what decides
 * below how much of a deducted or brought-forward amount is left over.
 */
const interest = { TaxClaimedOwnHands: 4000, GrossAmount: 40000, HeadOfIncome: 'OS' };
const other = { PANofOtherPerson: 'AAATV9876L' };
const givenAway = { TaxClaimedIncome: 3000, TaxClaimedTDS: 300, TaxClaimedSpouseOthPrsnPAN: 'AAATV9876L' };

beforeAll(() => optionsFrom(files));

test('certificates that are entered by kind are filed as one schedule', () => {
  // The mock only keeps the log out of the test's output.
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
      // Index 0 keeps the plain name, and index 1 becomes TDSOthThanSalaryDtls2, so the numbering
      // has no 1.
      const table = i === 0 ? TABLE : `${TABLE}${i + 1}`;
      // Only the row of the first table is given a TDSCreditName. For the other tables the spread
      // of false adds nothing, and the filed rows below must get theirs from the kind of table.
      return [table, [{ ...(i === 0 && { TDSCreditName: 'S' }), ...row(table, columns) }]];
    }),
  );
  const state = stateOn(trust.today);
  // The expected tax of 16000 is 4000 from each of the four interest rows. The 300 in the third
  // row are claimed under another person's PAN and stay out of the sum.
  const { formData, json, errors } = prepare({ ...trust.answers, ...tables }, state);
  expect(errors).toEqual([]);
  // Tax that another person claims doesn't count as paid in this return.
  expect(formData.TaxesPaid_TDS).toBe(16000);

  // The last two kinds carry a PANofOtherPerson, hence the O. Only the second has something to
  // carry forward: 5000 brought forward less 4000 claimed leaves 1000. In the others the claim
  // uses up the whole amount, for example 300 of 300 in the third.
  const filed = ['S', 'S', 'S', 'O', 'O'].map((whose, i) => ({
    TDSCreditName: whose,
    AmtCarriedFwd: i === 1 ? 1000 : 0,
    ...kinds[i],
  }));
  // The whole schedule is compared, so the order of the rows counts, and so do the column names,
  // which have lost the prefix of their table.
  expect(json).toHaveProperty('ITRForm7.ScheduleTDS', { [TABLE]: filed, TotalTDS3OnOthThanSal: 0 });
  // The filed JSON is read back as a draft and prepared again. The same JSON must come out, so the
  // single schedule has to hold enough to sort its rows by kind once more.
  const again = prepare(draftOf(json, info, '2024'), state);
  expect(again).toMatchObject({ json, errors: [] });
  // The preview page has to list all five tables, or a kind of certificate would be missing from
  // what the user looks over.
  const review: PageData =
    files['json/pages/fy_ITR7/preview_screens_3_itr7/preview_schedule_partb_tti_itr7.json'];
  expect(Object.keys(review.tables)).toEqual(expect.arrayContaining(Object.keys(tables)));
});

// Each case names a table, its tax column, the key that warns and the columns that identify the
// deductor or buyer. The key for TCSSalaryDtls begins with the name of the other table, so it
// can't be built from the table's own name.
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
    // Both credit names are set so that one row literal serves the TDS tables and the TCS table
    // alike.
    const rows = [{ TDSCreditName: 'S', TCSCreditName: 'S', ...row(table, { ...columns, ...more }) }];
    return prepare({ ...trust.answers, [table]: rows }, stateOn(trust.today));
  };
  // Without its tax the row gives exactly one error, on the tax column itself.
  expect(check({}).errors).toEqual([`${table}_${tax}`]);
  // Now the tax of 50050 is there but no claim, which is allowed and only warns.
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
  // This row was stored with a tax of 64000 and no claim. It must keep its empty claim throughout,
  // because the claim is proposed only for a row that is being typed: hence the null at the head
  // of each expected list.
  const stored = { TDSCreditName: 'S', TCSCreditName: 'S', ...row(table, { [tax]: 64000 }) };
  const { formData } = prepare({ ...trust.answers, [table]: [stored] }, state);
  const rules = rulesOf(formData, state);
  // Types answers into the second row, one after another, and returns the claims of both rows. It
  // changes the shared formData, so each call continues with the row that the previous call left.
  const claimedOnce = (...answers: Answers[]) => {
    for (const answer of answers) {
      const [first, typed] = formData[table] as Answers[];
      formData[table] = [first, { ...typed, ...row(table, answer) }];
      // The first answer creates the row, so the table itself is what changed. Later answers
      // change only their own columns, and the rules must be told those keys.
      recompute(rules, formData, typed ? Object.keys(row(table, answer)) : [table]);
    }
    return (formData[table] as Answers[]).map((each) => each[`${table}_TaxClaimedOwnHands`] ?? null);
  };
  expect(claimedOnce({ [tax]: 900 })).toEqual([null, 900]);
  // The claim follows the tax to 9000, then falls to 7000 once another person claims 2000.
  expect(claimedOnce({ [tax]: 9000 }, { [ofAnother]: 2000 })).toEqual([null, 7000]);
  // A claim that was typed, even one of 0, is no longer overwritten when the tax changes to 9500.
  expect(claimedOnce({ TaxClaimedOwnHands: 0 }, { [tax]: 9500 })).toEqual([null, 0]);
});

/**
 * Price and cost are both 1000000, so the gain is 0. The sale must still be recognised as income
 * under CG, although it adds nothing to the total.
 */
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

/** An association whose interest section 10(23A) doesn't exempt. */
const association = {
  ...tradeUnion,
  title: 'An association that has forgotten its interest',
  answers: { ...tradeUnion.answers, FilingStatus_SecExemptionClaimed: '23A' },
};

/** Tax was deducted from a grant, which is entered in Schedule VC. */
const onGrants = {
  ...lapsed,
  title: 'A society without exemption that lives on grants',
  answers: {
    ...lapsed.answers,
    Incomes_other: false,
    IncOthThanOwnRaceHorse_InterestDeposits: null,
    Local_OtherDonation: 500000,
    Local_GrantsReceivedFormGovt: 200000,
  },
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
  // Interest of the school itself is exempt.
  { of: schools, head: 'OS', isMissing: true },
  { of: soldAtCost, head: 'CG', isMissing: false },
])(
  '$of.title: a certificate of $head calls for income that the return lacks: $isMissing',
  ({ of, head, isMissing }) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    // The head comes last because interest already contains OS, which it has to replace.
    const columns = { TaxDeductedOwnHands: 4000, ...interest, HeadOfIncome: head };
    const answers = { ...of.answers, [TABLE]: [{ TDSCreditName: 'S', ...row(TABLE, certificate(columns)) }] };
    const { warnings } = prepare(answers, stateOn(of.today));
    expect(warnings.includes(`${TABLE}_HeadOfIncome`)).toBe(isMissing);
  },
);

/**
 * Makes one row for each head, with a tenth of the amount as tax. All of it is claimed, so no
 * warning about an unclaimed rest gets in the way.
 */
const receipts = (byHead: Record<string, number>) =>
  Object.entries(byHead).map(([HeadOfIncome, GrossAmount]) => ({
    TDSCreditName: 'S',
    ...row(TABLE, {
      TANOfDeductor: 'PNES12345B',
      TaxDeductedOwnHands: GrossAmount / 10,
      TaxClaimedOwnHands: GrossAmount / 10,
      GrossAmount,
      HeadOfIncome,
    }),
  }));
const let6Lakh = { PropertyDetails: [{ ...house, PropertyDetails_ifLetOut: 'Y' }], Incomes_house: true };
const governmentGrant = { Local_GrantsReceivedFormGovt: 500000 };
/**
 * A profit of 9000 is enough for BP receipts of 200000 below, since a profit is naturally smaller
 * than the receipts it comes from.
 */
const shop = { BusinessIncOthThanSpec_ProfBfrTaxPL: 9000 };

/** The return of the first sample contains interest of 3,00,000, that of the trust 64,000. */
test.each<{ of: Scenario; by: Record<string, number>; more?: Answers; lacks?: string }>([
  { of: lapsed, by: { OS: 300000, BP: 200000 }, more: shop },
  { of: lapsed, by: { OS: 300000, EI: 200000 }, lacks: `${TABLE}_HeadOfIncome` },
  { of: lapsed, by: { OS: 300150 }, lacks: 'Certified_other' },
  { of: lapsed, by: { OS: 400000 }, more: { Local_GrantsReceivedFromCompanie: 100000 } },
  { of: onGrants, by: { OS: 300000 }, lacks: `${TABLE}_HeadOfIncome` },
  { of: lapsed, by: { HP: 600000 }, more: let6Lakh },
  { of: lapsed, by: { HP: 900000 }, more: let6Lakh, lacks: 'Certified_house' },
  { of: soldAtCost, by: { CG: 1000000 } },
  { of: soldAtCost, by: { CG: 3000000 }, lacks: 'Certified_gains' },
  { of: trust, by: { OS: 64000, BP: 900000 } },
  { of: trust, by: { OS: 200000 }, lacks: 'CertifiedToTrust_other' },
  { of: trust, by: { OS: 114000 }, more: { Local_OtherSpecificGrants: 50000 } },
  { of: trust, by: { OS: 200000 }, more: governmentGrant, lacks: 'CertifiedToTrust_interest' },
  { of: trust, by: { OS: 200000, EI: 100000 }, lacks: 'CertifiedToTrust_interest' },
  { of: trust, by: { EI: 900000 } },
  { of: trust, by: { EI: 9000000 }, lacks: 'CertifiedToTrust_other' },
  { of: trust, by: { HP: 200000 }, lacks: 'CertifiedToTrust_house' },
  { of: trust, by: { HP: 200000 }, more: { ScheduleAI_Rent: 200000 } },
  { of: trust, by: { CG: 200000 }, lacks: 'ScheduleAI_NetConsdrnTrnsfrCapAsst' },
  { of: trust, by: { CG: 200000 }, more: { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000 } },
])('$of.title, by certificates of $by: $lacks tells what is missing', ({ of, by, more, lacks }) => {
  // Interest and grants count together against certificates of OS: 300000 and a grant of 100000
  // cover 400000, and for the trust 64000 and 50000 cover 114000. An excess of 150 already warns.
  // A government grant of 500000 doesn't cover the trust's 200000, and the warning then is the one
  // about interest.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { warnings } = prepare({ ...of.answers, ...more, [TABLE]: receipts(by) }, stateOn(of.today));
  // Other warnings of the samples are left out, so that a case depends only on the keys that
  // compare certificates with income.
  const about = /^Certified|^ScheduleAI|HeadOfIncome$/;
  expect(warnings.filter((key) => about.test(key))).toEqual(lacks ? [lacks] : []);
});

test('a club that has forgotten the interest on its certificates hears of it before it claims a refund', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const club = (interest: number) => {
    // Without the donations and the tax payment, the result depends on the interest and on the
    // 60000 deducted, a tenth of 600000.
    const { formData, warnings } = prepare(
      {
        ...lapsed.answers,
        Local_CorpusFundDonationOther80G2b: null,
        Local_OtherDonation: null,
        IncOthThanOwnRaceHorse_InterestDeposits: interest,
        TaxPayment: null,
        [TABLE]: receipts({ OS: 600000 }),
      },
      stateOn(lapsed.today),
    ) as { formData: Record<string, number>; warnings: string[] };
    // Payable and refund become one signed number, in which a refund is negative. Interest of
    // 150000 bears no tax, so all 60000 come back; with 750000 the tax is 65000 and 5000 remain to
    // be paid.
    return [formData.TaxPaid_BalTaxPayable - formData.Refund_RefundDue, warnings.includes('Certified_other')];
  };
  expect(club(150000)).toEqual([-60000, true]);
  // Tax of 62,500, with cess
  expect(club(750000)).toEqual([5000, false]);
});

// The list of warnings is compared as a whole, so a warning about any foreign schedule would make
// this fail.
test('income abroad that is exempt in India is not looked for in its schedules', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The only warning is about the empty balance sheet.
  expect(prepare(research.answers, stateOn(research.today)).warnings).toEqual(['TempEntityPDM2_Temp1']);
});
