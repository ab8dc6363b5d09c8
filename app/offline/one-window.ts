import { service } from '../brenn-core/services';
import { t } from '../brenn-core/translate';

/** The return that this window has for itself. */
let ours = { name: '', release: () => {} };

/**
 * Two windows with the same return would store their answers over each other's. So the first one has it until it turns
 * to another return or is closed; any other is told so.
 */
export async function isOursAlone(pan: string, year: string): Promise<boolean> {
  const name = `return ${pan} ${year}`;
  if (ours.name === name) return true;
  const isFree = await new Promise<boolean>((told, failed) => {
    const take = (lock: Lock | null) => {
      told(!!lock);
      if (!lock) return;
      ours.release();
      return new Promise<void>((release) => (ours = { name, release }));
    };
    navigator.locks.request(name, { ifAvailable: true }, take).catch(failed);
  });
  if (!isFree)
    service.errorAlert(
      false,
      t('This return is open in another window. Go on there, or close that window first.'),
    );
  return isFree;
}
