import { yearSpan } from '../../../law/year';
import { filingText, isOverdue, lastDayToVerify } from '../../brenn-core/gateway/known-filings';
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import type { AcknowledgementRecord } from '../../brenn-core/return/return-state';
import { dayText, momentText } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import type { RecordList } from './lists';

/** "itr7" as "ITR 7". */
const formTitle = (itrType: string) => itrType.toUpperCase().replace(/(?=\d)/, ' ');

/** Whether the portal has the return as it stands in its draft, and what is still to be done. */
function FilingMark({ record, filing }: { record: OfflineRecord; filing?: AcknowledgementRecord }) {
  if (!filing) return null;
  if ((record.transactionNo ?? filing.transactionNo) !== filing.transactionNo)
    return <span class="field-help">{filingText(filing, false)}</span>;
  if (filing.verification === 'verified') return <span class="badge text-bg-success">{t('Filed')}</span>;
  const isPosted = filing.verification === 'itrv';
  const toDo = isPosted ? 'Signed ITR-V to arrive by {until}' : 'To be verified by {until}';
  const until = dayText(lastDayToVerify(filing));
  return (
    <span class="badge text-bg-warning">
      {t(isOverdue(filing) ? 'Not verified by {until}' : toDo, { until })}
    </span>
  );
}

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
                {fullName || '–'} <FilingMark record={record} filing={list.filingOf(record)} />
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
