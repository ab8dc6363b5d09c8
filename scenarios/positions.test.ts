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

// This and the next statement change objects that other modules import. They run once, when the
// module is loaded, so all tests below share the same template and the same day.
templateInfo.itr7_2024 = info;
// The object is filled in place, because an imported binding can't be assigned to and other
// modules hold a reference to this very object. It must be filled before prepare is called, which
// receives it as an argument. The day is that of the trust's scenario.
Object.assign(ruleState, stateOn(trust.today!));
/**
 * One prepared return serves all tests as a master copy. Tests may read it, but what they change
 * is state.formData, which open fills with a clone.
 */
const { formData } = prepare(trust.answers, ruleState);

/**
 * Starts a new return from a copy of the trust's answers and builds the page with the given name.
 * The name is the one inside the page data, not the name of its file. Since the state is shared,
 * each call discards what was changed in state.formData before, so a test that wants to keep such
 * a change must not call this again.
 */
function open(name: string) {
  startReturn(structuredClone(formData));
  state.localFormData = {};
  // Only entries under json/pages/ are taken for page data, and the cast in the next statement
  // relies on that.
  const pages = Object.entries(files).filter(([file]) => file.startsWith('json/pages/'));
  // The exclamation mark only quiets the type checker. If a page is renamed, find gives undefined,
  // and the test breaks here and not at the comparison of its keys.
  return new ReturnPage(pages.map(([, data]) => data as PageData).find((data) => data.name === name)!);
}

/**
 * Scripts call members whose names are put together at run time, such as ScheduleIFields, which
 * the type of the page can't express. The cast checks nothing, so a wrong name shows up only when
 * it is called. Callers invoke the member directly on the returned page, which keeps its "this".
 */
const forScripts = (name: string) => open(name) as unknown as Record<string, () => unknown>;

/** Expands short keys: a key that begins with an underscore belongs to the same entity as the one before. */
function keysOf(positions: string) {
  // It is empty until a full key has been read, so a list has to begin with a full key. A short
  // key in front would come out unchanged, with its underscore.
  let entity = '';
  return positions.split(' ').map((key) => {
    // The entity stays as it is here, so any number of short keys can follow one full key:
    // "OwnFund_Corpus80G _OtherCorpus _BalDeemedInc" gives OwnFund_Corpus80G, OwnFund_OtherCorpus
    // and OwnFund_BalDeemedInc.
    if (key.startsWith('_')) return entity + key;
    // Cuts the key at the first "_Temp", or else at its last underscore. CG_Preview_Temp_STCGshare
    // leaves CG_Preview, and PropertyDetails_AddrDetail leaves PropertyDetails. A key without an
    // underscore, such as PropCoOwnedFlg, is its own entity. PartB_TI2_TotExemptionUs10_21to29
    // leaves PartB_TI2_TotExemptionUs10, which is too long for its neighbours, so the key after it
    // is written in full. The same goes for keys with a small "_temp", which the pattern does not
    // treat as "_Temp".
    entity = key.replace(/_(Temp|[^_]+$).*/, '');
    return key;
  });
}

/**
 * These thirteen keys are all short, so they take their entity from whatever full key stands
 * before them. That lets the same text serve TDSOthThanSalaryDtls and TDS3onOthThanSalDtls. It
 * can't be used at the start of a list.
 */
const TDS_ROW =
  '_DeductedYr _BroughtFwdTDSAmt _TaxDeductedOwnHands _TaxDeductedIncome _TaxDeductedTDS _TaxClaimedOwnHands _TaxClaimedIncome _TaxClaimedTDS _TaxClaimedSpouseOthPrsnPAN _TaxClaimedSpouseOthPrsnAadhaar _GrossAmount _HeadOfIncome _AmtCarriedFwd';
/**
 * Unlike TDS_ROW this begins with a full key, because it also stands at the very start of a list,
 * where the keys of a table row are compared.
 */
const TCS_ROW =
  'TCSSalaryDtls_PANofOtherPerson _TANOfDeductor _DeductedYr _BroughtFwdTCSAmt _TaxCollectedOwnHands _TaxCollectedOwnHandsSec5A _TaxClaimedOwnHands _TCS _PANOfBuyerTenant _CarryFwdTCS';
/**
 * Three keys come before the shared ones, so _GrossAmount, the eleventh of TDS_ROW, is the
 * fourteenth key of a row. In the dialogs TDSCreditName is put in front and moves each of them by
 * one.
 */
const TDS = `TDSOthThanSalaryDtls_PANofOtherPerson _AadhaarOfOtherPerson _TANOfDeductor ${TDS_ROW} _Temp_OthersClaimedTDS2 _Temp_SelfClaimedTDS2`;
/**
 * Here four keys come before the shared ones instead of three, so everything in TDS_ROW stands one
 * place later than in TDS. There are no checks at the end, and the last key is
 * TDS3onOthThanSalDtls_AmtCarriedFwd.
 */
const TDS_BY_BUYERS = `TDS3onOthThanSalDtls_PANofOtherPerson _AadhaarOfOtherPerson _PANOfBuyerTenant _AadhaarOfBuyerTenant ${TDS_ROW}`;
/**
 * The checks at the end alternate between two entities, which is why full keys return in the
 * middle. The last one, _Temp_AmtCarriedFwd, follows a key of TDSOthThanSalaryDtls and so expands
 * to TDSOthThanSalaryDtls_Temp_AmtCarriedFwd, although this is the dialog for TCS. Moving one of
 * the full keys would silently rename the short ones behind it.
 */
const TCS = `TCSCreditName ${TCS_ROW} TDSOthThanSalaryDtls_Temp_OthersClaimedTDS2 TCSSalaryDtls_Temp_Sum_5_6 _Temp_Sum_5_6ii TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2 _Temp_AmtCarriedFwd`;
/**
 * _BankName occurs twice and means two different keys: AddtnlBankDetails_BankName in the first
 * half and ForeignBankDetails_BankName in the second. The dialogs for adding and for editing an
 * account are held to the same order.
 */
const BANK_ACCOUNT =
  'AddtnlBankDetails_IFSCCode _BankName _BankAccountNo _AccountType ForeignBankDetails_SWIFTCode _BankName _CountryCode _IBAN';
/**
 * OtherReserveAmount has no underscore and becomes the entity itself, so OwnFund has to be named
 * again after it. Without that, _TotalFund would expand to OtherReserveAmount_TotalFund.
 */
const OWN_FUNDS =
  'OwnFund_Corpus80G _OtherCorpus _BalDeemedInc OtherReserveAmount OwnFund_TotalOtherReserve _TotalFund LongTermBorrowings_SecuredLoan _UnSecuredLoan _TotalLoanFund';
/**
 * CurrentAssets_TotCurrAssets stands between keys of CurrentAssetsLoanAdv. The two entities look
 * alike, but only the second one holds _CurrentLiabilities, _Provisions and _NetCurrAssets, so it
 * is written out again before them.
 */
const ASSETS =
  'FixedAsset_NetBlock ApplicationOfFunds_Investments CurrentAssetsLoanAdv_LoansAndAdvances CurrentAssets_TotCurrAssets CurrentAssetsLoanAdv_Total _CurrentLiabilities _Provisions _NetCurrAssets ApplicationOfFunds_TotalAssets _InvestmentUS11_5 _ExpenditureNotWrittenOff _DeferredTaxAsset _OtherAssets _TotalOther _TotalApplicationOfFunds TempEntityPDM2_Temp7 TempEntityPDM2_Temp1 TempEntityPDM2_Temp2';
