/** Functions that scripts need on any page. */
import { bytesToHex } from '@noble/hashes/utils.js';
import { guarded, heard, offer } from '../../engine/members';
import { evaluate } from '../brenn-core/return/evaluate';
import { keyedDigest } from '../brenn-core/platform/digests';
import { pageOnView } from '../return-page/page/page-on-view';

export const qivExec = heard((expression: string) => evaluate(expression));
export const qivUtils = offer({ qivExec });

/** All matches of a selector, which may pick one by its position with `:eq(0)`. */
function matches(root: ParentNode, selector: string): Element[] {
  const [whole, before, position, rest] = /^(.*?):eq\((\d+)\)(.*)$/.exec(selector) ?? [];
  if (!whole) return Array.from(root.querySelectorAll(selector));
  const found = Array.from(root.querySelectorAll(before)).slice(Number(position)).slice(0, 1);
  return rest.trim() ? found.flatMap((element) => matches(element, `:scope ${rest}`)) : found;
}

/**
 * Added to documents and elements as a method. Returns the matching elements as a list, which also has a method for the
 * control name of its first element.
 */
export function qivQuerySelectorAll(this: ParentNode, selector: string) {
  const found = matches(this, selector);
  return Object.assign(found, {
    getFormControlName: () => found[0]?.getAttribute('formcontrolname') ?? null,
  });
}

export const triggerJSEvent = heard((element: EventTarget, name: string) =>
  element.dispatchEvent(new Event(name, { bubbles: true })),
);

/** Shows the errors in the open row, or on the page if no row is open. */
export const triggerValidationRect = heard(() => pageOnView()?.markFormGroupTouchedForm());

export const generateHashForString = guarded('', (text: string, repetitions: number, key: string) =>
  bytesToHex(keyedDigest(text, repetitions, key)),
);
