import type { ReturnContext, Row } from '../../context';
import { isGiven, rowKey } from '../../form-data';
import { guarded } from '../../members';
import { getNumber, looselyEqual } from '../../numbers';
import { hasValue } from '../values';

export const hasFieldValue = (
  context: ReturnContext,
  field: string,
  record: Row | undefined,
  zeroCounts?: unknown,
): boolean | undefined => (field && record ? hasValue(context, record[field], zeroCounts) : undefined);

export const hasFieldInDOM = guarded(
  false,
  (context: ReturnContext, reference: string) => context.page?.hasControl(rowKey(reference)) ?? false,
);

/** Whether the parts of a name, joined, equal the full name. Spaces and capitals are ignored. */
export const compareFullNameWithSpaces = guarded(
  false,
  (_: ReturnContext, fullName: string, ...parts: unknown[]) => {
    const withoutSpaces = (text: string) => text.replace(/ /g, '').toLowerCase();
    return parts.length > 0 && withoutSpaces(fullName) === withoutSpaces(parts.filter(isGiven).join(''));
  },
);

/** Returns a value as trimmed text or as a number; null or 0 if it is missing. */
export function returnDefaultValueIfDataNotFound(_: ReturnContext, value: unknown, type: string): unknown {
  const isMissing = value === null || value === undefined || value === 'null' || looselyEqual(value, 0);
  if (type === 'string') return isMissing ? null : String(value).trim();
  return isMissing ? 0 : getNumber(value);
}

/** Whether the second value is within the tolerances around the first; without tolerances, whether both are equal. */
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
