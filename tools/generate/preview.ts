import { about, type Element, type Entity, type Field, type Text } from '../../form/define';
import type { Form } from './form';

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

const columnsOf = (table: Entity): Field[] =>
  [table, ...about(table).parts].flatMap((entity) => about(entity).fields).filter(isShown);

const itemsOf = (elements: Element[]): object[] =>
  elements.flatMap((element) => {
    switch (element.is) {
      case 'field':
        return isShown(element) ? [{ kind: 'field', ...item(element) }] : [];
      case 'lookUp':
        return itemsOf([element.field]);
      case 'section':
        return [{ kind: 'heading', label: element.title }, ...itemsOf(element.elements)];
      case 'block':
        return itemsOf(element.elements);
      case 'grid':
        return [
          {
            kind: 'grid',
            label: ['', ''],
            columns: element.columns,
            rows: element.rows.map(({ title, cells }) => ({
              label: title,
              keys: cells.map((cell) => cell?.key ?? null),
            })),
          },
        ];
      case 'rows':
        return [
          {
            kind: 'table',
            key: about(element.table).name,
            label: element.title,
            columns: columnsOf(element.table).map(item),
          },
        ];
      case 'note':
      case 'values':
      case 'person':
      case 'piece':
        return [];
    }
  });

/** The whole return for reading, in the order of the form: what the PDF is made from. */
export function previewOutline({ contents, pages }: Form) {
  const pageOf = (name: string) => pages.find((page) => page.name === name);
  const title: Text = ['Income-tax return in form ITR-7', 'प्रपत्र आईटीआर-7 में आयकर विवरणी'];
  return {
    title,
    parts: contents
      .map(({ title, flag, pages }) => ({
        title,
        flag: flag ?? null,
        items: pages.flatMap((name) => itemsOf(pageOf(name)?.body ?? [])),
      }))
      .filter(({ items }) => items.length > 0),
    /** What a review page shows, for printing it alone. */
    reviews: Object.fromEntries(
      pages
        .filter(({ readOnly }) => readOnly)
        .map(({ name, title, body }) => [name, { title, flag: null, items: itemsOf(body) }]),
    ),
  };
}
