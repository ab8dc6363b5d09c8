import type { OpenRow, PageAdapter } from '../../engine/context';
import { recordAt } from '../brenn-core/return/place';
import { lookUp } from '../brenn-core/return/return-state';
import { rowsOfTable, tableNamed } from '../return-page/page/element-models';
import { pageOnView } from '../return-page/page/page-on-view';
import { all, controlNamed, inside, TABLE } from './elements';
import { placeOf } from './not-drawn/script-table';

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

/** The row of a table that is open in a pop-up which a script has added. */
function rowInPopUp(table: string): OpenRow | undefined {
  const [element] = all(`${TABLE}[entityname="${CSS.escape(table)}"]`);
  const popUp = all(element && `[mappedrepetitve_modal="${CSS.escape(element.id)}"]`).find((editor) =>
    editor.checkVisibility(),
  );
  if (!popUp) return undefined;
  const index = Number(popUp.getAttribute('editindex') ?? -1);
  const isShared = element.hasAttribute('secondaryentnames');
  const id = isShared && inside(element, '.veskselectedelm')[index]?.getAttribute('_index');
  return { table, index, row: rowsOfTable(table)[index] ?? {}, ...(id && { id }), inPopUp: true };
}

/** The page on display, as the helpers of the engine access it. */
export const pageAdapter: PageAdapter = {
  openRow: (table) => pageOnView()?.openRow(table) ?? (table ? rowInPopUp(table) : undefined),
  rowsOf: (table) => tableNamed(table)?.value,
  rowAround(element) {
    const place = placeOf(element);
    return place && recordAt(lookUp, place);
  },
  setValues: (values) => pageOnView()?.setValues(values),
  hasControl(key) {
    const forms = all('[page_formname]');
    return isOnPage(key) || all(controlNamed(key), forms.length > 1 ? forms[0] : document).length > 0;
  },
  has: (selector) => all(selector).length > 0,
};
