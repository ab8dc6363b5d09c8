import { computed, signal } from '@preact/signals';
import type { Row } from '../../../engine/context';
import { isGiven } from '../../../engine/form-data';
import type { ElementData, FieldData, RowsData } from '../../../form/define';
import { type Group, List } from '../../brenn-core/return/form';
import { currentRows, recordAt, rowsAt, rowView, write, type Place } from '../../brenn-core/return/place';
import { currentReturn, lookUp, returnChanged, rowsOf } from '../../brenn-core/return/return-state';
import { holds } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { firstInput, focusOn } from './focus';
import { Pagination } from './pagination';
import type { ReturnPage } from './return-page';
import { RowEditor } from './row-editor';
import { validatorOf } from './validator';

interface Undoable {
  /** In the language of the moment. */
  text: () => string;
  undo: () => void;
}

/** A table on view: its rows, the part of them that is shown, and the ways to change them. */
export class Table extends List {
  readonly name: string;
  /** Its number among the tables that the page has shown. */
  readonly number: number;
  readonly fields: FieldData[];
  /** All rows but one that is just being added in an editor. */
  readonly #entered = signal<Row[]>([]);
  /** The rows that the list shows, with their positions among all. */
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
  /** The last deletion or import, for which the user may be sorry. */
  readonly undoable = signal<Undoable | undefined>(undefined);
  /** The rows to be deleted together, while the user is choosing them. */
  readonly ticked = signal<Place[] | undefined>(undefined);
  /** What a file of its rows needs, told once somebody has taken the template. */
  readonly needed = signal<(() => string) | undefined>(undefined);
  readonly #groups = signal<Group[]>([]);
  readonly #notAsked = signal(false);
  dirty = false;
  /** A script has added a row before the list was asked for. */
  isCalled = false;
  element: HTMLElement | null = null;

