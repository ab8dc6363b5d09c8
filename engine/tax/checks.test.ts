/*
 * Checks the helpers of `createTaxHelpers` against tiny made-up returns. `over` builds fresh
 * helpers around a return object that the test keeps, so whatever a helper writes can be read from
 * that object afterwards. The optional context adds the open row of the page, the working copy or
 * a flag, and many tests compare the same call with and without it. The amounts are chosen so that
 * a sum tells which rows were counted.
 */
import { expect, test, vi } from 'vitest';
import type { FormData, OpenRow, ReturnContext } from '../context';
import { createTaxHelpers } from '../helpers';
import { pageWith, returnOf } from '../test-return';

vi.spyOn(console, 'error').mockImplementation(() => {});

const over = (formData: FormData, more: Partial<ReturnContext> = {}) =>
  createTaxHelpers(returnOf(formData, more));
const rows = (...values: [unknown, unknown][]) => values.map(([PAN, Amt]) => ({ T_PAN: PAN, T_Amt: Amt }));
/**
 * Formulas refer to a field with a dot, while the rows store it with an underscore, here as
 * `T_PAN`.
 */
const PAN = '#@{T.PAN}';
const AMT = '#@{T.Amt}';

test('a PAN with an amount in more than one row, also of dependent tables', () => {
  const data = { T: rows(['A', 5], ['A', 0], ['B', 1]), U: [{ U_PAN: 'B', U_Amt: 2 }] };
  // A has two rows, but the one with 0 does not count. B has one row in T and one in U, which
  // together make a repeat.
  expect(over(data).isDuplicatePANWithAmt('A', 'T.PAN', 'T.Amt', 'U')).toBe(false);
  expect(over(data).isDuplicatePANWithAmt('B', 'T.PAN', 'T.Amt', 'U')).toBe(true);
  expect(over(data).isDuplicatePANWithAmt('', 'T.PAN', 'T.Amt')).toBe(false);
});

test('amounts of one PAN against a limit', () => {
  // The last argument leaves out row 2, whose 900000 would exceed both limits. The rest is 60000 +
  // 60000 = 120000, with the text amount read as a number. A total equal to the limit does not
  // exceed it.
  const table = over({ T: rows(['A', 60000], ['A', '60,000'], ['A', 900000]) });
  expect(table.ifDuplicatePanAmountExceedCondition(PAN, AMT, 100000, 'A', 2)).toBe(true);
  expect(table.ifDuplicatePanAmountExceedCondition(PAN, AMT, 120000, 'A', 2)).toBe(false);

  // Two rows of the same PAN must each exceed 10000. With 5000 the total of A is 25000, yet only
  // one of its rows is above the limit, and the 15000 of B does not help.
  const two = (second: number) => over({ T: rows(['A', 20000], ['A', second], ['B', 15000]) });
  expect(two(5000).isDuplicatePanWithAmount('T', PAN, AMT, 10000)).toBe(false);
  expect(two(15000).isDuplicatePanWithAmount('T', PAN, AMT, 10000)).toBe(true);

  // This helper adds up the amounts of each PAN instead, so a single row of 15000 is enough, and
  // so is 6000 + 6000.
  expect(over({ T: rows(['A', 15000]) }).isPanWithAmountLimitExeed('T', PAN, AMT, 10000)).toBe(true);
  expect(over({ T: rows(['A', 6000], ['A', 6000]) }).isPanWithAmountLimitExeed('T', PAN, AMT, 10000)).toBe(
    true,
  );
  expect(over({ T: rows(['A', 6000], ['B', 6000]) }).isPanWithAmountLimitExeed('T', PAN, AMT, 10000)).toBe(
    false,
  );
  // Rows without a PAN form one group, whether the key is absent or null: 6000 + 6000 exceeds
  // 10000.
  const withoutPan = [{ T_Amt: 6000 }, { T_PAN: null, T_Amt: 6000 }];
  expect(over({ T: withoutPan }).isPanWithAmountLimitExeed('T', PAN, AMT, 10000)).toBe(true);
});

