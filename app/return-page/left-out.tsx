/*
 * Tells the user whether entries on the open page count in the return, and leads to the place
 * where the schedule is ticked. It draws nothing unless the page has leftOut set.
 */
import { isTicked } from '../brenn-core/return/contents';
import { t } from '../brenn-core/texts/translate';
import { usePage } from './page/context';

/** The notice on a page whose schedule was not in the return when the page was opened. */
export function LeftOut() {
  const page = usePage();
  if (!page.leftOut) return null;
  const { tick, flag = '' } = page.leftOut;
  // Without a tick page, the other answers decide, so there is no button either. Otherwise the
  // flag is read from the current view, so the text can change while the page is open.
  const text = !tick
    ? 'With these answers this part is not in the return: nothing in it counts.'
    : isTicked(page.view.value[flag])
      ? 'You have entered something here, so this schedule is ticked now and counts.'
      : 'This schedule is not ticked: nothing in it counts. It will be ticked once you enter something here.';
  return (
    <div
      class="alert alert-warning d-flex flex-wrap align-items-center justify-content-between gap-3"
      role="status"
    >
      <p class="mb-0">{t(text)}</p>
      {tick && (
        <button
          type="button"
          class="btn btn-outline-secondary"
          onClick={() => page.openPage(tick, undefined, flag)}
        >
          {t('Go to its tick')}
        </button>
      )}
    </div>
  );
}
