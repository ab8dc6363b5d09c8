import { any, greater, isYes, not, notEqual, type Test } from './conditions';
import { infoOf, defined, isEntity, type Entity, type Field, type Text } from './fields';
import { notBelowZero, type Formula } from './formulas';
import type { Leaving, PageData } from './page-data';

export interface Section {
  is: 'section';
  title: Text;
  elements: Element[];
  /** The section is collapsed at first. */
  folded?: boolean;
}

/** A group of elements that is shown or enabled conditionally, or that styles and scripts find by class or id. */
export interface Block {
  is: 'block';
  elements: Element[];
  shownWhen?: Test;
  /** While false, the block is disabled, empty and not validated. */
  openWhen?: Test;
  /**
   * Fields that override the block: when one of them gets a new value, the answers in the block no longer count. They
   * are restored when the block is shown again.
   */
  replacedBy?: Field[];
  /** Shown only while the page edits a row of this table. */
  forTable?: string;
  className?: string;
  id?: string;
}

export interface Note {
  is: 'note';
  text: Text;
  /** The note is part of the return and printed with it, unlike notes that help to fill it in. */
  isFiled?: true;
}

/** A field that, when the user leaves it, fills in others with data that the gateway looks up. */
export interface LookUp {
  is: 'lookUp';
  field: Field;
  operation: Operation;
  fills: Record<string, Field[]>;
}

/** `loadSecurityData` looks up an ISIN. */
type Operation = 'loadpincodeData' | 'loadIFSCodeData' | 'loadSecurityData';

/** Where rows are entered: in the list, in an editor on the same page, on pages of their own, or nowhere. */
export type Entry =
  | { by: 'list' }
  | { by: 'editor'; popUp: boolean; elements: Element[] }
  | { by: 'pages'; add: string; edit: string }
  | { by: 'none' };

export interface Rows {
  is: 'rows';
  table: Entity;
  title: Text;
  help?: Text;
  columns: Field[];
  entry: Entry;
  /** Shows only rows that pass this test. */
  only?: Test;
  most?: number;
  /** While `when` is true no row can be added, and `says` gives the reason. */
  full?: { when: Test; says: Text };
  /** Totals shown below the table: for a column its sum, for any other field its value. */
  totals?: Field[];
  /** The field before which the table is counted when scripts address controls by position. */
  countedBefore?: Field;
  /** Rows can be imported from and exported to a CSV file. */
  csv?: boolean;
  /** For a review: fields outside the table that are repeated in each row. */
  repeated?: Field[];
  /** For a review: the fields that have a control in a row, if not all of them have. */
  controls?: Field[];
  /** For a review: nested tables that scripts can also read as one list each, such as the buyers of all sales. */
  gathered?: Entity[];
}

/** A table with fixed lines: each line is an entity, and its fields are the cells. */
export interface Grid {
  is: 'grid';
  columns: Text[];
  /** The field name of each column. */
  names: string[];
  /** The name of the column that holds the sum of the others. */
  across?: string;
  /** The text of the button that shows hidden lines. */
  more?: Text;
  lines: Line<Entity>[];
}

/** A numbered line of the printed form. A line with parts is computed as their sum. */
export interface Line<Of = Field> {
  is: 'line';
  number: string;
  of: Of;
  place: Error;
  /** The text of the line, if it is not the label of its field. */
  text?: Text;
  /** Whether the total adds the line, subtracts it or ignores it. */
  counts: 'added' | 'lessened' | 'not';
  parts: Part<Of>[];
  /** The sum is printed above its parts. */
  first?: boolean;
  /**
   * The line is printed like a total, although its amount is computed by a rule of its own and not as the sum of parts.
   */
  isOutcome?: boolean;
  /** A function applied to the sum, such as rounding. */
  through?: (sum: Formula) => Formula;
  /** Shown only while this is true. */
  when?: Test;
  /** While true, the grid hides the line at first, unless it has an amount. */
  waitsWhile?: Test;
}

