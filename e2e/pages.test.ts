/*
 * Drives the built program in a real browser, through the screens of its sample pages, as a user
 * with keyboard, mouse, clipboard and files would. One program and one page serve all the tests:
 * beforeAll starts them and keeps a copy of a fresh return, and beforeEach puts that copy plus
 * some rows back into the page's formData. Whatever else a test changes, such as the window size,
 * stays for the next one unless the test restores it. The helpers wait for focus, text or totals
 * before they go on, because the page reacts to input with a delay.
 */
import { readFile } from 'node:fs/promises';
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { beginReturn, asUser, lookElsewhere } from './answers';
import { violations } from './axe';
import { withSamples } from './sample-screens';

let samples: Awaited<ReturnType<typeof withSamples>>;
let page: Page;
/**
 * A copy of the empty return, taken once before any test has typed into it. begin() lays it under
 * the answers of each test.
 */
let newReturn: object;
/**
 * Amounts that later expectations are calculated from: the donation of 1,00,000 and the budget of
 * 5,00,000. page.evaluate() passes them serialised, so what a test does to its rows cannot change
 * this object.
 */
const rows = {
  Donation: [{ Donation_Donor: 'Ravi', Donation_Amt: 100_000 }],
  Project: [
    {
      Project_Title: 'School',
      Project_Budget: 500_000,
      Project_Stages: [{ Project_Stages_Stage: 'Walls', Project_Stages_Cost: 200_000 }],
    },
  ],
};
// The order matters: formData is read after the return has begun, since it becomes the starting
// point of every test.
beforeAll(async () => {
  samples = await withSamples();
  page = await samples.program.start();
  await beginReturn(page);
  newReturn = await page.evaluate('formData');
});
/** Begins a return with only these answers, and goes to its first page. */
async function begin(answers: object) {
  await open('Schedules of the return');
  await page.evaluate(
    (answers) => {
      // The object is emptied and refilled in place rather than replaced, so code in the page that
      // holds a reference to it sees the new answers. In the merge, an answer replaces the whole
      // top-level entry of the same name.
      for (const key of Object.keys(window.formData)) delete window.formData[key];
      Object.assign(window.formData, answers);
    },
    { ...newReturn, ...answers },
  );
}
// A test that needs other answers calls begin() once more, which throws these rows away, as
// begin({}) does.
beforeEach(() => begin(rows));
afterAll(() => samples.remove());

const open = (name: string) => asUser(page).open(name);
const table = (name: string) => page.getByRole('region', { name, exact: true });
/**
 * Asks inside the page again and again until the focused element matches. With no focused element
 * the result is undefined, which counts as "not yet" instead of failing.
 */
const focusIsOn = (selector: string) =>
  page.waitForFunction((selector) => document.activeElement?.matches(selector), selector);
/** Adds a row to a table; its first field gets the focus. */
async function add(name: string) {
  // A region can hold more than one such button, and Playwright refuses to click when a locator
  // matches several; last() settles on one. Waiting for the focus afterwards keeps the first typed
  // letters from going elsewhere.
  await table(name).locator('.addDetailsButton').last().click();
  await focusIsOn('input');
}
const focused = () => page.evaluate(() => (document.activeElement as HTMLInputElement).value);
/** Types texts; names of keys, such as "Enter", are pressed. */
const keys = async (...typed: string[]) => {
  // Each key is awaited, so the order is kept. The pattern must match the whole string:
  // "Shift+Tab" is not in it and would be typed as letters, which is why tests press that one
  // through page.keyboard.
  for (const key of typed)
    await (/^(Tab|Enter|Arrow\w+|Control\+a)$/.test(key)
      ? page.keyboard.press(key)
      : page.keyboard.type(key));
};
async function editProject() {
  await table('Projects').getByRole('button', { name: 'Edit row 1' }).click();
  await focusIsOn('[formcontrolname="Project_Title"]');
}
/**
 * Polls, because the sum follows an entry with a delay. Amounts are compared as displayed, with
 * Indian grouping: 607000 is "6,07,000".
 */
const total = (amount: string) =>
  expect.poll(() => page.getByLabel('Total of all tables').inputValue()).toBe(amount);
/**
 * Gives one text for each row displayed, so its length serves as the row count. It does not wait,
 * so callers first wait for a sign that the table has changed.
 */
const cells = (name: string) => table(name).locator('tbody .veskselectedelm').allInnerTexts();

