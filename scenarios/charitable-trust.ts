/*
 * Lays out one sample return as data: what is answered, what has to be calculated from it, and
 * which changes have to be reported. The rows built first go into `organisation`, which the
 * default export spreads before its own amounts. An entry of `mistakes` holds just the answers
 * that differ from these, with the keys where errors or warnings are then expected. Dates are
 * judged against the fixed `today`, 2024-07-10, so a signature of 2024-07-11 lies in the future.
 * Other scenarios and tests start from `answers`, so a change here can move the numbers that they
 * expect, too.
 */
import { paid, row, type Scenario } from './scenario';

/**
 * The account marked for the refund; the scenario expects one of 32,470, so one of the two
 * accounts needs the mark. Cases change a copy and write the full key, as in `{ ...savings,
 * AddtnlBankDetails_UseForRefund: 'N' }`. With the short name used here, the copy would gain
 * another key and the 'Y' would stay. The row also stands twice in a list, `[savings, savings]`,
 * to give a true duplicate, for which BankExtrafields_Banktemp1 is expected. An empty list leads
 * to another key, BankExtrafields_Bankvalidationfield.
 */
const savings = row('AddtnlBankDetails', {
  IFSCCode: 'SBIN0000454',
  BankName: 'State Bank of India',
  BankAccountNo: '30012345678',
  AccountType: 'SB',
  UseForRefund: 'Y',
});
/**
 * Has no UseForRefund, and the case about a refund without a chosen account depends on this. It
 * sets the answer of `savings` to 'N' and leaves this row as it is, so neither account is marked
 * and BankExtrafields_RefundAccount is expected. With a 'Y' here, that case would have an account
 * for the refund after all. Bank, IFSC code and number differ from those of `savings`, so the two
 * rows together are no duplicate.
 */
const current = row('AddtnlBankDetails', {
  IFSCCode: 'CNRB0000101',
  BankName: 'Canara Bank',
  BankAccountNo: '110022334455',
  AccountType: 'CA',
});

/**
 * The dates have to fit the others in the return. The trust dates from 2001-05-04, before both of
 * these; the case that moves its formation to 2022-01-01 makes it younger than this registration
 * and expects an error. Approval may come after the effective date, as it does here by some
 * months. Another case copies the row with RegApprUnderITADtls_EffectiveDate set to 2025-04-01,
 * which is too late for the exemption claimed. Where the list is emptied while section 11 is still
 * claimed, ReturnFileSec_Temp_SectionRegistered_I is expected instead.
 */
const registration = row('RegApprUnderITADtls', {
  SectionRegistered: 'I',
  RegApprovalDate: '2021-09-24',
  EffectiveDate: '2021-04-01',
});

/**
 * The dates run in order: audit on 2024-06-20, report on 06-28, furnished on 07-05, all before
 * `today`, 2024-07-10. The case with wrong dates misses this order by one day at each end: a
 * report of 06-19 precedes the audit, and 07-11 is tomorrow. Whoever moves `today` or DateOfAudit
 * has to move these with it. AuditFlag stands outside `row` and keeps its plain name, while the
 * cases reach the other fields by full keys such as AuditDetails_AuditorName. The row belongs to
 * LiableSec44ABflg 'Y'; the case that answers 'N' empties the list as well.
 */
const audit = {
  AuditFlag: 'Y',
  ...row('AuditDetails', {
    AuditedSection: '12A1B',
    DateOfAudit: '2024-06-20',
    AuditorName: 'Anil Kulkarni',
    AuditorMemNo: '041234',
    AudFrmName: 'Kulkarni and Company',
    AudFrmPAN: 'AAAFK1234B',
    AuditDate: '2024-06-28',
    AuditReportFurnishDate: '2024-07-05',
    AckNumAudtRpt: '123456780050724',
    UDIN: '24041234BKABCD1234',
  }),
};

