import { guarded } from '../../../../../engine/members';
import { all, inside, keyOf, setShown, setText, type Target } from '../../../../behaviour/elements';

const UNCHECKED = 'veskskipvalidation';

/** Empties the pop-up around an element, and sends a change event to the question to which it belongs. */
const clearCGmodal = guarded(undefined, (element: Element) => {
  const popUp = element.closest('.modal');
  const fields = inside(popUp, 'input, select');
  fields.forEach(({ classList }) => classList.add(UNCHECKED));
  window.clearDivDataFromForm(popUp);
  const question = popUp?.id === 'short-popup' ? 'UnutilizedStcgFlag' : 'UnutilizedLtcgFlag';
  all(`[name="${question}"]`).forEach((field) => window.triggerJSEvent(field, 'change'));
  fields.forEach(({ classList }) => classList.remove(UNCHECKED));
});

/** Fills the elements of a part with the values of the working copy. */
function bindExternalValue(_data: unknown, id: string) {
  for (const element of inside(document.getElementById(id), '[entityname][name]')) {
    const value = window.localFormData[keyOf(element)];
    if (value === null || value === undefined) continue;
    if (element instanceof HTMLInputElement) window.FormHandlerUtils.setAnInputValue(element, value);
    else if (!element.textContent) setText(element, String(value));
  }
}

/** Empties the fields of a part. The part is hidden while this happens and then shown again. */
function clearDivDataFromForm123(part: Target, triggerInput?: boolean) {
  setShown(part, false);
  window.clearDivDataFromForm(part, triggerInput);
  setShown(part, true);
}

export default () => ({ clearCGmodal, bindExternalValue, clearDivDataFromForm123 });
