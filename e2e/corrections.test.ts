/*
 * Checks how entries behave when they are corrected: emptied amounts, undo, pasted and dragged
 * text, and the lists of persons in Part A and Schedule K. All tests share one program and one
 * page with an imported draft, so they run in order and each finds what the ones before it have
 * saved. Within a page, localFormData holds the answers being edited and formData those of the
 * return, and some tests read them directly. Otherwise the tests look at the fields, mostly key by
 * key, because many rules concern the states in between.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import { asUser, importDraft } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;
// The draft comes without trustees in Schedule K, because a later test takes them over from Part A
// and needs an empty list. Console output is muted before the program is installed and started, so
// that this is covered too.
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  program = await Program.install();
  page = await program.start();
  const answers = { ...trust.answers, TrusteeManagerDuringPY: [], verification_Date: null };
  await importDraft(page, prepare(answers, stateOn(trust.today)).json);
});
afterAll(() => program.remove());

test('an amount that is emptied is nil, and once that is emptied the program proposes again', async () => {
  const { open, press } = asUser(page);
  await open('Income accumulated in earlier years');
  await page.locator('.page-body').getByRole('button', { name: 'Add' }).first().click();
  // Finds a field by the end of its id; the beginning is the same for all fields of this row.
  const field = (name: string) => page.locator(`[id="ScheduleI_${name}"]`);
  await field('AccumlatedYear').selectOption({ label: '2017-18' });
  await field('AmountAccumlated').fill('400000');
  await field('AccumulationPurpose').fill('A school');
  await field('AmountAppliedDuringYear').fill('250000');

  const left = field('AmountNotUtilized');
  // Six presses are enough for 1,50,000, which has six digits: a comma needs no press of its own.
  const [all, backspaces] = ['Control+a', Array<string>(6).fill('Backspace')];
  for (const [keys, shown, then] of [
    [[all, 'Delete'], '', '0'],
    [[all, 'Delete'], '', '1,50,000'],
    [['End', ...backspaces], '', '0'],
    [['End', 'Backspace', '3'], '3', '3'],
    [[all, 'Delete', '7', 'Backspace'], '', '0'],
    [[all, 'Delete', 'q', 'Backspace'], '', '1,50,000'],
    [['Home', ...backspaces.map(() => 'Delete')], '', '0'],
    [[all, 'Delete', 'Control+s', '3', '0'], '30', '30'],
    [[all, '0', 'Backspace'], '', '1,50,000'],
    [[all, 'Delete'], '', '0'],
  ] as const) {
    // The cases build on each other, each starting from the value that the last one left. Emptying
    // an amount such as 1,50,000 or 3 gives 0, and emptying a 0 gives the proposal again, which is
    // 4,00,000 less 2,50,000. What counts is the last amount in the field: a 7 typed and removed
    // leads to 0, whereas a q is no amount and changes nothing.
    await left.focus();
    for (const key of keys) await page.keyboard.press(key);
    expect(await left.inputValue()).toBe(shown);
    // The field stays empty while it has the focus; only leaving it decides between 0 and the
    // proposal.
    await page.keyboard.press('Tab');
    await expect.poll(() => left.inputValue()).toBe(then);
  }
  // The amount is now the user's own answer, so it doesn't change when an earlier field is corrected.
  await field('AmountAppliedDuringYear').fill('240000');
  await press('Add this row');
  const row = () => page.evaluate('localFormData.ScheduleI');
  // The balance follows the correction, 4,00,000 less 2,40,000, while the 0 from the last case
  // stays.
  expect(await row()).toMatchObject([{ ScheduleI_BalanceAmount: 160_000, ScheduleI_AmountNotUtilized: 0 }]);
});

test('Ctrl+Z gives back whole amounts, step by step, and nothing that the program has written over', async () => {
  const { open, press } = asUser(page);
  await open('Income accumulated in earlier years');
  await page.locator('.page-body').getByRole('button', { name: 'Add' }).first().click();
  const field = page.locator('[id="ScheduleI_AmountAccumlated"]');
  /** The values of the field after each press of a key, until the key changes nothing more. */
  const shownBy = async (key: string) => {
    // Collects values until two in a row are equal. The result leaves out the value at the start
    // and the repetition at the end.
    const shown = [await field.inputValue()];
    do {
      await page.keyboard.press(key);
      shown.push(await field.inputValue());
    } while (shown.at(-1) !== shown.at(-2));
    return shown.slice(1, -1);
  };
  await field.fill('386000');
  // Leaving the field and returning makes the formatted 3,86,000 the starting point for the undo
  // steps.
  await page.keyboard.press('Tab');
  await field.focus();
  await page.keyboard.press('End');
  const fewer = await shownBy('Backspace');
  expect(fewer).toEqual(['38,600', '3,860', '386', '38', '3', '']);
  // Undo runs through the same amounts backwards, from 3 up to 38,600 and then 3,86,000. The empty
  // value is left out, as it is where the undoing starts. Only six steps are compared, since undo
  // may reach further back.
  expect((await shownBy('Control+z')).slice(0, 6)).toEqual([...fewer.reverse().slice(1), '3,86,000']);
  await field.fill('386000');
  await page.keyboard.press('Home');
  await page.keyboard.press('ArrowRight');
  await page.keyboard.type('77');
  // The digits go in after the 3, and the commas move: 3,86,000 becomes 3,77,86,000.
  expect(await field.inputValue()).toBe('3,77,86,000');
  await page.keyboard.press('Control+z');
  // The cursor is still where it was.
  await page.keyboard.type('5');
  // Undo has taken back one 7 and left 37,86,000 with the cursor behind the remaining 7, so the 5
  // gives 3,75,86,000. A cursor that jumped to the end would give another amount.
  expect(await field.inputValue()).toBe('3,75,86,000');
  // Delete skips the comma and removes the digit after it.
  await page.keyboard.press('ArrowLeft');
  // The cursor stands before the 5. The first Delete removes it and leaves 37,86,000; the second
  // has a comma next to it and must take the 8, which leaves 3,76,000.
  await page.keyboard.press('Delete');
  await page.keyboard.press('Delete');
  expect(await field.inputValue()).toBe('3,76,000');

  // Text that is dragged to another field disappears from this one.
  const other = page.locator('[id="ScheduleI_AmountAppliedDuringYear"]');
  await page.keyboard.press('Control+a');
  await field.dragTo(other);
  expect([await field.inputValue(), await other.inputValue()]).toEqual(['', '3,76,000']);

  await field.fill('');
  await page.keyboard.type('1234.5');
  await page.keyboard.press('Tab');
  await field.focus();
  // On leaving the field the program rounds 1234.5 to 1,235. However often undo is pressed, the
  // typed text must not return, as it would differ from the amount that the program has taken.
  expect(await field.inputValue()).toBe('1,235');
  for (let i = 0; i < 9; i++) await page.keyboard.press('Control+z');
  expect(await field.inputValue()).toBe('1,235');
  // The row is given up, so that it doesn't become part of the return that the next tests use.
  await press('Cancel');
  await press('Leave without saving');
});

