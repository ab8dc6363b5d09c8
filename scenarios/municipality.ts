import { body } from './professional-association';
import { paid, row, type Scenario } from './scenario';

/** Section 10(20) does not exempt income from goods that a municipality sells outside its own area. */
export default {
  title: 'A municipality with a workshop',
  today: '2024-07-10',

  answers: {
    ...body,
    OrgFirmInfo_StatusOrCompanyType: '4',
    OrgFirmInfo_SubStatus: null,
    AssesseeName_SurNameOrOrgName: 'Nashik Road Municipality',
    OrgFirmInfo_PAN: 'AAALN4321D',
    ReturnFurnishedSec: 'OT',
    FilingStatus_SecExemptionClaimed: '20',
    Incomes_business: true,
    NatureOfBusiness: [row('NatureOfBusiness', { Code: '09028', TradeName1: 'Town Workshop' })],
    ScheduleOA_NumberOfBranches: 0,
    MethodOfAcct: '1',
    ChangeInAcctMethFlg: 'N',
    BusinessIncOthThanSpec_ProfBfrTaxPL: 20000000,

    // The payments for June and September are lower than the instalments, but within the tolerance (12 % and 36 % of
    // the tax), so no interest is due. Each was paid on the last day.
    TaxPayment: [
      paid('2023-06-15', '00127', 880000),
      paid('2023-09-15', '00098', 1680000),
      paid('2023-12-15', '00211', 2700000),
      paid('2024-03-15', '00305', 1728800),
    ],
  },

  expected: {
    PartB_TI2_GrossTotalIncome: 20000000,
    // 30 % of 2 crore, with 12 % surcharge and 4 % cess
    TaxPayableOnTI_TaxPayableOnTotInc: 6000000,
    ComputationOfTaxLiability_TotalSurcharge: 720000,
    ComputationOfTaxLiability_GrossTaxLiability: 6988800,
    IntrstPay_TotalIntrstPay: 0,
    TaxPaid_BalTaxPayable: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 6988800,
  },

  mistakes: [],
} satisfies Scenario;
