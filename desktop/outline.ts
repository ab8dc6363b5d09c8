export type Text = readonly [english: string, hindi: string];

export interface Value {
  key: string;
  label: Text;
  type: 'text' | 'amount' | 'date' | 'choice' | 'yesNo' | 'tick' | 'private';
  options?: Record<string, Text>;
}

export interface Table {
  kind: 'table';
  key: string;
  label: Text;
  columns: Value[];
  /** Totals below the table: sums of its columns, or fields of the return that are computed from the rows. */
  totals?: (Value & { isColumn: boolean })[];
  nested?: Table[];
}

/** The properties that the lines of a grid and those of a computation have in common. */
export interface Line {
  number?: string;
  label: Text;
  sign?: 'add' | 'less';
  sum?: 'above' | 'subtotal' | 'total';
  /** The schedule from which the amount is taken. It is printed beside the label. */
  source?: Text;
  /** Whether the line is printed only if it has an amount, because it concerns only some taxpayers. */
  ifAnswered?: boolean;
}

export interface Grid {
  kind: 'grid';
  columns: Text[];
  rows: (Line & { keys: (string | null)[] })[];
}

/** A computation, line by line. A line without a key is a heading. */
export interface Statement {
  kind: 'statement';
  lines: (Line & Partial<Value> & { depth?: number; inner?: boolean; ofInner?: boolean })[];
}

export interface Group {
  label: Text;
  items: Item[];
  /** Whether the group is printed only if it has an amount other than 0, because it concerns only some taxpayers. */
  ifAnswered?: boolean;
  /** Whether the group is printed in full even if all amounts are 0, because formulas elsewhere refer to its lines. */
  isWhole?: boolean;
  /** The key of the tick that adds this schedule to the return. */
  flag?: string | null;
  /** The keys of fields that belong to this group, but are printed elsewhere. */
  elsewhere?: string[];
  /**
   * Whether some amounts of this group are printed elsewhere. If the remaining ones are all 0, the group must not be
   * printed as "Nil".
   */
  isRest?: boolean;
}

export type Item =
  | ({ kind: 'group' } & Group)
  | { kind: 'note'; text: Text }
  | ({ kind: 'field' } & Value)
  | Table
  | Grid
  | Statement;

/** The structure of the printed return: its parts and fields in their order, and the content of each review page. */
export interface Outline {
  title: Text;
  /** The summary of the result, printed under the title. */
  inShort?: Group;
  parts: Group[];
  /**
   * The schedules by their English name, such as "Schedule VDA", each with the key of the tick that adds it to the
   * return.
   */
  flags: Record<string, string>;
  reviews?: Record<string, Group>;
}

export type FormData = Record<string, unknown>;

const unanswered: unknown[] = [undefined, null, '', false, 'false', 'select', 'Select'];
export const isAnswered = (value: unknown) => !unanswered.includes(value);

/** All answers to an item, including every row of its tables. */
export function answersOf(item: Item, data: FormData): unknown[] {
  switch (item.kind) {
    case 'group':
      return item.items.flatMap((item) => answersOf(item, data));
    case 'note':
      return [];
    case 'field':
      return [data[item.key]].filter(isAnswered);
    case 'table':
      return rowsOf(data[item.key]).flatMap((row) => [
        ...item.columns.map(({ key }) => row[key]).filter(isAnswered),
        ...(item.nested ?? []).flatMap((inner) => answersOf(inner, row)),
      ]);
    case 'statement':
      return item.lines.flatMap(({ key }) => (key ? [data[key]].filter(isAnswered) : []));
    case 'grid':
      return item.rows.flatMap(({ keys }) => keys.map((key) => key && data[key]).filter(isAnswered));
  }
}

export const isZero = (value: unknown) => Number(value) === 0;

export function rowsOf(value: unknown): FormData[] {
  return Array.isArray(value)
    ? value.filter((row) => row && typeof row === 'object' && Object.values(row).some(isAnswered))
    : [];
}

export const numberIn = (amount: unknown) => Number(String(amount).replaceAll(',', ''));
export const sumOf = (key: string, rows: FormData[]) =>
  rows.reduce((sum, row) => sum + (numberIn(row[key]) || 0), 0);
