import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { version } from '../package.json';
import { createBackEnd } from './back-end';
import { keepSpareKey, openRecords } from './draft-key';
import { documentEndpoints } from './documents';
import { openLog } from './log';
import { openReturnEndpoints } from './open-returns';
import { openOutside } from './outside-address';
import { unreadableTables } from './own-tables';
import { recordEndpoints } from './records';
import { beginRun, bringUpRunning, noteRunning, pageAddress, removeCopiedLinks, secretOf } from './running';
import { portalHosts, readSettings, type Settings } from './settings';
import { openShell } from './shell';
import { inSources } from './source-places';
import { openStore } from './store';
import { removeLeftovers } from './temporary';
import { createUpdater } from './updater';
import { removeOldVersions } from './versions';
import { programWindow } from './window';

/**
 * Starts the program, or shows the window of the one that is already running. Returns true if the program is to be
 * restarted.
 */
export async function run(): Promise<boolean> {
  const settings = readSettings(process.env);
  const broughtUp = await bringUpRunning(settings.dataFolder);
  if (!broughtUp) return start(settings);
  console.log(broughtUp);
  return false;
}

async function start(settings: Settings): Promise<boolean> {
  const { dataFolder, port, screensFolder } = settings;
  await removeCopiedLinks(dataFolder);
  const running = { port, secret: secretOf(dataFolder) };
  const run = beginRun(running);
  const log = openLog(join(dataFolder, 'program.log'));
  const store = openStore(join(dataFolder, 'records'));
  const shell = openShell();
  const reload = () => shell.send('reload');
  let leave: (startAgain: boolean) => void;
  const leaving = new Promise<boolean>((resolve) => (leave = resolve));
  const window = programWindow({
    settings,
    address: pageAddress(port, run.key),
    log,
    closed: () => leave(false),
  });
  const updater = createUpdater({ settings, version, shell, log, restart: () => leave(true) });
  const tablesFolder = join(dataFolder, 'tables');
  let records: ReturnType<typeof openRecords>;

  const portals = portalHosts(settings);
  const app = createBackEnd({ port, screensFolder, tablesFolder, portals, run, log }, (api) => {
    recordEndpoints(api, store, window.changesSaved);
    openReturnEndpoints(api, store, shell.isThere);
    documentEndpoints(api, settings, log);
    shell.endpoints(api, {
      show: window.show,
      reload,
      look_for_update: updater.lookForUpdate,
      restart_app: updater.update,
    });
    api.get('/version', async () => ({ version }));
    api.get('/settings', async () => ({
      ...records,
      secret: running.secret,
      version,
      portal: portalAddresses(settings),
      unreadableTables: unreadableTables(tablesFolder),
    }));
    api.post<{ Body: { URl: string } }>('/openurl', async ({ body }) => {
      await openOutside(String(body.URl), settings);
      return { errorMsg: 'OK' };
    });
    api.post<{ Body: { response?: unknown } }>('/apiLogs', async ({ body: { response } }) => {
      log('screens', typeof response === 'string' ? inSources(response, screensFolder) : response);
      return { errorMsg: 'OK' };
    });
  });

  try {
    await app.listen({ host: '127.0.0.1', port });
  } catch (error) {
    // The port is taken, or Windows reserves it (EACCES). Another start of this program may be using it, so its window
    // is shown.
    if (!['EADDRINUSE', 'EACCES'].includes((error as NodeJS.ErrnoException).code!)) throw error;
    const broughtUp = await bringUpRunning(dataFolder, port);
    if (!broughtUp)
      throw new Error(
        `Port ${port} is taken: by another program, or by this one with another data folder. Close it, or choose another port with "port" in ${join(dataFolder, 'settings.json')} or with ITR7_DESK_PORT.`,
      );
    console.log(broughtUp);
    return false;
  }
  const stopListening = listenToProcess({
    SIGINT: () => leave(false),
    SIGTERM: () => leave(false),
    SIGHUP: () => leave(false),
    message: (message) => message === 'reload' && reload(),
    uncaughtExceptionMonitor: (error) => log('The program broke down', error),
  });
  try {
    // The records are opened only after the port was taken, so that no second program can change them at the same
    // time.
    records = openRecords(settings, store);
    tidy();
    await Promise.race([window.show(), leaving]);
    const startAgain = await leaving;
    // The screens save before their window closes. If the browser asks the user about unsaved changes, a restart waits
    // for his answer; a program that was ended by a signal waits only five seconds.
    await (startAgain ? window.close() : Promise.race([window.close(), pause(5000)]));
    return startAgain;
  } finally {
    await app.close();
    stopListening();
  }

  function tidy(): void {
    try {
      noteRunning(dataFolder, running);
      keepSpareKey(dataFolder);
      removeOldVersions(dataFolder, version);
      removeLeftovers(dataFolder);
    } catch (error) {
      // The error is only logged, since the user can still open his returns when the disk is full or read-only.
      log('The data folder takes no changes', error);
    }
  }
}

function listenToProcess(listeners: Record<string, (detail: unknown) => void>): () => void {
  for (const [event, listener] of Object.entries(listeners)) process.on(event, listener);
  return () => Object.entries(listeners).forEach(([event, listener]) => process.off(event, listener));
}

/** The addresses of the portal under the names that the screens use; empty if no portal is configured. */
function portalAddresses({ portal, portalPrefill, portalLogin, portalCodeLists }: Settings) {
  return {
    masterURL: portal,
    masterURLB: portalPrefill,
    masterLoginURL: portalLogin,
    masterDropdown: portalCodeLists,
  };
}
