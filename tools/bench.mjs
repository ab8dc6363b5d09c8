// Prints a line for each figure: its name and the median of the times that a function of a bench file took.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { built, install, load, root } from './setup.mjs';

install();
await built();
for (const room of ['engine', 'scenarios', 'desktop', 'e2e'])
  for (const name of readdirSync(join(root, room)).filter((name) => name.endsWith('bench.ts')))
    for (const measure of Object.values(await load(`${room}/${name}`))) {
      const { name, times } = await measure();
      const median = times.sort((one, other) => one - other)[Math.floor(times.length / 2)];
      console.log(`${name}: ${Number(median.toPrecision(3))} ms`);
    }
