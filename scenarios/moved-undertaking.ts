import { row, type Scenario } from './scenario';
import { union } from './trade-union';

const details = (columns: Record<string, unknown> = {}) =>
  row('DeducClaimDtlsUs54G', {
    DateofTransfer: '2023-08-10',
    DateofPurchase: '2024-01-15',
    CostofNewAsset: 1200000,
    AmtDeposited: 800000,
    DepositDate: '2024-07-05',
    AccountNo: '30012345678',
    IFSC: 'SBIN0000454',
    AmtDeducted: 2000000,
    ...columns,
  });

/**
 * A trade union moves its printing press out of the city. Section 54G exempts the part of the gain that the union
 * invests in the new site.
 */
export default {
  title: 'An undertaking that left the city',
  today: '2024-07-10',

  answers: {
    ...union,
    SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 2000000,
    SaleOnOtherAssets_AquisitCost: 1200000,
    SaleOnOtherAssets_ExemptionOrDednUs54Dtls: [
      row('SaleOnOtherAssets_ExemptionOrDednUs54Dtls', { ExemptionSecCode: '54G', ExemptionAmount: 500000 }),
    ],
    // Besides the old presses the union sold shares in a paper mill, whose gain section 54G doesn't exempt.
    SaleofAssetNA_FullValueConsdRecvUnqshr: 300000,
    SaleofAssetNA_FairMrktValueUnqshr: 500000,
    SaleofAssetNA_FullValueConsdOthThanUnqshr: 2500000,
    SaleofAssetNA_AquisitCost: 1000000,
    SaleofAssetNA_ExemptionOrDednUs54Dtls: [
      row('SaleofAssetNA_ExemptionOrDednUs54Dtls', { ExemptionSecCode: '54G', ExemptionAmount: 1500000 }),
    ],
    DeducClaimDtlsUs54G: [details()],
    ShortTermUnderAppRate_Upto15Of9: 300000,
    LongTermUnder20Per_Upto15Of9: 500000,
  },

  expected: {
    SaleOnOtherAssets_CapgainonAssets: 300000,
    // Unquoted shares count with their market value of 5,00,000, not with their price. So the gain is 5,00,000 +
    // 25,00,000 for the presses - 10,00,000 of costs - 15,00,000 exempt under section 54G.
    SaleofAssetNA_CapgainonAssets: 500000,
    ExemptionUs54_Total54G: 2000000,
    DeducClaimInfo_TotDeductClaim: 2000000,
    DeducClaimDtlsUs54G: [{ DeducClaimDtlsUs54G_AddedToBankDetails: 'Y' }],
    ScheduleCG_TotalGains: 800000,
    // 5 % of the other income above 2,50,000, 20 % of the long-term gain, and 4 % cess
    ComputationOfTaxLiability_GrossTaxLiability: 106600,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 111204,
    TaxPaid_BalTaxPayable: 66200,
  },

  mistakes: [
    {
      title: 'The deposit came too late, and a new asset was bought too early',
      answers: {
        DeducClaimDtlsUs54G: [details({ DateofPurchase: '2022-08-09', DepositDate: '2024-11-20' })],
      },
      errors: ['DeducClaimDtlsUs54G_DateofPurchase', 'DeducClaimDtlsUs54G_DepositDate'],
    },
    {
      title: 'More is deducted than was spent and deposited, and the bank is not named',
      answers: { DeducClaimDtlsUs54G: [details({ AmtDeposited: 799999, IFSC: null })] },
      errors: ['DeducClaimDtlsUs54G_AmtDeducted', 'DeducClaimDtlsUs54G_IFSC'],
    },
    {
      title: 'One new press covers two deductions, each within its cost',
      answers: {
        DeducClaimDtlsUs54G: [1200000, 800000].map((AmtDeducted) =>
          details({ AmtDeposited: null, DepositDate: null, AccountNo: null, IFSC: null, AmtDeducted }),
        ),
      },
      errors: [],
      warnings: ['DeducClaimDtlsUs54G_CostofNewAsset'],
    },
    {
      title: 'A gain that the deduction exceeds',
      answers: { SaleOnOtherAssets_AquisitCost: 1500001, ShortTermUnderAppRate_Upto15Of9: 0 },
      errors: ['SaleOnOtherAssets_Temp_Sum'],
    },
  ],
} satisfies Scenario;
