/*
 * Sends CSV files into the tables of a running program and checks which rows are taken in, what is
 * saved again and what the user is told about a bad file. Each test gets its own installed program
 * and a new return, so no rows pass from one test to the next. The helpers share the current page:
 * they hand a file to a table, save a table as text, or read and close the list of mistakes.
 * Handing over a file does not wait for its outcome, so a test next waits for the count of rows,
 * answers a question or reads the mistakes.
 */
import type { Page } from 'playwright-core';
import { readFile } from 'node:fs/promises';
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
  await page.getByLabel('Schedule PTI').check();
});
afterEach(() => program.remove());

/**
 * The name needs to match only the beginning of the region's name. It enters the regular
 * expression unescaped, so a name with brackets or other special characters would have to be
 * escaped first.
 */
const table = (name: string) => page.getByRole('region', { name: new RegExp(`^${name}`) });

/**
 * A string is sent as UTF-8, a Buffer byte for byte, which lets a test send other encodings. The
 * label must belong to an input element, because setInputFiles needs the file field itself.
 */
async function read(name: string, text: string | Buffer) {
  await table(name)
    .getByLabel('Read a CSV file')
    .and(page.locator('input'))
    .setInputFiles({ name: 'x.csv', mimeType: 'text/csv', buffer: Buffer.from(text) });
}

async function save(name: string) {
  // Waiting starts before the click, since a quick download would otherwise be missed. The button
  // is found by its English text, so this helper works only while the page is in English.
  const download = page.waitForEvent('download');
  await table(name).getByRole('button', { name: 'Save as CSV' }).click();
  return readFile(await (await download).path(), 'utf8');
}

/** Returns the texts in the list of mistakes, and closes it. */
async function mistakes() {
  const dialog = page.getByRole('dialog', { name: 'Mistakes in the file' });
  // Without this wait the next line could return an empty list, because allInnerTexts takes what
  // is there at that moment. Its texts separate the cells of a row with tabs.
  await dialog.waitFor();
  const lines = await dialog.locator('tbody tr').allInnerTexts();
  await dialog.getByRole('button', { name: 'Ok' }).click();
  return lines;
}

const PAYERS = 'Tax deducted at source';
const FUNDS = 'Trusts and funds';
const ABROAD = 'E Accounts of others';

test('what its page would not ask of a row is not read from a file', async () => {
  await asUser(page).open('Taxes paid');
  const ofOther = "Deducted in the other person's hands: income,Deducted in the other person's hands: tax";
  await read(
    PAYERS,
    `TAN of the deductor,Deducted in 2023-24 in own hands,${ofOther},Claimed in own hands,Gross receipt,Head of income\nPNES12345B,1000,90000,9000,1000,10000,Other sources`,
  );
  // The headings contain a single comma, the one between them, so replacing the first match is
  // enough to build the list of the message.
  await page
    .getByText(`Rows read: 1. Left out, where a row does not ask for it: ${ofOther.replace(',', '; ')}`)
    .waitFor();
  // The full deducted amount is claimed, and nothing is carried forward.
  expect((await table(PAYERS).locator('tbody td').allInnerTexts()).slice(1, -1)).toEqual([
    'PNES12345B',
    '1,000',
    '10,000',
    'Other sources',
    '',
  ]);
  // The places of the other person's 90000 and 9000 are empty, while the 1000 deducted and claimed
  // in own hands remain. Without the m flag, $ also proves that nothing follows this row.
  expect(await save(PAYERS)).toMatch(/\nS,,,PNES12345B,,,1000,,,1000,,,,,10000,OS$/);
  // The result of the previous file must not be shown for a file that was refused.
  await read(PAYERS, 'x');
  // The table already holds a row, so the program asks about it first and lists the mistakes of
  // the file after the answer.
  await page.getByRole('button', { name: 'Replace them' }).click();
  await mistakes();
  expect(await page.getByText('Rows read').count()).toBe(0);

  await asUser(page).open('Foreign assets and income from abroad');
  const head =
    'Country,Name of the bank or institution,Address of the institution,Name of the account holder,Account number,Peak balance or investment in 2023,Is income from this account taxable as income of the organisation?,Income accrued in the account in 2023,Income offered in this return,Schedule in which it is offered,Its item in that schedule';
  await read(
    ABROAD,
    `${head}\nNepal,Himalayan Bank,Kathmandu,School,77,5000,No,900,900,Schedule OS: other sources,1`,
  );
  await page.getByText('Rows read: 1').waitFor();
  // The answer No makes the last four columns needless: both amounts of 900, the schedule and its
  // item come out empty.
  expect(await save(ABROAD)).toMatch(/,77,5000,N,,,,$/);
});

