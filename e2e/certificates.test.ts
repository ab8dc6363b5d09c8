/*
 * Drives the page of the taxes paid through a real browser, by keyboard, mouse and imported CSV
 * files, and reads the outcome from the fields, the total and the page's own data. Every test gets
 * a freshly installed program with a new return, so rows of one test never count in the total of
 * another. The helpers look up the current page at each call and find tables by the beginning of
 * their accessible name. Expected amounts have the Indian grouping of digits, such as 6,29,270.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { beginReturn, asUser, lookElsewhere } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;

// The order matters: beginReturn ends on the list of schedules, which has the checkbox, and only
// from there does the test go on to the pages. Opening two pages in a row leaves it on "Taxes
// paid", where the tests expect to begin.
beforeEach(async () => {
  program = await Program.install();
  page = await program.start();
  await beginReturn(page);
  await page.getByLabel('Schedule IT, TDS and TCS: taxes paid').check();
  await asUser(page).open('General information', 'Taxes paid');
});
afterEach(() => program.remove());

const table = (name: RegExp) => page.getByRole('region', { name });
/**
 * Rows count from 0, and the TAN stands in the second cell. The helper may use deducted before its
 * declaration, since it runs only within a test.
 */
const tanOfRow = (row: number) => deducted().locator('tbody tr').nth(row).locator('td').nth(1).innerText();
const deducted = () => table(/^Tax deducted at source/);
/**
 * The lines, the first of which has the column names, become a file in memory with Windows line
 * ends. The label alone could match more than the file input, so the second locator narrows it
 * down. The upload returns before the rows need be there; tests wait for a text or a row before
 * they read the total.
 */
const read = (name: RegExp, ...lines: string[]) =>
  table(name)
    .getByLabel('Read a CSV file')
    .and(page.locator('input'))
    .setInputFiles({ name: 'x.csv', mimeType: 'text/csv', buffer: Buffer.from(lines.join('\r\n')) });
/**
 * Reads the text once and doesn't wait for a particular value, so whatever changes the total has
 * to be finished before.
 */
const total = () => page.getByRole('status', { name: 'Total taxes paid' }).innerText();

test('certificates are entered one after the other without a mouse', async () => {
  const { arrive } = asUser(page);
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  // An empty answer types nothing and only presses Tab, which passes over a field and leaves its
  // content as it is.
  const type = async (...answers: string[]) => {
    for (const answer of answers) {
      await page.keyboard.type(answer);
      await press('Tab');
    }
  };
  // The button gets the focus only once, before the loop. The Enter that opens the second
  // certificate therefore works only if the program puts the focus back on a suitable button after
  // the first one is saved.
  await deducted().getByRole('button', { name: 'Add Details' }).focus();
  for (const [i, tan] of ['pnes12345b', 'mumh54321c'].entries()) {
    await press('Enter');
    await arrive('Tax deducted at source');
    // The question whose credit it is has an answer already; nothing is brought forward or credited to others.
    await expect.poll(() => page.evaluate(() => document.activeElement?.getAttribute('type'))).toBe('radio');
    // The answers follow the tab order of the form, so a new or moved field shifts all that come
    // after it. The first empty one leaves the radio button as it is. The amount is typed once as
    // 4500 and once as 4,500, and both must be understood.
    await type('', tan, '', '', '4500', '', '4,500', '', '', '45000');
    // Typing the beginning of an option chooses it in the list. Tab and Enter then save the form
    // without the mouse.
    await page.keyboard.type('Other');
    await press('Tab', 'Enter');
    await arrive('Taxes paid');
    expect(await tanOfRow(i)).toBe(tan.toUpperCase());
  }
  // Two certificates of 4,500 each make 9,000.
  expect(await total()).toBe('9,000');
});

test('forty certificates come from a spreadsheet, whatever it has made of them', async () => {
  // The TANs run from pnes10000b to pnes10039b, in small letters. The amounts are quoted because
  // they contain commas, which would otherwise divide them into two columns.
  await read(
    /^Tax deducted at source/,
    'TAN of the deductor,Deducted in 2023-24 in own hands,Claimed in own hands,Gross receipt,Head of income',
    ...Array.from({ length: 40 }, (_, i) => `pnes${10000 + i}b,"1,000","1,000","10,000",Other sources`),
  );
  await page.getByText('Rows read: 40').waitFor();
  // A spreadsheet drops leading zeros and rewrites dates. The codes 4329 and 127 must come back as
  // 0004329 and 00127, which the row awaited below shows.
  await read(
    /^Advance tax/,
    'BSR code of the branch,Date of deposit,Serial number of the challan,Amount paid',
    '4329,14-Sep-23,127,"45,000"',
  );
  await page.getByRole('row', { name: /0004329.*00127/ }).waitFor();
  // Forty times 1,000 deducted at source and 45,000 of advance tax make 85,000.
  expect(await total()).toBe('85,000');
});

