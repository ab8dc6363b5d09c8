/*
 * Takes a return through its life with a test portal: filing after a login, verification, a later
 * change, and a revised return whose answer is lost. The portal starts first, because the program
 * is installed with its address. Program, portal and page are shared by the tests, which restart
 * the program and put the new page in the place of the old one. The keys of `portal.filed` are the
 * acknowledgement numbers, so its size shows whether a return was filed twice. The last test
 * checks which hosts and scripts the screens admit.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { OTP, PASSWORD } from '../scenarios/portal/portal';
import { startPortal } from '../scenarios/portal/server';
import { asUser, toUpload } from './answers';
import { beginCompleteReturn } from './complete-return';
import { Program } from './program';

let program: Program;
let portal: Awaited<ReturnType<typeof startPortal>>;
let page: Page;
beforeAll(async () => {
  portal = await startPortal('scenarios/imports/prefill-trust.json');
  program = await Program.install({ ITR7_DESK_PORTAL: portal.address });
  page = await program.start();
});
afterAll(async () => {
  portal.stop();
  await program.remove();
});

/**
 * Reads `page` at the time of the call, so it keeps working after a test has put another page in
 * its place.
 */
const open = (name: string) => page.getByRole('navigation').getByRole('link', { name }).click();

/** Tests on one return from its first filing on; each continues where the previous one ended, so they run in order. */
describe('a return', { shuffle: false }, () => {
  test('a return is filed after a login, once, and the home screen knows it after a restart', async () => {
    await beginCompleteReturn(page);
    const { press, arrive } = asUser(page);
    // The user changes an answer, so that the draft is stored.
    await open('Address and contact');
    await asUser(page).type({ 'Area or locality': 'Camp' });
    await open('Check of the return');
    const done = page.getByRole('navigation').getByTitle('Done');
    // Counted beforehand, because other schedules may be done already. Only the increase shows
    // that the button had an effect.
    const before = await done.count();
    await press(/^There is nothing to enter/);
    await expect.poll(() => done.count()).toBeGreaterThan(before);
    // All data that the page sends, except for the login itself.
    const sent: string[] = [];
    page.on('request', (request) => {
      // The login is left out since it has to carry the password and the code. Every other address
      // and body is collected and searched for both at the end.
      if (!request.url().endsWith('/login')) sent.push(request.url(), request.postData() ?? '');
    });
    await press('File it on the portal');

    await arrive('Log in to the portal');
    await press('Continue');
    await page.getByRole('radio', { name: 'Password' }).check();
    await page.locator('#Login_Password').fill(PASSWORD);
    await page.getByLabel('OTP on mobile number registered with Aadhaar').check();
    await press('Continue');
    await arrive('Log in with an OTP');
    await page.getByLabel(/I agree/).check();
    await press('Continue');
    // A complete code is distributed from the first box on, whichever box it is pasted into.
    await page.getByLabel('Digit 3 of 6').fill('186207');
    await press('Continue');
    await page.getByText('Wrong password.').waitFor();
    // The first box already has the focus, and its digit is still replaced.
    await page.getByLabel('Digit 1 of 6').click();
    // The digits go to whichever box has the focus, so this also relies on the focus moving on
    // from box to box.
    await page.keyboard.type(OTP);
    await press('Continue');
    await arrive('Upload the return');
    // The return was signed long ago, so fee and interest have grown since.
    await press('Upload the return');
    await press('Enter today’s date');
    await page.getByText(new Date().toLocaleDateString('en-GB')).waitFor();
    // The program stops while the portal answers. The acknowledgement number is shown, and is stored once the program
    // is running again.
    await page.route('**/returns', async (route) => {
      // The request has already left the page when the program is stopped, and only then goes on
      // to the portal. The acknowledgement thus arrives when nothing is there to store it.
      await program.kill();
      await route.continue();
    });
    // The second click must not send the return again, which the size of `portal.filed` confirms
    // below.
    await page.getByRole('button', { name: 'Upload the return' }).dblclick();
    await page.getByText(/^The portal has the return under the number/).waitFor();
    // Starting the program opens a page of its own. It is closed because the test goes on in the
    // old page, which still holds the acknowledgement.
    await (await program.start()).close();
    await press('Close');
    await press('Try again');

    await arrive('Verify the return');
    // Neither the double click nor “Try again” may have led to a second filing: the latter only
    // has to store the number.
    expect(portal.filed.size).toBe(1);
    await page.getByLabel('Send a signed ITR-V by post').check();
    await press('Continue');
    await arrive('Verify with a signed ITR-V');
    // The download is awaited from before the click, since its event could otherwise pass
    // unnoticed.
    const [itrV] = await Promise.all([page.waitForEvent('download'), press('Save the ITR-V')]);
    expect(itrV.suggestedFilename()).toBe(`Pdf_${[...portal.filed.keys()][0]}.pdf`);
    // The user can still choose another way to verify the return.
    await press('Back');
    await page.getByLabel('Verify it later').check();
    await press('Continue');
    await arrive('Verify later');
    expect(portal.filed.size).toBe(1);

    await page.getByRole('link', { name: 'Home' }).first().click();
    await arrive('Your returns');
    // Adds what the page itself keeps, in its form data and both storages, to what it has sent.
    sent.push(await page.evaluate(() => JSON.stringify([window.formData, localStorage, sessionStorage])));
    // Comparing the matching texts with an empty list, instead of counting them, makes a failure
    // show where the secret turned up.
    expect(sent.filter((text) => text.includes(OTP) || text.includes(PASSWORD))).toEqual([]);
    await program.kill();
    await program.closePages();
    page = await program.start();
    await asUser(page).press('Continue');
    await page.getByText(/^To be verified by/).waitFor();
  });

  test('a return that has changed since is not called filed', async () => {
    await page.getByRole('button', { name: /^Edit/ }).click();
    await open('Check of the return');
    await page.getByText('It is still to be verified').waitFor();
    const [onPaper] = await Promise.all([
      page.waitForRequest('**/download/preview'),
      asUser(page).press('Save as PDF'),
    ]);
    // The PDF of an unchanged return carries the acknowledgement number, so the page has to send
    // that number along with the request.
    expect(onPaper.postDataJSON().filed).toContain([...portal.filed.keys()][0]);
    // As long as the return is the one that was filed, it must not be offered for filing again.
    expect(await page.getByRole('button', { name: 'File it on the portal' }).count()).toBe(0);
    const { press, arrive, type } = asUser(page);
    await press('Verify the return');
    await page.getByLabel('Verify it now, on the website of the portal').check();
    await press('Continue');
    await press('I have verified it');
    await arrive('The return is verified');
    await page.getByRole('link', { name: 'Home' }).first().click();
    await page.getByText('Filed', { exact: true }).waitFor();
    await page.getByRole('button', { name: /^Delete/ }).click();
    await page.getByRole('dialog').getByText('The portal has this return under the number').waitFor();
    await press('Cancel');

    // Typing something and undoing it is no change, and a verified return stays verified.
    await page.getByRole('button', { name: /^Edit/ }).click();
    await open('Address and contact');
    await type({ 'Area or locality': 'Camps' });
    // Back to “Camp”, the value that was filed. The state must therefore depend on the content of
    // the return and not on whether a field was touched.
    await type({ 'Area or locality': 'Camp' });
    await page.getByRole('link', { name: 'Home' }).first().click();
    await page.getByText('Filed', { exact: true }).waitFor();

    await page.getByRole('button', { name: /^Edit/ }).click();
    await open('Address and contact');
    // This is a lasting change: the filed version stays verified, while the draft on the screen
    // counts as not filed.
    await type({ 'Area or locality': 'Deccan' });
    await open('Check of the return');
    const told = /^An earlier version went to the portal .* and is verified\. This one was not filed\.$/;
    await page.getByText(told).waitFor();
    // The portal returns the acknowledgement only after a login.
    await press('Save the acknowledgement');
    await page.getByRole('button', { name: 'Log in again' }).waitFor();
    await page.getByText('File changes as a revised return').waitFor();
    await page.getByText('a return for this year was filed already').waitFor();
    // A changed return can't simply be filed once more, because the year already has one. It has
    // to become a revised return first, as the next test does.
    expect(await page.getByRole('button', { name: 'File it on the portal' }).count()).toBe(0);
    await page.getByRole('link', { name: 'Home' }).first().click();
    await page.getByText(told).waitFor();
  });

  test('a revised return names the first one, and is filed once although its answer is lost and a day goes by', async () => {
    const { answer, type } = asUser(page);
    // Keys come in the order in which they were added, so this is the number of the original
    // filing even after a second one has joined it.
    const [first] = portal.filed.keys();
    await page.getByRole('button', { name: /^Edit/ }).click();
    await open('General information');
    await answer({ 'Under which section is this return filed?': 'Section 139(5): revised return' });
    const number = page.getByLabel('Acknowledgement number of the first return');
    // Choosing the section fills in the number and the date of the first filing. The poll allows
    // for the moment this takes.
    await expect.poll(() => number.inputValue()).toBe(first);
    expect(await page.getByLabel('Date on which the first return of the year was filed').inputValue()).toBe(
      new Date().toLocaleDateString('en-GB'),
    );
    // A number other than the portal's must be pointed out. The right one is put back before the
    // return is filed.
    await type({ 'Acknowledgement number of the first return': '123456789010724' });
    await page.getByText(/has filed the first return under another number/).waitFor();
    // Returns of this assessment year could be revised until 31 December 2024.
    await type({
      'Acknowledgement number of the first return': first,
      'Date on which the first return of the year was filed': '30/10/2024',
    });
    await open('Check of the return');

    // Used for both attempts, each with a login of its own. The acknowledgement saved on the way
    // is that of the first return.
    const file = async () => {
      await toUpload(page);
      const { press } = asUser(page);
      await Promise.all([page.waitForEvent('download'), press('Save the acknowledgement')]);
      await press('Upload the return');
    };
    // The connection breaks after the upload.
    await page.route('**/returns', async (route) => {
      // `fetch` delivers the return to the portal, and `abort` then withholds the answer from the
      // page. The return is filed, but the page can't know it.
      await route.fetch();
      await route.abort();
    });
    await file();
    await page.getByText(/^The portal has not answered/).waitFor();
    // The first return and the revised one: the portal has it although the page reports no answer.
    expect(portal.filed.size).toBe(2);
    await program.kill();
    await page.close();
    // The route that cuts the connection belonged to the closed page, so the next upload gets
    // through.
    page = await program.start();
    // Sets the clock of the page 86,400,000 milliseconds ahead, which is one day. The second
    // attempt thus falls on another date than the first.
    await page.clock.install({ time: Date.now() + 24 * 60 * 60 * 1000 });
    await asUser(page).press('Continue');
    const waits = page.getByText(/^Sent on .*: the portal has not answered$/);
    await waits.waitFor();
    await page.getByRole('button', { name: /^Edit/ }).click();
    await open('Check of the return');
    await page.getByText(/^The portal has not answered/).waitFor();
    // Meanwhile the user goes to the home screen with the "Back" button of the browser.
    await page.route('**/returns', async (route) => {
      // `pushState` alone raises no `popstate`, so the event is sent by hand to make the program
      // change its screen. No document is loaded, and the upload stays under way.
      await page.evaluate(() => {
        history.pushState(null, '', '/offline/index_page');
        dispatchEvent(new PopStateEvent('popstate'));
      });
      // The request goes on only when the home screen is there, so the answer has to find the user
      // outside the return.
      await waits.waitFor();
      await route.continue();
    });
    await file();
    await page.getByRole('heading', { name: 'Answer of the portal: Shanti Education Trust' }).waitFor();
    await page.getByText(/^To be verified by/).waitFor();
    // Still two: the repeated upload must lead to the return that the portal already had, not to a
    // third one, even though it was sent a day later.
    expect(portal.filed.size).toBe(2);
  });
});

