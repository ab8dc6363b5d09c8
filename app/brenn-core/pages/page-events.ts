import { guarded } from '../../../engine/members';
import type { ShownOption } from '../return/options';

/**
 * Creates an event to which other modules add handlers when the program starts. If a handler fails, the next ones still
 * run.
 */
function pageEvent<A extends unknown[]>() {
  const steps: ((...args: A) => void)[] = [];
  return {
    add: (step: (...args: A) => void) => void steps.push(guarded(undefined, step)),
    announce: (...args: A) => steps.forEach((step) => step(...args)),
  };
}

/** A page has its form but is not rendered yet. */
export const pageCreated = pageEvent<[page: object]>();
export const scriptHasRun = pageEvent<[]>();
/** A page has finished loading, even if its script could not be loaded. */
export const pageIsReady = pageEvent<[]>();
/** The error list has opened the page, which is about to show its errors. */
export const errorLinkFollowed = pageEvent<[]>();
/** A page is rendered and filled, and its script has run. */
export const pageShown = pageEvent<[]>();
export const pageIsLeft = pageEvent<[]>();
/** A page is being saved: its answers and the texts of chosen options are in the return. */
export const pageIsSaved = pageEvent<[]>();
/** The securities for a typed ISIN were found; `asked` is the object that requested them. */
export const securitiesFound = pageEvent<[options: ShownOption[], asked: object]>();
