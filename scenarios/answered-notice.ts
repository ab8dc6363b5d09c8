import trust from './cash-payments';
import type { Scenario } from './scenario';

/**
 * The trust filed no return until the Assessing Officer sent a notice, so it loses the exemption of the year (section
 * 12A(1)(ba)).
 */
export default {
  title: 'A trust that filed nothing until a notice came',
  today: '2025-02-15',

  answers: {
    ...trust.answers,
    IncomeTaxSec: '13',
    FilingStatus_UniqueNumNoticeUs: 'ITBA/AST/F/142(1)/2024-25/1071',
    FilingStatus_NoticeDateUnderSec: '2025-01-20',
    SecPrivisoSec10of23COr130f10Flag: 'Y',
    Clause15Sec2ProvisioFlag: 'N',
    SubClauseiSec12AViolateFlag: 'N',
    SubClauseiiSec12AViolateFlag: 'N',
    SubSec1Sec12AViolateFlag: 'Y',
    ScheduleAI_RecptMainObj: 3500000,
    Educational_Revenue: 2800000,
    TIAdditions_AmtDsllwblUs111RWS40A3: null,
    PartB_TI3_TotExpIncrdInInd: 2800000,
    TaxPayment: null,
  },

  expected: {
    PartB_TI3_TotIncome: 700000,
    // 12,500 on the first 5 lakh, and 20 % of the other 2 lakh, with cess; then interest for 4 months of delay, 11
    // months without advance tax, and late instalments; and the late fee
    ComputationOfTaxLiability_NetTaxLiability: 54600,
    IntrstPay_IntrstPayUs234A: 2184,
    IntrstPay_IntrstPayUs234B: 6006,
    IntrstPay_IntrstPayUs234C: 2751,
    TaxPaid_BalTaxPayable: 70540,
  },

  mistakes: [
    {
      title: 'It claims the exemption',
      answers: { SecPrivisoSec10of23COr130f10Flag: 'N' },
      errors: ['SecPrivisoSec10of23COr130f10Flag'],
    },
    {
      title: 'It had filed a return by 31 December',
      answers: {
        SecPrivisoSec10of23COr130f10Flag: 'N',
        FilingStatus_ReceiptNo: '123456781201224',
        FilingStatus_OrigRetFiledDate: '2024-12-20',
      },
      errors: [],
      // Only a warning: such a notice is sent if no return was filed, but the trust may have received one under another
      // section.
      warnings: ['FilingStatus_OrigRetFiledDate'],
    },
  ],
} satisfies Scenario;
