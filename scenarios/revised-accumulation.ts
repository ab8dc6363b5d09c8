import accumulation from './accumulation';
import { paid, type Scenario } from './scenario';

/** In October the trust filed a return in which it set apart too much income. In December it files a revised return. */
export default {
  title: 'A revised return whose first one was in time',
  today: '2024-12-05',

  answers: {
    ...accumulation.answers,
    IncomeTaxSec: '17',
    FilingStatus_ReceiptNo: '123456789012345',
    FilingStatus_OrigRetFiledDate: '2024-10-25',
    TIDeductions_AmtFulfilledUs11_2: 2000000,
  },

  expected: {
    PartB_TI_TotalIncome: 400000,
    ComputationOfTaxLiability_GrossTaxLiability: 124800,
    // No interest for filing late, because the first return was in time. Interest on the unpaid tax of 79,800: 1 % for
    // each month from April to December. Interest for late instalments: 3 % of 18,700 and 48,600, and 1 % of 79,800.
    IntrstPay_TotalIntrstPay: 7182 + 2817,
    TaxPaid_BalTaxPayable: 89800,
  },

  mistakes: [
    {
      title: 'It still bears the day on which the first return was signed',
      answers: { verification_Date: '2024-10-25' },
      errors: ['verification_Date'],
    },
    {
      title: 'The challan of the first return is taken for that of the balance',
      answers: {
        TaxPayment: [paid('2024-10-24', '00311', 10000)],
        PaymentForPartBTTI_NewBSRCode: '0004329',
        PaymentForPartBTTI_NewDateOfDeposit: '2024-10-24',
        PaymentForPartBTTI_NewSrlNoOfChallan: '00311',
      },
      errors: ['PaymentForPartBTTI_NewSrlNoOfChallan', 'PaymentForPartBTTI_Temp_NotAdded'],
    },
  ],
} satisfies Scenario;
