import type { FormData, Row } from '../context';
import { isPlaceholder } from '../form-data';
import { recordOf } from '../rule-data';
import { computeFields, type ComputeOptions } from '../rules/computing';
import { moveUnaskedAnswers } from '../not-asked';
import type { RuleSet } from '../rules/rule-set';
import { isFiled, NOT_FILED, schedulesOf } from '../rules/schedules';

/** Replaces empty texts and drop-down placeholders by null. Rows that change are copied. */
function cleaned(value: unknown): unknown {
  if (value === '' || isPlaceholder(value)) return null;
  if (!Array.isArray(value)) return value;
  const rows = value.map((row) => (typeof row === 'object' && row ? cleanedRow(row) : row));
  return rows.some((row, i) => row !== value[i]) ? rows : value;
}

/** Replaces empty texts and drop-down placeholders in a row by null. The row is copied if anything changes. */
export function cleanedRow(row: Row): Row {
  let copy: Row | undefined;
  for (const name in row) {
    const value = cleaned(row[name]);
    if (value !== row[name]) (copy ??= { ...row })[name] = value;
  }
  return copy ?? row;
}

/**
 * The return as it is filed: without unticked schedules, answers to questions that are not asked and column values
 * outside their table, and with every figure recomputed from what remains. The open return is not changed.
 */
export function filedReturn(
  rules: RuleSet,
  formData: FormData,
  onFailure?: ComputeOptions['onFailure'],
): FormData {
  const isKept = (key: string) =>
    !recordOf(rules._fci, key)?.isArray && isFiled(schedulesOf(key, rules.schedules), formData);
  const pick = (data: FormData) => Object.entries(data).filter(([key]) => isKept(key));
  const filed: FormData = Object.fromEntries(pick(formData).map(([key, value]) => [key, cleaned(value)]));
  filed[NOT_FILED] = Object.fromEntries(Object.entries(formData).filter(([key]) => !isKept(key)));
  moveUnaskedAnswers(rules, filed);
  computeFields(rules, filed, undefined, { onFailure });
  return Object.fromEntries(pick(filed));
}