test('Ctrl+Z changes no field but that in focus, and Backspace empties what is no amount', async () => {
  await asUser(page).open('Application of income');
  const [one, other] = ['OtherThanCorpus_Capital', 'AmountPaidPY_Capital'].map((id) =>
    page.locator(`#${id}`),
  );
  // The first field gets its own undo steps, so that there is something which Ctrl+Z in the second
  // could wrongly take back.
  await one.focus();
  await page.keyboard.type('1500000');
  await page.keyboard.press('Tab');
  await other.focus();
  for (const key of ['Control+z', 'Control+z', '7', 'Control+z', 'Control+z', 'Control+y', 'Control+y'])
    await page.keyboard.press(key);
  // The first two undos find nothing to do in the empty field. After the 7, one undo removes it
  // and one redo restores it; the second of each has no effect.
  expect([await one.inputValue(), await other.inputValue()]).toEqual(['15,00,000', '7']);
  await one.focus();
  await page.keyboard.press('Control+a');
  // Inserts the text in one go, as a paste would, without a press for each character. It has 15
  // characters, and as it is no amount, Backspace must remove each of them, commas included.
  await page.keyboard.insertText('Salaries, 5,000');
  for (let i = 0; i < 15; i++) await page.keyboard.press('Backspace');
  expect(await one.inputValue()).toBe('');
});

