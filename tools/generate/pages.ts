import type { ConditionTree } from '../../engine/rule-data';
import { prepareCondExp } from '../../engine/rules/compile';
import type { AskedWhen } from '../../engine/rules/rule-set';
import {
  about,
  any,
  fieldOf,
  textKey,
  written,
  type Element,
  type ElementData,
  type Entity,
  type Entry,
  type Field,
  type FieldData,
  type JudgeRule,
  type Line,
  type LineData,
  type PageData,
  type QuestionData,
  type RowsData,
  type Statement,
  type StatementData,
  type TableData,
  type Test,
  type Text,
} from '../../form/define';
import { csvTemplates } from './csv-templates';
import { SOLUTION } from './editions';
import { allElements, chapterOf, mirroredBy, withEditors, withLinked } from './exits';
import { within, type Form, type FormPage } from './form';
import { previewOutline } from './preview';
import {
  fieldsOn,
  layGrid,
  layStatement,
  namedIn,
  sourcesIn,
  type LaidLine,
  type LaidStatement,
} from './layout';

/** The name of a drop-down's own option source: its key and its page, with capitals for underscores. */
const sourceName = (key: string, page: string) =>
  `${key}_${page}`.replace(/_+(\w)/g, (_, letter: string) => letter.toUpperCase());

/** What the rules say of each field, looked up for every page. */
function askedOf(form: Form) {
  const { fields, rules } = form;
  const computed = new Set(
    rules.flatMap((rule) =>
      rule.is === 'compute' && !rule.proposes && !rule.answerable && !rule.typedUnless ? [rule.field.id] : [],
    ),
  );
  const computedWhile = new Map(
    rules.flatMap((rule) =>
      rule.is === 'compute' && rule.typedUnless ? [[rule.field.id, written(rule.typedUnless)]] : [],
    ),
  );
  const offered = new Map(
    rules.flatMap((rule) => (rule.is === 'offer' ? [[rule.field.id, written(rule.when)]] : [])),
  );
  const judges = new Map<string, JudgeRule[]>();
  for (const rule of rules)
    if (rule.is === 'judge') judges.set(rule.field.id, [...(judges.get(rule.field.id) ?? []), rule]);
  const siblings = new Map(fields.map((field) => [`${field.entity} ${field.name}`, field]));
  const twins = new Map(fields.flatMap((field) => (field.sameAs ? [[field.sameAs, field.key]] : [])));
  const required = (id: string): true | string | undefined => {
    const asking = (judges.get(id) ?? []).filter(({ wrong }) => wrong === 'missing');
    const conditions = asking.flatMap(({ when }) => when ?? []);
    if (conditions.length < asking.length) return true;
    return conditions.length > 0 ? written(any(...conditions)) : undefined;
  };
  const titles = new Map(form.pages.map(({ name, title }) => [name, textKey(title)]));
  const titleOf = (page: string) => titles.get(page) ?? '';
  const madeTables = new Set(rules.flatMap((rule) => (rule.is === 'computeRows' ? [rule.table] : [])));
  const filedTables = new Set(
    form.entities.flatMap((entity) => (about(entity).json === false ? [] : about(entity).tables)),
  );
  /** The most rows of a table hold wherever it is listed. */
  const mostRows = new Map(
    form.pages
      .flatMap(({ body }) => allElements(body))
      .flatMap((element) => (element.is === 'rows' && element.most ? [[element.table, element.most]] : [])),
  );
  const sources = sourcesIn(form);
  return {
    computed,
    filedTables,
    computedWhile,
    offered,
    judges,
    siblings,
    twins,
    required,
    titleOf,
    madeTables,
    mostRows,
    sources,
  };
}

const hasInput = ({ kind }: Field) => kind !== 'check' && kind !== 'shown';

const REFERENCE = /@\{([^}]+)\}/g;

/** The fields that a test names, in its order. */
export const fieldsIn = (test: Test): Field[] =>
  [...written(test).matchAll(REFERENCE)].flatMap(([, ref]) => fieldOf(ref) ?? []);

