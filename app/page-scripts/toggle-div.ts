import { setShown, setText } from '../behaviour/elements';

/** A click on a "Show …" link shows an element and turns the link into "Hide …", and back. */
function toggleDiv(event: Event, id: string) {
  event.preventDefault();
  const link = event.target as Element;
  const shows = link.classList.contains('showLink');
  const [from, to] = shows ? ['Show', 'Hide'] : ['Hide', 'Show'];
  setShown(document.getElementById(id), shows);
  link.classList.remove(`${from.toLowerCase()}Link`);
  link.classList.add(`${to.toLowerCase()}Link`);
  setText(link, (link.textContent ?? '').replace(from, to));
}

export default () => ({ toggleDiv });
