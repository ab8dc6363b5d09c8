import party from './political-party';
import { paid, row, type Scenario } from './scenario';

/** The answers of a small association without donations or audit, which other returns share. */
export const body = {
  ...party.answers,
  OrgFirmInfo_SubStatus: '5i',
  ReturnFurnishedSec: '4C',
  RegApprUnderOthITADtls: null,
  IncomeTaxSec: '11',
  FilingStatus_ReceiptNo: null,
  FilingStatus_OrigRetFiledDate: null,
  LiableSec44ABflg: 'N',
  AuditDetails: null,
  Local_OtherDonation: null,
};

/**
 * Section 10(23A) exempts most income of an association of professionals, such as fees and capital gains, but not
 * interest and dividends.
 */
export default {
  title: 'A professional association with interest and dividends',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Deccan Institute of Surveyors',
    OrgFirmInfo_PAN: 'AABAD4321D',
    FilingStatus_SecExemptionClaimed: '23A',
    ScheduleIE_II_TotRcptVoluntaryContr: 6200000,
    ScheduleIE_II_AppIncTwrdsObjInstn: 5900000,
    AnyIncomeTaxable: 'Y',
    HPIncome: 'N',
    BPIncome: 'N',
    // The association sold its old office. That gain is exempt, so Schedule CG is not needed.
    CGIncome: 'Y',
    OSIncome: 'Y',

    IncOthThanOwnRaceHorse_DividendOthThan22e: 300000,
    IncOthThanOwnRaceHorse_InterestDeposits: 400000,
    Deductions_UsrIntExp57: 50000,
    DividendIncUs115BBDA_Up16Of3To31Of3: 300000,
    TaxPayment: [paid('2023-06-14', '00127', 44200)],
  },

  expected: {
    Incomes_gains: undefined,
    PartB_TI2_GrossTotalIncome: 650000,
    // 12,500 on the first 5 lakh, and 20 % of the other 1,50,000, with the cess
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 44200,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [
    {
      title: 'Schedule IE-2 knows nothing of this income',
      answers: { OSIncome: 'N', Incomes_other: true },
      errors: ['ScheduleOS_TempForExem23A23FB_IncChargeableFrmOthSrc'],
    },
    {
      title: 'Its guest house stands in Schedule BP, and Schedule IE-2 denies it',
      answers: {
        Incomes_business: true,
        NatureOfBusiness: [row('NatureOfBusiness', { Code: '08001', TradeName1: 'Guest house' })],
        MethodOfAcct: '1',
        ChangeInAcctMethFlg: 'N',
        BusinessIncOthThanSpec_ProfBfrTaxPL: 136000,
      },
      errors: [],
      warnings: ['BPIncome'],
    },
  ],
} satisfies Scenario;
