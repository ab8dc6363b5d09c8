/*
 * Describes a company under section 13B that hands nearly all its contributions to parties, with
 * the figures and messages expected of its return. The answers start as those of the political
 * party; what differs is overridden, and what doesn't apply is set to null. The two limits have
 * different bases. The 95 % counts the opening balance too: of 40,00,000 and 2,00,000 it is
 * 39,90,000, so 39,89,999 is one rupee short. The 5 % counts the new contributions alone:
 * 2,00,000, which 2,00,001 exceeds.
 */
import party from './political-party';
import { row, type Scenario } from './scenario';

/**
 * The party's first audit row comes first, so where both give a column the values below win, and
 * its other columns stay. The audit date is not set here. The answers and the first mistake share
 * this row, and the mistake clears just that date in a copy.
 */
const audit = {
  ...party.answers.AuditDetails[0],
  ...row('AuditDetails', {
    AuditedSection: '13B',
    AuditReportFurnishDate: '2024-09-02',
    AckNumAudtRpt: '123456789020924',
  }),
};

/** A company that passes contributions on to political parties. */
export default {
  title: 'An electoral trust under section 13B',
  today: '2024-09-20',

  answers: {
    ...party.answers,
    OrgFirmInfo_StatusOrCompanyType: '7',
    OrgFirmInfo_SubStatus: '7i',
    AssesseeName_SurNameOrOrgName: 'Satya Electoral Trust',
    OrgFirmInfo_PAN: 'AAACS4321D',
    OrgFirmInfo_DateOFFormOrIncorp: '2015-06-01',
    ReturnFurnishedSec: 'OT',
    FilingStatus_SecExemptionClaimed: '13B',
    RegApprUnderOthITADtls: null,
    RegApprUnderITADtls: [
      row('RegApprUnderITADtls', {
        SectionRegistered: 'IX',
        RegApprovalDate: '2015-09-10',
        EffectiveDate: '2015-09-10',
      }),
    ],
    AuditDetails: [audit],
    IncomeTaxSec: '11',
    FilingStatus_ReceiptNo: null,
    FilingStatus_OrigRetFiledDate: null,

    BooksOfAccMaintained: 'Y',
    VoluntaryContribution: 'Y',
    RecordsMaintainedWithPAN: 'Y',
    AccountsAudited: 'Y',
    ScheduleET_AuditReportDate: '2024-08-30',
    ReportAsPerRule17CA: 'Y',
    Local_OtherDonation: 10000000,
    VoluntaryContributionDtls_OpeningBalance: 200000,
    VoluntaryContributionDtls_DistributedToParties: 9690000,
    VoluntaryContributionDtls_SpentOnAffairs: 300000,
  },

  expected: {
    // The trust passed on 96,90,000: exactly the required 95 % of 1,02,00,000.
    Section13B_Distributed: 'KEPT',
    Section13B_ToDistribute: 0,
    VoluntaryContributionDtls_TotAmtExeUndSec13B: 10000000,
    VoluntaryContributionDtls_ClosingBalance: 210000,
    PartB_TI2_GrossTotalIncome: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [
    {
      title: 'Audited, but nobody says when',
      answers: {
        ScheduleET_AuditReportDate: null,
        AuditDetails: [{ ...audit, AuditDetails_AuditDate: null }],
      },
      errors: ['AuditDetails_AuditDate', 'ScheduleET_AuditReportDate'],
    },
    {
      title: 'One rupee less went to parties, and the trust spent more than 5 % on itself',
      answers: {
        Local_OtherDonation: 4000000,
        VoluntaryContributionDtls_DistributedToParties: 3989999,
        VoluntaryContributionDtls_SpentOnAffairs: 200001,
      },
      errors: [],
      warnings: [
        'VoluntaryContributionDtls_DistributedToParties',
        'VoluntaryContributionDtls_SpentOnAffairs',
      ],
    },
  ],
} satisfies Scenario;
