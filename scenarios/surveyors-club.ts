import { body } from './professional-association';
import { row, type Scenario } from './scenario';

export const house = {
  ...row('PropertyDetails', {
    AddrDetail: '12 Marine Lines',
    CityOrTownOrDistrict: 'Mumbai',
    StateCode: '19',
    CountryCode: '91',
    PinCode: '400020',
    PropertyOwner: 'SE',
    ifLetOut: 'N',
    AnnualLetableValue: 600000,
  }),
  PropCoOwnedFlg: 'N',
};

/** The club has losses from a house and a magazine, and income from gains, interest and a lottery. */
const club = {
  ...body,
  AssesseeName_SurNameOrOrgName: 'Konkan Surveyors Club',
  OrgFirmInfo_PAN: 'AABAK4321D',
  FilingStatus_SecExemptionClaimed: '42',

  PropertyDetails: [{ ...house, PropertyDetails_IntOnBorwCap: 770000 }],

  NatureOfBusiness: [row('NatureOfBusiness', { Code: '04034', TradeName1: 'Konkan Survey' })],
  MethodOfAcct: '1',
  ChangeInAcctMethFlg: 'N',
  BusinessIncOthThanSpec_ProfBfrTaxPL: -300000,
  BusinessIncOthThanSpec_NetPLFromSpecBus: 100000,

  SaleofAssetNA_FullValueConsdRecvUnqshr: 1000000,
  SaleofAssetNA_FairMrktValueUnqshr: 1000000,
  SaleofAssetNA_AquisitCost: 600000,
  Schedule112ADtls: [
    row('Schedule112ADtls', { ShareOnOrBefore: 'N', TotSaleValue_1: 800000, CostOfAcquisition: 500000 }),
  ],
  LongTermUnder20Per_Upto15Of6: 150000,
  LongTermUnder10Per_Upto15Of6: 300000,

  IncOthThanOwnRaceHorse_InterestDeposits: 250000,
  IncOthThanOwnRaceHorse_WinningsLottery: 500000,
  IncFrmLottery_Upto15Of6: 500000,
};

export default {
  title: 'A club with losses from a house and a magazine, and a lottery prize',
  today: '2024-07-10',
  answers: club,

  expected: {
    // Rental value of 6,00,000 less 30 %, less interest of 7,70,000.
    ScheduleHP_IncChargeableFrmHP: -350000,
    // The magazine lost 4,00,000, of which 1,00,000 are set off against the profit from speculation.
    TotalCurYr_TotBusLoss: 300000,
    SpeculationIncome_IncOfCurYrUnderThatHead: 0,
    // At most 2,00,000 of the loss from the house are set off, against the interest; the rest is carried forward.
    OthSrcExclRaceHorseLottery_HPlossCurYrSetoff: 200000,
    LossRemAftSetOff_BalHPlossCurYrAftSetoff: 150000,
    // The loss of the magazine is set off against the other 50,000 of interest, and then against the gain at 20 %.
    OthSrcExclRaceHorseLottery_BusLossSetoff: 50000,
    LTCG20Per_BusLossSetoff: 250000,
    LossRemAftSetOff_BalBusLossAftSetoff: 0,
    LTCG10Per_IncOfCurYrAfterSetOff: 300000,

    SplCodeRateTax: [
      // 10 % of the gain above the exempt 1,00,000
      row('SplCodeRateTax', { SectionCode: '2A', SplRateInc: 300000, SplRateIncTax: 20000 }),
      row('SplCodeRateTax', { SectionCode: '21', SplRateInc: 150000, SplRateIncTax: 30000 }),
      row('SplCodeRateTax', { SectionCode: '5BB', SplRateInc: 500000, SplRateIncTax: 150000 }),
    ],

    // Gains of 7,00,000, and income of 7,50,000 from other sources, less losses of 5,00,000
    PartB_TI2_CurrentYearLoss: 500000,
    PartB_TI2_GrossTotalIncome: 950000,
    PartB_TI2_AggregateIncome: 0,
    // Tax of 2,00,000, and 4 % cess
    ComputationOfTaxLiability_GrossTaxLiability: 208000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 226824,
    TaxPaid_BalTaxPayable: 226820,
  },

  mistakes: [
    {
      title: 'Who distributes the losses himself cannot use more than there is',
      answers: {
        ScheduleCYLA_CYLAEditFlag: 'Y',
        OthSrcExclRaceHorseLottery_HPlossCurYrSetoff: 250001,
        LongTermUnder20Per_Upto15Of6: 400000,
      },
      errors: ['TotalLossSetOff_Temp_Max_setoff', 'OthSrcExclRaceHorseLottery_Temp_CYLAsetoff'],
    },
    {
      title: 'The accounts of the magazine hold more rent than the house brings',
      answers: { FilingStatus_SecExemptionClaimed: 'NONE', IncRecCredPLOthHeadDtls_HouseProperty: 600001 },
      errors: [],
      warnings: ['ScheduleHP_Temp_sumofHP'],
    },
  ],
} satisfies Scenario;
