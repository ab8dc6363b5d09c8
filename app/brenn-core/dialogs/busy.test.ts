// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { loading, unmask, whileBusy } from './busy';
import { navigate } from '../platform/router';

// Only in the third case has the route left 'begun' with `hasOtherScreen` still false when the
// work ends, so `whileBusy` leaves the indicator to the next screen's `unmask`.
test.each([
  ['stays where it was begun', () => {}, false],
  ['is left by the user for a screen that comes up at once', () => [navigate('other'), unmask()], false],
  ['leads to a screen that is still to come', () => {}, true],
])('work that %s has the screen until then', async (_what, meanwhile, after) => {
  vi.useFakeTimers();
  navigate('begun');
  let end = () => {};
  const work = whileBusy(() => new Promise<void>((resolve) => (end = resolve)));
  meanwhile();
  vi.runAllTimers();
  expect(loading.value).toBe(true);
  if (after) navigate('next');
  end();
  await work;
  vi.runAllTimers();
  expect(loading.value).toBe(after);
  // Plays the part of the screen that has now come up, and leaves the shared `loading` false for
  // the next case.
  unmask();
  vi.runAllTimers();
  expect(loading.value).toBe(false);
});
