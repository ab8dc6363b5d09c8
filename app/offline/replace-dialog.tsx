import type { OfflineRecord } from '../brenn-core/gateway/records';
import { t } from '../brenn-core/translate';
import { dayText } from '../brenn-core/dates';
import { Dialog } from '../brenn-core/dialog';
import { openRecord } from './open-record';

interface Props {
  /** What is stored for the PAN and year; nothing closes the dialog. */
  records: OfflineRecord[];
  replace: () => void;
  close: () => void;
}

/** Asks before a new return takes the place of a stored one. */
export function ReplaceDialog({ records, replace, close }: Props) {
  const draft = records.find(({ kind }) => kind === 'draft');
  const record = draft ?? records[0];
  const values = record && { pan: record.pan, date: dayText(record.modified_date) };

  return (
    <Dialog
      open={records.length > 0}
      title={t(draft ? 'There is a draft of this return' : 'There are pre-filled data already')}
      close={close}
    >
      <p>
        {draft
          ? t(
              'The draft of {pan} was last saved on {date}. It is replaced when you enter something in the new return.',
              values,
            )
          : t(
              'The data of {pan} were stored on {date}. New data take their place as soon as they are stored.',
              values,
            )}
      </p>
      <div class="screen-exits">
        {draft && (
          <button type="button" class="btn btn-primary" onClick={() => openRecord(draft)}>
            {t('Open the draft')}
          </button>
        )}
        <button type="button" class={`btn ${draft ? 'btn-outline-danger' : 'btn-primary'}`} onClick={replace}>
          {t('Begin anew')}
        </button>
        <button id="closeModal" type="button" class="btn btn-outline-secondary" onClick={close}>
          {t('Cancel')}
        </button>
      </div>
    </Dialog>
  );
}
