import { organisation } from './charitable-trust';
import { row, type Scenario } from './scenario';

const founder = row('DtlsSHEndPreviousYearUC', {
  ShareholderName: 'Nirmala Iyer',
  ResidentialStatus: 'RES',
  ShareType: '1',
  PAN: 'AAAPI2468J',
  AllotmentDate: '2019-04-02',
  NumberOfShares: 5000,
  FaceValue: 10,
  IssuePrice: 12.5,
  AmountReceived: 62500,
});
/** A shareholder with bonus shares, which have no issue price; as a foreign foundation it has no PAN. */
const foundation = row('DtlsSHEndPreviousYearUC', {
  ShareholderName: 'Stiftung Offenes Wissen',
  ResidentialStatus: 'NRI',
  ShareType: '5',
  AllotmentDate: '2024-03-31',
  NumberOfShares: 200,
  FaceValue: 10,
  IssuePrice: 0,
  AmountReceived: 0,
});
const applicant = row('DtlsEquityShareEndPrvYr', {
  ApplicantName: 'Ravi Deshpande',
  ResidentialStatus: 'RES',
  ShareType: '2',
  PAN: 'AAAPD1357K',
  ApplicationDate: '2024-03-20',
  NumberOfShares: 100,
  AmountReceived: 1500,
  FaceValue: 10,
  IssuePrice: 15,
});
const former = {
  ...row('SHDtlsAnyTimePrevYearUC', {
    ShareholderName: 'Asha Menon',
    ResidentialStatus: 'NOR',
    ShareType: '1',
    PAN: 'AAAPM9753L',
    NumberOfShares: 300,
    FaceValue: 10,
    IssuePrice: 12.5,
    AmountReceived: 3750,
    AcquisitionDate: '2020-01-15',
    CessationDate: '2023-11-30',
  }),
  CessationMode: '1',
};

/** A venture capital company is exempt on income from its ventures, and taxed on the interest of its deposits. */
export default {
  title: 'An unlisted venture capital company and its shareholders',
  today: '2024-07-10',

  answers: {
    ...organisation,
    OrgFirmInfo_StatusOrCompanyType: '7',
    OrgFirmInfo_SubStatus: '7i',
    OrgFirmInfo_PAN: 'AAACS1234F',
    ReturnFurnishedSec: '4C',
    FilingStatus_SecExemptionClaimed: '23FB',
    RegApprUnderITADtls: null,

    ScheduleIE_I_TotRcptVoluntaryContr: 7000000,
    ScheduleIE_I_AppIncTwrdsObjInstn: 0,
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 200000,

    itr7_schedule_wizard_shFlg: true,
    DtlsSHEndPreviousYearUC: [founder, foundation],
    DtlsEquityShareEndPrvYr: [applicant],
    SHDtlsAnyTimePrevYearUC: [former],
  },

  expected: {
    PartB_TI2_GrossTotalIncome: 200000,
    // A company pays 30 % from the first rupee, as no slabs apply, and 4 % cess.
    ComputationOfTaxLiability_GrossTaxLiability: 62400,
    // The tax at the rate of 25 %, which would apply if the turnover of the company was below the limit for small
    // companies
    TaxPayableOnTI_ByLowerRates: 52000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 63603,
    TaxPaid_BalTaxPayable: 18600,
  },

  mistakes: [
    {
      title: 'The Government has taken its management over, so that its principal officer signs',
      answers: { verification_Capacity: 'P' },
      errors: [],
    },
    {
      title: 'A company that denies an audit under every Act',
      answers: { LiableSec44ABflg: 'N', AuditDetails: [] },
      errors: [],
      warnings: ['LiableAnyOthThnINTActflg'],
    },
    {
      title: 'Days outside the year, a holding that ended before it began, and no shares',
      answers: {
        DtlsSHEndPreviousYearUC: [{ ...founder, DtlsSHEndPreviousYearUC_AllotmentDate: '2024-04-01' }],
        DtlsEquityShareEndPrvYr: [{ ...applicant, DtlsEquityShareEndPrvYr_NumberOfShares: 0 }],
        SHDtlsAnyTimePrevYearUC: [
          { ...former, SHDtlsAnyTimePrevYearUC_CessationDate: '2024-04-01' },
          { ...former, SHDtlsAnyTimePrevYearUC_AcquisitionDate: '2023-12-01', CessationMode: null },
        ],
      },
      errors: [
        'DtlsSHEndPreviousYearUC_AllotmentDate',
        'DtlsEquityShareEndPrvYr_NumberOfShares',
        'SHDtlsAnyTimePrevYearUC_CessationDate',
        'SHDtlsAnyTimePrevYearUC_CessationDate',
        'CessationMode',
      ],
    },
  ],
} satisfies Scenario;
