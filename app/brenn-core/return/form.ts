import { signal } from '@preact/signals';
import type { FormData, Row } from '../../../engine/context';
import { isPlaceholder } from '../../../engine/form-data';
import { isProposed } from '../../../engine/proposals';
import type { WarningStatus } from '../../../engine/said-right';
import type { FieldData } from '../../../form/define';
import { recordAt, type Place } from './place';
import { lookUp, returnChanged } from './return-state';

export interface ControlError {
  msg: string;
  isValid: boolean;
  /** The missing entry may still follow on the same page, so the message can wait. */
  asksForMore?: boolean;
}
export interface ControlWarning extends WarningStatus {
  warnMsg: string;
  isWarning: boolean;
}
export interface Verdict {
  errors: ControlError | null;
  warnings: ControlWarning | null;
}
/**
 * Validates an answer against the return as it is on screen. The caller may pass that return as `view`, and the row if
 * the field is in a table.
 */
export type Validator = (value: unknown, row?: Row, view?: FormData) => Verdict;

/** The form control of one field: its value, whether the user has visited it, and the result of its rules. */
export class Control {
  readonly #value;
  readonly #notAsked = signal(false);
  readonly #greyed = signal(false);
  readonly #computed;
  readonly #needed;
  readonly #touched = signal(false);
  readonly #dirty = signal(false);
  readonly #verdict = signal<Verdict>({ errors: null, warnings: null });
  /**
   * The message of a check that involves several fields, and the other fields among them that come first on the page.
   */
  readonly concern = signal<(ControlError & { before: Control[] }) | undefined>(undefined);
  /** Why the typed text can't be read as an answer; an empty text while the user may still be typing. */
  #unreadable?: string;
  #former: unknown;
  /** Whether the value that the user types over was proposed by a formula. */
  #wasProposed = false;
  #row: Row | undefined;
  /** The field has just become part of the page and starts with its initial value. */
  isFresh = true;
  /** The value was filled in by a look-up or a script, and the user has not edited it since. */
  isFilledIn = false;
  /** The HTML element of the field while the page is shown. */
  nativeElement: HTMLElement | null = null;
  /**
   * Commits typed text that is readable but not yet taken over, such as a date that is still being typed. Set by the
   * input component.
   */
  commit = () => {};

  constructor(
    readonly field: FieldData,
    private readonly validator: Validator,
    /** Called with every new answer except those that the page itself computes. */
    private readonly answered: (answer: unknown) => void = () => {},
    /** The table row that holds the answer; undefined if the answer is in the return itself. */
    readonly place?: Place,
  ) {
    this.#former = initialValue(field);
    this.#value = signal(this.#former);
    this.#computed = signal(field.computed === true);
    this.#needed = signal(field.required === true && !field.computed);
  }

  get value() {
    return this.notAsked ? noAnswer(this.field) : this.#value.value;
  }
  /**
   * The conditions of the field exclude it from the page. It has no value in the return; the last answer is kept until
   * the field is shown again.
   */
  get notAsked() {
    return this.#notAsked.value;
  }
  set notAsked(notAsked: boolean) {
    this.#notAsked.value = notAsked;
    if (notAsked) this.isFresh = true;
  }
  /** Disabled by a script or together with its table; the answer stays in the return. */
  get greyed() {
    return this.#greyed.value;
  }
  set greyed(greyed: boolean) {
    this.#greyed.value = greyed;
  }
  /** A disabled field is not validated and not part of the form's value. */
  get disabled() {
    return this.notAsked || this.greyed;
  }
  /** Whether the program computes the value at present. */
  get computed() {
    return this.#computed.value;
  }
  set computed(computed: boolean) {
    this.#computed.value = computed;
  }
  /** Whether the field is required at present. */
  get needed() {
    return this.#needed.value;
  }
  set needed(needed: boolean) {
    this.#needed.value = needed;
  }
  get touched() {
    return this.#touched.value;
  }
  get dirty() {
    return this.#dirty.value;
  }
  set dirty(isDirty: boolean) {
    this.#dirty.value = isDirty;
  }
  get errors() {
    return this.#verdict.value.errors;
  }
  get warnings() {
    return this.#verdict.value.warnings;
  }
  get valid() {
    return this.disabled || !this.errors;
  }
  /** The state of the control under the names that scripts use. */
  get status() {
    return this.disabled ? 'DISABLED' : this.errors ? 'INVALID' : 'VALID';
  }

