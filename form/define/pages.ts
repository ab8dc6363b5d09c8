import { any, greater, isYes, not, notEqual, type Test } from './conditions';
import { infoOf, defined, isEntity, type Entity, type Field, type Text } from './fields';
import { notBelowZero, type Formula } from './formulas';
import type { Leaving, PageData } from './page-data';

export interface Section {
  is: 'section';
  title: Text;
  elements: Element[];
  /** Starts closed. */
  folded?: boolean;
}

/** Elements that depend on the answers, or that page scripts must find. */
export interface Block {
  is: 'block';
  elements: Element[];
  shownWhen?: Test;
  /** While this does not hold, the block is greyed, emptied and out of validation. */
  openWhen?: Test;
  /** An answer that is given to one of these takes the place of those in the block. */
  replacedBy?: Field[];
  /** Only while the page edits a row of this table. */
  forTable?: string;
  className?: string;
  id?: string;
}

export interface Note {
  is: 'note';
  text: Text;
  /** It belongs to the return itself, and is printed with it. */
  isFiled?: true;
}

/** What happens when the user leaves a field: an operation of the gateway and the fields that it fills. */
export interface LookUp {
  is: 'lookUp';
  field: Field;
  operation: Operation;
  fills: Record<string, Field[]>;
}

/** What the gateway finds by a PIN code, an IFSC or an ISIN. */
type Operation = 'loadpincodeData' | 'loadIFSCodeData' | 'loadSecurityData';

/** How the rows of a table are entered. */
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
  /** The fields that the list shows, in order; all of them when none are named. */
  columns: Field[];
  entry: Entry;
  /** Which rows the list shows, where the table has others, too. */
  only?: Test;
  most?: number;
  /** No other row has a place in the table while this holds; the text says why. */
  full?: { when: Test; says: Text };
  /** A column is added up below itself; any other field has a line of its own below the rows. */
  totals?: Field[];
  /** For scripts, which go by position: the table stands before this field there, though it is drawn further down. */
  countedBefore?: Field;
  /** Rows can be read from and written to a CSV file. */
  csv?: boolean;
  /** In a review: figures of the return that each row tells again. */
  repeated?: Field[];
  /** In a review: the answers of which a row has controls for scripts, where these are not all. */
  controls?: Field[];
  /** In a review: tables inside its rows of which scripts also find one list, with the rows of all. */
  gathered?: Entity[];
}

/** Lines by columns: each line is an entity whose fields are its cells. */
export interface Grid {
  is: 'grid';
  columns: Text[];
  /** The names of the fields, column by column. */
  names: string[];
  /** The column that adds up the others of its line. */
  across?: string;
  /** What shows its lines that wait. */
  more?: Text;
  lines: Line<Entity>[];
}

/** A numbered line of the printed form. One with parts is computed from them. */
export interface Line<Of = Field> {
  is: 'line';
  number: string;
  of: Of;
  place: Error;
  /** What the line says where its field does not. */
  text?: Text;
  /** Taken off the total that it belongs to; or not counted there, as what is only told beside it. */
  counts: 'added' | 'lessened' | 'not';
  parts: Part<Of>[];
  /** Stands above its parts. */
  first?: boolean;
  /** Stands out like a total, though its own rule computes it. */
  isOutcome?: boolean;
  /** What becomes of the sum: it is rounded, or ends at nil. */
  through?: (sum: Formula) => Formula;
  /** Asked for only while this holds. */
  when?: Test;
  /** Hidden by its grid at first while this holds. */
  waitsWhile?: Test;
}

/** A line that only says what follows it. */
export interface LineHeading {
  is: 'heading';
  number: string;
  text: Text;
}

/** Parts of a total that stand under a title of their own. */
export interface Group<Of = Field> {
  is: 'group';
  title: Text;
  parts: Part<Of>[];
}

type Part<Of = Field> = Line<Of> | LineHeading | Group<Of> | (Of extends Field ? Field : never);

/** A computation in the lines of the printed form: it is what is drawn and what is computed. */
export interface Statement {
  is: 'statement';
  title: Text;
  parts: Part[];
}

