import { useSignal } from '@preact/signals';
import { t } from '../../brenn-core/translate';
import { Dialog } from '../../shell/dialog';
import { Icon } from '../../shell/icons';
import { FilterPanel } from './filter-panel';
import type { RecordList } from './lists';
import { RecordCard } from './record-card';
import { draftfilter } from './record-filter';

/** More cards than these only when asked for: the search finds a record sooner than the eye. */
const FIRST_CARDS = 24;

/** One of the two lists of the home screen, with its search and its filter. */
export function Records({ list }: { list: RecordList }) {
  const search = useSignal('');
  const most = useSignal(FIRST_CARDS);
  const passing = draftfilter(list.records.value, search.value);
  const headingId = `${list.name}-heading`;

  return (
    <section class="records" aria-labelledby={headingId}>
      <header class="records-head">
        <h2 id={headingId}>{t(list.title)}</h2>
        <label class="search">
          <Icon name="search" />
          <input
            type="search"
            class="form-control"
            placeholder={t('PAN or name')}
            aria-label={t(list.searchLabel)}
            value={search.value}
            onInput={({ currentTarget }) => {
              search.value = currentTarget.value;
              most.value = FIRST_CARDS;
            }}
          />
        </label>
        <button
          id={list.button}
          type="button"
          class={`btn btn-outline-secondary ${list.panelOpen.value ? 'active' : ''}`}
          aria-expanded={list.panelOpen.value}
          onClick={() => (list.panelOpen.value = !list.panelOpen.value)}
        >
          <Icon name="filter" /> {t('Filter')}
        </button>
      </header>
      {list.panelOpen.value && <FilterPanel list={list} />}
      <p class="records-count" role="status">
        {resultText(list, search.value, passing.length)}
      </p>
      {list.records.value ? (
        <ul class="cards">
          {passing.slice(0, most.value).map((record) => (
            <RecordCard key={record.id} list={list} record={record} />
          ))}
        </ul>
      ) : (
        <p>{t(list.none)}</p>
      )}
      <DeleteQuestion list={list} />
      {passing.length > most.value && (
        <button type="button" class="btn btn-link" onClick={() => (most.value += 4 * FIRST_CARDS)}>
          {t('Show more')}
        </button>
      )}
    </section>
  );
}

function DeleteQuestion({ list }: { list: RecordList }) {
  const { pan = '', fullName = '' } = list.unwanted.value ?? {};
  const close = () => (list.unwanted.value = undefined);
  return (
    <Dialog open={!!list.unwanted.value} title={t(list.deleteTitle)} close={close}>
      <p>{t('{record}: this cannot be undone.', { record: `${pan} ${fullName}`.trim() })}</p>
      <div class="screen-exits">
        <button type="button" class="btn btn-outline-danger" onClick={() => list.remove()}>
          {t('Delete')}
        </button>
        <button type="button" class="btn btn-outline-secondary" onClick={close}>
          {t('Cancel')}
        </button>
      </div>
    </Dialog>
  );
}

/** How many records were found; silent while nothing was searched or filtered. */
export function resultText({ count, filtered }: RecordList, search: string, passing: number): string {
  const number = search ? passing : count.value;
  if (number === null || (number === 0 && !search && !filtered.value)) return '';
  return t('{number} results found', { number });
}
