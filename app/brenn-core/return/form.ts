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
  /**
   * Whether the error only asks for more entries. The user may still add them on the same page, so the message can wait
   * until he tries to leave it.
   */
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
   * The message of a check that compares this field with others. `before` lists the compared fields that come earlier
   * on the page.
   */
  readonly concern = signal<(ControlError & { before: Control[] }) | undefined>(undefined);
  /** Why the typed text can't be read as an answer; an empty text while the user may still be typing. */
  #unreadable?: string;
  #former: unknown;
  /** Whether a formula had proposed the value that the user is replacing now. */
  #wasProposed = false;
  #row: Row | undefined;
  /** Whether the field has just been added to the page, so that it starts with its initial value. */
  isFresh = true;
  /** Whether a look-up or a script has filled in the value, and the user has not edited it since. */
  isFilledIn = false;
  /** Null while the page is not shown. */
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
   * Whether the field is left off the page because its conditions do not hold. It then has no value in the return, but
   * its last answer is kept until the field is shown again.
   */
  get notAsked() {
    return this.#notAsked.value;
  }
  set notAsked(notAsked: boolean) {
    this.#notAsked.value = notAsked;
    if (notAsked) this.isFresh = true;
  }
  /** Whether a script has disabled the field, alone or together with its table. Its answer stays in the return. */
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
  get computed() {
    return this.#computed.value;
  }
  set computed(computed: boolean) {
    this.#computed.value = computed;
  }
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

  /** Sets the value on behalf of a look-up or a script. The page then recomputes the figures that depend on it. */
  setValue(value: unknown) {
    this.#former = value;
    this.isFilledIn = true;
    this.#change(value);
  }
  /** Sets the value that the user has typed. From now on the field shows its messages. */
  type(value: unknown) {
    const { isProposed } = this;
    // Typing the same value again changes nothing, unless the value was only proposed: then it becomes the user's own
    // answer.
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
  get isTyped() {
    return !this.isFilledIn && !this.isUnreadable;
  }
  /** The answer before the current edit. When the user leaves the field, the edited answer takes its place. */
  get former() {
    return answer({ value: this.#former, field: this.field });
  }
  markAsLeft() {
    this.#former = this.#value.peek();
  }
  /**
   * After a save, text that can't be read is replaced by the saved answer. Fields with a look-up keep their former
   * answer, since the look-up compares it with the new code when the user leaves the field.
   */
  markAsSaved() {
    if (!this.field.onBlur) this.markAsLeft();
  }
  get isUnreadable() {
    return this.#unreadable !== undefined;
  }
  /**
   * Keeps the former answer because the typed text can't be read. If a reason is given, the field shows it as an error.
   */
  typeUnreadable(reason = '') {
    if (reason) this.#dirty.value = true;
    const former = this.#former;
    // If the former value was proposed by a formula, the field is emptied first, so that the formula proposes the value
    // again. Otherwise the value would count as the user's answer.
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

const noAnswer = ({ kind, computed }: FieldData) =>
  kind === 'choice' && !computed ? 'select' : kind === 'date' ? '' : null;
const initialValue = (field: FieldData) => field.initial ?? noAnswer(field);

/** Whether the field takes input. A check only has messages, and a shown text is derived from another answer. */
export const hasInput = ({ kind }: FieldData) => kind !== 'check' && kind !== 'shown';

export const isFigure = ({ kind }: Pick<FieldData, 'kind'>) => ['amount', 'count', 'rate'].includes(kind);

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
  get touched(): boolean {
    return this.all.some(({ touched }) => touched);
  }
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

/**
 * A table on a page. A row has controls only while it is shown, and only if it is edited in the table itself and not on
 * a page of its own.
 */
export abstract class List {
  abstract readonly rows: Group[];
  abstract readonly value: Row[];
  abstract readonly valid: boolean;
  /** Whether the table is left off the page because its conditions do not hold. */
  abstract notAsked: boolean;
  /** Whether rows were added, deleted or moved. */
  abstract readonly dirty: boolean;
  abstract replace(rows: Row[]): void;
  clear() {
    this.replace([]);
  }
  /** Scripts know `rows` by this name. */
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
  /**
   * Finds the controls of a row by its index in the whole table, since `rows` may have only the rows that are shown.
   */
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
