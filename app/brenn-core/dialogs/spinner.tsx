import { useLayoutEffect, useRef } from 'preact/hooks';
import { t } from '../texts/translate';

/** The modal busy indicator; it prevents a second operation from being started. */
export function SpinnerComponent({ isOpen }: { isOpen: boolean }) {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const box = dialog.current!;
    if (isOpen) return box.showModal();
    box.close();
    // The browser restores the focus. If the focused element has gone with its screen, the heading gets it.
    if ([box, document.body].includes(document.activeElement as HTMLElement))
      document.querySelector<HTMLElement>('main h1')?.focus({ preventScroll: true });
  }, [isOpen]);
  return (
    <dialog
      ref={dialog}
      class="customLoaderPanel"
      aria-label={t('Loading')}
      closedby="none"
      onCancel={(e) => e.preventDefault()}
    >
      <span class="spinner-border" aria-hidden="true" /> {t('Loading')}
    </dialog>
  );
}
