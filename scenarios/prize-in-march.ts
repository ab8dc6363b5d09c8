import { body } from './professional-association';
import { paid, row, type Answers, type Scenario } from './scenario';

const certificate = (columns: Answers = {}) => ({
  TDSCreditName: 'S',
  ...row('TDSOthThanSalaryDtls', {
    TANOfDeductor: 'BLRC01234D',
    TaxDeductedOwnHands: 600000,
    TaxClaimedOwnHands: 600000,
    GrossAmount: 2000000,
    HeadOfIncome: 'OS',
    ...columns,
  }),
});

/**
 * The tax on a prize can't be foreseen, so it is due only by the end of March (first proviso to section 234C(1)). The
 * payer of the prize deducted all of this tax except the cess. Interest is due only because the tax on the deposits was
 * paid late.
 */
export default {
  title: 'A body that won a lottery in March and paid nothing before',
  today: '2024-07-10',
  answers: {
    ...body,
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 2000000,
    IncOthThanOwnRaceHorse_WinningsLottery: 2000000,
    IncFrmLottery_Up16Of3To31Of3: 2000000,
    TDSOthThanSalaryDtls: [certificate()],
    TaxPayment: [paid('2024-03-28', '00127', 453000)],
  },

  expected: {
    // 4,12,500 on the deposits and 6,00,000 on the prize, with cess
    ComputationOfTaxLiability_NetTaxLiability: 1053000,
    IntrstPay_IntrstPayUs234B: 0,
    // The unpaid tax is 4,53,000. Without the cess of 24,000 on the prize, 4,29,000 were due in instalments. Interest:
    // 3 % of 64,300, 1,93,000 and 3,21,700, missing in June, September and December, and 1 % of 4,29,000, missing
    // before the end of March.
    IntrstPay_IntrstPayUs234C: 21660,
    TaxPaid_BalTaxPayable: 21660,
  },

  mistakes: [
    {
      title: 'All that was received went in tax',
      answers: { TDSOthThanSalaryDtls: [certificate({ GrossAmount: 600000 })] },
      errors: ['TDSOthThanSalaryDtls_GrossAmount'],
    },
    {
      title: 'Less cash was withdrawn than the tax on it',
      answers: { TDSOthThanSalaryDtls: [certificate({ GrossAmount: 600000, HeadOfIncome: 'NA' })] },
      errors: ['TDSOthThanSalaryDtls_GrossAmount'],
    },
    {
      title: 'The tax was deducted from nothing',
      answers: { TDSOthThanSalaryDtls: [certificate({ GrossAmount: 0 })] },
      errors: ['TDSOthThanSalaryDtls_GrossAmount'],
    },
  ],
} satisfies Scenario;
