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
  /** The address of the screens, with the secret of this run in its fragment. */
  address: string;
  log: Log;
  closed(): void;
}

/**
 * Manages the only window of the program: it is opened at the start, brought to the front on request, and opened
 * again after a crash.
 */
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
      // The last try uses a temporary profile, because the usual one may be locked by a browser that a killed run has
      // left, or its disk may be full.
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
    /**
     * Shows the window. Returns false if this machine can't show one; the address of the screens is then printed in
     * the terminal.
     */
    show,
    changesSaved: async () => (await current)?.changesSaved(),
    close: async () => (await current)?.close(),
  };
}

/** Shows in a window why the program can't start, because many users never see the terminal. */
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

/** Whether a window can be opened. With the setting "none" the user opens the screens in his own browser. */
function canShow({ window }: WindowSettings): boolean {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env;
  return window !== 'none' && (process.platform !== 'linux' || !!(DISPLAY || WAYLAND_DISPLAY));
}
