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
import { prepareRowPage } from '../../brenn-core/return/place';
import { startReturn, state } from '../../brenn-core/return/return-state';
import { unsavedRowsIn } from '../../brenn-core/return/unsaved-rows';
import { asRowOf } from './move-row';
import { ReturnPage } from './return-page';

// Cancelling the page below leaves it as 'unsaved', which calls `saveDraft`.
vi.mock(import('../../brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));

/**
 * Builds the columns that both tables share. `Days` has the same key in both, so its control can
 * be used before and after a move; the other keys start with the name of their table, such as
 * `ShortLoan_Sum`.
 */
const loan = <S extends Specs>(name: string, specs: S) =>
  table(name, name, {
    Days: count('Days', '', { key: 'Loan_Days', sharesKey: true }),
    Sum: amount('Sum', ''),
    Fee: amount('Fee', ''),
    Parts: nested(['Parts', ''], { Half: amount('Half', '') }),
    ...specs,
  });
/**
 * Only this table has notes, and it holds the cost as one amount, where the long loan lists its
 * parts.
 */
const Short = loan('ShortLoan', {
  Notes: nested(['Notes', ''], { Said: text('Said', '') }),
  Cost: amount('Cost', ''),
});
const Long = loan('LongLoan', {
  Costs: nested(['Costs', ''], { Cost: amount('Cost', ''), For: text('For', '') }),
});

/**
 * What both tables have in common, so that the two helpers below accept either.
 */
type Loan = Pick<typeof Long, 'Parts' | 'Sum'>;
const parts = ({ Parts }: Loan) => rowsInList(['Parts', ''], Parts);
/**
 * Proposes half the sum for the part; a proposal is a value that the user may replace.
 */
const halved = ({ Parts, Sum }: Loan) => compute(Parts.Half, formula`${Sum} / 2`, { proposes: true });

/**
 * One page for the rows of both tables. The two conditions exclude each other: 365 days is still a
 * short loan, 366 is a long one. `inParts` links the single cost to the listed costs.
 */
const definition = page('samples/loan', {
  title: ['Loan', ''],
  row: [Short, Long],
  moves: [
    { from: Short, to: Long, when: greater(Short.Days, 365) },
    { from: Long, to: Short, when: atMost(Long.Days, 365) },
  ],
  inParts: { whole: Short.Cost, part: Long.Costs.Cost },
  body: [
    Short.Days,
    forRowsOf(Short, Short.Sum, Short.Fee, Short.Cost, parts(Short), rowsInList(['Notes', ''], Short.Notes)),
    forRowsOf(Long, Long.Sum, Long.Fee, parts(Long), rowsInList(['Costs', ''], Long.Costs)),
  ],
});

/**
 * Builds the form from modules given as objects, in place of files. The fee is computed only for
 * long loans; in a short one it is typed.
 */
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
const data = pageData(form.pages[0], form);

test('a row goes to the table that its answers want, and back with all that was typed', () => {
  // The key has to match the type and year with which the return is started below.
  ruleState.sources.itr7_2024 = { metadata: ruleData(form).metadata, schedules: {} };
  // The second short loan is the one that moves. Its half of 250 equals the recorded proposal, so
  // it still counts as proposed and not as the user's own answer.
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
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ...structuredClone(saved) });
  prepareRowPage('ShortLoan', 1);
  const shown = new ReturnPage(data);
  const days = shown.form.controls.Loan_Days as Control;
  // Reads the working copy of the page, which changes at once, unlike `state.formData`.
  const rows = (name: string) => state.localFormData[name];

  days.type(400);
  expect(rows('ShortLoan')).toEqual([{ Loan_Days: 9 }]);
  // The row is appended after the existing long loan. Its fee is now computed as 500 / 100 = 5, in
  // place of the typed 7.
  expect(rows('LongLoan')).toMatchObject([
    { Loan_Days: 800 },
    { Loan_Days: 400, LongLoan_Sum: 500, LongLoan_Fee: 5 },
  ]);
  expect((shown.form.controls.LongLoan_Sum as Control).value).toBe(500);
  // Until the page is saved, the return keeps the row in its old table.
  expect(state.formData).toMatchObject(saved);

  // Proposals are still updated in the new table.
  const sum = shown.form.controls.LongLoan_Sum as Control;
  sum.type(600);
  // 600 / 2 = 300: the proposal came along with the move, so the half still follows the sum.
  expect(rows('LongLoan')).toMatchObject([{}, { LongLoan_Parts: [{ LongLoan_Parts_Half: 300 }] }]);
  // Puts the sum back, so that the row can be compared with the saved one after its return.
  sum.type(500);

  days.type(300);
  expect(rows('LongLoan')).toHaveLength(1);
  // The typed fee of 7 and the notes are back, although the long loan has no place for either.
  expect(rows('ShortLoan')).toMatchObject([{ Loan_Days: 9 }, { ...saved.ShortLoan[1], Loan_Days: 300 }]);

  // If the page is left without confirming, the changes are resumed later; if it is cancelled, they are gone.
  days.type(400);
  shown.leave('elsewhere', 'saved');
  expect(state.formData).toMatchObject(saved);
  // The unsaved row is recorded under the table and index where the return still has it, not under
  // the table it moved to.
  expect(unsavedRowsIn(state.formData)).toEqual([{ page: 'loan', table: 'ShortLoan', index: 1 }]);
  prepareRowPage('ShortLoan', 1);
  const again = new ReturnPage(shown.definition);
  // Opened by its old place, the row goes straight to the long loans again, and the page is dirty
  // from the start.
  expect([again.dirty, rows('LongLoan')]).toMatchObject([true, [{}, { Loan_Days: 400, LongLoan_Sum: 500 }]]);
  again.leave('elsewhere', 'unsaved');
  expect(unsavedRowsIn(state.formData)).toEqual([]);
  expect(state.formData).toMatchObject(saved);
});

