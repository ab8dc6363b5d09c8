// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { showPage } from '../test-page';
import { state } from '../brenn-core/return/return-state';
import {
  arrFields,
  backupKeys,
  clearPerfFieldsInFormData,
  restoreNewTaxRegimeData,
} from './excluded-answers';

test('the fields of an excluded section are emptied by their kind', () => {
  const groups = { amount: ['A'], select: { S: '' }, normalField: ['N'], repetative: ['T'] };
  showPage('', { A: 1, S: 'x', N: 'x', T: [{}] });
  // With true, only the working copy is emptied, and the drop-down S stays there as null.
  clearPerfFieldsInFormData(groups, true);
  expect(state.localFormData).toEqual({ A: 0, S: null, N: null, T: [] });
  clearPerfFieldsInFormData(groups);
  // In the return itself S is removed altogether, while the other fields keep their empty values.
  expect(state.formData).toMatchObject({ A: 0, N: null, T: [] });
  expect(state.formData).not.toHaveProperty('S');
});

test('what the new regime had set aside comes back once', () => {
  showPage('', { NewTaxRegime: 'N', T: [{ Kind: 'own' }] });
  arrFields.itr7 = ['A'];
  backupKeys.itr7 = { T: { keyfield: 'Kind', keys: ['x'] }, Absent: { keyfield: 'Kind', keys: ['x'] } };
  const backup = { A: 5, T: [{ Kind: 'x' }, { Kind: 'y' }], Absent: [{ Kind: 'x' }] };
  state.newTaxRegimeBackup = backup;
  restoreNewTaxRegimeData();
  // While the regime is 'N', nothing is restored and the backup stays the same object.
  expect(state.newTaxRegimeBackup).toBe(backup);

  state.formData.NewTaxRegime = 'Y';
  restoreNewTaxRegimeData();
  // The first call empties the backup, so the second returns early and does not append the rows
  // again.
  restoreNewTaxRegimeData();
  // The row of the return stays first. Of the backup only Kind 'x' is among the `keys`, so 'y' is
  // left out, and a table that the return lacks is created.
  expect(state.formData).toMatchObject({
    A: 5,
    T: [{ Kind: 'own' }, { Kind: 'x' }],
    Absent: [{ Kind: 'x' }],
  });
});
