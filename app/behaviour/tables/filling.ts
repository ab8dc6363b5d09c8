import type { Row } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import type { FieldData } from '../../../form/define';
import { currentRows } from '../../brenn-core/place';
import { t } from '../../brenn-core/translate';
import { rowsOfTable, setRows, tableNamed } from '../../return-page/find';
import { all, entityOf, inside, setShown, type Target } from '../elements';
import { getFormData } from '../live';
import { appendTableData } from './rows';
import { pageOnView } from '../../return-page/page-on-view';

/** The fields of a table on the page on view. */
const fieldsOf = (entity: string): FieldData[] => pageOnView()?.definition.tables[entity]?.fields ?? [];

/** What a new row of a table holds. A drop-down counts twice: with its value and with its shown text. */
export const getAngRepEmptyRowObj = guarded({}, (entity: string): Row =>
  Object.fromEntries(
    fieldsOf(entity).flatMap(({ key, kind, name, initial = '' }) =>
      kind === 'choice'
        ? [
            [key, 'select'],
            [`${entity}_Disp_${name}`, t('Select')],
          ]
        : [[key, initial]],
    ),
  ),
);

/**
 * Empties a table that the return knows. Of rows that are typed in their list some may stay: the first with nothing
 * but its defaults, all without choices.
 */
export const clearRepetativeTemp = guarded(
  undefined,
  (entity: string, keep?: number) => {
    if (!entity || !getFormData(entity, true)) return;
    const fields = new Map(fieldsOf(entity).map((field) => [field.key, field]));
    const stays = (key: string, isFirst: boolean) => {
      const field = fields.get(key);
      return isFirst ? field?.initial !== undefined : field?.kind !== 'choice';
    };
    const rows = tableNamed(entity)?.isTyped ? rowsOfTable(entity).slice(0, keep ?? 0) : [];
    const emptied = (row: Row, i: number) =>
      Object.fromEntries(Object.entries(row).filter(([key]) => stays(key, i === 0)));
    setRows(entity, rows.map(emptied));
  },
  'error in clearRepetativeTemp ',
);

/** Shows the given rows in a table. */
export const reloadRepetativeTemp = guarded(undefined, (table: Target, rows?: Row[]) => {
  const [element] = all(table);
  if (element && rows) setRows(entityOf(element), rows);
});

/** Bodies keep the template of their rows: after an empty list it stands in none of them. */
const templates = new WeakMap<Element, string>();

function fill(body: Element, rows: Row[]) {
  const template = templates.get(body) ?? body.firstElementChild?.outerHTML ?? '';
  templates.set(body, template);
  body.innerHTML = appendTableData(rows, template, body.tagName === 'TBODY');
}

/** Fills a read-only table from the return. */
export const processSingleTable = guarded(undefined, (entity: string, myid: string) => {
  const rows = currentRows(entity);
  const [body] = all(`[myid="${CSS.escape(myid)}"]`);
  if (!body) return;
  fill(body, rows);
  const footer = body.nextElementSibling;
  if (footer?.tagName === 'TFOOT') setShown(footer, rows.length > 0);
  if (rows.length > 0) return;
  const cell = document.createElement('td');
  cell.colSpan = inside(body.closest('table'), 'thead th, thead td').length || 1;
  cell.style.textAlign = 'center';
  cell.textContent = t('No records added');
  body.replaceChildren(document.createElement('tr'));
  body.firstElementChild!.append(cell);
});

/** Fills the tables inside one drawn row from its record; those without rows are hidden. */
export const generateChildRep = guarded(
  undefined,
  (row: Target, index: number, _widget: unknown, rows: Row[]) => {
    for (const table of inside(row, '.inner_repetitive[entityname]')) {
      const nested = rows[index]?.[entityOf(table)];
      const hasRows = Array.isArray(nested) && nested.length > 0;
      setShown(table, hasRows);
      if (hasRows) fill((table as HTMLTableElement).tBodies?.[0] ?? table, nested);
    }
  },
  'error in generateChildRep',
);
