import {
  infoOf,
  fieldCalled,
  forReading,
  fullTitle,
  type Chapter,
  type Element,
  type Entity,
  type Field,
  type Grid,
  type Text,
} from '../../form/define';
import { allElements, chapterOf, withLinked } from './exits';
import type { Form } from './form';
import { fieldsOn, layGrid, layStatement, namedIn, sourcesIn, type LaidStatement } from './layout';

const TYPES: Partial<Record<Field['kind'], string>> = {
  amount: 'amount',
  count: 'amount',
  rate: 'amount',
  date: 'date',
  choice: 'choice',
  oneOf: 'choice',
  yesNo: 'yesNo',
  tick: 'tick',
};

/** A second field for the same answer is printed with the label of the first. */
const item = (field: Field) => {
  const { key, label, kind, options, format } = field.sameAs ? fieldCalled(field.sameAs) : field;
  return {
    key,
    label,
    type: format?.isPrivate ? 'private' : (TYPES[kind] ?? 'text'),
    ...(options && {
      options: Object.fromEntries(options.options.map(([code, english, hindi]) => [code, [english, hindi]])),
    }),
  };
};

/** Only fields that are filed are printed, not those that only help to fill in the return. */
const isShown = ({ kind, json, maskedBy }: Field) =>
  json !== false && !maskedBy && kind !== 'check' && kind !== 'shown';

const tableItem = (table: Entity, label: Text, totals: Field[] = []): object => {
  const { name, nested, parts, fields } = infoOf(table);
  const own = [...fields, ...parts.flatMap((part) => infoOf(part).fields)];
  return {
    kind: 'table',
    key: name,
    label,
    columns: own.filter(isShown).map(item),
    totals: totals.map((field) => ({ ...item(field), isColumn: own.some(({ key }) => key === field.key) })),
    nested: nested.map((inner) => tableItem(inner, infoOf(inner).title ?? ['', ''])),
  };
};

/** The totals that the pages show below a table. */
const totalsOf = (table: Entity, elements: Element[]): Field[] => [
  ...new Set(
    elements.flatMap((element) =>
      element.is === 'rows' && element.table === table ? (element.totals ?? []) : [],
    ),
  ),
];

const statementItem = ({ lines }: LaidStatement, isNamed: ReturnType<typeof namedIn>) => ({
  kind: 'statement',
  lines: lines.flatMap((line) => {
    if (line.is === 'field') return [];
    if (line.is === 'heading') return [{ number: line.number, label: line.text }];
    const { field, text, number, depth, inner, sign, sum, ofInner, source, when } = line;
    return [
      {
        ...item(field),
        ...(text && { label: text }),
        number,
        depth,
        inner,
        sign,
        sum,
        ofInner,
        source,
        ...(when && !isNamed(number) && { ifAnswered: true }),
      },
    ];
  }),
});

const keysOf = ({ lines }: LaidStatement) =>
  lines.flatMap((line) => (line.is === 'line' ? line.field.key : []));

const gridItem = ({ columns, names }: Grid, rows: ReturnType<typeof layGrid>) => ({
  kind: 'grid',
  columns,
  rows: rows.map(({ title, cells, when, waitsWhile: _, ...row }) => ({
    ...row,
    ...(when && { ifAnswered: true }),
    label: title,
    keys: names.map((_, i) => cells[i]?.key ?? null),
  })),
});

const group = (label: Text, items: object[]) => (items.length > 0 ? [{ kind: 'group', label, items }] : []);

/**
 * Returns a function that converts the elements under a title for printing. Fields, tables and statements that are on
 * several pages are printed only once.
 */