/** Ways to pages that belong to this one, each with the figure that they give. */
export interface Links {
  is: 'links';
  links: Link[];
}

interface Link {
  page: string;
  /** What the link says, where that is not the title of its page. */
  text?: Text;
  shows?: Field;
  /** It leads to the line of that figure. */
  toLine?: true;
  when?: Test;
  /** The table to which the page of a row adds one. */
  adds?: Entity;
}

/** Values for reading, each with its label. */
export interface Values {
  is: 'values';
  fields: Field[];
  /** They stand in the printed return too while this is ticked; all others stand elsewhere there. */
  printedWith?: Field;
}

/** PAN and Aadhaar number of one person in one line. */
export interface Person {
  is: 'person';
  label: Text;
  pan: Field;
  aadhaar: Field;
}

/** A piece that the screens draw by themselves, by its name. It says itself when what stands inside it is shown. */
export interface Piece {
  is: 'piece';
  name: string;
  elements: Element[];
}

export type Element =
  Field | Section | Block | Note | Values | Person | LookUp | Rows | Grid | Statement | Links | Piece;

/** In a list of elements an entity stands for all its fields in their order. */
export type Elements = (Element | Entity)[];

const elementsOf = (elements: Elements): Element[] =>
  elements.flatMap((element) => (isEntity(element) ? infoOf(element).fields : defined(element)));

export interface Exit {
  text: Text;
  /** Tried in order; the first whose condition holds is the next page. */
  to: { page: string; when?: Test }[];
  how: Leaving;
}

