import { useEffect } from 'preact/hooks';
import { saveNow, saveState } from '../brenn-core/gateway/drafts';
import { useStill } from '../brenn-core/platform/pressing';
import { t } from '../brenn-core/texts/translate';

const clock = (moment: Date) => moment.toLocaleTimeString('en-GB', { hour: '2-digit', minute: '2-digit' });

/** The browser would save its own page for these keys. */
function saveByKey(event: KeyboardEvent) {
  if (event.key.toLowerCase() !== 's' || !(event.ctrlKey || event.metaKey)) return;
  event.preventDefault();
  void saveNow();
}

/** Whether what was typed is on the disk, and the way to have it there at once. */
export function SaveState() {
  useEffect(() => {
    addEventListener('keydown', saveByKey);
    return () => removeEventListener('keydown', saveByKey);
  }, []);
  const save = useStill(saveState.value);
  return (
    <>
      <button
        type="button"
        class="btn btn-sm btn-outline-secondary"
        disabled={save.is === 'idle'}
        onClick={saveNow}
      >
        {t('Save now')}
      </button>
      <span class={`save-state save-${save.is}`} role="status">
        {save.is === 'unsaved' && t('Not saved yet')}
        {save.is === 'saving' && t('Saving …')}
        {save.is === 'saved' && t('Saved at {time}', { time: clock(save.at) })}
        {save.is === 'failed' && t('Not saved: {reason}', { reason: save.reason })}
      </span>
    </>
  );
}
