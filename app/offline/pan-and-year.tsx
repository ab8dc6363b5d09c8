/*
 * Asks for a PAN and an assessment year in one form that three screens share. A Start object gives
 * each screen its texts, its import flag and its next step. On submit the form checks both fields,
 * then hands the PAN in capitals and the year to `ask` from useBeginning, together with the next
 * step as a callback. The function given to that hook shows the screen's server message, which any
 * input or the next valid submit clears.
 */
import { useSignal } from '@preact/signals';
import { assessmentYear } from '../../law/year';
import { setSubmitFlag } from '../brenn-core/gateway/login';
import { isPan } from '../brenn-core/gateway/taxpayer';
import { environment } from '../brenn-core/platform/environment';
import { navigate } from '../brenn-core/platform/router';
import { cleanCode, blockKeyIfFull, rewrite } from '../brenn-core/texts/codes';
import { normaliseSigns } from '../brenn-core/texts/signs';
import { t } from '../brenn-core/texts/translate';
import { LabelledControl } from './labelled-control';
import { beginEmptyReturn } from './begin-return';
import { useBeginning } from './replace-dialog';
import { Exits, StartScreen } from './start-screen';

interface Start {
  label: string;
  title: string;
  help: string;
  form: string;
  importFlag: boolean;
  serverMessage: string;
  /**
   * Gets the PAN in capitals and the chosen year. The download and the import ignore both and only
   * lead to another screen.
   */
  proceed: (pan: string, year: string) => unknown;
}

const download: Start = {
  label: 'download-your-pre-filled-data',
  title: 'Download pre-filled data',
  help: 'For whom and for which year do you want the data? Then you log in to the portal.',
  form: 'Download_Your_Pre_Filled_Data_Form',
  importFlag: false,
  serverMessage: 'Server not reachable, Please try later.',
  proceed: () => {
    // Set before the login opens, because its screens read the flag to choose where their first
    // step leads back: false gives the download screen, true the list of errors.
    setSubmitFlag(false);
    navigate('offline/submit_login');
  },
};

const importFile: Start = {
  label: 'import-pre-filled-checkexists',
  title: 'Import pre-filled data',
  help: 'Whose data does the file hold, and for which year? Then you choose the file.',
  form: 'Download_Your_Pre_Filled_Checkexists_Form',
  importFlag: true,
  serverMessage: 'Server Not Reachable, Please try later',
  proceed: () => navigate('offline/import_pre_filled_data'),
};

const withoutData: Start = {
  label: 'new-return',
  title: 'Begin with a PAN',
  help: 'For whom and for which year is the return?',
  form: 'New_Return_Form',
  importFlag: false,
  serverMessage: 'Server not reachable, Please try later.',
  proceed: beginEmptyReturn,
};

export const DownloadYourPreFilledDataComponent = () => <PanAndYear start={download} />;
export const import_pre_filled_checkexistsComponent = () => <PanAndYear start={importFile} />;
export const NewReturnComponent = () => <PanAndYear start={withoutData} />;

/**
 * Checks the shape only, in capitals or small letters. What the letters mean is left to the later
 * checks in panMessage.
 */
const PAN = /^[a-zA-Z]{5}[0-9]{4}[a-zA-Z]{1}$/;
const MANDATORY = 'This is a Mandatory Field.';
const INVALID_PAN = 'Invalid PAN. PAN format should be First 5 Alphabets, next 4 digits, then 1 Alphabet.';

const NOT_A_PAN =
  'This is not a PAN. It has five letters (the fourth tells the kind of taxpayer), four digits and a letter, as in AAATA1234C.';
const NOT_OF_AN_ORGANISATION =
  'This is the PAN of a person, a family or a firm, who file another form. Enter the PAN of the organisation.';

/**
 * The error for a typed PAN. The PAN of a return cannot be changed later, so an invalid one is refused before the
 * return begins.
 */
function panMessage(pan: string) {
  // The checks run from the general to the particular, so an empty field is called mandatory and
  // not malformed, and the test of the fourth letter can count on a complete PAN.
  if (!pan) return MANDATORY;
  if (!PAN.test(pan)) return INVALID_PAN;
  if (!isPan(pan)) return NOT_A_PAN;
  // The fourth letter decides, in either case: AAAPA1234C has a P and is refused, AAATA1234C has a
  // T and gives undefined, which means no error.
  return /^.{3}[PHFE]/i.test(pan) ? NOT_OF_AN_ORGANISATION : undefined;
}

