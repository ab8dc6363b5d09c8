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

/** An element that is shown only while its condition holds. */
type Conditional = BlockData | LineData | GridRowData;

/** The controls and tables of the page's body or of a row editor, which are filled in together. */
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
    /** The row that is edited; undefined if the fields belong to the return itself. */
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

  /** The fields of an element that get controls: on a review only those that are validated there. */
  private fieldsOf(element: ElementData): FieldData[] {
    if (this.page.definition.readOnly) return element.is === 'field' && element.judged ? [element] : [];
    if (element.is === 'rows') return this.table(element).figures;
    return element.is === 'field' ? [element] : [];
  }

  get tables() {
    return [...this.lists.values()];
  }
  /** Unlike `controls`, this includes the controls in the rows of tables. */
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

  /** The row to which a field or nested table belongs: the edited row or one around it. */
  holderOf(key: string): Place | undefined {
    let place = this.place;
    while (place && !this.page.keysOf(place.table).has(key)) place = place.around;
    return place;
  }

  /** The input where the user can correct a mistake, if the check shows its message apart from the inputs. */
  mendedAt({ field: { apart, at = [] } }: Control): HTMLElement | null | undefined {
    if (!apart) return undefined;
    const isOpen = (member?: Control | List) =>
      (member instanceof Control || member instanceof Table) && !member.notAsked;
    return inputOf(at.map((key) => this.members[key]).find(isOpen));
  }

  /** The value of a field in the return, also for a field without a control. */
  read(key: string): unknown {
    return recordAt(this.page.view.value, this.holderOf(key))[key];
  }

  /** Evaluates all conditions, and shows or hides the blocks with their controls and tables. */
  adapt(view: FormData) {
    const row = rowView(view, this.place) ?? {};
    const tables = tablesTo(this.place);
    const open = new Set<string>();
    const met = (condition?: Expression) => !condition || holds(condition, view, row, tables);
    /**
     * Some lists are shown only while they have rows. They stay visible while the deletion of the last row can be
     * undone, and after a script has added a row to the hidden list.
     */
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

/** The input of a control, or the button that adds a row to a table. */
export const inputOf = (member?: Control | List) =>
  member instanceof Table
    ? member.element?.querySelector<HTMLElement>('.addDetailsButton')
    : (member as Control | undefined)?.nativeElement;

/** The elements with all elements nested in them. */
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
