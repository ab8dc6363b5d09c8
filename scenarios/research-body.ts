/*
 * Builds a sample return of a research institute with income from Germany and the Maldives, its
 * expected figures and five mistakes. The constants hold table rows whose keys row() has prefixed
 * with a table or head, and the default export puts them into its answers. The same foreign income
 * stands in several tables: the royalties in OthersIncDtlOS, ScheduleFSIDtls and the table of
 * foreign sources, the rent in ScheduleFSIDtls and DetailsImmovableProperty. An amount changed in
 * one place must therefore be changed in the others. Some mistakes start again from the German row
 * and depend on its amounts too.
 */
import { organisation } from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * Gives the two columns that identify a row of ScheduleFSIDtls. They are spread into the row
 * beside its heads of income, and a mistake below uses them for a third country.
 */
const country = (CountryCode: string, TaxIdentificationNo: string) =>
  row('ScheduleFSIDtls', { CountryCode, TaxIdentificationNo });

/**
 * Each head has its own prefix, so the equal column names don't overwrite each other. Relief is
 * the lower of the tax paid abroad and the Indian tax at the average rate of 15.8457 %. For the
 * royalties that is 60,000 of 95,074, so the foreign tax limits it; for the rent it is 11,092 of
 * 15,000, so the Indian tax does. Together they make the 71,092 under section 90.
 */
const germany = {
  ...country('49', '27/655/30147'),
  ...row('IncOthSrc', { IncFrmOutsideInd: 600000, TaxPaidOutsideInd: 60000, DTAAReliefUs90or90A: '12(2)' }),
  ...row('IncFromHP', { IncFrmOutsideInd: 70000, TaxPaidOutsideInd: 15000, DTAAReliefUs90or90A: '6' }),
};
/**
 * Here the Indian tax is the limit: 15.8457 % of 2,00,000 is 31,691, less than the 50,000 paid.
 * The exempt fee brings no relief, but its 1,00,000 still counts in the total paid abroad: 60,000
 * + 15,000 + 50,000 + 1,00,000 = 2,25,000. Neither head names an article of a treaty.
 */
const maldives = {
  ...country('960', '1050331GST501'),
  ...row('IncOthSrc', { IncFrmOutsideInd: 200000, TaxPaidOutsideInd: 50000 }),
  // The fee for a survey for a foreign government, exempt in India
  ...row('IncFromBusiness', { IncFrmOutsideInd: 5000000, TaxPaidOutsideInd: 100000 }),
};

/**
 * The flat isn't let, yet its lettable value of 1,00,000 is taxed: less 30 % it gives the 70,000
 * that the German row reports as income from house property. The last two keys stand outside row()
 * because they don't begin with PropertyDetails.
 */
const flat = {
  ...row('PropertyDetails', {
    AddrDetail: 'Am Hafen 4',
    CityOrTownOrDistrict: 'Bremerhaven',
    StateCode: '99',
    CountryCode: '49',
    ZipCode: '27568',
    PropertyOwner: 'SE',
    ifLetOut: 'N',
    AnnualLetableValue: 100000,
  }),
  DummyForeignState_DummyForeignState: 'Bremen',
  PropCoOwnedFlg: 'N',
};

/**
 * The income derived is also the income offered to tax, so one amount fills both columns. The two
 * calls, with 6,00,000 and 2,00,000, add up to the 8,00,000 of royalties in OthersIncDtlOS.
 */
const royalties = (CountryCode: string, IncDerived: number) => ({
  New_IncDrvTaxFlag: 'Y',
  ...row('DetailsOfOthSourcesIncOutsideIndia', {
    CountryCode,
    NameOfPerson: 'Ministry of Fisheries',
    AddressOfPerson: 'Harbour Road 1',
    IncDerived,
    NatureOfInc: 'Royalties',
    IncOfferedAmt: IncDerived,
    IncOfferedSch: 'OS',
    IncOfferedSchNo: '1e',
  }),
});

/**
 * A notified institute of ocean research. Its grants are exempt; its royalties from abroad and its interest are
 * taxed.
 */
