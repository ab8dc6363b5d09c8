import { guarded } from '../../../engine/members';
import type { ShownOption } from '../return/options';

/**
 * A moment at which later rooms have something to do: they add their steps as the program starts. No step keeps the
 * next from running.
 */
function pageEvent<A extends unknown[]>() {
  const steps: ((...args: A) => void)[] = [];
  return {
    add: (step: (...args: A) => void) => void steps.push(guarded(undefined, step)),
    announce: (...args: A) => steps.forEach((step) => step(...args)),
  };
}

/** A page has its form, and is not drawn yet. */
export const pageCreated = pageEvent<[page: object]>();
/** The script of a page has run. */
export const scriptHasRun = pageEvent<[]>();
/** Nothing more is to come for a page, also where its script could not be had. */
export const pageIsReady = pageEvent<[]>();
/** The list of mistakes has led to the page, which is about to show them. */
export const errorLinkFollowed = pageEvent<[]>();
/** A page is drawn and filled, and its own script has run. */
export const pageShown = pageEvent<[]>();
export const pageIsLeft = pageEvent<[]>();
/** The securities of a typed ISIN were looked up for the one who asked. */
export const securitiesFound = pageEvent<[options: ShownOption[], asked: object]>();
