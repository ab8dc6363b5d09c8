import { createHash, createPublicKey, sign, verify, type KeyObject } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { gunzipSync, gzipSync } from 'node:zlib';
import { readPlainFile } from './private-file';
import { manifestFile } from './year';

/** Describes the newest version. The signature covers the JSON text exactly as it was written. */
export interface Manifest {
  version: string;
  /** The address of the package, relative to the manifest. */
  file: string;
  size: number;
  sha256: string;
}

const parts = ['desktop', 'screens'];
// The package and its manifest are kept beside the unpacked files, so that each start of the program can check the
// files against them.
const packed = 'update.package';

const sha256 = (content: Buffer) => createHash('sha256').update(content).digest('hex');

/** All files of a version with their paths and contents, as one JSON text. */
function filesIn(folder: string): string {
  const files = parts
    .flatMap((part) =>
      readdirSync(join(folder, part), { recursive: true, encoding: 'utf8' }).map((path) => join(part, path)),
    )
    .filter((path) => statSync(join(folder, path)).isFile())
    .map((path) => path.replaceAll('\\', '/'))
    .sort()
    .map((path) => [path, readFileSync(join(folder, path), 'base64')]);
  return JSON.stringify(files);
}

/** Creates the two files of an update from a built program: the package and the signed manifest. */
export function packUpdate(builtFolder: string, version: string, key: KeyObject): Record<string, Buffer> {
  const content = gzipSync(filesIn(builtFolder));
  const file = `${version}.package`;
  const manifest = JSON.stringify({ version, file, size: content.length, sha256: sha256(content) });
  const signature = sign(null, Buffer.from(manifest), key).toString('base64');
  return { [file]: content, [manifestFile]: Buffer.from(JSON.stringify({ manifest, signature })) };
}

/** Reads a manifest and checks its signature. The key is an Ed25519 public key in DER form, encoded as Base64. */
export function readManifest(signed: string, updateKey: string): Manifest {
  const key = createPublicKey({ key: Buffer.from(updateKey, 'base64'), format: 'der', type: 'spki' });
  const { manifest, signature } = JSON.parse(signed);
  if (!verify(null, Buffer.from(manifest), key, Buffer.from(signature, 'base64')))
    throw new Error('The signature of the update is not right.');
  return JSON.parse(manifest);
}

/** Returns the files of a package, after comparing its hash with the one in the signed manifest of this version. */
function signedFiles(content: Buffer, signed: string, updateKey: string, version: string): string {
  const manifest = readManifest(signed, updateKey);
  if (manifest.version !== version) throw new Error(`The update is version ${manifest.version}.`);
  if (sha256(content) !== manifest.sha256) throw new Error('The update did not arrive whole.');
  return gunzipSync(content).toString();
}

/**
 * Unpacks an update. The folder is renamed to the version only when all files are there, so that an incomplete update
 * is never started.
 */
export function unpackUpdate(content: Buffer, signed: string, updateKey: string, folder: string): void {
  const files: [path: string, content: string][] = JSON.parse(
    signedFiles(content, signed, updateKey, basename(folder)),
  );
  const stray = files.find(([path]) => !isInside(path));
  if (stray) throw new Error(`The update has a file outside of its folder: ${stray[0]}`);
  const unfinished = `${folder}.new`;
  const remove = (path: string) => rmSync(path, { recursive: true, force: true });
  remove(unfinished);
  try {
    for (const [path, text] of files) {
      mkdirSync(dirname(join(unfinished, path)), { recursive: true });
      writeFileSync(join(unfinished, path), text, 'base64');
    }
    writeFileSync(join(unfinished, packed), content);
    writeFileSync(join(unfinished, manifestFile), signed);
    remove(folder);
    renameSync(unfinished, folder);
  } finally {
    // The disk may be full. The incomplete update is deleted, so that there is room for the user's answers.
    remove(unfinished);
  }
}

function isInside(path: string): boolean {
  const steps = path.split(/[\\/]/);
  return parts.includes(steps[0]!) && !steps.includes('..');
}

/** Throws an error if a file of an unpacked version differs from the signed package. */
export function checkVersion(folder: string, updateKey: string): void {
  const content = readPlainFile(join(folder, packed));
  const signed = readPlainFile(join(folder, manifestFile)).toString();
  if (signedFiles(content, signed, updateKey, basename(folder)) !== filesIn(folder))
    throw new Error('Its files are not those that were signed.');
}
