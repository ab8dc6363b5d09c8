import { openAlert } from '../dialogs/alert';
import { overridable } from './state';

/** Tells the user of a success, or of a failure that belongs to no field. */
export const errorAlert = overridable('errorAlert', (sucessFlag: unknown, message: string) =>
  openAlert({ message, icon: sucessFlag === true || sucessFlag === 1 ? 'success' : 'warning' }),
);
