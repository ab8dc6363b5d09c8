import { guarded } from '../../engine/members';
import { callACallbackFunction } from '../brenn-core/page-hooks';
import { all, inside, setShown, type Target } from './elements';

const TOGGLE = '[data-toggle="collapse"]';

/** Brings the look of a section in step: folded it shows its total, open its buttons. */
const setCard = guarded(undefined, (target: Target, open: boolean) => {
  const [card] = all(target);
  if (!card) return;
  if (card instanceof HTMLDetailsElement) card.open = open;
  setShown(inside(card, '.acc-total'), !open);
  setShown(inside(card, '.acc-buttons'), open);
  card.classList.toggle('card-open-border', open);
  const [arrow, turned] = open ? ['acrdIcon', 'acrdIcon-down'] : ['acrdIcon-down', 'acrdIcon'];
  for (const icon of inside(inside(card, TOGGLE), `.${arrow}`)) icon.classList.replace(arrow, turned);
  for (const { classList } of inside(card, '.ac_normal, .ac_open')) {
    classList.toggle('ac_open', open);
    classList.toggle('ac_normal', !open);
  }
  callACallbackFunction(open ? 'onCardShown' : 'onCardHidden', card);
});

export const onShowBSCollapse = (card: Target) => setCard(card, true);
export const onHideBSCollapse = (card: Target) => setCard(card, false);

const callHook = guarded(undefined, callACallbackFunction);

function setAllCards(open: boolean) {
  all(TOGGLE).forEach((toggle) => toggle.setAttribute('aria-expanded', String(open)));
  callHook(open ? 'pageInitShow' : 'pageInitHide');
  for (const card of all(`.card:has(${TOGGLE})`).reverse()) {
    setCard(card, open);
    callHook(open ? 'onCardShown' : 'onCardHidden', card);
  }
}

export const afterExpandAll = () => setAllCards(true);
export const afterCollapseAll = () => setAllCards(false);

/** Opens every section of the page, so that no message is hidden. */
export function expandAll() {
  all('.return-page details').forEach((section) => ((section as HTMLDetailsElement).open = true));
  afterExpandAll();
}
