import { whileBusy } from '../brenn-core/dialogs/busy';
import { whileHere } from '../brenn-core/platform/while-here';
import type { openRecord as Open } from './open-record';

let provideOpener: (open: typeof Open) => void;
const opener = new Promise<typeof Open>((resolve) => (provideOpener = resolve));

/** Called once the program can open returns, which may be after the home screen has appeared. */
export const canOpen = (open: typeof Open) => provideOpener(open);

/** Opens a stored record, as soon as that is possible. */
export async function openRecord(record: Parameters<typeof Open>[0]) {
  await whileBusy(async () => void (await whileHere(opener)));
  return opener.then((open) => open(record));
}
