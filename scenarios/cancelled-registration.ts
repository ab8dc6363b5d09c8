import trust, { deposit } from './converted-trust';
import type { Scenario } from './scenario';

/** The Commissioner cancelled its registration, and the trust let the 60 days for an appeal pass. */
export default {
  title: 'A trust whose registration was cancelled',
  today: trust.today,

  answers: {
    ...trust.answers,
    Schedule115TD_SpecifiedDateUs115TD: '2024-01-10',
    // The 14 days began on 10 March.
    TempSchedule115TD_Temp_115TD_include14days: '2024-03-25',
    DepositofTaxAccIncDtls: [deposit('2024-04-05', '00127', 5000), deposit('2024-06-20', '00098', 1048320)],
  },

  comes: {
    Schedule115TD_AddIncPay115TDMarginalRate: 1048320,
    // 1 % of all of it for March to June, and of the 36,930 that were left for July. The first deposit paid interest alone.
    Schedule115TD_InterestPayable115TE: 42302,
    Schedule115TD_NetPaybleRefble: 37300,
  },

  mistakes: [
    {
      title: 'Interest begins before the tax was due',
      answers: { TempSchedule115TD_Temp_115TD_include14days: '2024-01-10' },
      errors: ['TempSchedule115TD_Temp_115TD_include14days'],
    },
  ],
} satisfies Scenario;
