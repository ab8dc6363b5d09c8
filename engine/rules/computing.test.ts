/*
 * Runs small rule sets through the computation of a return and checks what ends up in the form
 * data. `computeFields` goes over the whole return, `recompute` follows the changed keys that it
 * is given, and both write into the object passed in and return the keys that changed.
 * `recogniseProposals` decides which values of a loaded file count as proposals rather than
 * answers. Many tests are sequences on one `fd`, since the outcome of a step depends on what
 * earlier steps proposed or the user answered; their order matters.
 */
import { expect, test, vi } from 'vitest';
import { computeFields, recogniseProposals, recompute } from './computing';
import { inRows, leaf, record, ruleSet, validation } from './fixture';

/**
 * `Paid.Total` stands before `Paid.Advance`, which it reads, so the order of computation has to
 * come from the dependencies and not from the list. `Paid.Claimed` and `Paid.Ticked` read their
 * own value: these are proposals that give way to an answer.
 */
const rules = ruleSet([
  record('Paid.Total', 'number', { formula: '@{Paid.Advance} + @{Paid.Tds} + @{Paid.Other}' }),
  record('Paid.Advance', 'number', { formula: "Arrays.sum('#@{Challan.Amt}')" }),
  record('Paid.Tds', 'number'),
  record('Paid.Other', 'number'),
  record('Paid.Refund', 'number', { formula: 'Math.max(0, @{Paid.Total} - 1000)' }),
  record('Paid.Claimed', 'number', { formula: 'KeltoUtills.setDefaultValue(@{Paid.Claimed}, @{Paid.Tds})' }),
  record('Paid.Ticked', 'boolean', {
    formula: "KeltoUtills.setDefaultValue(@{Paid.Ticked}, @{Section} == '11' ? true : null)",
  }),
  record('Paid.Section', 'string', { formula: '@{Section}' }),
  record('Section', 'string'),
  inRows(['Challan'], 'Amt', 'integer'),
  inRows(['Challan'], 'Double', 'integer', { formula: '@{Challan.Amt} * 2 + @{Paid.Tds}' }),
  inRows(['House'], 'Rent', 'integer', { formula: "Arrays.sum('#@{House_Tenant.Rent}')" }),
  inRows(['House'], 'Share', 'number'),
  inRows(['House', 'House_Tenant'], 'Rent', 'integer'),
  inRows(['House', 'House_Tenant'], 'Due', 'number', {
    formula: '@{House_Tenant.Rent} * @{House.Share} / 100',
  }),
  record('House.All', 'integer', { formula: '@{House.Rent}.map((row) => row.House_Rent).join()' }),
]);

/**
 * Builds a new object for each test, because the computation writes into it. The amounts mix
 * numbers, grouped text and an empty text, and 0.1 + 0.2 brings a rounding error that must not
 * show in the totals.
 */
const data = () => ({
  Paid_Tds: '1,00,000',
  Paid_Other: 0.1 + 0.2,
  Section: '11',
  Challan: [{ Challan_Amt: '1,500' }, { Challan_Amt: '' }],
  House: [
    { House_Share: 50, House_Tenant: [{ House_Tenant_Rent: 100 }, { House_Tenant_Rent: 300 }] },
    { House_Share: '25', House_Tenant: [{ House_Tenant_Rent: 1000 }] },
  ],
});

test('computes the whole return: typed amounts are numbers, missing ones 0, rows each by themselves', () => {
  const fd: Record<string, unknown> = data();
  const changed = computeFields(rules, fd);
  // The total is 1500 + 100000 + 0.3. The empty challan amount counts as 0, so its row gives 0 * 2
  // + 100000. Each tenant uses the share of its own house: 300 * 50 / 100 = 150, but 1000 * 25 /
  // 100 = 250.
  expect(fd).toMatchObject({
    Paid_Advance: 1500,
    Paid_Total: 101500.3,
    Paid_Refund: 100500.3,
    Paid_Section: '11',
    Challan: [{ Challan_Double: 103000 }, { Challan_Double: 100000 }],
    House: [
      { House_Rent: 400, House_Tenant: [{ House_Tenant_Due: 50 }, { House_Tenant_Due: 150 }] },
      { House_Rent: 1000, House_Tenant: [{ House_Tenant_Due: 250 }] },
    ],
  });
  // A plain run does not fill in this proposal, although `Paid_Tds` has a value; the tests below
  // pass `returnDefaultValue` for that.
  expect(fd).not.toHaveProperty('Paid_Claimed');
  expect(changed).toContain('House_Tenant_Due');
  // A second run finds nothing to change, so the first one left no field behind its inputs.
  expect(computeFields(rules, fd)).toEqual([]);
});

