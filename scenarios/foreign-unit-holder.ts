import foreign from './foreign-body';
import { row, type Scenario } from './scenario';

/**
 * Section 115A taxes this interest at a special rate. No return is required if that tax was deducted, so there is no
 * late fee.
 */
export default {
  title: 'A foreign body with interest of a business trust, in December',
  today: '2024-12-05',

  answers: {
    ...foreign.answers,
    IncomeTaxSec: '12',
    IncOthThanOwnRaceHorse_IntrstFrmIncmTaxRefund: null,
    IncOthThanOwnRaceHorse_InterestDeposits: null,
    OthersGrossDtls: null,
    NRIDTAADtlsSchOS: null,
    DividendIncUs115A1ai_Up16Of9To15Of12: null,
    DividendDTAA_Up16Of6To15Of9: null,
    Incomes_passThrough: true,
    Sec23FBB: [
      {
        ...row('SchedulePTIDtls', {
          PTISection: '115UA',
          BusinessName: 'Deccan Office Parks REIT',
          BusinessPAN: 'AAETD2468K',
        }),
        ...row('IncOthSrcOth', { CurrYrAmountOfInc: 2000000, TDSAmount: 104000 }),
      },
    ],
    PTIOthersGrossDtls: [
      row('PTIOthersGrossDtls', { SourceDescription: 'PTI_5A1aiiac', SourceAmount: 2000000 }),
    ],
    TDSOthThanSalaryDtls: [
      {
        TDSCreditName: 'S',
        ...row('TDSOthThanSalaryDtls', {
          TANOfDeductor: 'PNED01234B',
          TaxDeductedOwnHands: 104000,
          TaxClaimedOwnHands: 104000,
          GrossAmount: 2000000,
          HeadOfIncome: 'OS',
        }),
      },
    ],
  },

  expected: {
    // Interest taxed at a special rate is counted in line 2d instead of line 1b iv.
    IncOthThanOwnRaceHorse_PassThroughIncome: 0,
    PartB_TI2_GrossTotalIncome: 2000000,
    // 5 % of 20,00,000, and cess
    ComputationOfTaxLiability_GrossTaxLiability: 104000,
    IntrstPay_LateFilingFee234F: 0,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [
    {
      title: 'The interest stays at normal rates',
      answers: { PTIOthersGrossDtls: null },
      errors: [],
      warnings: ['IncOthThanOwnRaceHorse_Temp_PassThroughIncome'],
    },
  ],
} satisfies Scenario;
