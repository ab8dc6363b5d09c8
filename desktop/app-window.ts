import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { firstPage, startBrowser } from './browser';
import { readPlainFile, writePrivateFile } from './private-file';

export interface AppWindow {
  bringToFront(): Promise<void>;
  /** Tells the window that the screens have stored their last changes. If the window is waiting for this, it closes. */
  changesSaved(): void;
  /** Closes the window like a click on its close button, so that the screens save first. */
  close(): Promise<void>;
  /** Resolves when the window is gone: true if it was closed, false if the browser crashed. */
  closed: Promise<boolean>;
}

/** The preferences of the browser profile; empty if the file is missing or damaged. */
function preferencesIn(file: string) {
  try {
    return JSON.parse(readPlainFile(file).toString());
  } catch {
    return {};
  }
}

/**
 * Turns off autofill and saved passwords in the browser profile, because they would store entries of a return
 * unencrypted.
 */
function forgetWhatIsTyped(profile: string) {
  const folder = join(profile, 'Default');
  const file = join(folder, 'Preferences');
  const preferences = preferencesIn(file);
  if (preferences.credentials_enable_service === false) return;
  const autofill = { ...preferences.autofill, profile_enabled: false, credit_card_enabled: false };
  mkdirSync(folder, { recursive: true });
  writePrivateFile(file, JSON.stringify({ ...preferences, autofill, credentials_enable_service: false }));
}

/**
 * Opens the screens in an app window. The command line contains the address without the secret in its fragment, because
 * other users can read command lines; the full address is sent through the pipe to the browser.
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

  // When the user closes a page with unsaved changes, the page saves them, and the browser asks whether to leave.
  // That question is confirmed automatically once the changes are stored, and stays open if they can't be.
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
      // A window that is still loading may have no page yet. Then there is nothing to save, and the browser is closed
      // directly.
      await browser.send('Page.close', {}, sessionId).catch(closeBrowser);
      await closed;
    },
    closed,
  };
}
