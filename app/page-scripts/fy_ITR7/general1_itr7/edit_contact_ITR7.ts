import { inside, type Target } from '../../../behaviour/elements';

/** Replaces the general function of this name on this page. Unlike that one, it keeps the content of text areas. */
function clearDivDataFromForm(part: Target) {
  const { clearAnInputValue, clearADropdownValue } = window.FormHandlerUtils;
  inside(part, 'input').forEach(clearAnInputValue);
  inside(part, 'select').forEach(clearADropdownValue);
}

export default () => ({ clearDivDataFromForm });
