/**
 * Cards that a script has added: their attributes say whether they are open. The sections of pages are details
 * elements, which need no script.
 */
import { among, inside, setShown, type Target } from '../elements';

export const TOGGLE = '[data-toggle="collapse"]';

/** An open card shows its buttons beside the title, a folded one its total. */
export function showToggles(part: Target, open: boolean) {
  for (const toggle of among(part, TOGGLE)) toggle.setAttribute('aria-expanded', String(open));
  setShown(inside(part, '.acc-total'), !open);
  setShown(inside(part, '.acc-buttons'), open);
}

export function showCardOpen(card: Element, open: boolean) {
  showToggles(card, open);
  card.classList.toggle('card-open-border', open);
  const looks = [
    [inside(card, TOGGLE), 'acrdIcon', 'acrdIcon-down'],
    [card, 'ac_normal', 'ac_open'],
  ] as const;
  for (const [part, folded, opened] of looks)
    for (const { classList } of inside(part, `.${folded}, .${opened}`)) {
      classList.toggle(folded, !open);
      classList.toggle(opened, open);
    }
}
