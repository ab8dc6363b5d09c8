import { readFileSync, statSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';

/**
 * A position in a script of the screens, as browsers write it: http://127.0.0.1:3400/assets/chunks/program.js:4:30878
 */
const PLACE = /http:\/\/[\d.:]+\/((?:[\w-]+\/)+[\w.-]+\.js)(?:\?[^\s:)]*)?:(\d+):(\d+)/g;

/** A cache of the source maps, by file and build time: reading one is slow, and errors often come in large numbers. */
const maps = new Map<string, SourceMap>();

/**
 * Replaces the positions in a stack trace by files and lines of the sources. Positions without a source map stay as
 * they are.
 */
export function inSources(stack: string, screensFolder: string): string {
  return stack.replace(PLACE, (place, script: string, line: string, column: string) => {
    const map = mapIn(join(screensFolder, `${script}.map`));
    const found = map?.findEntry(Number(line) - 1, Number(column) - 1);
    if (!found || !('originalSource' in found)) return place;
    // Only the last two parts of the path are kept: the log would mistake a longer path for encrypted data and leave it
    // out.
    const file = found.originalSource.split('/').slice(-2).join('/');
    return `${file}:${found.originalLine + 1}`;
  });
}

function mapIn(file: string): SourceMap | undefined {
  try {
    const built = `${file} ${statSync(file).mtimeMs}`;
    const map = maps.get(built) ?? new SourceMap(JSON.parse(readFileSync(file, 'utf8')));
    maps.set(built, map);
    return map;
  } catch {
    return undefined;
  }
}
