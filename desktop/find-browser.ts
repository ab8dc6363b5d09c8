/*
 * Looks for a browser by testing paths on disk, without starting anything. A configured path wins
 * if it is an executable file; otherwise the candidates for the platform are tried in order and
 * the first match is returned, or undefined if there is none.
 */
import { accessSync, constants, statSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';

/**
 * The order is the order of preference.
 */
const commands = [
  'google-chrome-stable',
  'google-chrome',
  'chromium',
  'chromium-browser',
  'microsoft-edge-stable',
  'microsoft-edge',
  'brave-browser',
];
const macApplications = ['Google Chrome', 'Chromium', 'Microsoft Edge', 'Brave Browser'];
const windowsPrograms = [
  'Google\\Chrome\\Application\\chrome.exe',
  'Microsoft\\Edge\\Application\\msedge.exe',
  'Chromium\\Application\\chrome.exe',
  'BraveSoftware\\Brave-Browser\\Application\\brave.exe',
];

/** Finds a browser of the Chromium family: the configured one, or else the first that is installed. */
export function findBrowser(configured: string): string | undefined {
  if (isProgram(configured)) return configured;
  if (configured) console.error(`The setting "browser" names no program: ${configured}`);
  return usualPlaces().find(isProgram);
}

function usualPlaces(): string[] {
  const { env, platform } = process;
  if (platform === 'win32') {
    const roots = [env['ProgramFiles'], env['ProgramFiles(x86)'], env['LOCALAPPDATA']];
    // The program is the outer loop, so the first browser is looked for in all roots before the
    // second one is considered.
    return windowsPrograms.flatMap((program) => roots.map((root) => join(root ?? '', program)));
  }
  const onPath = commands.flatMap((command) =>
    (env['PATH'] ?? '').split(delimiter).map((folder) => join(folder, command)),
  );
  if (platform !== 'darwin') return onPath;
  const applications = macApplications.flatMap((name) =>
    ['/', homedir()].map((root) => join(root, 'Applications', `${name}.app`, 'Contents', 'MacOS', name)),
  );
  return [...applications, ...onPath];
}

function isProgram(path: string): boolean {
  try {
    // Folders can pass this check as well, so the next line also requires a regular file. A path
    // that doesn't exist throws and counts as no program.
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
}
