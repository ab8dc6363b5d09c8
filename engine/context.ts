/** The open return, or the page's working copy of it: values by key, tables as lists of rows. */
export type FormData = Record<string, unknown>;

/** One row of a table, keyed like the return itself; a nested table is a list under its own name. */
export type Row = Record<string, unknown>;

/** What the engine asks of the page on screen. Without a page (a test, a whole-return check) nothing is open. */
export interface PageAdapter {
  /** Position of the row that is being edited in the given table, or in any when none is named; -1 when none is. */
  openRowIndex(table?: string): number;
  /** Writes values into the controls of the page, by control key. */
  setValues(values: Record<string, unknown>): void;
}

/** Everything that the engine's functions read. They are handed it and look for nothing elsewhere. */
export interface ReturnContext {
  readonly formData: FormData;
  readonly localFormData: FormData;
  readonly page?: PageAdapter;
  now(): Date;
}
