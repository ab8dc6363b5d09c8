import {
  answersOf,
  isAnswered,
  isZero,
  type FormData,
  type Group,
  type Item,
  type Outline,
  type Text,
} from './outline';
import { previewStyle } from './preview-style';
import { grid, statement } from './printed-lines';
import { table } from './printed-table';
import { heading, isYes, line, markup, shown, texts, type Paper } from './printed-text';

export type Language = 'en' | 'hi';

/** Texts for the first page, in the language of the screens. */
export interface FirstPage {
  /** Says that this return, or an earlier version of it, was filed, and under which number. */
  filed?: string;
  /** The errors of a draft. An empty list means that the draft has no errors, but is incomplete. */
  toCorrect?: string[];
}

const isDue = ({ flag }: Pick<Group, 'flag'>, data: FormData) => !flag || isYes(data[flag]);
const hasAnswers = (items: Item[], data: FormData) => items.some((item) => answersOf(item, data).length > 0);
const isNil = (items: Item[], data: FormData) => items.every((item) => answersOf(item, data).every(isZero));

const nil = (label: Text, { say }: Paper) => line(say(label), say(texts.nil), 'nil');

/**
 * The HTML of an item. Computations are printed in full, with unanswered lines, and contain their title so that both
 * stay on one page.
 */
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

/**
 * The HTML of a group. Unanswered items are left out, and a group whose amounts are all zero becomes one line, "Nil".
 */
function group({ label, items, ifAnswered, isWhole, isRest }: Group, level: number, paper: Paper): string {
  const { data, say } = paper;
  const isEmpty = isNil(items, data);
  if (!hasAnswers(items, data) || ((ifAnswered || isRest) && isEmpty)) return '';
  if (isEmpty && !isWhole) return nil(label, paper);
  const content = items
    .filter((item) => item.kind === 'note' || answersOf(item, data).length > 0)
    .map((item, i) => drawn(item, level + 1, paper, i === 0 ? heading(level, say(label)) : ''));
  // A group with a declaration gets a signature line, and is kept on one page with it.
  const isDeclared = items.some(({ kind }) => kind === 'note');
  if (!isDeclared) return content.join('');
  return `<div class="declared">${content.join('')}${line(say(texts.signature), ' ', 'signature')}</div>`;
}

/** Removes schedules that the return doesn't have, and items that an earlier group has already printed. */
function withoutRepeats<G extends Group>(group: G, printed: Set<string>, data: FormData): G {
  let isRest = !!group.elsewhere?.some((key) => isAnswered(data[key]) && !isZero(data[key]));
  const items = group.items.flatMap((item): Item[] => {
    if (item.kind === 'group') {
      if (!isDue(item, data)) return [];
      const own = withoutRepeats(item, printed, data);
      isRest ||= !!own.isRest;
      return own.items.length > 0 ? [own] : [];
    }
    const description = JSON.stringify(item);
    if (!printed.has(description)) return printed.add(description) && [item];
    isRest ||= !isNil([item], data);
    return [];
  });
  return { ...group, items, isRest };
}

/** The table of contents; its page numbers are filled in when the PDF is made. */
const contents = (titles: string[], { say }: Paper) => [
  markup`<nav><h2>${say(texts.contents)}</h2>`,
  ...titles.map((title, i) => markup`<a href="#part-${String(i)}"><span>${title}</span><b></b></a>`),
  '</nav>',
];

const draft = (toCorrect: string[], { say }: Paper) => [
  markup`<p class="draft">${say(toCorrect.length > 0 ? texts.toCorrect : texts.incomplete)}</p>`,
  ...(toCorrect.length > 0 ? ['<ul>', ...toCorrect.map((point) => markup`<li>${point}</li>`), '</ul>'] : []),
];

/** The HTML page of the whole return. All values are escaped. */
export function previewPage(
  outline: Outline,
  data: FormData,
  language: Language,
  fonts: string,
  today: Date,
  { filed, toCorrect }: FirstPage = {},
): string {
  const say = (text: Text) => text[language === 'hi' ? 1 : 0];
  const paper: Paper = { data, say, has: ([name]) => isDue({ flag: outline.flags[name] }, data) };
  const pan = String(data['OrgFirmInfo_PAN'] || data['PersonalInfo_PAN'] || '');
  const name = ['FirstName', 'MiddleName', 'SurNameOrOrgName']
    .flatMap((key) => data[`AssesseeName_${key}`] || [])
    .join(' ');
  const year = `${say(texts.assessmentYear)} ${yearSpan(data['ITR_Form_Ass_Year'])}`;
  const identity = `${say(texts.pan)} ${pan} · ${year}`;
  const { inShort } = outline;
  const printed = new Set<string>();
  const due = outline.parts
    .filter((part) => isDue(part, data))
    .map((part) => withoutRepeats(part, printed, data));
  const filled = due.filter(
    ({ items, isRest }) => hasAnswers(items, data) && !(isRest && isNil(items, data)),
  );
  // If nothing is filled in, the parts are listed as "Nil" so that the page isn't blank.
  const parts = (filled.length > 0 ? filled : due).map((part) => ({
    title: say(part.label),
    content: group(part, 2, paper) || nil(part.label, paper),
  }));
  return [
    markup`<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${say(outline.title)} ${pan}</title>`,
    `<style>${fonts}${previewStyle(`${name} · ${identity}`, `${say(texts.page)} `)}</style>`,
    markup`<header><h1>${say(outline.title)}</h1>`,
    markup`<p>${name}</p>`,
    markup`${identity} · ${say(texts.asOn)} ${today.toLocaleDateString('en-GB')}<br><small>${say(texts.preview)}</small>`,
    filed ? markup`<p>${filed}</p>` : '',
    inShort ? `<div class="short">${group(withoutRepeats(inShort, new Set(), data), 2, paper)}</div>` : '',
    ...(toCorrect ? draft(toCorrect, paper) : []),
    '</header>',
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
