/*
 * Checks how a return begins with data from elsewhere: a file of pre-filled data, a draft or filed
 * return made elsewhere, or a download from a portal that runs locally for these tests. The portal
 * and a folder for made-up files last for the whole run, while each test gets a new program with
 * an empty store and starts on the home screen. Many tests first store a return through
 * beginByFile, then bring in the same return again to see that nothing stored is replaced unasked.
 */
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import trust from '../scenarios/accumulation';
import { prepare, stateOn } from '../scenarios/prepare';
import { PASSWORD } from '../scenarios/portal/portal';
import { startPortal } from '../scenarios/portal/server';
import { Program } from './program';

const PREFILL = 'scenarios/imports/prefill-trust.json';
const DRAFT = 'scenarios/imports/draft-trust.json';

let program: Program;
let portal: Awaited<ReturnType<typeof startPortal>>;
let page: Page;
let files: string;
beforeAll(async () => {
  // mkdtemp adds random characters to the prefix, so runs side by side do not share a folder.
  files = await mkdtemp(join(tmpdir(), 'itr7-files-'));
  portal = await startPortal(PREFILL);
});
afterAll(async () => {
  portal.stop();
  await rm(files, { recursive: true });
});

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
const heading = (name: string) => page.getByRole('heading', { level: 1, name }).waitFor();
/** As the user does it: the browser reads the file from the disk. */
async function chooseFile(name: string, content: string) {
  // A file of the same name is overwritten, which lets several cases use data.json in turn.
  await writeFile(join(files, name), content);
  await page.getByLabel('JSON file').setInputFiles(join(files, name));
}

/**
 * Works from the home screen, where the button for a new return is.
 */
async function begin(start: string) {
  await press('New return');
  await page.getByText(start).click();
  await press('Continue');
}
/**
 * The year matches the one in the files; a file of another year is refused.
 */
async function answerPan(pan: string) {
  await page.getByLabel('PAN', { exact: true }).fill(pan);
  await page.getByLabel('Assessment year').selectOption('2024');
  await press('Continue');
}
async function beginWithFile() {
  await begin('Import pre-filled data from a file');
  await answerPan('AAATS1234F');
}
/**
 * Reads what is there at this moment, without waiting for the list. Where the list may still be
 * loading, the caller has to poll.
 */
const stored = (list: string) => page.getByRole('region', { name: list }).locator('.record').allInnerTexts();

/**
 * Loads the page anew, so what comes after rests on what was stored, not on what the page held in
 * memory.
 */
const goHome = async () => {
  await page.goto(new URL('/', page.url()).href);
  await press('Continue');
  await heading('Your returns');
};
beforeEach(async () => {
  // The address exists because beforeAll has started the portal by now. It is handed over at
  // installation, so the program logs in there.
  program = await Program.install({ ITR7_DESK_PORTAL: portal.address });
  page = await program.start();
  await press('Continue');
  await heading('Your returns');
});
afterEach(() => program.remove());

/** A return from a file, which is stored as well. */
async function beginByFile() {
  await beginWithFile();
  await page.getByLabel('JSON file').setInputFiles(PREFILL);
  await heading('Your return begins with these data');
  await page.getByText('Shanti Education Trust').waitFor();
  await press('Continue');
  await heading('A new return');
  await page.getByLabel('Questions help me to choose').check();
  // The answer above leads to a draft, and this text tells that it is stored. Without the wait, a
  // test could leave the page before the draft exists that it later expects to find.
  await page.getByText(/^Saved at/).waitFor();
}

test('a file of pre-filled data begins a return', async () => {
  await beginByFile();
  // The name and the PAN of the file must both reach the page header.
  expect(await page.locator('#page_header').innerText()).toMatch(/Shanti Education Trust\s+AAATS1234F/);
  // Interest on two refunds.
  expect(await page.evaluate('formData.Prefilled_RefundInterest')).toBe(1770);
});

