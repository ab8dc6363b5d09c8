import { navigate } from '../brenn-core/router';
import type { ReturnPage } from '../return-page/return-page';

/** Leaves the shown screen from outside of it. A page of the return goes by its own door and keeps what was typed. */
export function leaveFor(path: string) {
  const page = window.markFormGroupUnTouched?.component as Partial<ReturnPage> | undefined;
  if (document.querySelector('.return-page') && page?.navigateToComponent)
    page.navigateToComponent(path, false, true);
  else navigate(path);
}
