// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, showPage } from '../test-page';
import { setSameInputValueBySelectors } from './form-controls';

test('several fields take one value; a yes fixes them', () => {
  const page = showPage('<div><input type="checkbox" formcontrolname="S_A"></div>');
  const seen = () => [element('div').classList.contains('grayOn'), page.sheet.control('S_A').disabled];
  const set = (value: unknown, ...more: boolean[]) => {
    setSameInputValueBySelectors(['input'], value, ...more);
    return seen();
  };
  expect([set(false), set(0, true), set(1, true, true), set(true, true)]).toEqual([
    [false, false],
    [true, false],
    [false, false],
    [false, true],
  ]);
});
