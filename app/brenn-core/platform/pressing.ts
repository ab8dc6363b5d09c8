import { signal } from '@preact/signals';
import { useRef } from 'preact/hooks';

/**
 * Whether a mouse button or finger is down. Meanwhile the layout must not change: a message that appears because its
 * field loses the focus would move the button that is about to be clicked.
 */
export const pressing = signal(false);

addEventListener('pointerdown', () => (pressing.value = true), true);
// The timeout lets the click happen first. No release is reported while a menu of the browser is open, so a key press
// counts as a release, too.
for (const release of ['pointerup', 'pointercancel', 'contextmenu', 'keydown'])
  addEventListener(release, () => setTimeout(() => (pressing.value = false)), true);

/** Returns the value as it was before the pointer was pressed, for elements that appear or disappear by themselves. */
export function useFrozenWhilePressed<T>(value: T): T {
  const shown = useRef(value);
  if (!(pressing.peek() && pressing.value)) shown.current = value;
  return shown.current;
}
