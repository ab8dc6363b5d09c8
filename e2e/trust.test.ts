/*
 * Takes the return of a small trust from a file of pre-filled data through the pages to the saved
 * JSON, and compares that JSON with the one computed from the answers of a scenario. The helpers
 * share one page and each continues where the one before it stopped, so their order in the test
 * matters. Afterwards the saved file is imported again under two names to test the choice between
 * a draft and a file. The last part removes and restores schedules on the draft that was imported.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { compileSchema } from '../engine/mapper/schema';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import { row } from '../scenarios/scenario';
import { asUser, sign } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;
beforeAll(async () => {
  program = await Program.install();
  page = await program.start();
});
afterAll(() => program.remove());

/**
 * Only presses the button. The caller then waits for the title of the next page, so that nothing
 * is typed into the old one.
 */
const next = () => asUser(page).press('Save and continue');

async function importPrefill() {
  const { press, type, arrive } = asUser(page);
  await press('Continue');
  await press('New return');
  await page.getByText('Import pre-filled data from a file').click();
  await press('Continue');
  await type({ PAN: 'AAATS1234F' });
  await press('Continue');
  // The path is relative to the working directory, so the tests must be started from the root of
  // the project.
  await page.getByLabel('JSON file').setInputFiles('scenarios/imports/prefill-trust.json');
  await arrive('Your return begins with these data');
  // This amount comes from the imported file. It turns up again as the interest income in
  // fillIncome.
  await page.getByText('₹ 1,770').waitFor();
  await press('Continue');
  await arrive('A new return');
}

async function findSchedules() {
  const { press, answer, arrive } = asUser(page);
  await answer({
    'How do you want to choose the schedules of the return?':
      'Questions help me to choose, also the exemption',
  });
  await press('Continue');
  await press('Begin');
  await arrive('The organisation and its exemption');
  await answer({
    'Where is the organisation resident?': 'Resident',
    'What is the status of the taxpayer?': 'Trust, society, party (AOP or BOI)',
    'Which exemption does it claim?':
      'Section 11: charitable or religious trust whose registration under 12A, 12AA or 12AB covers AY 2024-25',
  });
  await next();
  await arrive('Income of the year');
  await answer({ 'Did it receive fees, rent, interest or dividends?': 'Yes' });
  await next();
  await arrive('Use of the income, and taxes');
  await answer({ 'Did it spend income on its objects?': 'Yes' });
  await next();
  await arrive('Schedules for your return');
  await press('Continue');
  await arrive('Schedules of the return');
  const application = page.getByLabel('Schedule A: application of income');
  // The group is found through the checkbox it contains. Answering No for the group must leave
  // this schedule ticked: the organisation has just said that it spent income on its objects.
  await page.locator('.schedule-group', { has: application }).getByLabel('No').click();
  expect(await application.isChecked()).toBe(true);
}

async function fillGeneralInformation() {
  const { press, type, choose, answer, arrive } = asUser(page);
  // The first button of the region is the one that adds a row, so further buttons in the same
  // table do not matter.
  const add = (table: string) =>
    page.getByRole('region', { name: table }).getByRole('button').first().click();
  await choose({ 'Sub-status': 'Trust, society or institution' });
  await type({ 'Date of formation or incorporation': '04/05/2001' });

  await answer({ 'Does the organisation run projects or institutions?': 'Yes' });
  await add('Projects or institutions run');
  await type({ 'Name of the project or institution': 'Shanti Primary School' });
  await choose({ 'Nature of its activity': 'Charitable', 'Class of activity': 'Charitable: education' });
  await press('Add this row');

  await add('Registrations and approvals under the Income-tax Act');
  // A registration under this Act has a page of its own, so the steps wait for that page and,
  // after saving, for the return to this one. The projects and the other registrations are entered
  // in place with "Add this row".
  await arrive('Registration or approval under the Income-tax Act');
  await choose({ 'Section of registration or approval': 'Section 12A, 12AA or 12AB' });
  await type({ 'Date of registration or approval': '24/09/2021', 'Effective from': '01/04/2021' });
  await press('Save');
  await arrive('General information');
  await add('Registrations under other laws');
  await choose({ 'Law under which registered': 'Public trusts Act of a State' });
  await type({
    'Date of registration or approval': '16/07/2001',
    'Authority that registered or approved': 'Charity Commissioner, Pune',
  });
  await press('Add this row');

  await answer({
    'Under which section is this return filed?': 'Section 139(1): on or before the due date',
    'Is relief claimed under section 90, 90A or 91?': 'No',
    'Is the return furnished by a representative assessee?': 'Yes',
    'Is the organisation a partner in a firm?': 'No',
    'Did the organisation hold unlisted equity shares at any time in 2023-24?': 'No',
    'At any time in the previous year: an asset outside India': 'No',
  });
  // These fields belong to the answer Yes about a representative above. The same person is entered
  // as trustee in addTrustee.
  await type({
    'Name of the representative': 'Meera Joshi',
    'Address of the representative': '12 Station Road, Pune 411005',
    'PAN of the representative': 'AAAPJ1234F',
    'Aadhaar number of the representative': '234567890124',
  });
  await choose({ Capacity: 'Trustee under a deed' });
}

