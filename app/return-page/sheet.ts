import { signal, type Signal } from '@preact/signals';
import type { FormData } from '../../engine/context';
import type { BlockData, ElementData, Expression, RowsData } from '../../form/define';
import { Control, type List } from '../brenn-core/form';
import { recordAt, rowView, tablesTo, type Place } from '../brenn-core/place';
import { holds } from '../brenn-core/rules';
import type { ReturnPage } from './return-page';
import { Table } from './table';

/** Elements that are filled in together over one record: the body of a page, or the editor of a row. */
export class Sheet {
  /** The controls and tables by key, in the order of the elements. */
  readonly members: Record<string, Control | List> = {};
  private readonly blocks = new Map<BlockData, Signal<boolean>>();
  private readonly lists = new Map<RowsData, Table>();

  constructor(
    readonly page: ReturnPage,
    readonly elements: ElementData[],
    /** The row that is filled in; without one the return itself. */
    readonly place?: Place,
  ) {
    for (const element of allOf(elements)) {
      if (element.is === 'block') this.blocks.set(element, signal(true));
      if (element.is === 'rows') {
        const table = new Table(page, element, this.holderOf(element.table));
        this.lists.set(element, table);
        this.members[element.table] ??= table;
      }
      if (element.is === 'field' && !page.definition.readOnly)
        this.members[element.key] ??= page.newControl(element, this.holderOf(element.key));
    }
  }

  get controls() {
    return Object.values(this.members).filter((member) => member instanceof Control);
  }
  get tables() {
    return [...this.lists.values()];
  }
  /** All controls on view, those of rows that are typed in their list included. */
  get all(): Control[] {
    return Object.values(this.members).flatMap((member) => (member instanceof Control ? member : member.all));
  }

  control(key: string) {
    return this.members[key] as Control;
  }
  table(rows: RowsData) {
    return this.lists.get(rows)!;
  }
  isOpen(block: BlockData) {
    return this.blocks.get(block)!.value;
  }

  /** The innermost row on the way to this sheet that holds a field or nested table. */
  holderOf(key: string): Place | undefined {
    let place = this.place;
    while (place && !this.page.keysOf(place.table).has(key)) place = place.around;
    return place;
  }

  /** What the return holds for a field, also for one without a control. */
  read(key: string): unknown {
    return recordAt(this.page.view.value, this.holderOf(key))[key];
  }

  /** Opens and closes the blocks, and with them their controls and tables, as the answers want it. */
  adapt(view: FormData) {
    const row = rowView(view, this.place) ?? {};
    const tables = tablesTo(this.place);
    const open = new Set<string>();
    const met = (condition?: Expression) => !condition || holds(condition, view, row, tables);
    const isMet = ({ forTable, shownWhen, openWhen }: BlockData) =>
      (!forTable || forTable === this.place?.table) && met(shownWhen) && met(openWhen);

    /** A list that is shown while it has rows stays as long as the last of them can be brought back. */
    const isUndoable = (element: ElementData) =>
      element.is === 'rows' && !!this.table(element).undoable.peek();

    const visit = (elements: ElementData[], isOpen: boolean) => {
      for (const element of elements) {
        if (element.is === 'block') {
          const opens = isOpen && (isMet(element) || element.elements.some(isUndoable));
          this.blocks.get(element)!.value = opens;
          visit(element.elements, opens);
        } else if ('elements' in element)
          visit(element.elements, isOpen && (element.is !== 'line' || met(element.when)));
        else if (element.is === 'grid') {
          for (const { cells, when } of element.rows)
            if (isOpen && met(when)) cells.forEach((cell) => cell && open.add(cell.key));
        } else if (isOpen) keysIn(element).forEach((key) => open.add(key));
      }
    };
    visit(this.elements, true);
    for (const control of this.controls) {
      const { key, computedWhile, required } = control.field;
      control.closed = !open.has(key);
      if (computedWhile) control.computed = met(computedWhile);
      if (typeof required === 'string') control.needed = met(required);
    }
    for (const table of this.tables) table.closed = !open.has(table.name);
  }
}

/** Elements and all that stands inside them. */
export function allOf(elements: ElementData[]): ElementData[] {
  return elements.flatMap((element) => [
    element,
    ...('elements' in element ? allOf(element.elements) : []),
    ...(element.is === 'grid' ? cellsOf(element) : []),
  ]);
}

const cellsOf = ({ rows }: Extract<ElementData, { is: 'grid' }>) =>
  rows.flatMap(({ cells }) => cells.filter((cell) => cell !== null));

function keysIn(element: ElementData): string[] {
  if (element.is === 'field') return [element.key];
  return element.is === 'rows' ? [element.table] : [];
}