/** A heading between the lines of a statement, numbered like a line but without an amount. */
export interface LineHeading {
  is: 'heading';
  number: string;
  text: Text;
}

/** Parts of a total that have a title of their own. */
export interface Group<Of = Field> {
  is: 'group';
  title: Text;
  parts: Part<Of>[];
}

type Part<Of = Field> = Line<Of> | LineHeading | Group<Of> | (Of extends Field ? Field : never);

/**
 * A computation in the lines of the printed form. The lines are drawn from it, and the rules for their sums are derived
 * from it.
 */
export interface Statement {
  is: 'statement';
  title: Text;
  parts: Part[];
}

/** Links to subpages, each with the figure that is computed there. */
export interface Links {
  is: 'links';
  links: Link[];
}

interface Link {
  page: string;
  /** The text of the link, by default the title of the page. */
  text?: Text;
  shows?: Field;
  /** The link leads to the line with the figure in `shows`, not just to the top of the page. */
  toLine?: true;
  when?: Test;
  /** For a link that opens a new row: the table of the row. */
  adds?: Entity;
}

/** Read-only values with their labels. */
export interface Values {
  is: 'values';
  fields: Field[];
  /**
   * A tick: while it is set, the printed return has these values here. Values without such a tick are not printed here,
   * since the printed return has them elsewhere.
   */
  printedWith?: Field;
}

/** PAN and Aadhaar number of a person on one line. */
export interface Person {
  is: 'person';
  label: Text;
  pan: Field;
  aadhaar: Field;
}

/** A component of the screens, identified by its name. It decides itself when its elements are shown. */
export interface Piece {
  is: 'piece';
  name: string;
  elements: Element[];
}

export type Element =
  Field | Section | Block | Note | Values | Person | LookUp | Rows | Grid | Statement | Links | Piece;

/** The elements of a page or section, in order. An entity stands for all its fields. */
export type Elements = (Element | Entity)[];

const elementsOf = (elements: Elements): Element[] =>
  elements.flatMap((element) => (isEntity(element) ? infoOf(element).fields : defined(element)));

export interface Exit {
  text: Text;
  /** The possible next pages. The first whose condition is true is opened. */
  to: { page: string; when?: Test }[];
  how: Leaving;
}

export interface Page {
  /** `<module>/<page>`, the path of its data, its script and its route. */
  id: string;
  title: Text;
  help?: Text;
  /** Variants of the page, for editing existing entries and for review. */
  twins?: Page[];
  /** The tables whose rows the page adds or edits. */
  rowOf: Entity[];
  /** Moves a row from one table to another when its answers pass a test. */
  moves: { from: Entity; to: Entity; when: Test }[];
  /**
   * For moved rows: an amount that one table has as a whole and the other splits into parts. When a row moves, its
   * parts are added up, or the whole amount becomes a single part.
   */
  inParts?: { whole: Field; part: Field };
  body: Element[];
  leave: Record<string, Exit>;
  readOnly: boolean;
  /** If a field has both an error and a warning, the error is shown above the warning. */
  errorsFirst?: boolean;
  /** The fields and tables counted first, in this order, when scripts address controls by position. */
  countedFirst?: readonly (Field | Entity)[];
  /**
   * For a page of the questionnaire: the event that each answer triggers, and the element in which the next page is
   * shown.
   */
  answers?: PageData['answers'];
}

export const section = (english: string, hindi: string, ...elements: Elements): Section => ({
  is: 'section',
  title: [english, hindi],
  elements: elementsOf(elements),
});

export const folded = (section: Section): Section => ({ ...section, folded: true });

export const shownWhen = (shownWhen: Test, ...elements: Elements): Block => ({
  is: 'block',
  shownWhen: defined(shownWhen),
  elements: elementsOf(elements),
});

