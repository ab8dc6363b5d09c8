// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import '../test-globals';
import { generateHashForString, type qivQuerySelectorAll } from './run-time';

// The position in `:eq()` counts from zero, so `p:eq(1)` is the second paragraph, with two `i`
// elements. What follows it is searched inside that paragraph only. `p:eq(2)` picks nothing, which
// gives an empty list and null as the control name.
test('elements are found by a selector that may pick one by its position', () => {
  document.body.innerHTML = '<p><i formcontrolname="A"></i></p><p><i formcontrolname="B"></i><i></i></p>';
  const page = document.body as HTMLElement & { qivQuerySelectorAll: typeof qivQuerySelectorAll };
  const found = (selector: string) => {
    const elements = page.qivQuerySelectorAll(selector);
    return [elements.length, elements.getFormControlName()];
  };
  expect(['i', 'p:eq(1) i', 'p:eq(1) > i:eq(0)', 'p:eq(2) i'].map(found)).toEqual([
    [3, 'A'],
    [2, 'B'],
    [1, 'B'],
    [0, null],
  ]);
});

test('a keyed hash, hashed again as often as told', () => {
  const text = 'what do ya want for nothing?';
  const once = '5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843';
  // With 0 repetitions the text is still hashed once. One repetition must give another value of 64
  // hex digits, so the pattern refuses the start of the first hash.
  expect(generateHashForString(text, 0, 'Jefe')).toBe(once);
  expect(generateHashForString(text, 1, 'Jefe')).toMatch(/^(?!5bdc)[\da-f]{64}$/);
});
