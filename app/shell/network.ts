import { signal } from '@preact/signals';

/** Whether the internet can be reached; undefined until the first check. */
export const online = signal<boolean>();

/** Checks the connection every few seconds for the mark in the header. */
export function checkNetwork(isReachable: () => Promise<boolean>) {
  return setInterval(async () => {
    if (!navigator.onLine) {
      online.value = false;
      return;
    }
    // If the check itself fails, the previous state is kept.
    online.value = await isReachable().catch(() => online.value);
  }, 3000);
}
