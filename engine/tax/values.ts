import type { ReturnContext, Row } from '../context';
import { isGiven, isPlaceholder, rowKey, rowsIn } from '../form-data';
import { guarded } from '../members';
import { getNumber, looselyEqual, sumOf } from '../numbers';
import { NOT_FILED, SET_ASIDE } from '../rules/schedules';

/** Whether a value counts as entered. */
export function hasValue(_: ReturnContext, value: unknown, zeroCounts: unknown = false): boolean {
  if (value === 0 || value === '0') return !!zeroCounts;
  if (typeof value === 'string') return value !== '' && !isPlaceholder(value);
  if (Array.isArray(value)) return value.length > 0;
  return value === true || (typeof value === 'number' && !Number.isNaN(value));
}

export const hasFieldValue = (
  context: ReturnContext,
  field: string,
  record: Row | undefined,
  zeroCounts?: unknown,
): boolean | undefined => (field && record ? hasValue(context, record[field], zeroCounts) : undefined);

/** What the user has answered in a field whose schedule the return is without; in a column of a table, what it comes to. */
export function answerSetAside({ formData }: ReturnContext, key: string, table?: string): unknown {
  const { [SET_ASIDE]: aside = {}, [NOT_FILED]: notFiled } = formData as Record<string, Record<string, Row>>;
  const places = [notFiled, ...Object.values(aside)];
  if (!table) return places.find((data) => isGiven(data?.[key]))?.[key] ?? null;
  return sumOf(places.flatMap((data) => rowsIn(data?.[table])).map((row) => getNumber(row[key])));
}

export const hasFieldInDOM = (context: ReturnContext, reference: string): boolean =>
  context.page?.hasControl(rowKey(reference)) ?? false;

/** Whether the parts make up the full name, whatever the blanks and capitals. */
export const compareFullNameWithSpaces = guarded(
  false,
  (_: ReturnContext, fullName: string, ...parts: unknown[]) => {
    const plain = (text: string) => text.replace(/ /g, '').toLowerCase();
    return parts.length > 0 && plain(fullName) === plain(parts.filter(isGiven).join(''));
  },
);

/** A value as trimmed text or as a number; null or 0 when there is none. */
export function returnDefaultValueIfDataNotFound(_: ReturnContext, value: unknown, type: string): unknown {
  const isMissing = value === null || value === undefined || value === 'null' || looselyEqual(value, 0);
  if (type === 'string') return isMissing ? null : String(value).trim();
  return isMissing ? 0 : getNumber(value);
}

/** Whether the second value lies within the tolerances around the first; without any, whether both are equal. */
export function compareFields(
  _: ReturnContext,
  value: unknown,
  compared: unknown,
  lowerTolerance?: unknown,
  upperTolerance?: unknown,
): boolean {
  const [lower, upper] = [lowerTolerance, upperTolerance].map((given) => Math.max(0, getNumber(given)));
  if (!lower && !upper) return looselyEqual(compared, value);
  const [middle, other] = [getNumber(value), getNumber(compared)];
  return middle - lower <= other && other <= middle + upper;
}

/** Proposes a value: it stands while formulas may propose and the field is empty, else the field keeps its own. */
export const setDefaultValue = (
  { returnDefaultValue }: ReturnContext,
  current: unknown,
  proposal: unknown,
): unknown => (returnDefaultValue && !isGiven(current) ? proposal : current);
