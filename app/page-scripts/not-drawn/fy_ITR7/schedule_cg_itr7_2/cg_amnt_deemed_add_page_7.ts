import { guarded } from '../../../../../engine/members';
import { all, inside, keyOf, setShown, setText, type Target } from '../../../../behaviour/elements';

const UNCHECKED = 'veskskipvalidation';
/** The pop-up of short-term deposits: one that a script has added, or that of the page. */
const SHORT_TERM = '#short-popup, #ShortTermCapGain_UnutilizedCgPrvYrDtls_editor';

/** Empties the pop-up around an element, and sends a change event to the question to which it belongs. */
const clearCGmodal = guarded(undefined, (element: Element) => {
  const popUp = element.closest('.modal');
  const fields = inside(popUp, 'input, select');
  fields.forEach(({ classList }) => classList.add(UNCHECKED));
  window.clearDivDataFromForm(popUp);
  const question = popUp?.matches(SHORT_TERM) ? 'UnutilizedStcgFlag' : 'UnutilizedLtcgFlag';
  all(`[name="${question}"]`).forEach((field) => window.triggerJSEvent(field, 'change'));
  fields.forEach(({ classList }) => classList.remove(UNCHECKED));
});

/** Shows the values of the working copy in the inputs and empty labels of a part. */
function bindExternalValue(_data: unknown, id: string) {
  const fields = 'input[entityname][name], label[entityname][name]:empty';
  for (const element of inside(document.getElementById(id), fields)) {
    const value = window.localFormData[keyOf(element)];
    if (value !== null && value !== undefined) setText(element, String(value));
  }
}

/** Empties the fields of a part. The part is hidden while this happens and then shown again. */
function clearDivDataFromForm123(part: Target, triggerInput?: boolean) {
  setShown(part, false);
  window.clearDivDataFromForm(part, triggerInput);
  setShown(part, true);
}

export default () => ({ clearCGmodal, bindExternalValue, clearDivDataFromForm123 });
