import { onNavigationStart } from './router';

/** Thrown when the user has gone elsewhere while an operation was waiting, so that the following steps are skipped. */
export class GoneElsewhere extends Error {}

const waits = new Set<() => void>();

/** Cancels all waiting operations because the user does something else, even on the same screen. */
export const stopWaiting = () => waits.forEach((stop) => stop());
onNavigationStart(stopWaiting);

/**
 * Waits for an operation that then opens a screen or a return, or writes into one. If the user goes elsewhere
 * meanwhile, the wait ends at once with `GoneElsewhere`, so nothing after it is run.
 */
export function whileHere<T>(work: Promise<T>): Promise<T> {
  let stop = () => {};
  const gone = new Promise<never>((_, reject) => {
    stop = () => reject(new GoneElsewhere());
  });
  waits.add(stop);
  return Promise.race([work, gone]).finally(() => waits.delete(stop));
}
