import type { Page } from 'playwright-core';
import { storeDrafts } from './drafts';
import { within } from '../desktop/within';
import { Program } from './program';

/**
 * How long it takes from opening a window until the home screen lists 1,000 drafts. Target: 300 ms with an empty
 * browser cache. A script in the page clicks “Continue” and logs the time, because doing that from outside the browser
 * would take 50% longer.
 */
export const homeOnView = () =>
  withDrafts(async (first) => {
    const key = await first.evaluate(() => sessionStorage.getItem('runKey'));
    const times: number[] = [];
    for (let round = 0; round < 9; round++) {
      const window = await first.context().browser()!.newContext();
      const page = await window.newPage();
      await page.addInitScript(() => {
        new MutationObserver((_changes, observer) => {
          document.querySelector<HTMLElement>('#proceed')?.click();
          if (!document.querySelector('.record')) return;
          observer.disconnect();
          document.body.getBoundingClientRect();
          console.info('home', performance.now());
        }).observe(document, { childList: true, subtree: true });
      });
      const told = page.waitForEvent('console', (message) => message.text().startsWith('home'));
      await page.goto(`${new URL(first.url()).origin}/#key=${key}`);
      times.push(Number((await told).text().split(' ')[1]));
      await window.close();
    }
    return { name: 'from the opened window to the home screen with 1,000 drafts', times };
  });

/**
 * How long one key typed into the search of the home screen takes until the list is filtered. Target: 16 ms, one frame.
 */
export const keyOfASearch = () =>
  withDrafts(async (page) => {
    await showHome(page);
    const typed = page.evaluate(async () => {
      const search = document.querySelector<HTMLInputElement>('[type=search]')!;
      const list = search.closest('section')!;
      const type = (text: string, found: string) =>
        new Promise<number>((done) => {
          const startedAt = performance.now();
          // The list may also change for other reasons. Only the expected number of hits shows that it was filtered by
          // this text.
          const look = () => {
            if (list.querySelector('.records-count')!.textContent !== found) return;
            observer.disconnect();
            document.body.getBoundingClientRect();
            done(performance.now() - startedAt);
          };
          const observer = new MutationObserver(look);
          observer.observe(list, { subtree: true, childList: true, characterData: true });
          search.value = text;
          search.dispatchEvent(new Event('input', { bubbles: true }));
          look();
        });
      const times: number[] = [];
      for (let draft = 0; draft < 25; draft++) {
        times.push(await type('aaats0', '1000 results found'));
        times.push(await type(`aaats0${String(draft * 7).padStart(3, '0')}`, '1 results found'));
        times.push(await type('trust', '1000 results found'));
        times.push(await type('', ''));
      }
      return times;
    });
    const times = await within('the texts are typed', typed);
    return { name: 'a key typed to search 1,000 drafts', times };
  });

async function showHome(page: Page) {
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.locator('.record').first().waitFor();
}

async function withDrafts<T>(use: (page: Page) => Promise<T>): Promise<T> {
  const program = await Program.install();
  try {
    const page = await program.start();
    await storeDrafts(
      page,
      Array.from({ length: 1000 }, (_, i) => `Trust ${i}`),
    );
    return await use(page);
  } finally {
    await program.remove();
  }
}
