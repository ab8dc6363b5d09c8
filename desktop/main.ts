import { randomBytes } from 'node:crypto';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { version } from '../package.json';
import { createBackEnd } from './back-end';
import { readDraftKey } from './draft-key';
import { documentEndpoints } from './documents';
import { openLog } from './log';
import { openOutside } from './outside-address';
import { recordEndpoints } from './records';
import { bringUpRunning, forgetRunning, noteRunning, pageAddress } from './running';
import { readSettings, type Settings } from './settings';
import { openShell } from './shell';
import { openStore } from './store';
import { programWindow } from './window';

// Whatever this program and its browser write is for this user alone.
process.umask(0o077);

try {
  const settings = readSettings(process.env);
  const broughtUp = await bringUpRunning(settings.dataFolder);
  if (broughtUp) console.log(broughtUp);
  else await start(settings);
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}

async function start(settings: Settings): Promise<void> {
  const { dataFolder, port, screensFolder } = settings;
  const running = { port, key: randomBytes(32).toString('base64url') };
  const log = openLog(join(dataFolder, 'program.log'));
  process.on('uncaughtExceptionMonitor', (error) => log('The program broke down', error));
  const store = openStore(join(dataFolder, 'records.db'));
  const shell = openShell();
  const reload = () => shell.send('reload');
  process.on('message', (message) => message === 'reload' && reload());
  const window = programWindow({
    settings,
    address: pageAddress(running),
    log,
    closed: () => void finish(),
  });
  let draftKey = '';

  const app = createBackEnd({ port, screensFolder, runKey: running.key, log }, (api) => {
    recordEndpoints(api, store, window.changesSaved);
    shell.endpoints(api, { show: window.show, reload });
    api.get('/version', async () => ({ version }));
    api.get('/settings', async () => ({ draftKey, version, portal: portalAddresses(settings) }));
    documentEndpoints(api, settings);
    api.post<{ Body: { URl: string } }>('/openurl', async ({ body }) => {
      await openOutside(String(body.URl), settings);
      return { errorMsg: 'OK' };
    });
    api.post<{ Body: { response?: unknown } }>('/apiLogs', async ({ body }) => {
      log('screens', body.response);
      return { errorMsg: 'OK' };
    });
  });

  try {
    await app.listen({ host: '127.0.0.1', port });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return console.log(await bringUpStarting(settings));
  }
  // Only who holds the port makes the key, so that two first starts at once can't make two.
  draftKey = readDraftKey(dataFolder, settings.draftKey);
  noteRunning(dataFolder, running);
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, leave);
  await window.show();

  async function leave(): Promise<void> {
    await Promise.race([window.close(), pause(5000)]);
    await finish();
  }

  /** Ends the program when the requests under way are answered. */
  async function finish(): Promise<void> {
    forgetRunning(dataFolder);
    await app.close();
    store.close();
    process.exit();
  }
}

/** The port is taken: by a program that was started a moment ago, or by a stranger. */
async function bringUpStarting({ dataFolder, port }: Settings): Promise<string> {
  for (let tries = 0; tries < 10; tries++) {
    const broughtUp = await bringUpRunning(dataFolder);
    if (broughtUp) return broughtUp;
    await pause(200);
  }
  throw new Error(`Another program uses port ${port}. Close it, or choose another port with ITR7_DESK_PORT.`);
}

/** By the names under which the screens know them; empty texts when no portal is configured. */
function portalAddresses({ portal, portalPrefill, portalLogin, portalCodeLists }: Settings) {
  return {
    masterURL: portal,
    masterURLB: portalPrefill,
    masterLoginURL: portalLogin,
    masterDropdown: portalCodeLists,
  };
}
