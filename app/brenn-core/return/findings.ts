import { signal } from '@preact/signals';
import { state, type ErrorRecord } from './return-state';

/** What the error list shows; apart from the others the warnings that the user has called right. */
export const found = signal<Record<'errors' | 'warnings' | 'right', ErrorRecord[]>>({
  errors: [],
  warnings: [],
  right: [],
});

/** Shows the findings of the whole-return check. */
export function displayRectErrAndWarns() {
  state.errors = state.formErrors;
  state.warnings = state.formWarnings;
  state.formData.formSubmit = true;
  found.value = {
    errors: state.errors,
    warnings: state.warnings.filter(({ said }) => !said?.isRight),
    right: state.warnings.filter(({ said }) => said?.isRight),
  };
}
