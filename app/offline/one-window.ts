import { errorAlert } from '../brenn-core/gateway/alerts';
import { notStoredYet } from '../brenn-core/gateway/drafts';
import { startReturn } from '../brenn-core/return/return-state';
import { t } from '../brenn-core/texts/translate';

const none = { name: '', release: () => {} };
/** The return that this window has for itself. */
let ours = none;

const nameOf = (pan: string, year: string) => `return ${pan} ${year}`;

const tellItIsTaken = () =>
  errorAlert(false, t('This return is open in another window. Go on there, or close that window first.'));

/**
 * Two windows with the same return would store their answers over each other's. So the first one has it until it turns
 * to another return or is closed; any other is told so. The return that was open before is closed.
 */
export async function isOursAlone(pan: string, year: string): Promise<boolean> {
  const name = nameOf(pan, year);
  if (ours.name === name) return true;
  const isFree = await new Promise<boolean>((told, failed) => {
    const take = (lock: Lock | null) => {
      told(!!lock);
      if (!lock) return;
      ours.release();
      startReturn();
      return new Promise<void>((release) => (ours = { name, release }));
    };
    navigator.locks.request(name, { ifAvailable: true }, take).catch(failed);
  });
  if (!isFree) tellItIsTaken();
  return isFree;
}

/** Closes the open return. Another window may have it then, unless the last answers are not on the disk yet. */
export function closeReturn() {
  startReturn();
  if (notStoredYet().length > 0) return;
  ours.release();
  ours = none;
}

/** Works on a stored return without opening it, unless another window has it open and would store it anew. */
export async function whileNotElsewhere(
  pan: string,
  year: string,
  work: () => Promise<void>,
): Promise<boolean> {
  const name = nameOf(pan, year);
  const workAlone = async (lock?: Lock | null) => {
    if (lock === null) tellItIsTaken();
    else await work();
    return lock !== null;
  };
  return ours.name === name ? workAlone() : navigator.locks.request(name, { ifAvailable: true }, workAlone);
}
