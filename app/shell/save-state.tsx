import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { saveNow, saveState } from '../brenn-core/gateway/drafts';
import { useStill } from '../brenn-core/platform/pressing';
import { t } from '../brenn-core/texts/translate';

const clock = (moment: Date) => moment.toLocaleTimeString('en-GB', { hour: '2-digit', minute: '2-digit' });

function textOf(save: typeof saveState.value) {
  if (save.is === 'unsaved') return t('Not saved yet');
  if (save.is === 'saving') return t('Saving …');
  if (save.is === 'saved') return t('Saved at {time}', { time: clock(save.at) });
  return save.is === 'failed' && t('Not saved: {reason}', { reason: save.reason });
}

/** Whether what was typed is on the disk, and the way to have it there at once. */
export function SaveState() {
  /** What came of the save that the user asked for. */
  const answer = useSignal<typeof saveState.value | undefined>(undefined);
  const ask = async () => {
    answer.value = undefined;
    await saveNow();
    answer.value = saveState.peek();
  };
  useEffect(() => {
    /** The browser would save its own page for these keys. */
    const saveByKey = (event: KeyboardEvent) => {
      if (event.key.toLowerCase() !== 's' || !(event.ctrlKey || event.metaKey)) return;
      event.preventDefault();
      void ask();
    };
    addEventListener('keydown', saveByKey);
    return () => removeEventListener('keydown', saveByKey);
  }, []);
  const save = useStill(saveState.value);
  // The program saves all the time: who listens hears only what he has asked for, and what goes wrong.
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
