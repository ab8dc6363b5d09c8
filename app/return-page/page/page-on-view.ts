import { markFormGroupUnTouched, touch } from '../../brenn-core/return/touching';
import { onView, shownPage, type ScreenHook } from '../../brenn-core/ways/on-view';
import type { ReturnPage } from './return-page';

/** Runs work inside the change tracking of the screens; signals track by themselves. */
export type Zone = { run<T>(work: () => T): T };

/** The page or screen on view, as plain scripts reach it. */
export interface PageHook extends ScreenHook {
  component: ReturnPage;
  zone: Zone;
  setRadioValuesCaller(values: Record<string, unknown>): void;
  validateDOMPartCaller(id: string, form: string): void;
  markFormGroupUnTouchedCaller?(): void;
}

/** The return page on view, if there is one. */
export const pageOnView = () => shownPage() as ReturnPage | undefined;

/** Makes a page the one that plain scripts and rules reach. */
export function registerPage(page: ReturnPage) {
  const hook: PageHook = {
    component: page,
    zone: { run: (work) => work() },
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
