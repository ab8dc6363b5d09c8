import { signal } from '@preact/signals';

/** The path of the shown screen: "/offline/index_page". */
export const url = signal(location.pathname);

/**
 * How the shown page was opened. The browser keeps this with each entry of its history, so it is also known after
 * "back".
 */
export interface Visit {
  /** The page from which this one was opened by a link or for a row; "Back" and "Save" return there. */
  from?: Visit & { page: string };
  /** The row that the user opened when he left this page. */
  row?: { table: string; index: number };
  /** The field for which this page was opened. */
  field?: string;
}

export const visit = (): Visit => (history.state as Visit | null) ?? {};
export const remember = (visit: Visit) => history.replaceState(visit, '');

/** Receives the next path, and whether it was opened by the browser's "back" or "forward". */
type Listener = (url: string, byHistory: boolean) => void;
const listeners = new Set<Listener>();

/** Registers a listener that is called before each change of the screen; returns the function that removes it. */
export function onNavigationStart(listener: Listener) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function show(next: string, byHistory = false) {
  listeners.forEach((listener) => listener(next, byHistory));
  url.value = next;
}

/**
 * Opens another screen. With `replaces` it takes the place of the current one in the browser's history and keeps its
 * `Visit`.
 */
export function navigate(path: string, replaces = false) {
  const next = path.startsWith('/') ? path : `/${path}`;
  if (replaces) history.replaceState(history.state, '', next);
  else if (next !== url.value) history.pushState(null, '', next);
  show(next);
}

addEventListener('popstate', () => show(location.pathname, true));
