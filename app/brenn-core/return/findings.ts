import { heard } from '../../../engine/members';
import { signal } from '@preact/signals';
import { state, type ErrorRecord } from './return-state';

/** The findings in the error list. `right` has the warnings that the user has confirmed as correct. */
export const findings = signal<Record<'errors' | 'warnings' | 'right', ErrorRecord[]>>({
  errors: [],
  warnings: [],
  right: [],
});

/** Shows the findings of the whole-return check. */
export const displayRectErrAndWarns = heard(() => {
  state.errors = state.formErrors;
  state.warnings = state.formWarnings;
  state.formData.formSubmit = true;
  findings.value = {
    errors: state.errors,
    warnings: state.warnings.filter(({ said }) => !said?.isRight),
    right: state.warnings.filter(({ said }) => said?.isRight),
  };
});
