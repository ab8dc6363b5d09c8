/*
 * Describes the return of a university that owes no tax, so whatever was deducted, collected or
 * paid comes back as a refund: 1,45,000 + 32,000 + 1,50,000 + 7,000 = 3,34,000. The constants hold
 * rows that the base answers list once. Many cases under mistakes spread such a row and change a
 * field or two, so the limits they test, such as a claim of 80,001 against 80,000 deducted, follow
 * from the numbers in the constants. The constants must stand above the exported object, which
 * reads them as soon as the module loads.
 */
import { paid, row, type Scenario } from './scenario';

/**
 * The section code has to fit the exemption that the answers claim, 23CVI. One mistake changes
 * nothing but this code, from IV to V, and expects the mismatch to be reported. Two others leave
 * the approval as it is and change what surrounds it: the return is furnished under 4D instead of
 * 4C, or the only project is a temple, with nature 2 instead of 1 and 3. A change of the code here
 * would therefore disturb all three cases as well as the base answers. The approval takes effect
 * on 1 April 2021, almost a year before the date on which it was given.
 */
const approval = row('RegApprUnderITADtls', {
  SectionRegistered: 'IV',
  RegApprovalDate: '2022-03-31',
  EffectiveDate: '2021-04-01',
});

/**
 * The closing number of shares is left out because it is derived: 1,000 + 500 - 300 = 1,200, so a
 * sale of 1,600 exceeds the 1,500 available. The closing cost is entered by hand and agrees with
 * the other figures: 1,00,000 plus 500 shares at 150 is 1,75,000, less 300 sold shares at their
 * old cost of 100 each, which leaves 1,45,000. The same amount stands in the investments of
 * Schedule J, so change both together. A missing price or closing cost is an error when shares
 * were acquired, but 0 is accepted, as for a gift.
 */
const shares = {
  ...row('HeldUnlistedEqShrPrYrDtls', {
    NameOfCompany: 'Vidya Instruments Private Limited',
    PAN: 'AAACV5678M',
    OpeningShares: 1000,
    OpeningCost: 100000,
    AcquiredShares: 500,
    AcquiredOn: '2023-08-21',
    FaceValue: 10,
    IssuePrice: 150,
    TransferredShares: 300,
    SaleConsideration: 60000,
    ClosingCost: 145000,
  }),
  CompanyType: 'D',
};

/** Interest on a deposit. The bank deducted 10 %, a part of which belongs to interest of next year. */
const interest = {
  TDSCreditName: 'S',
  ...row('TDSOthThanSalaryDtls', {
    TANOfDeductor: 'BLRC01234D',
    TaxDeductedOwnHands: 80000,
    TaxClaimedOwnHands: 65000,
    GrossAmount: 650000,
    HeadOfIncome: 'OS',
  }),
};
/** Fees that another trust on the campus collected for the university; that trust transfers the TDS credit. */
const fees = {
  TDSCreditName: 'O',
  ...row('TDSOthThanSalaryDtls', {
    PANofOtherPerson: 'AAATV9876L',
    TANOfDeductor: 'BLRT04321E',
    TaxDeductedIncome: 200000,
    TaxDeductedTDS: 20000,
    TaxClaimedOwnHands: 20000,
    GrossAmount: 200000,
    HeadOfIncome: 'BP',
  }),
};
/**
 * This certificate names the buyer by PAN, where the other deductions name a deductor by TAN, so a
 * null PAN here is an error. The tax of 60,000 is 1 % of the price of 60,00,000, and it is claimed
 * in full; 60,001 would be one rupee too many. It makes up the whole total of its own schedule and
 * is also part of the 1,45,000 of tax deducted. The credit does not depend on a taxable gain: the
 * sale adds 0 to the income, and the 60,000 are still refunded.
 */
const landSold = {
  TDSCreditName: 'S',
  ...row('TDS3onOthThanSalDtls', {
    PANOfBuyerTenant: 'AAAPB1234F',
    TaxDeductedOwnHands: 60000,
    TaxClaimedOwnHands: 60000,
    GrossAmount: 6000000,
    HeadOfIncome: 'CG',
  }),
};
/**
 * Tax collected by a seller is kept apart from tax deducted. The 32,000 make up the whole of
 * TaxesPaid_TCS and do not enter the 1,45,000 of TaxesPaid_TDS; the two meet only in the total of
 * 3,34,000. Unlike the certificates above, this row has neither a gross amount nor a head of
 * income. The claim equals what was collected, which is the highest amount allowed, so the mistake
 * with 32,001 fails by a single rupee. If the collected amount is changed, that mistake, the
 * expected total and the refund must follow.
 */
