import { evaluate } from '../brenn-core/evaluate';
import { pageOnView } from '../return-page/page-on-view';

export const qivUtils = { qivExec: (expression: string) => evaluate(expression) };

/** All matches of a selector, in which `:eq(0)` may pick one by its position. */
export function queryAll(root: ParentNode, selector: string): Element[] {
  const position = /:eq\((\d+)\)\s*/.exec(selector);
  if (!position) return Array.from(root.querySelectorAll(selector));
  const found = root.querySelectorAll(selector.slice(0, position.index))[Number(position[1])];
  const rest = selector.slice(position.index + position[0].length);
  if (!found || !rest) return found ? [found] : [];
  return queryAll(found, `:scope ${rest}`);
}

/** The matches as plain scripts take them: a list that knows the control key of its first element. */
export const qivQuerySelectorAll = (root: ParentNode, selector: string) =>
  Object.assign(queryAll(root, selector), {
    getFormControlName(this: Element[]) {
      return this[0]?.getAttribute('formcontrolname') ?? null;
    },
  });

export const triggerJSEvent = (element: EventTarget, name: string) =>
  element.dispatchEvent(new Event(name, { bubbles: true }));

/** Shows what is wrong in what is being edited: the open row, else the page. */
export const triggerValidationRect = () => pageOnView()?.markFormGroupTouchedForm();
