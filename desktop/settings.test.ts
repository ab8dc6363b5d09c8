/*
 * Runs readSettings on a real settings.json in a temporary folder, which each call of `read`
 * overwrites.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { readSettings } from './settings';

/**
 * mkdtemp creates the folder with mode 700; outside Windows, readSettings refuses one that others
 * can open.
 */
const folder = mkdtempSync(join(tmpdir(), 'settings-'));
afterAll(() => rmSync(folder, { recursive: true }));

const file = join(folder, 'settings.json');
const read = (text: string, environment = {}) => {
  writeFileSync(file, text);
  return readSettings({ ITR7_DESK_DATA: folder, ...environment });
};

test('the environment comes before the file, which any editor may have written', () => {
  // A stored port has yearsBefore added, so 3500 comes back only while that is 0.
  expect(read('\uFEFF{ "port": 3500 }').port).toBe(3500);
  expect(read('{ "port": 3500 }', { ITR7_DESK_PORT: '3600' }).port).toBe(3600);
});

// The first three are valid JSON but no settings object; the last fails in parsing.
test.each(['null', '[]', '"3500"', '{ "port": }'])('the error about %s names the file', (text) => {
  expect(() => read(text)).toThrow(file);
});