test('a change computes its dependents and nothing else, and writes to no row or list of the caller', () => {
  const fd: Record<string, unknown> = data();
  computeFields(rules, fd);
  const before = structuredClone(fd);
  const { Challan, House } = fd;
  const edited = { ...(Challan as object[])[1], Challan_Amt: '500' };
  // The copy is shallow: `next` still shares the houses and the first challan with `fd`, so a
  // write into a shared row would alter the earlier state too.
  const next: Record<string, unknown> = { ...fd, Challan: [(Challan as object[])[0], edited] };

  const changed = recompute(rules, next, ['Challan_Amt']);
  expect(changed.sort()).toEqual(['Challan', 'Challan_Double', 'Paid_Advance', 'Paid_Refund', 'Paid_Total']);
  // The advance rises from 1500 to 2000, hence 2000 + 100000 + 0.3.
  expect(next.Paid_Total).toBe(102000.3);
  // Rows and tables without a new value must stay the same objects, not just equal ones.
  expect((next.Challan as object[])[0]).toBe((Challan as object[])[0]);
  expect((next.Challan as object[])[1]).toMatchObject({ Challan_Double: 101000 });
  expect(next.House).toBe(House);
  expect(fd).toEqual(before);
  expect(edited.Challan_Amt).toBe('500');
});

test('rows that come or go count as a change of their table', () => {
  const fd: Record<string, unknown> = { ...data(), Challan: [{ Challan_Amt: 7 }] };
  // Naming the table instead of a column computes its rows and the sums over them: 7 * 2 + 100000
  // = 100014.
  expect(recompute(rules, fd, ['Challan']).sort()).toContain('Challan_Double');
  expect(fd).toMatchObject({ Paid_Advance: 7, Challan: [{ Challan_Double: 100014 }] });
});

test('a proposal fills an empty field when what it follows from changes, and leaves an answer alone', () => {
  const fd: Record<string, unknown> = { Paid_Tds: 5 };
  recompute(rules, fd, ['Paid_Tds']);
  expect(fd.Paid_Claimed).toBe(5);
  fd.Paid_Claimed = '3,000';
  fd.Paid_Tds = 6;
  recompute(rules, fd, ['Paid_Tds']);
  expect(fd.Paid_Claimed).toBe('3,000');
});

test('a proposal that was emptied comes back only when there is something new to propose', () => {
  const fd: Record<string, unknown> = { Paid_Tds: 5 };
  recompute(rules, fd, ['Paid_Tds']);
  fd.Paid_Claimed = null;
  // The proposal is still 5, the one that the user removed, so even a run that fills in proposals
  // leaves the field empty.
  computeFields(rules, fd, undefined, { returnDefaultValue: true });
  expect(fd.Paid_Claimed).toBeNull();
  fd.Paid_Tds = 6;
  recompute(rules, fd, ['Paid_Tds']);
  expect(fd.Paid_Claimed).toBe(6);
});

test('an answer that agrees with an earlier proposal is still an answer', () => {
  const fd: Record<string, unknown> = { Paid_Tds: 5, Section: '11' };
  const answer = (answers: object) => {
    Object.assign(fd, answers);
    recompute(rules, fd, Object.keys(answers));
  };
  computeFields(rules, fd, undefined, { returnDefaultValue: true });
  expect(fd).toMatchObject({ Paid_Claimed: 5, Paid_Ticked: true });
  // The claim is now an answer, while the tick still follows its formula, which gives null for
  // section 12.
  answer({ Paid_Claimed: 3000, Paid_Tds: 6, Section: '12' });
  expect(fd).toMatchObject({ Paid_Claimed: 3000, Paid_Ticked: null });
  // Both answers equal the proposals of the first run. They must still survive the next change, so
  // a match with an outdated proposal may not turn them back into proposals.
  answer({ Paid_Claimed: 5, Paid_Ticked: true });
  answer({ Paid_Tds: 7, Section: '13' });
  expect(fd).toMatchObject({ Paid_Claimed: 5, Paid_Ticked: true });
});

