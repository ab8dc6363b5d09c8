/**
 * Functions with which scripts change the tables of the page, found by an element, by an id or by the name of their
 * entity.
 */
import type { Row } from '../../engine/context';
import { copyOf, rowsIn } from '../../engine/form-data';
import { guarded, heard } from '../../engine/members';
import { mask, unmask } from '../brenn-core/dialogs/busy';
import { callACallbackFunction } from '../brenn-core/pages/page-hooks';
import { prepareRowPage, recordAt } from '../brenn-core/return/place';
import { currentReturn, state, type ErrorRecord } from '../brenn-core/return/return-state';
import { t } from '../brenn-core/texts/translate';
import { showMistakes } from '../return-page/table-files/csv-dialogs';
import { isDrawnByPage, rowsOfTable, setRows, tableNamed, tableOf } from '../return-page/page/element-models';
import { focusOn } from '../return-page/page/focus';
import { pageOnView } from '../return-page/page/page-on-view';
import { showErrors } from '../return-page/page/start-page';
import { all, entityOf, inside, keyOf, TABLE, type Target } from './elements';
import { getFormData, KeltoUtills } from './live';
import { scriptTable, placeOf } from './not-drawn/script-table';

export { showCSVError } from '../return-page/table-files/csv-dialogs';
export { mask as csvMask, unmask as csvUnMask };

const elementOf = (id: string) => document.getElementById(id.trim());
const tableBy = (id: string) => tableOf(elementOf(id));
const scriptTables = (entity: string) =>
  all(`${TABLE}[entityname="${CSS.escape(entity)}"]`)
    .filter((table) => !isDrawnByPage(table))
    .map((table) => scriptTable(table)!);

/** The position of the row around an element; -1 outside of rows and in a new row. */
export const getAgArrayIndex = heard((element?: Element | null): number => {
  const editor = element?.closest('.modal');
  if (!editor) return placeOf(element)?.index ?? -1;
  const index = Number(editor.getAttribute('editindex') ?? -1);
  const table = elementOf(editor.getAttribute('mappedrepetitve_modal') ?? '');
  if (!table?.hasAttribute('secondaryentnames')) return index;
  // If the rows of a table come from several entities, the position counts only rows of the same entity.
  const row = inside(table, '.veskselectedelm')[index];
  const rows = rowsIn(getFormData(row?.getAttribute('_ent'), true));
  return rows.findIndex(({ _index }) => String(_index) === row.getAttribute('_index'));
});

export const isMaxCountExceed = heard((table: Element) => !!(tableOf(table) ?? scriptTable(table))?.isFull);

export const editHandler = heard((control: Element) => tableOf(control)?.edit(getAgArrayIndex(control)));

export const removeHandler = heard((control: Element) => {
  const index = getAgArrayIndex(control);
  if (index >= 0) (tableOf(control) ?? scriptTable(control))?.remove(index);
});

export const removeAllSelected = heard((tableId: string) => {
  const element = elementOf(tableId);
  const ticks = inside(element, '.veskselectedelm [type="checkbox"]:checked:not([formcontrolname])');
  const ticked = ticks.map(getAgArrayIndex);
  const table = tableOf(element);
  if (!table) return scriptTable(element)?.remove(...ticked);
  ticked.forEach((index) => table.tick(index));
  table.removeTicked();
});

/** Deletes all rows of several tables. */
export const removeAllRT = heard((tableIds: string) =>
  tableIds
    .split(',')
    .map(elementOf)
    .forEach((element) => (tableOf(element) ?? scriptTable(element))?.clear()),
);

export const paginationHandler = heard((control: Element, way: 'prev' | 'next') => {
  const parts = tableOf(control)?.parts;
  const by = way === 'next' ? 1 : -1;
  if (parts) parts.turnTo(parts.current.value + by);
  else scriptTable(control)?.turn(by);
});

export function showCurrentPageRows(first: number, end: number, table: Element) {
  const own = tableOf(table);
  if (own) {
    own.parts.showAtOnce(Math.max(1, end - first));
    own.reveal(first);
  } else scriptTable(table)?.show(first, end);
}

/** Replaces all rows of an entity, and renders the tables that scripts have added for it. */
export function setDataAngRepetative(entity: string, rows: Row[]) {
  setRows(entity, rows);
  scriptTables(entity).forEach((table) => table.draw());
}

export const reloadRepetativeTemp = guarded(undefined, (table: Target, rows?: Row[]) => {
  const entity = entityOf(all(table)[0]);
  if (entity && rows) setDataAngRepetative(entity, rows);
});

