// Installs, builds and opens the program. With --watch, source changes show on the screens at once.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { built, install, root, load } from './setup.mjs';

const shell = process.ppid;
install();
await built();
const program = spawn(process.execPath, [join(root, 'dist', 'desktop', 'main.js')], {
  stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
});
program.on('exit', (code) => process.exit(code ?? 0));
// On Windows a signal would kill the program before it has saved, and Ctrl+C reaches it without our help.
for (const signal of ['SIGINT', 'SIGTERM'])
  process.on(signal, () => process.platform === 'win32' || program.kill(signal));

// When npm is stopped it ends only its shell, so this process watches the shell and then ends the program.
if (process.env.npm_lifecycle_event)
  setInterval(() => process.ppid === shell || program.kill('SIGTERM'), 500).unref();

if (process.argv.includes('--watch')) {
  const { watch } = await load('tools/build.ts');
  watch(() => program.send('reload'));
}
