import { signal } from '@preact/signals';

/** The address of the screen on view, without origin: "/offline/index_page". */
export const url = signal(location.pathname);

/** Hears where the way leads, and whether the browser's own "back" or "forward" leads there. */
type Listener = (url: string, byHistory: boolean) => void;
const listeners = new Set<Listener>();

/** Tells of every navigation before its screen is shown; gives the function that stops it. */
export function onNavigationStart(listener: Listener) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function show(next: string, byHistory = false) {
  listeners.forEach((listener) => listener(next, byHistory));
  url.value = next;
}

/** Shows another screen; one that replaces the present one leaves no way back to it. */
export function navigate(path: string, replaces = false) {
  const next = path.startsWith('/') ? path : `/${path}`;
  if (next !== url.value) history[replaces ? 'replaceState' : 'pushState'](null, '', next);
  show(next);
}

addEventListener('popstate', () => show(location.pathname, true));
