import { computed, signal } from '@preact/signals';
import type { Row } from '../../../engine/context';
import { isGiven } from '../../../engine/form-data';
import type { ElementData, FieldData, RowsData } from '../../../form/define';
import { type Group, List } from '../../brenn-core/return/form';
import { currentRows, recordAt, rowsAt, rowView, write, type Place } from '../../brenn-core/return/place';
import { currentReturn, lookUp, returnChanged, rowsOf, state } from '../../brenn-core/return/return-state';
import { holds } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { firstInput, focusOn } from './focus';
import { Pagination } from './pagination';
import type { ReturnPage } from './return-page';
import { RowEditor } from './row-editor';
import { validatorOf } from './validator';

interface Undoable {
  /** A function instead of a string, since the user may switch the language while the text is shown. */
  text: () => string;
  undo: () => void;
}

/** A table on view: its rows, their pagination, and how they are added, edited and deleted. */
export class Table extends List {
  readonly name: string;
  /** Makes the ids of the table's elements unique on the page. */
  readonly number: number;
  readonly fields: FieldData[];
  /** All rows except a new one that is still open in its editor. */
  readonly #entered = signal<Row[]>([]);
  /** The rows that the list shows, with their indexes among all rows. */
  readonly records = computed(() => {
    const all = this.#entered.value.map((row, index) => ({ row, index }));
    const { only } = this.definition;
    return only ? all.filter(({ row }) => holds(only, currentReturn(), row, [this.name])) : all;
  });
  readonly parts: Pagination = new Pagination(
    () => this.records.value.length,
    () => this.page.settle(),
  );
  readonly editor = signal<RowEditor | undefined>(undefined);
  /** The last deletion or import, which the user can undo. */
  readonly undoable = signal<Undoable | undefined>(undefined);
  /** The rows that are ticked for deletion; undefined unless the user is choosing rows. */
  readonly ticked = signal<Place[] | undefined>(undefined);
  /** A text that says what an imported file has to contain. It is shown after the user has downloaded the template. */
  readonly needed = signal<(() => string) | undefined>(undefined);
  readonly #groups = signal<Group[]>([]);
  readonly #notAsked = signal(false);
  dirty = false;
  /** Whether a script has added a row while the list was hidden. The list is then shown. */
  isCalled = false;
  element: HTMLElement | null = null;

  constructor(
    readonly page: ReturnPage,
    readonly definition: RowsData,
    /** The row that contains the table, if it is nested. */
    readonly around?: Place,
  ) {
    super();
    this.name = definition.table;
    this.number = ++page.tablesShown;
    this.fields = page.definition.tables[this.name].fields;
  }

  get entry() {
    return this.definition.entry;
  }
  /**
   * On a review page, the row that contains this nested table. A review shows the nested tables of all rows, so their
   * ids must include the index of the row.
   */
  private get rowOnView() {
    return this.page.definition.readOnly ? this.around : undefined;
  }
  get titleId() {
    return [this.name, this.rowOnView?.index, 'title'].filter((part) => part !== undefined).join('-');
  }
  get labelledBy() {
    const row = this.rowOnView;
    return row ? `${row.table}-title ${row.table}-row-${row.index} ${this.titleId}` : this.titleId;
  }
  get isTyped() {
    return this.entry.by === 'list' && !this.page.definition.readOnly;
  }
  /** Whether the rows are validated here: if they are typed in the list, or if a review names fields to validate. */
  get isJudged() {
    return this.isTyped || !!this.page.definition.tables[this.name].controls;
  }
  get canChange() {
    const { entry, computed } = this.definition;
    return entry.by !== 'none' && !computed && !this.page.definition.readOnly;
  }
  /** Whether the buttons of the table are disabled, because the table is hidden or one of its rows is being edited. */
  get isFixed() {
    return this.notAsked || !!this.editor.value;
  }
  get columns() {
    return this.definition.columns.flatMap((key) => this.fields.find((field) => field.key === key) ?? []);
  }
  /**
   * The fields of the return that are shown below the rows. Column sums are not included, since the return has no
   * fields for them.
   */
  get figures() {
    return this.definition.totals.filter(({ key }) => !this.fields.some((field) => field.key === key));
  }
  /** The highest number of rows. Scripts may have changed the attribute that tells it. */
  get most() {
    return Number(this.element?.getAttribute('maxcount') || (this.definition.most ?? Infinity));
  }
  /** The reason why no row can be added; undefined if a row can be added. */
  get fullBecause() {
    const { most } = this;
    const { full } = this.definition;
    if (this.value.length >= most) return t('The table holds no more than {most} rows.', { most });
    return full && holds(full.when, currentReturn(), {}, []) ? t(full.says) : undefined;
  }
  get isFull() {
    return !!this.fullBecause;
  }

