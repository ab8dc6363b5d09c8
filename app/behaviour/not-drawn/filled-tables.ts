/** Read-only tables that a script has added: their first row is the template for all rows. */
import type { Row } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { rowsIn } from '../../../engine/form-data';
import { t } from '../../brenn-core/texts/translate';
import { isDrawnByPage } from '../../return-page/page/element-models';
import { updateCurrencyFormat } from '../amounts';
import { all, entityOf, inside, keyOf, setShown } from '../elements';
import { getFormData } from '../live';

/** The markup of rows, each with its values filled into the template. */
export function appendTableData(rows: Row[], pattern: string, isTableBody = false): string {
  const place = document.createElement(isTableBody ? 'tbody' : 'div');
  return rows
    .map((row) => {
      place.innerHTML = pattern;
      for (const element of inside(place, '[entityname][name], [entityname][valpr]')) {
        const text = String(updateCurrencyFormat(element, row[keyOf(element)]) ?? '');
        if (element instanceof HTMLInputElement) element.setAttribute('value', text);
        else if (element instanceof HTMLSelectElement)
          for (const option of element.options) option.toggleAttribute('selected', option.value === text);
        else element.textContent = text;
      }
      return place.innerHTML;
    })
    .join('');
}

/**
 * The template for the rows of each table, by the element that contains the rows. It is read on the first call, when
 * that element contains only the template.
 */
const patterns = new WeakMap<Element, string>();

export function fill(place: Element, rows: Row[]) {
  const pattern = patterns.get(place) ?? place.firstElementChild?.outerHTML ?? '';
  patterns.set(place, pattern);
  place.innerHTML = appendTableData(rows, pattern, place instanceof HTMLTableSectionElement);
}

/** Shows the rows of an entity, or a note that there are none. */
export const processSingleTable = guarded(undefined, (entity: string, id: string) => {
  const [body] = all(`[myid="${CSS.escape(id)}"]`);
  if (!body || isDrawnByPage(body)) return;
  const rows = rowsIn(getFormData(entity, true));
  fill(body, rows);
  const footer = body.nextElementSibling;
  if (footer?.matches('tfoot')) setShown(footer, rows.length > 0);
  if (rows.length > 0) return;
  const cell = document.createElement('td');
  cell.colSpan = inside(body.closest('table'), 'th').length || 1;
  cell.className = 'text-center';
  cell.textContent = t('No records added');
  body.append(document.createElement('tr'));
  body.lastElementChild!.append(cell);
});

/** Shows the tables inside a row; empty ones are hidden. */
export const generateChildRep = guarded(
  undefined,
  (row: Element, index: number, _widget: unknown, rows: Row[]) => {
    for (const inner of inside(row, '.inner_repetitive[entityname]')) {
      const records = rowsIn(rows[index][entityOf(inner)]);
      if (records.length > 0) fill(inside(inner, 'tbody')[0] ?? inner, records);
      setShown(inner, records.length > 0);
    }
  },
  'error in generateChildRep',
);