test('a page is filled in by keyboard alone', async () => {
  await open('Sample: fields');
  const field = (name: string) => page.getByLabel(name, { exact: true });
  await asUser(page).press('Save and continue');
  await page.getByText('Please fill this in.').waitFor();
  // A locator searches anew at each use, so this one finds no tick here and can wait for it at the
  // end of the test, once the page is complete.
  const tick = page.getByRole('link', { name: 'Sample: fields' }).getByTitle('Done');
  expect(await tick.count()).toBe(0);
  await focusIsOn('#Sample_Name');
  // Typing 1234567 shows 12,34,567. Three steps to the left put the cursor before 567, so the 9
  // makes 12349567, shown as 1,23,49,567. The 8 that follows must land right behind the 9,
  // although the commas have moved.
  await keys(
    'asha',
    'Tab',
    'Tab',
    'aaata1234c',
    'Tab',
    '1234567',
    'ArrowLeft',
    'ArrowLeft',
    'ArrowLeft',
    '9',
  );
  expect(await focused()).toBe('1,23,49,567');
  await keys('8');
  expect(await focused()).toBe('12,34,98,567');
  await keys('Tab', '-5000', 'Tab', '12.50');
  expect(await focused()).toBe('12.50');
  expect(await field('PAN of the donor').inputValue()).toBe('AAATA1234C');

  await field('First day').focus();
  // Digits alone are enough for a date. 31/03/2023 is one day before the earliest date allowed, so
  // it is readable but refused.
  await keys('31032023', 'Tab');
  await page.getByText('This date must not be before 01/04/2023.').waitFor();
  await field('First day').focus();
  await keys('ArrowDown');
  await page.getByRole('dialog', { name: 'Calendar' }).waitFor();
  // One step to the right ends at 02/04/2023, so the calendar started at 01/04/2023, the first
  // date allowed, and not at the refused 31/03/2023.
  await keys('ArrowRight', 'Enter');
  expect(await focused()).toBe('02/04/2023');
  await field('Last day').fill('31/02/2024');
  await keys('Tab');
  await page.getByText('There is no such date.').waitFor();
  // The impossible date has to go before "Save and continue" further down; an empty last day does
  // not hold the page back.
  await field('Last day').fill('');

  await asUser(page).answer({ 'Is there income from abroad?': 'Yes' });
  await field('Country').focus();
  // The exact match is selected, not Equatorial Guinea, which comes first in the list.
  await keys('guinea', 'Enter');
  expect(await focused()).toBe('Guinea');
  // An unfinished name is taken when ArrowDown has pointed at an entry; Tab then confirms it.
  await keys('united st', 'ArrowDown', 'Tab');
  expect(await field('Country').inputValue()).toBe('United States of America');
  await asUser(page).press('Save and continue');
  await asUser(page).arrive('Sample: tables');
  await tick.waitFor();
});

test('Tab leads past the buttons of a warning while an amount is typed, and to them otherwise', async () => {
  await open('Sample: fields');
  await page.getByLabel('Amount', { exact: true }).focus();
  await keys('70000000');
  await page.getByRole('button', { name: 'Leave it as entered' }).waitFor();
  // While the amount is being typed, Tab skips the warning's buttons and reaches the next field.
  // Coming back from there with Shift+Tab meets the buttons one after the other, the last one
  // first.
  await keys('Tab');
  await focusIsOn('#Sample_Loss');
  await page.keyboard.press('Shift+Tab');
  await focusIsOn('.leave-as-entered');
  await page.keyboard.press('Shift+Tab');
  await focusIsOn('.may-be button');
});

test('what kind of body it is and what it does are taken only where they are pointed at or typed in full', async () => {
  await begin({ ProjectOrInstDtlsFlg: 'Y' });
  await open('General information');
  const exemption = page.getByLabel('Section under which exemption is claimed');
  // Part of an entry, left with Tab, empties the field. A label typed in full is taken whatever
  // its capitals, and appears in the spelling of the list: "section 13a" becomes "Section 13A".
  for (const [typed, key, taken] of [
    ['political party', 'Tab', ''],
    ['mohalla', 'Enter', 'mohalla'],
    ['section 13a: political party', 'Enter', 'Section 13A: political party'],
  ]) {
    await exemption.focus();
    await keys('Control+a', typed, key);
    expect(await exemption.inputValue()).toBe(taken);
  }
  await exemption.focus();
  await keys('Control+a', 'temple', 'ArrowDown', 'Tab');
  expect(await exemption.inputValue()).toMatch('for religious purposes');
});

