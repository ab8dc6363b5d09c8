import { batch, signal } from '@preact/signals';
import type { FormData, OpenRow, Row } from '../../../engine/context';
import { guarded, callReplaceable } from '../../../engine/members';
import { setAsideOrRestore, NOT_ASKED_KEY, type MovedAnswers } from '../../../engine/not-asked';
import { asAnswered, PROPOSALS, proposalsOf } from '../../../engine/proposals';
import { SAID_RIGHT } from '../../../engine/said-right';
import type { ElementData, FieldData, Leaving, PageData, TableData } from '../../../form/define';
import { saveDraft, withoutCountingEdits } from '../../brenn-core/gateway/drafts';
import { navigate, remember, visit, type Visit } from '../../brenn-core/platform/router';
import { confirmPage, restorePages, withdrawPage } from '../../brenn-core/return/confirmed-pages';
import { emptyChapterOf, inReturn, leftOut, type Chapter } from '../../brenn-core/return/contents';
import { answer, Control, Group, type ControlError } from '../../brenn-core/return/form';
import { handOver, isAway, recordAt, rowView, write, type Place } from '../../brenn-core/return/place';
import { callRight, type SaidWarning } from '../../brenn-core/return/said-right';
import {
  currentReturn,
  lookUp,
  opened,
  openRow,
  returnChanged,
  rowsOf,
  state,
  workingCopy,
} from '../../brenn-core/return/return-state';
import {
  arrange,
  followDay,
  hasBrokenRow,
  holds,
  isProposedAnswer,
  judgingOver,
  propose,
} from '../../brenn-core/return/rules';
import { computeView, reconcileReturn, setAsideUnder, ticksOf } from '../../brenn-core/return/schedules';
import { markFormGroupTouchedForm } from '../../brenn-core/return/touching';
import { keepUnsavedRow, takeUnsavedRow } from '../../brenn-core/return/unsaved-rows';
import { formDataService } from '../../brenn-core/services';
import { pageIsLeft, pageCreated } from '../../brenn-core/pages/page-events';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { PageRoutes } from '../../brenn-core/pages/page-routes';
import { asCounted, lastOfAll } from './counted';
import { drawn, enter, firstFault, focusOn, isInField } from './focus';
import { asRowOf, moveRowTo } from './moves';
import { hasNewAnswers } from './new-answers';
import { pageOnView, registerPage } from './page-on-view';
import { allOf, inputOf, Sheet } from './sheet';
import type { Table } from './table';
import { UtilService, type RouteEvent } from './util-service';
import { validatorOf } from './validator';
import { storedText } from './value-text';

/** Answers, conditions and formulas settle in two or three rounds; what goes on for longer runs in a circle. */
const MOST_ROUNDS = 10;
/** The page with the check of the whole return. */
export const MISTAKES = 'error_list_itr7';

/** The buttons that end the work on a page. */
const ENDS = ['save', 'next', 'cancel', 'back'];

/** The page that a script names for an event; where it names none, the routing data do. */
const pageAfter = (page: string, event: string) =>
  guarded('', () => formDataService.readMetaDataByEvent(page, event))() ||
  PageRoutes.prototype.readMetaDataByEvent.call(formDataService, page, event);

/** Where a button leads: back to the page that has opened this one, as it was left, else on in the order of the return. */
export const wayOut = ({ from }: Visit, page: string, event: string): NonNullable<Visit['from']> =>
  from && ENDS.includes(event) ? from : { page: inReturn(pageAfter(page, event), event === 'back') };

/** One page of the return while it is on screen: its form, its working copy and its one way out. */
export class ReturnPage {
  readonly form = new Group({});
  readonly submitted = signal(false);
  /** What somebody is answering: it may not be whole before he leaves its field. */
  readonly answering = signal<Control | undefined>(undefined);
  /** The opening of the return that it belongs to. */
  private readonly of = opened.peek();
  /** The return as it stands after the last change, for views that show values without a control. */
  readonly view = signal<FormData>({});
  readonly utilService = new UtilService(formDataService, this);
  tablesShown = 0;

