import type { JudgeRule } from './rules';

/**
 * A text in the program's two languages. The English one is also the key of the translation; where one English text has
 * two senses, the second says which it is: ['Total', 'कुल', 'before a noun'].
 */
export type Text = readonly [english: string, hindi: string, sense?: string];

/** Stands between a text and its sense, in the keys of the translation. */
export const SENSE = '\u2060';
export const textKey = ([english, , sense]: Text) => (sense ? `${english}${SENSE}${sense}` : english);

export type Kind =
  | 'text'
  | 'amount'
  | 'count'
  | 'rate'
  | 'date'
  | 'choice'
  | 'yesNo'
  | 'oneOf'
  | 'tick'
  /** The text shown for a date or a coded choice, kept beside its value. */
  | 'shown'
  /** No input: a rule of its own with its message lines; it may also carry a computed value. */
  | 'check';

/** What a text must look like, and what to tell a person whose text does not. */
export interface Format {
  pattern: string;
  says: Text;
  /** The longest text that can fit the pattern. */
  length: number;
  /** Letters are stored in capitals. */
  capitals?: boolean;
  /** Its zeros in front belong to it, up to its length: a spreadsheet drops them. */
  zeros?: boolean;
  /** Blanks or dashes that belong to it; others come with copied codes and are dropped. */
  keeps?: string;
  /** What people write in front of it that does not belong to it, as a pattern. */
  drops?: string;
  /** A function for formulas that must answer yes too, as for check digits. */
  passes?: string;
  /** Whoever reads the return sees only its last four characters. */
  isPrivate?: boolean;
}

/**
 * A list of codes with their texts, in the order in which they are offered, and by what else people look for them.
 * Between semicolons stands what is said for that option alone: files may have it, too.
 */
export interface OptionList<Code extends string = string> {
  name: string;
  options: readonly (readonly [code: Code, english: string, hindi: string, alsoFoundBy?: string])[];
  /**
   * What is offered last, whatever is typed, unless that holds one of the words it is not for; without a code it only tells
   * what else there is. Of such a list nothing is taken that was not pointed at or typed in full.
   */
  otherwise?: readonly (readonly [code: Code | '', english: string, hindi: string, notFor?: string])[];
}

/** An option list with its codes as a type: a condition that names another code is an error in the editor. */
export const optionList = <const Code extends string>(
  name: string,
  options: OptionList<Code>['options'],
  otherwise?: OptionList<NoInfer<Code>>['otherwise'],
): OptionList<Code> => ({ name, options, otherwise });

/** CodeOf<typeof EXEMPTIONS> */
export type CodeOf<List extends OptionList> = List['options'][number][0];

export interface FieldOptions {
  /** The key of the control, where it is not entity and name joined by an underscore. */
  key?: string;
  /** The key whose rules judge the control, where it is not its own. */
  ruledBy?: string;
  /** Its member in the return JSON, where it is not the name; false: it stays out of the JSON. */
  json?: string | false;
  /** The key of an answer that is asked for here again: the page shows that one, and changes both. */
  sameAs?: string;
  /** What its own rules are kept under, where it is not its key. */
  rulesUnder?: string;
  /** Another field of the return has the same key; rules tell the two apart by the table of this one. */
  sharesKey?: boolean;
  /** Settled when the return was begun: shown, but not typed. */
  fixed?: boolean;
  /** What a new form holds. */
  initial?: string | number;
  format?: Format;
  /** Another code, with which the whole row belongs in another table: a file of such rows is told so once. */
  ofOtherTable?: Pick<Format, 'pattern' | 'says'>;
  /** The most characters that can be typed. */
  length?: number;
  /** An amount that may be below zero. */
  signed?: boolean;
  /** Digits after the point. */
  decimals?: number;
  /** The field of the same entity with whose code the codes that can be chosen here begin. */
  partOf?: string;
  /** The first and the last day that a date can be: a day as yyyy-mm-dd, 'today' or the key of another date. */
  from?: string;
  until?: string;
  /** The field of the same entity that shows only its end: whoever reads the return sees that one. */
  maskedBy?: string;
  /** It only helps to fill the page in: no review shows it, nor the printed return. */
  forFilling?: boolean;
  /**
   * Scripts know the controls of a page by their positions: this one comes behind those of the form there, wherever it is
   * drawn. What the program asks and does not file does so unless it says false here.
   */
  countedLast?: boolean;
  /** The control before which scripts find it, though a page draws it elsewhere. */
  countedBefore?: string;
  /** A review judges, like the page that asks it, each question whose key names no entity: this field too, or not. */
  judgedInReview?: boolean;
  help?: Text;
  /** For a check line: it has nothing to test. `silent` in rules.ts tells who needs it. */
  silent?: boolean;
  /** For a check line: its message stands where the check does, with the way to the answers that it concerns. */
  apart?: boolean;
}

