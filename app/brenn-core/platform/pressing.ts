import { signal } from '@preact/signals';
import { useRef } from 'preact/hooks';

/**
 * Whether the pointer is pressed. What is on the page stays in its place for so long: a message that shows because its
 * field is left would move the button that is about to be clicked from under the pointer.
 */
export const pressing = signal(false);

addEventListener('pointerdown', () => (pressing.value = true), true);
// The click itself comes after the release, of which no page hears while a menu of the browser is open. Who types has released.
for (const release of ['pointerup', 'pointercancel', 'contextmenu', 'keydown'])
  addEventListener(release, () => setTimeout(() => (pressing.value = false)), true);

/** What comes onto a page or goes by itself, as it was before the pointer was pressed. */
export function useStill<T>(value: T): T {
  const shown = useRef(value);
  if (!(pressing.peek() && pressing.value)) shown.current = value;
  return shown.current;
}
