import type { Row } from '../../../engine/context';
import { type Control, List } from '../../brenn-core/return/form';
import { currentRows, write, type Place } from '../../brenn-core/return/place';
import { returnChanged } from '../../brenn-core/return/return-state';
import { pageOnView } from './page-on-view';
import type { Table } from './table';

/** Maps elements of the page to their models, for scripts that have only the element. */
function models<T extends object>() {
  const known = new WeakMap<Element, T>();
  return {
    shows: (element: Element | null, model: T) => void (element && known.set(element, model)),
    /** The model of the element or, if it has none, of the nearest element around it that has one. */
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

/** The control of the field around an element; undefined for an input that a script has added there. */
export function controlOf(element?: Element | null): Control | undefined {
  const control = controls.of(element);
  const name = element?.getAttribute('formcontrolname');
  return name && name !== control?.field.key ? undefined : control;
}
/** The row that contains an element: in a list, in a row editor or on the row's own page. */
export const rowOf = rows.of;
export const tableOf = tables.of;

const drawn = new WeakSet<Element>();
/** Registers an element that shows part of the return but has no control or table. */
export const showsReturn = (element: Element | null) => void (element && drawn.add(element));

/** Whether the page keeps an element up to date. Elements that a script has added are left to the scripts. */
export const isDrawnByPage = (element: Element) =>
  drawn.has(element) || !!(controlOf(element) ?? tableOf(element));

/** The table of an entity, if the page on view has it. */
export const tableNamed = (entity: string): Table | undefined =>
  pageOnView()?.tables.find(({ name }) => name === entity);

/** The table of an entity on view, or a list that a script has added to the form and that is not in the return. */
function listNamed(entity: string): List | undefined {
  const own = pageOnView()?.form.controls[entity];
  return tableNamed(entity) ?? (own instanceof List ? own : undefined);
}

/** The rows of a table, also if the page on view does not have it. */
export const rowsOfTable = (entity: string): Row[] => listNamed(entity)?.value ?? currentRows(entity);

/** Replaces all rows of a table, computes what depends on them, and updates the page. */
export function setRows(entity: string, rows: Row[]) {
  const list = listNamed(entity);
  if (list) return list.replace(rows);
  write({ [entity]: rows });
  pageOnView()?.settle([entity]);
  returnChanged();
}
