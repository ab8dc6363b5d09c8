/*
 * Describes a trust that adds units of two funds to the answers of an existing scenario, with the
 * totals that must come out and the changes that must raise errors. The spread of the trust's
 * answers comes first, so the keys written after it win. Both rows go into one list, and their net
 * amounts reach the aggregate income of the trust, while the passed-through house and dividend
 * fields stay 0. The cases under mistakes build on the same two constants, so a changed amount has
 * to be carried through to the certificate and the expected totals.
 */
import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * The deductions of 6,000, 4,500 and 8,000 add up to the 18,500 claimed in the certificate, and
 * the incomes to its gross amount of 1,85,000. Dividends of 60,000 and interest of 45,000 give the
 * expected subtotal of 1,05,000. No loss is entered here, because a shared house loss of even 100
 * is expected to be an error for this section.
 */
const businessTrust = {
  ...row('SchedulePTIDtls', {
    PTISection: '115UA',
    BusinessName: 'Deccan Office Parks REIT',
    BusinessPAN: 'AAETD2468K',
  }),
  NewSchPTI_NewHeadOfIncome: 'OS',
  NewSchPTI_NewHeadOfIncome_1: 'HP',
  ...row('IncOthSrcDiv115O', { CurrYrAmountOfInc: 60000, TDSAmount: 6000 }),
  ...row('IncOthSrcOth', { CurrYrAmountOfInc: 45000, TDSAmount: 4500 }),
  ...row('HousepropertyPTI', { CurrYrAmountOfInc: 80000, TDSAmount: 8000 }),
};

/**
 * Every kind of gain is netted against its own loss, and a result below zero is kept: 7,000 less
 * 10,000 gives -3,000. The four results, 18,000 + 19,000 - 3,000 + 49,600, make the 83,600 that
 * the fund adds to the aggregate income. Only the first head is filled, which leaves the second
 * free for the exempt income in the last mistake.
 */
const investmentFund = {
  ...row('SchedulePTIDtls', {
    PTISection: '115UB',
    BusinessName: 'Sahyadri Growth Fund II',
    BusinessPAN: 'AAETS1357M',
  }),
  NewSchPTI_NewHeadOfIncome: 'CG',
  ...row('ShortTermCG111A', { CurrYrAmountOfInc: 30000, ShareOfCurrYrLoss: 12000 }),
  ...row('ShortTermCGOth', { CurrYrAmountOfInc: 20000, ShareOfCurrYrLoss: 1000 }),
  ...row('LongTermCG112A', { CurrYrAmountOfInc: 7000, ShareOfCurrYrLoss: 10000 }),
  ...row('LongTermCGOth', { CurrYrAmountOfInc: 50000, ShareOfCurrYrLoss: 400 }),
};

/** The business trust has deducted 10 % from all income that it passed through. */
const certificate = {
  TDSCreditName: 'S',
  ...row('TDSOthThanSalaryDtls', {
    TANOfDeductor: 'PNED02468K',
    TaxDeductedOwnHands: 18500,
    TaxClaimedOwnHands: 18500,
    GrossAmount: 185000,
    HeadOfIncome: 'OS',
  }),
};

/**
 * The trust of charitable-trust.ts has invested savings in units. Their income counts as income of the trust,
 * whatever its head.
 */
export default {
  title: 'A trust with units of a business trust and of an investment fund',
  today: '2024-07-10',

  answers: {
    ...trust.answers,
    Incomes_passThrough: true,
    Sec23FBB: [businessTrust, investmentFund],
    itr7_schedule_wizard_tdsFlg: true,
    TDSOthThanSalaryDtls: [certificate],
  },

  expected: {
    Sec23FBB: [
      { NewOtherSourcesPTI_CurrYrAmountOfInc: 105000, HousepropertyPTI_AmountOfInc: 80000 },
      {
        NewShortTermPTI_CurrYrAmountOfInc: 50000,
        NewLongTermPTI_CurrYrAmountOfInc: 57000,
        NewCapGainPTI_CurrYrAmountOfInc: 107000,
        NewShortTermPTI_ShareOfCurrYrLoss: 13000,
        NewLongTermPTI_ShareOfCurrYrLoss: 10400,
        NewCapGainPTI_ShareOfCurrYrLoss: 23400,
        ShortTermCG111A_AmountOfInc: 18000,
        ShortTermCGOth_AmountOfInc: 19000,
        LongTermCG112A_AmountOfInc: -3000,
        LongTermCGOth_AmountOfInc: 49600,
      },
    ],
    // Dividends and interest of 1,05,000 and rent of 80,000 from the business trust; gains of 1,07,000 less losses of
    // 23,400 from the fund
    ScheduleAI_PassThroughIncome: 268600,
    // Includes 12,14,000 of the trust's own income.
    ScheduleAI_TotalofAggregateIncomes: 1482600,
    PassedThrough_house: 0,
    PassedThrough_dividends: 0,
    // 85 % of the income of 18,68,600, less 13,20,000 that were applied. The tax rate is 30 %.
    PartB_TI_TotalIncome: 268310,
    ComputationOfTaxLiability_NetTaxLiability: 83713,
  },

  mistakes: [
    {
      title: 'Nothing is wrong where a fund shares a loss above all that the trust received',
      answers: { Sec23FBB: [{ ...investmentFund, ...row('LongTermCGOth', { ShareOfCurrYrLoss: 4000000 }) }] },
      errors: [],
    },
    {
      title: 'A business trust shares a loss, and the fund has the PAN of the trust itself',
      answers: {
        Sec23FBB: [
          { ...businessTrust, HousepropertyPTI_ShareOfCurrYrLoss: 100 },
          { ...investmentFund, SchedulePTIDtls_BusinessPAN: trust.answers.OrgFirmInfo_PAN },
        ],
      },
      errors: ['HousepropertyPTI_ShareOfCurrYrLoss', 'SchedulePTIDtls_BusinessPAN'],
    },
    {
      title: 'Exempt income without its section, and twice under the same',
      answers: {
        Sec23FBB: [
          {
            ...investmentFund,
            NewSchPTI_NewHeadOfIncome_1: 'EI',
            SecBIncExmptDtl: ['10(23FBB)', null, '10(23FBB)'].map((SectionCode) =>
              row('SecBIncExmptDtl', { SectionCode, CurrYrAmountOfInc: 5000 }),
            ),
          },
        ],
      },
      errors: ['SecBIncExmptDtl_SectionCode', 'SecBIncExmptDtl_SectionCode', 'SecBIncExmptDtl_SectionCode'],
    },
  ],
} satisfies Scenario;
