// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import '../app/test-globals';
import type { Group } from '../app/brenn-core/return/form';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { templateInfo } from '../app/brenn-core/return/rules';
import { ReturnPage } from '../app/return-page/page/return-page';
import type { Row } from '../engine/context';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import trust from './charitable-trust';
import { files, info, prepare, stateOn } from './prepare';

templateInfo.itr7_2024 = info;
Object.assign(ruleState, stateOn(trust.today!));
const { formData } = prepare(trust.answers, ruleState);

function open(name: string) {
  startReturn(structuredClone(formData));
  state.localFormData = {};
  const pages = Object.entries(files).filter(([file]) => file.startsWith('json/pages/'));
  return new ReturnPage(pages.map(([, data]) => data as PageData).find((data) => data.name === name)!);
}

const forScripts = (name: string) => open(name) as unknown as Record<string, () => unknown>;

/** What begins with an underscore belongs to the entity of the key before it. */
function keysOf(positions: string) {
  let entity = '';
  return positions.split(' ').map((key) => {
    if (key.startsWith('_')) return entity + key;
    entity = key.replace(/_(Temp|[^_]+$).*/, '');
    return key;
  });
}

const TDS_ROW =
  '_DeductedYr _BroughtFwdTDSAmt _TaxDeductedOwnHands _TaxDeductedIncome _TaxDeductedTDS _TaxClaimedOwnHands _TaxClaimedIncome _TaxClaimedTDS _TaxClaimedSpouseOthPrsnPAN _TaxClaimedSpouseOthPrsnAadhaar _GrossAmount _HeadOfIncome _AmtCarriedFwd';
const TCS_ROW =
  'TCSSalaryDtls_PANofOtherPerson _TANOfDeductor _DeductedYr _BroughtFwdTCSAmt _TaxCollectedOwnHands _TaxCollectedOwnHandsSec5A _TaxClaimedOwnHands _TCS _PANOfBuyerTenant _CarryFwdTCS';
const TDS = `TDSCreditName TDSOthThanSalaryDtls_PANofOtherPerson _AadhaarOfOtherPerson _TANOfDeductor ${TDS_ROW} _Temp_OthersClaimedTDS2 _Temp_SelfClaimedTDS2`;
const TDS_BY_BUYERS = `TDSCreditName TDS3onOthThanSalDtls_PANofOtherPerson _AadhaarOfOtherPerson _PANOfBuyerTenant _AadhaarOfBuyerTenant ${TDS_ROW}`;
const TCS = `TCSCreditName ${TCS_ROW} TDSOthThanSalaryDtls_Temp_OthersClaimedTDS2 TCSSalaryDtls_Temp_Sum_5_6 _Temp_Sum_5_6ii TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2 _Temp_AmtCarriedFwd`;
const BANK_ACCOUNT =
  'AddtnlBankDetails_IFSCCode _BankName _BankAccountNo _AccountType ForeignBankDetails_SWIFTCode _BankName _CountryCode _IBAN';
const OWN_FUNDS =
  'OwnFund_Corpus80G _OtherCorpus _BalDeemedInc OtherReserveAmount OwnFund_TotalOtherReserve _TotalFund LongTermBorrowings_SecuredLoan _UnSecuredLoan _TotalLoanFund';
const ASSETS =
  'FixedAsset_NetBlock ApplicationOfFunds_Investments CurrentAssetsLoanAdv_LoansAndAdvances CurrentAssets_TotCurrAssets CurrentAssetsLoanAdv_Total _CurrentLiabilities _Provisions _NetCurrAssets ApplicationOfFunds_TotalAssets _InvestmentUS11_5 _ExpenditureNotWrittenOff _DeferredTaxAsset _OtherAssets _TotalOther _TotalApplicationOfFunds TempEntityPDM2_Temp7 TempEntityPDM2_Temp1 TempEntityPDM2_Temp2';

