import { setShown, setText, turnLink } from '../../behaviour/elements';

/**
 * A click on a "Show …" link shows an element and turns the link into "Hide …", and back. Its own text is changed, where
 * `setAnchorToggle` writes the translated ones that its link names.
 */
function toggleDiv(event: Event, id: string) {
  event.preventDefault();
  const link = event.target as Element;
  const shows = turnLink(link);
  const [from, to] = shows ? ['Show', 'Hide'] : ['Hide', 'Show'];
  setShown(document.getElementById(id), shows);
  setText(link, (link.textContent ?? '').replace(from, to));
}

export default () => ({ toggleDiv });
