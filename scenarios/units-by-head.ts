import institute from './research-body';
import { row, type Scenario } from './scenario';

const fund = {
  ...row('SchedulePTIDtls', {
    PTISection: '115UB',
    BusinessName: 'Sahyadri Growth Fund II',
    BusinessPAN: 'AAETS1357M',
  }),
  HousepropertyPTI_CurrYrAmountOfInc: 50000,
  ...row('ShortTermCG111A', { CurrYrAmountOfInc: 20000, ShareOfCurrYrLoss: 5000 }),
  ShortTermCGOth_CurrYrAmountOfInc: 10000,
  LongTermCG112A_CurrYrAmountOfInc: 120000,
  LongTermCGOth_CurrYrAmountOfInc: 40000,
  IncOthSrcDiv115O_CurrYrAmountOfInc: 20000,
  IncOthSrcOth_CurrYrAmountOfInc: 30000,
  SecBIncExmptDtl: [row('SecBIncExmptDtl', { SectionCode: '10(23FBB)', CurrYrAmountOfInc: 5000 })],
};

/**
 * The institute of research-body.ts without its royalties, but with units of an investment fund, whose income is
 * passed through under several heads.
 */
export default {
  title: 'An investment fund passes income through under every head',
  today: '2024-07-10',

  answers: {
    ...institute.answers,
    ClaimUS9090A91Flg: 'N',
    OthersIncDtlOS: null,
    ScheduleFSIDtls: null,
    PropertyDetails: null,
    AssetOutsideIndiaFlg: 'N',
    DetailsOfOthSourcesIncOutsideIndia: null,
    DetailsImmovableProperty: null,
    Incomes_house: null,
    Incomes_other: null,
    Incomes_passThrough: true,
    Sec23FBB: [fund],
    // The fund credits its gains at the end of its year, so they belong to the last period of March.
    ShortTermUnder15Per_Up16Of3To31Of3: 15000,
    ShortTermUnderAppRate_Up16Of3To31Of3: 10000,
    LongTermUnder10Per_Up16Of3To31Of3: 120000,
    LongTermUnder20Per_Up16Of3To31Of3: 40000,
    DividendIncUs115BBDA_Up16Of3To31Of3: 20000,
  },

  expected: {
    // Rows imported from a file do not name heads of income, so these are derived from the amounts.
    Sec23FBB: [
      row('NewSchPTI', {
        NewHeadOfIncome: 'HP',
        NewHeadOfIncome_1: 'CG',
        NewHeadOfIncome_2: 'OS',
        NewHeadOfIncome_3: 'EI',
      }),
    ],
    PartB_TI2_IncomeFromHP: 50000,
    // The dividends from the fund are filled in automatically, because the institute has no others.
    IncOthThanOwnRaceHorse_DividendOthThan22e: 20000,
    // Includes interest of 4,00,000 on the institute's own deposits.
    PartB_TI2_TotIncFromOS: 450000,
    CapGain_TI2_SumofCapGains: 185000,
    PartB_TI2_GrossTotalIncome: 685000,
    // 12,500 on the first 5 lakh, and 20 % of the other 10,000. On gains: 15 % of 15,000, 10 % of the gains above the
    // exempt 1,00,000, and 20 % of 40,000.
    TaxPayableOnTI_TaxPayableOnTotInc: 26750,
    ComputationOfTaxLiability_GrossTaxLiability: 27820,
    // The tax on the income of March was paid in time. In June the instalment was 1,700 too low, so interest is due for
    // three months.
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 27871,
    Refund_RefundDue: 17130,
  },

  mistakes: [
    {
      title: 'Its other long-term gain bears 10 %, whatever loss another fund shares',
      answers: {
        Sec23FBB: [
          fund,
          {
            ...row('SchedulePTIDtls', {
              PTISection: '115UB',
              BusinessName: 'Sahyadri Growth Fund III',
              BusinessPAN: 'AAETS1358M',
            }),
            LongTermCGOth_ShareOfCurrYrLoss: 30000,
          },
        ],
        LongTermCapGain_PassThrIncNatureLTCG10Per: 40000,
        LongTermUnder10Per_Up16Of3To31Of3: 130000,
        LongTermUnder20Per_Up16Of3To31Of3: null,
      },
      errors: [],
    },
    {
      title: 'The schedules are left out that have to take this income',
      answers: { Incomes_house: false, Incomes_gains: false, Incomes_other: false },
      errors: ['Incomes_house', 'Incomes_gains', 'Incomes_other'],
    },
    {
      title: 'Income is called exempt, but not under which section',
      answers: { Sec23FBB: [{ ...fund, NewSchPTI_NewHeadOfIncome: 'EI', SecBIncExmptDtl: [] }] },
      errors: ['NewIncClaimedToBeExemptPTI_CurrYrAmountOfInc'],
    },
  ],
} satisfies Scenario;