test('Ctrl+Z gives back codes and dates as they stood, and puts no pieces of them together', async () => {
  await asUser(page).open('General information');
  const [lei, date] = ['LEIDtls_LEINumber', 'OrgFirmInfo_DateOFFormOrIncorp'].map((id) =>
    page.locator(`#${id}`),
  );
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await lei.fill('OLD');
  await press('Control+a');
  // The inserted code replaces OLD and is tidied at once: spaces go and letters become capitals.
  await page.keyboard.insertText(' 3358 00ab');
  expect(await lei.inputValue()).toBe('335800AB');
  // The first undo takes back the c, the second the whole insertion with its tidying. A mixture of
  // old and new characters must not appear.
  await press('c', 'Control+z', 'Control+z');
  expect(await lei.inputValue()).toBe('OLD');
  await date.fill('');
  await page.keyboard.type('04052001');
  // Each undo in the browser takes back everything that was typed in one go.
  while ((await date.inputValue()).length > 3) await press('Control+z');
  // The loop stops at three characters or fewer, which must be the day with its slash and not a
  // scrap of the date.
  expect(await date.inputValue()).toBe('04/');
  // The rest is added in another notation, so the field holds an unfinished mixture until Tab
  // turns it into 04/05/2001.
  await page.keyboard.insertText('5-2001');
  await press('Tab');
  await date.focus();
  expect(await date.inputValue()).toBe('04/05/2001');
  // Five undos are more than the one Backspace needs. The surplus must stop at the formatted date
  // and not reach the mixture typed before.
  await press('End', 'Backspace', ...Array<string>(5).fill('Control+z'));
  expect(await date.inputValue()).toBe('04/05/2001');
});

test('Ctrl+Z brings back the address over which lines were pasted, and a word stays when it is dragged', async () => {
  const { open, answer } = asUser(page);
  await open('General information');
  // The fields for the representative belong to this answer, so it comes before they are filled.
  await answer({ 'Is the return furnished by a representative assessee?': 'Yes' });
  const [address, name] = ['RepAddress', 'RepName'].map((id) => page.locator(`#AssesseeRep_${id}`));
  /** The values of the field after each key. */
  const shownBy = async (...keys: string[]) => {
    const shown: string[] = [];
    for (const key of keys) {
      await page.keyboard.press(key);
      shown.push(await address.inputValue());
    }
    return shown;
  };
  // The two spaces are deliberate: leaving the field reduces them to one, so the text before the
  // paste is one that the program has formatted.
  await address.fill('4  Old Street');
  await page.keyboard.press('Tab');
  await address.focus();
  await page.keyboard.press('Control+a');
  // Without this permission the browser may refuse to let the script in the page write to the
  // clipboard.
  await page.context().grantPermissions(['clipboard-write']);
  await page.evaluate(() => navigator.clipboard.writeText('12 MG Road\nCamp\n Pune'));
  await page.keyboard.press('Control+v');
  // Line breaks become spaces, and the break together with the space before Pune becomes a single
  // one.
  const [before, now] = ['4 Old Street', '12 MG Road Camp Pune'];
  // Undo goes back no further than to the text that the program has formatted.
  expect(await shownBy('Control+z', 'Control+z', 'Control+y')).toEqual([before, before, now]);

  await name.fill('Leela  Menon');
  await page.keyboard.press('Tab');
  // The double click selects the word under it, Leela, and the drag drops it beyond the end of the
  // text. The word must neither vanish nor be doubled.
  await name.dblclick({ position: { x: 20, y: 15 } });
  await name.dragTo(name, { sourcePosition: { x: 20, y: 15 }, targetPosition: { x: 200, y: 15 } });
  // The space that stood between the names is now at the edge, and trimming leaves it out of the
  // comparison.
  expect((await name.inputValue()).trim()).toBe('MenonLeela');
});

test('a script that has a question judged anew gives no answer to it', async () => {
  const { open, answer } = asUser(page);
  await open('Tax on total income');
  await answer({ 'At any time in the previous year: an asset outside India': 'Yes' });
  const choices = page.locator('[formcontrolname=AssetOutsideIndiaFlg]');
  // Sends a change event to every choice, also to those that aren't selected, while the selection
  // stays as it is. A handler that took each event for an answer would replace the Yes with the
  // last choice.
  await choices.evaluateAll((all) => all.forEach((choice) => choice.dispatchEvent(new Event('change'))));
  expect(await page.evaluate('localFormData.AssetOutsideIndiaFlg')).toBe('Y');
});

