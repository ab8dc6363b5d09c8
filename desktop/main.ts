import { pathToFileURL } from 'node:url';
import { join } from 'node:path';
import { version } from '../package.json';
import { readSettings } from './settings';
import { checkVersion } from './update-package';
import { newerVersions } from './versions';
import { showProblem } from './window';

// Whatever this program and its browser write is for this user alone.
process.umask(0o077);

/** Runs the newest version that starts, the installed one at the last; true when it wants to start again. */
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

try {
  while (await runNewest());
  process.exit();
} catch (error) {
  const { message } = error as Error;
  console.error(message);
  try {
    await showProblem(message, readSettings(process.env));
  } finally {
    process.exit(1);
  }
}
