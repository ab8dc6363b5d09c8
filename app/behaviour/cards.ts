/** The sections of a page that can be folded, and similar cards that a script has added. */
import { hook } from '../brenn-core/pages/page-hooks';
import { all, type Target } from './elements';
import { showToggles, showCardOpen, TOGGLE } from './not-drawn/script-cards';

/** Calls the function that the page's own script may have for this event. */
const callCardHook = (card: Element, open: boolean) => hook(open ? 'onCardShown' : 'onCardHidden', card);

/** Runs when a section was opened or folded, by the user or by the program. */
export const onTurned = (section: HTMLDetailsElement) => callCardHook(section, section.open);

function setCardsOpen(cards: Target, open: boolean) {
  for (const card of all(cards)) {
    const isSection = card instanceof HTMLDetailsElement;
    if (isSection && card.open !== open) card.open = open;
    else {
      if (!isSection) showCardOpen(card, open);
      callCardHook(card, open);
    }
  }
}

export const onShowBSCollapse = (card: Target) => setCardsOpen(card, true);
export const onHideBSCollapse = (card: Target) => setCardsOpen(card, false);

/** Opens or folds all cards. `onCardShown` or `onCardHidden` runs twice for each card, because scripts expect that. */
function setAllOpen(open: boolean) {
  showToggles(all(TOGGLE), open);
  hook(open ? 'pageInitShow' : 'pageInitHide');
  for (const card of all(`details.card, .card:has(${TOGGLE})`).reverse()) {
    setCardsOpen(card, open);
    callCardHook(card, open);
  }
}
export const afterExpandAll = () => setAllOpen(true);
export const afterCollapseAll = () => setAllOpen(false);

/** Opens every section of the page, so that no message is hidden. */
export function expandAll() {
  for (const section of all('.return-page details') as HTMLDetailsElement[]) section.open = true;
}