test('PANs over the limit are listed; the list is emptied apart', () => {
  // A exceeds the limit but has a single row, so it is not listed. B has two rows, counting the
  // one with 0, and is listed with its total of 20000.
  const data: FormData = { T: rows(['A', 50000], ['B', 0], ['B', 20000]) };
  const list = () => over(data).isPanWithExceedLimit('T', PAN, AMT, 10000, 'L', 'L_PAN', 'L_Amt');
  expect(list()).toBe(0);
  expect(data.L).toEqual([{ L_PAN: 'B', L_Amt: 20000 }]);
  // A run that finds nothing leaves the earlier entry in L, so the list must be emptied by a call
  // of its own.
  data.T = [];
  list();
  expect(data.L).toHaveLength(1);
  expect(over(data).emptyTable('L') + list()).toBe(0);
  expect(data.L).toEqual([]);
});

test('repeated PANs, with exceptions and with a row open', () => {
  const data = { T: rows(['X', 1], ['X', 1], ['A', 1]) };
  expect(over(data).isDuplicatePanWithExcludePans('T', PAN, ['X'])).toBe(false);
  expect(over(data).isDuplicatePanWithExcludePans('T', PAN, [])).toBe(true);
  expect(over(data).isDuplicatePanInSameBlock('T', PAN, 'A', -1)).toBe(false);
  // With a row of T open, the value being entered counts as well, so the one stored A is already a
  // repeat.
  expect(over(data, { page: pageWith({ table: 'T' }) }).isDuplicatePanInSameBlock('T', PAN, 'A', -1)).toBe(
    true,
  );
});

// The flag lets a plain 0 count as entered, as number or text. The text 0.00 counts even without
// it, whereas false, NaN and null do not count even with it.
test.each([
  ['0.00', undefined, true],
  ['0', undefined, false],
  ['0', true, true],
  [0, true, true],
  ['Select', undefined, false],
  ['abc', undefined, true],
  [[], undefined, false],
  [false, true, false],
  [NaN, true, false],
  [null, true, false],
])('%j counts as entered (zero: %s): %s', (value, zeroCounts, expected) => {
  expect(over({}).hasValue(value, zeroCounts)).toBe(expected);
  expect(over({}).hasFieldValue('A', { A: value }, zeroCounts)).toBe(expected);
});

test('small tests of values', () => {
  // The helpers are called apart from their object, so they must not rely on `this`.
  const { compareFullNameWithSpaces, returnDefaultValueIfDataNotFound: orDefault, compareFields } = over({});
  expect(compareFullNameWithSpaces('RAM KUMAR', 'Ram', null, 'Kumar')).toBe(true);
  expect(compareFullNameWithSpaces('RAM KUMAR')).toBe(false);
  expect(compareFullNameWithSpaces(null as never, 'Ram')).toBe(false);
  expect([orDefault(' 0 ', 'string'), orDefault(' abc ', 'string'), orDefault('1,000', 'long')]).toEqual([
    null,
    'abc',
    1000,
  ]);
  // The order of the arguments matters: with 10 as the third one, 95 passes against 100, but 105
  // does not, though both are 5 away.
  expect([compareFields(100, 95, 10), compareFields(100, 105, 10), compareFields(100, '100')]).toEqual([
    true,
    false,
    true,
  ]);
  expect(over({}, { page: pageWith(undefined, ['T_PAN']) }).hasFieldInDOM(PAN)).toBe(true);
  // The default replaces an empty text only if the context asks for defaults, and a 0 is kept as a
  // real answer.
  expect(over({}, { returnDefaultValue: true }).setDefaultValue('', 5)).toBe(5);
  expect(over({}, { returnDefaultValue: true }).setDefaultValue(0, 5)).toBe(0);
  expect(over({}).setDefaultValue('', 5)).toBe('');
});

