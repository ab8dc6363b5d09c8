import { request } from './call';
import { runKeyKnown } from './connection';
import { environment } from './environment';

interface Settings extends Pick<
  typeof environment,
  'draftKey' | 'secret' | 'lockedReturns' | 'unreadableTables'
> {
  portal: Partial<typeof environment.master>;
}

/** Loads the settings that differ between machines from the main process; records can't be decrypted before. */
export async function loadSettings() {
  await runKeyKnown();
  const address = `${environment.master.offlineMaster}/settings`;
  const { draftKey, secret, lockedReturns, unreadableTables, portal } = await request<Settings>(
    'GET',
    address,
  );
  Object.assign(environment, { draftKey, secret, lockedReturns, unreadableTables });
  Object.assign(environment.master, portal);
}
