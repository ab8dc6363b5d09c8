import { batch, signal } from '@preact/signals';
import type { FormData, Row } from '../../engine/context';
import type { BlockData, Condition, ElementData, FieldData, PageData } from '../../form/define';
import { answer, Control, Group, List } from '../brenn-core/form';
import type { FormDataService } from '../brenn-core/form-data-service';
import { cValidators, holds, recompute } from '../brenn-core/rules';
import { currentReturn, openRow, rowsOf, state } from '../brenn-core/return-state';
import { navigate } from '../brenn-core/router';
import type { ServiceInvoker } from '../brenn-core/service-invoker';
import { UtilService } from '../brenn-core/util-service';
import { getPagePath } from '../behaviour/routes';

/** The state of one condition on the page, and the fields that depend on it. */
interface Gate {
  block: BlockData;
  open: ReturnType<typeof signal<boolean>>;
  keys: string[];
}

/** One page of the return while it is on screen: its form, its working copy and its one way out. */
export class ReturnPage {
  readonly form: Group;
  readonly submitted = signal(false);
  /** Counts the changes of the working copy, for views that show values without a control. */
  readonly version = signal(0);
  readonly utilService: UtilService;

  /** The row that the page adds or edits; the index is -1 for a new one. */
  readonly _RTEntityName?: string;
  readonly _RTIndex: number = -1;
  readonly _RTEditData: Row = {};
  readonly data: FormData = {};

  private readonly gates: Gate[];
  private readonly rowKeys: Set<string>;

  constructor(
    readonly definition: PageData,
    readonly service: ServiceInvoker,
    readonly formDataService: FormDataService,
  ) {
    this.utilService = new UtilService(formDataService);
    const row = openRow();
    // What an earlier page left in the working copy is not this page's; only the row handed over travels.
    state.localFormData = row
      ? { [row.RT_EntityName]: state.localFormData[row.RT_EntityName], _RT: row }
      : {};
    if (row) {
      this._RTEntityName = row.RT_EntityName;
      this._RTIndex = row.RTIndex;
      this._RTEditData = { ...this.row };
    }
    this.rowKeys = new Set(row ? definition.tables[row.RT_EntityName]?.fields.map(({ key }) => key) : []);
    this.form = new Group(
      Object.fromEntries(
        fieldsOf(definition.body).map((field) => [
          field.key,
          new Control(field, cValidators(field.ruleKey, field.key), (control) => this.changed(control)),
        ]),
      ),
    );
    this.gates = blocksOf(definition.body).map((block) => ({
      block,
      open: signal(true),
      keys: fieldsOf(block.elements).map(({ key }) => key),
    }));
    this.loadPageData();
  }

  /** Fills the page from the working copy, else from the return. */
  loadPageData() {
    batch(() => {
      const view = currentReturn();
      for (const control of this.controls) control.show(this.read(view, control.field));
      this.settle();
    });
  }

  isOpen(block: BlockData) {
    return this.gates.find((gate) => gate.block === block)?.open.value ?? true;
  }

  /** A row of a table that has pages of its own: this page is saved as it stands and the row's page opens. */
  openRowPage(table: string, index: number, page: string) {
    this.utilService.savePage(this.form);
    const rows = rowsOf(state.formData, table).map((row) => structuredClone(row));
    state.localFormData = {
      [table]: index < 0 ? [...rows, {}] : rows,
      _RT: { RT_EntityName: table, RTIndex: index },
    };
    navigate(getPagePath(page));
  }

  deleteRow(table: string, index: number) {
    const rows = rowsOf(currentReturn(), table).filter((_, i) => i !== index);
    state.localFormData[table] = rows;
    this.settle([table]);
  }

  /** One of the page's buttons: the routing data say which page follows. */
  leaveBy(event: string, isValidate: boolean, saveData: boolean) {
    const next = this.formDataService.readMetaDataByEvent(this.definition.name, event);
    this.navigateToComponent(next, isValidate, saveData);
  }

