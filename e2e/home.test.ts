/*
 * Drives the screens outside a return: the first screen, the home screen with its list of drafts,
 * the ways to begin, and what unknown or incomplete addresses show. One program and one page,
 * filled with 42 drafts, serve nearly all tests, so what a test stores, deletes or switches is
 * still there for the next. Tests therefore put language and theme back, and goHome loads the
 * program anew where a fresh home screen is needed. Locators are functions or are resolved late,
 * so they follow the page through these loads.
 */
import { readFileSync } from 'node:fs';
import { rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, describe, expect, onTestFinished, test } from 'vitest';
import { asUser } from './answers';
import { storeDrafts } from './drafts';
import { Program } from './program';

let program: Program;
let page: Page;
beforeAll(async () => {
  program = await Program.install();
  page = await program.start();
  // With these drafts the list is long enough to show its filter.
  await storeDrafts(page, ['Trust’s A-B', 'Trust that was closed'], '2023');
  // Trust 0 to Trust 39. Together with the two of 2023 above there are 42 drafts, and the test of
  // the filter relies on exactly 40 being of 2024.
  await storeDrafts(
    page,
    Array.from({ length: 40 }, (_, i) => `Trust ${i}`),
  );
});
afterAll(() => program.remove());

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
/**
 * Waits for the heading, so it serves both as the check that a screen has opened and as the pause
 * before the next step.
 */
const heading = (name: string) => page.getByRole('heading', { level: 1, name }).waitFor();
/**
 * The address is cut down to its origin, without any key. This works as long as the tab still has
 * its session data; once they are cleared, the same address shows just a message. The load also
 * drops whatever the page held in memory, such as a search or an open dialog.
 */
const goHome = async () => {
  await page.goto(new URL('/', page.url()).href);
  await press('Continue');
  await heading('Your returns');
};
const drafts = () => page.getByRole('region', { name: 'Drafts' });
const cards = () => drafts().locator('.record');

test('the keyboard alone leads from the first screen to a new return', async () => {
  // A program of its own, because the test needs a store without any return. These two constants
  // hide the shared ones of the same name.
  const program = await Program.install();
  // Registered before the start, so the program is removed even if a later step fails.
  onTestFinished(() => program.remove());
  const page = await program.start();
  const { arrive } = asUser(page);
  await arrive('Utility(ITR 7)');
  // No click or Tab comes first, so the screen itself must be ready to take the key when it
  // arrives.
  await page.keyboard.press('Enter');
  await arrive('Your returns');
  await page.getByText('No return is stored on this machine yet').waitFor();
  await page.keyboard.press('Enter');
  await arrive('New return');
  await page.keyboard.press('ArrowUp');
  // An arrow key selects as it moves within a radio group. Joining the radio button with :checked
  // waits for the selection instead of reading it once.
  await page.getByRole('radio', { name: 'Begin with a PAN only' }).and(page.locator(':checked')).waitFor();
  await page.keyboard.press('Enter');
  // The user types at once, before the field is displayed.
  await page.keyboard.type('aa-at s1234f');
  // The hyphen and the blank are dropped and the case stays: twelve typed characters leave ten. A
  // character typed before the field took the focus would be missing here.
  expect(await page.getByLabel('PAN', { exact: true }).inputValue()).toBe('aaats1234f');
  await page.keyboard.press('Enter');
  await arrive('A new return');
  await page.getByText('AAATS1234F').waitFor();
});