async function fillActivities() {
  const { type, choose, answer, press } = asUser(page);
  const add = (table: string) =>
    page.getByRole('region', { name: table }).getByRole('button', { name: 'Add Details' }).click();
  // Some questions are given by a part of their text only, so each part must be clear enough to
  // match one question on this page.
  await answer({
    'does it pursue another object of general public utility?': 'No',
    'Did the objects or activities': 'No',
    "Is this the organisation's first return?": 'No',
    'Is income computed under section 13(10)': 'No',
    'Must the accounts be audited under the Income-tax Act?': 'Yes',
    'Must the accounts be audited under any other Act?': 'No',
  });
  // The audit is entered because the accounts must be audited under this Act; the answer No for
  // any other Act leaves nothing to add there.
  await add('Audits under the Income-tax Act');
  await choose({ 'Section under which audit is due': 'Section 12A(1)(b): trust or institution' });
  await type({ 'Date of audit': '20/06/2024' });
  await answer({ 'Has an accountant audited the accounts?': 'Yes' });
  await type({
    'Auditor who signed the report': 'Anil Kulkarni',
    'Membership number of the auditor': '041234',
    'Name of the audit firm': 'Kulkarni and Company',
    'PAN of the audit firm, from its bill': 'AAAFK1234B',
    'Date of the audit report': '28/06/2024',
    'Date on which the report was furnished': '05/07/2024',
    'Acknowledgement number of the report': '123456780050724',
    UDIN: '24041234BKABCD1234',
  });
  await press('Add this row');
}

/**
 * Enters the representative of fillGeneralInformation again, now as trustee and with the same PAN.
 * The page for connected persons later takes this entry over.
 */
async function addTrustee() {
  const { type, choose, answer, press } = asUser(page);
  await page
    .getByRole('region', { name: /^Founders, those who govern/ })
    .getByRole('button', { name: 'Add Details' })
    .click();
  await type({ Name: 'Meera Joshi', 'Unique identification number': 'AAAPJ1234F' });
  await choose({ Relation: 'Trustee' });
  await answer({ 'Is the person resident in India?': 'Yes' });
  await type({ Address: '12 Station Road, Pune 411005', 'Mobile number': '9800000001' });
  await press('Add this row');
}

