/*
 * Wraps a page in a `PageHook` and stores it in `window.markFormGroupUnTouched`. There is one
 * slot, so registering a page replaces the one before.
 */
import type { PageHook } from '../behaviour/page-hook';
import { controlOf } from './find';
import type { ReturnPage } from './return-page';

/** Makes a page the one that plain scripts and rules reach. */
export function registerPage(page: ReturnPage) {
  const hook: PageHook = {
    component: page,
    zone: { run: (work) => work() },
    currentForm: page.form,
    setRadioValuesCaller: (values) => page.setValues(values),
    validateDOMPartCaller(id) {
      // An unknown id leaves nothing to loop over, and elements without a control are skipped.
      for (const field of document.getElementById(id)?.querySelectorAll('[formcontrolname]') ?? []) {
        const control = controlOf(field);
        control?.markAsTouched();
        control?.updateValueAndValidity();
      }
    },
    markFormGroupUnTouchedCaller: () => page.utilService.markFormGroupUnTouched(undefined, page.form, page),
  };
  window.markFormGroupUnTouched = hook;
}
