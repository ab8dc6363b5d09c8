import { computed, signal } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import type { Expression } from '../../../form/define';
import { loadAsset } from '../platform/assets';
import { loadTexts, t } from '../texts/translate';
import { currentReturn, lookUp, ofReturn } from './return-state';
import { emptyTicks, holds } from './rules';

export interface Chapter {
  title: string;
  /** The heading in the table of contents under which this chapter is grouped with similar ones. */
  under?: string;
  /** The short name that accountants use: Schedule VC. */
  code?: string;
  /** The key of the tick box that adds the chapter to the return; a chapter without one is always part of it. */
  flag?: string;
  /** The page with that tick box; missing if the tick follows from other answers. */
  tick?: string;
  /** The condition under which the schedule selection offers this chapter. */
  offeredWhen?: Expression;
  /** Whether all figures of the chapter are computed from other parts, so that nothing has to be entered in it. */
  follows?: boolean;
  /** While this condition holds, the chapter has no questions and is skipped. */
  passedWhile?: Expression;
  /** While this condition holds, other answers require entries here, so the chapter can't be left empty. */
  neededWhile?: Expression;
  pages: { name: string; title: string }[];
  /** Its pages, including those that are reached only by links on them. */
  linked?: { name: string; title: string }[];
  /** Its read-only review pages; `of` is the page on which the same data are entered. */
  reviews?: { name: string; title: string; of: string }[];
}

export const chapters = signal<Chapter[]>([]);

export async function loadContents() {
  void loadTexts('contents');
  chapters.value = await loadAsset('json/contents.json');
}

export const isTicked = (value: unknown) => value === true || value === 1 || value === '1';

/** The chapters that are part of a return: those that are ticked or need no tick. */
export const chaptersOf = (data: FormData) =>
  chapters.value.filter(({ flag }) => !flag || isTicked(data[flag]));

const asking = (data: FormData) =>
  chaptersOf(data).filter(({ passedWhile }) => !passedWhile || !holds(passedWhile, data, {}, []));

const shown = ofReturn((data) =>
  asking(data)
    .map((chapter) => chapters.value.indexOf(chapter))
    .join(),
);

/** The chapters that the open return shows. The signal changes only when a chapter is added or removed. */
export const shownChapters = computed(() => {
  void shown.value;
  return asking(lookUp);
});

/**
 * The chapter of a page if it is not part of the return, otherwise undefined; the browser's “back” can open such a
 * page. `tick` is set only if the user may tick the chapter. For a page that edits a row, `ticksOfRows` has the ticks
 * of the row's table.
 */
export function chapterLeftOut(page: string, ticksOfRows: string[]): Chapter | undefined {
  const own = chapters.value.filter(
    ({ linked, flag }) => linked?.some(({ name }) => name === page) || (flag && ticksOfRows.includes(flag)),
  );
  if (own.length === 0 || own.some((chapter) => chaptersOf(lookUp).includes(chapter))) return undefined;
  const { tick, offeredWhen } = own[0];
  const isOffered = !offeredWhen || holds(offeredWhen, currentReturn(), {}, []);
  return { ...own[0], tick: isOffered ? tick : undefined };
}

const namesIn = (list: Chapter[]) => list.flatMap(({ pages }) => pages.map(({ name }) => name));

/**
 * Whether a schedule has no entries yet. `empty` lists the empty schedules by their ticks. A schedule that is computed
 * from other parts never counts as empty.
 */
export const isStillEmpty = ({ flag, follows }: Chapter, empty: string[]) =>
  !!flag && !follows && empty.includes(flag);

/** The schedule of a page, if nothing has been entered in it yet. */
export const emptyChapterOf = (page: string) =>
  chapters.value.find(
    (chapter) => namesIn([chapter]).includes(page) && isStillEmpty(chapter, emptyTicks(currentReturn())),
  );

/** The heading of a page, with the short name of its schedule in front: "Schedule VC: …". */
export function fullTitle(page: string, title: string): string {
  const code = chapters.value.find((chapter) => namesIn([chapter]).includes(page))?.code;
  return code ? `${t(code)}: ${t(title)}` : t(title);
}

/**
 * Returns the page itself if the return shows it, otherwise the next page that is shown, or the previous one if the
 * user is going back.
 */
export function nearestShownPage(page: string, isBack: boolean): string {
  const all = namesIn(chapters.value);
  const place = all.indexOf(page);
  if (place === -1) return page;
  const ahead = isBack ? all.slice(0, place + 1).reverse() : all.slice(place);
  const there = namesIn(asking(lookUp));
  return ahead.find((name) => there.includes(name)) ?? page;
}

export const reviews = () => chaptersOf(lookUp).flatMap(({ reviews = [] }) => reviews);

export function pageAfter(name: string): string | undefined {
  const there = namesIn(asking(lookUp));
  return there.includes(name) ? there[there.indexOf(name) + 1] : undefined;
}

/** The pages that each tick adds to the return, in the format in which scripts read and write them. */
export type PagesByTick = Record<string, string | string[]>;

export const scheduleList = {
  get itr7() {
    const pages: Record<string, string[]> = {};
    for (const chapter of chapters.value)
      if (chapter.flag) (pages[chapter.flag] ??= []).push(...namesIn([chapter]));
    return pages;
  },
};

/** For each form, the ticks and pages that exist only in the new tax regime; this form has none. */
export const regScheduleList: Record<string, PagesByTick> = {};