export const openWhen = (openWhen: Test, ...elements: Elements): Block => ({
  is: 'block',
  openWhen: defined(openWhen),
  elements: elementsOf(elements),
});

/**
 * Makes fields override a block: when one of them gets a new value, the answers in the block no longer count. They are
 * restored when the block is shown again.
 */
export const replacedBy = (replacedBy: Field[], block: Block): Block => ({ ...block, replacedBy });

/** Elements shown only for rows of one table, on a page that edits rows of several. */
export const forRowsOf = (table: Entity, ...elements: Elements): Block => ({
  is: 'block',
  forTable: infoOf(table).name,
  elements: elementsOf(elements),
});

/** Elements with a class or id, for styles and scripts. */
export const marked = (mark: { className?: string; id?: string }, ...elements: Elements): Block => ({
  is: 'block',
  ...mark,
  elements: elementsOf(elements),
});

/** A field with another label, for a schedule that asks for the same answer in other words. */
export const inWords = (field: Field, english: string, hindi: string, help?: Text): Field => ({
  ...field,
  label: [english, hindi],
  help,
});

/** A read-only copy of a field of another page, with its messages. */
export const fromItsPage = (field: Field): Field => ({ ...field, fixed: true });

/** Check lines whose messages are shown in this place and not at the fields concerned. */
export const messagesHere = (...checks: (Field | Entity)[]): Field[] =>
  (elementsOf(checks) as Field[])
    .filter(({ kind }) => kind === 'check')
    .map((check) => ({ ...check, apart: true }));

/** Check lines that are counted last when scripts address controls by position. */
export const countedLast = (...checks: (Field | Entity)[]): Field[] =>
  (elementsOf(checks) as Field[]).map((check) => ({ ...check, countedLast: true }));

/** A field that is counted before `next` when scripts address controls by position, although it is drawn elsewhere. */
export const countedBefore = (next: Field, field: Field): Field => ({ ...field, countedBefore: next.key });

/** Shows the messages of a field here, while the field itself is on another page. */
export const messagesOf = (figure: Field): Field => ({ ...figure, kind: 'check', fixed: true });

/** Elements that each take up the full width of the page. */
export const ownRow = (...elements: Element[]): Block => marked({ className: 'own-row' }, ...elements);

/** Fields with long values, drawn twice as wide. */
export const wide = (...fields: Field[]): Block => marked({ className: 'wide' }, ...fields);

/** Elements kept below each other in a single column. */
export const together = (...elements: Element[]): Block => marked({ className: 'together' }, ...elements);

export const note = (english: string, hindi: string): Note => ({ is: 'note', text: [english, hindi] });
export const notes = (...texts: Text[]): Note[] => texts.map((text) => ({ is: 'note', text }));

/** A declaration by the user, printed with the return. */
export const declared = (english: string, hindi: string): Note => ({
  ...note(english, hindi),
  isFiled: true,
});

/** A collapsed text that the user can expand; the id is for styles and scripts. */
export const explanation = (id: string, title: Text, text: Text): Section =>
  folded(section(title[0], title[1], marked({ id }, note(text[0], text[1]))));

/** Read-only values of fields from other pages. */
export const values = (...fields: Field[]): Values => ({ is: 'values', fields });
/**
 * Read-only values, each with its message element. That element gives the field a control on this page, which scripts
 * look for.
 */
export const valuesWithMessages = (...fields: Field[]): Element[] => [
  values(...fields),
  ...fields.map(messagesOf),
];
/** Result values that are shown and printed only while a field is ticked. */
export const outcomeWhen = (tick: Field, ...fields: Field[]): Block =>
  shownWhen(isYes(tick), { ...values(...fields), printedWith: defined(tick) });

export const person = (english: string, hindi: string, pan: Field, aadhaar: Field): Person => ({
  is: 'person',
  label: [english, hindi],
  pan,
  aadhaar,
});

export const piece = (name: string, ...elements: Element[]): Piece => ({ is: 'piece', name, elements });