// Scripts know these by their positions; whatever else the page asks comes behind them.
test.each([
  [
    'part_a_general1_itr7',
    'OrgFirmInfo_StatusOrCompanyType _SubStatus AssesseeName_SurNameOrOrgName OrgFirmInfo_PAN _DateOFFormOrIncorp ReturnFurnishedSec FilingStatus_SecExemptionClaimed ProjectOrInstDtlsFlg ProjectOrInstDtls RegApprUnderITADtls RegApprUnderOthITADtls verification_Fillingsectionfirst IncomeTaxSec verification_Fillingsectionsecond FilingStatus_ReceiptNo _DispOrigRetFiledDate _OrigRetFiledDate _UniqueNumNoticeUs _DispNoticeDateUnderSec _NoticeDateUnderSec _ResidentialStatus JurisdictionResPrevYrDtls ClaimUS9090A91Flg AsseseeRepFlg AssesseeRep_RepName _RepCapacity _RepAddress _RepPAN _RepAadhaar PartnerInFirmFlg PartnerInFirmDtls LEIDtls_LEINumber _ValidUptoDate HeldUnlistedEqShrPrYrFlg HeldUnlistedEqShrPrYrDtls Temp_Unlisted_Equity_Shares_Temp_Check_UES AddtnlBankDetails ForeignBankDetails BankExtrafields_Bankvalidationfield _Banktemp1 _Banktemp2 ReturnFileSec_Temp_RegSecMismatchVI _Temp_RegSecMismatchI _Temp_RegSecMismatchII _Temp_RegSecMismatchIII _Temp_RegSecMismatchIV _Temp_RegSecMismatchV _Temp_RegSecMismatchVIII _Temp_RegSecMismatchIX _Temp_SectionRegistered_I _Temp_SectionRegistered_II _Temp_SectionRegistered_III _Temp_SectionRegistered_IV _Temp_SectionRegistered_V _Temp_SectionRegistered_VI _Temp_SectionRegistered_VIII _Temp_SectionRegistered_IX Temp_Unlisted_Equity_Shares_Temp_UES FilingStatus_Temp_SecReg _TempArraysSectionRegisteredVI _TempArraysSectionRegisteredII _TempArraysSectionRegisteredIV _TempArraysSectionRegisteredV _Temp_SecExeClaimed _Temp1_RegSecExmpClaimed _Temp2_RegSecExmpClaimed RegApprUnderOthITADtls_TempEffectiveDate OrgFirmInfo_Temp_DateOFFormOrIncorp _Temp_DateOFFormOrIncorp_AY BankExtrafields_BankDetailsCheck',
  ],
  ['add_bank_account_itr7', BANK_ACCOUNT],
  ['edit_bank_account_itr7', BANK_ACCOUNT],
  ['add_tds1_itr7', TDS],
  ['edit_tds1_itr7', TDS],
  ['add_tds2_itr7', TDS_BY_BUYERS],
  ['edit_tds2_itr7', TDS_BY_BUYERS],
  ['add_tcs_itr7', TCS],
  ['edit_tcs_itr7', TCS],
  [
    'schedule_ai_itr7',
    'ScheduleAI_RecptMainObj _RecptsIncidentalObj _Rent _Commission _DividendIncome _InterestIncome _AgricultureIncome _NetConsdrnTrnsfrCapAsst _PassThroughIncome _OthersIncDtls _TotalofAggregateIncomes TempScheduleAI_OthersIncDtls_Temp_TotPTIAmountOfInc',
  ],
  [
    'Schedule_IA_itr7',
    'YrOfAccDtls ITRScheduleI_Temp_Total_IA _Temp_Yearwise_SchIA _Temp_Yearwise_SchIA_2019 _Temp_Yearwise_SchIA_2018 _Temp_Yearwise_SchIA_2016 _Temp_Yearwise_SchIA_2017 _Temp_Yearwise_SchIA_2020 _Temp_Yearswise_SchI_2016 _Temp_Yearswise_SchI_2017 _Temp_Yearswise_SchI_2018 _Temp_Yearswise_SchI_2019 _Temp_Yearswise_SchI_2020',
  ],
  [
    'schedule_vc_itr7',
    'Local_CorpusFundDonation _CorpusFundDonationUS80G2b _CorpusFundDonationOther80G2b _GrantsReceivedFormGovt _GrantsReceivedFromCompanie _OtherSpecificGrants _OtherDonation _TotalOtherThanCorpusFund _VoluntaryContribution Foreign_CorpusFundDonation _CorpusFundDonationUS80G2b _CorpusFundDonationOther80G2b _OtherThanCorpusFund _ForeignContribution _PurposeOfContribution ScheduleVC_TotalContribution AnonymousDonations_AggregateAnonymousDonations _TotalDonationsReceived _AnonymousDonations115BBC _Temp_AnonymousDonations115BBC _Temp_AggregateAnonymousDonations _Temp_TotalDonationsReceived _Temp_max_1Lakh _Temp_SumCDi ScheduleVC_Temp_TotalContribution AnonymousDonations_Temp_Aiie_Bii_Sum _Temp_C_Di_Sum _Temp_Di_Diii',
  ],
  [
    'schedule_j_itr7',
    'ScheduleJ_A1Dtls ScheduleJ_A1_TotClosingBlc ScheduleJ_A2Dtls ScheduleJUs11_5Dtls ScheduleJUs13_3Dtls ScheduleJ_A1Dtls_Temp_115BBI_val ScheduleJOtherInvstmtsDtls ScheduleJVoluntaryContributionDtls Temp_VF_Entity_Temp_7_A1 ScheduleJ_A1_Temp_TotOpeningBlc ScheduleJUs11_5Dtls_Temp_mandatory',
  ],
  [
    'schedule_ie_2_itr7',
    'ScheduleIE_II_TotRcptVoluntaryContr ScheduleIE_II_AppIncTwrdsObjInstn ScheduleIE_II_AccmltnOfInc AnyIncomeTaxable HPIncome BPIncome CGIncome OSIncome',
  ],
  [
    'Schedule_BP_PageOne_ITR7',
    'BusinessIncOthThanSpec_ProfBfrTaxPL _NetPLFromSpecBus _PLUs35AD IncRecCredPLOthHeadDtls_HouseProperty _CapitalGains _OtherSources _Dividend _OtherThanDividend _Us115BBH BusinessIncOthThanSpec_PLUs44sChapXIIG IncCredPL_FirmShareInc _AOPBOISharInc _OthExempInc OtherExmptIncDtl_OperatingDividendAmt OtherExmptIncDtls IncCredPL_TotExempInc BusinessIncOthThanSpec_Balance ExpDebToPLOthHeads_HouseProperty _CapitalGains _OtherSources _Us115BBH BusinessIncOthThanSpec_TotExpDebPL _ExpExemptInc _AdjustedPL _DepreciationDebited _DepreciationAllowed _AfterDepreciation IncCredPL_Temp_OthExempInc',
  ],
  ['Sources_of_Funds_BS_ITR7', OWN_FUNDS],
  ['Edit_Sources_of_Funds_BS_ITR7', OWN_FUNDS],
  ['Application_of_Funds_BS_ITR7', ASSETS],
  [
    'taxes_paid_itr7',
    'TDSOthThanSalaryDtls TDS3onOthThanSalDtls ScheduleTDS3_TotalTDS3OnOthThanSal TCSSalaryDtls TaxPayment TaxesPaid_AdvanceTax',
  ],
  [
    'Schedule_115BBI_itr7',
    'Schedule115BBI_DeemedIncSec1023COr113 _DeemedIncSec111B _DeemedIncSec1023COr131C _DeemedIncSec1023COr131D _IncSec111C _IncAccumulated15Per _Total _Temp_80G2B _Temp_OTIA Schedule115TD_Assessed_tax_115TD Schedule115TD_Total_tax_paid_115TD TempSchedule115TD_Temp_115TD_include14days _Temp_NetPaybleRefble',
  ],
  [
    'Schedule_ATI_ITR7',
    'HeadOfInc_Salaries _IncomeFromHP _IncomeFromBP _IncomeFromCG _IncomeFromOS _Total PartB_ATI_LatestTotInc _UpdatedTotInc _AmtPayable _AmtRefundable _LastAmtPayable _Refund _TotRefund _FeeIncUS234F _RegAssessementTAX _AggrLiabilityRefund _AggrLiabilityNoRefund _AddtnlIncTax _NetPayable _TaxUS140B _TaxDue10_11 TaxPayment1 ScheduleIT1_Total TaxPayment2 ScheduleIT2_Total PartB_ATI_ReleifUS89 _Temp_NetPayable HeadOfInc_Temp_Total PartB_ATI_Temp_TaxDue10_11 _Temp_AddtnlInc _Temp_8_7b TempField_139_8A_Temp_AddtnlIncTax_25_50 TempField_139_8A_Temp_AddtnlIncTax_compare_50 TempField_139_8A_Temp_AddtnlIncTax_compare_25 IntrstPay_IntrstPayUs234B _TotalIntrstPay TaxPaid_BalTaxPayable',
  ],
])('scripts find the controls of %s at their positions', (name, positions) => {
  const keys = keysOf(positions);
  expect(Object.keys(open(name).form.controls).slice(0, keys.length)).toEqual(keys);
});

