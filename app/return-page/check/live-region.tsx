import { useSignal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { useEffect } from 'preact/hooks';

/**
 * A live region whose content screen readers announce as soon as it appears. They announce changes only, so the
 * content is moved into the region after the first render.
 */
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
