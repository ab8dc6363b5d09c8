import { pathToFileURL } from 'node:url';
import { join } from 'node:path';
import { version } from '../package.json';
import { readSettings } from './settings';
import { checkVersion } from './update-package';
import { newerVersions } from './versions';
import { showProblem } from './window';

// Files that this program and its browser create are readable for this user only.
process.umask(0o077);

/**
 * Runs the newest downloaded version that starts, or else the installed one. Returns true if the program is to be
 * restarted.
 */
async function runNewest(): Promise<boolean> {
  const { dataFolder, updateKey } = readSettings(process.env);
  for (const folder of newerVersions(dataFolder, version)) {
    try {
      checkVersion(folder, updateKey);
      return await run(pathToFileURL(join(folder, 'desktop', 'program.js')).href);
    } catch (error) {
      console.error(`${folder} did not start: ${(error as Error).message}`);
    }
  }
  return run(new URL('./program.js', import.meta.url).href);
}

async function run(address: string): Promise<boolean> {
  const program: typeof import('./program') = await import(address);
  return program.run();
}

/**
 * The settings for the window that shows an error at the start. If the settings file can't be read, only the
 * environment variables are used.
 */
function settingsOfWindow() {
  try {
    return readSettings(process.env);
  } catch {
    const { ITR7_DESK_BROWSER: browser = '', ITR7_DESK_WINDOW: window = '' } = process.env;
    return { dataFolder: '', browser, window };
  }
}

try {
  while (await runNewest());
  process.exit();
} catch (error) {
  const message = `The program has not started. ${(error as Error).message}`;
  console.error(message);
  try {
    await showProblem(message, settingsOfWindow());
  } finally {
    process.exit(1);
  }
}
