/*
 * Follows the ways between the pages of a return: where links, tables, figures and the browser's
 * own buttons lead, and where "Back" or saving returns to. The first test walks through the page
 * definitions inside the browser and tries each link and row page that it finds there; the others
 * take single ways as a user would. All of them share one program, one page and one imported
 * draft, so ticks and answers of a test are still there for the next, and the order of the tests
 * matters.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { ReturnPage } from '../app/return-page/page/return-page';
import type { ElementData, PageData } from '../form/define';
import { asUser, importDraft } from './answers';
import { Program } from './program';

/**
 * Declared for the type checker only. The name exists in the browser, where the callback of
 * `page.evaluate` runs.
 */
declare const markFormGroupUnTouched: { component: ReturnPage };

let program: Program;
let page: Page;
beforeAll(async () => {
  program = await Program.install();
  page = await program.start();
  await importDraft(page, 'scenarios/imports/draft-trust.json');
});
afterAll(() => program.remove());

test('a page that another has opened leads back there, whoever else opens it', async () => {
  // The callback is sent to the browser as text and can't reach anything in this module, so its
  // helpers are defined within it and its result must be plain data.
  const { opened, lost } = await page.evaluate(async () => {
    const load = async <T>(file: string): Promise<T> => (await fetch(`/assets/json/${file}.json`)).json();
    const routes = Object.values(await load<Record<string, string>>('pages_path_info'));
    const paths = routes.filter((route) => !route.startsWith('wizard_pages/'));
    const pages = await Promise.all(paths.map((path) => load<PageData>(`pages/${path}`)));
    const shown = () => markFormGroupUnTouched.component;
    const go = async (page: string, leave: () => void) => {
      // Taken before `leave` runs, so that the loop can tell the old component from its successor.
      // It waits until another component is shown and that one has the wanted name, or gives up
      // after a minute.
      const before = shown();
      const patientUntil = Date.now() + 60_000;
      leave();
      while ((shown() === before || shown().definition.name !== page) && Date.now() < patientUntil)
        await new Promise((done) => setTimeout(done, 2));
      return shown().definition.name === page;
    };
    /** The pages that links and tables open, with the tables whose rows they edit. */
    const ways = (elements: ElementData[]): [page: string, table: string][] =>
      elements.flatMap((element) => {
        if (element.is === 'links')
          return element.links.map(({ page, adds = '' }): [string, string] => [page, adds]);
        // Elements that contain others are searched in turn. A table gives ways only if its rows
        // are entered on pages, namely one for adding and one for editing, both with the same
        // table.
        if (element.is !== 'rows') return 'elements' in element ? ways(element.elements) : [];
        const { table, entry } = element;
        return entry.by === 'pages'
          ? [entry.add, entry.edit].map((page): [string, string] => [page, table])
          : [];
      });

    let opened = 0;
    // The page of a row can be opened only from its row, and leads back to the list.
    for (const { name, body } of pages.filter(({ readOnly, rowOf }) => !readOnly && rowOf.length === 0))
      for (const [target, table] of ways(body)) {
        const { rowOf, leave } = pages.find(({ name }) => name === target)!;
        // Alternates between the first two ways of leaving the target: the first target is left by
        // `leave[0]`, the second by `leave[1]`, the third by `leave[0]` again. Both are thus
        // covered without opening each target twice.
        const { event } = leave[opened++ % 2];
        // After a successful round trip the page is already shown again, so only the first way of
        // each page needs this step.
        if (shown().definition.name !== name) await go(name, () => shown().leave(name, 'unsaved'));
        const row = rowOf.includes(table) ? { table, index: -1 } : undefined;
        // The second step runs only if the target was reached. Otherwise the message below names
        // the page on which the walk got stuck.
        const isBack =
          (await go(target, () => shown().openPage(target, row))) &&
          (await go(name, () => shown().leaveBy(event, 'saved')));
        if (!isBack) return { opened, lost: `${name} > ${target}, ${event}: ${shown().definition.name}` };
      }
    return { opened };
  });
  expect(lost).toBeUndefined();
  // A walk that found no ways would also lose none, so the number guards against a test that
  // passes without trying anything.
  expect(opened).toBeGreaterThan(100);
});

test('the way back is kept by reviews and by the browser, and ends with the contents', async () => {
  const { press, arrive, open } = asUser(page);
  await open('Schedules of the return');
  await page.getByLabel(/^Schedule CG/).check();
  await open('Check of the return');
  await press('Voluntary contributions');
  await arrive('Voluntary contributions');
  await press('Review');
  await page.getByRole('navigation', { name: 'Reviews' }).waitFor();
  // This "Back" only leaves the review. The way back to the check must survive it, which the next
  // "Save and continue" shows.
  await press('Back');
  await press('Save and continue');
  await arrive('Check of the return');

  const shares = 'Long-term gains on shares and units';
  await open('Capital gains');
  await page.getByRole('button', { name: shares }).click();
  await arrive(shares);
  await page.goBack();
  await arrive('Capital gains');
  await page.goForward();
  await arrive(shares);
  await press('Save and continue');
  await arrive('Capital gains');
  // The same page as before, but now opened by `open` instead of from "Capital gains". "Back"
  // therefore no longer leads there, but to "Gains of the year".
  await open(shares);
  await press('Back');
  await arrive('Gains of the year');
});

