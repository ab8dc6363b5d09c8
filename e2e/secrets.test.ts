import { lstatSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { testBrowser } from '../desktop/test-browser';
import { testProgram } from '../desktop/test-program';
import { OTP, PASSWORD } from '../scenarios/portal/portal';
import { startPortal } from '../scenarios/portal/server';
import { asUser } from './answers';

const AADHAAR = '987654321098';

let portal: Awaited<ReturnType<typeof startPortal>>;
let program: Awaited<ReturnType<typeof testProgram>>;
beforeAll(async () => {
  portal = await startPortal('scenarios/imports/prefill-trust.json');
  program = await testProgram();
});
afterAll(() => {
  portal.stop();
  program.remove();
});

/** The content of a file; empty if the browser has just deleted it. */
function contentOf(file: string) {
  try {
    return lstatSync(file).isFile() ? readFileSync(file, 'latin1') : '';
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return '';
    throw error;
  }
}

/**
 * The files in the data folder that contain a pattern, as plain bytes or in UTF-16, in which the browser stores typed
 * text.
 */
const filesWith = (pattern: string) =>
  readdirSync(program.dataFolder, { recursive: true, encoding: 'utf8' }).filter((name) => {
    const content = contentOf(join(program.dataFolder, name));
    // In UTF-16 every second byte of a Latin text is zero.
    return [content, content.replaceAll('\0', '')].some((text) => new RegExp(pattern).test(text));
  });

test.each(['closed', 'killed'])('no file holds a secret of a login when the browser is %s', async (end) => {
  const browser = await testBrowser(program.folder);
  const running = await program.start({
    ...browser.settings,
    ITR7_DESK_SCREENS: join(import.meta.dirname, '..', 'dist', 'screens'),
    ITR7_DESK_PORTAL: portal.address,
  });
  const { visitor, screen } = await browser.connect();
  const { press, type, choose, arrive } = asUser(screen);
  await press('Continue');
  await press('New return');
  await screen.getByLabel('Download pre-filled data').check();
  await press('Continue');
  await type({ PAN: 'AAATS1234F' });
  await choose({ 'Assessment year': '2024-25' });
  await press('Continue');
  await type({ 'PAN or Aadhaar number': AADHAAR });
  await press('Continue');
  await screen.getByRole('radio', { name: 'Password' }).check();
  await press('Show the password');
  await screen.locator('#Login_Password').pressSequentially(PASSWORD);
  await press('Try another method');
  await screen.getByLabel(/Aadhaar/).check();
  await press('Continue');
  await arrive('Log in with an OTP');
  await screen.getByLabel('Digit 1 of 6').pressSequentially(OTP);
  await press('Continue');
  await arrive('Your pre-filled data have arrived');
  // By now the browser has stored the address of its window for a later restore.
  await expect.poll(() => filesWith('/offline/download_pre_filled_json')).not.toEqual([]);

  if (end === 'killed') {
    const gone = new Promise((gone) => visitor.on('disconnected', gone));
    const session = await visitor.newBrowserCDPSession();
    running.child.kill('SIGKILL');
    void session.send('Browser.crash').catch(() => undefined);
    await gone;
  } else running.child.kill('SIGTERM');
  await running.ended;
  // Six digits may also be a part of a timestamp.
  const code = `${OTP}(?<!\\d${OTP})(?!\\d)`;
  // The browser would store each digit of the code under the name of its box, "otp_first". The address of that screen
  // contains "otp_", too.
  const secrets = [PASSWORD, code, AADHAAR, AADHAAR.replace(/(\d{4})(?=\d)/g, '$1 '), 'otp_first'];
  expect(secrets.filter((secret) => filesWith(secret).length > 0)).toEqual([]);
});
