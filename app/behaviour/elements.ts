/** The ways in which scripts refer to elements of the page. */
export type Target = string | Element | Iterable<Element> | null | undefined;

/** The elements of a target; a selector is searched inside `root`. */
export function all(target: Target, root: ParentNode = document): HTMLElement[] {
  if (!target) return [];
  const found =
    typeof target === 'string'
      ? root.querySelectorAll(target)
      : target instanceof Element
        ? [target]
        : target;
  return Array.from(found as Iterable<HTMLElement>);
}

export const inside = (part: Target, selector: string) =>
  all(part).flatMap((element) => all(selector, element));

/** The elements that match a selector inside a part, and the part itself if it matches. */
export const among = (part: Target, selector: string) => [
  ...all(part).filter((element) => element.matches(selector)),
  ...inside(part, selector),
];

/**
 * Shows or hides elements. Showing them removes the inline style, so that the display mode of the style sheets applies.
 */
export function setShown(target: Target, shown: boolean) {
  for (const { style, classList } of all(target)) {
    style.display = shown ? '' : 'none';
    classList.toggle('disp-none', !shown);
  }
}

export function setDisabled(target: Target, disabled: boolean) {
  for (const control of all(target) as HTMLButtonElement[]) control.disabled = disabled;
}

export const entityOf = (element?: Element | null) => element?.getAttribute('entityname') ?? '';

export const keyOf = (element: Element) =>
  element.getAttribute('formcontrolname') ??
  `${entityOf(element)}_${element.getAttribute('valpr') ?? element.getAttribute('name')}`;

export const controlNamed = (key: string) => `[formcontrolname="${CSS.escape(key)}"]`;

export const TABLE = '.corvaneqivcmp_repeativetemplate';

export const tablesIn = (part: Target) => inside(part, TABLE);

/** The elements of a part that match a selector, without those in its tables. */
export const outsideTables = (part: Target, selector: string) =>
  all(part).flatMap((element) =>
    among(element, selector).filter((found) => {
      const table = found.closest(TABLE);
      return !table || table.contains(element);
    }),
  );

export const isAmount = (element: Element) => element.getAttribute('currencyformatter') === 'yes';

/** The controls of a part, without those in its tables. A group of radio buttons counts as one. */
export const fieldsIn = (part: Target) => [
  ...new Map(outsideTables(part, '[formcontrolname]').map((field) => [keyOf(field), field])).values(),
];

/** The text that an element shows, or that was typed into it. */
export const textOf = (element?: Element | null) =>
  (element instanceof HTMLInputElement ? element.value : (element?.textContent ?? '')).trim();

/** Changes the text of an element. Its text node is kept, because the page writes later changes to that node. */
export function setText(element: Element, text: string) {
  const [node] = element.childNodes;
  if (element instanceof HTMLInputElement) element.value = text;
  else if (element.childNodes.length === 1 && node instanceof Text) node.data = text;
  else element.textContent = text;
}

/** The control of a field or, if there is none, the last element that shows its value. */
export const fieldNamed = (key: string) =>
  all(controlNamed(key))[0] ??
  all('[entityname][name]').findLast(
    (element) => `${entityOf(element)}_${element.getAttribute('name')}` === key,
  );

/** Turns a “Show” link into a “Hide” link, or back. Returns whether the content is shown now. */
export function turnLink({ classList }: Element): boolean {
  const shows = classList.contains('showLink');
  classList.toggle('showLink', !shows);
  classList.toggle('hideLink', shows);
  return shows;
}
