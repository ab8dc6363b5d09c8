import type { FormData, Row } from '../context';
import { isProposed } from '../proposals';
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
    const isAnswered = (key: string) => record[key] === 0 && !isProposed(record, key);
    if (!said || said.isRight || !said.endedBy?.some(isAnswered)) continue;
    record[SAID_RIGHT] = [...saidRightIn(record), said.print];
    isMore = true;
  }
  return isMore;
}
