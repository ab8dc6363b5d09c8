import { expect, test } from 'vitest';
import type { Row } from '../engine/context';
import { rowsIn } from '../engine/form-data';
import { computeFields, recompute } from '../engine/rules/computing';
import { rulesOf } from '../engine/rules/state';
import foreignInvestor from './foreign-investor';
import lateParty from './late-party';
import { prepare, stateOn } from './prepare';
import soldFields from './sold-fields';
import tradeUnion from './trade-union';
import trust from './trust-with-all-heads';

/** A changed answer: a date moves to another quarter, an amount is halved, and anything else is cleared. */
const other = (answer: unknown) =>
  typeof answer === 'number'
    ? Math.floor(answer / 2)
    : /^2023-\d\d-/.test(String(answer))
      ? '2023-11-20'
      : null;

/**
 * Yields copies of a record, each with one answer changed or the first row of one table removed, including nested
 * tables.
 */
function* withOther(record: Row, answers: Row): Generator<[key: string, record: Row]> {
  for (const [key, answer] of Object.entries(answers)) {
    const [row, ...others] = rowsIn(record[key]);
    yield [key, { ...record, [key]: row ? others : other(answer) }];
    if (!row) continue;
    for (const [inside, changed] of withOther(row, rowsIn(answer)[0]))
      yield [inside, { ...record, [key]: [changed, ...others] }];
  }
}

test.each([soldFields, tradeUnion, trust, lateParty, foreignInvestor])(
  'every figure of $title follows each answer: computed anew, none is another',
  ({ answers, today }) => {
    const state = stateOn(today);
    const { formData } = prepare(answers, state);
    const rules = rulesOf(formData, state);
    const computed = rules.computations.map(({ key }) => key);
    const stale: Record<string, string[]> = {};
    for (const [key, changed] of withOther(formData, answers)) {
      if (computed.includes(key)) continue;
      recompute(rules, changed, [key]);
      const late = computeFields(rules, changed, undefined, { returnDefaultValue: true });
      if (late.length > 0) stale[key] = late;
    }
    expect(stale).toEqual({});
  },
);
