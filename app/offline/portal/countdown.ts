import { signal } from '@preact/signals';

/**
 * Counts down in steps of a second, with the first number after the first; one step after the last it has ended. It goes
 * by the clock, since a window out of sight gets its steps late.
 */
export function countdown(first: number, last: number, ended: () => void = () => {}) {
  /** Nothing before the first step and after the end. */
  const left = signal<number | undefined>(undefined);
  const isOver = signal(false);
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = () => clearInterval(timer);
  return {
    left,
    isOver,
    stop,
    /** Begins anew; one that still runs is dropped. */
    start() {
      stop();
      left.value = undefined;
      isOver.value = false;
      const begun = Date.now();
      timer = setInterval(() => {
        const next = first + 1 - Math.round((Date.now() - begun) / 1000);
        if (next >= last) {
          left.value = next;
          return;
        }
        stop();
        left.value = undefined;
        isOver.value = true;
        ended();
      }, 1000);
    },
  };
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "14:59 min" */
export const minutesText = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)} min`;

/** "00m: 09s" */
export const secondsText = (seconds: number) => `00m: ${twoDigits(seconds)}s`;