export default {
  title: 'A research body with income from two countries',
  today: '2024-07-10',

  answers: {
    ...organisation,
    OrgFirmInfo_StatusOrCompanyType: '6',
    OrgFirmInfo_SubStatus: null,
    OrgFirmInfo_PAN: 'AAAJS1234F',
    ReturnFurnishedSec: '4C',
    FilingStatus_SecExemptionClaimed: '46',
    ClaimUS9090A91Flg: 'Y',
    RegApprUnderITADtls: null,

    ScheduleIE_I_TotRcptVoluntaryContr: 90000000,
    ScheduleIE_I_AppIncTwrdsObjInstn: 88000000,

    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 400000,
    OthersIncDtlOS: [row('OthersIncDtlOS', { OthNatOfInc: 'Royalties', OthAmount: 800000 })],

    Incomes_house: true,
    PropertyDetails: [flat],

    ScheduleFSIDtls: [germany, maldives],
    AssetOutsideIndiaFlg: 'Y',
    DetailsOfOthSourcesIncOutsideIndia: [royalties('49', 600000), royalties('960', 200000)],
    DetailsImmovableProperty: [
      row('DetailsImmovableProperty', {
        CountryCode: '49',
        AddressOfProperty: 'Am Hafen 4, Bremerhaven',
        ZipCode: '27568',
        Ownership: 'D',
        DateOfAcq: '2011-05-02',
        TotalInvestment: 9000000,
        IncDrvProperty: 100000,
        NatureOfInc: 'Lettable value',
        IncTaxAmt: 70000,
        IncTaxSch: 'HP',
        IncTaxSchNo: '1',
      }),
    ],
    TaxPaidOutsideIndFlg: 'N',
  },

  expected: {
    // 12,00,000 from other sources, and rent of 1,00,000 less 30 %
    PartB_TI2_GrossTotalIncome: 1270000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 2,70,000, and 4 % cess: 15.8457 % of the income.
    ComputationOfTaxLiability_GrossTaxLiability: 201240,
    ScheduleFSIDtls: [
      {
        ScheduleFSIDtls_CountryName: 'Germany',
        // The heads are filled in automatically where there is an amount.
        ScheduleFSIDtls_HeadOfIncome: 'HP',
        ScheduleFSIDtls_HeadOfIncome_1: 'OS',
        IncFromHP_TaxPayableinInd: 11092,
        IncFromHP_TaxReliefinInd: 11092,
        IncOthSrc_TaxPayableinInd: 95074,
        IncOthSrc_TaxReliefinInd: 60000,
        TotalScheduleFSIIncType_IncFrmOutsideInd: 670000,
        TotalScheduleFSIIncType_TaxPayableinInd: 106166,
      },
      {
        ScheduleFSIDtls_CountryName: 'Maldives',
        IncOthSrc_TaxPayableinInd: 31691,
        IncOthSrc_TaxReliefinInd: 31691,
        IncFromBusiness_TaxReliefinInd: 0,
      },
    ],
    // Relief is under section 90 for Germany, with which India has a tax treaty, and under section 91 for the
    // Maldives, where there is none for this income.
    ScheduleTR1_TotalTaxPaidOutsideIndia: 225000,
    TaxRelief_Section90: 71092,
    TaxRelief_Section91: 31691,
    ComputationOfTaxLiability_NetTaxLiability: 98457,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 102432,
    TaxPaid_BalTaxPayable: 57430,
  },

  mistakes: [
    {
      title: 'Relief for royalties and rent that the return does not have, and for more tax than income',
      answers: {
        ScheduleFSIDtls: [
          { ...germany, IncOthSrc_IncFrmOutsideInd: 1200001, IncFromHP_IncFrmOutsideInd: 70001 },
          {
            ...country('65', 'T24AB1234C'),
            ...row('IncOthSrc', {
              IncFrmOutsideInd: 1000,
              TaxPaidOutsideInd: 1001,
              DTAAReliefUs90or90A: '11',
            }),
          },
        ],
      },
      errors: [],
      warnings: [
        'IncOthSrc_IncFrmOutsideInd',
        'PropertyDetails1_pageLevelFSI',
        'IncOthSrc_TaxPaidOutsideInd',
      ],
    },
    {
      title: 'A country twice, without the article of its treaty and with a head named twice',
      answers: {
        ScheduleFSIDtls: [
          { ...germany, IncOthSrc_DTAAReliefUs90or90A: null },
          { ...germany, ScheduleFSIDtls_HeadOfIncome: 'OS', ScheduleFSIDtls_HeadOfIncome_1: 'OS' },
        ],
      },
      errors: [
        'ScheduleFSIDtls_Temp_FSIDup',
        'IncOthSrc_DTAAReliefUs90or90A',
        'ScheduleFSIDtls_Temp_FSIDup',
        'ScheduleFSIDtls_HeadOfIncome_1',
      ],
    },
    {
      title: 'A row without country, head and income',
      answers: { ScheduleFSIDtls: [germany, { ScheduleFSIDtls_CountryCode: '' }] },
      errors: [
        'ScheduleFSIDtls_CountryCode',
        'ScheduleFSIDtls_TaxIdentificationNo',
        'ScheduleFSIDtls_HeadOfIncome',
        'ITRsRepetative_pageLevel_FSI',
      ],
    },
    {
      title: 'A non-resident claims relief',
      answers: { FilingStatus_ResidentialStatus: 'NRI' },
      errors: [
        'FilingStatus_ResidentialStatus',
        'ScheduleFSIDtls_Temp_FSI',
        'ScheduleFSIDtls_Temp_FSI',
        'TaxRelief_TempVFSection91',
      ],
    },
    {
      title: 'Section 90A for a country other than Taiwan, and a refund without its year',
      answers: {
        ScheduleTR: [row('ScheduleTR', { CountryCode: '49', ReliefClaimedUsSection: '90A' })],
        TaxPaidOutsideIndFlg: 'Y',
        ScheduleTR1_AmtTaxRefunded: 5000,
      },
      errors: ['ScheduleTR1_Temp_ArraySumOf90A', 'ScheduleTR1_AssmtYrTaxRelief'],
    },
  ],
} satisfies Scenario;
