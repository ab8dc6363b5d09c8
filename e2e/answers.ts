import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { PASSWORD } from '../scenarios/portal/portal';

/** Waits until the screen of that title is on view; the letters of its schedule may stand before it. */
const arrive = (page: Page, title: string) =>
  page
    .getByRole('heading', { level: 1, name: title, exact: true })
    .or(page.getByRole('heading', { level: 1, name: `: ${title}` }))
    .waitFor();

/** Fills a page as its user does: by the labels that stand on it. */
export const asUser = (page: Page) => ({
  async type(answers: Record<string, string>) {
    for (const [label, value] of Object.entries(answers))
      await page.getByLabel(label, { exact: true }).fill(value);
  },
  async choose(answers: Record<string, string>) {
    for (const [label, option] of Object.entries(answers)) {
      const list = page.getByLabel(label, { exact: true });
      // Long lists are searched by typing.
      if (await list.evaluate((element) => element.tagName === 'SELECT')) {
        await list.selectOption({ label: option });
      } else {
        await list.fill(option);
        // Section numbers are drawn so that no line ends inside them.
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
  /** Goes to pages by the contents of the return, one after the other. */
  async open(...titles: string[]) {
    for (const title of titles) {
      // "Done" may follow.
      const name = new RegExp(`^${title}`);
      await page.getByRole('navigation').getByRole('link', { name }).click();
      await arrive(page, title);
    }
  },
});

/** Turns to another window, and comes back. */
export async function lookElsewhere(page: Page, meanwhile = async () => {}) {
  const other = await page.context().newPage();
  const browser = await page.context().newCDPSession(page);
  // A driven page believes that it always has the focus.
  const pretendFocus = (enabled: boolean) => browser.send('Emulation.setFocusEmulationEnabled', { enabled });
  await pretendFocus(false);
  expect(await page.evaluate(() => document.hasFocus())).toBe(false);
  await meanwhile();
  await pretendFocus(true);
  await other.close();
}

/** From the first screen into one of the ways to a new return. */
async function begin(page: Page, way: string) {
  const { press } = asUser(page);
  await press('Continue');
  await press('New return');
  await page.getByLabel(way).check();
  await press('Continue');
}

/** To the first page of a return, which a file holds or is handed over as one. */
export async function importDraft(page: Page, draft: string | object) {
  await begin(page, 'Import a draft filled on the portal');
  const buffer = Buffer.from(JSON.stringify(draft));
  const file = { name: 'draft.json', mimeType: 'application/json', buffer };
  await page.getByLabel('JSON file').setInputFiles(typeof draft === 'string' ? draft : file);
  await arrive(page, 'Schedules of the return');
}

/** To the first page of a return that holds nothing but a PAN. */
export async function beginReturn(page: Page) {
  const { press, type, arrive } = asUser(page);
  await begin(page, 'Begin with a PAN only');
  await type({ PAN: 'AAATA1234C' });
  await press('Continue');
  await arrive('A new return');
  await press('Continue');
  await arrive('Schedules of the return');
}

/** From the check of the return by a login to its upload. */
export async function toUpload(page: Page) {
  const { press, arrive } = asUser(page);
  await press('File it on the portal');
  await press('Continue');
  await page.getByRole('radio', { name: 'Password' }).check();
  await page.getByLabel('Enter password for your Pravex account').fill(PASSWORD);
  await press('Continue');
  await arrive('Upload the return');
}

/** Signs the return, with the answers that it does not know yet, and goes on to its check. */
export async function sign(page: Page, answers: Record<string, string> = {}) {
  const { press, type, choose, arrive, open } = asUser(page);
  await open('Declaration');
  const today = new Date().toLocaleDateString('en-GB');
  await type({ "Father's name": 'Govind Menon', Date: today, ...answers });
  await choose({ Capacity: 'Principal officer, such as secretary or president' });
  await press('Save and continue');
  await arrive('Check of the return');
}
