import type { Page } from 'playwright-core';
import { beginReturn, asUser } from './answers';
import { withSamples } from './sample-screens';

/** The first rounds are not counted, because the browser is still compiling the program. */
const WARM_UP = 10;
const ROUNDS = WARM_UP + 15;
const ROWS = 5000;

/** How long a page of 112 fields takes to open. Target: 16 ms, one frame. */
export const longPage = () =>
  onSamples(async (page) => ({
    name: 'a page of 112 fields shown',
    times: await opened(page, 'sample_many', '.field-amount', 112),
  }));

/** How long it takes until a typed amount has changed the total of its page. Target: 1 ms. */
export const keyTyped = () =>
  onSamples(async (page) => {
    await opened(page, 'sample_many', '.field-amount', 112);
    return {
      name: 'a key typed on a page of 112 fields, with the total that follows',
      times: await changed(
        page,
        (round) => {
          const field = document.querySelector<HTMLInputElement>('#Many_Amt1')!;
          field.value = `12345${round}`;
          field.dispatchEvent(new Event('input', { bubbles: true }));
        },
        () => document.querySelector<HTMLInputElement>('#Many_Amt112')!.value,
      ),
    };
  });

/** How long a page with a table of 5,000 rows takes to open. Target: 150 ms. */
export const longTable = () =>
  onSamples(async (page) => {
    await fillTable(page);
    return {
      name: 'a page with a table of 5,000 rows shown',
      times: await opened(page, 'sample_tables', '.typed tbody tr', 25),
    };
  });

/** How long it takes to add a row to a table of 5,000 rows. Target: 30 ms. */
export const rowAdded = () =>
  onSamples(async (page) => {
    await fillTable(page);
    await opened(page, 'sample_tables', '.typed tbody tr', 25);
    return {
      name: 'a row added to a table of 5,000 rows',
      times: await changed(
        page,
        () => {
          // A new row can be added only after the last one is filled in.
          const donor = document.querySelector<HTMLInputElement>('.typed tbody tr:last-child input')!;
          donor.value = 'Donor';
          donor.dispatchEvent(new Event('input', { bubbles: true }));
          document.querySelector<HTMLElement>('[entityname="Donation"] .addDetailsButton')!.click();
        },
        () => document.querySelector('.typed tbody tr:last-child .vesk_serialnumber')!.textContent,
      ),
    };
  });

/** How long it takes to import a CSV file of 5,000 rows. Target: 1,000 ms. */
export const fileImported = () =>
  onSamples(async (page) => {
    await opened(page, 'sample_tables', '.addDetailsButton', 4);
    const lines = Array.from({ length: ROWS }, (_, i) => `Donor ${i},01/05/2023,${i + 1}`);
    const file = ['Donor,Date,Donation', ...lines].join('\n');
    const times: number[] = [];
    for (let round = 0; round < 5; round++)
      times.push(
        await page.evaluate(async (text) => {
          const input = document.querySelector<HTMLInputElement>('[entityname="Donation"] [type="file"]')!;
          const chosen = new DataTransfer();
          chosen.items.add(new File([text], 'donations.csv'));
          input.files = chosen.files;
          const startedAt = performance.now();
          input.dispatchEvent(new Event('change', { bubbles: true }));
          const isRead = () => document.querySelector('[entityname="Donation"] .undo');
          while (!isRead()) await new Promise((done) => setTimeout(done));
          const time = performance.now() - startedAt;
          document.querySelector<HTMLElement>('[entityname="Donation"] .undo')!.click();
          while (isRead()) await new Promise((done) => setTimeout(done));
          return time;
        }, file),
      );
    return { name: 'a CSV file of 5,000 rows imported', times };
  });

/** Opens a page repeatedly, and measures the time until all its elements are laid out. */
async function opened(page: Page, name: string, selector: string, count: number) {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.evaluate(() => window.markFormGroupUnTouched.component.leave('sample_grid', 'unsaved'));
    await asUser(page).arrive('Sample: grid');
    times.push(
      await page.evaluate(
        async ([name, selector, count]) => {
          // Polls the page with a MessageChannel, since a timer would add some milliseconds.
          const { port1, port2 } = new MessageChannel();
          const startedAt = performance.now();
          window.markFormGroupUnTouched.component.leave(name, 'unsaved');
          while (document.querySelectorAll(selector).length < count)
            await new Promise((done) => {
              port1.onmessage = done;
              port2.postMessage(0);
            });
          document.body.getBoundingClientRect();
          return performance.now() - startedAt;
        },
        [name, selector, count] as const,
      ),
    );
    await page.waitForTimeout(100);
  }
  return times.slice(WARM_UP);
}

/** Repeats an action, and measures the time until its result is displayed. */
async function changed(page: Page, act: (round: number) => void, seen: () => unknown) {
  const times = await page.evaluate(
    async ([rounds, ...code]) => {
      const [act, seen] = code.map((text) => (0, eval)(`(${text})`)) as [
        (round: number) => void,
        () => unknown,
      ];
      // Polls the page with a MessageChannel, since a timer would add some milliseconds.
      const { port1, port2 } = new MessageChannel();
      const next = () =>
        new Promise((done) => {
          port1.onmessage = done;
          port2.postMessage(0);
        });
      const times: number[] = [];
      for (let round = 0; round < rounds; round++) {
        const before = seen();
        const startedAt = performance.now();
        act(round);
        while (seen() === before) await next();
        document.body.getBoundingClientRect();
        times.push(performance.now() - startedAt);
        // The "Add" button is disabled for 100 ms after each click.
        await new Promise((done) => setTimeout(done, 120));
      }
      return times;
    },
    [ROUNDS, String(act), String(seen)] as const,
  );
  return times.slice(WARM_UP);
}

const fillTable = (page: Page) =>
  page.evaluate((rows) => {
    window.formData.Donation = Array.from({ length: rows }, (_, i) => ({
      Donation_Donor: `Donor ${i}`,
      Donation_Day: '2023-05-01',
      Donation_Amt: i + 1,
    }));
  }, ROWS);

async function onSamples<T>(measure: (page: Page) => Promise<T>) {
  const { program, remove } = await withSamples();
  try {
    const page = await program.start();
    await beginReturn(page);
    return await measure(page);
  } finally {
    await remove();
  }
}
