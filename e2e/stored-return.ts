import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { beginReturn, asUser } from './answers';
import { Program } from './program';

/** The program of the test file that imports this. Each of its tests begins with one return alone: */
export let program: Program;
/** where that is stored, */
export let file: string;
/** and what stands there. */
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
/** From the first screen to the first page of the stored return. */
export async function reopen(page: Page) {
  await asUser(page).press('Continue');
  await edit(page);
  await asUser(page).arrive('Schedules of the return');
}
/** From the home screen to what is said of the stored return when another is begun for its PAN. */
export async function beginForItsPan(page: Page) {
  const { press, type } = asUser(page);
  await press('New return');
  await page.getByLabel('Begin with a PAN only').check();
  await press('Continue');
  await type({ PAN: 'AAATA1234C' });
  await press('Continue');
}

/** Keeps requests waiting until they are let go; those of one method may pass. */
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
