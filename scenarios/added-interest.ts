import { body } from './professional-association';
import { paid, row, type Scenario } from './scenario';
import trust from './updated-trust';

const { UpdatingInc, LaidOutIn_139_8A, UnabsorbedDepreciation } = trust.answers;
const deducted = {
  TaxPayment: [paid('2024-07-20', '00127', 60000)],
  PartB_ATI_LastAmtPayable: 67580,
  itr7_schedule_wizard_tdsFlg: true,
  TDSOthThanSalaryDtls: [
    {
      TDSCreditName: 'S',
      ...row('TDSOthThanSalaryDtls', {
        TANOfDeductor: 'PNES12345B',
        TaxDeductedOwnHands: 120000,
        TaxClaimedOwnHands: 120000,
        GrossAmount: 1300000,
        HeadOfIncome: 'OS',
      }),
    },
  ],
  TaxPayment1: [],
};

/**
 * The tax of the first return was paid in full, so interest from April 2024 on is due only on the tax that the
 * updated return adds (section 140B(4)).
 */
export default {
  title: 'An updated return that adds interest to a return whose tax was paid',
  today: '2025-12-15',

  answers: {
    ...body,
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 1300000,
    // Paid with the first return: 1,17,000 of tax on 10,00,000, and interest of 4,680 and 5,904
    TaxPayment: [paid('2024-07-20', '00127', 127580)],

    IncomeTaxSec: '21',
    PreviouslyFiledForThisAY: 'Y',
    PreviouslyFiledForThisAY_139_8A: '1',
    Applicable_139_8A_ITRForm: 'ITR7',
    Applicable_139_8A_AcknowledgementNo: '123456789200724',
    Applicable_139_8A_OrigRetFiledDate: '2024-07-20',
    LaidOutIn_139_8A,
    UpdatingInc,
    UnabsorbedDepreciation,
    HeadOfInc_IncomeFromOS: 300000,
    PartB_ATI_LatestTotInc: 1000000,
    PartB_ATI_LastAmtPayable: 0,
    PartB_ATI_Refund: 0,
    PartB_ATI_TotRefund: 0,
    TaxPayment1: [
      row('TaxPayment1', { BSRCode: '0004329', DateDep: '2025-12-12', SrlNoOfChaln: '00412', Amt: 147480 }),
    ],
  },

  expected: {
    ComputationOfTaxLiability_NetTaxLiability: 210600,
    // 4,676 of this interest were paid with the first return: the 4,680 due, less the four rupees by which the payment
    // was too low. The rest is interest for 21 months on the additional tax of 93,600.
    IntrstPay_IntrstPayUs234B: 24332,
    IntrstPay_IntrstPayUs234C: 10629,
    // The additional tax of 93,600, with interest of 19,656 and 4,725
    PartB_ATI_AmtPayable: 117980,
    PartB_ATI_AddtnlIncTax: 29495,
    PartB_ATI_NetPayable: 147480,
    PartB_ATI_TaxDue10_11: 0,
  },

  mistakes: [
    {
      title:
        'Less is payable than the first return left unpaid, for much of the tax was deducted: that is no mistake',
      answers: deducted,
      errors: [],
    },
    {
      title: 'Only the interest that is new is entered',
      answers: { IncOthThanOwnRaceHorse_InterestDeposits: 300000 },
      errors: ['PartB_ATI_Temp_NetPayable'],
      warnings: ['PartB_ATI_Temp_WholeIncome'],
    },
    {
      title: 'The tax deducted is left out, because it was refunded',
      answers: { TaxPayment: [], PartB_ATI_Refund: 12510, PartB_ATI_TotRefund: 12900 },
      errors: ['PartB_ATI_Temp_TaxDue10_11'],
      warnings: ['PartB_ATI_Temp_WholeTaxes'],
    },
    {
      title: 'Nearly all of that income stood in the first return, whose tax had to be more',
      answers: { ...deducted, PartB_ATI_LatestTotInc: 1290000 },
      errors: ['PartB_ATI_Temp_NetPayable'],
    },
  ],
} satisfies Scenario;