test('what is wrong stands there with the key that makes it so, and is read out with its name once the field is left', async () => {
  await open('Sample: fields');
  const shown = page.locator('.invalid-feedback');
  // The filter matches only while a message is displayed inside the region, so reading an
  // attribute also waits for the message to be there.
  const region = page.locator('.field-messages[aria-atomic]').filter({ has: shown });
  /** Waits until a screen reader would announce this text: it reads the whole region whenever its content changes. */
  const isRead = async (text: RegExp) => {
    // Polled, since the region becomes "polite" some time after the field is left. The text is
    // compared after that, when it must begin with the name of the field.
    await expect.poll(() => region.getAttribute('aria-live')).toBe('polite');
    expect(await region.textContent()).toMatch(text);
  };
  // The message must be visible while the region is still "off": the user sees the mistake at
  // once, but the screen reader does not interrupt the typing.
  const isSilent = async (text: RegExp) => {
    await shown.waitFor();
    expect(await region.getAttribute('aria-live')).toBe('off');
    expect(await region.textContent()).toMatch(text);
  };
  await page.getByLabel('PAN of the donor').focus();
  // The second wrong entry is announced again, although its message is the same.
  for (const key of ['A', 'B']) {
    await keys(key);
    await isSilent(/^Error :This is not a PAN/);
    await keys('Tab');
    await isRead(/^PAN of the donor: Error :This is not a PAN/);
    await page.keyboard.press('Shift+Tab');
  }
  await keys('AAATA1234C');
  await shown.waitFor({ state: 'detached' });

  await open('General information');
  const question = 'Is the return furnished by a representative assessee?';
  // Focusing the choices does not tick one, so the question stays unanswered. Moving from "Yes" to
  // "No" brings up the message, but it stays silent until Tab leaves the whole group.
  for (const answer of ['Yes', 'No'])
    await page.getByRole('radiogroup', { name: question }).getByLabel(answer, { exact: true }).focus();
  await isSilent(/^Error : Please answer this question/);
  await keys('Tab');
  await isRead(/^Is the return furnished .*\?: Error : Please answer this question/);
});

test('what is typed into a field that a script has brought is the answer of the page’s own field', async () => {
  await open('Sample: fields');
  // The added input has the formcontrolname of the page's amount field but no label, so
  // getByLabel() below still finds the original. That one must show 1250 in its own format.
  await page.evaluate(() =>
    document
      .querySelector('form')!
      .insertAdjacentHTML('beforeend', '<input id="brought" formcontrolname="Sample_Amt">'),
  );
  await page.locator('#brought').fill('1250');
  await keys('Tab');
  expect(await page.getByLabel('Amount', { exact: true }).inputValue()).toBe('1,250');
});

test('a text that comes from elsewhere is taken whole, and called too long when it is', async () => {
  await open('Sample: fields');
  const [name, pan] = ['Name', 'PAN of the donor'].map((label) => page.getByLabel(label, { exact: true }));
  await page.context().grantPermissions(['clipboard-write']);
  const paste = async (field: Locator, text: string) => {
    // The text goes through the real clipboard, for which the permission above is needed.
    // Control+a comes before the paste so that it replaces the old content instead of being added
    // to it.
    await page.evaluate((text) => navigator.clipboard.writeText(text), text);
    await field.focus();
    await page.keyboard.press('Control+a');
    await page.keyboard.press('Control+v');
  };
  await paste(name, 'x'.repeat(60));
  await page.getByText('This text has more than 50 characters.').waitFor();
  // Sixty characters arrive, of which the first 20 are spaces. If the text were cut at 50 before
  // trimming, only 30 letters would be left; all 40 must survive.
  await paste(name, `${' '.repeat(20)}${'x'.repeat(40)}`);
  expect(await name.inputValue()).toBe('x'.repeat(40));
  await paste(pan, ' AAATA 1234 C');
  expect(await pan.inputValue()).toBe('AAATA1234C');
  // The field is full, so further characters are ignored, even in the middle of the text.
  await keys('ArrowLeft', 'X');
  expect(await pan.inputValue()).toBe('AAATA1234C');

  await name.fill('aaatb 1234 d');
  await pan.fill('');
  await name.selectText();
  // The drag has to begin on the selected text, hence a position near the start of the field.
  // Dropped text gets the same treatment as pasted text: no spaces, and capitals.
  await name.dragTo(pan, { sourcePosition: { x: 30, y: 15 } });
  expect(await pan.inputValue()).toBe('AAATB1234D');
});