  /** The row that the page adds or edits; the index is -1 for a new one. */
  readonly _RTEntityName?: string;
  readonly _RTIndex: number = -1;
  readonly _RTEditData: Row = {};
  /** The user goes on with what he had typed into the row of the page before. */
  private readonly isResumed: boolean = false;
  /** The row for which another page has opened this one, to enter it in a list here; -1 for a new one. */
  readonly asksFor?: { table: string; index: number };

  /** The chapter that it belongs to, where the return was without it as the page was opened. */
  readonly leftOut?: Chapter;
  /** What the return held as the page was opened, with what was set aside for its chapter. */
  private readonly before: FormData;

  /** How the user has come here, and with that the way back. */
  readonly visit = visit();
  /** What is to follow once he has left for a page. */
  private onLeaving?: { page: string; then?: () => void };

  /** The user has come for a mistake of the whole return, and goes back to their list. */
  readonly isMending = signal(false);
  /** What another answer to this field or table than its present one, as JSON, would mend: for that he has come. */
  readonly calledFor = signal<
    { field: string; value: string; text: string; warning?: SaidWarning } | undefined
  >(undefined);
  /** What is wrong with an answer that the page does not show as things stand, for which he has come. */
  readonly unshownFault = signal('');

  /** The page's own body. */
  readonly sheet: Sheet;
  /** The page's own body and the open row editors. */
  private sheets: Sheet[] = [];
  private readonly fields: Map<string, FieldData>;
  private readonly keysOfTables: Map<string, Set<string>>;

  constructor(readonly definition: PageData) {
    const { name, rowOf, readOnly } = definition;
    if (!readOnly) this.leftOut = leftOut(name, ticksOf(rowOf));
    this.before = { ...state.formData, ...this.setAside() };
    const tables = Object.values(definition.tables);
    const keysIn = ({ fields, nested }: TableData) => [...fields.map(({ key }) => key), ...nested];
    // The page's own row may go from one of these tables to another.
    const ofRow = definition.rowOf.flatMap((name) => keysIn(definition.tables[name]));
    this.keysOfTables = new Map(
      tables.map((table) => [
        table.name,
        new Set(definition.rowOf.includes(table.name) ? ofRow : keysIn(table)),
      ]),
    );
    const own = allOf(definition.body).filter((element) => element.is === 'field');
    this.fields = new Map(
      [...own, ...tables.flatMap(({ fields }) => fields)].map((field) => [field.key, field]),
    );

    // What an earlier page left in the working copy is not this page's; only the row handed over travels.
    const row = openRow();
    let place: Place | undefined;
    let changed: string[] = [];
    if (row && definition.rowOf.includes(row.RT_EntityName)) {
      const { RT_EntityName: table, RTIndex: index } = row;
      const rows = rowsOf(state.localFormData, table);
      state.localFormData = { ...this.setAside(), [table]: rows, _RT: row };
      place = { table, index: index < 0 ? rows.length - 1 : index };
      this._RTEntityName = table;
      this._RTIndex = index;
      const typed = takeUnsavedRow(place, index < 0);
      this._RTEditData = { ...rows[place.index] };
      this.isResumed = !!typed;
      if (typed) rows[place.index] = typed;
      if (typed || index < 0) changed = [table];
    } else {
      if (row) this.asksFor = { table: row.RT_EntityName, index: row.RTIndex };
      state.localFormData = this.setAside();
    }

    withoutCountingEdits(followDay);
    this.sheet = this.newSheet(definition.body, place);
    pageCreated.announce(this);
    // Rules that ask which row is edited are computed from now on.
    registerPage(this);
    withoutCountingEdits(() => this.openSheet(this.sheet, changed));
  }

  private setAside() {
    const { flag } = this.leftOut ?? {};
    return flag ? setAsideUnder([flag]) : {};
  }
  /**
   * Who enters something in a schedule that is not ticked wants it in the return: it is ticked while there is an answer here
   * that was not set aside. Gives the tick where it has changed.
   */
  private followTick(): string[] {
    const { tick, flag = '' } = this.leftOut ?? {};
    const wasTicked = !!lookUp[flag];
    // A row with which the user goes on is none yet: he has to type into it, or to keep it.
    if (!tick || !(wasTicked || this.form.dirty || this.submitted.peek())) return [];
    const isTicked = hasNewAnswers(this.fields, state.localFormData, this.before);
    if (isTicked === wasTicked) return [];
    write({ [flag]: isTicked || this.before[flag] });
    return [flag];
  }

