/** The sections of a page that can be folded, and cards like them that a script has brought. */
import { hook } from '../brenn-core/ways/page-hooks';
import { all, type Target } from './elements';
import { showToggles, showTurned, TOGGLE } from './not-drawn/brought-cards';

/** The page's own script may want to know. */
const tell = (card: Element, open: boolean) => hook(open ? 'onCardShown' : 'onCardHidden', card);

/** A section was opened or folded, by whomever. */
export const onTurned = (section: HTMLDetailsElement) => tell(section, section.open);

function turn(cards: Target, open: boolean) {
  for (const card of all(cards)) {
    const isSection = card instanceof HTMLDetailsElement;
    if (isSection && card.open !== open) card.open = open;
    else {
      if (!isSection) showTurned(card, open);
      tell(card, open);
    }
  }
}

export const onShowBSCollapse = (card: Target) => turn(card, true);
export const onHideBSCollapse = (card: Target) => turn(card, false);

/** Scripts are told of each card twice here: as it turns, and once more. */
function turnAll(open: boolean) {
  showToggles(all(TOGGLE), open);
  hook(open ? 'pageInitShow' : 'pageInitHide');
  for (const card of all(`details.card, .card:has(${TOGGLE})`).reverse()) {
    turn(card, open);
    tell(card, open);
  }
}
export const afterExpandAll = () => turnAll(true);
export const afterCollapseAll = () => turnAll(false);

/** Opens every section of the page, so that no message is hidden. */
export function expandAll() {
  for (const section of all('.return-page details') as HTMLDetailsElement[]) section.open = true;
}