/**
 * The same person is founder, trustee and representative, so name, address and PAN recur in
 * `inScheduleK` and in the AssesseeRep answers of `organisation`. The expected signature repeats
 * the name and PAN, and Newpagefields_Prefill_Rep_PAN the PAN. Change them in all these places
 * together, or the parts of the return no longer agree. The PAN is called IDCode here, but PAN in
 * Schedule K. The first field stands outside `row`, so it keeps its name without a prefix. When a
 * case empties this list, the error is expected at DummyEntity_DummyAuthor, not at a field of a
 * row.
 */
const trustee = {
  dummyResidentOfIndia2: 'Y',
  ...row('AuthorFounderDtls5percent', {
    Name: 'Meera Joshi',
    Relation: '4',
    IDCode: 'AAAPJ1234F',
    Address: '12 Station Road, Pune 411005',
    MobileNo: '9800000001',
  }),
};

/** The founder named in Part A has to be named in Schedule K, too. */
const inScheduleK = row('TrusteeManagerDuringPY', {
  Name: 'Meera Joshi',
  Address: '12 Station Road, Pune 411005',
  PAN: 'AAAPJ1234F',
});

/**
 * The arguments are the date of deposit, the serial number of the challan and the amount. The
 * amount explains the refund: 45,000 paid less a liability of 12,534 leaves 32,466, which is
 * expected as 32,470, rounded to the nearest ten. Scenarios that spread the answers of this trust
 * take the payment over, so it also lowers the tax that they have left to pay. The case with an
 * amount below zero copies the row, sets TaxPayment_Amt to -500 and gives the copy the serial
 * number 00128, so that it is not simply the same challan again.
 */
const payment = paid('2023-09-14', '00127', 45000);

/** The answers about the organisation, which returns with other exemptions share. */
export const organisation = {
  OrgFirmInfo_StatusOrCompanyType: '5',
  OrgFirmInfo_SubStatus: '5i',
  AssesseeName_SurNameOrOrgName: 'Shanti Education Trust',
  OrgFirmInfo_PAN: 'AAATS1234F',
  OrgFirmInfo_DateOFFormOrIncorp: '2001-05-04',

  ReturnFurnishedSec: '4A',
  FilingStatus_SecExemptionClaimed: '11',
  ProjectOrInstDtlsFlg: 'Y',
  ProjectOrInstDtls: [
    row('ProjectOrInstDtls', {
      NameOfProjectOrInst: 'Shanti Primary School',
      ActivityNature: '1',
      ClassificationCode: '102',
    }),
  ],
  RegApprUnderITADtls: [registration],
  RegApprUnderOthITADtls: [
    row('RegApprUnderOthITADtls', {
      LawRegistered: 'PUB',
      RegApprDate: '2001-07-16',
      ApprovingAuthority: 'Charity Commissioner, Pune',
    }),
  ],

  IncomeTaxSec: '11',
  FilingStatus_ResidentialStatus: 'RES',
  ClaimUS9090A91Flg: 'N',
  AsseseeRepFlg: 'Y',
  AssesseeRep_RepName: 'Meera Joshi',
  AssesseeRep_RepCapacity: 'TD',
  AssesseeRep_RepAddress: '12 Station Road, Pune 411005',
  AssesseeRep_RepPAN: 'AAAPJ1234F',
  AssesseeRep_RepAadhaar: '234567890124',
  PartnerInFirmFlg: 'N',
  HeldUnlistedEqShrPrYrFlg: 'N',
  AddtnlBankDetails: [savings, current],

  Address_EmailAddress: 'office@shanti.example',
  Address_MobileNo: '9800000001',
  Address_CountryCodeMobile: '91',
  Address_CountryCode: '91',
  Address_PinCode: '411005',
  Address_CityOrTownOrDistrict: 'Pune',
  Address_StateCode: '19',
  Address_ResidenceNo: '12',
  Address_ResidenceName: 'Vidya Bhavan',
  Address_RoadOrStreet: 'Station Road',
  Address_LocalityOrArea: 'Shivajinagar',

  CharitablePurposeOfGeneralPublic: 'N',
  ChangeInActivitiesDuringYr: 'N',
  FirstReturnFlag: 'N',
  SecPrivisoSec10of23COr130f10Flag: 'N',
  LiableSec44ABflg: 'Y',
  AuditDetails: [audit],
  LiableAnyOthThnINTActflg: 'N',
  AuthorFounderDtls5percent: [trustee],
  TrusteeManagerDuringPY: [inScheduleK],

  Local_OtherDonation: 386000,

  TaxPayment: [payment],

  AssetOutsideIndiaFlg: 'N',
  itr7_schedule_wizard_tdsFlg: true,

  // The representative named in Part A signs, so these answers are filled in automatically.
  verification_assesseeVerName: null,
  verification_assesseeVerPAN: null,
  verification_Place: null,
};