test('rows are typed in their list, in editors and on pages of their own, and the focus comes back', async () => {
  await begin({});
  await open('Sample: tables');
  await add('Donations');
  // Enter completes the row and adds another one, but not after an empty row.
  await keys('Ravi', 'Tab', 'Tab', '100000', 'Enter', 'Enter');
  await focusIsOn('[aria-labelledby~="Donation-list-1"]');
  expect(await cells('Donations')).toHaveLength(2);
  await add('Projects');
  // Screen readers announce the table when the focus enters one of its rows.
  await page.getByRole('group', { name: 'Projects New row 1', exact: true }).waitFor();
  await keys('School', 'Tab', '500000');
  await add('Stages');
  await keys('Walls', 'Tab', '200000');
  await asUser(page).press('Add this row');
  await focusIsOn('[modalid="#Project_editor"]');
  await add('Loans');
  await page.getByRole('dialog').waitFor();
  await asUser(page).press('Add this row');
  await page.getByRole('dialog').getByText('Please fill this in.').waitFor();
  await focusIsOn('[formcontrolname="Loan_Lender"]');
  await keys('Bank', 'Tab', '7000');
  // Escape works like Cancel, and asks before it discards what was typed.
  await page.keyboard.press('Escape');
  await asUser(page).press('Stay in this row');
  await focusIsOn('[formcontrolname="Loan_Amt"]');
  // Staying has put the focus back on the amount, where Enter completes the loan. Its 7,000 is
  // part of the total expected below.
  await keys('Enter');
  await add('Loans');
  await page.getByRole('dialog').waitFor();
  // Nothing has been typed in this second loan, so Escape closes the dialog without a question.
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await table('Visits').locator('.addDetailsButton').click();
  await asUser(page).arrive('Sample: row');
  await focusIsOn('[formcontrolname="Visit_Place"]');
  // The error message that appears when a field loses the focus must not move the button away from the pointer.
  await asUser(page).press('Save');
  await focusIsOn('[formcontrolname="Visit_Place"]');
  await keys('Pune');
  await asUser(page).press('Save');
  await asUser(page).arrive('Sample: tables');
  await focusIsOn('[entityname="Visit"] .addDetailsButton');
  // 1,00,000 donated, 5,00,000 budget and 7,000 lent make 6,07,000. The 2,00,000 of the stage is
  // not added.
  await total('6,07,000');
  expect((await cells('Visits'))[0]).toContain('Pune');

  // Cancelling restores the row completely, including its nested table.
  await editProject();
  await page.getByLabel('Budget', { exact: true }).fill('1');
  await table('Stages').getByRole('button', { name: 'Delete row 1' }).click();
  // The total follows the row while it is still being edited: 1,00,000 + 1 + 7,000. Only after
  // that is the row cancelled, which must bring back the old sum.
  await total('1,07,001');
  await table('Projects').getByRole('button', { name: 'Cancel' }).click();
  await asUser(page).press('Leave without saving');
  await total('6,07,000');
  await asUser(page).press('Save and continue');
  await asUser(page).arrive('Sample: grid');
  await open('Sample: fields');
  await asUser(page).press('Review');
  await asUser(page).arrive('Samples');
  expect(await table('Projects').innerText()).toContain('Walls');
});

