import type { ConditionTree } from '../../engine/rule-data';
import { prepareCondExp } from '../../engine/rules/compile';
import {
  about,
  any,
  type Condition,
  type Element,
  type Entity,
  type ElementData,
  type Field,
  type FieldData,
  type PageData,
  type RowsData,
  type TableData,
} from '../../form/define';
import { SOLUTION } from './editions';
import { Misfit, within, type Form, type FormPage } from './form';
import { previewOutline } from './preview';

/** The name of a drop-down's own option source: its key and its page, without underscores. */
const sourceName = (key: string, page: string) =>
  key.replaceAll('_', '') + page.replace(/(^|_)(\w)/g, (_, __, letter: string) => letter.toUpperCase());

export function pageData(page: FormPage, { fields, rules }: Form): PageData {
  const computed = new Set(
    rules.flatMap((rule) =>
      rule.is === 'compute' && !rule.proposes && !rule.answerable && !rule.when ? [rule.field.key] : [],
    ),
  );
  const required = (key: string) => {
    const asking = rules.filter(
      (rule) => rule.is === 'judge' && rule.wrong === 'missing' && rule.field.key === key,
    );
    const conditions = asking.flatMap(({ when }) => when ?? []);
    if (conditions.length < asking.length) return true;
    return conditions.length > 0 ? any(...conditions) : undefined;
  };
  const tables: Record<string, TableData> = {};
  const sibling = (field: Field, name: string) => {
    const found = fields.find((other) => other.entity === field.entity && other.name === name);
    if (!found) throw new Misfit(`${field.ref} names ${name}, which its entity does not have.`);
    return found.key;
  };

  const fieldData = (field: Field): FieldData => ({
    is: 'field',
    key: field.key,
    ruleKey: field.ruledBy ?? field.key,
    entity: field.entity,
    name: field.name,
    kind: field.kind,
    label: field.label[0],
    help: field.help?.[0],
    options: field.options?.name,
    source: field.kind === 'choice' ? sourceName(field.key, page.name) : undefined,
    partOf: field.partOf && sibling(field, field.partOf),
    initial: field.initial,
    length: field.length ?? field.format?.length,
    capitals: field.format?.capitals,
    signed: field.signed,
    decimals: field.decimals,
    from: field.from,
    until: field.until,
    computed: field.fixed || computed.has(field.key) || undefined,
    required: required(field.ruledBy ?? field.key),
    shows: field.shows && sibling(field, field.shows),
    sameAs: field.sameAs ?? fields.find(({ sameAs }) => sameAs === field.key)?.key,
  });

  const elementData = (element: Element): ElementData => {
    switch (element.is) {
      case 'field':
        return fieldData(element);
      case 'lookUp':
        return {
          ...fieldData(element.field),
          onBlur: {
            operation: element.operation,
            fills: Object.fromEntries(
              Object.entries(element.fills).map(([name, fields]) => [name, fields.map(({ key }) => key)]),
            ),
          },
        };
      case 'section':
        return { ...element, title: element.title[0], elements: element.elements.map(elementData) };
      case 'block':
        return { ...element, elements: element.elements.map(elementData) };
      case 'note':
        return { is: 'note', text: element.text[0] };
      case 'values':
        return { is: 'values', fields: element.fields.map(fieldData) };
      case 'person':
        return {
          is: 'person',
          label: element.label[0],
          pan: fieldData(element.pan),
          aadhaar: fieldData(element.aadhaar),
        };
      case 'grid':
        return {
          is: 'grid',
          columns: element.columns.map(([english]) => english),
          rows: element.rows.map(({ title, cells }) => ({
            title: title[0],
            cells: cells.map((cell) => (cell ? fieldData(cell) : null)),
          })),
        };
      case 'rows':
        return rowsData(element);
      case 'piece':
        return element;
    }
  };

  const describe = (table: Entity) => {
    for (const entity of within(table).filter((entity) => about(entity).isTable))
      tables[about(entity).name] = {
        name: about(entity).name,
        fields: [entity, ...about(entity).parts].flatMap((entity) => about(entity).fields.map(fieldData)),
        nested: about(entity).nested.map((inner) => about(inner).name),
      };
  };
  page.rowOf.forEach(describe);

  const rowsData = ({
    table,
    title,
    columns,
    totals,
    entry,
    ...more
  }: Extract<Element, { is: 'rows' }>): RowsData => {
    describe(table);
    return {
      ...more,
      table: about(table).name,
      title: title[0],
      columns: columns.map(({ key }) => key),
      totals: (totals ?? []).map(fieldData),
      entry: entry.by === 'editor' ? { ...entry, elements: entry.elements.map(elementData) } : entry,
    };
  };

  return {
    name: page.name,
    id: page.path,
    module: page.module,
    title: page.title[0],
    help: page.help?.[0],
    rowOf: page.rowOf.map((table) => about(table).name),
    body: page.body.map(elementData),
    leave: Object.entries(page.leave).map(([event, { text, validate, save }]) => ({
      event,
      text: text[0],
      validate,
      save,
    })),
    readOnly: page.readOnly,
    tables,
  };
}

