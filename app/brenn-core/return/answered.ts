import type { FormData, Row } from '../../../engine/context';
import { isGiven, rowsIn } from '../../../engine/form-data';
import { isRecord } from '../../../engine/mapper/values';
import { isWorthKeeping } from '../../../engine/not-asked';
import { isProposed } from '../../../engine/proposals';
import { recordOf, type RuleMetadata } from '../../../engine/rule-data';
import { isFigure } from '../../../engine/rules/dependencies';
import { editionOf, ruleState, type RuleSource } from '../../../engine/rules/state';

/**
 * The key under which a stored return lists the fields that the user has answered. A later version of the program may
 * lack some of these fields. From the list it then knows that their values were answers and not computed figures.
 */
const ANSWERED = 'answered';

const sourceOf = (formData: FormData): RuleSource =>
  ruleState.sources[editionOf(formData)] ?? { metadata: {} };

function isAnswer(metadata: RuleMetadata, record: Row, key: string) {
  const value = record[key];
  if (!isGiven(value) || value === false || value === 0 || isProposed(record, key)) return false;
  const known = recordOf(metadata, key);
  return !!known && value !== known.defaultValue && !isFigure(known);
}

/** Calls `found` for each value of a return, including those in its table rows. */
function eachValue(record: Row, found: (record: Row, key: string) => void) {
  for (const [key, value] of Object.entries(record))
    if (Array.isArray(value)) rowsIn(value).forEach((row) => isRecord(row) && eachValue(row, found));
    else found(record, key);
}

/** Adds the list of answered fields to a return that is about to be stored. */
export function withAnswered(formData: FormData): FormData {
  const { metadata, constants = {} } = sourceOf(formData);
  const answered = new Set<string>();
  eachValue(formData, (record, key) => {
    if (!answered.has(key) && !(key in constants) && isAnswer(metadata, record, key)) answered.add(key);
  });
  return answered.size > 0 ? { ...formData, [ANSWERED]: [...answered] } : formData;
}

/**
 * Separates the answers of a stored return from the list of answered fields, and finds the answers whose field no
 * longer exists. Amounts of several rows are added up. A lost Yes or No is left out: without its question it means
 * nothing.
 */
export function readAnswered({ [ANSWERED]: answered = [], ...answers }: FormData, year: string) {
  const { metadata } = sourceOf({ ...answers, ITR_Form_Ass_Year: year });
  const gone = new Set((answered as string[]).filter((key) => !recordOf(metadata, key)));
  const lost = new Map<string, number>();
  if (gone.size > 0)
    eachValue(answers, (record, key) => {
      const value = record[key];
      if (!gone.has(key) || !isWorthKeeping(value) || value === 'Y') return;
      lost.set(key, (lost.get(key) ?? 0) + (typeof value === 'number' ? value : 0));
    });
  return { answers, lost };
}
