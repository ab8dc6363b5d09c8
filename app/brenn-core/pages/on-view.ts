import type { FormData } from '../../../engine/context';
import type { Group } from '../return/form';

/** A return page as this room knows it. */
export interface ShownPage {
  utilService: {
    /** Saves it as it stands. */
    savePage(): void;
  };
  /** The return as it would be if the page were saved now. */
  asSaved(): FormData;
}

/** The page or screen on view as plain scripts reach it, by the name `markFormGroupUnTouched`. */
export interface ScreenHook {
  component: ShownPage;
  /** The form of a return page while it is on view. */
  currentForm?: Group;
}

export const onView: { markFormGroupUnTouched?: ScreenHook } = {};

/** The form of the return page on view, if there is one. */
export const formOnView = () => onView.markFormGroupUnTouched?.currentForm;

const focusedControl = () =>
  formOnView()?.all.find(({ nativeElement }) => nativeElement && nativeElement === document.activeElement);

/** What the field holds that has the focus is saved: its user falls back to that from now on. */
export const markFocusedFieldSaved = () => focusedControl()?.markAsSaved();

/** Makes an answer of what can be read in the field that has the focus, and saves it. The user can go on typing. */
export function commitFocusedField() {
  focusedControl()?.commit();
  markFocusedFieldSaved();
}

/** The return page on view, if there is one. */
export const shownPage = () => (formOnView() ? onView.markFormGroupUnTouched!.component : undefined);
