import { previewStyle } from './preview-style';

/** A text in English and Hindi. */
type Text = readonly [english: string, hindi: string];

interface Value {
  key: string;
  label: Text;
  type: 'text' | 'amount' | 'date' | 'choice' | 'yesNo' | 'tick';
  options?: Record<string, Text>;
}

interface Table {
  kind: 'table';
  key: string;
  label: Text;
  columns: Value[];
}

interface Grid {
  kind: 'grid';
  label: Text;
  columns: Text[];
  rows: { label: Text; keys: (string | null)[] }[];
}

type Item = { kind: 'heading'; label: Text } | ({ kind: 'field' } & Value) | Table | Grid;

interface Part {
  title: Text;
  flag: string | null;
  items: Item[];
}

/** What the form looks like: its parts and fields in their order, and what each review page shows. */
export interface Outline {
  title: Text;
  parts: Part[];
  reviews?: Record<string, Part>;
}

export type FormData = Record<string, unknown>;
export type Language = 'en' | 'hi';

const texts = {
  assessmentYear: ['Assessment year', 'निर्धारण वर्ष'],
  pan: ['PAN', 'पैन'],
  asOn: ['as on', 'दिनांक'],
  preview: [
    'Preview of the return, not a proof of its filing. Amounts in rupees.',
    'विवरणी का पूर्वावलोकन, दाखिल करने का प्रमाण नहीं। राशियाँ रुपये में।',
  ],
  yes: ['Yes', 'हाँ'],
  no: ['No', 'नहीं'],
  nil: ['Nil', 'शून्य'],
  serial: ['No.', 'क्र.'],
  page: ['Page', 'पृष्ठ'],
} satisfies Record<string, Text>;

/** A row with more values than this does not fit across the page: each row is a list of its own. */
const widestRow = 7;
const indianNumber = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 2 });
const unanswered: unknown[] = [undefined, null, '', false, 'false', 'select', 'Select'];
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
    if (unanswered.includes(value)) return '';
    if (type === 'yesNo' || type === 'tick') return say(yes.includes(value) ? texts.yes : texts.no);
    const text = String(value);
    if (options && Object.hasOwn(options, text)) return say(options[text]!);
    if (type === 'date') return text.replace(/^(\d{4})-(\d\d)-(\d\d).*$/, '$3/$2/$1');
    return type === 'amount' ? grouped(text) : text;
  }

  function lines(values: Value[], row: FormData): string {
    return values
      .map((value) => ({ ...value, text: shown(value, row[value.key]) }))
      .filter(({ text }) => text)
      .map(({ label, type, text }) => markup`<p class="${type}"><span>${say(label)}</span><b>${text}</b></p>`)
      .join('');
  }

  function table({ key, columns }: Table): string {
    const rows = rowsOf(data[key]);
    if (columns.length > widestRow)
      return rows
        .map((row, i) => `<section><h4>${say(texts.serial)} ${i + 1}</h4>${lines(columns, row)}</section>`)
        .join('');
    const heads = columns.map(({ label, type }) => markup`<th class="${type}">${say(label)}</th>`).join('');
    const cells = (row: FormData) =>
      columns.map((value) => markup`<td class="${value.type}">${shown(value, row[value.key])}</td>`).join('');
    return rows.length
      ? `<table><thead><tr><th>${say(texts.serial)}</th>${heads}</tr></thead><tbody>${rows
          .map((row, i) => `<tr><td>${i + 1}</td>${cells(row)}</tr>`)
          .join('')}</tbody></table>`
      : '';
  }

  function grid({ columns, rows }: Grid): string {
    if (!rows.some(({ keys }) => keys.some((key) => key && isAnswered(data[key])))) return '';
    const heads = columns.map((title) => markup`<th class="amount">${say(title)}</th>`).join('');
    const cells = (keys: (string | null)[]) =>
      keys
        .map((key) => markup`<td class="amount">${shown({ type: 'amount' }, key ? data[key] : '')}</td>`)
        .join('');
    return `<table><thead><tr><th></th>${heads}</tr></thead><tbody>${rows
      .map(({ label, keys }) => `<tr>${markup`<td>${say(label)}</td>`}${cells(keys)}</tr>`)
      .join('')}</tbody></table>`;
  }

  function items(list: Item[]): string {
    let page = '';
    let heading = '';
    for (const item of list) {
      if (item.kind === 'heading') {
        heading = markup`<h3>${say(item.label)}</h3>`;
        continue;
      }
      const content =
        item.kind === 'field' ? lines([item], data) : item.kind === 'table' ? table(item) : grid(item);
      if (!content) continue;
      const title = item.kind === 'field' || !say(item.label) ? '' : markup`<h4>${say(item.label)}</h4>`;
      page += heading + title + content;
      heading = '';
    }
    return page;
  }

  function part({ title, flag, items: list }: Part): string {
    if (flag && !yes.includes(data[flag])) return '';
    const answers = list.flatMap((item) => answersOf(item, data));
    if (!answers.length) return '';
    const content = answers.every(isZero) ? markup`<p>${say(texts.nil)}</p>` : items(list);
    return markup`<h2>${say(title)}</h2>` + content;
  }

  const pan = String(data['OrgFirmInfo_PAN'] || data['PersonalInfo_PAN'] || '');
  const name = ['FirstName', 'MiddleName', 'SurNameOrOrgName'].map((key) => data[`AssesseeName_${key}`]);
  const year = `${say(texts.assessmentYear)} ${yearSpan(data['ITR_Form_Ass_Year'])}`;
  const foot = [`${say(texts.pan)} ${pan} · ${year}`, `${say(texts.page)} `] as const;
  return [
    markup`<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${say(outline.title)} ${pan}</title>`,
    `<style>${fonts}${previewStyle(...foot)}</style>`,
    markup`<header><h1>${say(outline.title)}</h1><h2>${name.filter(Boolean).join(' ')}</h2>`,
    markup`${foot[0]} · ${say(texts.asOn)} ${today.toLocaleDateString('en-GB')}<br><small>${say(texts.preview)}</small></header>`,
    ...outline.parts.map(part),
  ].join('');
}

function answersOf(item: Item, data: FormData): unknown[] {
  switch (item.kind) {
    case 'heading':
      return [];
    case 'field':
      return [data[item.key]].filter(isAnswered);
    case 'table':
      return rowsOf(data[item.key]).flatMap((row) =>
        item.columns.map(({ key }) => row[key]).filter(isAnswered),
      );
    case 'grid':
      return item.rows.flatMap(({ keys }) => keys.map((key) => key && data[key]).filter(isAnswered));
  }
}

const isAnswered = (value: unknown) => !unanswered.includes(value);
const isZero = (value: unknown) => Number(value) === 0;

function rowsOf(value: unknown): FormData[] {
  return Array.isArray(value)
    ? value.filter((row) => row && typeof row === 'object' && Object.values(row).some(isAnswered))
    : [];
}

function grouped(amount: string): string {
  const number = Number(amount.replaceAll(',', ''));
  return Number.isNaN(number) ? amount : indianNumber.format(number);
}

function yearSpan(firstYear: unknown): string {
  const year = Number(firstYear);
  return year ? `${year}-${String((year + 1) % 100).padStart(2, '0')}` : '';
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Markup in which every inserted text is only a text. */
function markup(parts: TemplateStringsArray, ...values: string[]): string {
  return String.raw(
    { raw: parts },
    ...values.map((text) => text.replace(/[&<>"]/g, (sign) => entities[sign]!)),
  );
}
