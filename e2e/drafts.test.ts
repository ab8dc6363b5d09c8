/*
 * Drives the program through a browser and checks what becomes of a draft when its page is left,
 * reloaded, saved, replaced on disk or deleted. A test typically starts the program, reaches a
 * return through `reopen` or `edit`, and answers through the helpers of `asUser`. It then compares
 * the screen, the page globals `formData` and `localFormData`, or the bytes of the draft file with
 * what it expects. Where the order of events matters, `hold` keeps back a request until the test
 * lets it go, and aborted routes stand for data that can't be loaded.
 */
import { mkdtemp, readdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { asUser, importDraft } from './answers';
import { storeDrafts } from './drafts';
import {
  beginForItsPan,
  contents,
  edit,
  file,
  hold,
  name,
  program,
  reopen,
  stored,
  saveStateIs,
} from './stored-return';

test('what still stands in its field counts, whether it is kept, left, saved or closed', async () => {
  const page = await program.start();
  const { press, arrive, type, choose } = asUser(page);
  // Labels are matched whole, because otherwise a short one such as “State” would also match
  // longer labels that contain it.
  const field = (label: string) => page.getByLabel(label, { exact: true });
  await reopen(page);
  await contents(page, 'General information');
  const accounts = page.getByRole('region', { name: 'Bank accounts in India' });
  await accounts.getByRole('button', { name: 'Add Details' }).click();
  await type({ 'IFSC code of the branch': 'HDFC0000001', 'Account number': '1234' });
  await choose({ 'Type of account': 'Savings account' });
  await press('Save');
  await accounts.getByText('HDFC Bank').waitFor();
  await accounts.getByRole('button', { name: 'Edit row 1' }).click();
  await field('IFSC code of the branch').fill('ICIC0000009');
  // Enter is pressed while the cursor is still in the field. The row must be stored with the new
  // code, and its bank must follow: HDFC0000001 gave HDFC Bank, ICIC0000009 gives ICICI Bank.
  await page.keyboard.press('Enter');
  await accounts.getByText('ICICI Bank').waitFor();

  await contents(page, 'Address and contact');
  await field('PIN code').fill('600001');
  // The page is left without leaving the field first. The PIN code must count all the same, and
  // 600001 must have set the state to Tamil Nadu by the time the page is open again.
  await page.goBack();
  await arrive('General information');
  await contents(page, 'Address and contact');
  expect(await field('State').inputValue()).toBe('Tamil Nadu');
  // The typed text is not yet one of the names as the form writes them. Saving from within the
  // field must still turn “goa” into the code 10, and the field later reads “Goa”.
  await field('State').fill('goa');
  await page.keyboard.press('Control+s');
  expect(await page.evaluate('localFormData.Address_StateCode')).toBe('10');
  // An incomplete PIN code doesn't clear the fields that depend on it.
  await field('PIN code').focus();
  // Takes 600001 to 60000, saves it in that state, completes it to 600001 again and leaves the
  // field. Goa was chosen by hand, so neither step may put Tamil Nadu back.
  for (const key of ['End', 'Backspace', 'Control+s', '1', 'Tab']) await page.keyboard.press(key);
  expect(await field('State').inputValue()).toBe('Goa');

  await contents(page, 'General information');
  // The reload comes while the field still has the focus, so the date must be read and stored on
  // the way out: day first, with the short year 04 becoming 2004.
  await field('Date of formation or incorporation').fill('7.6.04');
  await page.reload();
  await arrive('General information');
  expect(await field('Date of formation or incorporation').inputValue()).toBe('07/06/2004');
});

test('a file that a synchroniser put in the place of an open return is kept, and opens from the home screen', async () => {
  const page = await program.start();
  const save = async (answer: string, state: RegExp) => {
    await name(page).fill(answer);
    await page.keyboard.press('Control+s');
    await saveStateIs(page, state);
  };
  await reopen(page);
  await contents(page, 'General information');
  await save('Usha Samiti', /^Saved at/);
  // Changes the file behind the back of the open page. The page's next save is based on “Usha
  // Samiti”, which the file no longer holds, so it must be refused instead of overwriting the
  // file.
  await writeFile(file, stored);
  await save('Lost Samiti', /^Not saved: this return has been changed elsewhere/);
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  await asUser(page).arrive('Schedules of the return');
  await contents(page, 'General information');
  // “Asha Samiti” is the name in the file that was put there. Either of the other two names would
  // mean that the page had kept its own answers or had stored them over the file.
  expect(await name(page).inputValue()).toBe('Asha Samiti');
  await save('Usha Samiti', /^Saved at/);

  // If the save fails after the user has left the return, the page where he is now shows the message.
  await writeFile(file, stored);
  // The hold is set before the name is filled in, because the automatic save could otherwise send
  // its request first and fail while the return is still on the screen.
  const finishSaving = await hold(page, '**/saveDraft');
  await name(page).fill('Lost Samiti');
  await page.getByRole('link', { name: 'Home' }).click();
  await asUser(page).arrive('Your returns');
  // Let go only once the home screen is there, so that the refusal arrives after the return was
  // left.
  finishSaving();
  await page
    .getByRole('dialog', { name: 'Lost Samiti' })
    .getByText('Not saved: this return has been changed elsewhere')
    .waitFor();
});

test('a return that is only looked at is not stored anew', async () => {
  const page = await program.start();
  const { open, arrive, press } = asUser(page);
  // Returns the draft as it is on disk after the return was left, so that a comparison also covers
  // anything that leaving it would store.
  const home = async () => {
    await page.getByRole('link', { name: 'Home' }).click();
    await arrive('Your returns');
    return readFile(join(program.data, 'records', 'AAAAN4321K_2024_itr7.draft'), 'utf8');
  };
  const editIt = async () => {
    await page.getByRole('button', { name: /^Edit: AAAAN4321K/ }).click();
    await arrive('Schedules of the return');
  };
  await importDraft(page, 'scenarios/imports/draft-trust.json');
  const before = await home();
  await editIt();
  for (const title of ['General information', 'Taxes paid', 'Check of the return']) {
    await open(title);
    // This wait also ends at once where the text never appears, so the same loop serves pages that
    // don't check the return.
    await page.getByText('Checking the return').waitFor({ state: 'hidden' });
    await page.keyboard.press('Control+s');
  }
  await open('Taxes paid');
  await page.getByRole('button', { name: 'Edit row 1' }).click();
  await arrive('Tax payment');
  // Even an explicit save with a row open must not count as a change as long as nothing in the row
  // was altered.
  await page.keyboard.press('Control+s');
  await press('Cancel');
  await home();
  await editIt();
  // The two texts are compared before `expect` sees them, so a failure reports a plain false and
  // not two whole drafts.
  expect((await home()) === before).toBe(true);
});

test('nobody gives up a draft because its key is missing', async () => {
  await program.kill();
  const keys = (await readdir(program.data)).filter((name) => name.endsWith('.key'));
  // The folder lies inside the data folder, so the keys stay on the same file system. `rename`
  // fails across file systems.
  const away = await mkdtemp(join(program.data, 'away-'));
  // The keys are moved while the program is stopped, so the next start finds none of them in their
  // place.
  for (const key of keys) await rename(join(program.data, key), join(away, key));
  const page = await program.start();
  const { press } = asUser(page);
  await press('Continue');
  await beginForItsPan(page);
  await page.getByRole('dialog').getByText('The key of this draft is missing.').waitFor();

  await program.kill();
  for (const key of keys) await rename(join(away, key), join(program.data, key));
  // With the keys back the old draft must open again, which shows that the attempt to begin a new
  // return left it intact.
  await reopen(await program.start());
});

test('a new return takes the place of a stored one with its first answer, not before, and until it is deleted', async () => {
  const page = await program.start();
  const { press, arrive } = asUser(page);
  const goHome = async () => {
    await page.getByRole('link', { name: 'Home' }).click();
    await arrive('Your returns');
  };
  // Goes through “Start again” as far as the schedules but gives no answer, so up to here the
  // stored return must still be the one that counts.
  const beginAnew = async () => {
    await beginForItsPan(page);
    await press('Start again');
    await arrive('A new return');
    await press('Continue');
    await arrive('Schedules of the return');
  };
  const row = page.getByRole('row', { name: /AAATA1234C/ });
  await press('Continue');
  await beginAnew();
  await contents(page, 'General information');
  await arrive('General information');
  await goHome();
  // Visiting a page of the new return was not enough to replace the old one: its row still shows
  // “Asha”.
  await row.filter({ hasText: 'Asha' }).waitFor();

  await beginAnew();
  await contents(page, 'General information');
  await name(page).fill('Usha Trust');
  await goHome();
  await row.filter({ hasText: 'Usha Trust' }).waitFor();

  // After the new return is deleted, the previous one is restored.
  await row.getByRole('button', { name: /^Delete/ }).click();
  await page
    .getByRole('dialog')
    .getByText(/^The draft that it replaced, .+, comes back\.$/)
    .waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete', exact: true }).click();
  await row.filter({ hasText: 'Asha' }).waitFor();
  // The previous draft must come back byte for byte, not merely with the same name.
  expect(await readFile(file)).toEqual(stored);
});

test('a row that was open when its window closed does not count, and is offered again', async () => {
  const page = await program.start();
  const { press, arrive, answer } = asUser(page);
  const project = page.getByLabel('Name of the project or institution', { exact: true });
  await reopen(page);
  await contents(page, 'General information');
  await answer({ 'Does the organisation run projects or institutions?': 'Yes' });
  const projects = page.getByRole('region', { name: 'Projects or institutions run' });
  await projects.getByRole('button', { name: /^Add/ }).click();
  await project.fill('Scho');
  // Saves while the row is still open, so the draft holds an unfinished row when the page is left.
  await page.keyboard.press('Control+s');
  await saveStateIs(page, /^Saved at/);
  await page.goto(program.address);

  await reopen(page);
  // The unfinished row is kept apart from the answers: the list in `formData` stays empty,
  // although “Scho” is offered again below.
  expect(await page.evaluate('formData.ProjectOrInstDtls')).toEqual([]);
  await page.getByText('Not finished: Projects or institutions run, row 1.').waitFor();
  await press('Go on with this row');
  expect(await project.inputValue()).toBe('Scho');
  // A click on the link of the current page doesn't leave the page.
  await contents(page, 'General information');
  // While the row is being edited it is in `localFormData`. A length of 1 shows that the click
  // neither dropped the row nor added a second one.
  expect(await page.evaluate('localFormData.ProjectOrInstDtls.length')).toBe(1);
  await press('Cancel');
  await press('Leave without saving');
  await contents(page, 'Schedules of the return');
  await arrive('Schedules of the return');
  expect(await page.getByText('Not finished').count()).toBe(0);
});

// Each case gives a page, a list on it and a field of a new row. Only the page title goes into the
// name of the test.
test.each([
  ['Taxes paid', 'Advance tax and self-assessment tax', 'Amount paid'],
  ['General information', 'Registrations under other laws', 'Authority that registered or approved'],
])('a row of “%s” that was left, gone on with and dropped does not come back', async (title, list, field) => {
  const page = await program.start();
  const { press, arrive, open, type } = asUser(page);
  const openAnew = async () => {
    await page.getByRole('link', { name: 'Home' }).click();
    await edit(page);
    await arrive('Schedules of the return');
  };
  await reopen(page);
  await open(title);
  await page.getByRole('region', { name: list }).getByRole('button', { name: /^Add/ }).click();
  // An unusual value serves as a marker: the last line searches the whole of `formData` for it, so
  // it is found wherever a remnant of the row might be.
  await type({ [field]: '70707' });
  await openAnew();
  await press('Go on with this row');
  await press('Cancel');
  await press('Leave without saving');
  await openAnew();
  expect(await page.evaluate('JSON.stringify(formData).includes("70707")')).toBe(false);
});

test('a return that is being opened holds the screen, and whatever comes of it gives that free again', async () => {
  const page = await program.start();
  const { press, arrive } = asUser(page);
  const loading = page.getByRole('dialog', { name: 'Loading' });
  await press('Continue');
  await page.route('**/json/pages/**', (route) => route.abort());
  await edit(page);
  await page.getByText('This page could not be opened.').waitFor();
  await loading.waitFor({ state: 'hidden' });
  // The block is lifted before “Try again”, which would otherwise run into the same failed
  // request.
  await page.unroute('**/json/pages/**');
  await press('Try again');
  await arrive('Schedules of the return');
  await contents(page, 'General information');
  await name(page).fill('Asha Society');
  await page.getByRole('link', { name: 'Home' }).click();

  // Holding the answer keeps the return in the state of being opened, so that the dialog can be
  // observed before it closes.
  const letOpen = await hold(page, '**/getById/**');
  await edit(page);
  await loading.waitFor();
  letOpen();
  await arrive('Schedules of the return');
  await loading.waitFor({ state: 'hidden' });
  await contents(page, 'General information');
  expect(await name(page).inputValue()).toBe('Asha Society');

  await page.getByRole('link', { name: 'Home' }).click();
  // Here opening fails before the return is shown, so the user must stay on the home screen with
  // the dialog gone, and a second attempt must succeed.
  await page.route('**/itr7_all_constants.json*', (route) => route.abort());
  await edit(page);
  await page.getByText('A data file of the form is missing.').waitFor();
  await loading.waitFor({ state: 'hidden' });
  await arrive('Your returns');
  await page.unroute('**/itr7_all_constants.json*');
  await edit(page);
  await arrive('Schedules of the return');
});

test('answers that the form no longer has are told until their notice is closed', async () => {
  const page = await program.start();
  await asUser(page).press('Continue');
  // The script below uses this global directly and would throw if the page had not yet set it up.
  await page.waitForFunction('window.ServiceInvoker');
  const data = await page.evaluate<string>(
    `ServiceInvoker.component.encryptUsingAES256({ itrType: 'itr7', Bank_Gone: 5, answered: ['Bank_Gone'] })`,
  );
  // `storeDrafts` numbers the PANs from 0, so this single draft gets AAATS0000F, the one that
  // `reopen` looks for.
  await storeDrafts(page, ['Old Trust'], '2024', data);
  const notice = page.getByRole('dialog', { name: 'The form no longer has a place for some answers' });
  const reopen = async () => {
    await page.goto(new URL('/', page.url()).href);
    await asUser(page).press('Continue');
    await page.getByRole('button', { name: /^Edit: AAATS0000F/ }).click();
    await asUser(page).arrive('Schedules of the return');
  };
  await reopen();
  await notice.waitFor();
  // Saving with the notice still open must not use it up: it has to appear again after the next
  // opening.
  await page.keyboard.press('Control+s');
  await reopen();
  await notice.getByRole('button', { name: 'Close' }).click();
  await page.keyboard.press('Control+s');
  await saveStateIs(page, /^Saved at/);
  await reopen();
  await contents(page, 'General information');
  // `count` doesn't wait, so the test first moves on to another page. Otherwise it could count
  // before a notice had time to appear.
  await asUser(page).arrive('General information');
  expect(await notice.count()).toBe(0);
});