test('a sum leaves out the row that is open, in its own table alone', () => {
  const data = { T: rows(['A', 100], ['B', 200], ['A', 300]), U: [{ T_Amt: 1 }, { T_Amt: 2 }] };
  const open = over(data, { page: pageWith({ table: 'T', index: 1, row: data.T[1] }) });
  expect(over(data).arraySum('T', AMT)).toBe(600);
  // Only row 1 of T is left out, not row 1 of U: 100 + 300 + 1 + 2 = 403.
  expect(open.arraySum(['T', 'U'], AMT)).toBe(403);
  expect(open.arraySumByFieldValue('T', PAN, 'B', AMT)).toBe(0);
  expect(open.arraySumByValueWithIndex('T', PAN, 'A', AMT, 0)).toBe(300);
  // The last argument names U as the table whose open row is skipped, so the open row of T still
  // counts with its 200.
  expect(open.arraySumByParticularEdit(['T', 'U'], PAN, 'B', AMT, 'U')).toBe(200);
  expect(open.arraySum('T', undefined as never)).toBe(0);

  const marked = {
    T: [
      { T_Amt: 1, _index: 5 },
      { T_Amt: 2, _index: 6 },
    ],
  };
  // The row to leave out is named by its `_index`, not by its position.
  expect(over(marked).arrySumWithIndex('T', AMT, '#5')).toBe(2);
});

test('a sum by several fields', () => {
  const T = [
    ['A', 'X', 1],
    ['B', 'X', 2],
    ['C', 'X', 4],
    ['A', 'Y', 8],
  ].map(([T_C, T_K, T_Amt]) => ({ T_C, T_K, T_Amt }));
  // A row must match all fields, and a list allows any of its values: 1 + 2 = 3. Conditions may
  // also come as JSON text, and unreadable text gives 0.
  expect(over({ T }).arraySumByFieldsValues('T', { T_C: ['A', 'B'], T_K: 'X' }, 'T_Amt')).toBe(3);
  expect(over({ T }).arraySumByFieldsValues('T', '{"T_K":"Y"}', 'T_Amt')).toBe(8);
  expect(over({ T }).arraySumByFieldsValues('T', 'no JSON', 'T_Amt')).toBe(0);
});

test('a sum over nested rows counts those of the open row as they are now, but for one that is itself open', () => {
  const nested = (...amounts: number[]) => ({ U: amounts.map((U_Amt) => ({ U_Amt })) });
  const saved = { T: [nested(1, 2), nested(4)] };
  const now = { T: [saved.T[0], nested(10, 20), nested(40)] };
  const sum = (open?: Partial<OpenRow>) =>
    over(saved, { localFormData: now, page: pageWith(open) }).arraySumByFieldsValues('T.U', '{}', 'U_Amt');
  expect(over(saved).arraySumByFieldsValues('T.U', '{}', 'U_Amt')).toBe(7);
  // The open row counts with its present amounts, and the other rows come from the working copy
  // too: 1 + 2 + 10 + 20 + 40 = 73.
  expect(sum({ table: 'T', index: 1, row: now.T[1] })).toBe(73);
  expect(sum({ table: 'T', row: now.T[2] })).toBe(73);
  // Here the nested row with 10 is itself open and drops out, which leaves 63.
  expect(sum({ table: 'U', index: 0, row: now.T[1].U[0] })).toBe(63);

  const { getAllObjectsFromPathForCurrentEntity: walk } = over(saved, {
    localFormData: now,
    page: pageWith({ table: 'T', index: 1, row: now.T[1] }),
  });
  expect([walk('U', saved.T[0], 0), walk('U', saved.T[1], 1)]).toEqual([saved.T[0].U, now.T[1].U]);
});

test('the walk along a path reads the working copy first', () => {
  const data = { T: [{ U: [{ U_X: 1 }] }, { U: [{ U_X: 2 }] }] };
  expect(over(data).getAllObjectsFromPath('T.U', data)).toEqual([{ U_X: 1 }, { U_X: 2 }]);
  // An empty table in the working copy still takes precedence, since an empty array is truthy.
  // Rows deleted on the page therefore do not reappear from the return.
  expect(over(data, { localFormData: { T: [] } }).getAllObjectsFromPath('T', data)).toEqual([]);
});

