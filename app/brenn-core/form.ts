import { signal } from '@preact/signals';
import type { FormData, Row } from '../../engine/context';
import type { FieldData } from '../../form/define';
import { returnChanged } from './return-state';

export interface ControlError {
  msg: string;
  isValid: boolean;
}
export interface ControlWarning {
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
  readonly #disabled = signal(false);
  readonly #touched = signal(false);
  readonly #dirty = signal(false);
  readonly #verdict = signal<Verdict>({ errors: null, warnings: null });
  #row: Row | undefined;
  /** The element that shows it, while it is on screen. */
  nativeElement: HTMLElement | null = null;

  constructor(
    readonly field: FieldData,
    private readonly validator: Validator,
    /** Told after every change that is not the page's own. */
    private readonly changed: (control: Control) => void = () => {},
  ) {
    this.#value = signal<unknown>(initialValue(field));
  }

  get value() {
    return this.#value.value;
  }
  /** Out of the page by its conditions: neither judged nor part of the form's value. */
  get disabled() {
    return this.#disabled.value;
  }
  set disabled(disabled: boolean) {
    this.#disabled.value = disabled;
  }
  get touched() {
    return this.#touched.value;
  }
  get dirty() {
    return this.#dirty.value;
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

  /** A change by the user or a script; the page computes what follows from it. */
  setValue(value: unknown) {
    this.#value.value = value;
    returnChanged();
    this.changed(this);
  }
  /** The same by the user's own hand: from now on the control shows its messages. */
  type(value: unknown) {
    this.#dirty.value = true;
    this.setValue(value);
  }
  /** Shows what the return holds. */
  show(value: unknown) {
    this.#value.value = value ?? initialValue(this.field);
  }
  markAsTouched() {
    this.#touched.value = true;
  }
  reset() {
    this.#touched.value = false;
    this.#dirty.value = false;
    this.setValue(initialValue(this.field));
  }
  /** Judges the answer anew; without a row over the one of the last time. */
  updateValueAndValidity(row = this.#row, view?: FormData) {
    this.#row = row;
    const verdict = this.validator(answer(this), row, view);
    const { errors, warnings } = this.#verdict.peek();
    if (errors?.msg !== verdict.errors?.msg || warnings?.warnMsg !== verdict.warnings?.warnMsg)
      this.#verdict.value = verdict;
  }
}

const initialValue = ({ initial, kind }: FieldData) =>
  initial ?? (kind === 'choice' ? 'select' : kind === 'date' ? '' : null);

/** What a control means to the return: a drop-down still at its placeholder and an empty text mean nothing. */
export const answer = ({ value, field }: Control): unknown =>
  value === '' || (field.kind === 'choice' && /^select$/i.test(String(value))) ? null : value;

/** Controls by key: a page's form, or one row that is being edited. */
export class Group {
  constructor(readonly controls: Record<string, Control | List>) {}

  /** All plain controls, those of table rows included. */
  get all(): Control[] {
    return Object.values(this.controls).flatMap((control) =>
      control instanceof List ? control.all : [control],
    );
  }
  get valid(): boolean {
    return this.all.every(({ valid }) => valid);
  }
  get touched(): boolean {
    return this.all.some(({ touched, dirty }) => touched || dirty);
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

/** The rows of a table that are typed on the page itself. */
export class List {
  readonly #rows = signal<Group[]>([]);

  get rows() {
    return this.#rows.value;
  }
  set rows(rows: Group[]) {
    this.#rows.value = rows;
  }
  get all(): Control[] {
    return this.rows.flatMap((row) => row.all);
  }
  get value(): Row[] {
    return this.rows.map((row) => row.value);
  }
  push(row: Group) {
    this.rows = [...this.rows, row];
  }
  removeAt(index: number) {
    this.rows = this.rows.filter((_, i) => i !== index);
  }
  markAsTouched() {
    this.all.forEach((control) => control.markAsTouched());
  }
  updateValueAndValidity() {
    this.all.forEach((control) => control.updateValueAndValidity());
  }
}
