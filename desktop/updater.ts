/*
 * Fetches the signed manifest from the configured address and compares its version with the
 * running one. On request it downloads the package, hands it to be checked and unpacked into the
 * folder of versions, and restarts the program. Looking for an update turns failures into a
 * status, while installing one reports them to the screens as a message. A flag lets only one
 * download run at a time.
 */
import { join } from 'node:path';
import type { Log } from './log';
import type { Settings } from './settings';
import type { Shell } from './shell';
import { readManifest, unpackUpdate } from './update-package';
import { isNewer, versionsFolder } from './versions';
import { manifestFile } from './year';

interface UpdaterOptions {
  settings: Settings;
  version: string;
  shell: Shell;
  log: Log;
  /** Restarts the program with its newest version. */
  restart(): void;
}

/** Checks the configured address for a newer version, and installs it when the user asks for it. */
export function createUpdater({ settings, version, shell, log, restart }: UpdaterOptions) {
  const { dataFolder, updates, updateKey } = settings;
  let downloading = false;

  /** The manifest of the newest version, as signed text and as data. */
  async function newest() {
    const signed = await (await fetchSafely(new URL(manifestFile, updates))).text();
    // Throws if the signature doesn't fit, so callers only see a version, file name and size that
    // were signed.
    return { signed, ...readManifest(signed, updateKey) };
  }

  /** The status is "unknown" if no address for updates is configured, or if the address can't be reached. */
  async function lookForUpdate(): Promise<{ status: 'available' | 'current' | 'unknown'; version: string }> {
    if (!updates) return { status: 'unknown', version };
    try {
      const found = await newest();
      return isNewer(found.version, version)
        ? { status: 'available', version: found.version }
        : { status: 'current', version };
    } catch (error) {
      log('No word of a newer version', error);
      return { status: 'unknown', version };
    }
  }

  async function download(): Promise<void> {
    if (!updates) throw new Error('No address for updates is configured.');
    const found = await newest();
    // The manifest is fetched anew here, so an earlier answer of `lookForUpdate` doesn't count.
    // The check also admits only versions like "1.2.3", which matters because the version becomes
    // the name of a folder below.
    if (!isNewer(found.version, version)) throw new Error('There is no newer version.');
    // An absolute address in the manifest would replace the configured one, so the result goes
    // through the same checks.
    const reply = await fetchSafely(new URL(found.file, updates));
    const content = await readWithProgress(reply, found.size, (...progress) =>
      shell.send('download-progress', ...progress),
    );
    // The folder must be named exactly after the version, because unpacking compares its name with
    // the manifest.
    unpackUpdate(content, found.signed, updateKey, join(versionsFolder(dataFolder), found.version));
  }

  return {
    lookForUpdate,
    /** Starts the download and returns at once. The screens get messages on the progress, and on success or failure. */
    update(): void {
      if (downloading) return;
      downloading = true;
      // The catch comes after the then, so an error thrown by `restart` is reported as a failed
      // update too. The flag is cleared in either case, so that the user can try again.
      download()
        .then(() => {
          shell.send('update_downloaded');
          restart();
        })
        .catch((error) => {
          log('The update failed', error);
          shell.send('update_failed', error.message);
        })
        .finally(() => (downloading = false));
    },
  };
}

async function fetchSafely(address: URL): Promise<Response> {
  const isSafe = address.protocol === 'https:' || address.hostname === '127.0.0.1';
  if (!isSafe) throw new Error('Updates come over https only.');
  // A redirect is an error, because its target would not have passed the check above.
  const reply = await fetch(address, { redirect: 'error' });
  if (!reply.ok) throw new Error(`The address for updates answered ${reply.status}.`);
  return reply;
}

type Progress = [received: number, percentage: string, speed: number, estimatedTime: string, size: number];

/**
 * Collects the body in memory and reports at most about every 200 ms, and at the end. With
 * 1,024,000 of 4,096,000 bytes after 2 s, the rate is 512,000 bytes per second, and the report is
 * 1024000, "25%", 500 (KiB per second), "6 s", 4096000. A body that ends too early is returned as
 * it is; the comparison of hashes refuses it later.
 */
async function readWithProgress(reply: Response, size: number, report: (...progress: Progress) => void) {
  const chunks: Uint8Array[] = [];
  const startedAt = Date.now();
  let received = 0;
  let reportedAt = 0;
  const reader = reply.body!.getReader();
  for (;;) {
    const { done, value: chunk } = await reader.read();
    if (done) return Buffer.concat(chunks);
    chunks.push(chunk);
    received += chunk.length;
    // Stops as soon as the signed size is exceeded, so that an endless reply can't fill the
    // memory.
    if (received > size) throw new Error('The update is larger than it should be.');
    if (received < size && Date.now() - reportedAt < 200) continue;
    reportedAt = Date.now();
    // The lower limit avoids a division by zero when the first chunk arrives within the same
    // millisecond.
    const bytesPerSecond = received / Math.max((reportedAt - startedAt) / 1000, 0.001);
    const seconds = Math.ceil((size - received) / bytesPerSecond);
    const percentage = `${Math.floor((100 * received) / size)}%`;
    report(received, percentage, Math.round(bytesPerSecond / 1024), `${seconds} s`, size);
  }
}
