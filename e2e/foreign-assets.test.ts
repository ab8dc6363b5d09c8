/*
 * Checks in a browser how foreign bank accounts get into the tables of Schedule FA: typed in, read
 * from a CSV file, deleted and opened again. Each test has its own installed program, with a
 * return begun and the list of tables open. From there it opens a table's form, fills it through
 * asUser and returns to the list, where locators built from the table's letter find the rows.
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
  await page.getByLabel('Schedule FA: foreign assets').check();
  await asUser(page).open('General information', LIST);
});
afterEach(() => program.remove());

const LIST = 'Foreign assets and income from abroad';
/**
 * The blank after the letter belongs to the match: “A1” finds a region named “A1 …” but not “A10
 * …”. As page is read at each call, the locator belongs to the running test.
 */
const table = (letter: string) => page.getByRole('region', { name: new RegExp(`^${letter} `) });
const rows = (letter: string) => table(letter).locator('tbody tr');

/**
 * Expects the form to be open already, and returns once the list is back, so a caller can count
 * rows at once.
 */
async function enterAccount(bank: string) {
  const { type, choose, press, arrive } = asUser(page);
  await arrive('Foreign asset or income');
  await choose({ Country: 'Nepal', 'Held as': 'Direct owner' });
  await type({
    'Name of the bank': bank,
    'Address of the bank': 'Kamaladi, Kathmandu',
    'Account number': '0190 1234',
    'Opened on': '12/04/2016',
    'Peak balance in 2023': '90000',
    'Balance on 31 December 2023': '0',
    'Gross interest paid or credited in 2023': '0',
  });
  await press('Save');
  await arrive(LIST);
}

test('a bank account asks for a bank account, and nothing else is touched', async () => {
  const { press, arrive } = asUser(page);
  await table('A1').getByRole('button', { name: 'Add Details' }).click();
  await arrive('Foreign asset or income');
  expect(await page.locator('.field:visible').count()).toBe(10);
  await press('Save');
  // Errors in the forms of other tables don't prevent this row from being added.
  expect(await page.locator('.invalid-feedback:visible').count()).toBe(9);
  // The refused Save left the form open, so it is filled in place. The nine answers given here are
  // enough to save, so one of the ten visible fields may stay empty.
  await enterAccount('Himalayan Bank');
  expect(await rows('A1').count()).toBe(1);
  // One row across the tables, and that one in A1, means that no other table received any.
  expect(await page.locator('tbody tr').count()).toBe(1);
});

test('accounts come from a spreadsheet, and a new one is shown behind them', async () => {
  // Bank 0 to Bank 29, with account numbers 10 to 129. The quotes keep 1,00,000 one value despite
  // its commas.
  const lines = Array.from(
    { length: 30 },
    (_, i) => `Nepal,Bank ${i},Kathmandu,1${i},Beneficiary,1-Apr-19,"1,00,000","50,000",0`,
  );
  const head =
    'Country,Name of the bank,Address of the bank,Account number,Held as,Opened on,Peak balance in 2023,Balance on 31 December 2023,Gross interest paid or credited in 2023';
  await table('A1')
    .getByLabel('Read a CSV file')
    .and(page.locator('input'))
    .setInputFiles({ name: 'x.csv', mimeType: 'text/csv', buffer: Buffer.from([head, ...lines].join('\n')) });
  await page.getByText('Rows read: 30').waitFor();
  const cell = (name: string) => page.getByRole('cell', { name, exact: true });
  await cell('Bank 3').waitFor();
  // A double click deletes only one row, not the next one as well.
  await page
    .getByRole('row')
    .filter({ has: cell('Bank 3') })
    .getByRole('button', { name: /^Delete/ })
    .dblclick();
  await cell('Bank 3').waitFor({ state: 'hidden' });
  // count() does not wait, so Bank 3 must be gone first. Bank 4 is the row that a second deletion
  // would hit.
  expect(await cell('Bank 4').count()).toBe(1);
  await table('A1').getByRole('button', { name: 'Add Another' }).click();
  await enterAccount('Everest Bank');
  await page.getByRole('cell', { name: 'Everest Bank' }).waitFor();
});

test('each account to sign for keeps its own answer', async () => {
  const { type, choose, press, arrive, answer } = asUser(page);
  for (const taxable of ['Yes', 'No']) {
    // The pattern fits both labels: “Add Details” on the empty table and “Add Another” once it has
    // a row.
    await table('E').getByRole('button', { name: /^Add/ }).click();
    await arrive('Foreign asset or income');
    await choose({ Country: 'Nepal' });
    await type({
      'Name of the bank or institution': 'Himalayan Bank',
      'Address of the institution': 'Kamaladi, Kathmandu',
      'Name of the account holder': 'Friends of the school',
      'Account number': '77',
      'Peak balance or investment in 2023': '5000',
    });
    await answer({ 'Is income from this account taxable': taxable });
    if (taxable === 'Yes') {
      // 5 offered against 0 accrued brings up the message; the 0 typed afterwards is what gets
      // saved.
      await type({ 'Income accrued in the account in 2023': '0', 'Income offered in this return': '5' });
      await page.getByText(/are offered in this return, more than/).waitFor();
      await type({ 'Income offered in this return': '0' });
    }
    await press('Save');
    await arrive(LIST);
  }
  for (const [row, taxable] of [
    [1, 'Yes'],
    [2, 'No'],
  ]) {
    await table('E')
      .getByRole('button', { name: `Edit row ${row}` })
      .click();
    await arrive('Foreign asset or income');
    // The pairs mix numbers and strings, so taxable is typed string | number, and the template
    // turns it into the string that name accepts.
    expect(await page.getByRole('radio', { name: `${taxable}`, exact: true }).isChecked()).toBe(true);
    await press('Cancel');
    await arrive(LIST);
  }
});