test('the screens reach the portal but no other host, and run no script that has come in from outside', async () => {
  const other = await startPortal('scenarios/imports/prefill-trust.json');
  // In this mode a request that gets through yields true even without permission from the other
  // host, and one that is blocked yields false.
  const isReached = (address: string) =>
    page.evaluate(
      (address) =>
        fetch(address, { method: 'HEAD', mode: 'no-cors' }).then(
          () => true,
          () => false,
        ),
      address,
    );
  // Both portals are running, so the different results come from what the page may reach and not
  // from a server that is down.
  expect([await isReached(portal.address), await isReached(other.address)]).toEqual([true, false]);
  other.stop();
  await page.evaluate(() => {
    const script = document.createElement('script');
    // The script carries a nonce that is not the program's own, so having one at all must not be
    // enough for it to run.
    script.nonce = 'of-the-program';
    script.text = 'document.title = "theirs"';
    document.body.append(script);
  });
  // An inline script runs as soon as it is added to the document, so the title would have changed
  // by now.
  expect(await page.title()).not.toBe('theirs');
  const refused: string[] = [];
  // `push` returns the new length, so messages from several polls add up. Exactly two are
  // expected, one for the blocked request and one for the script, so an error left over from an
  // earlier test would also make this fail.
  await expect.poll(() => refused.push(...program.takeErrors())).toBe(2);
  expect(refused).toEqual([expect.stringContaining(other.address), expect.stringContaining('inline script')]);
});
