import trust from './charitable-trust';
import { deposit } from './converted-trust';
import type { Scenario } from './scenario';

/**
 * The trust of charitable-trust.ts was dissolved on 20 November 2023, and had no assets at the end of the year. The
 * trust's building, with the loan on it, went to a registered school. The rest went to the trust's members, and on that
 * rest tax is due (section 115TD(1)(c)).
 */
export default {
  title: 'A trust that was dissolved',
  today: '2024-10-14',

  answers: {
    ...trust.answers,
    Educational_Revenue: 1505000,
    itr7_schedule_wizard_td115Flg: true,
    Schedule115TD_Event: 'DISSOLVED',
    Schedule115TD_FMVTotTrustInst: 2000000,
    Schedule115TD_LessTotLiaTrustInst: 200000,
    Schedule115TD_FMVAsstTrnfsrdSec115TD2: 1500000,
    Schedule115TD_LiabilityRespectofAsset4Above: 200000,
    Schedule115TD_SpecifiedDateUs115TD: '2023-11-20',
  },

  expected: {
    // Assets of 20,00,000 less debts of 2,00,000. The building of 15,00,000 and the loan of 2,00,000 on it are not
    // counted, because a registered school received them.
    Schedule115TD_AccretedIncomeSection115TD: 500000,
    // 30 % with 12 % surcharge and 4 % cess
    Schedule115TD_AddIncPay115TDMarginalRate: 174720,
    // The trust has 12 months to hand over its assets, until 30 November 2024, and 14 more days to pay.
    TempSchedule115TD_Temp_115TD_include14days: '2024-12-15',
    Schedule115TD_LastDayToPay: '2024-12-14',
    Schedule115TD_InterestPayable115TE: 0,
    Schedule115TD_NetPaybleRefble: 174720,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [
    {
      title: 'Nobody says what makes the tax due, nor since when',
      answers: { Schedule115TD_Event: null },
      errors: ['Schedule115TD_Event'],
    },
    {
      title: 'A challan is missing',
      answers: { DepositofTaxAccIncDtls: [deposit('2024-10-01', '00098', 100000)] },
      errors: [],
      warnings: ['TempSchedule115TD_Temp_NetPaybleRefble'],
    },
  ],
} satisfies Scenario;