test('what a cancelled page held is gone, and what "back" leaves is kept', async () => {
  await open('Sample: fields');
  await asUser(page).type({ Members: '7' });
  await asUser(page).press('Cancel');
  await asUser(page).press('Leave without saving');
  await asUser(page).arrive('Schedules of the return');
  await open('Sample: fields');
  expect(await page.getByLabel('Members').inputValue()).toBe('');
  await asUser(page).type({ Members: '8' });
  const back = async () => {
    await page.goBack();
  };
  // The way of going back can be exchanged, so that the same round trip also runs while another
  // window has the focus.
  const backAndForth = async (goBack = back) => {
    await goBack();
    await asUser(page).arrive('Schedules of the return');
    await open('Sample: fields');
  };
  await backAndForth();
  const members = page.getByLabel('Members');
  expect(await members.inputValue()).toBe('8');

  // An unreadable entry shows an error and leaves the previous answer unchanged; an incomplete date is one, too.
  await members.focus();
  await keys('5 lakh');
  await page.getByText('This is not an amount.').waitFor();
  const day = page.getByLabel('First day', { exact: true });
  await day.fill('7.6.23');
  await backAndForth();
  // The unreadable "5 lakh" leaves the 8 of the earlier visit in place, while "7.6.23" is
  // completed to a full date, although the field was not left before going back.
  expect([await members.inputValue(), await day.inputValue()]).toEqual(['8', '07/06/2023']);
  // A field gets no blur event while another window has the focus.
  await day.fill('8.6.23');
  await backAndForth(() => lookElsewhere(page, back));
  expect(await day.inputValue()).toBe('08/06/2023');

  // "Back" can't reopen the page of a row that no longer exists.
  await open('Sample: tables');
  await table('Visits').locator('.addDetailsButton').click();
  await asUser(page).arrive('Sample: row');
  await page.goBack();
  await asUser(page).arrive('Sample: tables');
  // Going back has given up the unsaved visit, so the history still contains a page whose row is
  // gone. Going forward must end at the table instead.
  await page.goForward();
  await expect.poll(() => page.url()).toMatch(/sample_tables$/);
});

/** Waits until the return is saved; the program saves automatically every few seconds. */
async function saved() {
  // Until the last key is processed, the page still reports the previous save.
  await page.waitForTimeout(50);
  // The anchored pattern skips any other wording of the save state, and waitFor() holds the test
  // until this one is visible.
  await page
    .locator('.save-state')
    .filter({ hasText: /^Saved at/ })
    .waitFor();
}
const save = () => page.keyboard.press('Control+s').then(saved);

test('who types on after a save, or a look at another window, finds all as if there had been none', async () => {
  await open('Sample: fields');
  await asUser(page).answer({ 'Is there income from abroad?': 'Yes' });
  // Sets the value by a script, as a look-up does.
  await page.evaluate(`markFormGroupUnTouched.currentForm.controls.Sample_From.setValue('2023-05-01')`);
  // Each first part is something that tidying would spoil. If the save or the loss of focus
  // removed the last space, the lone minus or the open decimal point, the results would be
  // "AshaTrust", "5,000" and "1,275" or the like.
  for (const [label, before, after, shown] of [
    ['Name', 'Asha ', 'Trust', 'Asha Trust'],
    ['PAN of the donor', 'aaata', '1234c', 'AAATA1234C'],
    ['Profit or loss', '-', '5000', '-5,000'],
    ['Price', '12.', '75', '12.75'],
    ['First day', '12/06/20', '23', '12/06/2023'],
    // "Guinea" is the full name of one country, and the beginning of another.
    ['Country', 'guinea', '-b', 'Guinea-Bissau'],
  ]) {
    const field = page.getByLabel(label, { exact: true });
    await field.focus();
    await keys(before);
    await lookElsewhere(page);
    await save();
    await keys(after, 'Tab');
    expect(await field.inputValue()).toBe(shown);
  }
});

test('who types into a field that shows 0 replaces it, wherever he has clicked, and Ctrl+Z brings it back', async () => {
  await open('Sample: fields');
  for (const [label, typed, shown] of [
    ['Amount', '378056', '3,78,056'],
    ['Profit or loss', '-5000', '-5,000'],
    ['Price', '0.5', '0.5'],
    ['Members', '10', '10'],
  ]) {
    const field = page.getByLabel(label, { exact: true });
    const { width, height } = (await field.boundingBox())!;
    // Three pixels from either edge, so the cursor lands before the 0 in one round and behind it
    // in the other. Neither 0378056 nor 3780560 may result.
    for (const x of [3, width - 3]) {
      await field.fill('0');
      // The focus has to leave the field first, or the click that follows would not count as
      // entering it.
      await page.getByLabel('Name', { exact: true }).focus();
      // The first click selects the text, the second one only places the cursor.
      for (let clicks = 0; clicks < 2; clicks++) await field.click({ position: { x, y: height / 2 } });
      await keys(typed);
      expect(await field.inputValue()).toBe(shown);
      // Each poll presses Ctrl+Z once more, because the browser may need several steps to undo the
      // typing. The poll ends as soon as the 0 is back.
      const takeBack = () => page.keyboard.press('Control+z').then(() => field.inputValue());
      await expect.poll(takeBack).toBe('0');
    }
  }
});