export function pageData(page: FormPage, form: Form, asked = askedOf(form)): PageData {
  const {
    computed,
    filedTables,
    computedWhile,
    offered,
    judges,
    siblings,
    twins,
    required,
    titleOf,
    sources,
    madeTables,
    mostRows,
  } = asked;
  const tables: Record<string, TableData> = {};
  const own = new Set(fieldsOn(page.body));
  const chapter = chapterOf(page, form.contents);
  const sibling = (field: Field, name: string) => {
    const found = siblings.get(`${field.entity} ${name}`);
    if (!found) form.misfits.add(`${field.ref} names ${name}, which its entity does not have.`, page);
    return found?.key;
  };

  /** What a check concerns: as it says itself, else the answers of this page that it compares. */
  const concerned = (check: Field): string[] | undefined => {
    const [rule] = judges.get(check.id) ?? [];
    if (check.kind !== 'check' || typeof rule?.wrong !== 'object' || !('brokenWhen' in rule.wrong))
      return undefined;
    const named = rule.at ?? fieldsIn(rule.wrong.brokenWhen).filter((field) => own.has(field));
    const typed = named.filter(({ id }) => !computed.has(id));
    return [...new Set((typed.length > 0 ? typed : named).map(({ key }) => key))];
  };

  const fieldData = (field: Field): FieldData => ({
    is: 'field',
    key: field.key,
    ruleKey: field.ruledBy ?? field.id,
    entity: field.entity,
    name: field.name,
    kind: field.kind,
    label: textKey(field.label),
    help: field.help && textKey(field.help),
    options: field.options?.name,
    source: field.kind === 'choice' ? sourceName(field.key, page.name) : undefined,
    offered: offered.get(field.id),
    partOf: field.partOf && sibling(field, field.partOf),
    initial: field.initial,
    length: field.length ?? field.format?.length,
    capitals: field.format?.capitals,
    keeps: field.format && (field.format.keeps ?? ''),
    drops: field.format?.drops,
    signed: field.signed,
    decimals: field.decimals,
    from: field.from,
    until: field.until,
    computed: field.fixed || computed.has(field.id) || undefined,
    computedWhile: computedWhile.get(field.id),
    helps: (filedTables.has(field.tables[0]) && field.json === false && hasInput(field)) || undefined,
    masked: !!field.maskedBy || undefined,
    isPrivate: field.format?.isPrivate,
    required: required(field.ruledBy ?? field.id),
    shows: field.shows && sibling(field, field.shows),
    sameAs: field.sameAs ?? twins.get(field.key),
    at: concerned(field),
  });

  const text = (test?: Test) => test && written(test);

  const isNamed = page.readOnly ? namedIn(page.body) : () => false;
  const lineData = ({ field, text, source, when, ...line }: LaidLine): LineData => ({
    ...line,
    source: source && textKey(source),
    when: when && !isNamed(line.number) ? written(when) : undefined,
    elements: [{ ...fieldData(field), ...(text && { label: textKey(text) }) }],
  });
  const statementData = ({ lines }: LaidStatement): StatementData => ({
    is: 'statement',
    elements: lines.map((line) => {
      if (line.is === 'field') return fieldData(line);
      return line.is === 'heading' ? { ...line, text: textKey(line.text) } : lineData(line);
    }),
  });

  const elementData = (element: Element): ElementData[] => {
    switch (element.is) {
      case 'field':
        return [fieldData(element)];
      case 'lookUp':
        return [
          {
            ...fieldData(element.field),
            onBlur: {
              operation: element.operation,
              fills: Object.fromEntries(
                Object.entries(element.fills).map(([name, fields]) => [name, fields.map(({ key }) => key)]),
              ),
            },
          },
        ];
      case 'section':
        return [{ ...element, title: textKey(element.title), elements: elementsData(element.elements) }];
      case 'block': {
        const { shownWhen, openWhen, elements } = element;
        return [
          {
            ...element,
            shownWhen: text(shownWhen),
            openWhen: text(openWhen),
            elements: elementsData(elements),
          },
        ];
      }
      case 'note':
        return [{ is: 'note', text: textKey(element.text) }];
      case 'values':
        return [{ is: 'values', fields: element.fields.map(fieldData) }];
      case 'person': {
        const { label, pan, aadhaar } = element;
        return [{ is: 'person', label: textKey(label), pan: fieldData(pan), aadhaar: fieldData(aadhaar) }];
      }
      case 'statement':
        return layStatement(element, (field) => sources(field, chapter)).map((laid) => ({
          is: 'section',
          title: textKey(laid.title),
          elements: [statementData(laid)],
        }));
      case 'grid':
        return [
          {
            is: 'grid',
            columns: element.columns.map(textKey),
            rows: layGrid(element).map(({ title, cells, when, ...row }) => ({
              ...row,
              when: text(when),
              title: textKey(title),
              cells: cells.map((cell) => (cell ? fieldData(cell) : null)),
            })),
          },
        ];
      case 'links':
        return [
          {
            is: 'links',
            links: element.links.map(({ page: name, shows, when, adds }) => ({
              page: name,
              title: titleOf(name),
              shows: shows && fieldData(shows),
              when: text(when),
              adds: adds && about(adds).name,
            })),
          },
        ];
      case 'rows':
        return [rowsData(element)];
      case 'piece':
        return [element];
    }
  };

  /** Questions that follow each other become one list; what the answer of one opens stands with it. */
  function elementsData(elements: Element[]): ElementData[] {
    const found: ElementData[] = [];
    let question: Field | undefined;
    for (const element of elements) {
      const last = found.at(-1);
      const questions = last?.is === 'questions' ? last.elements : undefined;
      if (element.is === 'field' && element.kind === 'yesNo') {
        question = element;
        const data: QuestionData = { is: 'question', elements: [fieldData(element)] };
        if (questions) questions.push(data);
        else found.push({ is: 'questions', elements: [data] });
      } else if (questions && question && follows(element, question))
        questions.at(-1)!.elements.push(...elementData(element));
      else found.push(...elementData(element));
    }
    return found;
  }

  const describe = (table: Entity) => {
    for (const entity of within(table).filter((entity) => about(entity).isTable)) {
      const { name, title, parts, nested } = about(entity);
      tables[name] = {
        name,
        title: title && textKey(title),
        fields: [entity, ...parts].flatMap((entity) => about(entity).fields.map(fieldData)),
        nested: nested.map((inner) => about(inner).name),
      };
    }
  };
  page.rowOf.forEach(describe);

  /** What asks for the answers of a row, but for rows that are typed in their list. */
  const asking = (table: Entity, entry: Entry): Element[] => {
    if (entry.by === 'editor') return entry.elements;
    if (entry.by !== 'pages') return [];
    const { body = [] } = form.pages.find(({ name }) => name === entry.add) ?? {};
    return body.filter(
      (element) => element.is !== 'block' || !element.forTable || element.forTable === about(table).name,
    );
  };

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
      title: textKey(title),
      columns: columns.map(({ key }) => key),
      computed: madeTables.has(table) || undefined,
      most: mostRows.get(table),
      totals: (totals ?? []).map(fieldData),
      askedWhen: more.csv && !page.readOnly ? askedWhen(asking(table, entry), asked) : undefined,
      entry: entry.by === 'editor' ? { ...entry, elements: elementsData(entry.elements) } : entry,
    };
  };

  return {
    name: page.name,
    id: page.path,
    module: page.module,
    title: textKey(page.title),
    help: page.help && textKey(page.help),
    rowOf: page.rowOf.map((table) => about(table).name),
    moves: page.moves.map(({ from, to, when }) => ({
      from: about(from).name,
      to: about(to).name,
      when: written(when),
    })),
    body: elementsData(page.body),
    leave: Object.entries(page.leave).map(([event, { to, text, validate, save }]) => ({
      event,
      text: textKey(text),
      validate,
      save,
      decides: Object.fromEntries(
        to.flatMap(({ when }) => (when ? fieldsIn(when) : [])).map(({ name, key }) => [name, key]),
      ),
    })),
    readOnly: page.readOnly,
    answers: page.answers,
    tables,
  };
}