test('a useless file says why, and what is stored stays', async () => {
  await beginByFile();
  await goHome();
  const before = await stored('Pre-filled data');
  expect(before).toEqual([expect.stringContaining('Shanti Education Trust')]);
  await beginWithFile();
  // Pre-filled data of this PAN are already stored, so the program offers them first. This choice
  // leads on to the field for a file.
  await press('Start again');

  // The spread comes last and replaces whole entries: personalInfo: {} leaves no PAN at all,
  // rather than the one given above it.
  const file = (identity: object) =>
    JSON.stringify({
      formName: 'ITR-7',
      assessmentYear: '2024',
      personalInfo: { pan: 'AAATS1234F' },
      ...identity,
    });
  // Each case is wrong in one respect: data.txt has valid content and fails by its name alone.
  // Tags are expected as plain text in the message, so a value from the file must not turn into
  // markup. The last case is 22,020,096 blanks.
  for (const [name, content, message] of [
    ['data.txt', file({}), 'must end in “.json”'],
    ['data.json', '<img src=x onerror=alert(1)>', 'damaged'],
    ['data.json', file({ formName: '<b>ITR-5</b>' }), 'of the form <b>ITR-5</b>'],
    ['data.json', file({ assessmentYear: '2022-23' }), 'of the assessment year 2022-23'],
    ['data.json', file({ personalInfo: {} }), 'no valid PAN'],
    ['data.json', file({ personalInfo: { pan: 'AAATS9999F' } }), 'the data of AAATS9999F, not of AAATS1234F'],
    ['data.json', ' '.repeat(21 * 1024 * 1024), 'too large'],
  ] as const) {
    await chooseFile(name, content);
    await page.getByText(message).waitFor();
    // One click opens the choice.
    if (name !== 'data.txt')
      await Promise.all([page.waitForEvent('filechooser'), press('Choose another file')]);
  }
  await page.getByRole('link', { name: 'Home' }).first().click();
  await heading('Your returns');
  // The refused files must not have touched the stored record; polling allows for the list still
  // being loaded.
  await expect.poll(() => stored('Pre-filled data')).toEqual(before);
});

test('pre-filled data begin no return over its draft unasked, neither from a file nor as they are stored', async () => {
  await beginByFile();
  // Two steps lead from the questions, past the display of the data, to the choice of a file. The
  // draft stays stored meanwhile.
  await page.goBack();
  await page.goBack();
  await heading('Import pre-filled data');
  await page.getByLabel('JSON file').setInputFiles(PREFILL);
  await page.getByRole('dialog').getByText('There is a draft of this return').waitFor();
  // Leaves the question unanswered, so the draft must still be there when the stored data raise it
  // a second time.
  await goHome();
  await page.getByRole('button', { name: /^Begin the return: AAATS1234F/ }).click();
  await page.getByRole('dialog').getByText('There is a draft of this return').waitFor();
  await press('Open the draft');
  await heading('Schedules of the return');
});

test('a draft filled elsewhere is stored and opened, and takes the place of another only when told to', async () => {
  await begin('Import a draft filled on the portal');
  await page.getByLabel('JSON file').setInputFiles(DRAFT);
  await heading('Schedules of the return');
  expect(await page.locator('#page_header').innerText()).toContain('Navjeevan Health Society');

  await page.getByRole('link', { name: 'Home' }).first().click();
  await heading('Your returns');
  await press('New return');
  await heading('New return');
  // That return is closed now; its pages have nothing to show.
  await page.goBack();
  await page.goBack();
  await heading('Your returns');
  await begin('Import a draft filled on the portal');
  await page.getByLabel('JSON file').setInputFiles(DRAFT);
  // Fails one request only, and has to be in place before the press that sends it.
  await page.route('**/saveOnlineDraft', (route) => route.abort(), { times: 1 });
  await press('Replace the draft');
  await page.getByRole('dialog').getByText('The draft could not be stored.').waitFor();
  await press('Keep the draft');
  await page.getByText('or drop it here').waitFor();
  // After the failure and “Keep the draft” the screen is back at choosing a file, with no offer
  // left over from the dialog.
  expect(await page.getByRole('button', { name: 'Open the draft' }).count()).toBe(0);
  await page.getByRole('link', { name: 'Home' }).first().click();
  await heading('Your returns');
});

