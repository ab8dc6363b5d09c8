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
  /** The tables inside each row. */
  nested?: Table[];
}

/** What lines of the printed form have in common. */
interface Line {
  number?: string;
  label: Text;
  sign?: 'add' | 'less';
  sum?: 'above' | 'subtotal' | 'total';
  /** The schedule that the figure comes from. */
  source?: Text;
  /** Only some are asked for this line: without an amount it is left out. */
  ifAnswered?: boolean;
}

interface Grid {
  kind: 'grid';
  columns: Text[];
  rows: (Line & { keys: (string | null)[] })[];
}

/** A computation, line by line; one without a key is a heading. */
interface Statement {
  kind: 'statement';
  lines: (Line & Partial<Value> & { depth?: number; inner?: boolean })[];
}

/** What stands below a heading of its own. */
interface Group {
  label: Text;
  items: Item[];
  /** Only some are asked for it: when it comes to nothing it is left out. */
  ifAnswered?: boolean;
}

type Item =
  | ({ kind: 'group' } & Group)
  | { kind: 'note'; text: Text }
  | ({ kind: 'field' } & Value)
  | Table
  | Grid
  | Statement;

/** A schedule or another part of the form; the flag tells whether the return has it. */
interface Part extends Group {
  flag: string | null;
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
} satisfies Record<string, Text>;

/** A row with more values than this does not fit across the page: each row is a list of its own. */
const widestRow = 7;
/** Beside more amounts than this there is no room for what their line says. */
const widestGrid = 5;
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

  function heading(level: number, text: string): string {
    const tag = `h${Math.min(level, 6)}`;
    return markup`<${tag}>${text}</${tag}>`;
  }

  /** Columns that no row answers take no room. */
  function table({ key, label, columns: all, nested = [] }: Table, holder: FormData, level: number): string {
    const rows = rowsOf(holder[key]);
    if (rows.length === 0) return '';
    const title = say(label) && heading(level, say(label));
    const columns = all.filter((value) => rows.some((row) => shown(value, row[value.key])));
    if (columns.length > widestRow || nested.length > 0) {
      const lists = rows.map((row, i) => {
        const tables = nested.map((inner) => table(inner, row, level + 2)).join('');
        const name = heading(level + 1, `${say(texts.serial)} ${i + 1}`);
        return `${name}<div class="row">${lines(columns, row)}</div>${tables}`;
      });
      return title + lists.join('');
    }
    const heads = columns.map(({ label, type }) => markup`<th class="${type}">${say(label)}</th>`).join('');
    const body = rows.map((row, i) => {
      const cells = columns.map(
        (value) => markup`<td class="${value.type}">${shown(value, row[value.key])}</td>`,
      );
      return `<tr><td>${i + 1}</td>${cells.join('')}</tr>`;
    });
    return `${title}<table><thead><tr><th>${say(texts.serial)}</th>${heads}</tr></thead><tbody>${body.join('')}</tbody></table>`;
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

  /** Many amounts leave no room beside them: what their line says stands above. */
  function grid({ columns, rows }: Grid): string {
    const isWide = columns.length > widestGrid;
    const heads = columns.map((title) => markup`<th class="amount">${say(title)}</th>`).join('');
    const there = rows.filter((row) => isThere(row, ...row.keys));
    const body = there.map((row) => {
      const texts = row.keys.map((key) => (key ? shown({ type: 'amount' }, data[key]) : ''));
      const cells = texts.map((text) => markup`<td class="amount">${text}</td>`).join('');
      const start = `<tr class="${row.keys.some(Boolean) ? (row.sum ?? '') : 'heading'}">`;
      if (!isWide) return `${start}${said(row)}${cells}</tr>`;
      const figures = texts.some(Boolean) ? `${start}<td></td>${cells}</tr>` : '';
      return `${start.replace('class="', 'class="text ')}${said(row, 0, columns.length)}</tr>${figures}`;
    });
    const corner = isWide ? '<th class="number"></th>' : '<th></th><th></th>';
    return `<table class="lines ${isWide ? 'wide' : ''}"><thead><tr>${corner}${heads}</tr></thead><tbody>${body.join('')}</tbody></table>`;
  }

  /** Parts stand in the inner column, what they add up to in the outer one; words take the room of both. */
  function statement({ lines }: Statement): string {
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
    return `<table class="lines">${body.join('')}</table>`;
  }

  /** A computation is shown whole, with the lines that nobody answered. */
  function drawn(item: Item, level: number): string {
    switch (item.kind) {
      case 'group':
        return group(item, level);
      case 'note':
        return markup`<p class="note">${say(item.text)}</p>`;
      case 'field':
        return lines([item], data);
      case 'table':
        return table(item, data, level);
      case 'grid':
        return answersOf(item, data).length > 0 ? grid(item) : '';
      case 'statement':
        return answersOf(item, data).length > 0 ? statement(item) : '';
    }
  }

  /** What nobody answered is left out, and what comes to nothing says so in one line. */
  function group({ label, items, ifAnswered }: Group, level: number): string {
    const answers = items.flatMap((item) => answersOf(item, data));
    if (answers.length === 0 || (ifAnswered && answers.every(isZero))) return '';
    if (answers.every(isZero))
      return markup`<p class="nil"><span>${say(label)}</span><b>${say(texts.nil)}</b></p>`;
    return heading(level, say(label)) + items.map((item) => drawn(item, level + 1)).join('');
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
  const parts = outline.parts
    .filter(({ flag }) => !flag || yes.includes(data[flag]))
    .map((part) => ({ title: say(part.label), content: group(part, 2) }))
    .filter(({ content }) => content);
  return [
    markup`<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${say(outline.title)} ${pan}</title>`,
    `<style>${fonts}${previewStyle(`${name} · ${identity}`, `${say(texts.page)} `)}</style>`,
    markup`<header><h1>${say(outline.title)}</h1><p>${name}</p>`,
    markup`${identity} · ${say(texts.asOn)} ${today.toLocaleDateString('en-GB')}<br><small>${say(texts.preview)}</small></header>`,
    ...(parts.length > 1 ? contents(parts.map(({ title }) => title)) : []),
    ...parts.map(({ content }, i) => `<section id="part-${i}">${content}</section>`),
  ].join('');
}

function answersOf(item: Item, data: FormData): unknown[] {
  switch (item.kind) {
    case 'group':
      return item.items.flatMap((item) => answersOf(item, data));
    case 'note':
      return [];
    case 'field':
      return [data[item.key]].filter(isAnswered);
    case 'table':
      return rowsOf(data[item.key]).flatMap((row) => [
        ...item.columns.map(({ key }) => row[key]).filter(isAnswered),
        ...(item.nested ?? []).flatMap((inner) => answersOf(inner, row)),
      ]);
    case 'statement':
      return item.lines.flatMap(({ key }) => (key ? [data[key]].filter(isAnswered) : []));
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

/** Markup in which every inserted text is only a text. No line ends inside a section number such as 13(1)(c). */
function markup(parts: TemplateStringsArray, ...values: string[]): string {
  return String.raw(
    { raw: parts },
    ...values.map((text) => text.replace(/[&<>"]/g, (sign) => entities[sign]!).replaceAll(')(', ')\u2060(')),
  );
}