/**
 * This run of checks stands in the same order on two pages, partb_ti_B2_itr7 and partb_ti_B3_itr7,
 * each time after the page's own fields. It begins with a full key, so it doesn't depend on what
 * comes before. It ends inside IncOthThanOwnRaceHorse, so whatever follows it in a list needs a
 * full key, as PartB_TI2_TempAggregateIncome does. A check inserted here shifts the positions on
 * both pages.
 */
const CHECKS_OF_B2_AND_B3 =
  'TIDeductions_Temp_AmtAppForCharitablePurposeRepayment _Temp_AmtDeemedForCharitable _Temp10_AmtAccumulatedForCharitable _Temp11_AmtAccumulatedForCharitable _Temp1_AmtAccumulatedForCharitable _Temp2_AmtAccumulatedForCharitable _Temp10_AmtFulfilledUs11_2 _Temp10_AmtForCharitableUs111 PartB_TI_TempVal_ExemptionUs10_22B _TempVal_ExemptionUs10_23A _TempVal10_ExemptionUs1021 _TempVal35_ExemptionUs1021 _TempVal12A_ExemptionUs1021 _TempVal_AggregateIncomeUs1112 _TempVal_ExemptionUs10_23AAA _Temp1_TotalTI _Temp2_TotalTI _Temp3_TotalTI _Temp4_TotalTI _Temp5_TotalTI _Temp2_VcCorpusSec11 CapGain_Temp_TotalCapGains TIDeductions_TempSecRegIVIIIX _Temp_AmtFulfilledUs11_2 IncFromOS_TempSectionRegisteredIIToV _TempSectionRegistered12A PartB_TI_TempSectionRegistered13B _TempSectionRegisteredIIToVI _Temp_ExemptionUs1021_311 _TempSectionRegistered23AAA TempScheduleIEIIIDtls_TempArrayTotRcptVoluntaryContr PartB_TI_temp_Section PartB_TI_Temp_section2 TIDeductions_Temp_AmtAppliedtForCharitablePurpose _Temp_AmtAppliedForRelegiousPurposeUs111A IncOthThanOwnRaceHorse_Temp_IE1_greter_zero PartB_TI2_Temp_GrossIncome1 PartB_TI_Temp_IE1_greter_zero _Temp_all_OS_Fields PartB_TI2_Temp_all_OS_Fields_only_6 _Temp_all_OS_Fields_excpt_8 _Temp_all_OS_Fields_only_8 PartB_TI_TempExemptionUs10_23A24 IncOthThanOwnRaceHorse_Temp_TotRcptVoluntaryContr _Temp_3_5_IE3 _Temp_TotRcptVoluntaryContr1 _Temp_3_4_IE4';
/**
 * The order of these seven names is the order of the controls, since perGain goes through the list
 * from front to back.
 */
const GAINS =
  'ShortTermUnder15Per ShortTermUnder30Per ShortTermUnderAppRate ShortTermUnderDTAARate LongTermUnder10Per LongTermUnder20Per LongTermUnderDTAARate'.split(
    ' ',
  );
/**
 * The eighth kind is kept apart because it has fields for the periods and their sum, but none of
 * the three groups of keys with Temp. It comes last in the groups that contain it.
 */
const ALL_GAINS = [...GAINS, 'VDATrnsfGainsUnder30Per'];
/**
 * Joins one entry per gain with spaces, ready for keysOf. The key may be a run of several short
 * keys: the name of the gain is put before the first only, and keysOf carries it on to the others.
 * So "_Upto15Of6 _Upto15Of9" gives "ShortTermUnder15Per_Upto15Of6 _Upto15Of9" for the first gain.
 */
const perGain = (key: string, gains = GAINS) => gains.map((gain) => `${gain}${key}`).join(' ');
/**
 * The first line goes gain by gain, with five periods for each. After that the order turns around:
 * each further line goes through the gains for a single key. So the sum of a gain is far from its
 * periods. In all there are 40 keys for the periods, three times 7 with Temp, 8 sums and 7 incomes
 * after set-off, which makes 76.
 */
const GAINS_BY_PERIOD = [
  perGain('_Upto15Of6 _Upto15Of9 _Up16Of9To15Of12 _Up16Of12To15Of3 _Up16Of3To31Of3', ALL_GAINS),
  perGain('_Temp_qtr_tot'),
  perGain('_Temp_Autopopulate'),
  perGain('_Temp_qtr_tot_1'),
  perGain('_SumOfPeriods', ALL_GAINS),
  'STCG15Per_IncOfCurYrAfterSetOff STCG30Per_IncOfCurYrAfterSetOff STCGAppRate_IncOfCurYrAfterSetOff STCGDTAARate_IncOfCurYrAfterSetOff LTCG10Per_IncOfCurYrAfterSetOff LTCG20Per_IncOfCurYrAfterSetOff LTCGDTAARate_IncOfCurYrAfterSetOff',
].join(' ');

/**
 * Each name contains exactly one underscore, at its start. The lists below rely on this, because
 * they replace every underscore with an entity and an underscore. The second period is called
 * _Up16Of6To15Of9 here, but _Upto15Of9 among the gains, so the two lists can't share this text.
 */
const PERIODS = '_Upto15Of6 _Up16Of6To15Of9 _Up16Of9To15Of12 _Up16Of12To15Of3 _Up16Of3To31Of3';
/**
 * Each of the eight entries becomes five full keys, for example IncFrmLottery_Upto15Of6 to
 * IncFrmLottery_Up16Of3To31Of3, so 40 keys in all. Since they are full, the list can be placed
 * after any other entity. The order of the entries is that of the controls in Schedule_OS_ITR7.
 */
const RECEIPTS = [
  'IncFrmLottery',
  'IncFrmOnGames',
  'DividendIncUs115BBDA',
  'DividendIncUs115A1ai',
  'DividendIncUs115A1aA',
  'DividendIncUs115AC',
  'DividendIncUs115AD1iDiv',
  'DividendDTAA',
].map((receipts) => PERIODS.replaceAll('_', `${receipts}_`));
/**
 * The space behind the name is removed with it. Otherwise two spaces would meet, and splitting at
 * single spaces would give an empty key, which no form has.
 */
const FOUR_PERIODS = PERIODS.replace('_Up16Of6To15Of9 ', '');
/**
 * Eight full keys, four for dividends and then four for the lottery. The dialog for adding has
 * these at its start and continues with checks, while for the dialog for editing only these eight
 * are compared.
 */
const BY_PERIOD = `${FOUR_PERIODS.replaceAll('_', 'DividendIncUs115BBDA_')} ${FOUR_PERIODS.replaceAll('_', 'IncFrmLottery_')}`;
/**
 * CoOwners, TenantDetails and PropCoOwnedFlg have no underscore, and DummyForeignState is an
 * entity of its own, so PropertyDetails has to be named again after each of them. The two lists
 * count as one control each here; the fields for a single co-owner are tested further down. The
 * keys after _TotalDeduct follow the visible amounts and still take part in the comparison.
 */