test('what a draft filled elsewhere holds and the return does not ask for is named', async () => {
  await begin('Import a draft filled on the portal');
  const { ITRForm7 } = JSON.parse(await readFile(DRAFT, 'utf8'));
  // Adds two schedules to a valid draft. FilingStatus is replaced as a whole, so nothing of the
  // original status remains beside the new one.
  const filled = {
    ...ITRForm7,
    ScheduleLA: { RegisterNum: '77' },
    // Non-residents are not asked for foreign assets (Schedule FA).
    PartAGen1: {
      ...ITRForm7.PartAGen1,
      FilingStatus: { ResidentialStatus: 'NRI', SecExemptionClaimed: '11' },
    },
    ScheduleFA: { DetailsForiegnBank: [{ Bankname: 'First Bank' }] },
  };
  await chooseFile('draft.json', JSON.stringify({ ITRForm7: filled }));
  await page.getByText('do not count: Schedule LA; Schedule FA.').waitFor();
  await press('Close');
  // The next step loads the page anew and opens the draft from the store, so it has to be saved
  // first.
  await page.getByText(/^Saved at/).waitFor();
  await goHome();
  await page.getByRole('button', { name: /^Edit: AAAAN4321K/ }).click();
  await heading('Schedules of the return');
  // The hint belongs to the import; opening the stored draft does not repeat it.
  expect(await page.getByText('do not count').count()).toBe(0);
});

test('a return that was filed elsewhere is revised, and signed anew', async () => {
  // Set before the file is read, so the result does not depend on the day of the run. The offset
  // fixes the moment whatever the time zone of the machine.
  await page.clock.setFixedTime('2024-12-05T12:00:00+05:30');
  const { ITRForm7 } = JSON.parse(await readFile(DRAFT, 'utf8'));
  const PartAGen1 = { ...ITRForm7.PartAGen1, FilingStatus: { IncomeTaxSec: '11' } };
  // The date of signing marks this file as a return that may have been filed, which leads to the
  // question below.
  const filed = { ...ITRForm7, PartAGen1, Verification: { Date: '2024-10-25' } };
  await begin('Import a draft filled on the portal');
  await chooseFile('filed.json', JSON.stringify({ ITRForm7: filed }));
  await page.getByRole('dialog').getByText('It was signed on 25-Oct-2024.').waitFor();
  await press('Yes, it has been filed');
  await heading('Schedules of the return');
  // The section changes from the 11 in the file to 17, and the date of the old signature is gone,
  // so the return must be signed again.
  expect(await page.evaluate('[formData.IncomeTaxSec, formData.verification_Date]')).toEqual(['17', null]);
});

test('an updated return begins with the figures of the one that was filed', async () => {
  await page.clock.setFixedTime('2025-07-15T12:00:00+05:30');
  await begin('Import a draft filled on the portal');
  // The file is made from the answers of a scenario, as of that scenario's own day, while the
  // browser's clock stands at July 2025.
  await chooseFile('filed.json', JSON.stringify(prepare(trust.answers, stateOn(trust.today)).json));
  await page.getByRole('dialog').getByText('under section 139(8A)').waitFor();
  await press('Yes, it has been filed');
  await heading('Schedules of the return');
  await page.getByRole('link', { name: 'Tax on the updated return' }).click();
  await heading('Tax on the updated return');
  const line = (label: string) => page.getByLabel(label).inputValue();
  expect(await line('Total income as per the last valid return')).toBe('0');
  expect(await line('Refund claimed as per the last valid return')).toBe('45,000');
  // Stays empty instead of taking over the 45,000 claimed: a claim does not tell what was paid
  // out.
  expect(await line('Total refund issued on the last valid return')).toBe('');
});

test('pre-filled data come from the portal after a login', async () => {
  // Data stored beforehand make the download ask as well, which is why “Start again” is needed
  // below.
  await beginByFile();
  await goHome();
  await begin('Download pre-filled data from the portal');
  await answerPan('AAATS1234F');
  await press('Start again');
  await heading('Log in to the portal');
  await press('Continue');
  await page.getByText('Blue lotus').waitFor();
  // Found by its id, because the label “Password” also belongs to the choice ticked in the next
  // step.
  const password = page.locator('#Login_Password');
  await page.getByLabel('Password', { exact: true }).check();
  // A wrong password first: the login screen must stay usable, so that the right one can follow
  // without starting over.
  await password.fill('guess');
  await press('Continue');
  await page.getByText('Wrong password.').waitFor();
  await password.fill(PASSWORD);
  await press('Continue');
  await heading('Your pre-filled data have arrived');
  await page.getByText('Shanti Education Trust').waitFor();
  await press('Continue');
  await heading('Who files the return?');
  await page.goBack();
  await heading('Your pre-filled data have arrived');

  // After the pre-filled data are closed, "Back" must not overwrite them with an empty record.
  await page.getByRole('link', { name: 'Home' }).first().click();
  await press('New return');
  await heading('New return');
  await page.goBack();
  await heading('Your returns');
  // The second step reaches the address of the closed data, which shows the home screen again.
  await page.goBack();
  await heading('Your returns');
});
