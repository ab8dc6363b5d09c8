import type { RuleMetadata } from './rule-data';

/** The open return, or the page's working copy of it: values by key, tables as lists of rows. */
export type FormData = Record<string, unknown>;

/** One row of a table, keyed like the return itself; a nested table is a list under its own name. */
export type Row = Record<string, unknown>;

/** A row that the user is adding (index -1) or editing. */
export interface OpenRow {
  table: string;
  index: number;
  /** The row itself, where the working copy holds it. */
  row: Row;
  /** The row's own `_index`, in a table that also shows rows of other tables. */
  id?: string;
  /** The row is edited in a pop-up of its table, not on a page of its own. */
  inPopUp: boolean;
}

/** What the engine asks of the page on screen. Without a page (a test, a whole-return check) nothing is open. */
export interface PageAdapter {
  /** The open row of the given table, or the innermost open row when none is named. */
  openRow(table?: string): OpenRow | undefined;
  /** Writes values into the controls of the page, by control key. */
  setValues(values: Record<string, unknown>): void;
  hasControl(key: string): boolean;
  has(selector: string): boolean;
}

/** Everything that the engine's functions read. They are handed it and look for nothing elsewhere. */
export interface ReturnContext {
  readonly formData: FormData;
  readonly localFormData: FormData;
  readonly page?: PageAdapter;
  /** Set while formulas may propose a value for an empty field. */
  readonly returnDefaultValue?: boolean;
  /** What the browser says of itself. */
  readonly device?: { userAgent: string; platform: string };
  /** Rows held ready for one computation, by its request id. */
  readonly requestCache?: Record<string, { _array?: Row[] }>;
  /** While a return is judged: what was found out about all rows of a table, by the name of the question. */
  readonly tableCache?: Map<string, { rows: Row[]; answer: unknown }>;
  /** What is known of the form: its fields, and the ticks of the schedules that each entity belongs to. */
  readonly form?: { _fci: RuleMetadata; schedules: Map<string, string[]> };
  now(): Date;
}