const HOUSE =
  'PropertyDetails_AddrDetail _CityOrTownOrDistrict _StateCode DummyForeignState_DummyForeignState PropertyDetails_CountryCode _PinCode _ZipCode _PropertyOwner PropCoOwnedFlg PropertyDetails_AssessePercentShareProp CoOwners CoOwners_TempCoownerarray PropertyDetails_ifLetOut TenantDetails PropertyDetails_AnnualLetableValue _RentNotRealized _LocalTaxes _TotalUnrealizedAndTax _BalanceALV _ThirtyPercentOfBalance _IntOnBorwCap _TotalDeduct _TempIncomeOfHP _TempHPallFields _Tempbalanceasseseeshare _Tempsumofcoownersshare _TempCountryCode _TempStateCode _tempCoOwnersSum';
/**
 * The short-term sale comes first and the long-term sale second, with mostly the same short keys,
 * so the full key at the start of each half decides which sale they belong to.
 * VF_CG_TempFields_Percentage_ST would leave only VF_CG as the entity, hence the full key after
 * it. The dialog for adding has two more date fields in front of this text than the one for
 * editing, so the positions differ by two between them.
 */
const LAND =
  'SaleofLandBuildStcgType_FullConsideration _PropertyValuation _FullConsideration50C _AquisitCost _ImproveCost _ExpOnTrans _TotalDedn _Balance _ExemptionGrandTotal _ExemptionOrDednUs54Dtls _CapgainonAssets VF_CG_TempFields_Percentage_ST SaleofLandBuildStcgType_TrnsfImmblPrprtyDtls SaleofLandBuildLtcgType_FullConsideration _PropertyValuation _FullConsideration50C _AquisitCost _AquisitCostIndex _ImproveCost _CostOfImprovementsDtls _ExpOnTrans _TotalDedn _Balance _ExemptionGrandTotal _ExemptionOrDednUs54Dtls _CapgainonAssets VF_CG_TempFields_Percentage_LT SaleofLandBuildLtcgType_TrnsfImmblPrprtyDtls';
/**
 * Two entities with similar fields follow each other. Only the second begins with
 * _FullConsideration and has _CapgainonAssets, so the halves have different lengths, and a
 * position in one can't be derived from the other. A single check of the first entity closes the
 * list.
 */
const OTHER_ASSETS =
  'SaleOnOtherAssets_AquisitCost _ImproveCost _ExpOnTrans _TotalDedn _BalanceCG _ExemptionOrDednUs54Dtls SaleofAssetNA_FullConsideration _AquisitCost _ImproveCost _ExpOnTrans _TotalDedn _BalanceCG _CapgainonAssets _ExemptionOrDednUs54Dtls SaleOnOtherAssets_Temp_Sum';
/**
 * These keys are compared from the first control on, for adding as well as for editing, so a new
 * field may come only after _BalanceCG.
 */
const LISTED = 'Proviso112Applicabledtls_AquisitCost _ImproveCost _ExpOnTrans _TotalDedn _BalanceCG';
/**
 * After _BalanceCG, where LISTED ends, this goes on with two more keys. All eleven belong to
 * NRISecur115AD, which the first key sets.
 */
const OF_INVESTORS =
  'NRISecur115AD_FullValueConsdRecvUnqshr _FairMrktValueUnqshr _FullValueConsdSec50CA _FullConsideration _AquisitCost _ImproveCost _ExpOnTrans _TotalDedn _BalanceCG _LossSec94of7Or94of8 _CapgainonAssets';

