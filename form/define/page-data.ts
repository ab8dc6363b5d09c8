import type { Kind } from './fields';

/** A boolean expression over the values of the return and of the current row. */
export type Expression = string;

/**
 * The data from which the screens draw a page, generated from its definition in form/. Texts are in English and serve
 * as translation keys.
 */
export interface PageData {
  name: string;
  /** The path of its route and its script: `fy_ITR7/<module>/<page>`. */
  id: string;
  module: string;
  title: string;
  help?: string;
  /** For Hindi: everyday words for the legal terms on the page. */
  everydayWords?: string;
  rowOf: string[];
  /** Moves a row from one table to another when the expression becomes true. */
  moves: { from: string; to: string; when: Expression }[];
  /**
   * For rows that move between two tables, of which one has a single amount and the other splits it over nested rows:
   * `whole` is the single amount, `rows` the nested table, and `part` the amount in each nested row.
   */
  inParts?: { whole: string; rows: string; part: string };
  body: ElementData[];
  leave: ExitData[];
  readOnly: boolean;
  /** If a field has both an error and a warning, the error is shown above the warning. */
  errorsFirst?: boolean;
  /** The controls and tables counted first, in this order, when scripts address controls by position. */
  countedFirst?: string[];
  /**
   * For a page of the questionnaire: the event that each answer triggers, and the element in which the next page is
   * shown.
   */
  answers?: Record<string, { event: string; place: string }>;
  tables: Record<string, TableData>;
}

export interface FieldData {
  is: 'field';
  key: string;
  ruleKey: string;
  entity: string;
  name: string;
  kind: Kind;
  label: string;
  help?: string;
  /**
   * `options` is the name of the option list, `source` that of the data source from which scripts fill this drop-down.
   */
  options?: string;
  source?: string;
  /** The key of another field that filters the options: only codes that begin with its value are offered. */
  partOf?: string;
  /** Evaluated for each option; only options for which it is true are offered. */
  offered?: Expression;
  initial?: string | number;
  length?: number;
  capitals?: boolean;
  /** For a code: leading zeros are restored up to `length`. */
  zeros?: boolean;
  /** For a code: blanks or dashes that belong to the value and are therefore not removed. */
  keeps?: string;
  /**
   * For a code: a pattern for a prefix that users often type with the code, such as +91. The prefix is removed from
   * what they enter.
   */
  drops?: string;
  /** The message for a code whose row belongs in another table. */
  ofOtherTable?: string;
  signed?: boolean;
  decimals?: number;
  /** The earliest and latest date allowed: a day, 'today' or the key of another date field. */
  from?: string;
  until?: string;
  /** Only the calendar keeps to these limits; the rules judge what is typed. */
  limitsOnlyCalendar?: boolean;
  /** Read-only, because the value is computed. */
  computed?: boolean;
  /** While true, the value is computed and read-only; otherwise the user enters it. */
  computedWhile?: Expression;
  /** Counted after the other controls when scripts address controls by position. */
  countedLast?: boolean;
  /** The key of the control before which this one is counted when scripts address controls by position. */
  countedBefore?: string;
  /** For a field of a row that only helps to fill in the others: left out of the return and of CSV files. */
  helps?: boolean;
  /** Reviews show another field instead, which has only the last characters of this one. */
  masked?: boolean;
  /** Reviews show only the last characters. */
  isPrivate?: boolean;
  /** Required always, or while the expression is true. */
  required?: true | Expression;
  /** For a date or drop-down: the key under which its display text is stored. */
  shownIn?: string;
  /** The key of another field for the same answer: this control shows that value, and a change is written to both. */
  sameAs?: string;
  /** For a check: the fields concerned. All are marked as invalid, and the message is shown at the first. */
  at?: string[];
  /**
   * For a check: the message is shown at the check itself, with a link to the first field of `at` or else to the first
   * table that the rule reads.
   */
  apart?: boolean;
  /** For a field on a review: it is validated there by the same rules as on the page where it is entered. */
  judged?: true;
  /** For a check or a review: the field on another page where the error can be corrected. */
  cure?: { page: string; key: string };
  onBlur?: { operation: string; fills: Record<string, string[]> };
}

export interface TableData {
  name: string;
  /** The title of a nested table. */
  title?: string;
  fields: FieldData[];
  /** The fields that have a control in a row, if not all of them have. */
  controls?: FieldData[];
  nested: string[];
  /** The key of the yes/no question that shows the table. */
  question?: string;
}

export type EntryData =
  | { by: 'list' | 'none' }
  | { by: 'editor'; popUp: boolean; elements: ElementData[] }
  | { by: 'pages'; add: string; edit: string };

