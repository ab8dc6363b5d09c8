// Measures what every exported function of a bench file measures, and prints one line for each figure.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { built, install, load, root } from './setup.mjs';

install();
await built();
for (const room of ['engine', 'desktop', 'e2e'])
  for (const name of readdirSync(join(root, room)).filter((name) => name.endsWith('bench.ts')))
    for (const measure of Object.values(await load(`${room}/${name}`))) {
      const { name, median, unit } = await measure();
      console.log(`${name}: ${median} ${unit}`);
    }
