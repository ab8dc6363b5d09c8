import type { Row } from '../../../engine/context';
import { type Control, List } from '../../brenn-core/return/form';
import { currentRows, write, type Place } from '../../brenn-core/return/place';
import { returnChanged } from '../../brenn-core/return/return-state';
import { pageOnView } from './page-on-view';
import type { Table } from './table';

/** Remembers what the elements on view stand for, so that scripts that know only an element find its model. */
function models<T extends object>() {
  const known = new WeakMap<Element, T>();
  return {
    shows: (element: Element | null, model: T) => void (element && known.set(element, model)),
    /** What the element shows, or the nearest one around it. */
    of(element: Element | null | undefined): T | undefined {
      for (let at = element; at; at = at.parentElement) if (known.has(at)) return known.get(at);
    },
  };
}

const controls = models<Control>();
const rows = models<Place>();
const tables = models<Table>();

export const showsControl = controls.shows;
export const showsRow = rows.shows;
export const showsTable = tables.shows;

/** The control of a field, for any element inside the field but one that a script has brought there by another name. */
export function controlOf(element?: Element | null): Control | undefined {
  const control = controls.of(element);
  const name = element?.getAttribute('formcontrolname');
  return name && name !== control?.field.key ? undefined : control;
}
/** The row in which an element stands: in a list, in a row editor or on the row's own page. */
export const rowOf = rows.of;
/** The table around an element. */
export const tableOf = tables.of;

const drawn = new WeakSet<Element>();
/** Notes an element that shows the return, though there is nothing in it to be changed. */
export const showsReturn = (element: Element | null) => void (element && drawn.add(element));

/** Whether the page keeps an element as the return is. What a script has brought is left to the scripts. */
export const isDrawnByPage = (element: Element) =>
  drawn.has(element) || !!(controlOf(element) ?? tableOf(element));

/** The table of an entity, while it is on view. */
export const tableNamed = (entity: string): Table | undefined =>
  pageOnView()?.tables.find(({ name }) => name === entity);

/** The table of an entity on view, or the list of something that no return holds. */
function listNamed(entity: string): List | undefined {
  const own = pageOnView()?.form.controls[entity];
  return tableNamed(entity) ?? (own instanceof List ? own : undefined);
}

/** The rows of a table, also of one that stands on no page. */
export const rowsOfTable = (entity: string): Row[] => listNamed(entity)?.value ?? currentRows(entity);

/** Puts other rows in the place of all; what depends on them is computed, and the page shows them. */
export function setRows(entity: string, rows: Row[]) {
  const list = listNamed(entity);
  if (list) return list.replace(rows);
  write({ [entity]: rows });
  pageOnView()?.settle([entity]);
  returnChanged();
}
