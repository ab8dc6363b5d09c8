import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { saveNow, saveState } from '../brenn-core/gateway/drafts';
import { useFrozenWhilePressed } from '../brenn-core/platform/pressing';
import { t } from '../brenn-core/texts/translate';

const clock = (moment: Date) => moment.toLocaleTimeString('en-GB', { hour: '2-digit', minute: '2-digit' });

function textOf(save: typeof saveState.value) {
  if (save.is === 'unsaved') return t('Not saved yet');
  if (save.is === 'saving') return t('Saving …');
  if (save.is === 'saved') return t('Saved at {time}', { time: clock(save.at) });
  return save.is === 'failed' && t('Not saved: {reason}', { reason: save.reason });
}

/** The save state of the open return, and a button to save it at once. */
export function SaveState() {
  /** The result of the last save that the user has requested. */
  const answer = useSignal<typeof saveState.value | undefined>(undefined);
  const ask = async () => {
    answer.value = undefined;
    await saveNow();
    answer.value = saveState.peek();
  };
  useEffect(() => {
    /** Ctrl+S saves the return. Otherwise the browser would save the web page. */
    const saveByKey = (event: KeyboardEvent) => {
      if (event.key.toLowerCase() !== 's' || !(event.ctrlKey || event.metaKey)) return;
      event.preventDefault();
      void ask();
    };
    addEventListener('keydown', saveByKey);
    return () => removeEventListener('keydown', saveByKey);
  }, []);
  const save = useFrozenWhilePressed(saveState.value);
  // Autosaves are not announced to screen readers, only failures and saves that the user has requested.
  const isSpoken = save.is === 'failed' || save === answer.value;
  return (
    <>
      <button
        type="button"
        class="btn btn-sm btn-outline-secondary"
        disabled={save.is === 'idle'}
        onClick={() => void ask()}
      >
        {t('Save now')}
      </button>
      <span class={`save-state save-${save.is}`}>
        {!isSpoken && textOf(save)}
        <span role="status">{isSpoken && textOf(save)}</span>
      </span>
    </>
  );
}
