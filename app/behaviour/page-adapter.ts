import type { PageAdapter } from '../../engine/context';
import { pageOnView } from '../return-page/page/page-on-view';
import { all, controlNamed } from './elements';

/**
 * Whether a field is on the page itself, in an open row, or in a table whose rows are edited in place. Such a table
 * counts even if it has no rows.
 */
function isOnPage(key: string) {
  const page = pageOnView();
  return (
    !!page &&
    (key in page.form.controls ||
      page.tables.some(({ isTyped, fields }) => isTyped && fields.some((field) => field.key === key)))
  );
}

/** The page on display, as the helpers of the engine access it. */
export const pageAdapter: PageAdapter = {
  openRow: (table) => pageOnView()?.openRow(table),
  setValues: (values) => pageOnView()?.setValues(values),
  hasControl: (key) => isOnPage(key) || all(controlNamed(key)).length > 0,
  has: (selector) => all(selector).length > 0,
};
