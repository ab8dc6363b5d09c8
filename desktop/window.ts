import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { openAppWindow, type AppWindow } from './app-window';
import { secondsToAnswer } from './browser';
import { findBrowser } from './find-browser';
import type { Log } from './log';
import type { Settings } from './settings';
import { temporaryFolder } from './temporary';
import { ownFolder } from './year';

type WindowSettings = Pick<Settings, 'dataFolder' | 'browser' | 'window'>;

interface WindowOptions {
  settings: Settings;
  /** The address of the screens and, as its fragment, the secret of this run. */
  address: string;
  log: Log;
  /** The user closed the window. */
  closed(): void;
}

/** The one window of the program: opened at its start, brought to the front later, opened again if it breaks down. */
export function programWindow(options: WindowOptions) {
  const { settings, address, log } = options;
  const profile = join(ownFolder(settings.dataFolder), 'browser');
  let current: Promise<AppWindow | undefined> | undefined;
  let breakdowns = 0;

  async function show(): Promise<boolean> {
    const isOpen = current !== undefined;
    current ??= open();
    const shown = await current;
    if (!shown) {
      current = undefined;
      tellAddress();
    } else if (isOpen) await shown.bringToFront();
    return shown !== undefined;
  }

  const tellAddress = () => console.log(`Open this address in a browser: ${address}`);

  async function open(): Promise<AppWindow | undefined> {
    const browser = canShow(settings) ? findBrowser(settings.browser) : undefined;
    const patientUntil = Date.now() + secondsToAnswer * 1000;
    for (let tries = 1; browser && tries <= 4 && Date.now() < patientUntil; tries++) {
      // A browser that a killed run left behind holds the profile until it has ended, and a full disk takes none.
      const folder = tries < 4 ? profile : temporaryFolder(settings.dataFolder);
      try {
        const opened = await openAppWindow(browser, folder, address);
        void opened.closed.then((inOrder) => {
          if (folder !== profile) rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
          gone(inOrder);
        });
        return opened;
      } catch (error) {
        log('The window could not be opened', error);
        await pause(500);
      }
    }
    return undefined;
  }

  function gone(inOrder: boolean): void {
    current = undefined;
    if (inOrder) return options.closed();
    log('The window broke down', ++breakdowns);
    if (breakdowns < 3) void show();
    else tellAddress();
  }

  return {
    /** False when this machine can't show a window; its address is in the terminal then. */
    show,
    changesSaved: async () => (await current)?.changesSaved(),
    close: async () => (await current)?.close(),
  };
}

/** Shows why the program can't start, where there is a window: not everybody sees the terminal. */
export async function showProblem(reason: string, settings: WindowSettings): Promise<void> {
  const browser = canShow(settings) && findBrowser(settings.browser);
  if (!browser) return;
  const text = reason.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`);
  const page = `<title>ITR-7</title><p role="alert" style="font: 1.1rem/1.5 system-ui; max-width: 32em; margin: 20vh auto; padding: 0 2em; overflow-wrap: anywhere">${text}`;
  const address = `data:text/html;charset=utf-8,${encodeURIComponent(page)}`;
  const folder = temporaryFolder(settings.dataFolder);
  const { closed } = await openAppWindow(browser, folder, address);
  await closed;
  rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
}

/** With "none" as the window setting the screens are left to the user's own browser. */
function canShow({ window }: WindowSettings): boolean {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env;
  return window !== 'none' && (process.platform !== 'linux' || !!(DISPLAY || WAYLAND_DISPLAY));
}