export interface Page {
  /** `<module>/<page>`: where its files, its script and its route lie. */
  id: string;
  title: Text;
  help?: Text;
  /** Pages that repeat it: to change what was entered, and for reading. */
  twins?: Page[];
  /** The tables whose rows the page adds or edits. */
  rowOf: Entity[];
  /** A row whose answers say so goes from one of these tables to another. */
  moves: { from: Entity; to: Entity; when: Test }[];
  /** What one of them asks for as a whole, and another in parts: it moves as the sum, or as one part. */
  inParts?: { whole: Field; part: Field };
  body: Element[];
  leave: Record<string, Exit>;
  readOnly: boolean;
  /** The error of a field stands above its warning. */
  errorsFirst?: boolean;
  /** What scripts, which go by position, find before all else, in this order, wherever it is drawn. */
  countedFirst?: readonly (Field | Entity)[];
  /** Of a question page: what each answer raises, and where the next page is shown. */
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

/** An answer that is given to one of these fields takes the place of what the block holds, until it is taken back. */
export const replacedBy = (replacedBy: Field[], block: Block): Block => ({ ...block, replacedBy });

/** On a page that serves several tables: what belongs to the rows of one of them. */
export const forRowsOf = (table: Entity, ...elements: Elements): Block => ({
  is: 'block',
  forTable: infoOf(table).name,
  elements: elementsOf(elements),
});

/** Elements under a class or id by which scripts and shared behaviour find them. */
export const marked = (mark: { className?: string; id?: string }, ...elements: Elements): Block => ({
  is: 'block',
  ...mark,
  elements: elementsOf(elements),
});

/** A field in other words, where another schedule asks for the same answer. */
export const inWords = (field: Field, english: string, hindi: string, help?: Text): Field => ({
  ...field,
  label: [english, hindi],
  help,
});

/** The answer of another page, with its messages; it is changed there. */
export const fromItsPage = (field: Field): Field => ({ ...field, fixed: true });

/** Checks that tell their messages here, one below the other, and not beside the answers that they concern. */
export const messagesHere = (...checks: (Field | Entity)[]): Field[] =>
  (elementsOf(checks) as Field[])
    .filter(({ kind }) => kind === 'check')
    .map((check) => ({ ...check, apart: true }));

/** Checks that scripts, which go by position, find behind all else of the page. */
export const countedLast = (...checks: (Field | Entity)[]): Field[] =>
  (elementsOf(checks) as Field[]).map((check) => ({ ...check, countedLast: true }));

/** A field that scripts, which go by position, find before another one than it is drawn. */
export const countedBefore = (next: Field, field: Field): Field => ({ ...field, countedBefore: next.key });

/** The messages of a figure that other pages show. */
export const messagesOf = (figure: Field): Field => ({ ...figure, kind: 'check', fixed: true });

/** Elements that each take a row of the page for themselves. */
export const ownRow = (...elements: Element[]): Block => marked({ className: 'own-row' }, ...elements);

/** Fields that need the room of two, for their long answers. */
export const wide = (...fields: Field[]): Block => marked({ className: 'wide' }, ...fields);

/** Elements that stay in one column, one below the other. */
export const together = (...elements: Element[]): Block => marked({ className: 'together' }, ...elements);

export const note = (english: string, hindi: string): Note => ({ is: 'note', text: [english, hindi] });
export const notes = (...texts: Text[]): Note[] => texts.map((text) => ({ is: 'note', text }));

/** What the user declares with the return. */
export const declared = (english: string, hindi: string): Note => ({
  ...note(english, hindi),
  isFiled: true,
});

/** A text that stays hidden behind its title until the user opens it; the id marks it for styles and scripts. */
export const explanation = (id: string, title: Text, text: Text): Section =>
  folded(section(title[0], title[1], marked({ id }, note(text[0], text[1]))));

/** Figures and answers of other pages, for reading. */
export const values = (...fields: Field[]): Values => ({ is: 'values', fields });
/** The same with the messages of each: scripts find their controls here, too. */
export const valuesWithMessages = (...fields: Field[]): Element[] => [
  values(...fields),
  ...fields.map(messagesOf),
];
/** What comes of the return in the end, on the screens and in print, while a tick is set. */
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

/** Rows typed in the list itself. */
export const rowsInList = (title: Text, table: Entity, options: RowsOptions = {}) =>
  rows(title, table, { by: 'list' }, options);

/** Rows entered through an editor of the same page, in place below the list or in a pop-up. */
export const rowsInEditor = (
  title: Text,
  table: Entity,
  { elements, popUp = false, ...options }: RowsOptions & { elements?: Elements; popUp?: boolean } = {},
) => rows(title, table, { by: 'editor', popUp, elements: elementsOf(elements ?? [table]) }, options);

/** Rows entered on pages of their own. */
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
  /** A text among the parts is what the line says. */
  <Of extends Field | Entity>(number: string, of: Of, ...parts: Parts<Of>): Line<Of> => ({
    is: 'line',
    number,
    of: defined(of),
    place: new Error(),
    text: parts.find((part): part is Text => Array.isArray(part)),
    counts,
    parts: parts.filter((part): part is Part<Of> => !Array.isArray(part)),
  });

/** line('4', Income.Total, line('1', Income.Rent), minus('2', Income.Taxes)): with parts a line is their sum. */
export const line = lineOf('added');
/** A line that is taken off the total that it belongs to. */
export const minus = lineOf('lessened');
/** A line that is told beside the others and counts in no total. */
export const uncounted = lineOf('not');
/** A sum that the form prints above its parts. */
export const aboveParts = <Of>(line: Line<Of>): Line<Of> => ({ ...line, first: true });
/** What the lines before it come to, computed by a rule of its own. */
export const outcome = <Of>(line: Line<Of>): Line<Of> => ({ ...line, isOutcome: true });
/** A sum that goes through a formula: through(nearestTen, line(…)). */
export const through = <Of>(made: (sum: Formula) => Formula, line: Line<Of>): Line<Of> => ({
  ...line,
  through: made,
});
/** A sum that is nil where its parts give less than nothing. */
export const atLeastNil = <Of>(line: Line<Of>): Line<Of> => through(notBelowZero, line);
/** A line that is there only while a test holds. */
export const onlyWhen = <Of>(when: Test, line: Line<Of>): Line<Of> => ({ ...line, when: defined(when) });

/** A line of a grid that waits behind one click while a test holds. It loses nothing: with an amount it is there. */
export const waitsWhile = (waitsWhile: Test, line: Line<Entity>): Line<Entity> => ({
  ...line,
  waitsWhile: defined(waitsWhile),
});

export const heading = (number: string, english: string, hindi: string): LineHeading => ({
  is: 'heading',
  number,
  text: [english, hindi],
});

/** Parts of a total under a title of their own: the statement goes on in another card. */
export const group = <Of>(english: string, hindi: string, ...parts: Part<Of>[]): Group<Of> => ({
  is: 'group',
  title: [english, hindi],
  parts,
});

/**
 * A computation as it is printed: statement('Income', 'आय', line('3', Total, line('1', Rent), minus('2', Taxes))). Check
 * lines stand below the line that they follow.
 */
export const statement = (english: string, hindi: string, ...parts: Part[]): Statement => ({
  is: 'statement',
  title: [english, hindi],
  parts,
});

/**
 * A computation with several amounts a line: every line is an entity, its fields are the cells, and the columns those
 * of the first line, unless they are named. Lines may lack some of them. `across` names the column that adds up the
 * others.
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

/** links({ page: 'Schedule_BP_PageOne_ITR7', shows: Business.NetIncome }) */
export const links = (...links: Link[]): Links => ({ is: 'links', links });

/**
 * A page to begin with while nothing is entered there, and its twin to change it: links(...addOrEdit(…)). What it shows may
 * come to nothing though amounts are entered: these follow it.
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

/** A way out, and how the page is left by it. */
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
/** Ways out by their events, each with the text of its button. */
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
  /** The id of its twin to change what was entered. */
  edit?: string;
  /** The id of its twin for reading and for print. */
  review?: string;
  errorsFirst?: boolean;
  countedFirst?: Page['countedFirst'];
  /**
   * Where they are not told, they follow from the contents of the return: on to the next page and back to the one before.
   * A page that another has opened, by a link or for a row, leads back there.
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

/** A page that differs from another only in what is named. */
export const variantOf = (page: Page, id: string, differences: Partial<Omit<Page, 'id'>> = {}): Page => ({
  ...page,
  twins: undefined,
  ...differences,
  id,
});

/** Without what helps to fill in a page: its hints, the ways to others, and what is asked or told for that alone. */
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

/** The read-only twin of one or more pages; it is called what their chapter is. */
export const preview = (id: string, ...pages: Page[]): Page => ({
  id,
  title: pages[0].title,
  rowOf: [],
  moves: [],
  body: forReading(pages.flatMap(({ body }) => body)),
  leave: withTexts({ back: to(pages[0].id.split('/').at(-1)!) }),
  readOnly: true,
});

/** A chapter of the return: what the side list shows together, and what belongs to a schedule that can be left out. */
export interface Chapter {
  title: Text;
  /** What lines of other schedules call it: Schedule VC. */
  code?: Text;
  /** The side list shows it under this heading, with the others of its kind. */
  under?: Text;
  /** What stands above it in print, where the screens name a step. */
  inPrint?: Text;
  pages: string[];
  /** The tick box of the schedule selection; a chapter without one always belongs to the return. */
  flag?: string;
  /** Who finds its tick box in the schedule selection. */
  offeredWhen?: Test;
  /** Other parts give its figures: it is empty only while they are. */
  follows?: boolean;
  /** While this holds it asks for nothing: it is filed, but the way through the return leads past it. */
  passedWhile?: Test;
  /** While this holds other answers name what belongs in it: it can't be left empty. */
  neededWhile?: Test;
  /** The entities that leave the return with the schedule. */
  entities: Entity[];
}

/** Schedule VC: Voluntary contributions. */
export const fullTitle = ({ title, code, inPrint }: Chapter): Text =>
  inPrint ?? (code ? [`${code[0]}: ${title[0]}`, `${code[1]}: ${title[1]}`] : title);

export const chapter = (
  english: string,
  hindi: string,
  { entities = [], ...more }: Omit<Chapter, 'title' | 'entities'> & { entities?: Entity[] },
): Chapter => ({ title: [english, hindi], entities, ...more });

/** Chapters that stand under a heading of their own in the side list. */
export const under = (english: string, hindi: string, chapters: Chapter[]): Chapter[] =>
  chapters.map((chapter) => ({ ...chapter, under: [english, hindi] }));