  /** Sets the value for a look-up or a script. The page then recomputes what depends on it. */
  setValue(value: unknown) {
    this.#former = value;
    this.isFilledIn = true;
    this.#change(value);
  }
  /** Sets the value that the user has typed. From now on the field shows its messages. */
  type(value: unknown) {
    const { isProposed } = this;
    // Typing the proposed value again turns the proposal into an answer.
    if (value === this.#value.peek() && !this.isUnreadable && !isProposed) return;
    if (this.#value.peek() === this.#former) this.#wasProposed = isProposed;
    this.#dirty.value = true;
    this.isFilledIn = false;
    this.#change(value);
  }
  /** Whether the value was proposed by a formula and not entered by the user. */
  get isProposed() {
    const { key, sameAs = key } = this.field;
    return isProposed(recordAt(lookUp, this.place), sameAs);
  }
  /** Whether the user has typed this answer. */
  get isTyped() {
    return !this.isFilledIn && !this.isUnreadable;
  }
  /** The answer before the current edit; once the field is left, it is the current one. */
  get former() {
    return answer({ value: this.#former, field: this.field });
  }
  markAsLeft() {
    this.#former = this.#value.peek();
  }
  /**
   * After a save, unreadable input falls back to the saved answer. A code with a look-up is left out: the look-up runs
   * only when the field is left and needs the former code.
   */
  markAsSaved() {
    if (!this.field.onBlur) this.markAsLeft();
  }
  /** Whether the typed text can't be read as an answer. */
  get isUnreadable() {
    return this.#unreadable !== undefined;
  }
  /** Keeps the former answer because the typed text can't be read. With a reason the field shows it as an error. */
  typeUnreadable(reason = '') {
    if (reason) this.#dirty.value = true;
    const former = this.#former;
    // If the former value was a proposal, the field is emptied first so that the formula proposes it again; otherwise
    // it would count as an answer.
    if (this.#wasProposed && this.#value.peek() !== former) this.#change(null);
    this.#change(former, reason);
  }
  #change(value: unknown, unreadable?: string) {
    this.#unreadable = unreadable;
    this.#value.value = value;
    this.answered(answer({ value, field: this.field }));
    returnChanged();
  }
  /** Displays a value from the return without marking it as a change. */
  show(value: unknown) {
    if (value !== null) this.#unreadable = undefined;
    this.#value.value = this.#former = value ?? noAnswer(this.field);
  }
  markAsTouched() {
    this.#touched.value = true;
  }
  reset() {
    this.#touched.value = false;
    this.#dirty.value = false;
    this.setValue(initialValue(this.field));
  }
  /** Removes the messages until the next validation. */
  clearErrors() {
    this.#verdict.value = { errors: null, warnings: null };
  }
  /** Validates the answer. Without a row, the row of the last validation is used. */
  updateValueAndValidity(row = this.#row, view?: FormData) {
    this.#row = row;
    const verdict = this.#unreadable
      ? { errors: { msg: this.#unreadable, isValid: true }, warnings: null }
      : this.validator(answer(this), row, view);
    const textsOf = ({ errors, warnings }: Verdict) =>
      [errors?.msg, warnings?.print, warnings?.isRight].join('\n');
    if (textsOf(verdict) !== textsOf(this.#verdict.peek())) this.#verdict.value = verdict;
  }
}

const noAnswer = ({ kind }: FieldData) => (kind === 'choice' ? 'select' : kind === 'date' ? '' : null);
const initialValue = (field: FieldData) => field.initial ?? noAnswer(field);

/** Whether the field takes input. A check only has messages, and a shown text is derived from another answer. */
export const hasInput = ({ kind }: FieldData) => kind !== 'check' && kind !== 'shown';

/** Whether the answer is a number. */
export const isFigure = ({ kind }: Pick<FieldData, 'kind'>) => ['amount', 'count', 'rate'].includes(kind);

/** Whether the field is a question with radio buttons. */
export const isQuestion = ({ kind }: FieldData) => kind === 'yesNo' || kind === 'oneOf';

/** The answer as the return stores it: null for an empty text or a drop-down without a choice. */
export const answer = ({ value, field }: Pick<Control, 'value' | 'field'>): unknown =>
  value === '' || (field.kind === 'choice' && isPlaceholder(value)) ? null : value;

/** The controls of a page or of one table row, by key. */
export class Group {
  constructor(
    readonly controls: Record<string, Control | List>,
    readonly place?: Place,
  ) {}

  /** All plain controls, those of table rows included. */
  get all(): Control[] {
    return Object.values(this.controls).flatMap((control) =>
      control instanceof List ? control.all : [control],
    );
  }
  get valid(): boolean {
    return Object.values(this.controls).every(({ valid }) => valid);
  }
  /** Whether the user has been at any field. */
  get touched(): boolean {
    return this.all.some(({ touched }) => touched);
  }
  /** Whether the user has changed anything. */
  get dirty(): boolean {
    return [...Object.values(this.controls), ...this.all].some(({ dirty }) => dirty);
  }
  /** The answers by key, without those of disabled fields. */
  get value(): Row {
    return Object.fromEntries(
      Object.entries(this.controls)
        .filter(([, control]) => control instanceof List || !control.disabled)
        .map(([key, control]) => [key, control instanceof List ? control.value : answer(control)]),
    );
  }
}

/** A table on a page. Only rows that are edited in the list itself and are shown at present have controls. */
export abstract class List {
  abstract readonly rows: Group[];
  abstract readonly value: Row[];
  abstract readonly valid: boolean;
  /** The conditions of the table exclude it from the page at present. */
  abstract notAsked: boolean;
  /** Rows were added, deleted or moved. */
  abstract readonly dirty: boolean;
  /** Replaces all rows. */
  abstract replace(rows: Row[]): void;
  clear() {
    this.replace([]);
  }
  /** The name under which scripts know `rows`. */
  get controls() {
    return this.rows;
  }
  /** Clears the values of all rows but keeps the rows; scripts call this. */
  reset() {
    this.replace(this.value.map(() => ({})));
  }
  /** Merges the given values into the existing rows; scripts call this. */
  patchValue(values: Row[]) {
    this.replace(this.value.map((row, i) => ({ ...row, ...values[i] })));
  }

  get all(): Control[] {
    return this.rows.flatMap((row) => row.all);
  }
  /** The controls of the row with the given index in the whole table, of which only some rows may be shown. */
  at(index: number) {
    return this.rows.find(({ place }) => place!.index === index);
  }
  markAsTouched() {
    this.all.forEach((control) => control.markAsTouched());
  }
  updateValueAndValidity() {
    this.all.forEach((control) => control.updateValueAndValidity());
  }
}
