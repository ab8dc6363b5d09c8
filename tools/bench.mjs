// Prints one line for each figure: its name, the median and the unit.
import { built, install, tool } from './setup.mjs';

install();
await built();
const { bench } = await tool('bench');
for await (const { name, median, unit } of bench()) console.log(`${name}: ${median} ${unit}`);