test('language, colours and text size change at once and leave what was typed', async () => {
  await goHome();
  await press('New return');
  const choice = page.getByRole('radio', { name: 'Begin with a PAN only' });
  /** The pixel in the middle of the radio button. */
  const point = async () => {
    // The button is as high as it is wide, so half the width leads to the middle both ways: a box
    // at 100, 200 with a width of 20 gives the pixel 110, 210.
    const { x, y, width } = (await choice.boundingBox())!;
    const clip = { x: x + width / 2, y: y + width / 2, width: 1, height: 1 };
    // As text, two pictures of a single pixel can be compared directly.
    return (await page.screenshot({ clip })).toString('base64');
  };
  // The selected answer is also visible with forced colours, as in high-contrast mode.
  await page.emulateMedia({ forcedColors: 'active' });
  const open = await point();
  await choice.check();
  expect(await point()).not.toBe(open);
  // Forced colours would override the program's own, and the comparison of light and dark below
  // needs those.
  await page.emulateMedia({ forcedColors: null });
  await press('Continue');
  // Found by its id, because its label changes with the language further down.
  const pan = page.locator('#PAN');
  // Too short for a PAN, so the next step leaves an error on display. Its text must change with
  // the language too, while the typed letters stay.
  await pan.fill('AAB');
  await press('Continue');
  await page.getByText('Invalid PAN.').waitFor();

  const size = () =>
    page.evaluate(() => parseFloat(getComputedStyle(document.querySelector('h1')!).fontSize));
  const [usual, light] = [
    await size(),
    await page.locator('body').evaluate((body) => getComputedStyle(body).backgroundColor),
  ];
  await press('Smaller text');
  expect(await size()).toBeLessThan(usual);
  await press('Usual text size');
  expect(await size()).toBe(usual);
  await press('Dark colours');
  expect(await page.locator('body').evaluate((body) => getComputedStyle(body).backgroundColor)).not.toBe(
    light,
  );
  // The button is a switch: the second press brings back the light colours for the tests that
  // follow.
  await press('Dark colours');

  await page.locator('[name=language]').selectOption('hi');
  await heading('पैन से शुरू करें');
  await page.getByText('अमान्य पैन।').waitFor();
  expect(await pan.inputValue()).toBe('AAB');
  // The later tests look for English names on this same page.
  await page.locator('[name=language]').selectOption('en');
  await heading('Begin with a PAN');
});

test('the licences of the fonts and libraries are a click away', async () => {
  const link = page.getByRole('link', { name: 'Licences of the fonts and libraries' });
  // The wait for the new tab begins before the click; otherwise the tab could open unnoticed.
  const [licences] = await Promise.all([page.waitForEvent('popup'), link.click()]);
  for (const text of ['SIL OPEN FONT LICENSE', 'preact ', 'fastify '])
    await licences.getByText(text).first().waitFor();
  await licences.close();
});

describe('many drafts', () => {
  beforeEach(goHome);

  test('one is found while typing, by any part of its PAN or name', async () => {
    // The cases cover a match across the gap between letters and digits of a PAN, Devanagari
    // digits, words in another order, and ignored punctuation. The order of the names counts as
    // well: the two of 2023 are expected in reverse of the order in which they were stored.
    const search = drafts().getByRole('searchbox');
    // The filter searches the displayed texts, such as the year, but no internal names.
    for (const [text, found] of [
      ['ts 0007', ['Trust 7']],
      ['2023–24', ['Trust that was closed', 'Trust’s A-B']],
      ['०००७', ['Trust 7']],
      ['draft', []],
      ['closed trust', ['Trust that was closed']],
      ['trusts a.b', ['Trust’s A-B']],
    ] as const) {
      await search.fill(text);
      await drafts().getByText(`${found.length} results found`).waitFor();
      expect(await cards().locator('.record-name').allInnerTexts()).toEqual(found);
    }
    await search.fill('');
    // count() does not wait, so the cards have to be back before the absence of the hit count
    // means anything.
    await page.waitForFunction(() => document.querySelectorAll('.record').length > 1);
    expect(await drafts().getByText('results found').count()).toBe(0);
  });

  test('each tells when it was saved, and a click anywhere on it opens it', async () => {
    const card = cards().first();
    expect(await card.innerText()).toMatch(/\d\d-[A-Z][a-z]{2}-\d{4}, \d\d:\d\d/);
    await card.locator('.record-name').click();
    // This message is the sign that the click tried to open the record, although it hit the name
    // and no button.
    await page.getByText('This record could not be opened.').waitFor();
  });

  test('a filter asks for its year and form, and Cancel takes it back', async () => {
    await drafts().getByRole('button', { name: 'Filter' }).click();
    await press('Apply');
    await page.getByText('Assessment Year is Required').waitFor();
    await page.getByText('Filing type is Required').waitFor();
    await drafts().getByLabel('Assessment year').selectOption('2024');
    await drafts().getByLabel('Form').selectOption('itr7');
    await press('Apply');
    // 42 drafts less the two of 2023.
    await drafts().getByText('40 results found').waitFor();
    await drafts().getByRole('button', { name: 'Filter' }).click();
    await press('Cancel');
    await drafts().getByText('results found').waitFor({ state: 'detached' });
  });

  test('a list that cannot be loaded says so, and is there at the next try', async () => {
    await page.route('**/getDraft', (route) => route.abort());
    // Leaving through a link and coming back makes the home screen ask for its list again, without
    // a reload of the page.
    await press('New return');
    await page.getByRole('link', { name: 'Home' }).first().click();
    await drafts().getByText('The list could not be loaded.').waitFor();
    await drafts().getByRole('searchbox').and(page.locator(':focus')).waitFor();
    // The block has to go before the next try, or that would fail as well.
    await page.unroute('**/getDraft');
    await press('Try again');
    await drafts().getByText('The list could not be loaded.').waitFor({ state: 'detached' });
    await cards().first().waitFor();
  });

  test('a record of another year says so and stays; one is deleted only after a question', async () => {
    await drafts().getByRole('searchbox').fill('closed');
    // Enter opens the only hit.
    await page.keyboard.press('Enter');
    await page.getByText('This return is of assessment year 2023-24: open it with').waitFor();
    expect(await cards().count()).toBe(1);

    await cards().getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('dialog').getByText('Trust that was closed, assessment year 2023-24').waitFor();
    await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click();
    expect(await cards().count()).toBe(1);
    await cards().getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
    // The search for “closed” is still active, so deleting its one hit leaves zero, not the whole
    // list.
    await drafts().getByText('0 results found').waitFor();
    await press('Close');
  });
});

