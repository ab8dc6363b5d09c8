/*
 * Checks when a trust is asked about money or assets that two places of its return tell
 * differently, such as the balance sheet, Part A, Schedule J and Schedule 115BBI. Small builders
 * make partial answers, which the cases spread together. In the large table isReported must give
 * true for the first set and false for the second, so a pair marks the difference that matters.
 * Builders that fill the same key replace one another when spread, because spreading does not
 * merge arrays. The last test compares the whole list of errors and warnings instead.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import trust from '../charitable-trust';
import { prepare, stateOn } from '../prepare';
import { row, type Answers } from '../scenario';
import { isReported } from './reported';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * The objects of the trust changed on the last day of the year, so the assets in the balance sheet are taxed (section
 * 115TD).
 */
const ended: Answers = {
  itr7_schedule_wizard_td115Flg: true,
  Schedule115TD_Event: 'NOT_APPLIED',
  Schedule115TD_SpecifiedDateUs115TD: '2024-03-31',
  Schedule115TD_FMVTotTrustInst: 10000000,
  Schedule115TD_LessTotLiaTrustInst: 1000000,
  OwnFund_OtherCorpus: 9000000,
  LongTermBorrowings_SecuredLoan: 600000,
  CurrentAssetsLoanAdv_CurrentLiabilities: 400000,
  FixedAsset_NetBlock: 5000000,
  ApplicationOfFunds_Investments: 5000000,
};

/**
 * Agrees as it stands: an opening 5 lakh and a new 30 lakh make the 35 lakh of the secured loan,
 * and Educational_Capital equals the new 30 lakh. The argument changes the second row, that of the
 * new loan.
 */
const loan = (more: Answers): Answers => ({
  Educational_Capital: 3000000,
  LongTermBorrowings_SecuredLoan: 3500000,
  ScheduleJ_A2Dtls: [
    row('ScheduleJ_A2Dtls', { OpeningBlc: 500000 }),
    row('ScheduleJ_A2Dtls', { LoanBorrow: 3000000, ...more }),
  ],
});

/**
 * The case of the partnership firm needs 'N' here: an investment in a company does not account for
 * the firm that Part A shows.
 */
const invested = (NominalaValueOfInvestment: number, ConcernIsCompany_1 = 'Y'): Answers => ({
  ScheduleJOtherInvstmtsDtls: [
    { ConcernIsCompany_1, ...row('ScheduleJOtherInvstmtsDtls', { NominalaValueOfInvestment }) },
  ],
});
const shares: Answers = {
  HeldUnlistedEqShrPrYrFlg: 'Y',
  HeldUnlistedEqShrPrYrDtls: [row('HeldUnlistedEqShrPrYrDtls', { ClosingCost: 1000000 })],
};
const firm: Answers = {
  PartnerInFirmFlg: 'Y',
  PartnerInFirmDtls: [row('PartnerInFirmDtls', { NameOfFirm: 'Joshi and Sons' })],
};
/**
 * The extra answers are spread last, so a case can replace the mode '3', as the one for shares
 * does with '7'.
 */
