/*
 * Describes one trust's return as a scenario: the answers given, the figures that must come out
 * and two mistakes that must raise a warning but no error. The amounts hang together. Spending of
 * 2,03,70,500 less 19,05,000 unpaid, plus 10,10,000 of old bills and 4,00,000 of loan repaid, less
 * 1,50,000 of the grant, gives the 1,97,25,500 applied. With 36,00,000 set apart, 6,74,500 of the
 * income remains. Of that, 5,24,500 is taxed at 30 %, which with 4 % cess makes 1,63,644. Each
 * mistake blanks one answer with null and expects the warning at that same field.
 */
import { paid, row, type Scenario } from './scenario';

/** A TDS certificate; Form 26AS lists one for each quarter. */
const quarter = (TANOfDeductor: string, GrossAmount: number, HeadOfIncome: string) => ({
  TDSCreditName: 'S',
  ...row('TDSOthThanSalaryDtls', {
    TANOfDeductor,
    TaxDeductedOwnHands: GrossAmount / 10,
    TaxClaimedOwnHands: GrossAmount / 10,
    GrossAmount,
    HeadOfIncome,
  }),
});
/**
 * Calls quarter once for each of the four rows, so every row is an object of its own. The amount
 * passed in is for one quarter, not the year: 135000 four times gives the 5,40,000 in
 * ScheduleAI_Rent. A tenth is deducted from each, so the two calls below yield 4 × 15,000 + 4 ×
 * 13,500 = 1,14,000, the same sum as in CurrentAssetsLoanAdv_LoansAndAdvances. That leaves 49,644
 * of the tax; with interest of 3,472 and 2,503 it comes to 55,619, which the payment of 55,620
 * covers. A change to an amount here therefore has to be carried through to all of these.
 */
const quarters = (...line: Parameters<typeof quarter>) => Array.from({ length: 4 }, () => quarter(...line));

/**
 * The society has an income of 2,40,00,000, applied 1,97,25,500, and sets apart 15 % of the income. The repaid loan and
 * last year's bills that were paid now count as applied; this year's provision for gratuity and unpaid bills don't. Of
 * a grant to another trust only 85 % count. The other 1,50,000 were given away all the same, so they are taxed by slabs
 * and not at 30 %.
 */
