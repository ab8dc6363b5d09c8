import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { PASSWORD } from '../scenarios/portal/portal';

/** Waits for the screen with this title; the name of its schedule may precede the title. */
const arrive = (page: Page, title: string) =>
  page
    .getByRole('heading', { level: 1, name: title, exact: true })
    .or(page.getByRole('heading', { level: 1, name: `: ${title}` }))
    .waitFor();

/** Actions of a user on a page; fields and buttons are found by their visible labels. */
export const asUser = (page: Page) => ({
  async type(answers: Record<string, string>) {
    for (const [label, value] of Object.entries(answers))
      await page.getByLabel(label, { exact: true }).fill(value);
  },
  async choose(answers: Record<string, string>) {
    for (const [label, option] of Object.entries(answers)) {
      const list = page.getByLabel(label, { exact: true });
      // Short lists are plain select boxes; in long ones the user searches by typing.
      if (await list.evaluate((element) => element.tagName === 'SELECT')) {
        await list.selectOption({ label: option });
      } else {
        await list.fill(option);
        // The displayed option has an invisible character between “)” and “(” of a section number, to prevent a line
        // break there.
        const drawn = option.replaceAll(')(', ')\u2060(');
        await page.getByRole('option', { name: drawn, exact: true }).click();
      }
    }
  },
  async answer(answers: Record<string, string>) {
    for (const [question, answer] of Object.entries(answers))
      await page.getByRole('radiogroup', { name: question }).getByLabel(answer, { exact: true }).check();
  },
  press: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click(),
  arrive: (title: string) => arrive(page, title),
  /** Opens pages from the table of contents, one after the other. */
  async open(...titles: string[]) {
    for (const title of titles) {
      // The name of the link is compared only by its beginning, because "Done" may follow the title.
      const name = new RegExp(`^${title}`);
      await page.getByRole('navigation').getByRole('link', { name }).click();
      await arrive(page, title);
    }
  },
});

/** Switches to another window and back; `meanwhile` runs while the other window has the focus. */
export async function lookElsewhere(page: Page, meanwhile = async () => {}) {
  const other = await page.context().newPage();
  const browser = await page.context().newCDPSession(page);
  // Pages under automation are always treated as focused, unless this emulation is turned off.
  const pretendFocus = (enabled: boolean) => browser.send('Emulation.setFocusEmulationEnabled', { enabled });
  await pretendFocus(false);
  expect(await page.evaluate(() => document.hasFocus())).toBe(false);
  await meanwhile();
  await pretendFocus(true);
  await other.close();
}

/**
 * Goes from the first screen to a new return. `way` is the option that is chosen there, such as "Begin with a PAN
 * only".
 */
async function begin(page: Page, way: string) {
  const { press } = asUser(page);
  await press('Continue');
  await press('New return');
  await page.getByLabel(way).check();
  await press('Continue');
}

/** Imports a draft, from a file or an object, and goes to its first page. */
export async function importDraft(page: Page, draft: string | object) {
  await begin(page, 'Import a draft filled on the portal');
  const buffer = Buffer.from(JSON.stringify(draft));
  const file = { name: 'draft.json', mimeType: 'application/json', buffer };
  await page.getByLabel('JSON file').setInputFiles(typeof draft === 'string' ? draft : file);
  await arrive(page, 'Schedules of the return');
}

/** Begins a return with nothing but a PAN, and goes to its first page. */
export async function beginReturn(page: Page) {
  const { press, type, arrive } = asUser(page);
  await begin(page, 'Begin with a PAN only');
  await type({ PAN: 'AAATA1234C' });
  await press('Continue');
  await arrive('A new return');
  await press('Continue');
  await arrive('Schedules of the return');
}

/** Goes from the page that checks the return to its upload, through the login to the portal. */
export async function toUpload(page: Page) {
  const { press, arrive } = asUser(page);
  await press('File it on the portal');
  await press('Continue');
  await page.getByRole('radio', { name: 'Password' }).check();
  await page.locator('#Login_Password').fill(PASSWORD);
  await press('Continue');
  await arrive('Upload the return');
}

/** Signs the return: fills in what is missing on the page "Declaration", and goes on to the check of the return. */
export async function sign(page: Page, answers: Record<string, string> = {}) {
  const { press, type, choose, arrive, open } = asUser(page);
  await open('Declaration');
  const today = new Date().toLocaleDateString('en-GB');
  await type({ "Father's name": 'Govind Menon', Date: today, ...answers });
  await choose({ Capacity: 'Principal officer, such as secretary or president' });
  await press('Save and continue');
  await arrive('Check of the return');
}
