import { days, dueDates, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { dayAfter, readStoredDate } from '../date-reader';
import { getFormData } from '../form-data';
import { getNumber, percent, sumOf } from '../numbers';
import { rowsOf } from '../tables';
import { roundToTen } from './income-tax';
import { getFilingStatus_val, getResidentialStatus } from './status';

/** Section 119(2)(b). */
const CONDONED = 20;
/** Section 139(8A). */
const UPDATED = 21;

/** The days by which a return and its tax are late, where they are not those of the year. */
export interface FilingDates {
  dueDates: typeof dueDates;
  lastDayOfAdvanceTax: string;
}

const answer = (context: ReturnContext, key: string) => getFormData(context, key, true);

const hasStatus = (context: ReturnContext, code: string) =>
  String(answer(context, 'OrgFirmInfo_StatusOrCompanyType')) === code;
const isLocalAuthority = (context: ReturnContext) => hasStatus(context, '4');
const isCompany = (context: ReturnContext) => hasStatus(context, '7');

/** A partner in an audited firm has the later due date, too (Explanation 2 to section 139(1)): his first return was in time by it. */
const isInTimeAsPartner = (context: ReturnContext) =>
  answer(context, 'PartnerInFirmFlg') === 'Y' && answer(context, 'PreviouslyFiledForThisAY_139_8A') === '1';

/** The last day on which the return is in time, by who files it and which audits he owes (section 139(1)). */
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
 * The day of the verification; today while it is to come. A return that follows another may still have the day of that one:
 * an updated return can only be filed once the time for late and revised ones is over.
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

/** Where the date of the first return stands, by the section under which this one is filed. */
function dateOfEarlierReturn(section: number): string | undefined {
  if (section === UPDATED) return 'Applicable_139_8A_OrigRetFiledDate';
  // After a notice, revised, with its defects cured, or once its delay was condoned
  const followsAnother = (section >= 13 && section <= 18) || section === CONDONED;
  return followsAnother ? 'FilingStatus_OrigRetFiledDate' : undefined;
}

/** The day on which a return was first filed for the year, be it this one or one before it (section 234A(3)). */
export function firstFiled(context: ReturnContext): Date {
  const key = dateOfEarlierReturn(getFilingStatus_val(context));
  return (key && readStoredDate(answer(context, key))) || dateOfFiling(context);
}

export const isFiledLate = (context: ReturnContext): boolean =>
  firstFiled(context) >= dayAfter(dueDateOfReturn(context));

/** Dividends, interest, royalty and technical fees under section 115A(1), received or passed through. */
const UNDER_115A = /^(PTI_)?5A1/;

/** Each with the tax that the section asks for; what a treaty taxes stands in rows of its own. */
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
 * Section 115A(5): a non-resident with no other income, from which tax was deducted at the rates of that section or more, need
 * not file. It names section 139(1); returns under (4A) to (4D) count as such, so it is taken to free from them, too.
 */
function isSettledAtSource(context: ReturnContext, incomeBeforeExemption: unknown): boolean {
  const deducted = getNumber(answer(context, 'TaxesPaid_TDS'));
  const incomes = incomesUnder115A(context);
  return (
    getResidentialStatus(context) === 'NRI' &&
    incomes.length > 0 &&
    getNumber(incomeBeforeExemption) <= sumOf(incomes.map(({ income }) => income)) &&
    // Whoever deducted it rounded it.
    roundToTen(context, sumOf(incomes.map(({ tax }) => tax)) - deducted) <= 0
  );
}

/**
 * Section 139: a company and an institution of subsection (4D) file whatever their income, a resident with assets
 * abroad too; others when their income before any exemption exceeds what is free of tax, which for a local authority
 * is nothing.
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

/** Section 234F. */
export function feeForLateFiling(
  context: ReturnContext,
  totalIncome: unknown,
  incomeBeforeExemption: unknown,
): number {
  if (!isFiledLate(context) || !mustFile(context, incomeBeforeExemption)) return 0;
  const { upToIncome, small, full } = rates.lateFee;
  return getNumber(totalIncome) <= upToIncome ? small : full;
}

/** Section 140B(3): the additional tax on an updated return by the day on which it is filed, in per cent. */
export function additionalTaxRate(context: ReturnContext): number {
  const steps = rates.updatedReturn;
  const isOpen = ({ until }: { until: string }) => dateOfFiling(context) < dayAfter(readStoredDate(until)!);
  return (steps.find(isOpen) ?? steps.at(-1)!).percent;
}
