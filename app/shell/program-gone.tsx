/*
 * Keeps one dialog in the document and opens it as a modal when programIs becomes 'gone', which
 * makes everything behind it inert. Escape is cancelled, so only a change of that state closes it;
 * closing it on the first render, when it is not open, does nothing.
 */
import { useLayoutEffect, useRef } from 'preact/hooks';
import { programIs } from '../brenn-core/platform/connection';
import { t } from '../brenn-core/texts/translate';

/** Blocks the page while the back end is not running, since input could not be saved. */
export function ProgramGone() {
  const dialog = useRef<HTMLDialogElement>(null);
  const isGone = programIs.value === 'gone';
  useLayoutEffect(() => {
    if (isGone) dialog.current!.showModal();
    else dialog.current!.close();
  }, [isGone]);
  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      aria-labelledby="program-gone"
      closedby="none"
      onCancel={(event) => event.preventDefault()}
    >
      <h2 id="program-gone">{t('The program has stopped')}</h2>
      <p class="mb-0">
        {t('Start it again and leave this page open. Your answers are still here and will be saved then.')}
      </p>
    </dialog>
  );
}
