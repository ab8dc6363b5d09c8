import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';

/** A place in a script of the screens, as browsers write it: http://127.0.0.1:3400/assets/chunks/program.js:4:30878 */
const PLACE = /http:\/\/[\d.:]+\/((?:[\w-]+\/)+[\w.-]+\.js)(?:\?[^\s:)]*)?:(\d+):(\d+)/g;

/** A stack of the screens with the files and lines of the sources; what no map tells of stays as it is. */
export function inSources(stack: string, screensFolder: string): string {
  const maps = new Map<string, SourceMap | undefined>();
  const mapOf = (script: string) => {
    if (!maps.has(script)) maps.set(script, readMap(join(screensFolder, `${script}.map`)));
    return maps.get(script);
  };
  return stack.replace(PLACE, (place, script: string, line: string, column: string) => {
    const found = mapOf(script)?.findEntry(Number(line) - 1, Number(column) - 1);
    if (!found || !('originalSource' in found)) return place;
    // The log takes a longer path for an encoded text.
    const file = found.originalSource.split('/').slice(-2).join('/');
    return `${file}:${found.originalLine + 1}`;
  });
}

function readMap(file: string): SourceMap | undefined {
  try {
    return new SourceMap(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    return undefined;
  }
}
