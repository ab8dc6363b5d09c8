import { signal } from '@preact/signals';

/**
 * Counts down in steps of a second, the first of which leaves the first number; one step after the last it has ended. It goes
 * by the clock, since a window out of sight gets its steps late.
 */
export function countdown(first: number, last: number, ended: () => void = () => {}) {
  /** Nothing before the start and after the end. */
  const left = signal<number | undefined>(undefined);
  const isOver = signal(false);
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = () => clearInterval(timer);
  return {
    left,
    isOver,
    stop,
    /** Begins anew, or goes on from a moment that is past; one that still runs is dropped. */
    start(begun = Date.now()) {
      stop();
      isOver.value = false;
      const step = () => {
        const next = first + 1 - Math.round((Date.now() - begun) / 1000);
        if (next >= last) {
          left.value = Math.min(next, first);
          return;
        }
        stop();
        left.value = undefined;
        isOver.value = true;
        ended();
      };
      timer = setInterval(step, 1000);
      step();
    },
  };
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "14:59 min" */
export const minutesText = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)} min`;

/** "00m: 09s" */
export const secondsText = (seconds: number) => `00m: ${twoDigits(seconds)}s`;
