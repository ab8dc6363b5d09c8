/*
 * Follows a user through the mistakes of one return, from the list of findings to the field that
 * mends each of them, and back. The setup takes the answers of a scenario, leaves some of them
 * out, and imports the result once as a draft. The tests then work on this draft in the same page
 * and in the order in which they stand: the second mends the planted mistakes, and later ones need
 * a return without them. Some write straight to window.formData to bring about a case. Where the
 * keyboard user lands is observed with focusIsOn.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import { row, type Answers } from '../scenarios/scenario';
import { asUser, importDraft } from './answers';
import { balance } from './complete-return';
import { Program } from './program';

let program: Program;
let page: Page;

/** Copies of the first row of a table, without one of its answers. */
const without = (table: string, column: string, times = 1): Answers => {
  // The keys of a row carry the name of its table. For TaxPayment, SrlNoOfChaln and 3 the result
  // is three copies of the first payment, each with TaxPayment_SrlNoOfChaln set to null.
  const [first] = (trust.answers as Answers)[table] as Answers[];
  return { [table]: Array.from({ length: times }, () => ({ ...first, [`${table}_${column}`]: null })) };
};

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Later entries replace earlier ones with the same key, so the scenario's answers come first and
  // balance has the last word. Nine answers are left out: the town, the date, two project names,
  // one address, one nature of income and three challan numbers. The keyboard test below has one
  // entry for each.
  const { json } = prepare(
    {
      ...trust.answers,
      Address_CityOrTownOrDistrict: null,
      verification_Date: null,
      ...without('ProjectOrInstDtls', 'NameOfProjectOrInst', 2),
      ...without('AuthorFounderDtls5percent', 'Address'),
      ScheduleAI_OthersIncDtls: [row('ScheduleAI_OthersIncDtls', { OthAmount: 500 })],
      ...without('TaxPayment', 'SrlNoOfChaln', 3),
      ...balance,
    },
    stateOn(trust.today),
  );
  program = await Program.install();
  page = await program.start();
  await importDraft(page, json);
});
afterAll(() => program.remove());

/**
 * Polls inside the page, so the focus may arrive late; if it never does, the wait fails by its
 * timeout. The selector is handed over as an argument because the function runs in the browser and
 * cannot see the variables of the test.
 */
const focusIsOn = (selector: string) =>
  page.waitForFunction((selector) => document.activeElement?.matches(selector), selector);

/** The list of errors on the first page of the PDF. */
async function toCorrectOnPaper() {
  // A stub answers this one request, so no PDF is made; with a limit of one, later requests pass
  // as usual.
  await page.route('**/download/preview', (route) => route.fulfill({ body: '%PDF-' }), { times: 1 });
  const [request] = await Promise.all([
    page.waitForRequest('**/download/preview'),
    page.waitForEvent('download'),
    asUser(page).press('Save as PDF'),
  ]);
  // An empty list and undefined differ: the empty list comes for a return without errors that
  // still has open points, undefined once nothing is left to settle.
  return request.postDataJSON().toCorrect;
}

test('the same mistake in several rows is told once, with the way to each of them', async () => {
  const { open, press } = asUser(page);
  await open('Check of the return');
  const told = page.getByRole('listitem').filter({ hasText: 'Name of the project' });
  await told.getByRole('button', { name: /row 2$/ }).click();
  await page.getByRole('heading', { name: 'Row 2' }).waitFor();
  await press('Cancel');
  // The focus stays at the same finding, and the other rows can still be reached.
  await focusIsOn('.finding');
  // One list item stands for both rows. After the visit to row 2 it names that row first and
  // offers row 1 among the others.
  expect(await told.allInnerTexts()).toEqual([expect.stringMatching(/row 2\)\s+Other rows:\s+1$/)]);
  // Each row counts as an error, and so does the filing section: an unsigned return counts as prepared today, which
  // is too late for the section in the file.
  expect(await page.locator('#errorCount').innerText()).toBe('11');
  // The result is displayed only after the number of errors.
  expect(await page.locator('.page-body > *').first().innerText()).toMatch(/cannot be filed yet.*: 11/);
});

