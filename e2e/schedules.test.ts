/*
 * Checks what ticking and unticking schedules does to the return, and how the pages around it
 * treat answers, dates and codes. Every test begins with a program newly installed and a draft
 * newly imported, so no test sees the entries of another. The tests compare what the page shows
 * with the data behind it, which they read from the page's own globals.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { beginReturn, asUser, importDraft } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;
/** Console messages and uncaught errors of the page. */
const said: string[] = [];

beforeEach(async () => {
  program = await Program.install();
  page = await program.start();
  // Emptied before the listeners are attached, so a test starts without the messages of the one
  // before.
  said.length = 0;
  page.on('console', (message) => said.push(message.text()));
  page.on('pageerror', (error) => said.push(`Error ${error.message}`));
  await importDraft(page, 'scenarios/imports/draft-trust.json');
});
afterEach(() => program.remove());

const open = (name: string) => asUser(page).open(name);
const taxes = () => page.getByLabel('Schedule IT, TDS and TCS: taxes paid');
const finding = () =>
  page.getByRole('button', { name: /^Serial number of the challan: Please fill this in/ });
/**
 * The expression is given as text because it runs in the page, where the function is a global. The
 * result is undefined when the return has no such schedule, and the tests rely on that.
 */
const payments = async () => {
  const json = (await page.evaluate('returnJson()')) as {
    ITRForm7: { ScheduleIT?: { TaxPayment: object[] } };
  };
  return json.ITRForm7.ScheduleIT?.TaxPayment;
};

test('an unticked schedule is out of the return, and comes back unharmed', async () => {
  await expect.poll(() => taxes().isChecked()).toBe(true);
  await open('General information');
  // The missing serial number gives the check something to find, and the refund gets a figure
  // other than the one awaited below.
  await page.evaluate('formData.TaxPayment[0].TaxPayment_SrlNoOfChaln = null; formData.Refund_RefundDue = 1');
  await open('Check of the return');
  await finding().waitFor();
  // The page displays the amount that the check has computed.
  await page.getByText('30,000', { exact: true }).first().waitFor();
  const before = await payments();
  expect(before).toEqual([expect.objectContaining({ BSRCode: '0004329', Amt: 30000 })]);

  await open('Schedules of the return');
  await taxes().uncheck();
  await page.getByRole('link', { name: 'Taxes paid' }).waitFor({ state: 'detached' });
  await open('Check of the return');
  // The count below does not wait, so the result of the check must be on view first.
  await page.getByText('To be corrected before the return can be filed').waitFor();
  expect([await finding().count(), await payments()]).toEqual([0, undefined]);

  await page.getByRole('button', { name: /^Schedule IT, TDS and TCS.* holds entries/ }).click();
  await asUser(page).arrive('Schedules of the return');
  // The finding leads to the very box that has to be ticked, with the focus on it.
  await expect.poll(() => taxes().evaluate((box) => box === document.activeElement)).toBe(true);
  expect(await taxes().isChecked()).toBe(false);
  const told = page.getByText(/^Warning :It holds entries/);
  expect(await told.count()).toBe(1);
  await taxes().check();
  await told.waitFor({ state: 'hidden' });
  await open('Check of the return');
  await finding().waitFor();
  // Unticking only kept the payments out of the return, so they come back equal to those read at
  // the start.
  expect(await payments()).toEqual(before);
});

test('what was entered in an unticked schedule can be deleted, and does not come back with its tick', async () => {
  const { open, press } = asUser(page);
  const drop = page.getByRole('button', { name: 'Delete the entries', exact: true });
  await open('Schedules of the return');
  await taxes().uncheck();
  await open('Check of the return');
  await page.getByRole('button', { name: /^Schedule IT, TDS and TCS.* holds entries/ }).click();
  // The first attempt is cancelled, and the button must still be there for the second.
  await drop.click();
  await press('Cancel');
  await drop.click();
  // The search is limited to the dialog, because the button on the page has the same name.
  await page.getByRole('dialog').getByRole('button', { name: 'Delete the entries' }).click();
  await drop.waitFor({ state: 'detached' });
  // Leaving the return and opening it again shows that the deletion holds beyond the page.
  await page.getByRole('link', { name: 'Home' }).first().click();
  await page.getByRole('button', { name: /^Edit/ }).click();
  await open('Check of the return');
  await page.locator('.check-result').first().waitFor();
  expect(await page.getByText(/holds entries/).count()).toBe(0);
  await open('Schedules of the return');
  await taxes().check();
  await open('Taxes paid');
  expect(await payments()).toBeUndefined();
});

