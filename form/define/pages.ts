import type { Condition } from './conditions';
import { about, type Entity, type Field, type Text } from './fields';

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
  shownWhen?: Condition;
  /** While this does not hold, the block is greyed, emptied and out of validation. */
  openWhen?: Condition;
  /** Only while the page edits a row of this table. */
  forTable?: string;
  className?: string;
  id?: string;
}

export interface Note {
  is: 'note';
  text: Text;
}

/** What happens when the user leaves a field: an operation of the gateway and the fields that it fills. */
export interface LookUp {
  is: 'lookUp';
  field: Field;
  operation: string;
  fills: Record<string, Field[]>;
}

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
  /** The fields that the list shows, in order; all of them when none are named. */
  columns: Field[];
  entry: Entry;
  most?: number;
  /** A column is added up below itself; any other field has a line of its own below the rows. */
  totals?: Field[];
  /** Rows can be read from and written to a CSV file. */
  csv?: boolean;
}

export interface Grid {
  is: 'grid';
  columns: Text[];
  rows: { title: Text; cells: (Field | undefined)[] }[];
}

/** Values for reading, each with its label. */
export interface Values {
  is: 'values';
  fields: Field[];
}

/** PAN and Aadhaar number of one person in one line. */
export interface Person {
  is: 'person';
  label: Text;
  pan: Field;
  aadhaar: Field;
}

/** A piece that the screens draw by themselves, by its name. */
export interface Piece {
  is: 'piece';
  name: string;
}

export type Element = Field | Section | Block | Note | Values | Person | LookUp | Rows | Grid | Piece;

export interface Exit {
  text: Text;
  /** Tried in order; the first whose condition holds is the next page. */
  to: { page: string; when?: Condition }[];
  /** Only a valid page is left, and it is saved. */
  validate: boolean;
  save: boolean;
}

export interface Page {
  /** `<module>/<page>`: where its files, its script and its route lie. */
  id: string;
  title: Text;
  help?: Text;
  /** The tables whose rows the page adds or edits. */
  rowOf: Entity[];
  body: Element[];
  leave: Record<string, Exit>;
  readOnly: boolean;
}

export const section = (english: string, hindi: string, ...elements: Element[]): Section => ({
  is: 'section',
  title: [english, hindi],
  elements,
});

export const folded = (section: Section): Section => ({ ...section, folded: true });

export const shownWhen = (shownWhen: Condition, ...elements: Element[]): Block => ({
  is: 'block',
  shownWhen,
  elements,
});

export const openWhen = (openWhen: Condition, ...elements: Element[]): Block => ({
  is: 'block',
  openWhen,
  elements,
});

/** On a page that serves several tables: what belongs to the rows of one of them. */
export const forRowsOf = (table: Entity, ...elements: Element[]): Block => ({
  is: 'block',
  forTable: about(table).name,
  elements,
});

/** Elements under a class or id by which scripts and shared behaviour find them. */
export const marked = (mark: { className?: string; id?: string }, ...elements: Element[]): Block => ({
  is: 'block',
  ...mark,
  elements,
});

/** Elements that each take a row of the page for themselves. */
export const ownRow = (...elements: Element[]): Block => marked({ className: 'own-row' }, ...elements);

/** Fields that need the room of two, for their long answers. */
export const wide = (...fields: Field[]): Block => marked({ className: 'wide' }, ...fields);

/** Elements that stay in one column, one below the other. */
export const together = (...elements: Element[]): Block => marked({ className: 'together' }, ...elements);

export const note = (english: string, hindi: string): Note => ({ is: 'note', text: [english, hindi] });

/** A text that stays hidden behind its title until the user opens it; the id marks it for styles and scripts. */
export const explanation = (id: string, title: Text, text: Text): Section =>
  folded(section(...title, marked({ id }, note(...text))));

/** Figures and answers of other pages, for reading. */
export const values = (...fields: Field[]): Values => ({ is: 'values', fields });

export const person = (english: string, hindi: string, pan: Field, aadhaar: Field): Person => ({
  is: 'person',
  label: [english, hindi],
  pan,
  aadhaar,
});

export const piece = (name: string): Piece => ({ is: 'piece', name });

export const lookUp = (field: Field, operation: string, fills: Record<string, Field[]>): LookUp => ({
  is: 'lookUp',
  field,
  operation,
  fills,
});

type RowsOptions = Partial<Pick<Rows, 'columns' | 'most' | 'totals' | 'csv'>>;

