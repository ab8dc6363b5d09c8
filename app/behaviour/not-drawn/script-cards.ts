/** Cards that a script has brought: their parts say whether they are open. Those of pages are sections that fold by themselves. */
import { among, inside, setShown, type Target } from '../elements';

export const TOGGLE = '[data-toggle="collapse"]';

/** The toggle of an open card has its buttons, that of a folded one tells the total. */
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
