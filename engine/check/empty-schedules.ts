import type { FormData } from '../context';
import { isGiven } from '../form-data';
import { recordOf } from '../rule-data';
import { formulasOf } from '../rules/dependencies';
import type { RuleSet } from '../rules/rule-set';
import { schedulesOf } from '../rules/schedules';

/**
 * The schedules that would be filed empty, each by the key of its tick. A schedule is empty if it has no answers and
 * all its computed figures are 0; a default value is not an answer.
 */
export function emptySchedules({ _fci, schedules }: RuleSet, filed: FormData): string[] {
  const isEmpty = (key: string, value: unknown) => {
    if (Array.isArray(value)) return value.length === 0;
    const record = recordOf(_fci, key);
    const isComputed = !!record && formulasOf(record).length > 0;
    return isComputed ? !Number(value) : !isGiven(value) || value === record?.defaultValue;
  };
  const used = new Set(
    Object.entries(filed).flatMap(([key, value]) => (isEmpty(key, value) ? [] : schedulesOf(key, schedules))),
  );
  return [...new Set([...schedules.values()].flat())].filter((flag) => filed[flag] && !used.has(flag));
}
