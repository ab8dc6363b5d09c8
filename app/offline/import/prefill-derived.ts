/**
 * Pre-filled data of the portal that are not simply copied to a field, such as the interest on refunds and the totals
 * of tax deducted.
 */
import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { getNumber, round, sumOf } from '../../../engine/numbers';
import { hook } from '../../brenn-core/pages/page-hooks';
import { rowsOf, state } from '../../brenn-core/return/return-state';
import { amountOf } from './read-json';

interface PrefillData {
  incDeductionsOthIncCPC?: ({ othSrcOthAmount?: unknown } | null)[];
  form26as?: {
    scheduleHP?: {
      propertyDetails?: { tenantDetails?: { panOfTenant?: string; aadhaarofTenant?: string }[] }[];
    };
  };
}

export const prefillData = () => (state.prefillData ?? {}) as PrefillData;

/** The key of the interest on income-tax refunds, which has one entry for each refund. */
export const REFUND_INTEREST = 'incDeductionsOthIncCPC';

export const refundInterest = guarded(undefined, () => {
  const incomes = prefillData()[REFUND_INTEREST] ?? [];
  return incomes.length > 0
    ? round(sumOf(incomes.map((income) => Math.max(amountOf(income?.othSrcOthAmount) ?? 0, 0))))
    : undefined;
});

/** The tables of tax deducted or collected, each with the column that holds the tax. */
const TAXES: Record<string, string> = {
  TDSOthThanSalaryDtls: 'TaxDeductedOwnHands',
  TDS3onOthThanSalDtls: 'TaxDeductedOwnHands',
  TCSSalaryDtls: 'TaxCollectedOwnHands',
};

/**
 * Removes the rows without tax. Form 26AS also lists receipts from which nothing was deducted (section 197), and these
 * bring no credit.
 */
export const withoutUntaxed = (formData: FormData): FormData => ({
  ...formData,
  ...Object.fromEntries(
    Object.entries(TAXES)
      .filter(([table]) => table in formData)
      .map(([table, tax]) => [table, rowsOf(formData, table).filter((row) => row[`${table}_${tax}`] !== 0)]),
  ),
});

/**
 * Stores the totals of the pre-filled rows. The user may change or delete these rows, so what he enters is later
 * compared with the totals. The Aadhaar numbers of tenants are added by a function that scripts may replace.
 */
export function keepPrefilled(formData: FormData) {
  const taxes = (table: string, column = TAXES[table]) =>
    sumOf(rowsOf(formData, table).map((row) => getNumber(row[`${table}_${column}`])));
  Object.assign(formData, {
    Prefilled_RefundInterest: refundInterest(),
    Prefilled_Challans: taxes('TaxPayment', 'Amt'),
    Prefilled_Deducted: taxes('TDSOthThanSalaryDtls') + taxes('TDS3onOthThanSalDtls'),
    Prefilled_Collected: taxes('TCSSalaryDtls'),
  });
  hook('prefillDataForHPTendentDetails', formData);
}
