import { body } from './professional-association';
import { row, type Scenario } from './scenario';

/**
 * A loss from other sources is set off against the income from the race horse first, which is under the same head,
 * and then against the house (section 71).
 */
export default {
  title: 'An association whose machinery stood idle, with a house to let and a race horse',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Malwa Institute of Printers',
    OrgFirmInfo_PAN: 'AABAM4321D',
    FilingStatus_SecExemptionClaimed: '42',

    PropertyDetails: [
      {
        ...row('PropertyDetails', {
          AddrDetail: '4 Rajwada Road',
          CityOrTownOrDistrict: 'Indore',
          StateCode: '18',
          CountryCode: '91',
          PinCode: '452002',
          PropertyOwner: 'SE',
          ifLetOut: 'N',
          AnnualLetableValue: 1200000,
        }),
        PropCoOwnedFlg: 'N',
      },
    ],
    IncOthThanOwnRaceHorse_RentFromMachPlantBldgs: 150000,
    Deductions_Expenses: 50000,
    Deductions_Depreciation: 400000,
    IncFromOwnHorse_Receipts: 300000,
    IncFromOwnHorse_DeductSec57: 220000,
    TaxPayment: [
      row('TaxPayment', { BSRCode: '0004329', DateDep: '2023-06-10', SrlNoOfChaln: '00044', Amt: 37960 }),
    ],
  },

  expected: {
    // Rent for machinery of 1,50,000, less expenses of 50,000 and depreciation of 4,00,000
    IncOthThanOwnRaceHorse_BalanceNoRaceHorse: -300000,
    ProfitFrmRaceHorse_OthSrcLossNoRaceHorseSetoff: 80000,
    HP_OthSrcLossNoRaceHorseSetoff: 220000,
    // Rent of 12,00,000 less 30 %, and less the remaining loss of 2,20,000
    PartB_TI2_GrossTotalIncome: 620000,
    // 12,500 on the first 5 lakh, and 20 % of the other 1,20,000, with the cess
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 37960,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [],
} satisfies Scenario;
