// Runs the benchmarks of all bench files and prints the median time of each.
import { join } from 'node:path';
import { benchesOf, built, install, load, root } from './setup.mjs';

function print({ name, times }) {
  const median = times.sort((one, other) => one - other)[Math.floor(times.length / 2)];
  console.log(`${name}: ${Number(median.toPrecision(3))} ms`);
}

/** Code of the screens is measured in the window of the program, because it may run at another speed in Node.js. */
async function printInWindow(files) {
  const { build } = await import('esbuild');
  const { Program } = await load('e2e/program.ts');
  const program = await Program.install();
  try {
    const page = await program.start();
    for (const file of files) {
      const options = { bundle: true, write: false, format: 'iife', globalName: 'bench' };
      const { outputFiles } = await build({ ...options, entryPoints: [join(root, file)] });
      const names = await page.evaluate(`${outputFiles[0].text}; window.bench = bench; Object.keys(bench)`);
      for (const name of names) print(await page.evaluate((name) => window.bench[name](), name));
    }
  } finally {
    await program.remove();
  }
}

install();
await built();
await printInWindow(['engine', 'scenarios'].flatMap(benchesOf));
for (const file of ['desktop', 'e2e'].flatMap(benchesOf))
  for (const measure of Object.values(await load(file))) print(await measure());