interface FieldSpec<Code extends string = string> extends FieldOptions {
  is: 'field';
  kind: Kind;
  label: Text;
  /** Where it was declared: placeOf tells it. */
  place: Error;
  options?: OptionList<Code>;
  /** For a shown text: the name of the field whose value it shows. */
  shows?: string;
}
interface NestedSpec<S extends Specs = Specs> {
  is: 'nested';
  title: Text;
  /** Its own name, where it does not begin with that of the table around it. */
  table?: string;
  json?: string;
  fields: S;
}
interface PartSpec<S extends Specs = Specs> {
  is: 'part';
  name?: string;
  fields: S;
}
export interface Specs {
  [name: string]: FieldSpec | NestedSpec | PartSpec;
}

/** One field of the return, with the codes that it can hold. */
export interface Field<Code extends string = string> extends Omit<FieldSpec<Code>, 'json'> {
  /** Its key in the form data, and the name of its control. */
  readonly key: string;
  /** How formulas and conditions name it. */
  readonly ref: string;
  /** What its rules are kept under: its key, unless it shares that or says otherwise. */
  readonly id: string;
  readonly entity: string;
  readonly name: string;
  /** The tables whose rows hold it, from the outermost to its own; empty for a field of the return itself. */
  readonly tables: readonly string[];
  /** Its place in the return JSON: for a row field below its row. */
  readonly json: string | false;
}

export interface EntityInfo {
  readonly name: string;
  /** What a table inside the rows of another is called. */
  readonly title?: Text;
  readonly json: string | false;
  readonly tables: readonly string[];
  readonly isTable: boolean;
  readonly fields: readonly Field[];
  readonly nested: readonly Entity[];
  readonly parts: readonly Entity[];
  /** The rules of checks that were declared with their lines. */
  readonly rules: readonly JudgeRule[];
  /** The table behind whose rows its own are filed; their members have the same names. */
  readonly joins?: Entity;
}

const INFO = Symbol('what an entity is');

export interface Entity {
  readonly [INFO]: EntityInfo;
}

/** An entity gives its fields, nested tables and parts by name. */
export type EntityOf<S extends Specs> = Entity & {
  readonly [N in keyof S]: S[N] extends NestedSpec<infer F> | PartSpec<infer F>
    ? EntityOf<F>
    : S[N] extends FieldSpec<infer Code>
      ? Field<Code>
      : Field;
};

/** The file and line of form/ from which a word of form/define was called. */
export const placeOf = ({ stack = '' }: Error) =>
  /\bform\/(?!define\/)[^:)]+:\d+/.exec(stack)?.[0] ?? 'form/';

/** Stops the build where the mistake stands. Where only the generator comes upon it, the types tell the place. */
export function refuse(mistake: string): never {
  const place = placeOf(new Error());
  const error = place === 'form/' ? new TypeError() : new Error();
  error.message = `${place}: ${mistake}; correct it.`;
  error.stack = error.message;
  throw error;
}

/** What a word of form/define was handed. A mistyped name gives undefined. */
export const defined = <T>(thing: T): T =>
  thing === undefined ? refuse('a name that is used here does not exist') : thing;

export const infoOf = (entity: Entity): EntityInfo => defined(entity)[INFO];

/** An entity gives its members by name, and refuses a name that it does not have. */
const withMembers = (members: [name: string, member: Field | Entity][], info: EntityInfo): Entity =>
  new Proxy(
    { ...Object.fromEntries(members), [INFO]: info },
    {
      get: (entity, name) =>
        typeof name === 'symbol' || name in entity
          ? Reflect.get(entity, name)
          : refuse(`${info.name || 'what is declared'} has no ${name}`),
    },
  );

const fieldsByRef = new Map<string, Field>();

/** The field that formulas call by a name. */
export const fieldOf = (ref: string) => fieldsByRef.get(ref);

/** The field that messages call by its key. */
export const fieldCalled = (key: string) =>
  defined([...fieldsByRef.values()].find((field) => field.key === key)!);

function register(field: Field): Field {
  fieldsByRef.set(field.ref, field);
  return field;
}

export const isEntity = (value: unknown): value is Entity =>
  typeof value === 'object' && value !== null && INFO in value;

const field =
  (kind: Kind) =>
  (english: string, hindi: string, options: FieldOptions = {}): FieldSpec => ({
    is: 'field',
    kind,
    place: new Error(),
    label: [english, hindi],
    ...options,
  });

const chosen =
  (kind: Kind) =>
  <Code extends string>(
    english: string,
    hindi: string,
    options: OptionList<Code>,
    more: FieldOptions = {},
  ): FieldSpec<Code> => ({
    ...field(kind)(english, hindi, more),
    options: defined(options),
  });

export const text = field('text');
export const amount = field('amount');
export const count = field('count');
export const rate = field('rate');
export const date = field('date');
export const yesNo = field('yesNo');
export const tick = field('tick');
export const choice = chosen('choice');
export const oneOf = chosen('oneOf');

