import { relative } from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer } from 'vitest/node';

// Newer versions of Node.js have a localStorage of their own. It is switched off, because tests of the screens need
// that of the simulated page.
const ownStorageOff = '--no-experimental-webstorage';

/**
 * Tests of the whole program and of whole returns take longest, so they begin first. Among them the slowest of an
 * earlier run on this machine come first or, without such a run, the largest files.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: Parameters<BaseSequencer['sort']>[0]) {
    const isLong = ({ moduleId }: (typeof files)[0]) =>
      /^(e2e|desktop|scenarios)\b/.test(relative(import.meta.dirname, moduleId));
    const sorted = await super.sort(files);
    return sorted.sort((a, b) => Number(isLong(b)) - Number(isLong(a)));
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: LongestFirst },
    include: ['**/*.test.{ts,tsx}'],
    exclude: ['node_modules', 'dist'],
    setupFiles: 'e2e/uncaught.ts',
    execArgv: process.allowedNodeEnvironmentFlags.has(ownStorageOff) ? [ownStorageOff] : [],
    // A browser test keeps more than one core busy. With one test for each core all tests take longer, and now and then
    // a browser freezes.
    maxWorkers: '60%',
    // Tests wait for events, not for fixed times. These limits only stop a test that hangs, so they are long enough for
    // the busiest machine.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 60_000 } },
  },
});
