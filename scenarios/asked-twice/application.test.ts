/*
 * Checks how a trust's answers on spending, loans, accumulations and replaced assets are held
 * against each other. Some tests lay partial answers over one sample trust and ask isReported
 * whether a certain field is told; others run prepare and read the computed tax or the exempt
 * gain. The order of advice counts too: the general message, on Form 10 or on savings of earlier
 * years, has to wait until withWarningConfirmed has settled the specific one. Many amounts rest on
 * the trust's income of one crore and spending of 85 lakh, so a change there shifts expected
 * results throughout.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { checkReturn } from '../../engine/check/check-return';
import { PROPOSALS } from '../../engine/proposals';
import { rulesOf } from '../../engine/rules/state';
import sample from '../charitable-trust';
import { info, prepare, stateOn } from '../prepare';
import { row, type Answers, type Scenario } from '../scenario';
import { withWarningConfirmed, isReported } from './reported';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/** A trust that received one crore and spent 85 lakh, so that nothing is taxed. */
const trust: Scenario = {
  ...sample,
  answers: {
    ...sample.answers,
    Local_OtherDonation: 5000000,
    ScheduleAI_RecptMainObj: 5000000,
    ScheduleAI_InterestIncome: 0,
    Educational_Revenue: 8500000,
    Educational_Capital: null,
    AmountNotPaidPY_Revenue: null,
    AmountPaidPY_Revenue: null,
  },
};

/**
 * The new asset costs 45 lakh and the old one fetched 40 lakh, so 5 lakh came from elsewhere. That
 * is why the agreeing case enters 5,00,000 as Educational_Capital, and the conflicting one the
 * whole 45,00,000.
 */
const replaced = {
  ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000,
  ReplacedAsset_OldPrice: 4000000,
  ReplacedAsset_NewPrice: 4500000,
};
/** A sale after which nothing was bought. */
const notReplaced = { ...replaced, ReplacedAsset_NewPrice: null, CostOfAssetExpUS111A_Capital: 0 };
/**
 * The 10 lakh repaid agree with the base trust as they stand. They conflict once a case enters the
 * same 10 lakh as Educational_Capital too.
 */
const repaid = {
  ScheduleJ_A2Dtls: [
    row('ScheduleJ_A2Dtls', { OpeningBlc: 3000000, Repayment: 1000000, FinacialYr: '2022-23' }),
  ],
};
const putBack = {
  ScheduleJ_A1Dtls: [
    row('ScheduleJ_A1Dtls', {
      CorpusDonation: '2',
      AmtDepositedBack: 1000000,
      AmtInvestedOrDeposited: 1000000,
      FinacialYr: '2022-23',
    }),
  ],
};
/**
 * The loan, the part of it that was spent and both capital lines are the same 30 lakh, so this set
 * agrees by itself. Cases break it by naming a further source or by changing one of the amounts.
 */
const borrowed = {
  ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 3000000, AppliedPY: 3000000 })],
  Educational_Capital: 3000000,
  BorrowedFund_Capital: 3000000,
};
const source = (columns: Answers) => ({ OthersIncDtls: [row('OthersIncDtls', columns)] });
/**
 * The two amounts add up to the 50 lakh that the base trust has as Local_OtherDonation, so the
 * income stays at one crore.
 */
const granted = { Local_GrantsReceivedFormGovt: 1500000, Local_OtherDonation: 3500000 };
/**
 * The columns are spread last, so a case can add an amount or replace a default, as '2018'
 * replaces '2021'.
 */
const accumulated = (columns: Answers) => ({
  ScheduleI: [
    row('ScheduleI', {
      AccumlatedYear: '2021',
      AmountAccumlated: 1000000,
      AccumulationPurpose: 'A hostel',
      ...columns,
    }),
  ],
});
/**
 * The amount is the same in each case, so the wording of the description alone decides whether the
 * income is reported.
 */
const income = (OthNatOfInc: string) => ({
  ScheduleAI_OthersIncDtls: [row('ScheduleAI_OthersIncDtls', { OthNatOfInc, OthAmount: 1000000 })],
});
/**
 * Of the opening 10 lakh, 4 lakh are invested and 6 lakh are left to explain. An AppliedPY of
 * 6,00,000 therefore settles the case, and none at all is reported.
 */
