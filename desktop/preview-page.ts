import { answersOf, isZero, type FormData, type Group, type Item, type Outline, type Text } from './outline';
import { previewStyle } from './preview-style';
import { grid, statement } from './printed-lines';
import { table } from './printed-table';
import { heading, isYes, line, markup, shown, texts, type Paper } from './printed-text';

export type Language = 'en' | 'hi';

const nil = (label: Text, { say }: Paper) => line(say(label), say(texts.nil), 'nil');

/** A computation is shown whole, with the lines that nobody answered; its title belongs to it. */
function drawn(item: Item, level: number, paper: Paper, title = ''): string {
  const { data, say } = paper;
  switch (item.kind) {
    case 'group':
      return title + group(item, level, paper);
    case 'note':
      return title + markup`<p class="note">${say(item.text)}</p>`;
    case 'field':
      return title + line(say(item.label), shown(item, data[item.key], paper), item.type);
    case 'table':
      return title + table(item, data, level, paper);
    case 'grid':
      return grid(item, title, paper);
    case 'statement':
      return statement(item, title, paper);
  }
}

/** What nobody answered is left out, and what comes to nothing says so in one line. */
function group({ label, items, ifAnswered, isWhole }: Group, level: number, paper: Paper): string {
  const { data, say } = paper;
  const answers = items.flatMap((item) => answersOf(item, data));
  const isNil = answers.every(isZero);
  if (answers.length === 0 || (ifAnswered && isNil)) return '';
  if (isNil && !isWhole) return nil(label, paper);
  const content = items
    .filter((item) => item.kind === 'note' || answersOf(item, data).length > 0)
    .map((item, i) => drawn(item, level + 1, paper, i === 0 ? heading(level, say(label)) : ''));
  // What is declared stands on one page with those who declare it.
  const isDeclared = items.some(({ kind }) => kind === 'note');
  return isDeclared ? `<div class="declared">${content.join('')}</div>` : content.join('');
}

/** Two parts may show the same thing: it stands in the first that the return has. */
function withoutRepeats(items: Item[], printed: Set<string>): Item[] {
  return items.flatMap((item) => {
    if (item.kind === 'group') {
      const own = withoutRepeats(item.items, printed);
      return own.length > 0 ? { ...item, items: own } : [];
    }
    const told = JSON.stringify(item);
    if (printed.has(told)) return [];
    printed.add(told);
    return item;
  });
}

/** The pages are known once it is printed. */
const contents = (titles: string[], { say }: Paper) => [
  markup`<nav><h2>${say(texts.contents)}</h2>`,
  ...titles.map((title, i) => markup`<a href="#part-${String(i)}"><span>${title}</span><b></b></a>`),
  '</nav>',
];

/** The return as a page to print. Every value stands in it as text, never as markup. */
export function previewPage(
  outline: Outline,
  data: FormData,
  language: Language,
  fonts: string,
  today: Date,
): string {
  const say = (text: Text) => text[language === 'hi' ? 1 : 0];
  const isDue = (flag?: string | null) => !flag || isYes(data[flag]);
  const paper: Paper = { data, say, has: ([name]) => isDue(outline.flags[name]) };
  const pan = String(data['OrgFirmInfo_PAN'] || data['PersonalInfo_PAN'] || '');
  const name = ['FirstName', 'MiddleName', 'SurNameOrOrgName']
    .flatMap((key) => data[`AssesseeName_${key}`] || [])
    .join(' ');
  const year = `${say(texts.assessmentYear)} ${yearSpan(data['ITR_Form_Ass_Year'])}`;
  const identity = `${say(texts.pan)} ${pan} · ${year}`;
  const printed = new Set<string>();
  const due = outline.parts
    .filter(({ flag }) => isDue(flag))
    .map((part) => ({ ...part, items: withoutRepeats(part.items, printed) }));
  const filled = due.filter(({ items }) => items.some((item) => answersOf(item, data).length > 0));
  // An empty review tells what is empty.
  const parts = (filled.length > 0 ? filled : due).map((part) => ({
    title: say(part.label),
    content: group(part, 2, paper) || nil(part.label, paper),
  }));
  return [
    markup`<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${say(outline.title)} ${pan}</title>`,
    `<style>${fonts}${previewStyle(`${name} · ${identity}`, `${say(texts.page)} `)}</style>`,
    markup`<header><h1>${say(outline.title)}</h1><p>${name}</p>`,
    markup`${identity} · ${say(texts.asOn)} ${today.toLocaleDateString('en-GB')}<br><small>${say(texts.preview)}</small></header>`,
    ...(parts.length > 1
      ? contents(
          parts.map(({ title }) => title),
          paper,
        )
      : []),
    ...parts.map(({ content }, i) => `<section id="part-${i}">${content}</section>`),
  ].join('');
}

function yearSpan(firstYear: unknown): string {
  const year = Number(firstYear);
  return year ? `${year}-${String((year + 1) % 100).padStart(2, '0')}` : '';
}
