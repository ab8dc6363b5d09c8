import { useLayoutEffect, useRef } from 'preact/hooks';
import { t } from '../texts/translate';

/** The modal sign that something is under way; it keeps a second start from being made meanwhile. */
export function SpinnerComponent({ isOpen }: { isOpen: boolean }) {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const box = dialog.current!;
    if (isOpen) return box.showModal();
    box.close();
    // The focus goes back to where it was, unless that is gone with its screen.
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