test('the question of a group follows its ticks, and asks before it drops what was entered', async () => {
  await open('Schedules of the return');
  const { press } = asUser(page);
  const group = page.locator('.schedule-group', { hasText: 'Schedule VC' });
  const ticked = () => group.locator('[type="checkbox"]:checked').count();
  const [yes, no] = [group.getByLabel('Yes'), group.getByLabel('No')];
  await group.getByLabel(/^Schedule VDA/).check();
  const before = await ticked();
  // More than one tick is needed, or bringing back the earlier set could not be told from ticking
  // a single box.
  expect([before > 1, await yes.isChecked()]).toEqual([true, true]);

  const paid = page.locator('.schedule-group', { has: taxes() });
  // This schedule holds entries, so No opens a dialog that names it, and cancelling puts the
  // answer back to Yes.
  await paid.getByLabel('No').click();
  await page
    .getByRole('dialog')
    .getByText(/^Schedule IT, TDS and TCS: taxes paid\. /)
    .waitFor();
  await press('Cancel');
  await expect.poll(() => paid.getByLabel('Yes').isChecked()).toBe(true);
  expect(await taxes().isChecked()).toBe(true);

  await no.click();
  await expect.poll(async () => [await ticked(), await no.isChecked()]).toEqual([0, true]);

  // Yes brings back the ticks that No removed, so the number returns from 0 to what it was.
  await yes.click();
  await expect.poll(ticked).toBe(before);
  await no.click();
  await expect.poll(ticked).toBe(0);
  // The removed ticks must also be remembered when the page is left and shown again.
  await open('General information');
  await open('Schedules of the return');
  expect(await no.isChecked()).toBe(true);
  await yes.click();
  await expect.poll(ticked).toBe(before);

  // Ticking the schedule again sets the answer to Yes.
  await no.click();
  await expect.poll(ticked).toBe(0);
  await group.getByLabel(/^Schedule VDA/).check();
  await expect.poll(() => yes.isChecked()).toBe(true);
  // One box was ticked by hand after No, and pressing Yes still restores the rest of the earlier
  // set.
  await yes.click();
  await expect.poll(async () => [await ticked(), await yes.isChecked()]).toEqual([before, true]);

  const left = group.locator('[type="checkbox"]:checked:enabled');
  // A box that is unticked drops out of the locator, so the first one is another in each round.
  // Disabled boxes are left out, as they could not be unticked.
  while ((await left.count()) > 0) await left.first().uncheck();
  // With the boxes cleared by hand, Yes has nothing to restore, and saving has to ask for a tick.
  await yes.click();
  await press('Save and continue');
  await group.getByText('Tick what applies').waitFor();
  await group.getByLabel(/^Schedule VDA/).check();
  await group.getByText('Tick what applies').waitFor({ state: 'hidden' });

  const all = group.getByLabel('All of this group');
  await all.click();
  expect(await group.locator('[type="checkbox"]:not(:checked)').count()).toBe(0);
  // The second click clears the group again, which also turns its answer to No.
  await all.click();
  expect([await ticked(), await no.isChecked()]).toEqual([0, true]);
});

