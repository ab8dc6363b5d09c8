// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { releasePage } from './release-page';
import { Group } from './return/form';
import { startReturn, state } from './return/return-state';
import { formOnView, onView } from './pages/on-view';

test('a page that the browser’s “back” takes away is saved as it stands', () => {
  startReturn({ Old: 'kept' });
  // Merges the typed values into the stored ones and leaves `localFormData` as it is, so the empty
  // object expected below must come from the release itself.
  const savePage = () => void Object.assign(state.formData, state.localFormData);
  const component = { utilService: { savePage }, asSaved: () => state.formData };
  onView.markFormGroupUnTouched = { component, currentForm: new Group({}) };
  state.localFormData = { Entity_Field: 'typed' };
  releasePage('/before', true);
  // `Old` must survive next to the typed field, so replacing `formData` would fail here.
  expect(state).toMatchObject({ formData: { Old: 'kept', Entity_Field: 'typed' }, localFormData: {} });
  expect(formOnView()).toBeUndefined();
});
