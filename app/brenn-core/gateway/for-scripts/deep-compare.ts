const kindOf = (value: unknown) => Object.prototype.toString.call(value);

/**
 * Whether two values are equal, including nested values. Dates and functions are equal only if they are the same
 * object.
 */
export function deepCompare(one: unknown, other: unknown): boolean {
  if (kindOf(one) !== kindOf(other)) return false;
  if (!['[object Object]', '[object Array]'].includes(kindOf(one))) return one === other;
  const [members, others] = [one, other] as Record<string, unknown>[];
  const keys = Object.keys(members);
  return (
    keys.length === Object.keys(others).length && keys.every((key) => deepCompare(members[key], others[key]))
  );
}
