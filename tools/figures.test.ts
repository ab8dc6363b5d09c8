/*
 * Checks that figures can be looked up, that their computation can be followed back, and that a
 * message leads to its rule, using the real rules and a sample return. Explanations and messages
 * cite places as file and line. The tests open the source there and compare the code, so they hold
 * no line numbers and survive when rules move, but not when the quoted names change. The cited
 * paths are read relative to the working directory, so the tests must run from the root of the
 * project.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import trust from '../scenarios/charitable-trust';
import { modules, prepare, stateOn } from '../scenarios/prepare';
import { figuresOf } from './figures';

const { find, explain, saying } = figuresOf(modules);

// The last word has an unclosed parenthesis, which would be a syntax error if it were used as a
// regular expression without escaping.
test.each([
  ['its key', 'TaxPaid_BalTaxPayable'],
  ['its name in the code', 'TaxPaid.BalTaxPayable'],
  ['a part of its label', 'amount payable (if'],
])('a figure is found by %s', (_, word) => {
  // Compares the whole list, so a second match fails as well: npm run explain goes on only if
  // exactly one figure is found.
  expect(find(word).map(({ id }) => id)).toEqual(['TaxPaid_BalTaxPayable']);
});

test('a figure leads to its rule, to the helper that this calls, and to the lines of the sums that it reads', () => {
  const { formData } = prepare(trust.answers, stateOn(trust.today));
  // Two steps are needed: the first shows the rule of the figure itself, the second those of the
  // sums that it reads.
  const explanation = explain(find('TaxPaid_BalTaxPayable')[0], formData, 2);
  const code = [...explanation.matchAll(/^ *(\S+\.ts):(\d+) /gm)].map(([, file, line]) =>
    readFileSync(file, 'utf8')
      .split('\n')
      .slice(Number(line) - 1)
      .join('\n'),
  );
  // The order counts too: the rule, its helper, then the two sums. Without the flag m, ^ matches
  // only at the very start of the text, so each citation must point exactly at the line where its
  // rule begins. \s* allows for a line break after the parenthesis.
  expect(code).toEqual([
    expect.stringMatching(/^ *compute\(\s*TaxPaid\.BalTaxPayable,/),
    expect.stringMatching(/^export const roundToTen\b/),
    expect.stringMatching(/^ *line\(\s*'.+',\s*Liability\.AggregateTaxInterestLiability,/),
    expect.stringMatching(/^ *line\(\s*'.+',\s*TaxesPaid\.TotalTaxesPaid,/),
  ]);
  // Here the flag m is needed, because the line stands in the middle of the explanation. The
  // number of spaces before the amount is left open.
  expect(explanation).toMatch(/^ *\+ TaxesPaid_AdvanceTax  Advance tax +₹ 45,000$/m);
});

test('a message leads to its rule, whatever amounts it names', () => {
  // The amount is made up. It need not occur in the source, as a rule may insert it when it runs.
  const [rule] = saying('The balance sheet has loans of ₹ 12,500, part A2 only');
  const [, file, line] = /^(form\/.*):(\d+) /.exec(rule)!;
  const code = readFileSync(file, 'utf8')
    .split('\n')
    .slice(Number(line) - 1);
  // The message may stand some lines below the start of its rule, so 20 lines are searched. The
  // text stops before the amount, which the source need not contain.
  expect(code.slice(0, 20).join()).toContain('The balance sheet has loans of');
});
