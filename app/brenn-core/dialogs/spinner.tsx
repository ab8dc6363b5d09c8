import { useLayoutEffect, useRef } from 'preact/hooks';
import { t } from '../texts/translate';

/** The modal busy indicator; it prevents a second operation from being started. */
export function SpinnerComponent({ isOpen }: { isOpen: boolean }) {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const box = dialog.current!;
    if (isOpen) return box.showModal();
    box.close();
    // The browser returns the focus to the element that had it before. If that element is no longer on the page, the
    // heading receives the focus.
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
