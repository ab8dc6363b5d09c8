import { mkdirSync, statSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { readJson } from './read-json';
import { ownFolder, yearsBefore } from './year';

/** The settings, each with its environment variable. The same keys can be set in settings.json in the data folder. */
const environmentNames = {
  port: 'ITR7_DESK_PORT',
  browser: 'ITR7_DESK_BROWSER',
  window: 'ITR7_DESK_WINDOW',
  screensFolder: 'ITR7_DESK_SCREENS',
  draftKey: 'ITR7_DESK_DRAFT_KEY',
  portal: 'ITR7_DESK_PORTAL',
  portalPrefill: 'ITR7_DESK_PORTAL_PREFILL',
  portalLogin: 'ITR7_DESK_PORTAL_LOGIN',
  portalCodeLists: 'ITR7_DESK_PORTAL_CODE_LISTS',
  outsideHosts: 'ITR7_DESK_OUTSIDE_HOSTS',
  updates: 'ITR7_DESK_UPDATES',
  updateKey: 'ITR7_DESK_UPDATE_KEY',
};

type SettingName = keyof typeof environmentNames;

export interface Settings extends Record<Exclude<SettingName, 'port'>, string> {
  dataFolder: string;
  port: number;
}

export function readSettings(environment: NodeJS.ProcessEnv): Settings {
  const dataFolder = environment['ITR7_DESK_DATA'] || join(platformDataFolder(environment), 'itr7-desk');
  mkdirSync(ownFolder(dataFolder), { recursive: true, mode: 0o700 });
  refuseForeign(dataFolder);
  const stored = readStoredSettings(join(dataFolder, 'settings.json'));
  const setting = (name: SettingName, otherwise = '') =>
    environment[environmentNames[name]] || String(stored[name] ?? '') || otherwise;
  const portal = setting('portal');
  return {
    dataFolder,
    // The programs of all assessment years share settings.json. Each adds the number of years since the first one to
    // the port, since two programs can't use the same port.
    port: portNumber(setting('port', '3400')) + (environment[environmentNames.port] ? 0 : yearsBefore),
    browser: setting('browser'),
    window: setting('window'),
    screensFolder: setting('screensFolder', fileURLToPath(new URL('../screens', import.meta.url))),
    draftKey: setting('draftKey'),
    portal,
    portalPrefill: setting('portalPrefill', portal),
    portalLogin: setting('portalLogin', portal),
    portalCodeLists: setting('portalCodeLists', portal),
    outsideHosts: setting('outsideHosts'),
    updates: setting('updates'),
    updateKey: setting('updateKey'),
  };
}

export function portalHosts({ portal, portalPrefill, portalLogin, portalCodeLists }: Settings): string[] {
  const addresses = [portal, portalPrefill, portalLogin, portalCodeLists].filter((text) =>
    URL.canParse(text),
  );
  return [...new Set(addresses.map((text) => new URL(text).origin))];
}

/**
 * Refuses a data folder that other users can access: they could read the returns, or replace the program with a changed
 * version.
 */
function refuseForeign(dataFolder: string): void {
  // On Windows the folders of a user are private by default.
  if (process.platform === 'win32') return;
  const { uid, mode } = statSync(dataFolder);
  if (uid !== process.getuid!())
    throw new Error(
      `The data folder ${dataFolder} belongs to another user. Choose your own with ITR7_DESK_DATA.`,
    );
  if (mode & 0o077)
    throw new Error(
      `Other users can open the data folder ${dataFolder}. Close it to them with: chmod 700 "${dataFolder}"`,
    );
}

function platformDataFolder(environment: NodeJS.ProcessEnv): string {
  if (process.platform === 'win32') return environment['LOCALAPPDATA'] || join(homedir(), 'AppData', 'Local');
  if (process.platform === 'darwin') return join(homedir(), 'Library', 'Application Support');
  return environment['XDG_DATA_HOME'] || join(homedir(), '.local', 'share');
}

function readStoredSettings(file: string): Partial<Record<SettingName, unknown>> {
  try {
    const stored = readJson(file);
    if (typeof stored !== 'object' || !stored || Array.isArray(stored))
      throw new Error('It must hold settings in braces, such as { "port": 3500 }.');
    return stored as Partial<Record<SettingName, unknown>>;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return {};
    throw new Error(`The settings can't be read: ${file}: ${(error as Error).message}`);
  }
}

function portNumber(text: string): number {
  const port = Number(text);
  if (Number.isInteger(port) && port > 0 && port < 65536) return port;
  throw new Error(`The port must be a number from 1 to 65535, not "${text}".`);
}