export const lookUp = (field: Field, operation: Operation, fills: Record<string, Field[]>): LookUp => ({
  is: 'lookUp',
  field,
  operation,
  fills,
});

type RowsOptions = Partial<
  Pick<Rows, 'help' | 'columns' | 'only' | 'most' | 'full' | 'totals' | 'countedBefore' | 'csv' | 'gathered'>
>;

const rows = (title: Text, table: Entity, entry: Entry, options: RowsOptions): Rows => ({
  is: 'rows',
  table,
  title,
  entry,
  ...options,
  columns: options.columns ?? infoOf(table).fields.filter(({ kind }) => kind !== 'check' && kind !== 'shown'),
});

export const rowsInList = (title: Text, table: Entity, options: RowsOptions = {}) =>
  rows(title, table, { by: 'list' }, options);

/** A table whose rows are edited on the same page, below the list or in a pop-up. */
export const rowsInEditor = (
  title: Text,
  table: Entity,
  { elements, popUp = false, ...options }: RowsOptions & { elements?: Elements; popUp?: boolean } = {},
) => rows(title, table, { by: 'editor', popUp, elements: elementsOf(elements ?? [table]) }, options);

export const rowsOnPages = (
  title: Text,
  table: Entity,
  { add, edit, ...options }: RowsOptions & { add: string; edit: string },
) => rows(title, table, { by: 'pages', add, edit }, options);

export const rowsToRead = (title: Text, table: Entity, options: RowsOptions = {}) =>
  rows(title, table, { by: 'none' }, options);

type Parts<Of> = (Part<Of> | Text)[];

const lineOf =
  (counts: Line['counts']) =>
  /** `parts` may include a text, which becomes the text of the line. */
  <Of extends Field | Entity>(number: string, of: Of, ...parts: Parts<Of>): Line<Of> => ({
    is: 'line',
    number,
    of: defined(of),
    place: new Error(),
    text: parts.find((part): part is Text => Array.isArray(part)),
    counts,
    parts: parts.filter((part): part is Part<Of> => !Array.isArray(part)),
  });

/**
 * A line of a statement. A line with parts is their sum: line('4', Income.Total, line('1', Income.Rent), minus('2',
 * Income.Taxes)).
 */
export const line = lineOf('added');
export const minus = lineOf('lessened');
/** A line shown for information only, which no total includes. */
export const uncounted = lineOf('not');
export const aboveParts = <Of>(line: Line<Of>): Line<Of> => ({ ...line, first: true });
/** A line with the result of the lines before it, such as a balance, which is computed by a rule of its own. */
export const outcome = <Of>(line: Line<Of>): Line<Of> => ({ ...line, isOutcome: true });
/** Applies a function to the sum of a line: through(nearestTen, line(…)). */
export const through = <Of>(made: (sum: Formula) => Formula, line: Line<Of>): Line<Of> => ({
  ...line,
  through: made,
});
/** A line with a sum that can't be negative: it is 0 instead. */
export const atLeastNil = <Of>(line: Line<Of>): Line<Of> => through(notBelowZero, line);
export const onlyWhen = <Of>(when: Test, line: Line<Of>): Line<Of> => ({ ...line, when: defined(when) });

/** Hides a line of a grid behind the "more" button while a test is true. A line with an amount is always shown. */
export const waitsWhile = (waitsWhile: Test, line: Line<Entity>): Line<Entity> => ({
  ...line,
  waitsWhile: defined(waitsWhile),
});

export const heading = (number: string, english: string, hindi: string): LineHeading => ({
  is: 'heading',
  number,
  text: [english, hindi],
});

/** Parts of a total with a title of their own, drawn as a separate card. */
export const group = <Of>(english: string, hindi: string, ...parts: Part<Of>[]): Group<Of> => ({
  is: 'group',
  title: [english, hindi],
  parts,
});

