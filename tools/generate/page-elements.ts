import {
  infoOf,
  textKey,
  expressionOf,
  type Chapter,
  type Element,
  type ElementData,
  type Entity,
  type Field,
  type FieldData,
  type JudgeRule,
  type LineData,
  type QuestionData,
  type RowsData,
  type StatementData,
  type TableData,
  type Test,
} from '../../form/define';
import { mirroredBy } from './exits';
import { withNested, type Form, type FormPage } from './form';
import { layGrid, layStatement, type LaidLine, type LaidStatement } from './layout';
import { askedWhen, comparedBy, cureOf, fieldsIn, type LookUps } from './look-ups';

/** The pages and fields that links in the error list open. */
export interface Places {
  /** The pages that show each field, table and entity, in order. */
  pages: Record<string, string[]>;
  /**
   * For checks whose error is corrected on another page: the key of the field or the name of the table to open there.
   */
  cures: Record<string, string>;
}

/**
 * The page for which elements are generated, and what is known about it. The data of a field differ from page to page.
 */
export interface PageContext {
  page: FormPage;
  form: Form;
  known: LookUps;
  places: Places;
  chapter?: Chapter;
  /** The fields that are on this page, not only read by it. */
  own: Set<Field>;
  /**
   * For a review: whether some text on the page refers to this line number, so that the line is shown even if it is
   * empty.
   */
  isNamed: (number: string) => boolean;
  /** The tables on the page that were found so far, with their fields. */
  tables: Record<string, TableData>;
}

const hasInput = ({ kind }: Field) => kind !== 'check' && kind !== 'shown';
const expression = (test?: Test) => test && expressionOf(test);

/** The name of the data source of a drop-down: its key and its page in camel case. */
const sourceName = (key: string, page: string) =>
  `${key}_${page}`.replace(/_+(\w)/g, (_, letter: string) => letter.toUpperCase());

/** Finds the key of another field of the same entity. */
function sibling(field: Field, name: string, { known, form, page }: PageContext) {
  const found = known.siblings.get(`${field.entity} ${name}`);
  if (!found) form.misfits.add(`${field.ref} names ${name}, which its entity does not have.`, page);
  return found?.key;
}

/** The page and field to which the message of a check links, if the error is corrected on another page. */
function wayToCure(rule: JudgeRule, { page, places, own }: PageContext): FieldData['cure'] {
  const key = cureOf(rule);
  const pages = places.pages[key] ?? [];
  if (pages.length === 0 || pages.includes(page.name) || own.has(rule.at![0])) return undefined;
  return { page: pages[0], key };
}

/**
 * The fields that a check marks as invalid: those that its rule names, or else the fields of this page that it
 * compares.
 */
function targetsOf(check: Field, around: PageContext): Pick<FieldData, 'at' | 'cure'> {
  const { known, own, tables } = around;
  const [rule] = known.judges.get(check.id) ?? [];
  if (check.kind !== 'check' || typeof rule?.wrong !== 'object' || !('brokenWhen' in rule.wrong)) return {};
  const cure = wayToCure(rule, around);
  const compared = comparedBy(rule).filter((field) => own.has(field));
  // If the error is corrected on another page, no field is marked on this one. A warning still needs the compared
  // fields, because it is shown only after the user has answered them.
  const named = !cure ? (rule.at ?? compared) : rule.warns ? compared : [];
  const typed = named.filter(({ id }) => !known.computed.has(id));
  const read = check.apart ? expressionOf(rule.wrong.brokenWhen) : '';
  const tablesRead = Object.keys(tables).filter((name) => read.includes(name));
  const at = [...new Set([...(typed.length > 0 ? typed : named).map(({ key }) => key), ...tablesRead])];
  return { at, cure };
}

/**
 * The data of a field that differ on a review: it has no help and no default value, and its error links to the page
 * where the field is entered.
 */
function onReview(field: Field, { page, places }: PageContext): Partial<FieldData> {
  const { key, sameAs = key, entity, kind, judgedInReview } = field;
  const forReading = { help: undefined, initial: undefined, required: undefined, shownIn: undefined };
  if (!(judgedInReview ?? (!entity && (kind === 'yesNo' || kind === 'oneOf')))) return forReading;
  const askingPages = places.pages[sameAs] ?? [];
  // Several schedules may ask for the field. If the entry page of this review does, the link leads there.
  const there = askingPages.find((name) => name === mirroredBy(page)) ?? askingPages[0];
  return { ...forReading, judged: true, cure: there ? { page: there, key: sameAs } : undefined };
}