// Scripts find these fields by their position on the page, so new fields are added after them.
test.each([
  [
    'part_a_general1_itr7',
    'OrgFirmInfo_StatusOrCompanyType _SubStatus AssesseeName_SurNameOrOrgName OrgFirmInfo_PAN _DateOFFormOrIncorp ReturnFurnishedSec FilingStatus_SecExemptionClaimed ProjectOrInstDtlsFlg ProjectOrInstDtls RegApprUnderITADtls RegApprUnderOthITADtls verification_Fillingsectionfirst IncomeTaxSec verification_Fillingsectionsecond FilingStatus_ReceiptNo _DispOrigRetFiledDate _OrigRetFiledDate _UniqueNumNoticeUs _DispNoticeDateUnderSec _NoticeDateUnderSec _ResidentialStatus JurisdictionResPrevYrDtls ClaimUS9090A91Flg AsseseeRepFlg AssesseeRep_RepName _RepCapacity _RepAddress _RepPAN _RepAadhaar PartnerInFirmFlg PartnerInFirmDtls LEIDtls_LEINumber _ValidUptoDate HeldUnlistedEqShrPrYrFlg HeldUnlistedEqShrPrYrDtls Temp_Unlisted_Equity_Shares_Temp_Check_UES AddtnlBankDetails ForeignBankDetails BankExtrafields_Bankvalidationfield _Banktemp1 _Banktemp2 ReturnFileSec_Temp_RegSecMismatchVI _Temp_RegSecMismatchI _Temp_RegSecMismatchII _Temp_RegSecMismatchIII _Temp_RegSecMismatchIV _Temp_RegSecMismatchV _Temp_RegSecMismatchVIII _Temp_RegSecMismatchIX _Temp_SectionRegistered_I _Temp_SectionRegistered_II _Temp_SectionRegistered_III _Temp_SectionRegistered_IV _Temp_SectionRegistered_V _Temp_SectionRegistered_VI _Temp_SectionRegistered_VIII _Temp_SectionRegistered_IX Temp_Unlisted_Equity_Shares_Temp_UES FilingStatus_Temp_SecReg _TempArraysSectionRegisteredVI _TempArraysSectionRegisteredII _TempArraysSectionRegisteredIV _TempArraysSectionRegisteredV _Temp_SecExeClaimed _Temp1_RegSecExmpClaimed _Temp2_RegSecExmpClaimed RegApprUnderOthITADtls_TempEffectiveDate OrgFirmInfo_Temp_DateOFFormOrIncorp _Temp_DateOFFormOrIncorp_AY BankExtrafields_BankDetailsCheck',
  ],
  ['add_bank_account_itr7', BANK_ACCOUNT],
  ['edit_bank_account_itr7', BANK_ACCOUNT],
  ['add_tds1_itr7', `TDSCreditName ${TDS}`],
  ['edit_tds1_itr7', `TDSCreditName ${TDS}`],
  ['add_tds2_itr7', `TDSCreditName ${TDS_BY_BUYERS}`],
  ['edit_tds2_itr7', `TDSCreditName ${TDS_BY_BUYERS}`],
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
    'Schedule_DA_itr7',
    'YrOfAccumDtls ITRScheduleD_Temp_Total_DA _Temp_Yearwise_SchD_PriorAY _Temp_Yearwise_SchD_2018 _Temp_Yearwise_SchD_2019 _Temp_Yearwise_SchD_2020 _Temp_Yearwise_SchDA_PriorAY _Temp_Yearwise_SchDA_2017 _Temp_Yearwise_SchDA_2018 _Temp_Yearwise_SchDA_2019 _Temp_Yearwise_SchDA_2020',
  ],
  ['schedule_115td_itr7', 'DepositofTaxAccIncDtls TempSchedule115TD_Temp_NetPaybleRefble_round'],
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
    'partb_ti_itr7',
    'TempScheduleIEIVDtls_TempArrayGrossAnnualReceipts TempScheduleIEIIIDtls_TempArrayGovtGrants _TempArrayTotRcptVoluntaryContr ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts PartB_TI_Temp_ExemptionUs10_23Ciiiad _Temp_IncDisallwnExmpUs10_less_than_IE3 _Temp_IE1_greter_zero _Temp_IE2_greater_zero _Temp_8a_toi _Temp_9e_to_J _Temp_9a_to_J _TempExemptionUs10_23A24 _TempMaxExemptionUs13_A _TempTotIncNotPart7And11AbvWithoutBP IncOthThanOwnRaceHorse_Temp_8a_toi _Temp_9e_to_J _Temp_IE1_greter_zero PartB_TI_VcCorpusSec11 VoluntaryContributions_TotIncFromVC _CorpusDonationUS80G _CorpusOtherThan80G PartB_TI_AggregateIncomeUs1112 _AmtEligibleUS111C _ApprovalNo _disp_DateOfApproval _DateOfApproval _IncToBeApplied TIDeductions_TotalDeductions _AmtAppliedtForCharitablePurpose',
  ],
  [
    'partb_ti_B2_itr7',
    `PartB_TI2_TotExemptionUs10_21to29 PartB_TI2_ExemptionUs1021 _ExemptionUs10_23AAA _ExemptionUs10_23B _ExemptionUs10_23D _ExemptionUs10_23DA _ExemptionUs10_23EC _ExemptionUs10_23ED _ExemptionUs10_23EE _ExemptionUs10_23FB _ExemptionUs10_29A _ExemptionUs10_46 _ExemptionUs10_46A _ExemptionUs10_46B _ExemptionUs10_47 _TempExemptionUs10_47 _TotExemptionUs10_23Cto10_47 _ExemptionUs10_23A _ExemptionUs10_23Ciiiab _ExemptionUs10_23Ciiiac _ExemptionUs10_23Ciiiad _ExemptionUs10_23Ciiiae _ExemptionUs10_24 _IncomeChargeable11_3 _ExemptionUs13_A _ExemptionUs13_B _VoluntaryContributions _TotIncNotPart7And11Abv _IncomeFromHP _ProfGainNoSpecBus ShortTerm_TI2_TotalShortTerm CapGain_TI2_SumofCapGains PartB_TI2_TotIncFromOS _GrossIncome _CurrentYearLoss _GrossTotalIncome _IncChargeableTaxSplRates _NetAgricultureIncomeOrOtherIncomeForRate _AggregateIncome _IncChrgbleMaxMarginalRates ${CHECKS_OF_B2_AND_B3} PartB_TI2_TempAggregateIncome`,
  ],
  [
    'partb_ti_B3_itr7',
    `PartB_TI3_TotIncomeForPY _TotExpIncrdInInd ExpToBeDisallowed_ExpFromCorpus _ExpFromLoanOrBorrow _ApplicationOfInc _ExpInContrbtnForm _CapitalExp _AmtDisallowableUExp_ia _AmtDisallowableUSExp_3 _AmtDisallowableUSExp_3A _AnyOtherDisallowance _TotExpToBeDisallowed Additions_IncChargblUs115BBI _IncExpUS11 _IncChargblUS12_2 _IncExp3BSec80G2B _IncExp1BSec80G2B _AnyOthIncNotAllwbleIncAct _TotAdditions PartB_TI3_IncChargeableUs11_4 ProfBusGain_TI3_IncomeFromHP _ProfGainNoSpecBus ShortTerm_TotalShortTerm CapGain_TI3_SumofCapGains _TotalCapGains ProfBusGain_TI3_IncFromOS _TotIncNotPart7And11Abv PartB_TI3_LossesOfCurrYr _TotIncome _IncChargeableTaxSplRates _DonationUs115BC _IncChargblUs115BBI _IncChargblToClause23C ${CHECKS_OF_B2_AND_B3} PartB_TI3_Temp_TotIncomeForPY Additions_Temp_IncExp3BSec80G2B _Temp_TotAdditions PartB_TI3_Temp2_TotExpIncrdInInd _Temp1_TotExpIncrdInInd _Temp_Roundoff_10_for_13 _Temp_TotIncome _Temp_TotIncome_Round`,
  ],
  [
    'partb_tti_itr7',
    'TaxPayableOnTI_TaxAtNormalRates _TaxAtSpecialRates _TaxAtMarginalRate _RebateOnAgricultureInc _TaxPayableOnTotInc ComputationOfTaxLiability_Surcharge25ofSI _SurchargeOnTaxPayable _Surcharge15ofSI_temp _TotalSurcharge _EducationCess _GrossTaxLiability TaxRelief_Section90 _Section91 _TotTaxRelief ComputationOfTaxLiability_NetTaxLiability IntrstPay_IntrstPayUs234A _IntrstPayUs234B _IntrstPayUs234C _LateFilingFee234F _TotalIntrstPay ComputationOfTaxLiability_AggregateTaxInterestLiability TaxesPaid_AdvanceTax _TDS _TCS _SelfAssessmentTax _TotalTaxesPaid TaxPaid_BalTaxPayable Refund_RefundDue _NetTaxPyblOn115TDInc AssetOutsideIndiaFlg Temp_FSI_FSI_Data_Check Temp_FSI_AuthorFounderDtls5percent_mandatory_check Temp_VF_Entity_IA_mandatory Temp_VF_Entity_DA_mandatory TaxPayableOnTI_TempTI TaxRelief_TempVFSection90 _TempVFSection91 ComputationOfTaxLiability_Temp_Surcharge25ofSI PaymentForPartBTTI_NewOthers _TempSurchargeRatio _TempInterestWithout234F _NewInterest _NewEduCess _NewSurcharge _NewBasicTax _NewBSRCode _NewDateOfDeposit _NewSrlNoOfChallan _NewTaxPaid ComputationOfTaxLiability_Temp1_EducationCess _Temp_EducationCess',
  ],
  [
    'schedule_ie_4_itr7',
    'ScheduleIEIVDtls TempScheduleIEIVDtls_Temp_FiveCrore_Cond ScheduleIE_IV_Temp_InVC _SumGrossAnnualReceipts',
  ],
  [
    'schedule_R_ITR7',
    'CorpusOutOfDonation_ClosingBalanceSchJ OtherCorpusReceived_ClosingBalanceSchJ CorpOthThan_ClosingBalanceSchJ CorpusOutOfDonation_Purchase OtherCorpusReceived_Purchase CorpOthThan_Purchase CorpusOutOfDonation_Depreciation OtherCorpusReceived_Depreciation CorpOthThan_Depreciation CorpusOutOfDonation_AnyOtherReason OtherCorpusReceived_AnyOtherReason CorpOthThan_AnyOtherReason CorpusOutOfDonation_ClosingBalance OtherCorpusReceived_ClosingBalance CorpOthThan_ClosingBalance _Temp_BS_A1c_return_null OtherCorpusReceived_Temp_BS_A1b_return_null CorpusOutOfDonation_Temp_BS_A1a_return_null Schedule115TD_Assessed_tax_115TD Schedule115TD_Total_tax_paid_115TD TempSchedule115TD_Temp_115TD_include14days _Temp_NetPaybleRefble _Temp_AccretedIncomeSection115TD _Temp_FMVTotal _Temp_InterestPayable115TE _Temp_115TD_include15days _Temp_NetPaybleRefble_round DepositofTaxAccIncDtls_temp_115td_tax_accreted_income',
  ],
  [
    'schedule_TR_itr7',
    'ScheduleTR ScheduleTR1_TotalTaxPaidOutsideIndia _TotalTaxReliefOutsideIndia _TaxReliefOutsideIndiaDTAA _TaxReliefOutsideIndiaNotDTAA TaxPaidOutsideIndFlg ScheduleTR1_AmtTaxRefunded _AssmtYrTaxRelief _Temp_ArraySumOf90 _Temp_ArraySumOf90A _Temp_AssmtYrTaxRelief',
  ],
  ['accrual_receipt_of_CG_7', GAINS_BY_PERIOD],
  ['edit_accrual_receipt_of_CG_7', GAINS_BY_PERIOD],
  [
    'schedule_BP_itr7',
    'SpecBusinessInc_NetPLFrmSpecBus _AdditionUs28to44DA _DeductUs28to44DA _AdjustedPLFrmSpecuBus SpecifiedInc_Temp_Loss SpecBusinessInc_Temp_AdjustedPLFrmSpecuBus',
  ],
  [
    'Schedule_BP_PageOne_ITR7',
    'BusinessIncOthThanSpec_ProfBfrTaxPL _NetPLFromSpecBus _PLUs35AD IncRecCredPLOthHeadDtls_HouseProperty _CapitalGains _OtherSources _Dividend _OtherThanDividend _Us115BBH BusinessIncOthThanSpec_PLUs44sChapXIIG IncCredPL_FirmShareInc _AOPBOISharInc _OthExempInc OtherExmptIncDtl_OperatingDividendAmt OtherExmptIncDtls IncCredPL_TotExempInc BusinessIncOthThanSpec_Balance ExpDebToPLOthHeads_HouseProperty _CapitalGains _OtherSources _Us115BBH BusinessIncOthThanSpec_TotExpDebPL _ExpExemptInc _AdjustedPL _DepreciationDebited _DepreciationAllowed _AfterDepreciation',
  ],
  ['PartA_BS_itr7', 'SourcesOfFund_TotSourceFund ApplicationOfFunds_TotalApplicationOfFunds'],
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
  [
    'Schedule_OS_ITR7',
    `IncFrmLottery_Temp_SumOfAllQuaters _Temp_dtaa _Temp_2a ScheduleOS_TempForExem23A23FB_TotOthSrcNoRaceHorse ScheduleOS_TempForExem23A23FB_IncChargeableFrmOthSrc OthersGrossDtls_Temp_NonResident NRIDTAADtlsSchOS_Temp_486 DividendDTAA_Temp_486 DividendIncUs115BBDA_Temp_486 IncOthThanOwnRaceHorse_Temp1_BalanceNoRaceHorse Deductions_Temp_TotDeductions SpecifiedBusIncome_Temp_IncOfCurYrUnderThatHead SpeculationIncome_Temp_IncOfCurYrUnderThatHead SpecifiedBusIncome_TempC33LessTempB27LessA21 Deductions_Temp_IntExp57 IncFromOwnHorse_Temp_BalanceOwnRaceHorse ScheduleOS_Temp_TotOthSrcNoRaceHorse NRIDTAADtlsSchOS1_Temp_DividendGross _Temp_InterestGross _Temp_RentFromMachPlantBldgs _Temp_Tot562x ScheduleOS_Temp_IncChargeableFrmOthSrc_1 _Temp_FieldsRelatedOf1InTable2e IncOthThanOwnRaceHorse_GrossIncChrgblTaxAtAppRate OthersIncDtlOS OthersGrossDtls PTIOthersGrossDtls NRIDTAADtlsSchOS Deductions_Expenses _Depreciation _UsrIntExp57 _IntExp57 _TotDeductions IncOthThanOwnRaceHorse_AmtNotDeductibleUs58 _ProfitChargTaxUs59 _BalanceNoRaceHorse ScheduleOS_TotOthSrcNoRaceHorse IncFromOwnHorse_Receipts _DeductSec57 _AmtNotDeductibleUs58 _ProfitChargTaxUs59 _BalanceOwnRaceHorse ${RECEIPTS.join(' ')} DividendDTAA_Temp_AllDtaaFeilds IncFrmOnGames_Temp_2aii _Temp_SumofallQuaters _Temp_2aii_dtaa DividendDTAA_Temp_TRC_based DividendIncUs115BBDA_Temp_all_feilds _Temp_486_1 DividendIncUs115A1aA_Temp_SumofallQuaters _Temp_TRC_based DividendIncUs115A1ai_Temp_SumofallQuaters _Temp_TRC_based DividendIncUs115AC_Temp_SumofallQuaters _Temp_TRC_based DividendIncUs115AD1iDiv_Temp_SumofallQuaters _Temp_TRC_based _Temp_2c_5AD1iDiv_sum_dtaa _Temp_2d_PTI_5AD1iDiv_sum_dtaa DividendIncUs115AC_Temp_2c_5AC1abD_sum_dtaa _Temp_2d_PTI_5AC1abD_sum_dtaa DividendIncUs115A1ai_Temp_2c_5A1ai_sum_dtaa _Temp_2d_PTI_5A1ai_sum_dtaa IncFrmLottery_Temp_Autopopulate IncFrmOnGames_Temp_Autopopulate DividendIncUs115BBDA_Temp_Autopopulate DividendIncUs115A1ai_Temp_Autopopulate DividendIncUs115AC_Temp_Autopopulate DividendIncUs115AD1iDiv_Temp_Autopopulate DividendIncUs115A1aA_Temp_Autopopulate DividendDTAA_Temp_Autopopulate DividendIncUs115A1aA_Temp_2c_5A1aA_sum_dtaa _Temp_2d_PTI_5A1aA_sum_dtaa DividendIncUs115AD1iDiv_Temp_2c_2d_5AD1iDiv_PTI_5AD1iDiv_sum DividendIncUs115A1aA_Temp_2c_2d_5A1aA_PTI_5A1aA_dtaa _Temp_2c_2d_5A1aA_PTI_5A1aA DividendIncUs115A1ai_Temp_2c_2d_5A1ai_PTI_5A1ai_sum DividendIncUs115AC_Temp_2c_2d_5AC1abD_PTI_5AC1abD_sum`,
  ],
  [
    'Add_Income_Special_OS_ITR7',
    'NRIDTAADtlsSchOS NRIDTAADtlsSchOS1_Temp_DTAAamt1 DividendDTAA_Temp_486 OthersGrossDtls PTIOthersGrossDtls',
  ],
  [
    'Edit_Income_Special_OS_ITR7',
    'NRIDTAADtlsSchOS DividendDTAA_Temp_486 OthersGrossDtls PTIOthersGrossDtls TaxAccmltdBalRecPFDtls',
  ],
  [
    'Add_info_receipt_OS_ITR7',
    `${BY_PERIOD} DividendIncUs115BBDA_Temp_all_feilds _Temp_1a_dtaa _Temp_1a _Temp_dtaa IncFrmLottery_Temp_SumOfAllQuaters _Temp_2a _Temp_dtaa DividendDTAA_Temp_AllDtaaFeilds _Temp_TRC_based`,
  ],
  ['edit_info_receipt_OS_ITR7', BY_PERIOD],
  ['Schedule_House_Property_ITR7', 'PropertyDetails ScheduleHP_PassThroghIncome ScheduleHP_Temp_sumofHP'],
  ['Add_house_property_ITR7', HOUSE],
  ['edit_house_property_itr7', HOUSE],
  [
    'capital_assets_sold_itr7',
    'Proviso112Applicabledtls_AquisitCost _ImproveCost _ExpOnTrans NRISecur115AD_FairMrktValueUnqshr _FullValueConsdSec50CA _AquisitCost _ImproveCost _ExpOnTrans LongTermCapGain_PassThrIncNatureLTCG _TotalLTCG DeducClaimInfo_TotDeductClaim InLtcg10Per_CurrYearIncome InLtcg20Per_CurrYearIncome VF_CG_TempFields_Temp_54EC VF_CG_TempFields_Temp_54G VF_CG_TempFields_Temp_54GA VF_CG_TempFields_Temp_54D VF_CG_TempFields_Total_54EC_ded VF_CG_TempFields_Total_54D_ded VF_CG_TempFields_Total_54G_ded VF_CG_TempFields_Total_54GA_ded CGPartETemp_temp_B4c CGPartETemp_temp_B7c CGPartETemp_temp_B11a1 CGPartETemp_temp_B11a2 CGPartETemp_temp_B5 CGPartETemp_Temp_StclSetoff15Per _Temp_StclSetoff30Per _Temp_StclSetoffAppRate _Temp_StclSetoffDTAARate _Temp_LtclSetOff10Per _Temp_LtclSetOff20Per _Temp_LtclSetOffDTAARate InLossSetOff_Temp_DTAA_A1e _Temp_DTAA_A2c _Temp_DTAA_A3e_115AD _Temp_DTAA_A3e_111A _Temp_DTAA_A4a _Temp_DTAA_A3iie _Temp_DTAA_A3ie _Temp_DTAA_A4b _Temp_DTAA_A5e _Temp_DTAA_A6g _Temp_DTAA_A7 _Temp_DTAA_A8a _Temp_DTAA_A8aii _Temp_DTAA_A8b _Temp_DTAA_A8c _Temp_DTAA_B1e _Temp_DTAA_B2e _Temp_DTAA_B3e _Temp_DTAA_B4ie _Temp_DTAA_B5c _Temp_DTAA_B6c _Temp_DTAA_B7i _Temp_DTAA_B7ii _Temp_DTAA_B7iii _Temp_DTAA_B7iv _Temp_DTAA_B8c _Temp_DTAA_B9c _Temp_DTAA_B9f _Temp_DTAA_B10e _Temp_DTAA_B11a1 _Temp_DTAA_B11a2 _Temp_DTAA_B11b SaleofLandBuildStcgType SaleofLandBuildLtcgType EquityMFonSTT NRIOnSec112and115Dtls ShortTermCapGain_UnutilizedCgPrvYrDtls LongTermCapGain_UnutilizedCgPrvYrDtls ShortTermCapGain_NRIDTAADtls LongTermCapGain_NRIDTAADtls DeducClaimDtlsUs54D DeducClaimDtlsUs54EC DeducClaimDtlsUs54G DeducClaimDtlsUs54GA',
  ],
  [
    'Schedule_CG_Long_Term_itr7',
    `SaleofLand_Disp_DateOfPurchase SaleofLand_DateOfPurchase SaleofLand_Disp_DateOfSale SaleofLand_DateOfSale SaleofLand_Temp_DOM ${LAND} CG_Preview_Temp_STCGshare CG_Preview_Temp_LTCGshare`,
  ],
  ['Edit_Long_Term_itr7', `SaleofLand_DateOfPurchase SaleofLand_DateOfSale SaleofLand_Temp_DOM ${LAND}`],
  ['Schedule_CG_Sale_Of_Assets_7', OTHER_ASSETS],
  ['Sch_CG_Sale_Of_Assets_edt_7', OTHER_ASSETS],
  ['Sch_CG_Listed_Securities_7', LISTED],
  ['Edit_Listed_Securities_7', LISTED],
  ['Sch_CG_Securities_By_FII_7', OF_INVESTORS],
  ['Edit_Securities_By_FII_7', OF_INVESTORS],
  ['Sch_CG_Shares_Or_Debentures_7', 'NRIProvisoSec48_BalanceCG'],
  ['Edit_Shares_Or_Debentures_7', 'NRIProvisoSec48_BalanceCG'],
  ['Add_details_to_Schedule_VDA_ITR7', 'ScheduleVDADtls_DateOfAcq _HeadOfIncome'],
  ['Edit_details_to_Schedule_VDA_ITR7', 'ScheduleVDADtls_DateOfAcq _HeadOfIncome'],
  [
    'preview_schedule_general_itr7',
    'OrgFirmInfo_SubStatus ReturnFurnishedSec ProjectOrInstDtls RegApprUnderITADtls RegApprUnderOthITADtls IncomeTaxSec ResidentialStatus ClaimUS9090A91Flg AsseseeRepFlg PartnerInFirmFlg PartnerInFirmDtls HeldUnlistedEqShrPrYrFlg HeldUnlistedEqShrPrYrDtls ActivityNature2_15 ActivityRendering2_15 AggAnnualRecptsofInst ChangeInActivitiesDuringYr FreshRegSec12A FreshRegGrantedUs12AA FirstReturnFlag SecPrivisoSec10of23COr130f10Flag Clause15Sec2ProvisioFlag SubClauseiSec12AViolateFlag SubClauseiiSec12AViolateFlag SubSec1Sec12AViolateFlag LiableSec44ABflg AuditDetails LiableAnyOthThnINTActflg LiableAnyOthThnINTActDetails PartnerOrMemberInfo AuthorFounderDtls5percent AuthorFounderDtls5percentNonInd ContributionUs13_3bDtls ContributionHUFDtls',
  ],
  [
    'preview_schedule_et_itr7',
    'BooksOfAccMaintained VoluntaryContribution RecordsMaintainedWithPAN AccountsAudited ReportAsPerRule17CA',
  ],
  [
    'preview_schedule_la_itr7',
    'RegisterUS29A ECIRecognizedFlag BooksOfAccMaintained AccountsAudited ReportUs29 VoluntaryContribution VoluntaryContributionElecBond DonExceElectoralBond',
  ],
  [
    'preview_schedule_oa_itr7',
    'IncUnHeadBPFlag NatureOfBusiness MethodOfAcct ChangeInAcctMethFlg ChngStockValMetFlg',
  ],
  [
    'preview_schedule_cg_itr7',
    'SaleofLandBuildStcgType SaleofLandBuildStcgType_TrnsfImmblPrprtyDtls EquityMFonSTT UnutilizedStcgFlag ShortTermCapGain_UnutilizedCgPrvYrDtls ShortTermCapGain_NRIDTAADtls SaleofLandBuildLtcgType SaleofLandBuildLtcgType_TrnsfImmblPrprtyDtls NRIOnSec112and115Dtls UnutilizedLtcgFlag LongTermCapGain_UnutilizedCgPrvYrDtls LongTermCapGain_NRIDTAADtls DeducClaimDtlsUs54D DeducClaimDtlsUs54EC DeducClaimDtlsUs54G DeducClaimDtlsUs54GA',
  ],
  ['preview_schedule_ie2_itr7', 'AnyIncomeTaxable HPIncome BPIncome CGIncome OSIncome'],
  [
    'preview_schedule_partb_tti_itr7',
    'BankDtlsFlag AddtnlBankDetails ForeignBankDetails AssetOutsideIndiaFlg',
  ],
  ['preview_schedule_tr_itr7', 'ScheduleTR TaxPaidOutsideIndFlg'],
  [
    'preview_pl_139_8a_itr7',
    'PreviouslyFiledForThisAY PreviouslyFiledForThisAY_139_8A LaidOutIn_139_8A UpdatingInc UpdatedReturnDuringPeriod UnabsorbedDepreciation UnabsorbedDepreciationYearDtls',
  ],
])('scripts find the controls of %s at their positions', (name, positions) => {
  const keys = keysOf(positions);
  // Object.keys returns such names in the order in which they were added, so this compares
  // positions and not just presence. Only as many controls as the list has are looked at: with
  // three keys, a fourth control may be anything, but one that is inserted, missing or swapped
  // among the first three fails the test.
  expect(Object.keys(open(name).form.controls).slice(0, keys.length)).toEqual(keys);
});

