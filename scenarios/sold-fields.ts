import { body } from './professional-association';
import { paid, row, type Answers, type Scenario } from './scenario';
import { buyer, dates } from './trade-union';

export const LONG = 'SaleofLandBuildLtcgType';
export const field = (sold: string, FullConsideration: number, AquisitCost: number) => ({
  ...dates('2020-07-01', sold),
  ...row(LONG, {
    FullConsideration,
    PropertyValuation: FullConsideration,
    AquisitCost,
    TrnsfImmblPrprtyDtls: buyer(LONG, FullConsideration),
  }),
});

/** What the buyer of land has deducted from its price. */
export const deductedByBuyer = (tax: number, price: number): Answers => ({
  TDS3onOthThanSalDtls: [
    {
      TDSCreditName: 'S',
      ...row('TDS3onOthThanSalDtls', {
        PANOfBuyerTenant: 'AAAPR1234K',
        TaxDeductedOwnHands: tax,
        TaxClaimedOwnHands: tax,
        GrossAmount: price,
        HeadOfIncome: 'CG',
      }),
    },
  ],
});

/** Its harvest lifts no rate, since nothing else bears one; and the loss on machines meets the earliest gain. */
export default {
  title: 'A body that sold two fields, after a harvest and a loss on machines',
  today: '2024-07-10',
  answers: {
    ...body,
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_gains: true,
    [LONG]: [field('2023-06-10', 1348000, 301000), field('2023-12-20', 5296000, 602000)],
    SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 400000,
    SaleOnOtherAssets_AquisitCost: 900000,
    SaleofBondsDebntr_FullConsideration: 200000,
    SaleofBondsDebntr_AquisitCost: 200000,
    PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate: 500000,
    TaxPayment: [paid('2024-03-14', '00127', 1144000)],
  },

  expected: {
    // The costs rise by 348 / 301: gains of 10,00,000 and 46,00,000, less 5,00,000.
    LongTermUnder20Per_Upto15Of6: 500000,
    LongTermUnder20Per_Up16Of12To15Of3: 4600000,
    PartB_TI2_GrossTotalIncome: 5100000,
    // 20 % are 10,20,000. With 10 % it is 22,000 more than the tax on 50,00,000 and the lakh above.
    TaxPayableOnTI_TaxPayableOnTotInc: 1020000,
    ComputationOfTaxLiability_TotalSurcharge: 80000,
    ComputationOfTaxLiability_GrossTaxLiability: 1144000,
    // Without the second field 5,00,000 bear 1,04,000 and no surcharge: 3 % of 15,600, 46,800 and 78,000
    IntrstPay_IntrstPayUs234C: 4212,
  },

  // Who has gains at one rate only is asked, too, when they arose. A sale without gain is a sale.
  links: ['edit_accrual_receipt_of_CG_7', 'Edit_Bonds_Debentures_7'],

  mistakes: [],
} satisfies Scenario;
