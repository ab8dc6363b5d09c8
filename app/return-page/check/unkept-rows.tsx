import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { useFrozenWhilePressed } from '../../brenn-core/platform/pressing';
import { prepareRowPage } from '../../brenn-core/return/place';
import { rowsOf } from '../../brenn-core/return/return-state';
import { unsavedRowsIn } from '../../brenn-core/return/unsaved-rows';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { MISTAKES } from '../page/leave-page';
import { loadPlaces, type Places } from '../page/follow-error';

/** Notices of unfinished rows on other pages, each with a button that opens the row again. */
export function UnkeptRows({ isNext = false }) {
  const page = usePage();
  const places = useSignal<Places | undefined>(undefined);
  const view = page.view.value;
  const rows = unsavedRowsIn(view).filter((row) => row.page !== page.definition.name);
  const hasRows = rows.length > 0;
  useEffect(() => {
    if (hasRows) void loadPlaces().then((found) => (places.value = found));
  }, [hasRows]);
  /**
   * Opens the page of a row. Its buttons lead back to the list of errors if the row was opened from there, or else on
   * to the next page.
   */
  const goOn = (name: string, table: string, index: number) => {
    if (page.definition.name === MISTAKES) page.openPage(name, { table, index });
    else page.goTo(name, 'saved', () => prepareRowPage(table, index));
  };
  const { tables } = useFrozenWhilePressed(places.value) ?? {};
  if (!tables) return null;
  return rows.map(({ page: name, table, index }, i) => (
    <div
      key={`${table} ${index}`}
      class="alert alert-warning d-flex flex-wrap align-items-center justify-content-between gap-3"
      role="status"
    >
      <p class="mb-0">
        {t('Not finished: {table}, row {row}. What you typed there does not count yet.', {
          table: t(tables[table]),
          row: (index < 0 ? rowsOf(view, table).length : index) + 1,
        })}
      </p>
      <button
        type="button"
        class={`btn ${isNext && i === 0 ? 'btn-primary' : 'btn-outline-secondary'}`}
        onClick={() => goOn(name, table, index)}
      >
        {t('Go on with this row')}
      </button>
    </div>
  ));
}
