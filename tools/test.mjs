// Installs what the tests need and runs them: types, lint, unit tests and browser tests, or only the tests that are
// named.
import { spawn, spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { benchesOf, built, install, load, root, run } from './setup.mjs';

/** Installs Chromium for the browser tests if there is none and the system allows it. */
async function installBrowser() {
  const { findBrowser } = await load('desktop/find-browser.ts');
  const browser = () => findBrowser(process.env.ITR7_DESK_BROWSER ?? '');
  if (browser()) return;
  const mayInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (mayInstall) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'] });
  }
  if (!browser()) {
    console.error(
      'The browser tests need a Chrome, Chromium or Edge: install one, or name its program in ITR7_DESK_BROWSER.',
    );
    process.exit(1);
  }
}

/** Runs a checker in parallel to others, and prints its output in one piece if it fails. */
function check(name, ...args) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [join(root, 'node_modules', name), ...args], { cwd: root });
    const output = [];
    child.stdout.on('data', (text) => output.push(text));
    child.stderr.on('data', (text) => output.push(text));
    child.on('exit', (status) => {
      if (status !== 0) process.stderr.write(Buffer.concat(output));
      resolve(status === 0);
    });
  });
}

async function checkAll() {
  // Loads all bench files to make sure that they do not depend on vitest.
  await Promise.all(['engine', 'scenarios', 'desktop', 'e2e'].flatMap(benchesOf).map(load));
  const passed = await Promise.all([
    check('typescript/bin/tsc'),
    check('eslint/bin/eslint.js', '.'),
    check('prettier/bin/prettier.cjs', '--check', '--log-level=warn', '.'),
  ]);
  if (passed.includes(false)) process.exit(1);
}

const named = process.argv.slice(2);
install();
await installBrowser();
await built();
if (named.length === 0) await checkAll();
run(process.execPath, [join(root, 'node_modules', 'vitest', 'vitest.mjs'), 'run', ...named]);
