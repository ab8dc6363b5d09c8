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

/** The certificate for tax that the buyer of land has deducted from the price. */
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

/**
 * Agricultural income doesn't raise the tax, because nothing else is taxed by slabs. The loss on machines is set off
 * against the earliest gain.
 */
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
    // With costs indexed by 348 / 301 the gains are 10,00,000 and 46,00,000; the loss of 5,00,000 reduces the first.
    LongTermUnder20Per_Upto15Of6: 500000,
    LongTermUnder20Per_Up16Of12To15Of3: 4600000,
    PartB_TI2_GrossTotalIncome: 5100000,
    // The tax is 20 %, or 10,20,000, and the surcharge would be 10 % of it, or 1,02,000. But tax and surcharge together
    // may exceed the tax on 50,00,000 only by the lakh by which the income exceeds 50,00,000. So the surcharge is
    // reduced by 22,000.
    TaxPayableOnTI_TaxPayableOnTotInc: 1020000,
    ComputationOfTaxLiability_TotalSurcharge: 80000,
    ComputationOfTaxLiability_GrossTaxLiability: 1144000,
    // Until the second field was sold, only the tax on 5,00,000 was due: 1,04,000, without surcharge. Interest for late
    // instalments: 3 % of 15,600, 46,800 and 78,000, missing in June, September and December.
    IntrstPay_IntrstPayUs234C: 4212,
  },

  // Links to the dates of the gains, although all are taxed at one rate, and to the sale of bonds, although it brought
  // no gain.
  links: ['edit_accrual_receipt_of_CG_7', 'Edit_Bonds_Debentures_7'],

  mistakes: [],
} satisfies Scenario;
