import type { JudgeRule } from './rules';

/**
 * A text in English and Hindi. The English text is also the key of its translation; if it has two meanings, `sense`
 * tells them apart: ['Total', 'कुल', 'before a noun'].
 */
export type Text = readonly [english: string, hindi: string, sense?: string];

/** Separates a text from its sense in translation keys. */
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
  /** The display text of a date or a coded choice, stored in a field of its own. */
  | 'shown'
  /** Not an input, but a place on the page for the message of a rule. It may also hold a computed value. */
  | 'check';

export interface Format {
  pattern: string;
  says: Text;
  /** The maximum length of a matching text. */
  length: number;
  /** Letters are converted to capitals. */
  capitals?: boolean;
  /** Leading zeros are restored up to `length`, because spreadsheets drop them. */
  zeros?: boolean;
  /** Blanks or dashes that are part of the value; all others are removed, since copied codes often contain some. */
  keeps?: string;
  /** A pattern for a prefix that people type but that is not part of the value, such as +91. */
  drops?: string;
  /** The name of a formula function that must also accept the value, for example to verify check digits. */
  passes?: string;
  /** Reviews and the printed return show only the last four characters. */
  isPrivate?: boolean;
}

/**
 * The options of a drop-down: codes with their texts in display order, and further words by which an option can be
 * found. Words between semicolons mean only this option, so an imported file may have them in place of the code.
 */
export interface OptionList<Code extends string = string> {
  name: string;
  options: readonly (readonly [code: Code, english: string, hindi: string, alsoFoundBy?: string])[];
  /**
   * Options that are offered last for every search text, unless the text contains one of the words in `notFor`. An
   * entry without a code is only a hint. In a list with such options the user has to click an option or type it in
   * full.
   */
  otherwise?: readonly (readonly [code: Code | '', english: string, hindi: string, notFor?: string])[];
}

/** An option list whose codes are a type, so that comparing a field with an unknown code is a compile error. */
export const optionList = <const Code extends string>(
  name: string,
  options: OptionList<Code>['options'],
  otherwise?: OptionList<NoInfer<Code>>['otherwise'],
): OptionList<Code> => ({ name, options, otherwise });

/** The codes of an option list as a type: CodeOf<typeof EXEMPTIONS>. */
export type CodeOf<List extends OptionList> = List['options'][number][0];

export interface FieldOptions {
  /** The key of the control, if it differs from the default `<entity>_<name>`. */
  key?: string;
  /** The key of the field whose rules validate this control, if not its own. */
  ruledBy?: string;
  /** The member in the return JSON, if it differs from the name; false keeps the field out of the JSON. */
  json?: string | false;
  /**
   * The key of another field for the same answer: the page shows that field's value, and a change is written to both.
   */
  sameAs?: string;
  /** The key of this field's rules in the rule data, if it differs from the key of the field. */
  rulesUnder?: string;
  /** Another field has the same key, so the name of the table is added to the key of this one in the rule data. */
  sharesKey?: boolean;
  /** Read-only, because the value was set when the return was created. */
  fixed?: boolean;
  /** The default value in a new return. */
  initial?: string | number;
  format?: Format;
  /**
   * A pattern for codes whose rows belong in another table. If a file of such rows is imported, one message is shown
   * for all of them.
   */
  ofOtherTable?: Pick<Format, 'pattern' | 'says'>;
  length?: number;
  signed?: boolean;
  decimals?: number;
  /** Another field of the entity that filters the options: only codes that begin with its value are offered. */
  partOf?: string;
  /** The earliest and latest date allowed: yyyy-mm-dd, 'today' or the key of another date field. */
  from?: string;
  until?: string;
  /** The rules of the field say what to do with a date outside these limits, so only the calendar keeps to them. */
  limitsOnlyCalendar?: boolean;
  /**
   * Another field of the entity that holds only the last characters of this one. Reviews and the printed return show
   * that field instead.
   */
  maskedBy?: string;
  /** Only helps to fill in the page, so reviews and the printed return leave it out. */
  forFilling?: boolean;
  /**
   * Scripts address the controls of a page by position. This control is counted after those of the official form,
   * wherever it is drawn. That is the default for fields that are not filed.
   */
  countedLast?: boolean;
  /** The key of the control before which this one is counted when scripts address controls by position. */
  countedBefore?: string;
  /** Whether reviews validate this field. By default they validate only questions whose key has no entity name. */
  judgedInReview?: boolean;
  help?: Text;
  /** For a check line without a rule, which exists only for scripts; see `silent` in rules.ts. */
  silent?: boolean;
  /** For a check line: the message is shown at the check line itself, with a link to the fields concerned. */
  apart?: boolean;
}

