import type { PageAdapter } from '../../engine/context';
import { pageOnView } from '../return-page/page/page-on-view';
import { all, controlNamed } from './elements';

/** A field of the page itself, of an open row, or of a list whose rows are typed in place, also while that is empty. */
function isOnPage(key: string) {
  const page = pageOnView();
  return (
    !!page &&
    (key in page.form.controls ||
      page.tables.some(({ isTyped, fields }) => isTyped && fields.some((field) => field.key === key)))
  );
}

/** The page on screen as the engine's helpers ask for it. */
export const pageAdapter: PageAdapter = {
  openRow: (table) => pageOnView()?.openRow(table),
  setValues: (values) => pageOnView()?.setValues(values),
  hasControl: (key) => isOnPage(key) || all(controlNamed(key)).length > 0,
  has: (selector) => all(selector).length > 0,
};
