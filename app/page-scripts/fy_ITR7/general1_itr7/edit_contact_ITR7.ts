import { inside, type Target } from '../../../behaviour/elements';

/** This page's own way of emptying a part: what was written into text areas stays. */
function clearDivDataFromForm(part: Target) {
  const { clearAnInputValue, clearADropdownValue } = window.FormHandlerUtils;
  inside(part, 'input').forEach(clearAnInputValue);
  inside(part, 'select').forEach(clearADropdownValue);
}

export default () => ({ clearDivDataFromForm });
