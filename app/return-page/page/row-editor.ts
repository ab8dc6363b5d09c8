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
  /** The editor was opened from the list of mistakes, and leads back there. */
  isMending = false;
  /** The row was left unsaved earlier, and the user goes on with what he had typed. */
  readonly isResumed: boolean;
  private readonly before: Row | undefined;
  /** The old values of fields that the editor shows but that are not part of its row. */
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

  /** Saves the row if it is valid, else shows its errors. The last deletion can't be undone after that. */
  save() {
    const { page, undoable } = this.table;
    if (!page.check(this.sheet)) return false;
    // An open nested row is not saved with this one if its list is not asked for now.
    for (const { editor } of this.sheet.tables)
      if (isAway(lookUp, editor.peek()?.place)) editor.peek()!.layAside();
    undoable.value = undefined;
    this.table.dirty = true;
    this.close([this.table.name]);
    return true;
  }

  /** Restores the row as it was, and closes the editor. */
  cancel() {
    if (this.table.page.isOnView) this.close(this.putBack());
  }

  /** Restores the row in the working copy, and stores the typed changes apart. Returns the changed keys. */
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
    // A resumed row is saved or discarded now, which changes the return even if nothing was typed since.
    if (this.dirty) returnChanged();
  }
}
