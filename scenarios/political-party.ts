import { row, type Scenario } from './scenario';

/** A press that a party runs as a business; section 13A does not exempt its profit. */
export const press = {
  Incomes_business: true,
  NatureOfBusiness: [row('NatureOfBusiness', { Code: '04034', TradeName1: 'Jan Ekta Prakashan' })],
  MethodOfAcct: '1',
  ChangeInAcctMethFlg: 'N',
};

/** A party revises its return after it has found a mistake in it. */
export default {
  title: 'A political party under section 13A',
  today: '2024-12-05',

  answers: {
    OrgFirmInfo_StatusOrCompanyType: '5',
    OrgFirmInfo_SubStatus: '5v',
    AssesseeName_SurNameOrOrgName: 'Jan Ekta Party',
    OrgFirmInfo_PAN: 'AABAJ4321D',
    OrgFirmInfo_DateOFFormOrIncorp: '1998-11-20',

    FilingStatus_SecExemptionClaimed: '13A',
    ProjectOrInstDtlsFlg: 'N',
    RegApprUnderOthITADtls: [
      row('RegApprUnderOthITADtls', {
        LawRegistered: 'RPA',
        RegApprDate: '1999-02-15',
        EffectiveDate: '1999-02-15',
        ApprovingAuthority: 'Election Commission of India',
      }),
    ],

    IncomeTaxSec: '17',
    FilingStatus_ReceiptNo: '123456789290724',
    FilingStatus_OrigRetFiledDate: '2024-07-29',
    FilingStatus_ResidentialStatus: 'RES',
    ClaimUS9090A91Flg: 'N',
    AsseseeRepFlg: 'N',
    PartnerInFirmFlg: 'N',
    HeldUnlistedEqShrPrYrFlg: 'N',
    AddtnlBankDetails: [
      row('AddtnlBankDetails', {
        IFSCCode: 'HDFC0000007',
        BankName: 'HDFC Bank',
        BankAccountNo: '00071000012345',
        AccountType: 'CA',
      }),
    ],

    Phone_STDcode: '011',
    Phone_PhoneNo: '23012345',
    Address_EmailAddress: 'accounts@janekta.example',
    Address_MobileNo: '9811098110',
    Address_CountryCodeMobile: '91',
    Address_CountryCode: '91',
    Address_PinCode: '110001',
    Address_CityOrTownOrDistrict: 'New Delhi',
    Address_StateCode: '09',
    Address_ResidenceNo: '4',
    Address_LocalityOrArea: 'Ashoka Road',

    FirstReturnFlag: 'N',
    LiableSec44ABflg: 'Y',
    // The accounts were audited under section 13A, for which no report has to be furnished.
    AuditDetails: [
      {
        AuditFlag: 'Y',
        ...row('AuditDetails', {
          AuditedSection: '13A',
          DateOfAudit: '2024-07-12',
          AuditorName: 'Sunita Rao',
          AuditorMemNo: '098765',
          AudFrmName: 'Sunita Rao',
          AudFrmAadhaar: '234567890124',
          AuditDate: '2024-07-12',
        }),
      },
    ],
    LiableAnyOthThnINTActflg: 'N',

    AssetOutsideIndiaFlg: 'N',
    itr7_schedule_wizard_vcFlg: true,

    // The date of registration and the auditor are taken from Part A.
    RegisterUS29A: 'Y',
    ScheduleLA_RegisterNum: '56/41/1999',
    ECIRecognizedFlag: 'N',
    BooksOfAccMaintained: 'Y',
    AccountsAudited: 'Y',
    ReportUs29: 'Y',
    ScheduleLA_SubmissionDate: '2024-07-22',
    VoluntaryContribution: 'Y',
    VoluntaryContributionElecBond: 'Y',
    DonExceElectoralBond: 'N',
    Local_OtherDonation: 5000000,
    ScheduleLA_AggregateVCUpto20000: 1840000,
    ScheduleLA_AggregateVC2000Cash: 310000,
    ScheduleLA_AggregateVC2000OtherThanCash: 90000,
  },

  expected: {
    ReturnFurnishedSec: '4B',
    schExempt_check: 'N',
    schTax_check: 'Y',
    ReturnFileSec_IncomeTaxSec: '17',
    verification_Fillingsectionsecond: '2024-12-31',
    schIncome_check: 'Y',

    ScheduleLA_DateRegisterUS29A: '1999-02-15',
    AuditDetailsSchLA_AuditorName: 'Sunita Rao',
    AuditDetailsSchLA_AuditDate: '2024-07-12',
    // Contributions of 50,00,000, less 18,40,000 from donors who gave up to 20,000 each
    ScheduleLA_AggregateVCMoreThan20000: 3160000,
    Section13A_Return: 'KEPT',
    Section13A_Taxed: 0,
    PartB_TI2_ExemptionUs13_A: 5000000,
    PartB_TI2_GrossTotalIncome: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [
    {
      title: 'The registration with the Election Commission is missing',
      answers: { RegApprUnderOthITADtls: [] },
      errors: ['FilingStatus_Temp_SecReg', 'ScheduleLA_DateRegisterUS29A'],
    },
    {
      title: 'The exemption of a party in the return of a trust',
      answers: { ReturnFurnishedSec: '4A' },
      errors: ['FilingStatus_Temp_SecExeClaimed'],
    },
    {
      title: 'The first return was filed too late to be revised, and on a day that is still to come',
      answers: { FilingStatus_OrigRetFiledDate: '2025-01-02' },
      errors: ['FilingStatus_OrigRetFiledDate', 'FilingStatus_OrigRetFiledDate'],
    },
    {
      title: 'The notice of defects is older than the first return',
      answers: {
        IncomeTaxSec: '18',
        FilingStatus_UniqueNumNoticeUs: 'CPC/2425/G5/1071',
        FilingStatus_NoticeDateUnderSec: '2024-07-28',
      },
      errors: ['FilingStatus_NoticeDateUnderSec'],
    },
    {
      title: 'Without an exemption, too, only its chief executive officer signs',
      answers: {
        FilingStatus_SecExemptionClaimed: 'NONE',
        ReturnFurnishedSec: '4B',
        verification_Capacity: 'P',
      },
      errors: ['verification_Capacity'],
    },
    {
      title: 'A representative signs, and Part A knows of none',
      answers: { verification_Capacity: 'L' },
      errors: ['verification_Capacity'],
    },
    {
      title:
        'Nobody gave more than ₹ 20,000, but such contributions are left: the amount that was entered stays',
      answers: { VoluntaryContribution: 'N', VoluntaryContributionElecBond: null },
      errors: ['ScheduleLA_AggregateVCUpto20000'],
    },
    {
      title: 'Somebody gave more than ₹ 20,000, but the small contributions are all but that',
      answers: { ScheduleLA_AggregateVCUpto20000: 4980000 },
      errors: ['ScheduleLA_AggregateVCUpto20000'],
    },
    {
      title: 'Somebody gave more than ₹ 20,000, and nobody has said what the others gave',
      answers: {
        ScheduleLA_AggregateVCUpto20000: null,
        ScheduleLA_AggregateVC2000Cash: null,
        ScheduleLA_AggregateVC2000OtherThanCash: null,
      },
      errors: ['ScheduleLA_AggregateVCUpto20000'],
    },
    {
      title: 'Its audit is denied, without which it would be late',
      answers: { LiableSec44ABflg: 'N' },
      errors: [],
      warnings: ['LiableSec44ABflg'],
    },
    {
      title: 'A telephone number without its STD code',
      answers: { Phone_STDcode: null },
      errors: ['Phone_STDcode'],
    },
    {
      title: 'Small contributions in cash that the total of small ones does not hold',
      answers: { ScheduleLA_AggregateVC2000Cash: 1800000 },
      errors: ['ScheduleLA_AggregateVC2000Cash', 'ScheduleLA_AggregateVC2000OtherThanCash'],
    },
    {
      title: 'The report to the Election Commission has no date, and the audit was before the year ended',
      answers: { ScheduleLA_SubmissionDate: null, AuditDetailsSchLA_DateOfAudit: '2024-03-30' },
      errors: ['ScheduleLA_SubmissionDate'],
      warnings: ['AuditDetailsSchLA_DateOfAudit'],
    },
  ],
} satisfies Scenario;
