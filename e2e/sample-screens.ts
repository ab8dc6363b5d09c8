import { cp, mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildData } from '../tools/build';
import { Program } from './program';

/** Builds the screens with the sample pages added after the pages of the return. */
export async function withSamples() {
  const screens = await mkdtemp(join(tmpdir(), 'screens-'));
  await cp('dist/screens', screens, { recursive: true });
  await buildData(join(screens, 'assets'), 'e2e/samples');
  const program = await Program.install({ ITR7_DESK_SCREENS: screens });
  const remove = async () => {
    await program.remove();
    await rm(screens, { recursive: true, force: true });
  };
  return { program, remove };
}
