import { guarded } from '../../engine/members';
import { all, among, inside, type Target } from './elements';
import { setGreyed } from './form-controls';
import { clearErrorOfFormElements, clearFormElementsUnBinded } from './form-parts';

/** What is greyed does not apply: it cannot be answered and is left out of the checks. */
export function grey(part: Target, greyed: boolean, controls: string) {
  all(part).forEach(({ classList }) => classList.toggle('grayOn', greyed));
  for (const element of among(part, controls)) {
    setGreyed(element, greyed);
    element.classList.toggle('veskskipvalidation', greyed);
  }
}

/** Greys a part. Its answers stay, but its messages go. */
export const grayOnForDiv = guarded(undefined, (part: Target, skipClear = false) => {
  grey(part, true, '[formcontrolname], button');
  if (skipClear) return;
  clearErrorOfFormElements(part);
  clearFormElementsUnBinded(part);
});

/** The buttons of a table that need a ticked row stay as they are, and no row is ticked. */
export const removeGrayOnForDiv = guarded(undefined, (part: Target) => {
  grey(part, false, '[formcontrolname], button:not([removerepetitive], [editrepetitive])');
  for (const box of inside(
    part,
    '.vesk_table_repeatative [type="checkbox"]:checked:not([formcontrolname])',
  )) {
    (box as HTMLInputElement).checked = false;
    box.dispatchEvent(new Event('change'));
  }
});
