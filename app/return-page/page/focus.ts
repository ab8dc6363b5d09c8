import type { Control } from '../../brenn-core/return/form';

/** Settles once the last changes are drawn. */
export const drawn = () => new Promise((done) => setTimeout(done));

const isBefore = (one: Node, other: Node) =>
  one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1;

/** The element of the first wrong control, in the order in which the page is read. */
export const firstFault = (controls: Control[]): HTMLElement | undefined =>
  controls.flatMap((control) => (control.valid ? [] : (control.nativeElement ?? []))).sort(isBefore)[0];

/** Gives an element the focus as the Tab key does: on the chosen one of several answers, and who types replaces what stands there. */
export function enter(element: HTMLElement | null | undefined) {
  const chosen = element?.closest('.choices')?.querySelector<HTMLElement>('[type="radio"]:checked:enabled');
  (chosen ?? element)?.focus({ preventScroll: true });
  if (element instanceof HTMLInputElement) element.select();
}

/** Takes the user to an element: the sections around it open, and it has the focus. */
export async function focusOn(find: () => HTMLElement | null | undefined) {
  await drawn();
  const element = find();
  for (let at = element?.closest('details'); at; at = at.parentElement?.closest('details')) at.open = true;
  enter(element);
  element?.scrollIntoView({ block: 'center' });
}

/** Whether an element belongs to the field that another stands for: the answers to a question are one field. */
export const isInField = (field: Element | null, element: Element | null) =>
  !!(field?.closest('.choices') ?? field)?.contains(element);

/** The first field of a part that can be answered. */
export const firstInput = (part: Element | null | undefined) =>
  part?.querySelector<HTMLElement>('[formcontrolname]:enabled:not([readonly])');

/** Keeps a button from being pressed by Enter held down: the focus may have come to it from another button. */
export function ignoreHeldKey(event: KeyboardEvent) {
  if (event.repeat) event.preventDefault();
}

/**
 * Enter in a field of a row ends the row. In a drop-down it opens the options; who mends a mistake goes on once it is mended, and from a
 * computed figure or a message at once.
 */
export function saveByEnter(event: KeyboardEvent, save: () => void, isMending: boolean) {
  const field = event.target as HTMLElement;
  const isMended =
    isMending && field.matches('output, .field-messages, #unshown-fault, select:not(.has-error select)');
  if (event.key !== 'Enter' || !(isMended || field.matches('input, textarea'))) return;
  event.preventDefault();
  // The row of a table around this one is not done yet.
  event.stopPropagation();
  // Some fields take what is typed when they are left.
  field.blur();
  save();
}
