import type { FormData } from '../../../engine/context';
import type { Group } from '../return/form';

/** The part of a return page that brenn-core uses. */
export interface ShownPage {
  utilService: {
    /** Writes the answers of the page into the return without validating them, and saves the draft. */
    savePage(): void;
  };
  asSaved(): FormData;
}

/** The shown page or screen, which scripts reach by the global name `markFormGroupUnTouched`. */
export interface ScreenHook {
  component: ShownPage;
  /** The form, if a return page is shown. */
  currentForm?: Group;
}

export const onView: { markFormGroupUnTouched?: ScreenHook } = {};

export const formOnView = () => onView.markFormGroupUnTouched?.currentForm;

const focusedControl = () =>
  formOnView()?.all.find(({ nativeElement }) => nativeElement && nativeElement === document.activeElement);

/** Marks the value of the focused field as saved: from now on, unreadable input falls back to it. */
export const markFocusedFieldSaved = () => focusedControl()?.markAsSaved();

/** Commits what is typed in the focused field and marks it as saved. The user can go on typing. */
export function commitFocusedField() {
  focusedControl()?.commit();
  markFocusedFieldSaved();
}

/** Undefined while a screen without a return page is shown, such as the home screen. */
export const shownPage = () => (formOnView() ? onView.markFormGroupUnTouched!.component : undefined);
