import type { Control } from '../../brenn-core/return/form';

/** Resolves once the last changes are drawn. */
export const drawn = () => new Promise((done) => setTimeout(done));

const isBefore = (one: Node, other: Node) =>
  one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1;

/** The element of the first invalid control, in the order of the page. */
export const firstFault = (controls: Control[]): HTMLElement | undefined =>
  controls.flatMap((control) => (control.valid ? [] : (control.nativeElement ?? []))).sort(isBefore)[0];

/** Focuses an element as the Tab key does: the chosen radio button of a group, and the text of an input is selected. */
export function enter(element: HTMLElement | null | undefined) {
  const chosen = element?.closest('.choices')?.querySelector<HTMLElement>('[type="radio"]:checked:enabled');
  const input = chosen ?? element;
  input?.focus({ preventScroll: true });
  // `select` focuses its element, even a radio button, so it must be called on the same one.
  if (input instanceof HTMLInputElement) input.select();
}

/** Opens the sections around an element, focuses it and scrolls to it. */
export async function focusOn(find: () => HTMLElement | null | undefined) {
  await drawn();
  const element = find();
  for (let at = element?.closest('details'); at; at = at.parentElement?.closest('details')) at.open = true;
  enter(element);
  element?.scrollIntoView({ block: 'center' });
}

/** Whether an element is inside the given field; all radio buttons of a question are one field. */
export const isInField = (field: Element | null, element: Element | null) =>
  !!(field?.closest('.choices') ?? field)?.contains(element);

export const firstInput = (part: Element | null | undefined) =>
  part?.querySelector<HTMLElement>('[formcontrolname]:enabled:not([readonly])');

/**
 * Ignores the repeats of a held key: it has already pressed one button, and must not press the next one that receives
 * the focus.
 */
export function ignoreHeldKey(event: KeyboardEvent) {
  if (event.repeat) event.preventDefault();
}

/**
 * Saves a row when Enter is pressed in one of its inputs; in a drop-down Enter opens the options instead. While the
 * user corrects a listed mistake, Enter also saves if the focus is on a computed figure, on a message, or on a
 * drop-down that has no error.
 */
export function saveByEnter(event: KeyboardEvent, save: () => void, isMending: boolean) {
  const field = event.target as HTMLElement;
  const isMended =
    isMending && field.matches('output, .field-messages, #unshown-fault, select:not(.has-error select)');
  if (event.key !== 'Enter' || !(isMended || field.matches('input, textarea'))) return;
  event.preventDefault();
  // Otherwise Enter in a nested row would also save the row around it.
  event.stopPropagation();
  // Some fields read the typed text only on blur, so this must come before the row is saved.
  field.blur();
  save();
}
