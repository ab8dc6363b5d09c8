import { state } from '../brenn-core/return-state';
import type { ReturnPage } from '../return-page/return-page';

/** What every page does once it is drawn. The steps guard themselves: none keeps the next from running. */
export function startPage(page: ReturnPage, element: HTMLElement) {
  const { name, id } = page.definition;
  window.markFormGroupUnTouched = {
    component: page,
    zone: { run: (work) => work() },
    currentForm: page.form,
    setRadioValuesCaller: (values) => page.setValues(values),
    validateDOMPartCaller: () => page.markFormGroupTouchedForm(),
    markFormGroupUnTouchedCaller: () => {},
  };
  element.querySelector('h1')?.focus();
  scrollTo(0, 0);
  page.formDataService.loadScript(id, document, () => showErrors(page, element));
  window.callJSMethods(name);
}

/** A page that the error list has opened shows its failing fields, and the one that was asked for has the focus. */
function showErrors(page: ReturnPage, element: HTMLElement) {
  if (state.validateAllFields) {
    state.validateAllFields = false;
    element.querySelectorAll('details').forEach((section) => (section.open = true));
    state.validationFromErrors = true;
    page.markFormGroupTouchedForm();
    const failing = element.querySelector<HTMLElement>(`[formcontrolname="${CSS.escape(state.errPath)}"]`);
    failing?.focus();
    failing?.scrollIntoView({ block: 'center' });
  }
  window.agCallbackUtils.pageCallBack();
}
