import type { FormData } from '../context';
import { isGiven, rowsIn } from '../form-data';
import { dataKey } from '../rule-data';
import { formulasOf, tablesOf } from './dependencies';
import type { RuleSet } from './rule-set';

/**
 * Whether a figure was answered: typed itself, or made of others of which one was. A total over nothing is 0 as well,
 * but nobody has said so. What is known of other figures of the same return is kept for the next question.
 */
export function isFigureAnswered(
  rules: RuleSet,
  fd: FormData,
  id: string,
  known = new Map<string, boolean>(),
): boolean {
  const cached = known.get(id);
  if (cached !== undefined) return cached;
  // Two figures that are made of each other end here.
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
