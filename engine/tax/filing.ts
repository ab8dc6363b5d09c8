import { days, dueDates, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { dayAfter, readStoredDate } from '../date-reader';
import { getFormData } from '../form-data';
import { getNumber, percent, sumOf } from '../numbers';
import { rowsOf } from '../tables';
import { roundToTen } from './income-tax';
import { getFilingStatus_val, getResidentialStatus } from './status';
import { STATUS } from './status-codes';

/** The code of a return that is filed after the delay was condoned (section 119(2)(b)). */
const CONDONED = 20;
/** The code of an updated return (section 139(8A)). */
const UPDATED = 21;

/** The due dates of the return and of its tax for an earlier year. Without them, those of this year are used. */
export interface FilingDates {
  dueDates: typeof dueDates;
  lastDayOfAdvanceTax: string;
}

const answer = (context: ReturnContext, key: string) => getFormData(context, key, true);

const hasStatus = (context: ReturnContext, code: string) =>
  String(answer(context, 'OrgFirmInfo_StatusOrCompanyType')) === code;
const isLocalAuthority = (context: ReturnContext) => hasStatus(context, STATUS.localAuthority);
const isCompany = (context: ReturnContext) => hasStatus(context, STATUS.company);

/**
 * Whether the later due date applies because the person is a partner in an audited firm (Explanation 2 to section
 * 139(1)). He must also state that his earlier return was filed in time.
 */
const isInTimeAsPartner = (context: ReturnContext) =>
  answer(context, 'PartnerInFirmFlg') === 'Y' && answer(context, 'PreviouslyFiledForThisAY_139_8A') === '1';

/** The due date of the return, which depends on who files it and on the audits that he needs (section 139(1)). */
export function dueDateOfReturn(context: ReturnContext, dates?: FilingDates): Date {
  const isAudited = ['LiableSec44ABflg', 'LiableAnyOthThnINTActflg'].some(
    (question) => answer(context, question) === 'Y',
  );
  const isTransferPricing = rowsOf(context, 'AuditDetails').some(
    (audit) => audit.AuditDetails_AuditedSection === '92E',
  );
  const { withoutAudit, audited, transferPricing } = dates?.dueDates ?? dueDates;
  const due = isAudited || isCompany(context) || isInTimeAsPartner(context) ? audited : withoutAudit;
  return readStoredDate(isTransferPricing ? transferPricing : due)!;
}

/**
 * The day on which the return is filed: the date of its verification or, if that is missing, today. A verification date
 * that is not later than the previous return was copied from that return, so it is ignored. An updated return can be
 * filed only after the last day for late and revised returns, so an earlier date is ignored too.
 */
export function dateOfFiling(context: ReturnContext): Date {
  const signed = readStoredDate(answer(context, 'verification_Date'));
  const section = getFilingStatus_val(context);
  const key = dateOfEarlierReturn(section);
  const earlier = readStoredDate(
    section === UPDATED ? days.lastForLateAndRevised : key && answer(context, key),
  );
  const isOfEarlier = signed && earlier && signed < dayAfter(earlier);
  return signed && !isOfEarlier ? signed : context.now();
}

/**
 * The key under which the return holds the date of the original return; undefined if this return is the original one.
 * The key depends on the section under which this return is filed.
 */
function dateOfEarlierReturn(section: number): string | undefined {
  if (section === UPDATED) return 'Applicable_139_8A_OrigRetFiledDate';
  // Codes 13 to 18: a return after a notice, a revised one, or one with its defects corrected
  const followsAnother = (section >= 13 && section <= 18) || section === CONDONED;
  return followsAnother ? 'FilingStatus_OrigRetFiledDate' : undefined;
}

/** The day on which a return for this year was first filed: this one or an earlier one (section 234A(3)). */
export function firstFiled(context: ReturnContext): Date {
  const key = dateOfEarlierReturn(getFilingStatus_val(context));
  return (key && readStoredDate(answer(context, key))) || dateOfFiling(context);
}

export const isFiledLate = (context: ReturnContext): boolean =>
  firstFiled(context) >= dayAfter(dueDateOfReturn(context));

/**
 * Matches the codes of dividends, interest, royalty and technical fees under section 115A(1), both received directly
 * and passed through by a fund ("PTI").
 */
const UNDER_115A = /^(PTI_)?5A1/;

/**
 * The incomes under section 115A(1) with their tax at the rates of that section. Incomes under a treaty are in a table
 * of their own.
 */
const incomesUnder115A = (context: ReturnContext) =>
  [
    ...rowsOf(context, 'SplCodeRateTax').map((row) => ({
      code: row.SplCodeRateTax_SectionCode,
      income: getNumber(row.SplCodeRateTax_SplRateInc),
      tax: getNumber(row.SplCodeRateTax_SplRateIncTax),
    })),
    ...rowsOf(context, 'NRIDTAADtlsSchOS').map((row) => ({
      code: row.NRIDTAADtlsSchOS_ItemNoincl,
      income: getNumber(row.NRIDTAADtlsSchOS_AmtAtTreatyRate),
      tax: percent(row.NRIDTAADtlsSchOS_AmtAtTreatyRate, row.NRIDTAADtlsSchOS_RateAsPerITAct),
    })),
  ].filter(({ code }) => UNDER_115A.test(String(code)));

/**
 * Section 115A(5): a non-resident need not file if he has no other income and tax was deducted at the rates of that
 * section or more. The subsection names only returns under section 139(1), but returns under section 139(4A) to (4D)
 * are treated as such, so they are covered too.
 */
function isSettledAtSource(context: ReturnContext, incomeBeforeExemption: unknown): boolean {
  const deducted = getNumber(answer(context, 'TaxesPaid_TDS'));
  const incomes = incomesUnder115A(context);
  return (
    getResidentialStatus(context) === 'NRI' &&
    incomes.length > 0 &&
    getNumber(incomeBeforeExemption) <= sumOf(incomes.map(({ income }) => income)) &&
    // The deducted tax was rounded, so a difference that rounds to 0 is ignored.
    roundToTen(context, sumOf(incomes.map(({ tax }) => tax)) - deducted) <= 0
  );
}

/**
 * Section 139: companies and institutions under subsection (4D) must always file, and so must residents with assets
 * abroad. Others must file if their income before any exemption exceeds the amount that is free of tax, which is 0 for
 * a local authority.
 */
function mustFile(context: ReturnContext, incomeBeforeExemption: unknown): boolean {
  if (isSettledAtSource(context, incomeBeforeExemption)) return false;
  const hasAssetsAbroad =
    answer(context, 'AssetOutsideIndiaFlg') === 'Y' && getResidentialStatus(context) !== 'NRI';
  const free = isLocalAuthority(context) ? 0 : rates.slabs[0].above;
  return (
    isCompany(context) ||
    answer(context, 'ReturnFurnishedSec') === '4D' ||
    hasAssetsAbroad ||
    getNumber(incomeBeforeExemption) > free
  );
}

/** The fee for late filing (section 234F). */
export function feeForLateFiling(
  context: ReturnContext,
  totalIncome: unknown,
  incomeBeforeExemption: unknown,
): number {
  if (!isFiledLate(context) || !mustFile(context, incomeBeforeExemption)) return 0;
  const { upToIncome, small, full } = rates.lateFee;
  return getNumber(totalIncome) <= upToIncome ? small : full;
}

/** The additional tax on an updated return in per cent, which depends on the day of filing (section 140B(3)). */
export function additionalTaxRate(context: ReturnContext): number {
  const steps = rates.updatedReturn;
  const isOpen = ({ until }: { until: string }) => dateOfFiling(context) < dayAfter(readStoredDate(until)!);
  return (steps.find(isOpen) ?? steps.at(-1)!).percent;
}