export default {
  title: "A school with buses, a hall that a bank rents, and last year's bills",
  today: '2024-10-25',
  answers: {
    CharitablePurposeOfGeneralPublic: 'N',
    ChangeInActivitiesDuringYr: 'N',
    FirstReturnFlag: 'N',
    SecPrivisoSec10of23COr130f10Flag: 'N',
    LiableSec44ABflg: 'Y',
    LiableAnyOthThnINTActflg: 'N',
    AuditDetails: [
      {
        ...row('AuditDetails', {
          AuditedSection: '12A1B',
          DateOfAudit: '2024-09-20',
          AuditorName: 'Sunil Kulkarni',
          AuditorMemNo: '109876',
          AudFrmName: 'Kulkarni & Associates',
          AudFrmPAN: 'AAAFK1234L',
          AuditDate: '2024-09-24',
          AuditReportFurnishDate: '2024-09-26',
          AckNumAudtRpt: '456789120260924',
          UDIN: '24109876BKABCD1234',
        }),
        AuditFlag: 'Y',
      },
    ],
    Address_EmailAddress: 'office@vidyadeep.org.in',
    Address_MobileNo: '9823012345',
    Address_PinCode: '422003',
    Address_CityOrTownOrDistrict: 'Nashik',
    Address_StateCode: '19',
    Address_ResidenceNo: 'Plot 14',
    Address_LocalityOrArea: 'Panchavati',
    OrgFirmInfo_SubStatus: '5i',
    OrgFirmInfo_PAN: 'AAATV4321K',
    OrgFirmInfo_DateOFFormOrIncorp: '1998-06-14',
    AssesseeName_SurNameOrOrgName: 'Vidya Deep Shiksha Samiti',
    ProjectOrInstDtlsFlg: 'Y',
    ClaimUS9090A91Flg: 'N',
    AsseseeRepFlg: 'N',
    PartnerInFirmFlg: 'N',
    HeldUnlistedEqShrPrYrFlg: 'N',
    FilingStatus_SecExemptionClaimed: '11',
    FilingStatus_ResidentialStatus: 'RES',
    AuthorFounderDtls5percent: [
      {
        ...row('AuthorFounderDtls5percent', {
          Name: 'Ramesh Deshpande',
          Relation: '9',
          IDCode: 'ABCPD1234E',
          Address: 'Panchavati, Nashik 422003',
        }),
        dummyResidentOfIndia2: 'Y',
      },
      {
        ...row('AuthorFounderDtls5percent', {
          Name: 'Anita Joshi',
          Relation: '9',
          IDCode: 'ABCPJ2345F',
          Address: 'Panchavati, Nashik 422003',
        }),
        dummyResidentOfIndia2: 'Y',
      },
      {
        ...row('AuthorFounderDtls5percent', {
          Name: 'Vijay Patil',
          Relation: '9',
          IDCode: 'ABCPP3456G',
          Address: 'Panchavati, Nashik 422003',
        }),
        dummyResidentOfIndia2: 'Y',
      },
    ],
    ProjectOrInstDtls: [
      row('ProjectOrInstDtls', {
        NameOfProjectOrInst: 'Vidya Deep School',
        ActivityNature: '1',
        ClassificationCode: '102',
      }),
    ],
    RegApprUnderITADtls: [
      row('RegApprUnderITADtls', {
        SectionRegistered: 'I',
        RegApprovalDate: '2021-05-28',
        EffectiveDate: '2021-04-01',
      }),
      row('RegApprUnderITADtls', {
        SectionRegistered: 'VII',
        RegApprovalDate: '2021-05-28',
        EffectiveDate: '2021-04-01',
      }),
    ],
    AddtnlBankDetails: [
      row('AddtnlBankDetails', {
        IFSCCode: 'CNRB0000241',
        BankName: 'Canara Bank',
        BankAccountNo: '0241101012345',
        AccountType: 'SB',
        UseForRefund: 'Y',
      }),
    ],
    ScheduleJ_A1Dtls: [
      row('ScheduleJ_A1Dtls', {
        CorpusDonation: '3',
        OpeningBlc: 4500000,
        ClosingBlc: 4500000,
        Investment_11_5: 4500000,
      }),
    ],
    ScheduleJ_A2Dtls: [
      row('ScheduleJ_A2Dtls', {
        OpeningBlc: 4800000,
        Repayment: 400000,
        FinacialYr: '2022-23',
        RepaymentOfLoanOrBorrow: 400000,
        ClosingBlc: 4400000,
      }),
    ],
    ScheduleJUs11_5Dtls: [
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '1', AmtOfInvestment: 4500000 }),
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '4', AmtOfInvestment: 6000000 }),
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '4', AmtOfInvestment: 2997500 }),
    ],
    OwnFund_OtherCorpus: 4500000,
    OtherReserveAmount: [row('OtherReserveAmount', { Nature: 'General fund', Amount: 18787500 })],
    LongTermBorrowings_SecuredLoan: 4400000,
    FixedAsset_NetBlock: 19300000,
    ApplicationOfFunds_Investments: 10500000,
    ApplicationOfFunds_InvestmentUS11_5: 27697500,
    CurrentAssets_TotCurrAssets: 3438500,
    CurrentAssetsLoanAdv_LoansAndAdvances: 114000,
    CurrentAssetsLoanAdv_CurrentLiabilities: 1915000,
    CurrentAssetsLoanAdv_Provisions: 3750000,
    Local_OtherDonation: 850000,
    ScheduleAI_RecptMainObj: 21967650,
    ScheduleAI_Rent: 540000,
    ScheduleAI_InterestIncome: 642350,
    OtherThanCorpus_Revenue: 1000000,
    Educational_Revenue: 18815000,
    Educational_Capital: 440000,
    ApplicationUnder1to9Above_Revenue: 115500,
    AmountNotPaidPY_Revenue: 1905000,
    AmountPaidPY_Revenue: 1010000,
    AssetOutsideIndiaFlg: 'N',
    verification_assesseeVerName: 'Ramesh Deshpande',
    TDSOthThanSalaryDtls: [...quarters('BLRC01234A', 150000, 'OS'), ...quarters('MUMS56789B', 135000, 'HP')],
    TaxPayment: [paid('2024-10-25', '01234', 55620)],
  },

  expected: {
    PartB_TI_TotalIncome: 674500,
    ComputationOfTaxLiability_NetTaxLiability: 163644,
    IntrstPay_IntrstPayUs234B: 3472,
    IntrstPay_IntrstPayUs234C: 2503,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [
    {
      title: "It leaves last year's bills out",
      answers: { AmountPaidPY_Revenue: null },
      errors: [],
      warnings: ['AmountPaidPY_Revenue'],
    },
    {
      title: 'It takes the provision for gratuity and the unpaid bills for spent',
      answers: { AmountNotPaidPY_Revenue: null },
      errors: [],
      warnings: ['AmountNotPaidPY_Revenue'],
    },
  ],
} satisfies Scenario;
