import { useMemo } from 'preact/hooks';
import { isConfirmed, leaveEmpty, mayStayEmpty } from '../brenn-core/return/confirmed-pages';
import { emptyChapterOf } from '../brenn-core/return/contents';
import { t } from '../brenn-core/texts/translate';
import type { ReturnPage } from './page/return-page';

/**
 * The button by which the user confirms that he has nothing to enter in an empty schedule. The other buttons confirm
 * nothing, as he may still make entries later.
 */
export function NothingToEnter({ page }: { page: ReturnPage }) {
  const { name, leave } = page.definition;
  const chapter = useMemo(() => {
    const empty = emptyChapterOf(name);
    return empty && mayStayEmpty(empty) ? empty : undefined;
  }, [page.view.value]);
  // A schedule with required answers can't stay empty, so it doesn't get the button.
  if (!chapter || isConfirmed(name) || page.dirty || !page.form.valid) return null;
  const goOn = () => {
    leaveEmpty([chapter]);
    page.leaveBy(leave[0].event, 'saved');
  };
  return (
    <button type="button" class="btn btn-outline-primary" onClick={goOn}>
      {t('There is nothing to enter')}
    </button>
  );
}
