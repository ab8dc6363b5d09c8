import { computed, signal } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import type { Expression } from '../../../form/define';
import { loadAsset } from '../platform/assets';
import { loadTexts, t } from '../texts/translate';
import { currentReturn, lookUp, ofReturn } from './return-state';
import { emptyTicks, holds } from './rules';

export interface Chapter {
  title: string;
  /** The heading above it and the others of its kind. */
  under?: string;
  /** What everybody calls it: Schedule VC. */
  code?: string;
  /** The tick box of the schedule selection that puts the chapter into the return; always there without one. */
  flag?: string;
  /** The page on which the user ticks it; none where it follows from other answers. */
  tick?: string;
  /** Who finds its tick in the schedule selection. */
  offeredWhen?: Expression;
  /** Other parts give its figures: it is empty only while they are. */
  follows?: boolean;
  /** While this holds it asks for nothing: the way leads past it. */
  passedWhile?: Expression;
  /** While this holds other answers name what belongs in it: it can't be left empty. */
  neededWhile?: Expression;
  pages: { name: string; title: string }[];
  /** Its pages, with those that only a link of theirs leads to. */
  linked?: { name: string; title: string }[];
  /** Its pages for reading, and where what they show is filled in. */
  reviews?: { name: string; title: string; of: string }[];
}

/** The pages of the form in their order. */
export const chapters = signal<Chapter[]>([]);

export async function loadContents() {
  void loadTexts('contents');
  chapters.value = await loadAsset('json/contents.json');
}

export const isTicked = (value: unknown) => value === true || value === 1 || value === '1';

/** What the ticks of a return leave of the contents. */
export const chaptersOf = (data: FormData) =>
  chapters.value.filter(({ flag }) => !flag || isTicked(data[flag]));

const asking = (data: FormData) =>
  chaptersOf(data).filter(({ passedWhile }) => !passedWhile || !holds(passedWhile, data, {}, []));

const shown = ofReturn((data) =>
  asking(data)
    .map((chapter) => chapters.value.indexOf(chapter))
    .join(),
);

/** What the open return asks for as its answers stand; another list only when a chapter comes or goes. */
export const shownChapters = computed(() => {
  void shown.value;
  return asking(lookUp);
});

/**
 * The chapter of a page that the browser's "back" leads to, though the return is without it; with its tick where the user may
 * tick it. Pages of rows have the ticks of their tables alone.
 */
export function leftOut(page: string, ticksOfRows: string[]): Chapter | undefined {
  const own = chapters.value.filter(
    ({ linked, flag }) => linked?.some(({ name }) => name === page) || (flag && ticksOfRows.includes(flag)),
  );
  if (own.length === 0 || own.some((chapter) => chaptersOf(lookUp).includes(chapter))) return undefined;
  const { tick, offeredWhen } = own[0];
  const isOffered = !offeredWhen || holds(offeredWhen, currentReturn(), {}, []);
  return { ...own[0], tick: isOffered ? tick : undefined };
}

const namesIn = (list: Chapter[]) => list.flatMap(({ pages }) => pages.map(({ name }) => name));

/** Whether the schedule is one of the empty ones, named by their ticks; what follows from other parts waits for no entry. */
export const isStillEmpty = ({ flag, follows }: Chapter, empty: string[]) =>
  !!flag && !follows && empty.includes(flag);

/** The schedule of a page, while nothing stands in it yet. */
export const emptyChapterOf = (page: string) =>
  chapters.value.find(
    (chapter) => namesIn([chapter]).includes(page) && isStillEmpty(chapter, emptyTicks(currentReturn())),
  );

/** The heading of a page: the letters of its schedule, by which texts call it, and its name. */
export function fullTitle(page: string, title: string): string {
  const code = chapters.value.find((chapter) => namesIn([chapter]).includes(page))?.code;
  return code ? `${t(code)}: ${t(title)}` : t(title);
}

/** The page itself, or the nearest one on the way there and beyond that the return asks for. */
export function inReturn(page: string, isBack: boolean): string {
  const all = namesIn(chapters.value);
  const place = all.indexOf(page);
  if (place === -1) return page;
  const ahead = isBack ? all.slice(0, place + 1).reverse() : all.slice(place);
  const there = namesIn(asking(lookUp));
  return ahead.find((name) => there.includes(name)) ?? page;
}

/** The pages on which the open return can be read. */
export const reviews = () => chaptersOf(lookUp).flatMap(({ reviews = [] }) => reviews);

/** The page that follows in the contents of the open return. */
export function pageAfter(name: string): string | undefined {
  const there = namesIn(asking(lookUp));
  return there.includes(name) ? there[there.indexOf(name) + 1] : undefined;
}

/** The pages that come with each tick, as plain scripts read and write them. */
export type PagesByTick = Record<string, string | string[]>;

/** The pages that come with each tick, by form. */
export const scheduleList = {
  get itr7() {
    const pages: Record<string, string[]> = {};
    for (const chapter of chapters.value)
      if (chapter.flag) (pages[chapter.flag] ??= []).push(...namesIn([chapter]));
    return pages;
  },
};

/** By form, the ticks and pages that only the new tax regime has: in this form none. */
export const regScheduleList: Record<string, PagesByTick> = {};