const bus = {
  TCSCreditName: 'S',
  ...row('TCSSalaryDtls', {
    TANOfDeductor: 'BLRM07777A',
    TaxCollectedOwnHands: 32000,
    TaxClaimedOwnHands: 32000,
  }),
};
/**
 * The audited section repeats the code of the exemption claimed in
 * FilingStatus_SecExemptionClaimed, so the two should be changed together. The keys are written
 * out instead of being built with row, because AuditFlag carries no prefix while the section does.
 * The audit under another Act is not part of this object; it has a list of its own in the answers,
 * with its own section and date.
 */
const audit = { AuditFlag: 'N', AuditDetails_AuditedSection: '23CVI' };

/**
 * The IBAN must keep valid check digits, because they are verified: the number with its first four
 * characters moved to the end, and letters turned into numbers, has to leave 1 when divided by 97.
 * Swapping two neighbouring digits breaks this, which is how the mistake makes its wrong IBAN,
 * with 23 in place of 32. Another mistake lists this same object twice, so both rows agree in
 * every field and count as a duplicate. It also empties the list of Indian accounts, since an
 * account abroad does not replace one in India.
 */
const accountAbroad = row('ForeignBankDetails', {
  SWIFTCode: 'DEUTDEFF',
  BankName: 'Deutsche Bank',
  CountryCode: '49',
  IBAN: 'DE89370400440532013000',
});

