import club from './surveyors-club';
import type { Scenario } from './scenario';

/**
 * The user can choose which income his losses reduce. Interest up to 2,50,000 is free of tax anyway, so the losses save
 * more tax when they are set off against gains.
 */
export default {
  title: 'A club that distributes its losses itself',
  today: club.today,
  answers: {
    ...club.answers,
    ScheduleCYLA_CYLAEditFlag: 'Y',
    LTCG20Per_HPlossCurYrSetoff: 200000,
    LTCG20Per_BusLossSetoff: 200000,
    LTCG10Per_BusLossSetoff: 100000,
    LongTermUnder20Per_Upto15Of6: null,
    LongTermUnder10Per_Upto15Of6: 200000,
  },

  expected: {
    OthSrcExclRaceHorseLottery_IncOfCurYrAfterSetOff: 250000,
    LTCG20Per_IncOfCurYrAfterSetOff: 0,
    LTCG10Per_IncOfCurYrAfterSetOff: 200000,
    // 10 % of the gain above the exempt 1,00,000, and 30 % of the prize
    SplCodeRateTax_SplRateIncTax: 160000,
    TaxPayableOnTI_TaxAtNormalRates: 0,
    PartB_TI2_GrossTotalIncome: 950000,
    ComputationOfTaxLiability_GrossTaxLiability: 166400,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 181455,
    TaxPaid_BalTaxPayable: 181460,
  },

  mistakes: [
    {
      title: 'left to the program, the losses go against interest that bears no tax',
      answers: { ...club.answers, ScheduleCYLA_CYLAEditFlag: 'N' },
      errors: [],
      warnings: ['ScheduleCYLA_CYLAEditFlag'],
    },
  ],
} satisfies Scenario;
