import type { Row } from '../../../engine/context';
import { copyOf } from '../../../engine/form-data';
import type { ElementData } from '../../../form/define';
import { Group } from '../../brenn-core/return/form';
import {
  currentRows,
  isAway,
  recordAt,
  rowsAt,
  write,
  writeRows,
  type Place,
} from '../../brenn-core/return/place';
import { currentReturn, lookUp, returnChanged } from '../../brenn-core/return/return-state';
import { keepUnsavedRow, takeUnsavedRow } from '../../brenn-core/return/unsaved-rows';
import type { Sheet } from './sheet';
import type { Table } from './table';

/** The fields of one row while it is added or changed. The row stands in the working copy, so that all sums follow. */
export class RowEditor {
  readonly sheet: Sheet;
  /** The list of mistakes has opened it, and is where its end leads. */
  isMending = false;
  /** The user goes on with what he had typed into it before. */
  readonly isResumed: boolean;
  private readonly before: Row | undefined;
  /** What the editor asks beside its row, as it was. */
  private readonly beside: { values: Row; place?: Place }[];

  constructor(
    readonly table: Table,
    elements: ElementData[],
    readonly place: Place,
    readonly isNew: boolean,
  ) {
    const typed = takeUnsavedRow(place, isNew);
    this.isResumed = !!typed;
    const rows = currentRows(table.name, place.around);
    this.before = isNew ? undefined : copyOf(rows[place.index]);
    if (isNew || typed) write({ [table.name]: rows.toSpliced(place.index, 1, typed ?? {}) }, place.around);
    this.sheet = table.page.newSheet(elements, place);
    const view = currentReturn();
    this.beside = this.sheet.controls
      .filter((control) => control.place !== place)
      .map(({ field: { key }, place }) => ({ values: { [key]: recordAt(view, place)[key] }, place }));
  }

  /** Whether the user has changed anything in the row, or in one inside it. */
  get dirty(): boolean {
    const { members, tables } = this.sheet;
    return this.isResumed || new Group(members).dirty || tables.some(({ editor }) => editor.peek()?.dirty);
  }

  /** Keeps the row when nothing is wrong in it; else says where. What was done to the table before is settled then. */
  save() {
    const { page, undoable } = this.table;
    if (!page.check(this.sheet)) return false;
    // A row inside it whose list is not asked for now is not kept with it.
    for (const { editor } of this.sheet.tables)
      if (isAway(lookUp, editor.peek()?.place)) editor.peek()!.layAside();
    undoable.value = undefined;
    this.table.dirty = true;
    this.close([this.table.name]);
    return true;
  }

  /** Brings back exactly what was there. */
  cancel() {
    if (this.table.page.isOnView) this.close(this.putBack());
  }

  /** Brings back what was there in the working copy alone, and lays aside what was typed. Returns the changed keys. */
  layAside() {
    const { page, name } = this.table;
    const typed = recordAt(lookUp, this.place);
    const isTyped = this.dirty && (!this.isNew || page.isAnswered(name, typed));
    const changed = this.putBack();
    if (isTyped) keepUnsavedRow(this.place, this.isNew, { page: page.definition.name, typed });
    return changed;
  }

  private putBack(): string[] {
    const { place, before } = this;
    const rows = rowsAt(lookUp, place);
    writeRows(before ? rows.with(place.index, before) : rows.toSpliced(place.index, 1), place);
    for (const { values, place } of this.beside) write(values, place);
    return [this.table.name, ...this.beside.flatMap(({ values }) => Object.keys(values))];
  }

  private close(changed: string[]) {
    this.table.editor.value = undefined;
    this.table.page.closeSheet(this.sheet, changed);
    // What he went on with is kept or gone from now on, though he may have typed nothing since; so is the tick that came with it.
    if (this.dirty) returnChanged();
  }
}
