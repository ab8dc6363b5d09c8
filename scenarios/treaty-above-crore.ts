import foreign from './foreign-body';
import { paid, row, type Scenario } from './scenario';

const treaty = { DTAAarticle: '10', RateAsPerTreaty: 10 };

/**
 * The body of foreign-body.ts with crores of income: the surcharge on gains and dividends is at most 15 %, also at
 * treaty rates.
 */
export default {
  title: 'A foreign body with crores of interest, and of gains and dividends under a treaty',
  today: '2024-07-10',
  answers: {
    ...foreign.answers,
    IncOthThanOwnRaceHorse_IntrstFrmIncmTaxRefund: null,
    IncOthThanOwnRaceHorse_InterestDeposits: 45000000,
    OthersGrossDtls: [row('OthersGrossDtls', { SourceDescription: '5A1ai', SourceAmount: 10000000 })],
    NRIDTAADtlsSchOS: [
      {
        TaxRescertifiedFlag: 'Y',
        ...row('NRIDTAADtlsSchOS', { ...treaty, ItemNoincl: '5A1ai', DTAAamt: 10000000, CountryCode: '49' }),
      },
    ],
    DividendIncUs115A1ai_Up16Of9To15Of12: null,
    DividendDTAA_Up16Of6To15Of9: 10000000,

    Incomes_gains: true,
    NRIProvisoSec48_BalanceCG: 10000000,
    LongTermCapGain_NRIDTAADtls: [
      row('LongTermCapGain_NRIDTAADtls', {
        ...treaty,
        ItemNoincl: 'B6c',
        DTAAamt: 10000000,
        CountryCodeExcludingIndia: '49',
        TaxRescertifiedFlag: 'Y',
      }),
    ],
    LongTermUnderDTAARate_Up16Of3To31Of3: 10000000,
    // The second payment is the tax on the gain of March: 10,00,000 with 15 % surcharge and cess.
    TaxPayment: [paid('2023-06-10', '00127', 18502250), paid('2024-03-28', '00128', 1196000)],
  },

  expected: {
    PartB_TI2_GrossTotalIncome: 65000000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 4,40,00,000; 10 % of gains and dividends of 2,00,00,000 at
    // treaty rates
    TaxPayableOnTI_TaxPayableOnTotInc: 15312500,
    // 25 % surcharge on the tax at normal rates, because gains and dividends do not count for the rate of that
    // surcharge; 15 % on the tax at treaty rates
    ComputationOfTaxLiability_SurchargeOnTaxPayable: 3328125,
    ComputationOfTaxLiability_Surcharge15ofSI_temp: 300000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 19698250,
  },

  mistakes: [],
} satisfies Scenario;
