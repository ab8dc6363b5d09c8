/*
 * Checks in a browser page that a reply which comes late changes nothing on a screen the user has
 * turned to since. The setup installs one route handler for the requests of the page; a test names
 * an address with holdBack, and the handler finds it in held and keeps that one request waiting
 * until the test calls letCome. Between these two calls the test moves to another screen, and
 * afterwards it looks at what is shown there. Program, portal, page and the two stored returns are
 * shared, so each test first goes home or reopens a return.
 */
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPortal } from '../scenarios/portal/server';
import { asUser, importDraft, toUpload } from './answers';
import { beginCompleteReturn } from './complete-return';
import { Program } from './program';

const DRAFT = 'scenarios/imports/draft-trust.json';
const PREFILL = 'scenarios/imports/prefill-trust.json';
/** Two stored returns: one that can be filed, and one that was just begun. */
const [COMPLETE, BEGUN] = ['AAATA1234C', 'AAAAN4321K'];

let portal: Awaited<ReturnType<typeof startPortal>>;
let program: Program;
let page: Page;
beforeAll(async () => {
  portal = await startPortal(PREFILL);
  program = await Program.install({ ITR7_DESK_PORTAL: portal.address });
  page = await program.start();
  // The route is set up before anything is imported, so it sees the requests from here on. A
  // request is held before it is passed on, which means that the server gets it only after the
  // release.
  await page.route('**', async (route) => {
    // The first held address that occurs in the URL wins. Without a match there is no entry, so
    // ask and mayCome are undefined and the request goes on at once.
    const address = [...held.keys()].find((part) => route.request().url().includes(part)) ?? '';
    const { ask, mayCome } = held.get(address) ?? {};
    // The entry is removed before the wait, so a second request to the same address is not held,
    // even while the first still waits.
    held.delete(address);
    ask?.();
    await mayCome;
    await route.continue();
  });
  await importDraft(page, DRAFT);
  await home();
  await page.goto(new URL('/', program.address).href);
  await beginCompleteReturn(page);
  await asUser(page).open('Address and contact');
  await asUser(page).type({ 'Area or locality': 'Camp' });
  await home();
});
afterAll(async () => {
  portal.stop();
  await program.remove();
});

async function home() {
  await page.getByRole('link', { name: 'Home' }).first().click();
  await asUser(page).arrive('Your returns');
}
const edit = (pan: string) => page.getByRole('button', { name: new RegExp(`^Edit: ${pan}`) }).click();
const title = () => page.getByRole('heading', { level: 1 }).textContent();

async function begin(way: string) {
  await asUser(page).press('New return');
  await page.getByLabel(way).check();
  await asUser(page).press('Continue');
}

/** The requests whose replies are held back, by a part of their address. */
const held = new Map<string, { ask: () => void; mayCome: Promise<void> }>();

/**
 * Holds back the next reply from an address, like a slow machine, and returns functions to wait for the request and
 * to release its reply.
 */
function holdBack(address: string) {
  let ask = () => {};
  // An executor runs while its Promise is constructed, so ask is already the resolving function
  // when it is stored in held below.
  const isAsked = new Promise<void>((resolve) => (ask = resolve));
  let release = () => {};
  const mayCome = new Promise<void>((resolve) => (release = resolve));
  held.set(address, { ask, mayCome });
  return {
    isAsked,
    async letCome() {
      // The wait for the response starts before the release, since a quick reply could otherwise
      // be missed.
      const reply = page.waitForResponse((response) => response.url().includes(address));
      release();
      await (await reply).finished();
      // Any effect of the reply would have occurred after this time.
      await page.waitForTimeout(300);
    },
  };
}

/** Steps that take the user to another screen, each with the reply for which they wait. */
const steps = {
  async 'the import of a draft'() {
    await begin('Import a draft filled on the portal');
    const reply = holdBack('/uploaditr7_2024.json');
    // No return is stored for this PAN, so the program doesn't ask before the import.
    const buffer = Buffer.from(readFileSync(DRAFT, 'utf8').replace('AAAAN4321K', 'AAAAN4322K'));
    const file = { name: 'draft.json', mimeType: 'application/json', buffer };
    await page.getByLabel('JSON file').setInputFiles(file);
    return reply;
  },
  async 'the import of pre-filled data'() {
    await begin('Import pre-filled data from a file');
    await asUser(page).type({ PAN: 'AAATS1234F' });
    await asUser(page).press('Continue');
    const reply = holdBack('/prefill_itr7_2024.json');
    await page.getByLabel('JSON file').setInputFiles(PREFILL);
    return reply;
  },
  async 'the upload of a return'() {
    const { press, open } = asUser(page);
    await edit(COMPLETE);
    await open('Check of the return');
    await press(/^There is nothing to enter/);
    await toUpload(page);
    // Opening the check can request this same file, so the hold is set only now; an earlier one
    // could be used up before the upload.
    const reply = holdBack('/missing_error_keys.json');
    await press('Upload the return');
    return reply;
  },
};

