import { pageOnView } from '../return-page/page-on-view';
import { navigate } from '../brenn-core/router';

/** Leaves the shown screen from outside of it. A page of the return goes by its own door and keeps what was typed. */
export function leaveFor(path: string) {
  const page = pageOnView();
  if (page) page.navigateToComponent(path, false, true);
  else navigate(path);
}
