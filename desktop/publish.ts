import { createPrivateKey } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { version } from '../package.json';
import { packUpdate } from './update-package';

// Creates the two files of an update. They are then uploaded to the address where installed programs look for
// updates.
const [keyFile, folder] = process.argv.slice(2);
if (!folder) {
  console.error('Name the private key (Ed25519, PEM) and the folder for the files of the update.');
  process.exit(1);
}
const built = dirname(dirname(fileURLToPath(import.meta.url)));
mkdirSync(folder, { recursive: true });
for (const [name, content] of Object.entries(
  packUpdate(built, version, createPrivateKey(readFileSync(keyFile))),
))
  writeFileSync(join(folder, name), content);
console.log(`Version ${version} is in ${folder}.`);
