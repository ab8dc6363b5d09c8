import { createHash, sign, verify, type KeyObject } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { gunzipSync, gzipSync } from 'node:zlib';
import { writePrivateFile } from './private-file';

/** What is told of the newest version; its signature covers the text in which it is written. */
export interface Manifest {
  version: string;
  /** The address of the package, seen from the manifest. */
  file: string;
  size: number;
  sha256: string;
}

export const sha256 = (content: Buffer) => createHash('sha256').update(content).digest('hex');

/** Makes the two files of an update from a built program: the package, and the signed word about it. */
export function packUpdate(builtFolder: string, version: string, key: KeyObject): Record<string, Buffer> {
  const files = ['desktop', 'screens']
    .flatMap((part) =>
      readdirSync(join(builtFolder, part), { recursive: true, encoding: 'utf8' }).map((path) =>
        join(part, path),
      ),
    )
    .filter((path) => statSync(join(builtFolder, path)).isFile())
    .map((path) => [path.replaceAll('\\', '/'), readFileSync(join(builtFolder, path), 'base64')]);
  const content = gzipSync(JSON.stringify(Object.fromEntries(files)));
  const file = `${version}.package`;
  const manifest = JSON.stringify({ version, file, size: content.length, sha256: sha256(content) });
  const signature = sign(null, Buffer.from(manifest), key).toString('base64');
  return { [file]: content, 'latest.json': Buffer.from(JSON.stringify({ manifest, signature })) };
}

export function readManifest(latest: string, key: KeyObject): Manifest {
  const { manifest, signature } = JSON.parse(latest);
  if (!verify(null, Buffer.from(manifest), key, Buffer.from(signature, 'base64')))
    throw new Error('The signature of the update is not right.');
  return JSON.parse(manifest);
}

/** Unpacks a checked package. The folder gets its name last, when all of it is on the disk. */
export function unpackUpdate(content: Buffer, folder: string): void {
  const unfinished = `${folder}.new`;
  rmSync(unfinished, { recursive: true, force: true });
  const files: Record<string, string> = JSON.parse(gunzipSync(content).toString());
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(unfinished, path)), { recursive: true });
    writePrivateFile(join(unfinished, path), Buffer.from(text, 'base64'));
  }
  rmSync(folder, { recursive: true, force: true });
  renameSync(unfinished, folder);
}
