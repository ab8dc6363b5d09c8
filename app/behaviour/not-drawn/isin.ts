/**
 * Finds the name of a security by its ISIN code. The user chooses among the matching securities; if there are none, he
 * types the name.
 */
import { getIsin } from '../../brenn-core/gateway/for-scripts/look-ups';
import type { ShownOption } from '../../brenn-core/return/options';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { inside, setShown } from '../elements';
import {
  clearADropdownValue,
  clearAnInputValue,
  setADropdownValue,
  setAnInputValue,
  valueOf,
} from '../form-controls';
import { renderDropdownSearch } from './fields';

const SHORTEST_CODE = 6;
/** The attribute that marks a drop-down while the program, not the user, chooses its option. */
const CHOSEN = 'trigger';

/** `typed` is the code that was looked up. If the field contains another code by now, the result is ignored. */
interface LookUp {
  code: HTMLElement;
  dropdown: HTMLSelectElement;
  text: HTMLElement;
  typed: string;
}

const typedCode = (code: Element) =>
  String(valueOf(code) ?? '')
    .trim()
    .toLowerCase();
const partOf = (element: Element, name: string) => inside(element.closest('.ISINGroupRow'), `.${name}`)[0];

/** Looks up the securities whose code begins with the typed one, which must have at least six characters. */
export function setISINName(code: HTMLElement, _controlName?: string) {
  const dropdown = partOf(code, 'ISINDDShareName') as HTMLSelectElement;
  const text = partOf(code, 'ISINTextField');
  const typed = typedCode(code);
  if (typed.length < SHORTEST_CODE) {
    clearADropdownValue(dropdown);
    clearAnInputValue(text);
    return;
  }
  renderDropdownSearch(dropdown.parentElement);
  void getIsin(typed, { code, dropdown, text, typed });
}

/** Shows the securities that were found. The first option is a placeholder, and a single result is chosen at once. */
export function updateISINDDOptions(options: ShownOption[] = [], asked: object) {
  const { code, dropdown, text, typed } = asked as LookUp;
  if (typedCode(code) !== typed) return;
  const isListed = options.length > 0;
  if (isListed)
    dropdown.replaceChildren(
      ...options.map(({ valueField, displayField }) => {
        const option = document.createElement('option');
        option.value = valueField;
        option.text = displayField;
        option.setAttribute('df', displayField);
        return option;
      }),
    );
  if (options.length === 2) {
    dropdown.setAttribute(CHOSEN, 'yes');
    setAnInputValue(code, options[1].valueField);
    setADropdownValue(dropdown, options[1].valueField);
  }
  setShown([dropdown, ...inside(dropdown.parentElement, '.dropdown-search')], isListed);
  setShown(text, !isListed);
  if (isListed) clearAnInputValue(text);
  else clearADropdownValue(dropdown);
  callACallbackFunction(
    isListed ? dropdown.getAttribute('showDDCB') : text.getAttribute('showInputCB'),
    isListed ? dropdown : text,
  );
}

/** Copies the code and the name of the chosen security to its row. */
export function takeISINName(dropdown: HTMLSelectElement, event: Event) {
  const isOpen = inside(dropdown.parentElement, '[aria-expanded="true"]').length > 0;
  if (!event.isTrusted && !isOpen && !dropdown.hasAttribute(CHOSEN)) return;
  dropdown.removeAttribute(CHOSEN);
  const option = dropdown.selectedOptions[0];
  if (!option || ['', 'select'].includes(option.value)) return;
  setAnInputValue(partOf(dropdown, 'ISINcode'), option.value);
  setAnInputValue(partOf(dropdown, 'ISINTempEle'), option.getAttribute('df'));
}
