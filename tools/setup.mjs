// Functions that have to work before packages are installed, so they are plain JavaScript for Node.js.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const at = (...names) => join(root, ...names);

/** Runs a command in the project folder. If it fails, prints the advice and exits. */
export function run(command, args, options = {}, advice = '') {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (status === 0) return;
  if (error) console.error(`${command}: ${error.message}`);
  if (advice) console.error(advice);
  process.exit(status ?? 1);
}

const read = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** Installs the packages if the lock file has changed since the last installation. */
export function install() {
  const lock = createHash('sha256')
    .update(read(at('package-lock.json')))
    .digest('hex');
  const mark = at('node_modules', '.lock-of-this-install');
  if (read(mark) === lock) return;
  console.log('Installing what the program needs …');
  const npm = process.env.npm_execpath;
  const [command, ...args] = npm ? [process.execPath, npm] : ['npm'];
  const options = { shell: !npm && process.platform === 'win32' };
  const advice = 'This needs the internet, once. If the machine is offline, connect it and start again.';
  run(command, [...args, 'ci', '--fetch-retries=1', '--loglevel=error'], options, advice);
  writeFileSync(mark, lock);
}

const SOURCES = ['app', 'desktop', 'engine', 'form', 'law', 'tools', 'package-lock.json'];

/** A hash over the names, times and sizes of all source files. */
function stateOfSources() {
  const hash = createHash('sha256');
  const visit = (path) => {
    const { mtimeMs, size } = statSync(path);
    if (!statSync(path).isDirectory()) return void hash.update(`${path} ${mtimeMs} ${size}\n`);
    for (const name of readdirSync(path).sort()) visit(join(path, name));
  };
  SOURCES.forEach((name) => visit(at(name)));
  return hash.digest('hex');
}

/** Bundles a TypeScript file and imports it. */
export async function load(file) {
  const { build } = await import('esbuild');
  const outfile = at('dist', 'tools', `${file.replaceAll('/', '-')}.mjs`);
  await build({
    entryPoints: [at(file)],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    packages: 'external',
    logLevel: 'warning',
  });
  return import(`${pathToFileURL(outfile)}?${Date.now()}`);
}

export const benchesOf = (room) =>
  readdirSync(at(room))
    .filter((name) => name.endsWith('bench.ts'))
    .map((name) => `${room}/${name}`);

/** Builds the program if its sources have changed since the last build. */
export async function built() {
  const state = stateOfSources();
  const mark = at('dist', 'sources-of-this-build');
  if (read(mark) === state) return;
  console.log('Building the program …');
  const { buildAll } = await load('tools/build.ts');
  try {
    await buildAll();
  } catch (failure) {
    console.error(failure.stack);
    process.exit(1);
  }
  mkdirSync(at('dist'), { recursive: true });
  writeFileSync(mark, state);
}
