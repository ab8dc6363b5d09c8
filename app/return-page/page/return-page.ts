import { batch, signal } from '@preact/signals';
import type { FormData, OpenRow, Row } from '../../../engine/context';
import { callReplaceable } from '../../../engine/members';
import { SAID_RIGHT } from '../../../engine/said-right';
import type { ElementData, FieldData, Leaving, PageData, TableData } from '../../../form/define';
import { withoutCountingEdits } from '../../brenn-core/gateway/drafts';
import { visit, type Visit } from '../../brenn-core/platform/router';
import { chapterLeftOut, type Chapter } from '../../brenn-core/return/contents';
import { Control, Group } from '../../brenn-core/return/form';
import { recordAt, rowView, type Place } from '../../brenn-core/return/place';
import { confirmWarning, type PlacedWarning } from '../../brenn-core/return/said-right';
import {
  currentReturn,
  lookUp,
  opened,
  openRow,
  returnChanged,
  rowsOf,
  state,
} from '../../brenn-core/return/return-state';
import { followDay } from '../../brenn-core/return/rules';
import { setAsideUnder, ticksOf } from '../../brenn-core/return/schedules';
import { markFormGroupTouchedForm } from '../../brenn-core/return/touching';
import { takeUnsavedRow } from '../../brenn-core/return/unsaved-rows';
import { formDataService } from '../../brenn-core/services';
import { pageCreated } from '../../brenn-core/pages/page-events';
import { keysInScriptOrder, byCountedLast } from './control-order';
import { drawn, enter } from './focus';
import { goToMistakes, goToPage, leaveByButton, leavePage, openPageFrom } from './leave-page';
import { pageOnView, registerPage } from './page-on-view';
import { returnAsSaved, savedCopy } from './saved-copy';
import { settle, showValues } from './settle';
import { allOf, inputOf, Sheet } from './sheet';
import type { Table } from './table';
import { takeAnswer } from './take-answer';
import { UtilService, type RouteEvent } from './util-service';
import { showFault } from './validate-page';
import { validatorOf } from './validator';

/** One page of the return while it is on screen: its controls and tables, and the row that it edits. */
export class ReturnPage {
  readonly form = new Group({});
  readonly submitted = signal(false);
  /** The control in which the user is typing: its answer may be incomplete until he leaves the field. */
  readonly answering = signal<Control | undefined>(undefined);
  /** Takes the buttons in messages out of the tab order while the user types, so that Tab leads to the next field. */
  get tabIndexInMessages() {
    return this.answering.value ? -1 : undefined;
  }
  /**
   * The number of the opened return. If it has changed, another return is open now, and this page must not write its
   * answers into the other return.
   */
  private readonly opening = opened.peek();
  /** The return as it stands after the last change, for views that show values without a control. */
  readonly view = signal<FormData>({});
  readonly utilService = new UtilService(formDataService, this);
  tablesShown = 0;

  /**
   * On a page that edits a single row: the table of the row, its index (-1 for a new row) and its values before the
   * changes.
   */
  readonly _RTEntityName?: string;
  readonly _RTIndex: number = -1;
  readonly _RTEditData: Row = {};
  /** Whether the page's row has unsaved changes from an earlier visit, which the user now continues. */
  private readonly isResumed: boolean = false;
  /**
   * The row that the page has to open in one of its lists, because another page has asked for it; the index is -1 for a
   * new row.
   */
  readonly requestedRow?: { table: string; index: number };

  /** The chapter of the page, if it was not in the return when the page was opened. */
  readonly leftOut?: Chapter;
  /**
   * The return as it was when the page was opened, including the answers that were set aside with the page's chapter.
   */
  readonly before: FormData;

  /** How the page was opened: the page to which its buttons lead back, and the row or field that gets the focus. */
  readonly visit = visit();
  /** The page that the user is going to, and a callback that runs once he has left this one. */
  onLeaving?: { page: string; then?: () => void };

  /** Whether the user came from the list of mistakes to correct one of them. He is then led back to that list. */
  readonly isMending = signal(false);
  /**
   * The message that the user has followed to a field or table. It is shown there until the value differs from `value`,
   * which is stored as JSON.
   */
  readonly followedMessage = signal<
    { field: string; value: string; text: string; warning?: PlacedWarning } | undefined
  >(undefined);
  /** The message that the user has followed to this page, if the field of the message is hidden now. */
  readonly unshownFault = signal('');

  /** The elements of the page's body. */
  readonly sheet: Sheet;
  /** The page's body and the open row editors. */
  sheets: Sheet[] = [];
  readonly fields: Map<string, FieldData>;
  private readonly keysOfTables: Map<string, Set<string>>;