export interface RowsData {
  is: 'rows';
  table: string;
  title: string;
  help?: string;
  columns: string[];
  /** Shows only rows for which this is true. */
  only?: Expression;
  /** The rows are computed from other schedules, so the user can neither add nor delete any. */
  computed?: boolean;
  entry: EntryData;
  most?: number;
  /** While `when` is true no row can be added, and `says` gives the reason. */
  full?: { when: Expression; says: string };
  /** Totals shown below the table: for a column its sum, for any other field its value. */
  totals: FieldData[];
  /** The key of the control before which the table is counted when scripts address controls by position. */
  countedBefore?: string;
  /** Fields outside the table that are repeated in each row. */
  repeated?: FieldData[];
  /** Nested tables that scripts can also read as one list each, such as the buyers of all sales. */
  gathered?: string[];
  /** For a table in `gathered`: the name of the outer table. */
  within?: string;
  csv?: boolean;
  /** For a table with CSV import: the conditions under which fields of a row are shown. */
  askedWhen?: [when: Expression, keys: string[]][];
}

export interface SectionData {
  is: 'section';
  title: string;
  elements: ElementData[];
  folded?: boolean;
}

export interface BlockData {
  is: 'block';
  elements: ElementData[];
  shownWhen?: Expression;
  openWhen?: Expression;
  /**
   * The keys of fields that override the block: when one of them gets a new value, the answers in the block no longer
   * count. They are restored when the block is shown again.
   */
  replacedBy?: string[];
  forTable?: string;
  className?: string;
  id?: string;
}

export interface GridData {
  is: 'grid';
  columns: string[];
  /** The text of the button that shows the hidden rows. */
  more?: string;
  rows: GridRowData[];
}
export interface GridRowData {
  /** The number of the line on the printed form. */
  number?: string;
  title: string;
  cells: (FieldData | null)[];
  sign?: Sign;
  sum?: Sum;
  /** Shown only while this is true. */
  when?: Expression;
  /** While true, a row without amounts is hidden until the user asks for more rows. */
  waitsWhile?: Expression;
}

/** The label “add” or “less” in front of a line. It is omitted where the sign is obvious. */
export type Sign = 'add' | 'less';
/** The kind of sum that a line shows: printed above its parts, a subtotal below them, or the total of the statement. */
export type Sum = 'above' | 'subtotal' | 'total';

/** A computation as on the printed form: numbered lines with their amounts and subtotals. */
export interface StatementData {
  is: 'statement';
  elements: (LineData | StatementHeadingData | FieldData)[];
}
export interface StatementHeadingData {
  is: 'heading';
  number: string;
  text: string;
}
export interface LineData {
  is: 'line';
  number: string;
  /** The level of indentation: parts are indented below their sum. */
  depth: number;
  /** The amount is printed in the inner column, and the sum of such amounts in the outer one. */
  inner: boolean;
  sign?: Sign;
  sum?: Sum;
  /** A subtotal in the outer column for the amounts above it in the inner column. */
  ofInner?: boolean;
  /**
   * The number of elements that the sum adds up: those before it, or after it if the sum is printed above its parts.
   */
  parts?: number;
  /** The schedule from which the figure is taken. */
  source?: string;
  /** Shown only while this is true. */
  when?: Expression;
  elements: [FieldData];
}

/** A yes/no question, followed by the elements that its answer shows. */
export interface QuestionData {
  is: 'question';
  elements: [FieldData, ...ElementData[]];
}
/** Consecutive questions, with their answers aligned in a column. */
export interface QuestionsData {
  is: 'questions';
  elements: QuestionData[];
}

/** Links to subpages, each with the figure that is computed there. */
export interface LinksData {
  is: 'links';
  links: {
    page: string;
    title: string;
    shows?: FieldData;
    /** The link leads to the line with the figure in `shows`, not just to the top of the page. */
    toLine?: true;
    when?: Expression;
    /** For a link that opens a new row: the table of the row. */
    adds?: string;
  }[];
}

/** Read-only values with their labels. */
export interface ValuesData {
  is: 'values';
  fields: FieldData[];
}

/** PAN and Aadhaar number of a person on one line, separated by a slash if both are filled in. */
export interface PersonData {
  is: 'person';
  label: string;
  pan: FieldData;
  aadhaar: FieldData;
}

export interface NoteData {
  is: 'note';
  text: string;
}

export type ElementData =
  | FieldData
  | ValuesData
  | PersonData
  | SectionData
  | BlockData
  | RowsData
  | GridData
  | StatementData
  | StatementHeadingData
  | LineData
  | LinksData
  | QuestionsData
  | QuestionData
  | NoteData
  | { is: 'piece'; name: string; elements: ElementData[] };

/**
 * What happens to the entries when the user leaves a page: 'validated' saves them only if they are valid, and otherwise
 * stays on the page; 'saved' saves them in any case; 'unsaved' discards the changes.
 */
export type Leaving = 'validated' | 'saved' | 'unsaved';

export interface ExitData {
  event: string;
  text: string;
  how: Leaving;
  /**
   * The fields on which the next page depends, by the names that the routes use for them. These fields may be on other
   * pages.
   */
  decides: Record<string, string>;
}