  /** The working copy of the row that the page adds or edits. */
  get _RTLocalFormData(): Row {
    return recordAt(currentReturn(), this.sheet.place);
  }
  get data(): FormData {
    return { ...currentReturn(), ...rowView(currentReturn(), this.sheet.place) };
  }

  /** Once it or its return has gone, a page writes no more: look-ups and timers end late, over another return. */
  get isOnView() {
    return pageOnView() === this && opened.peek() === this.of;
  }

  /** The row that is being entered: in an editor of the given table, or of any, else on this page itself. */
  openRow(table?: string): OpenRow | undefined {
    const isAsked = (place?: Place) => place && (!table || place.table === table);
    const sheet = this.sheets.findLast(({ place }) => isAsked(place));
    if (!sheet?.place) return undefined;
    const editor = this.tables.map(({ editor }) => editor.peek()).find((editor) => editor?.sheet === sheet);
    const isNew = editor ? editor.isNew : this._RTIndex < 0;
    const { table: name, index } = sheet.place;
    return { table: name, index: isNew ? -1 : index, row: recordAt(lookUp, sheet.place), inPopUp: !!editor };
  }

  keysOf(table: string) {
    return this.keysOfTables.get(table)!;
  }
  get tables() {
    return this.sheets.flatMap((sheet) => sheet.tables);
  }
  private get controls() {
    return this.sheets.flatMap((sheet) => sheet.all);
  }

  newSheet(elements: ElementData[], place?: Place) {
    return new Sheet(this, elements, place);
  }

  newControl(field: FieldData, place?: Place) {
    const control: Control = new Control(
      field,
      validatorOf(field),
      (answer) => this.take(control, answer),
      place,
    );
    return control;
  }

  /** The controls of one table row; without values they begin with what every new one holds. */
  newRow(table: string, values?: Row, place: Place = { table, index: -1 }) {
    const { fields, controls: held = fields } = this.definition.tables[table];
    const controls = held.toSorted(lastOfAll).map((field) => {
      const control = this.newControl(field, place);
      if (values) control.show(values[field.sameAs ?? field.key] ?? null);
      return [field.key, control];
    });
    return new Group(Object.fromEntries(controls), place);
  }

  /** Whether the user has changed anything, or goes on with a row that he had changed. */
  get dirty() {
    return this.isResumed || this.form.dirty || this.tables.some(({ editor }) => editor.peek()?.isResumed);
  }

  /** Whether a row holds more than what every new one begins with. */
  isAnswered(table: string, row: Row) {
    const { fields, nested } = this.definition.tables[table];
    const isInitial = ({ key, initial, computed }: FieldData) =>
      computed || !row[key] || row[key] === initial;
    return !fields.every(isInitial) || nested.some((inner) => rowsOf(row, inner).length > 0);
  }

  /** Fills the page from the working copy, else from the return. */
  loadPageData(changed: string[] = []) {
    const view = currentReturn();
    this.show(view);
    this.settle(changed, view);
  }

  /** From now on these elements count: in the values, the checks and the messages of the page. */
  openSheet(sheet: Sheet, changed: string[]) {
    this.sheets = [...this.sheets, sheet];
    this.countControls();
    this.loadPageData(changed);
  }
  closeSheet(sheet: Sheet, restored: string[]) {
    for (const { editor } of sheet.tables) if (editor.peek()) this.closeSheet(editor.peek()!.sheet, []);
    this.sheets = this.sheets.filter((other) => other !== sheet);
    for (const key of Object.keys(sheet.members)) delete this.form.controls[key];
    this.countControls();
    this.loadPageData(restored);
  }

  /** Scripts know the controls by their positions, wherever they are drawn. */
  private countControls() {
    const members: Group['controls'] = Object.assign({}, ...this.sheets.map(({ members }) => members));
    for (const key of asCounted(members, this.definition.countedFirst)) {
      delete this.form.controls[key];
      this.form.controls[key] = members[key];
    }
  }