const invested = (columns: Answers) => ({
  ScheduleJ_A1Dtls: [
    row('ScheduleJ_A1Dtls', {
      CorpusDonation: '2',
      OpeningBlc: 1000000,
      Investment_11_5: 400000,
      ...columns,
    }),
  ],
});
const inCash = { TIAdditions_AmtDsllwblUs111RWS40A3: 1000000 };
const given = accumulated({ AmountCreditedTrust: 1000000 });
const freeTreatment = {
  TIAdditions_IncChargeableUs12_2: 200000,
  Schedule115BBI_DeemedIncSec1023COr131C: 200000,
};

/**
 * Out of an income of one crore, this spending leaves 84,44,500. It replaces the 85 lakh of the
 * base trust, so it has to be spread after the base answers.
 */
const ended = { Agreement_IsNothingLeft: true, Educational_Revenue: 1555500 };
/**
 * Of the four reasons after the first flag, just one is answered Y. The case on condonation later
 * turns the first flag to N and leaves the reasons as they are.
 */
const lateReport = {
  SecPrivisoSec10of23COr130f10Flag: 'Y',
  Clause15Sec2ProvisioFlag: 'N',
  SubClauseiSec12AViolateFlag: 'N',
  SubClauseiiSec12AViolateFlag: 'Y',
  SubSec1Sec12AViolateFlag: 'N',
};

/**
 * 70 lakh and 15 lakh keep the spending at the 85 lakh of the base trust, but part of it now
 * stands in the line that must also hold certain gifts. With a gift of 10 lakh that line has to
 * rise from 15 to 25 lakh. The office costs alone do not explain the gift, although they exceed
 * it.
 */
const withOffice = { Educational_Revenue: 7000000, ApplicationUnder1to9Above_Revenue: 1500000 };

const BEYOND_INCOME = 'PartB_TI_Temp_TotalTI';
/**
 * Used as a key where income falls short of spending. With 30 and 50 lakh received and 85 lakh
 * spent, the trust is told of spending beyond its income; 20 lakh in this field silence that.
 */
const TAXED_FOR_SHARES = 'Schedule115BBI_DeemedIncSec1023COr131D';