const deposits = (AmtOfInvestment: number, more: Answers = {}): Answers => ({
  ScheduleJUs11_5Dtls: [row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', AmtOfInvestment, ...more })],
});
/**
 * The year can be replaced too, and the test on money that may still be spent depends on that.
 */
const accumulated = (more: Answers): Answers => ({
  ScheduleI: [row('ScheduleI', { AccumlatedYear: '2021', AmountAccumlated: 1000000, ...more })],
});
/**
 * The same 10 lakh is entered as a donation and as corpus received, so the cases differ in what
 * became of the money and not in its amount.
 */
const corpus = (more: Answers): Answers => ({
  Local_CorpusFundDonationOther80G2b: 1000000,
  ScheduleJ_A1Dtls: [row('ScheduleJ_A1Dtls', { ReceivedCorpus: 1000000, ...more })],
});
const concern = (line3: number, PercentOfCapitalConcern = 'N'): Answers => ({
  ScheduleJUs13_3Dtls: [
    {
      PercentOfCapitalConcern,
      ...row('ScheduleJUs13_3Dtls', { NominalaValueOfInvestment: 500000, IncFromInvestment: 300000 }),
    },
  ],
  Schedule115BBI_DeemedIncSec1023COr131C: line3,
});
/** Two investments of 5 lakh each. The one in a concern of the founders is taxed in line 3 of Schedule 115BBI. */
const besideConcern = (other: string): Answers => ({
  ScheduleJUs13_3Dtls: [
    {
      PercentOfCapitalConcern: 'Y',
      ...row('ScheduleJUs13_3Dtls', {
        NameAndAddress: 'Joshi Papers, Pune',
        NominalaValueOfInvestment: 500000,
      }),
    },
  ],
  ScheduleJOtherInvstmtsDtls: [
    row('ScheduleJOtherInvstmtsDtls', { NameAndAddress: other, NominalaValueOfInvestment: 500000 }),
  ],
  Schedule115BBI_DeemedIncSec1023COr131C: 500000,
});
/**
 * The date decides whether a gift counts as old: 15 August 2023 lies in the year that ends on 31
 * March 2024 and is reported among the old gifts, 15 August 2021 is not.
 */
const gift = (ReceivedOn: string, ValueOfContribution = 500000): Answers => ({
  ScheduleJVoluntaryContributionDtls: [
    row('ScheduleJVoluntaryContributionDtls', { ReceivedOn, ValueOfContribution }),
  ],
});
const line4 = 'Schedule115BBI_DeemedIncSec1023COr131D';

// In the first rows debts of 6 + 4 lakh make the 10 lakh of the agreed set, and assets of 50 + 50
// lakh its 1 crore. A loan that exceeds Schedule J by 3 lakh passes, one that exceeds it by 30
// lakh does not, unless little was bought. Shares of 10 lakh are covered by 9.9 lakh invested and
// a gift of 10,000. Names of concerns match despite case and doubled spaces. Corpus of 10 lakh is
// accounted for by 4 lakh invested and 6 lakh applied; a large opening balance does not replace
// that.
test.each<[fact: string, told: string, parted: Answers, agreed: Answers]>([
  [
    'debts, with the corpus among them',
    'Schedule115TD_LessTotLiaTrustInst',
    { ...ended, Schedule115TD_LessTotLiaTrustInst: 7000000 },
    ended,
  ],
  [
    'assets, of which only the building was entered',
    'Schedule115TD_FMVTotTrustInst',
    { ...ended, Schedule115TD_FMVTotTrustInst: 5000000 },
    ended,
  ],
  [
    'a loan that Schedule J lacks',
    'ScheduleJ_A2Dtls_Temp_InBalanceSheet',
    { ...loan({}), LongTermBorrowings_SecuredLoan: 6500000 },
    // The interest of the year was added to the loan.
    { ...loan({}), LongTermBorrowings_SecuredLoan: 3800000 },
  ],
  [
    'an old loan that Schedule J lacks, and nothing was bought',
    'ScheduleJ_A2Dtls_Temp_InBalanceSheet',
    { ...loan({}), LongTermBorrowings_SecuredLoan: 6500000 },
    { ...loan({}), LongTermBorrowings_SecuredLoan: 6500000, Educational_Capital: 95000 },
  ],
  [
    'what a new loan paid for',
    'ScheduleJ_A2Dtls_AppliedPY',
    loan({ AppliedPY: 0 }),
    loan({ AppliedPY: 300000 }),
  ],
  [
    'shares that Part A alone shows',
    'ScheduleJ_Temp_InPartA',
    shares,
    { ...shares, ...deposits(1000000, { ModeOfInvestment: '7' }) },
  ],
  [
    'investments that the balance sheet alone shows',
    'ScheduleJ_Temp_InPartA',
    { ApplicationOfFunds_Investments: 1000000, ApplicationOfFunds_InvestmentUS11_5: 0 },
    { ApplicationOfFunds_Investments: 1000000, ApplicationOfFunds_InvestmentUS11_5: 1200000 },
  ],
  [
    'old gifts of shares that the balance sheet alone shows',
    'ScheduleJ_Temp_InPartA',
    { ApplicationOfFunds_Investments: 500000, ApplicationOfFunds_InvestmentUS11_5: 0 },
    { ApplicationOfFunds_Investments: 500000, ApplicationOfFunds_InvestmentUS11_5: 0, ...gift('2021-08-15') },
  ],
  [
    'shares that Part A shows, and Schedule J only an old gift',
    'ScheduleJ_Temp_InPartA',
    { ...shares, ...gift('2021-08-15', 10000) },
    { ...shares, ...gift('2021-08-15', 10000), ...invested(990000) },
  ],
  [
    'a firm that Part A alone shows, beside shares and an old gift',
    'ScheduleJ_Temp_FirmInPartA',
    { ...firm, ...invested(1000000), ...gift('2021-08-15', 10000) },
    { ...firm, ...invested(1000000, 'N') },
  ],
  [
    'shares of which only the dividends are taxed',
    line4,
    { ...invested(1000000), [line4]: 100000 },
    { ...invested(1000000), [line4]: 1000000 },
  ],
  [
    'accumulated money in shares, which is taxed already',
    'ScheduleJ_A1Dtls_Temp_115BBI_val',
    invested(1000000),
    { ...invested(1000000), ...accumulated({ AmountInvestedInOtherMode: 1000000 }) },
  ],
  [
    'shares beside a concern of founders that is taxed already',
    'ScheduleJ_A1Dtls_Temp_115BBI_val',
    besideConcern('Gold'),
    besideConcern('joshi papers,  Pune'),
  ],
  [
    'corpus in shares beside such a concern, or in the concern',
    'ScheduleJ_A1Dtls_Temp_115BBI_val',
    { ...besideConcern('Gold'), ...corpus({ Investment_11_5_Other: 500000 }) },
    { ...besideConcern('Joshi Papers, Pune'), ...corpus({ Investment_11_5_Other: 500000 }) },
  ],
  [
    'old shares in part D, which part E taxes already',
    'ScheduleJ_A1Dtls_Temp_115BBI_val',
    { ...invested(600000), ...gift('2014-08-15') },
    { ...invested(500000), ...gift('2014-08-15') },
  ],
  [
    'an accumulation that only the balance sheet has',
    'OwnFund_BalDeemedInc',
    { OwnFund_BalDeemedInc: 1500000 },
    { OwnFund_BalDeemedInc: 1500000, prefillDataConfirmedPages: { confirmPages: ['schedule_i_itr7'] } },
  ],
  [
    'accumulated money that lies nowhere',
    'ScheduleJUs11_5_TotalInvestmentAmt',
    accumulated({ AmountInvested: 1000000 }),
    { ...accumulated({ AmountInvested: 1000000 }), ...deposits(1000000) },
  ],
  [
    'corpus that lies nowhere',
    'ScheduleJUs11_5_TotalInvestmentAmt',
    { ...corpus({ Investment_11_5: 1000000 }), ...deposits(200000) },
    { ...corpus({ Investment_11_5: 1000000 }), ...deposits(1300000) },
  ],
  [
    'corpus that Schedule J does not call invested',
    'PartB_TI_Temp2_VcCorpusSec11',
    corpus({}),
    corpus({ Investment_11_5: 1000000 }),
  ],
  [
    'a building fund of which this year’s new floor is missing in Schedule J',
    'PartB_TI_Temp2_VcCorpusSec11',
    corpus({ Investment_11_5: 400000 }),
    corpus({ Investment_11_5: 400000, AppliedPY: 600000 }),
  ],
  [
    'a building fund whose balance still holds what was built earlier',
    'PartB_TI_Temp2_VcCorpusSec11',
    corpus({ OpeningBlc: 3000000, AppliedPY: 400000 }),
    corpus({ OpeningBlc: 3000000, AppliedPY: 1000000 }),
  ],
  ['income from a concern of founders', 'PercentOfCapitalConcern', concern(0), concern(300000)],
  [
    'money of this year in a large share of such a concern, beside its income',
    'PercentOfCapitalConcern',
    concern(300000, 'Y'),
    concern(800000, 'Y'),
  ],
  [
    'a gift of this year among the old ones',
    'ScheduleJVoluntaryContributionDtls_ReceivedOn',
    gift('2023-08-15'),
    gift('2021-08-15'),
  ],
])('a trust hears where it parts: %s', (_, told, parted, agreed) => {
  expect(isReported(trust, told, parted, agreed)).toEqual([true, false]);
});

// The same 10 lakh left over is reported for 2021 and not for 2018, so the age of the accumulation
// decides.
test('money that may still be spent is no income', () => {
  const left = { AmountNotUtilized: 1000000 };
  const told = isReported(
    trust,
    'ScheduleI_AmountNotUtilized',
    accumulated(left),
    accumulated({ ...left, AccumlatedYear: '2018' }),
  );
  expect(told).toEqual([true, false]);
});

test('a gain on assets of the corpus leaves Schedule J, and Schedule R has it', () => {
  // These books agree among themselves: the corpus of 25 lakh equals the investments and the
  // deposits, and consists of an opening 20 lakh and the gain of 5 lakh.
  const books: Answers = {
    ScheduleAI_NetConsdrnTrnsfrCapAsst: 500000,
    Educational_Revenue: 1740000,
    OwnFund_OtherCorpus: 2500000,
    ApplicationOfFunds_Investments: 2500000,
    ApplicationOfFunds_InvestmentUS11_5: 2500000,
    itr7_schedule_wizard_rFlg: true,
    ...deposits(2500000, { InvestementOutOff: '1' }),
  };
  const inJ = (ReceivedCorpus: number, Investment_11_5: number): Answers => ({
    ...books,
    ScheduleJ_A1Dtls: [
      row('ScheduleJ_A1Dtls', {
        CorpusDonation: '3',
        OpeningBlc: 2000000,
        ReceivedCorpus,
        Investment_11_5,
      }),
    ],
  });
  // Returns whatever is told, errors before warnings, so the expectations below also fail on a
  // complaint about some other field.
  const told = (changed: Answers) => {
    const { errors, warnings } = prepare({ ...trust.answers, ...changed }, stateOn(trust.today));
    return [...errors, ...warnings];
  };
  // With the gain in ReceivedCorpus, Schedule J reaches 20 + 5 = 25 lakh, but the total of
  // contributions is questioned.
  expect(told(inJ(500000, 2500000))).toEqual(['ScheduleVC_Temp_TotalContribution']);
  // Schedule J now stays at 20 lakh and the gain stands in CorpOthThan_AnyOtherReason. Together
  // they still meet the 25 lakh of the balance sheet, so nothing is told.
  expect(told({ ...inJ(0, 2000000), CorpOthThan_AnyOtherReason: 500000 })).toEqual([]);
});