/** Fills a table with `rows`. If they are missing, the table is rendered again from the working copy. */
export const corvaneqivcmp_repeativetemplate = {
  actions: {
    setData(_: unknown, rows: Row[] | null | undefined, id: string) {
      const [own, brought] = [tableBy(id), scriptTable(elementOf(id))];
      if (!rows) pageOnView()?.loadPageData();
      else if (own) own.replace(rows);
      else if (brought) setRows(brought.entity, rows);
      if (!own) brought?.draw();
    },
  },
};

/** Shows the first page of a table's rows. */
export const corvaneqivcmp_rep_pagination = {
  actions: {
    setData(_: unknown, _rows: Row[], tableId: string) {
      const own = tableBy(tableId);
      if (own) own.parts.turnTo(0);
      else scriptTable(elementOf(tableId))?.turn(-Infinity);
    },
  },
};

/**
 * Deletes the rows of a table. If the table is on this page, its first `keep` rows stay, and the very first is emptied.
 */
export const clearRepetativeTemp = guarded(
  undefined,
  (entity: string, keep?: number) => {
    if (!entity || !getFormData(entity, true)) return;
    setDataAngRepetative(
      entity,
      rowsOfTable(entity)
        .slice(0, (tableNamed(entity) && keep) || 0)
        .map((row, i) => (i === 0 ? {} : row)),
    );
  },
  'error in clearRepetativeTemp ',
);

/**
 * Replaces the rows of a table by as many new ones. The page adds them by a function that scripts may have replaced. A
 * hidden table gets the given rows directly, because a new row would answer the question that shows the table.
 */
const addAnew = guarded(
  undefined,
  (entity: string, rows: Row[]) => {
    const table = tableNamed(entity);
    if (!table || table.notAsked) return setDataAngRepetative(entity, rows);
    const page = table.page as unknown as Record<string, () => void>;
    table.clear();
    rows.forEach(() => page[`add${entity}Fields`]());
  },
  'error in removeAll',
);

/** Replaces the rows of a table by one empty row. */
export function emptyAngRep(entity: string, table: Element) {
  addAnew(entity, [{}]);
  setTimeout(() => callACallbackFunction(table.getAttribute('on_delete'), table));
}

/** The values of a new row. A drop-down has two: its code and its text. */
export const getAngRepEmptyRowObj = guarded({}, (entity: string): Row => {
  const fields = pageOnView()?.definition.tables[entity]?.fields;
  if (!fields) return scriptTables(entity)[0]?.emptyRow ?? {};
  const choices = fields.filter(({ kind }) => kind === 'choice');
  return Object.fromEntries([
    ...fields.map(({ key, initial }) => [key, initial ?? '']),
    ...choices.flatMap(({ key, shownIn }) => [
      [key, 'select'],
      [shownIn!, t('Select')],
    ]),
  ]);
});

/** Updates the page from its working copy. */
export const updateTriggerKeyuup = heard((_table: Element) => pageOnView()?.loadPageData());

/**
 * For a pop-up that a script has added: moves its nested tables and dates from the working copy into the row, or
 * deletes them if the row is not saved. Pop-ups that pages declare keep them in the row anyway.
 */
export function popFrmRepObj(popUp: Element, isKeeping: boolean, row: Row): Row {
  const take = guarded(undefined, (part: Element) => {
    const { localFormData } = state;
    const [date] = inside(part, '.datepciker_src[entityname][name]');
    const key = part.matches(TABLE) || !date ? entityOf(part) : keyOf(date);
    if (isKeeping && localFormData[key]) row[key] = copyOf(localFormData[key]);
    delete localFormData[key];
  });
  inside(popUp, `${TABLE}, [veskcomponent="true"]:has(.datepciker_src)`)
    .filter((part) => !isDrawnByPage(part))
    .forEach(take);
  return row;
}

/** Stores a copy of a table's rows, so that cancelling the edit around it can restore them. */
export const saveRepetitve = guarded(
  undefined,
  (entity: string) => {
    state.entsStore[entity] = copyOf(rowsOfTable(entity));
    scriptTables(entity).forEach((table) => table.refresh());
  },
  'exception in saveRepetitve',
);

/**
 * Restores the rows that `saveRepetitve` has stored. If there were none, the table gets one empty row, unless its rows are
 * edited outside of it.
 */