test('mistakes are worked off by keyboard: Enter leads to the field, and from there to the next one', async () => {
  await page.getByRole('navigation').getByRole('link', { name: 'Check of the return' }).click();
  // Mistakes in every kind of place: the form of a row, a page, a dialog, a list, and a separate page for rows.
  const mistakes = [
    // The last finding of the list; the typed date causes a warning.
    [/^Date: Please fill this in/, 'verification_Date', '01072024'],
    [/^Name of the project.*row 1/, 'ProjectOrInstDtls_NameOfProjectOrInst', 'School'],
    [/^Name of the project.*row 2/, 'ProjectOrInstDtls_NameOfProjectOrInst', 'College'],
    [/^City, town or district/, 'Address_CityOrTownOrDistrict', 'Pune'],
    [/^Address: Please fill this in/, 'AuthorFounderDtls5percent_Address', '12 Station Road'],
    [/^Nature: Please fill this in/, 'ScheduleAI_OthersIncDtls_OthNatOfInc', 'Sale of scrap'],
    [/^Serial number of the challan.*row 1/, 'TaxPayment_SrlNoOfChaln', '101'],
    [/^Serial number of the challan.*row 2/, 'TaxPayment_SrlNoOfChaln', '102'],
    [/^Serial number of the challan.*row 3/, 'TaxPayment_SrlNoOfChaln', '103'],
  ] as const;
  const onPaper = await toCorrectOnPaper();
  // Three challan numbers are missing, yet the paper has a single line for them, as the expected
  // array has one element.
  expect(onPaper.filter((said: string) => said.includes('Serial number of the challan'))).toEqual([
    expect.stringMatching(/^Taxes paid › Serial number of the challan.*: Please fill this in/),
  ]);
  expect(onPaper.length).toBeGreaterThan(5);
  // Only the first finding is focused by hand. From then on each Enter in a field must bring the
  // focus to the next finding, so the order of the mistakes is the order in which the program
  // moves on; after the date, the last of the list, it starts again at the top.
  await page.getByRole('button', { name: mistakes[0][0] }).focus();
  for (const [text, field, answer] of mistakes) {
    await focusIsOn('.finding');
    expect(await page.evaluate(() => document.activeElement!.textContent)).toMatch(text);
    await page.keyboard.press('Enter');
    await focusIsOn(`[formcontrolname="${field}"]`);
    await page.keyboard.type(answer);
    await page.keyboard.press('Enter');
  }
  await page.locator('#successDiv').waitFor();
  // The new text replaces the old value.
  await page.getByRole('button', { name: /^Date: / }).press('Enter');
  await focusIsOn('[formcontrolname="verification_Date"]');
  await page.keyboard.type('02072024');
  expect(await page.getByLabel('Date', { exact: true }).inputValue()).toBe('02/07/2024');
  await page.keyboard.press('Enter');
  await page.locator('#successDiv').waitFor();
});

test('what is still empty or open comes next, and until that is settled the printed return is a draft', async () => {
  const { open, type, press } = asUser(page);
  const next = page.locator('.check-result .btn-primary');
  const empty = page.getByRole('region', { name: 'Still empty' }).getByRole('button');
  // Comparing the whole array also proves that there is just one primary button, and it carries
  // the text of the first empty part.
  expect(await next.allTextContents()).toEqual([await empty.first().textContent()]);
  expect(await toCorrectOnPaper()).toEqual([]);
  await press(/^There is nothing to enter/);
  await expect.poll(() => next.allTextContents()).toEqual(['Save the return JSON']);
  expect(await toCorrectOnPaper()).toBeUndefined();

  await open('General information');
  // The new row gets an account number and is then left open by going to the check, which must
  // offer the way back to it. Once the row is given up, saving is the next step again.
  await page.getByRole('region', { name: 'Bank accounts in India' }).getByText(/^Add/).click();
  await type({ 'Account number': '5566778899' });
  await open('Check of the return');
  await expect.poll(() => next.allTextContents()).toEqual(['Go on with this row']);
  await press('Go on with this row');
  await press('Cancel');
  await press('Leave without saving');
  await expect.poll(() => next.allTextContents()).toEqual(['Save the return JSON']);
});

test('who owes tax is led to pay it first, and then to save the return', async () => {
  const { open, type, press, arrive } = asUser(page);
  const next = page.locator('.check-result .btn-primary');
  await open('General information');
  // The payments are cut down to one of 5,000, so that tax stays due. The old list comes back to
  // the test as a copy and is put in again at the end, for the tests that follow.
  const paid = await page.evaluate(() => {
    const before = window.formData.TaxPayment;
    const [first] = before as Record<string, unknown>[];
    Object.assign(window.formData, { TaxPayment: [{ ...first, TaxPayment_Amt: 5000 }] });
    return before;
  });
  await open('Check of the return');
  await page.getByRole('heading', { name: /pay ₹\s[\d,]+/i }).waitFor();
  expect(await next.allTextContents()).toEqual(['Pay and enter the challan']);
  await press('Pay and enter the challan');
  await arrive('Tax still to be paid');
  await type({
    'BSR code (7 digits)': '0004329',
    'Date of deposit': '02/07/2024',
    'Serial number (5 digits)': '00555',
  });
  await press('Add to the taxes paid');
  await press('Continue');
  await arrive('Check of the return');
  await expect.poll(() => next.allTextContents()).toEqual(['Save the return JSON']);
  await open('General information');
  await page.evaluate((paid) => void Object.assign(window.formData, { TaxPayment: paid }), paid);
});