// The rows of a table have an order of their own, which may differ from that of the dialog.
// TDSCreditName is the first control in the dialogs but follows the listed keys in a row, and a
// row of TCSSalaryDtls lacks the two checks for claimed TDS that the dialog has.
test.each([
  ['taxes_paid_itr7', 'TDSOthThanSalaryDtls', `${TDS} TDSCreditName`],
  ['taxes_paid_itr7', 'TDS3onOthThanSalDtls', `${TDS_BY_BUYERS} TDSCreditName`],
  [
    'taxes_paid_itr7',
    'TCSSalaryDtls',
    `${TCS_ROW} _Temp_Sum_5_6 _Temp_Sum_5_6ii TDSOthThanSalaryDtls_Temp_AmtCarriedFwd TCSCreditName`,
  ],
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
  // newRow builds the group for one row without opening a dialog, and its controls are compared
  // like those of a page. Further keys may follow the listed ones.
  expect(Object.keys(open(name).newRow(table).controls).slice(0, keys.length)).toEqual(keys);
});

// Each line of this schedule can have several controls that differ only in their ending, so the
// test compares the order of the lines and not that of the single controls.
test('scripts find the lines of Schedule A at their positions', () => {
  // These names are not expanded by keysOf. An underscore inside them, as in
  // DonationsOthCorpus_us_23C or TotalC_Temp_C7, is simply part of the name, and none of them is a
  // short key.
  const lines =
    'OtherThanCorpus DonationsOthCorpus_us_23C Religious ReliefOfPoor Educational Yoga MedicalRelief PreservationOfEnvrmnt PreservationOfMonuments GeneralPublicUtility ApplicationUnder1to9Above CostOfAssetExpUS111A TotalA TotalB DonationOtherThanTrust DonationTowardsOtherThanCorpus DonationNotSameObject DonationToAnyPerson ApplicationOutSideIndia ApplicationOutSideIndiaNotObtained AppliedBeyondObject AnyOthrDisallowableExpenditure IncDerFrmPrprty IncAccumulatedEarlierYr IncDeemdPrcdngYr IncOfEarlierYrUpto15Per Corpus BorrowedFund OthersIncDtls TotAmtAppDrngPrvYr AmountNotPaidPY AmountPaidPY TotalAmt TotalC_Temp_C7 ScheduleER_Temp1_TotAmtAppDrngYrRevAcc ScheduleER_Temp_ExpNotAllowedApplication AnyOther_Temp_OthersIncDtls_OthRevAmount AnyOther_Temp_OthersIncDtls_OthCapAmount'.split(
      ' ',
    );
  // Removes the ending that names the column, and only at the very end of the key:
  // Religious_Revenue and Religious_Capital would both become Religious. Keys with another ending
  // are kept whole, so the checks at the end of the list are compared under their full names.
  const found = Object.keys(open('schedule_A_itr7').form.controls).map((key) =>
    key.replace(/_(Revenue|Capital|Total)$/, ''),
  );
  // A Set keeps each name where it first occurred, so a line counts by its first control, and the
  // order of the columns within it plays no part. Lines after the listed ones are allowed.
  expect([...new Set(found)].slice(0, lines.length)).toEqual(lines);
});

