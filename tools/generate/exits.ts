import {
  fullTitle,
  to,
  withTexts,
  type Chapter,
  type Element,
  type Page,
  type Ways,
} from '../../form/define';
import type { Form, FormPage } from './form';

/** All elements, including nested ones. */
export const allElements = (elements: Element[]): Element[] =>
  elements.flatMap((element) => [element, ...('elements' in element ? allElements(element.elements) : [])]);

/** All elements, including nested ones and those in the editors of tables. */
export const withEditors = (elements: Element[]): Element[] =>
  allElements(elements).flatMap((element) =>
    element.is === 'rows' && element.entry.by === 'editor'
      ? [element, ...withEditors(element.entry.elements)]
      : [element],
  );

/** The pages that can be opened from the body of a page: subpages and the pages of its table rows. */
export const pagesOpenedBy = ({ body }: Page): string[] =>
  allElements(body).flatMap((element) => {
    if (element.is === 'links') return element.links.map(({ page }) => page);
    return element.is === 'rows' && element.entry.by === 'pages'
      ? [element.entry.add, element.entry.edit]
      : [];
  });

/**
 * The named pages and their subpages, without duplicates and reviews. A linked page that is listed in the contents
 * itself is no subpage, because it belongs to another chapter.
 */
export function withLinked(
  names: string[],
  { pages, contents }: Pick<Form, 'pages' | 'contents'>,
): FormPage[] {
  const inContents = new Set(contents.flatMap(({ pages }) => pages));
  const found = new Set<FormPage>();
  const visit = (name: string) => {
    const page = pages.find((page) => page.name === name);
    if (!page || page.readOnly || found.has(page)) return;
    found.add(page);
    for (const element of allElements(page.body))
      if (element.is === 'links')
        element.links.filter(({ page }) => !inContents.has(page)).forEach(({ page }) => visit(page));
  };
  names.forEach(visit);
  return [...found];
}

/** The entry page that a review belongs to: the page that the Back button of the review opens. */
export const mirroredBy = ({ readOnly, leave }: FormPage) => (readOnly ? leave.back?.to[0].page : undefined);

/** A review is not listed in the contents: it belongs to the chapter of its entry page. */
export const chapterOf = (page: FormPage, contents: Chapter[]) =>
  contents.find(({ pages }) => pages.includes(mirroredBy(page) ?? page.name));

/**
 * Adds the usual buttons for leaving a page where none are defined: they follow the order of the contents, or return to
 * the page that opens this one. A page with a review also gets a link to it, and the review gets the title of its
 * chapter. When the program runs, a page that was opened from another one always returns there.
 */
export function withExits(pages: FormPage[], contents: Chapter[]): FormPage[] {
  const order = contents.flatMap(({ pages }) => pages);
  const callerOf = (name: string) =>
    pages.find((page) => !page.readOnly && pagesOpenedBy(page).includes(name))?.name;
  const reviews = new Map(
    pages.flatMap((page) => {
      const mirrored = mirroredBy(page);
      return mirrored ? [[mirrored, page.name]] : [];
    }),
  );
  return pages.map((page) => {
    const ways = Object.keys(page.leave).length > 0 ? {} : usualWays(page, order, callerOf(page.name));
    const review = reviews.get(page.name);
    if (review) ways.review = to(review, 'saved');
    const chapter = page.readOnly && chapterOf(page, contents);
    const title = chapter ? fullTitle(chapter) : page.title;
    return { ...page, title, leave: { ...page.leave, ...withTexts(ways) } };
  });
}

function usualWays({ name, rowOf, readOnly }: FormPage, order: string[], caller?: string): Ways {
  const place = order.indexOf(name);
  if (caller && place < 0) {
    if (readOnly) return { back: to(caller) };
    return rowOf.length > 0
      ? { save: to(caller, 'validated'), cancel: to(caller) }
      : { save: to(caller, 'validated'), back: to(caller, 'saved') };
  }
  const [before, after] = [order[place - 1], order[place + 1]];
  return {
    ...(place >= 0 && after && { next: to(after, 'validated') }),
    ...(before && { back: to(before, 'saved') }),
  };
}
