import type { ReturnContext, Row } from '../context';
import { isGiven, isPlaceholder, rowsIn } from '../form-data';
import { getNumber, sumOf } from '../numbers';
import { NOT_FILED, SET_ASIDE } from '../rules/schedules';

/**
 * Whether a field with this value is filled in. A 0 counts only if `zeroCounts` is true, the placeholder of a drop-down
 * never.
 */
export function hasValue(_: ReturnContext, value: unknown, zeroCounts: unknown = false): boolean {
  if (value === 0 || value === '0') return !!zeroCounts;
  if (typeof value === 'string') return value !== '' && !isPlaceholder(value);
  if (Array.isArray(value)) return value.length > 0;
  return value === true || (typeof value === 'number' && !Number.isNaN(value));
}

/** The user's answer in a field of an unticked schedule; for a column of a table, the sum of its values. */
export function answerSetAside({ formData }: ReturnContext, key: string, table?: string): unknown {
  const { [SET_ASIDE]: aside = {}, [NOT_FILED]: notFiled } = formData as Record<string, Record<string, Row>>;
  const places = [notFiled, ...Object.values(aside)];
  if (!table) return places.find((data) => isGiven(data?.[key]))?.[key] ?? null;
  return sumOf(places.flatMap((data) => rowsIn(data?.[table])).map((row) => getNumber(row[key])));
}

/**
 * Returns the proposed value if the field is empty and formulas may propose values at the moment, else the current
 * value.
 */
export const setDefaultValue = (
  { returnDefaultValue }: ReturnContext,
  current: unknown,
  proposal: unknown,
): unknown => (returnDefaultValue && !isGiven(current) ? proposal : current);
