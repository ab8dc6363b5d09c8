import type { Kind } from './fields';

/** Something that holds or not, as an expression over the return and the row at hand. */
export type Expression = string;

/**
 * A page as the screens read it: the generator writes it from the page's definition. Texts are English
 * and serve as keys of the translation.
 */
export interface PageData {
  name: string;
  /** Where its route and its script lie: `fy_ITR7/<module>/<page>`. */
  id: string;
  module: string;
  title: string;
  help?: string;
  /** In Hindi: what people say for the words of the Act on this page. */
  everydayWords?: string;
  rowOf: string[];
  /** Where a row of one of these tables goes once the expression holds. */
  moves: { from: string; to: string; when: Expression }[];
  /** The amount that one of them holds as a whole, and the rows inside those of another with its parts. */
  inParts?: { whole: string; rows: string; part: string };
  body: ElementData[];
  leave: ExitData[];
  readOnly: boolean;
  /** The error of a field stands above its warning. */
  errorsFirst?: boolean;
  /** The controls and tables that scripts find before all others, in their order. */
  countedFirst?: string[];
  /** Of a question page: what each answer raises, and where the next page is shown. */
  answers?: Record<string, { event: string; place: string }>;
  /** Every table of the page, with the fields of its rows. */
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
  /** The list of options, and the name of this drop-down's own source for it. */
  options?: string;
  source?: string;
  /** The key of the answer with which the codes on offer begin. */
  partOf?: string;
  /** Offers only the options with which this holds. */
  offered?: Expression;
  initial?: string | number;
  length?: number;
  capitals?: boolean;
  /** Of a code: it has zeros in front, up to its length. */
  zeros?: boolean;
  /** Of a code: the blanks and dashes that belong to it. */
  keeps?: string;
  /** Of a code: a pattern of what is written in front and does not belong to it. */
  drops?: string;
  /** What is said of a code with which the whole row belongs in another table. */
  ofOtherTable?: string;
  signed?: boolean;
  decimals?: number;
  /** The first and the last day of a date: a day, 'today' or the key of another date. */
  from?: string;
  until?: string;
  /** The program fills it in, and not the user. */
  computed?: boolean;
  /** The program fills it in while this holds, else the user. */
  computedWhile?: Expression;
  /** Scripts find its control behind the others. */
  countedLast?: boolean;
  /** The control before which scripts find it. */
  countedBefore?: string;
  /** In a row it only helps to fill in the others: it is neither filed nor in files of rows. */
  helps?: boolean;
  /** Readers see another field that shows only its end. */
  masked?: boolean;
  /** Only its end is shown to readers. */
  isPrivate?: boolean;
  /** To be filled: always, or while this holds. */
  required?: true | Expression;
  /** For a date or drop-down: the key of the text that is kept beside its value. */
  shownIn?: string;
  /** The key of the answer that it asks for again: it shows that one, and changes both. */
  sameAs?: string;
  /** For a check: the answers that it concerns. They are marked with it, and the first shows its message. */
  at?: string[];
  /** For a check: it tells its message itself, with the way to the first of `at`, else to the first table it reads. */
  apart?: boolean;
  /** On a review: judged like on the page that asks it. */
  judged?: true;
  /** For a check, and on a review: the field of another page that mends it. */
  cure?: { page: string; key: string };
  onBlur?: { operation: string; fills: Record<string, string[]> };
}

export interface TableData {
  name: string;
  /** The title of a nested table. */
  title?: string;
  fields: FieldData[];
  /** The fields of which a row has controls, where these are not all. */
  controls?: FieldData[];
  nested: string[];
  /** The question whose Yes asks for its rows. */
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
  /** The list leaves out rows for which this does not hold. */
  only?: Expression;
  /** The rows follow from other schedules: none is added or deleted here. */
  computed?: boolean;
  entry: EntryData;
  most?: number;
  /** No other row has a place here while this holds, and why. */
  full?: { when: Expression; says: string };
  /** A column is added up below itself; any other field has a line of its own below the rows. */
  totals: FieldData[];
  /** The control before which scripts find the table. */
  countedBefore?: string;
  /** Figures of the return that each row tells again. */
  repeated?: FieldData[];
  /** Tables inside its rows of which scripts also find one list, with the rows of all. */
  gathered?: string[];
  /** Of such a list: the table around them. */
  within?: string;
  csv?: boolean;
  /** Of a table that is read from files: when the answers of its rows are asked for. */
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
  /** The keys of the fields whose new answers take the place of those in the block. */
  replacedBy?: string[];
  forTable?: string;
  className?: string;
  id?: string;
}

export interface GridData {
  is: 'grid';
  columns: string[];
  /** The button that shows the rows that wait. */
  more?: string;
  rows: GridRowData[];
}
export interface GridRowData {
  /** Its number on the printed form. */
  number?: string;
  title: string;
  cells: (FieldData | null)[];
  sign?: Sign;
  sum?: Sum;
  /** Asked for only while this holds. */
  when?: Expression;
  /** Hidden at first while this holds and it has no amount. */
  waitsWhile?: Expression;
}

/** Whether a line is added to the total that it belongs to, or taken off. Said only where a reader could doubt it. */
export type Sign = 'add' | 'less';
/** A line that adds up others, above or below them; the last of its statement is the total. */
export type Sum = 'above' | 'subtotal' | 'total';

/** A computation as it is printed: numbered lines whose amounts stand below each other, with their subtotals. */
export interface StatementData {
  is: 'statement';
  elements: (LineData | StatementHeadingData | FieldData)[];
}
/** A line between others that only says what follows. */
export interface StatementHeadingData {
  is: 'heading';
  number: string;
  text: string;
}
export interface LineData {
  is: 'line';
  number: string;
  /** How far the text is moved in: a part stands below what it is a part of. */
  depth: number;
  /** Its amount stands in the inner column, what it adds up to in the outer one. */
  inner: boolean;
  sign?: Sign;
  sum?: Sum;
  /** A subtotal in the outer column of what stands above it in the inner one. */
  ofInner?: boolean;
  /** So many elements before a sum, or after one that stands above, are what it adds up. */
  parts?: number;
  /** The schedule that the figure comes from. */
  source?: string;
  /** Asked for only while this holds. */
  when?: Expression;
  /** The field whose label, amount and messages the line shows. */
  elements: [FieldData];
}

/** A yes/no question, and below it what its answer asks for. */
export interface QuestionData {
  is: 'question';
  elements: [FieldData, ...ElementData[]];
}
/** Questions that stand under each other, their answers in one column. */
export interface QuestionsData {
  is: 'questions';
  elements: QuestionData[];
}

/** Ways to pages that belong to this one, each with the figure that it gives. */
export interface LinksData {
  is: 'links';
  links: {
    page: string;
    title: string;
    shows?: FieldData;
    /** It leads to the line of that figure. */
    toLine?: true;
    when?: Expression;
    /** The table to which the page of a row adds one. */
    adds?: string;
  }[];
}

/** Values for reading, each with its label. */
export interface ValuesData {
  is: 'values';
  fields: FieldData[];
}

/** The two numbers of one person in one line, with a stroke between them when both are there. */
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
 * How a page is left: 'validated' saves a valid page and keeps the user on any other; 'saved' saves it as it stands; 'unsaved'
 * drops what was changed there.
 */
export type Leaving = 'validated' | 'saved' | 'unsaved';

export interface ExitData {
  event: string;
  text: string;
  how: Leaving;
  /** What decides which page follows: the keys of the answers by their names. They may stand on other pages. */
  decides: Record<string, string>;
}
