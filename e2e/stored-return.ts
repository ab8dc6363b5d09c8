import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { beginReturn, asUser } from './answers';
import { Program } from './program';

/**
 * The program for the tests of the file that imports this module. Before each test, one return is stored in the
 * program.
 */
export let program: Program;
/** The path of the stored return. */
export let file: string;
/** The content of the file of the stored return, as it is before each test. */
export let stored: Buffer;
beforeAll(async () => {
  program = await Program.install();
  const page = await program.start();
  await beginReturn(page);
  await contents(page, 'General information');
  await name(page).fill('Asha Samiti');
  await saveStateIs(page, /^Saved at/);
  await program.closePages();
  file = join(program.data, 'records', 'AAATA1234C_2024_itr7.draft');
  stored = await readFile(file);
});
beforeEach(() => writeFile(file, stored));
afterEach(() => program.closePages());
afterAll(() => program.remove());

export const contents = (page: Page, title: string) =>
  page.getByRole('link', { name: title, exact: true }).click();
export const saveStateIs = (page: Page, state: RegExp) =>
  page.locator('.save-state').filter({ hasText: state }).waitFor();
export const name = (page: Page) => page.getByLabel('Name of the organisation');
export const edit = (page: Page) => page.getByRole('button', { name: /^Edit: AAATA1234C/ }).click();
/** Goes from the first screen to the first page of the stored return. */
export async function reopen(page: Page) {
  await asUser(page).press('Continue');
  await edit(page);
  await asUser(page).arrive('Schedules of the return');
}
/** Begins a new return with the PAN of the stored one. The program then asks what to do with the stored return. */
export async function beginForItsPan(page: Page) {
  const { press, type } = asUser(page);
  await press('New return');
  await page.getByLabel('Begin with a PAN only').check();
  await press('Continue');
  await type({ PAN: 'AAATA1234C' });
  await press('Continue');
}

/**
 * Holds back requests to the addresses that match `requests`, until the returned function is called. Requests with the
 * HTTP method `passing` are sent at once.
 */
export async function hold(page: Page, requests: string, passing = '') {
  let letGo = () => {};
  const free = new Promise<void>((resolve) => (letGo = resolve));
  let tell = () => {};
  const isHeld = new Promise<void>((resolve) => (tell = resolve));
  await page.route(requests, async (route) => {
    if (route.request().method() !== passing) {
      tell();
      await free;
    }
    await route.continue();
  });
  return Object.assign(letGo, { isHeld });
}
