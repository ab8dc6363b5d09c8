import { signal } from '@preact/signals';

/**
 * Counts down from `first` to `last`, one number a second. `first` is shown for two seconds, and `ended` is called one
 * second after `last` has appeared. The numbers are computed from the clock, because timers run late in a hidden
 * window.
 */
export function countdown(first: number, last: number, ended: () => void = () => {}) {
  /** The current number; undefined before the start and after the end. */
  const left = signal<number | undefined>(undefined);
  const isOver = signal(false);
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = () => clearInterval(timer);
  return {
    left,
    isOver,
    stop,
    /** Starts the countdown, now or at a past moment, and replaces one that is still running. */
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

/** Minutes and seconds, such as “14:59 min”. */
export const minutesText = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)} min`;

/** For countdowns of less than a minute: 9 becomes “00m: 09s”. */
export const secondsText = (seconds: number) => `00m: ${twoDigits(seconds)}s`;
