import { guarded } from '../../../engine/members';
import { t } from '../../brenn-core/texts/translate';
import { all, inside, setShown } from '../elements';

/**
 * Adds the links “Show Less” and “Show More” to each group of the step list. “Show Less” hides all steps of the group
 * but the first.
 */
export const stepperSupport = guarded(undefined, () => {
  all('.widgetnav').forEach(({ classList }) => classList.add('widgetnavMob'));
  for (const group of all('.widgetnav .subwidget')) {
    const fold = (folded: boolean) => {
      setShown(inside(group, 'li').slice(1), !folded);
      setShown(less, !folded);
      setShown(more, folded);
    };
    const addLink = (name: string, text: string, act: () => void) => {
      const link = document.createElement('a');
      const onclick = () => (act(), false);
      group.append(
        Object.assign(link, { href: '#', className: `showMore ${name}`, textContent: t(text), onclick }),
      );
      return link;
    };
    const less = addLink('collapseWidget', 'Show Less', () => (fold(true), more.focus()));
    const more = addLink('expandWidget', 'Show More', () => (fold(false), less.focus()));
    fold(false);
  }
});
