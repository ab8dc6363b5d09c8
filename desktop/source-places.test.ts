/*
 * Checks that inSources caches a source map by file and modification time, using one map file that
 * is rewritten between calls.
 */
import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { inSources } from './source-places';

test('the map of a script is read once for all errors, and anew when it was built again', () => {
  const folder = mkdtempSync(join(tmpdir(), 'source-places-'));
  mkdirSync(join(folder, 'assets'));
  const placeWith = (map: string, built: number) => {
    const file = join(folder, 'assets', 'mapped.js.map');
    writeFileSync(file, map);
    // Writing changes the modification time, so it is set afterwards.
    utimesSync(file, built, built);
    return inSources('http://127.0.0.1:3400/assets/mapped.js:2:9', folder);
  };
  const map = (source: string) =>
    JSON.stringify({ version: 3, sources: [source], names: [], mappings: ';EAKA' });
  expect(placeWith(map('home/list.tsx'), 1)).toBe('home/list.tsx:6');
  // This text would fail to parse and leave the place unchanged, so the answer must come from the
  // cache.
  expect(placeWith('not read', 1)).toBe('home/list.tsx:6');
  expect(placeWith(map('home/lists.tsx'), 2)).toBe('home/lists.tsx:6');
  rmSync(folder, { recursive: true });
});
