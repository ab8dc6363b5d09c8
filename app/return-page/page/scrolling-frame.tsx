import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef, useState } from 'preact/hooks';

interface Props {
  class: string;
  /** The id of the table's title. */
  labelledBy?: string;
  children: ComponentChildren;
}

/**
 * Lets a wide table scroll. The frame can then be focused, so that the arrow keys scroll it even if the table has no
 * inputs.
 */
export function ScrollingFrame({ class: className, labelledBy, children }: Props) {
  const element = useRef<HTMLDivElement>(null);
  const [scrolls, setScrolls] = useState(false);
  useLayoutEffect(() => {
    const frame = element.current!;
    const watching = new ResizeObserver(() => setScrolls(frame.scrollWidth > frame.clientWidth));
    for (const box of [frame, frame.firstElementChild!]) watching.observe(box);
    return () => watching.disconnect();
  }, []);
  const reached = scrolls && ({ tabIndex: 0, role: 'group', 'aria-labelledby': labelledBy } as const);
  return (
    <div ref={element} class={`${className} ${scrolls ? 'too-wide' : ''}`} {...reached}>
      {children}
    </div>
  );
}
