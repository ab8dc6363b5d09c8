import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { firstPage, startBrowser } from './browser';
import { readPlainFile, writePrivateFile } from './private-file';

export interface AppWindow {
  bringToFront(): Promise<void>;
  /** Lets the window go on closing that waits for its last changes; called when these are stored. */
  changesSaved(): void;
  /** Closes the window as its user would: the screens save first. */
  close(): Promise<void>;
  /** Settles when the window is gone: true when it was closed, false when it broke down. */
  closed: Promise<boolean>;
}

/** None when the browser is new, or has damaged them. */
function preferencesIn(file: string) {
  try {
    return JSON.parse(readPlainFile(file).toString());
  } catch {
    return {};
  }
}

/** Has the browser keep nothing of what is typed, and not offer it: returns are stored encrypted, passwords nowhere. */
function forgetWhatIsTyped(profile: string) {
  const folder = join(profile, 'Default');
  // Our window restores no session, and those of earlier versions may hold a password.
  rmSync(join(folder, 'Sessions'), { recursive: true, force: true });
  const file = join(folder, 'Preferences');
  const preferences = preferencesIn(file);
  if (preferences.credentials_enable_service === false) return;
  const autofill = { ...preferences.autofill, profile_enabled: false, credit_card_enabled: false };
  mkdirSync(folder, { recursive: true });
  writePrivateFile(file, JSON.stringify({ ...preferences, autofill, credentials_enable_service: false }));
}

/**
 * Opens the screens in an app window. The secret in the fragment of their address goes to the page through the
 * browser's pipe: other users can read a command line.
 */
export async function openAppWindow(path: string, profile: string, address: string): Promise<AppWindow> {
  forgetWhatIsTyped(profile);
  const browser = startBrowser(path, profile, [`--app=${address.split('#')[0]}`]);
  const { targetId, sessionId } = await firstPage(browser);

  const closeBrowser = () => browser.send('Browser.close').catch(() => browser.end());
  let closedByUser = false;
  browser.on('Target.targetDestroyed', (destroyed: { targetId: string }) => {
    if (destroyed.targetId !== targetId) return;
    closedByUser = true;
    void closeBrowser();
  });
  const closed = browser.ended.then((inOrder) => closedByUser || inOrder);
  const showScreens = () => browser.send('Page.navigate', { url: address }, sessionId);
  browser.on('Inspector.targetCrashed', () => void showScreens());

  // A page with unsaved changes asks whether to close it, and sends them meanwhile. The question is answered
  // for the user once they are stored; it stays when they can't be.
  let savedAt = 0;
  let isAskingToClose = false;
  const allowClosing = () => {
    if (!isAskingToClose || Date.now() - savedAt > 1000) return;
    isAskingToClose = false;
    void browser.send('Page.handleJavaScriptDialog', { accept: true }, sessionId).catch(() => undefined);
  };
  browser.on('Page.javascriptDialogOpening', ({ type }: { type: string }) => {
    isAskingToClose = type === 'beforeunload';
    allowClosing();
  });
  browser.on('Page.javascriptDialogClosed', () => (isAskingToClose = false));

  await browser.send('Target.setDiscoverTargets', { discover: true });
  await browser.send('Inspector.enable', {}, sessionId);
  await browser.send('Page.enable', {}, sessionId);
  await showScreens();

  return {
    async bringToFront() {
      const { windowId, bounds } = await browser.send<{ windowId: number; bounds: { windowState: string } }>(
        'Browser.getWindowForTarget',
        { targetId },
      );
      if (bounds.windowState === 'minimized')
        await browser.send('Browser.setWindowBounds', { windowId, bounds: { windowState: 'normal' } });
      await browser.send('Target.activateTarget', { targetId });
    },
    changesSaved() {
      savedAt = Date.now();
      allowClosing();
    },
    async close() {
      // While the window still loads it may have no page, and nothing to save.
      await browser.send('Page.close', {}, sessionId).catch(closeBrowser);
      await closed;
    },
    closed,
  };
}
