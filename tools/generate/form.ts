import {
  infoOf,
  isEntity,
  type Chapter,
  type Element,
  type Entity,
  type Field,
  type Page,
  type Rule,
  type Text,
} from '../../form/define';
import { withExits } from './exits';
import { rulesOfLines } from './statements';

/** The modules of form/ by their path. */
export type FormModules = Record<string, Record<string, unknown>>;

export interface Form {
  entities: Entity[];
  /** All fields, including those of nested tables and parts. */
  fields: Field[];
  rules: Rule[];
  pages: FormPage[];
  contents: Chapter[];
  /** The summary printed under the title of the return. */
  inShort: Element[];
  /** Pages that belong to no chapter, because they are opened by name or by their URL. */
  entrances: string[];
  constants: Record<string, string | number>;
  /** Texts of the screens that are not part of a page definition, by translation folder. */
  texts: Record<string, readonly Text[]>;
  misfits: Misfits;
}

export interface FormPage extends Page {
  name: string;
  file: string;
  module: string;
  /** The path that the route, the script and the data of the page have in common. */
  path: string;
}

/**
 * A mistake in form/. The message names the file and how to correct the mistake. There is no stack trace, since it
 * would only show calls in the generator.
 */
export class Misfit extends Error {
  override stack = this.message;
}

/** Collects mistakes in form/, so that all of them are reported at once. */
export class Misfits {
  private readonly list: string[] = [];
  /** The file of each entity, field, rule, chapter and page. */
  private readonly files = new Map<unknown, string>();

  constructor(modules: FormModules) {
    for (const [file, module] of Object.entries(modules))
      for (const value of Object.values(module).flat())
        for (const thing of [value, ...(isEntity(value) ? declaredWith(value) : [])])
          this.files.set(thing, file);
  }
  /** Reports a mistake with the file of the first of `things` whose file is known. */
  add(message: string, ...things: unknown[]) {
    const file = things
      .map((thing) => this.files.get(thing) ?? (thing as Partial<FormPage>)?.file)
      .find(Boolean);
    this.list.push(file ? `form/${file}: ${message}` : message);
  }
  throwAny() {
    if (this.list.length > 0) throw new Misfit([...new Set(this.list)].join('\n'));
  }
}

const isPage = (value: unknown): value is Page =>
  typeof value === 'object' && value !== null && 'body' in value && 'leave' in value;
const isRule = (value: unknown): value is Rule =>
  typeof value === 'object' &&
  value !== null &&
  'is' in value &&
  ['compute', 'judge', 'computeRows', 'offer'].includes((value as Rule).is);

export const withNested = (entity: Entity): Entity[] => [
  entity,
  ...[...infoOf(entity).nested, ...infoOf(entity).parts].flatMap(withNested),
];

const declaredWith = (entity: Entity): unknown[] =>
  withNested(entity).flatMap((part) => [part, ...infoOf(part).fields, ...infoOf(part).rules]);

/** The prefixes of the keys of an entity's fields: the name of the entity or, if it has none, the whole keys. */
export const namesOf = (entity: Entity): string[] => {
  const { name, fields } = infoOf(entity);
  return name ? [name] : fields.map(({ key }) => key);
};

/**
 * Folders of pages that are not part of the return. Their names must not change, because stored returns and scripts
 * contain the paths of these pages.
 */
const FOLDERS: Record<string, string> = {
  common_pages: 'common_pages/',
  wizard_pages: 'preliminary_wizard/',
  other: '',
};

const pagesOf = (module: FormModules[string]): Page[] =>
  [module.default].flat().flatMap((page) => (isPage(page) ? [page, ...(page.twins ?? [])] : []));
const roomOf = (file: string) => file.slice(0, file.lastIndexOf('/') + 1);

export function gather(modules: FormModules): Form {
  const misfits = new Misfits(modules);
  const contents = modules['contents.ts'].contents as Chapter[];
  const order = contents.flatMap(({ pages }) => pages);
  const placeOf = ({ name }: FormPage) => order.indexOf(name) + 1 || Infinity;
  const pages = withExits(
    Object.entries(modules)
      .flatMap(([file, module]) => pagesOf(module).map((page) => ({ file, page })))
      .map(({ file, page }): FormPage => {
        const [module, name] = page.id.split('/');
        return { ...page, name, file, module, path: `${FOLDERS[module] ?? 'fy_ITR7/'}${page.id}` };
      })
      .sort((one, other) => placeOf(one) - placeOf(other)),
    contents,
  );
  // If a field breaks two rules, only the first message is shown. So the rules are sorted by the order in which their
  // folders come in the return.
  const rooms = [...new Set(pages.map(({ file }) => roomOf(file)))];
  const exported = Object.entries(modules)
    .sort(([one], [other]) => rooms.indexOf(roomOf(one)) - rooms.indexOf(roomOf(other)))
    .flatMap(([, module]) => Object.values(module).flat());
  const entities = [...new Set(exported.filter(isEntity))];
  const fields = [...new Set(entities.flatMap(withNested).flatMap((entity) => infoOf(entity).fields))];
  const declared = exported.filter(isRule);
  const rules = [...new Set([...declared, ...entities.flatMap((entity) => infoOf(entity).rules)])];
  const form: Form = {
    entities,
    fields,
    rules: [...rules, ...rulesOfLines(pages, rules, misfits)],
    pages,
    contents,
    inShort: modules['contents.ts'].inShort as Element[],
    entrances: modules['contents.ts'].entrances as string[],
    constants: modules['constants.ts'].constants as Form['constants'],
    texts: Object.fromEntries(
      Object.entries(modules)
        .filter(([file]) => file.startsWith('texts/'))
        .map(([file, module]) => [file.slice('texts/'.length, -'.ts'.length), module.default as Text[]]),
    ),
    misfits,
  };
  return form;
}
