import { row, type Scenario } from './scenario';

const approval = row('RegApprUnderITADtls', {
  SectionRegistered: 'IV',
  RegApprovalDate: '2022-03-31',
  EffectiveDate: '2021-04-01',
});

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

const accountAbroad = row('ForeignBankDetails', {
  SWIFTCode: 'DEUTDEFF',
  BankName: 'Deutsche Bank',
  CountryCode: '49',
  IBAN: 'DE89370400440532013000',
});

/** A university set up by an Act, with a start-up that it holds shares of and a research office in Germany. */
export default {
  title: 'A university under section 10(23C)(vi)',
  today: '2024-07-25',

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

    schCG_flg: 'Y',
    schFA_flg: 'Y',
    schOA_flg: 'N',
    schAI_flg: 'Y',
    schSI_flg: 'Y',
    itr7_schedule_wizard_siFlg: false,
    itr7_schedule_wizard_tdsFlg: true,
  },

  comes: {
    schExempt_check: 'N',
    verification_Fillingsectionfirst: '2024-07-31',
    // The answers of the questions tick Schedules AI and FA.
    itr7_schedule_wizard_aiFlg: true,
    itr7_schedule_wizard_faFlg: true,
    // What was unticked by hand stays so.
    itr7_schedule_wizard_siFlg: false,
    itr7_schedule_wizard_SchCountFlg: 6,
    // 1,000 held, 500 subscribed, 300 sold.
    HeldUnlistedEqShrPrYrDtls: [{ ...shares, HeldUnlistedEqShrPrYrDtls_ClosingShares: 1200 }],
  },

  mistakes: [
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
      title: 'Shares were acquired without a date and a price',
      answers: {
        HeldUnlistedEqShrPrYrDtls: [
          {
            ...shares,
            HeldUnlistedEqShrPrYrDtls_AcquiredOn: null,
            HeldUnlistedEqShrPrYrDtls_IssuePrice: null,
          },
        ],
      },
      errors: ['HeldUnlistedEqShrPrYrDtls_AcquiredOn', 'HeldUnlistedEqShrPrYrDtls_IssuePrice'],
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