/** Which page follows which event: for the first condition that holds, or outright. */
export function routing({ pages }: Form) {
  const known = new Set(pages.map(({ name }) => name));
  const target = (from: FormPage, page: string) => {
    if (!known.has(page))
      throw new Misfit(`form/${from.path}.ts leads to "${page}", which is no page of form/.`);
    return { value: { page } };
  };
  // The evaluator of routes knows fields with an entity before them, and text literals in single quotes.
  const expression = (when: Condition) =>
    prepareCondExp(when as ConditionTree, (ref) => (ref.includes('.') ? ref : `page.${ref}`)).replaceAll(
      '"',
      "'",
    );
  return Object.fromEntries(
    pages.map((page) => [
      page.name,
      Object.fromEntries(
        Object.entries(page.leave).map(([event, { to }]) => [
          event,
          to.some(({ when }) => when)
            ? {
                conditions: Object.fromEntries(
                  to.map(({ page: next, when }) => [when ? expression(when) : 'true', target(page, next)]),
                ),
              }
            : target(page, to[0].page),
        ]),
      ),
    ]),
  );
}

export const pagePaths = ({ pages }: Form) =>
  Object.fromEntries(pages.map(({ name, path }) => [`${name}_${SOLUTION}`, path]));

/** A page that the user cannot get to is a mistake of its definition. */
export function unreachable({ pages, contents, entrances }: Form): string[] {
  const reached = new Set([...entrances, ...contents.flatMap(({ pages }) => pages)]);
  const rowPages = (elements: Element[]): string[] =>
    elements.flatMap((element) => {
      if (element.is === 'rows')
        return element.entry.by === 'pages' ? [element.entry.add, element.entry.edit] : [];
      return 'elements' in element ? rowPages(element.elements) : [];
    });
  for (const { leave, body } of pages) {
    for (const { to } of Object.values(leave)) to.forEach(({ page }) => reached.add(page));
    rowPages(body).forEach((page) => reached.add(page));
  }
  return pages.filter(({ name }) => !reached.has(name)).map(({ path }) => path);
}

/**
 * Where the error list leads: the page of each field, table and entity, in the order in which the pages show them.
 * Rows lead to the page with their table.
 */
export function pagesOfEntities({ pages }: Form): Record<string, string> {
  const found: Record<string, string> = {};
  const note = (entity: string, page: string) => (found[entity] ??= page);
  const visit = (page: FormPage, elements: Element[]): void => {
    for (const element of elements) {
      if (element.is === 'field')
        [element.key, element.entity].filter(Boolean).forEach((name) => note(name, page.name));
      if (element.is === 'lookUp') visit(page, [element.field]);
      if (element.is === 'rows')
        within(element.table).forEach((entity) =>
          [about(entity).name, ...about(entity).fields.map(({ key }) => key)].forEach((name) =>
            note(name, page.name),
          ),
        );
      if (element.is === 'grid')
        element.rows.forEach(({ cells }) =>
          visit(
            page,
            cells.filter((cell) => !!cell),
          ),
        );
      if ('elements' in element) visit(page, element.elements);
    }
  };
  for (const page of pages) if (page.rowOf.length === 0 && !page.readOnly) visit(page, page.body);
  return found;
}

/** The pages, the ways between them, and the whole return for reading. */
export function pageFiles(form: Form): Record<string, unknown> {
  const lost = unreachable(form);
  if (lost.length > 0)
    throw new Misfit(
      `No page and no chapter of form/contents.ts leads to ${lost.join(', ')}; add a way there.`,
    );
  const titleOf = (name: string) => form.pages.find((page) => page.name === name)?.title[0];
  return {
    'json/MetaData.json': { default: routing(form) },
    'json/pages_path_info.json': pagePaths(form),
    'json/entity_pages.json': pagesOfEntities(form),
    'json/contents.json': form.contents.map(({ title, pages, flag }) => ({
      title: title[0],
      flag,
      pages: pages.map((name) => ({ name, title: titleOf(name) })),
    })),
    'json/preview_itr7.json': previewOutline(form),
    ...Object.fromEntries(form.pages.map((page) => [`json/pages/${page.path}.json`, pageData(page, form)])),
  };
}
