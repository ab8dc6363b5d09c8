import { isTranslated, t } from '../brenn-core/texts/translate';
import { all } from './elements';

/** Some translated texts have a blank before or after them, so all spellings are tried. */
const spellings = (text: string) => [text, `${text} `, ` ${text}`, ` ${text} `];

/**
 * Writes a text into an element. It is inserted as markup only if it has a translation, since only the program's own
 * texts have one.
 */
function write(element: Element, text: string) {
  const known = spellings(text.trim()).find(isTranslated);
  if (known) element.innerHTML = t(known).trim();
  else element.textContent = text;
}

type Side = 'top' | 'bottom' | 'left' | 'right';
const GAP = 8;

function placeBeside(box: HTMLElement, opener: Element, side: Side) {
  const { top, bottom, left, right } = opener.getBoundingClientRect();
  const places = {
    top: { left, bottom: innerHeight - top + GAP },
    bottom: { left, top: bottom + GAP },
    left: { top, right: innerWidth - left + GAP },
    right: { top, left: right + GAP },
  };
  const edges = Object.entries(places[side] ?? places.bottom).map(([edge, place]) => [edge, `${place}px`]);
  Object.assign(box.style, { position: 'fixed', inset: 'auto', margin: '0' }, Object.fromEntries(edges));
}

/** Adds a small box with an explanation to an element, which a click opens and closes. */
export function vesk_enablePopOver(id: string, content: string, side: Side) {
  const opener = document.getElementById(id);
  if (!opener || document.getElementById(`${id}-popover`)) return;
  const box = document.createElement('div');
  box.className = 'popover';
  box.id = `${id}-popover`;
  box.popover = 'manual';
  box.innerHTML = '<div class="popover-body"></div>';
  opener.after(box);
  opener.setAttribute(
    'aria-describedby',
    `${opener.getAttribute('aria-describedby') ?? ''} ${box.id}`.trim(),
  );
  opener.addEventListener('click', () => {
    write(box.firstElementChild!, content);
    placeBeside(box, opener, side);
    box.togglePopover();
  });
}

/** Closes all open boxes except for that of the clicked element. */
export function hidePopovers(clicked?: Element) {
  const own = clicked?.closest('[aria-describedby]')?.getAttribute('aria-describedby')?.split(' ');
  all('.popover:popover-open')
    .filter(({ id }) => !own?.includes(id))
    .forEach((box) => box.hidePopover());
}
