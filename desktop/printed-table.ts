import { rowsOf, sumOf, type FormData, type Table, type Value } from './outline';
import { heading, line, longestWord, markup, shown, texts, titleRow, type Paper } from './printed-text';

/** How many characters fit across the page. */
const lettersAcross = 100;
/**
 * A table that is too wide for the page is normally printed as one list per row. From this number of rows on, it is
 * split into several tables instead, because amounts are easier to compare in columns.
 */
const manyRows = 12;

/** The text of a cell; an amount of 0 leaves the cell empty. */
const cell = ({ key, ...value }: Value, row: FormData, paper: Paper) =>
  row[key] === 0 ? '' : shown(value, row[key], paper);

/**
 * The width that a column needs, in characters, so that no word is broken and no text takes more than about three
 * lines.
 */
function lettersIn(column: Value, rows: FormData[], paper: Paper): number {
  const texts = [paper.say(column.label), ...rows.map((row) => cell(column, row, paper))];
  const words = texts
    .flatMap((text) => text.split(/[\s-]/))
    .map(({ length }) => Math.min(length, longestWord));
  return 1 + Math.max(...words, ...texts.map(({ length }) => length / 3));
}

/** Distributes the columns over as many tables as the page width requires. */
function acrossPages(columns: Value[], lettersOf: (column: Value) => number): Value[][] {
  const pages: Value[][] = [];
  let room = 0;
  for (const column of columns) {
    const letters = lettersOf(column);
    if (pages.length === 0 || letters > room) {
      pages.push([]);
      room = lettersAcross;
    }
    pages.at(-1)!.push(column);
    room -= letters;
  }
  return pages;
}

/**
 * Merges columns with the same label into the first of them. They belong to alternative questions, of which each row
 * answers only one.
 */
function withSharedColumns(row: FormData, columns: Value[]): FormData {
  const shared = { ...row };
  for (const { key, label } of columns) {
    const first = columns.find((column) => column.label[0] === label[0])!.key;
    if (first === key || row[first]) continue;
    shared[first] = row[key];
    delete shared[key];
  }
  return shared;
}

/**
 * The HTML of a table. Columns without answers are left out. If the table is too wide for the page, each row is printed
 * as a list.
 */
export function table(
  { key, label, columns: all, totals = [], nested = [] }: Table,
  holder: FormData,
  level: number,
  paper: Paper,
): string {
  const { say } = paper;
  const rows = rowsOf(holder[key]).map((row) => withSharedColumns(row, all));
  if (rows.length === 0) return '';
  const columns = all.filter((value) => rows.some((row) => cell(value, row, paper)));
  const pages = acrossPages(columns, (column) => lettersIn(column, rows, paper));
  const title = heading(level, say(label));
  const asLists = () => [
    `<table class="lists"><thead>${titleRow(title, 1)}</thead>`,
    ...rows.flatMap((row, i) => [
      `<tr><td class="title">${heading(level + 1, `${say(texts.serial)} ${i + 1}`)}<div class="row">`,
      ...columns.map((value) => line(say(value.label), cell(value, row, paper), value.type)),
      '</div>',
      ...nested.map((inner) => table(inner, row, level + 2, paper)),
      '</td></tr>',
    ]),
    '</table>',
  ];
  const asTable = (columns: Value[]) => [
    `<table><thead>${titleRow(title, columns.length + 1)}<tr><th>${say(texts.serial)}</th>`,
    ...columns.map(({ label, type }) => markup`<th class="${type}">${say(label)}</th>`),
    '</tr></thead>',
    ...rows.map((row, i) => {
      const cells = columns.map((value) => markup`<td class="${value.type}">${cell(value, row, paper)}</td>`);
      return `<tr><td>${i + 1}</td>${cells.join('')}</tr>`;
    }),
    '</table>',
  ];
  const isSplit = nested.length > 0 || (pages.length > 1 && rows.length < manyRows);
  const parts = isSplit ? asLists() : pages.flatMap(asTable);
  const isOnlyAmount = columns.filter(({ type }) => type === 'amount').length === 1;
  const sums = totals.map((total) => {
    const label = say(total.label);
    if (!total.isColumn) return line(label, cell(total, paper.data, paper), 'amount sum');
    const name = isOnlyAmount ? say(texts.total) : `${say(texts.total)}: ${label}`;
    return line(name, cell(total, { [total.key]: sumOf(total.key, rows) }, paper), 'amount sum');
  });
  return [...parts, ...sums].join('');
}
