/*
 * Describes a return in which treaty rows split the gains into parts that are free, taxed at 10 %
 * or left to the rates of the Act. The long-term gain of 8,00,000 is divided into 5,00,000 with a
 * certificate and 3,00,000 without; the latter falls back to 20 % and absorbs the loss of 50,000.
 * The total of 13,50,000 is therefore 6,00,000 + 5,00,000 + 2,50,000, without the 3,00,000 that
 * the treaty frees. The amounts by period in the answers follow the same split, so they must
 * change together with the rows.
 */
import { row, type Scenario } from './scenario';
import { union } from './trade-union';

/**
 * Builds the rows of the answers as well as the expected ones, so the expected rows also check
 * that the country, article and certificate are kept. For shares, 10 % of 6,00,000 gives the
 * expected tax of 60,000.
 */
const short = (columns: Record<string, unknown>) =>
  row('ShortTermCapGain_NRIDTAADtls', { ...treaty, ...columns });
/**
 * The given columns are spread last, so a row can override the shared ones, as the row without a
 * certificate does with TaxRescertifiedFlag 'N'.
 */
const long = (columns: Record<string, unknown>) =>
  row('LongTermCapGain_NRIDTAADtls', { ...treaty, ...columns });
/**
 * Both helpers read this when they are called, not when they are defined, so it may stand below
 * them, but it must come before the scenario, which calls them at once. The country has to match
 * the JurisdictionResidence of the answers: the first mistake changes that to '49' and expects an
 * error for each of the three rows that claim a treaty rate.
 */
const treaty = { CountryCodeExcludingIndia: '972', DTAAarticle: '13', TaxRescertifiedFlag: 'Y' };

/**
 * A federation of trade unions from Israel. Section 10(24) does not exempt its capital gains; the tax treaty limits
 * the tax on shares to 10 %, and exempts other gains.
 */
export default {
  title: 'A non-resident whose gains a treaty frees or taxes at its rate',
  today: '2024-07-10',

  answers: {
    ...union,
    FilingStatus_ResidentialStatus: 'NRI',
    JurisdictionResPrevYrDtls: [
      row('JurisdictionResPrevYrDtls', { JurisdictionResidence: '972', TIN: '513456789' }),
    ],
    NRIProvisoSec48_StcgSttPaid: 600000,
    NRIProvisoSec48_StcgSttNotPaid: -50000,
    NRIProvisoSec48_BalanceCG: 800000,
    SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 900000,
    SaleOnOtherAssets_AquisitCost: 600000,
    ShortTermCapGain_NRIDTAADtls: [
      short({ ItemNoincl: 'A4a', DTAAamt: 600000, RateAsPerTreaty: 10 }),
      short({ ItemNoincl: 'A6g', DTAAamt: 300000, RateAsPerTreaty: 0 }),
    ],
    LongTermCapGain_NRIDTAADtls: [
      long({ ItemNoincl: 'B6c', DTAAamt: 500000, RateAsPerTreaty: 10 }),
      long({ ItemNoincl: 'B6c', DTAAamt: 300000, RateAsPerTreaty: 10, TaxRescertifiedFlag: 'N' }),
    ],
    ShortTermUnderDTAARate_Up16Of9To15Of12: 600000,
    LongTermUnder20Per_Up16Of9To15Of12: 250000,
    LongTermUnderDTAARate_Up16Of9To15Of12: 500000,
  },

  expected: {
    ShortTermCapGain_NRIDTAADtls: [
      short({ RateAsPerITAct: 15, SecITAct: '111A', ApplicableRate: 10, TaxAtTreatyRate: 60000 }),
      short({ RateAsPerITAct: 30, ApplicableRate: 0, TaxAtTreatyRate: 0 }),
    ],
    LongTermCapGain_NRIDTAADtls: [
      long({ RateAsPerITAct: 20, ApplicableRate: 10, AmtAtTreatyRate: 500000 }),
      // Without a residency certificate the treaty doesn't apply, and the gain is taxed at the normal rate.
      long({ TaxRescertifiedFlag: 'N', ApplicableRate: 20, AmtAtTreatyRate: 0 }),
    ],
    ShortTermCapGain_TotalAmtNotTaxUsDTAAStcg: 300000,
    ShortTermCapGain_TotalAmtTaxUsDTAAStcg: 600000,
    ShortTermCapGain_AverageTreatyRate: 0.1,
    LongTermCapGain_TotalAmtNotTaxUsDTAALtcg: 0,
    LongTermCapGain_TotalAmtTaxUsDTAALtcg: 500000,
    LongTermCapGain_AverageTreatyRate: 0.1,
    InStcg15Per_NetOfYear: 0,
    InStcgAppRate_NetOfYear: -50000,
    InLtcg20Per_NetOfYear: 300000,
    // The short-term loss is set off against the gain at 20 %.
    InLtcg20Per_IncomeAfterSetOff: 250000,
    ScheduleCG_TotalGains: 1350000,
    // 10 % of 11,00,000 at the treaty rate, and 20 % of the other 2,50,000
    TaxPayableOnTI_TaxAtSpecialRates: 160000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 176505,
    TaxPaid_BalTaxPayable: 131510,
  },

  mistakes: [
    {
      title: 'It had its seat in Germany, whose treaty is another',
      answers: {
        JurisdictionResPrevYrDtls: [
          row('JurisdictionResPrevYrDtls', { JurisdictionResidence: '49', TIN: '27/123/45678' }),
        ],
      },
      // The row without a certificate causes no error, because it claims no treaty rate.
      errors: [
        'ShortTermCapGain_NRIDTAADtls_CountryCodeExcludingIndia',
        'ShortTermCapGain_NRIDTAADtls_CountryCodeExcludingIndia',
        'LongTermCapGain_NRIDTAADtls_CountryCodeExcludingIndia',
      ],
    },
    {
      title: 'The Act knows another rate for shares',
      answers: {
        ShortTermCapGain_NRIDTAADtls: [
          short({ ItemNoincl: 'A4a', DTAAamt: 600000, RateAsPerTreaty: 10, RateAsPerITAct: 20 }),
          short({ ItemNoincl: 'A6g', DTAAamt: 300000, RateAsPerTreaty: 0 }),
        ],
      },
      errors: ['TempFields_Temp_A4a'],
    },
    {
      title: 'More is claimed under the treaty than was gained',
      answers: {
        LongTermCapGain_NRIDTAADtls: [
          long({ ItemNoincl: 'B6c', DTAAamt: 500000, RateAsPerTreaty: 10 }),
          long({ ItemNoincl: 'B6c', DTAAamt: 300001, RateAsPerTreaty: 10, TaxRescertifiedFlag: 'N' }),
        ],
      },
      errors: [],
      warnings: ['InLossSetOff_Temp_DTAA_B6c'],
    },
  ],
} satisfies Scenario;