async function fillIncome() {
  const { type, arrive, press } = asUser(page);
  await arrive('Voluntary contributions');
  await type({ 'Other donations': '386000' });
  // The review includes an answer that was typed a moment ago, and links back to it.
  await press('Review');
  // The count below does not wait, so the review must be on the screen first. The button for
  // printing shows that it is.
  await page.getByRole('button', { name: 'Print' }).waitFor();
  expect(await page.getByText('3,86,000').count()).toBeGreaterThan(0);
  await press('Back');
  await next();
  await arrive('Aggregate income');
  // The amount is the interest on refunds from the pre-filled data.
  expect(await page.getByLabel('Interest income', { exact: true }).inputValue()).toBe('1,770');
  // The new amount of 64000 replaces the pre-filled 1,770.
  await type({ 'Receipts from main objects': '1150000', 'Interest income': '64000' });
  await next();
  await arrive('Application of income');
  // The name must match in full, as it consists of the line and the column, and many cells differ
  // from each other only in a part of it.
  const cell = (name: string) => page.getByRole('textbox', { name, exact: true });
  // The trust runs a school and has no loans, so the lines for other purposes are hidden.
  expect(await cell('C 6 Borrowed fund Capital').count()).toBe(0);
  expect(await cell('A 3 Relief of the poor Revenue').count()).toBe(0);
  await press('Show the other objects');
  // The review and the way back show the page anew. The line for the relief of the poor then stays
  // because of its 5000, while the one for yoga, which was opened together with it, is hidden
  // again.
  await cell('A 3 Relief of the poor Revenue').fill('5000');
  await press('Review');
  await press('Back');
  // Lines with an amount are always shown, and stay while the amount is typed anew.
  await cell('A 3 Relief of the poor Revenue').fill('');
  expect(await cell('A 3 Relief of the poor Revenue').count()).toBe(1);
  expect(await cell('A 5 Yoga Revenue').count()).toBe(0);
  await cell('A 4 Educational Revenue').fill('1240000');
  await cell('A 4 Educational Capital').fill('95000');
  await cell('E Part of D not actually paid by 31 March 2024 Revenue').fill('15000');
  // The trust had paid all bills of the previous year.
  await cell(
    'F Paid during the year, accrued in an earlier year and not claimed as application then Revenue',
  ).fill('0');
  await next();
}

/** The certificates for tax deducted and collected at source from the pre-filled data. */
const certificates = {
  TDSOthThanSalaryDtls: [
    row('TDSOthThanSalaryDtls', {
      TANOfDeductor: 'PNES12345B',
      TaxDeductedOwnHands: 6223,
      TaxClaimedOwnHands: 6223,
      GrossAmount: 62230,
      HeadOfIncome: 'OS',
    }),
  ],
  TCSSalaryDtls: [
    row('TCSSalaryDtls', {
      TANOfDeductor: 'PNEK54321C',
      TaxCollectedOwnHands: 9500,
      TaxClaimedOwnHands: 9500,
    }),
  ],
};

/** Enters the head of income, which the pre-filled data don't contain. */
async function completeCertificate() {
  // Starts on the page of taxes, takes the way through the check of the return, and ends on that
  // check. The certificate is saved there with its head of income, so its row matches the one in
  // `certificates`.
  const { open, press, arrive, choose } = asUser(page);
  await page.getByRole('row', { name: /PNES12345B.*Still empty/ }).waitFor();
  await open('Check of the return');
  await page.getByRole('button', { name: 'Head of income: Please choose one.' }).click();
  await arrive('Tax deducted at source');
  await choose({ 'Head of income': 'Other sources' });
  await press('Save');
  await arrive('Check of the return');
}

