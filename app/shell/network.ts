import { signal } from '@preact/signals';

/** Whether the internet can be reached; unknown until the first check. */
export const online = signal<boolean>();

/** Keeps the mark in the header true, whichever screen is shown. */
export function checkNetwork(isReachable: () => Promise<boolean>) {
  return setInterval(async () => {
    if (!navigator.onLine) {
      online.value = false;
      return;
    }
    // A check that fails says nothing about the network.
    online.value = await isReachable().catch(() => online.value);
  }, 3000);
}