export const cancelRepetitive = heard((entity: string) => {
  const own = tableNamed(entity);
  if (!own && scriptTables(entity).length === 0) throw new Error(`The table ${entity} is not on this page.`);
  const kept = copyOf(state.entsStore[entity] ?? []);
  addAnew(entity, kept.length > 0 || own?.isTyped === false ? kept : [{}]);
  if (kept.length > 0) setDataAngRepetative(entity, kept);
});

/** Saves the row that is being entered, unless it has errors. */
export const updateRepOnAdd = (event: Event) =>
  tableOf(event.target as Element)
    ?.editor.peek()
    ?.save();

/** Elements that can receive the focus. The hidden input of a date comes before the visible one and is skipped. */
const FOCUSABLE =
  ':is(input:not(.datepciker_src), select, textarea, button):not(:disabled), a[href], [tabindex="0"]';

export const focusFirstElementForModal = heard(
  (popUp: Element) =>
    void focusOn(() => inside(popUp, FOCUSABLE).find((element) => element.checkVisibility())),
);

/** The rows with data in at least one field that is not skipped; all rows if one of them cannot be read. */
export function filterEachArray(given?: Row[] | null, zeroCounts = 'false', skipped: string[] = []): Row[] {
  const rows = given ?? [];
  const holdsData = (row: Row) => (key: string) =>
    !skipped.includes(key) && KeltoUtills.hasFieldValue(key, row, zeroCounts === 'true');
  try {
    return rows.filter((row) => Object.keys(row).some(holdsData(row)));
  } catch (error) {
    console.error(error);
    return rows;
  }
}

/**
 * Removes rows that were added but never answered. Tables added by scripts are included only if they are marked for
 * it.
 */
export const filterEmptyRows = guarded(
  undefined,
  () => {
    pageOnView()?.tables.forEach((table) => table.dropUnanswered());
    for (const table of all(`${TABLE}[filter-empty-rows="true"]`).filter((table) => !isDrawnByPage(table))) {
      const rows = rowsOfTable(entityOf(table));
      const given = inside(table, '[formcontrolname][default-value]').map(keyOf);
      const filled = filterEachArray(rows, table.getAttribute('iszerovalue') ?? 'false', given);
      if (filled.length < rows.length) scriptTable(table)!.keep((index) => filled.includes(rows[index]));
    }
  },
  'error occured in filterEmptyRows: ',
);

/** The current value of a column in one row, including unsaved changes. */
export const getData = (table: string, index: number, key: string) =>
  recordAt(currentReturn(), { table, index })[key] ?? null;

/** The value of a date, in the row around its element if there is one. */
export const getRepDatePickrData = guarded(null, (target: Target, key: string, otherwise?: unknown) => {
  const [element] = all(target);
  if (!element) return otherwise;
  const place = placeOf(element);
  return place ? (recordAt(currentReturn(), place)[key] ?? null) : getFormData(key);
});

/** Prepares the row to which the list of errors leads: it is opened on this page, or passed to its own page. */
export function prepareForRepetitvePage() {
  const { invalidEntityName: entity, invalidEntityIndex: index = 0 } = state;
  if (!entity) return;
  const table = tableNamed(entity);
  state.errRepetitivePlugin = table?.element ?? undefined;
  if (table?.entry.by === 'editor') return;
  if (!table?.isTyped) {
    prepareRowPage(entity, index);
    state.formData.ITRsRepetative_isPageLevel = true;
  }
  Object.assign(state, { invalidEntityName: undefined, invalidEntityIndex: undefined });
}

/** Opens the prepared row and shows its errors. */
export const openRepetitivePopup = guarded(
  undefined,
  () => {
    const page = pageOnView();
    if (page && state.errRepetitivePlugin) showErrors(page);
    state.errRepetitivePlugin = undefined;
  },
  'exception in openRepetitivePopup ::',
);

/** Lists the errors in imported rows, each with the line of the file in which it was found. */
export function renderErrors(records: ErrorRecord[], skippedLines: number) {
  showMistakes(
    records.map(({ ErrorValidations_ErrField: place, ErrorValidations_ErrDescription: text }) => {
      const [column, index] = place.split('.').reverse();
      return { line: Number(index) + 1 + skippedLines, column, text };
    }),
  );
}

const NUMERALS = {
  M: 1000,
  CM: 900,
  D: 500,
  CD: 400,
  C: 100,
  XC: 90,
  L: 50,
  XL: 40,
  X: 10,
  IX: 9,
  V: 5,
  IV: 4,
  I: 1,
};

export const romanize = heard(function romanize(number: number): string {
  const [numeral, value] = Object.entries(NUMERALS).find(([, value]) => value <= number) ?? [];
  return value ? numeral + romanize(number - value) : '';
});
