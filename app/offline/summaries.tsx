/*
 * Shows whose pre-filled data a new return would begin with, and lets the user go on or choose
 * other data. Two screens share `Summary`, which lists the filled values from the shared form data
 * and warns of data that go into no field. They differ in what continuing does: after a download
 * the data are stored first, and a failure keeps the user here, while imported data go straight on
 * to `leaveSummary`.
 */
import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { yearSpan } from '../../law/year';
import { whileBusy } from '../brenn-core/dialogs/busy';
import { Dialog } from '../brenn-core/dialogs/dialog';
import { isDone, savePrefill } from '../brenn-core/gateway/records';
import { fullNameOf } from '../brenn-core/gateway/taxpayer';
import { navigate } from '../brenn-core/platform/router';
import { getUtility, getUtilityType } from '../brenn-core/platform/where';
import { whileHere } from '../brenn-core/platform/while-here';
import { state } from '../brenn-core/return/return-state';
import { t } from '../brenn-core/texts/translate';
import { leaveSummary, prefillMapping } from './begin-return';
import { prefilledItems, namesOfNotTaken } from './import/prefill-summary';
import { type NotTaken, readPrefill } from './import/prefill';
import { StartScreen } from './start-screen';

/** Shown after a download. The downloaded data are stored only when the user continues. */
export function download_pre_filled_jsonComponent() {
  const failed = useSignal(false);

  async function goOn() {
    // Set anew at each attempt, so a second one that succeeds also clears the former failure.
    failed.value = !(await whileHere(isDone(savePrefill())));
    // Returns before the form data are changed, so that continuing once more repeats the same
    // steps on the same data.
    if (failed.value) return;
    // Still present while `savePrefill` runs, but gone before `leaveSummary` goes on with the form
    // data.
    delete state.formData.Status;
    await leaveSummary('offline/download_pre_filled_json', false);
  }

  return (
    <Summary label="download-pre-filled-json" title="Your pre-filled data have arrived" goOn={goOn}>
      <Dialog
        open={failed.value}
        title={t('The data could not be stored')}
        close={() => (failed.value = false)}
      >
        <p>{t('Nothing is lost: the data are still here. Close this message and continue once more.')}</p>
        <button type="button" class="btn btn-primary" onClick={() => (failed.value = false)}>
          {t('Close')}
        </button>
      </Dialog>
    </Summary>
  );
}

/** Shown after an import, or when stored pre-filled data are opened. These data are stored already. */
export function imported_pre_filled_jsonComponent() {
  // Needs no dialog of its own, since nothing is stored here. The second argument of
  // `leaveSummary` is true only if there is a utility type; after a download it is false in any
  // case.
  return (
    <Summary
      label="imported_pre_filled_json"
      title="Your return begins with these data"
      goOn={() => leaveSummary('offline/imported_pre_filled_json', !!getUtilityType())}
    />
  );
}

interface Props {
  label: string;
  title: string;
  /**
   * Runs under `whileBusy`, so its promise should settle only when the work is over.
   */
  goOn: () => Promise<void>;
  /**
   * Placed after the buttons; the download screen puts its error dialog here.
   */
  children?: preact.ComponentChildren;
}

/** Shows whose pre-filled data these are, before the return is created from them. */
function Summary({ label, title, goOn, children }: Props) {
  const data = state.formData;
  // A missing or null value becomes an empty text, and its row is left out. Without this the list
  // would show the word "undefined". A zero is kept as "0".
  const text = (key: string) => String(data[key] ?? '');
  const utility = getUtilityType();
  // A row that does not apply has an empty or false value and is skipped below, as is one of
  // blanks only. Without a utility type, for instance, "Verified by" does not appear. Titles are
  // also the keys of the rows, so they must differ.
  const rows = [
    ['PAN', text('OrgFirmInfo_PAN')],
    ['Name', (utility || getUtility() === 'Utility(ITR 1 - 4)') && fullNameOf(data)],
    ['Last name', text('AssesseeName_LastName')],
    ['Verified by', utility && text('verification_assesseeVerName')],
    ['Assessment year', yearSpan(text('ITR_Form_Ass_Year'))],
    ...prefilledItems(data),
  ] as const;
  // Empty until the mapping has been loaded, so the warning can appear a little after the rest of
  // the screen.
  const left = useSignal<NotTaken[]>([]);
  // Compares the data with the mapping once, when the screen appears. If that fails, the error is
  // only logged: there is no warning, and the user can still continue.
  useEffect(() => {
    prefillMapping()
      .then((mapping) => (left.value = readPrefill(state.prefillData, mapping).left))
      .catch(console.error);
  }, []);
  return (
    <StartScreen
      label={label}
      title={title}
      isInfo
      help="Is this the right organisation? You can change and complete everything on the pages of the return."
    >
      <dl class="card summary">
        {rows.map(
          ([title, value]) =>
            value &&
            value.trim() && (
              <div key={title}>
                <dt>{t(title)}</dt>
                <dd>{value}</dd>
              </div>
            ),
        )}
      </dl>
      {left.value.length > 0 && (
        <p class="alert alert-warning">
          {t(
            'The file also holds data that go into no field by themselves: {places}. Enter them where your return asks for them.',
            { places: namesOfNotTaken(left.value).join(', ') },
          )}
        </p>
      )}
      <div class="screen-exits">
        <button type="button" class="btn btn-primary" autofocus onClick={() => whileBusy(goOn)}>
          {t('Continue')}
        </button>
        <button
          type="button"
          class="btn btn-outline-secondary"
          onClick={() => navigate('offline/prefil_returns')}
        >
          {t('No, begin with other data')}
        </button>
      </div>
      {children}
    </StartScreen>
  );
}
