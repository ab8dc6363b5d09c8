import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { ReturnPage } from '../app/return-page/return-page';
import { files } from '../scenarios/prepare';
import type { PageData } from '../form/define';
import { importDraft } from './answers';
import { Program } from './program';

declare const markFormGroupUnTouched: { component: ReturnPage };

let program: Program;
let page: Page;
beforeAll(async () => {
  program = await Program.install();
  page = await program.start();
  await importDraft(page, 'scenarios/imports/draft-trust.json');
});
afterAll(() => program.remove());

interface Way {
  from: string;
  to: string;
  row?: { table: string; index: number };
  ends: string[];
}

const pages = Object.entries(files as Record<string, PageData>).flatMap(([file, page]) =>
  file.startsWith('json/pages/fy_') && !page.readOnly ? page : [],
);
/** What opens other pages on a page: its links, and the tables whose rows have pages of their own. */
const openings = (body: PageData['body']): Omit<Way, 'from' | 'ends'>[] =>
  body.flatMap((element) => {
    if (element.is === 'links')
      return element.links.map(({ page, adds }) => ({ to: page, row: adds && { table: adds, index: -1 } }) as never);
    if (element.is === 'rows' && element.entry.by === 'pages') {
      const row = { table: element.table, index: -1 };
      return [{ to: element.entry.add, row }, { to: element.entry.edit, row }];
    }
    return 'elements' in element ? openings(element.elements as PageData['body']) : [];
  });
const ways = pages.flatMap(({ name: from, body }) =>
  openings(body).map(({ to, row }) => {
    const { rowOf, leave } = pages.find(({ name }) => name === to)!;
    const ends = leave.map(({ event }) => event).filter((event) => event !== 'review');
    return { from, to, ends, row: row && rowOf.includes(row.table) ? row : undefined };
  }),
);

test('a page leads back to whoever has opened it', async () => {
  expect(ways.length).toBeGreaterThan(100);
  const lost = await page.evaluate(async (ways) => {
    const shown = () => markFormGroupUnTouched.component;
    const arrive = async (name: string, before: ReturnPage) => {
      for (let i = 0; i < 500 && (shown() === before || shown().definition.name !== name); i++)
        await new Promise((done) => setTimeout(done, 2));
      return shown().definition.name;
    };
    const lost = [];
    for (const { from, to, row, ends } of ways)
      for (const event of ends) {
        let before = shown();
        if (before.definition.name !== from) {
          before.navigateToComponent(from, false, false);
          await arrive(from, before);
        }
        before = shown();
        before.openPage(to, row);
        if ((await arrive(to, before)) !== to) lost.push(`${to} does not open`);
        before = shown();
        before.leaveBy(event, false, true);
        const end = await arrive(from, before);
        if (end !== from) lost.push(`${from} > ${to}, ${event}: ${end}`);
      }
    return lost;
  }, ways);
  expect(lost).toEqual([]);
});