/**
 * A small trust with a school, registered under section 12AB and exempt under section 11. Its pre-filled data are in
 * imports/prefill-trust.json.
 */
export default {
  title: 'A charitable trust under section 11',
  today: '2024-07-10',

  answers: {
    ...organisation,
    ScheduleAI_RecptMainObj: 1150000,
    ScheduleAI_InterestIncome: 64000,
    Educational_Revenue: 1240000,
    Educational_Capital: 95000,
    AmountNotPaidPY_Revenue: 15000,
    AmountPaidPY_Revenue: 0,
    itr7_schedule_wizard_aiFlg: true,
    itr7_schedule_wizard_AFlg: true,
  },

  expected: {
    verification_assesseeVerName: 'Meera Joshi',
    verification_assesseeVerPAN: 'AAAPJ1234F',
    verification_Place: 'Pune',
    ScheduleAI_TotalofAggregateIncomes: 1214000,
    ScheduleVC_TotalContribution: 386000,
    // Spent out of the income of the year: 12,40,000 + 95,000. Of these, 15,000 are not paid yet, so they are
    // subtracted from the total.
    IncDerFrmPrprty_Total: 1335000,
    TotalAmt_Total: 1320000,

    ReturnFileSec_IncomeTaxSec: '11',
    // The due date of an audited trust was extended from 31 October to 15 November.
    verification_Fillingsectionfirst: '2024-11-15',
    verification_Fillingsectionsecond: '2024-11-15',
    // These groups are ticked because they contain Part A, Part B-TTI and the three ticked schedules.
    schIncome_check: 'Y',
    schExempt_check: 'Y',
    schTax_check: 'Y',
    schOthr_check: 'Y',
    Newpagefields_Prefill_Rep_PAN: 'AAAPJ1234F',
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 12534,
    Refund_RefundDue: 32470,
  },

  mistakes: [
    {
      title: 'Its units stand in Schedule CG, where no application covers the gain',
      answers: {
        Incomes_gains: true,
        Schedule112ADtls: [
          row('Schedule112ADtls', {
            ShareOnOrBefore: 'N',
            TotSaleValue_1: 300000,
            CostOfAcquisition: 100000,
          }),
        ],
        LongTermUnder10Per_Upto15Of6: 200000,
      },
      errors: [],
      warnings: ['CapGain_Temp_TotalCapGains'],
    },
    {
      title: 'The interest on a refund, which the portal knows, is missing',
      answers: { Prefilled_RefundInterest: 65770 },
      errors: [],
      warnings: ['ScheduleAI_InterestIncome'],
    },
    {
      title: 'A director signs, with the PAN of a company, on a day to come',
      answers: {
        verification_fatherName: null,
        verification_Capacity: 'D',
        verification_assesseeVerPAN: 'AAACA1234C',
        verification_Date: '2024-07-11',
      },
      errors: [
        'verification_fatherName',
        'verification_Capacity',
        'verification_assesseeVerPAN',
        'verification_Date',
      ],
    },
    {
      title: 'Signed with the year of the income for that of the return',
      answers: { verification_Date: '2023-07-10' },
      errors: ['verification_Date'],
      warnings: ['verification_Date'],
    },
    {
      title: 'Signed some days ago',
      answers: { verification_Date: '2024-07-05' },
      errors: [],
      warnings: ['verification_Date'],
    },
    {
      title: 'Filed as late while the due date is still to come',
      answers: { IncomeTaxSec: '12' },
      errors: [],
      warnings: ['IncomeTaxSec'],
    },
    {
      title: 'The same before it has said whether it is audited by another Act',
      answers: {
        IncomeTaxSec: '12',
        LiableSec44ABflg: 'N',
        AuditDetails: [],
        LiableAnyOthThnINTActflg: null,
      },
      errors: ['LiableAnyOthThnINTActflg'],
      warnings: [],
    },
    {
      title: 'Neither auditor nor report, no trustee, and no reason for the loss of the exemption',
      answers: {
        AuditDetails: [
          {
            ...audit,
            AuditDetails_AuditorName: null,
            AuditDetails_AudFrmPAN: null,
            AuditDetails_AckNumAudtRpt: null,
          },
        ],
        AuthorFounderDtls5percent: [],
        SecPrivisoSec10of23COr130f10Flag: 'Y',
        Clause15Sec2ProvisioFlag: 'N',
        SubClauseiSec12AViolateFlag: 'N',
        SubClauseiiSec12AViolateFlag: 'N',
        SubSec1Sec12AViolateFlag: 'N',
      },
      errors: [
        'AuditDetails_AuditorName',
        'AuditDetails_AudFrmPAN',
        'AuditDetails_AckNumAudtRpt',
        'DummyEntity_DummyAuthor',
        'SecPrivisoSec10of23COr130f10Flag',
      ],
    },
    {
      title: 'What was neither applied nor accumulated is kept from the rate of 30%',
      answers: { itr7_schedule_wizard_bbiFlg: false },
      errors: [],
      warnings: ['itr7_schedule_wizard_bbiFlg'],
    },
    {
      title: 'The audit report was written before the audit, and furnished tomorrow',
      answers: {
        AuditDetails: [
          {
            ...audit,
            AuditDetails_AuditDate: '2024-06-19',
            AuditDetails_AuditReportFurnishDate: '2024-07-11',
          },
        ],
      },
      errors: ['AuditDetails_AuditDate', 'AuditDetails_AuditReportFurnishDate'],
    },
    {
      title: 'The PAN is that of a company, the Aadhaar number has two digits exchanged',
      answers: { OrgFirmInfo_PAN: 'AAACA1234C', AssesseeRep_RepAadhaar: '234567890142' },
      errors: ['OrgFirmInfo_PAN', 'AssesseeRep_RepAadhaar'],
    },
    {
      title: 'An individual does not file in this form',
      answers: { OrgFirmInfo_StatusOrCompanyType: '1', OrgFirmInfo_SubStatus: null },
      errors: ['OrgFirmInfo_StatusOrCompanyType'],
    },
    {
      title: 'The representative has neither PAN nor Aadhaar number',
      answers: { AssesseeRep_RepPAN: null, AssesseeRep_RepAadhaar: null },
      errors: ['AssesseeRep_RepPAN', 'verification_assesseeVerPAN'],
    },
    {
      title: 'The registration is missing',
      answers: { RegApprUnderITADtls: [] },
      errors: ['ReturnFileSec_Temp_SectionRegistered_I'],
    },
    {
      title: 'The registration takes effect a year too late',
      answers: {
        RegApprUnderITADtls: [{ ...registration, RegApprUnderITADtls_EffectiveDate: '2025-04-01' }],
      },
      errors: ['FilingStatus_Temp1_RegSecExmpClaimed'],
    },
    {
      title: 'A registered trust claims another exemption of section 10',
      answers: { FilingStatus_SecExemptionClaimed: '20' },
      errors: ['FilingStatus_Temp2_RegSecExmpClaimed'],
    },
    {
      title: 'A draft of an older program claims an exemption that has ended',
      answers: { FilingStatus_SecExemptionClaimed: '22B', RegApprUnderITADtls: [] },
      errors: ['FilingStatus_SecExemptionClaimed'],
    },
    {
      title: 'The return is furnished as that of a political party',
      answers: { ReturnFurnishedSec: '4B' },
      errors: ['ReturnFileSec_Temp_RegSecMismatchI', 'FilingStatus_Temp_SecExeClaimed'],
    },
    {
      title: 'The return is furnished as that of an exempt institution',
      answers: { ReturnFurnishedSec: '4C' },
      errors: ['FilingStatus_Temp_SecExeClaimed'],
    },
    {
      title: 'The trust is younger than its registrations',
      answers: { OrgFirmInfo_DateOFFormOrIncorp: '2022-01-01' },
      errors: ['OrgFirmInfo_Temp_DateOFFormOrIncorp'],
    },
    {
      title: 'The trust was formed after the year',
      answers: {
        OrgFirmInfo_DateOFFormOrIncorp: '2024-04-01',
        RegApprUnderITADtls: [],
        RegApprUnderOthITADtls: [],
      },
      errors: ['OrgFirmInfo_Temp_DateOFFormOrIncorp_AY', 'ReturnFileSec_Temp_SectionRegistered_I'],
    },
    {
      title: 'A registration under another law is older than the trust',
      answers: {
        RegApprUnderOthITADtls: [
          row('RegApprUnderOthITADtls', {
            LawRegistered: 'PUB',
            RegApprDate: '2001-07-16',
            EffectiveDate: '1999-07-16',
            ApprovingAuthority: 'Charity Commissioner, Pune',
          }),
        ],
      },
      errors: ['RegApprUnderOthITADtls_TempEffectiveDate'],
    },
    {
      title: 'A status that only natural persons and their families have',
      answers: { FilingStatus_ResidentialStatus: 'NOR', AssetOutsideIndiaFlg: null },
      errors: ['FilingStatus_ResidentialStatus', 'AssetOutsideIndiaFlg'],
    },
    {
      title: 'No bank account',
      answers: { AddtnlBankDetails: [] },
      errors: ['BankExtrafields_Bankvalidationfield'],
    },
    {
      title: 'The same bank account twice',
      answers: { AddtnlBankDetails: [savings, savings] },
      errors: ['BankExtrafields_Banktemp1'],
    },
    {
      title: 'A refund, and no word to which of two accounts',
      answers: { AddtnlBankDetails: [{ ...savings, AddtnlBankDetails_UseForRefund: 'N' }, current] },
      errors: ['BankExtrafields_RefundAccount'],
    },
    {
      title: 'Answered yes without rows',
      answers: { PartnerInFirmFlg: 'Y', HeldUnlistedEqShrPrYrFlg: 'Y' },
      errors: ['PartnerInFirmFlg', 'Temp_Unlisted_Equity_Shares_Temp_Check_UES'],
    },
    {
      title: 'A revised return without the particulars of the first one',
      answers: { IncomeTaxSec: '17' },
      errors: ['FilingStatus_ReceiptNo', 'FilingStatus_OrigRetFiledDate'],
    },
    {
      title: 'A challan that was typed, but not added',
      answers: {
        TDSOthThanSalaryDtls: null,
        TaxPayment: null,
        PaymentForPartBTTI_NewBSRCode: '0004329',
        PaymentForPartBTTI_NewDateOfDeposit: '2024-07-08',
        PaymentForPartBTTI_NewSrlNoOfChallan: '00127',
      },
      errors: ['PaymentForPartBTTI_Temp_NotAdded'],
    },
    {
      title: 'An answer to a notice without the notice',
      answers: { IncomeTaxSec: '13' },
      errors: ['FilingStatus_UniqueNumNoticeUs', 'FilingStatus_NoticeDateUnderSec'],
    },
    {
      title: 'A tax payment below zero, as only a file can bring it',
      answers: {
        TaxPayment: [payment, { ...payment, TaxPayment_SrlNoOfChaln: '00128', TaxPayment_Amt: -500 }],
      },
      errors: ['TaxPayment_Amt'],
    },
    {
      title: 'An Indian address without PIN code and with a short mobile number',
      answers: { Address_PinCode: null, Address_MobileNo: '98765' },
      errors: ['Address_PinCode', 'Address_MobileNo'],
    },
  ],
} satisfies Scenario;
