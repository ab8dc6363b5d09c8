import { service } from '../brenn-core/services';
import { t } from '../brenn-core/translate';

const clock = (moment: Date) => moment.toLocaleTimeString('en-GB', { hour: '2-digit', minute: '2-digit' });

/** Whether what was typed is on the disk. */
export function SaveState() {
  const save = service.saveState.value;
  return (
    <span class={`save-state save-${save.is}`} role="status">
      {save.is === 'unsaved' && t('Not saved yet')}
      {save.is === 'saving' && t('Saving …')}
      {save.is === 'saved' && t('Saved at {time}', { time: clock(save.at) })}
      {save.is === 'failed' && t('Not saved: {reason}', { reason: save.reason })}
    </span>
  );
}
