import { about, type Chapter, type Element, type Entity, type Field, type Text } from '../../form/define';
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
const isShown = ({ kind, json, maskedBy }: Field) =>
  json !== false && !maskedBy && kind !== 'check' && kind !== 'shown';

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

const group = (label: Text, items: object[]) => (items.length > 0 ? [{ kind: 'group', label, items }] : []);

/** Reads what elements show of the return: each thing once, though several pages may hold it. */
function reader(sources: ReturnType<typeof sourcesIn>, repeats: boolean) {
  const shown = new Set<unknown>();
  const isNew = (thing: unknown) => !shown.has(thing) && shown.add(thing);
  const once = (item: object) => (isNew(JSON.stringify(item)) ? [item] : []);
  return function itemsOf(elements: Element[]): object[] {
    return elements.flatMap((element) => {
      switch (element.is) {
        case 'field':
          return isShown(element) ? once({ kind: 'field', ...item(element) }) : [];
        case 'lookUp':
          return itemsOf([element.field]);
        case 'section':
          return group(element.title, itemsOf(element.elements));
        case 'block':
          return itemsOf(element.elements).map((item) => ({
            ...item,
            ...(element.shownWhen && 'items' in item && { ifAnswered: true }),
          }));
        case 'statement':
          return layStatement(element, sources).flatMap((laid) =>
            group(laid.title, once(statementItem(laid))),
          );
        case 'grid':
          return once({
            kind: 'grid',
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
            ...itemsOf(element.totals ?? []),
          ];
        case 'values':
          return repeats ? itemsOf(element.fields) : [];
        case 'note':
          return element.isFiled ? [{ kind: 'note', text: element.text }] : [];
        case 'person':
        case 'links':
        case 'piece':
          return [];
      }
    });
  };
}

/** The whole return for reading, in the order of the form: what the PDF is made from. */
export function previewOutline(form: Form) {
  const { contents, pages } = form;
  const sources = sourcesIn(form);
  const title: Text = ['Income-tax return in form ITR-7', 'प्रपत्र आईटीआर-7 में आयकर विवरणी'];
  const part = ({ title, code, flag, pages: names }: Chapter) => {
    const itemsOf = reader(sources, false);
    const groups = withLinked(names, form).flatMap(({ title, body }) => group(title, itemsOf(body)));
    // Among several pages, their titles tell which "Long-term" is meant.
    const only = groups.length === 1 ? groups[0] : undefined;
    return {
      label: code ? [`${code[0]}: ${title[0]}`, `${code[1]}: ${title[1]}`] : (only?.label ?? title),
      flag: flag ?? null,
      items: only?.items ?? groups,
    };
  };
  return {
    title,
    parts: contents.map(part).filter(({ items }) => items.length > 0),
    /** What a review page shows, for printing it alone. */
    reviews: Object.fromEntries(
      pages
        .filter(({ readOnly }) => readOnly)
        .map(({ name, title, body }) => [
          name,
          { label: title, flag: null, items: reader(sources, true)(body) },
        ]),
    ),
  };
}
