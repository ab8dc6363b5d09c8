/** What the portal's pre-filled data bring beyond the fields that stand in them one to one. */
import { guarded } from '../../../engine/members';
import { round, sumOf } from '../../../engine/numbers';
import { state } from '../../brenn-core/return/return-state';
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

/** The place of the interest on income-tax refunds, one entry for each. */
export const REFUND_INTEREST = 'incDeductionsOthIncCPC';

export const refundInterest = guarded(undefined, () => {
  const incomes = prefillData()[REFUND_INTEREST] ?? [];
  return incomes.length > 0
    ? round(sumOf(incomes.map((income) => Math.max(amountOf(income?.othSrcOthAmount) ?? 0, 0))))
    : undefined;
});
