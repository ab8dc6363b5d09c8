/** Parts that are shown and hidden by an answer or a link. */
import { guarded, heard } from '../../../engine/members';
import { t } from '../../brenn-core/texts/translate';
import { all, inside, setShown, setText, turnLink, type Target } from '../elements';
import { setAnInputValue } from '../form-controls';
import { clearDivContent } from '../form-parts';
import { getFormData } from '../live';
import { triggerJSEvent } from '../run-time';
import { isChosen } from './sections';

/** A Yes shows the part below the question; a No hides and empties it. */
export const radioButtonBasedHideAndShow = heard((radio: Target) => {
  const section = all(radio)[0]?.closest('.vesk_radio_action_div');
  const yes = inside(section, '.vesk_yes_checkedbox')[0] as HTMLInputElement | undefined;
  const part = inside(section, '.vesk_form_ifyeschecked');
  setShown(part, !!yes?.checked);
  if (!yes?.checked) clearDivContent(part);
});

/** Shows or hides the parts below Yes/No questions by the stored answers. */
export function triggerRadioBtnOnload() {
  for (const yes of inside('.vesk_radio_action_div', '.vesk_yes_checkedbox')) {
    const answer = getFormData(yes.getAttribute('formcontrolname'));
    if (!answer) continue;
    setAnInputValue(yes, answer);
    triggerJSEvent(yes, 'change');
  }
}

/** Toggles the part that a link names; inside a table, only the part in the same row. */
export const setAnchorToggle = guarded(undefined, (target: Target) => {
  const [link] = all(target);
  const shows = turnLink(link);
  const place = link.closest('.veskselectedelm') ?? document;
  setShown(all(`[myid="${CSS.escape(link.getAttribute('toggle_div_myid') ?? '')}"]`, place), shows);
  const text = link.getAttribute(shows ? 'text_to_hide' : 'text_to_show');
  if (text) inside(link, 'span').forEach((span) => setText(span, t(text)));
});

/** The class of the part that belongs to an option of a conditional section. */
export const getAlteredOptionVal = (option: string) =>
  isChosen(option) ? `option_${option.replace(/\W/g, '_')}` : '';

/** Shows the part that belongs to the chosen option. */
export const condtnlDropdownChange = guarded(undefined, (target: Target) => {
  const [dropdown] = all(target) as HTMLSelectElement[];
  const name = getAlteredOptionVal(dropdown.value);
  for (const part of inside(dropdown.closest('.vesk_conditional_section'), '.vesk_conditional_div'))
    setShown(part, !!name && part.classList.contains(name));
});
