/*
 * Runs `VFCompute` against a small set of rules held in memory, so that results can be worked out
 * by hand. Rules are looked up under `itr7_2024`, which matches the `itrType` and the assessment
 * year in the form data; tests that drop either side of this pair show what happens without rules.
 * Engines get fresh form data and a fresh rule state, except where a test has to look at the same
 * object or mock afterwards.
 */
import { expect, test, vi } from 'vitest';
import { inRows, leaf, record, validation } from '../rules/fixture';
import { createRuleState } from '../rules/state';
import { VFCompute } from './vf-compute';

/**
 * With E_A = 1 and E_B = 4, E_Half is 4 / 2 = 2, E_Sum is 1 + 2 = 3 and the total is 2 + 1 = 3.
 * E_One and E_Two read each other, so neither can ever be computed first.
 */
const metadata = {
  ...record('E.Sum', 'integer', { formula: '@{E.A} + @{E.Half}' }),
  ...record('E.Half', 'integer', { formula: '@{E.B} / 2' }),
  ...record('E.Other', 'integer', { formula: '7' }),
  ...record('E.A', 'integer'),
  ...record('E.B', 'integer'),
  ...record('E.One', 'integer', { formula: '@{E.Two}' }),
  ...record('E.Two', 'integer', { formula: '@{E.One}' }),
  ...inRows(['T'], 'A', 'integer'),
  ...record('E.Total', 'integer', { formula: '@{E.Half} + 1', key: 'Printed_Total' }),
};

/**
 * Each call makes a new `download` mock. A test that inspects the calls must therefore keep one
 * state and pass that to the engine.
 */
const state = () => createRuleState({ sources: { itr7_2024: { metadata } }, download: vi.fn() });

/**
 * E_A is text on purpose: a sum that joined its operands would give "12" instead of 3.
 */
const formData = () => ({ itrType: 'itr7', ITR_Form_Ass_Year: 2024, E_A: '1', E_B: 4 });

test('computes the named fields and what they depend on, into the very form data', () => {
  const fd: Record<string, unknown> = formData();
  expect(new VFCompute(fd, false, true, state()).applyFormulaInComponent(['E.Sum'])).toBe(fd);
  expect(fd).toMatchObject({ E_Half: 2, E_Sum: 3 });
  // The formula of E_Other needs no input, so it is missing only because nobody asked for it.
  expect(fd).not.toHaveProperty('E_Other');
  // The rule record of this total has another name than its data key.
  new VFCompute(fd, false, true, state()).applyFormulaInComponent(['E.Total']);
  expect(fd).toMatchObject({ Printed_Total: 3 });
  const one = new VFCompute(formData(), true, true, state());
  one.applyFormula(['E_Half'], metadata, true);
  // E_Sum reads E_Half but is absent here: computing a field does not compute the fields that
  // depend on it.
  expect(one.fd).toEqual({ ...formData(), E_Half: 2 });
});

test('without a form or its rules nothing is computed, and computing the whole return fails', () => {
  const fd = { ...formData(), itrType: undefined };
  expect(new VFCompute(fd, true, true, state()).applyFormulaInComponent(['E_Sum'])).toEqual(fd);
  // The form is known here but its rules are not, and the error names the key that was looked up.
  const unknown = new VFCompute(formData(), true, true, { ...state(), sources: {} });
  expect(() => unknown.prefillComputations()).toThrow('itr7_2024');
});

test('the logs and the fields that wait for one another can be saved', () => {
  const shared = state();
  const engine = new VFCompute(formData(), false, true, shared);
  engine.prefillComputations('itr7');
  engine.downloadLog();
  engine.downloadDeadlockFields();
  // The address is a data URL with percent-encoded JSON, so the prefix has to go before the text
  // is decoded and parsed.
  const files = vi
    .mocked(shared.download)
    .mock.calls.map(([name, address]) => [
      name,
      JSON.parse(decodeURIComponent(address.replace('data:text/plain;charset=utf-8,', ''))),
    ]);
  expect(files).toEqual([
    ['Computations_log.json', expect.objectContaining({ schemaVLog: [] })],
    ['Deadlock_Fields.json', { E_One: ['E_Two'], E_Two: ['E_One'] }],
  ]);
  // A single entry shows that the sum was computed once in the run, after E_Half was ready.
  expect(files[0][1].rudLog.E_Sum).toEqual({ calculations: [3] });
});

