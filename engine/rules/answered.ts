import type { FormData } from '../context';
import { isGiven, rowsIn } from '../form-data';
import { dataKey } from '../rule-data';
import { formulasOf, tablesOf } from './dependencies';
import type { RuleSet } from './rule-set';

/**
 * Whether a figure is based on an answer of the user: he typed it, or it was computed from an amount that he typed. A 0
 * alone does not show this, since a total of empty fields is 0 too. `known` caches the results for other figures of the
 * same return.
 */
export function isFigureAnswered(
  rules: RuleSet,
  fd: FormData,
  id: string,
  known = new Map<string, boolean>(),
): boolean {
  const cached = known.get(id);
  if (cached !== undefined) return cached;
  // Ends the recursion where two figures depend on each other.
  known.set(id, false);
  const record = rules._fci[id];
  const [table] = record ? tablesOf(record) : [id];
  const parts = record && formulasOf(record).length === 0 ? undefined : rules.involvedFields[id];
  const found = table
    ? rowsIn(fd[table]).length > 0
    : parts
      ? parts.some((part) => isFigureAnswered(rules, fd, part, known))
      : !TEXTS.includes(record.type) && isGiven(fd[dataKey(rules._fci, id)]);
  known.set(id, found);
  return found;
}

const TEXTS = ['string', 'date', 'boolean'];