const rows = (title: Text, table: Entity, entry: Entry, options: RowsOptions): Rows => ({
  is: 'rows',
  table,
  title,
  entry,
  ...options,
  columns: options.columns ?? about(table).fields.filter(({ kind }) => kind !== 'check' && kind !== 'shown'),
});

/** Rows typed in the list itself. */
export const rowsInList = (title: Text, table: Entity, options: RowsOptions = {}) =>
  rows(title, table, { by: 'list' }, options);

/** Rows entered through an editor of the same page, in place below the list or in a pop-up. */
export const rowsInEditor = (
  title: Text,
  table: Entity,
  { elements, popUp = false, ...options }: RowsOptions & { elements?: Element[]; popUp?: boolean } = {},
) => rows(title, table, { by: 'editor', popUp, elements: elements ?? [...about(table).fields] }, options);

/** Rows entered on pages of their own. */
export const rowsOnPages = (
  title: Text,
  table: Entity,
  { add, edit, ...options }: RowsOptions & { add: string; edit: string },
) => rows(title, table, { by: 'pages', add, edit }, options);

export const rowsToRead = (title: Text, table: Entity, options: RowsOptions = {}) =>
  rows(title, table, { by: 'none' }, options);

/**
 * Fixed rows by columns. A row is an entity with its title; its fields are the cells. The columns are the
 * fields of the first row, and a row may lack some of them.
 */
export const grid = (...rows: [title: Text, entity: Entity][]): Grid => {
  const columns = about(rows[0][1]).fields;
  return {
    is: 'grid',
    columns: columns.map(({ label }) => label),
    rows: rows.map(([title, entity]) => ({
      title,
      cells: columns.map(({ name }) => about(entity).fields.find((field) => field.name === name)),
    })),
  };
};

const BUTTONS: Record<string, Text> = {
  save: ['Save', 'सहेजें'],
  next: ['Save and continue', 'सहेजें और आगे बढ़ें'],
  back: ['Back', 'वापस'],
  cancel: ['Cancel', 'रद्द करें'],
};

type Target = string | { page: string; when?: Condition }[];

/** A way out. 'validated' saves a valid page and keeps the user on any other; 'saved' saves without checking. */
export const to = (
  target: Target,
  how: 'validated' | 'saved' | 'unsaved' = 'unsaved',
  text?: Text,
): Omit<Exit, 'text'> & { text?: Text } => ({
  to: typeof target === 'string' ? [{ page: target }] : target,
  validate: how === 'validated',
  save: how === 'saved',
  text,
});

/** The ways out of the page of a row, back to the page with its table. */
export const backTo = (page: string) => ({ save: to(page, 'validated'), cancel: to(page) });

interface PageOptions {
  title: Text;
  help?: Text;
  row?: Entity | Entity[];
  body: Element[];
  leave: Record<string, ReturnType<typeof to>>;
}

export const page = (id: string, { row, leave, ...options }: PageOptions): Page => ({
  id,
  ...options,
  rowOf: row === undefined ? [] : Array.isArray(row) ? row : [row],
  leave: Object.fromEntries(
    Object.entries(leave).map(([event, exit]) => [event, { ...exit, text: exit.text ?? BUTTONS[event] }]),
  ),
  readOnly: false,
});

/** A page that differs from another only in what is named. */
export const like = (page: Page, id: string, differences: Partial<Omit<Page, 'id'>> = {}): Page => ({
  ...page,
  ...differences,
  id,
});

/** The read-only twin of one or more pages. */
export const preview = (id: string, title: Text, ...pages: Page[]): Page => ({
  id,
  title,
  rowOf: [],
  body: pages.flatMap(({ body }) => body),
  leave: { back: { ...to(pages[0].id.split('/').at(-1)!), text: BUTTONS.back } },
  readOnly: true,
});

/** A chapter of the return: what the side list shows together, and what belongs to a schedule that can be left out. */
export interface Chapter {
  title: Text;
  pages: string[];
  /** The tick box of the schedule selection; a chapter without one always belongs to the return. */
  flag?: string;
  /** The entities that leave the return with the schedule. */
  entities: Entity[];
}

export const chapter = (
  english: string,
  hindi: string,
  { pages, flag, entities = [] }: { pages: string[]; flag?: string; entities?: Entity[] },
): Chapter => ({ title: [english, hindi], pages, flag, entities });
