/*
 * Lists, for each tax helper named here, the keys of the return that it reads by itself, so that a
 * change in such a key can reach formulas whose text names the helper but not the key. Small
 * groups of keys are combined into larger ones, and the exported map assigns them to helpers. The
 * test of the return calls each listed helper and compares what it reads with its list, so a key
 * too many fails as well as a key too few.
 */
import { PERIODS } from './periods';

/**
 * The fields that tax helpers read from an ITR-7 return in addition to their arguments. Formulas that call a helper are
 * computed after these fields, and recomputed when one of them changes.
 */
const PAYMENTS = ['TaxPayment_DateDep', 'TaxPayment_Amt'];
const DEPOSITS = ['DepositofTaxAccIncDtls_DateDep', 'DepositofTaxAccIncDtls_Amount'];
const SECTION = ['ReturnFileSec_IncomeTaxSec'];
const DUE_DATE = [
  'OrgFirmInfo_StatusOrCompanyType',
  'AuditDetails_AuditedSection',
  'LiableSec44ABflg',
  'LiableAnyOthThnINTActflg',
  'PartnerInFirmFlg',
  'PreviouslyFiledForThisAY_139_8A',
];
const FILED_ON = [...SECTION, 'verification_Date', 'FilingStatus_OrigRetFiledDate'];
/**
 * One key separates what firstFiled reads from what dateOfFiling reads.
 */
const FILING = [...FILED_ON, 'Applicable_139_8A_OrigRetFiledDate'];
const WHO_FILES = [
  'ReturnFurnishedSec',
  'AssetOutsideIndiaFlg',
  'FilingStatus_ResidentialStatus',
  'SplCodeRateTax_SectionCode',
  'SplCodeRateTax_SplRateInc',
  'SplCodeRateTax_SplRateIncTax',
  'NRIDTAADtlsSchOS_ItemNoincl',
  'NRIDTAADtlsSchOS_AmtAtTreatyRate',
  'NRIDTAADtlsSchOS_RateAsPerITAct',
  'TaxesPaid_TDS',
];
const SHARES = ['PropertyDetails_AsseseeShareProperty', 'PropertyDetails_CoOwners_PercentShareProperty'];
/**
 * Gives one key per entry of PERIODS, so a new period extends the lists of both helpers that use
 * it.
 */
const byPeriods = (entity: string) => PERIODS.map((period) => `${entity}_${period}`);
/**
 * The three groups share no key: six for the due date, four for the filing and two for the
 * payments.
 */
const INTEREST = [...DUE_DATE, ...FILING, ...PAYMENTS];

/**
 * The names must be those of existing helpers, since the test looks each one up and calls it.
 */
export const READ_BY_HELPERS = new Map<string, string[]>(
  Object.entries({
    getFilingStatus_val: SECTION,
    isNewTaxRegime: ['FilingStatus_NewTaxRegime'],
    dueDateOfReturn: DUE_DATE,
    dateOfFiling: FILED_ON,
    firstFiled: FILING,
    isFiledLate: [...DUE_DATE, ...FILING],
    additionalTaxRate: FILED_ON,
    feeForLateFiling: [...DUE_DATE, ...FILING, ...WHO_FILES],
    inti: INTEREST,
    init_FY21_22: INTEREST,
    init_FY21_22_234B: INTEREST,
    get234a_interset: INTEREST,
    get234b_interset: INTEREST,
    get234a_interset_FY21_22: INTEREST,
    get234b_interset_FY21_22: INTEREST,
    interest234A: [...DUE_DATE, ...FILING],
    interest234B: [...DUE_DATE, ...FILING],
    settledCharges: [...DUE_DATE, ...FILING],
    setValuesTo234c_FY21_22: PAYMENTS,
    setTaxPaymentsForAllItrs: PAYMENTS,
    getTotalPaymentsInDueMonthFrom1stToGivenDate: PAYMENTS,
    getTotalPaymentsInDueMonthFromMiddleToEndDate: PAYMENTS,
    ITR5And6calcAdvanceTax: PAYMENTS,
    ITR5And6calTcsTdsAndRelief: ['TaxesPaid_TDS', 'TaxesPaid_TCS', 'TaxRelief_TotTaxRelief'],
    ITR5And6calcTaxValueOn115BBDA: byPeriods('DividendIncUs115BBDA'),
    ITR5And6calcTaxValueOn115BB: byPeriods('IncFrmLottery'),
    specificTOHPRetification: SHARES,
    AssignRemainingPerToParentFeild: SHARES,
    itr7115TDPaymentsHandler: DEPOSITS,
    calculate115TDIntersetPayable: DEPOSITS,
  }),
);
