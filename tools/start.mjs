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
// On Windows a signal ends a program at once, before it has saved; there Ctrl+C reaches the program by itself.
for (const signal of ['SIGINT', 'SIGTERM'])
  process.on(signal, () => process.platform === 'win32' || program.kill(signal));

// npm ends only the shell between itself and this program; nobody would end the program then.
if (process.env.npm_lifecycle_event)
  setInterval(() => process.ppid === shell || program.kill('SIGTERM'), 500).unref();

if (process.argv.includes('--watch')) {
  const { watch } = await load('tools/build.ts');
  watch(() => program.send('reload'));
}