  /** The working copy holds an answer from the moment on which it is given. What a control shows is no answer. */
  private take(control: Control, answer: unknown) {
    const { field, place, nativeElement } = control;
    const { key, sameAs = key, computed } = field;
    if (isInField(nativeElement, document.activeElement)) this.answering.value = control;
    const record = recordAt(lookUp, place);
    const owned = control.isTyped && answer !== null ? asAnswered(record, sameAs) : undefined;
    const isOld = !owned && answer === (record[sameAs] ?? null);
    if (!this.isOnView || isOld || computed || isAway(lookUp, place)) return this.settle();
    write({ [key]: answer, [sameAs]: answer, ...owned }, place);
    if (answer === null && isProposedAnswer(sameAs)) decline(sameAs, place);
    this.settle([key, sameAs, ...(answer ? this.replaceBy(key, place) : [])]);
  }

  /** The user has nothing to mend: as it stands, the warning that is told at an answer or a table is not told again. */
  async sayRight(teller: Control | Table, warning: SaidWarning) {
    if (!this.isOnView) return;
    callRight(warning);
    this.calledFor.value = undefined;
    teller.dirty = true;
    returnChanged();
    this.settle([SAID_RIGHT]);
    await drawn();
    enter(inputOf(teller));
  }

  /**
   * Sets aside what an answer takes the place of. It comes back once its block is open again. Where both stood beside each
   * other as the page was opened, they stay so: the answer is only corrected, also by who empties it first.
   */
  private replaceBy(key: string, place?: Place): string[] {
    const before = recordAt(this.before, place);
    const blocks = allOf(this.sheet.elements).filter((element) => {
      if (element.is !== 'block' || !element.replacedBy?.includes(key)) return false;
      const inBlock = allOf(element.elements).flatMap((each) => (each.is === 'field' ? each.key : []));
      return ![element.replacedBy, inBlock].every((keys) => keys.some((key) => before[key]));
    });
    return allOf(blocks).flatMap((element) => {
      const change = element.is === 'field' && setAsideOrRestore(recordAt(lookUp, place), element.key, false);
      if (!change) return [];
      write(change, place);
      return element.key;
    });
  }

  /**
   * Brings the page and the working copy in step after a change: what the conditions close leaves the return, what
   * depends on the change is computed, every value is shown and judged anew. Tables are named when their rows changed.
   */
  settle(changed: string[] = [], view = currentReturn()) {
    if (!this.isOnView) return;
    batch(() => {
      this.tables.forEach((table) => table.refresh());
      for (let round = 0; round < MOST_ROUNDS; round++) {
        for (const sheet of this.sheets) sheet.adapt(view);
        const { setAside, restored } = this.arrangeAnswers(view);
        const keys = [
          ...changed,
          ...setAside,
          ...restored,
          ...this.fillIn(),
          ...this.moveRow(),
          ...this.followTick(),
        ];
        changed = [];
        if (keys.length > 0) {
          compute(view, keys, restored);
          this.tables.forEach((table) => table.refresh());
        }
        this.show(view);
        if (keys.length === 0) break;
      }
      this.judge(view);
      this.view.value = view;
    });
  }

  /** What is not asked now, on whatever page, leaves the return, and comes back when it is asked again. */
  private arrangeAnswers(view: FormData): MovedAnswers {
    const arranged = arrangeReturn(view);
    for (const { place: row, members } of this.sheets)
      for (const [key, member] of Object.entries(row ? members : {})) {
        if (member instanceof Control && member.field.computed) continue;
        const place = member instanceof Control ? member.place : (member as Table).around;
        const change = setAsideOrRestore(recordAt(lookUp, place), key, !member.notAsked);
        if (!change) continue;
        write(change, place);
        arranged[member.notAsked ? 'setAside' : 'restored'].push(key);
      }
    return arranged;
  }

  /** Gives questions that have come onto the page their starting values, and dates and codes the text beside them. */
  private fillIn(): string[] {
    return this.controls.flatMap((control) => {
      const { field, place, notAsked, isFresh } = control;
      const { key, sameAs, initial = null, computed, shownIn } = field;
      const isAsked = !notAsked && !computed && !sameAs;
      if ((!isAsked && !shownIn) || isAway(lookUp, place)) return [];
      if (isAsked) control.isFresh = false;
      const record = recordAt(lookUp, place);
      const value = record[key] ?? (isAsked && isFresh ? initial : null);
      const values = { [key]: value, ...(shownIn && { [shownIn]: storedText(field, value) }) };
      const changed = Object.keys(values).filter((key) => values[key] !== (record[key] ?? null));
      if (changed.length > 0) write(values, place);
      return changed;
    });
  }

