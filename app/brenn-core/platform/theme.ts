import { signal } from '@preact/signals';

/** Whether the dark theme is on. */
export const isDark = signal(false);
