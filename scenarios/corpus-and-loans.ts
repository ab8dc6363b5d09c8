import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

const ended = row('ScheduleI', {
  AccumlatedYear: '2018',
  AmountAccumlated: 1000000,
  AccumulationPurpose: 'New classrooms',
  AmountAppliedPreviousYear: 600000,
  AmountAppliedDuringYear: 250000,
});
const running = row('ScheduleI', {
  AccumlatedYear: '2020',
  AmountAccumlated: 800000,
  AccumulationPurpose: 'A hostel',
  AmountAppliedPreviousYear: 200000,
  AmountTaxedInAnyEarlierAY: 100000,
  AmountAppliedDuringYear: 100000,
  AmountAppliedDuringYearOtherPurpose: 50000,
  AmountInvested: 310000,
  AmountInvestedInOtherMode: 40000,
});
const taxedAccumulation = row('YrOfAccDtls', { YrOfAccumulationIA: '2020', AssYr22_23: 100000 });

const notReceived = row('ScheduleD', {
  AppliedYear: '2021',
  AmountAppliedPY: 300000,
  DeemedApplicationReason: '1',
  AmountReqdToBeApplied: 200000,
  AmountAppliedCurrAY: 180000,
});
const forgotten = row('ScheduleD', {
  AppliedYear: '2019',
  AmountAppliedPY: 100000,
  DeemedApplicationReason: '2',
  ReasonDesc: 'The building permit came late',
  AmountTaxedEarlierAY: 100000,
});
const longPast = row('ScheduleD', {
  AppliedYear: '2020',
  AmountAppliedPY: 70000,
  DeemedApplicationReason: '2',
  ReasonDesc: 'The school was closed',
});
const taxedApplication = row('YrOfAccumDtls', { YrOfAccumulationDA: '2019', AssYr21_22: 100000 });

const corpus = row('ScheduleJ_A1Dtls', {
  CorpusDonation: '2',
  OpeningBlc: 1000000,
  ReceivedCorpus: 500000,
  AppliedPY: 400000,
  AmtDepositedBack: 150000,
  AmtInvestedOrDeposited: 150000,
  FinacialYr: '2022-23',
  Investment_11_5: 1250000,
});
const oldCorpus = row('ScheduleJ_A1Dtls', {
  CorpusDonation: '3',
  OpeningBlc: 5000000,
  Investment_11_5: 5000000,
});

/**
 * The trust of charitable-trust.ts some years later: it uses earlier accumulations, its corpus and a loan for a new
 * building.
 */