// Several pairs stand on both sides of a limit. Spending of 1,05,00,000 is reported as beyond the
// income, 1,00,00,000 is not. With current liabilities of 10 lakh, spending of 94 lakh is reported
// and 95 lakh is not, as 95 less 10 leaves the 85 lakh that suffice. A trust formed on 2023-03-31
// may have bills of last year, one formed a day later has none. The first string completes the
// test title, which is why some end in a comma.
test.each<[fact: string, told: string, parted: Answers, agreed: Answers]>([
  [
    'new asset that the price of an old one paid for',
    'Educational_Capital',
    { ...replaced, Educational_Capital: 4500000 },
    { ...replaced, Educational_Capital: 500000 },
  ],
  [
    'gain whose price may have gone into a deposit',
    'ReplacedAsset_OldPrice',
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000, CostOfAssetExpUS111A_Capital: 0 },
    replaced,
  ],
  [
    'price of an old asset as its gain',
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    { ...replaced, ReplacedAsset_OldPrice: 1000000 },
    { ...replaced, ReplacedAsset_OldPrice: 1000000, ScheduleAI_NetConsdrnTrnsfrCapAsst: 400000 },
  ],
  [
    'gain on all that it sold, where one thing was replaced,',
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    { ...replaced, ReplacedAsset_OldPrice: 300000 },
    { ...replaced, ReplacedAsset_OldPrice: 300000, ReplacedAsset_Gain: 100000 },
  ],
  [
    'gain on all that it sold, where nothing was gained on what it replaced,',
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    { ...replaced, ReplacedAsset_OldPrice: 300000 },
    {
      ...replaced,
      ReplacedAsset_OldPrice: 300000,
      CostOfAssetExpUS111A_Capital: 0,
      // The 0 was typed when both prices were there.
      [PROPOSALS]: { CostOfAssetExpUS111A_Capital: null },
    },
  ],
  [
    'gain on all that it sold, where nothing was bought, as one on a replaced asset',
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    { ...notReplaced, ReplacedAsset_OldPrice: 300000, CostOfAssetExpUS111A_Capital: 300000 },
    { ...notReplaced, ReplacedAsset_OldPrice: 300000 },
  ],
  [
    'price of an old asset, before the costs of its sale, as its gain, where nothing was bought,',
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    { ...notReplaced, ScheduleAI_NetConsdrnTrnsfrCapAsst: 5000000, ReplacedAsset_OldPrice: 4900000 },
    { ...notReplaced, ScheduleAI_NetConsdrnTrnsfrCapAsst: 5000000, ReplacedAsset_OldPrice: 4500000 },
  ],
  [
    'accumulation as savings without a form',
    'IncOfEarlierYrUpto15Per_Revenue',
    { ...accumulated({ AmountAppliedDuringYear: 1000000 }), IncOfEarlierYrUpto15Per_Capital: 1000000 },
    { ...accumulated({ AmountAppliedDuringYear: 1000000 }), IncOfEarlierYrUpto15Per_Capital: 900000 },
  ],
  [
    'used accumulation as income',
    'ScheduleAI_OthersIncDtls_OthNatOfInc',
    { ...accumulated({ AmountAppliedDuringYear: 1000000 }), ...income('Form 10 of 2021-22') },
    { ...accumulated({ AmountAppliedDuringYear: 1000000 }), ...income('Sale of scrap') },
  ],
  [
    'transfer from a fund as income',
    'ScheduleAI_OthersIncDtls_OthNatOfInc',
    income('Transfer from accumulated fund'),
    income('Interest transferred from the deposit'),
  ],
  ['repaid loan', 'Educational_Capital', { ...repaid, Educational_Capital: 1000000 }, repaid],
  ['corpus put back', 'Educational_Capital', { ...putBack, Educational_Capital: 1000000 }, putBack],
  [
    'old bill',
    'AmountPaidPY_Revenue',
    { AmountPaidPY_Revenue: 500000, Religious_Revenue: 500000 },
    { AmountPaidPY_Revenue: 500000, Religious_Revenue: 400000 },
  ],
  [
    'loan as the source',
    'OthersIncDtls_OthNatOfInc',
    { ...borrowed, ...source({ OthNatOfInc: 'Bank', OthCapAmount: 3000000 }) },
    borrowed,
  ],
  [
    'grant as the source',
    'OthersIncDtls_OthNatOfInc',
    { ...granted, ...source({ OthNatOfInc: 'State', OthRevAmount: 1500000 }) },
    { ...granted, ...source({ OthNatOfInc: 'Insurance', OthRevAmount: 1400000 }) },
  ],
  [
    'what a loan and corpus paid for',
    'BorrowedFund_Capital',
    { ...borrowed, ...invested({ AppliedPY: 1000000 }), Corpus_Capital: 1000000 },
    {
      ...borrowed,
      ...invested({ AppliedPY: 1000000 }),
      Corpus_Capital: 1000000,
      Educational_Capital: 4000000,
    },
  ],
  [
    'a part of a grant',
    'OthersIncDtls_OthNatOfInc',
    { ...granted, ...source({ OthNatOfInc: 'CSR grant', OthRevAmount: 400000 }) },
    { ...granted, ...source({ OthNatOfInc: 'Claim on an insurance', OthRevAmount: 400000 }) },
  ],
  [
    'grant, not its interest-free deposits,',
    'OthersIncDtls_OthNatOfInc',
    source({ OthNatOfInc: 'Grant', OthRevAmount: 400000 }),
    source({ OthNatOfInc: 'Interest-free deposits of residents', OthRevAmount: 400000 }),
  ],
  [
    'spending out of an accumulation',
    'IncAccumulatedEarlierYr_Capital',
    accumulated({ AmountAppliedDuringYear: 1000000 }),
    { ...accumulated({ AmountAppliedDuringYear: 1000000 }), Educational_Revenue: 9500000 },
  ],
  [
    'accumulation that is over',
    'ScheduleI_AmountAppliedDuringYear',
    accumulated({ AccumlatedYear: '2018' }),
    accumulated({ AccumlatedYear: '2018', AmountAppliedDuringYear: 400000 }),
  ],
  [
    'corpus that is not invested',
    'ScheduleJ_A1Dtls_AppliedPY',
    invested({}),
    invested({ AppliedPY: 600000 }),
  ],
  [
    'unpaid bill',
    'AmountNotPaidPY_Revenue',
    { CurrentAssetsLoanAdv_CurrentLiabilities: 1000000 },
    { CurrentAssetsLoanAdv_CurrentLiabilities: 1000000, AmountNotPaidPY_Revenue: 800000 },
  ],
  [
    'unpaid bill, while more than enough was spent',
    'AmountNotPaidPY_Revenue',
    { CurrentAssetsLoanAdv_CurrentLiabilities: 1000000, Educational_Revenue: 9400000 },
    { CurrentAssetsLoanAdv_CurrentLiabilities: 1000000, Educational_Revenue: 9500000 },
  ],
  [
    'provision for gratuity',
    'AmountNotPaidPY_Revenue',
    { CurrentAssetsLoanAdv_CurrentLiabilities: 100000, CurrentAssetsLoanAdv_Provisions: 900000 },
    { CurrentAssetsLoanAdv_Provisions: 900000, AmountNotPaidPY_Revenue: 900000 },
  ],
  [
    "last year's bill",
    'AmountPaidPY_Revenue',
    { AmountNotPaidPY_Revenue: 1000000 },
    { AmountNotPaidPY_Revenue: 1000000, AmountPaidPY_Revenue: 300000 },
  ],
  [
    "last year's bill, of which a trust that began this year has none",
    'AmountPaidPY_Revenue',
    { AmountNotPaidPY_Revenue: 1000000, OrgFirmInfo_DateOFFormOrIncorp: '2023-03-31' },
    { AmountNotPaidPY_Revenue: 1000000, OrgFirmInfo_DateOFFormOrIncorp: '2023-04-01' },
  ],
  [
    'gift to the corpus of another trust',
    'DonationOtherThanTrust_Revenue',
    { DonationOtherThanTrust_Revenue: 1000000 },
    { DonationOtherThanTrust_Revenue: 1000000, ApplicationUnder1to9Above_Revenue: 1000000 },
  ],
  [
    'gift to the corpus of another trust, beside office costs,',
    'DonationOtherThanTrust_Revenue',
    { ...withOffice, DonationOtherThanTrust_Revenue: 1000000 },
    { ...withOffice, DonationOtherThanTrust_Revenue: 1000000, ApplicationUnder1to9Above_Revenue: 2500000 },
  ],
  [
    'gift to a body without registration',
    'DonationToAnyPerson_Revenue',
    { ...withOffice, DonationToAnyPerson_Revenue: 1000000 },
    { ...withOffice, DonationToAnyPerson_Revenue: 1000000, ApplicationUnder1to9Above_Revenue: 2500000 },
  ],
  [
    'spending beyond its income',
    BEYOND_INCOME,
    { Educational_Revenue: 10500000 },
    { Educational_Revenue: 10000000 },
  ],
  [
    'spending beyond its income, without what shares make taxable,',
    BEYOND_INCOME,
    { ScheduleAI_RecptMainObj: 3000000 },
    { ScheduleAI_RecptMainObj: 3000000, [TAXED_FOR_SHARES]: 2000000 },
  ],
  [
    'repaid loan beyond its income, without what shares make taxable,',
    'TIDeductions_Temp_AmtAppForCharitablePurposeRepayment',
    { ...repaid, Local_OtherDonation: 0, ScheduleAI_RecptMainObj: 500000 },
    { ...repaid, Local_OtherDonation: 0, ScheduleAI_RecptMainObj: 500000, [TAXED_FOR_SHARES]: 500000 },
  ],
  [
    'payment in cash',
    'AnyOthrDisallowableExpenditure_Revenue',
    { ...inCash, AnyOthrDisallowableExpenditure_Revenue: 1000000 },
    { ...inCash, AnyOthrDisallowableExpenditure_Revenue: 900000 },
  ],
  [
    'benefit to a founder',
    'AnyOthrDisallowableExpenditure_Revenue',
    { Schedule115BBI_DeemedIncSec1023COr131C: 500000, AnyOthrDisallowableExpenditure_Revenue: 500000 },
    { Schedule115BBI_DeemedIncSec1023COr131C: 500000, AnyOthrDisallowableExpenditure_Revenue: 20000 },
  ],
  [
    'free treatment',
    'TIAdditions_IncChargeableUs12_2',
    freeTreatment,
    { ...freeTreatment, TIAdditions_IncChargeableUs12_2: 300000 },
  ],
  [
    'accumulation given away',
    'OtherThanCorpus_Revenue',
    { ...given, OtherThanCorpus_Revenue: 1000000 },
    { ...given, OtherThanCorpus_Revenue: 900000 },
  ],
  [
    'income handed over at its end, beside an earlier donation,',
    'OtherThanCorpus_Revenue',
    { ...ended, OtherThanCorpus_Revenue: 100000 },
    { ...ended, OtherThanCorpus_Revenue: 100000, Educational_Revenue: 8500000 },
  ],
])('a trust hears where its %s parts', (_, told, parted, agreed) => {
  // The second value matters as much as the first: a rule that reports the field whatever is
  // entered would fail here.
  expect(isReported(trust, told, parted, agreed)).toEqual([true, false]);
});

