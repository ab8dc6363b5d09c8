/*
 * Describes one return as data: the answers a union gives, the figures expected from them, and
 * variations with the fields that should then raise errors or warnings. Two land sales are built
 * first, one long-term and one short-term, and placed in the answers beside a slump sale and a
 * bond investment. The results meet in one total: 4,30,000 from the plot less 6,00,000 from the
 * slump sale leaves a loss of 1,70,000, and 19,21,825 from the hall plus 50,000 deemed gain less
 * that loss gives 18,01,825. Changing one sale therefore shifts the later totals, the tax and the
 * refund.
 */
import { organisation } from './charitable-trust';
import { paid, row, type Scenario } from './scenario';

/**
 * Serves both as the key of the table in the answers and as the prefix of every field in its rows,
 * so the two can't drift apart. Land belongs here up to a holding of 24 months: the plot bought on
 * 2021-05-10 fits with a sale on 2023-05-10, while a sale on 2023-05-11 is expected to raise an
 * error on the gain.
 */
const SHORT = 'SaleofLandBuildStcgType';
/**
 * The long-term counterpart. In this scenario only its rows carry improvements and an exemption,
 * each in a nested table whose name starts with this prefix as well.
 */
const LONG = 'SaleofLandBuildLtcgType';

/**
 * Returns a list, because a sale can name several buyers; this one takes the whole property. The
 * table name goes into the prefix, so the same person can stand under a short-term or a long-term
 * sale. Amount should be the full price of the sale, as with 95,00,000 for the hall. The mistake
 * with half a buyer takes element 0 and lowers the share to 50, which leaves the shares short of
 * 100.
 */
export const buyer = (table: string, Amount: number) => [
  row(`${table}_TrnsfImmblPrprtyDtls`, {
    NameOfBuyer: 'Asha Rao',
    PANofBuyer: 'AAAPR1234K',
    PercentageShare: 100,
    Amount,
    AddressOfProperty: 'Plot 7, Mill Road, Pune',
    CountryCode: '91',
    PinCode: '411005',
    New_StateCode: '19',
  }),
];
/**
 * Both kinds of sale use the same prefix for their dates, without the term in it, so this part is
 * spread into a sale next to the row with the amounts. Dates are ISO strings. The mistakes
 * override them by their full names, such as SaleofLand_DateOfSale.
 */
export const dates = (DateOfPurchase: string, DateOfSale: string) =>
  row('SaleofLand', { DateOfPurchase, DateOfSale });

/**
 * The gain before exemption is 95,00,000 less 95,000 expenses, 30,48,175 indexed cost and 4,35,000
 * indexed improvement, which makes 59,21,825. The exemption of 40,00,000 leaves 19,21,825. That
 * exemption needs a matching entry in the bonds below, so the two amounts must change together.
 * Mistakes that alter the hall copy this whole object, because their list takes the place of the
 * entire table.
 */
const meetingHall = {
  ...dates('2008-09-15', '2023-08-10'),
  ...row(LONG, {
    FullConsideration: 9500000,
    PropertyValuation: 9800000,
    AquisitCost: 1200000,
    ExpOnTrans: 95000,
    CostOfImprovementsDtls: [
      row(`${LONG}_CostOfImprovementsDtls`, { ImproveCost: 300000, ImproveDate: '2014-07-20' }),
    ],
    ExemptionOrDednUs54Dtls: [
      row(`${LONG}_ExemptionOrDednUs54Dtls`, { ExemptionSecCode: '54EC', ExemptionAmount: 4000000 }),
    ],
    TrnsfImmblPrprtyDtls: buyer(LONG, 9500000),
  }),
};

/** A plot held for exactly 24 months, so that its gain is still short-term. */
const plot = {
  ...dates('2021-05-10', '2023-05-10'),
  ...row(SHORT, {
    FullConsideration: 1800000,
    PropertyValuation: 2000000,
    AquisitCost: 1550000,
    ExpOnTrans: 20000,
    TrnsfImmblPrprtyDtls: buyer(SHORT, 1800000),
  }),
};

/**
 * DateofTransfer has to equal the sale date of the hall, as the deduction is matched to a sale in
 * the return. Six months from 2023-08-10 end on 2024-02-10, so an investment on 2024-01-25 is in
 * time and one on 2024-02-11 is a day late. Moving the transfer to 2023-08-11 would rescue that
 * late date, but then no sale has this day, and the warning moves to DateofTransfer.
 */
const bonds = row('DeducClaimDtlsUs54EC', {
  DateofTransfer: '2023-08-10',
  DateofInvestment: '2024-01-25',
  AmtInvested: 4000000,
  AmtDeducted: 4000000,
});

/** A union whose only taxable income is its capital gains. */
export const union = {
  ...organisation,
  AssesseeName_SurNameOrOrgName: 'Pune Printers Union',
  ReturnFurnishedSec: '4C',
  FilingStatus_SecExemptionClaimed: '24',
  RegApprUnderITADtls: null,
  ScheduleIE_II_TotRcptVoluntaryContr: 700000,
  ScheduleIE_II_AppIncTwrdsObjInstn: 650000,
  AnyIncomeTaxable: 'Y',
  HPIncome: 'N',
  BPIncome: 'N',
  CGIncome: 'Y',
  OSIncome: 'N',
};