test.each([
  ['taxes_paid_itr7', 'TDSOthThanSalaryDtls', TDS],
  ['taxes_paid_itr7', 'TDS3onOthThanSalDtls', TDS_BY_BUYERS],
  ['taxes_paid_itr7', 'TCSSalaryDtls', `TCSCreditName ${TCS_ROW}`],
  [
    'schedule_i_itr7',
    'ScheduleI',
    'ScheduleI_AccumlatedYear _AmountAccumlated _AccumulationPurpose _AmountAppliedPreviousYear _BalanceAfterPY _AmountTaxedInAnyEarlierAY _BalanceAvailableForApplication _AmountAppliedDuringYear _AmountAppliedDuringYearOtherPurpose _AmountCreditedTrust _BalanceAmount _AmountInvested _AmountInvestedInOtherMode _AmountNotUtilized _AmountDeemedUs11 _Temp_BalanceAmount _Temp_AmountDeemedUs11_1 _Temp_AmountDeemedUs11 _Temp_AmountDeemedUs11_3 _Temp_AmountDeemedUs11_2',
  ],
  [
    'schedule_j_itr7',
    'ScheduleJVoluntaryContributionDtls',
    'ScheduleJVoluntaryContributionDtls_NameAndAddress _ValueOfContribution _AmountAppliedObj _AmtInvestedUs11 _BalIncUs11 _Temp_4',
  ],
])('on %s scripts find the keys of a row of %s at their positions', (name, table, positions) => {
  const keys = keysOf(positions);
  expect(Object.keys(open(name).newRow(table).controls).slice(0, keys.length)).toEqual(keys);
});