test('a small trust, from its pre-filled data to the return JSON', async () => {
  const { press, arrive } = asUser(page);
  await importPrefill();
  await findSchedules();
  // The list of schedules is still open after findSchedules, so this leads to the first page of
  // the return.
  await next();
  await arrive('General information');
  await fillGeneralInformation();
  await next();
  // This page is complete, because all its answers are pre-filled.
  await arrive('Address and contact');
  await next();
  await arrive('Activities, changes and audits');
  await fillActivities();
  await next();
  await arrive('Founders, trustees and contributors');
  await addTrustee();
  await next();
  // These pages are hidden: nothing is left from earlier years, there is no corpus to reconcile, and Part A already
  // names the trustee.
  for (const title of [
    'Income accumulated in earlier years',
    'Funds and investments on 31 March 2024',
    'Sources of funds',
    'Application of funds',
    'Balance sheet on 31 March 2024',
    'Persons connected with the organisation',
  ]) {
    // Waiting for each title proves the order of the pages, and keeps a second press from hitting
    // the page before.
    await arrive(title);
    // This page needs one more step: it copies the trustee from addTrustee instead of asking for
    // the same person again.
    if (title.startsWith('Persons')) await press('Take over the persons of Part A');
    await next();
  }
  await fillIncome();
  await arrive('Taxes paid');
  await completeCertificate();

  await sign(page);
  // The wait for the download is set up together with the click, before the file can arrive.
  const [download] = await Promise.all([page.waitForEvent('download'), press('Save the return JSON')]);
  const saved = JSON.parse(await readFile(await download.path(), 'utf8'));
  const schema = JSON.parse(await readFile('dist/screens/assets/js/schema_itr7_2024.json', 'utf8'));
  const fits = compileSchema(schema);
  expect(fits(saved), JSON.stringify(fits.errors)).toBe(true);

  // From here on, console.log prints nothing in the process of the test, where the expected return
  // is computed.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The late fee depends on the current date, so the expected result is computed for today.
  const today = new Date().toLocaleDateString('sv');
  // The certificates come last in the object, so they win over entries with the same names in the
  // answers of the scenario.
  const answers = { ...trust.answers, ...certificates };
  // The whole return is compared, so a value that the pages lose, add or change makes the test
  // fail.
  expect(saved).toEqual(prepare(answers, stateOn(today)).json);

  // The saved file can be imported to continue with the return on another machine.
  await page.getByRole('link', { name: 'Home' }).first().click();
  await press('New return');
  await page.getByText('Import a draft filled on the portal').click();
  await press('Continue');
  const buffer = await readFile(await download.path());
  // Both imports send the same bytes and differ only in the file name, so it is the name that
  // decides which one counts as newer.
  const choose = (name: string) =>
    page.getByLabel('JSON file').setInputFiles({ name, mimeType: 'application/json', buffer });
  // Replaces the last three numbers of the name, so that it ends in a year, an hour and a minute:
  // 2020-9-5 is shown as 2020, 09:05. Hour and minute have no leading zeros here. The "(1)", which
  // browsers add to a second download of the same name, must not disturb the reading of the time.
  await choose(download.suggestedFilename().replace(/\d+-\d+-\d+\.json$/, '2020-9-5 (1).json'));
  await page.getByText(/is newer: it was last saved on .*, the file on .*2020, 09:05\./).waitFor();
  await press('Keep the draft');
  // Under its own name the file is newer than the draft, so this time it can replace the draft.
  await choose(download.suggestedFilename());
  await page.getByText('The file is newer').waitFor();
  await press('Replace the draft');
  await arrive('Schedules of the return');
  // The page must build the same return from the imported file, so nothing is lost on the way out
  // and in again.
  expect(await page.evaluate('returnJson()')).toEqual(saved);

  // Income that was not spent stays taxable, whatever else the answer No removes.
  const schedule = (name: string) => page.getByLabel(`Schedule ${name}`);
  const donations = schedule('VC: voluntary contributions');
  const unspent = schedule('115BBI: specified income');
  const tokens = schedule('VDA: virtual digital assets');
  // The group is found through the schedule for unspent income, the one that must stay when the
  // answer is No.
  const group = page.locator('.schedule-group', { has: unspent });
  await tokens.check();
  // Answers No, confirms, and waits until the schedule for donations has lost its tick. The other
  // ticks can then be read without waiting.
  const takeOut = async () => {
    await group.getByLabel('No').click();
    await press('Take them out');
    await expect.poll(() => donations.isChecked()).toBe(false);
  };
  await takeOut();
  expect(await unspent.isChecked()).toBe(true);
  // This also restores data that were removed before another schedule was ticked again.
  await donations.check();
  // Cancelling must leave everything as it is, including what is remembered from the first
  // removal.
  await group.getByLabel('No').click();
  await press('Cancel');
  await takeOut();
  await group.getByLabel('Yes').click();
  // The first removal took both schedules out, but only the donations were ticked again by hand,
  // so the second removal found just those. The answer Yes must still bring back the two of them,
  // not only what went last.
  expect([await donations.isChecked(), await tokens.isChecked()]).toEqual([true, true]);
});
