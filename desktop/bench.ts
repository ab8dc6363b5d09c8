/*
 * Times two operations of the back end over real local HTTP connections and gives the duration of
 * each round in milliseconds. A benchmark hands a function to withBackEnd, which starts a server
 * with an empty temporary store; that function prepares the records and lets measure repeat the
 * action. Server and folder are removed afterwards, even after an error, so the benchmarks share
 * no records.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createBackEnd } from './back-end';
import { recordEndpoints } from './records';
import { beginRun } from './running';
import { openStore, type Store } from './store';
import { freePort } from './free-port';

interface Figure {
  name: string;
  times: number[];
}

type Ask = (path: string, body?: object) => Promise<{ data: { id: number; formdata: string }[] }>;

const megabyte = 'x'.repeat(1_000_000);
/**
 * Each number gives a PAN of its own with the same length: 7 becomes AAATA0007A.
 */
const draft = (number: number) => ({
  pan: `AAATA${String(number).padStart(4, '0')}A`,
  assessmentYear: '2024',
  itrType: 'itr7',
  data: megabyte,
});

/** Should take at most 30 ms. */
export const draftSavedAndReadBack = () =>
  withBackEnd(async (ask) => {
    // Saved once before the timing to learn the id, which stays valid as later rounds replace the
    // same draft.
    await ask('/saveDraft', draft(0));
    const { id } = (await ask('/getDraft', {})).data[0]!;
    return measure('a draft of 1 MB saved and read back', async () => {
      await ask('/saveDraft', draft(0));
      await ask(`/getById/${id}`);
    });
  });

/** Should take at most 50 ms. */
export const thousandDraftsListed = () =>
  withBackEnd(async (ask, store) => {
    // Goes to the store directly, so the preparation needs no thousand requests.
    for (let number = 0; number < 1000; number++)
      store.save('draft', { ...draft(number), fullName: 'Trust' });
    return measure('1,000 drafts of 1 MB listed', () => ask('/getDraft', {}));
  });

async function measure(name: string, action: () => Promise<unknown>): Promise<Figure> {
  const times: number[] = [];
  // Of 21 sorted times, the 11th is the middle one. The first round counts like the others.
  for (let round = 0; round < 21; round++) {
    const startedAt = performance.now();
    await action();
    times.push(performance.now() - startedAt);
  }
  return { name, times };
}

/** Runs a measurement against a back end over HTTP, with a store on the disk, as the screens use it. */
async function withBackEnd(use: (ask: Ask, store: Store) => Promise<Figure>): Promise<Figure> {
  const folder = mkdtempSync(join(tmpdir(), 'itr7-desk-bench-'));
  const store = openStore(join(folder, 'records'));
  const port = await freePort();
  // Needs the port first, and the server must listen on the same one, because it compares the Host
  // header with it.
  const run = beginRun({ port, secret: 'bench' });
  const options = { port, screensFolder: folder, tablesFolder: folder, portals: [], run, log: console.error };
  const app = createBackEnd(options, (api) => recordEndpoints(api, store, () => {}));
  const address = await app.listen({ host: '127.0.0.1', port });
  try {
    return await use(async (path, body) => {
      const reply = await fetch(address + path, {
        method: body ? 'POST' : 'GET',
        headers: { 'x-run-key': run.key, ...(body && { 'content-type': 'application/json' }) },
        body: body && JSON.stringify(body),
      });
      if (!reply.ok) throw new Error(await reply.text());
      return reply.json();
    }, store);
  } finally {
    // The server stops before its folder is deleted.
    await app.close();
    rmSync(folder, { recursive: true });
  }
}