test('scripts find the lines of Schedule A at their positions', () => {
  const lines =
    'OtherThanCorpus DonationsOthCorpus_us_23C Religious ReliefOfPoor Educational Yoga MedicalRelief PreservationOfEnvrmnt PreservationOfMonuments GeneralPublicUtility ApplicationUnder1to9Above CostOfAssetExpUS111A TotalA TotalB DonationOtherThanTrust DonationTowardsOtherThanCorpus DonationNotSameObject DonationToAnyPerson ApplicationOutSideIndia ApplicationOutSideIndiaNotObtained AppliedBeyondObject AnyOthrDisallowableExpenditure IncDerFrmPrprty IncAccumulatedEarlierYr IncDeemdPrcdngYr IncOfEarlierYrUpto15Per Corpus BorrowedFund OthersIncDtls TotAmtAppDrngPrvYr AmountNotPaidPY AmountPaidPY TotalAmt TotalC_Temp_C7 ScheduleER_Temp1_TotAmtAppDrngYrRevAcc ScheduleER_Temp_ExpNotAllowedApplication AnyOther_Temp_OthersIncDtls_OthRevAmount AnyOther_Temp_OthersIncDtls_OthCapAmount'.split(
      ' ',
    );
  const found = Object.keys(open('schedule_A_itr7').form.controls).map((key) =>
    key.replace(/_(Revenue|Capital|Total)$/, ''),
  );
  expect([...new Set(found)].slice(0, lines.length)).toEqual(lines);
});

test('a check that is told further up closes its page', () => {
  const keys = Object.keys(open('parta_general2_itr7').form.controls);
  const check = keys.indexOf('OtherDetailsUs2_15_Temp_PercntAnyTrade');
  expect(keys[check - 1]).toBe('OtherDetailsFor7_Temp_OtherDetailsFor7');
});

test.each([
  ['schedule_i_itr7', 'ScheduleI', { ITRScheduleI_TotAmountAccumlated: null }],
  ['schedule_j_itr7', 'ScheduleJUs11_5Dtls', { ScheduleJUs11_5_TotalInvestmentAmt: null }],
  [
    'schedule_TR_itr7',
    'ScheduleTR',
    { ScheduleTR_TaxIdentificationNo: null, ScheduleTR_ReliefClaimedUsSection: '90' },
  ],
])('%s gives scripts an empty row of %s with what it begins with', (name, table, row) => {
  expect(forScripts(name)[`${table}Fields`]()).toMatchObject({ value: row });
});

test('scripts find the rows of a list that are entered elsewhere', () => {
  const rows = forScripts('parta_general2_itr7').getControls_AuditDetails() as Group[];
  const { AuditDetails } = formData;
  expect(rows.map(({ value }) => value)).toMatchObject(AuditDetails as Row[]);
  expect(rows).not.toEqual([]);
});
