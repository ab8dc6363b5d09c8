import { lstatSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ownFolder } from './year';

/** The folder with the downloaded versions, each in a folder named after the version. */
export const versionsFolder = (dataFolder: string) => join(ownFolder(dataFolder), 'versions');

const isVersion = (name: string) => /^\d+\.\d+\.\d+$/.test(name);

export function isNewer(version: string, than: string): boolean {
  return isVersion(version) && version.localeCompare(than, 'en', { numeric: true }) > 0;
}

/** The folders of the versions that are newer than the installed one, the newest first. */
export function newerVersions(dataFolder: string, installed: string): string[] {
  const folder = versionsFolder(dataFolder);
  return names(folder)
    .filter((name) => isNewer(name, installed))
    .sort((a, b) => (isNewer(a, b) ? -1 : 1))
    .map((name) => join(folder, name));
}

/** Removes older versions and incomplete downloads. Other folders that the user may have put there stay. */
export function removeOldVersions(dataFolder: string, running: string): void {
  const folder = versionsFolder(dataFolder);
  if (!lstatSync(folder, { throwIfNoEntry: false })?.isDirectory()) return;
  for (const name of names(folder))
    if (isVersion(name.replace(/\.new$/, '')) && name !== running && !isNewer(name, running))
      rmSync(join(folder, name), { recursive: true, force: true });
}

function names(folder: string): string[] {
  try {
    return readdirSync(folder);
  } catch {
    return [];
  }
}