  /** Whether the conditions of the page hide the table. Its rows are kept. */
  get notAsked() {
    return this.#notAsked.value;
  }
  set notAsked(notAsked: boolean) {
    if (notAsked === this.#notAsked.peek()) return;
    this.#notAsked.value = notAsked;
    // The editor of a row may be open in the hidden table. Its errors must not make the page invalid.
    for (const control of this.editor.peek()?.sheet.all ?? []) control.greyed = notAsked;
  }

  get rows() {
    return this.#groups.value;
  }
  get value() {
    const { within } = this.definition;
    // A script may have changed the list on the page.
    if (within && !(this.name in state.localFormData))
      return currentRows(within).flatMap((row) => rowsOf(row, this.name));
    return currentRows(this.name, this.around);
  }
  /** Like `value`, but includes the rows of a hidden table. */
  private get kept() {
    return this.definition.within ? this.value : rowsAt(lookUp, this.placeOf(0));
  }
  override get all() {
    return this.notAsked ? [] : super.all;
  }
  /** The rows without those that were added and are still empty. */
  get answered() {
    return this.value.filter((row) => this.page.isAnswered(this.name, row));
  }
  get valid() {
    return this.all.every(({ valid }) => valid) && this.faultOutOfView() === -1;
  }

  placeOf(index: number): Place {
    return { table: this.name, index, around: this.around };
  }

  /**
   * The index of the first invalid row that has no controls because another part of the list is shown; -1 if there is
   * none.
   */
  faultOutOfView(): number {
    if (!this.isJudged || this.notAsked) return -1;
    const view = currentReturn();
    const around = rowView(view, this.around);
    const { controls = this.fields } = this.page.definition.tables[this.name];
    const judges = controls.map((field) => ({ key: field.sameAs ?? field.key, judge: validatorOf(field) }));
    return this.value.findIndex((row, i) => {
      if (this.at(i)) return false;
      const all = { ...around, ...row };
      return judges.some(({ key, judge }) => judge(row[key] ?? null, all, view).errors);
    });
  }

  /** Whether a required answer is missing in a row of the list. */
  lacks(field: FieldData, index: number): boolean {
    const row = this.value[index];
    if (!this.canChange || this.notAsked || !row || isGiven(row[field.key])) return false;
    const view = currentReturn();
    const all = { ...rowView(view, this.around), ...row };
    return !!validatorOf(field)(row[field.key] ?? null, all, view).errors;
  }

  /** Reads the rows from the working copy, and creates controls for those that are shown. */
  refresh() {
    const rows = this.value;
    this.#entered.value = this.editor.peek()?.isNew ? rows.slice(0, -1) : rows;
    if (!this.isJudged) return;
    const { first } = this.parts;
    const old = this.#groups.peek();
    const groups = this.parts.of(rows).map((row, i) => this.at(first + i) ?? this.controlsOf(first + i, row));
    if (groups.length !== old.length || groups.some((group, i) => group !== old[i]))
      this.#groups.value = groups;
  }

  /** The index of a row among those that the list shows. */
  private inList(index: number) {
    return this.definition.only ? this.records.peek().filter((record) => record.index < index).length : index;
  }
  reveal(index: number) {
    this.parts.reveal(this.inList(index));
  }

  /**
   * The controls of all rows, for scripts. They include rows that are edited in an editor or on a page, and the rows of
   * a hidden table.
   */
  override get controls() {
    return this.kept.map((row, index) => this.at(index) ?? this.controlsOf(index, row));
  }
  private controlsOf(index: number, row: Row) {
    return this.page.newRow(this.name, row, this.placeOf(index));
  }

  /** Adds a row in the list, or opens the editor or page for a new one. */
  add() {
    if (this.isFull) return;
    const { entry } = this;
    if (entry.by === 'pages') return this.page.openPage(entry.add, { table: this.name, index: -1 });
    const index = this.value.length;
    if (entry.by === 'editor') {
      this.openEditor(entry.elements, index, true);
      return this.reveal(index);
    }
    const last = this.value.at(-1);
    if (last && !this.page.isAnswered(this.name, last)) return;
    // Scripts may have replaced this method of the page.
    const { [`add${this.name}Fields`]: grow } = this.page as unknown as Record<string, () => void>;
    try {
      grow();
    } catch (error) {
      console.error(error);
      this.append();
    }
  }

  /** Moves the focus from a row that is typed in the list to the next one, and adds a row after the last. */
  goOn(index = this.value.length - 1) {
    if (index === this.value.length - 1) this.add();
    return this.focusOnRow(Math.min(index + 1, this.value.length - 1));
  }

  /**
   * Adds a row with the initial values of its fields to the list. If a script does this while the list is hidden, the
   * question that shows the list is answered with Yes. A nested list is shown even if there is no such question.
   */
  append(row: Row = {}) {
    const { question } = this.page.definition.tables[this.name];
    if (question && recordAt(lookUp, this.around)[question] !== 'Y' && this.page.isOnView) {
      write({ [question]: 'Y' }, this.around);
      this.page.settle([question]);
    }
    this.isCalled ||= this.notAsked && !!this.around;
    const begun = this.fields.filter(({ initial }) => initial !== undefined);
    const initial = Object.fromEntries(begun.map(({ key, initial }) => [key, initial]));
    this.put([...this.kept, { ...initial, ...row }]);
    this.parts.reveal(this.value.length - 1);
  }

  edit(index: number) {
    const { entry } = this;
    if (entry.by === 'pages') this.page.openPage(entry.edit, { table: this.name, index });
    else if (entry.by === 'editor') this.openEditor(entry.elements, index, false);
    this.reveal(index);
  }

  /** Calls the function that a page script has named in an attribute of the table's element. */
  private hook(name: 'before_add' | 'before_add_callback' | 'on_delete') {
    callACallbackFunction(this.element?.getAttribute(name), this.element);
  }

  private openEditor(elements: ElementData[], index: number, isNew: boolean) {
    if (this.editor.peek() || !this.page.isOnView) return;
    if (isNew) this.hook('before_add');
    const editor = new RowEditor(this, elements, this.placeOf(index), isNew);
    this.editor.value = editor;
    // For a new row or one with unsaved changes, the table counts as changed, so that computed values are there as soon
    // as the editor opens.
    this.page.openSheet(editor.sheet, isNew || editor.isResumed ? [this.name] : []);
    if (isNew) this.hook('before_add_callback');
  }

  remove(index: number, text?: () => string) {
    const rows = this.value;
    const row = rows[index];
    this.closeUp(index);
    this.put(rows.toSpliced(index, 1), text ? { text, undo: () => this.insert(index, row) } : undefined);
    this.hook('on_delete');
  }

  private insert(index: number, row: Row) {
    for (const place of this.places) if (place.index >= index) place.index++;
    this.put(this.value.toSpliced(index, 0, row));
    this.reveal(index);
  }

  /** Updates the indexes of controls, ticks and the open editor after a row was deleted. */
  private closeUp(index: number) {
    this.#groups.value = this.#groups.peek().filter(({ place }) => place!.index !== index);
    this.ticked.value = this.ticked.peek()?.filter((place) => place.index !== index);
    for (const place of this.places) if (place.index > index) place.index--;
  }
  private get places(): Place[] {
    const editor = this.editor.peek();
    const rows = this.#groups.peek().map(({ place }) => place!);
    return [...rows, ...(this.ticked.peek() ?? []), ...(editor ? [editor.place] : [])];
  }

  isTicked(index: number) {
    return !!this.ticked.value?.some((place) => place.index === index);
  }
  tick(index: number, isTicked = true) {
    const others = (this.ticked.peek() ?? []).filter((place) => place.index !== index);
    this.ticked.value = isTicked ? [...others, this.placeOf(index)] : others;
  }
  /** Ticks or unticks all rows, also those on other pages of the table. */
  tickAll(isTicked: boolean) {
    this.ticked.value = isTicked ? this.records.peek().map(({ index }) => this.placeOf(index)) : [];
  }
  removeTicked(text?: () => string) {
    const rows = this.value;
    const gone = [...rows.keys()].filter((index) => this.isTicked(index));
    const kept = rows.filter((_, index) => !gone.includes(index));
    // Undo inserts the deleted rows into the current ones, which may have changed since.
    this.replace(kept, text, () =>
      this.replace(gone.reduce((now, index) => now.toSpliced(index, 0, rows[index]), this.value)),
    );
    this.hook('on_delete');
  }

  replace(rows: Row[], text?: () => string, undo?: () => void) {
    const before = this.value;
    this.#groups.value = [];
    this.ticked.value = undefined;
    this.put(rows, text ? { text, undo: undo ?? (() => this.replace(before)) } : undefined);
  }
  /**
   * Replaces the text beside “Undo” by a general one. After a failed import, a text such as “Rows read: 12” would seem
   * to be about that import.
   */
  ageUndoable() {
    const last = this.undoable.peek();
    if (last) this.undoable.value = { ...last, text: () => t('The last change of the rows') };
  }

  private put(rows: Row[], undoable?: Undoable) {
    if (!this.page.isOnView) return;
    this.dirty = true;
    this.undoable.value = undoable;
    write({ [this.name]: rows }, this.around);
    this.page.settle([this.name]);
    returnChanged();
  }

  focusOnAdd() {
    return this.isFull ? this.focusOnRow(this.value.length - 1) : this.focusOn('.addDetailsButton');
  }
  focusOnUndo() {
    return this.focusOn('.undo');
  }
  /** Focuses the edit button of a row, or its first input if the row is typed in the list. */
  focusOnRow(index: number) {
    const row = () =>
      this.element?.querySelectorAll('.veskselectedelm')[this.inList(index) - this.parts.first];
    return focusOn(() => row()?.querySelector<HTMLElement>('.vesk_repetative_edit') ?? firstInput(row()));
  }
  focusOn(selector: string) {
    return focusOn(() => this.element?.querySelector<HTMLElement>(selector));
  }

  /** Deletes rows that were added but never filled in: they would make the page invalid or get into the return. */
  dropUnanswered() {
    if (this.notAsked) return;
    const editor = this.editor.peek();
    if (editor?.isNew && !this.page.isAnswered(this.name, this.value[editor.place.index])) editor.cancel();
    if (!this.isTyped || !this.dirty) return;
    const { answered } = this;
    if (answered.length < this.value.length) this.replace(answered);
  }
}
