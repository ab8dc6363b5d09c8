import { signal } from '@preact/signals';

/** The address of the screen on view, without origin: "/offline/index_page". */
export const url = signal(location.pathname);

type Listener = (url: string) => void;
const listeners = new Set<Listener>();

/** Tells of every navigation before its screen is shown; gives the function that stops it. */
export function onNavigationStart(listener: Listener) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function show(next: string) {
  listeners.forEach((listener) => listener(next));
  url.value = next;
}

export function navigate(path: string) {
  const next = path.startsWith('/') ? path : `/${path}`;
  if (next !== url.value) history.pushState(null, '', next);
  show(next);
}

addEventListener('popstate', () => show(location.pathname));
