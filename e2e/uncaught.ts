import { afterEach, expect } from 'vitest';

/**
 * Any uncaught error fails the browser test in which it occurs. A test that provokes an error must call
 * `takeErrors()` itself.
 */
afterEach(async ({ task }) => {
  if (!task.file.name.startsWith('e2e/')) return;
  const { installed } = await import('./program');
  expect(installed.flatMap((program) => program.takeErrors())).toEqual([]);
});