  constructor(readonly definition: PageData) {
    const { name, rowOf, readOnly } = definition;
    if (!readOnly) this.leftOut = chapterLeftOut(name, ticksOf(rowOf));
    this.before = { ...state.formData, ...this.setAside() };
    const tables = Object.values(definition.tables);
    const keysIn = ({ fields, nested }: TableData) => [...fields.map(({ key }) => key), ...nested];
    // An answer may move the page's row to another of these tables, so the row can have the fields of all of them.
    const ofRow = definition.rowOf.flatMap((name) => keysIn(definition.tables[name]));
    this.keysOfTables = new Map(
      tables.map((table) => [
        table.name,
        new Set(definition.rowOf.includes(table.name) ? ofRow : keysIn(table)),
      ]),
    );
    const own = allOf(definition.body).filter((element) => element.is === 'field');
    this.fields = new Map(
      [...own, ...tables.flatMap(({ fields }) => fields)].map((field) => [field.key, field]),
    );

    // The working copy of the previous page is discarded, except for the row that this page was opened to edit.
    const row = openRow();
    let place: Place | undefined;
    let changed: string[] = [];
    if (row && definition.rowOf.includes(row.RT_EntityName)) {
      const { RT_EntityName: table, RTIndex: index } = row;
      const rows = rowsOf(state.localFormData, table);
      state.localFormData = { ...this.setAside(), [table]: rows, _RT: row };
      place = { table, index: index < 0 ? rows.length - 1 : index };
      this._RTEntityName = table;
      this._RTIndex = index;
      const typed = takeUnsavedRow(place, index < 0);
      this._RTEditData = { ...rows[place.index] };
      this.isResumed = !!typed;
      if (typed) rows[place.index] = typed;
      if (typed || index < 0) changed = [table];
    } else {
      if (row) this.requestedRow = { table: row.RT_EntityName, index: row.RTIndex };
      state.localFormData = this.setAside();
    }

    withoutCountingEdits(followDay);
    this.sheet = this.newSheet(definition.body, place);
    pageCreated.announce(this);
    // Rules find the edited row through the registered page, so the fields are computed only after this.
    registerPage(this);
    withoutCountingEdits(() => this.openSheet(this.sheet, changed));
  }

  /** The answers of the page's schedule that were set aside when it was unticked. */
  setAside() {
    const { flag } = this.leftOut ?? {};
    return flag ? setAsideUnder([flag]) : {};
  }

  /** The working copy of the row that the page adds or edits. */
  get _RTLocalFormData(): Row {
    return recordAt(currentReturn(), this.sheet.place);
  }
  get data(): FormData {
    return { ...currentReturn(), ...rowView(currentReturn(), this.sheet.place) };
  }

  /**
   * Whether this page is still shown. A look-up or timer may end later, and must then not write into another page or
   * return.
   */
  get isOnView() {
    return pageOnView() === this && opened.peek() === this.opening;
  }

  /**
   * The row that is being edited: the one in the innermost open editor, or else the row of the page. If a table is
   * given, only a row of this table is returned.
   */
  openRow(table?: string): OpenRow | undefined {
    const isAsked = (place?: Place) => place && (!table || place.table === table);
    const sheet = this.sheets.findLast(({ place }) => isAsked(place));
    if (!sheet?.place) return undefined;
    const editor = this.tables.map(({ editor }) => editor.peek()).find((editor) => editor?.sheet === sheet);
    const isNew = editor ? editor.isNew : this._RTIndex < 0;
    const { table: name, index } = sheet.place;
    return { table: name, index: isNew ? -1 : index, row: recordAt(lookUp, sheet.place), inPopUp: !!editor };
  }

  keysOf(table: string) {
    return this.keysOfTables.get(table)!;
  }
  get tables() {
    return this.sheets.flatMap((sheet) => sheet.tables);
  }
  get controls() {
    return this.sheets.flatMap((sheet) => sheet.all);
  }

  newSheet(elements: ElementData[], place?: Place) {
    return new Sheet(this, elements, place);
  }

  newControl(field: FieldData, place?: Place) {
    const control: Control = new Control(
      field,
      validatorOf(field),
      (answer) => takeAnswer(this, control, answer),
      place,
    );
    return control;
  }

  /** Creates the controls of a table row. Without `values` they contain the initial values. */
  newRow(table: string, values?: Row, place: Place = { table, index: -1 }) {
    const { fields, controls: held = fields } = this.definition.tables[table];
    const controls = held.toSorted(byCountedLast).map((field) => {
      const control = this.newControl(field, place);
      if (values) control.show(values[field.sameAs ?? field.key] ?? null);
      return [field.key, control];
    });
    return new Group(Object.fromEntries(controls), place);
  }

