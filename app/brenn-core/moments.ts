import { guarded } from '../../engine/members';

/**
 * A moment at which later rooms have something to do: they add their steps as the program starts. No step keeps the
 * next from running.
 */
function moment<A extends unknown[]>() {
  const steps: ((...args: A) => void)[] = [];
  return {
    add: (step: (...args: A) => void) => void steps.push(guarded(undefined, step)),
    announce: (...args: A) => steps.forEach((step) => step(...args)),
  };
}

/** A page has its form, and is not drawn yet. */
export const pageMade = moment<[page: object]>();
/** It is drawn and filled, and its own script has run. */
export const pageShown = moment<[]>();
export const pageIsLeft = moment<[]>();
/** The editor of a row is on view. */
export const editorOpened = moment<[editor: HTMLElement, table: Element, isNew: boolean]>();