/**
 * A computation in the lines of the printed form: statement('Income', 'आय', line('3', Total, line('1', Rent),
 * minus('2', Taxes))). A check line is drawn below the line before it.
 */
export const statement = (english: string, hindi: string, ...parts: Part[]): Statement => ({
  is: 'statement',
  title: [english, hindi],
  parts,
});

/**
 * A computation with several amounts per line: each line is an entity, and its fields are the cells. By default the
 * columns are the fields of the first line; other lines may lack some of them. `across` names the column that holds the
 * sum of the others.
 */
export const grid = (
  options: { across?: string; columns?: Record<string, Text>; more?: Text },
  ...lines: Line<Entity>[]
): Grid => {
  const columns =
    options.columns ??
    Object.fromEntries(
      infoOf(lines[0].of)
        .fields.filter(({ kind }) => kind !== 'check')
        .map(({ name, label }) => [name, label]),
    );
  return {
    is: 'grid',
    columns: Object.values(columns),
    names: Object.keys(columns),
    across: options.across,
    more: options.more,
    lines,
  };
};

/** Links to subpages: links({ page: 'Schedule_BP_PageOne_ITR7', shows: Business.NetIncome }). */
export const links = (...links: Link[]): Links => ({ is: 'links', links });

/**
 * Two links to the same subpage, of which only one is shown: `add` while nothing is entered there, afterwards `edit`.
 * By default the figure `shows` tells whether there are entries. If that figure can be 0 in spite of entries, give the
 * amounts to check in `entered`.
 */
export function addOrEdit(add: string, edit: string, shows: Field, ...entered: Field[]): [Link, Link] {
  const isEntered = any(notEqual(shows, 0), ...entered.map((amount) => greater(amount, 0)));
  return [
    { page: add, shows, when: not(isEntered) },
    { page: edit, shows, when: isEntered },
  ];
}

const BUTTONS: Record<string, Text> = {
  save: ['Save', 'सहेजें'],
  next: ['Save and continue', 'सहेजें और आगे बढ़ें'],
  back: ['Back', 'वापस'],
  cancel: ['Cancel', 'रद्द करें'],
  review: ['Review', 'समीक्षा'],
};

type Target = string | { page: string; when?: Test }[];

/** An exit of a page: the next page, and what happens to the entries. */
export const to = (
  target: Target,
  how: Leaving = 'unsaved',
  text?: Text,
): Omit<Exit, 'text'> & { text?: Text } => ({
  to: typeof target === 'string' ? [{ page: target }] : target,
  how,
  text,
});

export type Ways = Record<string, ReturnType<typeof to>>;
/** Adds the default button texts to the exits of a page, by event. */
export const withTexts = (ways: Ways): Page['leave'] =>
  Object.fromEntries(
    Object.entries(ways).map(([event, exit]) => [event, { ...exit, text: exit.text ?? BUTTONS[event] }]),
  );

interface PageOptions {
  title: Text;
  help?: Text;
  row?: Entity | Entity[];
  moves?: Page['moves'];
  inParts?: Page['inParts'];
  body: Elements;
  /** The id of the variant for editing existing entries. */
  edit?: string;
  /** The id of the read-only review of the page. */
  review?: string;
  errorsFirst?: boolean;
  countedFirst?: Page['countedFirst'];
  /**
   * The exits of the page. By default they lead to the next and the previous page in the contents, or back to the page
   * that opened this one by a link or for a row.
   */
  leave?: Ways;
}

export function page(
  id: string,
  { row, moves = [], leave = {}, body, edit, review, ...options }: PageOptions,
): Page {
  const own: Page = {
    id,
    ...options,
    moves,
    body: elementsOf(body),
    rowOf: row === undefined ? [] : Array.isArray(row) ? row : [row],
    leave: withTexts(leave),
    readOnly: false,
  };
  return { ...own, twins: [edit ? variantOf(own, edit) : [], review ? preview(review, own) : []].flat() };
}

