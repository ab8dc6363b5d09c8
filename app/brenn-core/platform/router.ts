import { signal } from '@preact/signals';

/** The address of the screen on view, without origin: "/offline/index_page". */
export const url = signal(location.pathname);

/** How a page of the return came on view. The browser keeps it with each of its steps, for its own "back" as well. */
export interface Visit {
  /** The page that has opened this one, by a link or for a row, as it was left: the ways out lead back there. */
  from?: Visit & { page: string };
  /** The row for which this one was left. */
  row?: { table: string; index: number };
  /** The field for which it was opened. */
  field?: string;
}

export const visit = (): Visit => (history.state as Visit | null) ?? {};
export const remember = (visit: Visit) => history.replaceState(visit, '');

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

/** Shows another screen; one that replaces the present one leaves no way back to it, and has its visit. */
export function navigate(path: string, replaces = false) {
  const next = path.startsWith('/') ? path : `/${path}`;
  if (replaces) history.replaceState(history.state, '', next);
  else if (next !== url.value) history.pushState(null, '', next);
  show(next);
}

addEventListener('popstate', () => show(location.pathname, true));