  /** Takes the row to the table where its answers want it. An open editor holds on to what is inside the row. */
  private moveRow(): string[] {
    const { place } = this.sheet;
    if (!place || this.sheets.length > 1) return [];
    const { moves } = this.definition;
    const view = currentReturn();
    const move = moves.find(
      ({ from, when }) => from === place.table && holds(when, view, rowView(view, place)!, [from]),
    );
    if (!move) return [];
    const changed = moveRowTo(place, move.to, this.definition);
    if (this.visit.from?.row) this.visit.from.row = { table: place.table, index: place.index };
    // Its fields there open at once, to show the answers that came along.
    this.sheet.adapt(currentReturn());
    return changed;
  }

  private show(view: FormData) {
    for (const control of this.controls) {
      if (isAway(view, control.place)) continue;
      const { key, sameAs = key } = control.field;
      const value = recordAt(view, control.place)[sameAs] ?? null;
      if (!control.notAsked && value !== answer(control)) control.show(value);
    }
  }

  private judge(view: FormData) {
    const rows = new Map<Place | undefined, Row | undefined>();
    judgingOver(view, () => {
      for (const control of this.controls) {
        const { place } = control;
        if (!rows.has(place)) rows.set(place, rowView(view, place));
        control.updateValueAndValidity(rows.get(place), view);
      }
    });
    this.markConcerned();
  }

  /** Marks the answers that a failing check compares; one of them shows its message too. */
  private markConcerned() {
    const concerns = new Map<Control, ControlError & { before: Control[] }>();
    for (const sheet of this.sheets)
      for (const { field, errors } of sheet.controls) {
        if (!field.at || !errors) continue;
        const marked = field.at
          .map((key) => sheet.members[key])
          .filter((member) => member instanceof Control)
          .filter(({ notAsked }) => !notAsked);
        marked.forEach((control, i) => {
          // In a place of its own it speaks once the user goes on: until then nothing is red without a word.
          const told = field.apart ? { ...errors, msg: '', asksForMore: true } : errors;
          if (!concerns.has(control)) concerns.set(control, { ...told, before: marked.slice(0, i) });
        });
      }
    for (const control of this.controls) {
      const concern = concerns.get(control);
      const { msg, before } = control.concern.peek() ?? {};
      if (msg !== concern?.msg || before?.length !== concern?.before.length) control.concern.value = concern;
    }
  }

  /** Opens a page that leads back here, on its own, for a row of a table or for a field. This one is saved as it stands. */
  openPage(page: string, row?: Visit['row'], field?: string) {
    if (!this.isOnView) return;
    const { name } = this.definition;
    const left = { ...this.visit, row };
    // The page of a row has lost it by the time somebody comes back: the way leads to where it was opened.
    const from = this.sheet.place ? wayOut(this.visit, name, 'cancel') : { ...left, page: name };
    // For the browser's "back".
    remember(left);
    this.goTo(page, this.asItStands, () => {
      remember({ from, field });
      if (row) handOver(row.table, row.index);
    });
  }

  /** One of the page's buttons: back to where the page was opened, else to the page that the routing data name. */
  leaveBy(event: string, how: Leaving) {
    if (!this.isOnView) return;
    const { name, leave } = this.definition;
    for (const { field, value } of this.sheet.controls) state.pageData[field.name] = value ?? '';
    const exit = leave.find((exit) => exit.event === event);
    for (const [answer, key] of Object.entries(exit?.decides ?? {}))
      state.pageData[answer] = this.sheet.read(key) ?? '';
    const next = wayOut(this.visit, name, event);
    if (event === 'review') return this.openPage(next.page);
    this.goTo(next.page, how, () => remember(next));
  }

