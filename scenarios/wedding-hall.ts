import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * A third of the receipts comes from a hall that the trust lets for weddings. That is more than 20 %, so the
 * exemption of the year is lost (section 13(8)).
 */
export default {
  title: 'A welfare trust with a wedding hall',
  today: trust.today,

  answers: {
    ...trust.answers,
    CharitablePurposeOfGeneralPublic: 'Y',
    ActivityNature2_15: 'Y',
    OtherDetailsUs2_15_PercntNatureOfTrade: 33.33,
    ActivityRendering2_15: 'N',
    AggAnnualRecptsofInst: [
      row('AggAnnualRecptsofInst', { NameOfTheInstitution: 'Hall', AggregateAnnualReceipts: 1000000 }),
    ],
    SecPrivisoSec10of23COr130f10Flag: 'Y',
    Clause15Sec2ProvisioFlag: 'Y',
    SubClauseiSec12AViolateFlag: 'N',
    SubClauseiiSec12AViolateFlag: 'N',
    SubSec1Sec12AViolateFlag: 'N',
    ScheduleAI_RecptMainObj: 500000,
    ScheduleAI_Rent: 1000000,
    ScheduleAI_InterestIncome: 300000,
    Local_OtherDonation: 1200000,
    Educational_Revenue: null,
    Educational_Capital: null,
    AmountNotPaidPY_Revenue: null,
    GeneralPublicUtility_Revenue: 1400000,
    GeneralPublicUtility_Capital: 600000,
    OtherThanCorpus_Revenue: 100000,
    // A donation to the corpus of another trust can't be deducted after the exemption is lost (section 13(10)).
    ApplicationUnder1to9Above_Capital: 50000,
    DonationOtherThanTrust_Capital: 50000,
  },

  expected: {
    PartB_TI3_TotExpIncrdInInd: 2150000,
    ExpToBeDisallowed_ExpInContrbtnForm: 150000,
    ExpToBeDisallowed_CapitalExp: 600000,
    // 30 lakh less 14 lakh spent on the objects; donations and capital expenditure are not deducted.
    PartB_TI3_TotIncome: 1600000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 6 lakh, with cess
    ComputationOfTaxLiability_NetTaxLiability: 304200,
  },

  mistakes: [
    {
      title: 'Nothing is disallowed of what Schedule A has',
      answers: { ExpToBeDisallowed_ExpInContrbtnForm: 0, ExpToBeDisallowed_CapitalExp: 0 },
      errors: [],
      warnings: ['ExpToBeDisallowed_ExpInContrbtnForm', 'ExpToBeDisallowed_CapitalExp'],
    },
    {
      title: 'Line 2 has running costs alone, and nobody has said so',
      answers: { PartB_TI3_TotExpIncrdInInd: 1400000 },
      errors: [],
      warnings: ['ExpToBeDisallowed_ExpInContrbtnForm', 'ExpToBeDisallowed_CapitalExp'],
    },
    {
      title: 'Part B1 disallowed payments in cash, some of them for what was bought',
      answers: { TIAdditions_AmtDsllwblUs111RWS40A3: 200000 },
      errors: [],
      warnings: ['ExpToBeDisallowed_AmtDisallowableUSExp_3'],
    },
    {
      title: 'It does not say that the exemption is lost',
      answers: { SecPrivisoSec10of23COr130f10Flag: 'N', Clause15Sec2ProvisioFlag: null },
      errors: [],
      warnings: ['OtherDetailsUs2_15_Temp_PercntAnyTrade'],
    },
  ],
} satisfies Scenario;
