/*
 * Describes a society whose two schools are exempt because their receipts together stay below five
 * crore, with the figures expected for it. Both rows share one address and are built once, so that
 * the answers and the first mistake use the same schools. The mistakes replace single answers to
 * reach a limit or a contradiction: receipts just too high, a Government share of exactly half,
 * and taxable income without a head.
 */
import { organisation } from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * The keys have no prefix here, because row adds the name of the table; thus the hospital below
 * can use them in another schedule.
 */
const place = {
  ObjectiveOfInstitution: '1',
  FlatDoorBlockNumber: '12',
  AreaLocality: 'Shivajinagar',
  TownCityDistrict: 'Pune',
  StateCode: '19',
  PinCode: '411005',
};
/**
 * The balance is 2,80,00,000 - 2,65,00,000 = 15,00,000, which is the whole exempt amount. A copy
 * with receipts of 10,00,001 brings the total to 5,00,00,001, one rupee above five crore.
 */
const school = row('ScheduleIEIVDtls', {
  ...place,
  GrossAnnualReceipts: 28000000,
  AmountAppliedObj: 26500000,
});
/**
 * It spent 20,00,000 more than it received. That excess must not reduce the balance of the school.
 */
const college = row('ScheduleIEIVDtls', {
  ...place,
  GrossAnnualReceipts: 21000000,
  AmountAppliedObj: 23000000,
});

/** A society with two schools, whose total receipts are below the limit of section 10(23C)(iiiad). */
export default {
  title: 'Two schools with receipts below five crore',
  today: '2024-07-10',

  answers: {
    ...organisation,
    ReturnFurnishedSec: '4C',
    FilingStatus_SecExemptionClaimed: '23CIIIAD',
    RegApprUnderITADtls: null,
    ScheduleIEIVDtls: [school, college],
  },

  expected: {
    // Receipts of 2.8 and 2.1 crore. The college spent more than it received, so its balance is 0.
    ScheduleIE_IV_SumGrossAnnualReceipts: 49000000,
    ScheduleIEIVDtls: [
      { ScheduleIEIVDtls_BalanceAccumulated: 1500000 },
      { ScheduleIEIVDtls_BalanceAccumulated: 0 },
    ],
    PartB_TI2_ExemptionUs10_23Ciiiad: 1500000,
    PartB_TI2_ExemptionUs10_23Ciiiae: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
    Refund_RefundDue: 45000,
  },

  mistakes: [
    {
      title: 'With a third school the receipts are above five crore',
      answers: {
        ScheduleIEIVDtls: [school, college, { ...school, ScheduleIEIVDtls_GrossAnnualReceipts: 1000001 }],
      },
      errors: ['TempScheduleIEIVDtls_Temp_FiveCrore_Cond'],
    },
    {
      title: 'The Government pays exactly half of a hospital',
      answers: {
        FilingStatus_SecExemptionClaimed: '23CIIIAC',
        ScheduleIEIIIDtls: [
          row('ScheduleIEIIIDtls', {
            ...place,
            ObjectiveOfInstitution: '2',
            TotRcptVoluntaryContr: 90000000,
            GovtGrants: 45000000,
            AmountAppliedObj: 88000000,
          }),
        ],
      },
      errors: ['ScheduleIEIIIDtls_Temp_TotRcptVoluntaryContr50per'],
    },
    {
      title: 'A trade union has taxable income, but under no head',
      answers: {
        FilingStatus_SecExemptionClaimed: '24',
        ScheduleIE_II_TotRcptVoluntaryContr: 700000,
        ScheduleIE_II_AppIncTwrdsObjInstn: 650000,
        AnyIncomeTaxable: 'Y',
        HPIncome: 'N',
        BPIncome: 'N',
        CGIncome: 'N',
        OSIncome: 'N',
      },
      errors: ['AnyIncomeTaxable'],
    },
  ],
} satisfies Scenario;
