import { relative } from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer } from 'vitest/node';

// Newer versions of Node.js have a localStorage of their own; tests of the screens need that of the page.
const ownStorageOff = '--no-experimental-webstorage';

/**
 * Tests of the whole program and of whole returns take longest, so they begin first: the longer ones as an earlier run here
 * has shown, or else the larger files.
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
    // A browser test keeps more than one core busy. With one for each core all take longer, and now and then a browser freezes.
    maxWorkers: '60%',
    // Tests wait for what happens. These limits only end what hangs, on the busiest machine too.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 60_000 } },
  },
});