test('what one table lists is a sum in the other, and a list again with what was told of each part', () => {
  // Leaves the key out when no use is given, because `toEqual` is to show that nothing was told of
  // that part.
  const part = (cost: number, use?: string) => ({
    LongLoan_Costs_Cost: cost,
    ...(use && { LongLoan_Costs_For: use }),
  });
  const listed = [part(50, 'a roof'), part(30, 'a door')];
  const toShort = (row: object) => asRowOf(data, { ...row }, 'LongLoan', 'ShortLoan');
  const toLong = (row: object) => asRowOf(data, { ...row }, 'ShortLoan', 'LongLoan');

  const short = toShort({ LongLoan_Costs: listed });
  // 50 + 30 = 80.
  expect(short.ShortLoan_Cost).toBe(80);
  // The sum is untouched, so the list comes back exactly, with the use of each part.
  expect(toLong(short).LongLoan_Costs).toEqual(listed);

  // An answer typed in the new table counts only once.
  const long = toLong({ ...short, ShortLoan_Cost: 90 });
  // 90 no longer matches the 80 of the old parts, so they are replaced by a single part without a
  // use.
  expect(long.LongLoan_Costs).toEqual([part(90)]);
  expect(toLong({ ...short, ShortLoan_Cost: null }).LongLoan_Costs).toEqual([]);
  // The sum is taken from the parts as they are now, 90 + 5, and not from the 90 typed before.
  expect(toShort({ ...long, LongLoan_Costs: [part(90), part(5)] }).ShortLoan_Cost).toBe(95);
  // An empty list gives no amount, which is null and not 0, and the row notes this under
  // `notAsked`.
  expect(toShort({ ...long, LongLoan_Costs: [] })).toMatchObject({
    ShortLoan_Cost: null,
    notAsked: { ShortLoan_Cost: null },
  });
});
