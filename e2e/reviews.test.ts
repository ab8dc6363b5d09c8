/*
 * Checks how a return is read back: its reviews, its tables at several widths and its printed
 * preview. The answers come from ready scenarios and are mostly written straight into the page's
 * formData instead of being typed. The first three tests share one page and the data laid down
 * before them, and each finds its own way from "General information". The test of widths opens a
 * second page, and the test of the print lays out its own HTML in a new page, so neither disturbs
 * the shared one.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Page } from 'playwright-core';
import allHeads from '../scenarios/trust-with-all-heads';
import party from '../scenarios/party-with-property';
import body from '../scenarios/research-body';
import type { Outline } from '../desktop/outline';
import { previewPage } from '../desktop/preview-page';
import investor from '../scenarios/foreign-investor';
import { files, prepare, stateOn } from '../scenarios/prepare';
import { beginReturn, asUser, importDraft } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;
beforeAll(async () => {
  program = await Program.install();
  page = await program.start();
  await beginReturn(page);
  // The data is merged into what the new return already holds. Later keys win, so the property
  // rows of the party replace those of the research body. The void keeps the whole form data from
  // being sent back as the result.
  await page.evaluate((answers) => void Object.assign(window.formData, answers), {
    ...prepare(body.answers, stateOn(body.today)).formData,
    Incomes_house: true,
    Incomes_gains: true,
    UnutilizedStcgFlag: null,
    PropertyDetails: prepare(party.answers, stateOn(party.today)).formData.PropertyDetails,
  });
});
afterAll(() => program.remove());

test('a return is read schedule by schedule, and the way back leads to the one on view', async () => {
  const { press, arrive } = asUser(page);
  const contents = page.getByRole('navigation', { name: 'Contents of the return' });
  await contents.getByRole('link', { name: 'General information' }).click();
  await contents.getByRole('link', { name: 'Income from outside India' }).click();
  await arrive('Income from outside India');
  await press('Review');
  // Reading all inner texts does not wait for anything, so the Print button serves as the sign
  // that the review is on view.
  await page.getByRole('button', { name: 'Print' }).waitFor();
  // For a country with income under one head, the other heads are shown with no income.
  const maldives = page.getByRole('listitem').filter({ hasText: 'Maldives' });
  const amounts = await maldives.locator('dl', { hasText: ': income' }).allInnerTexts();
  expect(amounts.map((text) => /2,00,000/.test(text))).toEqual([false, false, true, false]);

  await page
    .getByRole('navigation', { name: 'Reviews' })
    .getByRole('button', { name: 'Schedule TR' })
    .click();
  await arrive('Schedule TR: Relief for tax paid abroad');
  expect(await page.getByRole('textbox').count()).toBe(0);
  // The table of contents has to mark the page that belongs to the schedule on view, not the one
  // from which the review was opened.
  expect(await contents.locator('[aria-current]').innerText()).toMatch(/^Relief for tax paid abroad/);
  await press('Back');
  await page.getByRole('button', { name: 'Review', exact: true }).waitFor();
  await arrive('Relief for tax paid abroad');
});

test('a review shows only the end of the Aadhaar number of a tenant', async () => {
  const { press, open } = asUser(page);
  await open('General information', 'Income from house property');
  await press('Review');
  // Eight of the twelve digits are masked: 234567890124 becomes XXXXXXXX0124.
  await page.getByText('XXXXXXXX0124').waitFor();
  expect(await page.getByText('234567890124').count()).toBe(0);
  // The component is reached through a property of a global function, which gives the test the
  // live controls of the page.
  const controls = await page.evaluate(() => {
    const { component } = window.markFormGroupUnTouched as unknown as {
      component: { PropertyDetailsFields(): { controls: object } };
    };
    return Object.keys(component.PropertyDetailsFields().controls);
  });
  expect(controls).toEqual(['PropCoOwnedFlg', 'PropertyDetails_AssessePercentShareProp', 'ifLetOut']);
});

test('a review has no card with nothing in it', async () => {
  const { press, open, arrive } = asUser(page);
  await open('General information', 'Gains of the year');
  await press('Review');
  await arrive('Schedule CG: Capital gains');
  const card = (title: string) => page.locator('summary', { hasText: title });
  // Waiting for this card first gives the count below its meaning: it would also be 0 on a page
  // that is not drawn yet.
  await card('Long-term gains').waitFor();
  expect(await card('Short-term gains').count()).toBe(0);
});

test('tables are read to their end in a window of any width', async () => {
  const wide = await program.start();
  await importDraft(wide, 'scenarios/imports/draft-trust.json');
  const { open, press, arrive } = asUser(wide);
  const { formData } = prepare(allHeads.answers, stateOn(allHeads.today));
  await wide.evaluate((answers) => void Object.assign(window.formData, answers), formData);
  /** The parts of the table that remain hidden when it is scrolled to its end. */
  const cut = () =>
    wide.evaluate(() => {
      // The frames are the document itself and each element of the return page that has a table as
      // its direct child.
      const frames = [document.documentElement, ...document.querySelectorAll('.return-page :has(> table)')];
      return frames.flatMap((frame) => {
        // The browser limits this to the furthest position there is. A document that fits
        // therefore stays at 0, and a frame that is too narrow shows its right end.
        frame.scrollLeft = frame.scrollWidth;
        const ends = [...frame.querySelectorAll('th, td')].map((cell) => cell.getBoundingClientRect().right);
        // The document must not scroll sideways at all, while a frame may, as long as its
        // rightmost cell then ends inside it, give or take a pixel. A frame without cells counts
        // as whole, since the maximum of nothing is -Infinity.
        const isWhole = frame.matches(':root')
          ? frame.scrollLeft === 0
          : Math.max(...ends) < frame.getBoundingClientRect().right + 1;
        return isWhole ? [] : frame.className || 'the page';
      });
    });
  const isWhole = async () => {
    for (const width of [320, 640, 700, 1000, 1280, 1920]) {
      await wide.setViewportSize({ width, height: 800 });
      // The width leads the list so that a failure names it: a cut frame at 320 gives 320 and its
      // class instead of 320 alone. Polling allows for a layout that is still settling.
      await expect.poll(async () => [width, ...(await cut())]).toEqual([width]);
    }
  };
  await open('General information', 'Set off of losses');
  await isWhole();
  await open('Gains of the year');
  await isWhole();
  await press('Review');
  await arrive('Schedule CG: Capital gains');
  await isWhole();

  await wide.setViewportSize({ width: 700, height: 800 });
  // A press puts the focus on the group first, so this holds only if the frame can take the focus
  // and be scrolled by key.
  const losses = wide.getByRole('group', { name: 'Losses set off against gains' });
  await losses.press('ArrowRight');
  await expect.poll(() => losses.evaluate((frame) => frame.scrollLeft)).toBeGreaterThan(0);
});