test('shares with the one that is being entered', () => {
  const data = { T: rows(['A', 60], ['B', 30]) };
  expect(over(data).arrayCheckFieldPersentage('T', AMT, 20)).toBe(90);
  // The entered 20 takes the place of the stored 30 in the open row: 60 + 20 = 80. Without an open
  // row, the stored shares alone give 90.
  expect(
    over(data, { page: pageWith({ table: 'T', index: 1 }) }).arrayCheckFieldPersentage('T', AMT, 20),
  ).toBe(80);
});

test('values that repeat', () => {
  const T = rows(['A', 1], ['B', 1], ['A', 0]);
  const data = {
    T,
    V: [{ V_PAN: 'B' }],
    P: [{ C: [{ C_X: 'A', C_Amt: 1 }] }, { C: [{ C_X: 'A', C_Amt: 2 }] }, {}],
  };
  const helpers = over(data);
  expect(helpers.hasDuplicateValues(['T'], PAN)).toBe(true);
  // The fourth argument excludes a value from the search, while the third one limits the search to
  // a value.
  expect(helpers.hasDuplicateValues(['T'], PAN, undefined, 'A')).toBe(false);
  expect(helpers.hasDuplicateValues(['T'], PAN, 'A')).toBe(true);
  expect(helpers.hasDuplicateValues(['T'], PAN, 'B')).toBe(false);
  expect(helpers.getRepeatCount(['T', 'P.C'], PAN, 'A')).toBe(2);
  expect(helpers.hasValueAndAmtInRow('P.C', 'C.X', 'A', 'C.Amt')).toBe(true);
  // A has two rows in T, but only one with an amount other than 0, which is not enough.
  expect(helpers.hasValueAndAmtInRow('T', PAN, 'A', AMT)).toBe(false);
  // The row at the given position is not compared with itself, so the only B is no repeat.
  expect(helpers.arrayContainsWithIndex(PAN, 'B', 1)).toBe(false);
  expect(helpers.arrayContainsWithIndex(PAN, 'A', 0)).toBe(true);
  expect(helpers.isDuplicateValuesInChild('T', PAN)).toBe(true);
  // Nested rows are compared only within the same outer row. Two nested rows that both lack the
  // value do count as a repeat, as the next case shows.
  expect(helpers.isDuplicateValuesInChild('P.C', 'C.X')).toBe(false);
  expect(over({ P: [{}, { C: [{}, {}] }] }).isDuplicateValuesInChild('P.C', 'C.X')).toBe(true);

  const fields = [PAN, 'V.PAN'];
  expect(helpers.isValueRepeatedInMultipleArrays(['T', 'V'], fields, ['A'])).toBe(true);
  // B stands once in T and once in V, but a repeat must lie within one table.
  expect(
    over({ ...data, T: rows(['B', 1]) }).isValueRepeatedInMultipleArrays(['T', 'V'], fields, ['B']),
  ).toBe(false);
  expect(over({ T: rows(['B', 1], ['B', 1]) }).isValueRepeatedInMultipleArrays(['T'], fields, ['B'])).toBe(
    true,
  );
});

test('values of a group that are in use together', () => {
  const inUse = (T: FormData[], selected: string) =>
    over({ T }).isParallellyAdded(PAN, ['A', 'B', 'C'], 1, selected);
  // Two different values of the group must be present, one of them the selected one. The same
  // value twice is not enough, nor is a selected value from outside the group.
  expect(inUse(rows(['A', 1], ['B', 1]), 'B')).toBe(true);
  expect(inUse(rows(['B', 1], ['B', 1]), 'B')).toBe(false);
  expect(inUse(rows(['A', 1], ['B', 1]), 'D')).toBe(false);
});

