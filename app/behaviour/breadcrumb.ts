import { guarded } from '../../engine/members';
import { all } from './elements';

/** Shortens a long breadcrumb to its first step, a menu with the steps between, and the last step. */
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
