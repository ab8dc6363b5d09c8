import type { Row } from '../../../engine/context';
import type { ElementData } from '../../../form/define';
import { Group } from '../../brenn-core/return/form';
import { currentRows, recordAt, write, type Place } from '../../brenn-core/return/place';
import { currentReturn } from '../../brenn-core/return/return-state';
import type { Sheet } from './sheet';
import type { Table } from './table';

/** The fields of one row while it is added or changed. The row stands in the working copy, so that all sums follow. */
export class RowEditor {
  readonly sheet: Sheet;
  /** The list of mistakes has opened it, and is where its end leads. */
  isMending = false;
  private readonly before: Row | undefined;
  /** What the editor asks beside its row, as it was. */
  private readonly beside: { values: Row; place?: Place }[];

  constructor(
    readonly table: Table,
    elements: ElementData[],
    readonly place: Place,
    readonly isNew: boolean,
  ) {
    const rows = currentRows(table.name, place.around);
    this.before = isNew ? undefined : structuredClone(rows[place.index]);
    if (isNew) write({ [table.name]: [...rows, {}] }, place.around);
    this.sheet = table.page.newSheet(elements, place);
    const view = currentReturn();
    this.beside = this.sheet.controls
      .filter((control) => control.place !== place)
      .map(({ field: { key }, place }) => ({ values: { [key]: recordAt(view, place)[key] }, place }));
  }

  /** Whether the user has changed anything in the row, or in one inside it. */
  get dirty(): boolean {
    const { members, tables } = this.sheet;
    return new Group(members).dirty || tables.some(({ editor }) => editor.peek()?.dirty);
  }

  /** Keeps the row when nothing is wrong in it; else says where. */
  save() {
    const { page } = this.table;
    if (!page.check(this.sheet)) return false;
    this.close();
    return true;
  }

  /** Brings back exactly what was there. */
  cancel() {
    const { name, around } = this.table;
    const rows = currentRows(name, around);
    const { index } = this.place;
    write({ [name]: this.before ? rows.with(index, this.before) : rows.toSpliced(index, 1) }, around);
    for (const { values, place } of this.beside) write(values, place);
    this.close(this.beside.flatMap(({ values }) => Object.keys(values)));
  }

  private close(restored: string[] = []) {
    this.table.editor.value = undefined;
    this.table.dirty = true;
    this.table.page.closeSheet(this.sheet, [this.table.name, ...restored]);
  }
}