test('what the general part says against itself stands below its accounts, each with the way to its answer', async () => {
  const { open, press } = asUser(page);
  const choose = (provision: string) => page.getByLabel(provision).check();
  const findings = page.locator('.invalid-feedback');
  await open('General information');
  await choose('Section 139(4B)');
  expect(await findings.or(page.locator('.has-error')).count()).toBe(0);
  await press('Save and continue');
  await findings.nth(1).waitFor();
  // Twenty characters are enough to tell the two findings apart, and each expected text is exactly
  // that long, the first one with its closing space.
  expect((await findings.allInnerTexts()).map((text) => text.slice(0, 20))).toEqual([
    'Error :Section 12A, ',
    'Error :Section 139(4',
  ]);
  expect(await page.locator('.section .invalid-feedback').count()).toBe(0);
  await findings.first().getByRole('button', { name: 'Go there' }).click();
  await focusIsOn('[formcontrolname="ReturnFurnishedSec"]');
  await open('Check of the return');
  await page.getByRole('button', { name: /^Section 139\(4B\)/ }).click();
  await focusIsOn('[formcontrolname="ReturnFurnishedSec"]');
  await choose('Section 139(4A)');
  expect(await findings.count()).toBe(0);
});

test('a cause in the row of its warning leads to its field there, also from the list of findings', async () => {
  const { press, arrive, open } = asUser(page);
  const cause = page.getByRole('button', { name: 'The acknowledgement names Form 10BB: choose that' });
  const answer = 'dialog [name="AuditDetails_FormOfReport"]:checked';
  await open('Activities, changes and audits');
  await page
    .getByRole('region', { name: 'Audits under the Income-tax Act' })
    .getByRole('button', { name: 'Edit row 1' })
    .click();
  // The exact match is needed since Form 10B is also the beginning of Form 10BB. This choice
  // contradicts the acknowledgement and so brings up the warning.
  await page.getByLabel('Form 10B', { exact: true }).check();
  await cause.click();
  await focusIsOn(answer);
  await press('Keep the changes');
  await open('Check of the return');
  await cause.click();
  await focusIsOn(answer);
  // In a group of radio buttons the arrow key moves on to the next choice and selects it, so the
  // mending needs no pointer. Enter then closes the row and leads back.
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await arrive('Check of the return');
  expect(await cause.count()).toBe(0);
});

test('a figure that is folded away, for there is none, is shown to who comes to mend it', async () => {
  const { open } = asUser(page);
  const figure = 'ComputationOfTaxLiability_SurchargeOnTaxPayable';
  await open('Tax on total income');
  await page.getByRole('button', { name: 'Show its lines' }).first().waitFor();
  expect(await page.locator(`[formcontrolname="${figure}"]`).count()).toBe(0);
  await open('Check of the return');
  // These two globals tell the next page that opens which field to show, so the figure can be
  // asked for without a real mistake in it.
  await page.evaluate((errPath) => Object.assign(window, { validateAllFields: true, errPath }), figure);
  await open('Tax on total income');
  await focusIsOn(`[formcontrolname="${figure}"]`);
});

test('what is missing in a schedule that is not in the return leads to the tick of that schedule', async () => {
  const { open, answer, arrive } = asUser(page);
  await open('Tax on total income');
  await answer({ 'At any time in the previous year: an asset outside India': 'Yes' });
  await open('Schedules of the return');
  // The answer above calls for Schedule FA while its tick is now gone, so the finding has to lead
  // to the tick and not to a page of the schedule.
  await page.getByLabel(/^Schedule FA/).uncheck();
  await open('Check of the return');
  await page.getByRole('button', { name: /\(Schedule FA\)$/ }).click();
  await focusIsOn('[formcontrolname="itr7_schedule_wizard_faFlg"]');
  await page.keyboard.press('Space');
  await page.keyboard.press('Enter');
  await arrive('Check of the return');
  // Once ticked, the schedule is part of the return but has no entries. The test of what is empty
  // on purpose, further down, starts from this state.
  await page
    .getByRole('region', { name: 'Still empty' })
    .getByText(/^Foreign assets/)
    .waitFor();
});