test('who clicks into a proposal replaces it by typing, and places the cursor with a second click', async () => {
  await deducted().getByRole('button', { name: 'Add Details' }).click();
  await page.getByLabel('Deducted in 2023-24 in own hands').fill('9200');
  const claimed = page.getByLabel('Claimed in own hands', { exact: true });
  // Clicks slowly: the mouse button is released 300 ms later.
  const click = async (field = claimed) => {
    // The long press leaves time between pressing and releasing the button, so a selection made at
    // the first must survive the second.
    await field.click({ delay: 300, position: { x: 15, y: 15 } });
    // Returns the selected text. An empty string means that the click has only placed the cursor.
    return page.evaluate(() => String(getSelection()));
  };
  expect(await claimed.inputValue()).toBe('9,200');
  // The clicks run one after the other, as each is awaited: the first selects the whole proposal,
  // the second drops the selection.
  expect([await click(), await click()]).toEqual(['9,200', '']);
  // If the focus moved elsewhere while another window was open, a click selects the proposed amount again.
  await lookElsewhere(page, () => page.getByRole('navigation').getByRole('link').first().focus());
  expect(await click()).toBe('9,200');
  // After a dialog the field has the focus again.
  await page.evaluate(() => window.csvMask());
  // Waits until the dialog is really there before closing it; otherwise the wait for its
  // disappearance could succeed before it had appeared.
  await page.getByRole('dialog', { name: 'Loading' }).waitFor();
  await page.evaluate(() => window.csvUnMask());
  await page.getByRole('dialog', { name: 'Loading' }).waitFor({ state: 'hidden' });
  expect([await click(), await click()]).toEqual(['9,200', '']);
  // Leaving for another field and coming back makes the next click a first one again, so the
  // proposal is selected and the typed 9200 replaces it.
  await click(page.getByLabel('Gross receipt'));
  await click();
  // After a look at another window the user continues typing where he was.
  await page.keyboard.type('9200');
  await lookElsewhere(page);
  await page.keyboard.type('5');
  // The 5 lands at the end of 9,200 and gives 92,005. Had the return to the window selected the
  // amount, only 5 would be left.
  expect(await claimed.inputValue()).toBe('92,005');
  await claimed.selectText();
  await page.keyboard.type('9100');
  expect(await claimed.inputValue()).toBe('9,100');
  // The amount is now the user's own answer, so a click no longer selects it.
  await click(page.getByLabel('Gross receipt'));
  expect(await click()).toBe('');
  // The proposed amount also counts as the user's answer once he has typed it himself.
  await page.keyboard.press('Control+a');
  await page.keyboard.type('9200');
  // A new deduction of 9,300 would change a mere proposal. The typed 9,200 stays, although it
  // equals the earlier proposal.
  await page.getByLabel('Deducted in 2023-24 in own hands').fill('9300');
  expect(await claimed.inputValue()).toBe('9,200');
});

test('what nobody has said to claim is claimed, and a 0 claims nothing', async () => {
  const { press, arrive } = asUser(page);
  await read(
    /^Tax deducted at source/,
    'TAN of the deductor,Deducted in 2023-24 in own hands,Gross receipt,Head of income',
    'PNES12345B,629270,6292700,Other sources',
  );
  await page.getByText('Rows read: 1').waitFor();
  // The file has no column for the claim, so the whole deduction of 6,29,270 counts.
  expect(await total()).toBe('6,29,270');
  await table(/^Tax collected at source/)
    .getByRole('button', { name: 'Add Details' })
    .click();
  await arrive('Tax collected at source');
  await page.getByLabel('TAN of the collector').fill('PNEK54321C');
  await page.getByLabel('Collected in 2023-24 in own hands').fill('64000');
  await press('Save');
  await arrive('Taxes paid');
  // The claim is left alone here too: 6,29,270 and 64,000 make 6,93,270.
  expect(await total()).toBe('6,93,270');
  await deducted().getByRole('button', { name: /^Edit/ }).click();
  await arrive('Tax deducted at source');
  // A 0 is an answer, unlike an empty field. The deduction drops out of the total, and the 64,000
  // collected remains.
  await page.getByLabel('Claimed in own hands', { exact: true }).fill('0');
  await press('Save');
  await arrive('Taxes paid');
  expect(await total()).toBe('64,000');
});

test('a certificate brought forward stands under no other heading among those by kind', async () => {
  const { arrive } = asUser(page);
  await read(
    /^Tax deducted at source/,
    'TAN of the deductor,Year of the tax brought forward,Tax brought forward,Deducted in 2023-24 in own hands,Claimed in own hands,Gross receipt,Head of income',
    'PNES12345B,2022-23,500,,500,5000,Other sources',
    'MUMH54321C,,,700,700,7000,Other sources',
    'DELA12345B,,,900,900,9000,Other sources',
  );
  await page.getByText('Rows read: 3').waitFor();
  await page.getByRole('button', { name: /^TDS certificates by kind/ }).click();
  await arrive('TDS certificates by kind');
  const own = table(/^Own, deducted in/).locator('tbody tr');
  const tans = () => own.locator('td:nth-child(2)').allInnerTexts();
  // The first row of the file has tax brought forward and is missing here, so positions in this
  // table differ from those in the data.
  expect(await tans()).toEqual(['MUMH54321C', 'DELA12345B']);
  await own
    .first()
    .getByRole('button', { name: /^Delete/ })
    .click();
  // The first row shown is the second one in the data. Deleting by the shown position would remove
  // PNES12345B and leave MUMH54321C in the list.
  expect(await tans()).toEqual(['DELA12345B']);
});