test.each([
  { keepsLastValue: true, begins: [7, 7] },
  { keepsLastValue: false, begins: [null, null] },
])('a field in turns holds the answer of whose turn it is (handed over: $keepsLastValue)', (each) => {
  // The field is computed unless `Loss.Own` is "Y"; then it belongs to the user. `|| null` makes
  // an income of 0 or nothing an empty value.
  const whileOurs = (name: string) =>
    record(`Loss.${name}`, 'integer', {
      validationRules: [
        {
          name: 'computed',
          conditions: leaf('Loss.Own', 'not_equal', 'Y'),
          computationInfo: { formula: '@{Income} || null', keepsLastValue: each.keepsLastValue },
          validations: [],
        },
      ],
    });
  const turns = ruleSet([
    whileOurs('House'),
    whileOurs('Business'),
    record('Loss.Own', 'string'),
    record('Income', 'integer'),
  ]);
  const fd: Record<string, unknown> = { Income: 7 };
  const become = (key: string, value: unknown) => {
    fd[key] = value;
    recompute(turns, fd, [key]);
    return [fd.Loss_House, fd.Loss_Business];
  };
  computeFields(turns, fd);
  expect(become('Loss_Own', 'Y')).toEqual(each.begins);
  // The user's turn: he enters 5 in one field and empties the other. Both count as answers.
  Object.assign(fd, { Loss_House: 5, Loss_Business: null });
  expect(become('Loss_Own', 'N')).toEqual([7, 7]);
  // The computed value now happens to equal the user's 5. In the next step the first field must
  // show 5 and the second must be empty again, even with `keepsLastValue`.
  expect(become('Income', 5)).toEqual([5, 5]);
  expect(become('Loss_Own', 'Y')).toEqual([5, null]);
  become('Loss_Own', 'N');
  expect(become('Income', null)).toEqual([null, null]);
  expect(become('Loss_Own', 'Y')).toEqual([5, null]);

  // Here the user never answers. The gaps in the income between 7 and 9 must not leave an earlier
  // value or an empty one behind as his answer.
  const unanswered: Record<string, unknown> = {};
  for (const Income of [7, null, '', 9]) {
    Object.assign(unanswered, { Income });
    recompute(turns, unanswered, ['Income']);
  }
  unanswered.Loss_Own = 'Y';
  recompute(turns, unanswered, ['Loss_Own']);
  expect(unanswered.Loss_House).toBe(each.keepsLastValue ? 9 : null);

  // The file holds the same 7 that the formula gives, so it is taken as computed. Were it taken as
  // an answer, 7 would come back when `Loss_Own` becomes "Y".
  const ofFile: Record<string, unknown> = { Income: 7, Loss_House: 7 };
  computeFields(turns, ofFile);
  recogniseProposals(turns, ofFile);
  for (const answer of [{ Income: 9 }, { Loss_Own: 'Y' }]) {
    Object.assign(ofFile, answer);
    recompute(turns, ofFile, Object.keys(answer));
  }
  expect(ofFile.Loss_House).toBe(each.keepsLastValue ? 9 : null);
});

test('what a file holds follows its proposal only if it agrees with it, and what is empty stays so', () => {
  const claimed = (value: unknown) => {
    const fd: Record<string, unknown> = { Paid_Tds: 5, Paid_Claimed: value };
    // With `Paid_Tds` at 5 the proposal is 5. A stored 5 therefore follows to 6, while a stored 3
    // is kept as an answer.
    recogniseProposals(rules, fd);
    const before = fd.Paid_Claimed;
    recompute(rules, Object.assign(fd, { Paid_Tds: 6 }), ['Paid_Tds']);
    return [before, fd.Paid_Claimed];
  };
  expect([claimed(5), claimed(3)]).toEqual([
    [5, 6],
    [3, 3],
  ]);
  expect(claimed(null)[0]).toBeNull();
});