  /** To the list of mistakes, which checks the return anew. */
  toMistakes() {
    // What the user has come to mend counts once it is right, also in a row.
    const isMended = this.isMending.peek() && this.hasOpenRow && this.form.valid;
    this.goTo(MISTAKES, isMended ? 'validated' : this.asItStands);
  }
  /** How the page is left for another that only helps with it. */
  private get asItStands(): Leaving {
    return this.definition.readOnly ? 'unsaved' : 'saved';
  }

  /** Tables whose rows are filled in apart from their list, and may never have been: a file brings them, too. */
  private get rowsElsewhere() {
    return this.sheet.tables.filter(({ notAsked, isTyped }) => !notAsked && !isTyped).map(({ name }) => name);
  }

  private get hasOpenRow() {
    return !!this.sheet.place || this.tables.some(({ editor }) => editor.peek());
  }

  /**
   * The working copy as it is saved. A row into which its user has typed counts once the page is confirmed, unless its list is
   * not asked for; until then it is as it was.
   */
  savedCopy(isConfirmed = false): FormData {
    const open = this.tables.flatMap(({ editor }) => editor.peek() ?? []);
    const editors = isConfirmed ? open.filter(({ place }) => isAway(lookUp, place)) : open;
    const row = isConfirmed || this.isRowOfScript ? undefined : this.sheet.place;
    if (editors.length === 0 && !row) return this.withoutEmptyRow(workingCopy());
    const typed = state.localFormData;
    state.localFormData = { ...typed };
    try {
      const changed = editors.toReversed().flatMap((editor) => editor.layAside());
      if (row) this.layRowAside(row);
      changed.push(...this.followTick());
      const view = currentReturn();
      compute(view, changed, []);
      const { setAside, restored } = arrangeReturn(view);
      compute(view, [...setAside, ...restored], restored);
      return row ? workingCopy() : this.withoutEmptyRow(workingCopy());
    } finally {
      state.localFormData = typed;
    }
  }

  /** The return as it would be if the page were saved now; the live one stays as it is. */
  asSaved(): FormData {
    const copy = this.savedCopy();
    const formData = { ...state.formData, ...copy };
    reconcileReturn(copy, formData);
    return formData;
  }

  /** Whether a script alone has changed the answers of the page's row. They count without anybody who keeps them. */
  private get isRowOfScript() {
    const { place } = this.sheet;
    if (!place || this.dirty) return false;
    const rows = [recordAt(lookUp, place), this._RTEditData] as const;
    return hasNewAnswers(this.fields, ...rows) || hasNewAnswers(this.fields, rows[1], rows[0]);
  }

  private layRowAside(place: Place) {
    const { name } = this.definition;
    const [table, index] = [this._RTEntityName!, this._RTIndex];
    const row = recordAt(lookUp, place);
    const isTyped = this.dirty && (index >= 0 || this.isAnswered(place.table, row));
    // Its answers may have taken it to another table. They do so again.
    const typed = place.table === table ? row : asRowOf(this.definition, row, place.table, table);
    state.localFormData = this.setAside();
    if (isTyped) keepUnsavedRow({ table, index }, index < 0, { page: name, typed });
  }

  /** A new row without an answer is left out. */
  private withoutEmptyRow(copy: FormData): FormData {
    const { place } = this.sheet;
    if (!place || this._RTIndex >= 0 || this.isAnswered(place.table, recordAt(copy, place))) return copy;
    return { ...copy, [place.table]: rowsOf(copy, place.table).slice(0, -1) };
  }

  /** What can't be read is no answer: saved, it would erase the one before. The user is taken there instead. */
  private isHeld() {
    const unreadable = this.controls.find(({ isUnreadable, disabled }) => isUnreadable && !disabled);
    if (unreadable) void focusOn(() => unreadable.nativeElement);
    return !!unreadable;
  }

  /**
   * Takes the user to another page, which is named or given by its path. Scripts may have put their own in the place of
   * what this calls, and let him go later: what is to follow waits for that.
   */
  goTo(page: string, how: Leaving, then?: () => void) {
    if (!this.isOnView) return;
    this.onLeaving = { page, then };
    callReplaceable(this, 'navigateToComponent', page, how === 'validated', how === 'saved', window.event);
  }

