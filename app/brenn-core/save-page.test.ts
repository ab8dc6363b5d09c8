// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { Group } from './return/form';
import { startReturn, state, workingCopy } from './return/return-state';
import { releasePage } from './save-page';
import { answerRequests } from './test-requests';
import { formOnView, onView } from './ways/on-view';

// An open form on the hook leads past the early return that only clears the state. It needs no
// fields, as the data to save comes from the component.
test('a page that the browser’s “back” takes away is saved as it stands', () => {
  answerRequests();
  startReturn({ Old: 'kept' });
  const component = { savedCopy: workingCopy, asSaved: workingCopy };
  onView.markFormGroupUnTouched = { component, currentForm: new Group({}) };
  state.localFormData = { Entity_Field: 'typed' };
  // The path must differ from the address on view, or releasePage returns at once and saves
  // nothing.
  releasePage('/before', true);
  expect(state).toMatchObject({ formData: { Old: 'kept', Entity_Field: 'typed' }, localFormData: {} });
  expect(formOnView()).toBeUndefined();
});
