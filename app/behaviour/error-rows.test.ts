// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, showPage } from '../test-page';
import { findings } from '../brenn-core/return/findings';
import { state } from '../brenn-core/return/return-state';
import { listErrorsOn } from './error-rows';

test('scripts read, fill and lengthen the list of mistakes, and nothing of it goes into the return', () => {
  const page = showPage('<div class="errors_repetative" entityname="ErrorValidations"></div>');
  listErrorsOn(page);
  const error = { ErrorValidations_ErrDescription: 'Wrong', ErrorValidations_ErrField: 'S.Name' };
  window.reloadRepetativeTemp(element('div'), [error]);
  // The table keeps no rows of its own: what a script loads into it lands in `findings`.
  expect(findings.value.errors).toEqual([error]);
  // `listErrorsOn` adds this member at run time, so the type of the page does not know it. It
  // appends a row of empty texts.
  (page as unknown as Record<string, () => void>).addErrorValidationsFields();
  expect(page.form.value.ErrorValidations).toHaveLength(2);
  // The empty fields are filtered out, which leaves the two texts of the first row.
  expect(page.form.all.map(({ value }) => value).filter(Boolean)).toEqual(['Wrong', 'S.Name']);
  window.markFormGroupUnTouched.component.utilService.savePage();
  expect({ ...state.formData, ...state.localFormData }).not.toHaveProperty('ErrorValidations');
});
