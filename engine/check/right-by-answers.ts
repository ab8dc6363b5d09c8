import type { FormData, Row } from '../context';
import { isProposed } from '../proposals';
import { recordOf } from '../rule-data';
import { isFigure } from '../rules/dependencies';
import type { RuleSet } from '../rules/rule-set';
import { SAID_RIGHT, saidRightIn } from '../said-right';
import { judgedFields, judgeFields } from './judge-return';

/**
 * Who stored a return before warnings could be called right has said so by a 0 where they ask for an amount, and so has a file:
 * that was said of the amounts as they stand.
 */
export function callRightByAnswers(rules: RuleSet, formData: FormData) {
  formData[SAID_RIGHT] = [];
  // Some warnings wait until others are called right.
  while (callMoreRight(rules, formData));
}

function callMoreRight(rules: RuleSet, formData: FormData): boolean {
  let isMore = false;
  for (const { rows, said } of judgeFields(rules, formData, judgedFields(rules))) {
    const steps = rows.split('.').filter(Boolean);
    const record = steps.reduce((holder, step) => holder[step] as Row, formData as Row);
    // A total of nothing was never typed.
    const isAnswered = (key: string) =>
      [0, 'Y'].includes(record[key] as never) &&
      !isProposed(record, key) &&
      !isFigure(recordOf(rules._fci, key)!);
    if (!said || said.isRight || !said.endedBy?.some(isAnswered)) continue;
    record[SAID_RIGHT] = [...saidRightIn(record), said.print];
    isMore = true;
  }
  return isMore;
}
