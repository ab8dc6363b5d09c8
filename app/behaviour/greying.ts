import { guarded } from '../../engine/members';
import { all, among, inside, type Target } from './elements';
import { setGreyed } from './form-controls';
import { clearErrorOfFormElements, clearFormElementsUnBinded } from './form-parts';

/** Greys a part that does not apply: it cannot be answered and is not validated. */
export function grey(part: Target, greyed: boolean, controls: string) {
  all(part).forEach(({ classList }) => classList.toggle('grayOn', greyed));
  for (const element of among(part, controls)) {
    setGreyed(element, greyed);
    element.classList.toggle('veskskipvalidation', greyed);
  }
}

/** Greys a part. Its answers are kept, and its error messages are removed. */
export const grayOnForDiv = guarded(undefined, (part: Target, skipClear = false) => {
  grey(part, true, '[formcontrolname], button');
  if (skipClear) return;
  clearErrorOfFormElements(part);
  clearFormElementsUnBinded(part);
});

/** Enables a part again. The buttons that need a selected row stay disabled, and no row is selected. */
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
