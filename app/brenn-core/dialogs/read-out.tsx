import { signal } from '@preact/signals';

export const beingRead = signal('');
let silence: ReturnType<typeof setTimeout>;

/** Has something read out that everybody else sees, such as a file that the browser has saved. */
export function readOut(message: string) {
  // Behind the busy sign nothing is read: it is gone by then. The same message once more is a new one.
  setTimeout(() => (beingRead.value = message), 200);
  clearTimeout(silence);
  silence = setTimeout(() => (beingRead.value = ''), 2000);
}

export const ReadOut = () => (
  <div class="visually-hidden" aria-live="polite">
    {beingRead.value}
  </div>
);
