/*
 * Checks that a warning can be left as entered, that this outlasts the page, and that it lapses
 * when the amount changes. Confirming a warning moves it from the open ones to the ended ones, and
 * count follows the number expected there. The steps build on each other: all warnings are
 * confirmed, the return is saved and opened again in Hindi, and then one rent is altered.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { prepare, stateOn } from '../scenarios/prepare';
import trust from '../scenarios/trust-with-all-heads';
import { asUser, importDraft } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The null comes after the spread and so replaces the date of the scenario.
  const { json } = prepare({ ...trust.answers, verification_Date: null }, stateOn(trust.today));
  program = await Program.install();
  page = await program.start();
  await importDraft(page, json);
});
afterAll(() => program.remove());

const open = () => page.locator('.warnings_div .leave-as-entered');
const ended = () => page.locator('.right_div .leave-as-entered');

test('each warning can be left as entered, by mouse or by key, until its amount is another', async () => {
  const { open: go } = asUser(page);
  await go('Check of the return');
  await open().first().waitFor();
  let count = (await ended().count()) + 1;
  await open().first().click();
  await expect.poll(() => ended().count()).toBe(count);
  // The focus has to move to the next open warning by itself, or someone working by key would lose
  // their place.
  const next = () =>
    page.waitForFunction(() => document.activeElement?.matches('.warnings_div .leave-as-entered'));
  await next();
  // The key is not released here, so the next press of it reaches the page as a repeat.
  await page.keyboard.down('Enter');
  await expect.poll(() => ended().count()).toBe(++count);
  await next();
  // Holding the key down confirms only one warning.
  await page.evaluate(() =>
    addEventListener('click', () => (document.title = 'Pressed again'), { once: true }),
  );
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  expect(await page.title()).not.toBe('Pressed again');
  // Some warnings appear only after others are confirmed.
  while ((await open().count()) > 0) {
    await next();
    await page.keyboard.press('Enter');
    await expect.poll(() => ended().count()).toBe(++count);
  }
  expect(count).toBeGreaterThan(4);
  // The pages may be closed only when the confirmations are stored, since the second half reads
  // them back.
  await page.locator('.save-state', { hasText: /^Saved at/ }).waitFor();
  await program.closePages();

  page = await program.start();
  const inHindi = asUser(page);
  await page.getByRole('combobox').selectOption('hi');
  await inHindi.press('आगे बढ़ें');
  await page.getByRole('button', { name: /^संपादित करें: AAATS1234F/ }).click();
  await inHindi.open('विवरणी की जाँच');
  await page.locator('.right_div').waitFor();
  expect([await open().count(), await ended().count()]).toEqual([0, count]);
  await page.getByRole('combobox').selectOption('en');

  await inHindi.open('Income from house property');
  await page.getByRole('button', { name: /^Edit/ }).first().click();
  await page.getByLabel(/^Rent received/).fill('500000');
  await inHindi.press('Save');
  await inHindi.open('Check of the return');
  await page.locator('.right_div').waitFor();
  // Only the warning about the altered amount opens again, and the others stay confirmed.
  expect([await open().count(), await ended().count()]).toEqual([1, count - 1]);
});
