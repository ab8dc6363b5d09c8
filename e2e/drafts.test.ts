import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { beginReturn, hand } from './answers';
import { Program } from './program';

let program: Program;
beforeAll(async () => void (program = await Program.install()));
afterAll(() => program.remove());

const contents = (page: Page, title: string) => page.getByRole('link', { name: title, exact: true }).click();
const told = (page: Page, state: RegExp) => page.getByRole('status').filter({ hasText: state }).waitFor();
const name = (page: Page) => page.getByLabel('Name of the organisation');

test('answers outlive the program, and what it could not store is stored once it runs again', async () => {
  const page = await program.start();
  await beginReturn(page);
  await contents(page, 'General information');

  // Nobody leaves the page or asks for a save.
  await name(page).fill('Asha');
  await told(page, /^Not saved yet/);
  await told(page, /^Saved at/);
  await program.kill();
  await name(page).fill('Asha Trust');
  await hand(page).press('Save now');
  await told(page, /^Not saved: the program has stopped/);

  await program.start();
  await told(page, /^Saved at/);

  await program.kill();
  const next = await program.start();
  const { press, arrive } = hand(next);
  await press('Continue');
  await next.getByRole('button', { name: /^Edit: AAATA1234C/ }).click();
  await arrive('Schedules of the return');
  await contents(next, 'General information');
  expect(await name(next).inputValue()).toBe('Asha Trust');

  // Once the draft is deleted, no way leads back into the return.
  await next.getByRole('link', { name: 'Home' }).click();
  await next.getByRole('button', { name: /^Delete: AAATA1234C/ }).click();
  await press('Delete');
  await next.getByText('No return is stored on this machine yet').waitFor();
  await next.goBack();
  await arrive('Your returns');
});
