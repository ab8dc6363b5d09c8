export const easeInOutQuad = (time: number) => (time < 0.5 ? 2 * time ** 2 : 1 - 2 * (1 - time) ** 2);

/** The duration is given in seconds. */
function scrollElement(element: Element, target: number, duration: number, done?: () => void) {
  const from = element.scrollTop;
  const startedAt = performance.now();
  const step = () => {
    const time = Math.min(1, (performance.now() - startedAt) / 1000 / duration);
    element.scrollTop = from + (target - from) * easeInOutQuad(time);
    if (time < 1) requestAnimationFrame(step);
    else done?.();
  };
  step();
}

/** Extends the browser's function for scrolling the window, which scripts also call to scroll an element. */
export const scrollingAlso =
  (scrollWindow: typeof scrollTo) =>
  (...args: unknown[]) =>
    args[0] instanceof Element
      ? scrollElement(...(args as Parameters<typeof scrollElement>))
      : Reflect.apply(scrollWindow, window, args);