test('Schedule K begins with the persons of Part A, and tells who is named in only one of the two', async () => {
  const { open, press, type, arrive } = asUser(page);
  const take = page.getByRole('button', { name: 'Take over the persons of Part A' });
  const trustees = page.getByRole('region', { name: /^Trustees and managers/ });
  // The address is only a default, because the answers of the caller come after it and would
  // replace it.
  const add = async (answers: Record<string, string>) => {
    await trustees.getByRole('button', { name: /^Add/ }).click();
    await type({ Address: 'Pune', ...answers });
    await press('Add this row');
  };
  await open('Persons connected with the organisation');
  // Works the button by keyboard. Afterwards the focus must be on the first row taken over, so
  // that a user without a mouse can go on from there.
  await take.press('Enter');
  await page
    .locator(':focus')
    .and(trustees.getByRole('button', { name: 'Edit row 1' }))
    .waitFor();
  expect(await page.getByText(/^Named only in/).count()).toBe(0);
  // Part A names her with another PAN, so this counts as a different person despite the same name.
  // The next row has no PAN and is matched by name, regardless of capitals and double spaces;
  // hence the message names only one person.
  await add({ Name: 'Meera Joshi', PAN: 'AAAPJ9999K' });
  await add({ Name: 'meera  joshi' });
  await page.getByText('Named only in Schedule K: Meera Joshi.', { exact: true }).waitFor();
  await trustees.getByRole('button', { name: 'Delete row 1' }).click();
  await trustees.getByRole('button', { name: 'Delete row 2' }).click();
  // With the matching rows deleted, the same name appears on both sides, once for each PAN.
  await page.getByText('Named only in Part A: Meera Joshi. Named only in Schedule K: Meera Joshi.').waitFor();
  // Taking over is offered no longer once Schedule K has rows of its own.
  expect(await take.count()).toBe(0);
  await press('Save and continue');
  await arrive('Voluntary contributions');
  await open('Check of the return');
  await page.getByText('Part A does not name this person.').waitFor();
});

test('Part A changes no row of Schedule K, and adds none', async () => {
  const { open, press, type, choose, answer } = asUser(page);
  const persons = page.getByRole('region', { name: /^Founders, those who govern/ });
  const change = (name: string | RegExp) => persons.getByRole('button', { name }).first().click();
  // The answers being edited take precedence over the saved ones, so the list is current on any
  // page, whether or not that page edits it.
  const inScheduleK = () => page.evaluate('({ ...formData, ...localFormData }).TrusteeManagerDuringPY');
  await open('Persons connected with the organisation');
  await page
    .getByRole('region', { name: /^Trustees and managers/ })
    .getByRole('button', { name: /^Add/ })
    .click();
  // Part A contains the same person with a shorter address and without an Aadhaar number.
  await type({ Name: 'Meera Joshi', PAN: 'AAAPJ1234F', 'Aadhaar number': '234567890124' });
  await type({ Address: 'Flat 4, 12 Station Road, Pune 411005' });
  await press('Add this row');
  await press('Save and continue');
  // Taken after saving, and with the rows that the test before has left. Every later comparison is
  // with this whole list, so a changed field counts as much as an added row.
  const before = await inScheduleK();

  await open('Founders, trustees and contributors');
  // The first attempt opens the same person in Part A, changes a number and gives it up. Neither
  // the opening nor the cancelling may carry the shorter address over to Schedule K.
  await change('Edit row 1');
  await type({ 'Mobile number': '9' });
  await press('Cancel');
  await press('Leave without saving');
  expect(await inScheduleK()).toEqual(before);
  await change('Delete row 1');
  // Deleting and restoring the row must not touch its counterpart either.
  await press('Undo');
  expect(await inScheduleK()).toEqual(before);
  await change(/^Add/);
  await type({ Name: 'Asha Kulkarni', Address: 'Pune', 'Unique identification number': 'AAAPK1234L' });
  await choose({ Relation: 'Trustee' });
  await answer({ 'Is the person resident in India?': 'Yes' });
  await press('Add this row');
  await press('Save and continue');
  // This time Part A is saved with a new trustee, and even so Schedule K gets no row for her.
  expect(await inScheduleK()).toEqual(before);
});