// Here the end of the form is fixed instead of its beginning. Four of the pages, such as
// capital_assets_sold_itr7 and Edit_Long_Term_itr7, are also in the first table of this file. On
// these a new field has to go between the two listed parts: after the keys there and before the
// checks here.
test.each([
  [
    'Add_info_receipt_OS_ITR7',
    'DividendIncUs115BBDA_Temp_All115BBDA_Compared_WithQuarterlyDetails _Temp_115BB_Dtaa _Temp_115BBInc_LessDtaa _Temp_SumOfAllQuaters_1 _Temp_115BB_Compared_WithQuarterlyDetails',
  ],
  ['capital_assets_sold_itr7', 'IncomeVDA_Temp_9E_ST_LT_SUM'],
  ['Edit_Long_Term_itr7', 'CG_Preview_Temp_STCGshare CG_Preview_Temp_LTCGshare'],
  ['Schedule_CYLA_itr7', 'STCGDTAARate_Temp_CYLAsetoff ScheduleCYLA_CYLAEditFlag'],
  [
    'edit_schedule_115td',
    'TempSchedule115TD_Temp_NetPaybleRefble_round DepositofTaxAccIncDtls_TempDateDep Schedule115TD_Event',
  ],
  ['Schedule_BP_PageOne_ITR7', 'IncCredPL_Temp_OthExempInc'],
  ['Edit_App_of_Funds_BS_ITR7', 'ApplicationOfFunds_Temp_ApplicationOfFundsUS11_5'],
])('the form of %s ends with the checks that scripts find there', (name, positions) => {
  const keys = keysOf(positions);
  // The negative start counts from the end, so the last listed key must also be the last control
  // of the page. The list can't be empty, since splitting a string at a space gives at least one
  // part; a start of zero would otherwise return all controls.
  expect(Object.keys(open(name).form.controls).slice(-keys.length)).toEqual(keys);
});

