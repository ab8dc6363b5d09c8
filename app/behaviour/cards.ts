/** The sections of a page that can be folded. */
import { guarded } from '../../engine/members';
import { callACallbackFunction } from '../brenn-core/ways/page-hooks';
import { all, type Target } from './elements';

const hook = guarded(undefined, callACallbackFunction);

/** A section was opened or folded, by whomever: the page's own script may want to know. */
export const onTurned = (card: HTMLDetailsElement) => hook(card.open ? 'onCardShown' : 'onCardHidden', card);

function turn(cards: Target, open: boolean) {
  for (const card of all(cards) as HTMLDetailsElement[]) card.open = open;
}

export const onShowBSCollapse = (card: Target) => turn(card, true);
export const onHideBSCollapse = (card: Target) => turn(card, false);

function turnAll(open: boolean) {
  hook(open ? 'pageInitShow' : 'pageInitHide');
  turn('details.card', open);
}
export const afterExpandAll = () => turnAll(true);
export const afterCollapseAll = () => turnAll(false);

/** Opens every section of the page, so that no message is hidden. */
export const expandAll = () => turn('.return-page details', true);