/** The name of a field in the markup. Scripts join the name of the entity and this one to the key of the field. */
const nameInMarkup = ({ key, entity, name }: Field) =>
  key.startsWith(`${entity}_`) ? key.slice(entity.length + 1) : name;

function fieldData(field: Field, around: PageContext): FieldData {
  const { computed, computedWhile, filedTables, offered, required } = around.known;
  return {
    is: 'field',
    key: field.key,
    ruleKey: field.ruledBy ?? field.id,
    entity: field.entity,
    name: nameInMarkup(field),
    kind: field.kind,
    label: textKey(field.label),
    help: field.help && textKey(field.help),
    options: field.options?.name,
    source: field.kind === 'choice' ? sourceName(field.key, around.page.name) : undefined,
    offered: offered.get(field.id),
    partOf: field.partOf && sibling(field, field.partOf, around),
    initial: field.initial,
    length: field.length ?? field.format?.length,
    capitals: field.format?.capitals,
    zeros: field.format?.zeros,
    keeps: field.format && (field.format.keeps ?? ''),
    drops: field.format?.drops,
    ofOtherTable: field.ofOtherTable && textKey(field.ofOtherTable.says),
    signed: field.signed,
    decimals: field.decimals,
    from: field.from,
    until: field.until,
    limitsOnlyCalendar: field.limitsOnlyCalendar,
    computed: field.fixed || computed.has(field.id) || undefined,
    computedWhile: computedWhile.get(field.id),
    countedLast: field.countedLast || undefined,
    countedBefore: field.countedBefore,
    helps: (filedTables.has(field.tables[0]) && field.json === false && hasInput(field)) || undefined,
    masked: !!field.maskedBy || undefined,
    isPrivate: field.format?.isPrivate,
    required: required(field.ruledBy ?? field.id),
    shownIn: around.known.shownIn.get(field.id),
    sameAs: field.sameAs,
    ...targetsOf(field, around),
    apart: field.apart,
    ...(around.page.readOnly && onReview(field, around)),
  };
}

function lineData({ field, text, source, when, ...line }: LaidLine, around: PageContext): LineData {
  return {
    ...line,
    source: source && textKey(source),
    when: when && !around.isNamed(line.number) ? expressionOf(when) : undefined,
    elements: [{ ...fieldData(field, around), ...(text && { label: textKey(text) }) }],
  };
}

const statementData = ({ lines }: LaidStatement, around: PageContext): StatementData => ({
  is: 'statement',
  elements: lines.map((line) => {
    if (line.is === 'field') return fieldData(line, around);
    return line.is === 'heading' ? { ...line, text: textKey(line.text) } : lineData(line, around);
  }),
});

/** Adds the data of a table and its nested tables to the page. */
export function describe(table: Entity, around: PageContext) {
  for (const entity of withNested(table).filter((entity) => infoOf(entity).isTable)) {
    const { name, title, parts, nested } = infoOf(entity);
    around.tables[name] = {
      name,
      title: title && textKey(title),
      fields: [entity, ...parts].flatMap((entity) =>
        infoOf(entity).fields.map((field) => fieldData(field, around)),
      ),
      nested: nested.map((inner) => infoOf(inner).name),
      question: around.known.questions.get(name),
    };
  }
}

type Of<Is extends Element['is']> = Extract<Element, { is: Is }>;

/** The elements with which a row is edited, whether in an editor below the table or on a page of its own. */
export function rowInputs({ table, entry }: Of<'rows'>, { pages }: Form): Element[] {
  if (entry.by === 'editor') return entry.elements;
  if (entry.by !== 'pages') return [];
  const { body = [] } = pages.find(({ name }) => name === entry.add) ?? {};
  return body.filter(
    (element) => element.is !== 'block' || !element.forTable || element.forTable === infoOf(table).name,
  );
}

