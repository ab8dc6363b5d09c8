/*
 * Fills in a return from its first page, kills the program halfway, and finishes the return after
 * a restart. The steps before the crash enter the contact data, a bank account and a tax payment;
 * those after it correct what the check of the return reports, sign, and save the JSON. Each step
 * gets the page as an argument, because the restart replaces it. At the end the saved JSON must
 * fit the schema in the built screens, so the screens have to be built before this test runs.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { compileSchema } from '../engine/mapper/schema';
import { beginReturn, asUser, sign } from './answers';
import { violations } from './axe';
import { Program } from './program';

let program: Program;
beforeAll(async () => (program = await Program.install()));
afterAll(() => program.remove());

async function fillContact(page: Page) {
  const { type, choose, press, arrive } = asUser(page);
  await asUser(page).open('Address and contact');
  // The check for accessibility faults runs before anything is typed, so it covers the page as it
  // first appears.
  expect(await violations(page)).toEqual([]);
  await type({
    'E-mail address': 'office@asha.example',
    'Mobile number': '9876543210',
    'PIN code': '411001',
    'City, town or district': 'Pune',
    'Flat, door or block number': '12',
    'Area or locality': 'Camp',
  });
  await choose({ State: 'Maharashtra' });
  await press('Save and continue');
  await arrive('Activities, changes and audits');
}

async function addBankAccount(page: Page) {
  const { type, choose, press, arrive } = asUser(page);
  await asUser(page).open('General information');
  // No name is given for the button, so this works only while the region has a single one:
  // Playwright refuses to click if several match.
  await page.getByRole('region', { name: 'Bank accounts in India' }).getByRole('button').click();
  await arrive('Bank account');
  const code = page.getByLabel('IFSC code of the branch');
  const bank = page.getByLabel('Name of the bank');
  await code.fill('SBIN0001234');
  await code.press('Tab');
  // The name of the bank appears some time after the code field is left, so its value is polled.
  await expect.poll(() => bank.inputValue()).toBe('State Bank of India');
  // The name was filled in after the cursor had entered the field; typing still replaces it.
  await page.keyboard.type('SBI');
  expect(await bank.inputValue()).toBe('SBI');
  // The field for the name is now entered with a click instead of the Tab key. The typed text must
  // again replace all of the old one, not be added to "SBI".
  await code.fill('SBIN0001235');
  await bank.click();
  await page.keyboard.type('State Bank');
  expect(await bank.inputValue()).toBe('State Bank');
  await type({ 'Account number': '30012345678' });
  await choose({ 'Type of account': 'Savings account' });
  await press('Save');
  await arrive('General information');
}

async function payTax(page: Page) {
  const { type, press, arrive } = asUser(page);
  await asUser(page).open('Taxes paid');
  const payments = page.getByRole('region', { name: 'Advance tax and self-assessment tax' });
  await payments.getByRole('button', { name: 'Add Details' }).click();
  await arrive('Tax payment');
  await type({
    'BSR code of the branch': '0510308',
    'Date of deposit': '15/06/2023',
    'Serial number of the challan': '00123',
  });
  const total = page.getByLabel('Total taxes paid');
  const amount = page.getByLabel('Amount paid');
  // The digits are typed one by one into the same field, so 1250 and then 00 make 125000. The
  // total is read without waiting: it has to follow the typing before the payment is saved. Its
  // commas are set in the Indian way, as 1,25,000.
  await amount.pressSequentially('1250');
  expect(await total.inputValue()).toBe('1,250');
  await amount.pressSequentially('00');
  expect(await total.inputValue()).toBe('1,25,000');
  await press('Save');
  await arrive('Taxes paid');
}

/**
 * Expects the page "General information" to be open already, and itself opens the second page that
 * it fills in. The bank account is not entered here, because it was stored before the crash.
 */
async function completeGeneralInformation(page: Page) {
  const { type, choose, answer } = asUser(page);
  await type({
    'Name of the organisation': 'Asha School Society',
    'Date of formation or incorporation': '04/05/2001',
  });
  await choose({
    Status: 'Trust, society, party (AOP or BOI)',
    'Sub-status': 'Trust, society or institution',
    'Section under which exemption is claimed':
      'Section 10(23C)(iiiad): school, college, university or the like, solely for education and not for profit, with receipts up to ₹ 5 crore',
    'Residential status': 'Resident',
  });
  await answer({
    'Under which provision does the organisation furnish its return?':
      'Section 139(4C): institution, fund or association exempt under section 10',
    'Does the organisation run projects or institutions?': 'No',
    'Under which section is this return filed?': 'Section 139(1): on or before the due date',
    'Is relief claimed under section 90, 90A or 91?': 'No',
    'Is the return furnished by a representative assessee?': 'No',
    'Is the organisation a partner in a firm?': 'No',
    'Did the organisation hold unlisted equity shares at any time in 2023-24?': 'No',
    'At any time in the previous year: an asset outside India': 'No',
  });
  await asUser(page).open('Activities, changes and audits');
  await answer({
    "Is this the organisation's first return?": 'Yes',
    'Must the accounts be audited under the Income-tax Act?': 'No',
    'Must the accounts be audited under any other Act?': 'No',
  });
}

test('a return from the first page to the saved JSON, through a crash in the middle', async () => {
  let page = await program.start();
  await beginReturn(page);
  await page.getByLabel('Schedule IT, TDS and TCS: taxes paid').check();
  await fillContact(page);
  await addBankAccount(page);
  await payTax(page);
  // The kill below may come only after the program reports that it has saved; otherwise the loss
  // of the last entries would prove nothing.
  await page.getByText(/^Saved at/).waitFor();

  await program.kill();
  await program.closePages();
  page = await program.start();
  // The functions are bound to one page, so they are taken anew for the page of the restarted
  // program.
  const { press, arrive } = asUser(page);
  await press('Continue');
  await page.getByRole('button', { name: /^Edit/ }).click();
  await asUser(page).open('Taxes paid');
  // The payment entered before the crash must have survived it, with its full amount.
  await page.getByRole('cell', { name: '1,25,000' }).waitFor();
  await asUser(page).open('Check of the return');
  await press('Name of the organisation: Please fill this in.');
  await arrive('General information');
  const name = page.getByLabel('Name of the organisation');
  // Pressing a fault in the check must lead to the field itself, with the cursor in it, and not
  // just to its page.
  expect(await name.evaluate((input) => input === document.activeElement)).toBe(true);
  await completeGeneralInformation(page);
  await sign(page, {
    'Name of the person who verifies the return': 'Leela Menon',
    'PAN of this person': 'AAAPM1234K',
  });
  expect(await violations(page)).toEqual([]);
  // The wait for the download is registered before the click, so the event cannot be missed.
  const [download] = await Promise.all([page.waitForEvent('download'), press('Save the return JSON')]);
  const returnJson = JSON.parse(await readFile(await download.path(), 'utf8'));
  const schema = JSON.parse(await readFile('dist/screens/assets/js/schema_itr7_2024.json', 'utf8'));
  const fits = compileSchema(schema);
  // The second argument puts the faults found by the schema into the message if the test fails.
  expect(fits(returnJson), JSON.stringify(fits.errors)).toBe(true);
});