test('reads values for conditions: by the bare name, from rows, and by type when there are none', () => {
  const engine = new VFCompute({ ...formData(), Flag: 'Y', T: [{ T_A: 5 }] }, true, true, state());
  engine.setUpdatedData('itr7');
  // The data have `Flag` but no `X_Flag`, so the value can only be found by the name without its
  // entity.
  expect(engine.getFormData('X.Flag', 'X_Flag', undefined, true)).toBe('Y');
  expect(engine.getFormData('T.A', 'T_A', undefined, true)).toEqual([{ T_A: 5 }]);
  // With a row position the answer is the value in that row; without one, as above, it is the list
  // of rows.
  expect(engine.getFormData('T.A', 'T_A', 0)).toBe(5);
  engine.fd = {};
  expect(engine.getFormData('T.A', 'T_A', undefined, true)).toBe(0);
  engine.fd = { X: 0 };
  // X has no rule record, and without one a 0 counts as no value.
  expect(engine.searchAndGetFormData('X')).toBeNull();
});

test('a condition is rendered with its values as constants, whatever they hold', () => {
  const engine = new VFCompute({ E_Name: `"+alert()+"`, E_A: '1,000' }, true, true, state());
  const tree = {
    condition: 'OR' as const,
    rules: [leaf('E.Name', 'equal', 'E.A', 'string', 'Field'), leaf('E.A', 'less', 5, 'number')],
  };
  // The quotes in the name come out escaped, so they cannot end the string constant. '1,000' keeps
  // its comma where it is compared as text, but becomes 1000 where it is compared as a number.
  expect(engine.replaceExpWithDynamicValue('E_X', tree)).toBe('(("\\"+alert()+\\""=="1,000")||(1000<5))');
});

test('for the worded checks of a field all that they read is computed, and nothing else', () => {
  const validationRules = [
    {
      name: 'rule',
      conditions: { formula: '@{Row}.some((row) => row["Row_Twice"] > 5)' },
      validations: [validation('mandatory', 'worded')],
    },
  ];
  // E_Checked needs E_Half for its own formula and Row_Twice for its rule, which names that column
  // only inside a quoted string. No formula reads Tick; just its entry in `schedules`, which names
  // the entity E, connects it with the checked field.
  const checked = {
    ...metadata,
    ...record('E.Checked', 'integer', { formula: '@{E.Half}', validationRules }),
    ...inRows(['Row'], 'Twice', 'integer', { formula: '2 * @{Row.A}' }),
    ...record('Tick', 'boolean', { formula: '@{E.B} > 0' }),
  };
  const compute = (...uploadFields: string[]) => {
    const messages = { E_Checked: { worded: { actualMsg: '', suggestion: '', category: '' } }, E_Other: {} };
    const shared = createRuleState({
      sources: { itr7_2024: { metadata: checked, messages, schedules: { Tick: ['E'] } } },
    });
    const engine = new VFCompute({ ...formData(), Row: [{ Row_A: 4 }] }, true, false, shared);
    return engine.prefillComputations('itr7', true, false, uploadFields);
  };
  const asked = { ...formData(), E_Half: 2, E_Checked: 2, Tick: true, Row: [{ Row_A: 4, Row_Twice: 8 }] };
  expect(compute('E_Checked')).toEqual(asked);
  // E_Other has an entry in the messages, but an empty one, so not even its constant formula is
  // run.
  expect(compute('E_Other')).toEqual({ ...formData(), Row: [{ Row_A: 4 }] });
});

test('imported rows are computed before the data files of their check are asked for', async () => {
  const imported = {
    ...inRows(['T'], 'A', 'integer'),
    ...inRows(['T'], 'Twice', 'integer', { formula: '2 * @{T.A}' }),
  };
  const shared = createRuleState({ sources: { itr7_2024: { metadata: imported } } });
  const fd = { ...formData(), T: [{ T_A: 1 }] };
  const engine = new VFCompute(fd, true, true, shared);
  // With the loading step replaced, no data files are read, and T_Twice = 2 * 4 = 8 can only come
  // from the computation before it.
  const load = vi.spyOn(engine, 'getTemplateInfo').mockResolvedValue();
  await engine.processCsvData('T', [{ T_A: 4 }], () => {});
  expect(load).toHaveBeenCalledWith('itr7', 'T', engine, expect.any(Function), ['T']);
  expect(engine.fd.T).toEqual([{ T_A: 4, T_Twice: 8 }]);
  // The engine puts the imported rows into a copy, so the caller's rows stay as they were.
  expect(fd.T).toEqual([{ T_A: 1 }]);
});