test('donees whose PAN and ARN repeat', () => {
  const DONEES = 'Don50PercentApprReqd_DoneeWithPan';
  const donees = (...pairs: string[][]) => ({
    [DONEES]: pairs.map(([pan, arn], i) => ({
      [`${DONEES}_DoneePAN`]: pan,
      [`${DONEES}_Arn`]: arn,
      _index: i,
    })),
  });
  const repeats = (...pairs: string[][]) =>
    over(donees(...pairs)).isArnValueRepeatedInAllArrays(`${DONEES}_Arn`);
  expect(repeats(['A', '1'], ['A', '2'], ['B', ''])).toBe(false);
  expect(repeats(['A', '1'], ['A', '1'])).toBe(true);
  // A row without an ARN counts as a repeat of another row with the same PAN.
  expect(repeats(['A', '1'], ['A', ''])).toBe(true);

  const page = pageWith({}, ['#table.arn_status']);
  const entered = (count: number, more = {}) =>
    over(donees(...Array(count).fill(['A', '1'])), more).isArnValueRepeatedInCurrentArray(
      DONEES,
      `${DONEES}.Arn`,
      '1',
      'A',
      '#99',
      'table',
    );
  expect([entered(1), entered(2)]).toEqual([false, true]);
  // With this page the entry is not yet among the stored rows, so one equal row is already a
  // repeat. Without it, the first equal row is taken for the entry itself.
  expect([entered(0, { page }), entered(1, { page })]).toEqual([false, true]);
});

test('the first row with a value is compared by its amount', () => {
  const compare = (comparison: string) =>
    over({ T: rows(['A', 5], ['A', 50]) }).containsKeyAndAmtInRow('T', PAN, 'A', AMT, 10, comparison);
  // Only the 5 of the first matching row is compared with 10; the 50 would satisfy `>=`. The
  // operator `!=` gives false although the amounts differ.
  expect(['<', '>=', '!='].map(compare)).toEqual([true, false, false]);
});

test('the open row of a table', () => {
  const helpers = over({ T: [{}, {}] }, { page: pageWith({ table: 'T', index: 1, id: '7' }) });
  // Without a table the result is the position of the open row, with its table the id after a
  // hash, and with another table -1.
  expect([helpers.getRepEditIndex(), helpers.getRepEditIndex('T'), helpers.getRepEditIndex('U')]).toEqual([
    1,
    '#7',
    -1,
  ]);
  expect(helpers.getRepModalEditIndex('T')).toBe('#7');
  expect(
    over({}, { page: pageWith({ table: 'T', index: 1, inPopUp: false }) }).getRepModalEditIndex('T'),
  ).toBe(-1);
  expect(helpers.repitativeCount('T')).toBe(2);
});

test('whether a row or a section holds data', () => {
  const data = { T: rows(['select', 0], ['A', '0']), S_X: 0, S_Y: '' };
  expect(over(data).arrayHasFieldData('T', PAN)).toBe(true);
  expect(over(data).arrayHasFieldData('T', AMT)).toBe(false);
  expect(over(data).hasDataInSection({ repetative: ['U'], amount: ['S_X', 'S_Y'] })).toBe(false);
  expect(over(data).hasDataInSection({ repetative: ['T'] })).toBe(true);
  const section = { repetative: ['T'], amount: ['S_X'] };
  expect(over(data).hasDataInSectionDynamicData(section)).toBe(true);
  // Once the working copy has this key, the section is judged by the working copy alone, so the
  // filled rows of T in the return no longer count.
  expect(
    over(data, { localFormData: { ScheduleAL_TempforAL1: 1 } }).hasDataInSectionDynamicData(section),
  ).toBe(false);
  expect(
    over(data, { localFormData: { ScheduleAL_TempforAL1: 1, S_X: 4 } }).hasDataInSectionDynamicData(section),
  ).toBe(true);
});

// One half-filled row spoils the result even beside a complete one. Empty rows do no harm, but at
// least one row must be complete, and zeros fill a key only with the flag.
test.each([
  [
    [
      [1, 2],
      ['', ''],
    ],
    undefined,
    true,
  ],
  [
    [
      [1, 2],
      [1, ''],
    ],
    undefined,
    false,
  ],
  [[['', '']], undefined, false],
  [[[0, '0']], true, true],
  [[[0, '0']], undefined, false],
])(
  'rows %j fill both keys in at least one and in none by half (zero: %s): %s',
  (values, zeroCounts, expected) =>
    expect(
      over({ T: values.map(([a, b]) => ({ a, b })) }).hasMandatoryFeildsAtleastOneInRow(
        'T',
        ['a', 'b'],
        zeroCounts,
      ),
    ).toBe(expected),
);
