/*
 * Draws one stored record as a list item, with a button that opens it and one that starts its
 * deletion. The card keeps no state of its own. Its delete button removes nothing: it puts the
 * record into the list's `unwanted` signal, and whatever watches that signal takes over from
 * there.
 */
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { t } from '../../brenn-core/translate';
import { dayText, yearSpan } from '../../shell/dates';
import type { RecordList } from './lists';

/** "itr7" as "ITR 7". */
const formTitle = (itrType: string) => itrType.toUpperCase().replace(/(?=\d)/, ' ');

/**
 * A record without an `itrType` is headed as pre-filled data. An empty name is drawn as a dash.
 */
export function RecordCard({ list, record }: { list: RecordList; record: OfflineRecord }) {
  const { id, pan, fullName, modified_date, assessmentyr, itrType } = record;
  return (
    <li class="card record">
      <h3>{itrType ? formTitle(itrType) : t('Pre-filled data')}</h3>
      <dl>
        <dt>{t('PAN')}</dt>
        <dd class="record-pan">{pan}</dd>
        <dt>{t('Name')}</dt>
        <dd class="record-name" title={fullName}>
          {fullName || '–'}
        </dd>
        <dt>{t('Last Saved')}</dt>
        <dd>{dayText(modified_date)}</dd>
        <dt>{t('Assessment year')}</dt>
        <dd>{yearSpan(assessmentyr)}</dd>
      </dl>
      <div class="record-actions">
        <button
          type="button"
          class="btn btn-outline-primary btn-sm"
          aria-label={`${t(list.openText)}: ${pan} ${fullName}`}
          onClick={() => list.open(id)}
        >
          {t(list.openText)}
        </button>
        <button
          type="button"
          class="btn btn-link btn-sm"
          aria-label={`${t('Delete')}: ${pan} ${fullName}`}
          onClick={() => (list.unwanted.value = record)}
        >
          {t('Delete')}
        </button>
      </div>
    </li>
  );
}