test('a figure of the result leads to its line, and back', async () => {
  const { press, arrive, open } = asUser(page);
  await open('Check of the return');
  await page.getByRole('button', { name: /^Taxed income/ }).click();
  await arrive('Total income');
  // Reaching the page is not enough: the focus must stand on the very line that the figure comes
  // from.
  await page.waitForFunction(() => document.activeElement?.id === 'PartB_TI2_GrossTotalIncome');
  await press('Back');
  await arrive('Check of the return');
});

test('a table with a row for all that there can be offers no other, and says why', async () => {
  const { press, open } = asUser(page);
  const shares = page.getByRole('button', { name: /^Shares and units held up to/ });
  const another = page.getByRole('button', { name: 'Add Another' });
  await open('Schedules of the return');
  // `check()` leaves a box that is already ticked as it is, so this works whether or not an
  // earlier test has ticked it.
  await page.getByLabel(/^Schedule CG/).check();
  await open('Capital gains');
  await shares.click();
  await page.locator('[formcontrolname="EquityMFonSTT_FullConsideration"]').fill('1000');
  await page.locator('[formcontrolname="EquityMFonSTT_AquisitCost"]').fill('800');
  await press('Add this row');
  // `isDisabled()` doesn't wait for a state to come about, so the test first waits until the focus
  // has moved after the row was added.
  await page.waitForFunction(() => document.activeElement!.matches('.vesk_repetative_edit'));
  expect(await another.isDisabled()).toBe(true);
  await page.getByText('One row holds the sales of the whole year under a section.').waitFor();
  await press('Save');

  // For foreign investors the form has gains under two sections.
  await page.evaluate("formData.FilingStatus_ResidentialStatus = 'NRI'");
  await shares.click();
  await another.waitFor();
  expect(await another.isEnabled()).toBe(true);
});

test('a page that is not complete says that it can wait, where the contents stand beside it and let one go', async () => {
  const { press, type, open } = asUser(page);
  const later = page.getByText(/^You can also finish it later/);
  await open('General information');
  await type({ 'Name of the organisation': '' });
  await press('Save and continue');
  await later.waitFor();
  // At a width of 800 the hint must go, and the old size is put back for the steps and tests that
  // follow.
  const size = page.viewportSize()!;
  await page.setViewportSize({ ...size, width: 800 });
  await later.waitFor({ state: 'hidden' });
  await page.setViewportSize(size);
  // A missing name can wait, but half a date is wrong. So the hint must not appear beside this
  // message.
  await type({ 'Date of formation or incorporation': '31/0' });
  await press('Save and continue');
  await page.getByText('There is no such date.').waitFor();
  expect(await later.count()).toBe(0);
  // The return is shared with the tests below, so the half date is replaced by a real one.
  await type({ 'Date of formation or incorporation': '31/03/2010' });
});

test('from a row that was left the way leads on, unless the list of mistakes has led there', async () => {
  const { press, type, arrive, open } = asUser(page);
  // Each pair holds the page for which the user leaves the row, and the page that must follow once
  // the row is given up. Only a row resumed from the check leads back to the check.
  for (const [from, next] of [
    ['Schedules of the return', 'General information'],
    ['Check of the return', 'Check of the return'],
  ]) {
    await open('General information');
    await page.getByRole('region', { name: 'Bank accounts in India' }).getByText(/^Add/).click();
    await type({ 'Account number': '5566778899' });
    await open(from);
    await press('Go on with this row');
    await arrive('Bank account');
    await press('Cancel');
    // Gives up the row, so that the second round begins with a new one.
    await press('Leave without saving');
    await arrive(next);
  }
});

test('a line leads to the schedule on which it rests, or to its tick first', async () => {
  const { press, arrive, open } = asUser(page);
  const source = page.getByRole('button', { name: 'Schedules IT, TDS and TCS' }).first();
  await open('Schedules of the return');
  await page.getByLabel(/^Schedule IT/).uncheck();
  await open('Tax on total income');
  // Without the schedule these lines have no amounts, so they are hidden at first.
  await page.getByRole('button', { name: 'Show its lines' }).last().click();
  await source.click();
  // The schedule is not ticked, so the link leads to its box and puts the focus there. The space
  // bar then ticks it without a search for the box, which proves that the focus is right.
  await page.waitForFunction(() => document.activeElement!.matches('[formcontrolname$=tdsFlg]'));
  await page.keyboard.press('Space');
  await press('Save and continue');
  await arrive('Tax on total income');
  // The same link again, but with the schedule ticked it now leads to the schedule itself.
  await source.click();
  // The page has the same title as the link in the line.
  await arrive('Schedules IT, TDS and TCS: Taxes paid');
});