  constructor(
    readonly page: ReturnPage,
    readonly definition: RowsData,
    /** The row that holds the table, when it is nested. */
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
  /** A review shows the tables inside all rows of another at once: each is named after its row, too. */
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
  /** Whether its rows on view are judged: where they are typed, and in a review that tells which of their answers are. */
  get isJudged() {
    return this.isTyped || !!this.page.definition.tables[this.name].controls;
  }
  /** Whether its rows can be changed on this page at all. */
  get canChange() {
    const { entry, computed } = this.definition;
    return entry.by !== 'none' && !computed && !this.page.definition.readOnly;
  }
  /** Greyed, or busy with one row. */
  get isFixed() {
    return this.notAsked || !!this.editor.value;
  }
  /** The fields that its list shows. */
  get columns() {
    return this.definition.columns.flatMap((key) => this.fields.find((field) => field.key === key) ?? []);
  }
  /** What of the return stands below its rows. What adds up one of its columns is no answer of the return. */
  get figures() {
    return this.definition.totals.filter(({ key }) => !this.fields.some((field) => field.key === key));
  }
  /** Why it takes no other row. */
  get fullBecause() {
    const { most = Infinity, full } = this.definition;
    if (this.value.length >= most) return t('The table holds no more than {most} rows.', { most });
    return full && holds(full.when, currentReturn(), {}, []) ? t(full.says) : undefined;
  }
  get isFull() {
    return !!this.fullBecause;
  }

  /** The conditions of the page leave it out. Its rows stay. */
  get notAsked() {
    return this.#notAsked.value;
  }
  set notAsked(notAsked: boolean) {
    if (notAsked === this.#notAsked.peek()) return;
    this.#notAsked.value = notAsked;
    // A row that is being entered holds nobody back while its list is away.
    for (const control of this.editor.peek()?.sheet.all ?? []) control.greyed = notAsked;
  }

  get rows() {
    return this.#groups.value;
  }
  get value() {
    const { within } = this.definition;
    if (within && !(this.name in lookUp)) return currentRows(within).flatMap((row) => rowsOf(row, this.name));
    return currentRows(this.name, this.around);
  }
  override get all() {
    return this.notAsked ? [] : super.all;
  }
  /** Without rows that were added and hold nothing yet. */
  get answered() {
    return this.value.filter((row) => this.page.isAnswered(this.name, row));
  }
  get valid() {
    return this.all.every(({ valid }) => valid) && this.faultOutOfView() === -1;
  }

  placeOf(index: number): Place {
    return { table: this.name, index, around: this.around };
  }

  /** The position of the first wrong row that has no controls; -1 when there is none. */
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

  /** Whether a row of the list has no answer where it needs one. */
  lacks(field: FieldData, index: number): boolean {
    const row = this.value[index];
    if (!this.canChange || this.notAsked || !row || isGiven(row[field.key])) return false;
    const view = currentReturn();
    const all = { ...rowView(view, this.around), ...row };
    return !!validatorOf(field)(row[field.key] ?? null, all, view).errors;
  }

  /** Takes over the rows as they are now, and gives those on view their controls. */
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

  /** The place of a row in the list. */
  private inList(index: number) {
    return this.definition.only ? this.records.peek().filter((record) => record.index < index).length : index;
  }
  reveal(index: number) {
    this.parts.reveal(this.inList(index));
  }

  /** For scripts, the rows have controls also where they are entered elsewhere, and while their list is not asked for. */
  override get controls() {
    return rowsAt(lookUp, this.placeOf(0)).map((row, index) => this.at(index) ?? this.controlsOf(index, row));
  }
  private controlsOf(index: number, row: Row) {
    return this.page.newRow(this.name, row, this.placeOf(index));
  }

  /** Starts a new row: in the list, in its editor or on its own page. */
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
    // The page's own way to a new row, which scripts may have replaced.
    const { [`add${this.name}Fields`]: grow } = this.page as unknown as Record<string, () => void>;
    try {
      grow();
    } catch (error) {
      console.error(error);
      this.append();
    }
  }

  /** Takes the user from a row that is typed in place to the next one; behind the last it is new. */
  goOn(index = this.value.length - 1) {
    if (index === this.value.length - 1) this.add();
    return this.focusOnRow(Math.min(index + 1, this.value.length - 1));
  }

  /**
   * Adds a row to the list itself. A script does so also before the list is asked for: where a question asks for it, that says
   * Yes; else a list of the row that is being entered comes onto the page at once.
   */
  append(row: Row = {}) {
    const { question } = this.page.definition.tables[this.name];
    if (question && recordAt(lookUp, this.around)[question] !== 'Y' && this.page.isOnView) {
      write({ [question]: 'Y' }, this.around);
      this.page.settle([question]);
    }
    this.isCalled ||= this.notAsked && !!this.around;
    this.put([...rowsAt(lookUp, this.placeOf(0)), row]);
    this.parts.reveal(this.value.length - 1);
  }

  edit(index: number) {
    const { entry } = this;
    if (entry.by === 'pages') this.page.openPage(entry.edit, { table: this.name, index });
    else if (entry.by === 'editor') this.openEditor(entry.elements, index, false);
    this.reveal(index);
  }

  /** Calls the function of a page script that the table's element names for this moment. */
  private hook(name: 'before_add' | 'before_add_callback' | 'on_delete') {
    callACallbackFunction(this.element?.getAttribute(name), this.element);
  }

  private openEditor(elements: ElementData[], index: number, isNew: boolean) {
    if (this.editor.peek() || !this.page.isOnView) return;
    if (isNew) this.hook('before_add');
    const editor = new RowEditor(this, elements, this.placeOf(index), isNew);
    this.editor.value = editor;
    // A new row has what follows from other answers at once, and one that is resumed what follows from its own.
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

  /** The rows behind a deleted one move up, and with them what stands for them on view. */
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
  /** Ticks or unticks all rows, also those on the other pages of a long table. */
  tickAll(isTicked: boolean) {
    this.ticked.value = isTicked ? this.records.peek().map(({ index }) => this.placeOf(index)) : [];
  }
  removeTicked(text?: () => string) {
    const rows = this.value;
    const gone = [...rows.keys()].filter((index) => this.isTicked(index));
    const kept = rows.filter((_, index) => !gone.includes(index));
    // They come back among the others as these are by then.
    this.replace(kept, text, () =>
      this.replace(gone.reduce((now, index) => now.toSpliced(index, 0, rows[index]), this.value)),
    );
    this.hook('on_delete');
  }

  /** Puts other rows in the place of all. */
  replace(rows: Row[], text?: () => string, undo?: () => void) {
    const before = this.value;
    this.#groups.value = [];
    this.ticked.value = undefined;
    this.put(rows, text ? { text, undo: undo ?? (() => this.replace(before)) } : undefined);
  }
  /** Something else was tried since and came to nothing: what can still be undone is no longer told as its outcome. */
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
  /** A row of a list is reached through its edit button, one that is typed in place through its first field. */
  focusOnRow(index: number) {
    const row = () =>
      this.element?.querySelectorAll('.veskselectedelm')[this.inList(index) - this.parts.first];
    return focusOn(() => row()?.querySelector<HTMLElement>('.vesk_repetative_edit') ?? firstInput(row()));
  }
  focusOn(selector: string) {
    return focusOn(() => this.element?.querySelector<HTMLElement>(selector));
  }

  /** Drops rows that were added but never answered, so that they neither hold the page nor reach the return. */
  dropUnanswered() {
    if (this.notAsked) return;
    const editor = this.editor.peek();
    if (editor?.isNew && !this.page.isAnswered(this.name, this.value[editor.place.index])) editor.cancel();
    if (!this.isTyped || !this.dirty) return;
    const { answered } = this;
    if (answered.length < this.value.length) this.replace(answered);
  }
}
