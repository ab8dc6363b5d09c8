import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium, type Browser, type Page } from 'playwright-core';
import { findBrowser } from './find-browser';
import { freePort } from './free-port';
import { within } from './within';

/** A headless browser for the program's window, with a debugging port through which a test can look at the window. */
export async function testBrowser(folder: string) {
  const port = await freePort();
  const path = join(folder, 'browser');
  const browser = findBrowser(process.env['ITR7_DESK_BROWSER'] ?? '');
  const script = `#!/bin/sh\nexec "${browser}" --headless=new --remote-debugging-port=${port} "$@"\n`;
  writeFileSync(path, script, { mode: 0o700 });

  async function tryToConnect(): Promise<{ visitor: Browser; screen: Page }> {
    for (;;) {
      try {
        const visitor = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
        const context = visitor.contexts()[0]!;
        return { visitor, screen: context.pages()[0] ?? (await context.waitForEvent('page')) };
      } catch {
        await pause(100);
      }
    }
  }
  return {
    /** The environment variables that make the program open its window in this browser. */
    settings: { DISPLAY: ':0', ITR7_DESK_BROWSER: path },
    connect: () => within('the browser answers', tryToConnect()),
  };
}