// The amounts due include cess and interest. For the bills, 30 % of 10 lakh with 4 % cess is
// 3,12,000. Interest of 1 % for each of the 7 months from April to October adds 21,840, and late
// instalments add 15,756. The sum of 3,49,596 is rounded to 3,49,600.
test.each<[what: string, entered: Answers, added: Answers, due: number]>([
  [
    "last year's bills that were paid",
    { AmountNotPaidPY_Revenue: 1000000 },
    { AmountPaidPY_Revenue: 1000000 },
    349600,
  ],
  // The money was given away, so it is taxed by slabs, not at 30 % under section 115BBI.
  [
    'a gift to the corpus of another trust',
    { DonationOtherThanTrust_Revenue: 1000000 },
    { ApplicationUnder1to9Above_Revenue: 1000000 },
    131090,
  ],
  // The scholarships are part of line A 4, and of line 3 iv of Part B3 if the exemption is lost: 15 lakh are left,
  // and 15 lakh are not deducted.
  [
    'condonation, whatever its scholarships came to,',
    { ...lateReport, ExpToBeDisallowed_ExpInContrbtnForm: 1500000 },
    { SecPrivisoSec10of23COr130f10Flag: 'N' },
    830290,
  ],
])('a trust is not taxed for want of %s once it enters them where it is told', (_, entered, added, due) => {
  // The payments are emptied so that tax paid in the sample cannot hide what is due. The date is
  // fixed because interest grows by the month: another date would change the expected amounts.
  const dueWith = (answers: Answers) =>
    prepare({ ...trust.answers, TaxPayment: [], ...answers }, stateOn('2024-10-20')).formData
      .TaxPaid_BalTaxPayable;
  // The first amount proves that tax was due before the advice was followed; without it, the 0
  // could hold for a case that was never taxed.
  expect([dueWith(entered), dueWith({ ...entered, ...added })]).toEqual([due, 0]);
});