test('a date comes back from a spreadsheet of any country, whatever the language', async () => {
  await asUser(page).open('Taxes paid');
  const payments = 'Advance tax';
  const head = 'BSR code of the branch,Date of deposit,Serial number of the challan,Amount paid';
  // Spreadsheets of some countries write dates in this format.
  await read(payments, `${head}\n'0510308,2024-03-04,'00123,45000`);
  await page.getByText('Rows read: 1').waitFor();
  await page.locator('[name=language]').selectOption('hi');
  // The save helper looks for the English button, so its steps are repeated here with the Hindi
  // one. English is chosen again below, because the read helper depends on an English label too.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'CSV में सहेजें' }).click();
  const text = await readFile(await (await download).path(), 'utf8');
  // The ISO date of the file comes out with an English month name although the page is in Hindi.
  // The apostrophes stay, so that a spreadsheet keeps the leading zeros of 0510308 and 00123.
  expect(text).toMatch(/\n'0510308,04-Mar-2024,'00123,45000$/);
  await page.locator('[name=language]').selectOption('en');
  await read(payments, text.replace('04-Mar-2024', '4-Mar-24'));
  await page.getByRole('button', { name: 'Replace them' }).click();
  await page.getByText('Rows read: 1').waitFor();
  // The short form 4-Mar-24 must arrive as 2024-03-04, the code without its apostrophe and the
  // amount as a number. The array must have exactly one row, but that row may have further fields.
  expect(await page.evaluate('localFormData.TaxPayment')).toMatchObject([
    { TaxPayment_BSRCode: '0510308', TaxPayment_DateDep: '2024-03-04', TaxPayment_Amt: 45_000 },
  ]);
});

/** Reads a file on a fund with income from house property, a tax without income, and two kinds of exempt income. */
async function readFund() {
  await asUser(page).open('Pass-through income');
  // Gives four headings, a section and an income for row 1 and then for row 2, in the order of the
  // last four values of the file.
  const exempt = [1, 2].flatMap((row) =>
    ['Exempt under section', 'Income'].map((label) => `Income claimed to be exempt ${row}: ${label}`),
  );
  await read(
    FUNDS,
    `Kind of trust or fund,Name of the trust or fund,PAN of the trust or fund,House property: income,Other income: TDS,${exempt.join()}\n115UB,India Fund,AAATF1234C,5000,70,10(23FBB),700,10(23FD),50`,
  );
  await page.getByText('Rows read: 1').waitFor();
}

test('a fund with exempt income comes back from its own file, whatever the language', async () => {
  await readFund();
  await page.locator('[name=language]').selectOption('hi');
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'CSV में सहेजें' }).click();
  const text = await readFile(await (await download).path(), 'utf8');
  await page.locator('[name=language]').selectOption('en');
  await read(FUNDS, text);
  await page.getByRole('button', { name: 'Keep them and add those of the file' }).click();
  await page.getByRole('button', { name: 'Add them: both are right' }).click();
  await page.getByText('Rows read: 1').waitFor();
  // The first line holds the headings. The file named no head of income, yet the row has HP for
  // the house property of 5000, OS for the tax of 70 and EI for the exempt income.
  const [, one, other] = (await save(FUNDS)).split('\n');
  expect(one).toMatch(/^115UB,India Fund,AAATF1234C,HP,OS,EI,.*,10\(23FBB\),700,,10\(23FD\),50,$/);
  expect(other).toBe(one);
});

test('heads of income that a file left out stay once they are found, whatever happens to the amounts', async () => {
  const { choose, type, press, arrive } = asUser(page);
  await readFund();
  await table(FUNDS).getByRole('button', { name: 'Edit row 1' }).click();
  await arrive('Income passed through by a trust or fund');
  const income = page.locator('#HousepropertyPTI_CurrYrAmountOfInc');
  await income.press('Control+A');
  // The amount stays empty while the name is typed, so the heads must outlast a moment in which
  // the 5000 that led to the first one is gone.
  await income.press('Delete');
  await type({ 'Name of the trust or fund': 'Other Fund' });
  await income.fill('6000');
  const shown = () =>
    page.locator('input:visible').evaluateAll((all: HTMLInputElement[]) => all.map(({ value }) => value));
  const before = await shown();
  expect(before).toContain('10(23FD)');
  // Each of the three heads is changed to each of four choices and back, twelve rounds in all. One
  // choice in each group of four is the right head itself, and "Select" clears the head. After
  // every round the visible fields must hold what they held before.
  for (const [label, found] of Object.entries({
    'Head of income': 'House property',
    'Second head of income': 'Other sources',
    'Third head of income': 'Income claimed to be exempt',
  }))
    for (const mistake of ['Other sources', 'House property', 'Income claimed to be exempt', 'Select']) {
      await choose({ [label]: mistake });
      await choose({ [label]: found });
      expect(await shown(), `${label}: ${mistake}`).toEqual(before);
    }
  // A head in the middle can be removed without the others.
  await choose({ 'Second head of income': 'Select' });
  await press('Save');
  await arrive('Pass-through income');
  expect(await save(FUNDS)).toMatch(/,HP,,EI,/);
});