test('a row of a file with tax collected in two years keeps both parts, also once one of them is corrected', async () => {
  const { press, arrive } = asUser(page);
  await read(
    /^Tax collected at source/,
    'TAN of the collector,Year of the tax brought forward,Tax brought forward,Collected in 2023-24 in own hands,Claimed in own hands',
    'PNES12345B,2022-23,100,900,950',
    'MUMH54321C,2022-23,100,,100',
  );
  await page.getByText('Rows read: 2').waitFor();
  const openRow = async (row: number) => {
    await table(/^Tax collected at source/)
      .getByRole('button', { name: /^Edit/ })
      .nth(row)
      .click();
    await arrive('Tax collected at source');
  };
  const saved = async (row: number) => {
    await press('Save');
    await arrive('Taxes paid');
    // The expression is passed as a string, because formData exists only in the page. It is read
    // after the form has closed, when the row has been saved.
    return page.evaluate(`formData.TCSSalaryDtls[${row}]`);
  };
  const broughtForward = page.getByLabel('Tax brought forward', { exact: true });
  const ofThisYear = page.getByLabel('Collected in 2023-24 in own hands');
  /** The values of the dependent fields after each key. */
  const correct = async (...keys: string[]) => {
    // With the cursor at the end, Backspace removes the last digit and a typed digit is appended.
    await ofThisYear.focus();
    await page.keyboard.press('End');
    const shown = [];
    for (const key of keys) {
      await page.keyboard.press(key);
      shown.push(await broughtForward.inputValue());
    }
    return shown;
  };
  await openRow(0);
  // Saving without a change must keep both parts: 100 brought forward and 900 of this year, less
  // 950 claimed, leave 50 to carry forward.
  expect(await saved(0)).toMatchObject({
    TCSSalaryDtls_DeductedYr: '2022',
    TCSSalaryDtls_BroughtFwdTCSAmt: 100,
    TCSSalaryDtls_CarryFwdTCS: 50,
  });

  await openRow(0);
  // The amount goes from 900 to 90, 901, empty and at last 970. The 100 must stay at each of the
  // seven keys, even while the field is empty.
  expect(await correct('Backspace', '1', 'Control+a', 'Delete', '9', '7', '0')).toEqual(Array(7).fill('100'));
  // Now 100 and 970, less 950, leave 120.
  expect(await saved(0)).toMatchObject({
    TCSSalaryDtls_BroughtFwdTCSAmt: 100,
    TCSSalaryDtls_TaxCollectedOwnHands: 970,
    TCSSalaryDtls_CarryFwdTCS: 120,
  });

  // Without an amount brought forward, the tax of this year replaces it.
  await openRow(1);
  // This row has no tax of this year in the file. Typing 97 clears the 100, emptying the field
  // brings it back, and 80 clears it again.
  expect(await correct('9', '7', 'Control+a', 'Delete', '8', '0')).toEqual(['', '', '', '100', '', '']);
  expect(await broughtForward.isDisabled()).toBe(true);
  expect(await saved(1)).toMatchObject({
    TCSSalaryDtls_DeductedYr: null,
    TCSSalaryDtls_BroughtFwdTCSAmt: null,
    TCSSalaryDtls_TaxCollectedOwnHands: 80,
  });
  await openRow(1);
  // Once the row is saved without the 100, reopening and correcting 80 to 85 doesn't bring it
  // back.
  expect(await correct('Backspace', '5')).toEqual(['', '']);
});

test('a certificate is credited to the other person whom a file names, though it does not say whose it is', async () => {
  const { press, arrive } = asUser(page);
  // The file has no column that says whose credit it is; only the PAN and the amounts of the other
  // person tell.
  await read(
    /^Tax deducted at source/,
    "PAN of the other person,TAN of the deductor,Deducted in the other person's hands: income,Deducted in the other person's hands: tax,Claimed in own hands,Gross receipt,Head of income",
    'AAATV9876L,PNES12345B,90000,9000,9000,90000,Other sources',
  );
  await page.getByText('Rows read: 1').waitFor();
  expect(await total()).toBe('9,000');
  await deducted().getByRole('button', { name: /^Edit/ }).click();
  await arrive('Tax deducted at source');
  // The credit still belongs to the other person while his PAN is being corrected.
  const pan = page.getByLabel('PAN of the other person', { exact: true });
  // The PAN is emptied first, since that moment is the risk: a form that judged the credit by the
  // PAN alone would drop it, and the tax of 9,000 with it.
  await pan.fill('');
  await pan.fill('AAATV9875L');
  await press('Save');
  await arrive('Taxes paid');
  expect(await page.evaluate('formData.TDSOthThanSalaryDtls[0]')).toMatchObject({
    TDSCreditName: 'O',
    TDSOthThanSalaryDtls_PANofOtherPerson: 'AAATV9875L',
    TDSOthThanSalaryDtls_TaxDeductedTDS: 9000,
  });
});
