import { expect, test, vi } from 'vitest';
import { heard, offer } from './members';

test('a replacement that leads back to its function gets the program’s own, once, and is still heard with other arguments', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const done: string[] = [];
  const count = heard((number: number): string => {
    done.push(`own ${number}`);
    return number > 0 ? `${number}, ${count(number - 1)}` : '0';
  });
  const owner = offer({ count });
  const heardWith = (replacement: typeof count) => {
    done.length = 0;
    owner.count = (number) => {
      done.push(`theirs ${number}`);
      return replacement(number);
    };
    return [count(1), ...done];
  };
  const once = ['theirs 1', 'own 1', 'theirs 0', 'own 0'];
  expect(heardWith((number) => `<${count(number)}>`)).toEqual(['<1, <0>>', ...once]);
  expect(log).not.toHaveBeenCalled();
  const failsLater = (number: number) => {
    throw new Error(count(number));
  };
  expect(heardWith(failsLater)).toEqual(['1, 0', ...once]);
  expect(log).toHaveBeenCalledTimes(2);
});
