import trust from './charitable-trust';
import { paid, type Scenario } from './scenario';

/**
 * The registration was not renewed, so the trust can't claim the exemption, and is taxed like any other association.
 */
export default {
  title: 'A trust whose registration lapsed',
  today: trust.today,

  answers: {
    ...trust.answers,
    FilingStatus_SecExemptionClaimed: 'NONE',
    RegApprUnderITADtls: null,
    SecPrivisoSec10of23COr130f10Flag: null,
    AuditDetails: [{ ...trust.answers.AuditDetails[0], AuditDetails_AuditedSection: '44AB' }],
    ScheduleAI_RecptMainObj: null,
    ScheduleAI_InterestIncome: null,
    itr7_schedule_wizard_AFlg: null,
    Local_CorpusFundDonationOther80G2b: 100000,
    Local_OtherDonation: 700000,
    IncOthThanOwnRaceHorse_InterestDeposits: 300000,
    Incomes_other: true,
    TaxPayment: [paid('2023-06-10', '00044', 148200)],
  },

  expected: {
    // All contributions, including those to the corpus, and the interest are taxed.
    PartB_TI2_GrossTotalIncome: 1100000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 1 lakh, with 4 % cess.
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 148200,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [
    {
      title: 'Its fees still stand where nobody taxes them',
      answers: { ScheduleAI_RecptMainObj: 1150000 },
      errors: [],
      warnings: ['FilingStatus_SecExemptionClaimed'],
    },
    {
      title: 'Its donations stand in two schedules',
      answers: { IncOthThanOwnRaceHorse_MoneyWithoutConsid: 700000 },
      errors: [],
      warnings: ['IncOthThanOwnRaceHorse_MoneyWithoutConsid'],
    },
    {
      title: 'It has a registration, on which an exemption can rest',
      answers: { RegApprUnderITADtls: trust.answers.RegApprUnderITADtls },
      errors: [],
      warnings: ['FilingStatus_SecExemptionClaimed'],
    },
    {
      title: 'Nobody says whether an exemption is claimed',
      answers: { FilingStatus_SecExemptionClaimed: null },
      errors: ['FilingStatus_SecExemptionClaimed'],
    },
  ],
} satisfies Scenario;
