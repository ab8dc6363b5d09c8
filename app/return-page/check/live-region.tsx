import { useSignal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { useEffect } from 'preact/hooks';

/** What is read out as soon as it is there. A text that comes together with its place is not: it moves there a moment later. */
export function LiveRegion({ children }: { children: ComponentChildren }) {
  const isThere = useSignal(false);
  useEffect(() => void (isThere.value = true), []);
  return (
    <div>
      {!isThere.value && <div class="invisible">{children}</div>}
      <div role="status">{isThere.value && children}</div>
    </div>
  );
}
