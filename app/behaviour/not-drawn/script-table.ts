import type { Row } from '../../../engine/context';
import type { Place } from '../../brenn-core/return/place';
import { callACallbackFunction, hook } from '../../brenn-core/pages/page-hooks';
import { rowOf, rowsOfTable, setRows } from '../../return-page/page/element-models';
import { entityOf, inside, keyOf, setShown, setText, TABLE } from '../elements';
import { fill } from './filled-tables';

/** A table that a script has added. Its rows are in its markup, and their values in the return. */
class ScriptTable {
  constructor(private readonly element: Element) {}

  get entity() {
    return entityOf(this.element);
  }
  private said(name: string, otherwise: number) {
    return Number(this.element.getAttribute(name) ?? otherwise);
  }
  /** The rows of this table, without those of nested tables. */
  get rows() {
    return inside(this.element, '.veskselectedelm').filter((row) => row.closest(TABLE) === this.element);
  }
  get isFull() {
    return this.rows.length >= this.said('maxcount', Infinity);
  }

  /** The values of a new row, as its markup says. A drop-down has two: its code and its text. */
  get emptyRow(): Row {
    const controls = inside(this.rows[0], '[formcontrolname]');
    return Object.fromEntries(
      controls.flatMap((control) => {
        const [first] = control instanceof HTMLSelectElement ? control.options : [];
        if (!first) return [[keyOf(control), control.getAttribute('default-value') ?? '']];
        const shown = `${entityOf(control)}_${control.getAttribute('disppr')}`;
        return [
          [keyOf(control), first.value],
          [shown, first.text],
        ];
      }),
    );
  }

  placeOf(element: Element): Place | undefined {
    const index = this.rows.findIndex((row) => row.contains(element));
    return index === -1 ? undefined : { table: this.entity, index };
  }

  keep(stays: (index: number) => boolean) {
    setRows(
      this.entity,
      rowsOfTable(this.entity).filter((_, i) => stays(i)),
    );
    this.rows.filter((_, i) => !stays(i)).forEach((row) => row.remove());
    this.refresh();
  }
  remove(...gone: number[]) {
    this.keep((index) => !gone.includes(index));
    if (!this.isFull) setShown(inside(this.element, '.vesk_repetative_add'), true);
    callACallbackFunction(this.element.getAttribute('on_delete'), this.element);
  }
  clear() {
    this.remove(...rowsOfTable(this.entity).keys());
  }

  private get body() {
    return inside(this.element, '.vesk_table_repeatative tbody')[0] ?? this.element;
  }
  /** Renders the rows of the table again from their current values, with the first row of the markup as template. */
  draw() {
    fill(this.body, rowsOfTable(this.entity));
    hook('ngAddHandler', this.entity);
    this.refresh();
  }
  /** Numbers the rows, shows one page of them, and resets the select-all box and the buttons for selected rows. */
  refresh() {
    for (const operation of [
      'updateSerialNo',
      'disableRepAllCheck',
      'disableEnableButtons',
      'updatePaginationInfo',
    ])
      hook(operation, this.element, this.element.id);
  }

  show(first: number, end: number) {
    if (this.element.hasAttribute('initialempty')) return;
    this.rows.forEach((row, i) => setShown(row, i >= first && i < end));
  }

  /**
   * Moves forward by the given number of pages, or back if it is negative. Shows the number of the current page and how
   * many pages there are.
   */
  turn(by: number) {
    const [sizes] = inside(this.element, '.rep-page-select') as HTMLSelectElement[];
    const size = Number(sizes?.value) || this.rows.length || 1;
    const count = Math.ceil(this.rows.length / size) || 1;
    const page = Math.min(Math.max(this.said('current-page', 1) + by, 1), count);
    this.element.setAttribute('current-page', String(page));
    inside(this.element, '.repCurrentPage').forEach((shown) => setText(shown, String(page)));
    inside(this.element, '.maxRepPageCount').forEach((shown) => setText(shown, String(count)));
    this.show((page - 1) * size, page * size);
  }
}

/** The table around an element, if a script has added it. */
export function scriptTable(element?: Element | null) {
  const table = element?.closest(TABLE);
  return table ? new ScriptTable(table) : undefined;
}

/** The row around an element, whether the page or a script has added its table. */
export const placeOf = (element?: Element | null) =>
  rowOf(element) ?? (element ? scriptTable(element)?.placeOf(element) : undefined);