const EDITING_KEYS = ['Backspace', 'Delete', 'Tab', 'ArrowUp', 'ArrowDown', 'ArrowLeft', 'ArrowRight'];

/** Blocks keys that cannot be part of a PAN, such as blanks and punctuation. */
export function allowChars(event: KeyboardEvent) {
  const { key, ctrlKey, metaKey } = event;
  // Named keys such as Enter or Home consist of letters and pass the pattern too, so Enter can
  // still submit the form. With Ctrl or Meta held, every key passes, which keeps shortcuts
  // working.
  if (EDITING_KEYS.includes(key) || /^[a-zA-Z\d]*$/.test(normaliseSigns(key)) || ctrlKey || metaKey) return;
  event.preventDefault();
  event.stopPropagation();
}

/** Asks for the PAN and the year of a new return, and whether it may replace a stored one. */
function PanAndYear({ start }: { start: Start }) {
  const pan = useSignal('');
  // For a download from the portal, the user has to choose the year himself.
  const year = useSignal(start === download ? '' : environment.assessmentYear);
  // Holds back the messages until the first attempt to submit. It is not reset, so from then on
  // they follow each change of the fields.
  const submitted = useSignal(false);
  const errorMsg = useSignal('');
  const { ask, question } = useBeginning(() => (errorMsg.value = start.serverMessage));
  const messages = {
    pan: submitted.value ? panMessage(pan.value) : undefined,
    year: submitted.value && !year.value ? MANDATORY : undefined,
  };

  async function proceed(event: Event) {
    event.preventDefault();
    submitted.value = true;
    // Comes after `submitted` is set, since otherwise the form would stop here without showing
    // why.
    if (panMessage(pan.value) || !year.value) return;
    errorMsg.value = '';
    // Small letters pass the check, so aaata1234c becomes AAATA1234C here. `ask` and the next step
    // get this same text, even if the field changes during the wait.
    const capitals = pan.value.toUpperCase();
    // Being `withoutData` itself decides bringsData, so it is true for the download and the
    // import, while importFlag is true for the import alone.
    await ask({
      pan: capitals,
      year: year.value,
      bringsData: start !== withoutData,
      importFlag: start.importFlag,
      proceed: () => start.proceed(capitals, year.value),
    });
  }

  // Input events bubble, so the handler on the form clears the server error for both fields.
  // noValidate leaves the messages to this component instead of the browser.
  return (
    <StartScreen label={start.label} title={start.title} help={start.help}>
      <form name={start.form} noValidate onSubmit={proceed} onInput={() => (errorMsg.value = '')}>
        <LabelledControl id="PAN" label="PAN" message={messages.pan}>
          <input
            id="PAN"
            class="form-control pan"
            spellcheck={false}
            autofocus
            aria-describedby="PAN-message"
            aria-invalid={!!messages.pan}
            value={pan.value}
            onKeyDown={allowChars}
            onBeforeInput={(event) => blockKeyIfFull(event as InputEvent, 10)}
            onInput={({ currentTarget, inputType }) => {
              // The field is rewritten before its value is stored, so that the signal and the
              // field hold the same text.
              rewrite(currentTarget, cleanCode, inputType);
              pan.value = currentTarget.value;
            }}
          />
        </LabelledControl>
        <LabelledControl id="Assesment_Year" label="Assessment year" message={messages.year}>
          <select
            id="Assesment_Year"
            class="form-select"
            aria-describedby="Assesment_Year-message"
            aria-invalid={!!messages.year}
            value={year.value}
            onChange={({ currentTarget }) => (year.value = currentTarget.value)}
          >
            <option value="">{t('Select')}</option>
            <option value={environment.assessmentYear}>{assessmentYear}</option>
          </select>
        </LabelledControl>
        {errorMsg.value && (
          <div class="server-error alert alert-danger" role="alert">
            <span class="vesk_pdm_error_msg">{t('Error :')}</span> {t(errorMsg.value)}{' '}
          </div>
        )}
        <Exits back="offline/prefil_returns" />
      </form>
      {question}
    </StartScreen>
  );
}