test.each(['itr7 (1).draft', ' (1).prefill'])('a copy "…_%s" is named, and what opens it', async (end) => {
  const name = `AAATS0001F_2024_${end}`;
  const copy = join(program.data, 'records', name);
  await writeFile(copy, '');
  await goHome();
  // The expected advice is the same ending without the copy mark: “itr7 (1).draft” becomes
  // AAATA1234C_2024_itr7.draft. The copy can be empty, as its name alone brings up the hint.
  const own = `AAATA1234C_2024_${end.replace(' (1)', '')}`;
  await page.getByText(`${name}. To open one, name it like ${own}.`).waitFor();
  await rm(copy);
  await goHome();
  await page.getByText('To open one').waitFor({ state: 'detached' });
});

describe('every screen', () => {
  const routes = [
    ['landing_page', 'Utility(ITR 7)'],
    ['offline/index_page', 'Your returns'],
    ['offline/prefil_returns', 'New return'],
    ['offline/new_return', 'Begin with a PAN'],
    ['offline/import_draft_ITR_filled_online', 'Import draft ITR'],
    ['offline/submit_login', 'Log in to the portal'],
    ['offline/submit_login_password', 'Log in to the portal'],
    ['offline/imported_pre_filled_json', 'Your return begins'],
  ];
  // Some screens are available only after a PAN was entered.
  beforeAll(async () => {
    await goHome();
    await press('New return');
    await page.getByLabel('Begin with a PAN only').check();
    await press('Continue');
    await page.getByLabel('PAN', { exact: true }).fill('AAATS1234F');
    await press('Continue');
    await heading('A new return');
  });
  /** Navigates like a link in the program: a reload would lead back to the first screen. */
  const show = (route: string) =>
    page.evaluate((route) => {
      // Some screens display only pre-filled data.
      Object.assign(window, { prefillData: {} });
      // pushState changes the address without telling the page, so the event that a step back
      // would cause is sent by hand.
      history.pushState(null, '', `/${route}`);
      dispatchEvent(new PopStateEvent('popstate'));
    }, route);

  test.each(routes)('%s is accessible in both themes and speaks Hindi throughout', async (route, title) => {
    await show(route);
    await heading(title);
    await page.evaluate(readFileSync('node_modules/axe-core/axe.min.js', 'utf8'));
    for (const theme of ['light', 'dark']) {
      const violations = await page.evaluate(async () => {
        const { axe } = window as unknown as {
          axe: { run(): Promise<{ violations: { id: string; nodes: { html: string }[] }[] }> };
        };
        // Just the rule and the markup are returned, which keeps a failure readable.
        return (await axe.run()).violations.map(({ id, nodes }) => [id, nodes.map(({ html }) => html)]);
      });
      expect(violations, theme).toEqual([]);
      // Pressed once per round: the first press turns to dark for the second check, the second
      // returns to light for the next screen.
      await press('Dark colours');
    }
    await page.locator('[name=language]').selectOption('hi');
    const texts = await page.locator('#page_header, main, footer').allInnerTexts();
    // Set back before the assertion, so that a failure here does not leave the next screen in
    // Hindi.
    await page.locator('[name=language]').selectOption('en');
    // Finds runs of Latin words that start with at least three letters. A leftover “Save the file”
    // is reported whole, while a run that begins with an expected word such as JSON or the name
    // Trust passes. With no Latin text match gives null, hence the fallback below.
    const english = texts
      .join('\n')
      .match(/[A-Za-z]{3,}(?: [A-Za-z]+)*/g)
      ?.filter((words) => !/^(English|JSON|json|ITR|Trust|AAATS|Dec)/.test(words));
    expect(english ?? []).toEqual([]);
  });
});

