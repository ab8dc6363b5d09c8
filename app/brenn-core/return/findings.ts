import { signal } from '@preact/signals';
import { state, type ErrorRecord } from './return-state';

/** What the error list shows. */
export const found = signal({ errors: [] as ErrorRecord[], warnings: [] as ErrorRecord[] });

/** Shows the findings of the whole-return check. */
export function displayRectErrAndWarns() {
  state.errors = state.formErrors;
  state.warnings = state.formWarnings;
  state.formData.formSubmit = true;
  found.value = { errors: state.errors, warnings: state.warnings };
}
