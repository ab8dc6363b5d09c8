import type { ReturnContext } from '../context';
import { dayAfter, readStoredDate } from '../date-reader';
import { getFormData } from '../form-data';
import { getNumber } from '../numbers';
import { rowsOf } from '../tables';
import { ratesOf } from './rates';
import type { Rates } from './rates_2024_25';
import { getFilingStatus_val } from './status';

export type FilingDates = Pick<Rates, 'dueDates' | 'lastDayOfAdvanceTax'>;

const answer = (context: ReturnContext, key: string) => getFormData(context, key, true);

/** A company files whatever its income, and always with audited accounts. */
const isCompany = (context: ReturnContext) =>
  String(answer(context, 'OrgFirmInfo_StatusOrCompanyType')) === '7';

/** The last day on which the return is in time, by the audits that it names (section 139(1)). */
export function dueDateOfReturn(context: ReturnContext, { dueDates }: FilingDates = ratesOf(context)): Date {
  const audits = rowsOf(context, 'AuditDetails');
  const isAudited =
    isCompany(context) ||
    audits.length > 0 ||
    ['LiableSec44ABflg', 'LiableAnyOthThnINTActflg'].some((question) => answer(context, question) === 'Y');
  const isTransferPricing = audits.some((audit) => audit.AuditDetails_AuditedSection === '92E');
  const due = isAudited ? dueDates.audited : dueDates.withoutAudit;
  return readStoredDate(isTransferPricing ? dueDates.transferPricing : due)!;
}

/** Where the date of the first return stands, by the section under which a later one is filed. */
const FIRST_FILED: Record<number, string> = {
  17: 'FilingStatus_OrigRetFiledDate',
  18: 'FilingStatus_OrigRetFiledDate',
  21: 'Applicable_139_8A_OrigRetFiledDate',
};

/** The day on which a return was first filed for the year: today, or earlier when this one replaces another. */
export function dateOfFiling(context: ReturnContext): Date {
  const key = FIRST_FILED[getFilingStatus_val(context)];
  return (key && readStoredDate(answer(context, key))) || context.now();
}

/** Section 234F; none for those whose income before exemption obliges them to no return. */
export function feeForLateFiling(
  context: ReturnContext,
  totalIncome: unknown,
  incomeBeforeExemption: unknown,
): number {
  const { lateFee, slabs } = ratesOf(context);
  const isInTime = dateOfFiling(context) < dayAfter(dueDateOfReturn(context));
  const isObliged = isCompany(context) || getNumber(incomeBeforeExemption) > slabs[0].above;
  if (isInTime || !isObliged) return 0;
  return getNumber(totalIncome) <= lateFee.upToIncome ? lateFee.small : lateFee.full;
}

/** Section 140B(3): the additional tax on an updated return that is filed today, in per cent. */
export function additionalTaxRate(context: ReturnContext): number {
  const steps = ratesOf(context).updatedReturn;
  const isOpen = ({ until }: { until: string }) => context.now() < dayAfter(readStoredDate(until)!);
  return (steps.find(isOpen) ?? steps.at(-1)!).percent;
}
