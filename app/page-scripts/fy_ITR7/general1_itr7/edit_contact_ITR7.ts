import { inside, type Target } from '../../../behaviour/elements';

/** Replaces the general function on this page: the content of text areas is kept. */
function clearDivDataFromForm(part: Target) {
  const { clearAnInputValue, clearADropdownValue } = window.FormHandlerUtils;
  inside(part, 'input').forEach(clearAnInputValue);
  inside(part, 'select').forEach(clearADropdownValue);
}

export default () => ({ clearDivDataFromForm });
