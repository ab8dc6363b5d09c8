import { useEffect, useRef } from 'preact/hooks';
import { loading } from '../brenn-core/form-data-service';
import { t } from '../brenn-core/translate';

/** The modal sign that something is under way; it keeps a second start from being made meanwhile. */
export function Busy() {
  const dialog = useRef<HTMLDialogElement>(null);
  const isOpen = loading.value;
  useEffect(() => {
    if (isOpen) dialog.current!.showModal();
    else dialog.current!.close();
  }, [isOpen]);
  return (
    <dialog ref={dialog} class="busy" aria-label={t('Loading')} onCancel={(event) => event.preventDefault()}>
      <span class="spinner-border spinner-border-sm" aria-hidden="true" /> {t('Loading')}
    </dialog>
  );
}
