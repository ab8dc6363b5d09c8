import { signal } from '@preact/signals';
import type { FormData, Row } from '../../../engine/context';
import { isPlaceholder } from '../../../engine/form-data';
import { isProposed } from '../../../engine/proposals';
import type { Said } from '../../../engine/said-right';
import type { FieldData } from '../../../form/define';
import { recordAt, type Place } from './place';
import { lookUp, returnChanged } from './return-state';

export interface ControlError {
  msg: string;
  isValid: boolean;
  /** What it asks for may still follow on the page. */
  asksForMore?: boolean;
}
export interface ControlWarning extends Said {
  warnMsg: string;
  isWarning: boolean;
}
export interface Verdict {
  errors: ControlError | null;
  warnings: ControlWarning | null;
}
/** Judges an answer over the return as it is on screen; the caller may hand that over, with the row of a row field. */
export type Validator = (value: unknown, row?: Row, view?: FormData) => Verdict;

/** One answer on a page: its value, whether the user has been there, and what its rules say of it. */
export class Control {
  readonly #value;
  readonly #notAsked = signal(false);
  readonly #greyed = signal(false);
  readonly #computed;
  readonly #needed;
  readonly #touched = signal(false);
  readonly #dirty = signal(false);
  readonly #verdict = signal<Verdict>({ errors: null, warnings: null });
  /** What a check says that concerns this answer among others, and which of them come before it. */
  readonly concern = signal<(ControlError & { before: Control[] }) | undefined>(undefined);
  /** Why what stands in the field is no answer; empty while it may still become one. */
  #unreadable?: string;
  #former: unknown;
  /** The answer that is typed over was none: a formula proposed it. */
  #wasProposed = false;
  #row: Row | undefined;
  /** It has just come onto the page, and begins with its starting value. */
  isFresh = true;
  /** Its value was filled in by a look-up or a script, and nobody has typed over it yet. */
  isFilledIn = false;
  /** The element that shows it, while it is on screen. */
  nativeElement: HTMLElement | null = null;
  /** Makes an answer of what can be read in its field and is none yet, such as a date that is still typed. */
  commit = () => {};

