import { inside, type Target } from '../../../behaviour/elements';

/**
 * Replaces the general function of this name on this page. Unlike that one, it keeps the content of text areas, and
 * sends a change event to every drop-down, also to those that are searched by typing.
 */
function clearDivDataFromForm(part: Target) {
  const { clearAnInputValue, clearADropdownValue } = window.FormHandlerUtils;
  inside(part, 'input:not([valpr])').forEach(clearAnInputValue);
  inside(part, 'select, input[valpr]').forEach(clearADropdownValue);
}

export default () => ({ clearDivDataFromForm });
