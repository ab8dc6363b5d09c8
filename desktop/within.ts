import { setTimeout as pause } from 'node:timers/promises';

/** Waits for a step of a test, but not for ever: the slowest machine needs less than two minutes for any. */
export const within = <T>(step: string, done: Promise<T>): Promise<T> =>
  Promise.race([
    done,
    pause(120_000, undefined, { ref: false }).then(() => {
      throw new Error(`Waited two minutes in vain: ${step}.`);
    }),
  ]);
