import { mkdtemp, readdir, readFile, rename, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { beginReturn, hand } from './answers';
import { storeDrafts } from './drafts';
import { Program } from './program';

let program: Program;
/** Each test begins with this return alone, as it was stored. */
let file: string;
let stored: Buffer;
beforeAll(async () => {
  program = await Program.install();
  const page = await program.start();
  await beginReturn(page);
  await contents(page, 'General information');
  await name(page).fill('Asha Samiti');
  await told(page, /^Saved at/);
  await program.closePages();
  file = join(program.data, 'records', 'AAATA1234C_2024_itr7.draft');
  stored = await readFile(file);
});
beforeEach(() => writeFile(file, stored));
afterEach(() => program.closePages());
afterAll(() => program.remove());

const contents = (page: Page, title: string) => page.getByRole('link', { name: title, exact: true }).click();
const told = (page: Page, state: RegExp) => page.locator('.save-state').filter({ hasText: state }).waitFor();
const name = (page: Page) => page.getByLabel('Name of the organisation');
const edit = (page: Page) => page.getByRole('button', { name: /^Edit: AAATA1234C/ }).click();
/** From the first screen to the first page of the stored return. */
async function reopen(page: Page) {
  await hand(page).press('Continue');
  await edit(page);
  await hand(page).arrive('Schedules of the return');
}

/** Keeps requests waiting until they are let go; those of one method may pass. */
async function hold(page: Page, requests: string, passing = '') {
  let letGo = () => {};
  const free = new Promise<void>((resolve) => (letGo = resolve));
  let tell = () => {};
  const isHeld = new Promise<void>((resolve) => (tell = resolve));
  await page.route(requests, async (route) => {
    if (route.request().method() !== passing) {
      tell();
      await free;
    }
    await route.continue();
  });
  return Object.assign(letGo, { isHeld });
}

test('answers outlive the program, and what it could not store is stored once it runs again', async () => {
  const page = await program.start();
  await reopen(page);
  await contents(page, 'General information');

  // Nobody leaves the page or asks for a save.
  const finishSaving = await hold(page, '**/saveDraft');
  await name(page).fill('Asha');
  await told(page, /^(Not saved yet|Saving)/);
  finishSaving();
  await told(page, /^Saved at/);
  // Read out is only what was asked for.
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

  // Somebody else takes its place: he is asked who he is, and told nothing, not even by a page that is left.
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
  await told(page, /^Saved at/);

  await program.kill();
  // Left open, it would have its return for itself again.
  await page.close();
  const next = await program.start();
  const { press, arrive } = hand(next);
  await reopen(next);
  await contents(next, 'General information');
  expect(await name(next).inputValue()).toBe('Asha Trust');

  // Once the draft is deleted, no way leads back into the return.
  await next.getByRole('link', { name: 'Home' }).click();
  await next.getByRole('button', { name: /^Delete: AAATA1234C/ }).click();
  await press('Delete');
  await next.getByText('No return is stored on this machine yet').waitFor();
  await next.goBack();
  await arrive('Your returns');
});

/** Notes what a page does with its WebSockets and how often it tells that the program has stopped; may refuse them all. */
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
  const { arrive } = hand(page);
  await watchConnections(page, true);
  await reopen(page);
  await contents(page, 'General information');
  await name(page).fill('Usha Samiti');
  await told(page, /^Saved at/);

  const other = await page.context().newPage();
  const isRefused = (page: Page) => page.getByText('This return is open in another window.').waitFor();
  const saysGoodbye = (page: Page) => page.waitForResponse((reply) => reply.request().method() === 'DELETE');
  await other.goto(program.address);
  await hand(other).press('Continue');
  await edit(other);
  await isRefused(other);
  // While it asks whether the program is there, it must not say that it is left.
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

  // A machine that slept has kept this window silent for too long, and the other opens the return.
  const wake = await hold(page, '**/shell/missed', 'DELETE');
  await wake.isHeld;
  const isForgotten = saysGoodbye(page);
  await page.evaluate("dispatchEvent(new Event('pagehide'))");
  await isForgotten;
  await edit(other);
  await hand(other).arrive('Schedules of the return');
  wake();
  await name(page).fill('Lost Samiti');
  await told(page, /^Not saved: another window has opened this return/);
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
  // A page that is closed at once, as by a crash, may keep its return for a minute and a half. The next run knows nothing of it.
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

test('what still stands in its field counts, whether it is kept, left, saved or closed', async () => {
  const page = await program.start();
  const { press, arrive, type, choose } = hand(page);
  const field = (label: string) => page.getByLabel(label, { exact: true });
  await reopen(page);
  await contents(page, 'General information');
  const accounts = page.getByRole('region', { name: 'Bank accounts in India' });
  await accounts.getByRole('button', { name: 'Add Details' }).click();
  await type({ 'IFSC code of the branch': 'HDFC0000001', 'Account number': '1234' });
  await choose({ 'Type of account': 'Savings account' });
  await press('Save');
  await accounts.getByText('HDFC Bank').waitFor();
  await accounts.getByRole('button', { name: 'Edit row 1' }).click();
  await field('IFSC code of the branch').fill('ICIC0000009');
  await page.keyboard.press('Enter');
  await accounts.getByText('ICICI Bank').waitFor();

  await contents(page, 'Address and contact');
  await field('PIN code').fill('600001');
  await page.goBack();
  await arrive('General information');
  await contents(page, 'Address and contact');
  expect(await field('State').inputValue()).toBe('Tamil Nadu');
  await field('State').fill('goa');
  await page.keyboard.press('Control+s');
  expect(await page.evaluate('localFormData.Address_StateCode')).toBe('10');
  // Half a code takes nothing away while it is typed.
  await field('PIN code').focus();
  for (const key of ['End', 'Backspace', 'Control+s', '1', 'Tab']) await page.keyboard.press(key);
  expect(await field('State').inputValue()).toBe('Goa');

  await contents(page, 'General information');
  await field('Date of formation or incorporation').fill('7.6.04');
  await page.reload();
  await arrive('General information');
  expect(await field('Date of formation or incorporation').inputValue()).toBe('07/06/2004');
});

test('a reload comes back to its page and row, but to no other return than the one that was open', async () => {
  const page = await program.start();
  const { press, arrive, type } = hand(page);
  const number = page.getByLabel('Account number');
  const accounts = page.getByRole('region', { name: 'Bank accounts in India' });
  await reopen(page);
  await contents(page, 'General information');
  await accounts.getByRole('button', { name: 'Add Details' }).click();
  await type({ 'IFSC code of the branch': 'HDFC0000001', 'Account number': '1234' });
  await page.reload();
  await arrive('Bank account');
  expect(await number.inputValue()).toBe('1234');
  await page.getByLabel('Type of account').selectOption({ label: 'Savings account' });
  await press('Save');
  await accounts.getByRole('button', { name: 'Edit row 1' }).click();
  await number.fill('5678');
  await page.reload();
  await arrive('Bank account');
  expect(await number.inputValue()).toBe('5678');

  // A copy of the tab has all that this one would find after a reload.
  const copied = page.context().waitForEvent('page');
  await page.evaluate('void open(location.href)');
  const other = await copied;
  await other.getByText('This return is open in another window.').waitFor();
  await hand(other).arrive('Your returns');
  await other.close();

  // A new return has no draft before its first answer: the one that is stored is what its user wants to replace.
  await page.getByRole('link', { name: 'Home' }).click();
  await press('New return');
  await page.getByLabel('Begin with a PAN only').check();
  await press('Continue');
  await type({ PAN: 'AAATA1234C' });
  await press('Continue');
  await press('Start again');
  await arrive('A new return');
  await page.reload();
  await page.getByText('No return is open here.').waitFor();

  await edit(page);
  await arrive('Schedules of the return');
  await writeFile(file, stored.subarray(0, -9));
  await page.reload();
  await page.getByText('This record could not be opened.').waitFor();
  await arrive('Your returns');
});

test('a return opens with its last answers, in one window, and from wherever the list is shown', async () => {
  const page = await program.start();
  const { press, arrive } = hand(page);
  await reopen(page);
  await contents(page, 'General information');

  // The disk is slower than the user. What he has left takes no more answers.
  const finishSaving = await hold(page, '**/saveDraft');
  await name(page).fill('Asha');
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  finishSaving();
  await arrive('Schedules of the return');
  await contents(page, 'General information');
  expect(await name(page).inputValue()).toBe('Asha');
  // Only the page that comes next is loaded ahead.
  const finishLoading = await hold(page, '**/json/pages/**');
  await contents(page, 'Check of the return');
  await page.locator('.return-page[inert]').waitFor();
  finishLoading();
  await arrive('Check of the return');

  const other = await page.context().newPage();
  await other.goto(program.address);
  await hand(other).press('Continue');
  await edit(other);
  await other.getByText('This return is open in another window.').waitFor();

  // "Back" leads to the page of a return that was closed for a new one.
  await page.getByRole('link', { name: 'Home' }).click();
  await press('New return');
  await arrive('New return');
  await edit(other);
  await hand(other).arrive('Schedules of the return');
  await other.close();
  await page.goBack();
  await page.goBack();
  await arrive('Your returns');
  await edit(page);
  await arrive('Schedules of the return');
});

test('a file that a synchroniser put in the place of an open return is kept, and opens from the home screen', async () => {
  const page = await program.start();
  const save = async (answer: string, state: RegExp) => {
    await name(page).fill(answer);
    await page.keyboard.press('Control+s');
    await told(page, state);
  };
  await reopen(page);
  await contents(page, 'General information');
  await save('Usha Samiti', /^Saved at/);
  await writeFile(file, stored);
  await save('Lost Samiti', /^Not saved: this return has been changed elsewhere/);
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  await hand(page).arrive('Schedules of the return');
  await contents(page, 'General information');
  expect(await name(page).inputValue()).toBe('Asha Samiti');
  await save('Usha Samiti', /^Saved at/);

  // Who is gone by then hears of it where he is.
  await writeFile(file, stored);
  const finishSaving = await hold(page, '**/saveDraft');
  await name(page).fill('Lost Samiti');
  await page.getByRole('link', { name: 'Home' }).click();
  await hand(page).arrive('Your returns');
  finishSaving();
  await page
    .getByRole('dialog', { name: 'Lost Samiti' })
    .getByText('Not saved: this return has been changed elsewhere')
    .waitFor();
});

test('a window that outlives the program stores nothing over a newer file', async () => {
  const page = await program.start();
  await reopen(page);
  await contents(page, 'General information');
  await name(page).fill('Usha Samiti');
  await page.keyboard.press('Control+s');
  await told(page, /^Saved at/);
  await program.kill();
  await writeFile(file, stored);
  const next = await program.start();
  await told(page, /^Not saved: this return has been changed elsewhere/);
  expect(await readFile(file)).toEqual(stored);
  // It keeps nobody from what is stored.
  await reopen(next);
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  await page.getByText('This return is open in another window.').waitFor();
});

test('nobody gives up a draft because its key is missing', async () => {
  await program.kill();
  const keys = (await readdir(program.data)).filter((name) => name.endsWith('.key'));
  const away = await mkdtemp(join(program.data, 'away-'));
  for (const key of keys) await rename(join(program.data, key), join(away, key));
  const page = await program.start();
  const { press, type } = hand(page);
  await press('Continue');
  await press('New return');
  await page.getByLabel('Begin with a PAN only').check();
  await press('Continue');
  await type({ PAN: 'AAATA1234C' });
  await press('Continue');
  await page.getByRole('dialog').getByText('The key of this draft is missing.').waitFor();

  await program.kill();
  for (const key of keys) await rename(join(away, key), join(program.data, key));
  await reopen(await program.start());
});

test('a new return takes the place of a stored one with its first answer, not before', async () => {
  const page = await program.start();
  const { press, arrive, type } = hand(page);
  const goHome = async () => {
    await page.getByRole('link', { name: 'Home' }).click();
    await arrive('Your returns');
  };
  const beginAnew = async () => {
    await press('New return');
    await page.getByLabel('Begin with a PAN only').check();
    await press('Continue');
    await type({ PAN: 'AAATA1234C' });
    await press('Continue');
    await press('Start again');
    await arrive('A new return');
    await press('Continue');
    await arrive('Schedules of the return');
  };
  const row = page.getByRole('row', { name: /AAATA1234C/ });
  await press('Continue');
  await beginAnew();
  await contents(page, 'General information');
  await arrive('General information');
  await goHome();
  await row.filter({ hasText: 'Asha' }).waitFor();

  await beginAnew();
  await contents(page, 'General information');
  await name(page).fill('Usha Trust');
  await goHome();
  await row.filter({ hasText: 'Usha Trust' }).waitFor();
});

test('a row that was open when its window closed does not count, and is offered again', async () => {
  const page = await program.start();
  const { press, arrive, answer } = hand(page);
  const project = page.getByLabel('Name of the project or institution', { exact: true });
  await reopen(page);
  await contents(page, 'General information');
  await answer({ 'Does the organisation run projects or institutions?': 'Yes' });
  const projects = page.getByRole('region', { name: 'Projects or institutions run' });
  await projects.getByRole('button', { name: /^Add/ }).click();
  await project.fill('Scho');
  await page.keyboard.press('Control+s');
  await told(page, /^Saved at/);
  await page.goto(program.address);

  await reopen(page);
  expect(await page.evaluate('formData.ProjectOrInstDtls')).toEqual([]);
  await page.getByText('Not finished: Projects or institutions run, row 1.').waitFor();
  await press('Go on with this row');
  expect(await project.inputValue()).toBe('Scho');
  // Who chooses the page where he is has left nothing.
  await contents(page, 'General information');
  expect(await page.evaluate('localFormData.ProjectOrInstDtls.length')).toBe(1);
  await press('Cancel');
  await press('Leave without saving');
  await contents(page, 'Schedules of the return');
  await arrive('Schedules of the return');
  expect(await page.getByText('Not finished').count()).toBe(0);
});

test.each([
  ['Taxes paid', 'Advance tax and self-assessment tax', 'Amount paid'],
  ['General information', 'Registrations under other laws', 'Authority that registered or approved'],
])('a row of “%s” that was left, gone on with and dropped does not come back', async (title, list, field) => {
  const page = await program.start();
  const { press, arrive, open, type } = hand(page);
  const openAnew = async () => {
    await page.getByRole('link', { name: 'Home' }).click();
    await edit(page);
    await arrive('Schedules of the return');
  };
  await reopen(page);
  await open(title);
  await page.getByRole('region', { name: list }).getByRole('button', { name: /^Add/ }).click();
  await type({ [field]: '70707' });
  await openAnew();
  await press('Go on with this row');
  await press('Cancel');
  await press('Leave without saving');
  await openAnew();
  expect(await page.evaluate('JSON.stringify(formData).includes("70707")')).toBe(false);
});

test('a return that is being opened holds the screen, and whatever comes of it gives that free again', async () => {
  const page = await program.start();
  const { press, arrive } = hand(page);
  const loading = page.getByRole('dialog', { name: 'Loading' });
  await press('Continue');
  await page.route('**/json/pages/**', (route) => route.abort());
  await edit(page);
  await page.getByText('This page could not be opened.').waitFor();
  await loading.waitFor({ state: 'hidden' });
  await page.unroute('**/json/pages/**');
  await press('Try again');
  await arrive('Schedules of the return');
  await contents(page, 'General information');
  await name(page).fill('Asha Society');
  await page.getByRole('link', { name: 'Home' }).click();

  const letOpen = await hold(page, '**/getById/**');
  await edit(page);
  await loading.waitFor();
  letOpen();
  await arrive('Schedules of the return');
  await loading.waitFor({ state: 'hidden' });
  await contents(page, 'General information');
  expect(await name(page).inputValue()).toBe('Asha Society');

  await page.getByRole('link', { name: 'Home' }).click();
  await page.route('**/itr7_all_constants.json*', (route) => route.abort());
  await edit(page);
  await page.getByText('A data file of the form is missing.').waitFor();
  await loading.waitFor({ state: 'hidden' });
  await arrive('Your returns');
  await page.unroute('**/itr7_all_constants.json*');
  await edit(page);
  await arrive('Schedules of the return');
});

test('eight tabs work side by side, and one that is closed or breaks down frees its return', async () => {
  const page = await program.start();
  await reopen(page);
  const openTab = async () => {
    const tab = await page.context().newPage();
    await tab.goto(program.address);
    await hand(tab).press('Continue');
    await edit(tab);
    // It is told for a few seconds only: the other tabs may take longer.
    await tab.getByText('This return is open in another window.').waitFor();
    return tab;
  };
  const tabs = await Promise.all(Array.from({ length: 7 }, openTab));

  await page.close();
  const [second, third] = tabs as [Page, Page];
  await edit(second);
  await hand(second).arrive('Schedules of the return');
  const brokenDown = second.waitForEvent('crash');
  second.goto('chrome://crash').catch(() => {});
  await brokenDown;
  await edit(third);
  await hand(third).arrive('Schedules of the return');
});

test('two browsers have a return one after the other, and a killed one or a new run locks nobody out', async () => {
  const enter = async (page: Page) => {
    await page.goto(new URL('/', page.url()).href);
    await hand(page).press('Continue');
    await edit(page);
  };
  const opened = (page: Page) => hand(page).arrive('Schedules of the return');
  const refused = (page: Page) => page.getByText('This return is open in another window.').waitFor();
  const [first, second] = [await program.start(), await program.start()];
  await enter(first);
  await opened(first);
  await enter(second);
  await refused(second);
  await first.context().close();
  await enter(second);
  await opened(second);

  // While it can't hear of the new run, another browser opens the return.
  await contents(second, 'General information');
  const openElsewhere = async () => {
    await second.context().setOffline(true);
    await program.kill();
    const other = await program.start();
    await enter(other);
    await opened(other);
    return other;
  };
  const hearAgain = async () => {
    await second.context().setOffline(false);
    await second.getByRole('alertdialog').waitFor({ state: 'hidden' });
  };
  const third = await openElsewhere();
  await hearAgain();
  await name(second).fill('Second Trust');
  await told(second, /^Not saved: another window has opened this return/);
  // Who leaves the page hears of it on the home screen, until the other has closed the return as it was.
  await second.getByRole('link', { name: 'Home' }).click();
  const notSaved = second.getByText(/^Not saved:/);
  await notSaved.waitFor();
  await third.context().close();
  await notSaved.waitFor({ state: 'hidden' });
  await second.getByRole('row', { name: /Second Trust/ }).waitFor();
  await second.goBack();

  const fourth = await openElsewhere();
  await contents(fourth, 'General information');
  await name(fourth).fill('Third Trust');
  await told(fourth, /^Saved at/);
  await fourth.context().close();
  await hearAgain();
  await name(second).fill('Lost Trust');
  await told(second, /^Not saved: this return has been changed elsewhere/);
  await second.getByRole('link', { name: 'Home' }).click();
  await edit(second);
  await opened(second);
  await notSaved.waitFor({ state: 'hidden' });
  await contents(second, 'General information');
  expect(await name(second).inputValue()).toBe('Third Trust');
});

test('answers that the form no longer has are told until their notice is closed', async () => {
  const page = await program.start();
  await hand(page).press('Continue');
  await page.waitForFunction('window.ServiceInvoker');
  const data = await page.evaluate<string>(
    `ServiceInvoker.component.encryptUsingAES256({ itrType: 'itr7', Bank_Gone: 5, answered: ['Bank_Gone'] })`,
  );
  await storeDrafts(page, ['Old Trust'], '2024', data);
  const notice = page.getByRole('dialog', { name: 'The form no longer has a place for some answers' });
  const reopen = async () => {
    await page.goto(new URL('/', page.url()).href);
    await hand(page).press('Continue');
    await page.getByRole('button', { name: /^Edit: AAATS0000F/ }).click();
    await hand(page).arrive('Schedules of the return');
  };
  await reopen();
  await notice.waitFor();
  await page.keyboard.press('Control+s');
  await reopen();
  await notice.getByRole('button', { name: 'Close' }).click();
  await page.keyboard.press('Control+s');
  await told(page, /^Saved at/);
  await reopen();
  await contents(page, 'General information');
  await hand(page).arrive('General information');
  expect(await notice.count()).toBe(0);
});
