import { useMemo } from 'preact/hooks';
import { confirmPage, isConfirmed } from '../brenn-core/return/confirmed-pages';
import { emptyChapterOf } from '../brenn-core/return/contents';
import { returnChanged } from '../brenn-core/return/return-state';
import { t } from '../brenn-core/texts/translate';
import type { ReturnPage } from './page/return-page';

/** On a page of an empty schedule: who only goes on leaves open whether something is still to come. */
export function NothingToEnter({ page }: { page: ReturnPage }) {
  const { name, leave } = page.definition;
  const chapter = useMemo(() => emptyChapterOf(name), [page]);
  // What must be filled in is asked for.
  if (!chapter || isConfirmed(name) || page.dirty || !page.form.valid) return null;
  const goOn = () => {
    chapter.pages.forEach((page) => confirmPage(page.name));
    returnChanged();
    page.leaveBy(leave[0].event, leave[0].how);
  };
  return (
    <button type="button" class="btn btn-outline-primary" onClick={goOn}>
      {t('There is nothing to enter')}
    </button>
  );
}
