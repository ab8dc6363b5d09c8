import party from './late-party';
import { row, type Answers, type Scenario } from './scenario';

const inDelhi = {
  CityOrTownOrDistrict: 'New Delhi',
  StateCode: '09',
  CountryCode: '91',
  PinCode: '110001',
  PropertyOwner: 'SE',
};
const tenant = row('TenantDetails', {
  NameofTenant: 'Yamuna Book Depot',
  PANofTenant: 'AAFFY4321K',
  AadhaarofTenant: '234567890124',
});
const coOwner = (name: string, pan: string, share: number) =>
  row('CoOwners', { NameCoOwner: name, PAN_CoOwner: pan, PercentShareProperty: share });

const office: Answers = {
  ...row('PropertyDetails', {
    ...inDelhi,
    AddrDetail: '18 Janpath, ground floor',
    ifLetOut: 'Y',
    AnnualLetableValue: 960000,
    RentNotRealized: 40000,
    LocalTaxes: 20000,
    IntOnBorwCap: 150000,
  }),
  PropCoOwnedFlg: 'N',
  TenantDetails: [tenant],
};
const house: Answers = {
  ...row('PropertyDetails', {
    ...inDelhi,
    AddrDetail: '7 Pandara Road',
    ifLetOut: 'N',
    AnnualLetableValue: 500000,
    LocalTaxes: 50000,
    IntOnBorwCap: 320000,
    ArrearsRentReceived: 60000,
  }),
  PropCoOwnedFlg: 'Y',
  CoOwners: [coOwner('Asha Kulkarni', 'ABCPK1234L', 25.5), coOwner('Rohan Mehta', 'ACDPM5678N', 14.5)],
};

const sale = (columns: Answers) => row('Schedule112ADtls', columns);
const bank = sale({
  ShareOnOrBefore: 'Y',
  ISINCode: 'INE062A01020',
  ShareUnitName: 'State Bank of India',
  NumShares: 500,
  SalePricePerShare: 601.25,
  CostOfAcquisition: 90000,
  MarketValuePerShare: 313.8,
  ExpOnTransfer: 600,
});
const steel = sale({
  ShareOnOrBefore: 'Y',
  ISINCode: 'INE081A01020',
  ShareUnitName: 'Tata Steel',
  NumShares: 1000,
  SalePricePerShare: 120,
  CostOfAcquisition: 80000,
  MarketValuePerShare: 150,
});
const later = sale({
  ShareOnOrBefore: 'N',
  NumShares: 1600,
  SalePricePerShare: 250,
  CostOfAcquisition: 430000,
});

/** A party that files late loses its exemption, and is taxed on its houses and capital gains, too. */
export default {
  title:
    'A party that filed late, with an office to let, a house with co-owners, and shares from before 2018',
  today: party.today,
  answers: {
    ...party.answers,
    Incomes_house: true,
    Incomes_gains: true,
    PropertyDetails: [office, house],
    Schedule112ADtls: [bank, steel, later],
    LongTermUnder10Per_Up16Of9To15Of12: 113125,
  },

  expected: {
    PropertyDetails: [
      // Rent of 9,60,000, less 40,000 that the tenant did not pay and local taxes of 20,000, is 9,00,000. From this 30
      // % and the interest are deducted.
      {
        PropertyDetails_BalanceALV: 900000,
        PropertyDetails_ThirtyPercentOfBalance: 270000,
        PropertyDetails_IncomeOfHP: 480000,
        TenantDetails: [{ TenantDetails_MaskedAadhaarofTenant: 'XXXXXXXX0124' }],
      },
      // The party owns 60 % of the house, so 2,70,000 of 4,50,000 are its income, less 30 % (81,000) and interest of
      // 3,20,000. Arrears of rent add 60,000 less 30 % (18,000).
      {
        PropertyDetails_AssessePercentShareProp: 60,
        PropertyDetails_OwnShareOfBalance: 270000,
        PropertyDetails_ArrearsLess30Percent: 42000,
        PropertyDetails_IncomeOfHP: -89000,
      },
    ],
    ScheduleHP_IncChargeableFrmHP: 391000,

    Schedule112ADtls: [
      // 500 shares at 601.25, less their value of 31 January 2018 and the expenses of the sale
      { Schedule112ADtls_TotSaleValue: 300625, Schedule112ADtls_Balance: 143125 },
      // On 31 January 2018 these shares were worth more than they were sold for later, so there is neither a gain nor a
      // loss.
      { Schedule112ADtls_CostWithoutIndexation: 120000, Schedule112ADtls_Balance: 0 },
      { Schedule112ADtls_TotSaleValue_1: 400000, Schedule112ADtls_Balance: -30000 },
    ],
    Schedule112A_TotBalance: 113125,

    // Contributions of 50,00,000, 3,91,000 from houses, and gains of 1,13,125
    PartB_TI2_GrossTotalIncome: 5504130,
    // 10 % of the gains above 1,00,000. On the other income 1,12,500 on the first 10 lakh, and 30 % of the other
    // 43,91,005. Surcharge of 10 %, cess of 4 %.
    TaxPayableOnTI_TaxAtSpecialRates: 1313,
    TaxPayableOnTI_TaxAtNormalRates: 1429802,
    ComputationOfTaxLiability_GrossTaxLiability: 1637195,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 1904947,
    TaxPaid_BalTaxPayable: 1904950,
  },

  mistakes: [
    {
      title: 'The co-owners own all of the house',
      answers: {
        PropertyDetails: [
          {
            ...house,
            CoOwners: [
              coOwner('Asha Kulkarni', 'ABCPK1234L', 60),
              coOwner('Rohan Mehta', 'ABCPK1234L', 40),
              coOwner('Nobody', 'ACDPM5678N', 0),
            ],
          },
        ],
      },
      errors: [
        'CoOwners_PAN_CoOwner',
        'CoOwners_PAN_CoOwner',
        'CoOwners_PercentShareProperty',
        'PropertyDetails_tempCoOwnersSum',
      ],
    },
    {
      title:
        'An office without a tenant and with co-owners that nobody names, of whose rent more is lost than there was',
      answers: {
        PropertyDetails: [
          { ...office, PropCoOwnedFlg: 'Y', TenantDetails: [], PropertyDetails_RentNotRealized: 960001 },
        ],
      },
      errors: ['CoOwners_TempCoownerarray', 'PropertyDetails_RentNotRealized', 'PropertyDetails_ifLetOut'],
    },
    {
      title: 'Shares from before 2018 without their value on the last day of January, under a wrong ISIN',
      answers: {
        LongTermUnder10Per_Up16Of9To15Of12: 210025,
        Schedule112ADtls: [
          { ...bank, Schedule112ADtls_MarketValuePerShare: null, Schedule112ADtls_ISINCode: 'INE062A0102O' },
        ],
      },
      errors: ['Schedule112ADtls_ISINCode', 'Schedule112ADtls_MarketValuePerShare'],
    },
  ],
} satisfies Scenario;
