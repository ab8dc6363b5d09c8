import { setTimeout as pause } from 'node:timers/promises';

/** Waits for a step of a test, and fails after two minutes. No step takes that long, even on a slow machine. */
export const within = <T>(step: string, done: Promise<T>): Promise<T> =>
  Promise.race([
    done,
    pause(120_000, undefined, { ref: false }).then(() => {
      throw new Error(`Waited two minutes in vain: ${step}.`);
    }),
  ]);
