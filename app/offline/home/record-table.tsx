import { yearSpan } from '../../../law/year';
import { filingText, isOverdue, lastDayToVerify } from '../../brenn-core/gateway/known-filings';
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import type { AcknowledgementRecord } from '../../brenn-core/return/return-state';
import { dayText, momentText } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import type { RecordList } from './lists';

/** The name of a form as it is shown: “ITR 7” for “itr7”. */
export const formTitle = (itrType: string) => itrType.toUpperCase().replace(/(?=\d)/, ' ');

/** Whether a draft is unchanged since its filing. */
const isAsFiled = ({ transactionNo }: OfflineRecord, filing: AcknowledgementRecord) =>
  filing.verification !== 'elsewhere' && transactionNo === filing.transactionNo;

/** The filing status of a submitted draft, and what is still to be done. */
export function submittedText(list: RecordList, record: OfflineRecord): string | undefined {
  if (list.isUnanswered(record))
    return t('Sent on {day}: the portal has not answered', { day: dayText(record.sentAt!) });
  const filing = list.filingOf(record);
  return filing && filingText(filing, isAsFiled(record, filing));
}

/**
 * The filing status beside the name of a draft: a short badge or, if the draft has changed since its filing, the whole
 * text.
 */
function FilingMark({ list, record }: { list: RecordList; record: OfflineRecord }) {
  const text = submittedText(list, record);
  if (list.isUnanswered(record)) return <span class="badge text-bg-warning">{text}</span>;
  const filing = list.filingOf(record);
  if (!filing) return null;
  if (!isAsFiled(record, filing)) return <span class="field-help">{text}</span>;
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
  // Pre-filled data do not belong to a form yet.
  const hasForm = list.name === 'draft';
  return (
    <table class="record-table">
      <thead>
        <tr>
          {hasForm && <th scope="col">{t('Form')}</th>}
          <th scope="col">{t('PAN')}</th>
          <th scope="col">{t('Name')}</th>
          <th scope="col">{t('Last Saved')}</th>
          <th scope="col">{t('Assessment year')}</th>
          <td />
        </tr>
      </thead>
      <tbody>
        {records.map((record) => {
          const { id, pan, fullName, modified_date, assessmentyr, itrType } = record;
          return (
            // A click anywhere in the row opens the record; the keyboard has the button at the end of the row.
            <tr key={id} class="record" onClick={() => list.open(record)}>
              {hasForm && <td>{formTitle(itrType)}</td>}
              <td>{pan}</td>
              <td class="record-name">
                {fullName || '–'} <FilingMark list={list} record={record} />
              </td>
              <td>{momentText(modified_date)}</td>
              <td>{yearSpan(assessmentyr)}</td>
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
