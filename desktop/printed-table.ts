import { rowsOf, sumOf, type FormData, type Table, type Value } from './outline';
import { heading, line, longestWord, markup, shown, texts, titleRow, type Paper } from './printed-text';

/** As many letters stand beside each other on paper. */
const lettersAcross = 100;
/** Figures of so many rows are compared and added up: they stand below each other, in as many tables as they need. */
const manyRows = 12;

/** What a row holds; an amount of 0 leaves its cell empty. */
const cell = ({ key, ...value }: Value, row: FormData, paper: Paper) =>
  row[key] === 0 ? '' : shown(value, row[key], paper);

/** The room that a column needs: every word stays whole, and no text is more than three lines high. */
function lettersIn(column: Value, rows: FormData[], paper: Paper): number {
  const texts = [paper.say(column.label), ...rows.map((row) => cell(column, row, paper))];
  const words = texts
    .flatMap((text) => text.split(/[\s-]/))
    .map(({ length }) => Math.min(length, longestWord));
  return 1 + Math.max(...words, ...texts.map(({ length }) => length / 3));
}

/** Columns that stand beside each other, as many as the page takes. */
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

/** Of two questions with one name a row answers only one: they share a column. */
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

/** Columns that no row answers take no room. Rows that do not fit across the page are lists of their own. */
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
