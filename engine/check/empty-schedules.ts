import type { FormData } from '../context';
import { isGiven } from '../form-data';
import { recordOf } from '../rule-data';
import { formulasOf } from '../rules/dependencies';
import type { RuleSet } from '../rules/rule-set';
import { schedulesOf } from '../rules/schedules';

/**
 * The ticks of filed schedules that are empty: they have neither answers nor computed figures other than 0. A default
 * value is no answer.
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