export default {
  title: 'A trust that spends accumulations, corpus and a loan',
  today: '2024-07-10',

  answers: {
    ...trust.answers,

    ScheduleI: [ended, running],
    YrOfAccDtls: [taxedAccumulation],
    ScheduleD: [notReceived, forgotten, longPast],
    YrOfAccumDtls: [taxedApplication],
    itr7_schedule_wizard_dFlg: true,

    ScheduleJ_A1Dtls: [corpus, oldCorpus],
    ScheduleJ_A2Dtls: [
      row('ScheduleJ_A2Dtls', {
        OpeningBlc: 2000000,
        LoanBorrow: 1000000,
        AppliedPY: 1000000,
        Repayment: 300000,
        FinacialYr: '2022-23',
        RepaymentOfLoanOrBorrow: 500000,
      }),
    ],
    ScheduleJUs11_5Dtls: [
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '1', AmtOfInvestment: 6250000 }),
      // An investment out of accumulated income. The amount is the same as in line 12 of Schedule I.
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '2', AmtOfInvestment: 310000 }),
    ],
    ScheduleJVoluntaryContributionDtls: [
      row('ScheduleJVoluntaryContributionDtls', {
        NameAndAddress: 'Ravi Deshpande, Nashik',
        ValueOfContribution: 80000,
        AmountAppliedObj: 30000,
        AmtInvestedUs11: 20000,
      }),
    ],
    OtherCorpusReceived_Purchase: 400000,
    OtherCorpusReceived_Depreciation: 40000,

    Local_CorpusFundDonationOther80G2b: 500000,
    Local_OtherDonation: 2000000,
    AnonymousDonations_AggregateAnonymousDonations: 300000,

    ScheduleAI_RecptMainObj: 3000000,
    ScheduleAI_InterestIncome: 400000,
    ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000,
    ScheduleAI_OthersIncDtls: [
      row('ScheduleAI_OthersIncDtls', { OthNatOfInc: 'Sale of scrap', OthAmount: 12500 }),
    ],

    OtherThanCorpus_Revenue: 100000,
    ReliefOfPoor_Revenue: 300000,
    Educational_Revenue: 2800000,
    Educational_Capital: 2400000,
    CostOfAssetExpUS111A_Capital: 800000,
    DonationToAnyPerson_Revenue: 5000,
    IncAccumulatedEarlierYr_Capital: 100000,
    Corpus_Capital: 400000,
    BorrowedFund_Capital: 1000000,
    OthersIncDtls: [
      row('OthersIncDtls', { OthNatOfInc: 'Claim on the fire insurance', OthRevAmount: 50000 }),
    ],
    AmountNotPaidPY_Revenue: 60000,
    AmountPaidPY_Revenue: 25000,
    TIAdditions_AmtDsllwblUs111RWS40A3: 50000,
  },

  expected: {
    ScheduleI: [
      // Balance: 10,00,000 accumulated, less 6,00,000 spent in earlier years and 2,50,000 this year. The balance is
      // taxed as income, because the five years are over.
      {
        ScheduleI_BalanceAmount: 150000,
        ScheduleI_AmountNotUtilized: 150000,
        ScheduleI_AmountDeemedUs11: 150000,
      },
      // Balance: 8,00,000 accumulated, less 2,00,000 spent and 1,00,000 taxed in earlier years, and 1,00,000 spent this
      // year, and 50,000 used for another purpose. Taxed as income: these 50,000, and 40,000 invested in shares.
      { ScheduleI_BalanceAmount: 350000, ScheduleI_AmountDeemedUs11: 90000 },
    ],
    ScheduleD: [
      // Of 3,00,000, 1,00,000 have not been received yet. The other 2,00,000 had to be spent this year, but only
      // 1,80,000 were.
      { ScheduleD_AmountNotAppliedCurrAY: 20000, ScheduleD_BalanceAmount: 100000 },
      { ScheduleD_AmountReqdToBeApplied: 100000, ScheduleD_AmountToBeApplied: 0, ScheduleD_BalanceAmount: 0 },
      // This income should have been applied by 2021-22. The rest was taxed in that year, so nothing is due now.
      {
        ScheduleD_AmountReqdToBeApplied: 0,
        ScheduleD_AmountNotAppliedCurrAY: 0,
        ScheduleD_BalanceAmount: 70000,
      },
    ],
    itr7_schedule_wizard_iaFlg: true,
    itr7_schedule_wizard_daFlg: true,

    // New corpus: 10,00,000 at the beginning + 5,00,000 received - 4,00,000 spent + 1,50,000 put back. Older corpus:
    // 50,00,000.
    ScheduleJ_A1_TotClosingBlc: 6250000,
    ScheduleJ_A2Dtls: [{ ScheduleJ_A2Dtls_ClosingBlc: 2500000 }],
    ScheduleJVoluntaryContributionDtls: [{ ScheduleJVoluntaryContributionDtls_BalIncUs11: 30000 }],
    // 12,50,000 of invested corpus, and assets bought for 4,00,000 less depreciation of 40,000
    OtherCorpusReceived_ClosingBalance: 1610000,

    ScheduleVC_TotalContribution: 2500000,
    // Anonymous donations of 3,00,000, less the part that is free of tax: 5 % of all contributions of 25,00,000
    AnonymousDonations_AnonymousDonations115BBC: 175000,
    ScheduleAI_TotalofAggregateIncomes: 4412500,

    TotalA_Revenue: 3200000,
    TotalA_Capital: 3200000,
    // 2,50,000 on revenue account and 1,00,000 on capital account were spent out of accumulations.
    IncAccumulatedEarlierYr_Revenue: 250000,
    IncDeemdPrcdngYr_Total: 180000,
    // All spending less what did not come from the income of the year. Revenue: 32,00,000 - 2,50,000 from accumulations
    // - 1,80,000 from income of earlier years - 50,000 from the insurance. Capital: 32,00,000 - 1,00,000 from
    // accumulations - 4,00,000 from corpus - 10,00,000 from a loan.
    IncDerFrmPrprty_Revenue: 2720000,
    IncDerFrmPrprty_Capital: 1700000,
    // Not counted as applied: 15 % of the donation of 1,00,000 to another trust, and 5,000 given to a person
    TotalB_Total: 20000,
    // 44,20,000 spent - 20,000 not counted - 60,000 not paid yet + 25,000 of older bills paid this year
    TotalAmt_Total: 4365000,
    // Income of 62,37,500, less the 15 % that may be set apart, the application above, 3,00,000 of the loan repaid,
    // 1,50,000 put back to corpus, and 20,000 given away but not counted as applied
    Schedule115BBI_IncAccumulated15Per: 466875,
    // The amount above, and what is taxed in addition: the 20,000 given away, anonymous donations of 1,75,000, old
    // accumulations of 2,40,000, 20,000 not spent in time, gifts in kind of 30,000, and 50,000 paid in cash
    PartB_TI_TotalIncome: 1001880,
    // 30 % of all but the 20,000 given away and the cash payments, with cess; then interest for July.
    ComputationOfTaxLiability_NetTaxLiability: 290746,
    TaxPaid_BalTaxPayable: 267100,
  },

  mistakes: [
    {
      title: 'A file brings amounts below zero where the program proposes them',
      answers: { Schedule115BBI_IncAccumulated15Per: -400000, ScheduleAI_PassThroughIncome: -400000 },
      errors: ['Schedule115BBI_IncAccumulated15Per', 'ScheduleAI_PassThroughIncome'],
    },
    {
      title:
        'Money lies with founders and in shares, the corpus is not invested, and an old claim was forgotten',
      answers: {
        ScheduleJ_A1Dtls: [{ ...corpus, ScheduleJ_A1Dtls_Investment_11_5: 50000 }],
        ScheduleJUs13_3Dtls: [
          {
            ConcernIsCompany: 'N',
            PercentOfCapitalConcern: 'Y',
            ...row('ScheduleJUs13_3Dtls', {
              NameAndAddress: 'Joshi Papers, Pune',
              NominalaValueOfInvestment: 90000,
            }),
          },
        ],
        ScheduleJOtherInvstmtsDtls: [
          {
            ConcernIsCompany_1: 'N',
            ...row('ScheduleJOtherInvstmtsDtls', {
              NameAndAddress: 'Gold',
              NominalaValueOfInvestment: 200000,
            }),
          },
        ],
      },
      errors: [],
      warnings: [
        'ScheduleD_AppliedYear',
        'PercentOfCapitalConcern',
        'ScheduleJ_A1Dtls_Temp_115BBI_val',
        'PartB_TI_Temp2_VcCorpusSec11',
      ],
    },
    {
      title: 'More was repaid than was owed, and a contribution from abroad has no purpose',
      answers: {
        ScheduleJ_A2Dtls: [
          row('ScheduleJ_A2Dtls', {
            OpeningBlc: 2000000,
            AppliedPY: 1000000,
            RepaymentOfLoanOrBorrow: 2000001,
          }),
        ],
        Foreign_OtherThanCorpusFund: 100000,
      },
      errors: ['ScheduleJ_A2Dtls_ClosingBlc', 'Foreign_PurposeOfContribution'],
    },
    {
      title: 'More is invested than the balance, and a year is taxed otherwise than in Schedule I',
      answers: {
        ScheduleI: [ended, { ...running, ScheduleI_AmountInvested: 400000 }],
        YrOfAccDtls: [{ ...taxedAccumulation, YrOfAccDtls_AssYr22_23: 90000 }],
      },
      errors: [
        'ScheduleI_Temp_AmountDeemedUs11_1',
        'ITRScheduleI_Temp_Total_IA',
        'ITRScheduleI_Temp_Yearswise_SchI_2020',
      ],
    },
    {
      title: 'More is spent of an accumulation than there was, and one rupee counts twice',
      answers: {
        ScheduleI: [
          { ...ended, ScheduleI_AmountAppliedDuringYear: 450000, ScheduleI_AmountNotUtilized: 0 },
          {
            ...running,
            ScheduleI_AmountInvestedInOtherMode: 200000,
            ScheduleI_AmountInvested: 0,
            ScheduleI_AmountNotUtilized: 200000,
          },
        ],
      },
      errors: ['ScheduleI_Temp_BalanceAmount', 'ScheduleI_Temp_AmountDeemedUs11_2'],
    },
    {
      title: 'A deemed application that was taxed before it could be, and taxed in full twice',
      answers: {
        YrOfAccumDtls: [{ ...taxedApplication, YrOfAccumDtls_AssYr20_21: 100000 }],
      },
      errors: [
        'YrOfAccumDtls_AssYr20_21',
        'ITRScheduleD_Temp_Total_DA',
        'ITRScheduleD_Temp_Yearwise_SchDA_2019',
      ],
    },
    {
      title: 'Corpus that is not there is spent and invested, and the investments are not listed',
      answers: {
        ScheduleJ_A1Dtls: [{ ...corpus, ScheduleJ_A1Dtls_AppliedPY: 1700000 }],
        ScheduleJUs11_5Dtls: [],
        Corpus_Capital: 1700000,
      },
      errors: [
        'Temp_VF_Entity_Temp_7_A1',
        'ScheduleJ_A1_Temp_TotOpeningBlc',
        'ScheduleJUs11_5Dtls_Temp_mandatory',
      ],
    },
    {
      title: 'The sources come to more than was spent',
      answers: {
        Educational_Revenue: 0,
        Educational_Capital: 0,
        CostOfAssetExpUS111A_Capital: 0,
        TIAdditions_AmtDsllwblUs111RWS40A3: null,
      },
      errors: ['TotalC_Temp_C7_Total'],
    },
    {
      title: 'The new asset cost more than the old one brought',
      answers: { CostOfAssetExpUS111A_Capital: 1200000 },
      errors: ['CostOfAssetExpUS111A_Capital'],
    },
  ],
} satisfies Scenario;
