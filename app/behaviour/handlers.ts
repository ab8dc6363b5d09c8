/** Event handlers for elements that any page may have. */
import { onTurned } from './cards';
import { handlers as ofOtherMarkup, type Handlers } from './not-drawn/handlers';
import { hidePopovers } from './popovers';

const handlers: Handlers = {
  click: { '*': (element: Element) => hidePopovers(element) },
  toggle: { 'details.card': onTurned },
};

/**
 * The document listens for all elements, so the handlers are bound only once, even for elements that are added later.
 */
export function bindHandlers(root: Document) {
  for (const [event, bySelector] of [handlers, ofOtherMarkup].flatMap(Object.entries<Handlers[string]>))
    root.addEventListener(
      event,
      (happened) => {
        for (const [selector, handler] of Object.entries(bySelector)) {
          const element = (happened.target as Element | null)?.closest?.(selector);
          if (element) handler(element as never, happened);
        }
      },
      // The toggle event does not bubble, so the document listens in the capture phase.
      event === 'toggle',
    );
}
