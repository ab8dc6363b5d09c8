import { afterEach, expect } from 'vitest';

/**
 * What no code has caught fails the browser test in which it happens, whatever that was looking at. A test that provokes an
 * error takes it itself.
 */
afterEach(async ({ task }) => {
  if (!task.file.name.startsWith('e2e/')) return;
  const { installed } = await import('./program');
  expect(installed.flatMap((program) => program.takeErrors())).toEqual([]);
});