  constructor(
    readonly field: FieldData,
    private readonly validator: Validator,
    /** Told every answer that is not the page's own. */
    private readonly answered: (answer: unknown) => void = () => {},
    /** The row that holds the answer; without one the return itself does. */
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
  /** Out of the page by its conditions: the return holds no answer, and keeps the last one for when it is asked again. */
  get notAsked() {
    return this.#notAsked.value;
  }
  set notAsked(notAsked: boolean) {
    this.#notAsked.value = notAsked;
    if (notAsked) this.isFresh = true;
  }
  /** Out of the page by a script, or with the list of its row: the answer stays as it is. */
  get greyed() {
    return this.#greyed.value;
  }
  set greyed(greyed: boolean) {
    this.#greyed.value = greyed;
  }
  /** Neither judged nor part of the form's value. */
  get disabled() {
    return this.notAsked || this.greyed;
  }
  /** Whether the program fills it in, as things stand. */
  get computed() {
    return this.#computed.value;
  }
  set computed(computed: boolean) {
    this.#computed.value = computed;
  }
  /** Whether the user has to fill it in, as things stand. */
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
  /** As scripts read it. */
  get status() {
    return this.disabled ? 'DISABLED' : this.errors ? 'INVALID' : 'VALID';
  }

  /** A change by the user or a script; the page computes what follows from it. */
  setValue(value: unknown) {
    this.#former = value;
    this.isFilledIn = true;
    this.#change(value);
  }
  /** A change by the user's own hand: from now on the control shows its messages. */
  type(value: unknown) {
    const { isProposed } = this;
    // Typed once more, a proposal is an answer.
    if (value === this.#value.peek() && !this.isUnreadable && !isProposed) return;
    if (this.#value.peek() === this.#former) this.#wasProposed = isProposed;
    this.#dirty.value = true;
    this.isFilledIn = false;
    this.#change(value);
  }
  /** Whether nobody has answered here: a formula gave what the return holds. */
  get isProposed() {
    const { key, sameAs = key } = this.field;
    return isProposed(recordAt(lookUp, this.place), sameAs);
  }
  /** Whether the answer comes from the user's own hand. */
  get isTyped() {
    return !this.isFilledIn && !this.isUnreadable;
  }
  /** The answer that the user types over; once the field is left, it is the one that he has given. */
  get former() {
    return answer({ value: this.#former, field: this.field });
  }
  markAsLeft() {
    this.#former = this.#value.peek();
  }
  /** Once saved, the answer is the one to fall back to; a code only when what follows from it has been looked up. */
  markAsSaved() {
    if (!this.field.onBlur) this.markAsLeft();
  }
  /** What stands in the field is no answer. */
  get isUnreadable() {
    return this.#unreadable !== undefined;
  }
  /** What is typed means nothing: the former answer stays. The control is wrong once there is a reason to tell. */
  typeUnreadable(reason = '') {
    if (reason) this.#dirty.value = true;
    const former = this.#former;
    // Once the field is empty, a formula may propose what it had proposed: then that is still no answer.
    if (this.#wasProposed && this.#value.peek() !== former) this.#change(null);
    this.#change(former, reason);
  }
  #change(value: unknown, unreadable?: string) {
    this.#unreadable = unreadable;
    this.#value.value = value;
    this.answered(answer({ value, field: this.field }));
    returnChanged();
  }
  /** Shows what the return holds. */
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
  /** Until the answer is judged anew, nothing is said of it. */
  clearErrors() {
    this.#verdict.value = { errors: null, warnings: null };
  }
  /** Judges the answer anew; without a row over the one of the last time. */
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

/** Whether there is anything to fill in. A check has only its messages, a shown text follows another answer. */
export const hasInput = ({ kind }: FieldData) => kind !== 'check' && kind !== 'shown';

/** Whether the answer is a number. */
export const isFigure = ({ kind }: Pick<FieldData, 'kind'>) => ['amount', 'count', 'rate'].includes(kind);

/** Whether the answers stand beside each other. */
export const isQuestion = ({ kind }: FieldData) => kind === 'yesNo' || kind === 'oneOf';

/** What a control means to the return: a drop-down still at its placeholder and an empty text mean nothing. */
export const answer = ({ value, field }: Pick<Control, 'value' | 'field'>): unknown =>
  value === '' || (field.kind === 'choice' && isPlaceholder(value)) ? null : value;

/** Controls by key: a page's form, or one row that is typed in its list. */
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
  /** The answers by key, without those that are out of the page. */
  get value(): Row {
    return Object.fromEntries(
      Object.entries(this.controls)
        .filter(([, control]) => control instanceof List || !control.disabled)
        .map(([key, control]) => [key, control instanceof List ? control.value : answer(control)]),
    );
  }
}

/** A table on a page. Its rows have controls where they are typed in the list itself, and only while on view. */
export abstract class List {
  abstract readonly rows: Group[];
  abstract readonly value: Row[];
  abstract readonly valid: boolean;
  /** Not asked for, as things stand. */
  abstract notAsked: boolean;
  /** Rows were added, deleted or moved. */
  abstract readonly dirty: boolean;
  /** Puts other rows in the place of all. */
  abstract replace(rows: Row[]): void;
  clear() {
    this.replace([]);
  }
  /** What scripts call `rows`. */
  get controls() {
    return this.rows;
  }
  /** Empties the rows for a script; they stay. */
  reset() {
    this.replace(this.value.map(() => ({})));
  }
  /** Puts the answers of a script into the rows that are there. */
  patchValue(values: Row[]) {
    this.replace(this.value.map((row, i) => ({ ...row, ...values[i] })));
  }

  get all(): Control[] {
    return this.rows.flatMap((row) => row.all);
  }
  /** The controls of the row at a position of the whole table. */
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
