/*
 * Draws one list of records from the signals that its `RecordList` holds. The records pass through
 * the search, and the matches are then cut to a limited number of rows for the table. The search
 * text and that limit belong to the component, whereas the panel, the failure and both dialogs
 * follow signals of the list. Setting `unwanted` or `replaced` therefore opens a dialog, and
 * clearing it closes the dialog again.
 */
import { useSignal } from '@preact/signals';
import { yearSpan } from '../../../law/year';
import { Dialog } from '../../brenn-core/dialogs/dialog';
import { Icon } from '../../brenn-core/dialogs/icons';
import { useFrozenWhilePressed } from '../../brenn-core/platform/pressing';
import { momentText } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { ReplaceDialog } from '../replace-dialog';
import { FilterPanel } from './filter-panel';
import type { RecordList } from './lists';
import { draftfilter } from './record-filter';
import { RecordTable, submittedText } from './record-table';

/** The number of rows that are shown at first, because searching is quicker than reading a long list. */
const FIRST_ROWS = 50;

/**
 * A `ref` for the first control of a screen: focuses it as soon as it is drawn, even if that is only after the lists
 * are loaded.
 */
export const takeFocus = (element: HTMLElement | null) => element?.focus({ preventScroll: true });

/** One of the two lists of the home screen, with its search and its filter. */
export function Records({ list, isFirst }: { list: RecordList; isFirst: boolean }) {
  const search = useSignal('');
  // With 120 matches, 50 rows are drawn. One click on “Show more” raises the limit to 250, so all
  // rows appear and the button goes.
  const most = useSignal(FIRST_ROWS);
  // Everything below uses this value instead of reading the signal again, so that the count, the
  // rows and the Enter key agree. While it is undefined, `draftfilter` falls back to an empty
  // array.
  const records = useFrozenWhilePressed(list.records.value);
  // Holds all matches, not just the rows drawn, so the count also covers those behind “Show more”.
  const passing = draftfilter(records, search.value);
  const headingId = `${list.name}-heading`;

  return (
    <section class="records" aria-labelledby={headingId}>
      <header class="records-head">
        <h2 id={headingId}>{t(list.title)}</h2>
        <p class="records-count" role="status">
          {(search.value || list.filtered.value) && t('{number} results found', { number: passing.length })}
        </p>
        <label class="search">
          <Icon name="search" />
          <input
            ref={isFirst ? takeFocus : undefined}
            autofocus={isFirst}
            type="search"
            class="form-control"
            placeholder={t('PAN or name')}
            aria-label={t(list.searchLabel)}
            value={search.value}
            onInput={({ currentTarget }) => {
              search.value = currentTarget.value;
              // Without this, a limit raised for an earlier search would carry over to the new
              // one.
              most.value = FIRST_ROWS;
            }}
            onKeyDown={({ key }) => {
              // Enter opens a record if it is the single match. The search must not be blank, or
              // Enter in an empty field would open the record of a list that has just one.
              if (key === 'Enter' && search.value.trim() && passing.length === 1) void list.open(passing[0]);
            }}
          />
        </label>
        {(list.differ.value || list.filtered.value) && (
          <button
            id={list.button}
            type="button"
            class={`btn btn-outline-secondary ${list.panelOpen.value ? 'active' : ''}`}
            aria-expanded={list.panelOpen.value}
            onClick={() => (list.panelOpen.value = !list.panelOpen.value)}
          >
            <Icon name="filter" /> {t('Filter')}
          </button>
        )}
      </header>
      {list.panelOpen.value && <FilterPanel list={list} />}
      {list.failed.value && <Failure list={list} />}
      {!records && !list.failed.value && <p class="records-none">{t(list.none)}</p>}
      {passing.length > 0 && <RecordTable list={list} records={passing.slice(0, most.value)} />}
      {passing.length > most.value && (
        <button type="button" class="btn btn-link" onClick={() => (most.value += 4 * FIRST_ROWS)}>
          {t('Show more')}
        </button>
      )}
      <DeleteQuestion list={list} />
      <ReplaceDialog
        records={list.replaced.value?.drafts ?? []}
        bringsData
        replace={list.replace}
        close={() => (list.replaced.value = undefined)}
      />
    </section>
  );
}

/**
 * Appears beside the table, not instead of it: records that are already there stay usable while
 * loading can be tried again.
 */
const Failure = ({ list }: { list: RecordList }) => (
  <p class="alert alert-danger" role="alert">
    {t('The list could not be loaded. What is stored stays as it is.')}{' '}
    <button type="button" class="btn btn-link alert-link" onClick={list.load}>
      {t('Try again')}
    </button>
  </p>
);

/**
 * `unwanted` both opens the dialog and names the record, so the two cannot disagree. Nothing is
 * deleted until the button calls `list.remove`.
 */
function DeleteQuestion({ list }: { list: RecordList }) {
  const record = list.unwanted.value;
  // Undefined if the record has neither an unanswered submission nor a filing; the paragraph is
  // then left out.
  const submitted = record && submittedText(list, record);
  const close = () => (list.unwanted.value = undefined);
  return (
    <Dialog open={!!record} title={t(list.deleteTitle)} close={close}>
      {record && (
        <p>
          {t('{record}, assessment year {year}: this cannot be undone.', {
            record: `${record.pan} ${record.fullName}`.trim(),
            year: yearSpan(record.assessmentyr),
          })}
        </p>
      )}
      {record?.former && (
        <p>
          {t('The draft that it replaced, last saved on {date}, comes back.', {
            date: momentText(record.former),
          })}
        </p>
      )}
      {submitted && <p>{submitted}</p>}
      <div class="screen-exits">
        <button type="button" class="btn btn-outline-danger" onClick={list.remove}>
          {t('Delete')}
        </button>
        <button type="button" class="btn btn-outline-secondary" autofocus onClick={close}>
          {t('Cancel')}
        </button>
      </div>
    </Dialog>
  );
}