test('a row of a file follows its corrections, and one that was there keeps its answers', async () => {
  const { open, press, type, arrive } = asUser(page);
  await page.getByLabel('Schedule CG: capital gains').check();
  await open('Long-term gains on shares and units');
  // The sale price gives 1600 × 350 = 560,000. The first file states 500,000 instead, the second
  // the product itself.
  const sale = (consideration: number) =>
    'Acquired,Number of shares or units,Sale price per share or unit,Full value of consideration,Cost of acquisition\n' +
    `After 31 January 2018,1600,350,${consideration},300000`;
  await read('Sales', sale(500_000));
  await page.getByText('Rows read: 1').waitFor();
  await read('Sales', sale(560_000));
  await press('Keep them and add those of the file');
  for (const row of [1, 2]) {
    await table('Sales')
      .getByRole('button', { name: `Edit row ${row}` })
      .click();
    await type({ 'Sale price per share or unit': '450' });
    await press('Save');
    await arrive('Long-term gains on shares and units');
  }
  const considerations = await table('Sales').locator('tbody td:nth-child(4)').allInnerTexts();
  // At the new price of 450, row 2 follows to 1600 × 450 = 720,000. Row 1 keeps its 500,000, which
  // was never the product of its number and price.
  expect(considerations).toEqual(['5,00,000', '7,20,000']);
});

test('a file is held to the rules of its schedule, also where the way back leads to its page after the tick has gone', async () => {
  const { open, arrive } = asUser(page);
  await open('Pass-through income', 'Schedules of the return');
  await page.getByLabel('Schedule PTI').uncheck();
  await open('General information');
  // The first step back leads to the list of schedules, the second to the page of the schedule
  // that is no longer ticked.
  await page.goBack();
  await page.goBack();
  await arrive('Pass-through income');
  await read(
    FUNDS,
    'Kind of trust or fund,Name of the trust or fund,PAN of the trust or fund,House property: share of loss\n115UA,India Trust,AAATF1234C,700',
  );
  expect(await mistakes()).toEqual([
    expect.stringContaining('Only an investment fund, which gives Form 64C, passes losses on.'),
  ]);
});

test('a file that is no such table, or has lost digits, is told what is wrong with it', async () => {
  await asUser(page).open('Foreign assets and income from abroad');
  const head = 'Country,Name of the bank,Account number';
  // Each entry is a file followed by the texts that its list of mistakes must contain. The PNG
  // signature is written as latin1 to make one byte of each character; as UTF-8, \x89 would become
  // two. The last file has the column for the country twice, once in English and once in Hindi.
  const files: [string | Buffer, ...string[]][] = [
    [head.replaceAll(',', ';'), 'Semicolons'],
    [Buffer.from(`\ufeff${head}`, 'utf16le'), 'UTF-16'],
    [Buffer.from('\x89PNG\r\n\x1a\n\0\0\0\rIHDR', 'latin1'), 'not a CSV file'],
    ['?????? ?? ???,??? ??????', 'question marks'],
    [
      `${head},???\nNepal,???? Bank,77,x`,
      '???\tThe spreadsheet has turned',
      'Name of the bank\tThe spreadsheet has',
    ],
    [`${head}\nNepaul,Himalayan Bank,77`, 'What can stand here: 2'],
    [
      `${head},देश\nNepal,Himalayan Bank,1.23457E+14,Bhutan`,
      'देश\tThis heading appears twice',
      '“1.23457E+14”',
    ],
  ];
  for (const [file, ...faults] of files) {
    // Every file is refused, so the table stays empty and no question about present rows comes
    // before the list.
    await read('A1', file);
    const told = (await mistakes()).join('\n');
    for (const fault of faults) expect(told).toContain(fault);
  }
});
