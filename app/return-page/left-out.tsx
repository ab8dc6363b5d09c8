import { t } from '../brenn-core/texts/translate';
import { usePage } from './page/context';

/** On a page whose schedule the return is without: nothing there counts. */
export function LeftOut() {
  const page = usePage();
  if (!page.leftOut) return null;
  const { tick, flag } = page.leftOut;
  return (
    <div
      class="alert alert-warning d-flex flex-wrap align-items-center justify-content-between gap-3"
      role="status"
    >
      <p class="mb-0">
        {t(
          tick
            ? 'This schedule is not ticked: nothing in it counts until you tick it.'
            : 'With these answers this part is not in the return: nothing in it counts.',
        )}
      </p>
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
