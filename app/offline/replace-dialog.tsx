/*
 * Begins a return for a PAN and a year, with a question first if stored records stand in the way.
 * `ask` looks the records up and either begins at once or puts them into a signal, which opens the
 * dialog. The request waits in a ref until the user answers. The hook hands back the dialog as
 * `question`, which the caller has to render, or the user never sees it.
 */
import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { whileBusy } from '../brenn-core/dialogs/busy';
import { Dialog } from '../brenn-core/dialogs/dialog';
import { checkRecordInDB, isLocked, type OfflineRecord } from '../brenn-core/gateway/records';
import { storeOfflineLogin } from '../brenn-core/gateway/requests';
import { GoneElsewhere, whileHere } from '../brenn-core/platform/while-here';
import { startReturn } from '../brenn-core/return/return-state';
import { dayText } from '../brenn-core/texts/dates';
import { t } from '../brenn-core/texts/translate';
import { isOursAlone } from './one-window';
import { openRecord } from './opener';

/**
 * What a caller asks for. It is kept while the dialog is open, so `begin` can run later without
 * arguments.
 */
export interface Beginning {
  pan: string;
  year: string;
  /** Whether the new return brings pre-filled data, which replace stored ones. */
  bringsData: boolean;
  /**
   * Only passed on to `storeOfflineLogin`; whether the user is asked does not depend on it.
   */
  importFlag: boolean;
  /**
   * Runs last, on the return just started. If it gives a promise, that is awaited, and a rejection
   * counts as a failure of the whole beginning.
   */
  proceed: () => unknown;
}

/** Starts a return for a PAN and a year. If one is stored already, the user is asked first. */
export function useBeginning(failed: () => void) {
  // Drives the dialog: it is open while this holds a record, and emptying it closes the dialog.
  const stored = useSignal<OfflineRecord[]>([]);
  // Changing a ref renders nothing. `ask` fills it before it changes `stored`, so the dialog that
  // then opens reads the right `bringsData`.
  const beginning = useRef<Beginning>(undefined);

  // Wraps both the question and the answer, so that either one shows as busy and fails in the same
  // way.
  const orFail = (work: () => Promise<void>) =>
    whileBusy(() =>
      work().catch((cause) => {
        // Passed on untouched: the dialog is not emptied and the caller's `failed` is not called.
        if (cause instanceof GoneElsewhere) throw cause;
        stored.value = [];
        failed();
      }),
    );

  async function begin() {
    const { pan, year, importFlag, proceed } = beginning.current!;
    // Comes before the steps that change something. If it says no, the login, the open return and
    // the dialog stay as they were.
    if (!(await isOursAlone(pan, year))) return;
    storeOfflineLogin({ pan, importFlag, assessmentYear: year });
    // Must come before `proceed`, which would otherwise work on the return that was open until
    // now.
    startReturn({ ITR_Form_Ass_Year: year });
    stored.value = [];
    await proceed();
  }

  const ask = (asked: Beginning) =>
    orFail(async () => {
      beginning.current = asked;
      const { pan, year, bringsData } = asked;
      const { data } = await whileHere(checkRecordInDB({ PAN: pan, Assesment_Year: year })!.start());
      // Without new pre-filled data the stored ones are kept, so the user is asked only about drafts.
      stored.value = bringsData ? data : data.filter(({ kind }) => kind === 'draft');
      // Example: with only pre-filled data stored, a request with `bringsData` false leaves an
      // empty list and begins at once, while one with true opens the dialog.
      if (stored.value.length === 0) await begin();
    });

  const question = (
    <ReplaceDialog
      records={stored.value}
      bringsData={beginning.current?.bringsData}
      replace={() => orFail(begin)}
      close={() => (stored.value = [])}
    />
  );
  return { ask, question };
}

/** Shown so that nobody gives up a draft only because its key is missing now. */
export const KEY_MISSING =
  'The key of this draft is missing. Put it back as the home screen says, and the draft opens with all that it holds.';

/** Shown before another return replaces a draft. */
export const FORMER_KEPT =
  'The draft is kept, and comes back when you delete the new one on the home screen.';

interface Props {
  /** The stored records for the PAN and the year. The dialog is open while there are any. */
  records: OfflineRecord[];
  /**
   * Undefined until the first request, while the dialog is still closed.
   */
  bringsData?: boolean;
  replace: () => void;
  close: () => void;
}

export function ReplaceDialog({ records, bringsData, replace, close }: Props) {
  // A draft goes before pre-filled data. If both are stored, the dialog speaks of the draft and
  // offers to open it.
  const draft = records.find(({ kind }) => kind === 'draft');
  const record = draft ?? records[0];
  // The component is also rendered with an empty list, when there is no record to read from.
  const values = record && { pan: record.pan, date: dayText(record.modified_date) };

  return (
    <Dialog
      open={records.length > 0}
      isInfo
      title={t(draft ? 'There is a draft of this return' : 'There are pre-filled data already')}
      close={close}
    >
      {draft ? (
        <>
          <p>{t('The draft of {pan} was last saved on {date}.', values)}</p>
          <dl>
            <dt>{t('Open the draft')}</dt>
            <dd>
              {t(
                isLocked(draft)
                  ? KEY_MISSING
                  : bringsData
                    ? 'You go on with it as it stands. Nothing of the new data goes into it: enter there what has changed.'
                    : 'You go on with it as it stands.',
              )}
            </dd>
            <dt>{t('Start again')}</dt>
            <dd>
              {t(
                bringsData
                  ? 'A new return begins with the new data. It takes the place of the draft as soon as you enter something.'
                  : 'A new, empty return begins. It takes the place of the draft as soon as you enter something.',
              )}{' '}
              {t(FORMER_KEPT)}
            </dd>
          </dl>
        </>
      ) : (
        <p>
          {t(
            'The data of {pan} were stored on {date}. New data take their place as soon as they are stored.',
            values,
          )}
        </p>
      )}
      <div class="screen-exits">
        {draft && (
          <button type="button" class="btn btn-primary" onClick={() => openRecord(draft)}>
            {t('Open the draft')}
          </button>
        )}
        <button type="button" class={`btn ${draft ? 'btn-outline-danger' : 'btn-primary'}`} onClick={replace}>
          {t('Start again')}
        </button>
        <button id="closeModal" type="button" class="btn btn-outline-secondary" onClick={close}>
          {t('Cancel')}
        </button>
      </div>
    </Dialog>
  );
}