test('a file keeps its answers where the program would have proposed nothing', () => {
  const proposal = (own: string, other: string) => `KeltoUtills.setDefaultValue(@{${own}}, @{${other}})`;
  // The two audit fields propose each other's value. `after` breaks the circle: `Part.Audited` is
  // computed first, when the other field has nothing to offer yet.
  const pair = ruleSet([
    record('Part.Audited', 'string', {
      computationInfo: { formula: proposal('Part.Audited', 'Schedule.Audited'), after: ['Schedule_Audited'] },
    }),
    record('Schedule.Audited', 'string', { formula: proposal('Schedule.Audited', 'Part.Audited') }),
    inRows(['School'], 'Town', 'string', {
      computationInfo: { formula: proposal('School.Town', 'Town'), onlyAfterChange: 'inFirstRow' },
    }),
    record('Town', 'string'),
  ]);
  const fd: Record<string, unknown> = {
    Part_Audited: 'Y',
    Schedule_Audited: 'Y',
    Town: 'Pune',
    School: [{ School_Town: 'Pune' }, { School_Town: 'Pune' }],
  };
  recogniseProposals(pair, fd);
  Object.assign(fd, { Schedule_Audited: null, Town: null });
  recompute(pair, fd, ['Schedule_Audited', 'Town']);
  // `Part_Audited` stays because it counts as an answer. Of the two equal towns just the first
  // row's is cleared, since the formula fills no other row.
  expect(fd).toMatchObject({ Part_Audited: 'Y', School: [{ School_Town: null }, { School_Town: 'Pune' }] });
});

test('values of an imported return stay where there are any', () => {
  const fd: Record<string, unknown> = { Paid_Advance: 9, Paid_Tds: 1 };
  computeFields(rules, fd, undefined, { prefill: false });
  // The imported advance of 9 stays although there are no challans to add up, and the empty total
  // is computed from it: 9 + 1 = 10.
  expect(fd).toMatchObject({ Paid_Advance: 9, Paid_Total: 10 });
});

test('a formula that fails leaves its field as it was, as does one that divides by nothing; rules may compute as well', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const odd = ruleSet([
    record('E.Fails', 'number', { formula: 'KeltoUtills.none(1)' }),
    record('E.Infinite', 'number', { formula: '1 / @{E.Zero}' }),
    record('E.Zero', 'number'),
    record('E.Rate', 'number', {
      formula: '30',
      validationRules: [
        {
          name: 'reduced',
          conditions: leaf('E.Kind', 'equal', 'small'),
          computationInfo: { formula: '25' },
          validations: [validation('mandatory', 'k')],
        },
      ],
    }),
    record('E.Kind', 'string'),
  ]);
  const fd: Record<string, unknown> = { E_Fails: 4 };
  computeFields(odd, fd);
  // The failing formula leaves the 4 in place, and the infinite result of 1 / 0 is not stored. The
  // rate is 30 as long as the rule's condition does not hold.
  expect(fd).toEqual({ E_Fails: 4, E_Rate: 30 });
  expect(error).toHaveBeenCalledTimes(2);
  fd.E_Kind = 'small';
  // Once the condition holds, the formula of the rule takes precedence over the field's own.
  expect(recompute(odd, fd, ['E_Kind'])).toEqual(['E_Rate']);
  expect(fd.E_Rate).toBe(25);
  error.mockRestore();
});

test('lines in whole rupees add up to their total', () => {
  const tax = ruleSet([
    record('Tax.Income', 'integer'),
    record('Tax.One', 'integer', { formula: '@{Tax.Income} * 0.05' }),
    record('Tax.Two', 'integer', { formula: '@{Tax.Income} * 0.05' }),
    record('Tax.Total', 'integer', { formula: '@{Tax.One} + @{Tax.Two}' }),
  ]);
  const fd = { Tax_Income: 250012 };
  computeFields(tax, fd);
  // Each line is 12500.6 and is rounded to 12501 before it is added. Adding the unrounded lines
  // would give 25001.2, and so a total of 25001 that does not match them.
  expect(fd).toMatchObject({ Tax_One: 12501, Tax_Two: 12501, Tax_Total: 25002 });
});

test('values are values, whatever they look like', () => {
  // Pasted into a quoted formula text, this value would end the string and run as code. Values
  // reach the compiled functions as arguments, so it stays plain text.
  const harm = `'); globalThis.harmed = true; ('`;
  const fd: Record<string, unknown> = { Section: harm, Paid_Tds: harm };
  computeFields(rules, fd);
  expect(fd.Paid_Section).toBe(harm);
  expect(globalThis).not.toHaveProperty('harmed');
});
