/** Shows the parts of the page on screen that belong to the updated return under section 139(8A), and hides others. */
import type { ReturnContext } from '../context';
import { isAfter } from '../dates';
import { guarded } from '../members';
import { getFilingStatus_val } from './status';

/** Its code among the sections under which a return is filed. */
const UPDATED_RETURN = 21;

const PERSONAL_INFO = '.isDateAfterOf139_8a';
const SCHEDULE_SELECTION = '.isDateAfterOf139_8a_sch_select';

/** An updated return can be filed from the due date in the constants on. */
export const basedOnDueDateHideAndShow_139Of8A = guarded(undefined, (context: ReturnContext): void => {
  const { page, formData } = context;
  const dueDate = formData.ITR_AllConstants_dueDateFor_139_8A;
  const hasCome = isAfter(context, dueDate, context.now(), 'dd-mm-yyyy', true);
  if (page?.has(PERSONAL_INFO)) {
    page.setDisplay(PERSONAL_INFO, hasCome ? 'flex' : 'none');
    page.setEnabled(PERSONAL_INFO, hasCome);
  } else page?.setDisplay(SCHEDULE_SELECTION, hasCome ? 'block' : 'none');
});

/** An updated return has no choice of e-verification, but an icon that says why. */
export const popoverIconShowNhidebasedOn139Of8a = guarded(undefined, (context: ReturnContext): void => {
  const isUpdated = getFilingStatus_val(context) === UPDATED_RETURN;
  context.page?.setDisplay('.icon_enable_on_139_8a', isUpdated ? 'block' : 'none');
  context.page?.setDisplay('.vesk_e_Verify_rdo', isUpdated ? 'none' : 'block');
});
