import { signal, type Signal } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import type {
  BlockData,
  ElementData,
  Expression,
  FieldData,
  GridRowData,
  LineData,
  RowsData,
} from '../../../form/define';
import { Control, type List } from '../../brenn-core/return/form';
import { recordAt, rowView, tablesTo, type Place } from '../../brenn-core/return/place';
import { holds } from '../../brenn-core/return/rules';
import { Notes } from './notes';
import type { ReturnPage } from './return-page';
import { Table } from './table';

/** What stands on the page only while its condition holds. */
type Conditional = BlockData | LineData | GridRowData;

/** Elements that are filled in together over one record: the body of a page, or the editor of a row. */
export class Sheet {
  /** The controls and tables by key, in the order of the elements. */
  readonly members: Record<string, Control | List> = {};
  readonly controls: Control[];
  readonly notes: Notes;
  private readonly conditional = new Map<Conditional, Signal<boolean>>();
  private readonly lists = new Map<RowsData, Table>();

  constructor(
    readonly page: ReturnPage,
    readonly elements: ElementData[],
    /** The row that is filled in; without one the return itself. */
    readonly place?: Place,
  ) {
    this.notes = new Notes(elements);
    for (const element of allOf(elements)) {
      for (const part of conditionalIn(element)) this.conditional.set(part, signal(true));
      if (element.is === 'rows') {
        const table = new Table(page, element, this.holderOf(element.table));
        this.lists.set(element, table);
        this.members[element.table] ??= table;
        for (const inner of element.gathered ?? [])
          this.members[inner] = new Table(page, { ...element, table: inner, within: element.table });
      }
      for (const field of this.fieldsOf(element))
        this.members[field.key] ??= page.newControl(field, this.holderOf(field.key));
    }
    this.controls = Object.values(this.members).filter((member) => member instanceof Control);
  }

  /** What has a control: a field, and the figures of the return below the rows of a table; on a review what is judged there. */
  private fieldsOf(element: ElementData): FieldData[] {
    if (this.page.definition.readOnly) return element.is === 'field' && element.judged ? [element] : [];
    if (element.is === 'rows') return this.table(element).figures;
    return element.is === 'field' ? [element] : [];
  }

  get tables() {
    return [...this.lists.values()];
  }
  /** All controls on view, those of rows that are typed in their list included. */
  get all(): Control[] {
    if (this.lists.size === 0) return this.controls;
    return Object.values(this.members).flatMap((member) => (member instanceof Control ? member : member.all));
  }

  control(key: string) {
    return this.members[key] as Control;
  }
  table(rows: RowsData) {
    return this.lists.get(rows)!;
  }
  isOpen(part: Conditional) {
    return this.conditional.get(part)?.value ?? true;
  }

  /** The innermost row on the way to this sheet that holds a field or nested table. */
  holderOf(key: string): Place | undefined {
    let place = this.place;
    while (place && !this.page.keysOf(place.table).has(key)) place = place.around;
    return place;
  }

  /** Where to mend what a check tells in a place of its own. */
  mendedAt({ field: { apart, at = [] } }: Control): HTMLElement | null | undefined {
    if (!apart) return undefined;
    const isOpen = (member?: Control | List) =>
      (member instanceof Control || member instanceof Table) && !member.notAsked;
    return inputOf(at.map((key) => this.members[key]).find(isOpen));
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
    /** A list that is shown while it has rows stays as long as the last of them can be brought back. */
    const isKeptOpen = (element: ElementData) => {
      const table = element.is === 'rows' && this.table(element);
      return table && (table.isCalled || !!table.undoable.peek());
    };
    const isMet = (part: Conditional) => {
      if (!('is' in part) || part.is === 'line') return met(part.when);
      const { forTable, shownWhen, openWhen, elements } = part;
      const isOpen = (!forTable || forTable === this.place?.table) && met(shownWhen) && met(openWhen);
      return isOpen || elements.some(isKeptOpen);
    };
    const opens = (part: Conditional, around: boolean) => {
      const isOpen = around && isMet(part);
      const shown = this.conditional.get(part);
      if (shown) shown.value = isOpen;
      return isOpen;
    };

    const visit = (elements: ElementData[], isOpen: boolean) => {
      for (const element of elements) {
        if (element.is === 'block' || element.is === 'line') visit(element.elements, opens(element, isOpen));
        else if (element.is === 'grid')
          element.rows.forEach((row) => visit(cellsOf(row), opens(row, isOpen)));
        else if ('elements' in element) visit(element.elements, isOpen);
        else if (isOpen) {
          if (element.is === 'rows') open.add(element.table);
          this.fieldsOf(element).forEach(({ key }) => open.add(key));
        }
      }
    };
    visit(this.elements, true);
    for (const control of this.controls) {
      const { key, computedWhile, required } = control.field;
      control.notAsked = !open.has(key);
      if (computedWhile) control.computed = met(computedWhile);
      if (typeof required === 'string') control.needed = met(required);
    }
    for (const table of this.tables) table.notAsked = !open.has(table.name);
  }
}

/** Where something is answered; for a table, the button that adds a row. */
export const inputOf = (member?: Control | List) =>
  member instanceof Table
    ? member.element?.querySelector<HTMLElement>('.addDetailsButton')
    : (member as Control | undefined)?.nativeElement;

/** Elements and all that stands inside them. */
export function allOf(elements: ElementData[]): ElementData[] {
  return elements.flatMap((element) => [
    element,
    ...('elements' in element ? allOf(element.elements) : []),
    ...(element.is === 'grid' ? element.rows.flatMap(cellsOf) : []),
  ]);
}

const cellsOf = ({ cells }: GridRowData) => cells.filter((cell) => cell !== null);

function conditionalIn(element: ElementData): Conditional[] {
  if (element.is === 'block') return [element];
  if (element.is === 'line') return element.when ? [element] : [];
  return element.is === 'grid' ? element.rows.filter(({ when }) => when) : [];
}