/** Section 10(24) exempts the rents and interest of a trade union, but not its capital gains. */
export default {
  title: 'A trade union that sells its hall, a plot and its printing press',
  today: '2024-07-10',

  answers: {
    ...union,
    [LONG]: [meetingHall],
    [SHORT]: [plot],
    SlumpSaleInStcg_FMV11UAEii: 3000000,
    SlumpSaleInStcg_FMV11UAEiii: 3200000,
    SlumpSaleInStcg_NetWorth: 3800000,
    DeducClaimDtlsUs54EC: [bonds],
    LongTermCapGain_AmtDeemedLtcg: 50000,

    TaxPayment: [
      paid('2023-09-14', '00127', 165000),
      paid('2023-12-14', '00098', 120000),
      paid('2024-03-14', '00211', 90000),
    ],
  },

  expected: {
    [LONG]: [
      row(LONG, {
        // The valuation is 103 % of the price, within the tolerance of 10 %, so the price counts.
        FullConsideration50C: 9500000,
        // The costs are indexed: 12,00,000 * 348 / 137 for the purchase, and 3,00,000 * 348 / 240 for the improvement.
        AquisitCostIndex: 3048175,
        ImproveCost: 435000,
        Balance: 5921825,
        CapgainonAssets: 1921825,
      }),
    ],
    // The valuation is 111 % of the price, so it replaces the price.
    [SHORT]: [row(SHORT, { FullConsideration50C: 2000000, CapgainonAssets: 430000 })],
    SlumpSaleInStcg_SlumpBalance: -600000,
    // The remaining short-term loss of 1,70,000 is set off against the gain on the hall.
    ShortTermCapGain_TotalSTCG: -170000,
    InLtcg20Per_StclSetoffAppRate: 170000,
    ScheduleCG_TotalGains: 1801825,
    LongTermUnder20Per_Upto15Of9: 1801825,
    PartB_TI2_GrossTotalIncome: 1801830,
    // 20 % and 4 % cess. No instalment was due in June, because the gain arose in August.
    ComputationOfTaxLiability_NetTaxLiability: 374780,
    IntrstPay_TotalIntrstPay: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 374780,
    Refund_RefundDue: 220,
  },

  mistakes: [
    {
      title: 'The bonds were bought a day after the six months',
      answers: {
        DeducClaimDtlsUs54EC: [{ ...bonds, DeducClaimDtlsUs54EC_DateofInvestment: '2024-02-11' }],
      },
      errors: [],
      warnings: ['DeducClaimDtlsUs54EC_DateofInvestment'],
    },
    {
      title: 'They would be in time for a sale that the return does not have',
      answers: {
        DeducClaimDtlsUs54EC: [
          {
            ...bonds,
            DeducClaimDtlsUs54EC_DateofTransfer: '2023-08-11',
            DeducClaimDtlsUs54EC_DateofInvestment: '2024-02-11',
          },
        ],
      },
      errors: [],
      warnings: ['DeducClaimDtlsUs54EC_DateofTransfer'],
    },
    {
      title: 'A deduction is claimed, but nothing tells what was bought',
      answers: { DeducClaimDtlsUs54EC: [] },
      errors: ['VF_CG_TempFields_Temp_54EC'],
    },
    {
      title: 'A file brings a sale under the wrong term',
      answers: { [SHORT]: [{ ...plot, SaleofLand_DateOfSale: '2023-05-11' }] },
      errors: [`${SHORT}_CapgainonAssets`],
    },
    {
      title: 'The plot was sold after the year, and the hall improved before 2001',
      answers: {
        [SHORT]: [{ ...plot, SaleofLand_DateOfPurchase: '2023-05-10', SaleofLand_DateOfSale: '2024-04-01' }],
        [LONG]: [
          {
            ...meetingHall,
            SaleofLand_DateOfPurchase: '1998-09-15',
            [`${LONG}_CostOfImprovementsDtls`]: [
              row(`${LONG}_CostOfImprovementsDtls`, { ImproveCost: 300000, ImproveDate: '2001-03-31' }),
            ],
          },
        ],
      },
      errors: ['SaleofLand_DateOfSale', `${LONG}_CostOfImprovementsDtls_ImproveDate`],
    },
    {
      title: 'Half of the hall has no buyer, and it was sold before it was bought',
      answers: {
        [LONG]: [
          {
            ...meetingHall,
            SaleofLand_DateOfSale: '2008-09-14',
            [`${LONG}_TrnsfImmblPrprtyDtls`]: [
              { ...buyer(LONG, 4750000)[0], [`${LONG}_TrnsfImmblPrprtyDtls_PercentageShare`]: 50 },
            ],
          },
        ],
      },
      // A sale dated 2008 belongs to no quarter of this year.
      errors: ['VF_CG_TempFields_Percentage_LT', 'SaleofLand_Temp_DOM', 'LongTermUnder20Per_Temp_qtr_tot_1'],
    },
    {
      title:
        'Of its units only the price is entered, and donors without a name as if the union paid tax on them',
      answers: {
        SaleofAssetNA_FullValueConsdOthThanUnqshr: 250000,
        LongTermUnder20Per_Upto15Of9: 2051825,
        Local_OtherDonation: 300000,
        AnonymousDonations_AggregateAnonymousDonations: 200000,
      },
      errors: ['SaleofAssetNA_AquisitCost', 'AnonymousDonations_Temp_AnonymousDonations115BBC'],
    },
    {
      title: 'Schedule IE-2 says that its rent is taxable, too',
      answers: { HPIncome: 'Y' },
      errors: [],
      warnings: ['HPIncome'],
    },
    {
      title: 'Schedule IE-2 says that nothing of it is taxable',
      answers: { CGIncome: 'N', Incomes_gains: true },
      errors: ['AnyIncomeTaxable', 'IncomeVDA_Temp_9E_ST_LT_SUM'],
    },
  ],
} satisfies Scenario;