test('what was saved last stays when what is typed after it means nothing', async () => {
  await open('Sample: tables');
  await editProject();
  const budget = page.getByLabel('Budget', { exact: true });
  // The first visible input, the donor, is skipped. all() does not wait for elements;
  // editProject() above has already made sure that the page is displayed.
  const [, day, donation] = await table('Donations').locator('tbody input:visible').all();
  const answer = (key: string) => page.evaluate(`localFormData.${key}`);
  // The last two columns are the place of the answer and the form in which it is kept: amounts as
  // numbers, and a date as year-month-day, unlike the way it is typed.
  for (const [field, typed, key, value] of [
    [donation, '700000', 'Donation[0].Donation_Amt', 700_000],
    [day, '12/06/2023', 'Donation[0].Donation_Day', '2023-06-12'],
    [budget, '900000', 'Project[0].Project_Budget', 900_000],
  ] as const) {
    await field.focus();
    await keys('Control+a', typed);
    await save();
    // The added letter makes the entry unreadable, for example 700000q. The answer must stay at
    // the value saved just before, neither empty nor half read.
    await keys('q', 'Tab');
    expect(await answer(key)).toBe(value);
    // An unreadable entry keeps the user on the page.
    await field.fill(typed);
  }
  // The program saves twice while the row is being edited.
  await budget.fill('800000');
  await saved();
  await page.waitForTimeout(1000);
  // A lone minus is no amount yet. It is saved while the field still has the focus and then left
  // with Tab, and the 8,00,000 must outlast both.
  await keys('Control+a', '-');
  await saved();
  await keys('Tab');
  expect(await answer('Project[0].Project_Budget')).toBe(800_000);
  // Makes the entry readable again, so that begin() can leave this page before the next test.
  await budget.fill('800000');
});

