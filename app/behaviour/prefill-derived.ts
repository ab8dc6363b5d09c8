/** Functions with which scripts read those parts of the pre-filled data that do not correspond to single fields. */
import type { FormData, Row } from '../../engine/context';
import { guarded } from '../../engine/members';
import { getNumber, sumOf } from '../../engine/numbers';
import { days } from '../../law/year';
import { rowsOf } from '../brenn-core/return/return-state';
import { prefillData, refundInterest } from '../offline/import/prefill-derived';

/** Adds the interest on refunds to the income from other sources. */
export const pushPrefillDataToFormdataForOs = guarded(undefined, (formData: FormData) => {
  const interest = refundInterest();
  if (interest !== undefined) formData.IncOthThanOwnRaceHorse_IntrstFrmIncmTaxRefund = interest;
});

/**
 * Adds the Aadhaar numbers of tenants from the pre-filled data, if the tenant at the same position in the return has
 * the same PAN.
 */
export function prefillDataForHPTendentDetails(formData: FormData): FormData {
  guarded(undefined, () => {
    const properties = prefillData().form26as?.scheduleHP?.propertyDetails ?? [];
    properties.forEach(({ tenantDetails = [] }, i) =>
      tenantDetails.forEach(({ panOfTenant, aadhaarofTenant }, j) => {
        const tenant = rowsOf(rowsOf(formData, 'PropertyDetails')[i] ?? {}, 'TenantDetails')[j];
        if (panOfTenant && tenant?.TenantDetails_PANofTenant === panOfTenant)
          tenant.TenantDetails_AadhaarofTenant = aadhaarofTenant;
      }),
    );
  })();
  return formData;
}

/** Copies dates of purchase. A purchase before the day from which gains are indexed gets the date of that day. */
export function copyDateInfoTOCGDateFieldsAtSummaryLevel(pairs: Record<string, string>, record: Row) {
  for (const [target, source] of Object.entries(pairs))
    if (record[source])
      record[target] = String(record[source]) <= days.oldAssetsValued ? days.oldAssetsValued : record[source];
}

const NATURE = 'OtherSourceIncome_OthSrcNatureDescCode';
const AMOUNT = 'OtherSourceIncome_OthSrcOthAmount';

/**
 * Adapts the rows of other income to forms that show dividends by quarter and have only one row for all interest on
 * refunds.
 */
export function setDivInOthSrc(formData: FormData, _unused: unknown, form: string): FormData {
  const dividend = rowsOf(formData, 'OtherSourceIncome').find((row) => row[NATURE] === 'DIV');
  if (dividend) dividend.OthersIncDtlsOthSrc_Upto15Of6 = getNumber(dividend[AMOUNT]);
  return atMostOneRowInOthersourceIncome(formData, _unused, form);
}

export function atMostOneRowInOthersourceIncome(
  formData: FormData,
  _unused: unknown,
  form: string,
): FormData {
  const rows = rowsOf(formData, 'OtherSourceIncome');
  const refunds = rows.filter((row) => row[NATURE] === 'TAX');
  if (!['itr1', 'itr4'].includes(form) || refunds.length < 2) return formData;
  refunds[0][AMOUNT] = sumOf(refunds.map((row) => getNumber(row[AMOUNT])));
  formData.OtherSourceIncome = rows.filter((row) => row === refunds[0] || row[NATURE] !== 'TAX');
  return formData;
}
