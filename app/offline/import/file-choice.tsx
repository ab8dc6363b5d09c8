import { signal, type Signal } from '@preact/signals';
import { useEffect, useRef } from 'preact/hooks';
import { Icon } from '../../brenn-core/dialogs/icons';
import { GoneElsewhere, stopWaiting, whileHere } from '../../brenn-core/platform/while-here';
import { t } from '../../brenn-core/texts/translate';
import { Exits } from '../start-screen';
import { LARGEST_FILE, Unusable } from './read-json';

type Shown = 'file-error' | 'upload-error' | 'upload-success' | 'server-error';

interface Message {
  id: Shown;
  text: string;
  values?: Record<string, string>;
}

export interface Choice {
  file: Signal<File | undefined>;
  message: Signal<Message | undefined>;
  /** Whether the user can continue with the imported data. */
  btnproceed: Signal<boolean>;
}

export const newChoice = (): Choice => ({
  file: signal<File>(),
  message: signal<Message>(),
  btnproceed: signal(false),
});

/** Passes the text of a chosen JSON file to `jsonPatch`, or undefined if the file could not be read. */
export async function jsonImport(
  { file, message }: Choice,
  chosen: File | undefined,
  jsonPatch: (text?: string) => Promise<void>,
) {
  message.value = undefined;
  if (!chosen) return;
  if (chosen.name.split('.').at(-1) !== 'json') {
    message.value = { id: 'file-error', text: 'This is not a JSON file: its name must end in “.json”.' };
    return;
  }
  file.value = chosen;
  try {
    if (chosen.size > LARGEST_FILE) throw new Unusable('The file is too large to be a return.');
    await jsonPatch(await whileHere(chosen.text().catch(() => undefined)));
  } catch (error) {
    if (error instanceof GoneElsewhere) return;
    message.value =
      error instanceof Unusable
        ? { id: 'upload-error', text: error.text, values: error.values }
        : { id: 'server-error', text: 'The program did not answer. Choose the file once more.' };
  }
}

/** Discards the chosen file, its result, and any import that is still running. */
export function cancel({ file, message, btnproceed }: Choice) {
  stopWaiting();
  btnproceed.value = false;
  file.value = undefined;
  message.value = undefined;
}

interface Props {
  choice: Choice;
  jsonPatch: (text?: string) => Promise<void>;
  /** The text of the button that continues after the import, for screens that do not continue by themselves. */
  proceedText?: string;
  proceed?: () => void;
}

export function FileChoice({ choice, jsonPatch, proceedText, proceed }: Props) {
  const { file, message, btnproceed } = choice;
  const wayOn = useRef<HTMLButtonElement>(null);
  const toChoose = useRef<HTMLElement | null>(null);
  const take = (element: HTMLElement | null) => void (toChoose.current = element ?? toChoose.current);
  // The render may have removed the element that had the focus, so the next control receives it.
  useEffect(() => {
    if (btnproceed.value) wayOn.current?.focus();
    else if (document.activeElement === document.body) toChoose.current!.focus();
  }, [btnproceed.value, file.value]);
  return (
    <>
      {file.value ? (
        <div id="uploadcomplete" class="card chosen-file">
          <span id="filename">
            {`${file.value.name} (${Math.round(file.value.size / 1024)}Kb`}
            {/* The text is prescribed, including this blank, which does not need to be visible. */}
            <span hidden> </span>)
          </span>
          <button
            ref={take}
            type="button"
            class="btn btn-outline-secondary btn-sm"
            onClick={() => {
              cancel(choice);
              // Waits until the input for choosing a file is rendered again.
              setTimeout(() => toChoose.current!.click());
            }}
          >
            {t('Choose another file')}
          </button>
        </div>
      ) : (
        <label id="upload" class="card file-choice">
          <Icon name="file" />
          {t('Choose the JSON file, or drop it here')}
          <input
            ref={take}
            type="file"
            accept=".json"
            autofocus
            aria-describedby="import-message"
            onChange={({ currentTarget }) => jsonImport(choice, currentTarget.files?.[0], jsonPatch)}
          />
        </label>
      )}
      <div id="import-message" aria-live="polite">
        {message.value && (
          <p
            id={message.value.id}
            class={`alert ${message.value.id === 'upload-success' ? 'alert-success' : 'alert-danger'}`}
          >
            {t(message.value.text, message.value.values)}
          </p>
        )}
      </div>
      <Exits back="offline/prefil_returns">
        {btnproceed.value && proceedText && (
          <button ref={wayOn} type="button" class="btn btn-primary" onClick={proceed}>
            {t(proceedText)}
          </button>
        )}
      </Exits>
    </>
  );
}
