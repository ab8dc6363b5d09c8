import { navigate } from '../../brenn-core/platform/router';
import type { Group } from '../../brenn-core/return/form';
import { state } from '../../brenn-core/return/return-state';
import { markFormGroupUnTouched, touch } from '../../brenn-core/return/touching';
import { formDataService } from '../../brenn-core/services';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { onView, shownPage, type ScreenHook } from '../../brenn-core/pages/on-view';
import type { ReturnPage } from './return-page';
import { UtilService } from './util-service';

/**
 * Scripts run their changes inside a zone, which used to update the screen. Signals do that now, so the zone only runs
 * the function.
 */
export type Zone = { run<T>(work: () => T): T };

/** The page or screen on view, with the members that scripts use. */
export interface PageHook extends ScreenHook {
  component: ReturnPage;
  zone: Zone;
  setRadioValuesCaller(values: Record<string, unknown>): void;
  validateDOMPartCaller(id: string, form: string): void;
  markFormGroupUnTouchedCaller?(): void;
}

/** Undefined on screens outside the return. */
export const pageOnView = () => shownPage() as ReturnPage | undefined;

const zone: Zone = { run: (work) => work() };

/** Makes a screen outside the return available to scripts. Such a screen has no form, so nothing of it is saved. */
export function registerScreen(screen: object) {
  const component = Object.assign(screen, {
    utilService: new UtilService(formDataService, {
      leave(page) {
        navigate(getPagePath(page));
        return true;
      },
      savedCopy: () => ({}),
      asSaved: () => state.formData,
    }),
    validateDOMPart: (_part: string, _form: string) => {},
    setRadioValues: (_values: Record<string, unknown>, _form?: Group) => {},
  });
  onView.markFormGroupUnTouched = {
    component,
    zone,
    validateDOMPartCaller: (part: string, form: string) => component.validateDOMPart(part, form),
    setRadioValuesCaller: (values: Record<string, unknown>) => component.setRadioValues(values),
  } as object as PageHook;
}

/** Registers a page as the one on view, for scripts and rules. */
export function registerPage(page: ReturnPage) {
  const hook: PageHook = {
    component: page,
    zone,
    currentForm: page.form,
    setRadioValuesCaller: (values) => page.setValues(values),
    validateDOMPartCaller(id) {
      const part = document.getElementById(id);
      page.form.all.filter(({ nativeElement }) => part?.contains(nativeElement)).forEach(touch);
    },
    markFormGroupUnTouchedCaller: () => markFormGroupUnTouched(undefined, page.form, page),
  };
  onView.markFormGroupUnTouched = hook;
}
