import { body } from './professional-association';
import { row, type Scenario } from './scenario';

const dividends = row('NRIDTAADtlsSchOS', {
  ItemNoincl: '5A1ai',
  DTAAamt: 1000000,
  CountryCode: '49',
  DTAAarticle: '10',
  RateAsPerTreaty: 10,
});
const interest = row('NRIDTAADtlsSchOS', {
  ItemNoincl: '1b',
  DTAAamt: 200000,
  CountryCode: '49',
  DTAAarticle: '11',
  RateAsPerTreaty: 10,
});
const certified = { TaxRescertifiedFlag: 'Y' };

/**
 * Section 10(42) exempts only the income that the Government has notified, so income from investments in India is
 * taxed.
 */
export default {
  title: 'A foreign body with dividends under a tax treaty',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Indo-German Water Commission',
    OrgFirmInfo_PAN: 'AABAI4321D',
    FilingStatus_SecExemptionClaimed: '42',
    FilingStatus_ResidentialStatus: 'NRI',
    JurisdictionResPrevYrDtls: [
      row('JurisdictionResPrevYrDtls', { JurisdictionResidence: '49', TIN: '27/123/45678' }),
    ],

    // Interest on a tax refund, filled in automatically if the pre-filled data contain it
    IncOthThanOwnRaceHorse_IntrstFrmIncmTaxRefund: 4000,
    IncOthThanOwnRaceHorse_InterestDeposits: 296000,
    OthersGrossDtls: [
      row('OthersGrossDtls', { SourceDescription: '5A1ai', SourceAmount: 1200000 }),
      row('OthersGrossDtls', { SourceDescription: '5A1aii', SourceAmount: 90000 }),
    ],
    NRIDTAADtlsSchOS: [
      { ...dividends, ...certified },
      { ...interest, ...certified },
    ],
    DividendIncUs115A1ai_Up16Of9To15Of12: 200000,
    DividendDTAA_Up16Of6To15Of9: 1000000,
  },

  expected: {
    // The rate under the treaty is 10 %; the Act taxes dividends at 20 %, and interest on deposits at 30 %.
    NRIDTAADtlsSchOS: [
      {
        NRIDTAADtlsSchOS_maxLimitAmount: 1200000,
        NRIDTAADtlsSchOS_RateAsPerITAct: 20,
        NRIDTAADtlsSchOS_ApplicableRate: 10,
        NRIDTAADtlsSchOS_TaxAtTreatyRate: 100000,
      },
      {
        NRIDTAADtlsSchOS_maxLimitAmount: 300000,
        NRIDTAADtlsSchOS_RateAsPerITAct: 30,
        NRIDTAADtlsSchOS_ApplicableRate: 10,
        NRIDTAADtlsSchOS_TaxAtTreatyRate: 20000,
      },
    ],
    IncOthThanOwnRaceHorse_GrossIncChrgblTaxAtAppRate: 300000,
    // 12,90,000 that the Act taxes at special rates, and interest of 2,00,000 taxed at the treaty rate. That interest
    // is therefore subtracted from line 1.
    IncOthThanOwnRaceHorse_IncChrgblSplRates: 1490000,
    IncOthThanOwnRaceHorse_BalanceNoRaceHorse: 100000,
    ScheduleOS_IncChargeableFrmOthSrc: 1590000,
    PartB_TI2_GrossTotalIncome: 1590000,
    // 10 % of 12,00,000, and 20 % of 2,00,000 and 90,000; the remaining lakh is below the slabs.
    TaxPayableOnTI_TaxPayableOnTotInc: 178000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 201869,
    TaxPaid_BalTaxPayable: 201870,
  },

  mistakes: [
    {
      title: 'Another rate than that of the Act, and the treaty of a country that is not its own',
      answers: {
        NRIDTAADtlsSchOS: [
          { ...dividends, ...certified, NRIDTAADtlsSchOS_RateAsPerITAct: 2 },
          { ...interest, ...certified, NRIDTAADtlsSchOS_CountryCode: '230' },
        ],
      },
      errors: ['NRIDTAADtlsSchOS_RateAsPerITAct', 'NRIDTAADtlsSchOS_CountryCode'],
    },
    {
      title: 'Without a certificate of residence the dividends bear the rate of the Act',
      answers: { NRIDTAADtlsSchOS: [{ ...dividends, TaxRescertifiedFlag: 'N' }] },
      errors: ['DividendDTAA_Temp_TRC_based', 'DividendIncUs115A1ai_Temp_TRC_based'],
    },
    {
      title: 'More is claimed at the treaty rate than was received',
      answers: {
        OthersGrossDtls: [row('OthersGrossDtls', { SourceDescription: '5A1ai', SourceAmount: 900000 })],
        DividendIncUs115A1ai_Up16Of9To15Of12: null,
      },
      errors: ['NRIDTAADtlsSchOS_Temp_ItemNoincl', 'DividendIncUs115A1ai_Temp_2c_5A1ai_sum_dtaa'],
    },
    {
      title: 'A resident has neither special nor treaty rates',
      answers: { FilingStatus_ResidentialStatus: 'RES' },
      errors: ['OthersGrossDtls_Temp_NonResident', 'NRIDTAADtlsSchOS_Temp_486', 'DividendDTAA_Temp_486'],
    },
  ],
} satisfies Scenario;
