import { navigate } from '../brenn-core/platform/router';
import { pageOnView } from '../return-page/page/page-on-view';

/** Leaves the shown screen from outside of it. A page of the return goes by its own door and keeps what was typed. */
export function leaveFor(path: string) {
  const page = pageOnView();
  if (page) page.goTo(path, 'saved');
  else navigate(path);
}