const FORM_10 = 'PartB_TI_Temp_397_TotalTI';
// The last set of each row changes the figures after the question was answered. A gain that rises
// from 10 to 12 lakh, for example, has to raise the question about the replaced asset again.
test.each<[what: string, told: string, open: Answers, other: Answers]>([
  [
    'a new asset',
    'ReplacedAsset_OldPrice',
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000 },
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1200000 },
  ],
  [
    'a gift that may not have counted',
    'DonationToAnyPerson_Revenue',
    { ...withOffice, DonationToAnyPerson_Revenue: 1000000 },
    { DonationToAnyPerson_Revenue: 1200000 },
  ],
  [
    "last year's bills",
    'AmountPaidPY_Revenue',
    { AmountNotPaidPY_Revenue: 1000000 },
    { AmountNotPaidPY_Revenue: 1200000 },
  ],
  [
    'spending out of an accumulation',
    'IncAccumulatedEarlierYr_Capital',
    accumulated({ AmountAppliedDuringYear: 1000000 }),
    accumulated({ AmountAppliedDuringYear: 900000 }),
  ],
  [
    'what a loan bought',
    'BorrowedFund_Capital',
    { ...borrowed, Educational_Capital: 1000000, BorrowedFund_Capital: null },
    { Educational_Capital: 1100000 },
  ],
])('a trust is sent to Form 10 only once it has been asked for %s', (_, told, open, other) => {
  // These are the open answers with the warning on the told field confirmed, so nothing but the
  // confirmation differs between the first two checks.
  const right = withWarningConfirmed(trust, told, open);
  expect(isReported(trust, told, open, right, { ...right, ...other })).toEqual([true, false, true]);
  // This is the exact reverse of the line before: in each of the three states the trust gets one
  // of the two messages, not both and not neither. Once the changed figures reopen the question,
  // the advice on Form 10 has to disappear again.
  expect(isReported(trust, FORM_10, open, right, { ...right, ...other })).toEqual([false, true, false]);
});

