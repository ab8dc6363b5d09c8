import trust from './cash-payments';
import { row, type Scenario } from './scenario';

/**
 * Of fees of 120 lakh the school spent 80 lakh on running costs. A building and two buses cost 100 lakh, 75 of which
 * came from a loan.
 */
export default {
  title: 'A school that bought a building and two buses on a loan',
  today: trust.today,

  answers: {
    ...trust.answers,
    ScheduleAI_RecptMainObj: 12000000,
    Educational_Revenue: 8000000,
    Educational_Capital: 10000000,
    TIAdditions_AmtDsllwblUs111RWS40A3: null,
    ScheduleJ_A2Dtls: [
      row('ScheduleJ_A2Dtls', {
        LoanBorrow: 7500000,
        AppliedPY: 7500000,
        Repayment: 800000,
        FinacialYr: '2023-24',
        RepaymentOfLoanOrBorrow: 800000,
      }),
    ],
  },

  expected: {
    // Applied are 80 lakh of running costs and 25 lakh of the school's own money for the building and the buses. The 8
    // lakh repaid of the loan are counted in another line.
    TotalAmt_Total: 10500000,
    TIDeductions_AmtAccumulatedForCharitable: 700000,
    PartB_TI_TotalIncome: 0,
    Refund_RefundDue: 45000,
  },

  mistakes: [
    {
      title: 'Only its own money and the instalments are entered',
      answers: { Educational_Capital: 3300000 },
      errors: [],
      warnings: ['BorrowedFund_Capital'],
    },
    {
      title: 'The loan is income',
      answers: {
        ScheduleAI_OthersIncDtls: [
          row('ScheduleAI_OthersIncDtls', { OthNatOfInc: 'Term loan, Canara Bank', OthAmount: 7500000 }),
        ],
      },
      errors: [],
      warnings: ['ScheduleAI_OthersIncDtls_OthNatOfInc'],
    },
  ],
} satisfies Scenario;
