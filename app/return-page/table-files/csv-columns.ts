import type { Row } from '../../../engine/context';
import type { FieldData } from '../../../form/define';
import { rowsOf } from '../../brenn-core/return/return-state';
import { normaliseText } from '../../brenn-core/texts/text-search';
import { inEnglish, inHindi, t } from '../../brenn-core/texts/translate';
import { csvFields } from '../page/markup';
import type { Table } from '../page/table';
import { wordsOf } from './match-answer';

/** A column of a file: a field of the row itself, or of one of its nested rows. */
export interface Column {
  /** The key of the column. The key of the field would not do, since several nested rows have the same field. */
  key: string;
  field: FieldData;
  inside?: { table: string; title: string; index: number };
}

const columnsIn = ({ page }: Table, table: string, index?: number): Column[] => {
  const { fields, title = '' } = page.definition.tables[table];
  return csvFields(fields).map((field) =>
    index === undefined
      ? { key: field.key, field }
      : { key: `${table}.${index}.${field.key}`, field, inside: { table, title, index } },
  );
};

const tablesInside = ({ name, page }: Table) => page.definition.tables[name].nested;

/** The columns of a table whose rows have up to `most` nested rows. */
export const columnsOf = (table: Table, most: number): Column[] => [
  ...columnsIn(table, table.name),
  ...tablesInside(table).flatMap((inner) =>
    Array.from({ length: most }, (_, index) => columnsIn(table, inner, index)).flat(),
  ),
];

/** The column of a field of the row or, with `inner`, of one of its nested rows. */
export const columnAt = (table: Table, key: string, inner?: { table: string; index: number }) =>
  columnsIn(table, inner?.table ?? table.name, inner?.index).find(({ field }) => field.key === key);

/** The largest number of nested rows in any row, and at least one, so that a template has columns for them. */
export const mostInside = (table: Table) =>
  Math.max(1, ...table.value.flatMap((row) => tablesInside(table).map((inner) => rowsOf(row, inner).length)));

export const heading = ({ field: { label }, inside }: Column, say = t) =>
  (inside ? `${say(inside.title)} ${inside.index + 1}: ${say(label)}` : say(label)).replace(/[,\s]+/g, ' ');

/** Reduces a heading to its letters and digits and drops the currency, so that “Amount (Rs.)” equals “Amount”. */
const letters = (text: string) =>
  normaliseText(text)
    .replace(/\((in )?(rs\.?|₹|inr|रु\S*)\)/, '')
    .replace(/[^\p{L}\p{M}\p{N}]/gu, '');

/** The column that belongs to each heading of a file, in English or in Hindi. */
export function columnsUnder(headings: string[], table: Table) {
  const columns = columnsOf(table, headings.length);
  const known = new Map(
    [inHindi, inEnglish].flatMap((say) => columns.map((column) => [letters(heading(column, say)), column])),
  );
  return headings.map((text) => known.get(letters(text)));
}

/** The amount column that a heading probably means: at least half of the words of both are the same. */
export const similarAmountColumn = (text: string, columns: Column[]) =>
  columns.find(
    (column) =>
      column.field.kind === 'amount' &&
      [inHindi, inEnglish].some((say) => {
        const [typed, words] = [wordsOf(text), wordsOf(heading(column, say))];
        const shared = typed.filter((word) => words.includes(word)).length;
        return shared * 2 >= typed.length + words.length - shared;
      }),
  );

export const cellOf = ({ field, inside }: Column, row: Row) =>
  (inside ? rowsOf(row, inside.table)[inside.index] : row)?.[field.key];

/** Builds the row for a line of a file. */
export function rowFrom(values: Row, columns: Column[]): Row {
  const row: Row = {};
  for (const { key, field, inside } of columns) {
    if (!inside) row[field.key] = values[key];
    else if (values[key] !== null) {
      const rows = (row[inside.table] ??= []) as Row[];
      rows[inside.index] = { ...rows[inside.index], [field.key]: values[key] };
    }
  }
  // Removes the gaps that empty nested rows have left.
  for (const [key, value] of Object.entries(row)) if (Array.isArray(value)) row[key] = value.filter(Boolean);
  return row;
}