/**
 * Gives the nine keys for one row taxed under a treaty. The table's own name contains an
 * underscore, but only the last part is cut off: ShortTermCapGain_NRIDTAADtls_DTAAamt leaves
 * ShortTermCapGain_NRIDTAADtls, so all nine get the same prefix. The key that follows the result
 * in a list has to be a full one.
 */
const treatyRow = (table: string) =>
  `${table}_DTAAamt _ItemNoincl _CountryCodeExcludingIndia _DTAAarticle _RateAsPerTreaty _TaxRescertifiedFlag _ApplicableRate _SecITAct _RateAsPerITAct`;

// Most of these lists also name neighbours that are not fields of the row. For CoOwners the share
// of the assessee comes before the four fields, and the list itself and its check come after them.
// This fixes the place of the fields within the page as well as their order.
test.each([
  [
    'Add_house_property_ITR7',
    'CoOwners',
    'PropertyDetails_AssessePercentShareProp CoOwners_NameCoOwner CoOwners_PAN_CoOwner CoOwners_Aadhaar_CoOwner CoOwners_PercentShareProperty CoOwners CoOwners_TempCoownerarray',
  ],
  [
    'Add_Income_Special_OS_ITR7',
    'NRIDTAADtlsSchOS',
    'NRIDTAADtlsSchOS_DTAAamt _NatureOfIncome _CountryCode _DTAAarticle _RateAsPerTreaty TaxRescertifiedFlag NRIDTAADtlsSchOS_ItemNoincl _RateAsPerITAct _ApplicableRate _maxLimitAmount _Temp_ItemNoincl NRIDTAADtlsSchOS NRIDTAADtlsSchOS1_Temp_DTAAamt1 DividendDTAA_Temp_486',
  ],
  [
    'schedule_j_itr7',
    'ScheduleJVoluntaryContributionDtls',
    'ScheduleJVoluntaryContributionDtls_NameAndAddress _ValueOfContribution _AmountAppliedObj',
  ],
  ['Schedule_OA_itr7', 'NatureOfBusiness', 'NatureOfBusiness_Code _TradeName1'],
  [
    'cg_STCGandLTCG_7',
    'ShortTermCapGain_NRIDTAADtls',
    `${treatyRow('ShortTermCapGain_NRIDTAADtls')} TempFields_Temp_B1e`,
  ],
  [
    'Edit_cg_STCGandLTCG_7',
    'LongTermCapGain_NRIDTAADtls',
    `ShortTermCapGain_TotalAmtTaxUsDTAAStcg ${treatyRow('LongTermCapGain_NRIDTAADtls')} LongTermCapGain_NRIDTAADtls LongTermCapGain_TotalAmtNotTaxUsDTAALtcg`,
  ],
])(
  'on %s scripts find what is asked for a row of %s where the form asks for it',
  (name, table, positions) => {
    const page = open(name);
    // The fields of a row join the controls of the page when a row is added, so this has to happen
    // before the keys are read. The table is looked up by its name among the tables of the page.
    page.tables.find((one) => one.name === table)!.add();
    const keys = keysOf(positions);
    const found = Object.keys(page.form.controls);
    // The block may begin anywhere on the page, so the first listed key serves as an anchor. If it
    // is missing, the slice can't contain it, and the comparison fails.
    const first = found.indexOf(keys[0]);
    // The keys have to follow each other without a gap. A control that gets between two of them
    // fails the test, while changes before or after the block do not matter.
    expect(found.slice(first, first + keys.length)).toEqual(keys);
  },
);

