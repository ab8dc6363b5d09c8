import { signal } from '@preact/signals';

/**
 * Whether the pointer is pressed. What is on the page stays in its place for so long: a message that shows because its
 * field is left would move the button that is about to be clicked from under the pointer.
 */
export const pressing = signal(false);

addEventListener('pointerdown', () => (pressing.value = true), true);
// The click itself comes after the release.
for (const release of ['pointerup', 'pointercancel'])
  addEventListener(release, () => setTimeout(() => (pressing.value = false)), true);
