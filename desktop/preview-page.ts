import {
  answersOf,
  isAnswered,
  isZero,
  numberIn,
  rowsOf,
  sumOf,
  type FormData,
  type Grid,
  type Group,
  type Item,
  type Line,
  type Outline,
  type Statement,
  type Table,
  type Text,
  type Value,
} from './outline';
import { previewStyle } from './preview-style';

export type Language = 'en' | 'hi';

const texts = {
  assessmentYear: ['Assessment year', 'निर्धारण वर्ष'],
  pan: ['PAN', 'पैन'],
  asOn: ['as on', 'तारीख'],
  preview: [
    'Preview of the return, not a proof of its filing. Amounts in rupees.',
    'विवरणी का पूर्वावलोकन, दाखिल करने का प्रमाण नहीं। राशियाँ रुपये में।',
  ],
  contents: ['Contents', 'विषय-सूची'],
  yes: ['Yes', 'हाँ'],
  no: ['No', 'नहीं'],
  nil: ['Nil', 'शून्य'],
  serial: ['No.', 'क्र.'],
  page: ['Page', 'पृष्ठ'],
  add: ['add', 'जोड़ें'],
  less: ['less', 'घटाएँ'],
  total: ['Total', 'योग'],
} satisfies Record<string, Text>;

/** As many letters stand beside each other on paper. */
const lettersAcross = 100;
/** A longer word is broken; none of the codes and numbers of the return is as long. */
const longestWord = 34;
/** Figures stand closer; beside more of them there is no room for what a line says. */
const figuresAcross = 118;
const figuresBesideLines = 60;
const indianNumber = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 2 });
const yes: unknown[] = [true, 'true', 'Y', 'YES'];