test('no figure of the printed return is cut, however high', async () => {
  const { formData } = prepare(investor.answers, stateOn(investor.today));
  // The replacer sees each value at any depth, so every number becomes one of twelve digits while
  // texts and dates stay as they are.
  const high = JSON.stringify(formData, (_, value) => (typeof value === 'number' ? 999_999_999_999 : value));
  const outline = files['json/preview_itr7.json'] as Outline;
  const paper = await page.context().newPage();
  // The width between the margins of an A4 page.
  await paper.setViewportSize({ width: 673, height: 1000 });
  await paper.setContent(previewPage(outline, JSON.parse(high), 'en', '', new Date(investor.today)));
  // A text is cut when it is wider than its box by more than a pixel. Inline elements report a
  // width of 0 and are left out. The page itself may exceed its 673 pixels by two.
  const cut = await paper.evaluate(() => [
    ...Array.from(document.querySelectorAll('td, b'))
      .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth + 1 && clientWidth > 0)
      .map(({ textContent }) => textContent),
    ...(document.documentElement.scrollWidth > 675 ? ['the page'] : []),
  ]);
  expect(cut).toEqual([]);
  // An empty page would have nothing cut either, so the print must be seen to have its content.
  expect(await paper.getByText('Losses set off against gains').count()).toBeGreaterThan(1);
  await paper.close();
});
