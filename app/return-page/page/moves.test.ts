// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import '../../test-globals';
import { ruleState } from '../../../engine/rules/state';
import {
  amount,
  atMost,
  compute,
  count,
  formula,
  forRowsOf,
  greater,
  nested,
  page,
  rowsInList,
  table,
  text,
  type Specs,
} from '../../../form/define';
import { gather } from '../../../tools/generate/form';
import { pageData } from '../../../tools/generate/pages';
import { ruleData } from '../../../tools/generate/rule-data';
import type { Control } from '../../brenn-core/return/form';
import { handOver } from '../../brenn-core/return/place';
import { startReturn, state } from '../../brenn-core/return/return-state';
import { unkeptIn } from '../../brenn-core/return/unkept';
import { ReturnPage } from './return-page';

// Spreading the original keeps the other exports working, while saveDraft becomes a stub that does
// nothing when other modules call it.
vi.mock(import('../../brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));

/**
 * Days has one key in both tables, so a move leaves Loan_Days as it is. The other keys begin with
 * the table name and change with the table: ShortLoan_Sum becomes LongLoan_Sum.
 */
const loan = <S extends Specs>(name: string, specs: S) =>
  table(name, name, {
    Days: count('Days', '', { key: 'Loan_Days', sharesKey: true }),
    Sum: amount('Sum', ''),
    Fee: amount('Fee', ''),
    Parts: nested(['Parts', ''], { Half: amount('Half', '') }),
    ...specs,
  });
const Short = loan('ShortLoan', { Notes: nested(['Notes', ''], { Said: text('Said', '') }) });
const Long = loan('LongLoan', {});

const parts = ({ Parts }: typeof Long) => rowsInList(['Parts', ''], Parts);
const halved = ({ Parts, Sum }: typeof Long) => compute(Parts.Half, formula`${Sum} / 2`, { proposes: true });

/**
 * The two conditions exclude each other, with 365 days itself on the short side. If they
 * overlapped, both tables could want the same row.
 */
const definition = page('samples/loan', {
  title: ['Loan', ''],
  row: [Short, Long],
  moves: [
    { from: Short, to: Long, when: greater(Short.Days, 365) },
    { from: Long, to: Short, when: atMost(Long.Days, 365) },
  ],
  body: [
    Short.Days,
    forRowsOf(Short, Short.Sum, Short.Fee, parts(Short), rowsInList(['Notes', ''], Short.Notes)),
    forRowsOf(Long, Long.Sum, Long.Fee, parts(Long)),
  ],
});

test('a row goes to the table that its answers want, and back with all that was typed', () => {
  const form = gather({
    'contents.ts': { contents: [], entrances: ['loan'] },
    'constants.ts': { constants: {} },
    'samples/tables.ts': {
      Short,
      Long,
      rules: [compute(Long.Fee, formula`${Long.Sum} / 100`), halved(Short), halved(Long)],
    },
    'samples/loan.ts': { default: definition },
  });
  ruleState.sources.itr7_2024 = { metadata: ruleData(form).metadata, schedules: {} };
  // The half equals its own proposal, 500 / 2 = 250, so it counts as proposed rather than typed.
  // The fee of 7 is typed, whereas the other table computes its fee.
  const saved = {
    ShortLoan: [
      { Loan_Days: 9 },
      {
        Loan_Days: 30,
        ShortLoan_Sum: 500,
        ShortLoan_Fee: 7,
        ShortLoan_Notes: [{ ShortLoan_Notes_Said: 'x' }],
        ShortLoan_Parts: [{ ShortLoan_Parts_Half: 250, proposals: { ShortLoan_Parts_Half: 250 } }],
      },
    ],
    LongLoan: [{ Loan_Days: 800 }],
  };
  // The return gets a copy, because saved is compared with the stored data further down.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ...structuredClone(saved) });
  handOver('ShortLoan', 1);
  const shown = new ReturnPage(pageData(form.pages[0], form));
  const days = shown.form.controls.Loan_Days as Control;
  const rows = (name: string) => state.localFormData[name];

  // 400 is over 365, so the row goes behind the 800-day row, to index 1. Its sum goes along, but
  // the fee is computed there as 500 / 100 = 5, and the typed 7 is set aside.
  days.type(400);
  expect(rows('ShortLoan')).toEqual([{ Loan_Days: 9 }]);
  expect(rows('LongLoan')).toMatchObject([
    { Loan_Days: 800 },
    { Loan_Days: 400, LongLoan_Sum: 500, LongLoan_Fee: 5 },
  ]);
  expect((shown.form.controls.LongLoan_Sum as Control).value).toBe(500);
  // Until it is saved the return holds the row where it was.
  expect(state.formData).toMatchObject(saved);

  // What nobody has said follows there, too.
  const sum = shown.form.controls.LongLoan_Sum as Control;
  // The parts were converted together with their proposals, so the half still follows the sum: 600
  // / 2 = 300.
  sum.type(600);
  expect(rows('LongLoan')).toMatchObject([{}, { LongLoan_Parts: [{ LongLoan_Parts_Half: 300 }] }]);
  sum.type(500);

  // The fee of 7 and the notes, which the long table does not hold, come back from what was set
  // aside. A move appends the row, so it is second again.
  days.type(300);
  expect(rows('LongLoan')).toHaveLength(1);
  expect(rows('ShortLoan')).toMatchObject([{ Loan_Days: 9 }, { ...saved.ShortLoan[1], Loan_Days: 300 }]);

  // Left without a word, it goes on later where it was; cancelled, nothing is left of it.
  days.type(400);
  shown.navigateToComponent('elsewhere', false, true);
  expect(state.formData).toMatchObject(saved);
  // The row is reported under its place in the saved return, although its unsaved changes have put
  // it into the other table.
  expect(unkeptIn(state.formData)).toEqual([{ page: 'loan', table: 'ShortLoan', index: 1 }]);
  handOver('ShortLoan', 1);
  const again = new ReturnPage(shown.definition);
  expect([again.dirty, rows('LongLoan')]).toMatchObject([true, [{}, { Loan_Days: 400, LongLoan_Sum: 500 }]]);
  again.navigateToComponent('elsewhere', false, false);
  expect(unkeptIn(state.formData)).toEqual([]);
  expect(state.formData).toMatchObject(saved);
});
