/** For tests: builds a page from plain markup, with the same form model as a rendered page. */
import './test-globals';
import { effect } from '@preact/signals';
import type { FormData } from '../engine/context';
import { ruleState } from '../engine/rules/state';
import type { FieldData, Kind, RowsData } from '../form/define';
import type { RuleMetadata } from '../engine/rule-data';
import { environment } from './brenn-core/platform/environment';
import { Control } from './brenn-core/return/form';
import { startReturn } from './brenn-core/return/return-state';
import { showsControl, showsRow, showsTable } from './return-page/page/element-models';
import { ReturnPage } from './return-page/page/return-page';

/**
 * Marks the element that holds the rows of one table.
 */
const TABLE = '.corvaneqivcmp_repeativetemplate';

/**
 * The tag is tested first, then the type; currencyformatter counts by being present, whatever its
 * value. Anything left over is text.
 */
function kindOf(element: Element): Kind {
  if (element.tagName === 'SELECT') return 'choice';
  if (element.getAttribute('type') === 'checkbox') return 'tick';
  if (element.getAttribute('type') === 'radio') return 'yesNo';
  return element.hasAttribute('currencyformatter') ? 'amount' : 'text';
}

/**
 * The key is cut at its underscores and only the first two parts are used: OrgFirmInfo_State gives
 * the entity OrgFirmInfo and the name State. A select without disppr then has its shown text in
 * OrgFirmInfo_Disp_State.
 */
function fieldOf(element: Element): FieldData {
  const key = element.getAttribute('formcontrolname')!;
  const [entity, name] = key.split('_');
  const initial = element.getAttribute('default-value') ?? undefined;
  const kind = kindOf(element);
  const shownIn =
    kind === 'choice' ? `${entity}_${element.getAttribute('disppr') ?? `Disp_${name}`}` : undefined;
  return { is: 'field', key, ruleKey: key, entity, name, label: key, kind, initial, shownIn };
}

const rowsOf = (element: Element): RowsData => ({
  is: 'rows',
  table: element.getAttribute('entityname')!,
  title: '',
  columns: [],
  entry: { by: 'list' },
  totals: [],
});

/**
 * The effect runs at once and again when a signal it has read changes, and writes only from the
 * control to the element. Of the radio buttons sharing a control, the one whose value equals the
 * control's is checked; the comparison is strict, so the number 1 does not check a button with the
 * value "1".
 */
function follow(element: HTMLInputElement, control: Control) {
  showsControl(element, control);
  effect(() => {
    if (element.type === 'checkbox') element.checked = !!control.value;
    else if (element.type === 'radio') element.checked = control.value === element.value;
    else element.value = String(control.value ?? '');
    element.disabled = control.disabled;
  });
}

/** Shows a page in which each field of the markup has a control, and each table the rows that the markup contains. */
export function showPage(markup: string, formData: FormData = {}, metadata: RuleMetadata = {}) {
  const { itrType = 'itr7' } = formData;
  ruleState.sources[`${itrType}_${environment.assessmentYear}`] = { metadata, schedules: {} };
  ruleState._vfGlobalData = {};
  // The form data are spread last, so a year given there wins over that of the environment.
  startReturn({ itrType, ITR_Form_Ass_Year: environment.assessmentYear, ...formData });
  // The markup has to be in the document before the queries below can find its fields and tables.
  document.body.innerHTML = `<form class="return-page" page_formname="sample_form1">${markup}</form>`;
  const inTables = (element: Element) => element.closest(TABLE);
  const fields = Array.from(document.querySelectorAll<HTMLInputElement>('[formcontrolname]'));
  // A field belongs to its nearest table, so with one table inside another, the inner fields are
  // not counted for the outer one as well.
  const tables = Array.from(document.querySelectorAll<HTMLElement>(TABLE)).map((element) => ({
    element,
    rows: rowsOf(element),
    fields: fields.filter((field) => inTables(field) === element),
  }));
  const own = fields.filter((field) => !inTables(field));
  const page = new ReturnPage({
    name: 'sample',
    id: 'fy_ITR7/module/sample',
    module: 'module',
    title: '',
    rowOf: [],
    moves: [],
    leave: [],
    readOnly: false,
    body: [...own.map(fieldOf), ...tables.map(({ rows }) => rows)],
    tables: Object.fromEntries(
      tables.map(({ rows: { table: name }, fields }) => [
        name,
        { name, fields: fields.map(fieldOf), nested: [] },
      ]),
    ),
  });
  // The controls exist only once the page has been built. Fields inside tables are not followed
  // here; their rows are connected below.
  for (const field of own)
    follow(field, page.form.controls[field.getAttribute('formcontrolname')!] as Control);
  for (const { element, rows } of tables) {
    const table = page.sheet.table(rows);
    table.element = element;
    showsTable(element, table);
    // Rows are numbered from 0 in the order of the markup, afresh for each table.
    element
      .querySelectorAll('.veskselectedelm')
      .forEach((row, index) => showsRow(row, { table: rows.table, index }));
  }
  return page;
}

/**
 * The selector must match something: otherwise this returns null in spite of its type, and isShown
 * throws.
 */
export const element = <T extends Element = HTMLInputElement>(selector: string) =>
  document.querySelector<T>(selector)!;
/**
 * Looks only at the inline display of the element itself; a style sheet or a hidden parent does
 * not count.
 */
export const isShown = (selector: string) => element<HTMLElement>(selector).style.display !== 'none';
/**
 * Gives the ids in document order, and an empty string for a shown element that has none.
 */
export const shownOf = (selector: string) =>
  Array.from(document.querySelectorAll<HTMLElement>(selector))
    .filter(({ style }) => style.display !== 'none')
    .map(({ id }) => id);