  navigateToComponent(page: string, isValidate: boolean, saveData: boolean, event?: Event) {
    if (isValidate) this.submitted.value = true;
    const { form, _RTEditData, _RTEntityName, _RTIndex, _RTLocalFormData, data } = this;
    const row = [_RTEditData, _RTEntityName, _RTIndex, _RTLocalFormData, data] as const;
    return callReplaceable(
      this.utilService,
      'utillNavigate',
      form,
      page,
      isValidate,
      saveData,
      event,
      ...row,
    );
  }

  /** An answer to a question of the questionnaire: what follows from it is shown. */
  executeRouteEvent(...event: RouteEvent) {
    callReplaceable(this.utilService, 'executeRouteEvent', this.form, ...event);
  }

  /** The one way out, at the end of all others. Whoever is kept here is shown why. */
  leave(page: string, how: Leaving, form = this.form): boolean {
    if (!this.isOnView || (how === 'saved' && this.isHeld())) return false;
    const isConfirmed = how === 'validated';
    if (how !== 'unsaved') {
      this.dropUnanswered();
      const { name } = this.definition;
      const isEmpty = !!emptyChapterOf(name);
      // To pass through an empty schedule does not say that there is nothing to enter.
      const isDone = this.form.valid && !hasBrokenRow(this.rowsElsewhere);
      if (!isDone || (isEmpty && this.dirty)) withdrawPage(name);
      else if (isConfirmed && !isEmpty) confirmPage(name);
      else restorePages((page) => page === name);
    }
    if (isConfirmed) {
      this.submitted.value = true;
      // A row with which he went on is kept or gone from now on, though he may have typed nothing since.
      if (this.dirty) this.settle();
      callReplaceable(this.utilService, 'markFormGroupTouchedForm', form);
    }
    if (this.dirty && how !== 'saved') returnChanged();
    pageIsLeft.announce();
    if (isConfirmed && !form.valid) {
      void this.showFault();
      return false;
    }
    // A draft stored meanwhile may hold what the user has just dropped.
    if (how === 'unsaved') void saveDraft();
    else callReplaceable(this.utilService, 'savePage', {}, isConfirmed);
    state.localFormData = {};
    navigate(getPagePath(page));
    if (this.onLeaving?.page === page) this.onLeaving.then?.();
    return true;
  }

  private dropUnanswered() {
    this.tables.forEach((table) => table.dropUnanswered());
  }

  /** Shows all messages of some elements; when one is an error, the user is taken to the first. */
  check(sheet: Sheet) {
    sheet.all.forEach((control) => control.markAsTouched());
    const valid = Object.values(sheet.members).every((member) => member.valid);
    if (!valid) void this.showFault(sheet);
    return valid;
  }

  private async showFault(sheet?: Sheet) {
    const tables = sheet ? sheet.tables : this.tables;
    const controls = () => (sheet ? sheet.all : this.controls);
    const fault = firstFault(controls());
    if (fault) return focusOn(() => fault);
    const table = tables.find((table) => table.faultOutOfView() !== -1);
    table?.parts.reveal(table.faultOutOfView());
    controls().forEach((control) => control.markAsTouched());
    await focusOn(() => firstFault(controls()));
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
    markFormGroupTouchedForm(this.form);
  }
}

/**
 * Emptied, a field stays so until there is something new to propose, also when the return is computed anew. An amount that its
 * user empties holds 0 instead: that is an answer.
 */
function decline(key: string, place?: Place) {
  const view = currentReturn();
  propose(view, [key]);
  write({ [PROPOSALS]: proposalsOf(recordAt(view, place)) }, place);
}

/** Leaves in the return and the working copy only what the return asks for. */
function arrangeReturn(view: FormData): MovedAnswers {
  const arranged = arrange(view);
  const keys = [...arranged.setAside, ...arranged.restored];
  if (keys.length > 0) for (const key of [NOT_ASKED_KEY, PROPOSALS, ...keys]) write({ [key]: view[key] });
  return arranged;
}

/** Takes over the working copy, and computes into both what depends on the changed keys. */
function compute(view: FormData, keys: string[], askedAgain: string[]) {
  Object.assign(view, workingCopy());
  for (const key of computeView(view, keys, askedAgain))
    if (view[key] !== lookUp[key]) write({ [key]: view[key] });
}