  /** Whether the user has changed anything, or continues unsaved changes to a row from an earlier visit. */
  get dirty() {
    return this.isResumed || this.form.dirty || this.tables.some(({ editor }) => editor.peek()?.isResumed);
  }

  /** Whether a row holds more than the initial values of a new one. */
  isAnswered(table: string, row: Row) {
    const { fields, nested } = this.definition.tables[table];
    const isInitial = ({ key, initial, computed }: FieldData) =>
      computed || !row[key] || row[key] === initial;
    return !fields.every(isInitial) || nested.some((inner) => rowsOf(row, inner).length > 0);
  }

  /** Updates all controls from the working copy and the return. */
  loadPageData(changed: string[] = []) {
    const view = currentReturn();
    showValues(this, view);
    this.settle(changed, view);
  }

  /** Adds the page's body or a row editor to the form, so that its fields are computed and validated. */
  openSheet(sheet: Sheet, changed: string[]) {
    this.sheets = [...this.sheets, sheet];
    this.countControls();
    this.loadPageData(changed);
  }
  closeSheet(sheet: Sheet, restored: string[]) {
    for (const { editor } of sheet.tables) if (editor.peek()) this.closeSheet(editor.peek()!.sheet, []);
    this.sheets = this.sheets.filter((other) => other !== sheet);
    for (const key of Object.keys(sheet.members)) delete this.form.controls[key];
    this.countControls();
    this.loadPageData(restored);
  }

  /** Sorts the controls of the form, because scripts address them by position. */
  private countControls() {
    const members: Group['controls'] = Object.assign({}, ...this.sheets.map(({ members }) => members));
    for (const key of keysInScriptOrder(members, this.definition.countedFirst)) {
      delete this.form.controls[key];
      this.form.controls[key] = members[key];
    }
  }

  /**
   * Confirms an answer or table in spite of its warning. The warning is hidden until the answer or the warning changes.
   */
  async leaveAsEntered(member: Control | Table, warning: PlacedWarning) {
    if (!this.isOnView) return;
    confirmWarning(warning);
    this.followedMessage.value = undefined;
    member.dirty = true;
    returnChanged();
    this.settle([SAID_RIGHT]);
    await drawn();
    enter(inputOf(member));
  }

  /**
   * Computes, shows and validates everything that depends on the changed keys. These include the tables whose rows have
   * changed.
   */
  settle(changed: string[] = [], view = currentReturn()) {
    if (this.isOnView) settle(this, changed, view);
  }

  // The methods that leave the page; `leave-page.ts` describes how they differ.
  openPage(page: string, row?: Visit['row'], field?: string) {
    openPageFrom(this, page, row, field);
  }
  leaveBy(event: string, how: Leaving) {
    leaveByButton(this, event, how);
  }
  toMistakes() {
    goToMistakes(this);
  }
  goTo(page: string, how: Leaving, then?: () => void) {
    goToPage(this, page, how, then);
  }
  leave(page: string, how: Leaving, form = this.form) {
    return leavePage(this, page, how, form);
  }
  savedCopy(isConfirmed = false) {
    return savedCopy(this, isConfirmed);
  }
  asSaved() {
    return returnAsSaved(this);
  }

  navigateToComponent(page: string, isValidate: boolean, saveData: boolean, event?: Event) {
    if (isValidate) this.submitted.value = true;
    const { form, _RTEditData, _RTEntityName, _RTIndex, _RTLocalFormData, data } = this;
    const row = [_RTEditData, _RTEntityName, _RTIndex, _RTLocalFormData, data] as const;
    return callReplaceable(
      this.utilService,
      'utillNavigate',
      form,
      page,
      isValidate,
      saveData,
      event,
      ...row,
    );
  }

  /** Opens the page that follows from an answer in the questionnaire. */
  executeRouteEvent(...event: RouteEvent) {
    callReplaceable(this.utilService, 'executeRouteEvent', this.form, ...event);
  }

  /** Shows all messages of a row editor, and focuses the first error. Returns true if there is no error. */
  check(sheet: Sheet) {
    sheet.all.forEach((control) => control.markAsTouched());
    const valid = Object.values(sheet.members).every((member) => member.valid);
    if (!valid) void showFault(sheet.tables, () => sheet.all);
    return valid;
  }

  /** Writes values into the page's controls, as if they had been typed. */
  setValues(values: Record<string, unknown>) {
    batch(() => {
      for (const [key, value] of Object.entries(values)) {
        const control = this.form.controls[key];
        if (control instanceof Control) control.setValue(value);
      }
    });
  }

  markFormGroupTouchedForm() {
    markFormGroupTouchedForm(this.form);
  }
}