function reader(elements: Element[], sourceOf: (field: Field) => Text | undefined, repeats = false) {
  const all = allElements(elements);
  const isNamed = namedIn(elements);
  const shown = new Set<unknown>();
  /** The keys of fields that are not printed again, because they were printed before. */
  const leftOut: string[] = [];
  const isNew = (thing: unknown, ...keys: string[]) => {
    if (!shown.has(thing)) return shown.add(thing);
    leftOut.push(...keys);
    return false;
  };
  /**
   * Returns the item unless the same one was printed before. The keys are sorted, because another page may have the
   * same figures in another order.
   */
  const ifNew = (item: object, keys: string[]) =>
    isNew(JSON.stringify([...keys].sort()), ...keys) ? [item] : [];
  function groupOf(title: Text, elements: Element[]) {
    const before = leftOut.length;
    return group(title, itemsOf(elements)).map((group) => ({
      ...group,
      ...(leftOut.length > before && { elsewhere: leftOut.slice(before) }),
      ...(group.items.some((item) => 'flag' in item) && { isWhole: true }),
    }));
  }
  function itemsOf(elements: Element[]): object[] {
    return forReading(elements).flatMap((element) => {
      switch (element.is) {
        case 'field':
          return isShown(element) && isNew(element.key, element.key)
            ? [{ kind: 'field', ...item(element) }]
            : [];
        case 'lookUp':
          return itemsOf([element.field]);
        case 'section':
          return groupOf(element.title, element.elements);
        case 'block':
          return itemsOf(element.elements).map((item) => ({
            ...item,
            ...(element.shownWhen && 'items' in item && !('flag' in item) && { ifAnswered: true }),
          }));
        case 'statement':
          fieldsOn([element]).forEach(({ key }) => shown.add(key));
          return layStatement(element, sourceOf).flatMap((laid) =>
            group(laid.title, ifNew(statementItem(laid, isNamed), keysOf(laid))).map((group) => ({
              ...group,
              isWhole: laid.lines.some((line) => line.is === 'line' && isNamed(line.number)) || undefined,
            })),
          );
        case 'grid': {
          // `filter` instead of `some`, because `isNew` must be called for every cell to register it as printed.
          const rows = layGrid(element).filter(
            ({ cells }) =>
              cells.length === 0 || cells.filter((cell) => cell && isNew(cell.key, cell.key)).length > 0,
          );
          return rows.some(({ cells }) => cells.length > 0) ? [gridItem(element, rows)] : [];
        }
        case 'rows':
          return isNew(element.table, infoOf(element.table).name)
            ? [tableItem(element.table, element.title, totalsOf(element.table, all))]
            : [];
        case 'values': {
          const { fields, printedWith } = element;
          const keys = fields.map(({ key }) => key);
          if (printedWith) {
            const items = fields.map((field) => ({ kind: 'field', ...item(field) }));
            return ifNew(
              { kind: 'group', label: ['', ''], flag: printedWith.key, isWhole: true, items },
              keys,
            );
          }
          if (repeats) return itemsOf(fields);
          leftOut.push(...keys);
          return [];
        }
        case 'note':
          return [{ kind: 'note', text: element.text }];
        case 'person':
        case 'links':
        case 'piece':
          return [];
      }
    });
  }
  return groupOf;
}

/** The outline of the printed return in the order of the form, from which the PDF is made. */
export function previewOutline(form: Form) {
  const { contents, pages, inShort } = form;
  const sources = sourcesIn(form);
  const title: Text = ['Income-tax return in form ITR-7', 'प्रपत्र आईटीआर-7 में आयकर विवरणी'];
  const part = (chapter: Chapter) => {
    const shown = withLinked(chapter.pages, form);
    const groupOf = reader(
      shown.flatMap(({ body }) => body),
      (field) => sources(field, chapter),
    );
    const groups = shown.flatMap(({ title, body }) => groupOf(title, body));
    // The title of a page is printed only if the chapter has several pages: then a heading such as "Long-term" would be
    // ambiguous without it.
    const only = groups.length === 1 ? groups[0] : undefined;
    return {
      label: fullTitle(chapter),
      flag: chapter.flag ?? null,
      items: only?.items ?? groups,
    };
  };
  return {
    title,
    inShort: { ...reader(inShort, () => undefined, true)(['', ''], inShort)[0], isWhole: true },
    parts: contents.map(part).filter(({ items }) => items.length > 0),
    flags: Object.fromEntries(contents.flatMap(({ code, flag }) => (code && flag ? [[code[0], flag]] : []))),
    /** The outlines of the review pages, which can be printed separately. */
    reviews: Object.fromEntries(
      pages
        .filter(({ readOnly }) => readOnly)
        .map((page) => {
          const { name, title, body } = page;
          const groupOf = reader(body, (field) => sources(field, chapterOf(page, contents)), true);
          return [name, { label: title, flag: null, items: groupOf(title, body)[0]?.items ?? [] }];
        }),
    ),
  };
}
