/*
 * Checks in the browser what changes once a return is declared an updated one under section
 * 139(8A), and when the user hears of a wrong or missing answer. Every test gets its own installed
 * program and a return that has just been begun, so no answers pass from one test to the next. The
 * tests steer through the helpers that `asUser` binds to the page, and add locators where one
 * region matters or something must be absent. Counts don't wait, so each follows a step that has
 * already brought the page to the state in question.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { beginReturn, asUser } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;

beforeEach(async () => {
  program = await Program.install();
  page = await program.start();
  await beginReturn(page);
});
afterEach(() => program.remove());

test('an updated return has pages of its own, and takes its challans where they are changed', async () => {
  const { answer, type, press, arrive, open } = asUser(page);
  await open('General information');
  expect(await page.getByRole('link', { name: 'Tax on the updated return' }).count()).toBe(0);
  await answer({ 'Under which section is this return filed?': 'Section 139(8A): updated return' });
  await open('Address and contact', 'Updated return', 'Tax on the updated return');

  // A locator is looked up anew at each use, so `paid` still finds its region after the way
  // through the challan's page and back.
  const paid = page.getByRole('region', { name: /^14 / });
  await paid.getByRole('button', { name: 'Add Details' }).click();
  await arrive('Tax paid on the updated return');
  await type({
    'BSR code of the branch': '0004329',
    'Date of deposit': '14/06/2025',
    'Serial number of the challan': '412',
    'Amount paid': '12000',
  });
  await press('Save');
  await arrive('Tax on the updated return');
  // `count()` reads the table at once, so the arrival before it is needed. The one challan must
  // give one row, and its 12000 must appear in the total as 12,000.
  expect(await paid.locator('tbody tr').count()).toBe(1);
  expect(await page.getByRole('status', { name: 'Tax paid under section 140B' }).innerText()).toBe('12,000');
});

test('who enters its tax under "Taxes paid" is told, and led to where it belongs', async () => {
  const { answer, type, arrive, open } = asUser(page);
  await open('General information');
  await answer({ 'Under which section is this return filed?': 'Section 139(8A): updated return' });
  await open('Taxes paid');
  const payments = page.getByRole('region', { name: 'Advance tax and self-assessment tax' });
  await payments.getByRole('button', { name: 'Add Details' }).click();
  await arrive('Tax payment');
  await type({ 'Date of deposit': '14/06/2025', 'Amount paid': '12000' });
  await page.getByText(/make the additional tax too low/).waitFor();
  // The search is confined to the main part, so a control of the same name elsewhere on the page
  // can't be pressed instead.
  await page.getByRole('main').getByRole('button', { name: 'Tax on the updated return' }).click();
  await arrive('Tax on the updated return');
});

test('a wrong answer is told at once, and what a right one asks for once the user goes on', async () => {
  const { answer, press, open } = asUser(page);
  await open('General information');
  await answer({ 'Under which section is this return filed?': 'Section 139(8A): updated return' });
  await open('Updated return');
  await answer({ 'Does section 139(8A) allow the organisation an updated return?': 'No' });
  await page.getByText('Then no updated return can be filed.').waitFor();

  await answer({ 'Was a valid return filed and verified before for this assessment year?': 'No' });
  const reasons = page.getByRole('region', { name: 'Reasons for updating the income' });
  const contradiction = page.getByText(/Choose the reason "Return previously not filed"/);
  await reasons.getByRole('button', { name: /^Add/ }).click();
  await reasons.getByRole('combobox').selectOption('Income not reported correctly');
  // The reason contradicts the answer "No" above it, but that is told only after "Save and
  // continue". The count of 0 proves the silence before, the wait below the message after.
  expect(await contradiction.count()).toBe(0);
  await press('Save and continue');
  await contradiction.waitFor();

  await open('General information');
  await answer({ 'Does the organisation run projects or institutions?': 'Yes' });
  await page.getByRole('region', { name: 'Projects or institutions run' }).waitFor();
  const rows = page.getByText('Add the projects or institutions, or answer No.');
  expect(await rows.count()).toBe(0);
  await press('Save and continue');
  await rows.waitFor();
});
