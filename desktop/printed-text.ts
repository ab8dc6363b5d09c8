import { isAnswered, numberIn, type FormData, type Text, type Value } from './outline';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/**
 * Words that are longer than this may be broken. All codes and numbers of the return are shorter, so they stay whole.
 */
export const longestWord = 34;
const inLongWord = new RegExp(`(?<=[^\\s-]{${longestWord}})(?=[^\\s-])`);
/** Escapes a text, and prevents line breaks inside section numbers such as 13(1)(c). */
const escaped = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => entities[sign]!).replaceAll(')(', ')\u2060(');

/** A template tag for HTML that escapes all inserted values. */
export function markup(parts: TemplateStringsArray, ...values: string[]): string {
  return String.raw(
    { raw: parts },
    ...values.map((text) => text.split(inLongWord).map(escaped).join('<wbr>')),
  );
}

/** What is needed to print a return: its data, and a function that chooses the language of a text. */
export interface Paper {
  data: FormData;
  say: (text: Text) => string;
  has: (schedule: Text) => boolean;
}

export const texts = {
  assessmentYear: ['Assessment year', 'निर्धारण वर्ष'],
  pan: ['PAN', 'पैन'],
  asOn: ['as on', 'तारीख'],
  preview: [
    'Preview of the return, not a proof of its filing. Amounts in rupees. A line or schedule that is missing does not apply, is empty or is nil.',
    'विवरणी का पूर्वावलोकन, दाखिल करने का प्रमाण नहीं। राशियाँ रुपये में। जो पंक्ति या अनुसूची यहाँ नहीं है, वह लागू नहीं है, खाली है या शून्य है।',
  ],
  toCorrect: ['Draft. Still to be corrected:', 'ड्राफ़्ट। अभी सुधारना शेष:'],
  incomplete: ['Draft. The return is not complete yet.', 'ड्राफ़्ट। विवरणी अभी पूरी नहीं है।'],
  contents: ['Contents', 'विषय-सूची'],
  signature: ['Signature', 'हस्ताक्षर'],
  yes: ['Yes', 'हाँ'],
  no: ['No', 'नहीं'],
  nil: ['Nil', 'शून्य'],
  serial: ['No.', 'क्र.'],
  page: ['Page', 'पृष्ठ'],
  add: ['add', 'जोड़ें'],
  less: ['less', 'घटाएँ'],
  total: ['Total', 'योग'],
} satisfies Record<string, Text>;

const indianNumber = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 2 });
const yes: unknown[] = [true, 'true', 'Y', 'YES'];
export const isYes = (value: unknown) => yes.includes(value);

function grouped(amount: string): string {
  const number = numberIn(amount);
  return Number.isNaN(number) ? amount : indianNumber.format(number);
}

/** A value as text for the reader: the label of an option, a formatted date or amount. */
export function shown(
  { type, options }: Pick<Value, 'type' | 'options'>,
  value: unknown,
  { say }: Paper,
): string {
  if (!isAnswered(value)) return '';
  if (type === 'yesNo' || type === 'tick') return say(isYes(value) ? texts.yes : texts.no);
  const text = String(value);
  if (options && Object.hasOwn(options, text)) return say(options[text]!);
  if (type === 'private') return `XXXXXXXX${text.slice(-4)}`;
  if (type === 'date') return text.replace(/^(\d{4})-(\d\d)-(\d\d).*$/, '$3/$2/$1');
  return type === 'amount' ? grouped(text) : text;
}

export const line = (label: string, text: string, type: string) =>
  text && markup`<p class="${type}"><span>${label}</span><b>${text}</b></p>`;

export function heading(level: number, text: string): string {
  const tag = `h${Math.min(level, 6)}`;
  return text && markup`<${tag}>${text}</${tag}>`;
}

/** The title as a row of the table head, which browsers repeat on each page. */
export const titleRow = (title: string, columns: number) =>
  title && `<tr><td class="title" colspan="${columns}">${title}</td></tr>`;
