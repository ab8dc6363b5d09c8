import { callACallbackFunction } from '../../brenn-core/ways/page-hooks';
import { rowsOfTable, setRows } from '../../return-page/page/find';
import { entityOf, inside, setShown, setText, TABLE } from '../elements';

/** A table that a script has brought. Its rows stand in its markup, and what they hold in the return. */
class BroughtTable {
  constructor(private readonly element: Element) {}

  private said(name: string, otherwise: number) {
    return Number(this.element.getAttribute(name) ?? otherwise);
  }
  get rows() {
    return inside(this.element, '.veskselectedelm');
  }
  get isFull() {
    return this.rows.length >= this.said('maxcount', Infinity);
  }

  remove(index: number) {
    const entity = entityOf(this.element);
    setRows(entity, rowsOfTable(entity).toSpliced(index, 1));
    this.rows[index].remove();
    callACallbackFunction(this.element.getAttribute('on_delete'), this.element);
  }

  /** Shows the rows from one position to before another. */
  show(first: number, end: number) {
    if (this.element.hasAttribute('initialempty')) return;
    const [body = this.element] = inside(this.element, '.vesk_table_repeatative tbody');
    Array.from(body.children).forEach((row, i) => setShown(row, i >= first && i < end));
  }

  /** Turns so many pages on, and tells which of how many is shown. */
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

/** The one around an element. */
export function broughtTable(element?: Element | null) {
  const table = element?.closest(TABLE);
  return table ? new BroughtTable(table) : undefined;
}