test('an answer of the questions that help to choose can be taken back', async () => {
  const { press, arrive } = asUser(page);
  await open('Schedules of the return');
  await press('Help me choose');
  await press('Begin');
  await arrive('The organisation and its exemption');
  const yes = page.getByRole('radiogroup', { name: 'Does it keep the books' }).getByLabel('Yes');
  // A click on a chosen answer takes it back, but the second half of a double click must not.
  await yes.dblclick();
  expect(await yes.isChecked()).toBe(true);
  await yes.click();
  expect(await yes.isChecked()).toBe(false);
  await yes.press('Space');
  expect(await yes.isChecked()).toBe(true);
  // The Delete key takes an answer back as a click does, and the page can then be left with the
  // question unanswered.
  await yes.press('Delete');
  expect(await yes.isChecked()).toBe(false);
  await press('Save and continue');
  await arrive('Income of the year');
});

test('a page shown again runs its script again, without harm', async () => {
  await open('General information');
  // Messages from the pages opened so far would upset the count of script runs.
  said.length = 0;
  const income = page.locator('.schedule-group', { hasText: 'Schedule VC' });
  for (const round of [1, 2]) {
    await open('Schedules of the return');
    const ended = () => said.filter((text) => text === 'select_schedule_7 scripts loading ended..!').length;
    // One run for each showing: the count is 1 after the first round and 2 after the second.
    await expect.poll(ended).toBe(round);
    const all = income.getByLabel('All of this group');
    await all.check();
    expect(await income.locator('[type="checkbox"]:not(:checked)').count()).toBe(0);
    // Unticking a single schedule must also untick the box that stands for all of them.
    await income.getByLabel(/^Schedule VC/).uncheck();
    expect(await all.isChecked()).toBe(false);
    await open('General information');
    expect(ended()).toBe(round);
  }
  expect(said.filter((text) => text.startsWith('Error'))).toEqual([]);
});

test('a date that means nothing holds the page, and codes and dates are taken as people write them', async () => {
  await open('General information');
  const date = page.getByLabel('Date of formation or incorporation', { exact: true });
  // Selects the present text so that typing replaces it, and types key by key so that the field
  // sees each character.
  const type = async (text: string) => {
    await date.press('Control+a');
    await date.pressSequentially(text);
  };
  await type('4/5/2001');
  await open('Address and contact');
  const pin = page.getByLabel('PIN code', { exact: true });
  await pin.fill('');
  await pin.pressSequentially('440 001');
  expect(await pin.inputValue()).toBe('440001');
  const mobile = page.getByLabel('Mobile number', { exact: true });
  // The country code, the leading zero, spaces and the hyphen all fall away, which leaves the same
  // ten digits.
  for (const number of ['+91 98230-12345', '098230 12345']) {
    await mobile.fill('');
    await mobile.pressSequentially(number);
    expect(await mobile.inputValue()).toBe('9823012345');
  }

  await open('General information');
  // The day comes first: 4/5/2001 is read as 4 May and padded to two digits.
  expect(await date.inputValue()).toBe('04/05/2001');
  await type('31/02/2001');
  // The link is clicked directly, because this time the page must not give way.
  await page.getByRole('navigation').getByRole('link', { name: 'Address and contact' }).click();
  await page.getByText('There is no such date.').waitFor();
  await type('5 May 2001');
  await open('Address and contact');
  // The date is stored with the year first, whatever form it was typed in.
  expect(await page.evaluate('formData.OrgFirmInfo_DateOFFormOrIncorp')).toBe('2001-05-05');
});

test('the questions that help to choose ask a political party nothing about the conditions of trusts', async () => {
  // A second page with a new return is used, so the imported draft of the trust plays no part.
  const other = await program.start();
  await beginReturn(other);
  const { press, answer, arrive } = asUser(other);
  await press('Help me choose');
  await press('Begin');
  const books = 'Does it keep the books of rule 17AA';
  await answer({ [books]: 'No', 'Which exemption does it claim?': 'Section 13A: political party' });
  // The question about the books was answered a moment ago, and the choice of section 13A has to
  // hide it all the same.
  await other.getByText(books).waitFor({ state: 'hidden' });
  for (const title of ['Income of the year', 'Use of the income, and taxes', 'Schedules for your return']) {
    await press('Save and continue');
    await arrive(title);
  }
  expect(await other.getByText('can cost the exemption').count()).toBe(0);
});