test('a table goes into a CSV file and comes back whole, or not at all', async () => {
  await open('Sample: tables');
  // Waiting starts before the click and is awaited after it; otherwise a quick download could be
  // over before anyone listens.
  const download = page.waitForEvent('download');
  await table('Donations').getByRole('button', { name: 'Save as CSV' }).click();
  const text = await readFile(await (await download).path(), 'utf8');
  // The mark at the start tells spreadsheet programs that the text is UTF-8. The missing date
  // keeps its place between two commas, and the amount is written without grouping.
  expect(text).toBe('\ufeffDonor,Date,Donation\nRavi,,100000');

  const read = (...lines: string[]) =>
    table('Donations')
      .getByLabel('Read a CSV file')
      .and(page.locator('input'))
      .setInputFiles({ name: 'd.csv', mimeType: 'text/csv', buffer: Buffer.from(lines.join('\r\n')) });
  const answerTo = (answer: string) => page.getByRole('button', { name: answer }).click();
  await read('Donor,Date,Donation', 'Asha,01/05/2023,5', '', ',32/05/2023,5', 'Om,,x', 'Total,,10');
  await answerTo('Replace them');
  const mistakes = page.getByRole('dialog', { name: 'Mistakes in the file' });
  await mistakes.waitFor();
  expect(await mistakes.locator('tbody tr').allInnerTexts()).toEqual([
    '6\t\tThis line is a total of other lines. Delete it, or it counts once more.',
    '4\tDate\tNot valid here: “32/05/2023”.',
    '4\tDonor\tPlease fill this in.',
    '5\tDonation\tNot valid here: “x”.',
  ]);
  await mistakes.getByRole('button', { name: 'Ok' }).click();
  const donors = () => cells('Donations').then((rows) => rows.length);
  await read('Ravi,01/05/2023,5');
  await answerTo('Replace them');
  await mistakes.getByText('The first line must hold the headings: Donor, Date, Donation').waitFor();
  await mistakes.getByRole('button', { name: 'Ok' }).click();
  // "Replace them" was chosen both times, yet the old row is still there: a file with mistakes
  // changes nothing.
  expect(await donors()).toBe(1);
  // Forty faulty rows make the dialog taller than the window. The check below insists on that
  // height, since a short list would stand at its beginning anyway.
  await read('Donor,Donation', ...Array.from({ length: 40 }, (_, i) => `Donor ${i},x`));
  await answerTo('Replace them');
  await mistakes.waitFor();
  // A long list is displayed from its beginning.
  expect(await mistakes.evaluate((dialog) => [dialog.scrollTop, dialog.scrollHeight > innerHeight])).toEqual([
    0,
    true,
  ]);
  await mistakes.getByRole('button', { name: 'Ok' }).click();

  // The columns have another order, and amounts are formatted as in a spreadsheet.
  await read('donation,DONOR', '"1,25,000","Asha, Pune"');
  await answerTo('Keep them and add those of the file');
  await page.getByText('Rows read: 1').waitFor();
  const added = table('Donations').locator('tbody .veskselectedelm').nth(1).locator('input');
  const values = () =>
    added.evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value));
  expect(await values()).toEqual(expect.arrayContaining(['Asha, Pune', '1,25,000']));
  await table('Donations').getByRole('button', { name: 'Undo' }).click();

  const many = ['Donor,Date,Donation', ...Array.from({ length: 60 }, (_, i) => `Donor ${i},01/05/2023,${i}`)];
  await read(...many);
  await answerTo('Replace them');
  await page.getByText('Rows read: 60').waitFor();
  // All 60 rows were read, but the table displays 25 at a time.
  expect(await cells('Donations')).toHaveLength(25);
  // The column headings stay visible at the last row.
  const [above, below] = await table('Donations').evaluate((list) => {
    list.querySelector('tbody tr:last-child')!.scrollIntoView();
    const edge = document.querySelector('#page_header')!.getBoundingClientRect().bottom;
    return [edge, list.querySelector('th')!.getBoundingClientRect().top];
  });
  // With zero decimals, the two edges may differ by less than half a pixel.
  expect(below).toBeCloseTo(above, 0);
  await table('Donations').getByRole('button', { name: 'Undo' }).click();
  expect(await cells('Donations')).toHaveLength(1);

  // Rows that were imported by mistake can be deleted together, including those on other pages of the table.
  await read(...many);
  await answerTo('Keep them and add those of the file');
  await table('Donations').getByRole('button', { name: 'Delete several rows' }).click();
  await focusIsOn('.vesk_repChkAll');
  await keys(' ');
  // Ticking all includes the 61 rows on every page of the table. Without row 1, which was there
  // before the import, 60 are left to delete.
  await page.getByLabel('Tick row 1', { exact: true }).uncheck();
  await table('Donations').getByRole('button', { name: 'Delete the ticked rows: 60' }).click();
  await focusIsOn('.undo');
  expect(await cells('Donations')).toHaveLength(1);
});

test('a statement adds up what is typed, and a check speaks once, at the amount that it concerns', async () => {
  await open('Sample: statement');
  const income = () => page.getByRole('status', { name: '4 Income' }).innerText();
  const amount = (name: string) => page.getByRole('textbox', { name, exact: true });
  // Empty and zero are different: without any entry the income stays blank, and a rent of 0 makes
  // it "0".
  expect(await income()).toBe('');
  await amount('1 Rent').fill('0');
  await expect.poll(income).toBe('0');
  // ArrowDown moves to the next amount. 0 + 2,50,000 - 50,000 gives 2,00,000, and taxes of 50,000
  // against a rent of 0 trigger the check on saving.
  await keys('ArrowDown', '250000', 'ArrowDown', '50000', 'ArrowDown');
  await expect.poll(income).toBe('2,00,000');
  await asUser(page).press('Save and continue');
  const told = page.getByText('Municipal taxes are more than the rent.');
  await told.waitFor();
  expect(await told.count()).toBe(1);
  await focusIsOn('#Computed_Rent, #Computed_Taxes');
  await amount('1 Rent').fill('50000');
  await told.waitFor({ state: 'detached' });
  await asUser(page).answer({ 'Is there an account abroad?': 'Yes' });
  await page.getByLabel('Balance abroad').fill('7');
  await asUser(page).press('Save and continue');
  await asUser(page).arrive('Sample: many fields');

  // Whichever of the two amounts is changed, the marked field has a message.
  for (const [name, wrong, right] of [
    ['1 Rent', '49999', '50000'],
    ['3a Municipal taxes', '50001', '50000'],
  ]) {
    await open('Sample: statement');
    await amount(name).fill(wrong);
    await told.waitFor();
    await amount(name).fill(right);
    await asUser(page).press('Save and continue');
    await asUser(page).arrive('Sample: many fields');
  }
});

