/*
 * Checks how the schedule of income from other sources holds back figures that contradict each
 * other. Each test gets a program and a return of its own, with the schedule ticked and the
 * taxpayer a non-resident, and starts on the page of that schedule. From there it goes to a page
 * of details with follow, saves, and comes back before it tries to save the schedule itself.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { beginReturn, asUser } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;

const OTHER_SOURCES = 'Income from other sources';
const follow = async (name: string) => {
  // The name goes into a regular expression as it stands, so it must not contain characters that
  // have a meaning there.
  const way = { name: new RegExp(`^${name}`) };
  await page.getByRole('link', way).or(page.getByRole('button', way)).click();
  await asUser(page).arrive(name);
};

beforeEach(async () => {
  program = await Program.install();
  page = await program.start();
  await beginReturn(page);
  await page.getByLabel('Schedule OS: other sources').check();
  await follow('General information');
  await asUser(page).choose({ 'Residential status': 'Non-resident' });
  await follow(OTHER_SOURCES);
});
afterEach(() => program.remove());

test('periods that outlast their income hold the schedule back', async () => {
  const { type, press, arrive } = asUser(page);
  const enterDividends = async (amount: string) => {
    await follow('Income at normal rates');
    await type({ 'Dividends other than deemed dividends': amount });
    await press('Save');
    await arrive(OTHER_SOURCES);
  };
  await enterDividends('300000');
  const period = page.locator('[formcontrolname="DividendIncUs115BBDA_Upto15Of6"]');
  await period.fill('300000');
  // The income is emptied after 300000 was entered for the first period, so the periods now exceed
  // their line.
  await enterDividends('');
  await press('Save and continue');
  await page.getByText('Dividends: the five periods together exceed line 1a i.').waitFor();
});

test('a treaty rate is claimed for a line that holds an income, with all that the treaty asks', async () => {
  const { type, choose, answer, press, arrive } = asUser(page);
  await follow('Income at normal rates');
  await type({ 'Dividends other than deemed dividends': '300000' });
  await press('Save');
  await arrive(OTHER_SOURCES);

  await follow('Winnings and income at special rates');
  const treaty = page.getByRole('region', { name: /^2e / });
  await treaty.getByRole('button', { name: /^Add/ }).click();
  // One more than the 300000 of dividends entered above, the smallest whole amount that must be
  // refused.
  await type({ 'Amount of income': '300001' });
  await page.getByLabel('Line in which it is included').click();
  const lines = page.getByRole('dialog').getByRole('option');
  // Only dividends were entered, so no other line may be offered.
  await expect.poll(() => lines.allInnerTexts()).toEqual(['1a i Dividends']);
  await choose({ Country: 'Norway', 'Line in which it is included': '1a i Dividends' });
  await answer({ 'Was a tax residency certificate obtained?': 'Yes' });
  await type({ 'Article of the treaty': '10', 'Rate as per treaty (%)': '10' });
  await press('Add this row');
  await page.getByText('The treaty amounts for this line together exceed what the line holds.').waitFor();
  await type({ 'Amount of income': '300000' });
  await press('Add this row');
  // A single row shows that the refused attempt added none.
  expect(await treaty.locator('tbody tr').count()).toBe(1);
  await press('Save');
  await arrive(OTHER_SOURCES);

  // Income without the period in which it was received prevents the schedule from being saved.
  await press('Save and continue');
  await page.getByText('Dividends at treaty rates: the five periods do not add up').waitFor();
});
