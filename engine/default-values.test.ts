/*
 * Checks that computed defaults join the given data without replacing it, and that field text
 * reaches an expression only as a value.
 */
import { expect, test, vi } from 'vitest';
import { vfSetDynamicDefaultValues } from './default-values';
import { record, ruleSet } from './rules/fixture';

test('defaults follow from today and from other fields, whose values are never code', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const rules = ruleSet([
    record('A.Date', 'date', { defaultValue: 'SysDate' }),
    record('A.Name', 'string'),
    record('A.Copy', 'string', { defaultValue: '@{A.Name} + "!"' }),
    record('A.Plain', 'string', { defaultValue: 'N' }),
    record('A.Broken', 'string', { defaultValue: '@{A.Name}.none.none' }),
    record('A.Given', 'boolean', { defaultValue: true }),
  ]);
  const name = `O'Brien"); throw new Error("run"); ("`;
  expect(vfSetDynamicDefaultValues(rules, { A_Name: name, A_Given: false })).toEqual({
    A_Date: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    A_Name: name,
    A_Copy: `${name}!`,
    A_Given: false,
  });
  // Only `A.Broken` logs: `none` of a string is undefined, so reading the second `none` throws,
  // and the field is left out. `A.Plain` is missing because constants are filtered out.
  expect(log).toHaveBeenCalledOnce();
  expect(vfSetDynamicDefaultValues(undefined, { B: 1 })).toEqual({ B: 1 });
});
