/** A text in English and Hindi. */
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
  /** Columns that are added up, and figures of the return that follow from the rows. */
  totals?: (Value & { isColumn: boolean })[];
  /** The tables inside each row. */
  nested?: Table[];
}

/** What lines of the printed form have in common. */
export interface Line {
  number?: string;
  label: Text;
  sign?: 'add' | 'less';
  sum?: 'above' | 'subtotal' | 'total';
  /** The schedule that the figure comes from. */
  source?: Text;
  /** Only some are asked for this line: without an amount it is left out. */
  ifAnswered?: boolean;
}

export interface Grid {
  kind: 'grid';
  columns: Text[];
  rows: (Line & { keys: (string | null)[] })[];
}

/** A computation, line by line; one without a key is a heading. */
export interface Statement {
  kind: 'statement';
  lines: (Line & Partial<Value> & { depth?: number; inner?: boolean; ofInner?: boolean })[];
}

/** What stands below a heading of its own. */
export interface Group {
  label: Text;
  items: Item[];
  /** Only some are asked for it: when it comes to nothing it is left out. */
  ifAnswered?: boolean;
  /** Formulas of other lines name some of these: they are there, also when all of them come to nothing. */
  isWhole?: boolean;
  /** The tick without which the return does not have it. */
  flag?: string | null;
  /** The keys of what belongs to it, too, but stands elsewhere. */
  elsewhere?: string[];
  /** Some of its figures stand elsewhere: the rest is not said to be nil. */
  isRest?: boolean;
}

export type Item =
  | ({ kind: 'group' } & Group)
  | { kind: 'note'; text: Text }
  | ({ kind: 'field' } & Value)
  | Table
  | Grid
  | Statement;

/** What the form looks like: its parts and fields in their order, and what each review page shows. */
export interface Outline {
  title: Text;
  /** What the return comes to: it stands under the title. */
  inShort?: Group;
  parts: Group[];
  /** The flags of the schedules, by what lines call these in English. */
  flags: Record<string, string>;
  reviews?: Record<string, Group>;
}

export type FormData = Record<string, unknown>;

const unanswered: unknown[] = [undefined, null, '', false, 'false', 'select', 'Select'];
export const isAnswered = (value: unknown) => !unanswered.includes(value);

/** What the data hold of an item, tables with all their rows. */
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