/** A university established by an Act, with shares of a start-up and a research office in Germany. */
export default {
  title: 'A university under section 10(23C)(vi)',
  today: '2024-10-25',

  answers: {
    OrgFirmInfo_StatusOrCompanyType: '6',
    AssesseeName_SurNameOrOrgName: 'Vidya Sagar University',
    OrgFirmInfo_PAN: 'AAAJV2468H',
    OrgFirmInfo_DateOFFormOrIncorp: '1987-09-01',

    ReturnFurnishedSec: '4C',
    FilingStatus_SecExemptionClaimed: '23CVI',
    ProjectOrInstDtlsFlg: 'Y',
    ProjectOrInstDtls: [
      row('ProjectOrInstDtls', {
        NameOfProjectOrInst: 'College of Engineering',
        ActivityNature: '1',
        ClassificationCode: '102',
      }),
      row('ProjectOrInstDtls', {
        NameOfProjectOrInst: 'Institute of Soil Research',
        ActivityNature: '3',
        ClassificationCode: '301',
      }),
    ],
    RegApprUnderITADtls: [approval],
    RegApprUnderOthITADtls: [
      row('RegApprUnderOthITADtls', {
        LawRegistered: 'UNI',
        RegApprDate: '1987-09-01',
        ApprovingAuthority: 'Government of Karnataka',
      }),
    ],

    IncomeTaxSec: '11',
    FilingStatus_ResidentialStatus: 'RES',
    ClaimUS9090A91Flg: 'Y',
    AsseseeRepFlg: 'N',
    PartnerInFirmFlg: 'Y',
    PartnerInFirmDtls: [row('PartnerInFirmDtls', { NameOfFirm: 'Vidya Consultants', PAN: 'AAAFV1357L' })],
    LEIDtls_LEINumber: '5493001KJTIIGC8Y1R12',
    LEIDtls_ValidUptoDate: '2025-02-28',
    HeldUnlistedEqShrPrYrFlg: 'Y',
    HeldUnlistedEqShrPrYrDtls: [shares],
    // Rule 17C permits shares of a start-up that the university has helped to found.
    ScheduleJUs11_5Dtls: [
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '13', InvestementOutOff: '4', AmtOfInvestment: 145000 }),
    ],
    ScheduleJOtherInvstmtsDtls: [
      {
        ConcernIsCompany_1: 'N',
        ...row('ScheduleJOtherInvstmtsDtls', {
          NameAndAddress: 'Vidya Consultants, Bengaluru',
          NominalaValueOfInvestment: 0,
        }),
      },
    ],
    AddtnlBankDetails: [
      row('AddtnlBankDetails', {
        IFSCCode: 'CNRB0000567',
        BankName: 'Canara Bank',
        BankAccountNo: '0567101009876',
        AccountType: 'CA',
      }),
    ],
    ForeignBankDetails: [accountAbroad],

    Address_EmailAddress: 'finance@vidyasagar.example',
    Address_MobileNo: '9845098450',
    Address_CountryCodeMobile: '91',
    Address_CountryCode: '91',
    Address_PinCode: '560001',
    Address_CityOrTownOrDistrict: 'Bengaluru',
    Address_StateCode: '15',
    Address_ResidenceNo: '1',
    Address_LocalityOrArea: 'University Road',

    // The laboratories test soil for farmers and industry, which is a service to the general public.
    CharitablePurposeOfGeneralPublic: 'Y',
    ActivityNature2_15: 'N',
    ActivityRendering2_15: 'Y',
    OtherDetailsUs2_15_PercntAnyTrade: 4.25,
    AggAnnualRecptsofInst: [
      row('AggAnnualRecptsofInst', {
        NameOfTheInstitution: 'Institute of Soil Research',
        AggregateAnnualReceipts: 8500000,
      }),
    ],
    ChangeInActivitiesDuringYr: 'Y',
    OtherDetailsFor7_DateOfChange: '2023-08-01',
    FreshRegSec12A: 'Y',
    FreshRegGrantedUs12AA: 'Y',
    OtherDetailsFor7_DateOfFreshReg: '2023-12-20',
    FirstReturnFlag: 'N',
    SecPrivisoSec10of23COr130f10Flag: 'Y',
    Clause15Sec2ProvisioFlag: 'N',
    SubClauseiSec12AViolateFlag: 'N',
    SubClauseiiSec12AViolateFlag: 'Y',
    SubSec1Sec12AViolateFlag: 'N',
    LiableSec44ABflg: 'Y',
    AuditDetails: [audit],
    LiableAnyOthThnINTActflg: 'Y',
    LiableAnyOthThnINTActDetails: [
      row('LiableAnyOthThnINTActDetails', {
        AuditedAct: '7',
        AuditedSection: '14',
        DateOfAudit: '2024-06-30',
      }),
    ],
    AuthorFounderDtls5percentNonInd: [
      { DummyResidentOfIndia: 'Y', AuthorFounderDtls5percentNonInd_Name: 'Sagar Shetty' },
    ],

    TDSOthThanSalaryDtls: [interest, fees],
    TDS3onOthThanSalDtls: [landSold],
    TCSSalaryDtls: [bus],
    TaxPayment: [
      paid('2023-12-14', '00451', 100000),
      paid('2024-03-31', '01207', 50000),
      paid('2024-04-01', '00003', 7000),
    ],

    // Fees, and 85 lakh for soil tests; the sale of land brought no gain.
    ScheduleAI_RecptMainObj: 199350000,
    ScheduleAI_InterestIncome: 650000,
    ScheduleAI_NetConsdrnTrnsfrCapAsst: 0,
    Educational_Revenue: 200000000,

    schCG_flg: 'Y',
    schFA_flg: 'Y',
    schOA_flg: 'N',
    schAI_flg: 'Y',
    schBBI_flg: 'Y',
    itr7_schedule_wizard_bbiFlg: false,
    AssetOutsideIndiaFlg: 'N',
    itr7_schedule_wizard_tdsFlg: true,
  },

  expected: {
    // The bank deducted 80,000, of which 65,000 are claimed this year. The rest is carried forward.
    TDSOthThanSalaryDtls: [
      { TDSOthThanSalaryDtls_AmtCarriedFwd: 15000 },
      { TDSOthThanSalaryDtls_AmtCarriedFwd: 0 },
    ],
    ScheduleTDS3_TotalTDS3OnOthThanSal: 60000,
    // Tax deducted from the interest (65,000), the fees (20,000) and the price of the land (60,000)
    TaxesPaid_TDS: 145000,
    TaxesPaid_TCS: 32000,
    // Tax paid on 31 March is advance tax; tax paid on 1 April is self-assessment tax.
    TaxesPaid_AdvanceTax: 150000,
    TaxesPaid_SelfAssessmentTax: 7000,
    TaxesPaid_TotalTaxesPaid: 334000,

    // The university must apply its income, so Schedule A is ticked.
    schExempt_check: 'Y',
    verification_Fillingsectionfirst: '2024-11-15',
    OtherDetailsFor7_SubClauseiiSec12AViolateFlag: 'Y',
    // Schedules AI and FA are ticked automatically by the answers to the questions.
    itr7_schedule_wizard_aiFlg: true,
    itr7_schedule_wizard_faFlg: true,
    // The user has unticked this schedule, so it is not ticked automatically again.
    itr7_schedule_wizard_bbiFlg: false,
    // 1,000 shares at the beginning, 500 subscribed, 300 sold.
    HeldUnlistedEqShrPrYrDtls: [{ ...shares, HeldUnlistedEqShrPrYrDtls_ClosingShares: 1200 }],
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
    Refund_RefundDue: 334000,
  },

  mistakes: [
    {
      title: 'Services without receipts, and a registration older than the change that it is for',
      answers: { AggAnnualRecptsofInst: [], OtherDetailsFor7_DateOfFreshReg: '2023-07-31' },
      errors: ['ActivityRendering2_15', 'OtherDetailsFor7_Temp_OtherDetailsFor7'],
    },
    {
      title: 'Members hold more than the whole, one lives nowhere, and a trust is called a company',
      answers: {
        PartnerOrMemberInfo: [60, 40.02].map((SharePercentage) =>
          row('PartnerOrMemberInfo', {
            PartnerOrMemberName: 'Vidya Trust',
            CountryCode: '91',
            AddrDetail: '1 University Road',
            CityOrTownOrDistrict: 'Bengaluru',
            StateCode: '15',
            PinCode: SharePercentage === 60 ? '560001' : null,
            PAN: 'AAATV9876L',
            Status: SharePercentage === 60 ? '7' : '5',
            SharePercentage,
          }),
        ),
      },
      errors: [
        'PartA_GEN2_Temp_Section1023FB_second',
        'PartnerOrMemberInfo_PinCode',
        'PartnerOrMemberInfo_PAN',
      ],
    },
    {
      title: 'More tax is claimed than was deducted, collected or earned',
      answers: {
        TDSOthThanSalaryDtls: [
          { ...interest, TDSOthThanSalaryDtls_TaxClaimedOwnHands: 80001 },
          { ...fees, TDSOthThanSalaryDtls_TaxClaimedOwnHands: 20001 },
        ],
        TDS3onOthThanSalDtls: [{ ...landSold, TDS3onOthThanSalDtls_TaxClaimedOwnHands: 60001 }],
        TCSSalaryDtls: [{ ...bus, TCSSalaryDtls_TaxClaimedOwnHands: 32001 }],
      },
      errors: [
        'TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2',
        'TDSOthThanSalaryDtls_Temp_OthersClaimedTDS2',
        'TDS3onOthThanSalDtls_TaxClaimedOwnHands',
        'TCSSalaryDtls_Temp_Sum_5_6',
      ],
    },
    {
      title: 'Certificates say neither whose the income is nor where it stands',
      answers: {
        TDSOthThanSalaryDtls: [
          { ...interest, TDSOthThanSalaryDtls_GrossAmount: null, TDSOthThanSalaryDtls_HeadOfIncome: null },
          { ...fees, TDSOthThanSalaryDtls_PANofOtherPerson: 'AAAJV2468H' },
        ],
        TDS3onOthThanSalDtls: [{ ...landSold, TDS3onOthThanSalDtls_PANOfBuyerTenant: null }],
      },
      errors: [
        'TDSOthThanSalaryDtls_GrossAmount',
        'TDSOthThanSalaryDtls_HeadOfIncome',
        'TDSOthThanSalaryDtls_PANofOtherPerson',
        'TDS3onOthThanSalDtls_PANOfBuyerTenant',
      ],
    },
    {
      title: 'Tax on cash withdrawn is carried forward',
      answers: { TDSOthThanSalaryDtls: [{ ...interest, TDSOthThanSalaryDtls_HeadOfIncome: 'NA' }] },
      errors: ['TDSOthThanSalaryDtls_HeadOfIncome'],
    },
    {
      title: 'A challan twice, one of the year before, one of tomorrow and one without an amount',
      answers: {
        TaxPayment: [
          paid('2023-12-14', '00451', 100000),
          paid('2023-12-14', '00451', 100000),
          paid('2023-03-31', '00452', 100),
          paid('2024-10-26', '00453', 100),
          paid('2024-01-02', '00000', 0),
        ],
      },
      errors: [
        'TaxPayment_SrlNoOfChaln',
        'TaxPayment_SrlNoOfChaln',
        'TaxPayment_DateDep',
        'TaxPayment_DateDep',
        'TaxPayment_SrlNoOfChaln',
        'TaxPayment_Amt',
      ],
    },
    {
      title: 'An educational institution that runs a temple',
      answers: {
        ProjectOrInstDtls: [
          row('ProjectOrInstDtls', {
            NameOfProjectOrInst: 'Campus temple',
            ActivityNature: '2',
            ClassificationCode: '201',
          }),
        ],
      },
      errors: ['FilingStatus_TempArraysSectionRegisteredIV'],
    },
    {
      title: 'The approval is of another clause',
      answers: { RegApprUnderITADtls: [{ ...approval, RegApprUnderITADtls_SectionRegistered: 'V' }] },
      errors: ['ReturnFileSec_Temp_SectionRegistered_IV'],
    },
    {
      title: 'Section 139(4D) without an approval for research',
      answers: { ReturnFurnishedSec: '4D' },
      errors: ['ReturnFileSec_Temp_RegSecMismatchIV'],
    },
    {
      title: 'More shares were sold than there were',
      answers: {
        HeldUnlistedEqShrPrYrDtls: [{ ...shares, HeldUnlistedEqShrPrYrDtls_TransferredShares: 1600 }],
      },
      errors: ['HeldUnlistedEqShrPrYrDtls_Temp_NoOfShrClsngBal'],
    },
    {
      title: 'Shares were acquired without a date, a price or a cost at the end; others were a gift',
      answers: {
        HeldUnlistedEqShrPrYrDtls: [
          {
            ...shares,
            ...row('HeldUnlistedEqShrPrYrDtls', { AcquiredOn: null, IssuePrice: null, ClosingCost: null }),
          },
          { ...shares, ...row('HeldUnlistedEqShrPrYrDtls', { IssuePrice: 0, ClosingCost: 0 }) },
        ],
      },
      errors: ['AcquiredOn', 'IssuePrice', 'ClosingCost'].map((key) => `HeldUnlistedEqShrPrYrDtls_${key}`),
    },
    {
      title: 'The account abroad twice, and none in India',
      answers: { AddtnlBankDetails: [], ForeignBankDetails: [accountAbroad, accountAbroad] },
      errors: ['BankExtrafields_Banktemp2', 'BankExtrafields_BankDetailsCheck'],
    },
    {
      title: 'Check digits of the IBAN and of the LEI are wrong',
      answers: {
        LEIDtls_LEINumber: '5493001KJTIIGC8Y1R21',
        ForeignBankDetails: [{ ...accountAbroad, ForeignBankDetails_IBAN: 'DE89370400440523013000' }],
      },
      errors: ['LEIDtls_LEINumber', 'ForeignBankDetails_IBAN'],
    },
    {
      title:
        'A non-resident without a country of residence, and an address abroad without ZIP code and state',
      answers: { FilingStatus_ResidentialStatus: 'NRI', Address_CountryCode: '49', Address_PinCode: null },
      errors: ['FilingStatus_ResidentialStatus', 'Address_ZipCode', 'Address_Foreign_State'],
    },
    {
      title: 'The class of a project does not belong to its nature, a firm has the PAN of a person',
      answers: {
        ProjectOrInstDtls: [
          row('ProjectOrInstDtls', {
            NameOfProjectOrInst: 'College of Engineering',
            ActivityNature: '3',
            ClassificationCode: '102',
          }),
        ],
        PartnerInFirmDtls: [row('PartnerInFirmDtls', { NameOfFirm: 'Vidya Consultants', PAN: 'AAAPV1357L' })],
      },
      errors: ['ProjectOrInstDtls_ClassificationCode', 'PartnerInFirmDtls_PAN'],
    },
  ],
} satisfies Scenario;