/** Whether an element is what the answer to a question asks for. */
const follows = (element: Element, question: Field) =>
  element.is === 'block' &&
  !!element.shownWhen &&
  fieldsIn(element.shownWhen).every(({ id }) => id === question.id);

/** Which page follows which event: for the first condition that holds, or outright. */
export function routing({ pages }: Form) {
  const target = (page: string) => ({ value: { page } });
  // The evaluator of routes knows fields with an entity before them, and text literals in single quotes.
  const expression = (when: Test) =>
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
                  to.map(({ page: next, when }) => [when ? expression(when) : 'true', target(next)]),
                ),
              }
            : target(to[0].page),
        ]),
      ),
    ]),
  );
}

export const pagePaths = ({ pages }: Form) =>
  Object.fromEntries(pages.map(({ name, path }) => [`${name}_${SOLUTION}`, path]));

/**
 * Where the error list leads: the pages of each field, table and entity, in the order in which they show them.
 * Rows lead to the page with their table.
 */
export function pagesOfEntities(form: Form): Record<string, string[]> {
  const { pages, contents } = form;
  const found: Record<string, string[]> = {};
  /** Where a field is only shown it can't be mended: such pages come last. */
  const shown: Record<string, string[]> = {};
  const note = (name: string, page: string, places = found) => {
    if (name && !places[name]?.includes(page)) (places[name] ??= []).push(page);
  };
  const inOrder = withLinked(
    contents.flatMap(({ pages }) => pages),
    form,
  );
  for (const { name, rowOf, readOnly, body } of new Set([...inOrder, ...pages])) {
    if (rowOf.length > 0 || readOnly) continue;
    for (const element of allElements(body))
      if (element.is === 'rows')
        for (const entity of within(element.table))
          [about(entity).name, ...about(entity).fields.map(({ key }) => key)].forEach((key) =>
            note(key, name, element.entry.by === 'none' ? shown : found),
          );
      else
        for (const { key, entity, fixed } of fieldsOn([element]))
          [key, entity].forEach((key) => note(key, name, fixed ? shown : found));
  }
  return { ...found, ...shown, ...found };
}

