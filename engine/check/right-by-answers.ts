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
  for (const { rows, said } of judgeFields(rules, formData, judgedFields(rules))) {
    const steps = rows.split('.').filter(Boolean);
    const record = steps.reduce((holder, step) => holder[step] as Row, formData as Row);
    if (said?.endedBy?.some((key) => [0, 'Y'].includes(record[key] as never) && !isProposed(record, key)))
      record[SAID_RIGHT] = [...saidRightIn(record), said.print];
  }
}