// The 0 becomes null through the || below, so the first run covers a field left blank and the
// second one that already holds a donation.
test.each([0, 100000])(
  'a body that ended, and had donated %i, owes nothing once it adds what it is told',
  (donated) => {
    const answers: Answers = {
      ...trust.answers,
      ...ended,
      TaxPayment: [],
      OtherThanCorpus_Revenue: donated || null,
    };
    const state = stateOn('2024-10-20');
    const { formData } = prepare(answers, state);
    // The check names the field with a dot, while the answers and the warnings of prepare use an
    // underscore. If the warning is missing, the next line throws and the test fails there.
    const told = checkReturn(rulesOf(formData, state), formData, info).warnings.find(
      ({ ErrorValidations_ErrField }) => ErrorValidations_ErrField === 'OtherThanCorpus.Revenue',
    )!;
    // The description is still a template here: the braces after the rupee sign hold the name of a
    // field, not a number. The amount is then looked up in formData under that name.
    const [, amount] = /₹ \{(\w+)\}/.exec(told.ErrorValidations_ErrDescription)!;
    // The told amount is added to the earlier donation, as the field holds the total. Entering the
    // told amount alone would lose the 1,00,000 of the second run.
    const obeyed = prepare(
      { ...answers, OtherThanCorpus_Revenue: donated + Number(formData[amount]) },
      state,
    );
    expect(obeyed.formData.TaxPaid_BalTaxPayable).toBe(0);
    // Following the advice once has to be enough: the same field must not ask for a further
    // amount.
    expect(obeyed.warnings).not.toContain('OtherThanCorpus_Revenue');
  },
);

// In the first row 1,10,00,000 are repaid out of an income of one crore. In the second, the new
// loan row replaces the whole list of borrowed, so AppliedPY is gone while both capital lines keep
// their 30 lakh.
test.each<[cause: string, told: string, answers: Answers]>([
  [
    'more loans repaid than income',
    'TIDeductions_Temp_AmtAppForCharitablePurposeRepayment',
    {
      ScheduleJ_A2Dtls: [
        row('ScheduleJ_A2Dtls', { OpeningBlc: 12000000, Repayment: 11000000, FinacialYr: '2022-23' }),
      ],
    },
  ],
  [
    'a loan whose spending nobody has told',
    'ScheduleJ_A2Dtls_AppliedPY',
    { ...borrowed, ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 3000000 })] },
  ],
])(
  '%s is told in its own place, and sent to savings of earlier years only once it is right',
  (_, told, answers) => {
    const right = withWarningConfirmed(trust, told, answers);
    expect(isReported(trust, told, answers, right)).toEqual([true, false]);
    // The message on spending beyond the income must be silent while the specific cause is open,
    // and must appear after it is confirmed. Confirming explains the cause but leaves the excess.
    expect(isReported(trust, BEYOND_INCOME, answers, right)).toEqual([false, true]);
  },
);

// With 35 lakh reinvested, 5 of the 40 lakh are missing, so 10 less 5 lakh of the gain are exempt.
// With 25 lakh, 15 are missing, more than the gain, and the result stops at 0. With 45 lakh the
// gain is exempt in full, and the 5 lakh beyond the old price are what is left. A gain of 6 lakh
// on the asset takes the place of the 10 lakh, but one of 12 lakh is held to 10.
test.each([
  // Sold for 40 lakh, with a gain of 10 lakh. What is not reinvested reduces the exempt gain first.
  [4000000, 1000000, 0],
  [3500000, 500000, 0],
  [2500000, 0, 0],
  [4500000, 1000000, 500000],
  // 4 lakh of the gain came from another sale, whose price was not reinvested.
  [4000000, 600000, 0, 600000],
  [3500000, 100000, 0, 600000],
  // Another sale caused a loss.
  [4000000, 1000000, 0, 1200000],
])(
  'a new asset for %i exempts %i of the gain, and A 2 to A 10 hold %i of it',
  (NewPrice, exempt, left, ReplacedAsset_Gain = 0) => {
    // A row without a fourth number enters 0 as ReplacedAsset_Gain. That does not count as a gain
    // of nothing: the calculation then starts from the whole 10 lakh.
    const answers = {
      ...trust.answers,
      ...replaced,
      ReplacedAsset_NewPrice: NewPrice,
      ReplacedAsset_Gain,
    };
    const { formData } = prepare(answers, stateOn(trust.today));
    expect(formData).toMatchObject({
      CostOfAssetExpUS111A_Capital: exempt,
      ReplacedAsset_AmongObjects: left,
    });
  },
);
