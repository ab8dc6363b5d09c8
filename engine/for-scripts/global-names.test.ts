/*
 * Exercises the script names against one open return and its own rule state, from compiling a
 * formula to filling defaults.
 */
import { expect, test } from 'vitest';
import { leaf, record } from '../rules/fixture';
import { createRuleState } from '../rules/state';
import { returnOf } from '../test-return';
import { createGlobalNames } from './global-names';
import type { Screens } from './open-return';

test('scripts reach the engine over the open return, and what was compiled last', () => {
  const metadata = record('E.Sum', 'number', { formula: '@{E.A} + 1', defaultValue: true });
  const rules = createRuleState({ sources: { itr7_2024: { metadata } } });
  const context = returnOf({ itrType: 'itr7', ITR_Form_Ass_Year: 2024, Bank: [{ Bank_No: '7' }] });
  const names = createGlobalNames(context, { rules, state: context } as unknown as Screens);
  expect(names.pdmFunctions).toBeUndefined();
  expect(names.prepareFormulasJS(metadata)).toBe(names.pdmFunctions);
  // The argument stands for `E.A`, so the formula gives 2 + 1.
  expect(names.pdmFunctions!.E_Sum.compFunc!.func(2)).toBe(3);
  expect(names.getConditionFunctionData(leaf('E.A', 'is_null'), 'E_Sum')).toContain('condFunc : {func:');
  // "7" is already in a row of `Bank`, so it counts as a duplicate.
  expect(names.validate('7', 'string', 'noDuplicate', 'Bank', 'No', 'E_F')).toBe(false);
  // A boolean default is not treated as a constant, so `true` is filled in here.
  expect(names.vfSetDynamicDefaultValues('itr7', { E_A: 1 })).toEqual({ E_Sum: true, E_A: 1 });
  expect(names.pull({ R: { A: 5 } } as object, { E_A: 'R.A' })).toEqual({ E_A: 5, E_Sum: true });
});
