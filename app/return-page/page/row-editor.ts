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

/** The editor of one table row. The row is in the working copy while it is edited, so that all totals are updated. */
export class RowEditor {
  readonly sheet: Sheet;
  /** Whether the editor was opened from the list of mistakes. The user is then led back to that list. */
  isMending = false;
  /** Whether the row has unsaved changes from an earlier visit, which the user now continues. */
  readonly isResumed: boolean;
  private readonly before: Row | undefined;
  /** The old values of fields that the editor shows but that are not part of its row. “Cancel” restores them, too. */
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

  /** Whether the user has changed the row or a row nested in it. */
  get dirty(): boolean {
    const { members, tables } = this.sheet;
    return this.isResumed || new Group(members).dirty || tables.some(({ editor }) => editor.peek()?.dirty);
  }

  /**
   * Saves the row if it is valid, or else shows its errors. Once a row is saved, the last deletion in the table can't
   * be undone any more.
   */
  save() {
    const { page, undoable } = this.table;
    if (!page.check(this.sheet)) return false;
    // An open nested row whose list is hidden is not saved with this one; its changes are stored separately.
    for (const { editor } of this.sheet.tables)
      if (isAway(lookUp, editor.peek()?.place)) editor.peek()!.layAside();
    undoable.value = undefined;
    this.table.dirty = true;
    this.close([this.table.name]);
    return true;
  }

  cancel() {
    if (this.table.page.isOnView) this.close(this.putBack());
  }

  /**
   * Restores the old row in the working copy, and stores the user's changes separately, so that he can continue them
   * later. Returns the changed keys.
   */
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
    // Saving or discarding changes from an earlier visit changes the return, even if nothing was typed since.
    if (this.dirty) returnChanged();
  }
}
