/*
 * Checks who may have a stored return open, and what is kept when a page is reloaded, closed,
 * broken down or cut off from the program. The tests use the program, the file and the helpers of
 * `stored-return`, and play several users with tabs of one browser context or with separate
 * contexts. A return is open in one window at a time: others are refused until that window closes
 * it, goes away or the program is started anew. Slow disks, slow loading and lost connections are
 * brought about by holding requests and by switching a context offline.
 */
import { writeFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { asUser } from './answers';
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

test('a reload comes back to its page and row, but to no other return than the one that was open', async () => {
  const page = await program.start();
  const { press, arrive, type } = asUser(page);
  const number = page.getByLabel('Account number');
  const accounts = page.getByRole('region', { name: 'Bank accounts in India' });
  await reopen(page);
  await contents(page, 'General information');
  await accounts.getByRole('button', { name: 'Add Details' }).click();
  await type({ 'IFSC code of the branch': 'HDFC0000001', 'Account number': '1234' });
  // The row has not been saved yet, so its number can only come back if the reload keeps
  // unfinished entries too. Further down the same is tried with a saved row, whose 1234 has become
  // 5678.
  await page.reload();
  await arrive('Bank account');
  expect(await number.inputValue()).toBe('1234');
  await page.getByLabel('Type of account').selectOption({ label: 'Savings account' });
  await press('Save');
  await accounts.getByRole('button', { name: 'Edit row 1' }).click();
  await number.fill('5678');
  await page.reload();
  await arrive('Bank account');
  expect(await number.inputValue()).toBe('5678');

  // A duplicated tab gets a copy of the session data that this tab would use after a reload.
  const copied = page.context().waitForEvent('page');
  // `void` drops the window that `open` returns, so that `evaluate` doesn't try to hand it back to
  // the test.
  await page.evaluate('void open(location.href)');
  const other = await copied;
  await other.getByText('This return is open in another window.').waitFor();
  await asUser(other).arrive('Your returns');
  await other.close();

  // A new return is stored only with its first answer. The stored draft is the one that the user wants to replace.
  await page.getByRole('link', { name: 'Home' }).click();
  await beginForItsPan(page);
  await press('Start again');
  await arrive('A new return');
  await page.reload();
  await page.getByText('No return is open here.').waitFor();

  await edit(page);
  await arrive('Schedules of the return');
  // Without its last nine bytes the record can't be read. The reload must then end at the list
  // with a message, not at a broken return.
  await writeFile(file, stored.subarray(0, -9));
  await page.reload();
  await page.getByText('This record could not be opened.').waitFor();
  await arrive('Your returns');
});

test('a return opens with its last answers, in one window, and from wherever the list is shown', async () => {
  const page = await program.start();
  const { press, arrive } = asUser(page);
  await reopen(page);
  await contents(page, 'General information');

  // The disk is slow. A page that the user has left accepts no more answers.
  const finishSaving = await hold(page, '**/saveDraft');
  await name(page).fill('Asha');
  await page.getByRole('link', { name: 'Home' }).click();
  await edit(page);
  finishSaving();
  await arrive('Schedules of the return');
  await contents(page, 'General information');
  expect(await name(page).inputValue()).toBe('Asha');
  // Only the next page is preloaded, so others take time to load.
  const finishLoading = await hold(page, '**/json/pages/**');
  await contents(page, 'Check of the return');
  // While the next page loads, the old one is inert: still visible, but closed to clicks and
  // typing.
  await page.locator('.return-page[inert]').waitFor();
  finishLoading();
  await arrive('Check of the return');

  // A tab of the same context shares cookies and storage with the first, and must be refused even
  // so.
  const other = await page.context().newPage();
  await other.goto(program.address);
  await asUser(other).press('Continue');
  await edit(other);
  await other.getByText('This return is open in another window.').waitFor();

  // "Back" leads to a page of a return that was closed for a new one.
  await page.getByRole('link', { name: 'Home' }).click();
  await press('New return');
  await arrive('New return');
  // The first window has gone on to a new return, so the stored one is free and the other tab gets
  // it.
  await edit(other);
  await asUser(other).arrive('Schedules of the return');
  await other.close();
  await page.goBack();
  await page.goBack();
  await arrive('Your returns');
  await edit(page);
  await arrive('Schedules of the return');
});

test('eight tabs work side by side, and one that is closed or breaks down frees its return', async () => {
  const page = await program.start();
  await reopen(page);
  const openTab = async () => {
    const tab = await page.context().newPage();
    await tab.goto(program.address);
    await asUser(tab).press('Continue');
    await edit(tab);
    // This message disappears after a few seconds, before the other tabs may be ready.
    await tab.getByText('This return is open in another window.').waitFor();
    return tab;
  };
  // Seven tabs and the first page make eight. They are opened at the same time, and each must be
  // refused while the first page has the return.
  const tabs = await Promise.all(Array.from({ length: 7 }, openTab));

  // Closing the page frees the return for the second tab, and the crash of the second frees it for
  // the third.
  await page.close();
  const [second, third] = tabs as [Page, Page];
  await edit(second);
  await asUser(second).arrive('Schedules of the return');
  const brokenDown = second.waitForEvent('crash');
  // The crash makes this navigation fail, so its error is caught here. The test waits for the
  // crash event instead, for which it began to listen one line earlier.
  second.goto('chrome://crash').catch(() => {});
  await brokenDown;
  await edit(third);
  await asUser(third).arrive('Schedules of the return');
});

test('two browsers have a return one after the other, and a killed one or a new run locks nobody out', async () => {
  const enter = async (page: Page) => {
    // Goes to the root of whatever address the page has, so it works with each run of the program.
    await page.goto(new URL('/', page.url()).href);
    await asUser(page).press('Continue');
    await edit(page);
  };
  const opened = (page: Page) => asUser(page).arrive('Schedules of the return');
  const refused = (page: Page) => page.getByText('This return is open in another window.').waitFor();
  // Each start gives a page with a context of its own, so closing the first context below leaves
  // the second untouched.
  const [first, second] = [await program.start(), await program.start()];
  await enter(first);
  await opened(first);
  await enter(second);
  await refused(second);
  await first.context().close();
  await enter(second);
  await opened(second);

  // Before this page knows of the new run, another browser opens the return.
  await contents(second, 'General information');
  const openElsewhere = async () => {
    // Offline comes before the kill, so that the second browser can't notice the new run and claim
    // its return before the other one has opened it.
    await second.context().setOffline(true);
    await program.kill();
    const other = await program.start();
    await enter(other);
    await opened(other);
    return other;
  };
  const hearAgain = async () => {
    await second.context().setOffline(false);
    // The page shows a dialog while it is cut off. Typing can go on only once that has gone.
    await second.getByRole('alertdialog').waitFor({ state: 'hidden' });
  };
  // The third browser has the return open but changes nothing. The second may not save while it is
  // open, and its "Second Trust" is stored as soon as the third has closed.
  const third = await openElsewhere();
  await hearAgain();
  await name(second).fill('Second Trust');
  await saveStateIs(second, /^Not saved: another window has opened this return/);
  // The home screen shows "Not saved" until the other window has closed the return without changing it.
  await second.getByRole('link', { name: 'Home' }).click();
  const notSaved = second.getByText(/^Not saved:/);
  await notSaved.waitFor();
  await third.context().close();
  await notSaved.waitFor({ state: 'hidden' });
  await second.getByRole('row', { name: /Second Trust/ }).waitFor();
  await second.goBack();

  const fourth = await openElsewhere();
  await contents(fourth, 'General information');
  await name(fourth).fill('Third Trust');
  await saveStateIs(fourth, /^Saved at/);
  // Closed before the second browser is back online, so this time the return is free but no longer
  // the same. That is why the message speaks of a change, not of another window.
  await fourth.context().close();
  await hearAgain();
  await name(second).fill('Lost Trust');
  await saveStateIs(second, /^Not saved: this return has been changed elsewhere/);
  await second.getByRole('link', { name: 'Home' }).click();
  // Opening the return again takes what is stored: "Third Trust" stays, and "Lost Trust", which
  // was never saved, is given up.
  await edit(second);
  await opened(second);
  await notSaved.waitFor({ state: 'hidden' });
  await contents(second, 'General information');
  expect(await name(second).inputValue()).toBe('Third Trust');
});