/** A place of its own on the page for the message of a rule that belongs to no single answer. */
export const checkLine = (options: FieldOptions = {}): FieldSpec => ({
  ...field('check')('', '', { json: false, ...options }),
});

/** What a check line tests: makes its rule once the line has its field. */
export type CheckOf = (line: Field) => JudgeRule | undefined;

/**
 * Check lines by their keys, each with its rule, in the order in which a page lists them. Among the elements of a page
 * they stand as a whole, or one by one. Those of a table judge each of its rows.
 */
export function checks<L extends Record<string, CheckOf>>(
  lines: L,
  table?: Entity,
): Entity & Record<keyof L, Field> {
  const place = new Error();
  const fields = Object.keys(lines).map((key) =>
    register({
      is: 'field',
      place,
      kind: 'check',
      label: ['', ''],
      key,
      ref: key,
      id: key,
      entity: table ? infoOf(table).name : '',
      name: key,
      tables: table ? infoOf(table).tables : [],
      json: false,
    }),
  );
  if (table) (infoOf(table).fields as Field[]).push(...fields);
  const info: EntityInfo = {
    name: '',
    json: false,
    tables: [],
    isTable: false,
    fields,
    nested: [],
    parts: [],
    rules: fields.flatMap((field) => {
      const rule = lines[field.key](field);
      if (!rule) field.silent = true;
      return rule ?? [];
    }),
  };
  return withMembers(
    fields.map((field) => [field.key, field]),
    info,
  ) as Entity & Record<keyof L, Field>;
}

/** The shown text of a date or choice beside it, for entities that keep both. */
export const shown = (of: string, options: FieldOptions = {}): FieldSpec => ({
  ...field('shown')('', '', { json: false, ...options }),
  shows: of,
});

/** A table inside the rows of a table. */
export const nested = <S extends Specs>(
  title: Text,
  fields: S,
  more: Pick<NestedSpec, 'table' | 'json'> = {},
): NestedSpec<S> => ({
  is: 'nested',
  title,
  fields,
  ...more,
});

/** Fields of a row that carry an entity name of their own. */
export const part = <S extends Specs>(fields: S): PartSpec<S> => ({ is: 'part', fields });

/** Fields of the return itself. Without a name their keys are bare. */
export const entity = <S extends Specs>(name: string, json: string | false, fields: S): EntityOf<S> =>
  build({ name, json, tables: [], isTable: false }, fields);

/** Fields that are not filed, but that scripts count like those of the form. */
export const countedEntity = <S extends Specs>(name: string, fields: S): EntityOf<S> =>
  build({ name, json: false, tables: [], isTable: false }, fields, true);

/** A list of rows. Its JSON place is that of the list. */
export const table = <S extends Specs>(
  name: string,
  json: string | false,
  fields: S,
  more: Pick<EntityInfo, 'joins'> = {},
): EntityOf<S> => build({ name, json, tables: [name], isTable: true, ...more }, fields);

function build<S extends Specs>(
  own: Pick<EntityInfo, 'name' | 'title' | 'json' | 'tables' | 'isTable' | 'joins'>,
  specs: S,
  isCounted = false,
): EntityOf<S> {
  const inRow = own.tables.length > 0;
  const place = (member: string | false) => {
    if (member === false || own.json === false) return false;
    return own.isTable ? member : `${own.json}.${member}`;
  };
  const members = Object.entries(specs).map(([name, spec]): [string, Field | Entity] => {
    if (spec.is === 'nested') {
      const table = spec.table ?? `${own.name}_${name}`;
      const json = place(spec.json ?? name);
      const { title, fields } = spec;
      return [
        name,
        build({ name: table, title, json, tables: [...own.tables, table], isTable: true }, fields),
      ];
    }
    if (spec.is === 'part') {
      const json = place(name);
      return [name, build({ name, json, tables: own.tables, isTable: false }, spec.fields)];
    }
    const key = spec.key ?? (own.name ? `${own.name}_${name}` : name);
    const bare = !own.name || !key.startsWith(`${own.name}_`);
    const id = spec.rulesUnder ?? (spec.sharesKey ? `${key}@${own.tables.at(-1)}` : key);
    const json = place(spec.json ?? name);
    return [
      name,
      register({
        countedLast: !json && !bare && !isCounted && spec.kind !== 'check' && spec.kind !== 'shown',
        ...spec,
        key,
        ref: bare || id !== key ? id : `${own.name}.${key.slice(own.name.length + 1)}`,
        id,
        entity: own.name,
        name,
        tables: inRow ? own.tables : [],
        json,
      }),
    ];
  });
  const entities = members.map(([, member]) => member).filter(isEntity);
  const info: EntityInfo = {
    ...own,
    fields: members.map(([, member]) => member).filter((member): member is Field => !isEntity(member)),
    nested: entities.filter((entity) => infoOf(entity).isTable),
    parts: entities.filter((entity) => !infoOf(entity).isTable),
    rules: [],
  };
  return withMembers(members, info) as EntityOf<S>;
}
