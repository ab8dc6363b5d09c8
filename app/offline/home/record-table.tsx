import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { t } from '../../brenn-core/translate';
import { momentText, yearSpan } from '../../brenn-core/dates';
import type { RecordList } from './lists';

/** "itr7" as "ITR 7". */
const formTitle = (itrType: string) => itrType.toUpperCase().replace(/(?=\d)/, ' ');

/** One row for each record; on a narrow window each is a card. */
export function RecordTable({ list, records }: { list: RecordList; records: OfflineRecord[] }) {
  const { form, year } = list.differIn.value;
  return (
    <table class="record-table">
      <thead>
        <tr>
          {form && <th scope="col">{t('Form')}</th>}
          <th scope="col">{t('PAN')}</th>
          <th scope="col">{t('Name')}</th>
          <th scope="col">{t('Last Saved')}</th>
          {year && <th scope="col">{t('Assessment year')}</th>}
          <td />
        </tr>
      </thead>
      <tbody>
        {records.map((record) => {
          const { id, pan, fullName, modified_date, assessmentyr, itrType } = record;
          return (
            // The keyboard has the button at its end.
            <tr key={id} class="record" onClick={() => list.open(record)}>
              {form && <td>{formTitle(itrType)}</td>}
              <td>{pan}</td>
              <td class="record-name">
                {fullName || '–'}{' '}
                {list.isFiled(record) && <span class="badge text-bg-success">{t('Filed')}</span>}
              </td>
              <td>{momentText(modified_date)}</td>
              {year && <td>{yearSpan(assessmentyr)}</td>}
              <td class="record-actions">
                <button
                  type="button"
                  class="btn btn-outline-primary btn-sm"
                  aria-label={`${t(list.openText)}: ${pan} ${fullName}`}
                >
                  {t(list.openText)}
                </button>
                <button
                  type="button"
                  class="btn btn-quiet btn-sm"
                  aria-label={`${t('Delete')}: ${pan} ${fullName}`}
                  onClick={(event) => {
                    event.stopPropagation();
                    list.unwanted.value = record;
                  }}
                >
                  {t('Delete')}
                </button>
              </td>
            </tr>
          );
        })}
      </tbody>
    </table>
  );
}