test('the check leads into the row, and the field says what is wrong', async () => {
  // An imported file may contain such an empty answer.
  await page.evaluate("formData.Project[0].Project_Stages[0].Project_Stages_Stage = ''");
  await open('Check of the return');
  await page.getByRole('button', { name: /^Stage: Please fill this in/ }).click();
  await asUser(page).arrive('Sample: tables');
  await focusIsOn('[formcontrolname="Project_Stages_Stage"]');
  await page.getByText('Please fill this in.').waitFor();
});

test('on a narrow window the values of a row stand below each other, each with its label', async () => {
  await open('Sample: tables');
  const donor = table('Donations').locator('.row-block').getByLabel('Donor', { exact: true });
  expect(await donor.count()).toBe(0);
  await page.setViewportSize({ width: 400, height: 800 });
  await donor.waitFor();
  expect(await donor.inputValue()).toBe('Ravi');
  // The following tests use the same page, so the wide window has to come back; the labels inside
  // the row must then disappear again.
  await page.setViewportSize({ width: 1280, height: 720 });
  await donor.waitFor({ state: 'detached' });
});

test('the focus is seen on buttons, an explanation closes again, and a low window belongs to the page', async () => {
  await open('Sample: tables');
  await table('Donations').locator('.addDetailsButton').focus();
  // The focus arrives by keyboard here, because browsers may draw the outline for that case only.
  await page.keyboard.press('Shift+Tab');
  const styled = (selector: string, property: string) =>
    page
      .locator(selector)
      .first()
      .evaluate((e, name) => getComputedStyle(e).getPropertyValue(name), property);
  expect(await styled('button:focus', 'outline-style')).toBe('solid');

  const box = page.locator('.popover');
  const help = page.getByRole('heading', { level: 1 });
  // The explanation is attached by the id of an element, so the heading is given one first.
  await help.evaluate((element) => {
    element.id = 'explained';
    window.vesk_enablePopOver(element.id, 'What it means', 'bottom');
  });
  await help.click();
  await box.getByText('What it means').waitFor();
  await help.click();
  await box.waitFor({ state: 'hidden' });

  await page.setViewportSize({ width: 430, height: 256 });
  const bars = ['#page_header', '.page-exits'];
  expect(await Promise.all(bars.map((bar) => styled(bar, 'position')))).not.toContain('sticky');
  await page.setViewportSize({ width: 1280, height: 720 });
});

/** All texts of the page that come from the program, not from the user. */
const ownWords = () =>
  page.locator('.return-page').evaluate((element) => {
    // Works on a copy, so that removing the user's values does not alter the page under test.
    const copy = element.cloneNode(true) as Element;
    copy.querySelectorAll('.interpolation').forEach((value) => value.remove());
    return copy.textContent;
  });

const PAGES = [
  'Sample: fields',
  'Sample: tables',
  'Sample: grid',
  'Sample: statement',
  'Check of the return',
];

test('nothing stands in the way of people who use a screen reader, in both themes and languages', async () => {
  for (const name of PAGES) {
    await open(name);
    // The name is compared along with the findings, so a failure tells which page it belongs to.
    expect([name, await violations(page)]).toEqual([name, []]);
  }
  await page.getByRole('button', { name: 'Dark colours' }).click();
  // Findings that are already displayed change their language, too.
  const finding = page.locator('.finding').first();
  expect(await finding.innerText()).toMatch(/^[A-Z]/);
  await page.getByLabel('Language').selectOption('hi');
  expect(await finding.innerText()).toMatch(/^[ऀ-ॿ]/);
  for (const name of ['नमूना: फ़ील्ड', 'नमूना: तालिकाएँ']) {
    await open(name);
    expect([name, await violations(page)]).toEqual([name, []]);
    // Looks for Latin words of three letters or more left among the Hindi. "CSV" is allowed, and
    // the look-behind keeps its "SV" from being tested as the start of a word.
    expect(await ownWords()).not.toMatch(/(?<![a-z])(?!CSV)[a-z]{3,}/i);
  }
  await page.locator('.vesk_repetative_delete').first().click();
  await page.getByText('पंक्ति 1 हटा दी गई।').waitFor();
  // The label of the language field is itself translated by now. The message about the deleted row
  // is already displayed and must change its language as well.
  await page.getByLabel('भाषा').selectOption('en');
  await page.getByText('Row 1 is deleted.').waitFor();
});
