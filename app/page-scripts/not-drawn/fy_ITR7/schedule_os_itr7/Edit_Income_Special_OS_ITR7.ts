import { guarded } from '../../../../../engine/members';
import { fieldNamed } from '../../../../behaviour/elements';

/** Chooses the kind of income whose fields hold the one that the error list leads to. */
const setCondDropdownOnRect = guarded(undefined, () => {
  const field = window.errPath && fieldNamed(window.errPath);
  const kind = field && field.closest('.vesk_rect_data_div')?.getAttribute('dropdown_val');
  if (!kind) return;
  window.FormHandlerUtils.setADropdownValue('.rect_cond_dropdown', kind);
  window.triggerValidationRect();
  window.errPath = '';
});

export default () => ({ setCondDropdownOnRect });
