import { about, type Element, type Entity, type Field, type Text } from '../../form/define';
import { withLinked } from './exits';
import type { Form } from './form';
import { layGrid, layStatement, sourcesIn, type LaidStatement } from './layout';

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

const item = ({ key, label, kind, options }: Field) => ({
  key,
  label,
  type: TYPES[kind] ?? 'text',
  ...(options && { options: Object.fromEntries(options.options.map(([code, ...text]) => [code, text])) }),
});

/** Who reads the return wants to see what is filed, not what helped to fill it in. */
const isShown = ({ kind, json }: Field) => json !== false && kind !== 'check' && kind !== 'shown';

/** A table with the fields of its rows, and the tables inside them. */
const tableItem = (table: Entity, label: Text): object => {
  const { name, nested, parts, fields } = about(table);
  return {
    kind: 'table',
    key: name,
    label,
    columns: [...fields, ...parts.flatMap((part) => about(part).fields)].filter(isShown).map(item),
    ...(nested.length > 0 && {
      nested: nested.map((inner) => tableItem(inner, about(inner).title ?? ['', ''])),
    }),
  };
};

const statementItem = ({ lines }: LaidStatement) => ({
  kind: 'statement',
  lines: lines.flatMap((line) => {
    if (line.is === 'field') return [];
    if (line.is === 'heading') return [{ number: line.number, label: line.text }];
    const { field, text, number, depth, inner, sign, sum, source, when } = line;
    return [
      {
        ...item(field),
        ...(text && { label: text }),
        number,
        depth,
        inner,
        sign,
        sum,
        source,
        ...(when && { ifAnswered: true }),
      },
    ];
  }),
});

/** What elements show of the return: each thing once, though several pages may hold it. */
function itemsOf(
  elements: Element[],
  sources: ReturnType<typeof sourcesIn>,
  shown = new Set<unknown>(),
): object[] {
  const isNew = (thing: unknown) => !shown.has(thing) && shown.add(thing);
  const once = (...items: object[]) => (isNew(JSON.stringify(items)) ? items : []);
  return elements.flatMap((element) => {
    switch (element.is) {
      case 'field':
        return isShown(element) ? once({ kind: 'field', ...item(element) }) : [];
      case 'lookUp':
        return itemsOf([element.field], sources, shown);
      case 'section': {
        const items = itemsOf(element.elements, sources, shown);
        return items.length > 0 ? [{ kind: 'heading', label: element.title }, ...items] : [];
      }
      case 'block':
        return itemsOf(element.elements, sources, shown);
      case 'statement':
        return layStatement(element, sources).flatMap((laid) =>
          once({ kind: 'heading', label: laid.title }, statementItem(laid)),
        );
      case 'grid':
        return once({
          kind: 'grid',
          label: ['', ''],
          columns: element.columns,
          rows: layGrid(element).map(({ title, cells, when, ...row }) => ({
            ...row,
            ...(when && { ifAnswered: true }),
            label: title,
            keys: element.names.map((_, i) => cells[i]?.key ?? null),
          })),
        });
      case 'rows':
        return [
          ...(isNew(element.table) ? [tableItem(element.table, element.title)] : []),
          ...itemsOf(element.totals ?? [], sources, shown),
        ];
      case 'values':
        return itemsOf(element.fields, sources, shown);
      case 'note':
      case 'person':
      case 'links':
      case 'piece':
        return [];
    }
  });
}

/** The whole return for reading, in the order of the form: what the PDF is made from. */
export function previewOutline(form: Form) {
  const { contents, pages } = form;
  const sources = sourcesIn(form);
  const title: Text = ['Income-tax return in form ITR-7', 'प्रपत्र आईटीआर-7 में आयकर विवरणी'];
  return {
    title,
    parts: contents
      .map(({ title, code, flag, pages: chapterPages }) => ({
        title: code ? [`${code[0]}: ${title[0]}`, `${code[1]}: ${title[1]}`] : title,
        flag: flag ?? null,
        items: itemsOf(
          withLinked(chapterPages, pages).flatMap(({ body }) => body),
          sources,
        ),
      }))
      .filter(({ items }) => items.length > 0),
    /** What a review page shows, for printing it alone. */
    reviews: Object.fromEntries(
      pages
        .filter(({ readOnly }) => readOnly)
        .map(({ name, title, body }) => [name, { title, flag: null, items: itemsOf(body, sources) }]),
    ),
  };
}
