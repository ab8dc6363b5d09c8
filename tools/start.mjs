// Installs, builds and opens the program. With --watch, source changes show on the screens at once.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { built, install, root, load } from './setup.mjs';

install();
await built();
const program = spawn(process.execPath, [join(root, 'dist', 'desktop', 'main.js')], {
  stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
});
program.on('exit', (code) => process.exit(code ?? 0));
// On Windows a signal ends a program at once, before it has saved; there Ctrl+C reaches the program by itself.
for (const signal of ['SIGINT', 'SIGTERM'])
  process.on(signal, () => process.platform === 'win32' || program.kill(signal));

if (process.argv.includes('--watch')) {
  const { watch } = await load('tools/build.ts');
  watch(() => program.send('reload'));
}