// The name of the step serves as the typed text too, so a reply that replaces the page or its data
// shows up as a different value in the field.
test.each(Object.entries(steps))('%s does nothing once the user is elsewhere', async (step, take) => {
  await home();
  const reply = await take();
  await reply.isAsked;
  await home();
  await edit(BEGUN);
  const { type, open } = asUser(page);
  await open('Address and contact');
  await type({ 'Area or locality': step });
  await reply.letCome();
  expect(await title()).toBe('Address and contact');
  expect(await page.getByLabel('Area or locality').inputValue()).toBe(step);
  // For the upload step this shows that the late reply did not lead to a filing.
  expect(portal.filed.size).toBe(0);
  // The check has not run.
  expect(await page.evaluate('formErrors')).toEqual([]);
});

/** Opens the return without any cached data for its pages. */
async function reopen() {
  await home();
  await page.goto(new URL('/', program.address).href);
  await asUser(page).press('Continue');
  await edit(COMPLETE);
  await asUser(page).arrive('Schedules of the return');
}
const link = (name: string) =>
  page.getByRole('navigation').getByRole('link', { name: new RegExp(`^${name}`) });

test('a page that was left takes no answers while another one is on its way', async () => {
  await reopen();
  const first = holdBack('/schedule_vc_itr7.json');
  const second = holdBack('/schedule_i_itr7.json');
  await link('Voluntary contributions').click();
  await first.isAsked;
  await link('Income accumulated').click();
  await second.isAsked;
  await first.letCome();
  // A boolean attribute such as inert counts by being there, and getAttribute gives null where it
  // is absent. The page must stay blocked, as the second reply is still on its way.
  expect(await page.locator('form.return-page').getAttribute('inert')).not.toBeNull();
  await second.letCome();
  expect(await title()).toBe('Schedule I: Income accumulated in earlier years');
});

test('the list of schedules is not shown before its buttons work', async () => {
  const script = holdBack('/select_schedule_7.js?');
  // Not awaited here, because reopen waits for the list of schedules, which must not appear while
  // its script is held.
  const opening = reopen();
  await script.isAsked;
  await page.waitForTimeout(300);
  expect(await page.locator('form.return-page').count()).toBe(0);
  await script.letCome();
  await opening;
});

test('what a page was to open or to show goes with it, once the user has turned to another', async () => {
  const { open } = asUser(page);
  await reopen();
  await open('Taxes paid');
  const rowPage = holdBack('/add_tcs_itr7.json');
  await page.getByRole('button', { name: 'Add Details' }).last().click();
  await rowPage.isAsked;
  await page.goBack();
  await rowPage.letCome();
  expect(await title()).toBe('Schedules IT, TDS and TCS: Taxes paid');
  expect(await page.locator('.row-editor').count()).toBe(0);

  // The second half does the same with a finding: its page is asked for, then left for another
  // before it arrives.
  await home();
  await edit(BEGUN);
  await open('Check of the return');
  const mistake = holdBack('/parta_general2_itr7.json');
  await page
    .locator('.findings section')
    .filter({ hasText: 'Activities' })
    .getByRole('button')
    .first()
    .click();
  await mistake.isAsked;
  await open('Address and contact');
  await mistake.letCome();
  expect(await page.locator('.invalid-feedback').count()).toBe(0);
});

test('a check that was left before it was done is made anew for who comes back', async () => {
  const { arrive } = asUser(page);
  await reopen();
  const check = holdBack('/missing_error_keys.json');
  const next = holdBack('/schedule_vc_itr7.json');
  await link('Check of the return').click();
  await check.isAsked;
  await link('Voluntary contributions').click();
  await next.isAsked;
  // Both replies are still held at this point, so the user returns to a check that was never
  // finished. A hold covers one request only, so a check made anew is not stopped by it.
  await page.goBack();
  await check.letCome();
  await next.letCome();
  await arrive('Check of the return');
  await page.locator('.check-result').first().waitFor();
});

test.each(['openReturn', 'itr7_all_constants.json'])(
  'the browser’s way back is free while another return is being opened: %s',
  async (reply) => {
    // Without cached data the held request is really made; otherwise the wait for isAsked would
    // not end.
    await reopen();
    await asUser(page).open('Address and contact');
    await home();
    const opening = holdBack(`/${reply}`);
    await edit(BEGUN);
    await opening.isAsked;
    await page.goBack();
    await asUser(page).type({ 'Area or locality': 'Deccan' });
    await opening.letCome();
    expect(await title()).toBe('Address and contact');
    expect(await page.getByLabel('Area or locality').inputValue()).toBe('Deccan');
  },
);

test('a question is closed when the user goes elsewhere', async () => {
  const { press, open } = asUser(page);
  await reopen();
  await open('General information');
  await page
    .getByRole('button', { name: /^Edit row/ })
    .first()
    .click();
  // The changed field is what makes Cancel ask its question.
  await page.locator('.row-editor input:enabled').first().fill('X');
  await press('Cancel');
  await page.getByText('Leave this row without saving?').waitFor();
  await page.goBack();
  await asUser(page).arrive('Schedules of the return');
  expect(await page.locator('dialog[open]').count()).toBe(0);
});
