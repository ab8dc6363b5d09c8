import { signal } from '@preact/signals';

export const beingRead = signal('');
let silence: ReturnType<typeof setTimeout>;

/**
 * Announces a message to screen readers only, for example that a file was saved: other users see that in the browser.
 */
export function readOut(message: string) {
  // Screen readers ignore the page behind the busy indicator, so wait until that is hidden. The text is cleared later
  // so that the same message can be announced again.
  setTimeout(() => (beingRead.value = message), 200);
  clearTimeout(silence);
  silence = setTimeout(() => (beingRead.value = ''), 2000);
}

export const ReadOut = () => (
  <div class="visually-hidden" aria-live="polite">
    {beingRead.value}
  </div>
);