  navigateToComponent(navigatePath: string, isValidate: boolean, saveData: boolean) {
    if (isValidate) this.submitted.value = true;
    return this.utilService.utillNavigate(this.form, getPagePath(navigatePath), isValidate, saveData);
  }

  /** Runs an operation of the gateway on a typed code; it fills the named controls of this page. */
  lookUp(operation: string, text: string, fills: Record<string, string[]>) {
    const run = this.service[operation as keyof ServiceInvoker] as unknown as (
      text: string,
      fills: Record<string, string[]>,
    ) => void;
    run.call(this.service, text, fills);
  }

  /** Writes values into the page's controls, as if they had been typed. */
  setValues(values: Record<string, unknown>) {
    batch(() => {
      for (const [key, value] of Object.entries(values)) {
        const control = this.form.controls[key];
        if (control instanceof Control) control.setValue(value);
      }
    });
  }

  markFormGroupTouchedForm() {
    this.utilService.markFormGroupTouchedForm(this.form);
  }

  private get controls(): Control[] {
    return Object.values(this.form.controls).filter((control) => !(control instanceof List));
  }

  private get row(): Row {
    const rows = rowsOf(state.localFormData, this._RTEntityName!);
    return rows.at(this._RTIndex) ?? {};
  }

  private read(view: FormData, { key }: FieldData) {
    return this.rowKeys.has(key) ? this.row[key] : view[key];
  }

  private changed(control: Control) {
    batch(() => this.settle([], control));
  }

  /**
   * Brings page and working copy in step after a change: what the conditions close counts as empty, what
   * depends on the change is computed, every value is shown and judged anew.
   */
  private settle(changed: string[] = [], typed?: Control) {
    let view = currentReturn();
    for (let again = true; again;) {
      for (const { block, open } of this.gates) open.value = this.opens(block, view);
      const closed = new Set(this.gates.flatMap(({ open, keys }) => (open.peek() ? [] : keys)));
      for (const control of this.controls) {
        control.disabled = closed.has(control.field.key);
        if (control.field.computed) continue;
        const value = control.disabled ? null : answer(control);
        if (value === (this.read(view, control.field) ?? null)) continue;
        this.write(control.field.key, value);
        changed.push(control.field.key);
      }
      again = changed.length > 0;
      const before = currentReturn();
      view = { ...before };
      recompute(view, changed);
      for (const key in view) if (view[key] !== before[key]) state.localFormData[key] = view[key];
      changed = [];
    }
    for (const control of this.controls) {
      if (control !== typed && !control.disabled) control.show(this.read(view, control.field));
      control.updateValueAndValidity(this.rowKeys.has(control.field.key) ? this.row : undefined);
    }
    this.version.value++;
  }

  private opens({ forTable, shownWhen, openWhen }: BlockData, view: FormData) {
    const met = (condition?: Condition) => !condition || holds(condition, view, this.row);
    return (!forTable || forTable === this._RTEntityName) && met(shownWhen) && met(openWhen);
  }

  private write(key: string, value: unknown) {
    if (!this.rowKeys.has(key)) {
      state.localFormData[key] = value;
      return;
    }
    const rows = [...rowsOf(state.localFormData, this._RTEntityName!)];
    const at = this._RTIndex < 0 ? rows.length - 1 : this._RTIndex;
    rows[at] = { ...rows[at], [key]: value };
    state.localFormData[this._RTEntityName!] = rows;
  }
}

const isField = (element: ElementData): element is FieldData => element.is === 'field';

/** Elements and all that stands inside them. */
function allOf(elements: ElementData[]): ElementData[] {
  return elements.flatMap((element) => [
    element,
    ...('elements' in element ? allOf(element.elements) : []),
    ...(element.is === 'grid'
      ? element.rows.flatMap(({ cells }) => cells.filter((cell) => cell !== null))
      : []),
  ]);
}

const fieldsOf = (elements: ElementData[]) => allOf(elements).filter(isField);
const blocksOf = (elements: ElementData[]) => allOf(elements).filter((element) => element.is === 'block');
