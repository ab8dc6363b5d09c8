import { onNavigationStart } from './router';

/** The user has gone elsewhere instead of waiting: what was to follow is not wanted any more. */
export class GoneElsewhere extends Error {}

const waits = new Set<() => void>();

/** The user wants something else, also on the same screen: nothing that he still waits for is to lead him on. */
export const stopWaiting = () => waits.forEach((stop) => stop());
onNavigationStart(stopWaiting);

/**
 * The one way to wait for what leads the user on, opens a return or writes into one: a reply may take its time, and by then
 * he may have turned to something else. Then the wait ends at once with `GoneElsewhere`, and nothing after it is done.
 */
export function whileHere<T>(work: Promise<T>): Promise<T> {
  let stop = () => {};
  const gone = new Promise<never>((_, reject) => {
    stop = () => reject(new GoneElsewhere());
  });
  waits.add(stop);
  return Promise.race([work, gone]).finally(() => waits.delete(stop));
}
