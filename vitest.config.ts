import { defineConfig } from 'vitest/config';

// Newer versions of Node.js have a localStorage of their own; tests of the screens need that of the page.
const ownStorageOff = '--no-experimental-webstorage';

export default defineConfig({
  test: {
    include: ['**/*.test.{ts,tsx}'],
    exclude: ['node_modules', 'dist'],
    setupFiles: 'e2e/uncaught.ts',
    execArgv: process.allowedNodeEnvironmentFlags.has(ownStorageOff) ? [ownStorageOff] : [],
    // Tests wait for what happens. These limits only end what hangs, on the busiest machine too.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 60_000 } },
  },
});
