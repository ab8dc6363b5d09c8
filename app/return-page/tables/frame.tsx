import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { usePage } from '../page/context';

interface Props {
  class: string;
  /** The id of the table's title. */
  labelledBy?: string;
  children: ComponentChildren;
}

/** Lets a table scroll that is wider than its page. A review has nothing inside that takes the focus: there the frame does. */
export function Frame({ class: className, labelledBy, children }: Props) {
  const { readOnly } = usePage().definition;
  const element = useRef<HTMLDivElement>(null);
  const [scrolls, setScrolls] = useState(false);
  useLayoutEffect(() => {
    if (!readOnly) return;
    const frame = element.current!;
    const watching = new ResizeObserver(() => setScrolls(frame.scrollWidth > frame.clientWidth));
    watching.observe(frame);
    return () => watching.disconnect();
  }, []);
  const reached = scrolls && ({ tabIndex: 0, role: 'group', 'aria-labelledby': labelledBy } as const);
  return (
    <div ref={element} class={className} {...reached}>
      {children}
    </div>
  );
}
