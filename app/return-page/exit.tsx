/*
 * Renders one exit of a return page as a button whose click ends in `page.leaveBy`. Where `how` is
 * 'unsaved' and the page is dirty, the click sets the `asks` signal instead, which opens a dialog.
 * Its second button calls the same `leave`, while staying or closing the dialog only resets the
 * signal.
 */
import { useSignal } from '@preact/signals';
import type { ExitData } from '../../form/define';
import { Dialog } from '../brenn-core/dialogs/dialog';
import { t } from '../brenn-core/texts/translate';
import type { ReturnPage } from './page/return-page';

interface Props {
  page: ReturnPage;
  exit: ExitData;
}

/** A button that leaves the page. One that discards changes asks first, if there are any. */
export function Exit({ page, exit: { event, text, how } }: Props) {
  const asks = useSignal(false);
  const leave = () => page.leaveBy(event, how);
  // Only the first exit in the page's definition can get the filled button, and not when its event
  // is 'back'. The list must hold at least one exit.
  const isWayOn = event === page.definition.leave[0].event && event !== 'back';
  const look = `btn ${isWayOn ? 'btn-primary' : 'btn-outline-secondary'}`;
  if (how !== 'unsaved')
    return (
      <button type="button" class={look} onClick={leave}>
        {t(text)}
      </button>
    );

  const stay = () => (asks.value = false);
  return (
    <>
      <button type="button" class={look} onClick={() => (page.dirty ? (asks.value = true) : leave())}>
        {t(text)}
      </button>
      <Dialog open={asks.value} title={t('Leave this page without saving?')} close={stay}>
        <div class="clause_cancel_div">
          <p>{t('What you have changed on this page will be lost.')}</p>
          <div class="screen-exits">
            <button type="button" class="btn btn-primary" onClick={stay}>
              {t('Stay on this page')}
            </button>
            <button type="button" class="btn btn-outline-secondary" onClick={leave}>
              {t('Leave without saving')}
            </button>
          </div>
        </div>
      </Dialog>
    </>
  );
}
