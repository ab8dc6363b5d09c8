import { openAlert } from '../dialogs/alert';
import { overridable } from './state';

/** Shows a short message about a success, or about a failure that belongs to no field. */
export const errorAlert = overridable('errorAlert', (sucessFlag: unknown, message: string) =>
  openAlert({ message, icon: sucessFlag === true || sucessFlag === 1 ? 'success' : 'warning' }),
);
