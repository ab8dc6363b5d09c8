import { signal } from '@preact/signals';
import { nextRun } from '../brenn-core/platform/connection';
import { onShellMessage, sendToShell } from '../shell/desktop';

interface Download {
  /** A number with a percent sign: the width of the progress bar, and its label. */
  percentage: string;
  /** In kilobytes per second. */
  speed: string;
  estimatedTime: string;
}

type Update =
  | { is: 'unasked' | 'unknown' | 'current' | 'available' | 'asked' | 'downloaded' | 'failed' }
  | { is: 'running'; download: Download };

export const update = signal<Update>({ is: 'unasked' });

/** Asks the main process whether there is a newer version, unless it has already answered that. */
export async function lookForUpdate() {
  if (!['unasked', 'unknown'].includes(update.value.is)) return;
  const { data } = await sendToShell<{ data: { status: 'available' | 'current' | 'unknown' } }>(
    'look_for_update',
  );
  update.value = { is: data.status };
}

/** Has the newer version downloaded; the main process then restarts the program with it. */
export function restart() {
  update.value = { is: 'asked' };
  onShellMessage('download-progress', (_progress, percentage, speed, estimatedTime) => {
    const download = {
      percentage: String(percentage),
      speed: String(speed),
      estimatedTime: String(estimatedTime),
    };
    update.value = { is: 'running', download };
  });
  onShellMessage('update_downloaded', () => (update.value = { is: 'downloaded' }));
  // A page in the user's own browser survives the restart, and is reloaded with the screens of the new version.
  void nextRun().then(() => update.value.is !== 'failed' && location.reload());
  // The main process logs the reason, so it is not logged here.
  const fail = () => (update.value = { is: 'failed' });
  onShellMessage('update_failed', fail);
  sendToShell('restart_app').catch(fail);
}