/** What each table is called above its rows. */
export const tableTitles = ({ pages }: Form): [table: string, title: Text][] =>
  pages
    .flatMap(({ body }) => withEditors(body))
    .flatMap((element) => (element.is === 'rows' ? [[about(element.table).name, element.title]] : []));

/**
 * When fields and tables are asked for: while the blocks around them are open, wherever these elements have them. What is
 * always asked is left out, and so is what the program fills in.
 */
function askedWhen(
  elements: Element[],
  { computed }: Pick<ReturnType<typeof askedOf>, 'computed'>,
): AskedWhen {
  const conditions = new Map<string, string[]>();
  const ask = ({ id, key }: Field, around: string) => {
    if (!computed.has(id)) conditions.set(key, [...(conditions.get(key) ?? []), around]);
  };
  const visitLines = (parts: Statement['parts'], around: string) => {
    for (const part of parts) {
      if (part.is === 'group') visitLines(part.parts as Statement['parts'], around);
      if (part.is !== 'line') continue;
      const { of, when, parts } = part as Line;
      ask(of, [around, when && written(when)].filter(Boolean).join('&&'));
      visitLines(parts, around);
    }
  };
  const visit = (elements: Element[], around: string) => {
    for (const element of elements) {
      if (element.is === 'block') {
        const tests = [element.shownWhen, element.openWhen].flatMap((test) => (test ? [written(test)] : []));
        visit(element.elements, [around, ...tests].filter(Boolean).join('&&'));
      } else if (element.is === 'section') visit(element.elements, around);
      else if (element.is === 'statement') visitLines(element.parts, around);
      else if (element.is === 'grid') {
        for (const { cells, when } of layGrid(element))
          for (const cell of cells)
            if (cell) ask(cell, [around, when && written(when)].filter(Boolean).join('&&'));
      } else {
        for (const field of fieldsOn([element])) ask(field, around);
        if (element.is === 'rows') {
          const { name } = about(element.table);
          conditions.set(name, [...(conditions.get(name) ?? []), around]);
        }
      }
    }
  };
  visit(elements, '');
  const keysOf = new Map<string, string[]>();
  for (const [key, around] of conditions) {
    if (around.includes('')) continue;
    const expression = [...new Set(around)].map((test) => `(${test})`).join('||');
    keysOf.set(expression, [...(keysOf.get(expression) ?? []), key]);
  }
  return [...keysOf];
}

/** The same for the return itself; rows have their own pages and editors. */
export const askedInReturn = (form: Form, asked = askedOf(form)) =>
  askedWhen(
    form.pages.flatMap(({ rowOf, readOnly, body }) => (rowOf.length === 0 && !readOnly ? body : [])),
    asked,
  );

/** The pages, the ways between them, and the whole return for reading. */
export function pageFiles(form: Form): Record<string, unknown> {
  const asked = askedOf(form);
  const pages = form.pages.map((page) => [page.path, pageData(page, form, asked)] as const);
  return {
    'json/MetaData.json': { default: routing(form) },
    'json/pages_path_info.json': pagePaths(form),
    'json/entity_pages.json': pagesOfEntities(form),
    'json/table_titles.json': Object.fromEntries(
      tableTitles(form).map(([table, title]) => [table, textKey(title)]),
    ),
    'json/asked_when.json': askedInReturn(form, asked),
    'json/contents.json': form.contents.map(({ title, code, pages, flag, follows }) => ({
      title: textKey(title),
      code: code && textKey(code),
      flag,
      follows,
      pages: pages.map((name) => ({ name, title: asked.titleOf(name) })),
      linked: withLinked(pages, form).map(({ name, title }) => ({ name, title: textKey(title) })),
      reviews: form.pages.flatMap((page) => {
        const mirrored = mirroredBy(page);
        return mirrored && pages.includes(mirrored)
          ? [{ name: page.name, title: textKey(code ?? page.title), of: mirrored }]
          : [];
      }),
    })),
    'json/preview_itr7.json': previewOutline(form),
    ...Object.fromEntries(pages.map(([path, data]) => [`json/pages/${path}.json`, data])),
    ...csvTemplates(pages.map(([, data]) => data)),
  };
}
