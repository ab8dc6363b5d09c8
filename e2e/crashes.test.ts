import { readFile, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { asUser } from './answers';
import { contents, edit, file, hold, name, program, reopen, stored, saveStateIs } from './stored-return';

test('answers outlive the program, and what it could not store is stored once it runs again', async () => {
  const page = await program.start();
  await reopen(page);
  await contents(page, 'General information');

  // The program saves automatically: the user neither leaves the page nor saves.
  const finishSaving = await hold(page, '**/saveDraft');
  await name(page).fill('Asha');
  await saveStateIs(page, /^(Not saved yet|Saving)/);
  finishSaving();
  await saveStateIs(page, /^Saved at/);
  // Screen readers announce only saves that the user has requested.
  const spoken = page.locator('.save-state').getByRole('status');
  expect(await spoken.innerText()).toBe('');
  await page.keyboard.press('Control+s');
  await spoken.getByText(/^Saved at/).waitFor();
  const stopped = page.getByRole('alertdialog', { name: 'The program has stopped' });
  await name(page).fill('Asha Trust');
  const letAsk = await hold(page, '**/run/*');
  const isAsked = page.waitForRequest('**/run/*');
  await program.kill();
  await isAsked;

  // Another program takes the port. The open page asks it for proof of its identity, and sends no data, not even when
  // the page is closed.
  const { port } = new URL(program.address);
  const heard: string[] = [];
  const stranger = createServer(({ method, url, headers }, response) => {
    heard.push(`${method} ${url!.replace(/[\da-f-]{36}/, 'nonce')} ${headers['x-run-key']}`);
    response.end('{"errorMsg":"OK","run":"x","proof":"x"}');
  }).listen(Number(port), '127.0.0.1');
  await page.evaluate("dispatchEvent(new Event('pagehide'))");
  letAsk();
  await stopped.waitFor();
  await page.keyboard.press('Control+s');
  const before = heard.length;
  await expect.poll(() => heard.length).toBeGreaterThan(before + 1);
  expect(new Set(heard)).toEqual(new Set(['POST /run/nonce undefined']));
  stranger.closeAllConnections();
  await new Promise((closed) => stranger.close(closed));

  await program.start();
  await stopped.waitFor({ state: 'hidden' });
  await saveStateIs(page, /^Saved at/);

  await program.kill();
  // If this page stayed open, it would lock its return.
  await page.close();
  const next = await program.start();
  const { press, arrive } = asUser(next);
  await reopen(next);
  await contents(next, 'General information');
  expect(await name(next).inputValue()).toBe('Asha Trust');

  // After the draft was deleted, the "Back" button doesn't lead into the return.
  await next.getByRole('link', { name: 'Home' }).click();
  await next.getByRole('button', { name: /^Delete: AAATA1234C/ }).click();
  await press('Delete');
  await next.getByText('No return is stored on this machine yet').waitFor();
  await next.goBack();
  await arrive('Your returns');
});

/**
 * Records the WebSockets of a page, and how often it reports that the program has stopped. Optionally all connections
 * are refused.
 */
async function watchConnections(page: Page, areRefused = false) {
  await page.context().addInitScript((areRefused) => {
    const seen = { sockets: [] as WebSocket[], stops: 0 };
    Object.assign(window, { seen });
    window.WebSocket = class extends WebSocket {
      constructor(address: string | URL, protocols?: string | string[]) {
        super(areRefused ? `${address}/nowhere` : address, protocols);
        seen.sockets.push(this);
      }
    };
    const { showModal } = HTMLDialogElement.prototype;
    HTMLDialogElement.prototype.showModal = function () {
      if (this.role === 'alertdialog') seen.stops++;
      showModal.call(this);
    };
  }, areRefused);
  await page.reload();
}

test('where WebSockets are refused a return is opened, saved and opened again, in one window', async () => {
  const page = await program.start();
  const { arrive } = asUser(page);
  await watchConnections(page, true);
  await reopen(page);
  await contents(page, 'General information');
  await name(page).fill('Usha Samiti');
  await saveStateIs(page, /^Saved at/);

  const other = await page.context().newPage();
  const isRefused = (page: Page) => page.getByText('This return is open in another window.').waitFor();
  const saysGoodbye = (page: Page) => page.waitForResponse((reply) => reply.request().method() === 'DELETE');
  await other.goto(program.address);
  await asUser(other).press('Continue');
  await edit(other);
  await isRefused(other);
  // While the page is still checking whether the program is there, it must not report that it was closed.
  const letAsk = await hold(page, '**/run/*');
  await letAsk.isHeld;
  await page.reload();
  letAsk();
  await arrive('General information');
  expect(await name(page).inputValue()).toBe('Usha Samiti');
  const { tries, stops, seconds } = (await page.evaluate(
    '({ tries: seen.sockets.length, stops: seen.stops, seconds: performance.now() / 1000 })',
  )) as Record<string, number>;
  expect(stops).toBe(0);
  expect(tries).toBeLessThanOrEqual(seconds! + 1);

  // The machine was asleep, so this page was silent for too long, and another one opened the return.
  const wake = await hold(page, '**/shell/missed', 'DELETE');
  await wake.isHeld;
  const isForgotten = saysGoodbye(page);
  await page.evaluate("dispatchEvent(new Event('pagehide'))");
  await isForgotten;
  await edit(other);
  await asUser(other).arrive('Schedules of the return');
  wake();
  await name(page).fill('Lost Samiti');
  await saveStateIs(page, /^Not saved: another window has opened this return/);
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  await isRefused(page);
  const isLeft = saysGoodbye(other);
  await other.goto(program.address);
  await isLeft;
  await edit(page);
  await arrive('Schedules of the return');

  await program.kill();
  const stopped = page.getByRole('alertdialog', { name: 'The program has stopped' });
  await stopped.waitFor();
  await program.start();
  await stopped.waitFor({ state: 'hidden' });
  // The program may keep the return of a crashed page locked for a minute and a half, so it is restarted: a new run
  // has no locks.
  await program.kill();
});

test('a connection that is cut is there again at once, and the user hears nothing of it', async () => {
  const page = await program.start();
  await watchConnections(page);
  await reopen(page);
  await page.evaluate('seen.sockets[0].close()');
  await page.waitForFunction('seen.sockets[1]?.readyState === WebSocket.OPEN');
  expect(await page.evaluate('seen.stops')).toBe(0);
});

test('a window that outlives the program stores nothing over a newer file', async () => {
  const page = await program.start();
  await reopen(page);
  await contents(page, 'General information');
  await name(page).fill('Usha Samiti');
  await page.keyboard.press('Control+s');
  await saveStateIs(page, /^Saved at/);
  await program.kill();
  await writeFile(file, stored);
  const next = await program.start();
  await saveStateIs(page, /^Not saved: this return has been changed elsewhere/);
  expect(await readFile(file)).toEqual(stored);
  // The conflict doesn't prevent the user from opening the stored return.
  await reopen(next);
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  await page.getByText('This return is open in another window.').waitFor();
});
