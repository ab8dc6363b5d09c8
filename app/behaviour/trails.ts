/** The ways through the screens, where they are long. */
import { guarded } from '../../engine/members';
import { t } from '../brenn-core/translate';
import { all, inside, setShown } from './elements';

/** Folds a long trail into its first step, a list of those between, and the last. */
export const breadCrumbSupport = guarded(undefined, () => {
  const [trail] = all('.breadcrumb');
  if (!trail) return;
  trail.parentElement!.replaceChildren(trail);
  if (trail.children.length < 3) return;
  const between = Array.from(trail.children).slice(1, -1);
  const item = document.createElement('li');
  item.className = 'breadcrumb-item';
  item.innerHTML =
    '<a href="#" class="dropdown-toggle" id="menu1" data-toggle="dropdown">...</a>' +
    '<ul class="dropdown-menu" role="menu" aria-labelledby="menu1"></ul>';
  between[0].before(item);
  const [link, menu] = item.children;
  menu.append(...between);
  link.addEventListener('click', (event) => {
    event.preventDefault();
    menu.classList.toggle('show');
  });
});

/** Gives each group of the stepper links that fold it to its first step and open it again. */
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
