import { heard } from '../../../engine/members';
import { openAlert } from '../dialogs/alert';

/** Shows a short message about a success, or about a failure that belongs to no field. */
export const errorAlert = heard((sucessFlag: unknown, message: string) =>
  openAlert({ message, icon: sucessFlag === true || sucessFlag === 1 ? 'success' : 'warning' }),
);