test('what another page mends is told there, beside its answer, until that is given', async () => {
  const { open, arrive } = asUser(page);
  const hold = (...rows: Answers[]) =>
    page.evaluate((rows) => void Object.assign(window.formData, { ScheduleJ_A1Dtls: rows }), rows);
  await open('General information');
  await hold(row('ScheduleJ_A1Dtls', { CorpusDonation: '2', OpeningBlc: 500, Investment_11_5_Other: 500 }));
  await open('Check of the return');
  const told = page.getByText(/are invested otherwise than/);
  await told.click();
  await focusIsOn('[formcontrolname="Schedule115BBI_DeemedIncSec1023COr131D"]');
  await told.waitFor();
  await page.keyboard.type('0');
  await told.waitFor({ state: 'detached' });
  await page.keyboard.press('Enter');
  await arrive('Check of the return');
  await page.locator('.check-result').first().waitFor();
  // A 0 counts as an empty line, so the warning stays.
  expect(await page.locator('.warnings_div').filter({ has: told }).count()).toBe(1);
  await hold();
});

test('what is empty on purpose stays so in the draft, also when nothing else was changed', async () => {
  const { open, press, arrive } = asUser(page);
  const empty = page.getByRole('region', { name: 'Still empty' });
  // Going home and opening the return again shows what the draft holds, not just what the open
  // page remembers. The wait for a result matters, as a count taken at once could read an
  // unfinished page.
  const checkAgain = async () => {
    await page.getByRole('link', { name: 'Home' }).first().click();
    await page.getByRole('button', { name: /^Edit/ }).click();
    await open('Check of the return');
    await page.locator('.check-result').first().waitFor();
  };
  const assets = page.getByRole('navigation').getByRole('link', { name: /^Foreign assets/ });
  await open('Foreign assets and income from abroad');
  // Saving the empty page does not settle it: it is neither marked as done nor dropped from what
  // is still empty. The button that says there is nothing to enter does both.
  await press('Save and continue');
  await arrive('Total income');
  expect(await assets.textContent()).not.toContain('Done');
  await checkAgain();
  await empty.getByText(/^Foreign assets/).waitFor();
  await open('Foreign assets and income from abroad');
  await press('There is nothing to enter');
  await arrive('Total income');
  expect(await assets.textContent()).toContain('Done');
  await checkAgain();
  expect(await empty.count()).toBe(0);
});

test('who says that nothing was spent is not asked for it again', async () => {
  const { open, press } = asUser(page);
  const told = page.getByText(/Schedule A shows nothing spent/);
  const spent = [
    'Educational_Revenue',
    'Educational_Capital',
    'AmountNotPaidPY_Revenue',
    'AmountPaidPY_Revenue',
  ];
  await open('General information');
  await page.evaluate((keys) => keys.forEach((key) => (window.formData[key] = null)), spent);
  await open('Check of the return');
  await told.waitFor();
  await press(/^There is nothing to enter/);
  await told.waitFor({ state: 'detached' });
  await page.locator('#successDiv').waitFor();
});

test('on a narrow page nothing loses the focus, nor a button the pointer that presses it as the last mistake is mended', async () => {
  const { open, press, arrive } = asUser(page);
  await open('Address and contact');
  const { width, height } = page.viewportSize()!;
  await page.setViewportSize({ width: 390, height });
  // On a narrow screen the table of contents covers the page; when it is closed, the focus returns.
  await press('Contents of the return');
  await focusIsOn('#contents [aria-current]');
  await page.keyboard.press('Escape');
  await focusIsOn('.contents-toggle');
  const email = page.locator('[formcontrolname="Address_EmailAddress"]');
  await email.fill('');
  await press('Save and continue');
  await focusIsOn('[formcontrolname="Address_EmailAddress"]');
  await page.keyboard.type('office@example.org');
  // The delay keeps the mouse button down for 100 ms. Pressing it takes the focus from the mended
  // field, and if the page moved at that moment, the release would miss the button and no click
  // would follow.
  await page.getByRole('button', { name: 'Save and continue' }).click({ delay: 100 });
  await arrive('Activities, changes and audits');
  await page.setViewportSize({ width, height });
});

test('a figure that the program fails to compute is a mistake, called by its name', async () => {
  await page.getByRole('link', { name: 'Home' }).first().click();
  // The real metadata is fetched and only one formula in it is replaced. The reload has to come
  // after this route is set, or the page would go on with what it loaded before.
  await page.route('**/itr7_pdm_info_*', async (route) => {
    const response = await route.fetch();
    const metadata = await response.json();
    metadata.IntrstPay_IntrstPayUs234C.computationInfo.formula = 'KeltoUtills.none()';
    await route.fulfill({ response, json: metadata });
  });
  await page.reload();
  await page.getByRole('button', { name: /^Edit/ }).click();
  await asUser(page).open('Check of the return');
  await page.getByRole('button', { name: /^Interest for deferment .* could not compute this/ }).click();
  await focusIsOn('[formcontrolname="IntrstPay_IntrstPayUs234C"]');
});
