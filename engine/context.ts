import type { RuleMetadata } from './rule-data';

/** The open return, or the page's working copy of it: values by key, tables as lists of rows. */
export type FormData = Record<string, unknown>;

/** One row of a table, keyed like the return itself; a nested table is a list under its own name. */
export type Row = Record<string, unknown>;

/** A row that the user is adding (index -1) or editing. */
export interface OpenRow {
  table: string;
  index: number;
  /** The row object in the working copy of the page. */
  row: Row;
  /**
   * The `_index` of the row, for a table that also shows rows of other tables: there the position does not identify a
   * row.
   */
  id?: string;
  /** Whether the row is edited in a pop-up of its table, and not on a page of its own. */
  inPopUp: boolean;
}

/**
 * What the engine needs to know about the displayed page. In tests, and when the whole return is checked, there is no
 * page, and so no open row.
 */
export interface PageAdapter {
  /** The open row of the given table, or the innermost open row when none is named. */
  openRow(table?: string): OpenRow | undefined;
  /** The rows of a table on the page, which may be nested in the open row. */
  rowsOf(table: string): Row[] | undefined;
  /** The row that contains an element of the page. */
  rowAround(element: Element): Row | undefined;
  /** Writes values into the controls of the page, by control key. */
  setValues(values: Record<string, unknown>): void;
  hasControl(key: string): boolean;
  has(selector: string): boolean;
}

/** All data that the engine's functions read. They get it as an argument and use no global state. */
export interface ReturnContext {
  readonly formData: FormData;
  readonly localFormData: FormData;
  readonly page?: PageAdapter;
  /** Whether formulas may propose a value for an empty field. */
  readonly returnDefaultValue?: boolean;
  readonly device?: { userAgent: string; platform: string };
  /** Rows cached for one computation, by its request id. */
  readonly requestCache?: Record<string, { _array?: Row[] }>;
  /**
   * Caches results that need all rows of a table, such as a count. Each has a name, so that all rules can share it.
   * Only set while a return is validated.
   */
  readonly tableCache?: Map<string, { rows: Row[]; answer: unknown }>;
  /**
   * The rule metadata of the form. `schedules` lists, for each entity, the ticks of the schedules that it belongs to.
   */
  readonly form?: { _fci: RuleMetadata; schedules: Map<string, string[]> };
  now(): Date;
}
