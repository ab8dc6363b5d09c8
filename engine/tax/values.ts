import type { ReturnContext, Row } from '../context';
import { isGiven, isPlaceholder, rowsIn } from '../form-data';
import { getNumber, sumOf } from '../numbers';
import { NOT_FILED, SET_ASIDE } from '../rules/schedules';

/** Whether a value counts as entered. */
export function hasValue(_: ReturnContext, value: unknown, zeroCounts: unknown = false): boolean {
  if (value === 0 || value === '0') return !!zeroCounts;
  if (typeof value === 'string') return value !== '' && !isPlaceholder(value);
  if (Array.isArray(value)) return value.length > 0;
  return value === true || (typeof value === 'number' && !Number.isNaN(value));
}

/** What the user has answered in a field whose schedule the return is without; in a column of a table, what it comes to. */
export function answerSetAside({ formData }: ReturnContext, key: string, table?: string): unknown {
  const { [SET_ASIDE]: aside = {}, [NOT_FILED]: notFiled } = formData as Record<string, Record<string, Row>>;
  const places = [notFiled, ...Object.values(aside)];
  if (!table) return places.find((data) => isGiven(data?.[key]))?.[key] ?? null;
  return sumOf(places.flatMap((data) => rowsIn(data?.[table])).map((row) => getNumber(row[key])));
}

/** Proposes a value: it stands while formulas may propose and the field is empty, else the field keeps its own. */
export const setDefaultValue = (
  { returnDefaultValue }: ReturnContext,
  current: unknown,
  proposal: unknown,
): unknown => (returnDefaultValue && !isGiven(current) ? proposal : current);
