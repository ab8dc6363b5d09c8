import { setShown, setText, turnLink } from '../../behaviour/elements';

/**
 * Toggles an element by a link, whose text changes between “Show …” and “Hide …”. In contrast to `setAnchorToggle`,
 * the existing text is changed instead of being replaced by a translated one.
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