interface FieldSpec<Code extends string = string> extends FieldOptions {
  is: 'field';
  kind: Kind;
  label: Text;
  /** Records the file and line of the declaration, for `placeOf`. */
  place: Error;
  options?: OptionList<Code>;
  /** For a field that stores a display text: the name of the field with the value. */
  shows?: string;
}
interface NestedSpec<S extends Specs = Specs> {
  is: 'nested';
  title: Text;
  /** The name of the table, if it differs from the default `<outer table>_<name>`. */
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

/** A field of the return; `Code` is the type of its option codes. */
export interface Field<Code extends string = string> extends Omit<FieldSpec<Code>, 'json'> {
  /** The key in the form data, and the name of the control. */
  readonly key: string;
  /** The name used in formulas and conditions. */
  readonly ref: string;
  /** The key of its rules in the rule data: the field's own key by default. */
  readonly id: string;
  readonly entity: string;
  readonly name: string;
  /** The tables around the field, outermost first; empty if it is not in a table. */
  readonly tables: readonly string[];
  /** The path in the return JSON, relative to the row for a field in a table. */
  readonly json: string | false;
}

export interface EntityInfo {
  readonly name: string;
  /** The title of a nested table. */
  readonly title?: Text;
  readonly json: string | false;
  readonly tables: readonly string[];
  readonly isTable: boolean;
  readonly fields: readonly Field[];
  readonly nested: readonly Entity[];
  readonly parts: readonly Entity[];
  /** Rules declared together with their check lines. */
  readonly rules: readonly JudgeRule[];
  /** Another table to whose list in the return JSON the rows of this table are appended. */
  readonly joins?: Entity;
}

const INFO = Symbol('what an entity is');

export interface Entity {
  readonly [INFO]: EntityInfo;
}

/** An entity with its fields, nested tables and parts as properties. */
export type EntityOf<S extends Specs> = Entity & {
  readonly [N in keyof S]: S[N] extends NestedSpec<infer F> | PartSpec<infer F>
    ? EntityOf<F>
    : S[N] extends FieldSpec<infer Code>
      ? Field<Code>
      : Field;
};

/** The file and line in form/ that called a function of form/define. */
export const placeOf = ({ stack = '' }: Error) =>
  /(?<![\w-])form\/(?!define\/)[^:)]+:\d+/.exec(stack)?.[0] ?? 'form/';

/**
 * Stops the build with an error that names the file and line in form/. If the stack has no such line, a TypeError makes
 * the build print the errors of the compiler, which name the place.
 */
export function refuse(mistake: string): never {
  const place = placeOf(new Error());
  const error = place === 'form/' ? new TypeError() : new Error();
  error.message = `${place}: ${mistake}; correct it.`;
  error.stack = error.message;
  throw error;
}

/** Returns the argument, or stops the build if it is undefined, which means a misspelt name. */
export const defined = <T>(thing: T): T =>
  thing === undefined ? refuse('a name that is used here does not exist') : thing;

export const infoOf = (entity: Entity): EntityInfo => defined(entity)[INFO];

/**
 * Makes the fields and nested tables of an entity available as its properties. Reading one that does not exist stops
 * the build.
 */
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

/** Finds a field by the name that formulas use for it. */
export const fieldOf = (ref: string) => fieldsByRef.get(ref);

/** Finds a field by its key, which messages use in their placeholders. */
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

/** A check line: a place on the page for the message of a rule that concerns no single field. */
export const checkLine = (options: FieldOptions = {}): FieldSpec => ({
  ...field('check')('', '', { json: false, ...options }),
});

/** Creates the rule of a check line from the line's field. */
export type CheckOf = (line: Field) => JudgeRule | undefined;

/**
 * Declares check lines with their rules, by key and in display order. A page can list all of them at once or each by
 * itself. With a table, the rules are checked for each of its rows.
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

/** The display text of a date or choice, for entities that store this text beside the value. */
export const shown = (of: string, options: FieldOptions = {}): FieldSpec => ({
  ...field('shown')('', '', { json: false, ...options }),
  shows: of,
});

/** A nested table: each row of the outer table has its own rows of it. */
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

/** A group of fields in a table row. Their keys begin with the name of the group instead of the table's. */
export const part = <S extends Specs>(fields: S): PartSpec<S> => ({ is: 'part', fields });

/** Declares fields outside tables. If the entity has no name, the keys have no prefix. */
export const entity = <S extends Specs>(name: string, json: string | false, fields: S): EntityOf<S> =>
  build({ name, json, tables: [], isTable: false }, fields);

/** Fields that are not filed, but keep their position on the page when scripts address controls by position. */
export const countedEntity = <S extends Specs>(name: string, fields: S): EntityOf<S> =>
  build({ name, json: false, tables: [], isTable: false }, fields, true);

/** Declares a table; `json` is the path of its list in the return JSON. */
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