export const variantOf = (page: Page, id: string, differences: Partial<Omit<Page, 'id'>> = {}): Page => ({
  ...page,
  twins: undefined,
  ...differences,
  id,
});

/** Removes what only helps to fill in a page: hints, links and auxiliary fields. */
export const forReading = (elements: Element[]): Element[] =>
  elements.flatMap((element) => {
    if (element.is === 'links' || (element.is === 'note' && !element.isFiled)) return [];
    if (element.is === 'field') return element.forFilling || element.kind === 'check' ? [] : element;
    if (element.is === 'grid') return gridForReading(element);
    if (element.is === 'values') {
      const fields = element.fields.filter(({ forFilling }) => !forFilling);
      return fields.length > 0 ? { ...element, fields } : [];
    }
    if (element.is === 'statement') return { ...element, parts: linesForReading(element.parts) };
    if (element.is !== 'section' && element.is !== 'block') return element;
    const inner = forReading(element.elements);
    return inner.length > 0 ? { ...element, elements: inner } : [];
  });

const linesForReading = (parts: Statement['parts']): Statement['parts'] =>
  parts.flatMap((part) => {
    if (part.is === 'group') return { ...part, parts: linesForReading(part.parts) };
    if (part.is !== 'line') return part;
    return part.of.forFilling ? [] : { ...part, parts: linesForReading(part.parts) };
  });

function gridForReading(grid: Grid): Grid {
  const { fields } = infoOf(grid.lines[0].of);
  const isRead = (_: unknown, i: number) => !fields.find(({ name }) => name === grid.names[i])?.forFilling;
  return { ...grid, columns: grid.columns.filter(isRead), names: grid.names.filter(isRead) };
}

/** A read-only review of one or more pages. The generator gives it the title of their chapter. */
export const preview = (id: string, ...pages: Page[]): Page => ({
  id,
  title: pages[0].title,
  rowOf: [],
  moves: [],
  body: forReading(pages.flatMap(({ body }) => body)),
  leave: withTexts({ back: to(pages[0].id.split('/').at(-1)!) }),
  readOnly: true,
});

/** A chapter of the return: an entry in the side list, usually a schedule. */
export interface Chapter {
  title: Text;
  /** The short name used in other schedules, such as "Schedule VC". */
  code?: Text;
  /** The heading in the side list under which the chapter is listed. */
  under?: Text;
  /** The title in the printed return, if it differs from that on the screens. */
  inPrint?: Text;
  pages: string[];
  /**
   * The key of the tick that adds the schedule to the return. Without one, the chapter is always part of the return.
   */
  flag?: string;
  /** While false, the tick of the schedule is not offered. */
  offeredWhen?: Test;
  /** The figures come from other schedules, so the chapter is empty only if those are. */
  follows?: boolean;
  /** While true, the user has nothing to enter in the chapter, so the screens hide it. It is filed nevertheless. */
  passedWhile?: Test;
  /** While true, other answers show that there is something to enter, so the chapter must not be left empty. */
  neededWhile?: Test;
  /** The entities removed from the return when the schedule is unticked. */
  entities: Entity[];
}

/** The title with the short name in front, for example “Schedule VC: Voluntary contributions”. */
export const fullTitle = ({ title, code, inPrint }: Chapter): Text =>
  inPrint ?? (code ? [`${code[0]}: ${title[0]}`, `${code[1]}: ${title[1]}`] : title);

export const chapter = (
  english: string,
  hindi: string,
  { entities = [], ...more }: Omit<Chapter, 'title' | 'entities'> & { entities?: Entity[] },
): Chapter => ({ title: [english, hindi], entities, ...more });

/** Puts chapters under a heading in the side list. */
export const under = (english: string, hindi: string, chapters: Chapter[]): Chapter[] =>
  chapters.map((chapter) => ({ ...chapter, under: [english, hindi] }));
