import { navigate } from '../brenn-core/platform/router';
import { pageOnView } from '../return-page/page/page-on-view';

/** Opens another screen from the header or the table of contents. A page of the return saves its input first. */
export function leaveFor(path: string) {
  const page = pageOnView();
  if (page) page.goTo(path, 'saved');
  else navigate(path);
}