function rowsData(rows: Of<'rows'>, around: PageContext): RowsData {
  const {
    table,
    title,
    columns,
    totals = [],
    repeated,
    controls,
    gathered,
    countedBefore,
    entry,
    ...more
  } = rows;
  const { page, form, known } = around;
  describe(table, around);
  const { most, full } = known.limits.get(table) ?? {};
  if (controls)
    around.tables[infoOf(table).name].controls = controls.map((field) => fieldData(field, around));
  return {
    ...more,
    table: infoOf(table).name,
    title: textKey(title),
    help: more.help && !page.readOnly ? textKey(more.help) : undefined,
    columns: columns.map(({ key }) => key),
    only: expression(more.only),
    computed: known.madeTables.has(table) || undefined,
    most,
    full: full && { when: expressionOf(full.when), says: textKey(full.says) },
    totals: totals.map((field) => fieldData(field, around)),
    countedBefore: countedBefore?.key,
    repeated: repeated?.map((field) => fieldData(field, around)),
    gathered: gathered?.map((inner) => infoOf(inner).name),
    askedWhen: more.csv && !page.readOnly ? askedWhen(rowInputs(rows, form), known) : undefined,
    entry: entry.by === 'editor' ? { ...entry, elements: elementsData(entry.elements, around) } : entry,
  };
}

const kinds: { [Is in Element['is']]: (element: Of<Is>, around: PageContext) => ElementData[] } = {
  field: (field, around) => [fieldData(field, around)],
  lookUp: ({ field, operation, fills }, around) => {
    const keys = Object.entries(fills).map(([name, fields]) => [name, fields.map(({ key }) => key)]);
    return [{ ...fieldData(field, around), onBlur: { operation, fills: Object.fromEntries(keys) } }];
  },
  section: (section, around) => [
    { ...section, title: textKey(section.title), elements: elementsData(section.elements, around) },
  ],
  block: (block, around) => [
    {
      ...block,
      shownWhen: expression(block.shownWhen),
      openWhen: expression(block.openWhen),
      replacedBy: block.replacedBy?.map(({ key }) => key),
      elements: elementsData(block.elements, around),
    },
  ],
  note: ({ text }) => [{ is: 'note', text: textKey(text) }],
  values: ({ fields }, around) => [{ is: 'values', fields: fields.map((field) => fieldData(field, around)) }],
  person: ({ label, pan, aadhaar }, around) => [
    {
      is: 'person',
      label: textKey(label),
      pan: fieldData(pan, around),
      aadhaar: fieldData(aadhaar, around),
    },
  ],
  statement: (statement, around) =>
    layStatement(statement, (field) => around.known.sources(field, around.chapter)).map((laid) => ({
      is: 'section',
      title: textKey(laid.title),
      elements: [statementData(laid, around)],
    })),
  grid: (grid, around) => [
    {
      is: 'grid',
      columns: grid.columns.map(textKey),
      more: grid.more && textKey(grid.more),
      rows: layGrid(grid).map(({ title, cells, when, waitsWhile, ...row }) => ({
        ...row,
        when: expression(when),
        waitsWhile: expression(waitsWhile),
        title: textKey(title),
        cells: cells.map((cell) => (cell ? fieldData(cell, around) : null)),
      })),
    },
  ],
  links: ({ links }, around) => [
    {
      is: 'links',
      links: links.map(({ page, text, shows, toLine, when, adds }) => ({
        page,
        title: text ? textKey(text) : around.known.titleOf(page),
        shows: shows && fieldData(shows, around),
        toLine,
        when: expression(when),
        adds: adds && infoOf(adds).name,
      })),
    },
  ],
  rows: (rows, around) => [rowsData(rows, around)],
  piece: (piece, around) => [{ ...piece, elements: elementsData(piece.elements, around) }],
};

const elementData = (element: Element, around: PageContext) =>
  (kinds[element.is] as (element: Element, around: PageContext) => ElementData[])(element, around);

/** Whether an element is shown or hidden by the answer to this question alone. */
const follows = (element: Element, question: Field) =>
  element.is === 'block' &&
  !!element.shownWhen &&
  fieldsIn(element.shownWhen).every(({ id }) => id === question.id);

/**
 * Converts elements to page data. Consecutive questions become one list, in which each is followed by the elements that
 * its answer shows.
 */
export function elementsData(elements: Element[], around: PageContext): ElementData[] {
  const found: ElementData[] = [];
  let question: Field | undefined;
  for (const element of elements) {
    const last = found.at(-1);
    const questions = last?.is === 'questions' ? last.elements : undefined;
    if (element.is === 'field' && element.kind === 'yesNo') {
      question = element;
      const data: QuestionData = { is: 'question', elements: [fieldData(element, around)] };
      if (questions) questions.push(data);
      else found.push({ is: 'questions', elements: [data] });
    } else if (questions && question && follows(element, question))
      questions.at(-1)!.elements.push(...elementData(element, around));
    else found.push(...elementData(element, around));
  }
  return found;
}
