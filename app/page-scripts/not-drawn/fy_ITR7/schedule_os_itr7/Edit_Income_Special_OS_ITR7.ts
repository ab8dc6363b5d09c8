import { guarded } from '../../../../../engine/members';
import { fieldNamed } from '../../../../behaviour/elements';

/** Selects the kind of income that contains the field to which the list of errors leads. */
const setCondDropdownOnRect = guarded(undefined, () => {
  const field = window.errPath && fieldNamed(window.errPath);
  const kind = field && field.closest('.vesk_rect_data_div')?.getAttribute('dropdown_val');
  if (!kind) return;
  window.FormHandlerUtils.setADropdownValue('.rect_cond_dropdown', kind);
  window.triggerValidationRect();
  window.errPath = '';
});

export default () => ({ setCondDropdownOnRect });