test('an address opens its screen, or says what that needs', async () => {
  const go = (path: string) => page.goto(new URL(path, page.url()).href);
  await go('/offline/import_pre_filled_checkexists');
  await heading('Import pre-filled data');
  await page.reload();
  await page.getByLabel('PAN', { exact: true }).waitFor();
  await go('/wizard_pages/wizard_main_page');
  await page.getByRole('radiogroup').first().waitFor();
  await go('/fy_ITR7/general1_itr7/part_a_general1_itr7');
  await page.getByText('No return is open here.').waitFor();
  await heading('Your returns');
  // One path is unknown from its first part on, the other names an unknown page beneath a known
  // part.
  for (const unknown of ['/nowhere', '/wizard_pages/Pre99']) {
    await go(unknown);
    await heading('There is no such page.');
  }
  // A new tab has no session data either.
  await page.evaluate(() => sessionStorage.clear());
  await go('/');
  await page.getByText('This is only a part of the program’s address.').waitFor();
  // The full address gives the tab its session again; the next test starts from the bare origin
  // and needs it.
  await page.goto(program.address);
});

test('whoever goes on before the rest of the program is there sees that it comes', async () => {
  const loading = page.getByRole('dialog', { name: 'Loading' });
  /** Opens the home screen, and holds back the rest of the program until the returned function is called. */
  const hurryHome = async () => {
    await page.goto(new URL('/', page.url()).href);
    await heading('Utility(ITR 7)');
    // The executor of a Promise runs at once, so arrive is already the real resolver when it is
    // returned. The empty function just gives the variable a value before that.
    let arrive = () => {};
    const there = new Promise<void>((resolve) => (arrive = resolve));
    // The request is held, not refused. On the second call a new handler takes precedence over the
    // first, whose promise is already resolved, so the file is held back again.
    await page.route('**/chunks/program.js', (route) => there.then(() => route.continue()));
    await press('Continue');
    return arrive;
  };

  let arrive = await hurryHome();
  await press('New return');
  await loading.waitFor();
  // Going back withdraws the wish to go on: the dialog must close although the file is still held.
  await page.goBack();
  await loading.waitFor({ state: 'hidden' });
  await press('New return');
  arrive();
  await heading('New return');
  await loading.waitFor({ state: 'hidden' });

  arrive = await hurryHome();
  await cards().first().getByRole('button', { name: 'Edit' }).click();
  await loading.waitFor();
  arrive();
  await page.getByText('This record could not be opened.').waitFor();
  // The dialog has to close after a failure to open too, not just after a success.
  await loading.waitFor({ state: 'hidden' });
});
