import {
  about,
  isEntity,
  type Chapter,
  type Entity,
  type Field,
  type Page,
  type Rule,
  type Text,
} from '../../form/define';

/** The modules of form/ by their path below it, as the bundler finds them. */
export type FormModules = Record<string, Record<string, unknown>>;

/** All that form/ says, gathered. */
export interface Form {
  entities: Entity[];
  /** Every field, those of nested tables and parts included. */
  fields: Field[];
  rules: Rule[];
  pages: FormPage[];
  contents: Chapter[];
  /** Pages that screens outside the return open. */
  entrances: string[];
  constants: Record<string, string | number>;
  /** Texts of the screens that no page definition holds, by translation folder. */
  texts: Record<string, readonly Text[]>;
}

export interface FormPage extends Page {
  name: string;
  module: string;
  /** Folder and file under which its route, its script and its data lie. */
  path: string;
}

/** Something in form/ that does not fit together: where, and how to mend it. */
export class Misfit extends Error {}

const isPage = (value: unknown): value is Page =>
  typeof value === 'object' && value !== null && 'body' in value && 'leave' in value;

export const within = (entity: Entity): Entity[] => [
  entity,
  ...[...about(entity).nested, ...about(entity).parts].flatMap(within),
];

export function gather(modules: FormModules): Form {
  const exported = Object.values(modules).flatMap((module) => Object.values(module));
  const entities = [...new Set(exported.filter(isEntity))];
  const pages = Object.entries(modules)
    .filter(([, module]) => isPage(module.default))
    .map(([file, module]): FormPage => {
      const page = module.default as Page;
      const path = file.replace(/\.ts$/, '');
      const [folder, name] = path.split('/').slice(-2);
      if (page.id !== `${folder}/${name}`)
        throw new Misfit(`form/${file}: the page calls itself "${page.id}"; write "${folder}/${name}".`);
      return { ...page, name, module: folder, path };
    });
  const fields = entities.flatMap(within).flatMap((entity) => about(entity).fields);
  const contents = modules['contents.ts'].contents as Chapter[];
  checkNames(fields, contents);
  return {
    entities,
    fields,
    rules: Object.entries(modules).flatMap(([file, { default: rules }]) =>
      Array.isArray(rules) && !file.startsWith('texts/') ? (rules as Rule[]) : [],
    ),
    pages,
    contents,
    entrances: modules['contents.ts'].entrances as string[],
    constants: modules['constants_2024.ts'].constants_2024 as Form['constants'],
    texts: Object.fromEntries(
      Object.entries(modules)
        .filter(([file]) => file.startsWith('texts/'))
        .map(([file, module]) => [file.slice('texts/'.length, -'.ts'.length), module.default as Text[]]),
    ),
  };
}

/** Names that stand as texts, where the editor cannot tell a wrong one. */
function checkNames(fields: Field[], contents: Chapter[]) {
  const keys = new Set(fields.map(({ key }) => key));
  const check = (place: string, name?: string) => {
    if (name && !keys.has(name))
      throw new Misfit(`${place} names ${name}, which is no field; correct the name.`);
  };
  for (const { ref, ruledBy, sameAs } of fields) [ruledBy, sameAs].forEach((name) => check(ref, name));
  for (const { title, flag } of contents) check(`The chapter "${title[0]}" of form/contents.ts`, flag);
}