/** The return as a page to print. Every value stands in it as text, never as markup. */
export function previewPage(
  outline: Outline,
  data: FormData,
  language: Language,
  fonts: string,
  today: Date,
): string {
  const say = (text: Text) => text[language === 'hi' ? 1 : 0];

  function shown({ type, options }: Pick<Value, 'type' | 'options'>, value: unknown): string {
    if (!isAnswered(value)) return '';
    if (type === 'yesNo' || type === 'tick') return say(yes.includes(value) ? texts.yes : texts.no);
    const text = String(value);
    if (options && Object.hasOwn(options, text)) return say(options[text]!);
    if (type === 'private') return `XXXXXXXX${text.slice(-4)}`;
    if (type === 'date') return text.replace(/^(\d{4})-(\d\d)-(\d\d).*$/, '$3/$2/$1');
    return type === 'amount' ? grouped(text) : text;
  }

  /** What a row holds; an amount of 0 leaves its cell empty. */
  const cell = (value: Value, row: FormData) => (row[value.key] === 0 ? '' : shown(value, row[value.key]));

  const line = (label: string, text: string, type: string) =>
    text && markup`<p class="${type}"><span>${label}</span><b>${text}</b></p>`;

  const nil = (label: Text) => line(say(label), say(texts.nil), 'nil');

  function heading(level: number, text: string): string {
    const tag = `h${Math.min(level, 6)}`;
    return text && markup`<${tag}>${text}</${tag}>`;
  }

  /** A table that goes on over the page repeats what it is. */
  const titleRow = (title: string, columns: number) =>
    title && `<tr><td class="title" colspan="${columns}">${title}</td></tr>`;

  /** The room that a column needs: every word stays whole, and no text is more than three lines high. */
  function lettersIn(column: Value, rows: FormData[]): number {
    const texts = [say(column.label), ...rows.map((row) => cell(column, row))];
    const words = texts
      .flatMap((text) => text.split(/[\s-]/))
      .map(({ length }) => Math.min(length, longestWord));
    return 1 + Math.max(...words, ...texts.map(({ length }) => length / 3));
  }

  /** Columns that no row answers take no room. Rows that do not fit across the page are lists of their own. */
  function table(
    { key, label, columns: all, totals = [], nested = [] }: Table,
    holder: FormData,
    level: number,
  ): string {
    const rows = rowsOf(holder[key]);
    if (rows.length === 0) return '';
    const columns = all.filter((value) => rows.some((row) => cell(value, row)));
    const letters = columns.reduce((sum, column) => sum + lettersIn(column, rows), 0);
    const title = heading(level, say(label));
    const asLists = () => [
      `<table class="lists"><thead>${titleRow(title, 1)}</thead>`,
      ...rows.flatMap((row, i) => [
        `<tr><td class="title">${heading(level + 1, `${say(texts.serial)} ${i + 1}`)}<div class="row">`,
        ...columns.map((value) => line(say(value.label), cell(value, row), value.type)),
        '</div>',
        ...nested.map((inner) => table(inner, row, level + 2)),
        '</td></tr>',
      ]),
      '</table>',
    ];
    const asTable = () => [
      `<table><thead>${titleRow(title, columns.length + 1)}<tr><th>${say(texts.serial)}</th>`,
      ...columns.map(({ label, type }) => markup`<th class="${type}">${say(label)}</th>`),
      '</tr></thead>',
      ...rows.map((row, i) => {
        const cells = columns.map((value) => markup`<td class="${value.type}">${cell(value, row)}</td>`);
        return `<tr><td>${i + 1}</td>${cells.join('')}</tr>`;
      }),
      '</table>',
    ];
    const isSplit = nested.length > 0 || letters > lettersAcross;
    const parts = isSplit ? asLists() : asTable();
    const isOnlyAmount = columns.filter(({ type }) => type === 'amount').length === 1;
    const sums = totals.map((total) => {
      const label = say(total.label);
      if (!total.isColumn) return line(label, cell(total, data), 'amount sum');
      const name = isOnlyAmount ? say(texts.total) : `${say(texts.total)}: ${label}`;
      return line(name, cell(total, { [total.key]: sumOf(total.key, rows) }), 'amount sum');
    });
    return [...parts, ...sums].join('');
  }

  const isThere = ({ ifAnswered }: Line, ...keys: (string | null | undefined)[]) =>
    !ifAnswered || keys.some((key) => key && isAnswered(data[key]) && !isZero(data[key]));

  /** A line begins with its number and what it says. */
  function said({ number = '', label, sign, source }: Line, depth = 0, columns = 1): string {
    const text = [sign && markup`<i>${say(texts[sign])}</i>`, markup`${say(label)}`];
    if (source) text.push(markup`<i>${say(source)}</i>`);
    const room = `colspan="${columns}" style="padding-left: ${depth * 4}mm"`;
    return markup`<td class="number">${number}</td>` + `<td ${room}>${text.filter(Boolean).join(' ')}</td>`;
  }

  const figure = (key?: string | null) => (key ? shown({ type: 'amount' }, data[key]) : '');

  /**
   * Where its amounts leave no room for the lines, a grid does without the columns that hold nothing; then its lines stand
   * above their amounts, and what is wider than the page goes on in another table.
   */
  function grid(grid: Grid, title: string): string {
    const { columns, rows } = grid;
    const longestIn = (i: number) =>
      Math.max(
        ...say(columns[i]!)
          .split(' ')
          .map(({ length }) => length),
        ...rows.map(({ keys }) => figure(keys[i]).length),
      );
    const widthOf = (places: number[]) => places.length * (1.5 + Math.max(...places.map(longestIn)));
    const all = columns.map((_, i) => i);
    const filled = all.filter((i) => rows.some(({ keys }) => !isZero(data[keys[i] ?? ''] || 0)));
    const places = widthOf(all) > figuresBesideLines ? filled : all;
    if (places.length === 0) return title;
    const isWide = widthOf(places) > figuresBesideLines;
    const size = Math.ceil(places.length / (isWide ? Math.ceil(widthOf(places) / figuresAcross) : 1));
    return places
      .filter((_, i) => i % size === 0)
      .map((_, i) => gridTable(grid, places.slice(i * size, (i + 1) * size), isWide, title))
      .join('');
  }

  function gridTable({ columns, rows }: Grid, places: number[], isWide: boolean, title: string): string {
    const body = rows
      .filter((row) => isThere(row, ...row.keys))
      .map((row) => ({ ...row, hasCells: row.keys.some(Boolean), keys: places.map((i) => row.keys[i]) }))
      .filter(({ hasCells, keys }) => !hasCells || keys.some(Boolean))
      .map((row) => {
        const cells = row.keys.map((key) => markup`<td class="amount">${figure(key)}</td>`).join('');
        const kind = row.hasCells ? (row.sum ?? '') : 'heading';
        if (!isWide) return `<tr class="${kind}">${said(row)}${cells}</tr>`;
        const figures = row.hasCells ? `<tr class="${kind}"><td></td>${cells}</tr>` : '';
        return `<tr class="text ${kind}">${said(row, 0, places.length)}</tr>${figures}`;
      });
    const heads = places.map((i) => markup`<th class="amount">${say(columns[i]!)}</th>`).join('');
    const before = isWide ? 1 : 2;
    return [
      `<table class="lines ${isWide ? 'wide' : ''}"><colgroup><col class="number"></colgroup>`,
      `<thead>${titleRow(title, places.length + before)}<tr>${'<th></th>'.repeat(before)}${heads}</tr></thead>`,
      ...body,
      '</table>',
    ].join('');
  }

  /** Parts stand in the inner column, what they add up to in the outer one; words take the room of both. */
  function statement({ lines }: Statement, title: string): string {
    const answer = ({ key, type = 'text', options, inner }: Statement['lines'][number]) => {
      const text = key ? shown({ type, options }, data[key]) : '';
      if (type !== 'amount') return markup`<td class="words" colspan="2">${text}</td>`;
      const amount = markup`<td class="amount">${text || '–'}</td>`;
      return inner ? `${amount}<td></td>` : `<td></td>${amount}`;
    };
    // Words that are not there leave no gap, nor a heading with nothing below it.
    const told = lines.filter(
      (line) => !line.key || (line.type === 'amount' ? isThere(line, line.key) : isAnswered(data[line.key])),
    );
    const there = told.filter(({ key }, i) => key || told[i + 1]?.key);
    const body = there.map((line, i) => {
      // Above the first there is nothing to add it to.
      const { sign, ...first } = line;
      const text = said(i === 0 && sign === 'add' ? first : line, line.depth);
      return `<tr class="${line.key ? (line.sum ?? '') : 'heading'}">${text}${answer(line)}</tr>`;
    });
    return `<table class="lines"><thead>${titleRow(title, 4)}</thead>${body.join('')}</table>`;
  }

  /** A computation is shown whole, with the lines that nobody answered; its title belongs to it. */
  function drawn(item: Item, level: number, title = ''): string {
    switch (item.kind) {
      case 'group':
        return title + group(item, level);
      case 'note':
        return title + markup`<p class="note">${say(item.text)}</p>`;
      case 'field':
        return title + line(say(item.label), shown(item, data[item.key]), item.type);
      case 'table':
        return title + table(item, data, level);
      case 'grid':
        return grid(item, title);
      case 'statement':
        return statement(item, title);
    }
  }

  /** What nobody answered is left out, and what comes to nothing says so in one line. */
  function group({ label, items, ifAnswered, isWhole }: Group, level: number): string {
    const answers = items.flatMap((item) => answersOf(item, data));
    const isNil = answers.every(isZero);
    if (answers.length === 0 || (ifAnswered && isNil)) return '';
    if (isNil && !isWhole) return nil(label);
    const content = items
      .filter((item) => item.kind === 'note' || answersOf(item, data).length > 0)
      .map((item, i) => drawn(item, level + 1, i === 0 ? heading(level, say(label)) : ''));
    // What is declared stands on one page with those who declare it.
    const isDeclared = items.some(({ kind }) => kind === 'note');
    return isDeclared ? `<div class="declared">${content.join('')}</div>` : content.join('');
  }

  /** The pages are known once it is printed. */
  const contents = (titles: string[]) => [
    markup`<nav><h2>${say(texts.contents)}</h2>`,
    ...titles.map((title, i) => markup`<a href="#part-${String(i)}"><span>${title}</span><b></b></a>`),
    '</nav>',
  ];

  const pan = String(data['OrgFirmInfo_PAN'] || data['PersonalInfo_PAN'] || '');
  const name = ['FirstName', 'MiddleName', 'SurNameOrOrgName']
    .flatMap((key) => data[`AssesseeName_${key}`] || [])
    .join(' ');
  const year = `${say(texts.assessmentYear)} ${yearSpan(data['ITR_Form_Ass_Year'])}`;
  const identity = `${say(texts.pan)} ${pan} · ${year}`;
  const due = outline.parts.filter(({ flag }) => !flag || yes.includes(data[flag]));
  const filled = due.filter(({ items }) => items.some((item) => answersOf(item, data).length > 0));
  // An empty review tells what is empty.
  const parts = (filled.length > 0 ? filled : due).map((part) => ({
    title: say(part.label),
    content: group(part, 2) || nil(part.label),
  }));
  return [
    markup`<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${say(outline.title)} ${pan}</title>`,
    `<style>${fonts}${previewStyle(`${name} · ${identity}`, `${say(texts.page)} `)}</style>`,
    markup`<header><h1>${say(outline.title)}</h1><p>${name}</p>`,
    markup`${identity} · ${say(texts.asOn)} ${today.toLocaleDateString('en-GB')}<br><small>${say(texts.preview)}</small></header>`,
    ...(parts.length > 1 ? contents(parts.map(({ title }) => title)) : []),
    ...parts.map(({ content }, i) => `<section id="part-${i}">${content}</section>`),
  ].join('');
}

function grouped(amount: string): string {
  const number = numberIn(amount);
  return Number.isNaN(number) ? amount : indianNumber.format(number);
}

function yearSpan(firstYear: unknown): string {
  const year = Number(firstYear);
  return year ? `${year}-${String((year + 1) % 100).padStart(2, '0')}` : '';
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

const inLongWord = new RegExp(`(?<=[^\\s-]{${longestWord}})(?=[^\\s-])`);
/** No line ends inside a section number such as 13(1)(c). */
const escaped = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => entities[sign]!).replaceAll(')(', ')\u2060(');

/** Markup in which every inserted text is only a text. */
function markup(parts: TemplateStringsArray, ...values: string[]): string {
  return String.raw(
    { raw: parts },
    ...values.map((text) => text.split(inLongWord).map(escaped).join('<wbr>')),
  );
}
