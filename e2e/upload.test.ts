/*
 * Checks what happens when a return is uploaded on a later day than the one on which it was
 * signed. A local portal and a program that is pointed at it are started for each test. `uploadOn`
 * sets the browser's clock, enters a complete return with the old date and asks for the upload;
 * the tests then take over today's date and read the news that it brings. The portal's `filed`
 * shows whether a return has really been sent.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import accumulation from '../scenarios/accumulation';
import updated from '../scenarios/added-interest';
import trust from '../scenarios/charitable-trust';
import { startPortal } from '../scenarios/portal/server';
import type { Answers } from '../scenarios/scenario';
import { asUser, toUpload } from './answers';
import { beginCompleteReturn } from './complete-return';
import { Program } from './program';

let program: Program;
let portal: Awaited<ReturnType<typeof startPortal>>;
let page: Page;
beforeEach(async () => {
  // The portal comes first, because the program is given its address when it is installed.
  portal = await startPortal('scenarios/imports/prefill-trust.json');
  program = await Program.install({ ITR7_DESK_PORTAL: portal.address });
  page = await program.start();
});
afterEach(async () => {
  portal.stop();
  await program.remove();
});

/**
 * A function, because `page` is replaced before each test and must be read when the region is
 * needed.
 */
const news = () => page.getByRole('region', { name: 'New with today’s date' });

/** Opens the upload on `day` with a return that was signed on `signedOn`. */
async function uploadOn(day: string, answers: Answers, signedOn: string) {
  // The clock is set before the return is begun, so that all steps see the same day. Without a
  // zone the string means local time, and noon lies far from both changes of date.
  await page.clock.install({ time: new Date(`${day}T12:00`) });
  await beginCompleteReturn(page, answers, signedOn);
  const { open, press } = asUser(page);
  await open('Check of the return');
  await press(/^There is nothing to enter/);
  await toUpload(page);
  await press('Upload the return');
}

test('a trust that uploads three days late reads that its accumulation is not exempt any more', async () => {
  const { press, arrive } = asUser(page);
  await uploadOn('2024-11-18', accumulation.answers, '2024-11-15');
  await page.getByText('Refund45,000').waitFor();
  // Leaving before the check has begun doesn't change the date of signing.
  const texts = '**/missing_error_keys.json*';
  // This handler neither answers nor passes on the request, so the check stays waiting for its
  // texts, and the upload button disabled, until the user goes back.
  await page.route(texts, () => {});
  await press('Enter today’s date');
  expect(await page.getByRole('button', { name: 'Upload the return' }).isDisabled()).toBe(true);
  await press('Back');
  await page.unroute(texts);
  await arrive('Check of the return');
  expect(await page.evaluate('formData.verification_Date')).toBe('2024-11-15');

  await toUpload(page);
  await press('Upload the return');
  await press('Enter today’s date');
  await news().getByText('Was its delay condoned?').waitFor();
  // The warning about the balance sheet was already shown, so it isn't among the new ones.
  expect(await news().getByRole('listitem').count()).toBe(2);
  // The first press after the new date has only brought up the news, and nothing is filed yet. The
  // second press sends the return, so the size goes from 0 to 1.
  expect(portal.filed.size).toBe(0);
  await press('Upload the return');
  await arrive('Verify the return');
  expect(portal.filed.size).toBe(1);
});

test('a return that the new date makes late is told its new section', async () => {
  // The spread comes first, so null replaces whatever section the scenario has.
  await uploadOn('2024-11-18', { ...trust.answers, IncomeTaxSec: null }, '2024-11-15');
  await asUser(page).press('Enter today’s date');
  await news().getByText('under section 139(4), no longer under section 139(1)').waitFor();
});

test('an updated return on which tax is due by the new date is not uploaded', async () => {
  const { press, arrive } = asUser(page);
  await uploadOn('2026-12-25', updated.answers, '2025-12-15');
  await press('Enter today’s date');
  await news().getByText('Tax on the updated return is still due.').waitFor();
  // Unlike the late trust above, this return can't be sent by pressing again: tax still due counts
  // as a mistake, and `filed` stays empty.
  await press('Upload the return');
  await page.getByText('The return has mistakes.').waitFor();
  await press('Back');
  await arrive('Check of the return');
  await page.getByRole('button', { name: 'Tax on the updated return is still due.' }).waitFor();
  expect(portal.filed.size).toBe(0);
});