// The check is declared at one place of the page, but its control has to come after those of the
// other checks. The test looks at the direct neighbour, so it doesn't depend on how many fields
// the page has.
test('a check that is told further up closes its page', () => {
  const keys = Object.keys(open('parta_general2_itr7').form.controls);
  const check = keys.indexOf('OtherDetailsUs2_15_Temp_PercntAnyTrade');
  // If the check were missing, its index would be -1, and the key before it would be undefined,
  // which fails here too.
  expect(keys[check - 1]).toBe('OtherDetailsFor7_Temp_OtherDetailsFor7');
});

// A null in the expected rows has to be found as null: a key that is missing from the row fails
// the test. The last case shows that an empty row is not always blank, since the relief begins
// with section 90.
test.each([
  ['schedule_i_itr7', 'ScheduleI', { ITRScheduleI_TotAmountAccumlated: null }],
  ['schedule_j_itr7', 'ScheduleJUs11_5Dtls', { ScheduleJUs11_5_TotalInvestmentAmt: null }],
  [
    'schedule_TR_itr7',
    'ScheduleTR',
    { ScheduleTR_TaxIdentificationNo: null, ScheduleTR_ReliefClaimedUsSection: '90' },
  ],
])('%s gives scripts an empty row of %s with what it begins with', (name, table, row) => {
  // The name of the member is formed from the table, so ScheduleI is asked for through
  // ScheduleIFields. It returns a group, whose value is compared only in the keys given, and other
  // fields of the row may hold anything.
  expect(forScripts(name)[`${table}Fields`]()).toMatchObject({ value: row });
});

// This page is asked for the rows of a list through a member named after the list, and must give
// one group for each row of the return.
test('scripts find the rows of a list that are entered elsewhere', () => {
  const rows = forScripts('parta_general2_itr7').getControls_AuditDetails() as Group[];
  const { AuditDetails } = formData;
  // The rows are compared with the master copy, not with the state of the page. Two arrays match
  // only if they have the same length and order, while a group may hold more keys than the row in
  // the return.
  expect(rows.map(({ value }) => value)).toMatchObject(AuditDetails as Row[]);
  // Two empty lists would match as well, so this makes sure that the trust has at least one audit
  // and that the comparison above has shown something.
  expect(rows).not.toEqual([]);
});

// A review only shows answers, so an error on it has to say where the answer can be given. This
// follows one required answer from its removal to the page and key that the field names as its
// cure.
test('a missing answer holds a review that is to be valid, and is given on another page', () => {
  const page = open('preview_schedule_general_itr7');
  // Only the clone that open has put into the state is changed, so the answer is still there for
  // the other tests.
  state.formData.ReturnFurnishedSec = null;
  // The page was built while the answer was still present. Loading the data again brings the null
  // into its form before it is validated.
  page.loadPageData();
  // Leaving is refused and returns false, because the mode "validated" demands a valid form. The
  // tests below use "saved" and get true.
  expect(page.leave('preview_schedule_vc_itr7', 'validated')).toBe(false);
  const wrong = page.form.all.filter(({ valid }) => !valid);
  // The whole list is compared, so the missing answer has to be the only error on the review. This
  // also shows that the trust's other answers are valid there.
  expect(wrong.map(({ field }) => field.cure)).toEqual([
    { page: 'part_a_general1_itr7', key: 'ReturnFurnishedSec' },
  ]);
});

test('a review leaves the return as it is, also where a script has it saved', () => {
  // All read-only pages are collected by their flag and not by their names, so a new review is
  // tested without being listed here. The other files don't have to be pages: the cast only allows
  // the flag to be read.
  const reviews = Object.values(files).filter((data) => (data as PageData).readOnly) as PageData[];
  // This starts a fresh return and saves it once before the snapshot is taken. Anything that the
  // first saving adds to the return is then part of the snapshot and isn't mistaken for a change
  // by a review.
  open('preview_schedule_vc_itr7').leave('', 'saved');
  // It has to be a copy. With a mere reference both sides of the comparison would be the same
  // object, and a changed return would go unnoticed.
  const saved = structuredClone(state.formData);
  for (const review of reviews) {
    // The page is built directly and not with open, which would start the return anew and wipe out
    // what an earlier review had changed. So all reviews work on the same return, one after the
    // other.
    expect(new ReturnPage(review).leave('', 'saved')).toBe(true);
    // Comparing inside the loop stops at the first review that changes something. A key that is
    // merely added with the value undefined does not count as a difference for toEqual.
    expect(state.formData).toEqual(saved);
  }
});

// In the return each sale has its own list of buyers, but the review has a single control for all
// of them.
test('the review of the gains lists the buyers of all sales together', () => {
  const name = 'SaleofLandBuildLtcgType_TrnsfImmblPrprtyDtls';
  const page = open('preview_schedule_cg_itr7');
  const buyers = ['Asha', 'Ravi', 'Meera'].map((buyer) => ({ [`${name}_NameOfBuyer`]: buyer }));
  // One sale gets two buyers and the other gets the third. The sales are set after the page was
  // opened, and it isn't loaded again, so the value of the control has to follow the state.
  state.formData.SaleofLandBuildLtcgType = [{ [name]: buyers.slice(0, 2) }, { [name]: buyers.slice(2) }];
  // The lists are joined in the order of the sales: Asha and Ravi from the first, then Meera from
  // the second. A list for each sale, or only the buyers of the first, would fail.
  expect(page.form.controls[name].value).toEqual(buyers);
});
